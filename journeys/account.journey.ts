import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
const answer = async (page: Page, title: string, choice = "OK") => {
  const alert = page.getByRole("alertdialog", { name: title });
  await alert.getByText(choice, { exact: true }).click();
  await expect(alert).toBeHidden();
};

test("a plan is taken with a coupon, and home knows it", async ({ page, patient: _ }) => {
  await page.goto("/main/home");
  await page.getByRole("button", { name: /^Upgrade to Premium/ }).click();
  await page.getByRole("tab", { name: /Yearly/ }).click();
  await button(page, "Subscribe Now to Gold").click();

  const code = page.getByLabel("Have a coupon code?");
  await code.fill("year5000");
  await button(page, "Apply coupon").click();
  await answer(page, "Invalid Coupon");
  await expect(code).toHaveValue("year5000");
  await code.fill("year500");
  await button(page, "Apply coupon").click();
  await answer(page, "Success");
  await button(page, "Pay ₹4900").click();
  await answer(page, "Subscription Activated!");

  await expect(page.getByText("Your Current Plan")).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByRole("button", { name: /^Gold Plan Active/ })).toBeVisible();
});

test("who deletes their account is signed out, and nothing of them stays in the browser", async ({
  page,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  await button(page, "Menu").click();
  await button(page, "Account Settings").first().click();
  await button(page, "Delete Account").click();
  await page.getByRole("radio", { name: "Privacy concerns" }).click();
  await button(page, "Continue").click();
  await button(page, "I understand, continue").click();
  const confirm = button(page, "Permanently Delete Account");
  await page.getByLabel("Confirmation").fill("delete");
  await expect(confirm).toBeDisabled();
  await page.getByLabel("Confirmation").fill("DELETE");
  await confirm.click();
  await answer(page, "Account Deleted");

  await expect(page.getByLabel("Phone Number")).toBeVisible();
  await expect.poll(() => page.evaluate(() => Object.keys(localStorage))).toEqual([]);
  expect((await page.request.get(`/api/customer/profile/${patient.userId}`)).status()).toBe(401);
});

test("a sign-out without a network ends the session when there is one again", async ({
  page,
  context,
  patient,
}) => {
  const profile = async () => (await page.request.get(`/api/customer/profile/${patient.userId}`)).status();
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  await button(page, "Menu").click();
  await context.setOffline(true);
  await page.getByRole("button", { name: /Sign Out/ }).click();
  await expect(page.getByLabel("Phone Number")).toBeVisible();
  await context.setOffline(false);
  await expect.poll(profile).toBe(401);
});
