import { type Person, startTestBackend, type TestBackend } from "../testing";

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
