import { mustBeRead } from "@/domain/records";
import { hour } from "../clock";
import { PHOTO } from "../papers/layout";
import { type Person, startTestBackend, type TestBackend } from "../testing";

/** A PDF here is a heading with its text below: how real ones are read is tried elsewhere. */
jest.mock("../papers", () => {
  const papers = jest.requireActual("../papers");
  const readPaper = async (bytes: Buffer) => {
    const text = bytes.toString().slice("%PDF-".length);
    if (!text) throw new papers.NotRead("unreadable");
    return [text];
  };
  return { ...papers, readPaper };
});

let backend: TestBackend;
let asha: Person;

const pdf = (...lines: string[]) => Buffer.from(`%PDF-${lines.join("\n")}`).toString("base64");
const photo = (...lines: string[]) =>
  Buffer.concat([Buffer.from("\x89PNG\r\n\x1a\n", "latin1"), Buffer.from(lines.join("\n"))]).toString(
    "base64",
  );
const report = pdf(
  "Pathology Laboratory",
  "Patient Name: Asha Rao",
  "Haemoglobin 9.8 g/dL 12.0 - 15.0",
  "Platelet Count 250000 /µL 150000 - 410000",
);
const prescription = pdf("Care Clinic", "Patient Name: Ramesh Rao", "Tab. Metformin 500 mg 1-0-1");

beforeAll(async () => {
  backend = await startTestBackend();
});

let phones = 9810000000;
beforeEach(async () => {
  asha = await backend.signIn(`${phones++}`);
  await asha.post("/api/customer/create-profile", { phone: asha.phone, fullName: "Asha Rao" });
});

const paper = (documentData: string, changes = {}) => ({
  documentType: "auto",
  documentName: "Zidezu Document - 1/1/2027",
  fileType: "pdf",
  documentData,
  isPdf: true,
  pageCount: 1,
  ...changes,
});
const upload = (documentData: string, headers = {}) =>
  asha.post("/api/health/records/upload-base64", paper(documentData), headers);
const list = async (person = asha) => (await person.get(`/api/health/records/${person.id}`)).body;
const answerTo = async (message: string) =>
  (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body.response;
const addressOf = ({ _id }: { _id: string }, part = "") =>
  `/api/health/records/${_id}${part}?user_id=${asha.id}`;

test("a paper with a medicine that its taker is allergic to says so first", async () => {
  await asha.put(`/api/customer/profile/${asha.id}`, { medicalInfo: { allergies: ["Penicillin"] } });
  const summaryFor = async (name: string) =>
    (await upload(pdf("Care Clinic", `Patient Name: ${name}`, "Tab. Augmentin 625 mg 1-0-1"))).body.record
      .aiAnalysis.summary;
  expect(await summaryFor("Asha Rao")).toMatch(/^Augmentin 625 mg: An allergy to Penicillin/);
  expect(await summaryFor("Mrs. ASHA")).toMatch(/^Augmentin 625 mg: An allergy to Penicillin/);
  expect((await list()).records[0]).toMatchObject({ patientName: "Asha Rao", patientType: "self" });
  expect(await summaryFor("Ramesh Rao")).not.toMatch(/allergy/);
});

test("an allergy that an earlier report has shown counts as one of the profile", async () => {
  const rows = ["Allergen    Result (kU/L)    Class", "Amoxicilloyl    0.60    1", "Peanut    0.60    1"];
  await upload(pdf("Metro Lab", "Patient Name: Asha Rao", ...rows));
  const { summary } = (await upload(pdf("Care Clinic", "Tab. Augmentin 625 mg 1-0-1"))).body.record
    .aiAnalysis;
  expect(summary).toMatch(/^Augmentin 625 mg: An allergy to Amoxicilloyl is known/);
});

test("what a doctor notes on a newer prescription hides nothing of the last report", async () => {
  await upload(pdf("Pathology Laboratory", "Date: 30/12/2026", "Potassium 6.3 mmol/L 3.5 - 5.1"));
  await upload(pdf("Dr. Meera Krishnan", "Date: 01/01/2027", "Hb 10.1", "Rx", "Tab. Orofer XT OD"));
  expect(await answerTo("explain my last report")).toMatch(/Potassium: 6\.3/);
});

test("what was read of a paper is told as surely as it stands there, to whoever asks", async () => {
  await upload(pdf("X-RAY CHEST PA VIEW", "Date: 30/12/2026", "Impression: Cavity, likely Koch's"));
  expect(await answerTo("do I have TB")).toMatch(/^That is not sure yet/);
  const lines = [
    "Date: 01/01/2027",
    "Tab. Jardiance 10 mg OD",
    "STOP: Tab. Amaryl 2 (low sugar with insulin)",
  ];
  await upload(pdf("Dr. Meera Krishnan", ...lines));
  expect(await answerTo("why did the doctor stop Amaryl")).toMatch(
    /Amaryl 2 \(low sugar.*To take:\n• Jardiance/s,
  );
});

test("a paper that tells to stop what its reader still takes says so first", async () => {
  await asha.post(`/api/medications/${asha.id}`, {
    user_id: asha.id,
    name: "Ecosprin 75",
    dosage: "",
    form: "tablet",
    frequency: "once_daily",
    time_slots: ["09:00"],
    instructions: "",
    condition: "",
    prescribed_by: "",
  });
  const summaryOf = async (day: string) => {
    const lines = [
      "Medicines to take at home",
      "Tab. Pan 40 mg 1-0-0 for 30 days",
      "STOP taking",
      "Tab. Ecosprin 75 mg",
    ];
    const sent = await upload(pdf("DISCHARGE SUMMARY", `Date: ${day}`, "Name: Asha Rao", ...lines));
    return sent.body.record.aiAnalysis.summary;
  };
  expect(await summaryOf("01/01/2027")).toMatch(/^Your paper says to stop or avoid Ecosprin 75/);
  expect(await summaryOf("01/01/2022")).not.toMatch(/stop or avoid/);
});

test("an uploaded paper is read, stands under the name on it, and can be opened and deleted", async () => {
  const { record } = (await upload(report)).body;
  expect(record).toMatchObject({
    documentType: "lab_report",
    patientName: "Asha Rao",
    patientType: "self",
    aiAnalysis: { flaggedValues: [{ name: "Haemoglobin", status: "abnormal" }] },
  });
  await upload(prescription);

  const { records, groupedRecords, patientFilters } = await list();
  expect(records).toMatchObject([{ patientName: "Ramesh Rao" }, record]);
  expect(groupedRecords).toEqual({ prescription: [expect.anything()], lab_report: [{ _id: record._id }] });
  expect(patientFilters).toMatchObject([
    { id: "all", count: 2 },
    { id: "self", name: "Asha Rao", count: 1 },
  ]);
  expect((await asha.get(addressOf(record, "/file"))).body).toEqual({
    success: true,
    file_data: report,
    file_type: "application/pdf",
    pages: 1,
  });

  const stranger = await backend.signIn("9822222222");
  for (const part of ["", "/file"]) {
    const url = `/api/health/records/${record._id}${part}?user_id=${stranger.id}`;
    expect((await backend.call(stranger.cookie, part ? "GET" : "DELETE", url)).status).toBe(404);
  }
  expect((await asha.remove(addressOf(record))).status).toBe(200);
  expect((await list()).records).toHaveLength(1);
});

test("the same upload sent again, also while the first is being read, makes no second copy", async () => {
  const send = () => upload(report, { "idempotency-key": "once" });
  const [first, second] = await Promise.all([send(), send()]);
  const third = await send();
  expect([second.body, third.body]).toEqual([first.body, first.body]);
  expect((await list()).records).toHaveLength(1);
});

test("a paper that is uploaded anew is kept once, and stays with whom it was given to", async () => {
  const { record } = (await upload(prescription, { "idempotency-key": "one" })).body;
  const father = {
    patientName: "Ramesh Rao",
    patientType: "dependent",
    dependentId: null,
    relation: "Father",
  };
  await asha.put(addressOf(record, "/patient"), father);
  const again = (await upload(prescription, { "idempotency-key": "two" })).body.record;
  expect(again).toMatchObject({ _id: record._id, isAgain: true, patientRelation: "Father" });
  // Where it could not be read this time, what was read before stays.
  const kept = await asha.post("/api/health/records/upload-base64", paper(prescription, { unread: true }));
  expect(kept.body.record.aiAnalysis).toEqual(again.aiAnalysis);
  expect((await list()).records).toMatchObject([{ _id: record._id, patientRelation: "Father" }]);
  expect((await asha.get(addressOf(record, "/file"))).body.file_data).toBe(prescription);

  const ravi = await backend.signIn("9823333333");
  await ravi.post("/api/health/records/upload-base64", paper(prescription));
  expect((await list(ravi)).records).toHaveLength(1);
});

test.each([
  ["an empty page", "", 422, "Please choose a picture or a PDF"],
  ["a letter", Buffer.from("Dear doctor").toString("base64"), 422, "Please choose a picture or a PDF"],
  ["a paper that cannot be read", pdf(), 415, "take a picture in good light"],
])("%s is refused with a sentence, and nothing is kept", async (_, content, status, detail) => {
  const answer = await upload(content);
  expect([answer.status, answer.body.detail]).toEqual([status, expect.stringContaining(detail)]);
  expect((await list()).records).toEqual([]);
});

test("a paper that cannot be read is kept if the person wants it, and says that it was not read", async () => {
  const key = { "idempotency-key": "notes" };
  expect((await upload(pdf(), key)).status).toBe(415);
  const { record } = (
    await asha.post("/api/health/records/upload-base64", paper(pdf(), { unread: true }), key)
  ).body;
  expect(record.aiAnalysis.summary).toContain("Not read");
  expect((await list()).records).toMatchObject([{ _id: record._id, documentType: "other" }]);
  expect((await asha.get(addressOf(record, "/file"))).body.file_data).toBe(pdf());
});

test("a record is given to the user, to somebody known, and to somebody new, who becomes a dependent", async () => {
  const { record } = (await upload(prescription)).body;
  const assign = async (changes: object) => {
    const to = { patientName: "Ramesh Rao", patientType: "dependent", dependentId: null, relation: "Father" };
    return (await asha.put(addressOf(record, "/patient"), { ...to, ...changes })).body;
  };
  expect(await assign({})).toEqual({ success: true, dependentCreated: true });
  const { records, patientFilters } = await list();
  const father = patientFilters.find(({ type }: { type: string }) => type === "dependent");
  expect(father).toMatchObject({ name: "Ramesh Rao", relation: "Father", count: 1 });
  expect(records[0]).toMatchObject({ dependentId: father.id, patientRelation: "Father" });
  // Whoever took the wrong tile takes the right one, and nobody is there twice.
  for (const relation of ["Brother", "Father"]) {
    expect(await assign({ relation })).toMatchObject({ dependentCreated: false });
    expect((await list()).patientFilters[2]).toMatchObject({ id: father.id, relation, count: 1 });
  }

  expect(await assign({ patientType: "self", relation: "self" })).toMatchObject({ dependentCreated: false });
  expect((await list()).records[0]).toMatchObject({ patientName: "Asha Rao", patientType: "self" });
  // A paper without a name goes to the one father there is.
  expect(await assign({ patientName: "Unknown" })).toMatchObject({ dependentCreated: false });
  expect((await list()).records[0]).toMatchObject({ dependentId: father.id });
  expect(await assign({ dependentId: asha.id })).toEqual({ detail: "This family member was not found." });
});

test("what cannot wait for somebody else is said with their name, whether the account knows them or not", async () => {
  const day = new Date().toLocaleDateString("en-GB");
  const bad = ["Pathology Laboratory", `Date: ${day}`, "Potassium 6.9 mmol/L 3.5 - 5.1"];
  const { record } = (await upload(pdf(...bad, "Patient Name: Ramesh Rao"))).body;
  const issues = [{ issue: "Potassium: high", action: expect.stringMatching(/^Go to a hospital now/) }];
  expect((await list()).urgent).toEqual([{ name: "Ramesh Rao", issues }]);
  const to = { patientName: "Ramesh Rao", patientType: "dependent", dependentId: null, relation: "Father" };
  await asha.put(addressOf(record, "/patient"), to);
  expect((await list()).urgent).toEqual([{ name: "Ramesh Rao", issues }]);
});

test("whose paper asks about a grave value has no score, and is told why", async () => {
  const day = new Date().toLocaleDateString("en-GB");
  await upload(
    pdf(
      "Pathology Laboratory",
      `Date: ${day}`,
      "Sodium 140 mmol/L 135 - 145",
      "Potassium 69 mmol/L 3.5 - 5.1",
    ),
  );
  const { overallScore, noScore } = (await asha.get(`/api/health/center/${asha.id}`)).body;
  expect(overallScore).toBe(0);
  expect(noScore.questions).toEqual([expect.stringMatching(/Potassium.*If so: Go to a hospital now/)]);
});

test("a paramedic's visit that is over stands in the records, until somebody deletes it", async () => {
  const [hospital] = (await asha.get("/api/paramedic-subscription/hospitals")).body.hospitals;
  await asha.post("/api/paramedic-subscription/create", {
    patient_id: asha.id,
    hospital_id: hospital.id,
    service_type: "medication",
    frequency: "short_term",
    short_term_days: 1,
    patient_address: "12 Connaught Place",
  });
  expect((await list()).records).toEqual([]);
  backend.pass(hour);
  const [visit, ...others] = (await list()).records;
  expect([visit.documentTypeName, visit.patientName, others]).toEqual(["Paramedic Visit", "Asha Rao", []]);
  expect((await asha.get(addressOf(visit, "/file"))).body).toMatchObject({ success: false });
  await asha.remove(addressOf(visit));
  expect((await list()).records).toEqual([]);
});

test("a reminder of tests comes into the inbox when its day has come", async () => {
  const scheduledFor = new Date(Date.now() + 48 * hour).toISOString();
  const remind = (changes = {}) =>
    asha.post("/api/notifications/schedule", {
      type: "lab_test_reminder",
      title: "🧪 Lab Test Reminder",
      message: "Don't forget to book your lab tests: HbA1c",
      scheduledFor,
      ...changes,
    });
  const unread = async () =>
    (await asha.get(`/api/notifications/user/${asha.id}/unread-count`)).body.unreadCount;
  for (let times = 0; times < 2; times++) expect((await remind()).status).toBe(200);
  expect((await remind({ scheduledFor: "2099-01-01T00:00:00.000Z" })).status).toBe(400);
  expect(await unread()).toBe(0);
  backend.pass(49 * hour);
  expect(await unread()).toBe(1);
});

test("the assistant knows what an uploaded report says, also when somebody asks why they are tired", async () => {
  await upload(report);
  const say = async (message: string) =>
    (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body.response;
  expect(await say("I feel tired all day")).toMatch(/own results may explain it:\n• Haemoglobin: low/);
  expect(await say("What was my haemoglobin?")).toMatch(/^Your newest results, of .*\n\nHaemoglobin: 9.8 g/);
  expect(await say("What was my mother's haemoglobin?")).not.toContain("9.8");
});

test("an ECG that needs a doctor today is an alert, lowers the score, and is known to the assistant", async () => {
  const day = new Date().toLocaleDateString("en-GB");
  await upload(
    pdf(
      "ECG REPORT",
      "Patient Name: Asha Rao",
      `Date: ${day}`,
      "Impression: ST depression. Clinical",
      "correlation advised.",
    ),
  );
  const [{ aiAnalysis }] = (await list()).records;
  expect(aiAnalysis.keyFindings).toEqual(["ST depression. Clinical correlation advised."]);
  expect((await asha.get(`/api/health/center/${asha.id}`)).body.overallScore).toBe(39);
  await asha.post(`/api/health/alerts/generate/${asha.id}`);
  const { alerts } = (await asha.get(`/api/health/alerts/${asha.id}`)).body;
  expect(alerts[0]).toMatchObject({
    severity: "critical",
    title: "Signs that the heart gets too little blood",
  });
  const message = "What did my ECG show?";
  const { response } = (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body;
  expect(response).toMatch(/ECG\. It tells of: signs that the heart gets too little blood/);
});

test.each([
  [
    [
      "Care Clinic",
      "Patient Name: Asha Rao",
      "Date: 01/01/2027",
      "BP 158/94",
      "Potassium 6.9 mmol/L 3.5 - 5.1",
      "Tab. Telma 40 1-0-0",
    ],
    "What does my lab report say?",
    /Potassium: 6\.9/,
  ],
  [
    ["CT BRAIN", "Impression: Acute infarct. No midline shift."],
    "What did my CT scan show?",
    /names no patient.*stroke/,
  ],
  [
    ["Care Clinic", "Patient Name: Asha Rao", "Tab. Telma 40 1-0-0"],
    "What does my prescription say?",
    /Telma 40: Morning/,
  ],
  [
    ["DISCHARGE SUMMARY", "Patient Name: Asha Rao", "Final Diagnosis: Pneumonia"],
    "What did my discharge summary say?",
    /^Your newest one.*Pneumonia/,
  ],
])("the assistant tells what a paper says: %j", async (lines, message, answer) => {
  await upload(pdf(...lines));
  const { response } = (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body;
  expect(response).toMatch(answer);
});

test("a grave result among several papers that are sent as one is asked about, and another person's is told", async () => {
  const day = new Date().toLocaleDateString("en-GB");
  const stay = pdf(
    "DISCHARGE SUMMARY",
    "Patient Name: Asha Rao",
    `Discharged: ${day}`,
    "Final Diagnosis: Pneumonia",
  );
  const lines = [
    "Meridian Labs",
    "Patient Name: Ramesh Rao",
    `Reported: ${day}`,
    "Potassium 6.9 mmol/L 3.5 - 5.1",
  ];
  const sent = await asha.post(
    "/api/health/records/upload-base64",
    paper(stay, { additionalPages: [photo(...lines)] }),
  );
  const { aiAnalysis } = sent.body.record;
  const { recommendations, summary } = aiAnalysis;
  expect(recommendations[0]).toMatch(/^Page 2 says: Potassium: 6\.9.*If so: Go to a hospital now/);
  expect(summary).toMatch(/^Page 2 is about Ramesh Rao, not Asha Rao/);
  expect(mustBeRead(aiAnalysis)).toBe(true);
});

test.each([
  [["Tab. Telma 40 1-0-0", "Tests advised: Lipid Profile"], false],
  [
    [
      "DISCHARGE SUMMARY",
      "Final Diagnosis: CAD",
      "Medications: Tab Ecosprin 75 mg OD, Tab Clopidogrel 75 mg OD",
    ],
    true,
  ],
])(
  "where a paper was not read in full, that must be read before any question: %j, %p",
  async (lines, isFirst) => {
    const { aiAnalysis } = (await upload(pdf("Dr. Meera Rao", "Patient Name: Asha Rao", ...lines))).body
      .record;
    expect(mustBeRead(aiAnalysis)).toBe(isFirst);
  },
);

test("a scan that is sent with a laboratory's report is told as a scan, and has no results without names", async () => {
  const lab = photo(
    `${PHOTO}City Diagnostics\f`,
    "Patient Name: Asha Rao\f",
    " Test            Result   Unit     Reference Range",
    " Haemoglobin     11.8     g/dL     12.0 - 15.0",
    " Platelet Count  250000   /cumm    150000 - 410000",
    " Creatinine      0.9      mg/dL    0.6 - 1.1",
    " TSH             6.8      µIU/mL   0.4 - 4.2",
    " Sodium          138      mmol/L   135 - 145\f",
  );
  const scan = photo(
    `${PHOTO}CT BRAIN PLAIN\f`,
    "- Third ventricle 4 mm.",
    "- Acute subdural haematoma, 9 mm thick, HU 60.\f",
    "IMPRESSION\f",
    "- Acute left SDH.\f",
    "Dose: CTDIvol 45.2 mGy DLP 812 mGy.cm",
  );
  const sent = await asha.post("/api/health/records/upload-base64", paper(lab, { additionalPages: [scan] }));
  const { aiAnalysis } = sent.body.record;
  expect(aiAnalysis).toMatchObject({ isUrgent: true, testResults: { length: 5 } });
  expect(aiAnalysis.summary).toMatch(/^CT Scan\..*bleeding in the head.*hospital now.*TSH/s);
  expect(JSON.stringify(aiAnalysis)).not.toContain("hard to see");
});
