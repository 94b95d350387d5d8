import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { color } from "@/platform/theme";
import { SignedIn } from "@/widgets/SignedIn";

/** Who needs help or wants to read the small print need not be signed in. The tabs say for themselves. */
const OPEN = [
  "(tabs)",
  "medical-help",
  "ambulance-services",
  "case-status/[id]",
  "how-it-works",
  "privacy-policy",
  "terms-of-service",
  "medical-disclaimer",
  "ai-disclaimer",
  "emergency-disclaimer",
  "coming-soon",
  "language-settings",
];

/** The patient's and the company's screens, in one stack; each draws its own header. */
export default function CustomerLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: color.page } }}
      screenLayout={({ children, route }) => (
        <View style={{ flex: 1 }}>
          <View aria-hidden style={styles.opening} />
          <SignedIn open={OPEN.includes(route.name)}>{children}</SignedIn>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  /** The empty header, seen while a screen's file is on its way; the screen then covers it. */
  opening: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: 65,
    backgroundColor: color.card,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
});
