import { router } from "expo-router";
import { useState } from "react";
import { HOME } from "@/services/navigation";
import { useSteps } from "@/services/signIn/steps";
import { useKeepUnfinished, useUnfinished } from "@/services/signIn/unfinished";
import { useAuthStore } from "@/stores/auth";
import type { Company } from "./calls";
import { type CompanyForm, emptyCompany, emptyPatient, type PatientForm } from "./forms";
import { type SignIn, signedInUser } from "./signedInUser";

export type Step = "phone" | "otp" | "userType" | "signup" | "corporateSignup" | "corporateRoleSelect";

const nothingYet = {
  phone: "",
  otp: "",
  keepLoggedIn: true,
  resendAt: 0,
  /** Who the verified number belongs to. */
  userId: undefined as string | undefined,
  /** The company that they may enter instead of their own home. */
  company: undefined as Company | undefined,
};

const BEGUN = "login";
interface Begun {
  step: Step;
  entries: typeof nothingYet;
  patient: PatientForm;
  newCompany: CompanyForm;
}

export type Login = ReturnType<typeof useLogin>;

/** What the steps of the login share. All that was typed stays while a person moves between them. */
export function useLogin() {
  const { setUser, setRole } = useAuthStore.getState();
  const start = useUnfinished<Begun>(BEGUN);
  const steps = useSteps<Step>(start.step ?? "phone");
  const [entries, setEntries] = useState(start.entries ?? nothingYet);
  const [patient, setPatient] = useState(start.patient ?? emptyPatient);
  const [newCompany, setNewCompany] = useState(start.newCompany ?? emptyCompany);
  useKeepUnfinished(BEGUN, { step: steps.step, entries: { ...entries, otp: "" }, patient, newCompany });

  return {
    ...steps,
    ...entries,
    set: (changes: Partial<typeof nothingYet>) => setEntries((before) => ({ ...before, ...changes })),
    patient,
    setPatient: (changes: Partial<PatientForm>) => setPatient((before) => ({ ...before, ...changes })),
    newCompany,
    setNewCompany: (changes: Partial<CompanyForm>) => setNewCompany((before) => ({ ...before, ...changes })),

    /** Storing the user is not waited for: the next screen acts once the store has them. */
    enter(known: SignIn, userId = entries.userId) {
      setUser(signedInUser(known, { phone: entries.phone, userId }), entries.keepLoggedIn);
      setRole("customer");
      router.replace(known.by === "company" ? "/main/corporate/dashboard" : HOME);
      steps.leave();
    },
  };
}
