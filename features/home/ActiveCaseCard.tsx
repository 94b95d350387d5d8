import { StyleSheet, View } from "react-native";
import { statusWords } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { caseNumber, timeSince } from "./caseCard";

export function ActiveCaseCard({ active, onPress }: { active: EmergencyCase; onPress: () => void }) {
  const number = caseNumber(active._id);
  const status = `Status: ${statusWords(active.status ?? "")}`;
  return (
    <Card edge={color.care} onPress={onPress} label={`Active case ${number}. ${status}`}>
      <View style={styles.top}>
        <Badge tone="care" text="ACTIVE" />
        <Text kind="small" tone="dim">
          {timeSince(active.createdAt ?? active.created_at)}
        </Text>
      </View>
      <View style={styles.row}>
        <Glyph icon="🚑" tint={color.careTint} />
        <View style={styles.words}>
          <Text kind="strong">{number}</Text>
          <Text kind="small" tone="dim">
            {status}
          </Text>
        </View>
        <Text kind="heading" role="none" tone="care">
          →
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.m },
  words: { flex: 1, minWidth: 100 },
});
