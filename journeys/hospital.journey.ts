/*
 * One journey from an empty Care Hub to a booked emergency admission, which must then show up both
 * on home and in the Care Hub. It starts with the admission request failing, to see that a failure
 * is not taken for good health.
 */
import { expect, test } from "./journey";

test("whoever must go to a hospital books the way in, and finds the stay on home and in the Care Hub", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const admission = "**/active-admission";
  // Only an answer may say that somebody is well.
  await page.route(admission, (route) => route.abort());
  await page.goto("/main/care-hub");
  await expect(button("Try Again")).toBeVisible();
  // This route fails every request until it is removed, so it has to go before Try Again can
  // succeed.
  await page.unroute(admission);
  await button("Try Again").click();
  await expect(page.getByText("All is Well!")).toBeVisible();

  await page.goto("/main/hospital-appointment");
  await page.getByRole("radio", { name: /Emergency Admission/ }).click();
  await button("Continue").click();
  await page.getByRole("radio", { name: /Amaltara Hospital/ }).click();
  await button("Continue").click();
  await page.getByRole("radio", { name: /General Medicine/ }).click();
  await button("Continue").click();
  await page.getByLabel("Reason for Visit").fill("High fever for five days");
  // Two quick presses must not make two stays: a second Ongoing Treatment button would make the
  // click on it below fail.
  await button("Book Appointment").dblclick();
  await expect(page.getByText("#1")).toBeVisible();
  await button("Done").click();

  await button(/Ongoing Treatment/).click();
  await expect(page.getByText("The hospital expects you")).toBeVisible();
  await button("Back").click();
  await page.getByRole("tab", { name: "Care Hub" }).click();
  await expect(page.getByText("Reason for Admission")).toBeVisible();
});
