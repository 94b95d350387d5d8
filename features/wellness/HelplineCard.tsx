/*
 * Draws one helpline as a card that can be tapped as a whole, with its number, hours and
 * languages. The tap does not dial straight away but opens an alert, and the call starts from its
 * second button.
 */
import { StyleSheet, View } from "react-native";
import type { CrisisHelpline } from "@/domain/wellness";
import { showAlert } from "@/platform/alert";
import { dial } from "@/platform/links";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

/**
 * Name and number both stand in the question, so that a slip of the finger can be noticed before
 * the phone dials. Cancel has no handler of its own and leaves everything as it was.
 */
const confirmCall = ({ name, phone }: CrisisHelpline) =>
  showAlert(`Call ${name}?`, `This will dial ${phone}`, [
    { text: "Cancel", style: "cancel" },
    { text: "Call Now", onPress: () => dial(phone) },
  ]);

/** A tap anywhere on it calls. */
export function HelplineCard({ helpline }: { helpline: CrisisHelpline }) {
  // A missing list of languages becomes an empty one, and an empty one is shown as "English,
  // Hindi".
  const { name, description, phone, is_toll_free, available_hours, languages = [] } = helpline;
  return (
    <Card
      title={name}
      subtitle={description}
      badge={is_toll_free ? <Badge tone="good" text="Toll Free" /> : null}
      right={null}
      onPress={() => confirmCall(helpline)}
    >
      <View style={styles.details}>
        <Text kind="large" tone="emergency">
          📞 {phone}
        </Text>
        <Text kind="small">🕐 {available_hours}</Text>
        <Text kind="small">🌐 {languages.length ? languages.join(", ") : "English, Hindi"}</Text>
      </View>
      <View style={styles.bar}>
        <Text kind="strong" tone="onColor">
          📞 Call Now
        </Text>
      </View>
    </Card>
  );
}

/**
 * The bar looks like a button but is a plain view without a press handler; the handler sits on the
 * card around it. It takes touchSize as its least height all the same.
 */
const styles = StyleSheet.create({
  details: { gap: space.xs },
  bar: {
    minHeight: touchSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.small,
    backgroundColor: color.emergency,
  },
});
