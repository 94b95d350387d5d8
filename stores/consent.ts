import { create } from "zustand";
import { storage } from "@/platform/storage";
import { onUserChange, signedInId } from "./auth";

/** Without these nobody could be helped in an emergency: always on. */
const ESSENTIAL = { locationTracking: true, healthDataCollection: true, emergencyDataSharing: true };

const STARTING = {
  ...ESSENTIAL,
  analyticsTracking: false,
  personalizedRecommendations: true,
  pushNotifications: true,
  emailNotifications: false,
  smsNotifications: true,
  promotionalMessages: false,
  shareWithHealthcareProviders: true,
  shareWithInsurance: false,
  shareForResearch: false,
};

export type ConsentKey = keyof typeof STARTING;
type Consents = Record<ConsentKey, boolean>;

export interface ConsentState extends Readonly<Consents> {
  /** ISO time of the last change. */
  readonly lastUpdated: string | null;
}

interface ConsentStore {
  consents: ConsentState;
  updateConsent(key: ConsentKey, value: boolean): void;
  acceptAllConsents(): void;
  /** Leaves alone how people are reached, and who treats them. */
  rejectOptionalConsents(): void;
}

const nothingChanged: ConsentState = { ...STARTING, lastUpdated: null };
const all = Object.fromEntries(Object.keys(STARTING).map((key) => [key, true])) as Consents;

export const isEssential = (key: ConsentKey) => key in ESSENTIAL;

const keyOf = (userId: string) => `consents ${userId}`;

/** Also after signing out: they last as long as the account on this device. */
const keep = (consents: ConsentState) => {
  const userId = signedInId();
  if (!userId) return;
  storage
    .set(keyOf(userId), JSON.stringify(consents))
    .catch((error) => console.error("Error saving consents:", error));
};

/** What the person allows on this device. */
export const useConsentStore = create<ConsentStore>((set, get) => {
  const change = (changes: Partial<Consents>) => {
    set(({ consents }) => ({ consents: { ...consents, ...changes, lastUpdated: new Date().toISOString() } }));
    keep(get().consents);
  };
  return {
    consents: nothingChanged,
    updateConsent(key, value) {
      if (isEssential(key) && !value) console.warn(`Cannot disable essential consent: ${key}`);
      else change({ [key]: value });
    },
    acceptAllConsents: () => change(all),
    rejectOptionalConsents: () =>
      change({
        ...ESSENTIAL,
        analyticsTracking: false,
        personalizedRecommendations: false,
        promotionalMessages: false,
        shareWithInsurance: false,
        shareForResearch: false,
      }),
  };
});

/** Nobody is shown another person's choices as their own. */
const showThoseOf = async (userId: string | undefined) => {
  useConsentStore.setState({ consents: nothingChanged });
  if (!userId) return;
  try {
    const kept = await storage.get(keyOf(userId));
    // What was chosen in the meantime is newer.
    const untouched = useConsentStore.getState().consents === nothingChanged;
    if (kept && untouched && signedInId() === userId)
      useConsentStore.setState({ consents: { ...nothingChanged, ...JSON.parse(kept) } });
  } catch (error) {
    console.error("Error loading consents:", error);
  }
};
onUserChange(showThoseOf);
showThoseOf(signedInId());
