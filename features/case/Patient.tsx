import { StyleSheet, View } from "react-native";
import type { CasePatientDetails } from "@/domain/emergency";
import { dial } from "@/platform/links";
import { space, type Tone } from "@/platform/theme";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Row } from "@/widgets/kit/Row";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { PhoneFact } from "./PhoneFact";

/** What the people who come must know of the patient. */
export function Patient({ details }: { details?: CasePatientDetails }) {
  if (!details) return null;
  const {
    name,
    phone,
    allergies = [],
    chronicConditions = [],
    medications = [],
    emergencyContacts = [],
  } = details;
  return (
    <Card title="👤 Patient Details">
      <Row icon={<Avatar name={name} />} title={name || "Unknown"} subtitle={aboutPatient(details)} />
      {phone ? <PhoneFact name="📞 Phone" phone={phone} /> : <Fact label="📞 Phone" value="N/A" />}
      <Known title="⚠️ Allergies" words={allergies} tone="emergency" />
      <Known title="🏥 Medical Conditions" words={chronicConditions} tone="action" />
      <Known title="💊 Medicines" words={medications} tone="care" />
      {emergencyContacts.length ? (
        <View>
          <Text kind="label">📱 Emergency Contacts</Text>
          {emergencyContacts.map(({ name, relationship, phone }) => (
            <Row
              key={phone + name}
              title={relationship ? `${name} (${relationship})` : name}
              onPress={() => dial(phone)}
              subtitle={phone}
              right="📞"
            />
          ))}
        </View>
      ) : null}
    </Card>
  );
}

const aboutPatient = ({ age, gender, bloodGroup }: CasePatientDetails) =>
  [age ? `${age} yrs` : "", gender, bloodGroup].filter(Boolean).join(" • ");

const Known = ({ title, words, tone }: { title: string; words: string[]; tone: Tone }) =>
  words.length ? (
    <View style={styles.known}>
      <Text kind="label">{title}</Text>
      <Tags words={words} tone={tone} />
    </View>
  ) : null;

const styles = StyleSheet.create({ known: { gap: space.s } });
