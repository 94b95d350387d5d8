/*
 * Lays out a card with a title, a subtitle and the caller's fields, and announces its heading when
 * it mounts. One optional callback serves both the visible back button and the phone's own.
 */
import { type ReactNode, useEffect, useRef } from "react";
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { useBackButton } from "@/platform/backButton";
import { useNarrow } from "@/platform/room";
import { say } from "@/platform/speech";
import { color, radius, space } from "@/platform/theme";
import { Button } from "../kit/Button";
import { Text } from "../kit/Text";

interface Props {
  title: string;
  subtitle: string;
  /**
   * Without it no back button is drawn.
   */
  onBack?: () => void;
  children: ReactNode;
}

/** One step of a sign-in. A screen reader is told of each. */
export function StepCard({ title, subtitle, onBack, children }: Props) {
  const heading = useRef<NativeText>(null);
  const narrow = useNarrow();
  // The empty list makes this run once per mount. A new title in a card that stays mounted is not
  // announced, so each step needs a card of its own, for instance through a different `key`.
  useEffect(() => say(heading.current), []);
  useBackButton(onBack);
  return (
    <View style={styles.card}>
      {onBack ? (
        <Button kind="plain" title="← Back" label="Back" onPress={onBack} style={styles.back} />
      ) : null}
      <View style={styles.titles}>
        <Text ref={heading} kind={narrow ? "title" : "display"} aria-level={1} center>
          {title}
        </Text>
        <Text tone="dim" center>
          {subtitle}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * The negative margin of `back` takes up part of the space around the button, drawing the titles
 * closer to it.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.l,
    padding: space.xl,
    backgroundColor: color.card,
    borderRadius: radius.sheet,
    borderWidth: 1,
    borderColor: color.line,
  },
  back: { alignSelf: "flex-start", marginVertical: -space.m },
  titles: { gap: space.xs },
});
