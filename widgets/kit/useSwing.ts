import { useEffect, useRef } from "react";
import { Animated } from "react-native";
import { useNativeDriver, useReducedMotion } from "@/platform/motion";

/** Goes from 0 to 1 and back for as long as it is shown; stands still where less motion is asked for. */
export function useSwing(duration: number) {
  const reduced = useReducedMotion();
  const swing = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (reduced) return swing.setValue(0);
    const to = (toValue: number) => Animated.timing(swing, { toValue, duration, useNativeDriver });
    const loop = Animated.loop(Animated.sequence([to(1), to(0)]));
    loop.start();
    return () => loop.stop();
  }, [reduced, duration, swing]);
  return swing;
}
