import { questionsFor } from "../care/triageQuestions";
import { startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

const patient = async (phone: string) => {
  const person = await backend.signIn(phone);
  const created = await person.post("/api/customer/emergency/create", {
    customerId: person.id,
    type: "emergency_ambulance",
    location: { latitude: 28.62, longitude: 77.21 },
    priority: "CRITICAL",
    reason: "Chest Pain & Breathlessness",
  });
  return { person, caseId: created.body.caseId as string };
};

test.each<[Parameters<typeof questionsFor>[0], string]>([
  [{ reason: "🚨 Accident - Advanced Life Support (ALS)" }, "accident"],
  [{ reason: "[DELAYED] Fire - for someone else (Ravi) at Chest Hospital Road" }, "fire"],
  [{ reason: "Other - for someone else at Fire Station Lane" }, "general"],
  [{ reason: "Symptoms: High Fever, Chest Pain" }, "chest"],
  [{ reason: "Symptoms: Chest Pain, Heavy Bleeding" }, "bleeding"],
  // A newer app may have other words on its buttons.
  [{ reason: "Heart", reasonId: "chest" }, "chest"],
  [{ reason: "Other than fire", reasonId: "other" }, "general"],
])("the questions for %j are about %s", (emergency, topic) => {
  expect(questionsFor(emergency)[0]!.id).toBe(`${topic}-1`);
});

test("the paramedic gets answers to the questions that were asked, and no others", async () => {
  const { person, caseId } = await patient("9800000021");
  const ask = async () =>
    (await person.post("/api/emergency-triage/get-questions", { case_id: caseId, reason: "x" })).body;
  const save = (answers: object[]) =>
    person.post("/api/emergency-triage/save-answers", { case_id: caseId, answers });
  const { questions, already_answered } = await ask();
  expect(already_answered).toBe(false);
  const answers = questions.map(({ id, question, options }: (typeof questions)[0]) => ({
    question_id: id,
    question,
    selected_option: options[0],
  }));
  expect((await save(answers.slice(1))).status).toBe(400);
  expect(
    (await save([{ ...answers[0], selected_option: "Something else" }, ...answers.slice(1)])).status,
  ).toBe(400);
  expect((await save(answers)).status).toBe(200);
  expect(await ask()).toMatchObject({ already_answered: true, answers });
  expect((await person.get(`/api/cases/${caseId}`)).body.patient_profile.triage_answers).toMatchObject(
    answers,
  );
});

test.each([
  ["None of these", "MEDIUM"],
  ["One or more of these", "CRITICAL"],
])("signs of a stroke, %p: the paramedic's case is %s", async (signs, priority) => {
  const person = await backend.signIn("9800000024");
  const { caseId } = (
    await person.post("/api/customer/emergency/create", {
      customerId: person.id,
      type: "on_demand_paramedic",
      location: { latitude: 28.62, longitude: 77.21 },
      priority: "MEDIUM",
      reason: "Symptoms: Severe Headache",
    })
  ).body;
  const answers = [signs, "Like earlier headaches", "None of these", "No", "Before today"];
  await person.post("/api/emergency-triage/save-answers", {
    case_id: caseId,
    answers: answers.map((selected_option, i) => ({ question_id: `headache-${i + 1}`, selected_option })),
  });
  const { body } = await person.get(`/api/cases/${caseId}`);
  expect(body).toMatchObject({ priority, patient_profile: { triage_answers: expect.any(Array) } });
});

test("at the hospital the patient can share the case and talk with the agent", async () => {
  const { person, caseId } = await patient("9800000022");
  const support = async () => (await person.get(`/api/hospital-case/by-emergency/${caseId}`)).body;
  expect(await support()).toEqual({ success: false });
  while ((await person.get(`/api/cases/${caseId}`)).body.status !== "HOSPITAL_ARRIVED") backend.pass(5000);

  const { _id, phase } = (await support()).case;
  expect(phase).toBe("admission");
  const relative = { shared_with_name: "Vikram", shared_with_phone: "9811122233", relationship: "Brother" };
  const { shareCode } = (await person.post(`/api/hospital-case/${_id}/share`, relative)).body;
  const again = await person.post(`/api/hospital-case/${_id}/share`, relative);
  expect(again.body.shareCode).toBe(shareCode);
  expect((await support()).case.shared_with).toHaveLength(1);

  const send = (message: object) =>
    person.post("/api/chat/send", { case_id: _id, sender_id: person.id, ...message });
  const read = async () => (await person.get(`/api/chat/${_id}/messages`)).body.messages;
  const unread = async () =>
    (await person.get(`/api/chat/${_id}/unread-count/${person.id}`)).body.unreadCount;
  expect(await unread()).toBe(1);
  await person.put(`/api/chat/${_id}/mark-read`, { user_id: person.id });
  expect(await unread()).toBe(0);

  const file_url = `data:image/jpeg;base64,/9j/${"QUJD".repeat(500_000)}`;
  expect((await send({ message_type: "text", content: "The pain is worse" })).status).toBe(200);
  expect((await send({ message_type: "image", content: "Shared an image", file_url })).status).toBe(200);
  for (const wrong of ["file:///photo.jpg", "https://example.com/a.png", "data:image/svg+xml;base64,QUJD"])
    expect((await send({ message_type: "image", content: "x", file_url: wrong })).status).toBe(422);
  const picture = (await read()).at(-1);
  expect(picture).toMatchObject({ read_by: [person.id], sender_type: "patient" });
  const open = (cookie: string) => backend.app.inject({ url: picture.file_url, headers: { cookie } });
  const opened = await open(person.cookie);
  expect(opened.headers["content-type"]).toBe("image/jpeg");
  expect(opened.rawPayload.toString("base64")).toBe(file_url.split(",")[1]);

  backend.pass(10_000);
  await backend.restart();
  const messages = await read();
  expect(messages.map((message: { sender_type: string }) => message.sender_type)).toEqual([
    "agent",
    "patient",
    "patient",
    "agent",
    "agent",
  ]);
  expect(messages[1].read_by).toHaveLength(2);
  expect(messages[3].content).toContain("nurse");
  expect(await unread()).toBe(2);

  const form = new FormData();
  const photo = new Blob(["GIF89a"]) as unknown as string;
  const message = { case_id: _id, message_type: "image", content: "", file_url: photo };
  for (const [name, value] of Object.entries(message)) form.append(name, value);
  expect((await person.post("/api/chat/send", form)).status).toBe(200);
  expect((await person.get((await read()).at(-1).file_url)).reply.body).toBe("GIF89a");

  const stranger = await backend.signIn("9800000023");
  expect((await stranger.get(`/api/chat/${_id}/messages`)).status).toBe(404);
  expect((await open(stranger.cookie)).statusCode).toBe(404);
  expect((await stranger.post(`/api/hospital-case/${_id}/share`, relative)).status).toBe(404);
});
