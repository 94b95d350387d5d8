import type { ActionData, AssistantReply } from "@/domain/assistant";
import { day } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let now = Date.parse("2027-01-01T09:00+05:30");

beforeAll(async () => {
  backend = await startTestBackend({ now: () => now });
  asha = await backend.signIn("9800000001");
  await asha.post("/api/customer/create-profile", {
    phone: asha.phone,
    fullName: "Asha Rao",
    basicInfo: { address: "12 Connaught Place", city: "New Delhi", pincode: "110001" },
  });
});

const say = async (message: string, headers = {}, person = asha): Promise<AssistantReply> =>
  (await person.post("/api/dr-zivanta/chat", { user_id: person.id, message }, headers)).body;
const cardIn = <Type extends ActionData["type"]>({ action_data }: AssistantReply, type: Type) =>
  action_data.find((card): card is Extract<ActionData, { type: Type }> => card.type === type);
const booked = async (person = asha) => ({
  visits: (await person.get(`/api/patient/${person.id}/all-bookings`)).body.doctorBookings,
  tests: (await person.get(`/api/labs/booking/user/${person.id}`)).body.bookings,
});

test("taps lead from a complaint to a doctor, a free time and a real appointment, which is booked once", async () => {
  await say("I have an itchy rash since 3 days");
  const { quick_replies } = await say("None of these");
  const doctors = cardIn(await say(quick_replies[0]!), "doctor_list")!;
  const { name, specialization } = doctors.data.doctors[0]!;
  expect(specialization).toBe("Dermatology");

  const times = cardIn(await say(`Show me available slots for Dr. ${name}`), "doctor_availability")!;
  const { date, slots } = times.data.available_dates[0]!;
  const wish = `Book appointment with Dr. ${name} on ${date} at ${slots[0]}`;
  const first = await say(wish, { "idempotency-key": "k1" });
  expect(await say(wish, { "idempotency-key": "k1" })).toEqual(first);
  expect(cardIn(first, "appointment_booked")).toMatchObject({
    data: { success: true, doctor_name: name, time: slots[0] },
  });
  expect((await say(wish)).response).toContain("booked this already");
  const { visits } = await booked();
  expect(visits).toMatchObject([{ doctorName: `Dr. ${name}`, timeSlot: slots[0], status: "confirmed" }]);

  // The time is gone for everybody else.
  const ravi = await backend.signIn("9800000002");
  const late = await say(wish, {}, ravi);
  expect(cardIn(late, "appointment_booked")).toBeUndefined();
  expect(late.response).toContain("taken");
  expect((await booked(ravi)).visits).toEqual([]);
});

test("a lab test is booked with two taps, at the laboratory's own price", async () => {
  const { test_name, data } = cardIn(await say("I need a thyroid test"), "lab_list")!;
  const { name } = data.labs[0]!;
  const done = await say(`Book ${test_name} at ${name}`);
  expect(cardIn(done, "lab_booked")).toMatchObject({ data: { success: true, test_name } });
  expect((await say(`Book ${test_name} at ${name}`)).response).toContain("booked this already");
  const { tests } = await booked();
  expect(tests).toMatchObject([{ labName: name, scheduledDate: "2027-01-02" }]);
  const { transactions } = (await asha.get(`/api/rewards/transactions/${asha.id}`)).body;
  expect(transactions[0]).toMatchObject({ type: "earned", points: tests[0].totalAmount });
  expect(done.response).toContain(`₹${tests[0].totalAmount}`);
});

test("it tells of all that is booked, for whom, and of the medicines that are taken", async () => {
  const { hospitals } = (await asha.get("/api/paramedic-subscription/hospitals")).body;
  await asha.post("/api/paramedic-subscription/create", {
    patient_id: asha.id,
    hospital_id: hospitals[0].id,
    service_type: "post_discharge",
    frequency: "weekly",
    patient_address: "12 Connaught Place",
    recipient_name: "Kamla Rao",
  });
  expect((await say("When does the paramedic come?")).response).toMatch(/for Kamla Rao, 2 Jan 2027$/m);
  const medicine = { name: "Telma 40", dosage: "", form: "tablet", frequency: "once_daily", time_slots: [] };
  const more = { instructions: "", condition: "", prescribed_by: "" };
  await asha.post(`/api/medications/${asha.id}`, { ...medicine, ...more });
  await asha.post("/api/vaccination/schedule", {
    userId: asha.id,
    vaccineId: "covid",
    vaccineName: "COVID-19",
    scheduleType: "center",
    scheduleDate: "2027-01-20",
    scheduleTime: "10:00",
    address: "",
    forMemberId: null,
  });
  expect((await say("When is my next appointment?")).response).toMatch(/COVID-19, 20 Jan 2027, 10:00 AM$/);
  for (const asked of [
    "When is my heart doctor appointment?",
    "When does the nurse come?",
    "What is booked for me?",
  ])
    expect((await say(asked)).response).toMatch(/^You have booked:/);
  expect((await say("Do I have to fast for my blood test appointment?")).response).not.toMatch(/^You have/);
  expect((await say("Which medicines do I take?")).response).toBe("You take:\n• Telma 40");
});

test("a closed conversation stands among the earlier ones, under what it was about; nobody else can read it", async () => {
  now += day;
  await say("Save this for my doctor");
  await asha.post("/api/dr-zivanta/new-chat", { user_id: asha.id });
  expect((await asha.get(`/api/dr-zivanta/history/${asha.id}`)).body.messages).toEqual([]);
  const { sessions } = (await asha.get(`/api/dr-zivanta/sessions/${asha.id}`)).body;
  expect(sessions).toMatchObject([
    { category: "Itching, rash or pimples", preview: "I have an itchy rash since 3 days" },
  ]);
  const read = (person: Person) => person.get(`/api/dr-zivanta/session/${sessions[0].id}`);
  expect((await read(asha)).body.messages).toHaveLength(sessions[0].message_count);
  expect((await read(await backend.signIn("9800000002"))).status).toBe(404);

  await say("hello", { "idempotency-key": "k2" });
  expect((await asha.get(`/api/dr-zivanta/history/${asha.id}`)).body.messages).toMatchObject([
    { id: "k2", role: "user", content: "hello" },
    { role: "assistant" },
  ]);
});

test.each([
  [
    "Blurry Vision",
    ["Cloudy or foggy vision", "None of these", "More than a month"],
    "Ophthalmologist",
    "medium",
  ],
  ["Appendicitis", ["I have pain or discomfort", "Some weeks"], "General Surgeon", "high"],
  [null, ["my knee hurts", "no", "3 days"], "Orthopedic Surgeon", "low"],
])(
  "the questions about %j lead to the right doctor in time",
  async (symptom_context, said, specialist, urgency) => {
    const conversation_history = [{ role: "assistant", content: "Hello!" }];
    let answer: { message: string; diagnosis?: object } | undefined;
    for (const message of said) {
      expect(answer?.diagnosis).toBeUndefined();
      const turn = {
        session_id: "s",
        user_id: asha.id,
        message,
        symptom_context,
        category: null,
        conversation_history,
      };
      answer = (await asha.post("/api/symptom-checker/analyze", turn)).body;
      conversation_history.push(
        { role: "user", content: message },
        { role: "assistant", content: answer!.message },
      );
    }
    expect(answer?.diagnosis).toMatchObject({ specialist, urgency });
    if (urgency === "high") expect(JSON.stringify(answer)).toMatch(/112|today/);
  },
);

test.each([
  ["Pain in Chest", "It started recently (within a week)"],
  ["Headache", "Worst headache ever"],
])(
  "in the questions about %j an emergency gets first aid, and no doctor for later",
  async (context, message) => {
    const turn = { session_id: "s", user_id: asha.id, message, symptom_context: context, category: null };
    const { body } = await asha.post("/api/symptom-checker/analyze", { ...turn, conversation_history: [] });
    expect(body).toEqual({ message: expect.stringMatching(/^Call 112 now/) });
  },
);
