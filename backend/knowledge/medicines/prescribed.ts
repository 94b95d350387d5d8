import type { ScannedMedication } from "@/domain/medication";
import { capital } from "@/domain/text";
import { amountsIn, dosingIn } from "./dosing";
import { packetsIn } from "./find";

/** A medicine as a prescription asks for it; what the paper does not say is missing. */
export interface PrescribedMedicine extends ScannedMedication {
  /** As it is written: "Dolo 650". */
  name: string;
  /** "5 days" */
  duration?: string;
}

const FORMS =
  "tab(?:let)?s?|cap(?:sule)?s?|inj(?:ection)?|sy[pr](?:up)?|susp(?:ension)?|oint(?:ment)?|cream|gel|lotion|drops?|inhaler|rotacaps?|respules?|sachets?|[tc](?=\\.)";

/** The number of the line and the form, before the name. */
const lead = new RegExp(`^[\\W\\d]{0,6}(?:(${FORMS}|[tc](?= [a-z]{3}))\\b[.:\\s]*)?`, "i");

/** Whether a line begins as one on a prescription does: "2. Tab." */
export const isMedicineLine = (line: string) => !!lead.exec(line)?.[1];

/** "8-0-20 units" is one: the last number alone would be a wrong dose in the morning. */
const STRENGTH =
  "(?:(?<![a-z\\d.])\\d+\\s?[-–]\\s?)*\\d+(?:[./]\\d+)*\\s?(?:mg|mcg|µg|gm?|ml|iu|units?|%|k)(?![a-z])";

const strength = new RegExp(STRENGTH, "i");

/** "500 mg", however it is written. */
export const strengthIn = (line: string) =>
  strength
    .exec(line)?.[0]
    .replace(/\s?([a-z]+)$/i, (_, unit) => ` ${unit.length > 2 ? unit : unit.toLowerCase()}`);

/** Where the name is over. The "-H" of "Telma-H" belongs to it. */
const nameEnds = new RegExp(
  `\\s*(?:${STRENGTH}|(?:½|(?<![a-z\\d])\\d+)\\s*[-–]\\s*[½\\d]|(?<=\\s)[-–]|[-–](?=\\s|$)|[(,:;=]|(?<!-)\\b(?:${FORMS}|od|bd|bid|tds|tid|qid|qds|hs|sos|prn|stat|once|twice|thrice|daily|every|one|two|half|for|after|before|with|at|in|as|if|apply|take|x|\\d+ goli|\\d+ (?:morning|night|days?|times))\\b|×).*$`,
  "i",
);

/** What somebody must not take, or took once, stands behind one of these. */
const denial =
  /allerg|\bstop(ped)?\b|\bavoid|discontinue|do not (take|use)|\bh\/o\b|history of|previous(ly)?\b/i;

/** The same behind the medicine: "Ecosprin 75 - STOP". */
const isOver =
  /(?<!\b(?:then|not|never|be) )\b(?:stop(?=\W*$| (?:now|today|from|it)\b)|stopped\b|discontinued?\b|(?:allergic|previously)\W*$)/i;

/** "Avoid Combiflam", and not "Flagyl 400 TDS, avoid alcohol" or "Cetirizine for allergy". */
function isDenied(line: string) {
  const at = line.search(denial);
  if (at < 0) return false;
  const before = line.slice(0, at);
  return isOver.test(line) || !(isMedicineLine(before) || strength.test(before) || packetsIn(before).length);
}

/** The line below a medicine often goes on: "1-0-1 after food". */
const goesOn =
  /^[\W\d]*(?:\d\s*-\s*\d|od|bd|tds|hs|sos|once|twice|thrice|after|before|with|daily|morning|night|days?|for \d|x \d|×)/i;

const duration = /(?<!\b(?:every|in|after) )\b(\d+)\s*(day|din|week|wk|month|mth)s?\b/i;

const lengths = { day: 1, week: 7, month: 30 } as const;

/** The days of "2 weeks". */
export const daysIn = (duration = "") => {
  const [, count, unit] = /^(\d+) (day|week|month)/.exec(duration) ?? [];
  return count ? Number(count) * lengths[unit as "day"] : undefined;
};

const INSTRUCTIONS: readonly (readonly [written: RegExp, text?: string])[] = [
  [/\b(?:after|before|with|between) (?:food|meals?|breakfast|lunch|dinner|milk|water)\b/i],
  [/\b(?:p\.?c|a\/f)\b/i, "After food"],
  [/\b(?:a\.?c|b\/f)\b/i, "Before food"],
  [/\bempty stomach\b/i, "On an empty stomach"],
  // More or less than one, whole: the "1/2 tab" of "1 1/2 tab" would be a third of the dose.
  [
    /(?<![\d./] ?|[a-wyz])(?:half|½|(?:\d )?\d\/\d|\d ?½|\d\.\d+|[2-9]) ?(?:an? )?(?:tab(?:let)?|cap(?:sule)?|puff|drop|sachet|spoon|tsp|goli)s?\b/i,
  ],
  [/(?<![\d./] ?)(?:½|1\/2) (?=od|bd|tds|hs|once|twice|daily)/i, "½ each time"],
  // The dose changes: "20 mg for 5 days, then stop".
  [/\bthen \S[^,;()]{3,80}/i],
  [/\bif (?:fever|pain|needed|required|vomiting|breathless)[^.,;()]{0,40}/i],
];

/** "DOLO 650" is easier to read as "Dolo 650"; short letters behind a name stay, as in "Telma AM". */
export const calm = (text: string) =>
  text.replace(/\b[A-Z]{4,}\b/g, (word) => word[0] + word.slice(1).toLowerCase());

function readLine(line: string, isListed: boolean): PrescribedMedicine | undefined {
  if (isDenied(line)) return;
  const [start, form] = lead.exec(line)!;
  const name = calm(
    line
      .slice(start.length)
      .replace(nameEnds, "")
      .replace(/[-–\s]+$/, ""),
  );
  const packets = packetsIn(line);
  // "D3" is one too.
  const isName = packets.length ? /[a-z]/i : /[a-z]{3}/i;
  if (!isName.test(name) || name.length > 60) return;
  const dosing = dosingIn(line);
  // What is taken after breakfast has its reminder an hour later.
  if (/\b(before (food|meals?|breakfast)|empty stomach|a\.?c|b\/f|bbf)\b/i.test(line))
    dosing.time_slots = dosing.time_slots?.map((time) => (time === "09:00" ? "08:00" : time));
  const signs = [form, strength.test(line), dosing.frequency].filter(Boolean).length;
  // What stands in no table is read too, where the line can be nothing else.
  if (signs < (packets.length ? (isListed ? 0 : 1) : 2)) return;
  const [, count, unit = ""] = duration.exec(line) ?? [];
  const instructions = INSTRUCTIONS.flatMap(([written, text]) => {
    const [found] = written.exec(line) ?? [];
    return found ? (text ?? capital(found.trim().toLowerCase())) : [];
  });
  return {
    name,
    generic_name: packets[0]?.map((medicine) => medicine.name).join(" + "),
    dosage: strengthIn(line),
    ...dosing,
    duration:
      count &&
      `${count} ${{ w: "week", m: "month", d: "day" }[unit[0]!.toLowerCase()]}${+count > 1 ? "s" : ""}`,
    instructions: [...new Set([amountsIn(line) ?? [], ...instructions].flat())].join(", ") || undefined,
  };
}

/** The medicines that these lines ask for. `isListed`: they stand under a heading such as "Rx". */
export function prescribedIn(lines: readonly string[], isListed = false): PrescribedMedicine[] {
  const whole: string[] = [];
  for (const line of lines)
    if (whole.length && goesOn.test(line)) whole[whole.length - 1] += ` ${line}`;
    else whole.push(line);
  const found = whole.flatMap((line) => readLine(line, isListed) ?? []);
  return found.filter(({ name }, at) => found.findIndex((other) => other.name === name) === at);
}

const partOfDay = (time: string) =>
  time < "12" ? "morning" : time < "17" ? "afternoon" : time < "21" ? "evening" : "night";

/** When to take it, in words: "Morning and night". */
export function whenToTake({ frequency, time_slots = [] }: ScannedMedication) {
  if (frequency === "as_needed") return "Only when needed";
  if (time_slots.length > 3) return `${time_slots.length} times a day`;
  return time_slots.length ? capital(time_slots.map(partOfDay).join(", ")) : frequency;
}
