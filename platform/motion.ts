import { useEffect, useRef, useState } from "react";
import { AccessibilityInfo, Animated, Platform } from "react-native";

/** Known before the first sheet opens: a browser's sheet whose motion is called off halfway never counts as open. */
let known = false;
const ask = () =>
  AccessibilityInfo.isReduceMotionEnabled().then(
    (reduced) => (known = reduced),
    () => known,
  );
ask();

/** Whether the device asks for less motion. */
export function useReducedMotion() {
  const [reduced, setReduced] = useState(known);
  useEffect(() => {
    ask().then(setReduced);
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
