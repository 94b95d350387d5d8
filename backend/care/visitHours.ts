import { dayFault, readDay } from "@/domain/date";
import { hoursOf, openFor, TIME_PASSED } from "@/domain/visitTime";
import { brief, Refusal } from "../http/requests";

/** A day and a time slot, in whichever way a form writes them. */
export const visitDay = brief.refine((text) => !!readDay(text), {
  error: ({ input }) => dayFault(String(input)) || undefined,
});
export const visitSlot = brief.refine((text) => !!hoursOf(text), "Please choose a time.");

/** Said where both are typed as the fields ask for it. */
export const TYPED_DAY = "Please give the date as YYYY-MM-DD, such as 2027-02-01.";
export const TYPED_TIME = "Please give the time as HH:MM, from 06:00 to 20:00.";

const midnightOf = (dayText: string) => Date.parse(`${readDay(dayText)}T00:00+05:30`);

const never = { begins: Number.POSITIVE_INFINITY, ends: Number.POSITIVE_INFINITY };

/** When a visit begins and ends; never where no time was given. */
export const visitHours = (dayText: string, slotText: string) => {
  const hours = hoursOf(slotText);
  const midnight = midnightOf(dayText);
  return hours ? { begins: midnight + hours.begins, ends: midnight + hours.ends } : never;
};

/** Refuses a visit that nobody can come to any more. */
export function stillToCome(dayText: string, slotText: string, now: number) {
  if (midnightOf(dayText) + openFor(slotText) <= now) throw new Refusal(400, TIME_PASSED);
}
