import type { LabReportAnalysis } from "@/domain/labReport";
import { COMPARE_VALUES, isOpenQuestion } from "@/domain/records";
import { diaryIn } from "./clean";
import { fourWeeks, judge, type LabReading, order, type Person, rank, see } from "./judge";
import { reading } from "./number";
import { personOf } from "./person";
import { isExample, readReport } from "./read";
import { any, LAB_GROUPS, LAB_VALUES, type Soon } from "./values";
import { withLastVisit } from "./visits";
import { hasFigure, nameLength } from "./words";

/** What a doctor sees in several values together. "glucose" stands for every kind of blood sugar. */
const PATTERNS: readonly {
  together: Partial<Record<string, "low" | "high" | "normal">>;
  /** Whether all of them have to be clearly outside. */
  isClear?: true;
  /** What explains them otherwise where it is high. */
  unless?: string;
  finding: string;
  /** From how much on it counts. */
  from?: Partial<Record<string, number>>;
  soon?: Soon;
  todo?: string;
}[] = [
  ...(
    [
      [1.8, "now"],
      [0, "today"],
    ] as const
  ).map(([inr, soon]) => ({
    together: { bilirubin: "high", inr: "high" } as const,
    from: { bilirubin: 5, inr },
    finding: "Jaundice with blood that clots slowly can mean that the liver is failing.",
    soon,
    todo: "Drowsiness, confusion or bleeding: call 112.",
  })),
  {
    together: { glucose: "high", urineKetones: "high" },
    finding: "High sugar with ketones in the urine can make you very ill within hours.",
    soon: "now",
    todo: "Vomiting, deep breathing or drowsiness: call 112.",
  },
  {
    together: { platelets: "low", hematocrit: "high" },
    finding: "Few platelets with thick blood can mean that dengue is getting worse.",
    soon: "today",
    todo: "If you have fever or had it this week, go to a hospital now.",
  },
  {
    together: { platelets: "low", dDimer: "high" },
    isClear: true,
    finding: "Few platelets with a high D-dimer can mean that the blood no longer clots as it should.",
    soon: "today",
    todo: "Bleeding, fever or confusion: call 112.",
  },
  {
    together: { hemoglobin: "low", mcv: "low" },
    unless: "hbA2",
    finding: "Low haemoglobin with small red cells: too little iron is the most likely reason.",
  },
  {
    together: { hemoglobin: "low", mcv: "high" },
    finding:
      "Low haemoglobin with large red cells: too little vitamin B12 or folate is the most likely reason.",
  },
  {
    together: { rbc: "high", mcv: "low" },
    finding: "Many small red cells: you may carry thalassaemia trait, which does you no harm.",
    todo: "If you plan or expect a baby, have both partners tested for thalassaemia now.",
  },
  {
    together: { hemoglobin: "low", hba1c: "normal" },
    finding: "With low haemoglobin, HbA1c can look better than it is.",
    todo: "Ask for a fasting sugar test too.",
  },
  {
    together: { alt: "high", triglycerides: "high" },
    finding: "An irritated liver with high blood fats often means fat in the liver.",
    todo: "Ask for an ultrasound of the liver.",
  },
];

/** What the app shows of a report; here each value also says how grave it is, or that it was misread. */
interface ReportReading extends Omit<LabReportAnalysis, "values"> {
  values: LabReading[];
}

/** What to look for in a result that was not read, where it may not be able to wait. */
function questionOn(name: string) {
  const test = LAB_VALUES.find((one) => one.name === name);
  const soonest = (...sides: (readonly unknown[] | undefined)[]) =>
    (["now", "today"] as const).find((soon) => sides.some((side) => side?.[1] === soon));
  const outside = soonest(test?.low, test?.high);
  const far = test ? soonest(test.veryLow, test.veryHigh) : nameLength(name) ? undefined : "today";
  const soon = outside ?? far;
  return (
    soon && `Look at your paper: is it ${outside ? "" : "far "}outside the normal range? If so: ${see[soon]}.`
  );
}

/** The less, the sooner somebody has to look at a result that was not read. */
function gravityOf(name: string) {
  const question = questionOn(name);
  return !question ? 3 : question.includes(see.now) ? 0 : nameLength(name) ? 1 : 2;
}

/** Of a whole page of tests nobody reads each name. */
const few = (names: readonly string[], most: number) =>
  names.length > most
    ? `${names.slice(0, most).join(", ")} and ${names.length - most} more`
    : names.join(", ");

/** A newborn's bilirubin far above the limit beside it, on whatever day: "24.1 mg/dL   Up to 12". */
function hasMuchBilirubin(report: string) {
  const [, value, limit] =
    /\bbilirubin\b(?!.*\b(?:in)?direct\b).*?\s(\d+(?:\.\d+)?)(?:\s.*?(?:[-–<]|up ?to)\s*(\d+(?:\.\d+)?))?/i.exec(
      report,
    ) ?? [];
  // That of grown-ups says nothing.
  return Number(value) > 20 || (Number(limit) >= 4 && Number(value) > Number(limit) * 1.8);
}

/**
 * "9.2 mg/dL   normal for age < 12": what is normal changes from day to day, and here the paper tells what it is today.
 * Other tests beside it are for the baby's doctor.
 */
function bilirubinOfItsAge(report: string, person: Person): LabReading | undefined {
  const test = LAB_VALUES.find(({ id }) => id === "bilirubin")!;
  const rows = report.split("\n").filter((line) => nameLength(line.trim()) > 0 && hasFigure(line));
  const [row = "", ...others] = rows.filter((line) => !/\b(?:in)?direct\b/i.test(line));
  const [, value = "", behind = ""] = /\bbilirubin\b\D*?(\d+(?:\.\d+)?)(?![\d.])(.*)/i.exec(row) ?? [];
  const limits = [...behind.matchAll(/(?:<=?|≤|up ?to|below|less than)\s*(\d+(?:\.\d+)?)/gi)];
  const [, from = 0, to = any] = /(\d+) ?[-–] ?(\d+) ?(?:hrs?|hours?)\b/i.exec(behind) ?? [];
  const hours = person.age * 365 * 24;
  const isOfAge =
    /\b(?:age|hrs?|hours?)\b/i.test(behind) &&
    limits.length === 1 &&
    hours >= Number(from) &&
    hours <= Number(to);
  const limit = limits[0]?.[1];
  const isInside = isOfAge && !others.length && Number(value) <= Number(limit);
  const verdict = judge({ ...test, evenIfNormal: watchBaby }, Number(value), [0, Number(limit)], person);
  return isInside && verdict.level === "normal"
    ? reading(test, value, "mg/dL", `< ${limit}`, verdict)
    : undefined;
}

const watchBaby =
  "If the baby is very sleepy, does not feed, has fever or is yellow down to the legs, go to a hospital now.";

/** Of a newborn's report, what cannot wait; all else is for the baby's doctor. */
function ofNewborn(report: string, values: readonly LabReading[]) {
  const dangers = values.filter(({ soon }) => soon === "now");
  const others = values.filter(({ soon }) => soon !== "now");
  const told = others.map(({ test_name, value, todo }) => `${test_name} ${value}: ${todo}`);
  if (dangers.length)
    return [
      `${see.now}: ${dangers.map(({ test_name, value }) => `${test_name} ${value}`).join(", ")} ${dangers.length > 1 ? "are" : "is"} dangerous for a newborn. ${dangers[0]!.todo}`,
      ...told,
    ].join(" ");
  if (hasMuchBilirubin(report))
    return `${see.now}: the baby's bilirubin is very high. Light treats that well, and waiting can harm the brain.`;
  return [
    ...told,
    `What is normal for a newborn changes from day to day. Show this report to the baby's doctor today. ${watchBaby}`,
  ].join(" ");
}

/** What nobody has to ask for where it stands on the same report. */
const MEASURED: readonly (readonly [asked: RegExp, id: RegExp])[] = [
  [/Ask for a free T4 test\. ?/, /^freeT4$/],
  [/Ask for (?:a fasting sugar and )?an HbA1c test\. ?/, /^hba1c$/],
  [/Ask for an iron test\. ?/, /^(?:ferritin|iron)$/],
  [/Ask for a vitamin B12 test\. ?/, /^vitaminB12$/],
  [/Ask for a vitamin D test\. ?/, /^vitaminD$/],
  [/Ask for a blood sugar test\. ?/, /^(?:glucose|hba1c)/],
  [/(?<=Ask )whether you need a glucose tolerance test, and /, /^glucoseFirstHour$/],
];

function withoutMeasured(values: readonly LabReading[]): LabReading[] {
  const known = MEASURED.filter(([, id]) => values.some((value) => id.test(value.id)));
  const clean = (text: string) => known.reduce((said, [asked]) => said.replace(asked, ""), text).trim();
  return values.map((value) => ({
    ...value,
    explanation: clean(value.explanation),
    todo: clean(value.todo),
  }));
}

/** Numbers that nobody can leave to the next visit. */
const ofFluid = /(?:^|, )(?:csf|cerebro|pleural|ascitic|peritoneal|synovial|pericardial)/i;

/** What unread results may ask for, as far as that cannot wait. */
function questionsOn(unread: readonly string[]) {
  const open = new Map<string, string[]>();
  for (const name of unread) {
    const question = questionOn(name);
    if (question) open.set(question, [...(open.get(question) ?? []), name]);
  }
  const gravest = [...open.keys()].find((question) => !question.includes("far outside"));
  const question = gravest ?? [...open.keys()].find((one) => one.includes(see.now)) ?? "Look at your paper.";
  return { open, gravest, question };
}

/** The whole report in a few plain words. */
export function aboutReport(
  report: string,
  patient: Partial<Person> = {},
): ReportReading | { error: string } {
  if (isExample(report))
    return { error: "This page is only an example: no laboratory has measured anything for it." };
  const person = personOf(report, patient);
  const {
    values: read,
    unread: missed,
    unjudged,
  } = readReport(diaryIn(report) ? report : withLastVisit(report), patient);
  const unread = missed.toSorted((a, b) => gravityOf(a) - gravityOf(b));
  const ofItsAge = person.age < fourWeeks && !read.length ? bilirubinOfItsAge(report, person) : undefined;
  const values = ofItsAge ? [ofItsAge] : withoutMeasured(read);
  const { open, gravest, question } = questionsOn(unread);
  if (person.age < fourWeeks && !ofItsAge) return { error: ofNewborn(report, values) };
  if (!values.length && (!unjudged.length || unjudged.some((name) => ofFluid.test(name))))
    return {
      error: unread.some((name) => nameLength(name))
        ? `Not read: ${few(unread, 6)}. ${question}`
        : "No lab values could be read. Take the photo from straight above in good light, or type the values.",
    };

  const flagged = values.filter(({ level }) => level !== "normal").sort((a, b) => rank(a) - rank(b));
  const patterns = PATTERNS.filter(
    ({ unless }) => !values.some(({ id, status }) => id === unless && status === "high"),
  )
    .filter(({ together, isClear, from }) =>
      Object.entries(together).every(([id, wanted]) =>
        values.some(
          (value) =>
            value.id.startsWith(id) &&
            value.level !== "misread" &&
            (!from?.[id] || Number(value.value) >= from[id]) &&
            (isClear ? value.status === wanted : value.status.endsWith(wanted!)),
        ),
      ),
    )
    .filter(({ finding }, at, all) => all.findIndex((one) => one.finding === finding) === at);
  const soon = order.find((each) => [...flagged, ...patterns].some((one) => one.soon === each));
  const urgent = soon === "now" || soon === "today";
  const names = flagged.map(({ test_name }) => test_name);
  const [group] = [
    ...LAB_GROUPS.map(({ title, values: tests }) => ({
      title,
      count: values.filter(({ id }) => tests.some((test) => test.id === id)).length,
    })),
    { title: "Allergy Test", count: values.filter(({ id }) => id.startsWith("allergy ")).length },
    { title: "Pregnancy Screening", count: values.filter(({ id }) => id.startsWith("risk ")).length },
  ].sort((a, b) => b.count - a.count);

  const asked = urgent
    ? undefined
    : flagged.find(({ level, todo }) => level === "misread" && isOpenQuestion(todo));

  // Several values often ask for the same.
  const advice = new Map<string, string[]>();
  for (const { todo, test_name } of [...flagged, ...values.filter(({ level }) => level === "normal")])
    if (todo) advice.set(todo, [...(advice.get(todo) ?? []), test_name]);
  const mayBePregnant = person.sex !== "male" && !person.pregnant && person.age > 14 && person.age < 50;

  return {
    report_type: group!.count * 2 > values.length ? group!.title : "Health Checkup",
    overall_status: urgent
      ? "concerning"
      : flagged.length + unread.length + unjudged.length
        ? "attention_needed"
        : "normal",
    summary: [
      values.length && `We read ${values.length === 1 ? "1 value" : `${values.length} values`}.`,
      urgent ? `${see[soon]}.` : "",
      flagged.length
        ? `Look at: ${few(names, 3)}.`
        : values.length && `${unread.length + unjudged.length ? "These" : "All"} are in the normal range.`,
      asked ? `${flagged.length > 1 ? `${asked.test_name}: ` : ""}${asked.todo}` : "",
      unread.length ? `Not read: ${few(unread, 6)}. ${question}` : "",
      unjudged.length ? `Your paper gives no range for: ${few(unjudged, 6)}. Ask your doctor about it.` : "",
    ]
      .filter(Boolean)
      .join(" "),
    urgency: urgent ? "urgent" : soon && soon !== "at your next visit" ? "soon" : "routine",
    // Nothing calm beside what may be grave.
    follow_up_in: gravest && !urgent ? "" : (soon ?? ""),
    values,
    key_findings: [
      ...patterns.map(({ finding }) => finding),
      ...flagged.map(({ test_name, value, unit, level, normal_range }) =>
        level === "misread"
          ? `${test_name}: ${value}? Look at your paper.`
          : `${test_name}: ${`${value} ${unit}`.trim()} (normal: ${normal_range})`,
      ),
    ],
    recommendations: [
      ...[...open].map(([question, tests]) => `${tests.join(", ")}: ${question}`),
      soon && `${see[soon]}, and take this report with you.`,
      ...[...advice].map(([todo, tests]) => `${tests.join(", ")}: ${todo}`),
      ...patterns.map(({ todo }) => todo),
      soon && !urgent && mayBePregnant && "If you are pregnant, show it to your doctor this week.",
      COMPARE_VALUES,
    ].filter((line) => typeof line === "string"),
    specialist_recommended: !soon
      ? "None"
      : person.age < 12
        ? "Pediatrician"
        : person.pregnant
          ? "Gynecologist"
          : flagged[0]!.specialist,
  };
}
