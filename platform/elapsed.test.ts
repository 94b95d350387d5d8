/*
 * Moves the faked time of day apart from the steady clock, and checks what counts as passed.
 */
import { AppState, type AppStateStatus } from "react-native";

test("hours that the phone slept away from the app have passed; a clock that is set in front of it changes nothing", () => {
  jest.useFakeTimers();
  const listening = jest.spyOn(AppState, "addEventListener");
  // Loaded after the spy is set, because the module adds its listener while it loads.
  const { elapsed } = require("./elapsed") as typeof import("./elapsed");
  const turn = (state: AppStateStatus) => {
    for (const [, listener] of listening.mock.calls) listener(state);
  };
  const start = elapsed();
  const passed = () => Math.round((elapsed() - start) / 60_000);
  const setClock = (minutes: number) => jest.setSystemTime(Date.now() + minutes * 60_000);

  setClock(120);
  jest.advanceTimersByTime(60_000);
  expect(passed()).toBe(1);
  turn("background");
  jest.advanceTimersByTime(60_000);
  setClock(300);
  // Two minutes on the steady clock, plus the 300 that only the time of day gained since
  // "background".
  expect(passed()).toBe(302);
  turn("active");
  setClock(-300);
  expect(passed()).toBe(302);
  jest.useRealTimers();
});
