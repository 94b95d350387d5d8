import { useEffect, useRef, useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { getStatusIndex, isActiveCase, STATUS_STEPS } from "@/domain/caseStatus";
import { useKeyScroll } from "@/platform/keyScroll";
import { useReducedMotion } from "@/platform/motion";
import { useWindow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

const mark = { reached: "#4CAF50", now: "#FF9800", ring: "#FFCC80", pending: "#E0E0E0" };
const dotSize = 36;
/** Of a step. Its words keep to it also where there is more room: they would run into those of the next. */
const narrowest = 70;

/** The seven steps in one row, which scrolls by itself to the step reached where not all of them fit. */
export function StatusProgress({ status }: { status: string }) {
  const current = getStatusIndex(status);
  const active = isActiveCase(status);
  const { position, sizes } = useStepMotion(current);
  const { fontScale } = useWindow();
  const strip = useRef<ScrollView>(null);
  useKeyScroll(strip);
  const [view, setView] = useState(0);
  const labelWidth = narrowest * fontScale;
  const width = Math.max(labelWidth, (view - 2 * space.s) / STATUS_STEPS.length);

  useEffect(() => {
    if (!view) return;
    const middle = space.s + (current + 0.5) * width;
    strip.current?.scrollTo({ x: Math.max(0, middle - view / 2), animated: false });
  }, [current, view, width]);

  const labelTone = (i: number) => {
    if (i === current) return "care";
    return i < current ? "good" : "dim";
  };

  return (
    <Card title="Status Progress">
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setView(nativeEvent.layout.width)}
        contentContainerStyle={styles.strip}
        style={styles.bleed}
      >
        {STATUS_STEPS.map(({ key, label, icon }, i) => {
          const reached = i <= current;
          const now = i === current;
          const filled = reached
            ? "100%"
            : position.interpolate({
                inputRange: [i, i + 1],
                outputRange: ["0%", "100%"],
                extrapolate: "clamp",
              });
          return (
            <View
              key={key}
              accessible
              role="img"
              aria-label={`${label}${now ? ", current step" : reached ? ", done" : ""}`}
              style={[styles.step, { width }]}
            >
              {i < STATUS_STEPS.length - 1 ? (
                <View style={styles.line}>
                  <Animated.View style={[styles.fill, { width: filled }]} />
                </View>
              ) : null}
              <Animated.View
                style={[
                  styles.dot,
                  reached && { backgroundColor: mark.reached },
                  now && active && styles.now,
                  { transform: [{ scale: sizes[i]! }] },
                ]}
              >
                <Text allowFontScaling={false} style={styles.icon}>
                  {reached ? icon : "○"}
                </Text>
              </Animated.View>
              <Text
                kind="tiny"
                tone={labelTone(i)}
                center
                style={[{ maxWidth: labelWidth }, now && styles.bold]}
              >
                {label}
              </Text>
            </View>
          );
        })}
      </ScrollView>
    </Card>
  );
}

/** The line springs to a new step, and every dot that was newly reached pops, one after another. */
function useStepMotion(current: number) {
  const reduced = useReducedMotion();
  const position = useRef(new Animated.Value(current)).current;
  const sizes = useRef(STATUS_STEPS.map(() => new Animated.Value(1))).current;
  const before = useRef(-1);

  useEffect(() => {
    const from = before.current;
    before.current = current;
    if (reduced || from < 0) position.setValue(current);
    if (reduced) return;
    const spring = (value: Animated.Value, toValue: number, friction: number, tension: number) =>
      Animated.spring(value, { toValue, friction, tension, useNativeDriver: false });
    const pops = sizes
      .slice(from + 1, current + 1)
      .map((size) => Animated.sequence([spring(size, 1.3, 3, 100), spring(size, 1, 5, 40)]));
    const motion = Animated.parallel([spring(position, current, 8, 40), Animated.stagger(200, pops)]);
    motion.start();
    return () => {
      motion.stop();
      for (const size of sizes) size.setValue(1);
    };
  }, [current, reduced, position, sizes]);

  return { position, sizes };
}

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -space.l, marginVertical: -space.m },
  // The current dot needs room to pop: what lies outside of a strip that scrolls is cut off.
  strip: { paddingHorizontal: space.s, paddingVertical: space.l + 2 },
  step: { alignItems: "center", gap: space.s },
  line: {
    position: "absolute",
    top: dotSize / 2 - 2,
    left: "50%",
    width: "100%",
    height: 4,
    backgroundColor: mark.pending,
  },
  fill: { height: 4, backgroundColor: mark.reached },
  dot: {
    width: dotSize,
    height: dotSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: mark.pending,
  },
  now: { backgroundColor: mark.now, boxShadow: `0 0 0 5px ${mark.ring}` },
  icon: { fontSize: 17, lineHeight: 24, color: color.dim },
  bold: { fontWeight: "700" },
});
