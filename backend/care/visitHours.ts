import { readDay } from "@/domain/date";
import { day, hour, minute } from "../clock";
import { brief, Refusal } from "../http/requests";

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

/** When a slot begins and ends, in milliseconds after midnight; nothing for a text that names no time. */
function readSlot(text: string): number[] | undefined {
  const found = slot.exec(text.toLowerCase().replace(/\s/g, ""));
  if (!found) return undefined;
  const [, part, first, firstHalf, last, lastHalf] = found;
  const named = partsOfDay.get(part ?? "");
  if (part && !named) return undefined;
  if (!first) return named?.map((hours) => hours * hour);
  // "2-4 PM" says it of both, "10-12 PM" of the second only.
  const from = timeOf(first, firstHalf ?? lastHalf);
  if (from === undefined || !last) return from === undefined ? undefined : [from, from + hour];
  const to = timeOf(last, lastHalf);
  if (to === undefined) return undefined;
  if (from < to) return [from, to];
  return firstHalf ? [from, to + day] : [from - 12 * hour, to];
}

/** A day and a time slot, in whichever way a form writes them. */
export const visitDay = brief.refine((text) => !!readDay(text), "Please give the date as DD/MM/YYYY.");
export const visitSlot = brief.refine((text) => !!readSlot(text), "Please choose a time.");

/** Said where both are typed as the fields ask for it. */
export const TYPED_DAY = "Please give the date as YYYY-MM-DD, such as 2027-02-01.";
export const TYPED_TIME = "Please give the time as HH:MM, such as 10:00.";

const midnightOf = (dayText: string) => Date.parse(`${readDay(dayText)}T00:00+05:30`);

const never = { begins: Number.POSITIVE_INFINITY, ends: Number.POSITIVE_INFINITY };

/** When a visit begins and ends; never where no time was given, or where it had passed when it was booked. */
export const visitHours = (dayText: string, slotText: string, booked: number) => {
  const midnight = midnightOf(dayText);
  const [begins = Number.NaN, ends = Number.NaN] = (readSlot(slotText) ?? []).map((time) => midnight + time);
  return ends > booked ? { begins, ends } : never;
};

/** Refuses a visit that would be over already; where no time was given, one on a day that is. */
export function stillToCome(dayText: string, slotText: string, now: number) {
  const [, ends = day] = readSlot(slotText) ?? [];
  if (midnightOf(dayText) + ends <= now)
    throw new Refusal(400, "This time has already passed. Please choose a later one.");
}
