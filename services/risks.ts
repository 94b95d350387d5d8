import { ask } from "@/platform/request";
import { keyOf, logged, useLoad } from "@/services/load";
import { useUserId } from "@/stores/auth";

const RISKS = "GET /api/health/command-centre/risks/:userId";

/** What the person's records warn of now. */
export function useRisks() {
  const userId = useUserId();
  return useLoad(keyOf(RISKS, { userId }), async () => {
    const answer = ask(RISKS, { userId: userId!, timeout: 120_000 });
    return (await logged("loading risk data", answer)).riskProfile;
  });
}
