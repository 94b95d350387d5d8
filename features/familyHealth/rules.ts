import { riskLevelBy } from "@/domain/familyHealth";
import type { PatientHealthSummary } from "@/domain/healthRecord";
import type { Tone } from "@/platform/theme";

/** Somebody whose health is looked at, with what is known of them so far. */
export interface FamilyHealthMember {
  /** "self" or the id of a dependent. */
  id: string;
  name: string;
  type: "self" | "dependent";
  relation?: string;
  age?: number;
  gender?: string;
  recordCount: number;
  /** Their summary is being asked for, or will be after that of another. */
  loading: boolean;
  /** Their summary could not be had: that says nothing of their health. */
  failed: boolean;
  hasAssessment: boolean;
  assessmentScore?: number;
  lastAssessmentDate?: string;
  healthSummary?: PatientHealthSummary;
}

const levels: Record<PatientHealthSummary["riskLevel"], { label: string; tone: Tone }> = {
  critical: { label: "High Risk", tone: "emergency" },
  high: { label: "High Risk", tone: "emergency" },
  moderate: { label: "Moderate Risk", tone: "care" },
  low: { label: "Low Risk", tone: "care" },
  minimal: { label: "Healthy", tone: "good" },
};

/** What was kept for times without a network may come from an older version, without a level. */
export const getRiskLevel = (summary: PatientHealthSummary) =>
  levels[summary.riskLevel ?? riskLevelBy(summary)];

interface Shared {
  text: string;
  /** Whom it concerns, in the order of the family. */
  names: string[];
}

/** What several members have in common; what concerns most of them comes first. */
function sharedBy(
  members: readonly FamilyHealthMember[],
  textsOf: (summary: PatientHealthSummary) => readonly string[],
): Shared[] {
  const groups = new Map<string, string[]>();
  for (const { name, healthSummary } of members)
    for (const text of new Set(healthSummary ? textsOf(healthSummary) : []))
      groups.set(text, [...(groups.get(text) ?? []), name]);
  return [...groups]
    .map(([text, names]) => ({ text, names }))
    .filter(({ names }) => names.length > 1)
    .sort((one, other) => other.names.length - one.names.length);
}

export const getAllFamilyRisks = (members: readonly FamilyHealthMember[]) =>
  sharedBy(members, ({ futureRisks = [] }) => futureRisks.map(({ risk }) => risk));

export const getCommonConditions = (members: readonly FamilyHealthMember[]) =>
  sharedBy(members, ({ pastIssues, currentIssues }) => [
    ...(pastIssues?.critical ?? []),
    ...(currentIssues?.critical ?? []),
  ]);

const DAY = 24 * 3_600_000;

/** By whole days since then, not by the calendar. */
export function formatAssessmentDate(date: string | undefined, now = Date.now()) {
  if (!date) return "";
  const days = Math.max(0, Math.floor((now - Date.parse(date)) / DAY));
  if (days === 0) return "Today";
  if (days === 1) return "Yesterday";
  if (days < 7) return `${days} days ago`;
  if (days < 30) return `${Math.floor(days / 7)} weeks ago`;
  return new Date(date).toLocaleDateString();
}
