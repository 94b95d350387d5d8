import type { BrowserContextOptions } from "@playwright/test";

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
