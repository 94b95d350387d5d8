import { months } from "../papers/dates";
import { LAB_VALUES, type LabValue, OTHER_TESTS, type Unit, units } from "./values";

/** One spelling for what cameras and labs write in several ways: l and 1, O and 0, c and e, haemo- and hemo-. */
function plainWords(text: string) {
  // "S.K+" is the potassium of a serum, and no abbreviation.
  return [...text.matchAll(/(?!s\.k ?\+)(?:[a-z]\.)+[a-z]\b\.?|[a-z0-9]+/gi)].map(({ 0: word, index }) => {
    // "Bilirubin 1" is not "Bilirubin I".
    if (/^\d+$/.test(word)) return { word, end: index + word.length };
    const plain = word.toLowerCase().replace(/\./g, "").replace(/[l1]+/g, "i").replace(/0/g, "o");
    const long = plain.replace(/rn/g, "m").replace(/[ck]/g, "e").replace(/ae/g, "e").replace(/s$/, "");
    return { word: plain.length < 5 ? plain : long, end: index + word.length };
  });
}

export const plain = (text: string) =>
  plainWords(text)
    .map(({ word }) => word)
    .join(" ");

const byName = new Map<string, LabValue[]>(OTHER_TESTS.split(",").map((name) => [plain(name), []]));

const namesOf = ({ name, also = "" }: LabValue) => [name, ...also.split(",")];

for (const test of LAB_VALUES)
  for (const name of new Set(namesOf(test).map(plain))) byName.set(name, [...(byName.get(name) ?? []), test]);

const withoutGaps = (text: string) => plain(text.replace(/[^a-z\d]/gi, ""));

/** Each name by its letters alone: a camera loses gaps, and sees others. */
const byLetters = new Map(
  [...OTHER_TESTS.split(","), ...LAB_VALUES.flatMap(namesOf)].flatMap((name) =>
    ["", "Serum ", "Total "].map((before) => [withoutGaps(before + name), plain(name)] as const),
  ),
);

const filler =
  /^(?:[\dio]{1,2}|bi|s|t|sr|serum|piasma|biood|sampie|test|investigation|totai|oh|hydroxy|my|your|the|thyroid|iiver|eidney|renai)$/;

/** "K. Sunita Joshi" is no potassium; "K. High 6.9" is. */
const isInitial = (line: string) => {
  const [, word = ""] = /^\W*K\. ?(\p{Lu}\p{L}{2,})/u.exec(line) ?? [];
  return !!word && !sameTest.test(word) && !/^(?:mmol|meq)/i.test(word);
};

/**
 * The known name at the start of a line that reaches furthest, the tests that bear it, and what follows it; no tests
 * where only the paper's own range tells what is normal.
 */
/** "Mon - Fri 5.30 pm" and "Mon 28/12" count no monocytes. */
const isWeekday = /^\W*mon\W{1,3}(?:(?:to\W+)?(?:tue|wed|thu|fri|sat|sun)|\d{1,2}[-/.]\d{1,2}\b(?! ?%))/i;

export function findName(line: string) {
  // To a camera, "Bill" is "Bil", which is bilirubin.
  // Nor is "A1b", a peak beside that of HbA1c, albumin.
  if (/^\W*(?:bills?|A1[ab])\b/i.test(line) || isInitial(line) || isWeekday.test(line)) return;
  const words = plainWords(line).slice(0, 12);
  let found: { name: string; end: number } | undefined;
  for (const [from, { word: first }] of words.entries()) {
    let name = "";
    for (const { word, end } of words.slice(from)) {
      name = `${name} ${word}`.trim();
      if (byName.has(name) && end > (found?.end ?? 0)) found = { name, end };
    }
    if (!filler.test(first)) break;
  }
  // "DengueNS1", "TS H", "Hb A1 c"
  for (const { end } of words.slice(0, 4)) {
    const written = line.slice(0, end).trim();
    const isOdd = /^[a-z]\S{5,}$|^[a-z\d]{1,3}(?: [a-z\d]{1,2})+$/i.test(written);
    const name = isOdd && !/^[.,]?\d/.test(line.slice(end)) ? byLetters.get(withoutGaps(written)) : undefined;
    if (name && name.length > 2 && end > (found?.end ?? 0)) found = { name, end };
  }
  // "Blood tests" head others, and "Blood Alcohol" is no blood in urine.
  if (
    found &&
    filler.test(found.name) &&
    /^ (?!nil|neg|pos|abs|present|trace|seen|found|detect|small|moderate|large|many|few|plenty)[a-z]{3}/i.test(
      line.slice(found.end),
    )
  )
    return;
  return found && { name: found.name, tests: byName.get(found.name)!, rest: line.slice(found.end) };
}

const ofVaccines =
  /\b(?:bcg|opv|ipv|penta\w*|rota\w*|hexa\w*|d\.?t\.?[aw]?\.?p|mmr?|mr(?!\.?\s+[a-z])|hep\w*[- ]?b|flu|influenza|varicella|vaccin\w*|immuni[sz]\w*|booster|pneumo(?!ni)\w*)\b/i;

/** PCV is a vaccine beside others, and a part of the blood count on its own. */
export const withoutVaccines = (text: string) =>
  text.replace(/^.*\bpcv\b.*$/gim, (line) =>
    ofVaccines.test(line)
      ? line.replace(/\bpcv\b(?!\W*\d+(?:\.\d+)? ?%)(?:[ -]?\d{1,2}\b)?/gi, "vaccine")
      : line,
  );

/** How much of a text is the name of a known test. */
export const nameLength = (text: string) => findName(text)?.name.length ?? 0;

export const unitForms = Object.entries(units).map(
  ([unit, form]) =>
    [unit as Unit, new RegExp(`(?<![a-zµ])(?:${form.replace(/L/g, "[l1i]")})(?!/?[a-z])`, "gi")] as const,
);

export const withoutUnits = (text: string, sign = " ") =>
  unitForms.reduce((left, [, form]) => left.replace(form, sign), text);

export const unitsIn = (text: string) =>
  unitForms
    .map(([unit, form]) => ({ unit, at: text.search(form) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at)
    .map(({ unit }) => unit);

/** Letters that cameras take for each other, and spaces, make no other unit. */
const letters = (unit: string) =>
  unit
    .toLowerCase()
    .replace(/[µp]/g, "u")
    .replace(/[/1i|]/g, "l")
    .replace(/\s/g, "");

/** A unit as a text prints it. */
export function asPrinted(unit: Unit, text: string) {
  const [printed = ""] = text.match(unitForms.find(([one]) => one === unit)![1]) ?? [];
  // "mm/1st hr", of which the hour is gone
  return letters(printed) === letters(unit) || /^mm\W*$/.test(printed) ? unit : printed.trim();
}

/** Whether a text prints a unit in this very form. */
export const isPrinted = (unit: string, text: string) => letters(text).includes(letters(unit));

/** Whether a result has a unit in which the named test is measured. */
export const isInUnitOf = (name: string, result: string) =>
  unitsIn(result).some((unit) =>
    findName(name)?.tests.some((test) => test.unit === unit || test.units?.[unit]),
  );

/** A number, or a titre: "1:160". */
export const digits = String.raw`(?:1\s?:\s?(?=\d\d))?\d+(?:[.,]\d+)*`;

export const ranges = new RegExp(
  String.raw`(?<from>${digits})\s?(?:[-–—~](?:\s?[-–—])?|to)\s?(?<to>${digits})|(?:<=?|≤|up ?to|less than|below|under)\s?(?<most>${digits})|(?:>=?|≥|more than|above|greater than|over)\s?(?<least>${digits})`,
  "gi",
);

/** "1,45,000" and "1.45.000" are one lakh forty-five thousand; "11,2" is eleven point two. */
export function toNumber(written: string) {
  const text = written.replace(/^1\s?:\s?/, "");
  if (/^\d+,\d{1,2}$/.test(text)) return Number(text.replace(",", "."));
  return Number(text.replace(/[.,]\d+[.,]\d{3}$/.test(text) ? /[.,]/g : /,/g, ""));
}

/** Half of a range is no result: "Range: 0.7 to", "Range: 0.7". */
const halfRange = new RegExp(
  String.raw`${digits}\s?(?:-|–|to)(?=\s{2}|\s*$)|(?<=\brange ?:? ?)${digits}(?=\s{2}|\s*$)`,
  "gi",
);

const dayOrHour = new RegExp(
  [
    String.raw`\b(?:\d{1,2}|\d{4})([-/])\d{1,2}\1\d{2,4}\b`,
    String.raw`(?<![\d.])\d{1,2}\.\d{1,2}\.(?:19|20)\d\d\b`,
    // "Beta HCG   06/04"
    String.raw`(?<![\d/.])(?:0[1-9]\/(?:0[1-9]|1[0-2])|[123]\d\/0[1-9])(?![\d/]| ?\/? ?[hl]pf)`,
    // "Blood sugar normal on 28/12"
    String.raw`(?<=\bon (?:the )?)\d{1,2}\/(?:0?[1-9]|1[0-2])(?![\d/])`,
    // "9.4 (03.09), 8.9 (05.09)"
    String.raw`(?<=\d[^()\n]{0,12}\((?:on )?)(?:0[1-9]|[12]\d|3[01])\.(?:0[1-9]|1[0-2])(?=\))`,
    String.raw`\b\d{1,2}[- ](?:${months})[a-z]*[-, ]+\d{2,4}\b`,
    String.raw`\b(?!1:)\d{1,2}:\d\d(?::\d\d)?\b|\b\d{1,2} ?(?:[ap]\.?m|noon|midnight|baje)\b`,
    String.raw`\b\d{1,2}[- ]?(?:${months})(?:r?uary|ch|il|e|y|ust|t|t?ember|ober)?\b(?!\.)`,
  ].join("|"),
  "gi",
);

/** The same text with gaps for its days and hours, and not for the titre "1:80". */
export const withoutDays = (text: string) => text.replace(dayOrHour, (day) => " ".repeat(day.length));

/** The same text with gaps for its ranges and days. */
export const withoutRanges = (text: string) =>
  withoutDays(text)
    .replace(ranges, (range, from?: string, to?: string) =>
      // "CA 19-9"
      from && to && toNumber(from) >= toNumber(to) ? range : " ".repeat(range.length),
    )
    .replace(halfRange, (range) => " ".repeat(range.length));

/** Whether a text has a figure of its own: neither a range nor a day, nor that of "Vitamin B-12" or "25-OH". */
export const hasFigure = (text: string) =>
  /(?<![\w-])\d(?!\d?[\s-]?(?:oh|hydroxy)\b)/i.test(withoutRanges(text));

/** Above a table stands whose it is: "Ref. By   Dr. A. Mehta   Reported   12-12-2026" heads no columns. */
export const ofPatient =
  /\bdr\b|\bref(?:erred|d)?\b\.? ?by\b|\bpatient.?s? (?:name|id)\b|\breg(?:istration|n)?\b\.? ?(?:no|id|date)|\bd\.?o\.?[abd]\b\W*\d/i;

/** "Dix-Hallpike: positive": what a doctor tries with the patient */
export const ofBedside =
  /\b(?:hallpike|slr|straight leg|phalen|tinel|mcmurray|lachman|drawer|babinski|kernig|murphy|romberg|spurling|impingement|eac|cvs|cns|conj(?:unctiv\w*)?)\b|^\W*(?:rt|lt|right|left)\W+(?:ears?|tm|drum|eyes?|nostril|knee|hip|shoulder|ankle|leg)\b(?!\W+(?:lobe|swab|smear|fluid|aspirat))/i;

/** What a line names that tells of the paper or the patient, and of no test. */
export const ofThePaper = new RegExp(
  [
    ofPatient.source,
    String.raw`\bref(?:erence)?\b\.? ?(?:range|interval|value)`,
    String.raw`\b(?:no|id|number|date|(?<!\b(?:bleeding|clotting|thrombin|transit|emptying) )time|age|sex|gender|page|phone|ph|pin|bill|amount|price|rs|uhid|mrn|name|patient|bed|ward|visit|barcode|sample|specimen|collected|received|reported|registered|printed)\b`,
    String.raw`^\W*class\W*$`,
    String.raw`^\W*(?:mrs?|ms|smt|shri|master|(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:day)?)\b`,
    String.raw`^\W*(?:(?:healthy|normal|ref\w*|your|current|latest|last) )*(?:range|normal|test|value|result)s?\W*$`,
    // "Low risk: < 1.0   High risk: > 3.0" are limits.
    String.raw`^\W*(?:very )?(?:low|average|moderate|borderline|intermediate|high)(?:er)? risk\W*$`,
  ].join("|"),
  "i",
);

/** Results in words: not there, a trace, or there. */
export const resultInWords =
  /\b(?<absent>nil|no(?!\.|\s?\d| (?:diabet|dm\b|htn\b|hypertens|disease|illness|complaint|history))(?:[a-z ]*? (?:seen|detected|found))?|neg(?:ative)?|absent|non[- ]*reactive|not (?:seen|detected|found|present|reactive)|none|occasional|few|nr|nad)\b|\b(?<trace>traces?)\b|\b(?:pos(?:itive)?|(?<!c[- ]?)reactive(?! (?:lymph|hyperplas|thrombo|node|marrow|change))|present|detected|seen|plenty|numerous|many|tntc|small|moderate|large|equivocal|weakly \w+|indeterminate)\b|\d?\s?\++(?! ?\d+ ?units?\b)/i;

/** Words between a name and its result that leave it the same test. Any other long word makes it another one. */
const sameTest =
  /^(?:window|conc(?:entration)?|content|serum|plasma|blood|whole|edta|fluoride|total|count|value|result|observed|reference|range|interval|biological|healthy|ideal|desirable|limits?|your|screen|report|reading|came|level|method|sample|test|calculated|estimated|automated|after|post|quantitative|modified|westergren|jaffes?|kinetic|enzymatic|hexokinase|biuret|diazo|urease|uricase|\w+oxidase|\w+metry|\w+metric|electrical|impedance|derived|elisa|rapid|card|antigen|antibody|antibodies|high|low|h|l|normal|abnormal|(?:very|slight|mild|moderate|marked|severe)(?:ly)?|(?:in|de)creased|reduced|raised|elevated|critical|panic|alert|positive|negative|chod|gpo|god|pap|ifcc|arsenazo|indirect|direct)$/i;

const otherTest =
  /^(?:urin\w*|gas(?:es)?|group\w*|csf|fluid|stool|gr|grp|morphology|free|ioni[sz]ed|ratio|clearance|control|igg|a[02]|f|pp|deficien\w*|desirable|\w*diabet\w*)$/i;

export const isAnother = (text: string) =>
  (text.match(/[a-z\d]+/gi) ?? []).some((word) => otherTest.test(word));

export function isSame(between: string, brackets: string, name: string, tests: readonly LabValue[]) {
  const own = plain(tests.map((test) => `${test.name} ${test.also ?? ""}`).join(" ")).split(" ");
  const foreign = (text: string) =>
    (text.match(/[a-z\d]+/gi) ?? []).filter((word) => !own.includes(plain(word)));
  // "Haemoglobin by analyser"
  const bare = between.replace(
    /\b(?:by|using|via|with|on) (?:the |an? )?[a-z]+(?: [a-z]+)?(?=[\s:=-]*$)/i,
    "",
  );
  return (
    !foreign(between + brackets).some((word) => otherTest.test(word)) &&
    // "K" and "PT" are names only where a result follows at once.
    // "Cholesterol: high (LDL 171)"
    foreign(bare).every(
      (word) =>
        sameTest.test(word) || (name.length > 2 && word.length < 4 && !byName.get(plain(word))?.length),
    )
  );
}

/** Text that explains tests, and medicines such as "Folic acid 5 mg". */
export const sentence =
  /\b(?:is|are|was|should|may|can|means|indicates?|suggests?|patients|recommended|diagnosis|considered)\b/i;

/** What a paper says beside a result that cannot wait. */
export const alarm =
  /\b(?:critical|panic|toxic|alert)\b|\b(?:inform|call|contact|notify|see) (?:the |your )?(?:treating )?(?:doctor|physician|clinician)/i;

/** The unit that stands right behind a result. */
export function unitBehind(text: string, result: string) {
  const [, behind = ""] = withoutRanges(text).split(new RegExp(`(?<![\\d.,])${result}(?![\\d.,])`));
  return unitForms.find(([, form]) => behind.trimStart().search(form) === 0)?.[0];
}
