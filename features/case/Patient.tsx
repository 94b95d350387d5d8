import { StyleSheet, View } from "react-native";
import type { CasePatientDetails } from "@/domain/emergency";
import { dial } from "@/platform/links";
import { space } from "@/platform/theme";
import { Avatar } from "@/widgets/kit/Avatar";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { PhoneFact } from "./PhoneFact";

/** What the people who come must know of the patient. */
export function Patient({ details }: { details?: CasePatientDetails }) {
  if (!details) return null;
  const { name, phone, allergies = [], chronicConditions = [], emergencyContacts = [] } = details;
  return (
    <Card title="👤 Patient Details">
      <Row icon={<Avatar name={name} />} title={name || "Unknown"} subtitle={aboutPatient(details)} />
      {phone ? <PhoneFact name="📞 Phone" phone={phone} /> : <Fact name="📞 Phone" value="N/A" />}
      <Tags title="⚠️ Allergies" tags={allergies} tone="emergency" />
      <Tags title="🏥 Medical Conditions" tags={chronicConditions} tone="action" />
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

const Tags = ({ title, tags, tone }: { title: string; tags: string[]; tone: "emergency" | "action" }) =>
  tags.length ? (
    <View style={styles.group}>
      <Text kind="label">{title}</Text>
      <View style={styles.tags}>
        {tags.map((tag) => (
          <Badge key={tag} text={tag} tone={tone} />
        ))}
      </View>
    </View>
  ) : null;

const styles = StyleSheet.create({
  group: { gap: space.s },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
});
