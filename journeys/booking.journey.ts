import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openCase } from "./people";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const accept = (page: Page) => page.getByRole("button", { name: "OK", exact: true }).click();

test("a wheelchair transport for somebody else leaves the SOS button free", async ({ page, patient }) => {
  await page.goto("/main/home");
  await button(page, /^Ambulance/).click();
  await page.getByRole("tab", { name: "Non-Emergency" }).click();
  await button(page, /^Wheelchair Transport/).click();
  await expect(page.getByText(patient.phone)).toBeVisible();
  await page.getByRole("radio", { name: "For Someone Else" }).click();
  await page.getByLabel("Recipient's Name").fill("Mira Shah");
  await page.getByLabel("Recipient's Phone").fill("98200 1234");
  await button(page, "Continue").click();
  await expect(page.getByText("Please enter valid phone number")).toBeVisible();
  await accept(page);
  await page.getByLabel("Recipient's Phone").fill("+91 98200 12345");
  await page.getByLabel("Service Location").fill("Karol");
  await button(page, /Karol Bagh/).click();
  await expect(page.getByText("Selected Location", { exact: true })).toBeVisible();
  await button(page, "Continue").click();

  await page.getByLabel("Drop-off Address").fill("Saket");
  await button(page, /Saket/).first().click();
  await button(page, "Review Booking").click();
  await expect(page.getByText("Mira Shah")).toBeVisible();
  await expect(page.getByText(/^Karol Bagh/)).toBeVisible();
  await button(page, "Confirm Booking").click();
  await expect(page.getByText("Wheelchair Transport booked!\nFee: ₹1,200")).toBeVisible();
  await accept(page);
  await expect(page).toHaveURL(/\/main\/case-status\/[0-9a-f]{24}$/);

  await page.goto("/main/home");
  await button(page, /^Emergency SOS/).click();
  await expect(page.getByText("Who needs emergency help?")).toBeVisible();
});

test("a booked transport is followed as a transport to its end", async ({ page, backend, patient }) => {
  const type = "wheelchair_transport";
  const caseId = await openCase(page, backend, patient, { type, reason: "Wheelchair Transport" });
  await page.goto(`/main/case-status/${caseId}`);
  await expect(page.getByText("Transport Status")).toBeVisible();
  const ended = page.getByText("Completed", { exact: true });
  do {
    expect(await page.locator("body").innerText()).not.toMatch(
      /SOS|paramedic|alert|hospital|Emergency Status|Cancel Emergency|critical/i,
    );
    await page.waitForTimeout(200);
  } while (!(await ended.isVisible()));
});

test("the back button leaves a sheet step by step, not the page below it", async ({ page, patient: _ }) => {
  // Nothing is loaded, so that the browser's step back never counts as done.
  const back = () => page.goBack({ timeout: 500 }).catch(() => {});
  await page.goto("/main/home");
  await button(page, /^Ambulance/).click();
  await page.getByRole("tab", { name: "Non-Emergency" }).click();
  await button(page, /^Wheelchair Transport/).click();
  await button(page, "Continue").click();
  const pickup = page.getByLabel("Pickup Address");
  await pickup.fill("12 Connaught Place");
  await back();
  await button(page, "Continue").click();
  await expect(pickup).toHaveValue("12 Connaught Place");
});

test("contacts are found again, and the rest of the profile is left alone", async ({ page, patient }) => {
  const profile = `/api/customer/profile/${patient.userId}`;
  await page.goto("/main/emergency-contacts");
  await page.getByLabel("Name").fill("Mira Shah");
  await button(page, "+ Add Contact").click();
  await expect(page.getByText("Please fill all fields")).toBeVisible();
  await accept(page);
  await page.getByRole("radio", { name: "Sibling" }).click();
  await page.getByLabel("Phone Number").fill("9820012345");
  await button(page, "+ Add Contact").click();
  // Typed, and saved without being added first.
  await page.getByLabel("Name").fill("Ravi Nair");
  await page.getByRole("radio", { name: "Friend" }).click();
  await page.getByLabel("Phone Number").fill("9820012346");
  // Changed elsewhere while the screen is open.
  await page.request.put(profile, { data: { preferredHospital: "Amaltara Hospital" } });
  await button(page, "Save All Contacts").click();
  await expect(page.getByText("Emergency contacts saved successfully!")).toBeVisible();
  await accept(page);

  await page.goto("/main/emergency-contacts");
  await expect(page.getByText("Your Contacts (3/5)")).toBeVisible();
  await expect(page.getByText("Mira Shah")).toBeVisible();
  expect(await (await page.request.get(profile)).json()).toMatchObject({
    preferredHospital: "Amaltara Hospital",
    emergencyContacts: [
      { name: "Vikram Rao", isPrimary: true },
      { name: "Mira Shah", isPrimary: false },
      { name: "Ravi Nair", isPrimary: false },
    ],
  });
});

test("a paramedic is booked for regular visits and gets assigned", async ({ page, patient }) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  await button(page, /^Paramedic/).click();
  const tab = (name: string) => page.getByRole("tab", { name }).click();
  await tab("Subscription");
  await expect(page.getByText("No subscriptions yet")).toBeVisible();
  await button(page, "+ Book New Subscription").click();
  await button(page, /^Wound Dressing/).click();
  await button(page, /^Short Term/).click();
  await button(page, /Verified/)
    .first()
    .click();
  await page.getByLabel("Home Address").fill("12 Connaught Place");
  await button(page, "Review Booking").click();
  await expect(page.getByText("Short Term (7 days)")).toBeVisible();
  await button(page, "Confirm Booking").click();
  await expect(page.getByText(/^Subscription booked!/)).toBeVisible();
  await accept(page);

  await expect(async () => {
    await tab("On-Demand");
    await tab("Subscription");
    await expect(page.getByText("Paramedic Assigned")).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(page.getByText("0/7 visits")).toBeVisible();

  await page.goto("/main/notifications");
  await button(page, /^Paramedic visits booked/).click();
  await expect(page.getByText("0/7 visits")).toBeVisible();
});

test("critical symptoms call an ambulance once, however often it is asked for", async ({
  page,
  backend,
  patient,
}) => {
  let sent = 0;
  await page.route("**/api/customer/emergency/create", async (route) => {
    sent++;
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await page.goto("/main/medical-help");
  await page.getByRole("checkbox", { name: "High Fever" }).click();
  await page.getByRole("checkbox", { name: "Chest Pain" }).click();
  await button(page, "Analyze Symptoms").click();
  await button(page, "Call Emergency Ambulance").click();
  await expect(button(page, "Analyze Symptoms")).toBeDisabled();
  await expect(page.getByText("Emergency request created!")).toBeVisible();
  await accept(page);
  await expect(page).toHaveURL(/\/main\/home$/);
  await expect(page.getByText("Tap to view active case")).toBeVisible();
  expect(sent).toBe(1);
  const active = await page.request.get(`/api/customer/active-case/${patient.userId}`);
  const called = await active.json();
  expect(called).toMatchObject({ priority: "CRITICAL", reason: "Symptoms: High Fever, Chest Pain" });
  expect(backend.messagesTo("9811122233").at(-1)).toContain(`Case ID: ${called._id}`);
});
