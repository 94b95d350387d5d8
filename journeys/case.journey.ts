import { expect, test } from "./journey";
import { openCase } from "./people";

/** A red square of two by two pixels. */
const picture = Buffer.from(
  "iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAEElEQVR4nGP4z8AARAwQCgAf7gP9i18U1AAAAABJRU5ErkJggg==",
  "base64",
);

test("a critical emergency is followed to its end, also while the backend is gone", async ({
  page,
  backend,
  patient,
}) => {
  test.setTimeout(120_000);
  const caseId = await openCase(page, backend, patient, { reason: "Chest Pain & Breathlessness" });
  await page.goto(`/main/case-status/${caseId}`);
  const button = (name: string) => page.getByRole("button", { name, exact: true });

  await expect(page.getByText("CRITICAL EMERGENCY")).toBeVisible();
  await expect(page.getByText("● LIVE").first()).toBeVisible();
  for (;;) {
    await page.getByRole("radio").first().click();
    if (!(await button("Next →").isVisible())) break;
    await button("Next →").click();
  }
  await button("🩹 First Aid").click();
  await expect(page.getByRole("heading", { name: "First Aid Guide" })).toBeInViewport();
  await page.goBack();
  await button("📤 Send to Paramedic").click();
  await expect(page.getByText("📋 Patient Triage Responses")).toBeVisible();

  await backend.kill();
  await expect(page.getByText("● POLLING")).toBeVisible();
  await expect(page.getByText(/^No connection/)).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText("CRITICAL EMERGENCY")).toBeVisible();
  await backend.start();
  await expect(page.getByText(/^No connection/)).toBeHidden();

  await button("💬 Chat with Agent").click({ timeout: 60_000 });
  await page.getByLabel("Message").fill("When are visiting hours?");
  await button("Send").click();
  await expect(page.getByText(/[ap]m ✓/)).toBeVisible();
  const chooser = page.waitForEvent("filechooser");
  const shown = page.waitForResponse("**/api/files/*");
  await button("Attach a picture").click();
  await (await chooser).setFiles({ name: "report.png", mimeType: "image/png", buffer: picture });
  await expect(page.getByRole("img", { name: "Shared an image" })).toBeVisible();
  expect((await shown).ok()).toBe(true);
  await page.keyboard.press("Escape");

  await button("👥 Share with Family").click();
  await page.getByLabel("Name").fill("Meera Rao");
  await page.getByLabel("Phone Number").fill("9811100022");
  await button("Generate Share Code").click();
  await page.getByRole("alertdialog", { name: "Access Created!" }).getByText("Later").click();
  await expect(page.getByText("Family • 9811100022")).toBeVisible();
  await page.keyboard.press("Escape");

  const thanks = page.getByRole("alertdialog", { name: "🎉 Yorva Rewards" });
  await expect(thanks).toContainText("You earned 1500 points", { timeout: 60_000 });
  await thanks.getByText("Great!").click();
  await expect(page.getByText("Case completed successfully").first()).toBeVisible();
  await expect(button("Cancel Emergency")).toBeHidden();
});

test("cancelling asks first, and leads home", async ({ page, backend, patient }) => {
  const caseId = await openCase(page, backend, patient, { priority: "HIGH", reason: "Other" });
  await page.goto(`/main/case-status/${caseId}`);
  const cancel = page.getByRole("button", { name: "Cancel Emergency" });
  await cancel.click();
  await page.getByRole("alertdialog").getByText("No", { exact: true }).click();
  await cancel.click();
  await page.getByRole("alertdialog").getByText("Yes, Cancel").click();
  await page.getByRole("alertdialog", { name: "Cancelled" }).getByText("OK").click();
  await expect(page).toHaveURL(/\/main\/home$/);
});

test("where no hospital is near, the person is told at once whom to call", async ({
  page,
  backend,
  patient,
}) => {
  const sea = { latitude: 15, longitude: 68 };
  const caseId = await openCase(page, backend, patient, { location: sea });
  await page.goto(`/main/case-status/${caseId}`);
  const notice = page.getByRole("alertdialog", { name: "No Registered Hospital Nearby" });
  await expect(notice.getByText("📞 Call Emergency 112")).toBeVisible();
  await notice.getByText("I Understand").click();
  await expect(notice).toBeHidden();
});

test("home opens a case with what it knows, also while the case cannot be loaded", async ({
  page,
  backend,
  patient,
}) => {
  await openCase(page, backend, patient);
  await page.goto("/main/home");
  await page.route("**/api/cases/*", (route) => route.abort());
  await page.getByRole("button", { name: /EMG-/ }).click();
  await expect(page.getByText("CRITICAL EMERGENCY")).toBeVisible();
});

test("a stranger's link to a case shows nothing of it", async ({ page, backend, patient, browser }) => {
  const caseId = await openCase(page, backend, patient);
  const stranger = await browser.newPage({ baseURL: backend.url });
  await stranger.goto(`/main/case-status/${caseId}`);
  await expect(stranger.getByText("Case not found")).toBeVisible();
  await expect(stranger.getByText("Please sign in to continue.")).toBeVisible();
  await stranger.close();
});
