import { StyleSheet, View } from "react-native";
import type { Nudge } from "@/domain/healthScore";
import { space } from "@/platform/theme";
import { openFromOutside } from "@/services/navigation";
import { Badge } from "../kit/Badge";
import { Card } from "../kit/Card";
import { Glyph } from "../kit/Row";
import { Section } from "../kit/Section";
import { Text } from "../kit/Text";

const SHOWN = 5;

const handleNudgePress = ({ action }: Nudge) => {
  if (action && action !== "checkin") openFromOutside(action);
};

interface Props {
  nudges: readonly Nudge[];
  totalPointsAvailable: number;
  loading: boolean;
}

/** What raises the score most, to be done one after the other. */
export function SmartNudgeCards({ nudges, totalPointsAvailable, loading }: Props) {
  if (loading || !nudges.length) return null;
  return (
    <Section
      title="⚡ Boost Your Score"
      aside={<Badge tone="action" text={`+${totalPointsAvailable} pts available`} />}
    >
      {nudges.slice(0, SHOWN).map((nudge) => (
        <Card
          key={nudge.id}
          edge={nudge.priority === "high" ? "#F59E0B" : "#E5E7EB"}
          onPress={() => handleNudgePress(nudge)}
          style={styles.card}
        >
          <Glyph icon={nudge.icon} />
          <View style={styles.words}>
            <Text kind="strong">{nudge.title}</Text>
            <Text kind="small" tone="dim" numberOfLines={2}>
              {nudge.message}
            </Text>
          </View>
          <Badge tone="action" text={`+${nudge.points}`} />
          <Text tone="dim" aria-hidden>
            →
          </Text>
        </Card>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", padding: space.m },
  words: { flex: 1, gap: 1 },
});
