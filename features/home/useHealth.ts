import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { useHealthScoreStore } from "@/stores/healthScore";

/** The health score: nothing while it is awaited, `null` when it could not be had. */
export function useHealth(userId: string | undefined) {
  const { score, tier, fetchScore } = useHealthScoreStore();
  const [answered, setAnswered] = useState(false);

  useFocusEffect(
    useCallback(() => {
      // Whoever returns to home may have earned points since.
      if (userId) fetchScore(userId, true).then(() => setAnswered(true));
    }, [userId, fetchScore]),
  );

  if (score !== null) return { score, tier };
  return answered ? null : undefined;
}
