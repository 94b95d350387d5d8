import { Stack } from "expo-router";
import { ComingScreen } from "@/widgets/ComingScreen";

/** The command center's screens; each draws its own header. */
export default function HealthCommandCenterLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ComingScreen>{children}</ComingScreen>}
    />
  );
}
