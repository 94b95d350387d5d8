import type { NewDependent } from "@/domain/dependent";
import { commaList } from "./commaList";
import type { ProfileForm } from "./profileForm";
import type { Relation } from "./relations";

/** What the sheet asks of a new dependent; all but the insurance answer as typed. */
export const emptyDependent = {
  fullName: "",
  age: "",
  gender: "",
  phone: "",
  bloodGroup: "",
  conditions: "",
  allergies: "",
  medications: "",
  /** Nothing until it is answered. */
  sameInsurance: null as boolean | null,
  insuranceProvider: "",
  insurancePolicy: "",
};
export type DependentForm = typeof emptyDependent;

export const REQUIRED = {
  fullName: "Please enter a name",
  age: "Please enter the age",
  gender: "Please choose a gender",
  bloodGroup: "Please choose the blood group",
};

/** The required fields that are still empty, each with what to say beside it. */
export const missingIn = (form: DependentForm): Partial<typeof REQUIRED> =>
  Object.fromEntries(Object.entries(REQUIRED).filter(([name]) => !form[name as keyof typeof REQUIRED]));

/** `holder` is the profile of the person whose policy may cover the dependent. */
export function newDependent(
  relation: Relation,
  form: DependentForm,
  holder: Pick<ProfileForm, "insuranceProvider" | "insurancePolicy">,
): NewDependent {
  const insurance = { true: holder, false: form, null: undefined }[`${form.sameInsurance}`];
  return {
    relationship: relation.label,
    relationshipId: relation.id,
    fullName: form.fullName,
    age: form.age ? Number(form.age) : null,
    gender: form.gender,
    phone: form.phone || null,
    bloodGroup: form.bloodGroup,
    conditions: commaList(form.conditions),
    allergies: commaList(form.allergies),
    medications: commaList(form.medications),
    sameInsurance: form.sameInsurance,
    insuranceProvider: insurance?.insuranceProvider || null,
    insurancePolicy: insurance?.insurancePolicy || null,
  };
}
