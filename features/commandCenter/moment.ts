/**
 * Formats a time in the device's time zone, or "Unknown" without one.
 */
const moment = new Intl.DateTimeFormat("en-IN", {
  day: "numeric",
  month: "short",
  year: "numeric",
  hour: "2-digit",
  minute: "2-digit",
});

export const momentOf = (time?: string) => (time ? moment.format(new Date(time)) : "Unknown");
