import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { type BrowserContext, chromium, type Page } from "@playwright/test";
import { Backend } from "../journeys/backend";
import { signIn } from "../journeys/people";
import { phone } from "../journeys/phone";
import { openScreen, screens, settle } from "../journeys/screens";
import { findBrowser } from "./browser";
import { buildWebApp } from "./build";

type Patient = Awaited<ReturnType<typeof signIn>>;

/** Screens scroll inside themselves: the window must grow for all of one to be seen. */
const hiddenHeight = (page: Page) =>
  page.evaluate(() =>
    Math.max(
      ...[...document.querySelectorAll("*")]
        .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
        .map((element) => element.scrollHeight - element.clientHeight),
      0,
    ),
  );

const takePictures = async (context: BrowserContext, backend: Backend, patient: Patient, address: string) => {
  const page = await context.newPage();
  const troubles = new Set<string>();
  page.on("pageerror", (error) => troubles.add(error.message));
  page.on("console", (line) => line.type() === "error" && troubles.add(line.text()));
  try {
    await openScreen(page, backend, patient, address);
    const file = join("pictures", address.slice(1).replace(/[[\]]/g, "").replaceAll("/", "-") || "login");
    await page.screenshot({ path: `${file}.png` });

    const hidden = await hiddenHeight(page);
    if (hidden) {
      const { width, height } = phone.viewport!;
      await page.setViewportSize({ width, height: height + hidden });
      await settle(page);
      await page.screenshot({ path: `${file}-whole.png` });
    }
  } catch (error) {
    troubles.add(`No picture: ${(error as Error).message}`);
  } finally {
    await page.close();
  }
  console.log([address, ...troubles].join("\n    "));
};

async function main() {
  const wanted = process.argv.slice(2);
  const chosen = screens.filter((address) => !wanted.length || wanted.some((word) => address.includes(word)));
  if (!chosen.length) throw new Error(`No route has ${wanted.join(" or ")} in its path.`);

  await buildWebApp();
  mkdirSync("pictures", { recursive: true });
  const backend = await Backend.start();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const context = await browser.newContext({ ...phone, baseURL: backend.url, serviceWorkers: "block" });
    const patient = await signIn(await context.newPage(), backend);
    const waiting = [...chosen];
    const photographer = async () => {
      for (let next = waiting.shift(); next; next = waiting.shift())
        await takePictures(context, backend, patient, next);
    };
    await Promise.all([1, 2, 3, 4].map(photographer));
    console.log(`The pictures of ${chosen.length} routes are in pictures/.`);
  } finally {
    await browser.close();
    await backend.stop();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
