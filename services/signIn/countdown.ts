import { useEffect, useReducer } from "react";

/** Whole seconds left until a moment. Read from the clock, so that it is right after the device slept. */
export function useCountdown(until: number) {
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);
  const left = Math.max(0, Math.ceil((until - Date.now()) / 1000));
  const running = left > 0;
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(drawAgain, 1000);
    return () => clearInterval(timer);
  }, [running]);
  return left;
}
