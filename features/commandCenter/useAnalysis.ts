import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

/** The last analysis of all that is known of the person, and the way to a new one. */
export function useAnalysis() {
  const userId = useUserId();
  const last = useAnswer(
    "GET /api/health/insights/:userId",
    { userId },
    { take: "insights", doing: "loading the last analysis" },
  );
  const work = useWork();
  const analyze = async () => {
    const { analysis } = await ask("POST /api/health/analyze-comprehensive/:userId", { userId: userId! });
    last.set(analysis);
    return analysis;
  };
  return { last, analyze, ...work };
}
