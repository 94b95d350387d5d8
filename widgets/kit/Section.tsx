import type { ReactNode, Ref } from "react";
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { radius, space } from "@/platform/theme";
import { Row } from "./Row";

interface Props {
  title: string;
  subtitle?: string;
  /** The colour of a small dot before the title. */
  dot?: string;
  /** At the right end of the title. */
  right?: ReactNode;
  /** Of the title. */
  ref?: Ref<NativeText>;
  children: ReactNode;
}

/** A titled part of a page. */
export const Section = ({ dot, children, ...head }: Props) => (
  <View style={styles.section}>
    <View style={dot ? styles.dotted : null}>
      {dot ? <View style={[styles.dot, { backgroundColor: dot }]} /> : null}
      <Row kind="heading" {...head} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.m, marginTop: space.s },
  dotted: { paddingLeft: space.l },
  dot: { position: "absolute", left: 0, top: 9, width: 8, height: 8, borderRadius: radius.round },
});
