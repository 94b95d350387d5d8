import { router } from "expo-router";
import { color } from "@/platform/theme";
import { Card } from "../kit/Card";

/** For who is at their lowest: neither a journal nor an article is enough then. */
export const NotAlone = ({ onLeave }: { onLeave?: () => void }) => (
  <Card
    icon="💚"
    tint={color.goodTint}
    title="You do not have to carry this alone"
    subtitle="Talk to a helpline. It is free, day and night."
    onPress={() => {
      onLeave?.();
      router.push("/main/mental-wellness/helplines");
    }}
  />
);
