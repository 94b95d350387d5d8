/*
 * Shows a health score as a ring whose colour, icon and wording come from `scoreBand`.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Ring } from "@/widgets/kit/Ring";
import { Text } from "@/widgets/kit/Text";
import { scoreBand } from "./bands";

export function HealthScoreGauge({ score }: { score: number }) {
  // The band is chosen by the unrounded score. `hue` has to be a six-digit hex colour, since the
  // fade appends `99` to it as alpha.
  const { label, icon, hue } = scoreBand(score);
  return (
    <View style={styles.gauge}>
      <Ring
        label="AI Zidezu Score"
        value={Math.round(score)}
        fill={hue}
        fade={`${hue}99`}
        icon={icon}
        text={label}
      />
      <Text kind="strong" tone="dim">
        AI Zidezu Score
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ gauge: { alignItems: "center", gap: space.s } });
