/*
 * Edits a patient's profile through its screens and compares the result with what the backend
 * holds. The tests cover a save that must outlive a killed backend, a slow reply that arrives
 * during typing, a dependent added and removed, and a profile reached from an open emergency. The
 * two small helpers at the top open the form and find its fields; `openInfo` needs the home screen
 * to be open already.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openCase, signIn } from "./people";

const openInfo = async (page: Page) => {
  await page.getByRole("tab", { name: "My Profile" }).click();
  await page.getByRole("tab", { name: "Info" }).click();
};
/**
 * Exact, because a name given as a string would otherwise also match longer labels that contain
 * it.
 */
const field = (page: Page, name: string) => page.getByRole("textbox", { name, exact: true });

test("a changed profile is found again tomorrow, with all that other screens keep in it", async ({
  page,
  backend,
  patient,
}) => {
  // Asks the backend directly, with the cookies of the page, so the comparison does not depend on
  // what a screen chooses to show.
  const record = async () =>
    (await page.request.get(`${backend.url}/api/customer/profile/${patient.userId}`)).json();
  const before = await record();
  await page.goto("/main/home");
  await openInfo(page);
  await field(page, "Full Name").fill("Asha R. Rao");
  // Four digits are refused. The new name typed beside them has to survive both the refusal and
  // the change of tabs below.
  await field(page, "Pincode").fill("4110");
  await page.getByRole("button", { name: "Save Profile" }).click();
  // A locator is looked up anew at each use, so this one serves for every dialog that follows.
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText("Please enter a valid 6-digit pincode");
  await alert.getByRole("button", { name: "OK" }).click();

  await page.getByRole("tab", { name: "Badges" }).click();
  await page.getByRole("tab", { name: "Info" }).click();
  await expect(field(page, "Full Name")).toHaveValue("Asha R. Rao");
  await field(page, "Pincode").fill("411001");
  await page.getByRole("button", { name: "Save Profile" }).click();
  await expect(alert).toContainText("Profile saved successfully!");
  await alert.getByRole("button", { name: "OK" }).click();
  await expect(page).toHaveURL(/\/main\/home$/);
  await expect(page.getByRole("heading", { name: "Asha R. Rao" })).toBeVisible();

  // Killed, not stopped in good order, so the save must already be on disk. The page is then
  // reloaded at the same address, which the restarted backend has to answer at.
  await backend.kill();
  await backend.start();
  await page.reload();
  await openInfo(page);
  await expect(field(page, "Full Name")).toHaveValue("Asha R. Rao");
  await expect(field(page, "Pincode")).toHaveValue("411001");
  const after = await record();
  // The form was saved without touching contacts, height or weight. A save that replaced the whole
  // record with the form's fields would lose them here.
  expect(after.emergencyContacts).toEqual(before.emergencyContacts);
  expect(after.basicInfo).toMatchObject({ height: 162, weight: 58, dateOfBirth: "11/08/1992" });
});

test("a late answer leaves alone what is being typed, and a return shows the record", async ({
  page,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByRole("heading", { name: patient.user.name })).toBeVisible();
  // The function given to a promise runs at once, so `answer` is the real resolver before anything
  // can call it. The empty one is there for the type checker.
  let answer = () => {};
  const asked = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Holds back profile requests until `answer` is called. The promise stays resolved after that,
  // so later requests pass without delay.
  await page.route("**/api/customer/profile/*", async (route) => {
    await asked;
    await route.continue();
  });
  await openInfo(page);
  await field(page, "City").fill("Pune");
  // Listening begins before the reply is let go, or it could arrive unheard and the wait would run
  // into its timeout.
  const answered = page.waitForResponse("**/api/customer/profile/*");
  answer();
  await answered;
  // The reply still carries "New Delhi" and must not overwrite the typed city.
  await expect(field(page, "City")).toHaveValue("Pune");

  await page.getByRole("button", { name: /^Emergency Contacts/ }).click();
  await page.getByRole("button", { name: "Back" }).last().click();
  // "Pune" was never saved, so coming back from another screen shows the city of the record again.
  await expect(field(page, "City")).toHaveValue("New Delhi");
});

test("a dependent is added and removed", async ({ page, patient: _ }) => {
  await page.goto("/main/home");
  await openInfo(page);
  await page.getByRole("button", { name: "Add a dependent" }).click();
  const sheet = page.getByRole("dialog");
  // The choice also settles the gender: nobody picks one below, yet the finished entry reads
  // Female.
  await sheet.getByRole("button", { name: "Daughter" }).click();
  await sheet.getByRole("button", { name: "Save Dependent" }).click();
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText("Please fill required fields: Name, Age, Gender, Blood Group");
  await alert.getByRole("button", { name: "OK" }).click();

  // The profile form behind the sheet has a "Full Name" as well. The sheet comes later in the
  // page, so the last match is the right one.
  await field(page, "Full Name").last().fill("Kavya Rao");
  await field(page, "Age").last().fill("7");
  await sheet.getByRole("radio", { name: "O+", exact: true }).click();
  await sheet.getByRole("button", { name: "Save Dependent" }).click();
  await alert.getByRole("button", { name: "OK" }).click();
  await expect(page.getByText("Daughter • 7 yrs • Female")).toBeVisible();

  await page.getByRole("button", { name: "Remove Kavya Rao" }).click();
  await alert.getByRole("button", { name: "Remove" }).click();
  await expect(page.getByText("No dependents added")).toBeVisible();
});

test("the profile opened from an emergency lies over the one home", async ({ page, backend }) => {
  // Signed in without contacts, so that the emergency screen has a reason to offer adding one in
  // the profile.
  const patient = await signIn(page, backend, { emergencyContacts: [] });
  await openCase(page, backend, patient);
  await page.goto("/main/home");
  await page.getByRole("button", { name: /EMG-/ }).click();
  await page.getByRole("button", { name: /Share My Location/ }).click();
  await page.getByRole("button", { name: "+ Add in Profile" }).click();
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(page.getByRole("heading", { name: patient.user.name })).toBeVisible();
  // A CSS locator also counts buttons that are hidden, which a search by role leaves out. A second
  // home left mounted underneath would make this two.
  await expect(page.locator("button", { hasText: "Emergency SOS" })).toHaveCount(1);
});
