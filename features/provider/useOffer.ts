import { useState } from "react";
import { amountIn, wholeNumberIn } from "@/domain/number";
import type { ConsultantOffer, WellnessConsultant } from "@/domain/provider";
import { showAlert } from "@/platform/alert";
import { ask, call } from "@/platform/request";
import { useWork } from "@/services/work";
import type { Portal } from "./usePortal";

/** What a session costs and lasts where nothing else is said. */
export const USUAL = {
  video_session_fee: 1000,
  chat_session_fee: 500,
  in_person_fee: 1500,
  session_duration: 45,
};

type Profile = Omit<ConsultantOffer, "service_types"> & { bio: string };
type Form = Record<keyof Profile, string>;

const storedProfile = (consultant: WellnessConsultant): Profile => ({
  video_session_fee: consultant.video_session_fee || USUAL.video_session_fee,
  chat_session_fee: consultant.chat_session_fee || USUAL.chat_session_fee,
  in_person_fee: consultant.in_person_fee || USUAL.in_person_fee,
  session_duration: consultant.session_duration || USUAL.session_duration,
  bio: consultant.bio ?? "",
});

const profileIn = (form: Form): Profile => ({
  video_session_fee: amountIn(form.video_session_fee) || USUAL.video_session_fee,
  chat_session_fee: amountIn(form.chat_session_fee) || USUAL.chat_session_fee,
  in_person_fee: amountIn(form.in_person_fee) || USUAL.in_person_fee,
  session_duration: wholeNumberIn(form.session_duration) || USUAL.session_duration,
  bio: form.bio,
});

export type Offer = ReturnType<typeof useOffer>;

/**
 * What a consultant changes of their own record. What was typed or chosen stays until it is saved, and each of the two
 * saves leaves the other part as it is stored.
 */
export function useOffer(consultant: WellnessConsultant, { providerUserId, refresh }: Portal) {
  const [typed, setTyped] = useState<Partial<Form>>({});
  const [chosen, setChosen] = useState<readonly string[]>();
  const { busy, send } = useWork();
  const formOf = (now: WellnessConsultant) => ({ ...texts(storedProfile(now)), ...typed });
  const form = formOf(consultant);
  const services = chosen ?? consultant.service_types ?? [];

  const save = (offerOf: (now: WellnessConsultant) => ConsultantOffer & { bio: string }, saved: () => void) =>
    send(
      async () => {
        // Another device may have changed the other part since this one has looked.
        const now = await call("GET /api/wellness/portal/consultant/:providerUserId", { providerUserId });
        const body = offerOf(now.consultant);
        await ask("PUT /api/wellness/portal/consultant/:providerUserId", { providerUserId, body });
        showAlert("Success", "Profile updated successfully!");
        // What was typed stands until it comes back as what is stored.
        refresh().then(saved);
      },
      "Update failed",
      "Error updating profile:",
    );

  return {
    busy,
    form,
    /** What the form comes to when it is saved. */
    read: profileIn(form),
    change: (changes: Partial<Form>) => setTyped((before) => ({ ...before, ...changes })),
    saveProfile: () =>
      save(
        (now) => ({ ...profileIn(formOf(now)), service_types: now.service_types ?? [] }),
        () => setTyped({}),
      ),

    services,
    toggleService: (name: string) =>
      setChosen(services.includes(name) ? services.filter((other) => other !== name) : [...services, name]),
    saveServices: () =>
      save(
        (now) => ({ ...storedProfile(now), service_types: services }),
        () => setChosen(undefined),
      ),
  };
}

const texts = (profile: Profile) =>
  Object.fromEntries(Object.entries(profile).map(([name, value]) => [name, String(value)])) as Form;
