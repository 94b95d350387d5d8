import { StyleSheet, View } from "react-native";
import type { HealthTier } from "@/domain/healthScore";
import { color, radius } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

interface Props {
  score: number;
  tier?: HealthTier;
  size?: number;
}

const THICKNESS = 10;

/** The score in a ring that fills clockwise from below, a quarter at a time. */
export function ScoreRing({ score, tier, size = 160 }: Props) {
  const tint = tier?.color ?? color.good;
  const arc = (from: number) => (score > from ? tint : "transparent");
  const circle = [styles.circle, { width: size, height: size }];
  return (
    <View role="img" aria-label={`Zidezu Score ${score} of 100`} style={circle}>
      <View style={[circle, styles.layer, { borderColor: color.line }]} />
      <View
        style={[
          circle,
          styles.layer,
          {
            borderBottomColor: arc(0),
            borderLeftColor: arc(25),
            borderTopColor: arc(50),
            borderRightColor: arc(75),
          },
        ]}
      />
      <View aria-hidden style={styles.words}>
        <Text allowFontScaling={false} role="none" style={[styles.score, { color: tint }]}>
          {score}
        </Text>
        <Text kind="tiny" tone="dim">
          / 100
        </Text>
        <Text allowFontScaling={false} style={styles.emoji}>
          {tier?.emoji ?? "🔴"}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center", borderRadius: radius.round },
  layer: { position: "absolute", borderWidth: THICKNESS },
  words: { alignItems: "center" },
  score: { fontSize: 44, lineHeight: 50, fontWeight: "800" },
  emoji: { fontSize: 20, lineHeight: 28 },
});
