import { day, dayInIndia, minute } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9820012345", "provider");
});

const portal = "/api/wellness/portal";
const kyc = "/api/wellness/kyc";
const file = (content: string) => Buffer.from(content, "latin1").toString("base64");
const pdf = file("%PDF-1.7 licence of Asha");

const consultant = {
  full_name: "Asha Vaidehi",
  title: "Counsellor",
  bio: "",
  city: "Pune",
  state: "",
  email: "",
  license_number: "",
  experience_years: 6,
};
const center = {
  name: "Calm House",
  description: "",
  address: "",
  city: "Pune",
  state: "",
  pincode: "",
  email: "",
  website: "",
};
const joinAsConsultant = async ({ post, phone }: Person) =>
  (await post("/api/wellness/self-signup/consultant", { phone, ...consultant })).body.consultant_id as string;
const joinAsCenter = async ({ post, phone }: Person) =>
  (await post("/api/wellness/self-signup/retreat-center", { phone, ...center })).body.center_id as string;

const paperOf = (provider_id: string, changes = {}) => ({
  provider_id,
  provider_type: "consultant",
  document_type: "license",
  document_name: "Professional License (RCI/State)",
  file_data: pdf,
  file_type: "application/pdf",
  ...changes,
});
const submission = (license_number: string) => ({
  license_number,
  license_document: "document_already_uploaded",
});

test("the portal's session stands beside the patient's, and each ends alone", async () => {
  const patient = await backend.signIn(asha.phone);
  const both = `${patient.cookie}; ${asha.cookie}`;
  const own = `${portal}/consultant-by-phone/${asha.phone}`;
  const open = async () =>
    Promise.all(
      [own, `/api/corporate/check-admin/${asha.phone}`].map(
        async (url) => (await backend.call(both, "GET", url)).status,
      ),
    );
  // A patient's session opens nothing at the portal, though it is the same person's.
  expect((await patient.get(own)).status).toBe(401);
  expect((await asha.get(`/api/corporate/check-admin/${asha.phone}`)).status).toBe(401);
  expect(await open()).toEqual([200, 200]);
  await backend.call(both, "POST", `${portal}/logout`);
  expect(await open()).toEqual([401, 200]);
  // Whoever has kept the cookie is out too.
  expect((await asha.get(own)).status).toBe(401);
});

test("one record of each kind for a number, which nobody else reads or changes", async () => {
  const own = `${portal}/consultant-by-phone/${asha.phone}`;
  expect((await asha.get(own)).body).toEqual({ success: true });
  const id = await joinAsConsultant(asha);
  expect((await asha.get(own)).body.provider).toMatchObject({ id, user_id: asha.id, kyc_status: "pending" });
  expect((await asha.get(`${portal}/retreat-center-by-phone/${asha.phone}`)).body.provider).toBeUndefined();
  expect(await joinAsConsultant(asha)).toBe(id);
  const again = { phone: asha.phone, ...consultant, full_name: "Usha" };
  expect((await asha.post("/api/wellness/self-signup/consultant", again)).status).toBe(409);

  const ravi = await backend.signIn("9811122233", "provider");
  const raviId = await joinAsConsultant(ravi);
  const attempts = [
    ravi.get(own),
    ravi.get(`${portal}/consultant/${asha.id}`),
    ravi.put(`${portal}/consultant/${asha.id}`, {}),
    ravi.post("/api/wellness/self-signup/consultant", again),
    ravi.get(`${kyc}/documents/consultant/${id}`),
    ravi.post(`${kyc}/upload-document`, paperOf(id)),
    ravi.post(`${kyc}/consultant/${id}`, submission("MH-1")),
    asha.get(`${kyc}/documents/consultant/${raviId}`),
  ];
  for (const { status } of await Promise.all(attempts)) expect([403, 404]).toContain(status);
});

test("papers are judged by their content, reviewed in two minutes and opened by nobody", async () => {
  const id = await joinAsConsultant(asha);
  const status = async () =>
    (await asha.get(`${portal}/consultant/${asha.id}`)).body.consultant.kyc_status as string;
  const papers = async () => (await asha.get(`${kyc}/documents/consultant/${id}`)).body;
  const send = (changes = {}) => asha.post(`${kyc}/upload-document`, paperOf(id, changes));
  const submit = (number: string) => asha.post(`${kyc}/consultant/${id}`, submission(number));

  for (const [wrong, refused] of [
    [{ file_data: file("<html>%PDF</html>") }, 422],
    [{ file_data: file("GIF89a") }, 422],
    [{ file_data: Buffer.alloc(5.2 * 1024 * 1024, "%PDF-1.7 ").toString("base64") }, 413],
  ] as const)
    expect((await send(wrong)).status).toBe(refused);
  expect((await submit("MH-77")).body.detail).toBe("Please upload your license document");

  const { document_id } = (await send({ file_type: "image/jpeg" })).body;
  await send({ document_type: "degree", file_data: file("\x89PNG\r\n\x1a\n degree") });
  await send();
  expect((await submit(" ")).status).toBe(400);
  expect((await submit("REJECT")).status).toBe(200);
  expect([await status(), (await papers()).documents.length]).toEqual(["under_review", 2]);
  backend.pass(2 * minute);
  expect([await status(), await papers()]).toEqual(["rejected", { documents: [], license_number: "REJECT" }]);

  expect((await submit("MH-77")).status).toBe(400);
  await send();
  await submit("MH-77");
  backend.pass(2 * minute);
  expect([await status(), await papers()]).toEqual([
    "approved",
    { documents: [{ type: "license", status: "verified" }], license_number: "MH-77" },
  ]);
  expect((await send()).status).toBe(409);

  const told = () => backend.sent.filter((line) => line.includes(" documents "));
  expect(told()).toEqual([]);
  await backend.restart();
  expect(told()).toEqual([expect.stringContaining(`To ${asha.phone}: Your documents are verified.`)]);

  const patient = await backend.signIn(asha.phone);
  const { notifications } = (await patient.get(`/api/notifications/user/${asha.id}`)).body;
  expect(notifications.map(({ title }: { title: string }) => title)).toEqual(["Your documents are verified"]);
  expect((await patient.get(`/api/files/${document_id}`)).status).toBe(404);
  const { reply } = await patient.get("/api/account/export-data");
  expect(reply.body).toContain("MH-77");
  expect(reply.body).not.toContain(pdf);
});

test("an approved centre's session is added once, and its centre sees who books it", async () => {
  const id = await joinAsCenter(asha);
  const begins = dayInIndia(Date.now() + 10 * day);
  const session = {
    title: "A Calm Week",
    description: "",
    program_type: "Yoga",
    start_date: begins,
    end_date: begins,
    capacity: 20,
    // Everybody sees and pays whole rupees.
    price: 24999.6,
  };
  const create = (changes = {}) =>
    asha.post(
      `${portal}/retreat-center/${asha.id}/sessions`,
      { ...session, ...changes },
      { "Idempotency-Key": "k" },
    );
  expect((await create()).status).toBe(409);
  await asha.post(`${kyc}/upload-document`, paperOf(id, { provider_type: "retreat_center" }));
  await asha.post(`${kyc}/retreat-center/${id}`, submission("UDYAM-1"));
  backend.pass(2 * minute);

  for (const wrong of [
    { price: null },
    { price: -1 },
    { title: " " },
    { start_date: "2026-13-45" },
    { end_date: dayInIndia(Date.now() + 400 * day) },
  ])
    expect((await create(wrong)).body.detail).toEqual(expect.any(String));
  await create();
  await create();
  const { center, stats, sessions } = (await asha.get(`${portal}/retreat-center/${asha.id}`)).body;
  expect([center.kyc_status, stats.active_sessions, sessions.length]).toEqual(["approved", 1, 1]);

  const guest = await backend.signIn("9811122233");
  const stay = { guests_count: 2, amount: 50000 };
  const key = { "idempotency-key": "k1" };
  for (const _ of [1, 2]) await guest.post(`/api/wellness/retreats/${sessions[0].id}/book`, stay, key);
  expect(backend.sent.filter((line) => line.includes("New booking"))).toEqual([
    expect.stringMatching(`^📨 To ${asha.phone}: New booking: .*A Calm Week, .*, 2 guests\\. `),
  ]);
  const seen = async () => (await asha.get(`${portal}/retreat-center/${asha.id}`)).body;
  const booking = { ...stay, customer_phone: guest.phone, retreat: session.title, start_date: begins };
  expect(await seen()).toMatchObject({
    stats: { confirmed_bookings: 0, total_revenue: 0 },
    sessions: [{ spots_booked: 2 }],
    bookings: [{ ...booking, status: "pending", payment_status: "pending" }],
  });
  // Guests pay when they come.
  backend.pass(12 * day);
  expect(await seen()).toMatchObject({
    stats: { active_sessions: 0, confirmed_bookings: 1, total_revenue: 50000 },
    bookings: [{ ...booking, payment_status: "paid" }],
  });
});
