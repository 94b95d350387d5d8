import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/platform/theme";
import { underWhite } from "./legible";
import { Text } from "./Text";

interface Props {
  icon?: string;
  title: string;
  text?: string;
  /** Makes it a band of this colour, with white words. */
  fill?: string;
  children?: ReactNode;
}

/** What a page is about, large and at its top. */
export const Hero = ({ icon, title, text, fill, children }: Props) => (
  <View style={[styles.hero, fill ? [styles.band, { backgroundColor: underWhite(fill) }] : null]}>
    {icon ? (
      <Text aria-hidden style={styles.icon}>
        {icon}
      </Text>
    ) : null}
    <Text kind="title" tone={fill ? "onColor" : "ink"} center>
      {title}
    </Text>
    {text ? (
      <Text tone={fill ? "onColor" : "dim"} center>
        {text}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: space.s, paddingVertical: space.s },
  band: { paddingVertical: space.xl, paddingHorizontal: space.l, borderRadius: radius.card },
  icon: { fontSize: 44, lineHeight: 56 },
});
