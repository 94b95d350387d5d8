import type { AssessmentAnswers, HealthAssessment } from "@/domain/assessment";
import { type Clock, day } from "../clock";
import { assess } from "../knowledge/person/assess";
import type { Records } from "../store/records";
import type { Facts } from "./facts";
import type { Health } from "./health";

interface Assessment {
  /** "self" or the id of a dependent. */
  person: string;
  answers: AssessmentAnswers;
}

/** For so long somebody's mood and symptoms say how they are now. */
const fresh = 60 * day;

/** The health questionnaires of each family. */
export function createAssessments(records: Records, facts: Facts, health: Health, clock: Clock) {
  const table = records.table<Assessment>("assessments");
  const assessments = {
    /** Newest first. */
    of: (userId: string, person: string) => table.of(userId).filter(({ data }) => data.person === person),
    latest: (userId: string, person: string) => assessments.of(userId, person)[0],
    add: (userId: string, person: string, answers: AssessmentAnswers, key?: string) =>
      table.once(userId, key, () => ({ person, answers })),
    /** What the latest comes to, with all that was learnt since: its score is that of every other page. */
    reportOf(userId: string, person: string): Required<HealthAssessment> | undefined {
      const latest = assessments.latest(userId, person);
      const one = latest && health.of(userId, person);
      if (!one) return undefined;
      const { known, person: facts, summary } = one;
      return {
        createdAt: new Date(latest.at).toISOString(),
        result: assess(known, facts.answers ?? {}, summary?.overallHealthScore?.score),
      };
    },
  };

  facts.toldBy((userId, person) => {
    const latest = assessments.latest(userId, person);
    if (!latest) return {};
    const { moodRating, stressLevel, sleepQuality, recentSymptoms, ...lasting } = latest.data.answers;
    return {
      age: lasting.age,
      gender: lasting.gender || undefined,
      answers: clock.now() - latest.at < fresh ? latest.data.answers : lasting,
    };
  });
  return assessments;
}

export type Assessments = ReturnType<typeof createAssessments>;
