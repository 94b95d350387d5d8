import { act, renderHook } from "@testing-library/react-native";
import * as ear from "@/domain/symptoms/danger";
import { type Message, useTalk } from "./useTalk";

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** A conversation whose answers the test gives itself. */
const talk = (name?: string) => {
  const asked: { key: string; give: (text: string) => void; fail: () => void }[] = [];
  const answer = (_: string, key: string) =>
    new Promise<Message[]>((resolve, reject) =>
      asked.push({
        key,
        give: (text) => resolve([{ id: `${key}-answer`, text, at: "" }]),
        fail: () => reject(new Error("No network")),
      }),
    );
  const { result, unmount } = renderHook(() => useTalk([], { name, sorry: "Sorry.", answer }));
  return {
    unmount,
    asked,
    say: (words: string) => act(() => void result.current.say(words)),
    again: () => act(() => void result.current.again(result.current.messages.find(({ failed }) => failed)!)),
    type: (words: string) => act(() => result.current.setText(words)),
    typed: () => result.current.text,
    clear: () => act(() => result.current.clear()),
    texts: () => result.current.messages.map(({ text }) => text.slice(0, 12)),
  };
};

test("a message that was not sent can be sent again, as the same one", async () => {
  const { asked, say, again, type, typed, texts } = talk();
  await say("I have a cold");
  await say("A second tap");
  expect(texts()).toEqual(["I have a cold".slice(0, 12)]);
  await act(async () => asked[0]!.fail());
  expect(texts()).toEqual(["I have a col", "Sorry."]);
  await type("Since two");
  await again();
  expect(typed()).toBe("Since two");
  expect(asked.map(({ key }) => key)).toEqual([asked[0]!.key, asked[0]!.key]);
  await act(async () => asked[1]!.give("Rest."));
  expect(texts()).toEqual(["I have a col", "Rest."]);
});

test("in an emergency the first aid does not wait for a slow network", async () => {
  const { asked, say, texts } = talk();
  await say("He is not breathing");
  await act(async () => jest.advanceTimersByTime(3000));
  expect(texts()).toEqual(["He is not br", "Call 112 now"]);
  await act(async () => asked[0]!.give("Help comes."));
  expect(texts()).toEqual(["He is not br", "Help comes."]);
});

test("what was not sent is there again after the chat was closed, with its first aid", async () => {
  const first = talk("companion");
  await first.say("He is not breathing");
  first.unmount();
  const { asked, again, texts } = talk("companion");
  expect(texts()).toEqual(["He is not br", "Call 112 now"]);
  await again();
  expect(asked[0]!.key).toBe(first.asked[0]!.key);
  await act(async () => asked[0]!.give("Help comes."));
  expect(texts()).toEqual(["He is not br", "Help comes."]);
  expect(talk("companion").texts()).toEqual([]);
});

test("what was not sent in a former chat does not come back with the next one", async () => {
  const { asked, say, clear, unmount } = talk("doctor");
  await say("I have a cold");
  await act(async () => asked[0]!.fail());
  await clear();
  await say("My knee hurts");
  await act(async () => asked[1]!.fail());
  unmount();
  expect(talk("doctor").texts()).toEqual(["My knee hurt", "Sorry."]);
});

test("without an answer, and before the phone can hear an emergency, it asks whether there is one", async () => {
  jest.spyOn(ear, "isListening").mockReturnValue(false);
  const { asked, say, texts } = talk();
  await say("I have a cold");
  await act(async () => jest.advanceTimersByTime(3000));
  expect(texts()).toEqual(["I have a col", "Is somebody "]);
  await act(async () => asked[0]!.fail());
  expect(texts()).toEqual(["I have a col", "Is somebody "]);
});
