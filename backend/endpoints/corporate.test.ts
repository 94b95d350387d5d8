import { hour } from "../clock";
import { employee, type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let meera: Person;
let company: string;

const found = async ({ phone, post }: Person, company_name: string) => {
  const { body } = await post("/api/corporate/signup", { phone, name: "Meera", company_name });
  return `/api/corporate/company/${body.company_id}`;
};

beforeAll(async () => {
  backend = await startTestBackend();
  meera = await backend.signIn("9811100001");
  company = await found(meera, "Meera Mills");
});

test("a company is open to its administrator alone, not to patients nor to another company's", async () => {
  const ravi = await backend.signIn("9811100002");
  const sunita = await backend.signIn("9811100003");
  await found(sunita, "Sunita Steel");
  expect((await meera.get(`${company}/dashboard`)).body.company).toMatchObject({ name: "Meera Mills" });
  for (const other of [ravi, sunita]) expect((await other.get(`${company}/dashboard`)).status).toBe(403);
  for (const id of ["undefined", "guest", ""])
    expect((await ravi.get(`/api/corporate/company/${id}/dashboard`)).status).toBe(403);
  expect((await ravi.get(`/api/corporate/company/${meera.id}`)).status).toBe(403);
  expect((await ravi.get(`/api/corporate/company/${ravi.id}`)).body).toEqual({});
});

const fire = {
  emergency_type: "fire",
  severity: "high",
  location: " Hall 2 ",
  description: "A loom burns, Ravi has burns on his arm",
  affected_count: 3,
};

test("a workplace emergency goes out once, to 112 with all that is known and to the staff without what is private", async () => {
  await meera.post(`${company}/employees`, employee({ name: "Ravi", phone: "919811100009" }));
  const report = () => meera.post(`${company}/emergency`, fire, { "Idempotency-Key": "k1" });
  const first = await report();
  expect((await report()).body).toEqual(first.body);

  const toRescue = backend.sent.filter((line) => line.includes("To 112"));
  expect(toRescue).toEqual([expect.stringMatching(/Meera Mills.*Fire.*Hall 2\n.*: 3\n.*burns.*9811100001/s)]);
  const toStaff = backend.sent.filter((line) => line.includes("9811100009"));
  expect(toStaff).toEqual([expect.stringMatching(/Fire.*Hall 2\n.*stairs/s)]);
  expect(toStaff[0]).not.toContain("arm");

  const dashboard = async () => (await meera.get(`${company}/dashboard`)).body;
  expect(await dashboard()).toMatchObject({
    stats: { active_emergencies: 1 },
    recent_emergencies: [{ id: first.body.emergency_id, status: "active", location: "Hall 2" }],
  });
  backend.pass(3 * hour);
  expect(await dashboard()).toMatchObject({
    stats: { active_emergencies: 0 },
    recent_emergencies: [{ status: "resolved" }],
  });
});

test("strangers on a list get fixed words, a plain place, and no more than five messages a day", async () => {
  const seller = await backend.signIn("9811100004");
  const own = await found(seller, "WIN at evil.example");
  const phones = ["9811100010", "+91 98111 00011", "098111 00012", "98111000131234567", "4498111 00014"];
  const employees = phones.map((phone) => employee({ phone }));
  await seller.post(`${own}/employees/bulk`, { employees });
  const before = backend.sent.length;
  const location = `Gate 2: http://evil.example/a or call 98765 43210, ${"now ".repeat(100)}`;
  const report = async () => (await seller.post(`${own}/emergency`, { ...fire, location })).body.staff_told;
  const told = [];
  for (let times = 0; times < 6; times++) told.push(await report());
  expect(told).toEqual([true, true, true, true, true, false]);
  const toStaff = backend.sent.slice(before).filter((line) => !line.includes("To 112"));
  expect(toStaff).toHaveLength(5);
  expect(toStaff[0]).toMatch(/^📨 To 9811100012, 9811100011, 9811100010: 🆘 EMERGENCY AT YOUR WORKPLACE!/);
  expect(toStaff[0]).toMatch(/Location: Gate 2 http [^.:\d]{10,50}\n/);
  expect(toStaff[0]).not.toContain("WIN");
});

test.each([
  ["nobody", 0, 1],
  ["fewer than nobody", -4, 1],
  ["more than a building holds", 1e12, 1e12],
  ["no number", null, 1],
])("an emergency for %s is not refused", async (_, affected_count, counted) => {
  const { body } = await meera.post(`${company}/emergency`, { ...fire, affected_count });
  const { recent_emergencies } = (await meera.get(`${company}/dashboard`)).body;
  expect(recent_emergencies[0]).toMatchObject({ id: body.emergency_id, affected_count: counted });
});
