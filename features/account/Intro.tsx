import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

/** What a privacy page is for. */
export const Intro = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.intro}>
    <Text aria-hidden style={styles.icon}>
      🔐
    </Text>
    <Text kind="title" center>
      {title}
    </Text>
    <Text tone="dim" center>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  intro: { alignItems: "center", gap: space.s, paddingVertical: space.s },
  icon: { fontSize: 40, lineHeight: 52 },
});
