/*
 * Tests what the service worker and the browser's storage do for the app when the network or the
 * backend's files change. Three tests load a screen, wait for the worker, cut the network and look
 * at what still works, what is remembered and what must not be answered from a store. The last one
 * runs a backend of its own on a copy of the built app, because it rewrites files to act as a
 * newer version.
 */
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { webDir } from "../scripts/build";
import { Backend } from "./backend";
import { expect, test } from "./journey";

// The shared configuration blocks service workers. Without this line `serviceWorker.ready` would
// never settle and the tests here would run into their timeout.
test.use({ serviceWorkers: "allow" });

test("once open a while, the app opens every screen and takes an SOS without a network", async ({
  page,
  context,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  // The worker counts as ready once it holds all files.
  await page.evaluate(() => navigator.serviceWorker.ready);

  await context.setOffline(true);
  await page.reload();
  await expect(page.getByText(patient.user.name!).first()).toBeVisible();
  await page.goto("/main/language-settings");
  await expect(page.getByRole("radio", { name: /Hindi/ })).toBeVisible();

  // No code can come now, and help can be needed all the same.
  await page.goto("/");
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await button(`Continue as ${patient.user.name}`).click();
  await button(/^Emergency SOS/).click();
  await button(/^Myself/).click();
  await button("Accident").click();
  await button("Confirm SOS").click();
  await expect(page.getByText("Your emergency request has been saved")).toBeVisible();

  // Whoever waits for help is not asked how they feel this evening.
  await page.evaluate(() => localStorage.removeItem("last_daily_checkin"));
  // Signing in stored the time of a check-in, which alone would keep the question away. With that
  // entry removed, it is the waiting emergency that has to do it.
  await page.reload();
  await expect(page.getByText("Your emergency request is waiting")).toBeVisible();
  // A check for something hidden passes at once, so the question first gets three seconds in which
  // it could appear.
  await page.waitForTimeout(3000);
  await expect(page.getByText("How are you feeling today?")).toBeHidden();
});

test("what was seen is seen again without a network, and by nobody after the sign-out", async ({
  page,
  context,
  patient: _,
}) => {
  /** What the browser holds of answers, as text. */
  const kept = () =>
    page.evaluate(
      () =>
        new Promise<string>((resolve) => {
          // Call this only after the app has stored something. If the database did not exist,
          // opening it would create one without the "keyval" store, the transaction would throw
          // and the promise would never settle.
          const opening = indexedDB.open("keyval-store");
          opening.onsuccess = () => {
            const reading = opening.result.transaction("keyval").objectStore("keyval").getAll();
            reading.onsuccess = () => resolve(JSON.stringify(reading.result));
          };
        }),
    );
  const balance = page.getByText("Your Points");
  await page.goto("/main/rewards");
  await expect(balance).toBeVisible();
  await page.evaluate(() => navigator.serviceWorker.ready);
  // The answer may be stored a little after it is shown, so this asks again until it is there.
  // Going offline earlier could leave nothing to show after the reload.
  await expect.poll(kept).toContain("referralCode");

  await context.setOffline(true);
  await page.reload();
  await expect(balance).toBeVisible();
  await expect(page.getByText(/This page is from\s+\d\d:\d\d/)).toBeVisible();

  await context.setOffline(false);
  await page.goto("/main/home");
  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByRole("button", { name: "Sign Out" }).click();
  await expect(page.getByPlaceholder("Enter 10-digit number")).toBeVisible();
  // An emptied store reads as an empty list. This is read once and not retried, so the store must
  // be empty by the time the login field shows.
  expect(await kept()).toBe("[]");
});

test("an old answer of the backend is never served", async ({ page, context, patient }) => {
  // Gives the status of a reply, or "no answer" if the fetch itself fails. A stored copy would
  // betray itself offline by a status such as 200.
  const answer = () =>
    page.evaluate(
      (id) =>
        fetch(`/api/customer/profile/${id}`).then(
          (reply) => reply.status,
          () => "no answer",
        ),
      patient.userId,
    );
  await page.goto("/main/home");
  await page.evaluate(() => navigator.serviceWorker.ready);
  // A page loaded before its worker was active may send requests past it. After the reload they go
  // through the worker, which is what this test is about.
  await page.reload();
  expect(await answer()).toBe(200);
  await context.setOffline(true);
  expect(await answer()).toBe("no answer");
});

test("a newer version is fetched while the app is open, and takes over without closing it", async ({
  page,
}) => {
  // A page in use is left alone, and a test that looks into it counts as using it.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, "userActivation", { value: { hasBeenActive: false } }),
  );
  const app = mkdtempSync(join(tmpdir(), "yorva-zidezu-app-"));
  // Compressed copies stay behind because `change` rewrites the plain files only, and the two
  // would then disagree.
  cpSync(webDir, app, { recursive: true, filter: (file) => !/\.(br|gz)$/.test(file) });
  const backend = await Backend.start({ app });
  try {
    await page.goto(backend.url);
    await page.evaluate(() => navigator.serviceWorker.ready);

    // Replaces the first match. A pattern that matches nothing leaves the file as it was without
    // an error, so both patterns must fit what the build writes.
    const change = (file: string, from: RegExp, to: string) =>
      writeFileSync(join(app, file), readFileSync(join(app, file), "utf8").replace(from, to));
    change("index.html", /<title>.*<\/title>/, "<title>Newer</title>");
    // `$1` puts back the text up to the quote, so `index.html",revision:"ab12` becomes
    // `index.html",revision:"newer`. The changed script is how the browser notices a new worker,
    // and the changed revision is how that worker knows to fetch the page again.
    change("worker.js", /(index\.html",revision:")\w+/, "$1newer");
    await page.goto(backend.url);
    // The first visit after the change still shows the old page, which the old worker holds.
    await expect(page).toHaveTitle("Yorva Zidezu");

    // The new worker takes over at no fixed moment, so the whole block is repeated, with a fresh
    // visit each time.
    await expect(async () => {
      await page.goto(backend.url);
      await expect(page).toHaveTitle("Newer", { timeout: 5000 });
    }).toPass();
    await expect(page.getByPlaceholder("Enter 10-digit number")).toBeVisible();
  } finally {
    // The server goes first, as it serves from the folder that is removed next. Both happen after
    // a failed test too.
    await backend.stop();
    rmSync(app, { recursive: true });
  }
});
