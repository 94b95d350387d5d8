import { AppState } from "react-native";

/** Waits this many milliseconds of the app's own time: while a phone has stopped the app, it does not count. */
export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Waits this many milliseconds, or until the app is left: a phone stops all timers while another app is in front. */
export const pause = (ms: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      leaving.remove();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const leaving = AppState.addEventListener("change", (state) => state === "background" && end());
    if (AppState.currentState === "background") end();
  });
