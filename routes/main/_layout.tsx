import { Stack } from "expo-router";

/** The patient's and the company's screens, in one stack; each draws its own header. */
export default function CustomerLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
