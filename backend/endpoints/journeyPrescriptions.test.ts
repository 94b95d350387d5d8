import { day, dayInIndia } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

const now = () => Date.parse("2027-03-10T08:00+05:30");
const inDays = (days: number) => dayInIndia(now() + days * day);

let backend: TestBackend;
let mother: Person;
beforeAll(async () => {
  backend = await startTestBackend({ now });
});
let phone = 9800000300;
beforeEach(async () => {
  mother = await backend.signIn(String(phone++));
  await mother.post("/api/customer/create-profile", { phone: mother.phone, fullName: "Asha Rao" });
});

const begin = async ({ id, get, post }: Person, journey: object) => {
  await post(`/api/mom-baby/journey/create?user_id=${id}`, journey);
  return (await get(`/api/mom-baby/journey/${id}`)).body.journeys[0].id as string;
};
const pregnancy = { journey_type: "pregnancy", lmp_date: inDays(-22 * 7) };

const scan = async (
  { id, post }: Person,
  journey_id: string,
  lines: string[],
  headers = {},
  patient?: string,
) => {
  const { file_data } = (await post("/api/files/pdf", { title: "Amaltara Hospital", parts: [{ lines }] }))
    .body;
  const body = {
    user_id: id,
    journey_id,
    document_base64: file_data,
    document_type: "pdf",
    document_name: "Prescription",
    patient,
  };
  return post("/api/mom-baby/parse-prescription", body, headers);
};

const prescription = [
  "Dr. Meera Krishnan, MD (Obstetrics & Gynaecology)",
  "Patient Name: Asha Rao   Age/Sex: 28 Y / F   Date: 08/03/2027",
  "Diagnosis: ANC 22 weeks, mild anaemia",
  "Rx",
  "1. Tab. Ferrous Ascorbate 100 mg OD after lunch x 30 days",
  "2. Tab. Brufen 400 mg BD x 3 days",
  "3. Tab. Xyzqol 20 mg OD",
  "Tests advised: CBC",
  "Review after 4 weeks",
];

test("a prescription becomes medicines, tasks and a record, and what can harm the baby is said", async () => {
  const journey = await begin(mother, pregnancy);
  const first = await scan(mother, journey, prescription, { "idempotency-key": "one" });
  expect(first.body).toMatchObject({
    success: true,
    medications_count: 3,
    medications_created: [
      { name: "Ferrous Ascorbate", dosage: "100 mg", frequency: "once_daily", time_slots: ["14:00"] },
      { name: "Brufen" },
      { name: "Xyzqol" },
    ],
    follow_up_tasks_created: [
      { title: "Tests that your doctor asked for", scheduled_date: "10 Mar 2027" },
      { title: "Next visit to Dr. Meera Krishnan", scheduled_date: "5 Apr 2027" },
    ],
  });
  const notes: string[] = first.body.risk_flags;
  expect(notes).toEqual([
    expect.stringMatching(/^Brufen 400 mg: .*unborn baby/),
    expect.stringMatching(/^We do not know Xyzqol 20 mg.*pregnancy/),
  ]);

  const { tasks } = (await mother.get(`/api/mom-baby/tasks/${journey}?user_id=${mother.id}`)).body;
  expect(tasks).toContainEqual(
    expect.objectContaining({
      title: "Next visit to Dr. Meera Krishnan",
      doctor_specialty: "Gynecologist",
      recommended_week: 25,
    }),
  );
  const kept = async () => [
    (await mother.get(`/api/medications/${mother.id}`)).body.medications.length,
    (await mother.get(`/api/health/records/${mother.id}`)).body.records.length,
  ];
  expect(await kept()).toEqual([3, 1]);

  // After a lost answer the same one comes; the same paper later on adds nothing.
  expect((await scan(mother, journey, prescription, { "idempotency-key": "one" })).body).toEqual(first.body);
  expect(await kept()).toEqual([3, 1]);
  // A worse photo can lose a part of the doctor's name.
  const worse = prescription.map((line) => line.replace("Meera Krishnan", "Meera"));
  expect((await scan(mother, journey, worse)).body).toMatchObject({
    medications_count: 0,
    follow_up_tasks_created: [],
    analysis_summary: expect.stringContaining("In your list already"),
  });
});

test("a newborn's medicines are not the mother's, and are judged for a child", async () => {
  const journey = await begin(mother, {
    journey_type: "baby_tracking",
    baby_dob: inDays(-60),
    baby_name: "Mira",
  });
  const { body } = await scan(mother, journey, [
    "Dr. Anil Mehta, MD (Paediatrics)",
    "Patient Name: B/O Asha Rao   Age: 2 months   Date: 09/03/2027",
    "Rx",
    "1. Syp. Nimesulide 2.5 ml BD x 3 days",
    "Next visit: 20/03/2027",
  ]);
  expect(body.risk_flags[0]).toMatch(/child under 12/);
  expect(body.follow_up_tasks_created).toEqual([
    { title: "Next visit to Dr. Anil Mehta", scheduled_date: "20 Mar 2027" },
  ]);
  const { medications } = (await mother.get(`/api/medications/${mother.id}`)).body;
  expect(medications[0].instructions).toMatch(/^For Mira/);
  const { records } = (await mother.get(`/api/health/records/${mother.id}`)).body;
  expect(records[0].patientName).toBe("Mira");

  const brothers = { journey_type: "baby_tracking", baby_dob: inDays(-1500), baby_name: "Aarav" };
  const another = await scan(mother, await begin(mother, brothers), [
    "Dr. Anil Mehta, MD (Paediatrics)",
    "Patient Name: B/O Asha Rao   Age: 2 months   Date: 09/03/2027",
    "Rx",
    "1. Syp. Calpol 2.5 ml SOS",
  ]);
  expect(another.body.analysis_summary).toMatch(/about Baby of Asha Rao, so nothing was added/);
});

test("a child's paper without a name is never taken for the mother's", async () => {
  const journey = await begin(mother, pregnancy);
  const paper = ["Age: 4 years   Wt: 15 kg   Date: 09/03/2027", "Rx", "1. Syp. Crocin 5 ml TDS x 3 days"];
  expect((await scan(mother, journey, paper)).body).toEqual({ success: true, children: [] });
  const kept = async () => (await mother.get(`/api/health/records/${mother.id}`)).body.records;
  expect(await kept()).toEqual([]);

  const { body } = await scan(mother, journey, paper, {}, "your child");
  expect(body.analysis_summary).toMatch(/about your child, so nothing was added to this journey/);
  expect(await kept()).toMatchObject([{ patientName: "your child" }]);
  const { medications } = (await mother.get(`/api/medications/${mother.id}`)).body;
  expect(medications).toMatchObject([{ instructions: expect.stringMatching(/^For your child/) }]);
});

test("what her husband is prescribed changes nothing in a mother's journey, and he sees nothing of her doctor's", async () => {
  const journey = await begin(mother, pregnancy);
  const lines = prescription.map((line) =>
    line.replace("Asha Rao   Age/Sex: 28 Y / F", "Vikram Singh  Age: 40 Y"),
  );
  expect((await scan(mother, journey, lines)).body).toMatchObject({
    follow_up_tasks_created: [],
    analysis_summary: expect.stringContaining("about Vikram Singh"),
  });

  const husband = await backend.signIn(String(phone++));
  const { patientId } = (await mother.get(`/api/customer/profile/${mother.id}`)).body;
  await husband.post("/api/mom-baby/link-patient", {
    target_patient_id: patientId,
    relationship: "spouse",
  });
  const [{ link_id }] = (await mother.get(`/api/mom-baby/link-requests/${mother.id}`)).body.incoming;
  await mother.post(`/api/mom-baby/link-requests/${link_id}/approve`);
  expect((await scan(mother, journey, prescription)).body.follow_up_tasks_created).toHaveLength(2);
  const { tasks } = (await husband.get(`/api/mom-baby/tasks/${journey}?user_id=${husband.id}`)).body;
  expect(tasks.length).toBeGreaterThan(10);
  expect(JSON.stringify(tasks)).not.toMatch(/Meera|that your doctor asked for/);
  expect((await scan(husband, journey, prescription)).status).toBe(404);
  expect((await husband.get(`/api/medications/${husband.id}`)).body.medications).toEqual([]);
});

test("a father who keeps his wife's journey in his own account is warned for her, and takes none of it", async () => {
  const father = await backend.signIn(String(phone++));
  await father.post("/api/customer/create-profile", {
    phone: father.phone,
    fullName: "Vikram Singh",
    gender: "Male",
  });
  const { body } = await scan(father, await begin(father, pregnancy), prescription);
  expect(body.follow_up_tasks_created).toHaveLength(2);
  expect(body.risk_flags[0]).toMatch(/^Brufen 400 mg: .*unborn baby/);
  const { medications } = (await father.get(`/api/medications/${father.id}`)).body;
  expect(medications[0].instructions).toMatch(/^For Asha Rao/);
});

test("a dangerous blood pressure on a doctor's paper sends to a hospital, one of last year does not", async () => {
  const journey = await begin(mother, pregnancy);
  const paper = (date: string) =>
    scan(mother, journey, [
      "Dr. Meera Krishnan, MD (Obstetrics & Gynaecology)",
      `Patient Name: Asha Rao   Date: ${date}`,
      "BP 170/115 mmHg",
      "Diagnosis: Severe pre-eclampsia",
      "Rx",
      "1. Tab. Labetalol 200 mg TDS",
    ]);
  const old = (await paper("08/03/2026")).body.risk_flags.join("\n");
  expect(old).toMatch(/^This paper is of 8 Mar 2026/);
  expect(old).not.toMatch(/hospital now/);
  expect((await paper("09/03/2027")).body.risk_flags).toEqual(
    expect.arrayContaining([
      expect.stringMatching(/^Blood pressure: high: Go to a hospital now/),
      expect.stringMatching(/^Severe pre-eclampsia: .*112/),
    ]),
  );
});

test("who still takes what a paper tells to stop is told", async () => {
  const journey = await begin(mother, pregnancy);
  const head = ["Dr. Meera Krishnan, MD (Obstetrics & Gynaecology)", "Patient Name: Asha Rao", "Rx"];
  await scan(mother, journey, [...head, "1. Tab. Telma 40 mg OD"]);
  const paper = [...head, "1. Tab. Labetalol 100 mg BD", "STOP taking", "Tab. Telma 40 mg"];
  const { risk_flags } = (await scan(mother, journey, paper)).body;
  expect(risk_flags).toContainEqual(
    expect.stringMatching(/^Your paper says to stop or avoid Telma 40.*still has it/),
  );
});
