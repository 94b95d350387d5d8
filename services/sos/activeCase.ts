import { call, RequestError } from "@/platform/request";
import { keyOf, logged, useLoad } from "../load";

const OPEN_CASE = "GET /api/customer/active-case/:userId";

/** The open emergency, or nothing: some backends say so with an empty answer, others with a 404. */
export const checkActiveCase = (userId: string) =>
  logged(
    "checking active case",
    call(OPEN_CASE, { userId }).catch((error) => {
      if (error instanceof RequestError && error.kind === "missing") return undefined;
      throw error;
    }),
  );

const MINUTES = 60_000;

/** Whether what was heard then is recent enough to send nobody else: without a network, an old case may be over. */
const stillCounts = (heardAt: number) => Math.abs(Date.now() - heardAt) < 10 * MINUTES;

/** The emergency for which help is on its way already, for whatever could call for it once more. */
export function useActiveCase(userId: string | undefined) {
  const load = useLoad(keyOf(OPEN_CASE, { userId }), () => checkActiveCase(userId!), { poll: MINUTES });
  const seenCase = load.data ?? undefined;
  return {
    seenCase,
    /** Only a case that the backend has confirmed lately takes an SOS button's place. */
    confirmedCase: () => (stillCounts(load.answeredAt) ? seenCase : undefined),
    setCase: load.set,
    reloadCase: load.reload,
  };
}
