import { minute } from "../clock";
import { findDoctors } from "../places/doctors";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let now = Date.parse("2027-01-01T09:00+05:30");
const doctor = findDoctors({ specialty: "Cardiology" })[0]!;

beforeEach(async () => {
  now = Date.parse("2027-01-01T09:00+05:30");
  backend = await startTestBackend({ now: () => now });
  asha = await backend.signIn("9800000001");
});

const record = (changes = {}, headers = {}) =>
  asha.post(
    "/api/ehr/patient/create",
    {
      consultation_id: "CONS-1",
      patient_id: asha.id,
      doctor_name: "Not specified",
      consultation_date: "2027-01-01",
      audio_data: null,
      notes: "",
      ...changes,
    },
    headers,
  );
const kept = async () => (await asha.get(`/api/ehr/patient/${asha.id}`)).body.ehrs;
const history = async () => (await asha.get(`/api/patient/consultations/${asha.id}`)).body.consultations;
const visit = async () => {
  await asha.post("/api/appointments/doctor", {
    patientId: asha.id,
    patientName: "Asha Rao",
    doctorId: doctor.id,
    doctorName: doctor.name,
    specialty: "Cardiology",
    date: "2027-01-01",
    time: "10:00",
    reason: "Chest feels tight",
    notes: "",
    consultationFee: 0,
    amountPaid: 0,
    discountApplied: 0,
    pointsRedeemed: 0,
  });
  now = Date.parse("2027-01-01T12:00+05:30");
};

test("notes are sorted in the patient's own words, and join the visit that they are about", async () => {
  const notes =
    "Dr. Rao measured BP 150/95. Diagnosis: high blood pressure. Start Tab. Amlodipine 5 mg at night. Less salt. Follow up on 15/01/2027.";
  await visit();
  await record({ notes, doctor_name: doctor.name.slice(4) });
  const summary = [
    "Diagnosis: high blood pressure.",
    "Medicines: Start Tab. Amlodipine 5 mg at night.",
    "Measured: Dr. Rao measured BP 150/95.",
    "Next: Follow up on 15/01/2027.",
    "Also noted: Less salt.",
  ].join("\n");
  expect(await kept()).toMatchObject([{ ehr_type: "patient", audio_stored: false, ai_summary: { summary } }]);
  expect(await history()).toMatchObject([
    {
      date: "2027-01-01",
      doctorName: doctor.name,
      symptoms: ["Chest feels tight"],
      diagnosis: "High blood pressure",
      medications: ["Start Tab. Amlodipine 5 mg at night."],
      followUpDate: "2027-01-15",
    },
  ]);
});

test("a diagnosis is not put down to another doctor of the same day", async () => {
  await record({ notes: "Diagnosis: sprained ankle" });
  await record({ notes: "Diagnosis: migraine", doctor_name: "Dr. Rao" });
  const found = (await history()).map(({ doctorName, diagnosis }: Record<string, string>) => [
    doctorName,
    diagnosis,
  ]);
  expect(found.sort()).toEqual([
    ["Dr. Rao", "Migraine"],
    ["Not specified", "Sprained ankle"],
  ]);
});

test("a recording is kept once, also where nothing can write it down, and nothing is made up of it", async () => {
  const audio_data = Buffer.from("\x1aE\xdf\xa3 a talk", "latin1").toString("base64");
  const key = { "idempotency-key": "k1" };
  for (const _ of [1, 2])
    expect(await record({ audio_data }, key)).toMatchObject({
      status: 200,
      body: { message: expect.stringContaining("could not be written down") },
    });
  const [only, ...others] = await kept();
  expect(others).toEqual([]);
  expect(only).toMatchObject({ audio_stored: true, ai_summary: { summary: expect.stringMatching(/kept/) } });
  expect(only.transcription).toBeUndefined();
  expect((await record()).status).toBe(400);
  expect((await record({ audio_data: Buffer.from("a text").toString("base64") })).status).toBe(422);
});

test("a doctor's notes are given out once they are shared, and only of a visit that took place", async () => {
  const ask = (changes = {}) =>
    asha.post("/api/ehr/request-share", {
      patient_id: asha.id,
      consultation_date: "2027-01-01",
      ...changes,
    });
  const states = async () =>
    (await asha.get(`/api/ehr/share-requests/patient/${asha.id}`)).body.requests.map(
      ({ status }: { status: string }) => status,
    );
  const told = async () =>
    (await asha.get(`/api/notifications/user/${asha.id}`)).body.notifications.map(
      ({ title }: { title: string }) => title,
    );
  await visit();
  expect((await ask()).body.success).toBe(true);
  expect((await ask()).body).toMatchObject({ success: false, message: expect.stringContaining("already") });
  await ask({ consultation_date: "2026-12-01" });
  expect([await states(), await kept()]).toEqual([["pending", "pending"], []]);
  expect(await told()).toEqual(["Appointment booked"]);
  now += 2 * minute;
  expect(await states()).toEqual(["declined", "approved"]);
  const [notes, ...others] = await kept();
  expect([notes.ehr_type, notes.doctor_name, others]).toEqual(["doctor", doctor.name, []]);
  expect((await history())[0].notes).toBe(notes.ai_summary.summary);
  const [record] = (await asha.get(`/api/health/records/${asha.id}`)).body.records;
  expect(record.aiAnalysis.summary).toBe(notes.ai_summary.summary);
  expect(await told()).toEqual(["Request declined", "Doctor's notes shared", "Appointment booked"]);

  const ravi = await backend.signIn("9800000002");
  for (const path of ["ehr/patient", "ehr/share-requests/patient", "patient/consultations"])
    expect((await ravi.get(`/api/${path}/${asha.id}`)).status).toBe(403);
});
