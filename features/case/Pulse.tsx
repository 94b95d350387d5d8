import type { ReactNode } from "react";
import { Animated } from "react-native";
import { useSwing } from "@/widgets/kit/useSwing";

/** Grows and shrinks gently for as long as it is shown, unless the device asks for less motion. */
export function Pulse({ children }: { children: ReactNode }) {
  const scale = useSwing(1000).interpolate({ inputRange: [0, 1], outputRange: [1, 1.1] });
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
