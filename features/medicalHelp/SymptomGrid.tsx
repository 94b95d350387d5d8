import { StyleSheet, useWindowDimensions, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import { SYMPTOMS, type Symptom } from "./symptoms";

interface Props {
  chosen: readonly Symptom[];
  onToggle: (symptom: Symptom) => void;
}

export function SymptomGrid({ chosen, onToggle }: Props) {
  const { width, fontScale } = useWindowDimensions();
  // "Unconsciousness" must fit into a third of the width.
  const large = width / fontScale < 350;
  return (
    <View role="group" aria-label="Symptoms" style={styles.grid}>
      {SYMPTOMS.map((symptom) => {
        const picked = chosen.includes(symptom);
        return (
          <View key={symptom.id} style={[styles.cell, large && styles.half]}>
            <Press
              role="checkbox"
              aria-checked={picked}
              label={symptom.label}
              onPress={() => onToggle(symptom)}
              style={[
                styles.card,
                picked && styles.picked,
                symptom.severity === "critical" && styles.critical,
              ]}
            >
              <Text aria-hidden allowFontScaling={false} style={styles.icon}>
                {symptom.icon}
              </Text>
              <Text kind="tiny" center tone={picked ? "emergency" : "ink"} style={picked && styles.bold}>
                {symptom.label.replace("/", "/\u200b")}
              </Text>
            </Press>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Cells of an exact third, so that the last row keeps to the columns.
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -space.xs },
  cell: { width: "33.333%", padding: space.xs },
  half: { width: "50%" },
  card: {
    flexGrow: 1,
    alignItems: "center",
    gap: space.xs,
    minHeight: 100,
    paddingVertical: space.s,
    paddingHorizontal: 2,
    borderRadius: radius.card,
    borderWidth: 1.5,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  critical: { borderColor: color.emergency },
  picked: { backgroundColor: color.emergencyTint },
  icon: { fontSize: 28, lineHeight: 36 },
  bold: { fontWeight: "700" },
});
