import type { ScannedMedication } from "@/domain/medication";
import { findMedicines } from "./find";

/** How prescriptions write a form, as the app's form values. The first that fits counts. */
const WRITTEN_FORMS: readonly (readonly [written: RegExp, form: string])[] = [
  [/\b(inj|injection|vial|ampoule|penfill|flexpen|cartridge)\b/i, "injection"],
  [/\b(inhaler|rotacaps?|respules?|transhaler|puffs?|nebuli[sz]er?|neb)\b/i, "inhaler"],
  [/\b(drops?|e\/d|spray)\b/i, "drops"],
  [/\b(cream|ointment|oint|gel|lotion|shampoo|l\/a)\b/i, "cream"],
  [/\b(syp|syr|syrup|susp|suspension|liquid|linctus|expectorant)\b/i, "syrup"],
  [/\b(caps?|capsules?)\b/i, "capsule"],
  [/\b(tabs?|tablets?)\b/i, "tablet"],
];

const WEEKDAY = "\\b(?:mon|tue|wed|thu|fri|sat|sun)(?:s|nes|rs|ur)?(?:days?)?\\b";

/** How they write a rhythm. What is not daily has no times, so that nobody is reminded of it every day. */
const WRITTEN_RHYTHMS: readonly (readonly [written: RegExp, frequency: string, ...timeSlots: string[]])[] = [
  [
    /\b(twice|thrice|(two|three|[2-6]) times) (a |per |in a |every )?week(ly)?\b/i,
    "On some days of the week",
  ],
  [/\b(once (a|per|in a|every) week|weekly|every week)\b|\b60[ ,]?(k|000)\b/i, "Once a week"],
  [new RegExp(`${WEEKDAY}.*${WEEKDAY}|\\bdays? (?:a|per|in a) week\\b`, "i"), "On some days of the week"],
  [new RegExp(`\\bevery ${WEEKDAY}`, "i"), "Once a week"],
  [/\bd(ay)? ?\d+ ?(to|-|–) ?(d(ay)? ?)?\d+\b/i, "On some days of the month"],
  [/\b(alternate days?|every other day|eod)\b/i, "Every other day"],
  [/\b(once (a|per|in a) month|monthly|every month)\b/i, "Once a month"],
  [/\b(sos|prn|(as|if|when) (needed|required))\b/i, "as_needed"],
  [/\b(qid|qds|(4|four) times|6 ?hourly|q6h)\b|#1111/i, "four_times", "08:00", "12:00", "16:00", "20:00"],
  [/\b(tds|tid|thrice|(3|three) times|8 ?hourly|q8h)\b|#111/i, "thrice_daily", "08:00", "14:00", "20:00"],
  [/#110/, "twice_daily", "09:00", "14:00"],
  [/#011/, "twice_daily", "14:00", "21:00"],
  [/#010/, "once_daily", "14:00"],
  [
    /\b(bd|bid|twice|(2|two) times|12 ?hourly|q12h|morning (and|&) night)\b|#101/i,
    "twice_daily",
    "09:00",
    "21:00",
  ],
  [/\b((after)?noon|lunch)\b/i, "once_daily", "14:00"],
  [/\b(hs|night|evening|dinner|bed ?time|before bed)\b|#001/i, "once_daily", "21:00"],
  [/\b(od|daily|(a|every) day|morning|breakfast|bbf|abf)\b|#100/i, "once_daily", "09:00"],
];

/** Hindi, in either script. */
const HINDI: readonly (readonly [written: RegExp, english: string])[] = [
  [/\bsubah?\b|सुबह/gi, "morning"],
  [/\bdopah\w*|दोपहर/gi, "noon"],
  [/\bsh?aa?m\b|शाम/gi, "evening"],
  [/\braa?t\b|रात/gi, "night"],
  [/\bkhaa?li pet\b|खाली पेट/gi, "empty stomach"],
  [/\bkh?aa?n[ae] ke baa?d\b|(?:खाने|भोजन) के बाद/gi, "after food"],
  [/\bkh?aa?n[ae] se peh?le\b|(?:खाने|भोजन) से पहले/gi, "before food"],
  [/(?<=\d ?)(?:din\b|दिन)/gi, "days"],
  [/(?<=\d ?)(?:goli\b|गोली)/gi, "tab"],
];

export const inEnglish = (line: string) =>
  HINDI.reduce((text, [written, english]) => text.replace(written, english), line);

const columns =
  /\b(?:morn(?:ing)?|m)\b\W+\b(?:(?:after)?noon|aft|a)\b\W+(?:\b(?:evening|eve|e)\b\W+)?\b(?:night|n)\b(?<days>\W+(?:days?\b|din\b|दिन))?/i;

/** "1   0   1" below Morning, Noon and Night is "1-0-1". */
export function countsTogether(lines: readonly string[]) {
  let head: RegExpExecArray | null = null;
  return lines.map((line) => {
    head = columns.exec(inEnglish(line)) ?? head;
    return head
      ? line.replace(
          / {3,}([01½](?: {3,}[01½]){2,3}) {3,}(?:(\d+)(?= {3,}|$))?/,
          (_, counts: string, days?: string) =>
            `   ${counts.replace(/ +/g, "-")}   ${days ? `${days}${head?.groups?.days ? " days" : ""}` : ""}`,
        )
      : line;
  });
}

const COUNT = "(?:½|[1-3]/[24]|0\\.\\d+|0|[1-9]\\d?(?:\\.\\d)?)";

/** "1-0-1"; what a camera took for a sign may have been half a tablet. */
export const COUNTS = new RegExp(
  `(?<![\\d.,/%-])${COUNT}(\\s*[-–+]\\s*)${COUNT}(?:\\1${COUNT}){1,2}(?![\\d./-]*\\d)`,
  "g",
);

/** "20 units before breakfast" */
export const AT_TIME = new RegExp(
  `(?<![\\d.,/-])${COUNT}\\s*(?:(?:units?|u|tab(?:let)?s?|cap(?:sule)?s?|ml|drops?|puffs?|goli)\\b)?\\.?\\s*(?:(?:in the|before|after|at|with)\\s)?\\s*(?:morning|breakfast|(?:after)?noon|lunch|evening|dinner|night|bed ?time)\\b`,
  "gi",
);

/** Of four times of day, those that are left out leave three at most: evening and night are one. */
function threeTimes(taken: readonly number[]) {
  const [morning = 0, noon = 0, evening = 0, night = 0] = taken;
  const doses = morning + noon + evening + night;
  if (taken.length < 4 || doses === 4) return taken;
  return doses === 3 ? [1, 1, 1] : evening && night ? [0, 1, 1] : [morning, noon, evening || night];
}

/** "½ in the morning, 1 at night", where it is not simply one each time: a whole tablet can be twice the dose. */
export function amountsIn(line: string) {
  const written = line.match(AT_TIME) ?? [];
  if (written.some((amount) => !/^1(?![\d./]|\s*(?:u|ml|drop|puff))/i.test(amount)))
    return written.join(", ");
  const amounts = line.match(COUNTS)?.[0].split(/\s*[-–+]\s*/) ?? [];
  const isPlain = (amount: string) => amount === "1" || (amount === "0" && amounts.length < 4);
  if (amounts.every(isPlain)) return undefined;
  const times = ["in the morning", "at noon", ...(amounts.length > 3 ? ["in the evening"] : []), "at night"];
  return amounts
    .flatMap((amount, at) => (amount === "0" ? [] : `${amount.replace("1/2", "½")} ${times[at]}`))
    .join(", ");
}

/** Several times of day by their words: "1 Morning, 1 Night" is #101. */
function partsOfDay(line: string) {
  const [morning, noon, evening, night] = [
    /morning|breakfast/i,
    /noon|lunch/i,
    /evening/i,
    /dinner|night|bed ?time/i,
  ].map((part) => +part.test(line));
  const parts = `${morning}${noon}${evening! | night!}`;
  if (parts === "111" && evening && night) return " #1111";
  return /1.*1/.test(parts) ? ` #${parts}` : "";
}

/** Form, rhythm and times of one written line, as far as it tells them. */
export function dosingIn(line: string): ScannedMedication {
  // "H.S." is "HS", and "2 - 0 - ½" is two in the morning and a half at night: #101.
  const written = line.replace(/(?<=\b[a-z])\.(?=[a-z]\b)/gi, "").replace(COUNTS, (counts) => {
    const taken = counts.split(/[-–+]/).map((count) => (/[1-9½]/.test(count) ? 1 : 0));
    return `#${threeTimes(taken).join("")}`;
  });
  const plainer = written.includes("#") ? written : written + partsOfDay(line);
  const notDaily = findMedicines(line).find((medicine) => medicine.notDaily)?.notDaily;
  const [, frequency, ...times] = notDaily
    ? ["", notDaily]
    : (WRITTEN_RHYTHMS.find(([written]) => written.test(plainer)) ?? []);
  return {
    form: WRITTEN_FORMS.find(([written]) => written.test(line))?.[1],
    frequency,
    time_slots: frequency ? times : undefined,
  };
}
