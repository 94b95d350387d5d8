import type { ComponentProps, ReactNode } from "react";
import {
  type Text as NativeText,
  Platform,
  RefreshControl,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useBackButton } from "@/platform/backButton";
import { ColumnWidth, useNarrow, useWindow } from "@/platform/room";
import { color, column, space } from "@/platform/theme";
import type { Load } from "@/services/load";
import { goBack } from "@/services/navigation";
import { useArrival } from "./arrival";
import { IconButton } from "./IconButton";
import { Scroller } from "./Scroller";
import { Text } from "./Text";
import { useTitleStep } from "./useStep";
import { wordWidth } from "./wordWidth";

interface Props {
  title?: string;
  subtitle?: string;
  /** What is shown now, where the title stays the same: a screen reader is led to both. */
  step?: string;
  /** What "←" does beside the title, and the device's own back button, where it does not lead to the screen before. */
  onBack?: () => void;
  /** Stands before the title. */
  mark?: ReactNode;
  /** At the right end of the title. */
  right?: ReactNode;
  /** The colour of the header, where a page has one of its own. */
  tint?: string;
  /** Takes the place of the usual header. */
  header?: ReactNode;
  /** Stays under the header, as the tabs of a page do. */
  bar?: ReactNode;
  /** Which part of the page is shown; another one begins at its top. */
  part?: string;
  /** Stays at the foot, below the scrolling content. */
  footer?: ReactNode;
  /** Names what stands at the end, as in a chat: the page goes to what comes, and a screen reader says it. */
  live?: string;
  /** Where the newest of it begins, which stays in sight. */
  newest?: ComponentProps<typeof Scroller>["newest"];
  /** False: the content fills the screen and scrolls by itself. */
  scroll?: boolean;
  /** Holds things to compare, which stand side by side where the window has room for them. */
  wide?: boolean;
  /** What is loaded again when the page is pulled down, or by "↻" in a browser, where it cannot be. */
  refresh?: Pick<Load, "refreshing" | "reload">;
  children?: ReactNode;
}

/** The frame of a screen: a header with its way back, one readable column, a foot that stays. */
export function Screen({
  scroll = true,
  header,
  bar,
  part,
  live,
  newest,
  footer,
  refresh,
  wide,
  children,
  subtitle,
  ...top
}: Props) {
  useArrival();
  useBackButton(top.onBack === goBack ? undefined : top.onBack);
  const narrow = useNarrow();
  const span = wide && { maxWidth: widest };
  /** Where the page is magnified, only the title stays: the rest would leave no room to what is below. */
  const scrolls = narrow && scroll;
  const page = (
    <View style={styles.screen}>
      {header ??
        (top.title ? (
          <Header
            {...top}
            title={top.title}
            subtitle={scrolls ? undefined : subtitle}
            refresh={refresh}
            style={span}
          />
        ) : null)}
      {bar && !scrolls ? (
        <View style={styles.top}>
          <View style={[styles.bar, span]}>{bar}</View>
        </View>
      ) : null}
      {scroll ? (
        <Scroller
          part={part}
          live={live}
          newest={newest}
          contentContainerStyle={[styles.content, span, live !== undefined && styles.live]}
          refreshControl={
            refresh && <RefreshControl refreshing={refresh.refreshing} onRefresh={refresh.reload} />
          }
        >
          {scrolls && bar}
          {scrolls && top.title && subtitle ? <Subtitle text={subtitle} /> : null}
          {children}
        </Scroller>
      ) : (
        <View style={[column, styles.fill, span]}>{children}</View>
      )}
      {footer ? (
        <View style={styles.foot}>
          <View style={[styles.footer, span]}>{footer}</View>
        </View>
      ) : null}
    </View>
  );
  return wide ? <ColumnWidth value={widest}>{page}</ColumnWidth> : page;
}

interface RefreshProps extends Pick<ComponentProps<typeof IconButton>, "flush" | "tone"> {
  load: Props["refresh"];
}

/** Stands in a header: a page in a browser cannot be pulled down. */
export const Refresh = ({ load, tone = "dim", flush }: RefreshProps) =>
  load && Platform.OS === "web" ? (
    <IconButton
      icon="↻"
      label="Refresh"
      tone={tone}
      busy={load.refreshing}
      onPress={load.reload}
      flush={flush}
    />
  ) : null;

interface HeaderProps extends Props {
  title: string;
  style: StyleProp<ViewStyle>;
}

function Header({ title, subtitle, step, onBack = goBack, mark, right, refresh, tint, style }: HeaderProps) {
  const below = useNarrow() && !!(right || (refresh && Platform.OS === "web"));
  const name = step ? `${title}: ${step}` : title;
  const heading = useTitleStep<NativeText>(name);
  const least = Math.max(130, wordWidth("title", title)) * useWindow().fontScale;
  const titles = (
    <View style={[styles.titles, { flexBasis: below ? "100%" : least }]}>
      <Text ref={heading} kind="title" aria-level={1} aria-label={step && name} numberOfLines={3}>
        {title}
      </Text>
      {subtitle ? <Subtitle text={subtitle} /> : null}
    </View>
  );
  return (
    <View style={[styles.top, tint ? { backgroundColor: tint } : null]}>
      <View style={[styles.header, style]}>
        <IconButton icon="←" label="Back" onPress={onBack} flush="left" />
        {mark ? <View style={styles.mark}>{mark}</View> : null}
        {below ? <View style={styles.titles} /> : titles}
        <Refresh load={refresh} flush={right ? undefined : "right"} />
        {right ? <View style={styles.right}>{right}</View> : null}
        {below ? titles : null}
      </View>
    </View>
  );
}

const Subtitle = ({ text }: { text: string }) => (
  <Text kind="small" tone="dim">
    {text}
  </Text>
);

/** As far as a page of several columns grows. */
const widest = 1080;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.page },
  fill: { flex: 1 },
  top: { backgroundColor: color.card, borderBottomWidth: 1, borderColor: color.line },
  bar: { ...column, paddingHorizontal: space.l, paddingVertical: space.s },
  content: { ...column, gap: space.l, padding: space.l, paddingBottom: space.xxl * 2 },
  live: { flexGrow: 1, paddingBottom: space.l },
  header: {
    ...column,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    // What finds no place beside the title stands below it.
    justifyContent: "flex-end",
    columnGap: space.xs,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  mark: { marginRight: space.s },
  right: { flexDirection: "row", alignItems: "center", columnGap: space.xs },
  titles: { flexGrow: 1, flexShrink: 1 },
  foot: { backgroundColor: color.card, borderTopWidth: 1, borderColor: color.line },
  footer: { ...column, gap: space.s, padding: space.l },
});
