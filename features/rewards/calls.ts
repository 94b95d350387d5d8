import { ask } from "@/platform/request";
import { logged } from "@/services/load";

/** Balance and latest lines belong together: without one of them neither is shown. */
export const loadRewards = async (userId: string) => {
  const both = Promise.all([
    ask("GET /api/rewards/balance/:userId", { userId }),
    ask("GET /api/rewards/transactions/:userId", { userId, query: { limit: 20 } }),
  ]);
  const [{ balance }, { transactions }] = await logged("fetching rewards data", both);
  return { balance, transactions };
};
