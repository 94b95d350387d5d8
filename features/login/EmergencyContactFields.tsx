/*
 * Lets a patient enter an emergency contact by hand or take one from the phone's contacts. Both
 * ways end in the same onChange, and the values shown come back through the patient prop, so the
 * caller owns the data and nothing is stored here. The hint under the number is worked out from
 * those values at each render and so treats typed and picked contacts alike.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { Text } from "@/widgets/kit/Text";
import { chooseContact } from "./contact";
import type { PatientForm } from "./forms";

interface Props {
  patient: PatientForm;
  /**
   * Receives just the fields that changed: one key while someone types, two after a pick. The
   * receiver has to merge them into the form, since replacing it would drop the rest.
   */
  onChange: (changes: Partial<PatientForm>) => void;
}

/**
 * The tick in the hint needs a name and exactly ten digits. "9876543210" counts as whole; "98765
 * 43210" and "+919876543210" do not, which is why +91 stands outside the value, as the field's
 * prefix. With ten digits but no name, the hint stays at the general sentence. It only informs: an
 * incomplete number is still passed on to the caller.
 */
export function EmergencyContactFields({ patient, onChange }: Props) {
  const { emergencyContactName: name, emergencyContactPhone: phone } = patient;
  // Nobody can be told of an emergency at half a number.
  const whole = /^\d{10}$/.test(phone);

  const pick = async () => {
    const contact = await chooseContact();
    // Without a contact, what was typed before stays. Name and number go out in one call, so the
    // form does not hold the new name beside the old number in between.
    if (contact) onChange({ emergencyContactName: contact.name, emergencyContactPhone: contact.phone });
  };

  return (
    <View style={styles.group}>
      <View style={styles.top}>
        <Text kind="label">Emergency Contact</Text>
        <Button kind="plain" title="📱 Select from Contacts" onPress={pick} style={styles.pick} />
      </View>
      <Field
        label="Contact Name"
        hideLabel
        placeholder="Contact Name"
        value={name}
        onChange={(emergencyContactName) => onChange({ emergencyContactName })}
        autoComplete="off"
        autoCapitalize="words"
      />
      <PhoneField
        label="Phone Number"
        hideLabel
        prefix="+91"
        placeholder="Phone Number"
        value={phone}
        onChange={(emergencyContactPhone) => onChange({ emergencyContactPhone })}
        hint={name && whole ? `✓ ${name} (${phone})` : "A phone number has ten digits."}
      />
    </View>
  );
}

/**
 * The row may wrap and the button may shrink, so its long title still fits on a narrow screen. The
 * negative margin takes space.s off above and below the button, which keeps it from stretching the
 * label's row.
 */
const styles = StyleSheet.create({
  group: { gap: space.s },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", flexWrap: "wrap" },
  pick: { flexShrink: 1, marginVertical: -space.s },
});
