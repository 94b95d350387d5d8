import type { Dependent } from "@/domain/dependent";
import { day } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9876543210");
});

const kabir = {
  relationship: "Son",
  relationshipId: "son",
  fullName: "Kabir Rao",
  age: 7,
  gender: "Male",
  phone: null,
  bloodGroup: "B+",
  conditions: ["Asthma"],
  allergies: ["Peanuts", "Pollen"],
  medications: [],
  sameInsurance: null,
  insuranceProvider: null,
  insurancePolicy: null,
};
const add = (changes = {}) => asha.post("/api/dependents/add", { userId: asha.id, ...kabir, ...changes });
const list = async () => (await asha.get(`/api/dependents/${asha.id}`)).body.dependents;

test("dependents are found again tomorrow, in the order they were added, until they are removed", async () => {
  await add();
  await add({ relationship: "Mother", relationshipId: "mother", fullName: "Mira Rao", age: null });
  await backend.restart();
  const [son, mother] = await list();
  expect(son).toEqual({ ...kabir, _id: expect.any(String), userId: asha.id });
  expect(mother).toMatchObject({ fullName: "Mira Rao", age: null });

  backend.pass(366 * day);
  expect((await list()).map(({ age }: Dependent) => age)).toEqual([8, null]);

  expect((await asha.remove(`/api/dependents/${son._id}`)).status).toBe(200);
  expect(await list()).toEqual([mother]);
  expect((await asha.remove(`/api/dependents/${son._id}`)).status).toBe(404);
});

test("who is sent again after a lost answer is added once", async () => {
  const headers = { "Idempotency-Key": "1" };
  const send = () => asha.post("/api/dependents/add", { userId: asha.id, ...kabir }, headers);
  expect((await send()).body).toEqual((await send()).body);
  expect(await list()).toHaveLength(1);
});

test("nobody reaches into another family", async () => {
  await add();
  const [son] = await list();
  const bala = await backend.signIn("9876500000");
  const answers = [
    await bala.get(`/api/dependents/${asha.id}`),
    await bala.post("/api/dependents/add", { userId: asha.id, ...kabir }),
    await bala.remove(`/api/dependents/${son._id}`),
    await backend.call("", "GET", `/api/dependents/${asha.id}`),
  ];
  expect(answers.map(({ status }) => status)).toEqual([403, 403, 404, 401]);
  expect(await list()).toEqual([son]);
});

test.each([
  [{ fullName: "" }, "Please enter a name."],
  [{ age: 7.5 }, "An age is a whole number of years."],
  [{ bloodGroup: "C+" }, "Please choose a blood group."],
])("%p is refused with a sentence for people", async (changes, detail) => {
  expect(await add(changes)).toMatchObject({ status: 400, body: { detail } });
  expect(await list()).toEqual([]);
});
