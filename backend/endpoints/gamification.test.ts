import { join } from "node:path";
import { openRecords } from "../store/records";
import { startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

test("a dismissed suggestion stays away from the banner, and still raises the score when it is followed", async () => {
  const asha = await backend.signIn("9876500001");
  const banner = async () => (await asha.get(`/api/smart-nudges/${asha.id}`)).body;
  const first = await banner();
  expect(first).toMatchObject({ success: true, totalPointsAvailable: 100 });

  const dismissal = { user_id: asha.id, nudge_id: "checkInStreak" };
  await asha.post("/api/smart-nudges/dismiss", dismissal);
  expect(await asha.post("/api/smart-nudges/dismiss", dismissal)).toMatchObject({ status: 200 });
  await backend.restart();
  const { bannerNudges, totalPointsAvailable } = await banner();
  expect([bannerNudges.length, totalPointsAvailable]).toEqual([first.bannerNudges.length - 1, 90]);

  const mood = { user_id: asha.id, mood: "okay", source: "notification" };
  expect(await asha.post("/api/smart-nudges/quick-checkin", mood)).toMatchObject({ body: { success: true } });
  expect(await asha.get(`/api/gamification/health-score/${asha.id}`)).toMatchObject({
    body: { success: true, healthScore: { score: 2, streak: 1 } },
  });
  // Today's share is done, and no more can be earned by it.
  const { nudges } = (await asha.get(`/api/gamification/nudges/${asha.id}`)).body;
  expect(nudges.at(-1)).toMatchObject({ title: "You checked in today", points: 0 });
});

test("a phone's push token belongs to whoever signed in on it last", async () => {
  const asha = await backend.signIn("9876500002");
  const ravi = await backend.signIn("9876500003");
  const token = { expoPushToken: "token-of-one-phone", deviceInfo: { platform: "android" } };
  for (const user of [asha, ravi])
    expect(await user.post("/api/notifications/register-token", { ...token, userId: user.id })).toMatchObject(
      { status: 200 },
    );

  const devices = openRecords(join(backend.dataDir, "yorva.sqlite")).table("push_devices");
  expect([devices.count(asha.id), devices.count(ravi.id)]).toEqual([0, 1]);
});
