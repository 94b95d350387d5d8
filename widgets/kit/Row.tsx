import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  title: string;
  subtitle?: string;
  /** An emoji on a soft tint. */
  icon?: string;
  tint?: string;
  /** At the right end; a row that opens something shows an arrow without it. */
  right?: ReactNode;
  onPress?: () => void;
  /** What a screen reader adds to title and subtitle: what `right` shows. */
  says?: string;
  tone?: "ink" | "emergency";
}

/** One line of a list. */
export function Row({ title, subtitle, icon, tint = color.page, right, onPress, says, tone = "ink" }: Props) {
  const content = (
    <>
      {icon ? <Glyph icon={icon} tint={tint} /> : null}
      <View style={styles.words}>
        <Text kind="strong" tone={tone}>
          {title}
        </Text>
        {subtitle ? (
          <Text kind="small" tone="dim">
            {subtitle}
          </Text>
        ) : null}
      </View>
      {right ?? (onPress ? <Text tone="dim">›</Text> : null)}
    </>
  );
  return onPress ? (
    <Press onPress={onPress} label={[title, subtitle, says].filter(Boolean).join(", ")} style={styles.row}>
      {content}
    </Press>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

/** An emoji on its tint, as cards and rows carry it. */
export const Glyph = ({
  icon,
  tint = color.page,
  size = 44,
}: {
  icon: string;
  tint?: string;
  size?: number;
}) => (
  <View aria-hidden style={[styles.glyph, { width: size, height: size, backgroundColor: tint }]}>
    <Text style={{ fontSize: size * 0.5, lineHeight: size * 0.66 }} allowFontScaling={false}>
      {icon}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.m,
    minHeight: 60,
    paddingVertical: space.s,
  },
  // What stands beside them moves to a line of its own where the page is magnified.
  words: { flex: 1, minWidth: 88, gap: 1 },
  glyph: { alignItems: "center", justifyContent: "center", borderRadius: radius.small + 2 },
});
