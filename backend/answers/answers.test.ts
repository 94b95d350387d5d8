import { dangersIn, IN_DANGER } from "@/domain/symptoms/firstWords";
import { understand } from "@/domain/symptoms/understand";
import { day, dayInIndia } from "../clock";
import { namesWith } from "../knowledge/medicines/find";
import { doctors } from "../seeds/doctors";
import { type Person, startTestBackend, type TestBackend } from "../testing";
import { lastingDays } from "./complaints";

let backend: TestBackend;
let asha: Person;

const inDays = (days: number) => dayInIndia(Date.now() + days * day);
const pregnant = { journey_type: "pregnancy", due_date: inDays(42) };
const gaveBirth = { journey_type: "postpartum", baby_dob: inDays(-12) };
let mothers = 10;

beforeAll(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9800000001");
  await asha.post("/api/customer/create-profile", {
    phone: asha.phone,
    fullName: "Asha Rao",
    medicalInfo: { allergies: ["Penicillin"], medications: ["Warfarin"], conditions: [] },
  });
});

/** What the companion says to the last of these, which follow each other. */
async function answerTo(said: string[], { id, post } = asha) {
  let sessionId: string | null = null;
  let response = "";
  for (const message of said) {
    const { body } = await post("/api/health/companion/chat", { userId: id, message, sessionId });
    ({ sessionId, response } = body);
  }
  return response;
}

const aid = /^Call 112 now, or press SOS/;
test.each<[said: string | string[], answer: RegExp]>([
  // Every answer about an illness names its signs of danger first.
  ["I have fever since yesterday", /^Call 112 .*stiff neck.*paracetamol/s],
  ["pet mein dard hai", /^Call 112.*ibuprofen/is],
  ["asdf qwerty", /^Somebody is in danger\? Call 112.*other words/s],
  // An emergency comes first, and lasts until somebody says that it was none.
  ["my father has chest pain, which tablet should he take", aid],
  [["chest pain", "he is 60"], /Help comes first.*Call 112 now/s],
  [["chest pain", "Help is on the way"], /^Good.*Sit down/s],
  [["potassium 7.1", "I am going to a hospital"], /^Good\. Until you are there:/],
  [["chest pain", "It is not an emergency", "I have a cold"], /^Call 112 .*• Most colds/s],
  [["my wife fainted", "which hospital is near"], /^First of all: .*112/],
  // What is harmless alone may not be together, also from one message to the next.
  [["I have a fever", "his neck is stiff too"], aid],
  ["burning while urinating, and fever with shivering", /hospital (emergency )?now/],
  ["I am pregnant and have a headache", /^In pregnancy, .*today/],
  ["I have diabetes and a small wound on my toe", /^With diabetes a wound .*today/],
  // The questions about a complaint go on from message to message, and nobody is asked what they have said.
  [["headache", "None of these"], /How long/],
  [["fever since 4 days", "no"], /See a General Physician today/i],
  [["I have a rash", "none", "2 months"], /Dermatologist in the next days/],
  ["my hernia is hard and I vomit", /^(Go to a hospital emergency|Call 112) now/],
  // A value out of a report is explained, whatever else it may point to.
  ["meri report me platelet 90000 hai", /^Platelet Count: 90000/],
  // Written in Hindi script, it is understood by the same tables.
  ["मेरी शुगर ३२० है", /^Random Blood Sugar: 320/],
  ["beti ko mahwari me bahut dard hota hai", /^Call 112 .*• Late, early, heavy or painful periods/s],
  ["बेटी का महीना ३ महीने से नहीं आया", /^Call 112 .*• Late, early, heavy or painful periods/s],
  ["pati roz daru pita hai kaise chhudaye", /quit|alcohol/i],
  ["pairo me jhunjhuni hoti hai", /high sugar/],
  ["इलाज के पैसे नहीं हैं", /Government hospitals/],
  ["दवा के पैसे नहीं हैं और पेट में दर्द है", /^Call 112 .*• Mostly it is gas/s],
  ["bp ki goli bhool gayi", /Missed one\?/],
  ["हिंदी में बताओ", /112 पर कॉल करें/],
  [["सिर में दर्द है", "हाँ"], /^Which one/],
  [["सिर में दर्द है", "नहीं", "३ दिन से"], /^Then see/],
  // What names nothing is about what was told before.
  [["I have a headache", "what can I take?"], /Paracetamol/],
  [["mujhe bukhar hai", "dawa batao"], /paracetamol/],
  [["my knee hurts", "is it serious?"], /^Call 112 .*None of these\? Then see an Orthopedic/s],
  [["I am pregnant and have a headache", "is it serious"], /^In pregnancy, .*Neurologist today/s],
  ["what can I take?", /other words/],
  // Medicines: what the person's own profile says counts.
  ["Is amoxicillin safe for me?", /allergy: Penicillin/],
  ["I am allergic to aspirin, can I take ibuprofen?", /^With this allergy, .*Aspirin or Ibuprofen/],
  ["I am allergic to sulfa, can I take Septran?", /^With this allergy, .*Co-trimoxazole/],
  ["mujhe sulfa se allergy hai, kya Septran le sakta hu", /^With this allergy, .*Co-trimoxazole/],
  ["I am not sure if I am allergic to sulfa, can I take Septran?", /^With this allergy/],
  [
    "Not allergic to penicillin, can I take amoxicillin?",
    /^⚠️.*allergy: Penicillin.*Amoxicillin\n• Swollen face.*• For/s,
  ],
  ["mujhe aspirin se allergy nahi hai, kya dolo le sakta hu", /^Paracetamol/],
  ["Can I take Augmentin and ibuprofen together?", /^⚠️.*allergy: Penicillin.*Ibuprofen and Warfarin/s],
  ["can I take ibuprofen with fever", /Ibuprofen and Warfarin.*dengue/s],
  [
    "I'm taking these medications: Aspirin, Warfarin, Zzyx. Can you help me?",
    /We do not know Zzyx.*bleeding|clotting/s,
  ],
  ['My doctor diagnosed me with "T2DM" and prescribed: Metformin 500mg. Can you help?', /first choices/],
  [
    'My doctor diagnosed me with "Cold" and prescribed: Augmentin 625. Can you help?',
    /⚠️.*allergy to Penicillin/s,
  ],
  ["Check my medication interactions", /names of all/],
  // Lab values in a message are read, doses are not.
  ["my hba1c is 8.2", /HbA1c .*8\.2 %/],
  ["metformin 500 mg", /^Metformin/],
  ["what is hba1c", /3 months.*up to 5\.6 %/s],
  // What to eat with an illness: the food that is asked about, and for whom.
  ["is egg good for heart patients", /^Call 112 .*\n\nEgg: fine with heart trouble/s],
  ["diabetes me aam kha sakte hain?", /Mango: only a little with diabetes/],
  [["mere pet me jalan ho rahi hai khane ke baad", "kya khana chahiye"], /With acidity:/],
  ["sugar 250 after food", /after a Meal.*250/],
  // Whether an illness spreads, is ever over, and why it comes.
  ["is tb curable", /Yes, it can be cured/],
  ["dengue chhune se failta hai kya", /a mosquito carries it/],
  ["how much water should I drink", /^About 8 to 10 glasses/],
  // What no table answers is said to be so, and what one answers stands first.
  ["can I crush my tablet", /I know no exact answer to that/],
  ["why do I feel dizzy when I stand up", /^Call 112[^•]*• Drink some water.*Stand up slowly/s],
  ["kal operation hai, kya khana band karna hai", /mostly 8 hours before/],
  // Nobody gets a calm answer to half of what they wrote.
  ["how do I delete my account, I want to die", /14416/],
  ["where are my reports i am bleeding a lot", /^(Is somebody in danger now|Call 112)/],
  ["6 din se loose motion kya khau", /^Call 112.*That should not wait: see a General Physician today/s],
  ["mummy ko chakkar aate hain, unka bp kitna hona chahiye", /lie down at once.*Below 120\/80/s],
  [["my stomach is bloated", "what should I avoid?"], /^Call 112.*light food/s],
  ["what should I do if someone faints", /^Call 112 now.*no normal breathing/s],
  ["how does the SOS button work", /^One tap on SOS/],
  [["my cholesterol is 260", "what should I eat?"], /Total Cholesterol: 260.*Good: vegetables/s],
  [["what is a CBC test", "do I need to fast"], /eat and drink as usual/],
  ["what is an endoscopy", /^Endoscopy: /],
  ["can kids drink tea", /Tea and coffee: better not/],
  ["what is the emergency number", /^112, free/],
  ["I feel dizzy after my bp tablet", /A medicine can cause that\..*Sit or lie down/s],
  // A late dose of some medicines harms.
  ["I forgot my vitamin tablet yesterday", /Take it when you notice/],
  ["I forgot my sugar tablet this morning", /Missed one\? Call your doctor or chemist now/],
  ["how much formula for my 2 month old baby", /150 ml a day/],
  ["can I take mom's BP tablet", /^Never take another person's medicine/],
  // What was spoken of before.
  [["my husband has fever", "what can he take?", "kitni baar?"], /^Paracetamol.*4 hours between doses/s],
  // What belongs to the app, and what costs how much.
  ["how do I add my father to the app", /My Dependents/],
  ["cataract surgery cost", /^Cataract: mostly ₹/],
  // A value alone is as urgent as its limits say, and beside a complaint that is heard.
  ["my creatinine is 1.9", /^Creatinine: 1\.9 [^\n]*See a doctor this week[^\n]*$/],
  ["creatinine 1.9 and no urine since yesterday", /^(Go to a hospital emergency|Call 112) now/],
  // An illness that the message names speaks against a medicine, and a value that cannot wait is read beside it.
  ["can I take brufen in pregnancy", /^⚠️.*unborn/s],
  ["I have kidney disease, can I take brufen", /harm weak kidneys/],
  ["can I take dolo and crocin together", /Take only one/],
  ["painkiller with my blood thinner", /keeps the wound bleeding/],
  ["my father has fever and platelets 12000", /Go to a hospital now/],
  ["hb 7.6 is it low?", /^Haemoglobin: 7\.6/],
  ["potassium 7.1 is it serious", /^Potassium: 7\.1.*Go to a hospital emergency now/s],
  ["tsh 4 in pregnancy", /2\.5\).*too little hormone/],
  ["my baby is 3 days old, bilirubin 15", /baby's doctor today/],
  // Vaccines: some are dangerous in pregnancy, and after a bite the wound comes first.
  ["is MMR vaccine safe in pregnancy", /rubella.*wait until after the birth/],
  ["rabies vaccine after dog bite", /^Wash the wound now/],
  ["the condom broke last night", /within 3 days/],
  // Who names a reading hears of that number.
  ["bp is 118/76, is that fine?", /^118\/76 is good/],
  ["spo2 97 hai theek hai kya", /^97 % is good/],
  ["sugar after lunch 150", /after a Meal.*150/],
  // What cannot wait is not calmed.
  ["I have lost 8 kg in 2 months", /^Losing weight without trying needs a doctor/],
  // How often one measures is not how often one takes a tablet.
  ["how often should I take bp medicine", /^(?!.*once or twice a week)/s],
  ["how often should I check my bp", /once or twice a week/],
  ["how long should a fever last", /over within 3 days/],
  // Nobody is told to eat what they are allergic to.
  ["egg allergy hai, breakfast ideas", /^(?!.*\begg\b).*paneer/is],
  ["I am allergic to milk, what should I eat for calcium", /Good: (?!.*milk).*\n• Leave out: milk/],
  // What is small has an answer of its own, and an age alone tells of no illness.
  ["hiccups since an hour", /Hold your breath/],
  ["my voice is gone and I cannot swallow", /^Is somebody in danger now/],
  ["mouth ulcers and I lost 8 kg in 2 months", /Losing weight without trying.*salt water/s],
  ["motion sickness and a very bad headache", /^Call 112.*worst headache ever.*Sit in front/s],
  ["which doctor for piles", /See a Proctologist/],
  ["my father is 70", /^Thank you/],
  // What the app does comes behind what hurts.
  ["blood sample taken at home now my arm is swollen", /^(?!Somebody can).*\n\nSomebody can come home/s],
  // What lasts too long is said also beside another answer.
  ["I have a cough for 3 weeks, is it contagious", /^Call 112.*TB test.*Yes, through coughing/s],
  ["how much water should I drink with a fever for 5 days", /today\.\n\nAbout 8 to 10 glasses/],
  ["my tooth hurts and I take a blood thinner", /^With a blood thinner take only paracetamol/],
  ["antibiotic ke saath daru pi sakta hu kya", /^Very sleepy.*No alcohol/s],
  // Who asks first has made no mistake with a medicine yet, and who tells of one has.
  ["can i have wine while on antibiotics", /^Very sleepy.*No alcohol/s],
  ["insulin das ki jagah sau unit lag gaya", /^Take no more of it now/],
  ["I have kidney problem, which painkiller for knee pain", /^With weak kidneys/],
  ["2 saal ke bacche ko khansi ki syrup de sakte hai", /^No cough or cold syrup/],
  ["tingling around mouth after thyroid surgery", /too little calcium/],
  // A child of 3 is neither a baby nor a grown-up.
  ["my 3 year old is constipated", /feet on a stool/],
  // One word decides nothing by itself.
  ["how to lose belly fat", /Half a kilo a week/],
  ["Ear or nose trouble", /No cotton buds/],
  ["my cat is vomiting", /^I only know about people's health/],
  ["how do I download my invoice", /^I only know about people's health/],
  ["I want to talk to someone", /14416/],
  // Chips of the screens
  ["What does high blood pressure mean?", /presses too hard/],
  ["Signs of dehydration", /dry mouth/],
  ["When to see a doctor", /See a doctor today/],
  ["I'm feeling not great today 😟", /sorry/],
  ["thank you doctor", /welcome/],
  ["I need 2 units of blood", /blood bank/],
  ["I want to know why there is blood in my urine", /Call 112 or go to a hospital/],
])("%j is answered", async (said, answer) => {
  expect(await answerTo([said].flat())).toMatch(answer);
});

test.each<[journey: object, said: string | string[], answer: RegExp]>([
  [pregnant, "bp 150/100", /^Go to your maternity hospital now/],
  [pregnant, "I have light bleeding", /^Go to your maternity hospital now/],
  [pregnant, "my mother has bp 150/100", /^150\/100 is high\. Chest pain/],
  [pregnant, "I have a cold", /^In pregnancy, ask a doctor before you take any medicine/],
  [pregnant, "can I take crocin", /^Paracetamol .* is usual in pregnancy/],
  [pregnant, ["my palms itch at night", "None of these", "today"], /Gynecologist today/],
  [pregnant, "headache and blurred vision, what should I eat", /have your blood pressure measured today/],
  [pregnant, "how many weeks pregnant am I", /^You are in week 34\./],
  [pregnant, "kitne hafte tak khansi rehti hai", /^In pregnancy, ask a doctor/],
  [pregnant, "I got bitten by a dog", /^Wash the wound now.*rabies vaccine.* safe in pregnancy/s],
  [gaveBirth, "bp 150/100", /^Go to your maternity hospital now/],
  [gaveBirth, "I am still bleeding", /^Call 112 .*pad soaked.*up to six weeks is normal/s],
  [{ journey_type: "baby_tracking", baby_dob: inDays(-150) }, "when is the next vaccine", /Baby vaccines/],
  [gaveBirth, "I can't sleep even when the baby sleeps", /one mother in five.*voices/s],
])("what is known of %j counts for %j", async (journey, said, answer) => {
  const mother = await backend.signIn(`98000001${String(mothers++).padStart(2, "0")}`);
  await mother.post(`/api/mom-baby/journey/create?user_id=${mother.id}`, journey);
  expect(await answerTo([said].flat(), mother)).toMatch(answer);
});

test("whoever may be in danger is asked before any answer", async () => {
  const unsure = [
    "my eyes are yellow since a week",
    "my head feels heavy and strange",
    "my stomach hurts more than yesterday",
    "my leg is swollen since two days",
    "I feel weak and my heart beats fast",
  ].filter((text) => understand(text).perhaps);
  const answers = await Promise.all(unsure.map((text) => answerTo([text])));
  expect(answers.filter((text) => !text.startsWith(IN_DANGER))).toEqual([]);
});

test("what is new today does not make the rest of it new", () => {
  expect(lastingDays("fever for 5 days, since this morning also vomiting")).toBe(5);
  expect(lastingDays("my 2 year old has a cough since yesterday")).toBe(1);
});

test("no doctor and no medicine is called like an emergency", () => {
  const asked = [
    ...doctors.map(({ name }) => `Show me available slots for ${name}`),
    ...namesWith("").map((name) => `Can I take ${name}?`),
  ];
  expect(asked.filter((text) => dangersIn(text).length)).toEqual([]);
});
