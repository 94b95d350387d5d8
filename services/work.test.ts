import { act, renderHook } from "@testing-library/react-native";
import { showAlert } from "@/platform/alert";
import { RequestError } from "@/platform/request";
import { useWork } from "./work";

jest.mock("@/platform/alert");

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

test.each([
  [new RequestError("offline", "Network Error"), "Failed to cancel\nThere is no connection right now."],
  [new RequestError("refused", "", 409, { detail: "It has ended." }), "It has ended."],
  [new RequestError("server", "", 502), "Failed to cancel"],
])("whoever could not send something learns why: %s", async (error, told) => {
  jest.spyOn(console, "error").mockImplementation();
  const { result } = renderHook(useWork);
  await act(async () => {
    await result.current.send(() => Promise.reject(error), "Failed to cancel");
  });
  expect(showAlert).toHaveBeenLastCalledWith("Error", told);
});
