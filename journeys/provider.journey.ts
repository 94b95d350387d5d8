import { expect, test } from "./journey";
import { newPhone, photoOf } from "./people";

test("a consultant joins, is verified, sets fees and leaves, while a patient stays signed in", async ({
  page,
  backend,
  patient,
}) => {
  const phone = newPhone();
  await page.goto("/provider");
  await page.getByRole("button", { name: /Mental Zidezu Consultant/ }).click();
  await page.getByLabel("Phone Number").fill(phone);
  await page.getByRole("button", { name: "Send OTP" }).click();
  await expect(page.getByText(`Enter the OTP sent to +91 ${phone}`)).toBeVisible();
  await page.getByLabel("Enter OTP").fill(backend.codeFor(phone));
  await page.getByRole("button", { name: "Verify & Continue" }).click();

  await page.getByLabel("Full Name").fill("Asha Vaidehi");
  await page.getByLabel("Professional Title").fill("Counsellor");
  await page.getByLabel("Experience (years)").fill("6 years");
  // As a phone does with a page that was left for a while.
  await page.reload();
  await page.getByRole("button", { name: "Register" }).click();
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("heading", { name: /Asha Vaidehi/ })).toBeVisible();

  await page.getByRole("button", { name: /Complete KYC Verification/ }).click();
  await page.getByLabel("Professional License Number").fill("RCI/1234");
  const chooser = page.waitForEvent("filechooser");
  await page
    .getByRole("button", { name: /Upload File/ })
    .first()
    .click();
  const buffer = await photoOf(page, "Rehabilitation Council", "Asha Vaidehi");
  await (await chooser).setFiles({ name: "licence.png", mimeType: "image/png", buffer });
  const ok = page.getByRole("alertdialog").getByRole("button", { name: "OK" });
  await ok.click();
  await expect(page.getByText("⏳ Uploaded")).toBeVisible();
  await page.getByRole("button", { name: "Submit for Verification" }).click();
  await ok.click();
  await expect(page.getByText("Under Review")).toBeVisible();

  await page.getByRole("button", { name: /Edit Rates/ }).click();
  await page.getByLabel("📹 Video").fill("₹2,500");
  await page.getByRole("button", { name: "Save Changes" }).click();
  await ok.click();
  await expect(page.getByText("₹2,500")).toBeVisible();

  // Two minutes, twenty times as fast.
  await page.waitForTimeout(6000);
  await page.reload();
  await expect(page.getByText("Verified", { exact: true })).toBeVisible();

  await page.getByRole("button", { name: "Logout" }).click();
  await expect(page.getByText("Join as a Provider")).toBeVisible();
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
});
