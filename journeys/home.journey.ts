import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

const sosButton = (page: Page) => page.getByRole("button", { name: /^Emergency SOS/ });

/** Marks the home on screen, so that another one in its place would be noticed. */
const markHome = (page: Page) =>
  sosButton(page).evaluate((button) => button.setAttribute("data-home", "first"));
const expectSameHome = async (page: Page) => {
  await expect(page.locator("[data-home=first]")).toBeVisible();
  await expect(page.locator('[aria-label^="Emergency SOS"]')).toHaveCount(1);
};

test("there is one home, whatever leads back to it", async ({ page, patient }) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!)).toBeVisible();
  await markHome(page);

  await page.getByRole("tab", { name: "Home" }).click();
  await expectSameHome(page);

  await page.getByRole("button", { name: /^Elder Care/ }).click();
  await expect(page.getByText("This page is not available")).toBeVisible();
  await page.goBack();
  await expectSameHome(page);

  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByRole("button", { name: "Home", exact: true }).click();
  await expectSameHome(page);
});

test("a screen opened from home is offered again", async ({ page, patient: _ }) => {
  await page.goto("/main/home");
  await page.getByRole("button", { name: "Medications" }).click();
  await expect(page).toHaveURL(/\/main\/medications$/);
  await page.goBack();
  await expect(page.getByText("Recently Visited")).toBeVisible();

  await page.reload();
  await expect(page.getByText("Recently Visited")).toBeVisible();
  await expect(page.getByRole("button", { name: "Medications" })).toBeVisible();
});

test("the daily question is asked once; a bad day leads to the assistant with it", async ({
  page,
  patient: _,
}) => {
  await page.evaluate(() => localStorage.removeItem("last_daily_checkin"));
  await page.goto("/main/home");
  await page.getByRole("button", { name: "Not Great" }).click();
  await expect(page).toHaveURL(/\/main\/dr-zivanta\?initialMessage=/);
  expect(new URL(page.url()).searchParams.get("initialMessage")).toBe("I'm feeling not great today 😟");

  await page.clock.install();
  await page.goto("/main/home");
  await expect(sosButton(page)).toBeVisible();
  await page.clock.runFor(5000);
  await expect(page.getByText("How are you feeling today?")).toBeHidden();
});
