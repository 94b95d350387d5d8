/*
 * Works through two tasks of a company: loading a list of employees from a CSV file, and counting
 * down a stock of first-aid goods faster than the backend answers. Both do so on a company that
 * the helpers have set up first.
 */
import { foundCompany, runCompany } from "./company";
import { expect, test } from "./journey";

const list = ["Full Name,Mobile,Dept", "आशा राव,98765 43210,Design", "Ravi,12345,", ",,Weaving"].join("\n");

test("a list of employees is looked over, sent, and skips whom the company has", async ({
  page,
  backend,
  patient,
}) => {
  await foundCompany(page, backend, patient);
  await page.goto("/main/corporate/employees");
  const upload = async () => {
    const choosing = page.waitForEvent("filechooser");
    await page.getByRole("button", { name: "Bulk" }).click();
    await (await choosing).setFiles({ name: "people.csv", mimeType: "text/csv", buffer: Buffer.from(list) });
    await expect(page.getByText("Line 3: Invalid phone number")).toBeVisible();
    await expect(page.getByText("Line 4: Neither a name nor a phone number")).toBeVisible();
    await page.getByRole("button", { name: "Upload 1 Employees" }).click();
  };
  await upload();
  await expect(page.getByText("1 employees added successfully!")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByText("आशा राव")).toBeVisible();
  // The same file again: its one good row is now known to the company.
  await upload();
  await expect(page.getByText("1 duplicates skipped.")).toBeVisible();
});

test("fast taps in the first-aid kit all count", async ({ page, backend, patient }) => {
  await runCompany(page, backend, patient);
  // Each request waits 300 ms, so the five taps come while earlier ones are still on their way.
  await page.route("**/api/corporate/first-aid/*", async (route) => {
    await new Promise((wait) => setTimeout(wait, 300));
    await route.continue();
  });
  await page.goto("/main/corporate/first-aid");
  const less = page.getByRole("button", { name: "Sterile Gauze Pads, less" });
  for (let tap = 0; tap < 5; tap++) await less.click();
  await page.waitForTimeout(1000);
  // The reload drops what the page had counted by itself. A lost tap would show as a number above
  // 25.
  await page.reload();
  await expect(page.getByRole("group", { name: "Sterile Gauze Pads" })).toContainText("25");
});
