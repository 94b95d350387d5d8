import { create } from "zustand";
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

/** What the person allows, for as long as the app runs. */
export const useConsentStore = create<ConsentStore>((set) => {
  const change = (changes: Partial<Consents>) =>
    set(({ consents }) => ({
      consents: { ...consents, ...changes, lastUpdated: new Date().toISOString() },
    }));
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

let person = signedInId();

/** Nobody is shown another person's choices as their own. */
onUserChange((userId) => {
  if (!userId || userId === person) return;
  if (person) useConsentStore.setState({ consents: nothingChanged });
  person = userId;
});
