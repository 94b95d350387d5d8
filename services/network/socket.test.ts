import { act, renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { useNetworkState } from "./networkState";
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
const signIn = (_id?: string) =>
  act(() => useAuthStore.setState({ user: _id ? ({ _id } as AuthUser) : null }));
const listen = (hear = jest.fn()) => renderHook(() => useWebSocket(hear));

let appIs: (state: AppStateStatus) => void;
beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ["log", "error", "warn"] as const) jest.spyOn(console, level).mockImplementation();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    appIs = (state) => act(() => listener(state));
    return { remove: () => {} };
  });
  globalThis.WebSocket = FakeSocket as unknown as typeof WebSocket;
  signIn();
  FakeSocket.opened = [];
  signIn("anna");
});
afterEach(() => jest.useRealTimers());

test("an outage costs five attempts, each after twice the wait; the way back to the app or a network begins anew", () => {
  listen();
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

  act(() => useNetworkState.setState({ isConnected: false }));
  expect(opened()).toBe(5);
  act(() => useNetworkState.setState({ isConnected: true }));
  expect(opened()).toBe(6);
  latest().drop(1000);
  jest.advanceTimersByTime(600_000);
  expect(opened()).toBe(6);

  appIs("active");
  expect(opened()).toBe(7);
  latest().drop();
  jest.advanceTimersByTime(3000);
  latest().open();
  latest().drop();
  jest.advanceTimersByTime(3000);
  expect(opened()).toBe(9);
});

test("all screens share one socket, and hear whole messages only", () => {
  const heard = [jest.fn(), jest.fn()];
  const home = listen(heard[0]);
  const screen = listen(heard[1]);
  expect(opened()).toBe(1);
  const subscribe = { type: "subscribe_case", case_id: "c1" } as const;
  screen.result.current.sendMessage(subscribe);
  latest().open();
  expect([home, screen].map(({ result }) => result.current.isConnected)).toEqual([true, true]);
  screen.result.current.sendMessage(subscribe);
  expect(latest().send.mock.calls).toEqual([['{"type":"subscribe_case","case_id":"c1"}']]);

  act(() => latest().onmessage({ data: "<html>" }));
  screen.unmount();
  act(() => latest().onmessage({ data: '{"type":"case_update","case_id":"c1"}' }));
  expect(heard.map((hear) => hear.mock.calls)).toEqual([[[{ type: "case_update", case_id: "c1" }]], []]);
});

test("a sign-out closes it, and the next person has a socket of their own", () => {
  const hear = jest.fn();
  const { result } = listen(hear);
  const annas = latest();
  annas.open();
  expect(annas.url).toMatch(/^ws:\/\/[^?]+\/api\/ws\/anna$/);

  signIn();
  expect(annas.close).toHaveBeenCalledWith(1000, "Signed out");
  expect([result.current.isConnected, opened()]).toEqual([false, 1]);
  signIn("bala");
  expect(latest().url).toMatch(/bala$/);
  act(() => annas.onmessage({ data: '{"type":"case_update","case_id":"late"}' }));
  expect(hear).not.toHaveBeenCalled();

  // One that opens after its person has gone is closed at once.
  const balas = latest();
  signIn();
  balas.open();
  expect(balas.close).toHaveBeenLastCalledWith(1000);
});
