import type { Person } from "./judge";
import { any, type Range } from "./values";
import { ranges, toNumber } from "./words";

/** A range that a paper prints. */
export interface Printed {
  shown: string;
  range: Range;
  /** The paper says that it is for people like this one. */
  isOwn?: boolean;
  /** It is all of these together: nobody here knows which part of a cycle or a pregnancy counts. */
  parts?: readonly { of: string; range: Range }[];
  /** The paper tells only from where on somebody is ill: between that and normal can lie more. */
  isOfIll?: boolean;
}

/** "2 - 6 yrs", "> 60 years": for whom a range is. */
const forAges =
  /(?<sign>[<>≤≥]=?|above|over|below|under|up ?to)?\s?\b(?<from>\d{1,3})\s?(?:(?:y(?:ea)?rs?|months?|mths?|days?)?\s?(?:-|–|to|<)\s?(?<to>\d{1,3})\s?)?(?<unit>y(?:(?:ea)?rs?)?|months?|mths?|days?|weeks?)\b/gi;

const perYear = { y: 1, m: 12, d: 365, w: 52 };

/** "Women", "F", "Adults", "Non pregnant": undefined where a label names no people. */
function isFor(label: string, ages: readonly Range[], { age, sex, pregnant }: Person): boolean | undefined {
  const isOf = (words: RegExp, fits: boolean) => (words.test(label) ? fits : undefined);
  const women = /\b(?:females?|women)\b|(?<![a-z])f(?![a-z])/i.test(label);
  const men = /\b(?:males?|men)\b|(?<![a-z])m(?![a-z])/i.test(label);
  const said = [
    women === men ? undefined : sex === (women ? "female" : "male"),
    isOf(/\b(?:infants?|child(?:ren)?|pa?ediatrics?|boys?|girls?)\b/i, age < 18),
    isOf(/\b(?:new ?borns?|neonat\w*|cord)\b/i, false),
    isOf(/\badults?\b/i, age >= 18),
    isOf(/\bnon[- ]?pregnan/i, !pregnant),
    isOf(/(?<!non[- ]?)\bpregnan|\btrimester/i, !!pregnant),
    // Between these ages nobody here knows.
    age > 44 && age < 55 && sex !== "male"
      ? undefined
      : isOf(/\bmenopaus|\bpost[- ]?menopaus/i, sex !== "male" && age > 54),
    ...[...label.matchAll(/\bages([a-z])\b/g)].map(([, letter]) => {
      const [from, to] = ages[letter!.charCodeAt(0) - 97]!;
      return age >= from && age < to;
    }),
  ].filter((fits) => fits !== undefined);
  return said.length ? said.every(Boolean) : undefined;
}

const healthy =
  /\b(?:normal|negative|non.?reactive|ideal|healthy|desirable|therapeutic|sufficien|optimal|non.?diabetic|low risk)/i;

/** Those that depend on the day. */
export const isPart =
  /follicular|luteal|mid ?-?cycle|ovulat\w*|(?:post[- ]?)?menopaus\w*|(?:\w+ )?trimester/i;

/** "Deficient < 20" is the range of a stage, and so may "High > 240" be where there are others. */
const isOfStage = (label: string, isAlone: boolean) =>
  /deficien|border|toxic|abnormal|critical|panic|alert|(?<!non[- ]?)diabet|\brisk|impair|mild|moderate|severe|equivocal|(?<!sero)positive|(?<!non.?)reactive/i.test(
    label,
  ) ||
  (!isAlone && /\b(?:very )?(?:high|low|elevated|raised)\b/i.test(label));

/** "< 20 deficient", "High if > 160": a limit on the side that its word speaks of is that of the ill. */
const isOfIll = (label: string, { most, least }: Partial<Record<string, string>>) =>
  (!!most && /\b(?:insufficien\w*|deficien\w*|reduced|low(?! risk))\b/i.test(label)) ||
  (!!least && /\b(?:high|raised|elevated|(?<!non.?)diabet\w*)\b/i.test(label));

/** "18,000   Critical   1,50,000 - 4,10,000": what the paper calls a result, and not its range */
const verdict = /^[\s§]*(?:critical(?:ly)?|panic|alert|abnormal)(?: (?:high|low|value))?(?=[\s§]{2}|$)/i;

/** The range that a report prints for this person, where it is no list of stages alone. */
export function printedRange(text: string, person: Person): Printed | undefined {
  const ages: Range[] = [];
  const said = text.replace(verdict, " ").replace(forAges, (_, sign = "", from, to, unit) => {
    const years = (number: string) => Number(number) / perYear[unit[0].toLowerCase() as "y"];
    const isBelow = /^[<≤bu]/i.test(sign);
    // "40 - 49 yrs" holds until the fiftieth birthday.
    ages.push(
      sign ? (isBelow ? [0, years(from)] : [years(from), any]) : [years(from), years(to ?? from) + 1],
    );
    return ` ages${String.fromCharCode(96 + ages.length)} `;
  });
  const matches = [...said.matchAll(ranges)];
  const labels = said.split(new RegExp(ranges.source.replace(/\(\?<\w+>/g, "(?:"), "gi"));
  const [{ groups: only = {} } = {}, ...more] = matches;
  if (!more.length && labels.some((label) => isOfIll(label, only))) {
    const { most, least } = only;
    return most
      ? { shown: `> ${most}`, range: [toNumber(most), any], isOfIll: true }
      : { shown: `< ${least}`, range: [0, toNumber(least!)], isOfIll: true };
  }
  const tells = (label: string) =>
    isFor(label, ages, person) !== undefined || healthy.test(label) || isOfStage(label, false);
  // "13 - 17 (M), 12 - 15 (F)", "< 1.0 Non reactive, >= 1.0 Reactive", "> 1.1 Positive", "0.2 - 3.0 (2nd trimester)"
  // In "< 50 normal, 50 - 200 borderline, > 200 inflamed", those between tell it.
  const between = labels.slice(1, -1);
  const areStages =
    between.length > 1 &&
    /[a-z]{3}/i.test(labels.at(-1)!) &&
    between.every((label) => healthy.test(label) || isOfStage(label, false));
  const isBehind =
    (matches.length > 1 || /^\W*(?:positive|reactive|(?:\w+ )?trimester)\b/i.test(labels.at(-1)!)) &&
    !tells(labels[0]!) &&
    (tells(labels.at(-1)!) || areStages);
  const found = matches.map(({ 0: all, groups }, at) => {
    const label = labels[isBehind ? at + 1 : at]!;
    const { from, to, most, least } = groups!;
    const range: Range = [toNumber(from ?? least ?? "0"), to || most ? toNumber((to ?? most)!) : any];
    const shown = from && to ? `${from} - ${to}` : all.trim();
    return { label, shown, range, isOwn: isFor(label, ages, person) };
  });
  const own = found.filter(({ isOwn }) => isOwn);
  const mine = own.length ? own : found.filter(({ isOwn }) => isOwn === undefined);
  const parts = mine.filter(({ label }) => isPart.test(label));
  if (parts.length > 1)
    return {
      shown: parts.map(({ shown }) => shown).join(" / "),
      range: [
        Math.min(...parts.map(({ range }) => range[0])),
        Math.max(...parts.map(({ range }) => range[1])),
      ],
      parts: parts.map(({ label, range }) => ({ of: isPart.exec(label)![0].toLowerCase(), range })),
    };
  const [first] = mine;
  return (
    mine.find(({ label }) => healthy.test(label)) ??
    (first && !first.isOwn && isOfStage(first.label, mine.length < 2) ? undefined : first)
  );
}
