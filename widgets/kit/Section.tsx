import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  title: string;
  subtitle?: string;
  /** The colour of a small dot before the title. */
  dot?: string;
  /** At the right of the title. */
  aside?: ReactNode;
  children: ReactNode;
}

/** A titled part of a page. */
export const Section = ({ title, subtitle, dot, aside, children }: Props) => (
  <View style={styles.section}>
    <View>
      <View style={styles.title}>
        {dot ? <View style={[styles.dot, { backgroundColor: dot }]} /> : null}
        <Text kind="heading" style={styles.words}>
          {title}
        </Text>
        {aside}
      </View>
      {subtitle ? (
        <Text kind="small" tone="dim" style={dot ? styles.indented : undefined}>
          {subtitle}
        </Text>
      ) : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.m, marginTop: space.s },
  title: { flexDirection: "row", alignItems: "center", gap: space.s },
  words: { flexShrink: 1, marginRight: "auto" },
  dot: { width: 8, height: 8, borderRadius: radius.round },
  indented: { marginLeft: space.l },
});
