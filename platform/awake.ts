import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import { useEffect, useId } from "react";
import { AppState } from "react-native";

/** Keeps the screen on for so many milliseconds, where somebody watches without touching it. */
export function useAwake(duration: number) {
  const id = useId();
  useEffect(() => {
    const wake = () => void activateKeepAwakeAsync(id).catch(() => {});
    // A browser lets it sleep again once a call or another app has come in between.
    const returns = AppState.addEventListener("change", (state) => state === "active" && wake());
    const sleep = () => {
      returns.remove();
      deactivateKeepAwake(id).catch(() => {});
    };
    wake();
    const timer = setTimeout(sleep, duration);
    return () => {
      clearTimeout(timer);
      sleep();
    };
  }, [duration, id]);
}
