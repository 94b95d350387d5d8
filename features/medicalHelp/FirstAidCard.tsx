import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import type { Guide } from "./firstAid";

/** Large and short: read by a frightened person, with one hand. */
export const FirstAidCard = ({ guide: { icon, title, steps, call, child, never } }: { guide: Guide }) => (
  <Card>
    <View style={styles.row}>
      <Glyph icon={icon} tint={color.emergencyTint} />
      <Text kind="heading">{title}</Text>
    </View>
    <View role="list" style={styles.steps}>
      {steps.map((step, i) => (
        <View key={step} role="listitem" style={styles.row}>
          <View style={styles.number}>
            <Text kind="label" tone="onColor" allowFontScaling={false}>
              {i + 1}
            </Text>
          </View>
          <Text style={styles.words}>{step}</Text>
        </View>
      ))}
    </View>
    <Notice tone="emergency" icon="📞" text={call} />
    {child ? <Notice icon="👶" text={child} /> : null}
    <Notice tone="care" icon="🚫" text={never.map((what) => `• ${what}`).join("\n")} />
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  steps: { gap: space.m },
  number: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.ink,
  },
  words: { flex: 1 },
});
