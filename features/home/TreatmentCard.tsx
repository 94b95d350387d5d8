import { StyleSheet, View } from "react-native";
import type { HospitalAdmission } from "@/domain/admission";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

const counted = (count: number, word: string) => `${count} ${word}${count > 1 ? "s" : ""}`;

export function TreatmentCard({ stay, onPress }: { stay: HospitalAdmission; onPress: () => void }) {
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
      <View style={styles.row}>
        <Glyph icon="🏥" tint={color.actionTint} />
        <View style={styles.words}>
          <Text kind="strong">Ongoing Treatment</Text>
          <Text kind="small" tone="dim">
            {admission?.chief_complaint || "Hospital Admission"}
          </Text>
          {admission?.bed_number ? (
            <Text kind="small" tone="dim">
              {`Bed: ${admission.bed_number} (${admission.ward_type || "General"})`}
            </Text>
          ) : null}
        </View>
        <Text kind="heading" role="none" tone="action">
          →
        </Text>
      </View>
      {facts.length ? (
        <View style={styles.facts}>
          {facts.map((fact) => (
            <Badge key={fact} text={fact} />
          ))}
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.m },
  hospital: { flexShrink: 1 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.m },
  words: { flex: 1, minWidth: 100 },
  facts: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
});
