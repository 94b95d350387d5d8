import { StyleSheet, View } from "react-native";
import type { ActiveAdmission } from "@/domain/hospital";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";

const counted = (count: number, word: string) => `${count} ${word}${count > 1 ? "s" : ""}`;

export function TreatmentCard({ stay, onPress }: { stay: ActiveAdmission; onPress: () => void }) {
  const { admission, hospital, doctors = [], medications = [], recent_updates = [] } = stay;
  const facts = [
    doctors.length ? `👨‍⚕️ Dr. ${doctors[0]?.name?.trim().split(/\s+/)[0] ?? ""}` : "",
    medications.length ? `💊 ${counted(medications.length, "Medication")}` : "",
    recent_updates.length ? `📋 ${counted(recent_updates.length, "Update")}` : "",
  ].filter(Boolean);
  return (
    <Card edge={color.action} onPress={onPress}>
      <View style={styles.top}>
        <Badge tone="action" text={admission?.case_type === "emergency" ? "EMERGENCY" : "IN TREATMENT"} />
        <Text kind="small" tone="dim" numberOfLines={1} style={styles.hospital}>
          {hospital?.name || "Hospital"}
        </Text>
      </View>
      <Row
        icon="🏥"
        tint={color.actionTint}
        title="Ongoing Treatment"
        subtitle={[
          admission?.chief_complaint || "Hospital Admission",
          admission?.bed_number && `Bed: ${admission.bed_number} (${admission.ward_type || "General"})`,
        ]
          .filter(Boolean)
          .join("\n")}
        right={<Arrow />}
      />
      {facts.length ? <Tags words={facts} /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.m },
  hospital: { flexShrink: 1 },
});
