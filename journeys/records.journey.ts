/*
 * Takes papers through the health records: a file is chosen, analyzed and looked for afterwards,
 * while the network or the backend goes away in between. The first test follows a PDF from upload
 * to deletion. The other two send a handwritten picture through `uploadNotes`, once to see how an
 * unread paper is kept, once to see what somebody is told who left before the sending failed.
 * Messages that cover the page are closed with `accept` before the next step.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { handwriting, pdfOf } from "./papers";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
/**
 * Names match as parts and without regard to case, so without `exact` the "ok" in "Book" would
 * count too.
 */
const accept = (page: Page) => page.getByRole("button", { name: "OK", exact: true }).click();

const uploadNotes = async (page: Page) => {
  const buffer = await handwriting(page);
  await page.goto("/main/health-records");
  await button(page, "Upload Document").last().click();
  // The wait starts before the click and is awaited after it. Begun later, it could miss a chooser
  // that has opened already.
  const choosing = page.waitForEvent("filechooser");
  await button(page, /^Select Images/).click();
  await (await choosing).setFiles({ name: "notes.png", mimeType: "image/png", buffer });
  await button(page, "🤖 Analyze Document").click();
};

test("a prescription is read, given to the father, and found again tomorrow", async ({
  page,
  backend,
  patient: _,
}) => {
  await page.goto("/main/health-records");
  await button(page, "Upload Document").last().click();
  // Nothing of the app lies beneath this page, and the sheet closes all the same.
  await page.goBack({ timeout: 500 }).catch(() => {});
  await button(page, "Upload Document").last().click();
  const choosing = page.waitForEvent("filechooser");
  await button(page, /^Upload PDF/).click();
  // `pdfOf` gives base64 text, while `setFiles` takes bytes.
  const buffer = Buffer.from(await pdfOf(page, backend, "prescription"), "base64");
  await (await choosing).setFiles({ name: "rx.pdf", mimeType: "application/pdf", buffer });
  // The network goes after the file is chosen and before the analysis starts, so it is the sending
  // that fails and the chosen pages that must outlast it.
  await page.context().setOffline(true);
  await button(page, "🤖 Analyze Document").click();
  await expect(page.getByText("Your pages are still here")).toBeVisible({ timeout: 40_000 });
  await page.context().setOffline(false);
  // The second tap falls where "Cancel" comes.
  await button(page, "Try Again").dblclick({ delay: 50 });
  // "Try Again" leads back to the chosen pages, and the analysis has to be started once more from
  // there.
  await button(page, "🤖 Analyze Document").click();
  await expect(page.getByText("Diagnosis: High blood pressure. It names 2 medicines")).toBeVisible();

  await expect(page.getByText("Lab Tests Recommended")).toBeVisible();
  await button(page, "Not Now").click();
  await button(page, "Tomorrow").click();
  await expect(page.getByText("We'll remind you in 1 day to book your lab tests.")).toBeVisible();
  await accept(page);

  await button(page, /^Your paper/).click();
  await expect(button(page, "Page 1, enlarge")).toBeVisible();
  await button(page, "Close").last().click();
  await button(page, '👤 Assign: "Vikram Singh"').click();
  await button(page, "Father").click();
  await expect(page.getByText("Record assigned to Vikram Singh (father)")).toBeVisible();
  await accept(page);
  await button(page, "View All Records").click();

  // With the process started anew and the page reloaded, the record cannot come from the memory of
  // either one.
  await backend.kill();
  await backend.start();
  await page.reload();
  await page.getByRole("radio", { name: /Vikram Singh \(1\)/ }).click();
  await page.getByRole("tab", { name: /Records \(1\)/ }).click();
  await button(page, /^Zidezu Document/).click();
  const saving = page.waitForEvent("download");
  await button(page, "PDF").click();
  // Spaces in the file's name become underscores, and the name of the person it was assigned to
  // stands first.
  expect((await saving).suggestedFilename()).toMatch(/^Vikram_Singh_-_Zidezu_Document_.*\.pdf$/);
  await accept(page);

  // The original is asked for only when the button is pressed, so being offline now must give a
  // message. The deletion below needs the network again.
  await page.context().setOffline(true);
  await button(page, "Original").click();
  await expect(page.getByText("Failed to load original file")).toBeVisible();
  await accept(page);
  await page.context().setOffline(false);
  await button(page, "Delete").click();
  // The record has a "Delete" button of its own, so the one that confirms is looked for inside the
  // dialog.
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await expect(page.getByText("Record deleted successfully")).toBeVisible();
  await accept(page);
  await expect(page.getByText("No records yet")).toBeVisible();
});

test("handwriting that cannot be read is kept as a picture, and said to be unread", async ({
  page,
  patient: _,
}) => {
  await uploadNotes(page);
  await expect(page.getByText("Analysis Failed")).toBeVisible({ timeout: 40_000 });
  await button(page, "Keep It Unread").click();
  await expect(page.getByText("It stands among your records")).toBeVisible();
  await accept(page);
  await expect(page.getByText("Not read: this paper is kept as a picture.")).toBeVisible();
  await button(page, /^Zidezu Document/).click();
  await button(page, "Original").click();
  await expect(button(page, "Page 1, enlarge")).toBeVisible();
  // Going back may just close a layer and load nothing. The short timeout and the empty catch let
  // the test go on, and the checks below decide.
  await page.goBack({ timeout: 500 }).catch(() => {});
  await expect(button(page, "Page 1, enlarge")).toBeHidden();
  // One step back closes one layer: the record under the picture stays open.
  await expect(page.getByText("Record Details")).toBeVisible();
});

test("whoever has left while a paper is sent hears that the network went, and that it was not kept", async ({
  page,
  patient: _,
}) => {
  // The promise runs its function at once, so `cut` is the real `resolve` before anybody can call
  // it.
  let cut = () => {};
  const isCut = new Promise<void>((resolve) => {
    cut = resolve;
  });
  // The request is held until `cut` is called and fails then, so the test chooses the moment of
  // the failure.
  await page.route("**/upload-base64", async (route) => {
    await isCut;
    await route.abort();
  });
  const sending = page.waitForRequest("**/upload-base64");
  await uploadNotes(page);
  // Leaving before the request is out would test something else: a paper that nobody had begun to
  // send.
  await sending;
  await button(page, "Close").click();
  await button(page, "Back").click();
  await expect(page).toHaveURL(/home/);
  // The failure comes when the person is already on home, and the message has to reach them there.
  cut();
  await expect(page.getByText("Document Not Uploaded")).toBeVisible();
});
