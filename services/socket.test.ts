import { act, renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { useWebSocket } from "./socket";

class FakeSocket {
  static OPEN = 1;
  static opened: FakeSocket[] = [];
  readyState = 0;
  onopen = () => {};
  onclose = (_: { code: number }) => {};
  onmessage = (_: { data: string }) => {};
  send = jest.fn();
  close = jest.fn();
  constructor(readonly url: string) {
    FakeSocket.opened.push(this);
  }
  open() {
    this.readyState = 1;
    act(() => this.onopen());
  }
  drop(code = 1006) {
    this.readyState = 3;
    act(() => this.onclose({ code }));
  }
}

const opened = () => FakeSocket.opened.length;
const latest = () => FakeSocket.opened.at(-1)!;
const signIn = (_id: string) => act(() => useAuthStore.setState({ user: { _id } as AuthUser }));

let appIs: (state: AppStateStatus) => void;
beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ["log", "error", "warn"] as const) jest.spyOn(console, level).mockImplementation();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    appIs = (state) => act(() => listener(state));
    return { remove: () => {} };
  });
  globalThis.WebSocket = FakeSocket as unknown as typeof WebSocket;
  FakeSocket.opened = [];
  signIn("anna");
});
afterEach(() => jest.useRealTimers());

test("an outage costs five attempts, each after twice the wait; the way back to the app begins anew", () => {
  renderHook(() => useWebSocket());
  for (const wait of [3000, 6000, 12_000, 24_000]) {
    const before = opened();
    latest().drop();
    jest.advanceTimersByTime(wait - 1);
    expect(opened()).toBe(before);
    jest.advanceTimersByTime(1);
    expect(opened()).toBe(before + 1);
  }
  latest().drop();
  jest.advanceTimersByTime(600_000);
  expect(opened()).toBe(5);

  appIs("active");
  expect(opened()).toBe(6);
  latest().drop();
  jest.advanceTimersByTime(3000);
  latest().open();
  latest().drop();
  jest.advanceTimersByTime(3000);
  expect(opened()).toBe(8);
});

test("a normal close and disconnect() end the socket until the app comes back", () => {
  const { result } = renderHook(() => useWebSocket());
  latest().open();
  latest().drop(1000);
  jest.advanceTimersByTime(600_000);
  expect(opened()).toBe(1);
  expect(result.current.isConnected).toBe(false);

  appIs("active");
  latest().open();
  act(() => result.current.disconnect());
  expect(latest().close).toHaveBeenCalledWith(1000, "User disconnected");
  act(() => result.current.connect());
  expect(opened()).toBe(2);
  appIs("active");
  expect(opened()).toBe(3);
});

test("only whole messages of the current user's open socket arrive, and only there can be sent", () => {
  const heard = jest.fn();
  const { result, unmount } = renderHook(() => useWebSocket(heard));
  const subscribe = { type: "subscribe_case", case_id: "c1" } as const;
  const annas = latest();
  expect(annas.url).toMatch(/^ws:\/\/[^?]+\/api\/ws\/anna$/);
  result.current.sendMessage(subscribe);
  annas.open();
  result.current.sendMessage(subscribe);
  expect(annas.send.mock.calls).toEqual([['{"type":"subscribe_case","case_id":"c1"}']]);

  act(() => annas.onmessage({ data: "<html>" }));
  act(() => annas.onmessage({ data: '{"type":"case_update","case_id":"c1"}' }));
  expect(heard.mock.calls).toEqual([[{ type: "case_update", case_id: "c1" }]]);

  signIn("bala");
  expect(latest().url).toMatch(/bala$/);
  act(() => annas.onmessage({ data: '{"type":"case_update","case_id":"late"}' }));
  expect(heard).toHaveBeenCalledTimes(1);

  unmount();
  latest().open();
  expect(latest().close).toHaveBeenLastCalledWith(1000);
});
