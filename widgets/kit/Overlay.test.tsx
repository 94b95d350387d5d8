import { render, screen } from "@testing-library/react-native";
import { useIsFocused } from "expo-router";
import { Text } from "react-native";
import { Overlay } from "./Overlay";

jest.mock("expo-router", () => ({ useIsFocused: jest.fn() }));

test("what lies over a page does not lie over the next one, and is there again on the way back", () => {
  const inFront = jest.mocked(useIsFocused).mockReturnValue(true);
  const sheet = () => (
    <Overlay visible label="Result">
      <Text>What was read</Text>
    </Overlay>
  );
  render(sheet());
  for (const isInFront of [false, true]) {
    inFront.mockReturnValue(isInFront);
    screen.rerender(sheet());
    expect(!!screen.queryByText("What was read")).toBe(isInFront);
  }
});
