import { StyleSheet, View } from "react-native";
import { statusWords } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { caseNumber, timeSince } from "./caseCard";

export function ActiveCaseCard({ active, onPress }: { active: EmergencyCase; onPress: () => void }) {
  const number = caseNumber(active._id);
  const status = `Status: ${statusWords(active.status ?? "")}`;
  return (
    <Card edge={color.care} onPress={onPress}>
      <View style={styles.top}>
        <Badge tone="care" text="ACTIVE" />
        <Text kind="small" tone="dim">
          {timeSince(active.createdAt ?? active.created_at)}
        </Text>
      </View>
      <Row icon="🚑" tint={color.careTint} title={number} subtitle={status} right={<Arrow />} />
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
