import { expect, test } from "./journey";

test("a complaint leads to a doctor who is booked by video; a second one begins anew", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const reply = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await page.goto("/main/at-home-care");
  await button(/^Virtual Doctor Consultation/).click();
  await button(/^New Zidezu Issue/).click();
  await reply("Skin problem");
  await reply("None of these");
  await expect(page.getByText("Question 2 of 5")).toBeVisible();
  await button("Back").click();

  await button(/^New Zidezu Issue/).click();
  await expect(page.getByText("Detected symptoms:")).toBeHidden();
  await reply("Headache");
  for (const answer of ["None of these", "2 to 3 days", "4 to 6, medium", "None"]) await reply(answer);
  await button(/^Continue to Select Doctor/).click();
  await expect(page.getByText(/^Headache\. How long: 2 to 3 days/)).toBeVisible();
  await button("Find Neurologists Near Me →").click();
  const doctor = button(/^Dr\..*Neurologist/).first();
  await doctor.click();
  await page.getByLabel("Full Name").fill("Her Mother");
  // The browser's own button goes one step back, too.
  await page.goBack({ timeout: 500 }).catch(() => {});
  await doctor.click();
  await expect(page.getByLabel("Full Name")).toHaveValue("Her Mother");

  await button("Confirm Booking").click();
  await expect(page.getByText("Please fill in all required fields.")).toBeVisible();
  await reply("OK");
  await page.getByLabel("Date", { exact: true }).fill("2099-01-05");
  await page.getByRole("radio", { name: "4:00 PM" }).click();
  await button("Confirm Booking").click();
  await expect(page.getByText(/Scheduled: 2099-01-05 at 4:00 PM/)).toBeVisible();
  await reply("OK");

  await page.goto("/main/my-bookings");
  await expect(page.getByText(/Neurologist • 📹 Online/)).toBeVisible();
});

test("a doctor is seen again wherever they work, and reads nothing of another complaint", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const found = await page.request.get(
    "/api/teleconsultation/doctors/search?limit=1&radius_km=5&lat=19.07&lng=72.88",
  );
  const [doctor] = (await found.json()).doctors;
  const visit = {
    id: "visit",
    date: "2026-12-20",
    typeLabel: "Teleconsultation",
    icon: "videocam",
    status: "completed",
    canBookFollowUp: true,
    doctorId: doctor.id,
  };
  await page.route("**/past-interactions", (route) =>
    route.fulfill({ json: { success: true, pastInteractions: { teleconsultations: [visit] } } }),
  );
  await page.goto("/main/at-home-care/ai-teleconsultation");
  await button(/^New Zidezu Issue/).click();
  await page.getByLabel("Type your message...").fill("The worst headache of my life, 2 days, 9 of 10");
  await page.keyboard.press("Enter");
  for (const answer of ["since yesterday", "nothing else"]) {
    await expect(page.getByLabel("Type your message...")).toBeEditable();
    await page.getByLabel("Type your message...").fill(answer);
    await page.keyboard.press("Enter");
  }
  await button(/^Continue to Select Doctor/).click();
  await expect(page.getByText("Zidezu Summary")).toBeVisible();
  for (const _ of ["chat", "triage"]) await button("Back").click();

  await button(/^Follow-up Visit/).click();
  await button(/^Teleconsultation/).click();
  await button(/^Dr\./).first().click();
  await expect(page.getByText(doctor.name)).toBeVisible();
  await expect(page.getByLabel("Chief Complaint")).toHaveValue("");
  await page.getByLabel("Date", { exact: true }).fill("2099-01-06");
  await page.getByRole("radio", { name: "4:00 PM" }).click();
  const sent = page.waitForRequest("**/booking/create");
  await button("Confirm Booking").click();
  expect((await sent).postDataJSON()).toMatchObject({
    doctorId: doctor.id,
    isUrgentRequest: false,
    aiSummary: null,
  });
  await expect(page.getByText("Booking Confirmed!")).toBeVisible();
});
