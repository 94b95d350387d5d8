import { expect, test } from "./journey";
import { dayIn } from "./phone";

test("a questionnaire that was closed in the middle goes on, completes the health score and opens the Zidezu Center", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/health-center");
  await expect(page.getByText("Feature Locked")).toBeVisible();

  await page.goto("/main/health-questionnaire");
  await expect(page.getByLabel("Height (cm)")).toHaveValue("162");
  await page.getByLabel("Weight (kg)").fill("60");
  await button("Next →").click();
  await page.getByRole("radio", { name: "💪 Daily" }).click();
  await button("Next →").click();
  await page.getByRole("checkbox", { name: "Asthma" }).click();
  await page.reload();
  await expect(page.getByText("Your answers from last time are still here.")).toBeVisible();
  await button("← Back").click();
  await expect(page.getByRole("radio", { name: "💪 Daily" })).toBeChecked();
  for (let step = 2; step < 5; step++) await button("Next →").click();
  await button("🔍 Analyze My Zidezu").click();
  await expect(page.getByText("You move your body often.")).toBeVisible();

  await page.goto("/main/health-center");
  await expect(page.getByText("Your Zidezu Risk Score")).toBeVisible();
  await page.goto("/main/health-questionnaire");
  await expect(page.getByLabel("Weight (kg)")).toHaveValue("60");
});

test("a booked vaccine is no longer recommended, and counts only when it was given", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/vaccination");
  await button("Schedule Hepatitis A").click();
  await button("Confirm Booking").click();
  await expect(page.getByText("Please fill all required fields")).toBeVisible();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await page.getByRole("radio", { name: /Nearest Center/ }).click();
  await page.getByLabel("Date").fill(dayIn(1));
  await page.getByRole("radio", { name: "10:00 AM" }).click();
  await button("Confirm Booking").click();
  await expect(page.getByText(/Booking #: VAX-/)).toBeVisible();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await expect(page.getByText("📅 Upcoming Vaccinations")).toBeVisible();
  await expect(button("Schedule Hepatitis A")).toBeHidden();

  await button("Already Taken: COVID-19").click();
  await expect(page.getByText("COVID-19 marked as taken")).toBeVisible();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await page.getByRole("tab", { name: "All Vaccines" }).click();
  await expect(page.getByText("✓ Taken")).toHaveCount(1);
  await expect(page.getByText("Booked", { exact: true })).toHaveCount(1);
});
