import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";
import { CallAndSayWhere } from "./CallAndSayWhere";

interface Props {
  /** What will be asked for: the reason, and a chosen service before it. */
  badges: string[];
  who?: string;
  place: string;
  /** Under the place, such as a landmark. */
  near?: string;
  /** Helpers may not find the place. */
  unsure?: boolean;
}

/** All that will be sent, to be read in one glance. */
export const ConfirmView = ({ badges, who, place, near, unsure }: Props) => (
  <View style={styles.card}>
    {badges.map((badge) => (
      <Text key={badge} kind="lead" tone="emergency">
        {badge}
      </Text>
    ))}
    {who ? <Text kind="strong">{who}</Text> : null}
    <View style={styles.place}>
      <Text aria-hidden>📍</Text>
      <View style={styles.words}>
        <Text>{place}</Text>
        {near ? <Text tone="dim">{near}</Text> : null}
      </View>
    </View>
    {unsure ? <CallAndSayWhere /> : null}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.card, backgroundColor: color.emergencyTint },
  place: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
});
