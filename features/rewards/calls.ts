import type { PointsBalance, PointsTransaction } from "@/domain/rewards";
import { get, path, type Reply } from "@/platform/request";
import { logged } from "@/services/load";
import { rewardsAddress } from "@/services/rewards";

/** Balance and latest lines belong together: without one of them neither is shown. */
export const loadRewards = async (userId: string) => {
  const both = Promise.all([
    get<Reply<{ balance: PointsBalance }>>(rewardsAddress(path`balance/${userId}`)),
    get<Reply<{ transactions: PointsTransaction[] }>>(rewardsAddress(path`transactions/${userId}`), {
      query: { limit: 20 },
    }),
  ]);
  const [balance, history] = await logged("fetching rewards data", both);
  return {
    balance: balance?.success ? balance.balance : undefined,
    transactions: (history?.success && history.transactions) || [],
  };
};
