import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import type { Relation } from "./relations";

interface Props {
  relations: readonly Relation[];
  onChoose: (relation: Relation) => void;
}

export const RelationGrid = ({ relations, onChoose }: Props) => (
  <>
    <Text tone="dim">Who would you like to add as a dependent?</Text>
    <View style={styles.grid}>
      {relations.map((relation) => (
        <View key={relation.id} style={styles.cell}>
          <Press label={relation.label} onPress={() => onChoose(relation)} style={styles.card}>
            <Text allowFontScaling={false} style={styles.icon}>
              {relation.icon}
            </Text>
            <Text kind="label" center>
              {relation.label}
            </Text>
          </Press>
        </View>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -space.xs },
  cell: { width: "33.33%", padding: space.xs },
  card: {
    alignItems: "center",
    paddingVertical: space.m,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.card,
    backgroundColor: color.card,
  },
  icon: { fontSize: 30, lineHeight: 42 },
});
