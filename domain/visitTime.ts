import { readDay } from "./date";

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** The hours that stand for a part of the day. */
const partsOfDay = new Map([
  ["morning", [8, 12]],
  ["afternoon", [12, 16]],
  ["evening", [16, 20]],
  ["night", [20, 24]],
]);

const time = String.raw`(\d{1,2}(?:[:.]\d{2})?)([ap]m)?`;
/** A slot without its blanks: "17:30", "8:00am-10:00am", "latemorning(10-12pm)", "evening". */
const slot = new RegExp(`^(?:late)?([a-z]{5,})?\\(?(?:${time}(?:[-–]${time})?)?\\)?$`);

/** Milliseconds after midnight. */
const timeOf = (text: string, half?: string) => {
  const [hours = 0, minutes = 0] = text.split(/[:.]/).map(Number);
  if (minutes > 59 || hours > (half ? 12 : 24)) return undefined;
  return (half ? (hours % 12) + (half === "pm" ? 12 : 0) : hours) * hour + minutes * minute;
};

interface Hours {
  /** Milliseconds after midnight. */
  begins: number;
  ends: number;
  /** Until then it can be booked: a time until it has come, of several hours any of them. */
  open: number;
}

/** The hours of a slot, in whichever way a form writes it; nothing for a text that names no time. */
export function hoursOf(text: string): Hours | undefined {
  const found = slot.exec(text.toLowerCase().replace(/\s/g, ""));
  if (!found) return undefined;
  const [, part, first, firstHalf, last, lastHalf] = found;
  const between = (begins: number, ends: number) => ({ begins, ends, open: ends });
  const named = partsOfDay.get(part ?? "");
  if (part && !named) return undefined;
  if (!first) return named && between(named[0]! * hour, named[1]! * hour);
  // "2-4 PM" says it of both, "10-12 PM" of the second only.
  const from = timeOf(first, firstHalf ?? lastHalf);
  if (from === undefined) return undefined;
  if (!last) return { begins: from, ends: from + hour, open: from };
  const to = timeOf(last, lastHalf);
  if (to === undefined) return undefined;
  if (from < to) return between(from, to);
  return firstHalf ? between(from, to + day) : between(from - 12 * hour, to);
}

/** How long after its midnight a visit can still be booked. Where no time was given, that is as long as the day lasts. */
export const openFor = (slot: string) => hoursOf(slot)?.open ?? day;

export const TIME_PASSED = "This time has already passed. Please choose a later one.";

/** Whether a visit, as it was typed and chosen, can no longer be booked: its form may have lain open for long. */
export function isTooLate(typedDay: string, slot: string) {
  const date = readDay(typedDay);
  return !!date && new Date(`${date}T00:00`).getTime() + openFor(slot) <= Date.now();
}
