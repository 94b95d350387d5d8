import { Children, type ReactNode, useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useKeyScroll } from "@/platform/keyScroll";
import { useRoom } from "@/platform/room";
import { space } from "@/platform/theme";

interface Props {
  /** Which of the things is chosen, counted from 0: it is brought into sight. */
  chosen?: number;
  gap?: number;
  /** They share the width where all of them fit. */
  fill?: boolean;
  children: ReactNode;
}

/** Things in one line, which scrolls sideways up to the edges of the page or card. */
export function Strip({ chosen = -1, gap = space.s, fill, children }: Props) {
  const scroller = useRef<ScrollView>(null);
  useKeyScroll(scroller);
  const seen = useRef({ from: 0, width: 0 });
  const places = useRef<{ x: number; width: number }[]>([]);

  const reveal = () => {
    const { from, width } = seen.current;
    const place = places.current[chosen];
    if (!place || !width || (place.x >= from && place.x + place.width <= from + width)) return;
    scroller.current?.scrollTo({ x: Math.max(0, place.x - 2 * space.xxl), animated: false });
  };
  useEffect(reveal, [chosen]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      // A mouse has nothing else to move it by.
      showsHorizontalScrollIndicator={useRoom() >= 700}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => {
        seen.current.from = nativeEvent.contentOffset.x;
      }}
      onLayout={({ nativeEvent }) => {
        seen.current.width = nativeEvent.layout.width;
        reveal();
      }}
      style={styles.strip}
      contentContainerStyle={[styles.content, { gap }]}
    >
      {Children.toArray(children).map((child, i) => (
        <View
          key={i}
          style={fill ? styles.filling : styles.thing}
          onLayout={({ nativeEvent }) => {
            places.current[i] = nativeEvent.layout;
            if (i === chosen) reveal();
          }}
        >
          {child}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -space.l },
  content: { flexGrow: 1, paddingHorizontal: space.l },
  thing: { flexShrink: 0 },
  filling: { flexGrow: 1, flexShrink: 0 },
});
