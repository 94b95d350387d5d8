/*
 * Renders the hook once, then presses the button through the listener it registered, with the
 * screen covered and in front again.
 */
import { renderHook } from "@testing-library/react-native";
import { useIsFocused } from "expo-router";
import { BackHandler } from "react-native";
import { useBackButton } from "./backButton";

jest.mock("expo-router", () => ({ useIsFocused: jest.fn() }));

test("a page that is covered by another leaves the back button to that one", () => {
  const listening = jest.spyOn(BackHandler, "addEventListener");
  const stepBack = jest.fn();
  const inFront = jest.mocked(useIsFocused).mockReturnValue(true);
  const { rerender } = renderHook(() => useBackButton(stepBack));
  // Focus does not change the effect's `wanted`, so this first listener stays registered and finds
  // the current step in a ref at each press.
  const press = listening.mock.calls[0]![1] as () => boolean;

  inFront.mockReturnValue(false);
  rerender({});
  expect(press()).toBe(false);
  expect(stepBack).not.toHaveBeenCalled();
  inFront.mockReturnValue(true);
  rerender({});
  expect(press()).toBe(true);
  expect(stepBack).toHaveBeenCalledTimes(1);
});
