import { readdirSync } from "node:fs";
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";
import { openCase, type signIn } from "./people";

type Patient = Awaited<ReturnType<typeof signIn>>;

/** What to put for the bracketed part of a path: an example made through the backend, else any id. */
const examples: Record<string, (page: Page, backend: Backend, patient: Patient) => Promise<string>> = {
  "/main/case-status/[id]": openCase,
};
const anyId = "64f000000000000000000001";

/** Every screen's path, read from the names of the route files. */
export const screens = readdirSync("routes", { recursive: true, encoding: "utf8" })
  .map((file) => file.replaceAll("\\", "/"))
  .filter((file) => /\.tsx$/.test(file) && !/(^|\/)[_+]/.test(file))
  .map(
    (file) =>
      `/${file.replace(/(\.web)?\.tsx$/, "")}`.replace(/\/\([^)]+\)/g, "").replace(/\/index$/, "") || "/",
  )
  .sort();

export const openScreen = async (page: Page, backend: Backend, patient: Patient, path: string) => {
  const id = (await examples[path]?.(page, backend, patient)) ?? anyId;
  await page.goto(path.replace(/\[[^\]]+\]/, id));
  await settle(page);
};

export const settle = async (page: Page) => {
  await page.waitForLoadState("networkidle", { timeout: 5000 }).catch(() => {});
  await page.waitForTimeout(300);
};
