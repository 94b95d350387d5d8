import { Stack } from "expo-router";

/** A plain stack: home, Care Hub and profile draw the tab bar themselves. */
export default function TabsLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
