/*
 * Shows device icons in motion: tiles that fade and spring in one after another while floating,
 * and a large ringed sign that swings. Entrance and float are separate animated values which meet
 * in one style, so neither has to wait for the other.
 */
import { useEffect, useRef } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useNativeDriver, useReducedMotion } from "@/platform/motion";
import { color } from "@/platform/theme";
import { Glyph } from "../kit/Glyph";
import { useSwing } from "../kit/useSwing";

interface Props {
  icon: string;
  /** Milliseconds until it appears. */
  delay: number;
  tint: string;
}

/** A tile that comes in and floats. */
export function AnimatedDevice({ icon, delay, tint }: Props) {
  const reduced = useReducedMotion();
  // The delay is added so that tiles do not move in step: a delay of 200 gives 1700.
  const float = useSwing(1500 + delay);
  // Held in a ref, so a new render does not send a visible tile back to 0.
  const shown = useRef(new Animated.Value(0)).current;
  const size = useRef(new Animated.Value(0.8)).current;
  useEffect(() => {
    // The end values must be set here: opacity starts at 0, and the tile would stay invisible
    // without its entrance.
    if (reduced) {
      shown.setValue(1);
      size.setValue(1);
      return;
    }
    const entrance = Animated.parallel([
      Animated.timing(shown, { toValue: 1, duration: 600, delay, useNativeDriver }),
      Animated.spring(size, { toValue: 1, tension: 50, friction: 7, delay, useNativeDriver }),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [reduced, delay, shown, size]);
  // Negative is upwards: halfway through the swing the tile stands 4 above its place.
  const translateY = float.interpolate({ inputRange: [0, 1], outputRange: [0, -8] });
  return (
    <Animated.View style={{ opacity: shown, transform: [{ scale: size }, { translateY }] }}>
      <Glyph icon={icon} tint={tint} size={56} />
    </Animated.View>
  );
}

/** A large sign in two faint rings, which breathes, or floats up and down. */
export function Pulse({ icon, floats }: { icon: string; floats?: boolean }) {
  const swing = useSwing(floats ? 2000 : 1000);
  // Both movements are derived from the same swing, but only one is put into the style.
  const scale = swing.interpolate({ inputRange: [0, 1], outputRange: [1, 1.05] });
  const translateY = swing.interpolate({ inputRange: [0, 1], outputRange: [0, -10] });
  return (
    <View aria-hidden style={[styles.ring, styles.outer]}>
      <View style={styles.ring}>
        <Animated.View style={[styles.disc, { transform: [floats ? { translateY } : { scale }] }]}>
          <Glyph icon={icon} tint="transparent" size={80} />
        </Animated.View>
      </View>
    </View>
  );
}

/**
 * The two digits added to the colour are its opacity in hex, 40 being about a quarter and 20 about
 * an eighth; this needs a six-digit hex colour.
 */
const styles = StyleSheet.create({
  ring: {
    alignSelf: "center",
    padding: 12,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: `${color.company}40`,
  },
  outer: { borderColor: `${color.company}20` },
  disc: { padding: 12, borderRadius: 999, backgroundColor: color.companyTint },
});
