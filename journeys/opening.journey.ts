/*
 * Opens the start page as a signed-in patient and expects it drawn.
 */
import { expect, test } from "./journey";

test("a signed-in patient can open the app", async ({ page, patient }) => {
  await page.goto("/");
  await expect(page.locator("#root")).not.toBeEmpty();
  expect(patient.user.name).toBe("Asha Rao");
});
