import { type ReactNode, useEffect, useRef } from "react";
import { Animated } from "react-native";
import { useNativeDriver, useReducedMotion } from "@/platform/motion";

/** Grows and shrinks gently for as long as it is shown, unless the device asks for less motion. */
export function Pulse({ children }: { children: ReactNode }) {
  const reduced = useReducedMotion();
  const scale = useRef(new Animated.Value(1)).current;

  useEffect(() => {
    if (reduced) return;
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 1000, useNativeDriver });
    const loop = Animated.loop(Animated.sequence([to(1.1), to(1)]));
    loop.start();
    return () => {
      loop.stop();
      scale.setValue(1);
    };
  }, [reduced, scale]);

  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
