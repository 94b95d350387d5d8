import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { digitsOf, typedPhone } from "@/domain/phone";
import { color } from "@/platform/theme";
import { Field } from "@/widgets/kit/Field";
import type { ProfileForm } from "./profileForm";
import type { ProfileDraft } from "./useProfileForm";

type FieldProps = Omit<ComponentProps<typeof Field>, "onChange"> & {
  /** What is kept of a typed or pasted text. */
  keep?: (text: string) => string;
};

const other = { autoComplete: "off" } as const;
const place = { ...other, autoCapitalize: "words" } as const;

/** Long lists can be read whole. */
const list = { multiline: true, numberOfLines: 2 } as const;

const FIELDS = {
  fullName: {
    label: "Full Name",
    required: true,
    placeholder: "Enter your full name",
    autoComplete: "name",
    autoCapitalize: "words",
  },
  age: {
    label: "Age",
    required: true,
    placeholder: "Enter your age",
    inputMode: "numeric",
    keep: (text) => digitsOf(text).slice(0, 3),
  },
  address: {
    label: "Address Details",
    placeholder: "Building, Street, Landmark",
    multiline: true,
    maxLength: 500,
  },
  city: { label: "City", required: true, placeholder: "City", ...place },
  state: { label: "State", required: true, placeholder: "State", ...place },
  pincode: {
    label: "Pincode",
    required: true,
    placeholder: "6-digit pincode",
    inputMode: "numeric",
    keep: (text) => digitsOf(text).slice(0, 6),
  },
  conditions: {
    label: "Known Medical Conditions",
    placeholder: "e.g., Diabetes, Hypertension (comma separated)",
    ...list,
  },
  allergies: { label: "Allergies", placeholder: "e.g., Penicillin, Pollen (comma separated)", ...list },
  medications: {
    label: "Current Medications",
    placeholder: "e.g., Aspirin, Metformin (comma separated)",
    ...list,
  },
  disability: { label: "Disability (if any)", placeholder: "Enter any disability" },
  contactName: { label: "Contact Name", placeholder: "Enter contact name", ...place },
  contactRelation: { label: "Relationship", placeholder: "e.g., Spouse, Parent, Sibling", ...other },
  contactPhone: {
    label: "Phone Number",
    placeholder: "10-digit phone number",
    inputMode: "tel",
    keep: typedPhone,
    ...other,
  },
  preferredHospital: { label: "Preferred Hospital", placeholder: "Enter hospital name", ...other },
  insuranceProvider: {
    label: "Insurance Provider (Optional)",
    placeholder: "e.g., Star Health, New India Assurance",
    ...other,
  },
  insurancePolicy: {
    label: "Insurance Policy Number (Optional)",
    placeholder: "Enter policy number",
    autoCapitalize: "characters",
    ...other,
  },
} satisfies Partial<Record<keyof ProfileForm, FieldProps>>;

interface Props {
  name: keyof typeof FIELDS;
  draft: ProfileDraft;
  error?: string;
  hint?: string;
  /** Green while it holds something, as what a chosen place has filled in. */
  showsFilled?: boolean;
}

/** One text of the profile form. */
export function ProfileField({ name, draft, hint, showsFilled, ...own }: Props) {
  const { keep = (text: string) => text, ...field }: FieldProps = FIELDS[name];
  const value = draft.form[name];
  const { ref, error = own.error } = draft.check.at(name);
  return (
    <Field
      {...field}
      ref={ref}
      value={value}
      onChange={(text) => draft.change({ [name]: keep(text) })}
      error={error}
      hint={hint}
      style={showsFilled && value && !error ? styles.filled : undefined}
    />
  );
}

const styles = StyleSheet.create({
  filled: { borderColor: color.good, backgroundColor: color.goodTint },
});
