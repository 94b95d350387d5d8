/**
 * A stored date as people in India write it, "5 Jan 2027", with what else `parts` names of it, such as its weekday;
 * nothing for a text that is no date.
 */
export function dayText(
  stored: string | null | undefined,
  parts?: Intl.DateTimeFormatOptions,
): string | undefined {
  const date = stored?.length === 10 ? dateOf(stored) : new Date(stored ?? "");
  if (Number.isNaN(date.getTime())) return undefined;
  return date.toLocaleDateString("en-IN", { day: "numeric", month: "short", year: "numeric", ...parts });
}

const dayAndTime = new Intl.DateTimeFormat("en-IN", {
  day: "numeric",
  month: "short",
  year: "numeric",
  hour: "2-digit",
  minute: "2-digit",
});

/** A stored moment with its day, "5 Jan 2027, 06:05 pm". */
export const dayAndTimeText = (stored: string) => dayAndTime.format(new Date(stored));

/** When something was: the time today, "18:05", or else the day. */
export function momentText(moment: number) {
  const date = new Date(moment);
  if (dayOf(date) !== dayOf(new Date())) return dayText(date.toISOString());
  // Told to count to 24, an Android phone says "24:05" after midnight.
  return [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, "0")).join(":");
}

/** When something was, always with its time. */
export const clockOrDay = (stored: string) =>
  dayOf(new Date(stored)) === dayOf(new Date()) ? momentText(Date.parse(stored)) : dayAndTimeText(stored);

/** Hours and minutes on the device's own clock; nothing for a text that is no time. */
export const clockTime = (time: string | number) => {
  const date = new Date(time);
  return Number.isNaN(date.getTime())
    ? ""
    : date.toLocaleTimeString(undefined, { hour: "2-digit", minute: "2-digit" });
};

/** The day of a message: "Today", "Yesterday", or its date; nothing for a text that is no time. */
export function dayName(time: string | undefined, now = new Date()) {
  const date = new Date(time ?? "");
  if (Number.isNaN(date.getTime())) return undefined;
  const yesterday = new Date(now);
  yesterday.setDate(now.getDate() - 1);
  if (date.toDateString() === now.toDateString()) return "Today";
  return date.toDateString() === yesterday.toDateString() ? "Yesterday" : date.toLocaleDateString();
}

/** An hour of the day as clocks show it, "5:30 PM" for "17:30"; any other text stays. */
export const timeText = (time: string) =>
  time.replace(
    /^(\d\d):(\d\d)$/,
    (_, hour, minutes) => `${hour % 12 || 12}:${minutes} ${hour < 12 ? "AM" : "PM"}`,
  );

/** The calendar day where this device is, as it is stored: "2027-01-05". */
export const dayOf = (date: Date) =>
  [String(date.getFullYear()).padStart(4, "0"), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, "0"))
    .join("-");

/** The middle of a stored day, where this device is: far from midnight, so that no change of clocks moves it. */
export const dateOf = (day: string) => new Date(`${day}T12:00`);

/** Whether a text is a stored day that exists: there is no 30th of February. */
export const isDay = (text: string) => readDay(text) === text;

/** So many days in a row, as they are stored. */
export const daysFrom = (first: Date, count: number) =>
  Array.from({ length: count }, (_, i) =>
    dayOf(new Date(first.getFullYear(), first.getMonth(), first.getDate() + i)),
  );

/** The stored form of a day that was typed, "2027-01-05" or "5/1/2027"; nothing for a text that is no day. */
export function readDay(text: string): string | undefined {
  const [, first = "", month = "", last = ""] =
    text.trim().match(/^(\d{1,4})[-/.](\d{1,2})[-/.](\d{1,4})$/) ?? [];
  const [year, day] = first.length === 4 ? [first, last] : [last, first];
  const stored = [year, month.padStart(2, "0"), day.padStart(2, "0")].join("-");
  return dayOf(dateOf(stored)) === stored ? stored : undefined;
}

/** What is wrong with a day, as it was typed. `wanted` is how the form asks for it. */
export const dayFault = (typed: string, wanted = "DD/MM/YYYY") => {
  if (readDay(typed)) return false;
  const looksLikeOne = /^\s*(\d{1,2}[-/.]\d{1,2}[-/.]\d{4}|\d{4}[-/.]\d{1,2}[-/.]\d{1,2})\s*$/.test(typed);
  return looksLikeOne
    ? `${typed.trim()} does not exist. Please check the date.`
    : `Please give the date as ${wanted}.`;
};

/** The same for the day of a visit, which is still to come. */
export const visitDayFault = (typed: string, wanted?: string) => {
  const fault = dayFault(typed, wanted);
  if (fault) return fault;
  const day = readDay(typed)!;
  return day < dayOf(new Date()) && "This day has already passed. Please choose a later one.";
};

/** The same for the last day of what comes again and again. Without one it goes on. */
export const endDayFault = (first: string, end: string) =>
  !!end.trim() &&
  (dayFault(end) ||
    (readDay(end)! <= (readDay(first) ?? "") && "The end date must lie after the first day."));
