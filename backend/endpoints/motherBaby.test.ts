import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { JourneyTask, MomBabyJourney } from "@/domain/motherBaby";
import { day, dayInIndia } from "../clock";
import { createContext } from "../context";
import { type Person, startTestBackend, type TestBackend } from "../testing";

const now = () => Date.parse("2027-03-10T08:00+05:30");
const inDays = (days: number) => dayInIndia(now() + days * day);

let backend: TestBackend;
let mother: Person;
let phone = 9800000100;
beforeAll(async () => {
  backend = await startTestBackend({ now });
});
beforeEach(async () => {
  mother = await backend.signIn(String(phone++));
});

const begin = ({ id, post }: Person, journey: object) =>
  post(`/api/mom-baby/journey/create?user_id=${id}`, journey);
const journeysOf = async ({ id, get }: Person) => (await get(`/api/mom-baby/journey/${id}`)).body.journeys;
const cardsOf = async ({ id, get }: Person) => (await get(`/api/mom-baby/dashboard/${id}`)).body.journeys;
const tasksOf = async ({ id, get }: Person, journey: string): Promise<JourneyTask[]> =>
  (await get(`/api/mom-baby/tasks/${journey}?user_id=${id}`)).body.tasks;
const complete = ({ id, post }: Person, journey_id: string, task: string, document_name?: string) =>
  post(`/api/mom-baby/tasks/${task}/complete`, {
    user_id: id,
    journey_id,
    document_uploaded: !!document_name,
    document_name,
    notes: "",
  });

test("a pregnancy is dated from the last period, and the given due date counts before it", async () => {
  const lmp_date = inDays(-84);
  const { body } = await begin(mother, { journey_type: "pregnancy", lmp_date });
  expect(body).toEqual({ success: true, current_week: 12 });
  await begin(mother, { journey_type: "pregnancy", lmp_date, due_date: inDays(140) });
  const pregnancy = { journey_type: "pregnancy", current_month: null };
  expect(await journeysOf(mother)).toMatchObject([
    { ...pregnancy, current_week: 20, days_to_due: 140, due_date: inDays(140) },
    { ...pregnancy, current_week: 12, days_to_due: 196, due_date: inDays(196) },
  ]);
});

test.each([
  ["a last period to come", { journey_type: "pregnancy", lmp_date: inDays(1) }],
  ["a last period of last year", { journey_type: "pregnancy", lmp_date: inDays(-320) }],
  ["a due date that is too far", { journey_type: "pregnancy", due_date: inDays(281) }],
  ["a due date long past", { journey_type: "pregnancy", due_date: inDays(-30) }],
  ["no date", { journey_type: "pregnancy" }],
  ["a day that does not exist", { journey_type: "pregnancy", lmp_date: "2027-02-30" }],
  ["a baby that is not born", { journey_type: "baby_tracking", baby_dob: inDays(1) }],
  ["a baby of twelve years", { journey_type: "baby_tracking", baby_dob: "2015-01-01" }],
])("no journey begins with %s", async (_, journey) => {
  const { status, body } = await begin(mother, journey);
  expect(status).toBe(400);
  expect(body.detail).toMatch(/\.|Date/);
  expect(await journeysOf(mother)).toEqual([]);
});

test("who begins late is behind with nothing; a task done once stays as it was", async () => {
  await begin(mother, { journey_type: "pregnancy", lmp_date: inDays(-30 * 7) });
  const [{ journey_id, overdue_count, upcoming_count }] = await cardsOf(mother);
  const tasks = await tasksOf(mother, journey_id);
  const due = tasks.filter(({ is_due }) => is_due);
  expect([overdue_count, upcoming_count]).toEqual([0, due.length]);
  // What these weeks ask for stands before what was due in the first ones.
  expect(due[0]).toMatchObject({ priority: "critical", recommended_week: 28 });
  // The scan of week 12 helps no more; the first blood test does.
  const ids = tasks.map(({ id }) => id);
  expect(ids).toContain("anc-first-tests");
  expect(ids).not.toContain("anc-screening-scan");

  await complete(mother, journey_id, "anc-first-tests", "blood.pdf");
  await complete(mother, journey_id, "anc-first-tests");
  expect((await complete(mother, journey_id, "baby-iron")).status).toBe(404);
  expect(await cardsOf(mother)).toMatchObject([{ upcoming_count: due.length - 1 }]);
  expect((await tasksOf(mother, journey_id)).at(-1)).toMatchObject({
    id: "anc-first-tests",
    is_completed: true,
    is_due: false,
    completion_date: inDays(0),
    document_uploaded: true,
  });
});

test("a pregnancy is known to helpers and wherever medicines are judged, until the child is born or the journey ends", async () => {
  const answerTo = async (message: string) =>
    (await mother.post("/api/dr-zivanta/chat", { user_id: mother.id, message })).body.response;
  const mayTake = (medicine: string) => answerTo(`Can I take ${medicine}?`);
  const forUnborn = /It can harm an unborn baby. Stopping/;
  expect(await mayTake("ibuprofen")).not.toMatch(forUnborn);
  await begin(mother, { journey_type: "pregnancy", lmp_date: inDays(-280) });
  const { body } = await mother.post("/api/customer/emergency/create", {
    customerId: mother.id,
    type: "emergency_ambulance",
    location: { latitude: 28.6315, longitude: 77.2167 },
    priority: "CRITICAL",
    reason: "Accident",
  });
  expect(body.case.patientDetails.chronicConditions).toEqual(["Pregnant, week 40"]);
  // Opened out of curiosity, without a birth.
  await begin(mother, { journey_type: "postpartum" });
  expect(await mayTake("ibuprofen")).toMatch(forUnborn);
  const [{ id }] = await journeysOf(mother);
  await begin(mother, { journey_type: "postpartum", baby_dob: inDays(0) });
  const recovery = { journey_type: "postpartum" };
  expect(await journeysOf(mother)).toMatchObject([recovery, recovery]);
  expect(await mayTake("ibuprofen")).not.toMatch(forUnborn);
  expect(await mayTake("tramadol")).toMatch(/breast milk/);
  expect(await answerTo("I have a headache")).toMatch(/^In the first six weeks after a birth/);

  const another = await backend.signIn(String(phone++));
  expect((await another.remove(`/api/mom-baby/journey/${id}`)).status).toBe(404);
  await begin(mother, { journey_type: "pregnancy", lmp_date: inDays(-30) });
  const [{ id: next }] = await journeysOf(mother);
  expect((await mother.remove(`/api/mom-baby/journey/${next}`)).body).toEqual({ success: true });
  expect(await journeysOf(mother)).toMatchObject([recovery, recovery]);
});

test("planning is over once she is pregnant, and goes on after a loss", async () => {
  await begin(mother, { journey_type: "pre_pregnancy" });
  const [planning] = await journeysOf(mother);
  await begin(mother, { journey_type: "pregnancy", lmp_date: inDays(-40) });
  const running = await journeysOf(mother);
  expect(running).toMatchObject([{ journey_type: "pregnancy" }]);
  await mother.remove(`/api/mom-baby/journey/${running[0].id}`);
  expect(await journeysOf(mother)).toEqual([planning]);
});

test("whoever was approved follows the journeys and changes nothing; nobody else sees them", async () => {
  const { profile } = (
    await mother.post("/api/customer/create-profile", { phone: mother.phone, fullName: "Asha Rao" })
  ).body;
  await begin(mother, { journey_type: "baby_tracking", baby_dob: inDays(-40), baby_name: "Mira" });
  const [{ id: journey }] = await journeysOf(mother);
  const father = await backend.signIn(String(phone++));
  await begin(father, { journey_type: "pre_pregnancy" });
  await father.post("/api/mom-baby/link-patient", {
    target_patient_id: profile.patientId,
    relationship: "spouse",
  });
  const see = async () => [
    (await journeysOf(father)).length,
    (await cardsOf(father)).length,
    (await father.get(`/api/mom-baby/tasks/${journey}?user_id=${father.id}`)).status,
  ];
  expect(await see()).toEqual([1, 1, 404]);

  const [{ link_id }] = (await mother.get(`/api/mom-baby/link-requests/${mother.id}`)).body.incoming;
  await mother.post(`/api/mom-baby/link-requests/${link_id}/approve`);
  expect(await see()).toEqual([2, 2, 200]);
  expect((await journeysOf(father))[1]).toMatchObject({ baby_name: "Mira", shared_by: "Asha Rao" });
  expect((await complete(father, journey, "baby-vitamin-d")).status).toBe(404);
  const { followers } = (await mother.get(`/api/mom-baby/link-requests/${mother.id}`)).body;
  expect(followers).toEqual([{ link_id, relationship: "spouse" }]);
  // It is her who lets him follow, not the other way round.
  expect(await journeysOf(mother)).toHaveLength(1);
  await mother.post(`/api/mom-baby/link-requests/${link_id}/reject`);
  expect(await see()).toEqual([1, 1, 404]);
});

test("what a doctor asked for is due in the week before its day, then overdue", async () => {
  const dataDir = mkdtempSync(join(tmpdir(), "yorva-"));
  const { journeys, close } = await createContext({ dataDir, now });
  journeys.begin("asha", { journey_type: "pregnancy", lmp_date: inDays(-84) });
  const [{ id }] = journeys.of("asha") as [MomBabyJourney];
  const before = journeys.tasks("asha", id).length;
  journeys.addFollowUps(
    "asha",
    id,
    [-1, 6, 7].map((days) => ({
      title: `Visit in ${days} days`,
      category: "consultation",
      priority: "high",
      date: inDays(days),
    })),
  );
  const visits = journeys.tasks("asha", id).filter(({ title }) => title.startsWith("Visit in"));
  expect(visits.map((task) => [task.is_overdue, task.is_due, task.recommended_week])).toEqual([
    [false, true, 12],
    [true, false, 11],
    [false, false, 13],
  ]);
  expect(journeys.tasks("asha", id)).toHaveLength(before + 3);
  close();
  rmSync(dataDir, { recursive: true });
});
