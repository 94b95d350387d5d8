import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import { useEffect } from "react";

/** Keeps the screen on for so many milliseconds, where somebody watches without touching it. */
export function useAwake(duration: number) {
  useEffect(() => {
    const sleep = () => void deactivateKeepAwake("watching").catch(() => {});
    activateKeepAwakeAsync("watching").catch(() => {});
    const timer = setTimeout(sleep, duration);
    return () => {
      clearTimeout(timer);
      sleep();
    };
  }, [duration]);
}
