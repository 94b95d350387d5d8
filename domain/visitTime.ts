import { readDay } from "./date";
import { latinDigits } from "./number";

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

/** Milliseconds after midnight. Nobody is visited before dawn: "4:30" is said of the afternoon. */
const timeOf = (text: string, half?: string) => {
  const [hours = 0, minutes = 0] = text.split(/[:.]/).map(Number);
  if (minutes > 59 || hours > (half ? 12 : 24)) return undefined;
  const isLater = half ? half === "pm" : hours > 0 && hours < 6;
  return ((half ? hours % 12 : hours) + (isLater ? 12 : 0)) * hour + minutes * minute;
};

interface Hours {
  /** Milliseconds after midnight. */
  begins: number;
  ends: number;
  /** Until then it can be booked: a time until it has come, several hours while somebody can still get there in them. */
  open: number;
}

/** The hours of a slot, in whichever way a form writes it; nothing for a text that names no time. */
export function hoursOf(text: string): Hours | undefined {
  const plain = latinDigits(text).toLowerCase().replace(/\s/g, "");
  const found = slot.exec(plain.replace(/([ap])\.m\.?/g, "$1m"));
  if (!found) return undefined;
  const [, part, first, firstHalf, last, lastHalf] = found;
  const between = (begins: number, ends: number) => ({ begins, ends, open: ends - hour / 2 });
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

/** A time that was typed, as it is stored: "16:30" for "4:30". Nothing where nobody is there, or where it is no time. */
export function typedTime(text: string) {
  const { begins, open } = hoursOf(text) ?? { begins: 0 };
  if (begins < 6 * hour || begins > 20 * hour) return undefined;
  if (begins !== open) return text;
  const parts = [Math.floor(begins / hour), (begins % hour) / minute];
  return parts.map((part) => `${part}`.padStart(2, "0")).join(":");
}

/** How long after its midnight a visit can still be booked. Where no time was given, that is as long as the day lasts. */
export const openFor = (slot: string) => hoursOf(slot)?.open ?? day;

export const TIME_PASSED = "It is too late for this. Please choose a later time.";

/** Whether a visit, as it was typed and chosen, can no longer be booked: its form may have lain open for long. */
export function isTooLate(typedDay: string, slot: string) {
  const date = readDay(typedDay);
  return !!date && new Date(`${date}T00:00`).getTime() + openFor(slot) <= Date.now();
}
