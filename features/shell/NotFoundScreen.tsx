import { goHome } from "@/services/navigation";
import { Screen } from "@/widgets/kit/Screen";
import { Empty } from "@/widgets/kit/States";

/** For a path that no screen serves. */
export const NotFoundScreen = () => (
  <Screen title="Not available">
    <Empty
      icon="🧭"
      title="This page is not available"
      text="It may be coming in a later version of the app."
      action={{ title: "Go to Home", onPress: goHome }}
    />
  </Screen>
);
