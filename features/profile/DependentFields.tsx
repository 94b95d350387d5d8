import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { digitsOf } from "@/domain/phone";
import { BLOOD_GROUPS, GENDERS } from "@/domain/profile";
import { color, radius, space } from "@/platform/theme";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { useReveal } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import type { DependentForm } from "./dependentForm";
import { InsuranceFields } from "./InsuranceFields";
import type { ProfileForm } from "./profileForm";
import type { Relation } from "./relations";

interface Props {
  relation: Relation;
  form: DependentForm;
  onChange: (changes: Partial<DependentForm>) => void;
  errors: Partial<Record<keyof DependentForm, string>>;
  /** How often a save was refused: each time leads back to what is required. */
  refusals: number;
  holder: ProfileForm;
}

const LISTS = [
  ["conditions", "Medical Conditions", "Diabetes, Asthma"],
  ["allergies", "Allergies", "Peanuts, Penicillin"],
  ["medications", "Current Medications", "Insulin, Inhaler"],
] as const;

/** The details of a new dependent. */
export function DependentFields({ relation, form, onChange, errors, refusals, holder }: Props) {
  const top = useRef<View>(null);
  const reveal = useReveal();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another refusal counts
  useEffect(() => {
    if (refusals) reveal(top.current);
  }, [refusals]);

  return (
    <>
      <View ref={top} style={styles.relation}>
        <Text>
          {relation.icon} Adding {relation.label}
        </Text>
      </View>
      <Field
        label="Full Name"
        required
        placeholder="Enter full name"
        value={form.fullName}
        onChange={(fullName) => onChange({ fullName })}
        error={errors.fullName}
        autoComplete="off"
        autoCapitalize="words"
      />
      <Field
        label="Age"
        required
        placeholder="Enter age"
        value={form.age}
        onChange={(text) => onChange({ age: digitsOf(text).slice(0, 3) })}
        error={errors.age}
        inputMode="numeric"
      />
      <Chips
        label="Gender"
        required
        options={GENDERS}
        value={form.gender}
        onChange={(gender) => onChange({ gender })}
        error={errors.gender}
      />
      <PhoneField
        label="Phone Number (Optional)"
        placeholder="10-digit phone number"
        value={form.phone}
        onChange={(phone) => onChange({ phone })}
      />
      <Chips
        label="Blood Group"
        required
        options={BLOOD_GROUPS}
        value={form.bloodGroup}
        onChange={(bloodGroup) => onChange({ bloodGroup })}
        error={errors.bloodGroup}
      />
      {LISTS.map(([name, label, examples]) => (
        <Field
          key={name}
          label={label}
          placeholder={`e.g., ${examples} (comma separated)`}
          value={form[name]}
          onChange={(text) => onChange({ [name]: text })}
          multiline
          numberOfLines={2}
        />
      ))}
      <InsuranceFields form={form} onChange={onChange} holder={holder} />
    </>
  );
}

const styles = StyleSheet.create({
  relation: {
    alignSelf: "flex-start",
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
});
