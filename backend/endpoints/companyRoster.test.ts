import type { NewCorporateEmployee, NewHealthCamp } from "@/domain/corporate";
import { dayInIndia, momentOf } from "../clock";
import { employee, type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let admin: Person;
let company: string;

const found = async ({ phone, post }: Person) => {
  const { body } = await post("/api/corporate/signup", { phone, name: "Meera", company_name: "Mills" });
  return `/api/corporate/company/${body.company_id}`;
};

beforeEach(async () => {
  backend = await startTestBackend();
  admin = await backend.signIn("9811100001");
  company = await found(admin);
});

test("nobody is imported twice, whatever the list says of them, and nobody is taken for another", async () => {
  const list = [
    employee({ name: "Asha", phone: "919876543210", employee_id: "1" }),
    employee({ name: "Vikram", employee_id: "2" }),
    employee({ name: "Ravi" }),
  ];
  const upload = (employees: NewCorporateEmployee[], key = "") =>
    admin.post(`${company}/employees/bulk`, { employees }, { "Idempotency-Key": key });
  expect((await upload(list, "first")).body).toMatchObject({ added_count: 3, skipped_count: 0 });
  // The answer was lost, and the same is sent again.
  expect((await upload(list, "first")).body).toMatchObject({ added_count: 3, skipped_count: 0 });
  const again = [
    ...list,
    employee({ name: "Asha Rao", phone: "98765 43210" }),
    employee({ name: "Asha", employee_id: "1" }),
    employee({ name: "Vikram", phone: "9800000002", employee_id: "2" }),
  ];
  expect((await upload(again)).body).toMatchObject({ added_count: 0, skipped_count: 6 });
  // Another department counts its people from 1 too.
  const others = [employee({ name: "Sunita", phone: "9800000003", employee_id: "1" })];
  expect((await upload(others)).body).toMatchObject({ added_count: 1 });

  const { status, body } = await admin.post(
    `${company}/employees`,
    employee({ name: "A", phone: "9876543210" }),
  );
  expect([status, body.detail]).toEqual([409, expect.stringContaining("already")]);
  const { employees } = (await admin.get(`${company}/employees`)).body;
  expect(employees.map(({ name }: NewCorporateEmployee) => name)).toEqual([
    "Asha",
    "Ravi",
    "Sunita",
    "Vikram",
  ]);
});

test("5,000 employees are taken at once", async () => {
  const long = "x".repeat(60);
  const employees = Array.from({ length: 5000 }, (_, i) =>
    employee({ name: `${long} ${i}`, phone: `${9e9 + i}`, email: long, department: long, designation: long }),
  );
  expect((await admin.post(`${company}/employees/bulk`, { employees })).body.added_count).toBe(5000);
});

const plasters = {
  item_name: "Plasters",
  category: "bandages",
  quantity: 10,
  min_quantity: 5,
  unit: "pcs",
  expiry_date: "2027-12-31",
  location: null,
};

test("a stock that two people change at once is right, and never below zero", async () => {
  const { item_id } = (await admin.post(`${company}/first-aid`, plasters)).body;
  const change = (previous_quantity: number, quantity: number) =>
    admin.put(`/api/corporate/first-aid/${item_id}`, { previous_quantity, quantity });
  const stock = async () => (await admin.get(`${company}/first-aid`)).body.items[0].quantity;
  await Promise.all([change(10, 7), change(10, 11)]);
  expect(await stock()).toBe(8);
  await change(10, 0);
  expect(await stock()).toBe(0);
  await admin.put(`/api/corporate/first-aid/${item_id}`, { quantity: 4 });
  expect(await stock()).toBe(4);
  expect((await change(0, -1)).body.detail).toBe("A quantity cannot be below zero.");
});

test("what a company keeps is changed by its own administrator only", async () => {
  const other = await backend.signIn("9811100002");
  await found(other);
  const { item_id } = (await admin.post(`${company}/first-aid`, plasters)).body;
  await admin.post(`${company}/employees`, employee({ name: "Asha" }));
  const [{ id }] = (await admin.get(`${company}/employees`)).body.employees;

  const change = { previous_quantity: 10, quantity: 0 };
  expect((await other.put(`/api/corporate/first-aid/${item_id}`, change)).status).toBe(404);
  expect((await other.remove(`${company}/employees/${id}`)).status).toBe(403);
  const { company_id } = (await other.get(`/api/corporate/check-admin/${other.phone}`)).body;
  await other.remove(`/api/corporate/company/${company_id}/employees/${id}`);
  expect((await admin.get(`${company}/employees`)).body.employees).toHaveLength(1);
});

test("a camp is upcoming until its day in India has ended, the next and the last come first, and one without a day is refused", async () => {
  const now = momentOf("2027-05-15", "23:00");
  backend.pass(now - Date.now());
  const camp = (scheduled_date: string) =>
    admin.post(`${company}/health-camps`, {
      title: "Eyes",
      camp_type: "eye",
      scheduled_date,
      venue: "Hall",
      max_capacity: 50,
      description: null,
    });
  expect((await camp("15/05/2027")).body.detail).toContain("YYYY-MM-DD");
  await camp(dayInIndia(now));
  const status = async () => (await admin.get(`${company}/health-camps`)).body.camps[0].status;
  expect(await status()).toBe("scheduled");
  backend.pass(3_600_000);
  expect(await status()).toBe("completed");

  for (const day of ["2027-05-10", "2027-06-20", "2027-06-01"]) await camp(day);
  const { camps } = (await admin.get(`${company}/health-camps`)).body;
  expect(camps.map(({ scheduled_date }: NewHealthCamp) => scheduled_date)).toEqual([
    "2027-06-01",
    "2027-06-20",
    "2027-05-15",
    "2027-05-10",
  ]);
});
