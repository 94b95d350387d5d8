import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Chips } from "../kit/Chips";
import { Field } from "../kit/Field";
import type { Option } from "../kit/option";
import { PhoneField } from "../kit/PhoneField";
import type { Check } from "../kit/useCheck";

/** A patient, as typed into a form. */
interface Patient<Gender extends string> {
  patientName: string;
  patientPhone: string;
  patientAge: string;
  patientGender: Gender | "";
}

interface Props<Gender extends string> {
  patient: Patient<Gender>;
  change: (changes: Partial<Patient<Gender>>) => void;
  genders: readonly Option<Gender>[];
  /** Whether the age bears a red mark. */
  isAgeMarked?: boolean;
  namePlaceholder: string;
  /** Where the name and the phone number must be there. */
  check?: Check<"name" | "phone">;
}

/** Who is to be treated: name, phone number, age and gender. */
export const PatientFields = <Gender extends string>({
  patient,
  change,
  genders,
  isAgeMarked,
  namePlaceholder,
  check,
}: Props<Gender>) => (
  <>
    <Field
      {...check?.at("name")}
      required
      label="Full Name"
      placeholder={namePlaceholder}
      autoCapitalize="words"
      autoComplete="off"
      value={patient.patientName}
      onChange={(patientName) => change({ patientName })}
    />
    <PhoneField
      {...check?.at("phone")}
      required
      label="Phone Number"
      placeholder="Enter phone number"
      value={patient.patientPhone}
      onChange={(patientPhone) => change({ patientPhone })}
    />
    <View style={styles.line}>
      <View style={styles.age}>
        <Field
          required={isAgeMarked}
          label="Age"
          placeholder="Age"
          inputMode="numeric"
          value={patient.patientAge}
          onChange={(patientAge) => change({ patientAge })}
        />
      </View>
      <View style={styles.gender}>
        <Chips
          label="Gender"
          options={genders}
          value={patient.patientGender || undefined}
          onChange={(patientGender) => change({ patientGender })}
        />
      </View>
    </View>
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", columnGap: space.l, rowGap: space.m },
  age: { width: 76 },
  gender: { flex: 1, minWidth: 150 },
});
