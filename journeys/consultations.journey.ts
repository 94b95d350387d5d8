/*
 * Records a consultation in the browser, closes the sheet in the middle, lets the first save fail
 * and checks that notes and recording are still kept. Microphone access is granted partway
 * through, so the refusal is seen before the recording.
 */
import { expect, test } from "./journey";

test("a talk with a doctor is recorded, outlives a closed sheet and a failed save, and is kept", async ({
  page,
  context,
  patient: _,
}) => {
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await page.goto("/main/consultation-ehr");
  await page.getByTestId("record-consultation-btn").click();
  await expect(page.getByText("Audio recording permission is needed")).toBeVisible();
  await button("OK").click();
  await context.grantPermissions(["microphone", "geolocation"]);
  await button("Grant Permission").click();
  await button("🎙️ Start Recording").click();
  // Waiting for the first second makes sure that there is sound to keep before the sheet is
  // closed.
  await expect(page.getByRole("timer")).toHaveText("00:01");
  await button("Cancel").click();

  await page.getByTestId("record-consultation-btn").click();
  // The length depends on how fast the steps run, so any time below ten seconds will do.
  await expect(page.getByText(/^✅ Audio recorded \(0:0\d\)$/)).toBeVisible();
  // Read as day/month/year, this becomes the follow-up of 15 Jan 2027 checked at the end.
  await page.getByLabel("Additional Notes").fill("Come back on 15/01/2027.");
  await page.route("**/api/ehr/patient/create", (route) => route.abort(), { times: 1 });
  await button("Save").click();
  await expect(page.getByText("Failed to save consultation notes.")).toBeVisible();
  await button("OK").click();
  await button("Save").click();
  await expect(page.getByText(/^Your notes and your recording are saved/)).toBeVisible();
  await button("OK").click();
  await expect(page.getByText("Next: Come back on 15/01/2027.")).toBeVisible();
  await expect(page.getByText("🔊 Audio recording stored")).toBeVisible();

  await page.goto("/main/consultations");
  await expect(page.getByText("📅 Follow-up: 15 Jan 2027")).toBeVisible();
});
