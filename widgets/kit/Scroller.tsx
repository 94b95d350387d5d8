import { createContext, useContext, useEffect, useRef } from "react";
import { ScrollView, type ScrollViewProps, type View } from "react-native";
import { useReducedMotion } from "@/platform/motion";
import { space } from "@/platform/theme";

type Reveal = (part: View | null) => void;

const RevealContext = createContext<Reveal>(() => {});

/** Moves the page so that a part begins near its top, as for what opens below a field. */
export const useReveal = () => useContext(RevealContext);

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

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another part counts
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [part]);

  const reveal: Reveal = (part) => {
    // The toolkit's types lack this method of theirs.
    const content = (scroller.current as { getInnerViewRef?(): View } | null)?.getInnerViewRef?.();
    if (content)
      part?.measureLayout(content, (_left, top) =>
        // A field's label stays in sight.
        scroller.current?.scrollTo({ y: top - 2 * space.xxl, animated }),
      );
  };

  return (
    <RevealContext value={reveal}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        role={live ? "log" : undefined}
        aria-live={live ? "polite" : undefined}
        onContentSizeChange={live ? () => scroller.current?.scrollToEnd({ animated }) : undefined}
        {...rest}
      />
    </RevealContext>
  );
}
