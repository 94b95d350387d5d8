import { cellsOf, nearest } from "../labReports/table";
import { datesIn } from "./dates";
import type { Finding } from "./findings";

/** `isStarving` tells who has it, and no word alone. */
export const STARVING: Finding = {
  words: /(?!)/,
  name: "Severe malnutrition",
  soon: "today",
  more: "Ask for the centre for such children (NRC). Very sleepy, ill or not eating: go to a hospital now.",
  isForHospital: true,
};

/** Of how a child grows */
const ofGrowth =
  /\b(?:muac|anganwadi|poshan|nrc|wast(?:ed|ing)|z.?scores?|growth (?:card|chart|monitoring)|mal-?nutrition|mal-?nourished)\b/i;
const ofWeight = /\b(?:wt|weight|vajan|w\/?f?\/?[ahl])\b/i;

const isNamed =
  /\bsevere(?:ly)?(?: \w+)? (?:mal-?nutrition|mal-?nourish\w*|under-?nutrition|wasting|wasted|under-?weight)\b|\bmarasm\w+|\bkwashiorkor\b/i;

/** "SAM", and not "Name: SAM", "SAM THOMAS   4 yrs" */
const isShort =
  /(?<!\b(?:name|mr|master|baby|pt|child|NAME|Name|Mr|Master|Baby|Pt|Child)\b.*)\bSAM\b(?!(?: [A-Z]+)?\W+\d)/;

/** "Below -3 SD", "Z score -3.4", and nothing of how tall a child or how dense a bone is */
const isFarBelow =
  /^(?!.*\b(?:height|length|ht|h)\W?(?:for|[/-])\W?a|.*\b(?:bmd|bone|spine|femur|hip|dexa)\b).*(?:(?:<|≤|below|less than|under|beyond)\s*(?:minus |[-–−] ?)3(?:\.0)? ?(?:sd|z)|\bz\b.{0,15}[-–−] ?[3-9](?:\.\d+)?\b|[-–−] ?(?:3\.[1-9]\d*|[4-9](?:\.\d+)?) ?(?:sd|z)\b)/i;

/** "Both feet swollen" of a child */
const hasSwollenFeet =
  /\b(?:both|bilateral|b\/l)\b.{0,20}\b(?:feet|foot|pedal)\b(?!.{0,15}\b(?:no|nil|absent)\b)|\bnutritional o?edema\b/i;
const isSwelling = /\b(?:swell\w*|swollen|o?edema\w*|sujan)\b/i;

/** What is denied or over, or told of any child: "Below 11.5 red, 11.5 to 12.5 yellow" */
const isNotOfToday =
  /\b(?:no|not|nil|without|h\/o|history|was|had|recovered|previous\w*|earlier|if|when|treated)\b|\b(?:red|yellow|green|sam|mam|normal)\b.*\b(?:red|yellow|green|mam|normal)\b/i;

/** In centimetres, where nobody's arm is as wide */
const asArm = (text: string) => {
  const [, figure = "", unit = ""] = /(\d{1,3}(?:\.\d+)?) ?(cm|mm)?/i.exec(text) ?? [];
  const size = Number(figure) / (/mm/i.test(unit) || Number(figure) > 60 ? 10 : 1);
  return size >= 5 && size < 40 ? size : undefined;
};

/** How wide the arm is, beside "MUAC" or in the newest row below it */
function armOn(lines: readonly string[]) {
  const all = lines.flatMap((line, at) => {
    const heads = cellsOf(line);
    const arm = heads.find(({ text }) => /\bmuac\b|\bmid.?(?:upper)?.?arm\b/i.test(text));
    if (!arm || isNotOfToday.test(line)) return [];
    const beside = line.slice(arm.from).replace(/^.*?(?:muac|arm(?: circ\w*)?)\b/i, "");
    const own = /^[^\d\p{L}]{0,20}\d/u.test(beside) ? asArm(beside) : undefined;
    if (own) return { day: datesIn(line)[0] ?? "", size: own };
    return lines.slice(at + 1).flatMap((row) => {
      const cell = cellsOf(row).find((one) => nearest(one, heads) === arm && !datesIn(one.text).length);
      const size = cell && asArm(cell.text);
      return size && datesIn(row).length ? { day: datesIn(row)[0]!, size } : [];
    });
  });
  return all.sort((a, b) => a.day.localeCompare(b.day)).at(-1)?.size;
}

/** Whether a paper tells of a child who is in danger from hunger. */
export function isStarving(page: string, age = 2) {
  if (age > 15) return false;
  const isOfGrowth = ofGrowth.test(page);
  const lines = page.split("\n");
  const arm = age >= 0.5 && age < 6 ? armOn(lines) : undefined;
  const said = lines.filter((line) => !isNotOfToday.test(line));
  return (
    (arm !== undefined && arm < 11.5) ||
    said.some(
      (line) =>
        isNamed.test(line) ||
        ((isOfGrowth || ofWeight.test(page)) && isShort.test(line)) ||
        ((isOfGrowth || ofWeight.test(line)) && isFarBelow.test(line)) ||
        (isOfGrowth && age >= 0.5 && age < 6 && hasSwollenFeet.test(line) && isSwelling.test(line)),
    )
  );
}
