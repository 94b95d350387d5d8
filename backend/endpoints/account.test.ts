import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { Readable } from "node:stream";
import { hour } from "../clock";
import * as papers from "../papers";
import { healthyAnswers, type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let zarina: Person;
let ravi: Person;

const base64 = (text: string) => Buffer.from(text, "latin1").toString("base64");
const policy = base64("%PDF-1.7 Zarina's policy");
const photo = base64("\x89PNG\r\n\x1a\n Zarina's X-ray");

const signUp = async ({ post, phone }: Person, fullName: string) =>
  (await post("/api/customer/create-profile", { phone, fullName })).body.profile.patientId as string;

/** Leaves something in every table that the app writes to. */
const live = async ({ id, phone, post, put, get }: Person, contact: string) => {
  const done = [
    await put(`/api/customer/profile/${id}`, {
      emergencyContacts: [{ name: "Contact", phone: contact }],
      policyDocumentPages: [{ id: "pdf_1", base64: policy }],
    }),
    await post("/api/corporate/signup", { phone, name: "Zarina", company_name: "Zarina's Looms" }),
    await post("/api/account/consent/record-bulk", {
      phone,
      consents: [{ consentType: "terms", consented: true }],
      consentVersion: "Zarina",
    }),
    await post("/api/notifications/register-token", {
      userId: id,
      expoPushToken: `token-of-${id}`,
      deviceInfo: { deviceName: "Zarina's phone" },
    }),
    await post("/api/dependents/add", {
      userId: id,
      fullName: "Zarina's son",
      relationship: "Son",
      relationshipId: "son",
      age: 4,
      gender: "Male",
      bloodGroup: "B+",
    }),
    await post("/api/smart-nudges/quick-checkin", { user_id: id, mood: "okay" }),
    await post("/api/smart-nudges/dismiss", { user_id: id, nudge_id: "lifestyle" }),
    await post("/api/dr-zivanta/chat", { user_id: id, message: "Zarina has a cold" }),
    await put(`/api/customer/profile/${id}`, { insuranceProvider: "Zarina's insurer" }),
    await post("/api/insurance/ask-question", { question: "Is Zarina's knee covered?" }),
    await post("/api/subscriptions/subscribe", { plan_id: "plan-gold", billing_cycle: "yearly" }),
    await post("/api/service-interest", { phone, pincode: "781001", serviceType: "Zarina's nurse" }),
    await post("/api/paramedic-subscription/create", {
      patient_id: id,
      hospital_id: (await get("/api/paramedic-subscription/hospitals")).body.hospitals[0].id,
      service_type: "medication",
      frequency: "short_term",
      short_term_days: 1,
      diagnosis: "Zarina's knee",
      patient_address: "12 Connaught Place",
    }),
    await post("/api/ehr/patient/create", {
      consultation_id: "CONS-1",
      patient_id: id,
      doctor_name: "Not specified",
      consultation_date: "2027-01-01",
      audio_data: null,
      notes: "Zarina's visit",
    }),
    await post("/api/profile/upload-photo", {
      user_id: id,
      user_type: "doctor",
      photo_data: `data:image/png;base64,${photo}`,
    }),
    await post("/api/ehr/request-share", { patient_id: id, consultation_date: "2027-01-01" }),
    await post(`/api/medications/${id}`, {
      name: "Zarina's tablet",
      dosage: "",
      form: "tablet",
      frequency: "once_daily",
      time_slots: ["09:00"],
      instructions: "",
      condition: "",
    }),
    await post("/api/lab-report/analyze", {
      report_text: "Name: Zarina Khan\nHaemoglobin 13 g/dL",
      report_name: "Zarina's blood",
      image_type: "image/jpeg",
      save_to_records: true,
    }),
    await post("/api/ai-doctor/analyze-face", {
      image_base64: photo,
      analysis_type: "comprehensive",
    }),
    await post("/api/second-opinion/analyze", {
      diagnosis: "Zarina's cough",
      medications: ["Zarina's syrup"],
    }),
    await post("/api/vaccination/family/add", {
      userId: id,
      memberName: "Zarina's mother",
      age: 70,
      gender: "Female",
      relation: "Mother",
    }),
    await post("/api/vaccination/mark-taken", {
      userId: id,
      vaccineId: "covid",
      vaccineName: "COVID-19",
      memberId: "self",
      takenDate: new Date().toISOString(),
    }),
    await post("/api/health/assess", { dependentId: null, assessmentFor: "self", answers: healthyAnswers }),
    await post("/api/health/family-history", {
      userId: id,
      familyMembers: [
        { id: "1", name: "Zarina's mother", dateOfBirth: "", relationship: "mother", conditions: [] },
      ],
    }),
    await post(`/api/health/alerts/generate/${id}`),
    await post(`/api/health/analyze-comprehensive/${id}`),
    await post("/api/healthguard/zone-by-location", { latitude: 28.6315, longitude: 77.2167 }),
    await post("/api/health/device-data/sync", {
      userId: id,
      heartRate: 130,
      dataSource: "Zarina's watch",
      timestamp: new Date().toISOString(),
    }),
    await post(`/api/health/risk-forecast/${id}`, {}),
    await post("/api/smartwatch/launch-notice", { userId: id, email: "zarina@looms.in" }),
    await post(`/api/mom-baby/journey/create?user_id=${id}`, {
      journey_type: "pre_pregnancy",
      hospital_name: "Zarina's clinic",
    }),
    await post(`/api/wellness/mood?user_id=${id}`, {
      mood_score: 2,
      mood_label: "Bad",
      mood_emoji: "😔",
      factors: [],
      activities: [],
      journal_text: "Zarina's sorrow",
      sleep_hours: null,
    }),
    await post("/api/account/export-data", { userId: id }),
    await get(`/api/rewards/balance/${id}`),
  ];
  const { plan } = (
    await post("/api/post-discharge/generate-plan", {
      user_id: id,
      condition: "Zarina's hernia",
      hospital_name: null,
      diagnosis: null,
      medications: [],
      follow_up_instructions: null,
    })
  ).body;
  done.push(
    await post("/api/post-discharge/check-in", {
      plan_id: plan.id,
      pain_level: 2,
      sleep_quality: 7,
      energy_level: 5,
      mobility_level: 5,
      appetite_level: 5,
      mood_rating: 7,
      medication_adherence: 100,
      exercise_done: true,
      water_glasses: 8,
      notes: "Zarina's day",
      warning_signs_present: [],
    }),
  );
  const [journey] = (await get(`/api/mom-baby/journey/${id}`)).body.journeys;
  done.push(
    await post("/api/mom-baby/parse-prescription", {
      user_id: id,
      journey_id: journey.id,
      document_base64: photo,
      document_type: "image",
      document_name: "Zarina's prescription",
    }),
  );
  const [{ id: medication_id }] = (await get(`/api/medications/${id}`)).body.medications;
  done.push(
    await post("/api/medications/log-dose", { medication_id, scheduled_time: "09:00", action: "taken" }),
  );
  const company = `/api/corporate/company/${(await get(`/api/corporate/check-admin/${phone}`)).body.company_id}`;
  const said = { email: null, employee_id: null, department: null, designation: null };
  done.push(
    await post(`${company}/employees`, { ...said, name: "Zarina's weaver", phone: "9800000001" }),
    await post(`${company}/first-aid`, {
      item_name: "Zarina's plasters",
      category: "bandages",
      quantity: 10,
      min_quantity: 5,
      unit: "pcs",
      expiry_date: null,
      location: null,
    }),
    await post(`${company}/health-camps`, {
      title: "Zarina's camp",
      camp_type: "eye",
      scheduled_date: "2027-05-15",
      venue: "Hall",
      max_capacity: 50,
      description: null,
    }),
    await post(`${company}/emergency`, {
      emergency_type: "fire",
      severity: "high",
      location: "Zarina's weaving hall",
      description: "",
      affected_count: 1,
      reported_by: id,
    }),
  );
  const { caseId } = (
    await post("/api/customer/emergency/create", {
      customerId: id,
      type: "emergency_ambulance",
      location: { latitude: 28.6315, longitude: 77.2167 },
      priority: "CRITICAL",
      reason: "Zarina fell",
    })
  ).body;
  backend.pass(hour);
  const { _id } = (await get(`/api/hospital-case/by-emergency/${caseId}`)).body.case;
  const picture = {
    message_type: "image",
    content: "Zarina's leg",
    file_url: `data:image/png;base64,${photo}`,
  };
  done.push(
    // The paramedic has been there: that stands in the records.
    await get(`/api/health/records/${id}`),
    await post("/api/chat/send", { case_id: _id, ...picture }),
    await put(`/api/chat/${_id}/mark-read`),
    await post("/api/rewards/earn", { bookingType: "ambulance", bookingId: caseId }),
  );
  expect(done.map(({ status }) => status).filter((status) => status > 204)).toEqual([]);
  await offer(phone);
};

/** Makes somebody a provider of both kinds. */
const offer = async (phone: string) => {
  const { id, post } = await backend.signIn(phone, "provider");
  const common = { phone, city: "Pune", state: "Maharashtra", email: "" };
  await post("/api/wellness/self-signup/consultant", {
    ...common,
    full_name: "Zarina",
    title: "Counsellor",
    bio: "",
    license_number: "",
    experience_years: 4,
  });
  const house = { name: "Zarina's House", description: "", address: "", pincode: "", website: "" };
  const { center_id } = (await post("/api/wellness/self-signup/retreat-center", { ...common, ...house }))
    .body;
  await post("/api/wellness/kyc/upload-document", {
    provider_id: center_id,
    provider_type: "retreat_center",
    document_type: "license",
    document_name: "",
    file_data: policy,
    file_type: "",
  });
  const license_document = "document_already_uploaded";
  await post(`/api/wellness/kyc/retreat-center/${center_id}`, { license_number: "MH-1", license_document });
  backend.pass(hour);
  const { status } = await post(`/api/wellness/portal/retreat-center/${id}/sessions`, {
    title: "Zarina's week",
    description: "",
    program_type: "Yoga",
    start_date: "2099-01-02",
    end_date: "2099-01-08",
    capacity: 20,
    price: 9000,
  });
  expect(status).toBe(200);
};

const deletion = (person: Person, changes = {}) => ({
  userId: person.id,
  reason: "privacy",
  confirmation: "DELETE",
  ...changes,
});
const exported = async (person: Person) => (await person.get("/api/account/export-data")).body;

/** Everything that the backend has written, in whatever file, with the names of the files. */
const written = () =>
  readdirSync(backend.dataDir, { recursive: true, withFileTypes: true })
    .map(
      (entry) =>
        entry.name + (entry.isFile() ? readFileSync(join(entry.parentPath, entry.name), "latin1") : ""),
    )
    .join();

beforeEach(async () => {
  // What a face looks like or a paper says takes seconds to find out, and is no matter here.
  jest.spyOn(papers, "lookAtFace").mockResolvedValue({ shade: 10 });
  jest.spyOn(papers, "readPaper").mockResolvedValue(["Rx\nTab. Dolo 650 BD"]);
  backend = await startTestBackend({ address: "https://health.example" });
  zarina = await backend.signIn("9812312312");
  ravi = await backend.signIn("9845645645");
});

test("a deleted account leaves nothing in any file, ends everywhere, and takes nothing of others", async () => {
  const zarinasId = await signUp(zarina, "Zarina Khan");
  const ravisId = await signUp(ravi, "Ravi Menon");
  const before = await exported(ravi);
  const link = (person: Person, target_patient_id: string) =>
    person.post("/api/mom-baby/link-patient", { target_patient_id, relationship: "sibling" });
  await live(zarina, "9800000001");
  await link(zarina, ravisId);
  await link(ravi, zarinasId);
  const tablet = await backend.signIn(zarina.phone);
  await backend.call("", "POST", "/api/auth/send-otp", { phone: zarina.phone });
  const { closed } = await backend.listen(zarina);
  const traces = ["Zarina", "Looms", zarina.id, zarina.phone, zarinasId];
  for (const trace of traces) expect(written()).toContain(trace);
  // A new table belongs into `live`, so that this test shows that its rows go too.
  const untouched = Object.entries<object[]>(await exported(zarina)).filter(([, rows]) => !rows.length);
  expect(untouched).toEqual([]);
  for (const content of ["X-ray", policy, photo]) expect(written()).not.toContain(content);
  const files = () => readdirSync(join(backend.dataDir, "files"));
  expect(files()).toHaveLength(5);

  expect((await zarina.post("/api/account/delete", deletion(zarina))).body).toEqual({ success: true });
  for (const trace of traces) expect(written()).not.toContain(trace);
  expect(files()).toEqual([]);
  expect(await exported(ravi)).toEqual(before);
  await closed;
  for (const person of [zarina, tablet]) expect((await exported(person)).detail).toMatch(/sign in/);

  const again = await backend.signIn(zarina.phone);
  expect(again.id).not.toBe(zarina.id);
  expect((await again.get(`/api/customer/profile/${again.id}`)).status).toBe(404);
});

test.each([
  ["a word that is not DELETE", { confirmation: "delete" }, 400],
  ["a reason nobody offers", { reason: "boredom" }, 400],
  ["somebody else's account", { userId: "64f000000000000000000001" }, 403],
])("%s deletes nothing", async (_, changes, status) => {
  await signUp(zarina, "Zarina Khan");
  const before = await exported(zarina);
  expect((await zarina.post("/api/account/delete", deletion(zarina, changes))).status).toBe(status);
  expect((await backend.call("", "POST", "/api/account/delete", deletion(zarina))).status).toBe(401);
  expect(await exported(zarina)).toEqual(before);
});

test("what was still being sent when the account went is not stored", async () => {
  const body = JSON.stringify({ user_id: zarina.id, mood: "okay" });
  const slow = new Readable({ read() {} });
  slow.push(body.slice(0, 5));
  const sent = backend.app.inject({
    method: "POST",
    url: "/api/smart-nudges/quick-checkin",
    headers: { cookie: zarina.cookie, "content-type": "application/json" },
    payload: slow,
  });
  await zarina.post("/api/account/delete", deletion(zarina));
  slow.push(body.slice(5));
  slow.push(null);
  expect((await sent).statusCode).toBe(401);
  expect(written()).not.toContain(zarina.id);
});

test("an export holds everything about a person, and nothing of anybody else", async () => {
  await signUp(zarina, "Zarina Khan");
  const ravisId = await signUp(ravi, "Ravi Menon");
  await live(zarina, "9800000001");
  await live(ravi, "9800000002");
  await zarina.post("/api/mom-baby/link-patient", { target_patient_id: ravisId, relationship: "sibling" });

  const link = backend.sent.findLast(
    (line) => line.includes(zarina.phone) && line.includes("https://health.example/"),
  )!;
  const { reply } = await zarina.get(new URL(link.split(" ").at(-1)!).pathname);
  expect(reply.headers["content-disposition"]).toContain("attachment");
  const own = [
    "Zarina Khan",
    policy,
    photo,
    "Zarina's Looms",
    "Zarina's son",
    "Zarina's phone",
    "Zarina fell",
    "Zarina Khan has requested emergency help",
    "plan-gold",
    '"sibling"',
  ];
  for (const mine of own) expect(reply.body).toContain(mine);
  for (const foreign of [
    "Ravi",
    ravi.id,
    ravi.phone,
    "9800000002",
    `token-of-${zarina.id}`,
    "Yorva Zidezu code",
  ])
    expect(reply.body).not.toContain(foreign);
});
