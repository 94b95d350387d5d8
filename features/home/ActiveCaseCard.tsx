import { StyleSheet, View } from "react-native";
import { statusWords } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { caseNumber, timeSince } from "./caseCard";

interface Props {
  active: EmergencyCase;
  /** The backend has said so lately; the SOS button then leads to the case too. */
  confirmed: boolean;
  onPress: () => void;
}

export function ActiveCaseCard({ active, confirmed, onPress }: Props) {
  const number = caseNumber(active._id);
  const status = `Status: ${statusWords(active.status ?? "")}`;
  return (
    <Card edge={color.care} onPress={onPress}>
      <View style={styles.top}>
        <Badge tone="care" text={confirmed ? "ACTIVE" : "LAST KNOWN"} />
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
