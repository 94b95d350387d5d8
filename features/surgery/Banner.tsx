import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useKeyScroll } from "@/platform/keyScroll";
import { useReducedMotion } from "@/platform/motion";
import { color, radius, space } from "@/platform/theme";
import { Row } from "@/widgets/kit/Row";

const SLIDES = [
  { icon: "🏥", title: "FREE Consultation", subtitle: "With Expert Surgeons" },
  { icon: "⚡", title: "Same Day Admission", subtitle: "No Waiting Period" },
  { icon: "💳", title: "Insurance Accepted", subtitle: "Cashless Treatment" },
];

/** What speaks for a surgery here: one slide after the other, by itself or by a swipe. */
export function Banner() {
  const reduced = useReducedMotion();
  const scroller = useRef<ScrollView>(null);
  useKeyScroll(scroller);
  const [width, setWidth] = useState(0);
  const [shown, setShown] = useState(0);

  // It goes on from wherever a swipe came to rest.
  useEffect(() => {
    if (reduced) return;
    const next = (shown + 1) % SLIDES.length;
    const timer = setInterval(() => scroller.current?.scrollTo({ x: next * width }), 3000);
    return () => clearInterval(timer);
  }, [shown, width, reduced]);

  return (
    <View style={styles.banner} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => width && setShown(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {SLIDES.map((slide) => (
          <View key={slide.title} style={[styles.slide, { width }]}>
            <Row {...slide} tint={color.card} />
          </View>
        ))}
      </ScrollView>
      <View aria-hidden style={styles.dots}>
        {SLIDES.map(({ title }, i) => (
          <View key={title} style={[styles.dot, i === shown && styles.wide]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { borderRadius: radius.card, backgroundColor: color.actionTint, overflow: "hidden" },
  slide: { padding: space.l, paddingBottom: space.s },
  dots: { flexDirection: "row", justifyContent: "center", gap: space.xs, paddingBottom: space.m },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: color.muted },
  wide: { width: 20, backgroundColor: color.action },
});
