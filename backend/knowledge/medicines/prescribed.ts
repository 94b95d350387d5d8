import type { ScannedMedication } from "@/domain/medication";
import { capital } from "@/domain/text";
import { findMedicines, packetsIn } from "./find";
import { AT_TIME, amountsIn, COUNTS, dosingIn, inEnglish } from "./howOften";

/** A medicine as a prescription asks for it; what the paper does not say is missing. */
export interface PrescribedMedicine extends ScannedMedication {
  /** As it is written: "Dolo 650". */
  name: string;
  /** "5 days" */
  duration?: string;
}

const FORMS =
  "tab(?:let)?s?|cap(?:sule)?s?|inj(?:ection)?|sy[pr](?:up)?|susp(?:ension)?|oint(?:ment)?|cream|gel|lotion|drops?|inhaler|rotacaps?|respules?|sachets?|[tc](?=\\.)";

/** How the words begin that tell how often, and when. */
const TIMES = "od|bd|bid|tds|tid|qid|qds|hs|sos|prn|stat|once|twice|thrice|daily|every|after|before|with";

/** The number of the line and the form, before the name. */
const lead = new RegExp(`^[\\W\\d]{0,6}(?:(${FORMS}|[tc](?= [a-z]{3}))\\b[.:\\s]*)?`, "i");

/** Whether a line begins as one on a prescription does: "2. Tab." */
export const isMedicineLine = (line: string) => !!lead.exec(line)?.[1];

/** "8-0-20 units" is one: the last number alone would be a wrong dose in the morning. */
const STRENGTH =
  "(?:(?<![a-z\\d./])\\d+\\s?[-–]\\s?)*\\d+(?:[./]\\d+)*\\s?(?:mg|mcg|µg|gm?|ml|iu|units?|%|k)(?![a-z]|\\s?/\\s?d?l\\b)(?:\\s?/\\s?\\d*\\s?ml\\b)?";

const strength = new RegExp(STRENGTH, "i");

/** "500 mg", however it is written. */
export const strengthIn = (line: string) =>
  strength
    .exec(line)?.[0]
    .replace(/\s?([a-z]+)$/i, (_, unit) => ` ${unit.length > 2 ? unit : unit.toLowerCase()}`);

/** Where the name is over. The "-H" of "Telma-H" belongs to it. */
const nameEnds = new RegExp(
  `\\s*(?:${STRENGTH}|${COUNTS.source}|(?:½|(?<![a-z\\d/])\\d+)[-–][½\\d]|(?<=\\s)[-–]|[-–](?=\\s|$)|[(,:;=]|(?<!-)\\b(?:${FORMS}|${TIMES}|one|two|half|for|at|in|as|if|apply|take|x|\\d+ (?:goli|tsp|puffs?|morning|night|days?|times)|1 (?:tab|cap|od|bd|tds|hs|at)\\w*)\\b|×).*$`,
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

/** What follows a number or a form where the line is none of a medicine's own: "1-0-1 after food", "16 units". */
const rhythm = new RegExp(
  `^(?:[^a-z]*$|(?:units?|u|ml|m[cg]g?|puffs?|drops?|take (?:\\d|one|half)|${TIMES}|bbf|abf|then|alternate|morning|noon|night|days?|weeks?|months?|(?:for|x) \\d)\\b|×)`,
  "i",
);

/** Whether a line only goes on about the medicine above it. */
const goesOn = (line: string) => rhythm.test(line.replace(lead, "").replace(/^[\W\d]+/, ""));

/** The row of a table from its medicine on. What stands before that is part of it, or a line of its own. */
function fromMedicine(row: string) {
  const cells = row.replace(/^\W*\d+\W? {3,}/, "").split(/ {3,}/);
  const at = cells.findIndex((cell) => isMedicineLine(cell) && !goesOn(cell));
  const before = cells.splice(0, Math.max(0, at)).join(" ");
  const own = cells.join(" ");
  return goesOn(before) ? `${own} ${before}`.trim() : [before, own];
}

const begins = (line: string) => isMedicineLine(line) || /^\W*\d{1,2}[.)]\s/.test(line);

/** What is written of each medicine: its line, and those below that go on about it or tell what is in it. */
function entriesIn(lines: readonly string[]) {
  const entries: string[] = [];
  for (const line of lines.flatMap(fromMedicine)) {
    const above = entries.at(-1) ?? "";
    const known = findMedicines(above);
    const holds = begins(above) && !begins(line) ? findMedicines(line) : [];
    const isSame = holds.length > 0 && holds.every((medicine) => known.includes(medicine));
    if (above && (goesOn(line) || isSame)) entries[entries.length - 1] += ` ${line}`;
    else entries.push(line);
  }
  return entries;
}

const duration = /(?<!\b(?:every|in|after) )\b(\d+)\s*(day|din|week|wk|month|mth|year|yr)s?\b/i;

const lengths = { day: 1, week: 7, month: 30, year: 365 } as const;

/** The days of "2 weeks". */
export const daysIn = (duration = "") => {
  const [, count, unit] = /^(\d+) (day|week|month|year)/.exec(duration) ?? [];
  return count ? Number(count) * lengths[unit as "day"] : undefined;
};

/** More or less than one, whole: the "1/2 tab" of "1 1/2 tab" would be a third of the dose. */
const amount =
  /(?<![\d./] ?|[a-wyz])(?:(?:half|½|(?:\d )?\d\/\d|\d ?½|\d\.\d+|[2-9]) ?(?:an? )?(?:tab(?:let)?|cap(?:sule)?|puff|drop|sachet|spoon|tsp|goli)s?|\d+(?:\.\d+)? ?ml)\b/i;

const halfEach = /(?<![\d./] ?)(?:½|1\/2) (?=od|bd|tds|hs|once|twice|daily)/i;

const INSTRUCTIONS: readonly (readonly [written: RegExp, text?: string])[] = [
  [/\b(?:after|before|with|between) (?:food|meals?|breakfast|lunch|dinner|milk|water)\b/i],
  [/\b(?:p\.?c|a\/f)\b/i, "After food"],
  [/\b(?:a\.?c|b\/f)\b/i, "Before food"],
  [/\bempty stomach\b/i, "On an empty stomach"],
  [amount],
  [halfEach, "½ each time"],
  // The dose changes: "20 mg for 5 days, then stop".
  [/\bthen \S[^,;()]{3,80}/i],
  [/\bif (?:fever|pain|needed|required|vomiting|breathless)[^.,;()]{0,40}/i],
];

/** "DOLO 650" is easier to read as "Dolo 650"; short letters behind a name stay, as in "Telma AM". */
export const calm = (text: string) =>
  text.replace(/\b[A-Z]{4,}\b/g, (word) => word[0] + word.slice(1).toLowerCase());

/** Numbers that are no dose: one tablet, times a day, hours, days of a month, a dose by weight, a fever. */
const noDose =
  /\b(?:1 ?(?!day|week|month)[a-z]+|\d+ (?:times|min\w*)|\d+ ?h(?:ou)?rs?(?:ly)?|q\d+h|d(?:ay)? ?\d+ ?(?:to|-|–) ?(?:d(?:ay)? ?)?\d+|\d+ ?mg\/kg\S*)\b|> ?\d+/gi;

/**
 * What a line says besides all that is understood of a dose. "40 mg x 5 days, 30 mg x 5 days" and "OD except Sunday"
 * hold more than one.
 */
function leftOf(line: string, name: string, holds: readonly { name: string }[]) {
  const salts = holds.map((one) => `${one.name.split(" ")[0]}\\W*(?:${STRENGTH})?`).join("|");
  const doses = [AT_TIME, COUNTS, strength, amount, halfEach, duration, noDose];
  return [lead, name, new RegExp(salts || "^", "gi"), ...doses].reduce<string>(
    (text, part) => text.replace(part, " "),
    line,
  );
}

/** "Hb 11.7 gm" is none that anybody takes. */
const measured =
  /^\W*(?:hb|ha?emoglobin|(?:s\.? |serum )?(?:creatinine|bilirubin)|(?:blood )?(?:urea|sugar)|[rf]bs)\b/i;

/** How many to buy: "(Tot:7 Tab)", "30 days 30 Tab". */
const toBuy =
  /\(?\b(?:tot(?:al)?|qty)\W*\d+(?: ?(?:tab|cap)\w*)?\)?|\([\d\s…]+(?:tab|cap)\w*\)|(?<=\b(?:days?|weeks?|months?)\W+)\d+(?: ?(?:tab|cap)\w*|$)|(?:[2-9]\d|\d{3}) ?(?:tab|cap)\w*(?=.*\d ?[-–] ?\d)|(?<=\d ?[-–] ?\d.*)\b\d{2,} ?(?:tab|cap)(?:let|sule)?s?\b/gi;

/** What many papers write in their own way, as the rest of this file knows it. */
const WAYS: readonly (readonly [written: RegExp, plain: string])[] = [
  [/\b(\d+)\/7\b/g, "$1 days"],
  // Cameras take an l for an i.
  [/(?<=\d) ?m[li]\b/gi, " ml"],
  [/(?<=\d) ?u\b/gi, " units"],
  [/\bx(?=\d)/gi, "x "],
  [/\baft\b(?=\W*(?:food|meal|breakfast|lunch|dinner))/gi, "after"],
  [/\bbef\b/gi, "before"],
  [/\bmorn?\b/gi, "morning"],
  [/\baft\b/gi, "afternoon"],
  [/\beve\b/gi, "evening"],
  [/\b(?:ngt|nite)\b/gi, "night"],
  // A column for the dose before the one for the times: "500 mg 1 1-0-1".
  [/(?<=\d ?(?:m[cg]g?|g|ml|iu|units?) +)1 +(?=[01]( ?[-–] ?)[01]\1[01]\b)/gi, ""],
];

function readLine(row: string, isListed: boolean): PrescribedMedicine | undefined {
  const written = row.replace(toBuy, "").trim();
  if (isDenied(written) || measured.test(written)) return;
  const line = WAYS.reduce((text, [way, plain]) => text.replace(way, plain), inEnglish(written));
  const [start, form] = lead.exec(line)!;
  const ownName = line
    .slice(start.length)
    .replace(nameEnds, "")
    .replace(/[-–\s]+$/, "");
  const name = calm(ownName);
  const packets = packetsIn(line);
  // "D3" is one too.
  const isName = packets.length ? /[a-z]/i : /[a-z]{3}/i;
  if (!isName.test(name) || name.length > 60) return;
  const dosing = dosingIn(line);
  // What is taken after breakfast has its reminder an hour later.
  if (/\b(before (food|meals?|breakfast)|empty stomach|a\.?c|b\/f|bbf)\b/i.test(line))
    dosing.time_slots = dosing.time_slots?.map((time) => (time === "09:00" ? "08:00" : time));
  const signs = [form ?? dosing.form, strength.test(line), dosing.frequency].filter(Boolean).length;
  // What stands in no table is read too, where the line can be nothing else.
  if (signs < (packets.length ? (isListed ? 0 : 1) : 2)) return;
  const generic_name = packets[0]?.map((medicine) => medicine.name).join(" + ");
  const left = leftOf(line, ownName, packets.flat());
  if (/[\d½%…]|\bexcept\b|\bthen\b(?! stop)/i.test(left) || (!dosing.frequency && /[a-z]{3}/i.test(left))) {
    const dosage = strength.test(left) ? undefined : strengthIn(line);
    return {
      name,
      generic_name,
      dosage,
      form: dosing.form,
      instructions: written.replace(/^\W*\d+[.)]\s+/, ""),
    };
  }
  const amounts = amountsIn(line);
  const others = (amounts ? line.replace(AT_TIME, " ") : line).replace(ownName, " ");
  // Of a syrup the spoon counts, and not what is in it.
  const [ml] = /(?<![\d./] ?)[1-3]?\d(?:\.\d+)? ml\b/i.exec(line.replace(/\/ ?\d* ml/gi, " ")) ?? [];
  const holds = strengthIn(others);
  const dosage = (dosing.form === "syrup" && ml) || holds;
  const [, count, unit = ""] = duration.exec(line) ?? [];
  const instructions = INSTRUCTIONS.flatMap(([written, text]) => {
    const [found] = written.exec(others) ?? [];
    return found ? (text ?? capital(found.trim().toLowerCase())) : [];
  });
  return {
    name,
    generic_name,
    dosage,
    ...dosing,
    duration:
      count &&
      `${count} ${{ w: "week", m: "month", d: "day", y: "year" }[unit[0]!.toLowerCase()]}${+count > 1 ? "s" : ""}`,
    instructions:
      [...new Set([amounts ?? [], ...instructions, holds ?? []].flat())]
        .filter((text) => text !== dosage)
        .join(", ") || undefined,
  };
}

/** Whether a line names a medicine, or goes on about one: "MORNING: 1 TAB". */
export const isOfMedicine = (line: string) => goesOn(line) || !!readLine(line, true);

/** The medicines that these lines ask for. `isListed`: they stand under a heading such as "Rx". */
export function prescribedIn(lines: readonly string[], isListed = false): PrescribedMedicine[] {
  const found = entriesIn(lines).flatMap((line) => readLine(line, isListed) ?? []);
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
