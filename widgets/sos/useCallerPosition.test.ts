/*
 * Runs the position hook against a mocked phone and checks the text, the doubt and what `settle`
 * hands over. `open` renders the hook and waits for its first search, so each test must line up
 * the phone's answers before calling it.
 */
import { act, renderHook } from "@testing-library/react-native";
import { findPosition, type PositionFix } from "@/platform/position";
import { useLastFix } from "@/services/fastLocation";
import { useCallerPosition } from "./useCallerPosition";

jest.mock("@/platform/position", () => ({ findPosition: jest.fn() }));

const phone = jest.mocked(findPosition);
const fix = (accuracy: number): PositionFix => ({
  latitude: 19.07,
  longitude: 72.87,
  accuracy,
  altitude: null,
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "log").mockImplementation();
  // The last fix lives outside the hook, so one test's position would otherwise show up in the
  // next.
  useLastFix.setState({ fix: undefined, foundAt: 0 });
  // Searches fail unless a test lines up an answer; this also covers a second, closer look.
  phone.mockReset().mockRejectedValue(new Error("Location timeout"));
});
// A search waits for seconds: its timer would keep the tests from ending.
afterEach(() => jest.useRealTimers());

const open = async () => {
  const { result } = renderHook(() => useCallerPosition());
  await act(async () => void (await result.current.find()));
  // Returns the holder and not its `current`, which is replaced on each render.
  return result;
};

test.each([
  [20, "Using current location", false],
  // What "approximate" gives on a phone, and the networks around a computer.
  [2000, "Your location is known only roughly", true],
])("a position that may be %i metres off: %s", async (accuracy, text, unsure) => {
  phone.mockResolvedValueOnce(fix(accuracy));
  expect((await open()).current).toMatchObject({ text, unsure });
});

test("the last position is named as such, until a better one comes", async () => {
  const foundAt = -5 * 3_600_000;
  useLastFix.setState({ fix: fix(20), foundAt });
  // Replaced at once by the promise's own `resolve` below, so the test decides when the second
  // search ends.
  let found = (_: PositionFix) => {};
  phone.mockRejectedValueOnce(new Error("Location timeout"));
  phone.mockReturnValueOnce(new Promise((resolve) => (found = resolve)));
  const position = await open();
  expect(position.current.text).toMatch(/^Your last known location, .*\d\d:\d\d/);
  expect(position.current.unsure).toBe(true);
  expect((await position.current.settle())!.seenAt).toBeTruthy();

  // Resolved inside `act`, so that the better fix has reached the hook's state before the text is
  // read.
  await act(async () => found(fix(8)));
  expect(position.current.text).toBe("Using current location");
  expect(await position.current.settle()).toMatchObject({ accuracy: 8 });
});
