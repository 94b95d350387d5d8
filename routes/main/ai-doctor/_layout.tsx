import { Stack } from "expo-router";
import { ComingScreen } from "@/widgets/ComingScreen";

/** The AI doctor's screens; each draws its own header. */
export default function AIDoctorLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ComingScreen>{children}</ComingScreen>}
    />
  );
}
