import { minute } from "../clock";
import { makePdf } from "../papers";
import { photoOf } from "../papers/photoOf";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeAll(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9800000041");
});

const printed = [
  "Nilgagan General Insurance Company Limited",
  "Health Policy Schedule",
  "Policy No: HF/2026/004412",
  "Sum Insured: Rs 5,00,000",
  "Policy period: 01/04/2026 to 31/03/2027",
  "Maternity expenses are covered up to Rs 50,000.",
];

const send = (action: string, bytes: Buffer, isPdf = false) => {
  const base64 = bytes.toString("base64");
  return asha.post(`/api/insurance/${action}`, {
    userId: asha.id,
    pages: [{ base64, pageNumber: 1, isPdf }],
    isPdf,
    totalPages: 1,
    documentData: base64,
    fileType: isPdf ? "pdf" : "image",
  });
};

test("only a whole policy passes, from a photo or a PDF, and says what it is", async () => {
  const bill = await photoOf(["Amaltara Hospital", "Bill for two nights", "Insurance: yes"]);
  expect((await send("validate-document", bill)).body).toEqual({ isValidInsuranceDocument: false });
  const first = await photoOf([...printed, "Page 1 of 3"]);
  expect((await send("validate-document", first)).body).toMatchObject({
    missingPages: true,
    missingPagesMessage: expect.stringContaining("2, 3"),
  });
  const pdf = await makePdf({ title: printed[0]!, parts: [{ lines: printed.slice(1) }] }, "asha");
  expect((await send("validate-document", pdf, true)).body).toMatchObject({ missingPages: false });
  expect((await send("analyze-document", pdf, true)).body.analysis).toMatchObject({
    provider: printed[0],
    policyNumber: "HF/2026/004412",
    sumInsured: "₹5,00,000",
  });
  expect((await send("validate-document", Buffer.from("no picture"))).status).toBe(422);
});

test("questions are answered from the stored policy, and kept by visit", async () => {
  const ask = async (question: string, details = {}) =>
    asha.post("/api/insurance/ask-question", { question, insuranceDetails: details });
  expect((await ask("Is maternity covered?", { provider: "Mine" })).status).toBe(409);
  await asha.put(`/api/customer/profile/${asha.id}`, {
    insuranceProvider: printed[0],
    insuranceAnalysis: { provider: printed[0], coverageDetails: [printed[5]] },
  });
  const { answer } = (await ask("Is maternity covered?", { coverageDetails: ["Everything"] })).body;
  expect(answer).toContain("up to Rs 50,000");
  expect((await ask("My father has chest pain and cannot breathe. Is it covered?")).body.answer).toContain(
    "112",
  );
  expect((await ask("What must I pay myself?")).body.answer).not.toContain("112");
  // The next policy may be another insurer's, whose name is only drawn.
  const next = await makePdf({ title: "Health Policy Schedule", parts: [{ lines: [printed[3]!] }] }, "asha");
  const { analysis } = (await send("analyze-document", next, true)).body;
  expect([analysis.provider, analysis.policyNumber]).toEqual(["", undefined]);
  backend.pass(31 * minute);
  await ask("What is the premium?");
  const { sessions } = (await asha.get(`/api/insurance/chat-history/${asha.id}`)).body;
  expect(sessions.map((messages: object[]) => messages.length)).toEqual([2, 6]);
  expect((await asha.get(`/api/insurance/recommendations/${asha.id}`)).body.recommendations).toHaveLength(3);
});
