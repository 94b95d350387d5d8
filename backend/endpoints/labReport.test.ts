/*
 * Checks the reading of lab reports from end to end through the HTTP interface of a test backend.
 * One backend and one signed-in person serve all tests, so history and records grow from test to
 * test. Tests that expect nothing new to be kept therefore compare with a state taken at their own
 * start, and the first one relies on an empty history.
 */
import { SAMPLE_REPORTS } from "@/domain/labReport";
import { photoOf } from "../papers/photoOf";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;

beforeAll(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9810000001");
  // The profile bears the name that is printed on the photographed report, which lets the record
  // be filed as the person's own.
  await asha.post("/api/customer/create-profile", { phone: asha.phone, fullName: "Asha Rao" });
});

const analyse = (report: object, headers = {}) => {
  // `report` is spread last, so a test can override any default. Saving to the records is on by
  // default, which makes the tests for things not kept meaningful.
  const body = { user_id: asha.id, image_type: "image/jpeg", save_to_records: true, ...report };
  return asha.post("/api/lab-report/analyze", body, headers);
};
const history = async () => (await asha.get(`/api/lab-report/history/${asha.id}`)).body.reports;
const records = async () => (await asha.get(`/api/health/records/${asha.id}`)).body.records;

test("a photographed report is read, explained, kept once and found again by its owner only", async () => {
  const photo = await photoOf([
    "Patient Name: Asha Rao",
    "Haemoglobin 9.8 g/dL 12.0 - 15.0",
    "Potassium 4.2 mmol/L 3.5 - 5.1",
  ]);
  const report = { image_base64: photo.toString("base64"), report_name: "Annual Blood Work" };
  // The same key each time: two sendings at once, and a third below after both are answered. All
  // three must give the same body.
  const send = () => analyse(report, { "idempotency-key": "once" });
  const [{ body }, again] = await Promise.all([send(), send()]);
  // 9.8 lies below the printed range of 12.0 to 15.0, and 4.2 lies within 3.5 to 5.1.
  expect(body.analysis.values).toMatchObject([
    { test_name: "Haemoglobin", value: "9.8", status: "low" },
    { test_name: "Potassium", value: "4.2", status: "normal" },
  ]);
  expect([again.body, (await send()).body]).toEqual([body, body]);

  const [item, ...others] = await history();
  // Three sendings have left a single entry.
  expect(others).toEqual([]);
  expect(item).toMatchObject({ report_name: "Annual Blood Work", values_count: 2, abnormal_count: 1 });
  expect(await records()).toMatchObject([{ documentType: "lab_report", patientType: "self" }]);

  const detail = `/api/lab-report/detail/${item.id}`;
  expect((await asha.get(detail)).body.report.analysis).toEqual(body.analysis);
  const ravi = await backend.signIn("9810000002");
  // Not found rather than forbidden, so the answer does not tell another user that the report
  // exists.
  expect((await ravi.get(detail)).status).toBe(404);
});

test("while a long text is understood, others are answered", async () => {
  let isRead = false;
  // 2800 lines of the same value make the work long, yet they come out as one value at the end.
  const reading = analyse({ report_text: "Hb 9.5\n".repeat(2800) }).finally(() => {
    isRead = true;
  });
  let answered = 0;
  // Each round is one answered request while the analysis still runs. If the analysis held the
  // event loop throughout, the count would stay near zero. `setImmediate` gives other waiting work
  // its turn.
  for (; !isRead; answered++) {
    await backend.call("", "GET", "/api/health");
    await new Promise(setImmediate);
  }
  expect(answered).toBeGreaterThan(30);
  expect((await reading).body.analysis.values).toMatchObject([{ test_name: "Haemoglobin" }]);
});

test("an example passes for nobody's own report", async () => {
  // Earlier tests have left records, so the comparison is with these and not with an empty list.
  const kept = await records();
  for (const { name, text, description } of SAMPLE_REPORTS) {
    const { analysis } = (await analyse({ report_name: name, report_text: text })).body;
    expect(analysis.summary).toContain("not your own");
    // Ties the number promised in the sample's description to what the analysis really finds.
    expect(description).toContain(`${analysis.values.length} values`);
    expect((await history())[0].report_name).toBe(`Example: ${name}`);
    // The sentence with which a summary is handed to the chat. The final full stop is cut off
    // because the sentence adds its own. The reply must still recognise the report and name its
    // first key finding.
    const handedOver = `I just got my lab report analyzed. Here's the summary: ${analysis.summary.replace(/\.$/, "")}. Can you help me understand the results better?`;
    const { body } = await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message: handedOver });
    expect(body.response).toContain(analysis.key_findings[0]);
  }
  expect(await records()).toEqual(kept);
});

test("an old report sends nobody to a hospital now", async () => {
  // 6.9 is far above the upper limit of 5.1, so it is the report's date that must keep the urgent
  // advice away.
  const report = "Report date: 04/09/2020\nPotassium 6.9 mmol/L 3.5 - 5.1";
  const { analysis } = (await analyse({ report_text: report })).body;
  expect([analysis.summary, ...analysis.recommendations].join(" ")).toContain("months old");
  expect(JSON.stringify(analysis)).not.toContain("hospital now");
  // With "now", the screen offers to call 112.
  expect(analysis.follow_up_in).toBe("this week");
});

test("what holds no value is kept nowhere, and a picture without words asks for a clearer one", async () => {
  const before = await history();
  // `toEqual` allows no other fields, so the analysis holds the error and no values at all.
  expect((await analyse({ report_text: "Dear doctor" })).body.analysis).toEqual({
    error: expect.stringContaining("No lab values"),
  });
  // A scan has no lab values either, but its finding is grave, so the error must still send the
  // reader to a hospital.
  const scan = "CT BRAIN\nFindings: Collection over the left side\nImpression: Acute subdural haematoma";
  expect((await analyse({ report_text: scan })).body.analysis).toEqual({
    error: expect.stringContaining("Go to a hospital now"),
  });
  // A photo without any lines of text stands for a picture of something that is no report.
  const wall = (await photoOf([])).toString("base64");
  expect(await analyse({ image_base64: wall })).toMatchObject({
    status: 422,
    body: { detail: expect.stringContaining("in good light") },
  });
  // None of the three attempts above has added to the history.
  expect(await history()).toEqual(before);
});

test("what a culture tells in words is told, and not asked for as numbers", async () => {
  // The age and the hours are numbers in the text, but not results. The finding is in the words.
  const report =
    "City Lab   BLOOD CULTURE   Mrs. Asha Rao 40 F\nGrowth: Klebsiella pneumoniae after 18 hours";
  expect((await analyse({ report_text: report })).body.analysis).toEqual({
    error: expect.stringContaining("germs in the blood. See a doctor today"),
  });
});

test("the doses of a prescription are told as no values", async () => {
  // Doses such as 650 mg look like a value with its unit, and 1-0-0 like a range. The error has to
  // name the prescription instead.
  const lines = ["Dr. Meera Krishnan", "Rx", "1. Cap. Pan D 1-0-0 x 5 days", "2. Tab. Dolo 650 mg SOS"];
  const { analysis } = (await analyse({ report_text: lines.join("\n") })).body;
  expect(analysis).toEqual({ error: expect.stringContaining("prescription") });
});
