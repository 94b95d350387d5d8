import { day, dayInIndia, momentOf } from "../../clock";
import { findTests } from "../labTests/find";

/** Tests that a paper asks for together. */
export interface AskedTests {
  names: string[];
  /** YYYY-MM-DD; none for those that it asks for now. */
  day?: string;
}

/** "at 24-28 weeks", "in the 24th week", "after 4 wks", "6 weeks later" */
const inWeeks =
  /(\bafter |\bin )?(\d{1,2})(?:st|nd|rd|th)?\s?(?:(?:-|–|to|and|&)\s?\d{1,2}(?:th)?\s?)?(?:weeks?|wks?)\b( later)?/i;

/** What is asked for at another time stands behind these: "TSH now. OGTT at 24 weeks" */
const between =
  /[\n,;]|(?<!\b(?:[A-Z]|Vit|Ser|Sr))\.\s+(?=[A-Z])|(?<=\b(?:[Nn]ow|[Tt]oday|[Ww]eeks?|[Ww]ks?))\s+(?:and|&|\+)\s/;

/** Nobody says "after 24 weeks" of the time from now. */
const mostFromNow = 12;

/** The day that words of a paper name in weeks: of the pregnancy, or of the child's life, or from its own day on. */
function dayNamed(words: string, written: string, zero: string) {
  const [, after, number = "", later] = inWeeks.exec(words) ?? [];
  const weeks = Number(number);
  const since = (after || later) && weeks <= mostFromNow ? written : zero;
  const named = weeks ? dayInIndia(momentOf(since) + weeks * 7 * day) : "";
  // "USG, 22 weeks" tells how far she is.
  return named > written ? named : undefined;
}

/** These tests by the day that the paper names for them, as the sugar test at 24 weeks. */
export function testsByDay(
  names: readonly string[],
  pages: readonly string[],
  written: string,
  zero: string,
): AskedTests[] {
  const days = new Map<string, Set<string | undefined>>(names.map((name) => [name, new Set()]));
  for (const part of pages.join("\n").split(between))
    for (const { name } of findTests(part))
      days.get(name)?.add(dayNamed(part.replace(/ +/g, " "), written, zero));
  const all = [undefined, ...new Set([...days.values()].flatMap((on) => [...on]))];
  return [...new Set(all)].flatMap((on) => {
    const due = names.filter((name) => days.get(name)!.has(on) || (!on && !days.get(name)!.size));
    return due.length ? { names: due, day: on } : [];
  });
}
