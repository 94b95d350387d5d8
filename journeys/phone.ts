import type { BrowserContextOptions } from "@playwright/test";
import { day, dayInIndia } from "@/backend/clock";

/** The phone that journeys and pictures use, in the middle of New Delhi. */
export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: "en-IN",
  timezoneId: "Asia/Kolkata",
  geolocation: { latitude: 28.6315, longitude: 77.2167 },
  permissions: ["geolocation"],
  reducedMotion: "reduce",
};

/** The day on that phone so many days from now, which may be another one than on this computer. */
export const dayIn = (days: number) => dayInIndia(Date.now() + days * day);
