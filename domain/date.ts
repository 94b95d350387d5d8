/** A stored date as people in India write it, "5 Jan 2027"; nothing for a text that is no date. */
export function dayText(stored: string | null | undefined): string | undefined {
  const date = stored?.length === 10 ? dateOf(stored) : new Date(stored ?? "");
  if (Number.isNaN(date.getTime())) return undefined;
  return date.toLocaleDateString("en-IN", { day: "numeric", month: "short", year: "numeric" });
}

/** The calendar day where this device is, as it is stored: "2027-01-05". */
export const dayOf = (date: Date) =>
  [String(date.getFullYear()).padStart(4, "0"), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, "0"))
    .join("-");

/** The middle of a stored day, where this device is: far from midnight, so that no change of clocks moves it. */
export const dateOf = (day: string) => new Date(`${day}T12:00`);

/** So many days in a row, as they are stored. */
export const daysFrom = (first: Date, count: number) =>
  Array.from({ length: count }, (_, i) =>
    dayOf(new Date(first.getFullYear(), first.getMonth(), first.getDate() + i)),
  );
