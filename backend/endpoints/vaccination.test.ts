import type { VaccinationFamilyMember } from "@/domain/vaccination";
import { day } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let ravi: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9811122233");
  ravi = await backend.signIn("9811122244");
});

const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10);
const schedule = (person: Person, changes = {}) =>
  person.post("/api/vaccination/schedule", {
    userId: person.id,
    vaccineId: "covid",
    vaccineName: "Anything",
    scheduleType: "home",
    scheduleDate: inDays(3),
    scheduleTime: "10:00",
    address: "12 Connaught Place",
    forMemberId: null,
    ...changes,
  });
const mark = (person: Person, memberId = "self") =>
  person.post("/api/vaccination/mark-taken", {
    userId: person.id,
    vaccineId: "covid",
    vaccineName: "COVID-19",
    memberId,
    takenDate: new Date().toISOString(),
  });
const recordsOf = async ({ id, get }: Person) => (await get(`/api/vaccination/records/${id}`)).body.records;

test("a vaccine stays booked until it was given, which a second tap does not say twice", async () => {
  const { body } = await schedule(asha);
  expect(body.booking.bookingNumber).toMatch(/^VAX-/);
  expect(await recordsOf(asha)).toMatchObject([
    {
      vaccineId: "covid",
      vaccineName: "COVID-19",
      memberId: null,
      status: "scheduled",
      scheduleTime: "10:00",
    },
  ]);
  await mark(asha);
  await mark(asha);
  expect(await recordsOf(asha)).toMatchObject([{ status: "taken", memberId: "self" }]);
  expect(await recordsOf(ravi)).toEqual([]);
});

test.each([
  ["a day that has passed", { scheduleDate: inDays(-2) }, /too late/],
  ["no address at home", { address: " " }, /address/],
  ["a home to which nobody comes", { address: "7 Zoo Road, Guwahati" }, /Guwahati/],
  ["a vaccine that there is not", { vaccineId: "wishes" }, /vaccine/],
  ["a stranger", { forMemberId: "somebody" }, /family member/],
])("nothing is booked with %s", async (_, changes, detail) => {
  const { status, body } = await schedule(asha, changes);
  expect(status).toBeGreaterThanOrEqual(400);
  expect(body.detail).toMatch(detail);
  expect(await recordsOf(asha)).toEqual([]);
});

test("each follows the vaccines of their own family only", async () => {
  const daughter = { memberName: "Anika", age: 5, gender: "Female", relation: "Child" };
  await asha.post("/api/vaccination/family/add", { userId: asha.id, ...daughter });
  const { members } = (await asha.get(`/api/vaccination/family/${asha.id}`)).body;
  expect(members).toMatchObject([daughter]);
  expect((await mark(ravi, members[0]._id)).status).toBe(404);
  expect((await mark(asha, members[0]._id)).status).toBe(200);

  backend.pass(366 * day);
  const later = await backend.signIn(asha.phone);
  const grown = (await later.get(`/api/vaccination/family/${asha.id}`)).body.members;
  expect(grown).toMatchObject([{ memberName: "Anika", age: 6 }]);
});

test("a child whose journey is followed is one of the family, and has vaccines of its own", async () => {
  const begin = (journey: object) => asha.post(`/api/mom-baby/journey/create?user_id=${asha.id}`, journey);
  await begin({ journey_type: "baby_tracking", baby_dob: inDays(-400), baby_name: "Mira" });
  await begin({ journey_type: "postpartum" });
  const { members } = (await asha.get(`/api/vaccination/family/${asha.id}`)).body;
  expect(members).toMatchObject([{ memberName: "Mira", age: 1 }]);
  await schedule(asha, { vaccineId: "bcg", forMemberId: members[0]._id });
  expect(await recordsOf(asha)).toMatchObject([{ vaccineId: "bcg", memberId: members[0]._id }]);
  expect((await schedule(ravi, { forMemberId: members[0]._id })).status).toBe(404);
  const [, { id }] = (await asha.get(`/api/mom-baby/journey/${asha.id}`)).body.journeys;
  await asha.remove(`/api/mom-baby/journey/${id}`);
  expect(await recordsOf(asha)).toEqual([]);
  await begin({ journey_type: "baby_tracking", baby_dob: inDays(-380), baby_name: "Mira" });
  expect(await recordsOf(asha)).toHaveLength(1);

  // Nobody is there twice.
  const add = (memberName: string) =>
    asha.post("/api/vaccination/family/add", {
      userId: asha.id,
      memberName,
      age: 1,
      gender: "Female",
      relation: "Daughter",
    });
  expect((await add("Mira")).status).toBe(409);
  await add("Anika");
  await begin({ journey_type: "baby_tracking", baby_dob: inDays(-400), baby_name: "Anika" });
  // Twins are two, also before they have names.
  for (const baby_gender of ["male", "female"])
    await begin({ journey_type: "baby_tracking", baby_dob: inDays(-3), baby_gender });
  const family: VaccinationFamilyMember[] = (await asha.get(`/api/vaccination/family/${asha.id}`)).body
    .members;
  expect(family.map(({ memberName }) => memberName)).toEqual(["Anika", "Baby", "Baby", "Mira"]);
  expect(new Set(family.map(({ _id }) => _id)).size).toBe(4);
});
