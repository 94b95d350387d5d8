import { day, dayInIndia } from "../clock";
import { createDailyLogs } from "../health/dailyLogs";
import { openRecords } from "../store/records";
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
  expect(await asha.post("/api/health/daily-log", mood)).toMatchObject({ status: 204 });
  expect(await ravi.post("/api/health/daily-log", mood)).toMatchObject({ status: 403 });

  const ahead = { ...mood, timestamp: new Date(Date.now() + 400 * day).toISOString() };
  await asha.post("/api/health/daily-log", ahead);
  expect(await asha.get(`/api/gamification/health-score/${asha.id}`)).toMatchObject({
    body: { healthScore: { score: 2, streak: 1 } },
  });
});

test("the tracker finds its day again, which a mood alone does not begin; a second save replaces the first", async () => {
  const backend = await startTestBackend();
  const asha = await backend.signIn("9876500001");
  const logs = async () => (await asha.get(`/api/health/daily-logs/${asha.id}?days=1`)).body.logs;
  const save = (changes = {}) =>
    asha.post("/api/health/daily-log", { ...entry, userId: asha.id, ...changes });
  const entry = {
    date: dayInIndia(Date.now()),
    sleepHours: 0,
    waterGlasses: 3,
    exerciseMinutes: 20,
    moodRating: 6,
    energyLevel: 5,
    stressLevel: 4,
    symptoms: ["Cough"],
    notes: "",
  };
  await asha.post("/api/smart-nudges/quick-checkin", { user_id: asha.id, mood: "okay" });
  expect(await logs()).toEqual([]);

  await save();
  await save({ waterGlasses: 8 });
  await save({ date: dayInIndia(Date.now() - day), notes: "The day before" });
  expect(await logs()).toMatchObject([
    { ...entry, waterGlasses: 8, mood: "okay" },
    { notes: "The day before" },
  ]);

  // Blood pressure has no field of its own, and whoever writes it down wants it to count.
  const critical = async () =>
    (await asha.get(`/api/health/patient-summary/${asha.id}?patient_id=self`)).body.summary?.currentIssues
      .critical;
  await save({ notes: "BP 190/120 this morning, sugar 112, slept at 11" });
  expect(await critical()).toEqual(["Blood pressure: high"]);
  for (const notes of ["Mother's BP 190/120", "Work pressure 10/10", "BP 128/80"]) {
    await save({ notes });
    expect((await critical()) ?? []).toEqual([]);
  }
  const message = "What was my last blood pressure?";
  const { response } = (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body;
  expect(response).toMatch(/^Your newest one, of .*: 128\/80\.$/);

  for (const wrong of [
    { date: "2027-02-30" },
    { date: "2020-01-01" },
    { moodRating: 11 },
    { sleepHours: -1 },
  ])
    expect(await save(wrong)).toMatchObject({ status: 400 });
  expect(await logs()).toHaveLength(2);
});
