import { join } from "node:path";
import Database from "libsql";
import { IN_DANGER } from "@/domain/symptoms/firstWords";
import { expect, test } from "./journey";
import { openCase } from "./people";

test("a bad day leads through the assistant to a doctor's appointment, also when an answer is lost on the way", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/dr-zivanta?initialMessage=I'm feeling not great today 😟");
  await button("I have a headache").click();
  await page.route("**/api/dr-zivanta/chat", (route) => route.abort(), { times: 1 });
  await button("None of these").click();
  await expect(page.getByText(/^I'm sorry, I'm having trouble connecting/)).toBeVisible();
  await button("Not sent Try Again").click();
  await button("2 to 3 days").click();
  await button("Find a Neurologist").click();
  // Further up than where the answer comes.
  await button(/Tap to see available slots/)
    .first()
    .click();
  await expect(page.getByText(/^📅 Available Slots/)).toBeInViewport();
  await page
    .getByRole("group", { name: /day, \d/ })
    .last()
    .getByRole("button")
    .first()
    .click();
  await expect(page.getByText("Appointment Confirmed!")).toBeVisible();

  await button("📋 My Bookings").click();
  await expect(page.getByRole("tab", { name: "🩺 Doctor (1)" })).toBeVisible();
  await page.goBack();
  await button("New").click();
  await expect(page.getByText("Hi! I'm Dr. Zivanta")).toBeVisible();
  await button("History").click();
  await button(/^Today 🤕 Headache/).click();
  await expect(page.getByText("Appointment Confirmed!")).toBeVisible();
  await button("← Back to Current Chat").click();
  // What was handed over is said once, not again by a page that is loaded anew.
  await page.reload();
  await expect(page.getByText("Hi! I'm Dr. Zivanta")).toBeVisible();
});

test("who writes of an emergency without a network gets first aid, 112 and the SOS", async ({
  page,
  patient: _,
}) => {
  await page.goto("/main/health-companion");
  // What an emergency sounds like arrives after the page: until then the chat asks.
  await page.waitForLoadState("networkidle", { timeout: 5000 }).catch(() => {});
  await page.route("**/api/health/companion/chat", (route) => route.abort());
  await page.getByLabel("Ask me anything about your health...").fill("papa behosh ho gaye");
  await page.getByRole("button", { name: "Send" }).click();
  await expect(page.getByText(/^Call 112 now, or press SOS/)).toBeVisible();
  // Whoever loads the page anew still has it before them, and can send it.
  await page.reload();
  await expect(page.getByText(/^Call 112 now, or press SOS/)).toBeVisible();
  await expect(page.getByRole("button", { name: "Not sent Try Again" })).toBeVisible();
  await expect(page.getByRole("button", { name: "📞 Call 112" })).toBeVisible();
  await page.getByRole("button", { name: "🆘 Send SOS" }).click();
  await expect(page.getByText("Who needs emergency help?")).toBeVisible();
});

test("who is asked whether somebody is in danger taps the answer, and has first aid", async ({
  page,
  patient: _,
}) => {
  await page.goto("/main/health-companion");
  await page.route(
    "**/api/health/companion/chat",
    async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, json: { ...(await response.json()), response: IN_DANGER } });
    },
    { times: 1 },
  );
  await page.getByLabel("Ask me anything about your health...").fill("I have a question");
  await page.getByRole("button", { name: "Send", exact: true }).click();
  await expect(page.getByRole("button", { name: "🆘 Send SOS" })).toBeVisible();
  await page.getByRole("button", { name: "Not awake" }).click();
  await expect(page.getByText(/^Call 112 now, or press SOS/)).toBeVisible();
  await expect(page.getByRole("button", { name: "Not awake" })).toBeHidden();
});

test("where help is on its way already, a chat leads to it and calls for no second ambulance", async ({
  page,
  backend,
  patient,
}) => {
  const button = (name: string) => page.getByRole("button", { name });
  await page.goto("/main/health-companion");
  await page.getByLabel("Ask me anything about your health...").fill("papa behosh ho gaye");
  await button("Send").click();
  await expect(button("🆘 Send SOS")).toBeVisible();
  const caseId = await openCase(page, backend, patient);
  await page.reload();
  await button("🚑 View Case").click();
  await expect(page).toHaveURL(new RegExp(caseId));
});

test("the companion's conversation is found again without a network", async ({ page, patient: _ }) => {
  const field = page.getByLabel("Ask me anything about your health...");
  await page.goto("/main/health-companion");
  for (const words of ["I have a cold", "None of these"]) {
    await field.fill(words);
    await page.getByRole("button", { name: "Send" }).click();
    await expect(page.getByText(words === "I have a cold" ? /^Most colds/ : /How long/)).toBeVisible();
  }
  // What was seen is written to the device a second later.
  await page.waitForTimeout(3000);
  await page.route("**/api/health/companion/**", (route) => route.abort());
  await page.getByRole("button", { name: "Back" }).click();
  await page.goto("/main/health-companion");
  await expect(page.getByText(/How long/)).toBeVisible();
});

test("each answer of the symptom checker is in sight from its beginning, also below an earlier suggestion", async ({
  page,
  patient: _,
}) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/main/symptom-checker?symptomName=Headache&category=Neurology");
  for (const answer of ["Throbbing pain", "None of these", "2 to 3 days"]) await button(answer).click();
  await expect(page.getByText(/^Thank you. This is what to talk about/)).toBeInViewport({ ratio: 1 });
  await expect(button("📅 Book Neurologist Consultation")).toBeVisible();
  await page.getByLabel("Describe your symptoms...").fill("now my arm is weak and my speech is slurred");
  await button("Send").click();
  await expect(page.getByText(/^Call 112 now/)).toBeInViewport();
});

test("a conversation of a thousand messages opens at its end, and is drawn as far as it is read", async ({
  page,
  backend,
  patient: { userId },
}) => {
  const db = new Database(join(backend.dataDir, "yorva.sqlite"));
  const conversation = `${userId}-talk`;
  const add = (table: string, id: string, data: object) =>
    db
      .prepare(`INSERT INTO ${table} (id, owner, at, data) VALUES (?, ?, ?, ?)`)
      .run(id, userId, Date.now(), JSON.stringify(data));
  db.exec("BEGIN");
  add("conversations", conversation, { kind: "assistant", used: Date.now() });
  for (let i = 1; i <= 500; i++)
    add("conversation_turns", `${conversation}-${i}`, {
      conversation,
      key: `${i}`,
      said: `Question ${i}`,
      reply: { text: "Drink enough, and sleep well.", urgency: "normal" },
    });
  db.exec("COMMIT");
  db.close();

  await page.goto("/main/dr-zivanta");
  await expect(page.getByText("Question 500", { exact: true })).toBeInViewport();
  const answers = page.getByText("Drink enough, and sleep well.");
  expect(await answers.count()).toBeLessThan(40);
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -1e6);
    await expect(page.getByText("Question 1", { exact: true })).toBeInViewport({ timeout: 500 });
  }).toPass();
});
