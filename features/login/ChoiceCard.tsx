import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  icon: string;
  title: string;
  text: string;
  onPress: () => void;
  /** Drawn in the colour of the company area. */
  company?: boolean;
  /** It was chosen, and the next step is on its way. */
  busy?: boolean;
}

/** One of two ways into the app. */
export const ChoiceCard = ({ icon, title, text, onPress, company, busy }: Props) => (
  <Card onPress={onPress} label={`${title}. ${text}`} style={company ? styles.company : styles.own}>
    <View style={styles.row}>
      <Glyph icon={icon} tint={company ? color.companyTint : color.actionTint} />
      <View style={styles.words}>
        <Text kind="heading" tone={company ? "company" : "action"}>
          {title}
        </Text>
        <Text kind="small" tone="dim">
          {text}
        </Text>
      </View>
      {busy ? (
        <ActivityIndicator color={company ? color.company : color.action} />
      ) : (
        <Text tone={company ? "company" : "action"}>→</Text>
      )}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  own: { borderColor: color.action, borderWidth: 1.5 },
  company: { borderColor: color.company, borderWidth: 1.5 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.m },
  // Below the icon where the page is magnified.
  words: { flex: 1, minWidth: 90, gap: 2 },
});
