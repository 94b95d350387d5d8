import { Stack } from "expo-router";
import { ComingScreen } from "@/widgets/ComingScreen";
import { SignedIn } from "@/widgets/SignedIn";

/** Home helps everybody; the profile says itself who must log in. */
const OPEN = ["home", "profile"];

/** A plain stack: home, Care Hub and profile draw the tab bar themselves. */
export default function TabsLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children, route }) => (
        <ComingScreen>
          <SignedIn open={OPEN.includes(route.name)}>{children}</SignedIn>
        </ComingScreen>
      )}
    />
  );
}
