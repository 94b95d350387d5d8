import { AppState } from "react-native";

const clocks = () => ({ steady: performance.now(), day: Date.now() });

let slept = 0;
/** What the clocks said when the app was left. */
let left: ReturnType<typeof clocks> | undefined;

const sleptSince = (then: ReturnType<typeof clocks>) => {
  const now = clocks();
  return Math.max(0, now.day - then.day - (now.steady - then.steady));
};

AppState.addEventListener("change", (state) => {
  if (state !== "active") left ??= clocks();
  else if (left) {
    slept += sleptSince(left);
    left = undefined;
  }
});

/**
 * Milliseconds since some moment, by a clock that nobody sets. It stands still while a phone sleeps; only for the time
 * that the app was out of sight does the time of day count as well.
 */
export const elapsed = () => performance.now() + slept + (left ? sleptSince(left) : 0);
