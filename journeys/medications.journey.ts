/*
 * Journeys through a patient's medicines: adding one by hand and taking a dose, checking two for
 * interactions, and reading prescriptions from pictures. The pictures are made during the test,
 * one as a screenshot of a small page and one by `photoOf`, and go in through the file chooser.
 * Reading them takes a while, so the checks that follow have longer timeouts.
 */
import { photoOf } from "@/backend/papers/photoOf";
import { expect, test } from "./journey";
import { inOwnFont } from "./papers";

test("a medicine is added, its dose taken, and both are there tomorrow; it goes when it is removed", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const tab = (name: string) => page.getByRole("tab", { name }).click();
  await page.goto("/main/medications");
  await button("Type").click();
  await page.getByLabel("Medicine Name").fill("Metformin");
  await page.getByRole("radio", { name: "Twice daily" }).click();
  await button("Add Medication & Set Reminders").click();
  await expect(page.getByText("Medication added with reminders")).toBeVisible();
  await button("OK").click();

  await tab("Schedule");
  await button(/Take: Metformin, 9:00 AM/).click();
  // Twice daily makes two doses, of which the 9:00 AM one has just been taken.
  await expect(page.getByText("1/2 doses taken")).toBeVisible();
  await page.reload();
  await tab("Adherence");
  // One dose of two is taken and adherence still reads 100%, so the open dose is not counted as
  // missed.
  await expect(page.getByLabel("Adherence, 100%")).toBeVisible();

  await tab("My Meds");
  await button("Remove Metformin").click();
  await expect(page.getByText('Stop tracking "Metformin"?')).toBeVisible();
  // "Remove" also matches the "Remove Metformin" button in the list, so `last()` takes the one in
  // the dialog.
  await button("Remove").last().click();
  await expect(page.getByText("No medications yet")).toBeVisible();
});

test("medicines that do not go together are told, and one that nobody knows is never called safe", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const type = async (name: string) => {
    await page.getByLabel("Add Medication").fill(name);
    await page.keyboard.press("Enter");
  };
  await page.goto("/main/drug-interaction");
  // Part of a name is enough to pick from the suggestions, whereas `type` enters a whole name with
  // the Enter key, which also lets in one that nobody knows.
  await page.getByLabel("Add Medication").fill("warf");
  await button(/Warfarin/).click();
  await type("Combiflam");
  await button("🔍 Check Interactions (2 drugs)").click();
  await expect(page.getByText("High Risk")).toBeVisible();

  await button("Back").click();
  await button("Remove Combiflam").click();
  await type("Zyxobrin");
  await button("🔍 Check Interactions (2 drugs)").click();
  await expect(page.getByText("Unknown", { exact: true })).toBeVisible();
  // This comes after the wait for "Unknown", since before the result is there the text would be
  // hidden in any case.
  await expect(page.getByText("No Significant Interactions Found")).toBeHidden();
});

test("what was read of a photographed prescription stands below its picture, which opens large", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const paper = await page.context().newPage();
  await paper.setContent(`${inOwnFont}<h1>Amaltara Clinic</h1><table style="font-size:15px; border-spacing:24px">
    <tr><th>Medicine<th>Morning<th>Noon<th>Night<tr><td>Tab. Telma 40<td>1<td>0<td>0
    <tr><td>Tab. Glycomet 500<td>1<td>0<td>1</table>`);
  const buffer = await paper.screenshot();
  await paper.close();
  await page.goto("/main/medications");
  await button("Rx Scan").click();
  const choosing = page.waitForEvent("filechooser");
  await button("Gallery").click();
  await (await choosing).setFiles({ name: "rx.png", mimeType: "image/png", buffer });
  await expect(page.getByText("Found 2 medication(s)")).toBeVisible({ timeout: 40_000 });
  // The second row has 1, 0 and 1 for morning, noon and night, which makes twice a day. The first
  // has 1, 0 and 0, so the text is expected once.
  await expect(page.getByRole("dialog").getByText("Twice daily")).toBeVisible();
  await button("Your prescription, open it large").click();
  await expect(button("Your prescription, enlarge")).toBeVisible();
  await button("Close").last().click();
  await expect(page.getByText("Found 2 medication(s)")).toBeVisible();
});

test("a child's prescription without a name waits for whose it is, also while there is no network", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  // The paper gives an age and a weight but no name, so the page can tell that it is for a child
  // but not for which one.
  const buffer = await photoOf(["Age: 4 years    Wt: 15 kg", "Syp. Crocin 5 ml TDS x 3 days"]);
  await page.goto("/main/medications");
  await button("Rx Scan").click();
  const choosing = page.waitForEvent("filechooser");
  await button("Gallery").click();
  await (await choosing).setFiles({ name: "rx.jpg", mimeType: "image/jpeg", buffer });
  await expect(page.getByText(/Who is it for/)).toBeVisible({ timeout: 40_000 });
  // The network goes before the question is answered, so sending the answer fails. Try Again then
  // has to carry on with the choice already made, as "My child" is not pressed a second time.
  await page.context().setOffline(true);
  await button("My child").click();
  await expect(button("Try Again")).toBeVisible();
  await page.context().setOffline(false);
  await button("Try Again").click();
  await expect(page.getByRole("dialog").getByText(/For your child/)).toBeVisible({ timeout: 40_000 });
});
