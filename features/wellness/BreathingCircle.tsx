/*
 * Draws a circle that swells and shrinks in the rhythm of a breath, with a word inside it. The
 * swing and the word's timer are given the same half breath; the word changes only where reduced
 * motion is asked for.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { BREATH_SECONDS } from "@/domain/wellness";
import { useReducedMotion } from "@/platform/motion";
import { color, radius, space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";
import { useSwing } from "@/widgets/kit/useSwing";

/**
 * In milliseconds: a breath of 8 seconds would give 4000 for each direction.
 */
const half = (BREATH_SECONDS * 1000) / 2;

/** Where nothing may move, words say what the circle would. */
function useWord() {
  const reduced = useReducedMotion();
  const [isIn, setIn] = useState(true);
  useEffect(() => {
    // With motion allowed the word stays the same, so no timer is started.
    if (!reduced) return;
    const timer = setInterval(() => setIn((now) => !now), half);
    return () => clearInterval(timer);
  }, [reduced]);
  if (!reduced) return "Breathe";
  return isIn ? "Breathe in" : "Breathe out";
}

/** Grows while one breathes in, and shrinks while one breathes out. */
export function BreathingCircle() {
  const scale = useSwing(half).interpolate({ inputRange: [0, 1], outputRange: [1, 1.4] });
  return (
    <View style={styles.room}>
      <Animated.View style={[styles.circle, { transform: [{ scale }] }]}>
        <Text kind="lead" allowFontScaling={false}>
          {useWord()}
        </Text>
      </Animated.View>
    </View>
  );
}

const size = 160;

/**
 * Scaling does not change the layout, so the room is made high enough for the largest circle, 160
 * * 1.4 = 224, plus space above and below; the 1.4 must match the outputRange in BreathingCircle.
 */
const styles = StyleSheet.create({
  room: { height: size * 1.4 + 2 * space.l, alignItems: "center", justifyContent: "center" },
  circle: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
});
