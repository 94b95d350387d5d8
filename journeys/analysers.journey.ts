import { photoOf } from "@/backend/papers/photoOf";
import { expect, test } from "./journey";

test("a photographed lab report is explained, found again, and begins a talk about it", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/lab-report-analyzer");
  await page.getByLabel("Report Name").fill("Annual Blood Work");
  const report = await photoOf([
    "Patient Name: Asha Rao",
    "Haemoglobin 9.8 g/dL 12.0 - 15.0",
    "Potassium 4.2 mmol/L 3.5 - 5.1",
  ]);
  const chooser = page.waitForEvent("filechooser");
  await button("From Gallery").click();
  await (await chooser).setFiles({ name: "report.jpg", mimeType: "image/jpeg", buffer: report });
  await expect(page.getByText("Analyzing Your Report...")).toBeVisible();
  await button(/Haemoglobin.*9\.8 g\/dL.*Low/).click();
  await expect(page.getByText(/This is anaemia/)).toBeVisible();

  await button("History").click();
  await button(/Annual Blood Work.*2 values • 1 flagged/).click();
  await button("Discuss with Dr. Zivanta").click();
  await expect(page).toHaveURL(/\/main\/dr-zivanta\?initialMessage=I%20just%20got%20my%20lab%20report/);
});
