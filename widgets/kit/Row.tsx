import type { ReactElement, ReactNode, Ref } from "react";
import type { Text as NativeText } from "react-native";
import { StyleSheet, View } from "react-native";
import { useNarrow, useWindow } from "@/platform/room";
import { space } from "@/platform/theme";
import { Glyph } from "./Glyph";
import { Press } from "./Press";
import { Text, type Props as TextProps } from "./Text";
import { wordWidth } from "./wordWidth";

export interface RowProps {
  title: string;
  subtitle?: string;
  /** The most lines that the subtitle may take, where its length is not known. */
  lines?: number;
  /** An emoji, which stands on `tint`, or something drawn, such as an Avatar. */
  icon?: string | ReactElement;
  tint?: string;
  /** The colour of the title. */
  tone?: TextProps["tone"];
  /** Beside the title. */
  badge?: ReactNode;
  /** At the right end: a control, a figure, a word. */
  right?: ReactNode;
  /** Makes the whole of it one control, with an arrow at its end where `right` names nothing else. */
  onPress?: () => void;
}

interface Props extends RowProps {
  kind?: TextProps["kind"];
  /** Of the title. */
  ref?: Ref<NativeText>;
  /** Where a tap shows and hides what follows: whether it is shown. */
  expanded?: boolean;
  /** More below the subtitle. */
  children?: ReactNode;
}

/** What a tap does: it leads on, or shows and hides something. */
export const Arrow = ({ expanded }: { expanded?: boolean }) => (
  <Text aria-hidden tone="dim">
    {expanded === undefined ? "→" : expanded ? "−" : "+"}
  </Text>
);

/** A thing by its name: alone, at the head of something, or one of several in a card. */
export function Row({
  kind = "strong",
  title,
  tone,
  subtitle,
  lines,
  icon,
  tint,
  badge,
  onPress,
  expanded,
  right = onPress && <Arrow expanded={expanded} />,
  ref,
  children,
}: Props) {
  const least = Math.max(useNarrow() ? 160 : 90, wordWidth(kind, title) * useWindow().fontScale);
  const content = (
    <>
      {typeof icon === "string" ? <Glyph icon={icon} tint={tint} /> : icon}
      <View style={[styles.words, { flexBasis: least }]}>
        <View style={styles.title}>
          <Text ref={ref} kind={kind} tone={tone} style={styles.name}>
            {title}
          </Text>
          {badge}
        </View>
        {subtitle ? (
          <Text kind="small" tone="dim" numberOfLines={lines}>
            {subtitle}
          </Text>
        ) : null}
        {children}
      </View>
      {typeof right === "string" ? <Text tone="dim">{right}</Text> : right}
    </>
  );
  return onPress ? (
    <Press onPress={onPress} aria-expanded={expanded} style={styles.row}>
      {content}
    </Press>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "flex-start",
    columnGap: space.m,
    rowGap: space.xs,
  },
  // What stands beside them moves to a line of its own where the page is magnified.
  words: { flexGrow: 1, flexShrink: 1, gap: 2 },
  // A word that is longer than the line breaks.
  name: { flexShrink: 1, minWidth: 0 },
  title: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.s, rowGap: 2 },
});
