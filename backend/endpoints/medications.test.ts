import { ALLERGIC } from "@/domain/medication";
import { photoOf } from "../papers/photoOf";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;

beforeAll(async () => {
  backend = await startTestBackend();
});
let phones = 9820000000;
beforeEach(async () => {
  asha = await backend.signIn(`${phones++}`);
});

const add = (name: string, changes = {}) =>
  asha.post(`/api/medications/${asha.id}`, {
    user_id: asha.id,
    name,
    dosage: "",
    form: "tablet",
    frequency: "once_daily",
    time_slots: ["09:00"],
    instructions: "",
    condition: "",
    prescribed_by: "",
    ...changes,
  });
const list = async () => (await asha.get(`/api/medications/${asha.id}`)).body.medications;
const scanWith = async (told: object, scan_type: string, ...lines: string[]) => {
  const image_base64 = (await photoOf(lines)).toString("base64");
  const body = { user_id: asha.id, image_base64, scan_type, ...told };
  return (await asha.post("/api/medications/scan", body)).body;
};
const scan = (scan_type: string, ...lines: string[]) => scanWith({}, scan_type, ...lines);

test("a new medicine is in the list once, and whoever adds it hears what it does to the others", async () => {
  expect((await add("Warf 5")).body.message).toBe("Medication added with reminders");
  // As from a packet that is scanned twice
  expect((await add("WARF-5")).body.message).toMatch("in your list once");
  const { message } = (await add("Combiflam", { frequency: "as_needed", time_slots: [] })).body;
  expect(message).toMatch(/no reminder comes.*Warf 5.*Do not stop Warfarin/s);
  expect(await list()).toMatchObject([{ name: "Combiflam" }, { name: "Warf 5", source: "manual" }]);
});

test("only their owner sees, logs or removes medicines, and helpers know them", async () => {
  const ravi = await backend.signIn("9820900000");
  await asha.put(`/api/customer/profile/${asha.id}`, {
    medicalInfo: { medications: ["metformin", "Salbutamol inhaler"] },
  });
  await add("Metformin", { dosage: "500 mg" });
  const [{ id }] = await list();
  const dose = { medication_id: id, scheduled_time: "09:00", action: "taken" };
  expect((await ravi.get(`/api/medications/${asha.id}`)).status).toBe(403);
  expect((await ravi.post("/api/medications/log-dose", dose)).status).toBe(404);
  expect((await ravi.remove(`/api/medications/${id}`)).status).toBe(404);
  expect((await asha.post("/api/medications/log-dose", dose)).body.message).toBe("Metformin taken.");

  const sos = {
    type: "emergency_ambulance",
    location: { latitude: 28.6, longitude: 77.2 },
    reason: "Accident",
  };
  const { caseId } = (await asha.post("/api/customer/emergency/create", sos)).body;
  const { patientDetails } = (await asha.get(`/api/cases/${caseId}`)).body;
  expect(patientDetails.medications).toEqual(["Metformin 500 mg", "Salbutamol inhaler"]);
});

test("a photographed prescription is in the list with its times; a packet is only read", async () => {
  await add("METFORMIN 500");
  expect(
    await scan(
      "prescription",
      "Dr. Meera Krishnan",
      "Diagnosis: Type 2 diabetes",
      "Tab. Metformin 500 mg 1-0-1 after food",
    ),
  ).toMatchObject({
    success: true,
    saved_count: 1,
    doctor_name: "Meera Krishnan",
    diagnosis: "Type 2 diabetes",
    // Without its day, an old course would begin again.
    unread: [expect.stringContaining("its date")],
  });
  const saved = { name: "Metformin", time_slots: ["09:00", "21:00"], source: "prescription_scan" };
  expect(await list()).toMatchObject([saved]);

  const packet = await scan(
    "medicine",
    "Glimepiride Tablets IP 2 mg",
    "Each tablet contains: Glimepiride 2 mg",
  );
  expect(packet).toMatchObject({ saved_count: 0, medications: [{ name: "Glimepiride", dosage: "2 mg" }] });
  expect(await list()).toHaveLength(1);

  const paper = ["Patient Name: Vikram Singh    Age: 61 Years", "Tab. Warf 5 mg OD"];
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
  expect((await scan("prescription", ...paper)).medications).toMatchObject([
    { name: "Warf", instructions: "For Vikram Singh" },
  ]);
  const { danger } = await scan("medicine", "Ibuprofen Tablets IP 400 mg");
  expect(danger).toBeUndefined();

  const bill = await scan("prescription", "Thank you for your visit", "Please come again");
  expect(bill).toMatchObject({ success: false, error: expect.stringContaining("clearer") });
});

test("another strength on a newer prescription takes the place of the former, and not that on an older one", async () => {
  await scan("prescription", "Date: 20/12/2026", "Tab. Telma 40 OD");
  await scan("prescription", "Date: 30/12/2026", "Tab. Telma 80 OD");
  await scan("prescription", "Date: 10/12/2026", "Tab. Telma 20 OD");
  expect(await list()).toMatchObject([{ name: "Telma 80", instructions: "In place of Telma 40" }]);
});

test("a paper photographed again once its patient belongs to the family adds nothing twice", async () => {
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
  const head = ["Patient Name: Vikram Singh", "Date: 30/12/2026"];
  const paper = [...head, "Tab. Telma 40 OD"];
  await scan("prescription", ...paper);
  const person = { relationship: "Father", relationshipId: "father", gender: "Male", bloodGroup: "" };
  await asha.post("/api/dependents/add", { ...person, fullName: "Vikram Singh", age: 61, allergies: [] });
  await scan("prescription", ...paper);
  // Neither times nor strength could be read.
  await scan("prescription", ...head, "Tab. Telma");
  expect(await list()).toMatchObject([{ name: "Telma 40", time_slots: ["09:00"] }]);
});

test("whoever tells the day of an old prescription without one takes what they took before", async () => {
  await scan("prescription", "Date: 20/12/2026", "Tab. Glycomet 500 mg 1-0-1");
  const before = await list();
  const paper = ["Tab. Glycomet 500 mg 1-0-0", "Tab. Azithral 500 mg 1-0-0 x 3 days"];
  for (let times = 0; times < 2; times++)
    expect(await scan("prescription", ...paper)).toMatchObject({ is_undated: true });
  expect((await list())[0]).toMatchObject({ name: "Azithral", time_slots: ["09:00"] });
  // The first day that they tell may be wrong.
  for (const written of ["2025-06-01", "2025-03-01"])
    expect(await scanWith({ written }, "prescription", ...paper)).toMatchObject({ unread: [] });
  expect(await list()).toMatchObject([
    { name: "Azithral", frequency: expect.stringMatching(/^Finished on . Mar 2025/), time_slots: [] },
    before[0],
  ]);
});

test("whoever types the times that could not be read of a medicine has it once, with them", async () => {
  await scan("prescription", "Date: 30/12/2026", "Tab. Ecosprin 75 mg");
  expect((await list())[0]).toMatchObject({ frequency: "See prescription", time_slots: [] });
  expect((await add("Ecosprin 75")).body.message).toMatch("in your list once");
  expect(await list()).toMatchObject([{ name: "Ecosprin", time_slots: ["09:00"] }]);
});

test("another photo of a paper adds nothing twice, whichever of them shows the name", async () => {
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
  await scan("prescription", "Date: 20/12/2026", "Tab. Glycomet 500 mg 1-0-1");
  const own = await list();
  const part = ["Date: 30/12/2026", "Tab. Glycomet 500 mg 1-0-0", "Tab. Telma 40 mg 1-0-0"];
  await scan("prescription", ...part);
  const [scanned, ...photos] = [
    await scan("prescription", "Patient Name: Vikram Singh", ...part),
    await list(),
  ];
  expect(scanned).toMatchObject({ is_moved: true, saved_count: 2 });
  expect(await scan("prescription", ...part)).toMatchObject({
    unread: [expect.stringMatching(/^whose it is .*Vikram Singh/)],
  });
  const his = { instructions: expect.stringContaining("For Vikram Singh") };
  for (const listed of [...photos, await list()]) expect(listed).toMatchObject([his, his, own[0]]);
});

test.each([
  ["Ecosprin 75", "Ecosprin"],
  ["Ecosprin Gold", "Ecosprin Gold"],
])("the times that were not read of a relative's medicine can be told: %s", async (typed, name) => {
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
  await scan("prescription", "Patient Name: Vikram Singh", "Date: 30/12/2026", "Tab. Ecosprin 75 mg");
  const [{ id, instructions }] = await list();
  await add(typed, { medication_id: id });
  expect(await list()).toMatchObject([{ id, name, instructions, time_slots: ["09:00"] }]);
});

test("a short course ends with its days, also where the strength stands apart", async () => {
  await scan("prescription", "Date: 30/12/2026", "Tab. Pan 40 mg 1-0-0 x 5 days");
  expect((await list())[0]).toMatchObject({ name: "Pan", instructions: expect.stringContaining("Last day") });
});

test("what only an old prescription asks for is added by whoever takes it now", async () => {
  await scan("prescription", "Date: 20/12/2025", "Tab. Dolo 650 mg SOS");
  await add("Dolo 650", { frequency: "as_needed", time_slots: [] });
  expect((await list())[0]).toMatchObject({ name: "Dolo 650", frequency: "as_needed" });
});

test("the day of an old prescription stops nothing that came from another one without a day", async () => {
  await scan("prescription", "Tab. Glycomet 500 mg 1-0-1", "Tab. Telma 40 mg 1-0-0");
  const before = await list();
  const paper = ["Tab. Glycomet 500 mg", "Tab. Telma 40 mg 1-0-0", "Tab. Azithral 500 mg 1-0-0 x 3 days"];
  await scan("prescription", ...paper);
  await scanWith({ written: "2025-06-01" }, "prescription", ...paper);
  const times = (await list()).map(({ time_slots }: { time_slots: string[] }) => time_slots);
  expect(times).toEqual([[], ...before.map(({ time_slots }: { time_slots: string[] }) => time_slots)]);
});

test("a new medicine that its taker is allergic to is only added by hand if they want it all the same", async () => {
  await asha.put(`/api/customer/profile/${asha.id}`, {
    fullName: "Asha Rao",
    medicalInfo: { allergies: ["Penicillin"] },
  });
  await asha.post("/api/dependents/add", {
    fullName: "Vikram Singh",
    relationship: "Father",
    relationshipId: "father",
    age: 61,
    gender: "Male",
    bloodGroup: "B+",
    allergies: ["Sulfa"],
  });
  const warning = /Mox 500.*allergy to Penicillin.*Take none/;
  const refused = await add("Mox 500");
  expect(refused).toMatchObject({ status: ALLERGIC, body: { detail: expect.stringMatching(warning) } });
  expect(await list()).toEqual([]);
  const { message, danger: isDangerous } = (await add("Mox 500", { is_wanted: true })).body;
  expect([message, isDangerous]).toEqual([expect.stringMatching(warning), true]);
  const lines = ["Tab. Mox 500 1-1-1 x 5 days", "Tab. Septran DS 1-0-1 x 5 days"];
  const scanned = await scan("prescription", ...lines);
  expect(scanned.danger).toMatch(warning);
  // The phone would say "Time for Mox" all the same.
  expect(scanned.medications).toMatchObject([
    { name: "Mox 500", time_slots: [], frequency: "Ask your doctor first" },
    { name: "Septran DS", time_slots: ["09:00", "21:00"] },
  ]);
  const { danger } = await scan("prescription", "Patient Name: Vikram Singh    Age: 61 Years", ...lines);
  expect(danger).toMatch(/^Septran DS.*allergy to Sulfa/);
  const own = await scan("prescription", "Known allergy: Ibuprofen", "Tab. Voveran 50 1-0-1 x 5 days");
  expect(own.danger).toMatch(/Voveran 50.*allergy to Ibuprofen/);
  expect(own.medications).toMatchObject([{ time_slots: [], frequency: "Ask your doctor first" }]);
});

test("whoever scans an expired packet hears it", async () => {
  const packet = ["Metformin Tablets IP 500 mg", "Exp. 12/2020"];
  expect((await scan("medicine", ...packet)).danger).toMatch(/expired \(12\/2020\)/);
});

test("a child's prescription without a name is in nobody's list until the person says whose it is", async () => {
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
  const child = { relationship: "Daughter", relationshipId: "daughter", gender: "Female", bloodGroup: "B+" };
  await asha.post("/api/dependents/add", { ...child, fullName: "Mira Rao", age: 4, allergies: [] });
  // Added from a paper that told no age.
  const unknown = { ...child, age: null, allergies: [] };
  await asha.post("/api/dependents/add", { ...unknown, fullName: "Tara Rao", relationship: "Other" });
  await asha.post("/api/dependents/add", { ...unknown, fullName: "Leela Rao", relationship: "Mother" });
  const paper = ["Age: 4 years    Wt: 15 kg", "Syp. Crocin 5 ml TDS x 3 days"];
  const { children } = await scan("prescription", ...paper);
  expect(children.sort()).toEqual(["Mira Rao", "Tara Rao"]);
  expect(await list()).toEqual([]);

  for (const patient of ["Mira Rao", "your child", "self"])
    await scanWith({ patient }, "prescription", ...paper);
  expect((await list()).map((medicine: { instructions: string }) => medicine.instructions)).toEqual([
    expect.not.stringContaining("For Mira"),
    expect.stringMatching(/^For your child/),
    expect.stringMatching(/^For Mira Rao/),
  ]);
});

test("a paper scanned as another kind is not read as that kind, and what cannot wait on it is told", async () => {
  const results = ["Serum Potassium 7.1 mmol/L 3.5 - 5.1", "Serum Sodium 138 mmol/L 135 - 145"];
  const error = expect.stringMatching(/Potassium 7\.1.*hospital now/s);
  for (const kind of ["prescription", "medicine"])
    expect(await scan(kind, ...results)).toEqual({ success: false, error });
  const picture = [
    "CT BRAIN PLAIN",
    "Findings: Acute subdural haematoma on the left",
    "Impression: Acute SDH",
  ];
  for (const kind of ["prescription", "medicine"])
    expect((await scan(kind, ...picture)).error).toMatch(/bleeding.*hospital now/is);
  const packet = await scan("medicine", "Tab. Telma 40 mg 1-0-0", "Tab. Glycomet 500 mg 1-0-1");
  expect(packet).toEqual({ success: false, error: expect.stringContaining("prescription") });
});

test("whoever scans a prescription hears of every result on it that cannot wait", async () => {
  const { medications, danger } = await scan(
    "prescription",
    "Dr. Meera Rao, MD",
    "Serum Potassium 7.1 mmol/L",
    "Serum Sodium 105 mmol/L",
    "Tab. Telma 40 OD",
  );
  expect(medications).toMatchObject([{ name: "Telma 40" }]);
  expect(danger).toContain("Go to a hospital now");
  expect(danger).toMatch(/Potassium 7\.1/);
  expect(danger).toMatch(/Sodium 105/);
});

test("whoever scans a prescription hears why its doctor sends them on, also where it holds no medicine", async () => {
  const { medications, danger } = await scan(
    "prescription",
    "Asha Rao 34 F   30 weeks pregnant",
    "BP 164/112",
    "Tab. Labetalol 100 mg BD",
  );
  expect(medications).toMatchObject([{ name: "Labetalol" }]);
  expect(danger).toMatch(/Blood pressure: high: Go to a hospital now/);
  const letter = ["Dr. Meera Rao, MD", "Acute anterior wall MI", "Refer immediately to the cardiac centre"];
  expect((await scan("prescription", ...letter)).error).toMatch(/heart attack\. Go to a hospital now/);
});

test("what a paper tells to stop is nothing to add, and who still takes it is told", async () => {
  await add("Ecosprin 75");
  // Its paracetamol is in Combiflam too, and that is not why Combiflam harms.
  await add("Dolo 650");
  const { medications, unread, danger } = await scan(
    "prescription",
    "DISCHARGE SUMMARY",
    "Date: 30/12/2026",
    "Medicines to take at home",
    "Tab. Pan 40 mg 1-0-0 for 30 days",
    "STOP taking",
    "Tab. Ecosprin 75 mg",
    "Tab. Voveran 50 mg",
    "Tab. Combiflam",
  );
  expect(medications.map(({ name }: { name: string }) => name)).toEqual(["Pan"]);
  expect(unread).toEqual([]);
  expect(danger).toContain("Your paper says to stop or avoid Ecosprin 75, and your list still has it.");
  // Also what is in no list here.
  expect(danger).toMatch(/^Your paper says: STOP taking.*Voveran 50/);
});
