import { expect, test } from "./journey";

test("a day is logged in a few taps, found again, and shown where the averages are", async ({
  page,
  patient: _,
}) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/main/health-assessment");
  await page.getByRole("button", { name: /Daily Zidezu Log/ }).click();
  for (const _ of "12") await button("💧 Glasses of Water, more").click();
  await page.getByRole("radiogroup", { name: "😊 Mood Rating" }).getByRole("radio", { name: "7" }).click();
  await page.getByRole("checkbox", { name: "Cough" }).click();
  await button("Save Log").click();
  await expect(page.getByText("Daily log saved successfully!")).toBeVisible();
  await button("OK").click();
  await expect(page.getByText("Days Tracked")).toBeVisible();

  await page.goto("/main/daily-tracker");
  await expect(button("Update Log")).toBeVisible();
  await expect(page.getByRole("checkbox", { name: "Cough" })).toBeChecked();
  await expect(page.getByLabel("Today's score: 63 points")).toBeVisible();
});
