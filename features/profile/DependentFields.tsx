import { StyleSheet, View } from "react-native";
import { digitsOf } from "@/domain/phone";
import { BLOOD_GROUPS, GENDERS } from "@/domain/profile";
import { color, radius, space } from "@/platform/theme";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { Text } from "@/widgets/kit/Text";
import type { Check } from "@/widgets/kit/useCheck";
import type { DependentForm, REQUIRED } from "./dependentForm";
import { InsuranceFields } from "./InsuranceFields";
import type { ProfileForm } from "./profileForm";
import type { Relation } from "./relations";

interface Props {
  relation: Relation;
  form: DependentForm;
  onChange: (changes: Partial<DependentForm>) => void;
  check: Check<keyof typeof REQUIRED>;
  holder: ProfileForm;
}

const LISTS = [
  ["conditions", "Medical Conditions", "Diabetes, Asthma"],
  ["allergies", "Allergies", "Peanuts, Penicillin"],
  ["medications", "Current Medications", "Insulin, Inhaler"],
] as const;

/** The details of a new dependent. */
export function DependentFields({ relation, form, onChange, check, holder }: Props) {
  return (
    <>
      <View style={styles.relation}>
        <Text>
          {relation.icon} Adding {relation.label}
        </Text>
      </View>
      <Field
        {...check.at("fullName")}
        label="Full Name"
        required
        placeholder="Enter full name"
        value={form.fullName}
        onChange={(fullName) => onChange({ fullName })}
        autoComplete="off"
        autoCapitalize="words"
      />
      <Field
        {...check.at("age")}
        label="Age"
        required
        placeholder="Enter age"
        value={form.age}
        onChange={(text) => onChange({ age: digitsOf(text).slice(0, 3) })}
        inputMode="numeric"
      />
      <Chips
        {...check.at("gender")}
        label="Gender"
        required
        options={GENDERS}
        value={form.gender}
        onChange={(gender) => onChange({ gender })}
      />
      <PhoneField
        label="Phone Number (Optional)"
        placeholder="10-digit phone number"
        value={form.phone}
        onChange={(phone) => onChange({ phone })}
      />
      <Chips
        {...check.at("bloodGroup")}
        label="Blood Group"
        required
        options={BLOOD_GROUPS}
        value={form.bloodGroup}
        onChange={(bloodGroup) => onChange({ bloodGroup })}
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
