/*
 * Journeys through care at home: one booking from a failed first request to its cancellation, and
 * two searches by pincode for a place where care is offered. Failures are staged with routes that
 * apply once, so the next try reaches the real backend. Dialogs stand between many of the steps
 * and have to be closed with `ok` before the page can be used again.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { asha, signIn } from "./people";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
/**
 * Names match by substring and regardless of case, so without `exact` this would also find
 * "Confirm Booking", which contains "ok".
 */
const ok = (page: Page) => page.getByRole("button", { name: "OK", exact: true }).click();

test("a nurse is booked once, moved to another day and cancelled", async ({ page, patient: _ }) => {
  // Only the first check of availability fails. The page has to say that it could not find out,
  // and Try Again then gets through because the route is used up.
  await page.route("**/api/service-availability/*", (route) => route.abort(), { times: 1 });
  await page.goto("/main/at-home-care");
  await expect(page.getByText("We could not check whether this is offered where you are.")).toBeVisible();
  await button(page, "Try Again").click();
  await button(page, /^Nursing Care at Home/).click();
  await button(page, /^Wound Dressing/).click();
  await page.getByLabel("Full Name").fill("Kamala Rao");
  await button(page, "Confirm Booking").click();
  await expect(page.getByText("Please fill in all required fields")).toBeVisible();
  await ok(page);
  await expect(page.getByText("Please enter the phone number")).toBeInViewport();
  await page.getByLabel("Phone Number").fill("98100 12345");
  await button(page, "Use Current").click();
  // The address is looked up, so waiting for it keeps the form from being sent while the field is
  // still empty.
  await expect(page.getByLabel("Complete Address")).toHaveValue(/New Delhi/);
  await page.getByLabel("Start Date").fill("5/1/2099");
  await page.getByRole("radio", { name: "Morning (6 AM)" }).click();

  // The answer is lost: the second try must not book a second nurse.
  await page.route(
    "**/api/at-home-care/book",
    async (route) => {
      // `fetch` carries the request to the backend, where the booking is made; `abort` then makes
      // it look failed to the page. With `abort` alone there would be no first booking to repeat.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, "Confirm Booking").click();
  await expect(page.getByText("Failed to create booking. Please try again.")).toBeVisible();
  await ok(page);
  await button(page, "Confirm Booking").click();
  await expect(page.getByText(/arrive at your address on 5\/1\/2099 at Morning \(6 AM\)/)).toBeVisible();
  await ok(page);
  await expect(page.getByText("Quality Healthcare at Your Doorstep")).toBeVisible();

  await page.goto("/main/at-home-care/my-bookings");
  // A click needs a locator that matches a single element, so this line also proves that the two
  // tries made one booking: a second would bring a second Reschedule button.
  await button(page, /^Reschedule #/).click();
  await page.getByLabel("New Date").fill("9/1/2099");
  await page.getByRole("radio", { name: "Evening" }).click();
  await button(page, "Confirm").click();
  await ok(page);
  await expect(page.getByText("📅 9/1/2099")).toBeVisible();
  await button(page, /^Cancel #/).click();
  await button(page, "Yes, Cancel").click();
  await button(page, "Cancel Booking").click();
  await ok(page);
  await expect(page.getByText("No upcoming bookings")).toBeVisible();
  await page.getByRole("tab", { name: "Cancelled" }).click();
  await expect(page.getByText("Wound Dressing")).toBeVisible();
});

test("who is not signed in asks for care where there is none, and finds it at another pincode", async ({
  page,
  context,
}) => {
  // Without permissions the page cannot ask the browser for a position, so the place has to come
  // from the typed pincode.
  await context.clearPermissions();
  await page.goto("/main/at-home-care");
  const pincode = page.getByPlaceholder("Enter 6-digit pincode");
  await pincode.fill("781001");
  await button(page, "Check").click();
  await expect(page.getByText(/not yet available in pincode 781001/)).toBeVisible();
  await ok(page);
  await button(page, "🙋 I'm Interested").click();
  await expect(page.getByText("We'll notify you when at-home services are available!")).toBeVisible();
  await pincode.fill("110001");
  await button(page, "Check").click();
  await button(page, "Continue").click();
  await button(page, /^Nursing Care at Home/).click();
  await expect(page.getByText("Log in to see it.")).toBeVisible();
});

test("who lives where there is no care books it for another place", async ({ page, backend }) => {
  // The spread keeps the rest of the profile and replaces just the place. 781001 is the pincode
  // without care in the journey above, and 110001 the one that has it.
  await signIn(page, backend, { basicInfo: { ...asha.basicInfo, city: "Guwahati", pincode: "781001" } });
  await page.goto("/main/at-home-care");
  await page.getByPlaceholder("Enter 6-digit pincode").fill("110001");
  await button(page, "Check").click();
  await button(page, "Continue").click();
  await button(page, /^Nursing Care at Home/).click();
  await expect(button(page, /^Wound Dressing/)).toBeVisible();
});
