import { act, renderHook } from "@testing-library/react-native";
import { useWork } from "./work";

test("a request sent again after its answer was lost has the same key, and the next one has another", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const { result } = renderHook(useWork);
  const keys: string[] = [];
  const book = (content: object, lost = false) =>
    act(async () => {
      await result.current.send(async () => {
        keys.push(result.current.keyFor(content));
        if (lost) throw new Error("No network");
      }, "Failed to book");
    });
  await book({ day: "2027-01-05" }, true);
  await book({ day: "2027-01-05" });
  await book({ day: "2027-01-05" });
  await book({ day: "2027-01-06" });
  expect(keys[1]).toBe(keys[0]);
  expect(new Set(keys).size).toBe(3);
});
