import type { RecoveryExercise, RecoveryMilestone } from "@/domain/recovery";
import type { Tone } from "@/platform/theme";

type Stage = "reached" | "current" | "upcoming";

/** How far a patient is on each milestone. One without a day is never reached. */
export const stagesOf = (milestones: readonly Pick<RecoveryMilestone, "day">[], today: number): Stage[] =>
  milestones.map(({ day }, i) => {
    if (today >= (day || 999)) return "reached";
    return i === 0 || today >= (milestones[i - 1]!.day || 0) ? "current" : "upcoming";
  });

export const isLocked = ({ start_day }: Pick<RecoveryExercise, "start_day">, today: number) =>
  !!start_day && today < start_day;

/** The percentage that a bar and its figure show. */
export const progressOf = (percent = 0) => Math.round(Math.min(100, percent));

/** How bad something is, from 0 to 10. */
export const toneOfLevel = (level: number): Tone => (level <= 3 ? "good" : level <= 6 ? "care" : "emergency");
