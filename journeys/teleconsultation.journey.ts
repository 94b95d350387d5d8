import { expect, test } from "./journey";

test("a complaint leads to a doctor who is booked by video; a second one begins anew", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const reply = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await page.goto("/main/at-home-care/ai-teleconsultation");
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
  await button("Back").click();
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
