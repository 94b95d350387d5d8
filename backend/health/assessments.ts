import type { AssessmentAnswers, AssessmentResult } from "@/domain/assessment";
import { type Clock, day } from "../clock";
import { assess } from "../knowledge/person/assess";
import type { Records } from "../store/records";
import type { Facts } from "./facts";

interface Assessment {
  /** "self" or the id of a dependent. */
  person: string;
  answers: AssessmentAnswers;
  result: AssessmentResult;
}

/** For so long somebody's mood and symptoms say how they are now. */
const fresh = 60 * day;

/** The health questionnaires of each family: what was answered, and what it came to. */
export function createAssessments(records: Records, facts: Facts, clock: Clock) {
  const table = records.table<Assessment>("assessments");
  const assessments = {
    /** Newest first. */
    of: (userId: string, person: string) => table.of(userId).filter(({ data }) => data.person === person),
    latest: (userId: string, person: string) => assessments.of(userId, person)[0],
    add(userId: string, person: string, answers: AssessmentAnswers, key?: string) {
      const { age, gender } = answers;
      const known = { ...facts.of(userId, person), answers, ...(age !== null && { age }), gender };
      return table.once(userId, key, () => ({
        person,
        answers,
        result: assess(known, new Date(clock.now())),
      }));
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
