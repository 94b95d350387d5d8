import { useState } from "react";
import type { CheckInFeedback, RecoveryCheckIn, RecoveryPlan } from "@/domain/recovery";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

type Answers = Omit<RecoveryCheckIn, "plan_id" | "user_id">;

const usual: Answers = {
  pain_level: 3,
  sleep_quality: 7,
  sleep_hours: 7,
  energy_level: 5,
  medication_adherence: 100,
  mobility_level: 5,
  exercise_done: false,
  exercise_minutes: 0,
  walking_minutes: 0,
  wound_status: "healing_well",
  diet_followed: true,
  water_glasses: 6,
  appetite_level: 5,
  mood_rating: 7,
  anxiety_level: 2,
  notes: "",
  warning_signs_present: [],
};

/** How somebody feels today. The answers stay as long as the screen does. */
export function useCheckIn(plan: RecoveryPlan | undefined, reloadPlan: () => void) {
  const userId = useUserId();
  const [answers, setAnswers] = useState(usual);
  const [isOpen, setOpen] = useState(false);
  const [feedback, setFeedback] = useState<CheckInFeedback>();
  const { busy, send } = useWork();
  const change = (changes: Partial<Answers>) => setAnswers((now) => ({ ...now, ...changes }));

  return {
    answers,
    change,
    isOpen,
    open: () => {
      setFeedback(undefined);
      setOpen(true);
    },
    close: () => setOpen(false),
    feedback,
    busy,
    toggleWarningSign: (sign: string) => {
      const { warning_signs_present: present } = answers;
      const others = present.filter((one) => one !== sign);
      change({ warning_signs_present: present.includes(sign) ? others : [...present, sign] });
    },
    submitCheckIn: () => {
      if (!plan || !userId) return;
      send(
        async () => {
          const body = { plan_id: plan.id, user_id: userId, ...answers };
          const { check_in } = await ask("POST /api/post-discharge/check-in", { body });
          setFeedback(check_in);
          reloadPlan();
        },
        "Failed to submit check-in",
        "Error submitting check-in:",
      );
    },
  };
}

export type CheckIn = ReturnType<typeof useCheckIn>;
