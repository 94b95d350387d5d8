import { useEffect, useRef } from "react";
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

  useEffect(() => {
    const show = (part: Part) => {
      // The toolkit's types lack these methods of theirs.
      const own = scroller.current as { getInnerViewRef?(): View & Pick<Node, "contains"> } | null;
      const content = own?.getInnerViewRef?.();
      if (!content?.contains(part as unknown as Node)) return;
      part.measureLayout(content, (_left, top) =>
        // A field's label stays in sight.
        scroller.current?.scrollTo({ y: top - 2 * space.xxl, animated }),
      );
    };
    drawn.add(show);
    return () => void drawn.delete(show);
  }, [animated]);

  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      role={live ? "log" : undefined}
      aria-live={live ? "polite" : undefined}
      onContentSizeChange={live ? () => scroller.current?.scrollToEnd({ animated }) : undefined}
      {...rest}
    />
  );
}
