import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });

test("an expert is found and booked, and the time is gone for others", async ({ page, patient: _ }) => {
  await page.goto("/main/mental-wellness/consultants?type=counselor");
  await expect(page.getByRole("heading", { name: "Counselors" })).toBeVisible();
  await page.getByLabel("City or state").fill("chandi");
  await expect(page.getByText("1 expert available")).toBeVisible();
  await button(page, "Book Now: Gurleen Sohanpal").click();

  await page.getByRole("radio", { name: /Chat/ }).click();
  await page.getByRole("radiogroup", { name: "Day" }).getByRole("radio").nth(2).click();
  await button(page, "Book").click();
  await expect(page.getByText("Please choose a time")).toBeVisible();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  const time = page.getByRole("radio", { name: "11:00 AM" });
  await time.click();
  await button(page, "Book").click();
  await expect(page.getByText("Session Booked!")).toBeVisible();
  await button(page, "View My Bookings").click();
  await expect(page.getByText("💬 Chat • 45 minutes")).toBeVisible();

  await page.goto("/main/mental-wellness/consultant-details?id=consultant-gurleen-sohanpal");
  await page.getByRole("radiogroup", { name: "Day" }).getByRole("radio").nth(2).click();
  await expect(page.getByRole("radio", { name: "12:00 PM" })).toBeVisible();
  await expect(time).toBeHidden();
});

test("places at a retreat are booked for two, also when the answer is lost", async ({ page, patient: _ }) => {
  await page.goto("/main/mental-wellness/retreats?type=ayurveda");
  await button(page, /^View Details/)
    .first()
    .click();
  await button(page, "How many people?, more").click();
  await page.route("**/book", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, "Book").click();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await expect(button(page, "You have booked already")).toContainText("2 guests");
  await page.unroute("**/book");
  await page.getByRole("button", { name: "Book", exact: true }).click();
  await expect(page.getByText("Retreat Booked!")).toBeVisible();
  // One page back, not two.
  await page.goBack({ timeout: 500 }).catch(() => {});
  await expect(page.getByRole("heading", { name: /Wellness Retreats/ })).toBeVisible();
  await page.goto("/main/my-bookings?tab=wellness");
  await expect(page.getByText("👤 2 guests")).toBeVisible();
});
