import { goHome } from "@/services/navigation";
import { Press } from "./kit/Press";
import { Text } from "./kit/Text";

/** The way home at the right end of a header. */
export const HomeButton = () => (
  <Press label="Home" onPress={goHome} style={{ alignItems: "center" }}>
    <Text kind="title" role="none">
      🏠
    </Text>
  </Press>
);
