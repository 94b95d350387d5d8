import { StyleSheet, View } from "react-native";
import { color, radius } from "@/platform/theme";
import { Text } from "./Text";

/** A person by the first letter of their name. */
export const Avatar = ({ name }: { name?: string }) => (
  <View aria-hidden style={styles.avatar}>
    <Text kind="lead" tone="action" allowFontScaling={false}>
      {[...(name ?? "")][0] ?? "?"}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  avatar: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
});
