import { useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import { BackHandler } from "react-native";

/** While a step back is given and its screen is in front, the phone's back button takes it instead of leaving the page. */
export function useBackButton(stepBack: (() => void) | undefined) {
  const latest = useRef(stepBack);
  latest.current = useIsFocused() ? stepBack : undefined;
  const wanted = !!stepBack;
  useEffect(() => {
    if (!wanted) return;
    const listener = BackHandler.addEventListener("hardwareBackPress", () => {
      const step = latest.current;
      step?.();
      return !!step;
    });
    return () => listener.remove();
  }, [wanted]);
}
