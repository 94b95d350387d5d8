/*
 * Carries a provider through the steps into the portal: kind, phone number, one-time code and,
 * where the number has no record, sign-up. The state starts from what was left unfinished and is
 * handed back to be kept. Checking the code comes before the lookup; a provider who is found is
 * signed in at once, and otherwise registering does it.
 */
import { useRef, useState } from "react";
import { showAlert } from "@/platform/alert";
import { call, detailOf, withReason } from "@/platform/request";
import { checkCode, sendCode } from "@/services/signIn/oneTimeCode";
import { useSteps } from "@/services/signIn/steps";
import { useKeepUnfinished, useUnfinished } from "@/services/signIn/unfinished";
import { type ProviderType, useProviderStore } from "@/stores/provider";
import { portalSession } from "@/stores/sessionEnd";
import { findProvider, PROVIDER_TYPES } from "./kinds";
import { emptyForm, type ProviderSignupForm, signUp } from "./signUp";

type Step = "type" | "phone" | "otp" | "signup";

const nothingYet = { type: PROVIDER_TYPES[0].id as ProviderType, phone: "", otp: "", resendAt: 0 };

const BEGUN = "provider_entry";
interface Begun {
  step: Step;
  entries: typeof nothingYet;
  form: ProviderSignupForm;
}

export type Entry = ReturnType<typeof useEntry>;

/** What the steps into the portal share. Whoever is signed in at its end is led on by the screen. */
export function useEntry() {
  const { signIn } = useProviderStore.getState();
  const start = useUnfinished<Begun>(BEGUN);
  const steps = useSteps<Step>(start.step ?? "type");
  const [entries, setEntries] = useState(start.entries ?? nothingYet);
  const [form, setForm] = useState(start.form ?? emptyForm);
  /** The number with the code that has opened its session: a code is good for once. */
  const verified = useRef("");
  const { step, busy, run, show } = steps;
  const { type, phone, otp } = entries;
  // Merged into the state as it is at that moment, so two changes made in one render both count.
  const set = (changes: Partial<typeof nothingYet>) => setEntries((before) => ({ ...before, ...changes }));

  // The code is blanked before the entries are kept, so a resumed entry starts without one.
  useKeepUnfinished(BEGUN, { step, entries: { ...entries, otp: "" }, form });

  const verify = async (signal: AbortSignal) => {
    const given = `${phone} ${otp}`;
    // If the lookup after the check fails, the next press comes with the same number and code.
    // Skipping the call then lets the lookup be tried again; another number or code makes another
    // string and is checked.
    if (verified.current === given) return;
    await portalSession.keepNext();
    const body = { phone, otp };
    await call("POST /api/auth/verify-otp", { query: { session: "provider" }, body, signal });
    // Set only once the call has succeeded, so a refused code is sent again.
    verified.current = given;
  };

  return {
    ...steps,
    ...entries,
    set,
    form,
    change: (changes: Partial<ProviderSignupForm>) => setForm((before) => ({ ...before, ...changes })),

    sendOtp: () => sendCode({ ...steps, phone, set }),

    verifyOtp: () =>
      checkCode({ ...steps, otp, set }, async (signal) => {
        await verify(signal);
        const provider = await findProvider(type, phone, signal);
        if (provider) signIn({ ...provider, type, phone });
        else show("signup");
      }),

    register() {
      if (busy) return;
      run(
        async (signal) => {
          const { id, user_id, message } = await signUp(type, phone, form, signal);
          // No record is fetched after signing up: what is stored is put together from the ids in
          // the answer and what was typed.
          signIn({ id, user_id, type, phone, name: form.name, kyc_status: "pending" });
          showAlert("Success", message);
        },
        (error) => showAlert("Error", detailOf(error, withReason("Registration failed", error))),
      );
    },
  };
}
