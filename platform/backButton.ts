import { useEffect, useRef } from "react";
import { BackHandler } from "react-native";

/** While a step back is given, the phone's back button takes it instead of leaving the page. */
export function useBackButton(stepBack: (() => void) | undefined) {
  const latest = useRef(stepBack);
  latest.current = stepBack;
  const wanted = !!stepBack;
  useEffect(() => {
    if (!wanted) return;
    const listener = BackHandler.addEventListener("hardwareBackPress", () => {
      latest.current?.();
      return true;
    });
    return () => listener.remove();
  }, [wanted]);
}
