import type { RecoveryExercise, RecoveryMilestone, RecoveryPlan, RecoveryRequest } from "@/domain/recovery";
import { despair, exercises, kidneyFood, recoveryKind, selfHarm, weakKidneys } from "./kinds";

export const CALL_112 = ": call 112 now";

export const GO_TO_HOSPITAL = ": go to a hospital now";

/** The written part of a recovery plan. Medicines are those the patient typed; a dose is never added. */
export function writeRecoveryPlan(
  request: Omit<RecoveryRequest, "user_id" | "hospital_name">,
): Omit<RecoveryPlan, "id" | "current_day" | "overall_progress" | "checkin_count" | "checked_in_today"> {
  const { condition, medications = [] } = request;
  const diagnosis = request.diagnosis ?? "";
  const instructions = request.follow_up_instructions ?? "";
  const kind = recoveryKind(condition, diagnosis);
  const told = `${condition} ${diagnosis} ${instructions}`;
  const diet = weakKidneys.test(told) ? kidneyFood : kind.diet;
  const isLow = despair.test(told);
  const notes = [`This plan is for: ${condition}.`, kind.note];
  if (isLow)
    notes.push(
      "Dark thoughts can come back in the first weeks. Let someone stay near you, and let them lock away medicines, poisons and sharp things. Tele-MANAS listens day and night: call 14416.",
    );
  if (instructions) notes.push(`Your doctor's instructions: ${instructions.replace(/[.\s]+$/, "")}.`);
  notes.push("What your own doctor says always comes before this plan.");
  return {
    plan_name: `${kind.name} Recovery`,
    condition,
    expected_recovery_days: kind.days,
    ai_analysis: notes.join(" "),
    warning_signs: [
      ...(isLow ? [selfHarm + CALL_112] : []),
      ...kind.call112.map((sign) => sign + CALL_112),
      ...kind.hospital.map((sign) => sign + GO_TO_HOSPITAL),
      ...kind.callDoctor,
      "With diabetes: you cannot eat, your sugar is above 300, or below 70 (then take sugar first)",
    ],
    restrictions: kind.restrictions,
    milestones: kind.milestones.map(
      ([day, title, description]): RecoveryMilestone => ({ day, title, description }),
    ),
    medications: medications
      .filter(({ name }) => name.trim())
      .map(({ name }) => ({
        name: name.trim(),
        dosage: "As prescribed by your doctor",
        frequency: "",
        duration: "",
        instructions: "Take it as your discharge paper says. Ask before you stop it.",
        time_slots: [],
      })),
    diet_plan: {
      ...diet,
      meal_plan: `${diet.meal_plan} With diabetes, or heart, kidney or liver disease, the diet that your own doctor gave you comes first.`,
    },
    exercises: Object.entries(kind.exercises).map(
      ([id, start_day]): RecoveryExercise => ({ ...exercises[id as keyof typeof exercises], start_day }),
    ),
    wound_care: kind.wound,
  };
}
