import { day, dayInIndia } from "../clock";
import { photoOf } from "../papers/photoOf";
import { type Person, startTestBackend } from "../testing";

let asha: Person;
let kiran: Person;
beforeAll(async () => {
  const backend = await startTestBackend();
  asha = await backend.signIn("9820400001");
  kiran = await backend.signIn("9820400002");
});

test("names are found by any part of them, those that begin with it first", async () => {
  const { body } = await asha.get("/api/drug-interaction/search?query=asp&limit=3");
  expect(body.medications[0]).toMatch(/^Asp/);
  expect(body.medications).toHaveLength(3);
});

test.each([
  [["Aspirin"], "at least 2"],
  [Array.from({ length: 16 }, (_, i) => `Medicine ${i}`), "up to 15"],
])("a list of %p is refused with a reason", async (medications, reason) => {
  const { status, body } = await asha.post("/api/drug-interaction/check", { medications });
  expect([status, body.detail]).toEqual([400, expect.stringContaining(reason)]);
});

test("a list that goes together is not safe for whoever is pregnant", async () => {
  const check = async () =>
    (await asha.post("/api/drug-interaction/check", { medications: ["Telmisartan", "Paracetamol"] })).body
      .result;
  expect((await check()).overall_risk).toBe("safe");
  const due_date = dayInIndia(Date.now() + 42 * day);
  await asha.post(`/api/mom-baby/journey/create?user_id=${asha.id}`, { journey_type: "pregnancy", due_date });
  expect(await check()).toMatchObject({
    overall_risk: "high",
    interaction_count: 0,
    consult_reason: expect.stringMatching(/^Telmisartan: .*unborn baby/),
  });
});

test("who lives with asthma hears of a painkiller that can bring it on", async () => {
  await kiran.put(`/api/customer/profile/${kiran.id}`, { medicalInfo: { conditions: ["Asthma"] } });
  const medications = ["Ibuprofen", "Vitamin D3"];
  const { result } = (await kiran.post("/api/drug-interaction/check", { medications })).body;
  expect(result).toMatchObject({
    overall_risk: "low",
    consult_reason: expect.stringMatching(/^Ibuprofen: .*asthma/),
  });
  const message = `I'm taking these medications: ${medications.join(", ")}. Can you help me?`;
  const { response } = (await kiran.post("/api/dr-zivanta/chat", { user_id: kiran.id, message })).body;
  expect(response).toMatch(/Ibuprofen: .*asthma/);
});

test("a list is checked against what the person takes already, not only within itself", async () => {
  const medicalInfo = { conditions: [], medications: ["Ecosprin 75"] };
  await kiran.put(`/api/customer/profile/${kiran.id}`, { medicalInfo });
  const check = async (...medications: string[]) =>
    (await kiran.post("/api/drug-interaction/check", { medications })).body.result;
  expect(await check("Warfarin", "Vitamin D3")).toMatchObject({
    overall_risk: "high",
    consult_reason: expect.stringContaining("Warfarin and Ecosprin 75"),
  });
  // Once is enough for what stands on the list itself.
  expect((await check("Warfarin", "Ecosprin 75")).consult_reason).not.toMatch(/Ecosprin.*\n.*Ecosprin/);

  const course = (name: string, duration: string) => ({ name, dosage: "5 mg", frequency: "", duration });
  await asha.post("/api/post-discharge/generate-plan", {
    condition: "Heart valve",
    hospital_name: null,
    diagnosis: null,
    medications: [course("Warfarin", "3 months")],
    follow_up_instructions: null,
  });
  const { result } = (
    await asha.post("/api/drug-interaction/check", { medications: ["Aspirin", "Vitamin D3"] })
  ).body;
  expect(result.consult_reason).toContain("Aspirin and Warfarin 5 mg");
});

test("a packet is told by what is printed on it, and never guessed", async () => {
  const read = async (...lines: string[]) =>
    asha.post("/api/drug-interaction/analyze-medicine-image", {
      image_base64: (await photoOf(lines)).toString("base64"),
    });
  const { result } = (await read("Metformin Tablets IP 500 mg", "Exp. 12/2020")).body;
  expect(result).toMatchObject({ medicine_name: "Metformin", strength: "500 mg", is_expired: true });
  const refused = await read("Zyxobrin Tablets", "Store in a cool place");
  expect(refused).toMatchObject({ status: 422, body: { detail: expect.stringContaining("clearer") } });
});
