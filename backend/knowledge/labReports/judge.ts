import { any, type Danger, type Group, type LabValue, type Range, type Soon } from "./values";

export interface Person {
  /** In years; 0.5 is six months. */
  age: number;
  sex?: "male" | "female";
  pregnant?: boolean;
}

export interface LabReading {
  id: string;
  test_name: string;
  /** As the paper shows it. */
  value: string;
  unit: string;
  normal_range: string;
  status: "normal" | "low" | "high" | "borderline_low" | "borderline_high";
  /** critical: a doctor has to see it today. misread: ask about it, and never store it as a finding. */
  level: "normal" | "borderline" | "abnormal" | "critical" | "misread";
  explanation: string;
  /** Only where a doctor has to see it. */
  soon?: Soon;
  /** What else to do or to watch. */
  todo: string;
  specialist: string;
}

/** The range for this person. Whoever did not say man or woman gets the one that covers both. */
export function normalFor({ normal }: LabValue, { age = 30, sex, pregnant }: Partial<Person> = {}): Range {
  if (normal === "absent") return [0, 0];
  const groups: [Group, boolean | undefined][] = [
    ["pregnant", pregnant],
    ["infant", age < 0.5],
    ["under5", age < 5],
    ["child", age < 12],
    ["teen", age < 18],
    ["older", age >= 60],
    ["all", true],
  ];
  const group = groups.find(([name, fits]) => fits && normal[name])?.[0];
  if (group) return normal[group]!;
  const { men = [0, any], women = men } = normal;
  if (sex) return sex === "male" ? men : women;
  return [Math.min(men[0], women[0]), Math.max(men[1], women[1])];
}

export const see: Record<Soon, string> = {
  now: "Go to a hospital now",
  today: "See a doctor today",
  "this week": "See a doctor this week",
  "within 2 weeks": "See a doctor within 2 weeks",
  "at your next visit": "Tell your doctor at your next visit",
};

export const order = Object.keys(see) as Soon[];

/** The most urgent first; what no doctor has to see comes last. */
export const rank = ({ soon }: Pick<LabReading, "soon">) => (soon ? order.indexOf(soon) : order.length);

export const cannotWait = ({ soon }: Pick<LabReading, "soon">) => soon === "now" || soon === "today";

const sooner = (a: Soon, b: Soon) => (order.indexOf(a) < order.indexOf(b) ? a : b);

const bloodPressure =
  "In pregnancy this can come from high blood pressure: have it measured today. A bad headache, poor sight or belly pain: call 112.";

export type Verdict = Pick<LabReading, "status" | "level" | "explanation" | "soon" | "todo">;

export const isNormal = ({ evenIfNormal: todo = "" }: LabValue): Verdict => ({
  status: "normal",
  level: "normal",
  explanation: `This is in the normal range. ${todo}`.trim(),
  todo,
});

const isMisread = (
  side: "low" | "high",
  todo = "Look at your paper and type the number.",
  why = "This number cannot be right, so it was misread.",
): Verdict => ({
  status: `borderline_${side}`,
  level: "misread",
  explanation: `${why} ${todo}`,
  todo,
});

/** Nobody can say whether this is the result. What cannot wait is told all the same. */
export const isUnsure = ({ status, soon }: Verdict, question: string, why?: string) =>
  isMisread(
    status.endsWith("low") ? "low" : "high",
    `Look at your paper: ${question}?${soon ? ` If so: ${see[soon]}.` : ""}`,
    why,
  );

/** What is asked of no man, and of no woman after those years. */
const withoutPeriods = (text: string) =>
  text
    .replace("Heavy periods, black", "Black")
    .replace("heavy periods, ", "")
    .replace(", an infection or the monthly period", " or an infection")
    .replace(" If you plan a baby, go this week.", "");

/** `near`: only just outside the normal range. `danger`: far outside. */
export function isOutside(
  test: LabValue,
  side: "low" | "high",
  person: Person,
  near = false,
  danger?: Danger,
): Verdict {
  let [means, soon, usual = "", inPregnancy = usual] = test[side]!;
  let todo = person.pregnant ? inPregnancy : usual;
  if (danger) [, soon, todo] = danger;
  // A newborn's screening finds what harms within weeks.
  const isScreening = person.age === fourWeeks;
  const borderline = near && !person.pregnant && !isScreening;
  if (borderline) soon = "at your next visit";
  if (borderline && !test.borderline) {
    means = "This is only just outside the normal range, and alone it is rarely a problem.";
    todo = "";
  }
  if (person.pregnant) soon = sooner(soon, "this week");
  if (person.pregnant && test.todayFor?.includes("pregnant")) {
    soon = sooner(soon, "today");
    if (!danger) todo = bloodPressure;
  }
  if (person.sex === "male" || person.age > 55)
    [means, todo] = [means, todo].map(withoutPeriods) as [string, string];
  if (person.age < 18 && !borderline && test.todayFor?.includes("child")) soon = sooner(soon, "today");
  if (isScreening)
    [means, soon, todo] = [
      "This is outside the range for newborns.",
      sooner(soon, "today"),
      "Treatment that begins in the first weeks protects the baby.",
    ];
  return {
    status: borderline ? `borderline_${side}` : side,
    level: borderline ? "borderline" : cannotWait({ soon }) ? "critical" : "abnormal",
    explanation: `${means} ${see[soon]}. ${todo}`.trim(),
    soon,
    todo,
  };
}

export const fourWeeks = 0.08;

/** What is normal changes from day to day then, and what is dangerous does not. */
const ofNewborn = "For a newborn, this is dangerous.";

const mayNeedLight = "The baby may need treatment with light.";

const onTheWay = "Keep the baby warm, and feed it if it is awake.";

/** A baby without an age may be weeks old. */
export function ofFirstDays(
  { newborn: [from, to] = [0, any], firstDays = [] }: LabValue,
  { age }: Person,
): Range {
  const [, most = to] = firstDays.find(([days]) => age > 0 && Math.round(age * 365) < days) ?? [];
  return [from, most];
}

export function judge(test: LabValue, amount: number, range: Range, person: Person): Verdict {
  const isNewborn = person.age < fourWeeks;
  const [from, to] = isNewborn ? ofFirstDays(test, person) : range;
  const [least, most] = test.possible ?? [0, test.unit === "%" ? 100 : any];
  // No printed range makes such a value harmless. That of enzymes depends on how a laboratory measures them.
  const isGrave =
    !isNewborn &&
    test.unit !== "U/L" &&
    (amount < (test.veryLow?.[0] ?? 0) || amount > (test.veryHigh?.[0] ?? any));
  const side = amount < from || (isGrave && amount < (test.veryLow?.[0] ?? 0)) ? "low" : "high";
  // "3.55.1" is no number at all.
  if (!(amount >= least && amount <= most)) return isMisread(side);
  const isInside = amount >= from && amount <= to && !isGrave;
  if (isNewborn && !isInside)
    return {
      status: side,
      level: "critical",
      explanation: `${ofNewborn} ${see.now}. ${onTheWay}`,
      soon: "now",
      todo: onTheWay,
    };
  if (isNewborn && amount > (test.newbornToday ?? any))
    return {
      status: "high",
      level: "critical",
      explanation: `This is high for a newborn. ${see.today}. ${mayNeedLight}`,
      soon: "today",
      todo: mayNeedLight,
    };
  if (isInside || !test[side]) return isNormal(test);
  const danger = side === "low" ? test.veryLow : test.veryHigh;
  if (danger && (side === "low" ? amount < danger[0] : amount > danger[0])) {
    const [limit, soon, todo] = danger;
    const isForHospital = amount < (test.hospitalBelow ?? 0) || amount > (test.hospitalAbove ?? any);
    const grave: Danger = [limit, isForHospital ? "now" : soon, todo];
    return isOutside(test, side, person, false, grave);
  }
  const width = to === any ? from : to - from;
  const [nearLow, nearHigh] = test.borderline ?? [from - Math.min(width, from) / 10, to + width / 10];
  return isOutside(test, side, person, amount >= nearLow && amount <= nearHigh);
}
