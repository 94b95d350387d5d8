/*
 * Raises a fire alarm from a company's dashboard while the answer to the first request gets lost,
 * and checks that 112 still gets one message. runCompany has to come first, because it creates the
 * company with an emergency of its own. That earlier emergency is why messages are counted
 * relative to a starting number and why two active entries are expected at the end.
 */
import { runCompany } from "./company";
import { expect, test } from "./journey";

test("a fire at work is reported once, also when its answer is lost, and stands on the dashboard", async ({
  page,
  backend,
  patient,
}) => {
  await runCompany(page, backend, patient);
  await page.goto("/main/corporate/dashboard");
  await expect(page.getByRole("heading", { name: "Amaltara Textiles" })).toBeVisible();
  await expect(page.getByText("TRIAL PLAN")).toBeVisible();
  // Taken before the alarm, so that messages from the setup do not count.
  const known = backend.messagesTo("112").length;

  await page.getByRole("button", { name: "Trigger SOS" }).click();
  const trigger = page.getByRole("button", { name: /TRIGGER EMERGENCY SOS/ });
  await trigger.click();
  await expect(page.getByRole("alertdialog")).toContainText("Please select an emergency type");
  await page.getByRole("button", { name: "OK" }).click();
  await page.getByRole("radio", { name: "Fire Emergency" }).click();
  await page.getByLabel("Location").fill(" Hall 2 ");
  await page.getByLabel("People Affected").fill("0");
  await trigger.click();
  await expect(page.getByText("You are about to trigger a MEDIUM severity Fire Emergency.")).toBeVisible();

  // The request reaches the backend, which answers, and only then is the answer dropped. The page
  // sees a failure although the fire is already reported. With times set to 1, the retry passes
  // normally.
  await page.route(
    "**/emergency",
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await page.getByRole("button", { name: "Confirm SOS" }).dblclick();
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText("Failed to trigger emergency");
  await expect(alert.getByRole("button", { name: "Call 112" })).toBeVisible();
  await alert.getByRole("button", { name: "OK" }).click();
  await trigger.click();
  await page.getByRole("button", { name: "Confirm SOS" }).click();
  await expect(alert).toContainText("Call 112 now if you have not done so.");
  expect(backend.messagesTo("112")).toHaveLength(known + 1);

  await alert.getByRole("button", { name: "View Dashboard" }).click();
  await expect(page.getByText("Fire", { exact: true })).toBeVisible();
  // One is the accident from runCompany, the other the fire.
  await expect(page.getByText("ACTIVE", { exact: true })).toHaveCount(2);
  await page.getByRole("button", { name: "Logout" }).click();
  await expect(page.getByLabel("Phone Number")).toBeVisible();
});
