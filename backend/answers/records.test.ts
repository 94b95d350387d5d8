import { type Person, startTestBackend } from "../testing";

let asha: Person;

beforeAll(async () => {
  const backend = await startTestBackend();
  asha = await backend.signIn("9800000001");
  const profile = { phone: asha.phone, fullName: "Asha Rao", gender: "Female" };
  await asha.post("/api/customer/create-profile", { ...profile, medicalInfo: { allergies: ["Penicillin"] } });
  const unknown = { phone: null, sameInsurance: null, insuranceProvider: null, insurancePolicy: null };
  const father = { fullName: "Ramesh Rao", relationship: "Father", relationshipId: "father", gender: "Male" };
  const ill = { conditions: ["Diabetes"], allergies: [], medications: ["Ecosprin 75"] };
  const ramesh = { ...father, ...ill, ...unknown, age: 66, bloodGroup: "B+" };
  await asha.post("/api/dependents/add", { ...ramesh, userId: asha.id });
  for (const [fullName, medication, ...allergies] of [
    ["Ravi Rao", "Montelukast 4", "Peanuts", "Egg"],
    ["Arun Rao", "Cetirizine 5"],
  ]) {
    const son = { fullName, relationship: "Son", relationshipId: "son", gender: "Male", age: 6 };
    const health = { conditions: [], allergies, medications: [medication], bloodGroup: "O+" };
    await asha.post("/api/dependents/add", { ...son, ...health, ...unknown, userId: asha.id });
  }
  for (const report_text of [
    "Patient Name: Ramesh Rao\nPotassium 5.4 mmol/L 3.5 - 5.1",
    "Haemoglobin 9.8 g/dL 12.0 - 15.0",
  ])
    await asha.post("/api/lab-report/analyze", {
      user_id: asha.id,
      image_type: "image/jpeg",
      save_to_records: true,
      report_text,
    });
});

async function answerTo(said: string[]) {
  await asha.post("/api/dr-zivanta/new-chat", { user_id: asha.id });
  let response = "";
  for (const message of said)
    ({ response } = (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body);
  return response;
}

test.each<[said: string | string[], answer: RegExp]>([
  // What somebody asks about is answered from what is known of that person.
  ["papa ka potassium kitna hai", /^Ramesh's newest results.*Potassium: 5\.4/s],
  ["kitna hai mera hb", /^Your newest results.*Haemoglobin: 9\.8/s],
  [["what is my potassium", "and for my father?"], /^Ramesh's newest results.*Potassium: 5\.4/s],
  ["How is my father?", /^What I know of Ramesh:.*Potassium: high/s],
  ["what does Ramesh take", /^Ramesh takes:\n• Ecosprin 75$/],
  ["can my father take brufen", /^⚠️ For Ramesh:.*Ecosprin/s],
  [["can I take augmentin", "and papa?"], /^Amoxicillin/],
  [["I have a headache and what was my last hb?"], /^Call 112.*headaches.*Your newest results.*Haemoglobin/s],
  [["I have white discharge", "Which medicines do I take?"], /^Your list of medicines is still empty/],
  [["can I take brufen", "which medicines does my father take"], /^Ramesh takes:\n• Ecosprin 75$/],
  ["what does my discharge summary say", /^Your records have no discharge summary yet/],
  ["mera report kaisa hai", /^Your newest results.*Haemoglobin: 9\.8/s],
  ["When do I take Ecosprin?", /^(?!.*Without it a clot).*Aspirin\n/s],
  ["my father's medicines", /^Ramesh takes:\n• Ecosprin 75$/],
  ["what is papa's blood group", /^Ramesh's blood group is B\+/],
  ["which tests should papa get", /^Due for Ramesh.*Eye check/s],
  ["is my father diabetic", /^Yes, Ramesh's records speak of it/],
  // A value tells more than that no paper names an illness.
  ["am I anemic", /^Your records do not name it: weak blood \(anaemia\)\..*Haemoglobin: 9\.8/s],
  ["what illnesses does papa have", /^Ramesh's records speak of:\n• Type 2 diabetes/],
  ["can papa take disprin for a headache", /^Ecosprin 75 is the same medicine already/],
  // An allergy counts before all that is healthy, also where only one of the sons has it.
  ["can Ravi eat peanuts", /Nuts: never, because of the allergy/],
  ["can my son eat egg", /Egg: never.*Leave out: [^.]*egg/s],
  ["can Arun eat egg", /Egg: fine/],
  ["can my son take disprin for fever", /dangerous for a child/],
  // Of several somebody taps the one they mean.
  [["what does my son take", "Arun"], /^Arun takes:\n• Cetirizine 5$/],
  // Who speaks Hindi to the phone gets English names in Hindi script.
  ["पापा का पोटैशियम कितना है", /^Ramesh's newest results.*Potassium: 5\.4/s],
  ["क्या पापा आइबुप्रोफेन ले सकते हैं", /^⚠️ For Ramesh:.*Ecosprin/s],
  ["ऑगमेंटिन ले सकती हूँ", /^⚠️ For you:.*allergy: Penicillin/s],
  // Of others nothing is known, and nothing is made up.
  ["what medicines does my mami take", /^Your aunt's list/],
  ["my mother's potassium?", /^No paper or log shows your mother's Potassium/],
  ["how is my mother", /^Of your mother's health I know nothing yet/],
  // What costs something is no value, and what is typed counts.
  ["how much does a potassium test cost", /₹/],
  ["my father's creatinine is 1.6, is that ok", /^Creatinine: 1\.6/],
])("%j is answered from the right person's records", async (said, answer) => {
  expect(await answerTo([said].flat())).toMatch(answer);
});

test("while a paper asks about a value that may be grave, the score is answered with that question", async () => {
  const report_text = "Patient Name: Asha Rao\nPotassium 71 mmol/L 3.5 - 5.1";
  const report = { user_id: asha.id, image_type: "image/jpeg", save_to_records: true, report_text };
  await asha.post("/api/lab-report/analyze", report);
  const { analysis } = (await asha.post(`/api/health/analyze-comprehensive/${asha.id}`)).body;
  expect(await answerTo(["what is my health score"])).toContain(analysis.summary);
  expect(await answerTo(["what is my potassium"])).toMatch(/does it say 7\.1/);
});
