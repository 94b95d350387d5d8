import { datesIn, months } from "../papers/dates";

/** "5 Jan", "5th of January 2027", "Jan 5", "05/01" and "5.1.27"; neither "1/2 tab", nor the five days of "5/7". */
const ofMonth = `(?:${months})(?!rease)[a-z]{0,6}\\b\\.?`;
const inFigures =
  "(?:\\d{1,2}/\\d{1,2}/(?:20)?\\d\\d|\\d{1,2}\\.\\d{1,2}\\.(?:20)?\\d\\d|\\d{1,2}-\\d{1,2}-20\\d\\d|(?!(?:1/[234]|3/4|\\d/7)(?!\\d))\\d{1,2}/(?:1[0-2]|0?[1-9]))(?![\\d/])";
const date = `(?:(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:day)?,? )?(?:\\b${inFigures}|\\b\\d{1,2}(?:st|nd|rd|th)?(?: of)?[ -]?${ofMonth}(?:,?[ -]?20\\d\\d\\b)?|\\b${ofMonth} ?\\d{1,2}(?:st|nd|rd|th)?(?:,? 20\\d\\d)?\\b)`;
/** Of "2 to 5 Jan", and neither of "1-0-1 - 5 Jan" nor "1 tab - 5 Jan" */
const bareDay = `(?<![\\d½¼¾/.-] ?)\\b\\d{1,2}(?:st|nd|rd|th)?(?= ?(?:[-–]|to|till?) ?\\d{1,2}(?:st|nd|rd|th)? ?[a-z])`;
const clock = "\\W*(?:at )?\\d?\\d(?:[:.]\\d\\d)? ?(?:[ap]\\.?m\\b|h(?:ou)?rs)|\\W*\\d?\\d:\\d\\d";

/** The days that a paper names for a medicine: "30/12 to 03/01", "till 5 Jan", "last dose: 5 January". When one was given last is none. */
export const COURSE = new RegExp(
  `(?:\\bfrom )?(?:${date}|${bareDay})\\s?(?:[-–]|to|till?|until)\\s?${date}|\\b(?:till?|until|up ?to(?: and including)?|through|thru|(?:ends?|stops?|finish(?:es)?|complete|over|last|(?:no more|not) after)(?: (?:on|by|after))?|(?:last|end|final|stop) (?:day|date|dose|tablet))\\b[\\s:(=-]*(?:is |on )?${date}(?!${clock})|${date} (?:tak|tk|last|(?:ko|se) band)\\b`,
  "gi",
);

/** "From 28-12" and "from 28.12", and not "start 10-12 units", "from 8-10 am" */
const bareDate =
  "(?<=\\bfrom[\\s:]+)\\d{1,2}[.-](?:1[0-2]|0[1-9])(?![\\d.-]| ?(?:m[cg]g?|ml|g|%|iu|tab|cap|unit|drop|puff|spray|to|min|h(?:ou)?rs?|days?|weeks?|months?|years?|[ap]\\.?m)\\b| ?(?:tab|cap|unit|drop|puff|spray))";

const begins = "\\b(?:(?:(?:re-?)?start|begin|resum)(?:e|n?ing)?(?: (?:from|on))?|from)[\\s:]+";

/** "Start on 16 December", "from 5/12 on" */
export const START = new RegExp(
  `${begins}(?:${date}|${bareDate})(?!${clock})(?: on(?:wards?)?\\b)?|${date} onwards?\\b`,
  "gi",
);

const weekdays = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"];

/** "From tomorrow", "starting Monday", and neither "from Monday to Friday" nor "from Sunday, Wednesday" */
export const SOON = new RegExp(
  `${begins}(?:(?:the )?(day after )?tomorrow\\b|(?:next |coming |this )?(sun|mon|tue|wed|thu|fri|sat)[a-z]*day\\b(?!\\s*(?:[-–,&/+]\\s*(?:sun|mon|tue|wed|thu|fri|sat)|(?:to|till?|and|or)\\b)))(?: on(?:wards?)?\\b)?`,
  "gi",
);

/** Whether a text names a day without its year, and not since when. */
export const namesDay = (text: string) =>
  new RegExp(`(?<!\\b(?:since|started|begun|from|next|due|dated?)\\b[^;]{0,12})${date}`, "i").test(text);

/** "(next change 15/12, 18/12)" only reckons what "every 72 hours" tells. */
export const NEXT_DAYS = new RegExp(`\\(next\\b[^();\\d]{0,20}(?:${date}[\\s,&]*)+\\)`, "gi");

const days = new RegExp(date, "gi");

/** YYYY-MM-DD, or MM-DD where the paper leaves the year away. */
const dayOf = (text: string) =>
  datesIn(text)[0] ?? datesIn(`${text}${text.includes("/") ? "/" : " "}2024`)[0]?.slice(5);

/** "+1" for tomorrow, and "+mon" for the next Monday: only the day of the paper tells when that is. */
function soonIn(text: string) {
  const [found, ...others] = text.matchAll(SOON);
  if (!found || others.length) return undefined;
  const [, later, weekday] = found;
  return `+${weekday?.toLowerCase() ?? (later ? 2 : 1)}`;
}

/** The day that "+1" or "+mon" means on a paper that was written on `since`: YYYY-MM-DD. */
export function dayAfter(soon: string, since: string) {
  const day = new Date(since);
  const weekday = weekdays.indexOf(soon.slice(1));
  const days = weekday < 0 ? Number(soon) : ((weekday + 6 - day.getUTCDay()) % 7) + 1;
  day.setUTCDate(day.getUTCDate() + days);
  return day.toISOString().slice(0, 10);
}

/** The first and the last day that a text names for a medicine. */
export function courseIn(text: string): { from?: string; until?: string } {
  const [said, ...others] = text.match(COURSE) ?? [];
  if (others.length) return {};
  const [starts] = text.replace(said ?? "", "").match(START) ?? [];
  const from = starts
    ? dayOf(starts.match(days)?.[0] ?? starts.replace(/^\D+/, "").replace(/[.-]/, "/"))
    : soonIn(text);
  if (!said) return { from };
  const named = said.match(days) ?? [];
  const end = named.at(-1)!;
  const [bare] = /^(?:from )?\d{1,2}(?=(?:st|nd|rd|th)?\s?(?:[-–]|to|till?))/i.exec(said) ?? [];
  const start = named.length > 1 ? named[0] : bare && end.replace(/\d{1,2}/, bare.replace(/\D/g, ""));
  return { from: start ? dayOf(start) : from, until: dayOf(end) };
}
