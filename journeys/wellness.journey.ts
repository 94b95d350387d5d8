import { expect, test } from "./journey";

test("who has no account and no network finds a helpline", async ({ page }) => {
  await page.route("**/api/**", (route) => route.abort());
  await page.goto("/main/mental-wellness/helplines");
  await page.getByRole("radio", { name: /Suicide Prevention/ }).click();
  await expect(page.getByRole("heading", { name: /Women Safety/ })).toBeHidden();
  await page.getByRole("button", { name: /Tele-MANAS/ }).click();
  const question = page.getByRole("alertdialog", { name: "Call Tele-MANAS?" });
  await expect(question).toContainText("This will dial 14416");
  await question.getByText("Cancel").click();
  await expect(question).toBeHidden();
});

test("a mood is written down, and who is in danger is led to help at once", async ({ page, patient: _ }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/mental-wellness/mood-tracker");
  await expect(page.getByText("No entries yet")).toBeVisible();
  await button("New entry").click();
  await page.getByRole("checkbox", { name: "Family" }).click();
  await page.getByLabel("Journal (optional)").fill("I do not want to live anymore.");
  await expect(button(/Call 112/)).toBeVisible();
  await button("Save Entry").click();
  await page.getByRole("alertdialog", { name: "Please select your mood" }).getByText("OK").click();
  await page.getByRole("radio", { name: "Very Bad" }).click();

  await page.route("**/api/wellness/mood?*", (route) => route.abort());
  await button("Save Entry").click();
  await page
    .getByRole("alertdialog", { name: "Error" })
    .filter({ hasText: "Failed to save mood entry" })
    .getByText("OK")
    .click();
  await page.unroute("**/api/wellness/mood?*");
  await button("Save Entry").click();
  await page.getByRole("alertdialog", { name: "Mood Logged!" }).getByText("OK").click();
  await expect(page.getByText("1/5")).toBeVisible();

  // What was written still leads to help.
  await button(/Talk to a Helpline/).click();
  await expect(page.getByRole("heading", { name: /Suicide Prevention/ })).toBeVisible();
});
