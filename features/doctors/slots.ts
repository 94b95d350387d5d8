import { dateOf } from "@/domain/date";

export interface Slot {
  /** HH:MM */
  time: string;
  available: boolean;
}

/** The half hours from 9:00 to 17:30. No doctor's diary is known here: about three in ten count as taken. */
export const drawSlots = (): Slot[] =>
  Array.from({ length: 18 }, (_, half) => ({
    time: `${String(9 + Math.floor(half / 2)).padStart(2, "0")}:${half % 2 ? "30" : "00"}`,
    available: Math.random() > 0.3,
  }));

/** Whether a slot can still be had on a day. */
export const isOpen = ({ time, available }: Slot, day: string, now: Date) =>
  available && new Date(`${day}T${time}`) > now;

/** A stored day in full: "Sunday, January 3, 2027". */
export const longDay = (day: string) =>
  dateOf(day).toLocaleDateString("en-US", {
    weekday: "long",
    month: "long",
    day: "numeric",
    year: "numeric",
  });
