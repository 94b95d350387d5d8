import { dayText } from "@/domain/date";
import type {
  AnalysedMedication,
  FlaggedValue,
  HealthRecord,
  OverallRecordSummary,
} from "@/domain/healthRecord";
import {
  COMPARE_VALUES,
  isOpenQuestion,
  isRecent,
  mostUrgentFirst,
  nameOfOther,
  overallSummary,
  SOON,
  urgencyOf,
} from "@/domain/records";

interface RecordInsights {
  activeMedications: AnalysedMedication[];
  /** `about`: whose it is, if not the user's, and the day of an old one. */
  flaggedValues: (FlaggedValue & { about: string })[];
  recentDiagnoses: string[];
  /** 0 to 100, by the values of the papers alone. */
  healthScore: number;
  lastCheckup?: string;
  upcomingActions: string[];
}

const checkups = ["prescription", "consultation", "doctor_consultation"];

const lost: Partial<Record<string, number>> = { critical: 15, abnormal: 10, borderline: 5 };

const soonest = (advice: readonly string[]) => {
  const at = SOON.findIndex((words) => advice.some((text) => text.startsWith(words)));
  return at < 0 ? SOON.length : at;
};

/** Of several papers, the most urgent says when to see a doctor. */
function adviceOf(records: readonly HealthRecord[]) {
  const [first = [], ...others] = records
    .map(({ aiAnalysis }) => aiAnalysis?.recommendations ?? [])
    .sort((a, b) => soonest(a) - soonest(b));
  return [...first, ...others.flat().filter((text) => !SOON.some((words) => text.startsWith(words)))];
}

/** Papers that ask for a doctor within days. */
const isPressing = /(?:^|\. )(?:Go to a hospital now|See a doctor (?:today|this week))/;

/** The values' points. One that cannot wait comes to less than many that can. */
function scoreOf(flagged: readonly FlaggedValue[], advice: readonly string[]) {
  const points = flagged.reduce((score, { status = "" }) => score - (lost[status] ?? 0), 100);
  if (flagged.some(({ status }) => status === "critical") || advice.some((text) => isPressing.test(text)))
    return Math.max(0, Math.min(59, points));
  const most = flagged.some(({ status }) => status !== "borderline") ? 79 : 100;
  return Math.max(60, Math.min(most, points));
}

/** Two people of a family can have the same test. Nobody knows whose a paper without a name is. */
const personOf = ({ dependentId, patientType, patientName }: HealthRecord) =>
  dependentId ?? (patientType === "self" ? "" : patientName);

const timeOf = ({ day, uploadDate, createdAt }: HealthRecord) =>
  Date.parse(day || uploadDate || createdAt || "");

const soonOf = (values: readonly FlaggedValue[]) =>
  SOON.find((words) => values.some(({ interpretation = "" }) => interpretation.includes(words)));

/** The records without values that the same person's later papers measure anew, and without what was advised about them. */
function withoutFormer(records: readonly HealthRecord[]) {
  const newest = new Map<string, number>();
  const keyOf = (record: HealthRecord, name?: string) => `${personOf(record)}\n${name}`;
  // A paper that does not say its day may be older than all others.
  for (const record of records.filter((one) => one.day && personOf(one) !== undefined))
    for (const { testName } of record.aiAnalysis?.testResults ?? []) {
      const key = keyOf(record, testName);
      newest.set(key, Math.max(newest.get(key) ?? 0, timeOf(record)));
    }
  return records.map((record): HealthRecord => {
    const { flaggedValues: all = [], recommendations } = record.aiAnalysis ?? {};
    const isFormer = ({ name }: FlaggedValue) => (newest.get(keyOf(record, name)) ?? 0) > timeOf(record);
    const former = all.filter(isFormer);
    if (!former.length) return record;
    const flaggedValues = all.filter((value) => !isFormer(value));
    const [then, now] = [soonOf(all), soonOf(flaggedValues)];
    return {
      ...record,
      aiAnalysis: {
        ...record.aiAnalysis,
        flaggedValues,
        recommendations: recommendations?.flatMap((advice) =>
          former.some(({ name }) => advice.startsWith(`${name}: `))
            ? []
            : then && advice.startsWith(then)
              ? now
                ? advice.replace(then, now)
                : []
              : advice,
        ),
      },
    };
  });
}

const each = (texts: string[]) => [...new Set(texts.filter(Boolean))];

/** Each paper writes an illness with capitals of its own. */
const eachIllness = (names: string[]) => [
  ...new Map(names.filter(Boolean).map((name) => [name.toLowerCase(), name])).values(),
];

/** What the records of the whole family say together. */
export function insightsOf(family: readonly HealthRecord[], now = Date.now()): RecordInsights {
  const records = withoutFormer(family);
  const all = records.map(({ aiAnalysis = {} }) => aiAnalysis);
  const medications = new Map<string, AnalysedMedication>();
  for (const medication of all.flatMap(({ medications }) => medications ?? []))
    if (medication.name && !medications.has(medication.name)) medications.set(medication.name, medication);
  const aboutOf = (record: HealthRecord) =>
    [nameOfOther(record), isRecent(record, now) ? "" : dayText(record.day ?? record.uploadDate)]
      .filter(Boolean)
      .join(", ");
  const flagged = mostUrgentFirst(
    records.flatMap((record) =>
      (record.aiAnalysis?.flaggedValues ?? []).map((value) => ({ ...value, about: aboutOf(record) })),
    ),
  ).filter(({ name, status }) => name && status !== "normal");
  const rank = (advice: string) => {
    if (isOpenQuestion(advice)) return -2;
    if (SOON.some((words) => advice.startsWith(words))) return -1;
    const about = flagged.find(
      ({ name, value }) => advice.startsWith(`${name}: `) || advice.startsWith(`${value}. `),
    );
    return urgencyOf(about ?? { interpretation: advice });
  };
  const visits = records.flatMap(({ documentType, day, uploadDate, createdAt }) =>
    checkups.includes(documentType) ? day || uploadDate || createdAt || [] : [],
  );
  // "Go to a hospital now" was meant for then.
  const advice = adviceOf(records.filter((record) => isRecent(record, now)));
  return {
    activeMedications: [...medications.values()].slice(0, 10),
    flaggedValues: flagged.slice(0, 10),
    recentDiagnoses: eachIllness(all.flatMap(({ diagnosis }) => diagnosis ?? [])).slice(0, 5),
    healthScore: scoreOf(flagged, advice),
    lastCheckup: visits.sort((a, b) => Date.parse(a) - Date.parse(b)).at(-1),
    upcomingActions: each(advice)
      .filter((text) => text !== COMPARE_VALUES)
      .sort((a, b) => rank(a) - rank(b))
      .slice(0, 5),
  };
}

/** The overall summary where the backend cannot be reached. */
export const generateLocalSummary = (records: readonly HealthRecord[]): OverallRecordSummary => ({
  ...overallSummary(records, Date.now()),
  isLocal: true,
});
