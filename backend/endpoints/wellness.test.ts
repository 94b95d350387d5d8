import type { NewMoodEntry } from "@/domain/wellness";
import { day } from "../clock";
import { startTestBackend } from "../testing";

const entry: NewMoodEntry = {
  mood_score: 2,
  mood_label: "Bad",
  mood_emoji: "😔",
  factors: ["Work"],
  activities: [],
  journal_text: "Only for me",
  sleep_hours: 7.5,
};

test("a mood journal is its writer's alone, the newest entry first, and says where it goes", async () => {
  const backend = await startTestBackend();
  const asha = await backend.signIn("9876500001");
  const ravi = await backend.signIn("9876500002");
  const journal = `/api/wellness/mood/${asha.id}?days=30`;
  const save = (changes: object, headers = {}) =>
    asha.post(`/api/wellness/mood?user_id=${asha.id}`, { ...entry, ...changes }, headers);
  expect((await asha.get(journal)).body).toEqual({ entries: [] });

  await save({ journal_text: "Long ago" });
  backend.pass(31 * day);
  await save({});
  await save({ mood_score: 3 });
  const last = { mood_score: 5, journal_text: "A walk with Meera" };
  // The answer was lost, and the phone sends it again.
  for (const _ of [1, 2]) await save(last, { "Idempotency-Key": "the last one" });

  const { body } = await asha.get(journal);
  expect(body.entries).toMatchObject([last, { mood_score: 3 }, { journal_text: "Only for me" }]);
  expect(body.stats).toEqual({ total_entries: 3, avg_mood: 10 / 3, mood_trend: "improving" });

  expect(await save({ sleep_hours: 75 })).toMatchObject({ status: 400 });
  expect(await ravi.get(journal)).toMatchObject({ status: 403 });
  expect(await ravi.post(`/api/wellness/mood?user_id=${asha.id}`, entry)).toMatchObject({ status: 403 });
});
