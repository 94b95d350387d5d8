/*
 * First choice of a lab booking: each card passes its method id to the booking's choose function.
 * The line below tells how the search for the phone's position stands, but the cards can be tapped
 * whatever it says.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import type { Method } from "./booking";
import type { StepProps } from "./useLabBooking";

/**
 * The Method type ties each id to the labSelectionMethod that is sent with the booking.
 */
const METHODS: readonly { id: Method; icon: string; title: string; subtitle: string }[] = [
  {
    id: "ai_recommended",
    icon: "✨",
    title: "AI Recommended",
    subtitle: "Get personalized lab recommendations based on your health profile and ratings",
  },
  {
    id: "labs_near_me",
    icon: "📍",
    title: "Labs Near Me",
    subtitle: "Find diagnostic labs closest to your current location",
  },
  {
    id: "lab_search",
    icon: "🔍",
    title: "Search Lab",
    subtitle: "Search for a specific lab by name or location",
  },
];

/**
 * Here has three states: undefined while the position is still sought, a position once found, and
 * null when there is none. The last shows an empty line, with neither spinner nor error.
 */
export const MethodStep = ({ booking: { choose, here } }: StepProps) => (
  <Screen title="How would you like to find a lab?" subtitle="Choose your preferred method">
    {METHODS.map(({ id, ...method }) => (
      <Card key={id} {...method} tint={color.actionTint} onPress={() => choose(id)} />
    ))}
    <View role="status" style={styles.place}>
      {here === undefined ? <ActivityIndicator aria-hidden size="small" color={color.action} /> : null}
      <Text kind="small" tone={here ? "good" : "dim"}>
        {here === undefined ? "Getting your location..." : here ? "✓ Location detected" : ""}
      </Text>
    </View>
  </Screen>
);

const styles = StyleSheet.create({
  place: { flexDirection: "row", justifyContent: "center", gap: space.s },
});
