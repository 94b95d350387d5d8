import { StyleSheet, View } from "react-native";
import { type BLOOD_GROUPS, GENDERS } from "@/domain/profile";
import { color, fontSize, radius, space } from "@/platform/theme";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressAutocomplete } from "@/widgets/places/AddressAutocomplete";
import { EmergencyContactFields } from "./EmergencyContactFields";
import { PageLink, StepCard } from "./StepCard";
import { patientFaults, signUpPatient } from "./signUp";
import { parseSmartDate } from "./smartDate";
import type { Login } from "./useLogin";

const bloodGroups: (typeof BLOOD_GROUPS)[number][] = ["A+", "A-", "B+", "B-", "AB+", "AB-", "O+", "O-"];

/** The form of a new patient. */
export function PatientSignUpStep({ login }: { login: Login }) {
  const { patient, setPatient } = login;
  const check = useCheck(patientFaults(patient));
  const agreed = patient.acceptsTerms && patient.acceptsPrivacy;
  const complete = () => check.passes() && signUpPatient(login);

  return (
    <StepCard
      title="Complete Your Profile"
      subtitle="Just a few details to get started"
      onBack={() => login.show("userType")}
      main={{ title: "Complete Sign Up", onPress: complete, busy: login.busy }}
    >
      <Field
        {...check.at("fullName")}
        label="Full Name"
        required
        placeholder="Enter your full name"
        value={patient.fullName}
        onChange={(fullName) => setPatient({ fullName })}
        autoComplete="name"
        autoCapitalize="words"
      />
      <Chips
        {...check.at("gender")}
        label="Gender"
        required
        options={GENDERS}
        value={patient.gender}
        onChange={(gender) => setPatient({ gender })}
      />
      <Field
        label="Date of Birth"
        placeholder="Enter in any format (e.g., 110892, 11 Aug 92)"
        value={patient.dateOfBirth}
        onChange={(dateOfBirth) => setPatient({ dateOfBirth })}
        onBlur={() => setPatient({ dateOfBirth: parseSmartDate(patient.dateOfBirth) })}
        style={patient.dateOfBirth ? undefined : styles.longPlaceholder}
        // Always one line: what is below must not move under the finger that leaves the field for it.
        hint={patient.dateOfBirth.includes("/") ? `Parsed: ${patient.dateOfBirth}` : "Day, month and year"}
      />
      <Chips
        label="Blood Group"
        options={bloodGroups}
        value={patient.bloodGroup}
        onChange={(bloodGroup) => setPatient({ bloodGroup })}
      />
      <AddressAutocomplete
        label="Address (Optional)"
        placeholder="Search for your address..."
        initialAddress={patient.address}
        onAddressSelect={setPatient}
      />
      {patient.city || patient.state || patient.pincode ? (
        <View style={styles.places}>
          <Place name="City" value={patient.city} />
          <Place name="State" value={patient.state} />
          <Place name="Pincode" value={patient.pincode} />
        </View>
      ) : null}
      <EmergencyContactFields patient={patient} onChange={setPatient} />
      <View style={styles.group}>
        <Text kind="heading">Legal Agreements *</Text>
        <Text kind="small">Please review and accept the following to continue:</Text>
        <Tick
          {...check.at("terms")}
          label="I have read and agree to the Terms of Service"
          value={patient.acceptsTerms}
          onChange={(acceptsTerms) => setPatient({ acceptsTerms })}
        >
          <Text kind="small">
            I have read and agree to the <PageLink page="terms-of-service">Terms of Service</PageLink>
          </Text>
        </Tick>
        <Tick
          {...check.at("privacy")}
          label="I have read and agree to the Privacy Policy"
          value={patient.acceptsPrivacy}
          onChange={(acceptsPrivacy) => setPatient({ acceptsPrivacy })}
        >
          <Text kind="small">
            I have read and agree to the <PageLink page="privacy-policy">Privacy Policy</PageLink>
          </Text>
        </Tick>
        <Text kind="small" tone={agreed ? "good" : "care"}>
          {agreed ? "✓ Both agreements accepted" : "* Both agreements must be accepted to create an account"}
        </Text>
      </View>
    </StepCard>
  );
}

/** A part of the chosen address. */
const Place = ({ name, value }: { name: string; value: string }) =>
  value ? (
    <View style={styles.place}>
      <Text kind="tiny" tone="dim">
        {name}
      </Text>
      <Text kind="label">{value}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  group: { gap: space.s },
  longPlaceholder: { fontSize: fontSize.tiny, paddingHorizontal: space.m },
  places: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  place: {
    flexGrow: 1,
    flexBasis: "40%",
    minWidth: 100,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
});
