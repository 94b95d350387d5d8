import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Linking } from "react-native";
import type { EmergencyCase } from "@/domain/emergency";
import { sentPoint } from "@/domain/geo";
import type { AuthUser } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { findPosition } from "@/platform/position";
import { queryClient } from "@/services/load";
import { useAuthStore } from "@/stores/auth";
import { CaseStatusScreen } from "./CaseStatusScreen";

const id = "65f000000000000000a1b2c3";

jest.mock("expo-router", () => ({
  ...jest.requireActual("expo-router"),
  useLocalSearchParams: () => ({ id: "65f000000000000000a1b2c3" }),
}));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));
jest.mock("@/platform/motion", () => ({
  ...jest.requireActual("@/platform/motion"),
  useReducedMotion: () => true,
}));
jest.mock("@/platform/position", () => ({ findPosition: jest.fn() }));
jest.mock("@/services/navigation", () => ({ goBack: jest.fn(), goHome: jest.fn() }));

const alerts = jest.mocked(showAlert);
let answers: Record<string, object>;
const asked: string[] = [];
let sockets: { readyState: number; onopen(): void; onclose(event: { code: number }): void }[];

const show = (changes: Partial<EmergencyCase>) => {
  answers = {
    [`/api/cases/${id}`]: { _id: id, id, customer_id: "u1", status: "CREATED", ...changes },
    "/api/rewards/earn": { success: true, pointsEarned: 1500, newBalance: 1700 },
  };
};

beforeEach(() => {
  queryClient.clear();
  asked.length = 0;
  alerts.mockClear();
  jest.mocked(findPosition).mockResolvedValue(null);
  for (const level of ["log", "error"] as const) jest.spyOn(console, level).mockImplementation();
  // Ends the socket that the test before has left.
  useAuthStore.setState({ user: null });
  sockets = [];
  global.WebSocket = class {
    static OPEN = 1;
    readyState = 0;
    send() {}
    close() {}
    constructor() {
      sockets.push(this as never);
    }
  } as never;
  useAuthStore.setState({ user: { _id: "u1" } as AuthUser });
  global.fetch = jest.fn(async (url: string) => {
    const { pathname } = new URL(url);
    asked.push(pathname);
    return new Response(JSON.stringify(answers[pathname] ?? { success: false }));
  }) as never;
});

/** What the next poll would find. */
const change = async (changes: Partial<EmergencyCase>) => {
  show(changes);
  await act(async () => void queryClient.invalidateQueries());
};

const openSockets = () =>
  act(async () => {
    for (const socket of sockets) {
      socket.readyState = 1;
      socket.onopen();
    }
  });

test("a case that ends while it is followed earns points once; one that had ended earns none", async () => {
  show({ status: "COMPLETED" });
  const first = render(<CaseStatusScreen />);
  await screen.findAllByText("Resolved");
  first.unmount();
  queryClient.clear();

  show({ status: "PARAMEDIC_ON_SCENE" });
  render(<CaseStatusScreen />);
  await screen.findByText("Paramedic is with you!");
  expect(asked).not.toContain("/api/rewards/earn");
  await change({ status: "COMPLETED" });
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  expect(alerts.mock.calls[0]![1]).toContain("You earned 1500 points");
  await change({ status: "COMPLETED", reason: "Accident" });
  expect(asked.filter((path) => path === "/api/rewards/earn")).toHaveLength(1);
});

test("a cancelled case shows nobody as coming and offers nothing to cancel", async () => {
  show({ status: "CANCELLED", priority: "CRITICAL" });
  render(<CaseStatusScreen />);
  await screen.findAllByText("CANCELLED");
  for (const text of [/CRITICAL EMERGENCY/, /Paramedic Arrival/, /Cancel Emergency/, /Response Flow/])
    expect(screen.queryByText(text)).toBeNull();
});

test("at the hospital nobody asks the paramedic's questions or offers to cancel", async () => {
  show({ status: "PARAMEDIC_EN_ROUTE", reason: "Accident" });
  answers["/api/emergency-triage/get-questions"] = {
    success: true,
    questions: [{ id: "q1", question: "Is the person awake?", options: ["Yes", "No"] }],
  };
  render(<CaseStatusScreen />);
  await screen.findByText(/Is the person awake/);
  expect(screen.getByText("Cancel Emergency")).toBeTruthy();
  await change({ status: "HOSPITAL_ARRIVED", reason: "Accident" });
  await screen.findAllByText(/at the hospital/i);
  expect(screen.queryByText(/Is the person awake/)).toBeNull();
  expect(screen.queryByText("Cancel Emergency")).toBeNull();
});

test.each(["CREATED", "NO_NEARBY_HOSPITALS", "ADMIN_ESCALATED", "AMBULANCE_DISPATCHED"])(
  "where no hospital is near, none is said to be alerted at %s",
  async (status) => {
    const no_nearby_hospitals = status !== "AMBULANCE_DISPATCHED";
    const admin_notified_at = no_nearby_hospitals ? undefined : "2027-01-01T10:00:00Z";
    show({ status, dispatch: { no_nearby_hospitals, admin_notified_at } });
    render(<CaseStatusScreen />);
    await screen.findByText("Emergency Response Flow");
    expect(screen.queryByText(/alerting|once a hospital accepts/i)).toBeNull();
  },
);

test("hospitals are listed up to the third, and counted from there", async () => {
  const alerted_hospitals = [1, 2, 3, 4, 5].map((i) => ({
    name: `Hospital ${i}`,
    distance_km: i,
    eta_minutes: 3 * i,
  }));
  show({ status: "HOSPITALS_ALERTED", dispatch: { alerted_hospitals } });
  render(<CaseStatusScreen />);
  await screen.findByText("Hospital 3");
  expect(screen.queryByText("Hospital 4")).toBeNull();
  expect(screen.getByText("+2 more hospitals alerted")).toBeTruthy();
  expect(screen.getByText("0 hospitals notified")).toBeTruthy();
  expect(screen.getByText("5 Alerted")).toBeTruthy();
});

test("family gets the place by WhatsApp, each contact with their own country's number", async () => {
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  // Help was called before the phone knew where it is.
  const here = { latitude: 19.07, longitude: 72.87, accuracy: 9, altitude: null };
  jest.mocked(findPosition).mockResolvedValue(here);
  show({ status: "PARAMEDIC_EN_ROUTE", location: sentPoint(null) });
  answers["/api/customer/profile/u1"] = {
    emergencyContacts: [
      { name: "Vikram", phone: "98111 22233" },
      { name: "Meera", phone: "+44 20 7946 0000" },
    ],
  };
  render(<CaseStatusScreen />);
  fireEvent.press(await screen.findByText("📤 Share My Location with Family"));
  fireEvent.press(await screen.findByText("💬 Send to All via WhatsApp"));
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  expect(open).toHaveBeenCalledTimes(1);
  expect(decodeURIComponent(open.mock.calls[0]![0])).toContain("q=19.07,72.87");
  await act(async () => alerts.mock.calls[0]![2]![1]!.onPress!());
  expect(open.mock.calls.map(([url]) => url.match(/\/(\d+)\?/)![1])).toEqual([
    "919811122233",
    "442079460000",
  ]);
});

test("a case that does not know its place hears it from the phone, however long ago it was raised", async () => {
  const here = { latitude: 19.07, longitude: 72.87, accuracy: 9, altitude: null };
  jest.mocked(findPosition).mockResolvedValue(here);
  show({ status: "ADMIN_ESCALATED", location: sentPoint(null) });
  render(<CaseStatusScreen />);
  await waitFor(() => expect(asked).toContain(`/api/cases/${id}/enrich`));
});

test.each([
  [{ accuracy: 2000 }, "Your location is known only roughly"],
  [{ seenAt: "2026-12-31T10:00:00Z" }, /^Your last known location, 31 Dec 2026/],
])("who was placed by %j is asked where they are, until helpers have come", async (doubt, told) => {
  const location = { latitude: 19.07, longitude: 72.87, ...doubt };
  show({ status: "PARAMEDIC_EN_ROUTE", location });
  render(<CaseStatusScreen />);
  await screen.findByText(told);
  expect(screen.getByText("📞 Call 112 and say where you are")).toBeTruthy();
  await change({ status: "PARAMEDIC_ON_SCENE", location });
  // With the next poll at the latest.
  await waitFor(() => expect(screen.queryByText(told)).toBeNull(), { timeout: 10_000 });
});

test("while the sockets are cut for a minute, the case and whoever is coming are followed all the same", async () => {
  jest.useFakeTimers();
  const later = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const comes = (name: string) => {
    const paramedic = { name, location: { lat: 28.6, lng: 77.2 }, eta_minutes: 5 };
    answers[`/api/tracking/case/${id}/providers`] = { success: true, paramedic };
  };
  show({ status: "PARAMEDIC_ASSIGNED" });
  comes("Ravi Nair");
  render(<CaseStatusScreen />);
  await later(0.1);
  await openSockets();
  expect(screen.getByText("● LIVE")).toBeTruthy();

  const cut = () => {
    for (const socket of sockets.splice(0)) socket.onclose({ code: 1006 });
  };
  for (let second = 0; second < 60; second += 3) {
    await act(async () => cut());
    await later(3);
  }
  expect(screen.getByText("● POLLING")).toBeTruthy();
  show({ status: "PARAMEDIC_EN_ROUTE", location: { latitude: 28.6139, longitude: 77.209 } });
  await later(3.1);
  expect(screen.getAllByText("Paramedic is rushing to your location").length).toBeGreaterThan(0);
  comes("Omkar Jadhav");
  await later(10);
  expect(screen.getByText("Omkar Jadhav")).toBeTruthy();
  jest.useRealTimers();
});

test("where there is a signal and no data, a case soon says of when it is, and is not called live", async () => {
  jest.useFakeTimers();
  const later = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  show({ status: "PARAMEDIC_EN_ROUTE" });
  render(<CaseStatusScreen />);
  await later(0.1);
  await openSockets();
  expect(screen.getAllByText("● LIVE").length).toBeGreaterThan(0);
  jest
    .mocked(global.fetch)
    .mockImplementation(
      (_, init) =>
        new Promise((_, reject) => init?.signal?.addEventListener("abort", () => reject(Error("Aborted")))),
    );
  await later(25);
  expect(screen.queryByText("● LIVE")).toBeNull();
  expect(screen.getByText(/^No connection. This is how it stood at/)).toBeTruthy();
  jest.useRealTimers();
});
