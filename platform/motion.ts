import { useEffect, useRef, useState } from "react";
import { AccessibilityInfo, Animated, Platform } from "react-native";

/** Whether the device asks for less motion. */
export function useReducedMotion() {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {});
    const listener = AccessibilityInfo.addEventListener("reduceMotionChanged", setReduced);
    return () => listener?.remove();
  }, []);
  return reduced;
}

/** Browsers have none, and say so each time. */
export const useNativeDriver = Platform.OS !== "web";

/** Goes from 0 to 1 in so many milliseconds when something is shown; at once where less motion is asked for. */
export function useEntrance(shown: boolean, duration: number) {
  const reduced = useReducedMotion();
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (!shown) return progress.setValue(0);
    Animated.timing(progress, { toValue: 1, duration: reduced ? 0 : duration, useNativeDriver }).start();
  }, [shown, reduced, duration, progress]);
  return progress;
}
