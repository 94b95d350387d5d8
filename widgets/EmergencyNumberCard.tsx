import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { Card } from "./kit/Card";
import { Glyph } from "./kit/Row";
import { Text } from "./kit/Text";

interface Props {
  name: string;
  number: string;
  description: string;
  icon: string;
}

/** A helpline; a tap anywhere on it opens the dialler. */
export const EmergencyNumberCard = ({ name, number, description, icon }: Props) => (
  <Card
    onPress={() => dial(number)}
    label={`${name}, ${description}. Call ${[...number].join(" ")}`}
    style={styles.card}
  >
    <Glyph icon={icon} tint={color.emergencyTint} />
    <View style={styles.words}>
      <Text kind="strong">{name}</Text>
      <Text kind="small" tone="dim">
        {description}
      </Text>
    </View>
    <View style={styles.call}>
      <Text kind="title" role="none" tone="emergency">
        {number}
      </Text>
      <Text kind="tiny" tone="emergency">
        TAP TO CALL
      </Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center" },
  words: { flex: 1 },
  call: {
    alignItems: "center",
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.emergencyTint,
  },
});
