import { type Reachability, watchReachability } from "./reachability";
import { call } from "./request";

jest.mock("./request");
jest.mock("./connection", () => jest.requireActual("./connection.web"));

const browser = { onLine: true };
const events = new Map<string, () => void>();
Object.assign(globalThis, {
  navigator: browser,
  addEventListener: (name: string, listener: () => void) => events.set(name, listener),
  removeEventListener: (name: string) => events.delete(name),
});

let backendAnswers = true;
const browserSays = (name: "online" | "offline") => {
  browser.onLine = name === "online";
  events.get(name)?.();
};

test("the backend's answer decides what counts as connected, and silence is asked again", async () => {
  jest.useFakeTimers();
  jest.mocked(call).mockImplementation(async () => {
    if (!backendAnswers) throw new Error("Network Error");
    return { ok: true };
  });
  const reports: Reachability[] = [];
  const last = async (later = 0) => {
    await jest.advanceTimersByTimeAsync(later);
    const { isConnected, isInternetReachable } = reports.at(-1)!;
    return [isConnected, isInternetReachable, reports.length];
  };
  browserSays("online");
  const stop = watchReachability((now) => reports.push(now));
  expect(await last()).toEqual([true, true, 1]);

  browserSays("offline");
  expect(await last()).toEqual([true, true, 1]); // a backend on this machine needs no network

  backendAnswers = false;
  browserSays("online");
  expect(await last()).toEqual([true, false, 2]); // a network that leads nowhere

  backendAnswers = true;
  expect(await last(5000)).toEqual([true, true, 3]);

  stop();
  backendAnswers = false;
  expect(await last(600_000)).toEqual([true, true, 3]);
});
