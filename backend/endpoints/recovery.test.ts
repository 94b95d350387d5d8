import { day } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let patient: Person;
beforeAll(async () => {
  backend = await startTestBackend();
  patient = await backend.signIn("9800000043");
});

const planOf = async ({ id, get }: Person) => (await get(`/api/post-discharge/plan/${id}`)).body.plan;

const write = ({ id, post }: Person, condition: string) =>
  post("/api/post-discharge/generate-plan", {
    user_id: id,
    condition,
    hospital_name: "Amaltara Hospital",
    diagnosis: null,
    medications: [{ name: "Blood thinner", dosage: "", frequency: "", duration: "" }],
    follow_up_instructions: null,
  });

const answers = {
  pain_level: 2,
  sleep_quality: 7,
  sleep_hours: 7,
  energy_level: 5,
  medication_adherence: 100,
  mobility_level: 5,
  exercise_done: true,
  exercise_minutes: 0,
  walking_minutes: 0,
  wound_status: "healing_well",
  diet_followed: true,
  water_glasses: 8,
  appetite_level: 5,
  mood_rating: 7,
  anxiety_level: 2,
  notes: "",
  warning_signs_present: [],
};

const checkIn = async ({ id, post }: Person, changes: object) =>
  (await post("/api/post-discharge/check-in", { user_id: id, ...answers, ...changes })).body.check_in;

test("a plan goes on day by day, with one check-in for each, which is compared with that of the day before", async () => {
  const { body } = await write(patient, "Hernia repair");
  const { id: plan_id } = body.plan;
  expect(body.plan).toMatchObject({ current_day: 1, expected_recovery_days: 42, checked_in_today: false });

  await checkIn(patient, { plan_id, pain_level: 6 });
  await checkIn(patient, { plan_id });
  expect(await planOf(patient)).toMatchObject({ checkin_count: 1, checked_in_today: true });

  backend.pass(day);
  expect(await planOf(patient)).toMatchObject({ current_day: 2, checked_in_today: false });
  // More pain than yesterday, when the second answer was 2.
  expect((await checkIn(patient, { plan_id, pain_level: 5 })).ai_feedback).toMatch(/pain has grown/);

  const stranger = await backend.signIn("9800000044");
  const { status } = await stranger.post("/api/post-discharge/check-in", { ...answers, plan_id });
  expect(status).toBe(404);
});

test("the newest plan counts, and is over some time after its last day", async () => {
  await write(patient, "Knee replacement");
  expect(await planOf(patient)).toMatchObject({ plan_name: "Knee Replacement Recovery", checkin_count: 0 });
  backend.pass(90 * day);
  expect(await planOf(patient)).toMatchObject({ current_day: 84, overall_progress: 100 });
  backend.pass(10 * day);
  expect(await planOf(patient)).toBeUndefined();
});

test("a plan that is written anew at once leaves no illness behind", async () => {
  const person = await backend.signIn("9800000045");
  const illnesses = async () =>
    JSON.stringify((await person.get(`/api/health/risk-score/${person.id}`)).body.riskScore.components);
  await write(person, "Heart attack");
  expect(await illnesses()).toContain("Heart disease");
  await write(person, "Hernia repair");
  expect(await illnesses()).not.toContain("Heart disease");
});

test("a medicine of the plan has the times at which the person is reminded of it, or says how to be", async () => {
  const heart = await backend.signIn("9800000047");
  await write(heart, "Angioplasty");
  const medicine = async () => (await planOf(heart)).medications[0];
  expect((await medicine()).instructions).toMatch(/To be reminded of it, add it/);
  const empty = { dosage: "", instructions: "", condition: "", prescribed_by: "" };
  const listed = { ...empty, name: "Blood thinner", form: "tablet", frequency: "once_daily" };
  await heart.post(`/api/medications/${heart.id}`, { ...listed, time_slots: ["21:00"] });
  expect(await medicine()).toMatchObject({
    time_slots: ["9:00 PM"],
    instructions: expect.not.stringContaining("add it"),
  });
});
