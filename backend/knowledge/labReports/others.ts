import { UNREAD } from "../../papers/layout";
import { isMarked } from "./camera";
import { isNormal, isOutside, isUnsure, type LabReading, normalFor, type Person, rank } from "./judge";
import { isPart, printedRange } from "./limits";
import { judgedLike, reading, readNumber } from "./number";
import { tellsOfPerson } from "./person";
import { any, type Danger, LAB_VALUES, type LabValue, type Range, type Side, type Unit } from "./values";
import {
  alarm,
  digits,
  findName,
  isAnother,
  ofBedside,
  ofThePaper,
  plain,
  ranges,
  resultInWords,
  sentence,
  toNumber,
  unitBehind,
  unitsIn,
  withoutRanges,
  withoutUnits,
} from "./words";

/** "LVIDd   45 mm   35 - 56" */
export const isSize = /\d\s*(?:[cm]m|c?m\/s|ms(?:ec)?|ml|cc|bpm|kgs?|kcal|g)\b(?!\s*(?:\/|hg|%|dl))/i;

const forWhom = new RegExp(
  String.raw`${isPart.source}|\b(?:phase|females?|males?|men|women|adults?|child(?:ren)?|negative|positive|equivocal|(?:non[- ]?)?reactive)\b`,
  "gi",
);

/** "Tab Telma 40   1-0-0" is to be taken, and no result. */
export const ofMedicine =
  /^\W*(?:tabs?|tablets?|caps?|capsules?|inj|injection|sy[pr]|syrup|susp|oint|ointment|cream|lotion|drops)\b|\b[0-3½]-[0-3½]-[0-3½]\b/i;

/** A row with one result and its range, whatever it is the result of: "Magnesium  H 2.9 mg/dL  (1.6 - 2.6)". */
export function otherRow(line: string) {
  if (ofMedicine.test(line)) return;
  const text = withoutUnits(line.replace(/^\s*(?:\d{1,3}[.)]?\s+|%\s*)(?=[a-z])/i, ""), "§");
  // "CA 19-9" has figures too, and "8.1 GPL U/mL" a unit that nobody knows.
  const result = new RegExp(
    String.raw`(?<![\w.-])((?:[<>]\s?)?(${digits}))(?=\s*(?:\(?[hl*]\)?(?![a-z])\s*)?(?:§|\s{2}|$|\s?\(\s+\)|([a-zµ]+(?:/\S+)?)(?:\s?§|\s{2}|\s*\(|$)))`,
    "gi",
  );
  // "Anti TPO  > 1300 IU/mL  < 34": the first is no limit.
  const [first, second] = text.matchAll(ranges);
  const end = first && second && /^[<>]/.test(first[0]) ? first.index + first[0].length : 0;
  const all = [...withoutRanges(text).matchAll(result)];
  const [found, ...others] = all.length
    ? all
    : (text.slice(0, end) + withoutRanges(text.slice(end))).matchAll(result);
  if (!found || others.length) return;
  const [, value = "", number = "", unit = ""] = found;
  const before = text.slice(0, found.index);
  const [title = ""] = /^.*?(?= {2}|:|§|$)/.exec(before.trim()) ?? [];
  const name = title.replace(/(?:\s+(?:your |current |latest )?(?:result|value)s?)?[\s:=.(-]*$/i, "");
  const after = text.slice(found.index + value.length) + before.slice(before.indexOf(title) + title.length);
  // What explains a test has more to say of its limits.
  const said = after.slice(0, after.search(alarm) >>> 0);
  // "Follicular: 3.5 - 12.5 Mid cycle: ..." tells for whom each range is.
  const isRow = (said.replace(forWhom, " ").match(/[a-z]{3,}/gi) ?? []).length < 5;
  return /^(?!normal(?: (?:range|value)s?)?$|reference\b)[a-z]/i.test(name) &&
    !name.includes(UNREAD) &&
    isRow &&
    after.search(ranges) >= 0
    ? {
        name,
        value,
        number,
        after,
        otherUnit: /^(?:h(?:igh)?|l(?:ow)?)$/i.test(unit) || resultInWords.test(unit) ? "" : unit,
      }
    : undefined;
}

/** How many letters have to be changed to make one word of another. */
function changes(one: string, other: string) {
  let row = [...other, ""].map((_, at) => at);
  for (const [at, letter] of [...one].entries()) {
    const next = [at + 1];
    for (let i = 0; i < other.length; i++)
      next.push(Math.min(next[i]! + 1, row[i + 1]! + 1, row[i]! + Number(letter !== other[i])));
    row = next;
  }
  return row.at(-1)!;
}

/** The test whose name a camera may have taken for this one: it has the same unit and range. */
function looksLike(name: string, unit: Unit, [from, to]: Range, person: Person): LabValue[] {
  const written = plain(name);
  const isNear = (one: number, other: number) => one === other || Math.abs(one - other) <= other / 4;
  const found = LAB_VALUES.filter((test) => {
    const factor = test.unit === unit ? 1 : test.units?.[unit];
    const usual = normalFor(test, person);
    return (
      factor && test.normal !== "absent" && isNear(from * factor, usual[0]) && isNear(to * factor, usual[1])
    );
  });
  return found.filter(({ name: own, also = "" }) =>
    [own, ...also.split(",")].map(plain).some((each) => changes(written, each) <= Math.ceil(each.length / 3)),
  );
}

/** What is said of a test that stands in no table. */
const ofOther = {
  low: ["This is below the range on your paper.", "within 2 weeks", "If you feel ill, go today."],
  high: ["This is above the range on your paper.", "within 2 weeks", "If you feel ill, go today."],
} as const;

/** Whether a paper itself says that a result cannot wait; "Toxic > 150" does where the result is above that. */
function isAlarm(text: string, amount: number) {
  const [, limit] =
    /(?:critical|panic|toxic)\b[^\d<]{0,12}(?:>|above|over|more than)\s?=?\s?([\d.]+)/i.exec(text) ?? [];
  return limit ? amount > Number(limit) : alarm.test(text);
}

/** Far above its range, and yet nothing for today: hormones, antibodies, and what is in the urine. */
const canWait =
  /\b(?:anti(?!\W?xa\b)|ig[age]\b|antibod|\w*hcg|pth\b|parath\w+|prolactin|\w*estradiol|progesterone|testosterone|hormone|[fl]s?h\b|amh|insulin|vit|fol|transferrin|saturation|urin|micro|epithelial|dhea\w*|ana\b|anti-?nuclear|fructosamine|cea\b|carcino\w*|ca ?\d|afp\b|alpha ?f|sperm|semen|motil)/i;

const ofTumour = [
  "This can come from a tumour, and from harmless things too.",
  "this week",
  "Take it to the doctor who asked for it.",
] as const;

const isMarker = /^\W*(?:serum )?(?:cea|carcino\w*|ca[- ]?\d\d|afp|alpha ?f)/i;

/** A little too much of these is a poison. */
export const ofDrug =
  /\b(?:lithium|digoxin|phenytoin|theophylline|carbamazepine|valpro\w+|phenobarb\w+|tacrolimus|sirolimus|everolimus|c[iy]closporin\w*|paracetamol|salicylate|vancomycin|gentamicin|amikacin|methotrexate)\b/i;

/** PHYSICIAN: a dose of these left out can bring a fit. */
const againstFits = /\b(?:phenytoin|carbamazepine|valpro\w+|phenobarb\w+)\b/i;

const beforeNextDose = (name: string) =>
  againstFits.test(name)
    ? "Do not stop it on your own, but call your doctor today."
    : "Ask your doctor before you take the next dose.";

const ofLevel = (name: string) =>
  ({
    low: [
      "There is less of this medicine in your blood than is wanted.",
      "this week",
      "Do not change the dose on your own.",
    ],
    high: ["There is more of this medicine in your blood than is wanted.", "this week", beforeNextDose(name)],
  }) as const;

const isPoison = (name: string) =>
  `So much of it is a poison. ${beforeNextDose(name)} Vomiting, shaking, drowsiness or an uneven heartbeat: go to a hospital now.`;

const hourOfLevel = /(?:\(| at )(?:(?:at|after) )?\d{1,2} ?(?:h|hrs?|hours?)\b\)?/i;

/**
 * PHYSICIAN: how much of a medicine is wanted in the blood, where a paper does not say, and from where on a hospital has
 * to treat it, if that is less than twice as much.
 */
const LEVELS: readonly (readonly [name: RegExp, units: readonly Unit[], wanted: string, poison?: number])[] =
  [
    [/\blithium\b/i, ["mmol/L", "mEq/L"], "0.6 - 1.2", 2],
    [/\bdigoxin\b/i, ["ng/mL", "µg/L"], "0.5 - 2.0"],
    [/\b(?:phenytoin|theophylline)\b/i, ["µg/mL", "mg/L"], "10 - 20"],
    [/\bvalpro\w+/i, ["µg/mL", "mg/L"], "50 - 100"],
    [/\bcarbamazepine\b/i, ["µg/mL", "mg/L"], "4 - 12"],
    [/\bphenobarb\w+/i, ["µg/mL", "mg/L"], "15 - 40"],
    [/\bparacetamol\b/i, ["µg/mL", "mg/L"], "10 - 30"],
    [/\bsalicylate\b/i, ["mg/dL"], "15 - 30"],
  ];

/** "Serum Lithium   2.3 mmol/L" with what is wanted beside it */
function withLevel(line: string) {
  const said = unitsIn(line);
  // "Lithium 300" can be a dose, and "Lithium level 2.8" is none.
  const isLevel = !said.length && /\b(?:levels?|serum|s\.)(?=\W)/i.test(line);
  const [, , wanted] =
    LEVELS.find(
      ([name, units]) => name.test(line) && (isLevel || said.some((unit) => units.includes(unit))),
    ) ?? [];
  // "Toxic > 150" says less than what is wanted.
  const [before = "", toxic = ""] = line.split(/(?=\btoxic\b)/i);
  return wanted && before.search(ranges) < 0 ? `${before.trimEnd()}   ${wanted}   ${toxic}`.trimEnd() : line;
}

const ifIll = "If you feel ill, go to a hospital now.";

/** What is said of one that its paper calls urgent. */
const ofAlarm = {
  low: ["This is below the range on your paper, and your paper calls it urgent.", "today", ifIll],
  high: ["This is above the range on your paper, and your paper calls it urgent.", "today", ifIll],
} as const;

/** What stays in the blood after an infection or a vaccine, and protects. */
const protects =
  /anti.?hbs(?!ag)|surface antibod|\b(?:rubella|varicella|vzv|measles|mumps|cmv|cytomegalo\w*|toxo\w*)\b(?!.*\big ?m\b).*\big ?g\b|\b(?:covid|sars)\b(?!.*\big ?m\b).*\b(?:ig ?g|antibod\w*)/i;

const mayVaccinate = /hbs|surface|rubella|varicella|vzv|measles|mumps/i;

/** Such a test is normal either way, and tells something all the same. */
const ofProtection = (name: string, isThere: boolean) =>
  isThere
    ? "You have met this germ before, or had its vaccine. That mostly protects."
    : mayVaccinate.test(name)
      ? "You may not be protected: ask for the vaccine, before a pregnancy above all."
      : "You have not met this germ yet.";

/** What most people have, or should have: the group of their blood, and what protects them. */
export const isWanted = new RegExp(String.raw`\bgroup|\brh\b|immun|${protects.source}`, "i");

const surely =
  /(?<!\b(?:newly|first|just|recently|incidentally|freshly) )\b(?:no[nt][- ]?)?(?:reactive(?! (?:lymph|hyperplas|thrombo|node|marrow|change))|detected)\b|\b(?:pos|neg)(?:itive|ative)?\b/i;

/** "Comment: A positive Dengue IgG suggests an old infection." */
const explains =
  /^(?:\w+(?:['’]s)? )?(?:gram\b.*|comments?|notes?|remarks?|advice|interpretation|conclusion|impression|opinion|diagnosis|(?:clinical )?(?:significance|correlation))$/i;

/** "Inv: positive" names no test. */
const label = "inv\\w*|findings?|tests?(?: done)?|labs?|reports?|bloods?";
const isLabel = new RegExp(
  `^(?:${label}|(?:the|these|this|his|her|changes) .*|changes|.*\\b(?:contact|exposure))$`,
  "i",
);

/** "Inv: Scrub typhus IgM positive" does behind its label. */
const labelled = new RegExp(
  `^(?:${label})\\s*[:–-]\\s*(?=[a-z])(?:.*\\.\\s*)?(.{3,40}?) ((?:non[- ]?)?(?:positive|negative|reactive|detected))\\W*$`,
  "i",
);

/** Where it is enough that they are seen. */
const isFound = /\b(?:ova|cysts?|parasites?|bacill\w+|afb|yeast|fung\w+|stool)\b/i;

/** "Leptospira IgM  Positive  Negative", "Mantoux   18 mm, Positive" */
function readOtherWords(line: string, person: Person): LabReading | undefined {
  const [name = "", said = "", ...others] = line
    .trim()
    .replace(labelled, "$1  $2")
    // "Category   New case (smear positive)" tells of the smear.
    .replace(
      /^.*[a-z]{3}[^()]*\(((?!(?:\w+ly|first|just|now|already|not)\b)[a-z][\w .-]*?) ((?:non[- ]?)?(?:positive|negative|reactive|detected))\)\W*$/i,
      "$1  $2",
    )
    // "Scrub typhus IgM   OD 2.81   Cut off 0.50   Positive"
    .replace(/(?<= {2}).*\bcut.?off\b.* {2}((?:non[- ]?)?(?:positive|negative|reactive|detected))\W*$/i, "$1")
    .split(/\s*:\s+|\s{2,}/);
  const [sure] = (isFound.test(name) ? resultInWords : surely).exec(said) ?? [];
  const { groups, 0: first } = resultInWords.exec(said) ?? {};
  const isExpected = others.some((text) => resultInWords.exec(text)?.groups?.absent);
  const value = isExpected ? first : sure;
  // "Smoker   no", "Brother   O negative"
  if (
    !value ||
    explains.test(name) ||
    isLabel.test(name) ||
    ofBedside.test(name) ||
    // "TSH <0.01   TRAb 9 positive" are two tests.
    /[<>] ?\d|\s\d+\.\d/.test(findName(name)?.rest ?? "") ||
    // "Growth after 18 hours: gram negative bacilli"
    /^\W*gram[- ](?:neg|pos)/i.test(said) ||
    // "POSITIVE   Negative" are two results.
    resultInWords.exec(name)?.index === 0 ||
    // "NT 1.4 mm   Nasal bone present"
    isSize.test(name) ||
    sentence.test(said) ||
    // "Skin prick: dust mite ++++, peanut negative", "Ear: debris +, drum not seen"
    said.slice(0, said.indexOf(value)).includes(",") ||
    /\+ *,/.test(said) ||
    tellsOfPerson(name) ||
    /^\W*(?:no|(?:a|b|ab|o) (?:neg|pos)\w*)\W*$/i.test(said)
  )
    return;
  // "No variant detected"
  const isDenied = /^n/i.test(value) || /^\W*(?:no|not|nil|none)\b/i.test(said);
  const isAbsent = isExpected || isFound.test(name) ? groups?.absent : isDenied;
  const isProtection = protects.test(name);
  if (!/^[a-z]/i.test(name) || name.length > 60 || ofThePaper.test(name)) return;
  // "HIGH RISK: Rh negative"
  if (/^(?:high|low) risk\b/i.test(name)) return;
  if (isWanted.test(name) && !isProtection) return;
  const high = ofFever.test(name)
    ? ([
        "This can be the cause of the fever, and the right antibiotic heals it.",
        "today",
        "Drowsiness, hard breathing, yellow eyes or little urine: call 112.",
      ] as const)
    : (["This was found, and mostly is not.", ...ofOther.high.slice(1)] as const);
  const test: LabValue = { id: name.toLowerCase(), name, unit: "", normal: "absent", high: high as Side };
  const verdict = isProtection
    ? isNormal({ ...test, evenIfNormal: ofProtection(name, !isAbsent) })
    : isAbsent
      ? isNormal(test)
      : isOutside(test, "high", person);
  const isWhole = isFound.test(name) || (isDenied && !/^n/i.test(value));
  return reading(test, isWhole ? said : value, "", isProtection ? "Either" : "Negative", verdict);
}

/** Fevers that end well with the right antibiotic, and badly without it */
const ofFever =
  /\b(?:scrub|ricketts\w*|leptosp\w*|weil.?felix|brucell\w*|kala.?azar|rk-?39|japanese enceph\w*)\b/i;

/** "Weeks   1-2   3-4   from 7" heads steps, and so does "Check before each meal" above a scale. */
const ofSteps = /^\W*(?:weeks?|days?|check)\b/i;

/** The rest of such a name stands elsewhere. */
const halfName = /^\W*(?:vitamin|total|serum|count|acid|phosphatase|hormone|antigen)\W*$/i;

const ofCells = /µL$|^\/hpf|^fL|^pg$|^mm\/hr|^sec/;

/** A test that stands in no table: "Magnesium 2.1 mg/dL 1.6 - 2.6". */
export function readOther(written: string, person: Person, below = ""): LabReading | undefined {
  // "Methotrexate level at 48 h   4.2 µmol/L"
  const line = withLevel(ofDrug.test(written) ? written.replace(hourOfLevel, " ") : written);
  const [unit = ""] = unitsIn(line);
  const row = otherRow(line);
  // "Dengue IgG   Negative   Neg < 0.9   Pos > 1.1": the first figure is a limit.
  const isInWords = row && /^[<>]/.test(row.value) && surely.test(line.slice(0, line.indexOf(row.value)));
  if (!row || isInWords) return readOtherWords(line, person);
  const printed = printedRange(row.after, person);
  // A scan measures lengths.
  if (isSize.test(line) || tellsOfPerson(line)) return;
  // The range belongs to another test.
  const own = unitBehind(line, row.number);
  if (own && unitsIn(line).some((other) => other !== own)) return;
  if (halfName.test(row.name)) return;
  // So does the unit of cells behind what is weighed: "CRP   2.4 lakh/cumm".
  const known = findName(row.name)?.tests ?? [];
  if (ofCells.test(unit) && known.length && !known.some((one) => ofCells.test(one.unit))) return;
  if (!printed || ofThePaper.test(row.name) || ofSteps.test(row.name) || sentence.test(line)) return;
  const far = (limit: number): Danger | undefined =>
    canWait.test(row.name) ? undefined : [limit, "today", ifIll];
  const isOfDrug = ofDrug.test(row.name);
  const level = LEVELS.find(([name]) => name.test(row.name));
  const test: LabValue = {
    id: `${row.name} ${unit}`.toLowerCase(),
    name: row.name,
    unit,
    normal: { all: printed.range },
    // "Factor VIII   190 %   50 - 150"
    ...(unit === "%" && printed.range[1] > 100 && { possible: [0, any] }),
    veryHigh: isOfDrug
      ? [
          printed.range[1] * 1.25,
          level && toNumber(row.number) >= (level[3] ?? printed.range[1] * 2) ? "now" : "today",
          isPoison(row.name),
        ]
      : far((printed.range[1] || any) * (/ammonia/i.test(row.name) ? 1.5 : 5)),
    veryLow: isOfDrug ? undefined : far(printed.range[0] / (/fibrinogen/i.test(row.name) ? 2 : 5)),
    ...(isAlarm(`${line} ${below}`, toNumber(row.number)) ? ofAlarm : isOfDrug ? ofLevel(row.name) : ofOther),
    ...(isMarker.test(row.name) && { high: ofTumour, low: undefined }),
  };
  // What the body does not need of these, it passes.
  const isHarmless = /\b(?:folate|folic|vit(?:amin)?\.? ?b)/i.test(row.name);
  const judged = readNumber(
    isHarmless ? { ...test, high: undefined } : test,
    { ...row, unit, row: line },
    person,
  );
  const read = { ...judged, unit: judged.unit || row.otherUnit };
  if (protects.test(row.name)) {
    // "< 10 Negative, 10 - 15 Equivocal, > 15 Positive"
    const limits = row.after.match(/\d+(?:\.\d+)?/g)?.map(Number) ?? [];
    const isThere = toNumber(row.number) >= Math.max(...limits);
    const normal_range = row.after
      .replace(/[\s§]+/g, " ")
      .trim()
      .slice(0, 80);
    return {
      ...read,
      normal_range,
      ...isNormal({ ...test, evenIfNormal: ofProtection(row.name, isThere) }),
    };
  }
  const isIn = ([from, to]: Range) => toNumber(row.number) >= from && toNumber(row.number) <= to;
  const fitting = printed.parts?.filter(({ range }) => isIn(range)) ?? [];
  if (fitting.length && fitting.length < printed.parts!.length) {
    const phases = [...new Set(fitting.map(({ of }) => of))];
    const isOpen = phases.every((phase) => /mid|ovulat|trimester/.test(phase));
    return {
      ...read,
      ...(isOpen
        ? isUnsure(read, "is it in the range for your day", "The paper has several ranges.")
        : isNormal({ ...test, evenIfNormal: `Your paper calls this normal for: ${phases.join(", ")}.` })),
    };
  }
  // "Troponin I, High Sensitive" is at least as urgent as the troponin that we know, and so is "Tr0ponim".
  const { tests = [], rest = "" } = findName(row.name) ?? {};
  const named = isAnother(rest) ? [] : tests.filter(({ normal }) => normal !== "absent");
  const inUnit = named.filter((one) => one.unit === unit || one.units?.[unit]);
  const [model] = [...inUnit, ...looksLike(row.name, unit, printed.range, person), ...named];
  // What leaves the body in a day is not what is in the blood.
  const isOfDay = /\/ ?(?:day|24)/i.test(line);
  const alike =
    !isOfDay && model && read.soon && judgedLike(model, toNumber(row.number), printed.range, person);
  return alike && rank(alike) < rank(read)
    ? { ...read, ...alike, specialist: model.specialist ?? read.specialist }
    : read;
}

/** "PSA Free   0.62 ng/mL": what was measured, where the paper says of no limits. */
export function withoutRange(line: string, name: string) {
  const [, before, said = ""] = line
    .replace(/\s+/g, " ")
    .split(new RegExp(`^(.*?${name.replace(/\W/g, ".")})`, "i"));
  const [, value] =
    /^(?:\s*\([^)\d]*\))?[\s:=-]*([<>]? ?\d(?:[\d.,]*\d)?(?: ?[a-zµ%][^\s]*)?)[\s,]*$/i.exec(said) ?? [];
  return before && value && !isMarked.test(line) ? `${name} ${value}` : undefined;
}
