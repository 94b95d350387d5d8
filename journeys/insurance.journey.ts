/*
 * One journey that uploads two PDFs made on the spot, a hospital bill that is refused and a policy
 * that is accepted, and then asks a question about the policy. `pdfOf` prints the papers and
 * `choose` hands them to the page.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

/**
 * Prints each line as a paragraph on a second page, so that the page under test stays where it is.
 * The lines are inserted as HTML, and Playwright can print to PDF in Chromium only.
 */
const pdfOf = async (page: Page, ...lines: string[]) => {
  const paper = await page.context().newPage();
  await paper.setContent(lines.map((line) => `<p>${line}</p>`).join(""));
  const buffer = await paper.pdf();
  await paper.close();
  return { name: "paper.pdf", mimeType: "application/pdf", buffer };
};

test("a bill is no policy; a policy is read, kept, and answers questions", async ({ page, patient: _ }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const choose = async (...lines: string[]) => {
    // The wait starts before the click and is awaited after it; started later, it could miss the
    // event.
    const chooser = page.waitForEvent("filechooser");
    await button(/^Upload PDF/).click();
    await (await chooser).setFiles(await pdfOf(page, ...lines));
    await button("Verify & Upload").click();
  };
  await page.goto("/main/insurance-support");
  await button("📷 Upload Document").click();
  await choose("Amaltara Hospital", "Bill for two nights");
  await expect(page.getByText("This does not appear to be a valid insurance policy")).toBeVisible();
  await button("Try Again").click();
  await choose(
    "Health Insurance Policy Schedule",
    "Sum Insured: Rs 5,00,000",
    "Maternity expenses are covered up to Rs 50,000.",
  );
  // The insurer's name is a drawing.
  await page.getByLabel("Insurance Provider").fill("Nilgagan Insurance");
  await button("Continue").click();
  await expect(page.getByText("Document Verified!")).toBeVisible();

  // After a reload the sum and the answer have to come from what was stored.
  await page.reload();
  await expect(page.getByText("₹5,00,000")).toBeVisible();
  await button("Is maternity covered?").click();
  await button("Send").click();
  await expect(page.getByText("Maternity expenses are covered up to Rs 50,000.").last()).toBeVisible();
  await button("📄 View").click();
  await expect(page.getByText("PDF Document Uploaded")).toBeVisible();
});
