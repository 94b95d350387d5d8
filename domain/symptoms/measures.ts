import { inFigures } from "../spokenNumbers";
import type { EmergencyId } from "./emergencies";
import { isTiny } from "./person";

/*
 * Numbers that need a hospital now, whoever has them. A doctor reads and corrects the limits; the reading of lab
 * reports takes its own from here.
 */
export const LIMITS = {
  hemoglobin: { below: 7 },
  platelets: { below: 30000 },
  sodium: { below: 125, above: 155 },
  potassium: { below: 2.8, above: 6 },
} as const;

interface Measure {
  /** What people and meters call it. */
  said: string;
  below?: number;
  above?: number;
  /** The same for a baby under 3 months. */
  aboveForTiny?: number;
  /** Outside this, the number is none of it: a dose, an age, the time. */
  possible: readonly [from: number, to: number];
  low?: EmergencyId;
  high?: EmergencyId;
  /** What else it is counted in, and how many of ours that is. */
  units?: Record<string, number>;
}

const THOUSANDS = { lakh: 100000, lac: 100000, thousand: 1000, hajar: 1000, hazar: 1000, k: 1000 };

const FEVER = "fever|bukha+r|temp\\w*|thermometer|tharmamitar";
const PLATELETS = "(?:platelet|pletlet)s?(?: (?:counts?|kaunt))?|plt";

const lab = { low: "labValue", high: "labValue" } as const;
const MEASURES: readonly Measure[] = [
  {
    said: "(?:blood )?sh?ugar|glucose|rbs|fbs|ppbs|glucometer",
    below: 70,
    above: 399,
    possible: [15, 999],
    low: "lowSugar",
    high: "highSugar",
    units: { mmol: 18 },
  },
  {
    said: "spo2|o2|oxygen|oksijan|saturation|saichureshan|oximeter",
    below: 92,
    possible: [50, 100],
    low: "breathing",
  },
  { said: FEVER, above: 104.9, aboveForTiny: 100.3, possible: [94, 112], high: "fever" },
  { said: FEVER, above: 40.4, aboveForTiny: 37.9, possible: [34, 44], high: "fever" },
  {
    said: "pulse|pals|heart ?rate|heart ?beats?|dhada?kan|nab[jz]",
    below: 45,
    above: 140,
    possible: [15, 280],
    low: "pressure",
    high: "pressure",
  },
  {
    said: "ha?emoglobin|himoglobin|hb|hgb|echbi",
    ...LIMITS.hemoglobin,
    possible: [1.5, 26],
    ...lab,
    units: { "g/l": 0.1 },
  },
  {
    said: PLATELETS,
    ...LIMITS.platelets,
    possible: [1000, 4000000],
    ...lab,
    units: THOUSANDS,
  },
  // Who says no more than "platelets 18" counts in thousands.
  { said: PLATELETS, below: LIMITS.platelets.below / 1000, possible: [5, 999], ...lab },
  { said: "sodium|sodiyam", ...LIMITS.sodium, possible: [90, 200], ...lab },
  {
    said: "pot[ae]i?(?:ssium|s+h?iyam)|k\\+|(?<!vitamin )k(?= \\d\\.\\d)",
    ...LIMITS.potassium,
    possible: [1, 12],
    ...lab,
  },
];

/** The words between a name and its number: "pulse is only 38", "hb ka level 4.8", "oxygen has dropped to 84". */
const BETWEEN = `(?:[ :=-]+(?:is|was|now|only|just|level|count|rate|reading|number|report|result|value|test|shows?|showing|came|at|of|about|around|fasting|random|has|have|gone|went|dropped|fallen|fell|down|up|to|reached|says|dikha|raha|sirf|ka|ki|hai|aaya|aayi|mera|meri|abhi|gir kar|gir ke|upar|wala))*[ :=-]+`;
const NO_UNIT =
  "(?! ?(?:m?g\\b(?! ?/)|mcg|ml|kg|tab\\w*|am|pm|baje|o ?clock|min\\w*|hours?|days?|weeks?|months?|years?|saal|din|mahin\\w*|tomorrow|kal)\\b)";
const READ = MEASURES.map((measure) => {
  const units = Object.keys(measure.units ?? {}).join("|");
  return {
    ...measure,
    pattern: new RegExp(
      `\\b(?:${measure.said})${BETWEEN}(\\d[\\d,]*(?:\\.\\d+)?)(?![\\d/])${units && `(?: ?(${units})\\b)?`}${NO_UNIT}`,
      "g",
    ),
  };
});

/** Upper and lower, as "180/110", "190 over 120" and "bp 200 110"; the upper one may stand alone. */
const PRESSURES = [
  /\b(\d{2,3}) ?(?:\/|by|over) ?(\d{2,3})\b/g,
  new RegExp(
    `\\b(?:bp|pressure|upper|systolic)${BETWEEN}(\\d{2,3})(?![\\d./])(?! ?(?:by|over)\\b)${NO_UNIT}(?:[ ,-]+(?:(?:and|aur|lower|diastolic|niche|is|ka) )*(\\d{2,3})\\b)?`,
    "g",
  ),
];

/** "42 F" is a woman's age. */
const DEGREES = /\b(\d{2,3}(?:\.\d)?) ?(?:°|degrees?)? ?(?:c(?:elsius)?|(?<!\b[1-8]\d ?)f(?:ahrenheit)?)\b/g;
/** Numbers as `measured` reads them: "ek sau nabbe" is 190, and "39.8 c" a fever, though nobody says so. */
export const withFigures = (text: string) => inFigures(text).replace(DEGREES, "fever $1");

/** A low sugar of last week is over, one way or the other. */
const LONG_AGO =
  /\b(last|pichh?le) (week|month|year|haft\w*|mahin\w*|sa+l|\w+day)\b|\b(weeks?|months?|years?|haft\w*|mahin\w*|sa+l) (ago|back|pehle)\b/;
const clauseAt = (text: string, at: number) =>
  /[^,;!?]*$/.exec(text.slice(0, at))![0] + /^[^,;!?]*/.exec(text.slice(at))![0];

/**
 * The emergencies that the numbers of a text are by themselves; none where they are harmless, and nothing at all where
 * there are none. In pregnancy and after a birth less pressure is dangerous.
 */
export function measured(text: string, stage?: "pregnant" | "postpartum"): EmergencyId[] | undefined {
  const pressures = PRESSURES.flatMap((pattern) => [...text.matchAll(pattern)])
    // One below 100 that stands alone may be the lower one.
    .map(([, upper, lower]) => [Number(upper), Number(lower ?? (Number(upper) < 100 ? 0 : 60))] as const)
    .filter(([upper, lower]) => upper >= 50 && upper <= 300 && lower >= 20 && lower < upper);
  const isMother = stage || /\bpregnan|\bgarbh[vw]|\bdelivery\b/.test(text);
  const found = [
    ...pressures.map(([upper, lower]): EmergencyId | undefined => {
      if (upper >= 180 || lower >= 120) return "pressure";
      if (upper <= 80) return "shock";
      return isMother && (upper >= 140 || lower >= 90) ? "maternity" : undefined;
    }),
    ...READ.flatMap(
      ({ pattern, units, below = 0, above, aboveForTiny, possible: [least, most], low, high }) =>
        [...text.matchAll(pattern)].flatMap(({ index, 1: number = "", 2: unit = "" }) => {
          const value = Number(number.replace(/,/g, "")) * (units?.[unit] ?? 1);
          if (value < least || value > most) return [];
          if (low === "lowSugar" && LONG_AGO.test(clauseAt(text, index))) return [];
          const limit = (aboveForTiny && isTiny(text) ? aboveForTiny : above) ?? Number.POSITIVE_INFINITY;
          return [value < below ? low : value > limit ? high : undefined];
        }),
    ),
  ];
  return found.length ? found.flatMap((id) => id ?? []) : undefined;
}
