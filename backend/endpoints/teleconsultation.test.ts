import { chmodSync, mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { PastInteraction } from "@/domain/teleconsultation";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let now = Date.parse("2027-01-01T09:00+05:30");

const program = (line: string) => {
  const file = join(mkdtempSync(join(tmpdir(), "voice-")), "program");
  writeFileSync(file, `#!/bin/sh\n${line}\n`);
  chmodSync(file, 0o755);
  return file;
};

beforeAll(async () => {
  const transcriber = program('echo "I have a headache"');
  backend = await startTestBackend({ now: () => now, transcriber, speaker: program('cat "$1"') });
  asha = await backend.signIn("9800000001");
  await asha.post("/api/customer/create-profile", {
    phone: asha.phone,
    fullName: "Asha Rao",
    basicInfo: { pincode: "110001", city: "New Delhi" },
  });
});

const post = (path: string, body: object) => asha.post(`/api/teleconsultation/${path}`, body);

/** What is answered to the last of these, and what the doctor will read. */
async function talk(sessionId: string, ...said: string[]) {
  let symptoms: string[] = [];
  let last: { symptomsExtracted: string[] } & Record<string, unknown> = { symptomsExtracted: [] };
  for (const message of said) {
    last = (await post("ai-chat", { sessionId, message, messageType: "text", symptoms })).body;
    symptoms = last.symptomsExtracted;
  }
  const { summary } = (await post("ai-summary", { sessionId })).body;
  return { ...last, ...summary };
}

test("a complaint is asked about until a doctor can go on from it", async () => {
  expect(await talk("one", "Headache")).toMatchObject({
    symptomsExtracted: ["Headache"],
    questionNumber: 1,
    shouldSummarize: false,
    quickReplies: expect.arrayContaining(["None of these"]),
  });
  expect(
    await talk("two", "Headache", "None of these", "2 to 3 days", "can I take paracetamol?", "6", "Diabetes"),
  ).toMatchObject({
    questionNumber: 5,
    shouldSummarize: true,
    chiefComplaint: "Headache. How long: 2 to 3 days. How bad: 6/10. Also: Diabetes",
    recommendedSpecialties: ["Neurologist"],
  });
  // How old a child is does not say for how long it has been ill.
  for (const child of ["my 5 year old has a cough", "3 saal ki beti ko khansi hai"])
    expect(await talk(child, child, "None of these")).toMatchObject({
      response: expect.stringContaining("How long"),
      recommendedSpecialties: ["Pediatrician"],
    });
  // Something new in the same visit of the screen: nothing of the headache reaches the next doctor.
  expect(await talk("two", "mujhe do din se bukhar hai, sir dard nahi")).toMatchObject({
    symptomsExtracted: ["Fever"],
    questionNumber: 2,
    recommendedSpecialties: ["General Physician"],
  });
});

test.each([
  [["Fever"], "General Physician"],
  [["Stomach pain"], "Gastroenterologist"],
  [["Back pain"], "Bone and Joint Specialist"],
  [["Skin problem"], "Dermatologist"],
  [["Other", "burning urine"], "General Physician"],
  [["chest pain", "It is not an emergency", "only on stairs"], "Cardiologist"],
])("%j leads to somebody who can be seen by video", async (said, specialty) => {
  const { recommendedSpecialties } = await talk(said.join(), ...said);
  expect(recommendedSpecialties).toEqual([specialty]);
  const query = `specialty=${encodeURIComponent(specialty)}&limit=10&radius_km=5`;
  const { doctors } = (await asha.get(`/api/teleconsultation/doctors/search?${query}`)).body;
  expect(doctors.length).toBeGreaterThan(0);
  for (const doctor of doctors) expect(doctor.consultationFee).toBeGreaterThan(0);
});

test("an emergency is answered with help, and stays urgent", async () => {
  expect(await talk("danger", "my chest hurts and I am sweating")).toMatchObject({
    response: expect.stringMatching(/^Call 112 now/),
    urgencyLevel: "high",
  });
  expect(await talk("danger 3", "seene mein dard hai", "Help is on the way")).toMatchObject({
    chiefComplaint: "seene mein dard hai",
    recommendedSpecialties: ["Cardiologist"],
  });
  expect(await talk("danger 2", "chest pain", "It is not an emergency", "on stairs")).toMatchObject({
    urgencyLevel: "high",
  });
});

test("a voice note is written down, and an answer spoken", async () => {
  const form = new FormData();
  const audio = new Blob(["OggS and so on"]) as unknown as string;
  for (const [name, value] of Object.entries({ sessionId: "voice", userId: asha.id, audio }))
    form.append(name, value);
  const written = await post("voice/transcribe", form);
  expect(written.body).toEqual({ success: true, transcribedText: "I have a headache" });
  const spoken = await post("voice/generate", { text: "Rest.", sessionId: "voice", voice: "nova" });
  expect(Buffer.from(spoken.body.audioBase64, "base64").toString()).toBe("Rest.");
});

test("a doctor is booked at the video fee, and the visit stands among all others", async () => {
  const query = "specialty=Cardiologist&limit=10&radius_km=5";
  const [doctor] = (await asha.get(`/api/teleconsultation/doctors/search?${query}`)).body.doctors;
  const request = {
    patientName: "",
    patientAge: null,
    patientGender: "",
    patientPhone: "",
    patientType: "self",
    doctorId: doctor.id,
    selectionMethod: "ai",
    consultationType: "scheduled",
    scheduledDate: "2027-01-02",
    scheduledTime: "11:00 AM",
    isUrgentRequest: false,
    chiefComplaint: "My heart races",
    preExaminationId: "one",
    aiSummary: null,
  };
  const { booking } = (await post("booking/create", request)).body;
  const past = async () =>
    (await asha.get(`/api/teleconsultation/user/${asha.id}/past-interactions`)).body.pastInteractions
      .teleconsultations as PastInteraction[];
  expect(await past()).toEqual([]);
  const { doctorBookings } = (await asha.get(`/api/patient/${asha.id}/all-bookings`)).body;
  expect(doctorBookings).toMatchObject([
    {
      id: booking.bookingNumber,
      doctorName: doctor.name,
      consultationType: "online",
      consultationFee: doctor.onlineFee,
      date: "2027-01-02",
    },
  ]);
  now = Date.parse("2027-01-02T13:00+05:30");
  expect(await past()).toMatchObject([
    {
      doctorName: doctor.name.replace("Dr. ", ""),
      status: "completed",
      chiefComplaint: "My heart races",
      canBookFollowUp: true,
    },
  ]);
  const late = await post("booking/create", request);
  expect([late.status, late.body.detail]).toEqual([400, expect.stringContaining("too late")]);
});
