import { create } from "zustand";
import type { RetreatCenter, WellnessConsultant } from "@/domain/provider";
import { onStoredElsewhere } from "@/platform/otherTabs";
import { storage } from "@/platform/storage";
import { portalSession } from "./sessionEnd";

export type ProviderType = "retreat_center" | "mental_health_consultant";

/** Who is signed in at the provider portal: their record as it last came, and how they signed in. */
export interface ProviderSession extends Partial<WellnessConsultant & RetreatCenter> {
  type: ProviderType;
  phone: string;
  /** The account, as every path of the portal names it. */
  user_id: string;
}

interface ProviderStore {
  /** `undefined` until the device has been asked. */
  provider: ProviderSession | null | undefined;
  /** `trouble` begins what the console says of a stored session that cannot be read. */
  load(trouble: string): Promise<void>;
  signIn(session: ProviderSession): Promise<void>;
  /** The record as the backend has it now. Whoever has signed out meanwhile stays signed out. */
  update(record: WellnessConsultant | RetreatCenter): Promise<void>;
  signOut(): Promise<void>;
  /** For a session that the backend does not know any more. */
  forget(): Promise<void>;
}

export const PROVIDER_KEY = "wellness_provider";

const read = (text: string | null): ProviderSession | null => {
  const session = text && JSON.parse(text);
  return session?.user_id ? session : null;
};

const keep = (session: ProviderSession) =>
  storage.set(PROVIDER_KEY, JSON.stringify(session)).catch((error) => {
    // A full storage keeps nobody out; the sign-in then lasts for this run.
    console.error("Error saving provider:", error);
  });

export const useProviderStore = create<ProviderStore>((set, get) => ({
  provider: undefined,

  async load(trouble) {
    if (get().provider !== undefined) return;
    let provider: ProviderSession | null = null;
    try {
      provider = read(await storage.get(PROVIDER_KEY));
    } catch (error) {
      console.error(trouble, error);
    }
    if (get().provider === undefined) set({ provider });
  },

  async signIn(provider) {
    set({ provider });
    await keep(provider);
  },

  async update(record) {
    const { provider } = get();
    if (provider?.user_id !== record.user_id) return;
    const updated = { ...provider, ...record };
    set({ provider: updated });
    await keep(updated);
  },

  async signOut() {
    await portalSession.leave();
    await get().forget();
  },

  async forget() {
    set({ provider: null });
    await storage.remove(PROVIDER_KEY).catch((error) => console.error("Error during logout:", error));
  },
}));

// All tabs have one session, and another one's data would be refused.
onStoredElsewhere(PROVIDER_KEY, (text) => useProviderStore.setState({ provider: read(text) }));
