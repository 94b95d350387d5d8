import type { FamilyHealthAlert } from "@/domain/familyHealth";
import { type Clock, dayInIndia } from "../clock";
import { notFound } from "../http/requests";
import { order } from "../knowledge/labReports/judge";
import type { Soon } from "../knowledge/labReports/values";
import { needsOf, severityOf } from "../knowledge/person/assess";
import type { Records } from "../store/records";
import type { Health, PersonsHealth } from "./health";

type Reason = Pick<FamilyHealthAlert, "alertType" | "severity" | "title" | "message"> & {
  /** The day of a measured value: the next one is a reason of its own. */
  on?: string;
  /** How soon somebody has to act. */
  when?: Soon;
  /** The score from which somebody fell: the alert is over when they are near it again. */
  before?: number;
};

interface Alert extends Reason {
  /** "self" or the id of a dependent. */
  person: string;
  isRead: boolean;
  /** It is not told again while its reason lasts. */
  isDismissed: boolean;
}

const grades = { critical: 0, high: 1, medium: 2, low: 3 };

const rank = ({ severity, when }: Alert) =>
  grades[severity] * order.length + (when ? order.indexOf(when) : order.length - 1);

/** A score that falls by so much is worth a word. */
const drop = 10;

/** All that gives reason to warn of somebody's health now. */
function reasonsOf({ id, name, known, summary }: PersonsHealth): Reason[] {
  if (!summary)
    return [
      {
        alertType: "missing_data",
        severity: "low",
        title: "Nothing is known yet",
        message: `Add ${id === "self" ? "your illnesses" : `the illnesses of ${name}`}, or upload a report, to be warned in time.`,
      },
    ];
  const issues = needsOf(known)
    .filter(({ fresh }) => fresh)
    .map((need) => ({
      on: need.on,
      when: need.when,
      alertType: "critical_issue" as const,
      severity: severityOf(need),
      title: need.issue,
      message: need.action,
    }));
  const risks = summary.futureRisks
    .filter(({ probability }) => probability === "High")
    .map(({ risk, basedOn, preventionTips }) => ({
      alertType: "new_risk" as const,
      severity: "medium" as const,
      title: `Risk: ${risk.charAt(0).toLowerCase()}${risk.slice(1)}`,
      message: [basedOn && `Based on: ${basedOn}.`, preventionTips[0]].filter(Boolean).join(" "),
    }));
  const vaccines = summary.vaccineRecommendations.filter(({ priority }) => priority === "High");
  const due = vaccines.length
    ? [
        {
          alertType: "vaccine_due" as const,
          severity: "medium" as const,
          title: `Vaccine due: ${vaccines.map(({ vaccine }) => vaccine).join(", ")}`,
          // Few people have told which vaccines they had.
          message: `${vaccines[0]!.reason} Was it given already? Then dismiss this.`,
        },
      ]
    : [];
  return [...issues, ...risks, ...due];
}

/** Warnings about the health of a family. Each is told once; what is over goes by itself. */
export function createHealthAlerts(records: Records, health: Health, clock: Clock) {
  const table = records.table<Alert>("health_alerts");
  /** What each person's score was when it was last looked at. */
  const scores = records.table<{ person: string; score: number }>("health_scores");

  const fallOf = (userId: string, { id: person, summary }: PersonsHealth): Reason[] => {
    const score = summary?.overallHealthScore?.score;
    const key = `${userId} ${person}`;
    const before = scores.byKey(key)?.data.score;
    if (score === undefined || score === before) return [];
    scores.replace(userId, { person, score }, { key });
    if (before === undefined || before - score < drop) return [];
    return [
      {
        alertType: "score_drop",
        before,
        // What brought it down has an alert of its own.
        severity: "medium",
        title: `Health score fell from ${before} to ${score}`,
        message: "The health summary says what brought it down.",
      },
    ];
  };

  const own = (userId: string, id: string) => {
    const row = table.get(id);
    if (row?.owner !== userId) throw notFound("This alert");
    return row;
  };

  return {
    /** Looks for what is new, and takes away what is over. */
    look: (userId: string) =>
      records.together(() => {
        const holding = new Set<string>();
        const family = health.ofFamily(userId);
        for (const one of family) {
          const add = (reason: Reason, ...more: string[]) => {
            const about = [userId, one.id, reason.alertType, reason.title, reason.on, ...more];
            const key = about.filter(Boolean).join(" ");
            const alert = { ...reason, person: one.id, isRead: false, isDismissed: false };
            const { id, data } = table.once(userId, key, () => alert);
            holding.add(id);
            if (data.severity !== reason.severity || data.when !== reason.when)
              table.put(id, { ...data, ...reason });
          };
          // The newest stand first.
          for (const reason of reasonsOf(one).reverse()) add(reason);
          for (const fall of fallOf(userId, one)) add(fall, dayInIndia(clock.now()));
        }
        for (const { id, data } of table.of(userId)) {
          const score = family.find((one) => one.id === data.person)?.summary?.overallHealthScore?.score;
          const isLow = score !== undefined && data.before !== undefined && data.before - score >= drop;
          if (!holding.has(id) && !isLow) table.remove(id);
        }
      }),
    /** The gravest and most urgent first, and of those the newest: a page has room for three. */
    of(userId: string): FamilyHealthAlert[] {
      const family = new Map(health.family(userId).map((one) => [one.id, one]));
      const rows = table.of(userId).sort((a, b) => rank(a.data) - rank(b.data));
      return rows.flatMap(
        ({ id, at, data: { person, isDismissed, on: _, when: __, before: ___, ...alert } }) => {
          const patient = family.get(person);
          if (isDismissed || !patient) return [];
          return {
            id,
            ...alert,
            patientName: patient.name,
            patientType: person === "self" ? ("self" as const) : ("dependent" as const),
            createdAt: new Date(at).toISOString(),
          };
        },
      );
    },
    read(userId: string, id: string) {
      table.put(id, { ...own(userId, id).data, isRead: true });
    },
    dismiss(userId: string, id: string) {
      table.put(id, { ...own(userId, id).data, isDismissed: true });
    },
  };
}
