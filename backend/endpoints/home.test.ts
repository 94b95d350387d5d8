import { day } from "../clock";
import { createDailyLogs } from "../dailyLogs";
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

  const ahead = { ...mood, timestamp: new Date(Date.now() + 400 * day).toISOString() };
  await asha.post("/api/health/daily-log", ahead);
  expect(await asha.get(`/api/gamification/health-score/${asha.id}`)).toMatchObject({
    body: { healthScore: { score: 2, streak: 1 } },
  });
});
