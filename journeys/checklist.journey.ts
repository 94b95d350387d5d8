/*
 * Takes a pregnant patient through the checklist in the browser: one task is closed with a PDF
 * report, one with a picture, and then a prescription is scanned whose review visit appears as a
 * new task. The steps build on each other: the completed count goes from 1 to 2, and the visit
 * opened at the end exists because the prescription was read before it. All uploads go through the
 * browser's file chooser, as a patient's would.
 */
import type { Page } from "@playwright/test";
import { expectBaby } from "./exampleJourneys";
import { expect, test } from "./journey";
import { handwriting, pdfOf } from "./papers";
import { post } from "./people";

/**
 * The later checks rest on these lines. The two numbered medicines give "Medications Added (2)",
 * Brufen brings the warning about the unborn baby, and the doctor's name with the review line
 * leads to the "Next visit" task.
 */
const prescription = {
  title: "Amaltara Hospital",
  parts: [
    {
      lines: [
        "Dr. Meera Krishnan, MD (Obstetrics & Gynaecology)",
        "Patient Name: Asha Rao    Age/Sex: 34 Y / F",
        "Rx",
        "1. Tab. Ferrous Ascorbate 100 mg OD after lunch x 30 days",
        "2. Tab. Brufen 400 mg BD x 3 days",
        "Review after 4 days",
      ],
    },
  ],
};

const choosePdf = async (page: Page, base64: string) => {
  // The wait starts before the click, because a chooser that opens while nobody listens would be
  // missed. It is awaited only after the click, since nothing would open it otherwise.
  const choosing = page.waitForEvent("filechooser");
  await page.getByRole("button", { name: /^Upload PDF/ }).click();
  const buffer = Buffer.from(base64, "base64");
  await (await choosing).setFiles({ name: "paper.pdf", mimeType: "application/pdf", buffer });
};

test("a task is done with its report, and a prescription brings new ones that lead to the doctor", async ({
  page,
  backend,
  patient,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto(`/main/mom-baby/journey/${await expectBaby(page, backend, patient)}`);
  await expect(page.getByText("22 of 40 weeks")).toBeVisible();

  await page.getByRole("tab", { name: "Checklist" }).click();
  await button(/first blood and urine tests/).click();
  await button("📄 Complete & Upload Report").click();
  await choosePdf(page, await pdfOf(page, backend, "report"));
  // Without a network nothing is done, and the report stays chosen.
  await page.context().setOffline(true);
  await button("Upload & Complete").click();
  await expect(page.getByText("Failed to complete task. Please try again.")).toBeVisible();
  // Names match as parts of words by default, so without exact this would also find a button with
  // "Book" in its name.
  await page.getByRole("button", { name: "OK", exact: true }).click();
  await page.context().setOffline(false);
  await button("Upload & Complete").click();
  await expect(page.getByText("What Your Report Shows")).toBeVisible();
  await button("Close").click();
  await expect(page.getByText("✅ Completed (1)")).toBeVisible();

  await button(/detailed scan/i).click();
  await button("📄 Complete & Upload Report").click();
  const choosing = page.waitForEvent("filechooser");
  await button(/^Select Images/).click();
  const buffer = await handwriting(page);
  await (await choosing).setFiles({ name: "scan.png", mimeType: "image/png", buffer });
  await button("Upload & Complete").click();
  // The picture of handwriting is kept without being read, and the task still counts as completed.
  await button("Keep It Unread").click();
  await expect(page.getByText("You've completed: Detailed scan")).toBeVisible();
  await button("Continue").click();
  await expect(page.getByText("✅ Completed (2)")).toBeVisible();

  await page.getByRole("tab", { name: "Resources" }).click();
  await button(/^Smart Prescription Scanner/).click();
  const { file_data } = await post(page, `${backend.url}/api/files/pdf`, prescription);
  await choosePdf(page, file_data);
  await expect(page.getByText("💊 Medications Added (2)")).toBeVisible();
  await expect(page.getByText(/Brufen 400 mg: .*unborn baby/)).toBeVisible();
  await button("Done").click();

  await page.getByRole("tab", { name: "Checklist" }).click();
  await button(/Next visit to Dr. Meera Krishnan/).click();
  await button("👩‍⚕️ Find & Book Doctor").click();
  await expect(page.getByText("Showing Gynecology doctors near you")).toBeVisible();
});
