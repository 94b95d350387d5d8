import { createContext, useContext, useEffect, useRef } from "react";
import { ScrollView, type ScrollViewProps, type View } from "react-native";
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
  /** Goes to its end whenever something is added there. */
  live?: boolean;
}

/** The content of a screen or sheet, which scrolls when it is too long. */
export function Scroller({ part, live, ...rest }: Props) {
  const scroller = useRef<ScrollView>(null);
  const animated = !useReducedMotion();
  useKeyScroll(scroller);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another part counts
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [part]);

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

  return (
    <WatchContext value={watch}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        role={live ? "log" : undefined}
        aria-live={live ? "polite" : undefined}
        onContentSizeChange={live ? () => scroller.current?.scrollToEnd({ animated }) : undefined}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => move({ top: nativeEvent.contentOffset.y })}
        onLayout={({ nativeEvent }) => move({ height: nativeEvent.layout.height })}
        {...rest}
      />
    </WatchContext>
  );
}
