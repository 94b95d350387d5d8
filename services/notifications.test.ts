import { dayOf } from "@/domain/date";
import * as platform from "@/platform/notifications";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { shouldShowDailyCheckin } from "./dailyCheckin";
import { openFromOutside } from "./navigation";
import { processOfflineQueue } from "./network/offlineQueue";
import {
  answerWhileClosed,
  setNotificationUser,
  setupNotificationResponseListener,
} from "./notificationActions";
import { scheduleMedicationReminders } from "./notifications";

jest.mock("@/platform/notifications", () => {
  const names = ["notify", "scheduledIds", "cancel", "cancelAll", "dismiss", "askToNotify", "onAnswer"];
  return Object.fromEntries(names.map((name) => [name, jest.fn()]));
});
jest.mock("./navigation", () => ({ openFromOutside: jest.fn() }));

const phone = jest.mocked(platform);
const noon = new Date().setHours(12, 0);

/** Presses a button on a notification, as the phone reports it. */
const press = async (button: string | undefined, data: object = {}, id = `${Math.random()}`, date = noon) => {
  setupNotificationResponseListener();
  const answer = { id, date, button, notice: { title: "Title", body: "Body", data } };
  await phone.onAnswer.mock.lastCall![0](answer);
};

const posted = () =>
  jest
    .mocked(global.fetch)
    .mock.calls.map(([url, options]) => [new URL(String(url)).pathname, JSON.parse(String(options!.body))]);

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, "log").mockImplementation();
  jest.spyOn(console, "error").mockImplementation();
  phone.notify.mockResolvedValue("");
  phone.askToNotify.mockResolvedValue(true);
  phone.cancel.mockResolvedValue();
  phone.dismiss.mockResolvedValue();
  global.fetch = jest.fn(async () => new Response('{"success":true}'));
  await storage.removeMany(["user_id", "last_daily_checkin"]);
  await setNotificationUser("asha");
});

test("every medicine keeps its reminders, whatever is wrong with another one", async () => {
  phone.scheduledIds.mockResolvedValue([
    "med-reminder-old-0800",
    "dr-zivanta-morning-checkin",
    "med-reminder-x-1",
  ]);
  phone.cancel.mockRejectedValueOnce(new Error("gone"));
  phone.notify.mockImplementation(async (_, __, id) => {
    if (id?.includes("broken")) throw new Error("refused");
    return id!;
  });
  await scheduleMedicationReminders([
    { id: "broken", name: "Aspirin", time_slots: ["08:00"] },
    { id: "odd", name: "Zinc", time_slots: ["noon", "9", "8:30"] },
    {
      id: "good",
      name: "Metformin",
      dosage: "500 mg",
      instructions: "after food",
      time_slots: ["08:00", "20:30"],
    },
    { id: "asNeeded", name: "Paracetamol" },
  ]);
  expect(phone.cancel.mock.calls.flat()).toEqual(["med-reminder-old-0800", "med-reminder-x-1"]);
  expect(phone.notify.mock.calls.map(([, when, id]) => [id, when])).toEqual([
    ["med-reminder-broken-0800", { hour: 8, minute: 0 }],
    ["med-reminder-odd-830", { hour: 8, minute: 30 }],
    ["med-reminder-good-0800", { hour: 8, minute: 0 }],
    ["med-reminder-good-2030", { hour: 20, minute: 30 }],
  ]);
  expect(phone.notify.mock.lastCall![0]).toMatchObject({
    title: "💊 Time for Metformin",
    body: "500 mg — after food",
    data: { medication_id: "good", scheduled_time: "20:30" },
  });
});

const today = dayOf(new Date());
const dose = {
  medication_id: "m1",
  medication_name: "Metformin",
  // Due today at any hour at which the tests run.
  scheduled_time: "00:00",
  route: "/main/medications",
};

test.each([
  [
    "MOOD_GREAT",
    {},
    "/api/smart-nudges/quick-checkin",
    { mood: "great", source: "notification" },
    "😊 Awesome!",
  ],
  [
    "MOOD_NOT_GOOD",
    {},
    "/api/smart-nudges/quick-checkin",
    { mood: "not_good", source: "notification" },
    undefined,
  ],
  [
    "MED_TAKEN",
    dose,
    "/api/medications/log-dose",
    { medication_id: "m1", scheduled_time: "00:00", action: "taken", date: today },
    "✅ Dose logged!",
  ],
  [
    "MED_SKIP",
    dose,
    "/api/medications/log-dose",
    { medication_id: "m1", scheduled_time: "00:00", action: "skipped", date: today },
    "⏭️ Dose skipped",
  ],
])(
  "%s, pressed twice in a hurry, is recorded and confirmed once",
  async (button, data, address, body, title) => {
    await Promise.all([press(button, data, button), press(button, data, button)]);
    expect(posted()).toEqual([[address, { user_id: "asha", ...body }]]);
    expect(phone.notify.mock.calls.map(([notice]) => notice.title)).toEqual(title ? [title] : []);
  },
);

test("a dose that was refused keeps its reminder, which can be pressed again", async () => {
  jest.mocked(global.fetch).mockResolvedValueOnce(new Response('{"detail":"Sign in"}', { status: 401 }));
  await press("MED_TAKEN", dose, "reminder");
  expect([phone.dismiss.mock.calls, phone.notify.mock.calls]).toEqual([[], []]);
  await press("MED_TAKEN", dose, "reminder");
  expect(phone.dismiss.mock.calls).toEqual([["reminder"]]);
  expect(phone.notify.mock.lastCall![0].title).toBe("✅ Dose logged!");
});

test("without a network a dose waits on the phone, with the day that it is for", async () => {
  await useAuthStore.getState().setUser({ _id: "asha", phone: "" });
  jest.mocked(global.fetch).mockRejectedValueOnce(new TypeError("no network"));
  await press("MED_TAKEN", dose);
  expect(phone.notify.mock.lastCall![0].body).toMatch(/until there is a network/);
  await processOfflineQueue();
  expect(posted().at(-1)).toEqual(["/api/medications/log-dose", expect.objectContaining({ date: today })]);
});

test("the reminder of last night, answered after midnight, is about yesterday's dose", async () => {
  const midnight = new Date().setHours(0, 20);
  await press("MED_TAKEN", { ...dose, scheduled_time: "23:50" }, undefined, midnight);
  const yesterday = dayOf(new Date(midnight - 3_600_000));
  expect(posted()).toEqual([["/api/medications/log-dose", expect.objectContaining({ date: yesterday })]]);
});

test("an answer on a notification is the answer of the day, unless it did not arrive", async () => {
  jest.mocked(global.fetch).mockRejectedValueOnce(new TypeError("no network"));
  await press("MOOD_OKAY");
  expect([await shouldShowDailyCheckin(), phone.notify.mock.calls]).toEqual([true, []]);
  await press("MOOD_OKAY");
  expect(await shouldShowDailyCheckin()).toBe(false);
});

test.each([
  [undefined, dose, "/main/medications"],
  ["NUDGE_ACT", { route: "/main/rewards" }, "/main/rewards"],
  ["MOOD_NOT_GOOD", {}, "/main/dr-zivanta"],
  ["MED_TAKEN", dose, undefined],
  ["MED_SNOOZE", dose, undefined],
])("a press on %s opens the right screen, or none", async (button, data, route) => {
  jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick"] });
  await press(button, data);
  jest.runAllTimers();
  jest.useRealTimers();
  expect(jest.mocked(openFromOutside).mock.calls.flat()).toEqual(route ? [route] : []);
});

test("while the app is closed, a button that opens it waits for the app", async () => {
  const pressed = { id: "closed", date: noon, notice: { title: "", body: "", data: dose } };
  await answerWhileClosed({ ...pressed, button: "MOOD_NOT_GOOD" });
  expect(posted()).toEqual([]);
  await press("MOOD_NOT_GOOD", {}, "closed");
  await answerWhileClosed({ ...pressed, button: "MED_TAKEN" });
  expect(posted().map(([path]) => path)).toEqual([
    "/api/smart-nudges/quick-checkin",
    "/api/medications/log-dose",
  ]);
});
