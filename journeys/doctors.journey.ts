/*
 * Covers the way from a complaint to a booked doctor, the search that runs while somebody types,
 * and a doctor's own fees. The tests hold back or drop chosen requests to see what the page shows
 * meanwhile and what it keeps. Each test starts with its own page and patient and needs nothing
 * from the others.
 */
import { expect, test } from "./journey";

test("a doctor is found in plain words, booked, and stands among the bookings", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  // What could not be loaded never looks like nobody being there.
  await page.route("**/api/places/nearby-doctors", (route) => route.abort(), { times: 1 });
  await page.goto("/main/book-doctor");
  await button(/^Find a Doctor/).click();
  await button("Try Again").click();
  await page.getByLabel("Search", { exact: true }).fill("my heart races");
  await button("🤖 AI search").click();
  await expect(page.getByRole("radio", { name: "Cardiology" })).toBeChecked();
  const offer = button(/^📅 Book Appointment with Dr/).first();
  // The label ends in "with" and the doctor's name, so the part after " with " is the name that
  // has to appear among the bookings later.
  const doctor = (await offer.getAttribute("aria-label"))!.split(" with ")[1]!;
  await offer.click();
  await button(/^In-Person Visit/).click();

  // nth counts from zero and only among dates that can be chosen, so this is the second open date.
  await page.getByRole("radiogroup", { name: "Date" }).getByRole("radio", { disabled: false }).nth(1).click();
  const times = page.getByRole("radiogroup", { name: "Time" });
  await times.getByRole("radio", { disabled: false }).first().click();
  await page.getByLabel("Reason for Visit").fill("My heart races at night");
  // The request is dropped before it reaches the backend, so nothing is booked by the first
  // attempt. The form has to stay filled for the second.
  await page.route("**/api/appointments/doctor", (route) => route.abort(), { times: 1 });
  await button("✓ Confirm Appointment").click();
  await expect(page.getByText("Failed to book appointment. Please try again.")).toBeVisible();
  await button("OK").click();
  await expect(page.getByLabel("Reason for Visit")).toHaveValue("My heart races at night");
  // The double click has to end in a single booking, which the "Doctor (1)" tab confirms below.
  await button("✓ Confirm Appointment").dblclick();
  await expect(page.getByText("Appointment Booked!")).toBeVisible();
  await expect(page.getByText(/^You earned \d+ points!$/)).toBeVisible();
  await button("Done").click();
  await expect(page).toHaveURL(/\/main\/home$/);

  await page.goto("/main/my-bookings");
  await expect(page.getByRole("tab", { name: "🩺 Doctor (1)" })).toBeVisible();
  await expect(page.getByText(doctor)).toBeVisible();
});

test("a complaint that is typed finds its doctors by itself, and so does a kind without a chip", async ({
  page,
  patient: _,
}) => {
  const found = page.getByRole("button", { name: /^📅 Book Appointment with Dr/ }).first();
  await page.goto("/main/find-doctors?specialty=Urologist");
  await expect(page.getByText("Urology").first()).toBeVisible();
  await expect(found).toBeVisible();
  // On a slow line nobody is told meanwhile that there is no doctor.
  let answer = () => {};
  // The promise hands its resolver to answer, so the test itself decides when the held search may
  // go on. Until then the page has to say that it is loading.
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route("**/smart-search-interpret", (route) => slow.then(() => route.continue()));
  await page.getByLabel("Search", { exact: true }).fill("thyroid");
  await expect(page.getByText("Loading doctors...")).toBeVisible();
  answer();
  await expect(page.getByRole("radio", { name: "General" })).toBeChecked();
  await expect(found).toBeVisible();
});

test("a doctor who comes back without a network finds the fee that was saved, not the one before", async ({
  page,
  patient: _,
}) => {
  const fee = page.getByLabel("Fee per session");
  await page.goto("/main/consultation-rates");
  await fee.fill("750");
  await page.getByRole("button", { name: "Save Consultation Rates" }).click();
  await expect(page.getByText("✅ Rates saved successfully!")).toBeVisible();
  await expect(page.getByText("✅ Rates saved successfully!")).toBeHidden();
  // The page and its data share the same ending in their addresses. The document is let through so
  // that the reload works, and the other requests fail.
  await page.route("**/consultation-rates", (route) =>
    route.request().resourceType() === "document" ? route.continue() : route.abort(),
  );
  await page.reload();
  // The backend cannot be reached for the rates here, so 750 has to come from what the browser
  // kept.
  await expect(fee).toHaveValue("750");
});
