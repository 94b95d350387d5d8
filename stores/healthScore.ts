import { create } from "zustand";
import type { HealthTier, UnlockedCapability } from "@/domain/healthScore";
import { ask } from "@/platform/request";
import { onUserChange } from "./auth";

const REUSE_FOR = 120_000;

const nothingKnown = {
  /** From 0 to 100; nothing until it was fetched. */
  score: null as number | null,
  tier: null as HealthTier | null,
  unlockedCapabilities: [] as UnlockedCapability[],
  loading: false,
  lastFetched: null as number | null,
};

interface HealthScoreState extends Readonly<typeof nothingKnown> {
  /** Asks the backend, unless it answered within two minutes. `anew`: the person may have earned points since. */
  fetchScore(userId: string, anew?: boolean): Promise<void>;
  /** An unknown score locks nothing: nobody is kept out because a request failed. */
  isCapabilityUnlocked(minScore: number): boolean;
  getScore(): number;
}

/** Only the answer to the latest question counts; a change of user makes it none. */
let question = 0;

/** The signed-in user's health score, for the gates and for home. */
export const useHealthScoreStore = create<HealthScoreState>((set, state) => ({
  ...nothingKnown,

  async fetchScore(userId, anew = false) {
    const now = Date.now();
    const { score, lastFetched } = state();
    if (!anew && score !== null && now - (lastFetched ?? 0) < REUSE_FOR) return;
    const own = ++question;
    set({ loading: true });
    const reply = await ask("GET /api/gamification/health-score/:userId", { userId }).catch((error) => {
      console.error("Error fetching health score:", error);
      return undefined;
    });
    if (own !== question) return;
    if (!reply) return set({ loading: false });
    const { tier, unlockedCapabilities, score: found } = reply.healthScore;
    set({ score: found, tier, unlockedCapabilities, loading: false, lastFetched: now });
  },

  isCapabilityUnlocked: (minScore) => (state().score ?? minScore) >= minScore,
  getScore: () => state().score ?? 0,
}));

onUserChange(() => {
  question++;
  useHealthScoreStore.setState(nothingKnown);
});
