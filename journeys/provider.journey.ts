/*
 * Takes people who offer care through the provider portal, from joining to work. The first test
 * does everything by hand, in a browser where a patient is signed in too, and checks that leaving
 * the portal does not sign the patient out. The second starts from a ready-made provider and loses
 * the reply to a creation on purpose, to see that trying again makes no double. Both have to wait
 * for the verification before they go on.
 */
import { photoOf } from "@/backend/papers/photoOf";
import { expect, test } from "./journey";
import { newPhone } from "./people";
import { dayIn } from "./phone";
import { becomeProvider } from "./providers";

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
  // Nothing is typed again after the reload, so registering succeeds only if the half-filled form
  // was kept.
  await page.getByRole("button", { name: "Register" }).click();
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("heading", { name: /Asha Vaidehi/ })).toBeVisible();

  await page.getByRole("button", { name: /Complete KYC Verification/ }).click();
  await page.getByLabel("Professional License Number").fill("RCI/1234");
  // The wait starts before the click and is awaited after it. Begun later, it could miss the
  // chooser and hang.
  const chooser = page.waitForEvent("filechooser");
  await page
    .getByRole("button", { name: /Upload File/ })
    .first()
    .click();
  const buffer = await photoOf(["Rehabilitation Council", "Asha Vaidehi"]);
  await (await chooser).setFiles({ name: "licence.jpg", mimeType: "image/jpeg", buffer });
  // Looked up afresh at each click, so it closes each of the dialogs that follow in turn.
  const ok = page.getByRole("alertdialog").getByRole("button", { name: "OK" });
  await ok.click();
  await expect(page.getByText("⏳ Uploaded")).toBeVisible();
  await page.getByRole("button", { name: "Submit for Verification" }).click();
  await ok.click();
  await expect(page.getByText("Under Review")).toBeVisible();

  await page.getByRole("button", { name: /Edit Rates/ }).click();
  // Typed as people write a price, with sign and comma. The field must take it and the portal must
  // show the same amount.
  await page.getByLabel("📹 Video").fill("₹2,500");
  await page.getByRole("button", { name: "Save Changes" }).click();
  await ok.click();
  await expect(page.getByText("₹2,500")).toBeVisible();

  // Two minutes, twenty times as fast.
  await page.waitForTimeout(6000);
  // 120 seconds at twenty times the speed are 6 seconds, the 6000 ms above. The reload then
  // fetches the new state.
  await page.reload();
  await expect(page.getByText("Verified", { exact: true })).toBeVisible();

  await page.getByRole("button", { name: "Logout" }).click();
  await expect(page.getByText("Join as a Provider")).toBeVisible();
  // Both sign-ins share one browser. The patient's name appears only if the logout left that other
  // session and its stored user alone.
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
});

test("a retreat goes out once, also when its answer is lost and its form was closed", async ({
  page,
  backend,
}) => {
  await becomeProvider(page, backend);
  // Two minutes, twenty times as fast.
  await page.waitForTimeout(6000);
  await page.goto("/provider/wellness-portal/retreat-dashboard");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await button("Add Session").click();
  await page.getByLabel("Session Title").fill("A Week in the Hills");
  // The title alone is not enough. This attempt is refused, and the title is not typed again
  // afterwards.
  await button("Create Session").click();
  const ok = page.getByRole("alertdialog").getByRole("button", { name: "OK" });
  await expect(page.getByText("Please fill in all required fields")).toBeVisible();
  await ok.click();
  await page.getByLabel("Start Date").fill(dayIn(20));
  await page.getByLabel("End Date").fill(dayIn(26));
  await page.getByLabel("Price (₹)").fill("₹25,000");

  // `fetch` really delivers the request, so the backend creates the session, and `abort` then
  // hides the reply. To the page it looks like a failed sending, though the work is done.
  await page.route("**/sessions", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button("Create Session").click();
  await ok.click();
  // Lifted before the next attempt, whose reply must get through.
  await page.unroute("**/sessions");
  await button("Close").click();
  // The form opens again after being closed, and nothing is filled in before it is sent. It must
  // have kept its entries.
  await button("Add Session").click();
  await button("Create Session").click();
  await expect(page.getByText("Retreat session created successfully!")).toBeVisible();
  await ok.click();
  await page.getByRole("tab", { name: "Sessions" }).click();
  // Two sendings reached the backend, yet one retreat may be listed. A backend that took the
  // second for a new one would show two.
  await expect(page.getByText("A Week in the Hills")).toHaveCount(1);
  await expect(page.getByText("₹25,000")).toBeVisible();
});
