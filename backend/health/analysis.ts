/*
 * Turns what is known of a person into two results: a full analysis with score, concerns,
 * strengths and advice, and a shorter profile of risks. The medical judgement comes from the
 * knowledge modules; here it is chosen, put in order, cut to length and worded. Both results draw
 * on the same needs, risks and checks, so they agree with each other. Nothing is stored: the time
 * and the earlier predictions are passed in, and the latter serve only to tell a trend. Without a
 * summary there is no risk profile, while an analysis is given in any case.
 */
import type {
  ComprehensiveAnalysis,
  HealthConcern,
  HealthRecommendation,
  RiskPrediction,
  RiskProfile,
} from "@/domain/commandCenter";
import { dayText } from "@/domain/date";
import { capital } from "@/domain/text";
import { day } from "../clock";
import { adviceOn, cannotWait, needsOf, severityOf, strengthsOf } from "../knowledge/person/assess";
import { checksOf } from "../knowledge/person/checks";
import { areaRisksOf, risksOf } from "../knowledge/person/risks";
import { newestResults } from "./facts";
import type { PersonsHealth } from "./health";
import { missingIn } from "./summaries";

type Predictions = ComprehensiveAnalysis["riskPredictions"];

/**
 * A higher score is a higher risk, and a change of less than five points counts as none. From 40,
 * a score of 35 is improving, 36 to 44 stable and 45 worsening. With no earlier score it is
 * compared with itself, and so is stable.
 */
const trendOf = (score: number, before = score): RiskPrediction["trend"] =>
  score <= before - 5 ? "improving" : score >= before + 5 ? "worsening" : "stable";

/** The four risks of the command center; none of somebody of whom too little is known for a score. */
export function predictionsOf({ known, summary }: PersonsHealth, before: Predictions = {}): Predictions {
  if (!summary?.overallHealthScore) return {};
  const risks = Object.entries(areaRisksOf(known)) as [keyof Predictions, Omit<RiskPrediction, "trend">][];
  return Object.fromEntries(
    risks.map(([name, risk]) => [name, { ...risk, trend: trendOf(risk.score, before[name]?.score) }]),
  );
}

const lowerFirst = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

/** When to act, as the advice says it. */
const whenIn = (advice: string) => {
  // A time named in the advice wins over how the advice begins: "Show it to a doctor today" gives
  // "Today", "Ask your doctor" gives "At your next visit", and "Drink more water", which has
  // neither, gives "Every day".
  const [, when] =
    /\b(now|today|this week|every three to six months|(?:once|twice) a \w+)\b/.exec(advice) ?? [];
  return when ? capital(when) : /^(Ask|Talk to|Show)\b/.test(advice) ? "At your next visit" : "Every day";
};

function concernsOf({ known }: PersonsHealth): HealthConcern[] {
  const issues = needsOf(known).map((need): HealthConcern => {
    const { issue, action, critical, fresh, felt, on } = need;
    // This is only used for what is fresh. What the person felt goes before the day of a
    // measurement, and "New." stands where neither is known.
    const since = felt ? "By what you told us." : on ? `Measured on ${dayText(on)}.` : "New.";
    return {
      title: issue,
      description: fresh
        ? `${since}${cannotWait(need) ? " It should not wait." : ""}`
        : critical
          ? "A lasting illness that needs regular care."
          : "It stands in your records. Speak of it at your next visit.",
      severity: severityOf(need),
      actionNeeded: action ?? "Ask your doctor about it at your next visit.",
    };
  });
  // Only high risks become concerns. Each of them needs at least one prevention tip, as the first
  // is taken without asking.
  const risks: HealthConcern[] = risksOf(known)
    .filter(({ probability }) => probability === "High")
    .map(({ risk, basedOn, preventionTips }) => ({
      title: `Risk: ${lowerFirst(risk)}`,
      description: `Because of: ${basedOn}`,
      severity: "medium",
      actionNeeded: preventionTips[0]!,
    }));
  // Needs go first, so risks get only the places they leave: 6 needs and 4 risks show the first 2
  // risks, and 8 needs show none.
  return [...issues, ...risks].slice(0, 8);
}

/**
 * The keys are the topics of adviceOn. Advice on a topic that has no entry here is dropped from
 * the recommendations without an error, so a new topic needs its line in this table.
 */
const topics: Record<string, Pick<HealthRecommendation, "title" | "category">> = {
  breath: { title: "Your breathing", category: "medical" },
  mood: { title: "Your mood", category: "lifestyle" },
  weight: { title: "Your weight", category: "diet" },
  headache: { title: "Your headaches", category: "medical" },
  baby: { title: "Your baby", category: "medical" },
  pregnancy: { title: "Your pregnancy", category: "medical" },
  pressure: { title: "Your blood pressure", category: "monitoring" },
  medicines: { title: "Your medicines", category: "medical" },
  tobacco: { title: "Tobacco", category: "lifestyle" },
  alcohol: { title: "Alcohol", category: "lifestyle" },
  water: { title: "What you drink", category: "diet" },
  movement: { title: "Movement", category: "exercise" },
  food: { title: "Food", category: "diet" },
  stress: { title: "Stress", category: "lifestyle" },
  sleep: { title: "Sleep", category: "lifestyle" },
  checkup: { title: "Regular checks", category: "monitoring" },
  teeth: { title: "Your teeth", category: "lifestyle" },
};

function recommendationsOf({ known, summary }: PersonsHealth): HealthRecommendation[] {
  const advice = adviceOn(known).flatMap(({ topic, text, urgent }) =>
    topics[topic]
      ? {
          ...topics[topic],
          description: text,
          priority: urgent ? ("high" as const) : ("low" as const),
          timeframe: whenIn(text),
        }
      : [],
  );
  // These are already finished recommendations, three at most. An overdue check, or one that comes
  // soon, gets two weeks, and the others get three months.
  const checks = checksOf(known)
    .filter(({ status }) => status !== "completed")
    .slice(0, 3)
    .map(({ item, status, next, soon }) => ({
      title: item,
      description: next
        ? `It was due on ${dayText(next.toISOString())}.`
        : "No paper shows that it was done. If it was, upload the report.",
      category: "monitoring" as const,
      priority: "medium" as const,
      timeframe: status === "overdue" || soon ? "In the next two weeks" : "In the next three months",
    }));
  // Only the first vaccine is recommended here; the risk profile lists them all.
  const [vaccine] = summary?.vaccineRecommendations ?? [];
  const vaccines = vaccine
    ? [
        {
          title: vaccine.vaccine,
          description: vaccine.reason,
          category: "medical" as const,
          priority: "medium" as const,
          timeframe: "At your next visit",
        },
      ]
    : [];
  const urgent = advice.filter(({ priority }) => priority === "high");
  const everyday = advice.filter(({ priority }) => priority !== "high");
  // The cut falls on the end, so everyday advice gives way first. With 2 urgent pieces, 3 checks
  // and a vaccine, 2 places remain for it.
  return [...urgent, ...checks, ...vaccines, ...everyday].slice(0, 8);
}

function strengthsIn({ known, person, records }: PersonsHealth) {
  // A value without a status cannot be judged and counts on neither side: of 10 results with 2
  // such and 6 normal ones, the sentence says 6 of 8.
  const results = newestResults(records).filter(({ status }) => status);
  const normal = results.filter(({ status }) => status === "normal").length;
  // What strengthsOf finds stands first, and the finished checks are the first to fall to the
  // limit of six.
  return [
    ...strengthsOf(known, person.answers ?? {}),
    ...(normal ? [`${normal} of your ${results.length} latest test values are normal.`] : []),
    ...checksOf(known)
      .filter(({ status }) => status === "completed")
      .slice(0, 2)
      .map(({ item }) => `Done in time: ${lowerFirst(item)}.`),
  ].slice(0, 6);
}

/** All that is known of somebody, judged together. It says how sure it is, and what is missing. */
export function analysisOf(health: PersonsHealth, now: number, before?: Predictions): ComprehensiveAnalysis {
  const { person, verdict } = health;
  const missing = missingIn(person);
  const concerns = concernsOf(health);
  const { score, label, interpretation } = verdict;
  // Each missing thing takes off 20: one leaves 80, still high confidence, three leave 40, which
  // is medium, and four leave 20, which is low. With more than five the number would fall below
  // zero.
  const completeness = 100 - 20 * missing.length;
  // The first two concerns end the summary, but only beside a score. Where they are left out, the
  // trim removes the space that joining leaves behind.
  const first = concerns.slice(0, 2).map(({ title }) => title);
  return {
    overallScore: score ?? 0,
    scoreCategory: label,
    summary: [interpretation, score && first.length ? `What matters most: ${first.join("; ")}.` : ""]
      .join(" ")
      .trim(),
    analyzedAt: new Date(now).toISOString(),
    riskPredictions: predictionsOf(health, before),
    topConcerns: concerns,
    positiveFactors: strengthsIn(health),
    recommendations: recommendationsOf(health),
    dataQuality: {
      confidenceLevel: completeness >= 80 ? "high" : completeness >= 40 ? "medium" : "low",
      completeness,
      missingData: missing,
    },
  };
}

/** What was measured before that says nothing of today. */
const tooOld = 730 * day;

/** What cannot wait until tomorrow, with what to do. */
export const immediateOf = ({ known }: Pick<PersonsHealth, "known">) =>
  needsOf(known)
    .filter(cannotWait)
    .map(({ issue, action = "See a doctor today." }) => ({ issue, action }));

/** What somebody's records warn of; nothing where nothing is known. */
export function riskProfileOf(health: PersonsHealth, now: number): RiskProfile | undefined {
  const { known, summary, records, name } = health;
  if (!summary) return undefined;
  const risks = risksOf(known);
  /** A low risk has no high priority, however soon it could come true. */
  const isPressing = ({ soon, probability }: (typeof risks)[number]) => soon && probability !== "Low";
  // Called once with true and once with false, so each risk lands in exactly one of the two lists.
  // One that could come soon but is of low probability goes to the long term. The field "soon" has
  // done its work by then and is left out.
  const shown = (pressing: boolean) =>
    risks.filter((risk) => isPressing(risk) === pressing).map(({ soon: _, ...risk }) => risk);
  const due = checksOf(known).filter(({ status }) => status !== "completed");
  // Abnormal values need a status other than normal and a date within the last two years; an
  // unreadable date fails that comparison and drops the value. High and low both become
  // "abnormal", any other status stays as it is. The recommendations leave out what cannot wait,
  // as it already stands under "immediate", and hold at most four needs and four checks.
  return {
    patientName: name,
    lastAnalyzed: new Date(now).toISOString(),
    overallHealthScore: summary.overallHealthScore,
    riskCategories: {
      immediate: immediateOf(health),
      shortTerm: shown(true),
      longTerm: shown(false),
    },
    abnormalValues: newestResults(records).flatMap(
      ({ testName: name, value = "", status, referenceRange: reference, on }) =>
        status && status !== "normal" && now - Date.parse(on) < tooOld
          ? { name, value, reference, status: status === "high" || status === "low" ? "abnormal" : status }
          : [],
    ),
    vaccineAlerts: summary.vaccineRecommendations.map(({ vaccine, reason }) => ({ vaccine, reason })),
    recommendations: [
      ...needsOf(known)
        .filter((need) => need.action && !cannotWait(need))
        .slice(0, 4)
        .map(({ issue, action }) => `${issue}. ${action}`),
      ...due.slice(0, 4).map(({ item }) => `Due: ${lowerFirst(item)}.`),
    ],
  };
}
