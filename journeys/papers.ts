/*
 * Supplies the medical papers that tests upload or photograph. The texts in `papers` are plain
 * data; the backend turns one into a PDF, and `uploadPapers` sends such PDFs to the health records
 * of whoever is signed in on the given page. `handwriting` goes another way and photographs a
 * drawing in the browser, with no backend involved.
 */
import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";

/**
 * Resolved through the package, so it is found wherever that is installed. The file is read once,
 * when this module loads, and goes into the style as base64, so a page needs no request to get its
 * font.
 */
const font = require.resolve("@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf");
/** Begins a page that is photographed: it looks the same whatever fonts are installed. */
export const inOwnFont = `<style>
  @font-face { font-family: own; src: url(data:font/ttf;base64,${readFileSync(font, "base64")}) }
  * { font-family: own }
</style>`;

/** Papers as a family has them. */
export const papers = {
  report: {
    title: "City Diagnostics",
    parts: [
      {
        lines: [
          "Pathology Laboratory",
          "Patient Name: Asha Rao",
          "Age/Gender: 34 Years / Female",
          "Reported: 12-Nov-2026",
        ],
      },
      {
        rows: [
          ["Test", "Result", "Unit", "Reference Range"],
          ["Haemoglobin", "9.8", "g/dL", "12.0 - 15.0"],
          ["Platelet Count", "250000", "/µL", "150000 - 410000"],
          ["Fasting Glucose", "92", "mg/dL", "70 - 100"],
          ["TSH", "6.8", "µIU/mL", "0.4 - 4.2"],
        ],
      },
    ],
  },
  prescription: {
    title: "Amaltara Hospital",
    parts: [
      {
        lines: [
          "Dr. Meera Krishnan, MBBS, DM (Cardiology)",
          "Patient Name: Vikram Singh    Age/Sex: 61 Y / M    Date: 20/12/2026",
          "Diagnosis: High blood pressure",
          "Rx",
          "1. Tab. Telma 40 mg OD after breakfast x 30 days",
          "2. Tab. Ecosprin 75 mg HS after dinner",
          "Tests advised: Lipid Profile, ECG",
          "Review after 4 weeks",
        ],
      },
    ],
  },
  scan: {
    title: "Sunrise Imaging Centre",
    parts: [
      {
        lines: [
          "X-RAY CHEST PA VIEW    Date: 02/10/2026",
          "IMPRESSION:",
          "Normal study. No significant abnormality detected.",
        ],
      },
    ],
  },
};

/** One of them as a PDF. */
export const pdfOf = async (page: Page, backend: Backend, paper: keyof typeof papers) => {
  // Only the title and parts are sent. What comes back is the file as text, in the form that the
  // upload below takes as `documentData`.
  const made = await page.request.post(`${backend.url}/api/files/pdf`, { data: papers[paper] });
  return (await made.json()).file_data as string;
};

/** Puts them among the person's records, each once. */
export async function uploadPapers(page: Page, backend: Backend, ...names: (keyof typeof papers)[]) {
  // One upload ends before the next begins, so the papers arrive in the order they were named, and
  // the first refusal stops the rest.
  for (const name of names) {
    const data = {
      documentType: "auto",
      documentName: `Zidezu Document - ${new Date().toLocaleDateString("en-IN")}`,
      fileType: "pdf",
      documentData: await pdfOf(page, backend, name),
      isPdf: true,
      pageCount: 1,
    };
    // The paper's name is the key, so sending the same paper again carries the same key and can be
    // told from a new document.
    const headers = { "Idempotency-Key": name };
    const url = `${backend.url}/api/health/records/upload-base64`;
    const reply = await page.request.post(url, { data, headers });
    // Playwright does not throw on an error status. Without this line a refused upload would go
    // unnoticed until some later check failed.
    if (!reply.ok()) throw new Error(await reply.text());
  }
}

/** A photo of notes that nobody can read by machine. */
export async function handwriting(page: Page) {
  // Drawn in a page of its own, so the page under test stays where it is. The drawing holds curves
  // and no text, which leaves no letters to recognise. The picture is already in memory when the
  // page closes.
  const paper = await page.context().newPage();
  await paper.setContent(`<svg width="900" height="600" fill="none" stroke="navy" stroke-width="3">
    ${[100, 200, 300, 400].map((y) => `<path d="M50 ${y} q20 -60 40 0 t40 0 t60 -20 t30 30 t70 -40 t50 10 t90 20"/>`)}`);
  const photo = await paper.screenshot();
  await paper.close();
  return photo;
}
