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
  // "Unconsciousness" must fit into a card, with large text too.
  const room = width / fontScale;
  const columns = room < 245 ? 1 : room < 350 ? 2 : 3;
  const tight = columns === 3 && room < 380;
  return (
    <View role="group" aria-label="Symptoms" style={styles.grid}>
      {SYMPTOMS.map((symptom) => {
        const picked = chosen.includes(symptom);
        return (
          <View key={symptom.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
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
              <Text
                kind="tiny"
                center
                tone={picked ? "emergency" : "ink"}
                style={[tight && styles.tight, picked && styles.bold]}
              >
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
  // Cells of an exact share, so that the last row keeps to the columns.
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -space.xs },
  cell: { padding: space.xs },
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
  tight: { fontSize: 12 },
  bold: { fontWeight: "700" },
});
