/*
 * One journey from comparing labs for a test to the finished booking in the list. On the way it
 * picks a test that cannot be done at home, leaves out the date, and steps back while the booking
 * is still under way.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
/**
 * This clicks rather than checks, so a second call clears the box again, which is how the ECG is
 * taken off the order below.
 */
const tick = (page: Page, name: RegExp) => page.getByRole("checkbox", { name }).click();

test("a test is compared, booked at the best lab and paid for at collection", async ({
  page,
  patient: _,
}) => {
  await page.goto("/main/lab-compare");
  await page.getByTestId("compare-test-cbc").click();
  await page.getByTestId("continue-to-labs-btn").click();
  await tick(page, /^Nidanvela Diagnostics.*Connaught/);
  // One lab is nothing to compare, so the button waits for a second.
  await expect(page.getByTestId("compare-btn")).toBeDisabled();
  await tick(page, /^Parakhdeep Labs.*Karol Bagh/);
  await page.getByTestId("compare-btn").click();
  await button(page, "Book This Lab → at Parakhdeep Labs").click();

  await button(page, "Select Tests").click();
  await tick(page, /^ECG/);
  await button(page, "Continue").click();
  await expect(page.getByText("Nobody can do this at your home: ECG.")).toBeVisible();
  await button(page, "Change Tests").click();
  await tick(page, /^ECG/);
  await button(page, "Continue").click();

  await button(page, "Continue to Consent").click();
  await expect(page.getByText("Please select a date").first()).toBeVisible();
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await page.getByRole("radiogroup", { name: "Select Date" }).getByRole("radio").first().click();
  await page.getByRole("radio", { name: "08:00-10:00" }).click();
  await page.getByLabel("Collection Address").fill("12 Connaught Place");
  await button(page, "Continue to Consent").click();
  await tick(page, /digitally/);
  await tick(page, /Terms/);
  // Who steps back before the answer is there has booked all the same.
  let goOn = () => {};
  const held = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // The request is held here until `goOn` is called, which leaves time to step back and forth. The
  // promise runs its function at once, so `goOn` is already the real `resolve` by now.
  await page.route("**/api/labs/booking/create", async (route) => {
    await held;
    await route.continue();
  });
  await button(page, /^Confirm Booking/).click();
  await button(page, "Back").click();
  await button(page, "Continue to Consent").click();
  // The step was left and opened again, yet it still knows of the pending booking and offers no
  // second one.
  await expect(button(page, /^Confirm Booking/)).toBeDisabled();
  goOn();
  await expect(page.getByText("Booking Confirmed!")).toBeVisible();
  await expect(page.getByText(/You earned \d+ points/)).toBeVisible();

  await button(page, "View My Bookings").click();
  // The count in the tab shows that one booking was made.
  await expect(page.getByRole("tab", { name: "Lab (1)", selected: true })).toBeVisible();
  await button(page, /^#LAB-/).click();
  await expect(page.getByText("Home Collection Fee")).toBeVisible();
  await expect(page.getByText("Parakhdeep Labs").last()).toBeVisible();
});
