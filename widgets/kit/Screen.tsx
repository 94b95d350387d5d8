import type { ReactNode } from "react";
import { RefreshControl, StyleSheet, View } from "react-native";
import { color, columnWidth, space } from "@/platform/theme";
import { Press } from "./Press";
import { Scroller } from "./Scroller";
import { Text } from "./Text";

interface Props {
  title?: string;
  subtitle?: string;
  onBack?: () => void;
  /** Controls at the right end of the header. */
  right?: ReactNode;
  /** Takes the place of the usual header. */
  header?: ReactNode;
  /** Stays under the header, as the tabs of a page do. */
  bar?: ReactNode;
  /** Which part of the page is shown; another one begins at its top. */
  part?: string;
  /** Stays at the foot, below the scrolling content. */
  footer?: ReactNode;
  /** False: the content fills the screen and scrolls by itself, as a chat does. */
  scroll?: boolean;
  onRefresh?: () => void;
  refreshing?: boolean;
  children?: ReactNode;
}

/** The frame of a screen: a header with its way back, one readable column, a foot that stays. */
export function Screen({
  scroll = true,
  header,
  bar,
  part,
  footer,
  onRefresh,
  refreshing = false,
  children,
  ...top
}: Props) {
  return (
    <View style={styles.screen}>
      {header ?? (top.title ? <Header {...top} title={top.title} /> : null)}
      {bar ? (
        <View style={styles.bar}>
          <View style={styles.column}>{bar}</View>
        </View>
      ) : null}
      {scroll ? (
        <Scroller
          part={part}
          contentContainerStyle={styles.content}
          refreshControl={
            onRefresh ? <RefreshControl refreshing={refreshing} onRefresh={onRefresh} /> : undefined
          }
        >
          {children}
        </Scroller>
      ) : (
        <View style={[styles.column, styles.fill]}>{children}</View>
      )}
      {footer ? (
        <View style={styles.foot}>
          <View style={[styles.column, styles.footer]}>{footer}</View>
        </View>
      ) : null}
    </View>
  );
}

const Header = ({ title, subtitle, onBack, right }: Props & { title: string }) => (
  <View style={styles.header}>
    {onBack ? (
      <Press label="Back" onPress={onBack} style={styles.back}>
        <Text kind="title" role="none">
          ←
        </Text>
      </Press>
    ) : null}
    <View style={styles.titles}>
      <Text kind="title" numberOfLines={2}>
        {title}
      </Text>
      {subtitle ? (
        <Text kind="small" tone="dim">
          {subtitle}
        </Text>
      ) : null}
    </View>
    {right}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.page },
  fill: { flex: 1 },
  column: { width: "100%", maxWidth: columnWidth, alignSelf: "center" },
  bar: {
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: color.card,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  content: {
    width: "100%",
    maxWidth: columnWidth,
    alignSelf: "center",
    gap: space.l,
    padding: space.l,
    paddingBottom: space.xxl * 2,
  },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    backgroundColor: color.card,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  back: { alignItems: "flex-start", minWidth: 40 },
  titles: { flex: 1 },
  foot: { backgroundColor: color.card, borderTopWidth: 1, borderColor: color.line },
  footer: { gap: space.s, padding: space.l },
});
