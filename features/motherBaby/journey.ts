/*
 * Works out what the screens need from a journey: its colours, its title and the period its
 * milestone is asked for by. Nothing here keeps state or changes the journey. The header colour
 * and the title can also be had before there is a journey.
 */
import type { Api } from "@/domain/api";
import type { JourneyPhase, MomBabyJourney } from "@/domain/motherBaby";

type Colors = readonly [string, string];

/** Behind what tells how far a journey is. */
const PHASE_GRADIENTS: Partial<Record<JourneyPhase, Colors>> = {
  first_trimester: ["#FCE4EC", "#F8BBD9"],
  second_trimester: ["#E8F5E9", "#C8E6C9"],
  third_trimester: ["#FFF3E0", "#FFE0B2"],
  newborn: ["#E3F2FD", "#BBDEFB"],
  infant_0_6: ["#F3E5F5", "#E1BEE7"],
  infant_6_12: ["#E8EAF6", "#C5CAE9"],
  toddler_1_2: ["#FFF8E1", "#FFECB3"],
  immediate_postpartum: ["#E8F5E9", "#C8E6C9"],
  recovery_phase: ["#E0F7FA", "#B2EBF2"],
};

/**
 * Gives undefined without a journey, without a phase, and for a phase that is not in the table, so
 * callers bring their own fallback.
 */
const gradientOf = (journey?: Pick<MomBabyJourney, "current_phase">) =>
  PHASE_GRADIENTS[journey?.current_phase ?? ""];

/**
 * Uses only the first colour of the pair. Its fallback equals that of `first_trimester`, while
 * `cardColors` falls back to greys.
 */
export const headerColor = (journey?: MomBabyJourney) => (gradientOf(journey) ?? ["#FCE4EC"])[0];

export const cardColors = (journey: MomBabyJourney): Colors => gradientOf(journey) ?? ["#F5F5F5", "#EEEEEE"];

type Period = Api["GET /api/mom-baby/milestones/:journeyType"]["query"];

/** What its milestone is asked for by. Month 0 is the first one; there is no week 0. */
export function periodOf({ current_week, current_month, current_phase }: MomBabyJourney): Period {
  // The first match wins: week 12 with month 3 asks for the week alone. Week 0 is falsy and goes
  // on to the month.
  if (current_week) return { week: current_week };
  // The type is tested because 0 must pass, while null and undefined must not.
  if (typeof current_month === "number") return { month: current_month };
  return current_phase ? { phase: current_phase } : {};
}

/**
 * A pregnancy is named after whoever shares it, the other types after the baby first and the
 * sharer second. With no journey at all it is "My Journey".
 */
export function journeyTitleOf(journey?: MomBabyJourney) {
  const { journey_type, baby_name, shared_by } = journey ?? {};
  if (journey_type === "pregnancy") return shared_by ? `${shared_by}'s Pregnancy` : "My Pregnancy";
  const whose = baby_name || shared_by;
  return whose ? `${whose}'s Journey` : "My Journey";
}
