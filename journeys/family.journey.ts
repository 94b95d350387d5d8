/*
 * Checks in the browser that a relative's illness changes the patient's own risk, and that low
 * mood brings up a helpline on several pages. The first test works through the forms and compares
 * the risk before and after, while the second sends its answers through the backend and only reads
 * the pages. Both use the small helpers at the top for pressing buttons.
 */
import type { Page } from "@playwright/test";
import { answerQuestionnaire } from "./exampleHealth";
import { expect, test } from "./journey";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const accept = (page: Page) => page.getByRole("button", { name: "OK", exact: true }).click();

test("what runs in the family raises a risk, and the family's health tells only what is known", async ({
  page,
  patient: _,
}) => {
  await page.goto("/main/home");
  await button(page, /^AI Zidezu Command/).click();
  await expect(button(page, /^HealthGuard/)).toBeVisible();
  const diabetes = button(page, /Diabetes/);
  // Kept from before the father is entered. The later check asks for a changed text, not for a
  // certain number.
  const before = await diabetes.textContent();

  await button(page, /^Complete Your Zidezu Profile/).click();
  await button(page, "+ Tap to Add Family Member").click();
  await button(page, "Save Family Member").click();
  await expect(page.getByText("Please enter the family member's name").first()).toBeVisible();
  await accept(page);
  await page.getByPlaceholder("Enter family member's name").fill("Vikram Singh");
  // Without exact, "Father" would also match a name such as "Grandfather".
  await page.getByRole("radio", { name: "Father", exact: true }).click();
  await button(page, "+ Add Zidezu Conditions").click();
  await page.getByPlaceholder("Search conditions...").fill("type 2");
  await page.getByRole("checkbox", { name: /Type 2 Diabetes/ }).click();
  await button(page, "Save (1) Conditions").click();
  await button(page, "Save Family Member").click();
  await expect(page.getByText("+10 Zidezu Score points earned!")).toBeVisible();
  await accept(page);
  await expect(page.getByText("Type 2 Diabetes (1 family member)")).toBeVisible();

  await button(page, "Back").click();
  await expect(diabetes).not.toHaveText(before!);
  await button(page, /^🧬 Run AI Predictive Analysis/).click();
  await expect(page.getByText(/Your health score: \d+\/100/)).toBeVisible();
  await accept(page);

  // No number of times is given, so the requests for alerts fail until the test ends, repeated
  // ones included.
  await page.route("**/api/health/alerts/**", (route) => route.abort());
  await button(page, /^Family Zidezu Command Centre/).click();
  await expect(page.getByText("1 family member tracked")).toBeVisible();
  await expect(page.getByText("Top Concern: Asthma")).toBeVisible();
  await button(page, "Alerts").click();
  // Nobody is told that all is well because a warning did not arrive.
  await expect(page.getByText("The alerts of your family could not be loaded.").last()).toBeVisible();
  // Checked after the error is visible, so the absence is not merely that of a page still loading.
  await expect(page.getByText("All Clear!")).toHaveCount(0);
});

test("wherever it is told that somebody feels very low, a helpline is one tap away", async ({
  page,
  backend,
  patient,
}) => {
  // The low mood and high stress replace the example's 7 and 6, and the other answers stay the
  // same.
  await answerQuestionnaire(page, backend, patient, { moodRating: 1, stressLevel: 10 });
  const helpline = button(page, /Call 14416/);
  await page.goto("/main/health-command-center");
  await expect(helpline).toBeVisible();
  // The helpline is awaited first, so the page has its content when the walk is looked for in
  // vain.
  await expect(page.getByText(/evening walk/)).toHaveCount(0);
  await page.goto("/main/health-command-center/risk-predictions");
  await expect(helpline).toBeVisible();
  await page.goto("/main/health-command-center/family-health");
  await button(page, /^.*Asha Rao.*Self/).click();
  await expect(page.getByRole("dialog").getByRole("button", { name: /Call 14416/ })).toBeVisible();
});
