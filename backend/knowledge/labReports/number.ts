import { WAS_LOW } from "./clean";
import {
  fourWeeks,
  isNormal,
  isOutside,
  isUnsure,
  judge,
  type LabReading,
  normalFor,
  ofFirstDays,
  type Person,
  rank,
  type Verdict,
} from "./judge";
import { type Printed, printedRange } from "./limits";
import { any, type LabValue, type Range, type Unit } from "./values";
import { asPrinted, toNumber } from "./words";

const wasLow =
  "It was low at first. If you take diabetes medicines, ask your doctor this week whether they are too strong.";

const show = (number: number) => Number(number.toPrecision(3)).toLocaleString("en-IN");

const showRange = ([from, to]: Range) =>
  to === any ? `${show(from)} or more` : from === 0 ? `up to ${show(to)}` : `${show(from)} - ${show(to)}`;

/** What is normal for a person, as reports print it. */
export const normalText = (test: LabValue, person: Partial<Person>) =>
  test.normal === "absent" ? "Negative" : showRange(normalFor(test, person));

/** Counts come in cells, thousands or lakhs, and a camera loses the small print that says which. */
function countFactor(number: string, printed: Printed | undefined, usual: Range) {
  // "Platelets 9000" are so few, and no nine million, also where the range is in lakhs.
  if (toNumber(number) >= 2000) return 1;
  const top = printed && printed.range[1] < any ? printed.range[1] : toNumber(number);
  const off = (factor: number) => Math.abs(Math.log((top * factor) / usual[1]));
  // "ANC 90" is hardly any. White cells in all can be 100 thousand, and platelets more.
  if (!printed && usual[1] < 100_000 && toNumber(number) >= (usual[1] > 10_000 ? 150 : 50)) return 1;
  // Nobody writes 18 lakh platelets: a whole number means thousands.
  const factors = /\./.test(number + (printed?.shown ?? "")) ? [1, 1000, 100000] : [1, 1000];
  return factors.sort((a, b) => off(a) - off(b))[0]!;
}

export const reading = (
  test: LabValue,
  value: string,
  unit: string,
  normal_range: string,
  verdict: Verdict,
) => ({
  id: test.id,
  test_name: test.name,
  value: value.trim(),
  unit,
  normal_range,
  ...verdict,
  specialist: test.specialist ?? "General Physician",
});

/** Whether a range allows little more than ours does on the side on which a value is outside ours. */
const isNear = ([from, to]: Range, usual: Range, { status }: Verdict, times: number) =>
  status.endsWith("high") ? to <= usual[1] * times : from > 0 && from >= usual[0] / times;

/** How far the limits of two ranges lie apart */
const farFrom = (one: Range, other: Range) =>
  one.reduce((sum, limit, at) => {
    const times = Math.abs(Math.log(limit / other[at]!));
    return sum + (Number.isFinite(times) ? times : 0);
  }, 0);

/** Limits after a drink of glucose in pregnancy, which nobody prints for others */
const ofGlucoseTest = (limit: number) =>
  [92, 95, 140, 153, 155, 180].some((one) => Math.abs(limit - one) <= 1);

interface Result {
  /** As the paper shows it: "11.2", "<0.01", "2-4". */
  value: string;
  /** The number that counts. */
  number: string;
  unit?: Unit;
  /** What the paper prints after it. */
  after: string;
  /** The row, with the unit as the paper prints it. */
  row: string;
}

/** What the paper's own mark says of a result: "H", "L", or "*" for either. */
const markIn = (after: string) =>
  (/(?:^[\s(]*|\d\s+)([HL*])\**(?=[\s)]|$)/.exec(after) ??
    /^[\s(–—-]*(h|l)(?:igh|ow)(?=\s+\d|[\s)]*(?:\(|$))/i.exec(after))?.[1];

/**
 * A number in a unit that is in no table, judged as grave as one in ours that lies as far outside the range printed for
 * it.
 */
export function judgedLike(test: LabValue, amount: number, [from, to]: Range, person: Person): Verdict {
  const usual = normalFor(test, person);
  if (amount >= from && amount <= to) return isNormal(test);
  const [limit, ours] = amount < from ? [from, usual[0]] : [to, usual[1]];
  const [least, most] = test.possible ?? [0, any];
  const alike = (amount / limit) * (ours === any ? limit : ours);
  return judge(test, Math.min(most, Math.max(least, alike)), usual, person);
}

export function readNumber(
  test: LabValue,
  { value, number, unit: printedUnit, after, row }: Result,
  person: Person,
): LabReading {
  const said = printedRange(after, person);
  const printed = said?.isOfIll ? undefined : said;
  const usual = normalFor(test, person);
  const isCount = test.unit === "/µL";
  // "145000" beside "1.5 - 4.5 lakh": that unit is the range's.
  const isOfRange =
    isCount &&
    toNumber(number) >= 2000 &&
    toNumber(number) * ((printedUnit && test.units?.[printedUnit]) || 1) > (test.possible?.[1] ?? any);
  const unit = isOfRange ? undefined : printedUnit;
  // "12.800 /µL" and "1.240" beside "< 150" have lost their comma.
  const isWhole = isCount
    ? unit === "/µL"
    : usual[1] >= 100 && usual[1] < any && !/\.\d/.test(printed?.shown ?? "");
  const amount = toNumber(isWhole ? number.replace(/^(\d+)\.(\d{3})$/, "$1$2") : number);
  let factor = (unit && test.units?.[unit]) || 1;
  if (isCount && (!unit || amount * factor < (test.possible?.[0] ?? 0)))
    factor = countFactor(number, printed, usual);
  // "T3  1.1" without its unit is in another one.
  if (!unit && !printed && !isCount && !test.possible && amount * 10 < usual[0])
    factor =
      Object.values(test.units ?? {}).find(
        (by) => amount * by * 5 > usual[0] && amount * by < usual[1] * 3,
      ) ?? factor;

  // Labs print the range of grown-ups: where the table has one for this age or for pregnancy, it comes first. So it
  // does where theirs lost its point.
  const [from = 0, to = any] = printed?.range.map((limit) => limit * factor) ?? [];
  const grownUp = normalFor(test, { sex: person.sex });
  const isGrownUp = String(usual) === String(grownUp);
  // "Platelets 18,000   > 1.5 lakh" is far too few.
  const isLike =
    to === any ? from * 5 >= usual[0] : usual[1] === any || (to <= usual[1] * 5 && to >= usual[1] / 5);
  // "Free T4   14.5   12 - 22" has lost its unit, and no point.
  const isNearTo = (limit: number, ours: number) => Math.abs(limit / ours - 1) < 0.2;
  const isInUnit =
    amount >= from &&
    amount <= to &&
    Object.values(test.units ?? {}).some(
      (by) => by < 0.1 && isNearTo(from * by, usual[0]) && isNearTo(to * by, usual[1]),
    );
  // Ten times ours is a lost point.
  const times = Math.log10(to / usual[1]);
  if (
    printed &&
    !unit &&
    !isCount &&
    !isLike &&
    from < to &&
    (times < 0 || Math.abs(times - Math.round(times)) > 0.1 || isInUnit)
  )
    return reading(test, value, "", printed.shown, judgedLike(test, amount, printed.range, person));
  const isUsable = printed && !printed.parts && from < to && from <= usual[1] && to >= usual[0] && isLike;
  // "Potassium 6.9   > 3.5", "TSH 0.01   < 5": a limit on one side tells nothing of the other.
  const isOpen = (!from && amount * factor < usual[0]) || (to === any && amount * factor > usual[1]);
  // That of a newborn's screening is its own.
  const isOwn = printed?.isOwn || person.age === fourWeeks;
  const theirs = isUsable && !test.fixed && (isGrownUp || isOwn) && !isOpen;
  const range: Range = theirs ? [from, to] : usual;
  const ours = showRange([usual[0] / factor, usual[1] / factor]);
  let normal_range = theirs ? printed.shown : value.includes(":") ? ours.replace(/(?=\d+$)/, "1:") : ours;

  if (person.age < fourWeeks && test.newborn) {
    const [least, most] = ofFirstDays(test, person);
    const much = amount * factor > most ? most : (test.newbornToday ?? most);
    normal_range = showRange([least / factor, much / factor]);
  }

  // "INR 1.9   2.5 - 3.5": nobody is above normal like that without the medicine. Whoever has a goal takes it, too.
  const hasGoal = /^\W*(?:goal|target)\W*\d[\d.]* ?(?:-|–|to) ?\d[\d.]*\W*$/i.test(after);
  if (test.belowGoal && from > usual[1] && (amount > usual[1] || hasGoal) && amount <= to) {
    const verdict =
      amount < from
        ? isOutside({ ...test, low: test.belowGoal }, "low", person)
        : isNormal({ ...test, evenIfNormal: "If you take no blood thinner, call your doctor today." });
    return reading(test, value, "", printed!.shown, verdict);
  }

  const isAbove = test.aboveGoal && hasGoal && from > usual[1] && amount >= to + 0.5;
  if (isAbove && amount < (test.veryHigh?.[0] ?? any))
    return reading(
      test,
      value,
      "",
      printed!.shown,
      isOutside({ ...test, high: test.aboveGoal }, "high", person),
    );

  let verdict = judge(
    row.includes(WAS_LOW) ? { ...test, evenIfNormal: wasLow } : test,
    amount * factor,
    range,
    person,
  );
  const beyond = amount * factor < from ? "low" : amount * factor > to ? "high" : undefined;
  // A misprinted range makes nothing grave normal.
  if (theirs && !beyond && verdict.level !== "normal") normal_range = ours;
  // "11.0 - 14.0" beside the haemoglobin of a child is no range of grown-ups.
  const isForThem =
    printed?.isOwn ||
    (person.age >= 18 && !person.pregnant) ||
    (!isGrownUp && farFrom([from, to], usual) < farFrom([from, to], grownUp));
  // Nothing is too much that lies within the range or goal that the paper has for them, if that is near to ours.
  const isGoal = /\b(?:goal|target)\b/i.test(after);
  const isAccepted =
    verdict.level !== "normal" &&
    verdict.level !== "misread" &&
    verdict.level !== "critical" &&
    !!printed &&
    !theirs &&
    !beyond &&
    isNear([from, to], usual, verdict, isGoal ? 1.45 : 1.12) &&
    (isForThem || (person.pregnant && test.id.startsWith("glucose") && ofGlucoseTest(to)));
  if (isAccepted) {
    verdict = isNormal(test);
    normal_range = printed.shown;
  }
  // Nothing is quite normal that the laboratory finds too low or too high for this person.
  if (verdict.level === "normal" && isUsable && !theirs && isForThem && beyond && test[beyond]) {
    verdict = isOutside(test, beyond, person, true);
    normal_range = printed.shown;
  }
  if (verdict.level !== "normal" && !/[.,]/.test(value)) {
    const decimals = Math.max(
      0,
      ...[...normal_range.matchAll(/\.(\d+)/g)].map(([point]) => point.length - 1),
    );
    const meant = amount / 10 ** (decimals || 1);
    const { level, soon } = judge(test, meant * factor, range, person);
    if (verdict.level === "misread") {
      // A lost point must not hide a value that cannot wait.
      const then = { ...verdict, soon: level === "critical" ? soon : undefined };
      if (level !== "misread") verdict = isUnsure(then, `does it say ${meant}`);
    } else if (decimals && level !== "misread" && rank({ soon }) > rank(verdict)) {
      const question = ` Does your paper say ${meant}?`;
      verdict = { ...verdict, explanation: verdict.explanation + question, todo: verdict.todo + question };
    }
  }
  const [least, most] = printed && isLike && from < to ? [from, to] : range;
  const side = amount * factor < least ? "low" : amount * factor > most ? "high" : verdict.status;
  const mark = markIn(after)?.toUpperCase();
  const isMarked = mark && (mark === "*" ? side !== "normal" : side.endsWith(mark === "H" ? "high" : "low"));
  if (mark && !isMarked && verdict.level !== "misread")
    verdict = isUnsure(verdict, `does it say ${value.trim()}`, "Your paper marks it as something else.");
  // What both find alike is told with the range that stands on the paper.
  if (
    isUsable &&
    isForThem &&
    !verdict.todo.startsWith("Look at your paper") &&
    verdict.status.endsWith(beyond ?? "normal")
  )
    normal_range = printed.shown;
  const lostUnit = (Object.keys(test.units ?? {}) as Unit[]).find((each) => test.units![each] === factor);
  const shown = unit ? asPrinted(unit, row) : factor === 1 ? test.unit : lostUnit!;
  return reading(test, value, shown, normal_range, verdict);
}
