import { createContext, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from "react";
import { Platform, ScrollView, type ScrollViewProps, StyleSheet, type View } from "react-native";
import { useKeyScroll } from "@/platform/keyScroll";
import { useReducedMotion } from "@/platform/motion";
import { space } from "@/platform/theme";

/** Something that is drawn: a view, a text or a field. */
export type Part = Pick<View, "measureLayout">;

const drawn = new Set<(part: Part) => void>();

/** Moves the page or sheet that holds a part so that it begins near the top, as for what opens below a field. */
export const reveal = (part: Part | null) => {
  if (part) for (const show of drawn) show(part);
};

/** How far the page is scrolled, how much of it is in sight, and where a part of it begins. */
interface Sight {
  top: number;
  height: number;
  topOf(part: Part, then: (top: number) => void): void;
}

type Watch = (look: (sight: Sight) => void) => () => void;

const WatchContext = createContext<Watch>(() => () => {});

/** For what is drawn only where it is in sight: hears of every move of the page around it. */
export const useSight = () => useContext(WatchContext);

interface Props extends ScrollViewProps {
  /** Names what is shown; something else begins at its top. */
  part?: string;
  /**
   * Names what stands at the end, as in a chat: the page begins there, and goes there when something else does. What
   * is added before stays out of sight.
   */
  live?: string;
  /** Where what came last begins: a live page goes no further, so that it is read from there. */
  newest?: RefObject<Part | null>;
}

/** A browser counts from the end by itself, where the first thing is drawn last. */
const countsFromEnd = Platform.OS === "web";

/** The content of a screen or sheet, which scrolls when it is too long. */
export function Scroller({ part, live, newest, style, ...rest }: Props) {
  const scroller = useRef<ScrollView>(null);
  const animated = !useReducedMotion();
  useKeyScroll(scroller);

  const before = useRef(part);
  useEffect(() => {
    // A page that opens stands there already, and would be laid out twice.
    if (before.current !== part) scroller.current?.scrollTo({ y: 0, animated: false });
    before.current = part;
  }, [part]);

  const { current: sight } = useRef<Sight>({
    top: 0,
    height: 0,
    topOf(part, then) {
      // The toolkit's types lack these methods of theirs.
      const own = scroller.current as { getInnerViewRef?(): View & Pick<Node, "contains"> } | null;
      const content = own?.getInnerViewRef?.();
      if (content?.contains(part as unknown as Node)) part.measureLayout(content, (_left, top) => then(top));
    },
  });

  useEffect(() => {
    const show = (part: Part) =>
      // A field's label stays in sight.
      sight.topOf(part, (top) => scroller.current?.scrollTo({ y: top - 2 * space.xxl, animated }));
    drawn.add(show);
    return () => void drawn.delete(show);
  }, [animated, sight]);

  const { current: watchers } = useRef(new Set<(sight: Sight) => void>());
  const { current: watch } = useRef<Watch>((look) => {
    watchers.add(look);
    look(sight);
    return () => void watchers.delete(look);
  });
  const move = (change: Partial<Sight>) => {
    Object.assign(sight, change);
    for (const look of watchers) look(sight);
  };

  const isLive = live !== undefined;
  const length = useRef(0);
  /** How far the end of a live page is out of sight. */
  const toEnd = useRef(0);
  /** What a live page keeps in sight, until the person scrolls elsewhere. */
  const held = useRef<"newest" | "end">(undefined);
  /** Where it has gone for that. */
  const place = useRef<number>(undefined);

  // Before anything hears of the new size
  useLayoutEffect(() => {
    if (live === undefined) return;
    toEnd.current = 0;
    held.current = "newest";
    place.current = undefined;
  }, [live]);

  // Without a motion: what comes while the page is moving would end it halfway.
  const follow = () => {
    if (!held.current) return;
    const first = held.current === "newest" && newest?.current;
    if (!first) {
      held.current = "end";
      return scroller.current?.scrollToEnd({ animated: false });
    }
    sight.topOf(first, (top) => {
      const end = Math.max(0, length.current - sight.height);
      place.current = Math.min(end, top - space.l);
      scroller.current?.scrollTo({ y: place.current - (countsFromEnd ? end : 0), animated: false });
    });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: `follow` reads what is current
  useEffect(follow, [live]);

  return (
    <WatchContext value={watch}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        role={isLive ? "log" : undefined}
        aria-live={isLive ? "polite" : undefined}
        maintainVisibleContentPosition={isLive ? { minIndexForVisible: 0 } : undefined}
        onContentSizeChange={(_, height) => {
          length.current = height;
          if (!isLive) return;
          follow();
          move({ top: Math.max(0, height - sight.height - toEnd.current) });
        }}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const hidden = contentSize.height - layoutMeasurement.height;
          const top = contentOffset.y + (isLive && countsFromEnd ? hidden : 0);
          toEnd.current = hidden - top;
          const isLeft = place.current !== undefined && Math.abs(top - place.current) > near;
          if (isLeft || held.current !== "newest") held.current = toEnd.current < near ? "end" : undefined;
          move({ top });
        }}
        onLayout={({ nativeEvent }) => {
          move({ height: nativeEvent.layout.height });
          if (isLive) follow();
        }}
        style={[isLive && countsFromEnd && styles.fromEnd, style]}
        {...rest}
      />
    </WatchContext>
  );
}

/** Who has scrolled no further than this still follows what comes. */
const near = 80;

const styles = StyleSheet.create({ fromEnd: { flexDirection: "column-reverse" } });
