/*
 * Checks that advice given for one emergency disappears once the text also tells of another that
 * rules it out.
 */
import { act, render, screen } from "@testing-library/react-native";
import { CannotWait } from "./CannotWait";

jest.mock("@/services/navigation", () => ({}));

/**
 * The awaited empty `act` lets effects and deferred updates settle before anything is looked for.
 */
const show = async (text: string) => {
  render(<CannotWait text={text} />);
  await act(async () => {});
};

test("what a second emergency forbids is not said for the first", async () => {
  await show("chest pain");
  expect(screen.getByText(/aspirin/)).toBeTruthy();
  await show("chest pain and he vomits blood");
  expect(screen.getByText(/^Call 112 now/)).toBeTruthy();
  expect(screen.queryByText(/aspirin/)).toBeNull();
});
