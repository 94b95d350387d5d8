import { dayText } from "@/domain/date";
import { inFigures } from "@/domain/spokenNumbers";
import { isOf } from "../lines/subjects";
import { datesIn } from "../papers/dates";
import { days, NUMBERS, PERSON, sinceIn } from "./facts";
import { refused, waited, waits } from "./headings";
import { inEnglish } from "./hindi";
import { atOnce } from "./lists";
import type { PolicyReading } from "./policy";
import { type Asked, SINGLE, treatmentsIn } from "./question";
import { saidBy } from "./search";

const LENGTH = new RegExp(
  `(?<![\\w,.])(\\d{1,3}(?:,\\d{3})?|${NUMBERS.join("|")})(?: ?\\([\\w -]+\\))?[ -]?(?:(?:continuous|completed?|full|policy|(?:claim|trouble|symptom)[ -]free) )*(day|month|year|yr)s?\\b`,
  "gi",
);

/** "Eye tests: from day one" */
const fromStart = /: (?:from )?(?:the )?(?:first day|day (?:1|one))\b/i;

/** How long a line makes one wait; nothing where it names several times, or a day. */
function lengthIn(line: string) {
  // "The first year's expenses", "Twenty-four months", "from the third year"
  const text = line
    .replace(
      /\bfrom (?:the )?(?:(second|2nd)|(third|3rd)|(?:fourth|4th)) (?:policy )?year\b/gi,
      (_, second, third) => (second ? "after 1 year" : third ? "after 2 years" : "after 3 years"),
    )
    .replace(/\bfirst (?=(?:policy )?(?:month|year)\b)/gi, "first one ")
    .replace(
      /\b(?:[a-z]+ hundred (?:and )?)?(?:twenty|thirty|forty|fifty|sixty|seventy|eighty|ninety)(?:[ -][a-z]+)?/gi,
      (words) => inFigures(words.toLowerCase().replace("-", " ")),
    );
  const found = [...text.matchAll(LENGTH)].map(([, count = "", unit = ""]) => ({
    count: Number(count.replace(",", "")) || NUMBERS.indexOf(count.toLowerCase()) + 1,
    unit: unit[0]!.toLowerCase(),
  }));
  const [first, ...others] = found;
  return others.some(({ count, unit }) => count !== first!.count || unit !== first!.unit) ? undefined : first;
}

/** "2 years for named illnesses" puts off no fever, and "diseases of the last 48 months" are old ones. */
const isShort = (length: ReturnType<typeof lengthIn>) =>
  !!length && (length.unit === "d" || (length.unit === "m" && length.count < 7));

/** "Suicide in the first year" keeps nobody waiting, and nobody waits who must live 30 days after the diagnosis. */
const isNoWait = (line: string) => isOf(line, ["selfharm"]) || /\bsurviv/i.test(line);

/** "Any illness in the first 90 days", and not "Hernia: 12 months" */
const isForEvery = (line: string) =>
  isOf(line, ["firstdays", "critical"]) && !isOf(line, SINGLE) && !isNoWait(line);

/** "12 months for hernia; 24 for cataract", "Hernia, piles: 12 months, cataract: 24 months" */
function waitsIn(line: string) {
  const text = line.replace(
    /(?<=\d (days|months|years)\b.*[,;] )\d+(?= for\b)/gi,
    (count, unit) => `${count} ${unit}`,
  );
  const [before = ""] = /^[^\d;]*/.exec(text.replace(/^waiting period: /i, "")) ?? [];
  return text.split(
    /^not (?:covered|payable)/i.test(line) && !/\b(?:days|months|years?)\b[^,]*: /i.test(line)
      ? // "Not covered during the first two years: hernia, piles" says it of each.
        ", "
      : treatmentsIn(before).length
        ? /(?<=\d (?:days|months|years?)\b), (?=[^\d;]+\d)|;/
        : /, (?=\d)(?!\d+ \w+ (?:completed|served|over|done)\b)|;/,
  );
}

/** The wait for whatever illness, and until when it lasts. */
export function firstWait(policy: PolicyReading, { persons }: Pick<Asked, "persons">, now: number) {
  const lines = (policy.waitingPeriods ?? []).filter((line) => isForEvery(line) && isShort(lengthIn(line)));
  // "180 days from 1 Oct 2026"
  const fromStart = lines.map((line) =>
    line.replace(days, (day) => (dayText(datesIn(day)[0] ?? "") === policy.firstDay ? "" : day)),
  );
  return { lines, ...servedOn(policy, fromStart, { treatments: ["firstdays", "critical"], persons }, now) };
}

interface Served {
  text: string;
  /** The day on which a wait is over that still runs. */
  until?: string;
}

/** Whether a wait for something is over, as far as the paper tells since when somebody is insured. */
export function servedOn(
  policy: PolicyReading,
  lines: readonly string[],
  { treatments, persons }: Pick<Asked, "treatments" | "persons">,
  now: number,
): Served | undefined {
  const { waitingPeriods, coverageDetails = [], claimSteps } = policy;
  // Whoever is asked about may be insured for longer than the last who joined.
  const sinceOf = (rows: readonly string[]) => {
    const people = rows
      .filter((row) => PERSON.test(row))
      .map((row) => ({ label: row.split(":")[0], since: sinceIn(row) }));
    // Who has no day where others of the same table have one joined at another time.
    const labels = people.flatMap(({ label, since }) => (since ? label : []));
    return [...new Set(people.flatMap(({ label, since }) => (labels.includes(label) ? since : [])))];
  };
  // Whoever asks for his mother is told of her first day, also where her row does not answer him.
  const own = sinceOf(
    persons.length ? saidBy(policy).filter((row) => persons.some((person) => person.test(row))) : lines,
  );
  const everybody = sinceOf(saidBy(policy));
  const firstDay = own.length === 1 ? own[0] : policy.firstDay;
  const isMeant = (text: string) => isOf(text, treatments);
  const about = [...lines, ...coverageDetails].filter(isMeant);
  // What is never covered, or from the first day, has no such wait.
  if (
    about.some(
      (line) => atOnce.test(line) || fromStart.test(line) || (refused.test(line) && !waits.test(line)),
    )
  )
    return;
  // "30 days, 1 year and 4 years: all waived", "No initial waiting period"
  const isWaived = (line: string) =>
    /\ball (?:are )?waived\b|: deleted\b|\bno (?:\w+ ){0,2}wait|(?<!\bnot )\bbeen (?:waived|removed|deleted|lifted)\b/i.test(
      line,
    );
  // "Waiting time: 9 months" of a policy for births tells nothing of diabetes.
  const namesAny = (line: string) =>
    (treatments.includes("firstdays") && /\d days\b/i.test(line)) ||
    /\p{L}{3}/u.test(
      line.replace(
        /\b(?:waiting|periods?|times?|days?|months?|years?|after|first|the|of|for|covered|paid)\b/gi,
        "",
      ),
    );
  const lasting = lines
    .filter((line) => !isWaived(line) && !isNoWait(line))
    .filter((line) => waitingPeriods?.includes(line) || (waits.test(line) && !claimSteps?.includes(line)))
    // "30 days new illness, 2 yrs hernia"; "Not covered: maternity, old illnesses for the first 2 years"
    .flatMap((line) =>
      waitsIn(inEnglish(line))
        // "The first 30 days: only accidents" puts off none.
        .filter((part) => isMeant(part.replace(/\baccident\w*/gi, " ")) && namesAny(part))
        // "Old illnesses other than diabetes: 24 months" puts off no diabetes.
        .filter(
          (part) =>
            !isMeant(/\b(?:other than|except(?: for)?|excluding|apart from)\b(.*)/i.exec(part)?.[1] ?? ""),
        ),
    )
    .filter((line) => !waited.test(line) && !/\bother\b(?! than)/i.test(line) && lengthIn(line));
  const daysIn = (line: string) => {
    const { count, unit } = lengthIn(line)!;
    return count * (unit === "d" ? 1 : unit === "m" ? 30 : 365);
  };
  // Where several can be meant, all are over with the longest.
  const [line, ...others] = lasting.sort((a, b) => daysIn(b) - daysIn(a));
  if (!line) return;
  // "48 months from 02-Jan-2024", "Maternity (24 months): up to 17-Feb-2028"
  if (datesIn(line).length) return;
  // "Piles had to wait for 24 months. This is now over."
  if (
    saidBy(policy).some((said) => /\b(?:is|are) (?:now |already |all )*over\b(?! ?(?:₹|rs\b|\d))/i.test(said))
  )
    return;
  // "Completed: 24 months", "36 months: completed for all", "12 months left", "Waiting left: 12 months"
  const isServed =
    /\b(?:completed|served|elapsed)\b.*\d|\b(?:left|remaining|balance|to go)\W{1,3}\d+ ?(?:days?|months?|mths?|years?|yrs?)\b|\d\W?(?:months?|years?)?\W*(?:completed|served|elapsed|left|remaining|to go)\b/i;
  if ([line, ...(waitingPeriods ?? [])].some((other) => isServed.test(other))) return;
  const { count, unit } = lengthIn(line)!;
  if (treatments.includes("firstdays") && !isShort({ count, unit })) return;
  if (others.length && (!firstDay || own.length > 1)) return;
  if (!firstDay)
    return {
      text: "I did not find since when you are insured. Please ask your insurer whether this wait is over.",
    };
  if (own.length !== 1 && everybody.length > 1)
    return {
      text: "Not all of you joined on the same day. This wait counts from each one's own first day.",
    };
  const end = new Date(`${firstDay} 12:00 GMT`);
  if (unit === "d") end.setUTCDate(end.getUTCDate() + count);
  else end.setUTCMonth(end.getUTCMonth() + count * (unit === "m" ? 1 : 12));
  const day = dayText(end.toISOString().slice(0, 10));
  if (others.length && end.getTime() >= now) return;
  return end.getTime() < now
    ? {
        text: `Counted from ${firstDay}, this wait was over on ${day}${own.length === 1 ? "" : ", but not for whoever joined later"}. What began before that day may not be paid.`,
      }
    : {
        text: `Counted from ${firstDay}, this wait is over on ${day}, or earlier if you were insured before without a break.`,
        until: day,
      };
}
