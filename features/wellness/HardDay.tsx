import { router } from "expo-router";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";

/** For who is at their lowest: a journal alone does not help then. */
export const HardDay = () => (
  <Card
    icon="💚"
    tint={color.goodTint}
    title="You do not have to carry this alone"
    subtitle="Talk to a helpline. It is free, day and night."
    onPress={() => router.push("/main/mental-wellness/helplines")}
  />
);
