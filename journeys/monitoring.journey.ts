/*
 * Presses its way through two health screens as a patient would. The first test fills in a day's
 * log, saves it and looks for the same answers on the tracker screen. The second follows the
 * vitals of an example watch into their history and expects both places to admit that the numbers
 * are samples.
 */
import { expect, test } from "./journey";

// Playwright sets a fixture up when a test names it, so `patient: _` is needed although its value
// goes unused.
test("a day is logged in a few taps, found again, and shown where the averages are", async ({
  page,
  patient: _,
}) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/main/health-assessment");
  await page.getByRole("button", { name: /Daily Zidezu Log/ }).click();
  // The string is walked by character, so "12" means two presses and two glasses.
  for (const _ of "12") await button("💧 Glasses of Water, more").click();
  await page.getByRole("radiogroup", { name: "😊 Mood Rating" }).getByRole("radio", { name: "7" }).click();
  await page.getByRole("checkbox", { name: "Cough" }).click();
  // Nothing is saved yet, so the cough ticked above reaches the tracker further down only if the
  // reload keeps the unfinished log.
  await page.reload();
  await button("Save Log").click();
  await expect(page.getByText("Daily log saved successfully!")).toBeVisible();
  await button("OK").click();
  await page.goto("/main/health-assessment");
  await expect(page.getByText("Days Tracked")).toBeVisible();

  await page.goto("/main/daily-tracker");
  await expect(button("Update Log")).toBeVisible();
  await expect(page.getByRole("checkbox", { name: "Cough" })).toBeChecked();
  await expect(page.getByLabel("Today's score: 63 points")).toBeVisible();
});

test("without a watch, the monitor and its history say that their readings are examples", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/health-monitor");
  await expect(page.getByText("These readings are not yours")).toBeVisible();
  await expect(page.getByText("💓 Today's Vitals")).toBeVisible();
  await button(/Fitbit Sense 2 \(example\)/).click();
  await button("📊 View History").click();
  await expect(page.getByText(/^Showing sample data/)).toBeVisible();
  await expect(page.getByRole("img", { name: /^Heart Rate Trend\. / })).toBeVisible();
  await page.getByRole("tab", { name: "ECG" }).click();
  await expect(page.getByText("No readings", { exact: true })).toBeVisible();
});
