/** A stored date as people in India write it, "5 Jan 2027"; nothing for a text that is no date. */
export function dayText(stored: string | null | undefined): string | undefined {
  const date = new Date(stored ?? "");
  if (Number.isNaN(date.getTime())) return undefined;
  return date.toLocaleDateString("en-IN", { day: "numeric", month: "short", year: "numeric" });
}
