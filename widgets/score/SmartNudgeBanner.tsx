/*
 * Shows the suggestions as pages of a horizontal scroller, with arrows, dots and a stop control
 * once there are at least two. The scroll offset is the one source of truth: swipes, arrows and
 * the timer all move the scroller, whose scroll events then set the index from which dots and the
 * next step are worked out. A measured width ties pages to offsets, so both must use the same
 * value. The list itself belongs to the parent; a dismissal is merely reported upward, while a tap
 * on a card goes straight to navigation.
 */
import { useIsFocused } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { BannerNudges, Nudge } from "@/domain/healthScore";
import { useReducedMotion } from "@/platform/motion";
import { useNarrow } from "@/platform/room";
import { color, column, radius, space, touchSize } from "@/platform/theme";
import { openFromOutside } from "@/services/navigation";
import { Badge } from "../kit/Badge";
import { Glyph } from "../kit/Glyph";
import { IconButton } from "../kit/IconButton";
import { Press } from "../kit/Press";
import { Row } from "../kit/Row";
import { Text } from "../kit/Text";

/**
 * Milliseconds between two moves. The first move also comes one full pause after the timer starts,
 * and so does the first one after "Play".
 */
const PAUSE = 5000;

/**
 * Keyed by a nudge's priority. `tone` colours the points badge, `tint` the card's background, and
 * `accent` its border and the "Go" badge.
 */
const LOOKS = {
  critical: { tone: "emergency", tint: color.emergencyTint, accent: color.emergency },
  high: { tone: "care", tint: color.careTint, accent: color.care },
  medium: { tone: "action", tint: color.actionTint, accent: color.action },
  low: { tone: "good", tint: color.goodTint, accent: color.good },
} as const;

interface Props {
  /** Nothing while it is awaited, or when it could not be had. */
  nudges: BannerNudges | undefined;
  /** Keeps the banner's place. */
  waiting?: boolean;
  /**
   * The banner hides nothing by itself: a dismissed card stays until the parent passes a list
   * without it.
   */
  onDismiss: (nudge: Nudge) => void;
}

/** What would help the person next, one card at a time. It moves on by itself until somebody stops it. */
export function SmartNudgeBanner({ nudges, waiting, onDismiss }: Props) {
  // A missing answer and an empty list both give a count of 0 here; the early return below tells
  // them apart by looking at `nudges` again.
  const list = nudges?.bannerNudges ?? [];
  const count = list.length;
  const pages = useRef<ScrollView>(null);
  // Read for the first guess at the width. State ignores its initial value after the first render,
  // so later changes of size arrive through `onLayout`.
  const window = useWindowDimensions();
  // The usual column, until the place is measured: the first frame is right, and nothing moves after it.
  const [width, setWidth] = useState(Math.min(window.width, column.maxWidth) - 2 * space.l);
  // The page last reported by the scroller, not the one last asked for. It is the offset divided
  // by the width, rounded: at a width of 360, an offset of 500 gives 1.39 and so page 1, while 560
  // gives 1.56 and so page 2.
  const [scrolled, setScrolled] = useState(0);
  // Set by the Stop/Play control alone. Swiping or using the arrows leaves it as it is, so the
  // cards go on moving afterwards.
  const [stopped, setStopped] = useState(false);
  const reduced = useReducedMotion();
  const inFront = useIsFocused();
  // The list can shrink while its last page is showing. With three cards and `scrolled` at 2,
  // losing one leaves a count of 2, so this gives 1 and a dot stays lit. With no cards it would be
  // -1, but nothing is drawn then.
  const current = Math.min(scrolled, count - 1);
  // All four must hold for the timer to run. Leaving the screen or turning on reduced motion ends
  // it without touching `stopped`, so the person's own choice still counts on return.
  const moving = count > 1 && !stopped && !reduced && inFront;

  // Wraps at both ends. Adding `count` first keeps the remainder from being negative: with three
  // cards, going back from 0 gives (-1 + 3) % 3 = 2, and going on from 2 gives (3 + 3) % 3 = 0. No
  // state is set here; the index follows from the scroll events.
  const show = (index: number) =>
    pages.current?.scrollTo({ x: ((index + count) % count) * width, animated: !reduced });
  // Holds the newest step function, replaced at each render. The interval calls through it and so
  // sees the present page, count and width; had it captured `show` directly, it would go on using
  // those of the render in which it started.
  const next = useRef(() => {});
  next.current = () => show(current + 1);

  // Depends on `moving` alone, so a change of page does not restart the clock. The cleanup clears
  // the interval when moving ends or the banner unmounts, which keeps two timers from running at
  // once.
  useEffect(() => {
    if (!moving) return;
    const timer = setInterval(() => next.current(), PAUSE);
    return () => clearInterval(timer);
  }, [moving]);

  // Must stay below the hooks, as React needs them called in the same order at every render. The
  // placeholder shows only while there is no answer: an empty list that has arrived collapses the
  // banner even if `waiting` is still true.
  if (!count) return waiting && !nudges ? <View style={styles.waiting} /> : null;
  return (
    <View style={styles.banner}>
      <Row
        kind="heading"
        title="⚡ Smart Nudges"
        right={
          nudges!.totalPointsAvailable > 0 ? (
            <Badge tone="action" text={`+${nudges!.totalPointsAvailable} pts possible`} />
          ) : null
        }
      />
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        // Without a width it lies below another screen, and comes back as it was.
        onLayout={({ nativeEvent: { layout } }) => layout.width && setWidth(layout.width)}
        onScroll={({ nativeEvent }) => setScrolled(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {list.map((nudge) => (
          <View key={nudge.id} style={{ width }}>
            <NudgeCard nudge={nudge} onDismiss={() => onDismiss(nudge)} />
          </View>
        ))}
      </ScrollView>
      {count > 1 ? (
        <View style={styles.controls}>
          <IconButton quiet icon="‹" label="Previous suggestion" onPress={() => show(current - 1)} />
          <View role="img" aria-label={`Suggestion ${current + 1} of ${count}`} style={styles.dots}>
            {list.map(({ id }, i) => (
              <View key={id} style={[styles.dot, i === current && styles.currentDot]} />
            ))}
          </View>
          <IconButton quiet icon="›" label="Next suggestion" onPress={() => show(current + 1)} />
          {reduced ? null : (
            <Press
              label={stopped ? "Let the suggestions move" : "Stop the suggestions"}
              onPress={() => setStopped(!stopped)}
              style={styles.stop}
            >
              <Text kind="small" tone="dim">
                {stopped ? "Play" : "Stop"}
              </Text>
            </Press>
          )}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Draws one suggestion. The same content is put into a pressable or a plain view, depending on
 * whether its action leads anywhere, so the two kinds look alike but for the "Go" badge.
 */
function NudgeCard({ nudge, onDismiss }: { nudge: Nudge; onDismiss: () => void }) {
  const { icon, title, message, subtitle, points, priority, action } = nudge;
  // Two fallbacks for two cases: `??` inside the brackets covers a nudge without a priority, the
  // one after them a priority that is not in the table. Both end at medium, so destructuring
  // cannot fail.
  const { tone, tint, accent } = LOOKS[priority ?? "medium"] ?? LOOKS.medium;
  // A missing or empty action and "checkin" open nothing. This one flag decides both the badge and
  // the pressable, so that "Go" is not promised where a tap does nothing.
  const opens = !!action && action !== "checkin";
  // A narrow layout lifts the line limits on title and message, letting the card grow taller
  // instead of cutting the words off.
  const narrow = useNarrow();
  const content = (
    <>
      <Glyph icon={icon} tint={color.card} />
      <View style={styles.words}>
        <Text kind="strong" numberOfLines={narrow ? undefined : 1}>
          {title}
        </Text>
        <Text kind="small" numberOfLines={narrow ? undefined : 2}>
          {message}
        </Text>
        {subtitle ? (
          <Text kind="tiny" tone="dim">
            {subtitle}
          </Text>
        ) : null}
      </View>
      <View style={styles.pills}>
        {points > 0 ? <Badge tone={tone} text={`+${points}`} /> : null}
        {opens ? <Badge fill={accent} text="Go" /> : null}
      </View>
    </>
  );
  // The border is the accent with two hex digits of alpha added: 40 is 64 of 255, about a quarter
  // opaque. That needs accents written as six-digit hex colours. The dismiss button is a sibling
  // of the pressable, not its child, so dismissing does not open the card as well.
  return (
    <View style={[styles.card, { backgroundColor: tint, borderColor: `${accent}40` }]}>
      {opens ? (
        <Press onPress={() => openFromOutside(action)} style={styles.content}>
          {content}
        </Press>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      <IconButton quiet icon="✕" label={`Dismiss: ${title}`} onPress={onDismiss} style={styles.dismiss} />
    </View>
  );
}

/**
 * Dismiss and stop are placed absolutely and take no room in their rows: the words keep their
 * width, and arrows and dots stay centred whether or not the stop control is there. The top
 * padding of `pills` adds to the `space.m` of `content`, so together they come to exactly
 * `touchSize`.
 */
const styles = StyleSheet.create({
  banner: { gap: space.s, marginTop: space.s },
  waiting: { height: 208, marginTop: space.s },
  card: { borderRadius: radius.card, borderWidth: 1 },
  content: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.m,
    minHeight: 112,
    padding: space.m,
  },
  words: { flex: 1, minWidth: 88, gap: 2 },
  // Below all that the cross takes of a touch.
  pills: { alignItems: "center", gap: space.xs, paddingTop: touchSize - space.m },
  dismiss: { position: "absolute", top: 0, right: 0 },
  controls: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  stop: { alignItems: "center", position: "absolute", right: 0 },
  dots: { flexDirection: "row", gap: space.xs + 2 },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: color.muted },
  currentDot: { width: 20, backgroundColor: color.action },
});
