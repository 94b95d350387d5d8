import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  icon?: string;
  title: string;
  text?: string;
  children?: ReactNode;
}

/** What a page is about, large and at its top. */
export const Hero = ({ icon, title, text, children }: Props) => (
  <View style={styles.hero}>
    {icon ? (
      <Text aria-hidden style={styles.icon}>
        {icon}
      </Text>
    ) : null}
    <Text kind="title" center>
      {title}
    </Text>
    {text ? (
      <Text tone="dim" center>
        {text}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: space.s, paddingVertical: space.s },
  icon: { fontSize: 44, lineHeight: 56 },
});
