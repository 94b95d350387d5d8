/*
 * Cuts and restores the network under an open home screen, and expects the notice to come and go
 * without a reload.
 */
import { expect, test } from "./journey";

test("the app says when the network is gone, and stops saying it when it is back", async ({
  page,
  context,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText("No internet connection")).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText("No internet connection")).toBeHidden();
});
