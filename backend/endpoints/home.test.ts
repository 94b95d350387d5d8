import { createClock } from "../clock";
import { createDailyLogs } from "../dailyLogs";
import { createInbox } from "../inbox";
import { openRecords } from "../records";
import { startTestBackend } from "../testing";

test("a day has one log, by India's calendar: a later mood keeps what others measured", () => {
  const logs = createDailyLogs(openRecords(":memory:"));
  const measured = { sleepHours: 7 };
  logs.add("asha", Date.parse("2027-01-01T18:29:00Z"), { mood: "great" });
  logs.add("asha", Date.parse("2027-01-01T18:30:00Z"), measured);
  logs.add("asha", Date.parse("2027-01-02T06:00:00Z"), { mood: "good" });
  logs.add("ravi", Date.parse("2027-01-02T06:00:00Z"), { mood: "great" });
  expect(logs.of("asha")).toEqual([
    { date: "2027-01-02", mood: "good", sleepHours: 7 },
    { date: "2027-01-01", mood: "great" },
  ]);
});

test("unread items are counted for the person they were written to", () => {
  const inbox = createInbox(openRecords(":memory:"), createClock());
  const notice = { title: "Records shared", message: "Your records were shared.", notification_type: "info" };
  inbox.tell("asha", notice);
  inbox.tell("asha", notice);
  inbox.tell("ravi", notice);
  expect([inbox.unreadCount("asha"), inbox.unreadCount("nobody")]).toEqual([2, 0]);
});

test("home reads and writes only its own person's day", async () => {
  const backend = await startTestBackend();
  const asha = await backend.signIn("9876500001");
  const ravi = await backend.signIn("9876500002");
  const mood = { user_id: asha.id, mood: "great", emoji: "😄", timestamp: new Date().toISOString() };
  expect(await asha.post("/api/health/daily-log", mood)).toMatchObject({
    status: 200,
    body: { success: true },
  });
  expect(await ravi.post("/api/health/daily-log", mood)).toMatchObject({ status: 403 });
  expect(await asha.get(`/api/notifications/user/${asha.id}/unread-count`)).toMatchObject({
    body: { unreadCount: 0 },
  });
  await backend.stop();
});
