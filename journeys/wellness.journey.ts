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
