/*
 * Journeys around the home page: the ways back to it, an SOS from start to cancellation, recent
 * screens, suggestions, the daily question and a very long inbox. For the ways back, `markHome`
 * writes an attribute on the live SOS button and `expectSameHome` looks for it afterwards. The
 * mark therefore has to be set first, and nothing between the two may load the document again. The
 * inbox journey writes its messages straight into the backend's database file.
 */
import { join } from "node:path";
import type { Page } from "@playwright/test";
import Database from "libsql";
import { expect, test } from "./journey";
import { signIn } from "./people";

const sosButton = (page: Page) => page.getByRole("button", { name: /^Emergency SOS/ });

/** Marks the home on screen, so that another one in its place would be noticed. */
const markHome = (page: Page) =>
  sosButton(page).evaluate((button) => button.setAttribute("data-home", "first"));
/**
 * The mark exists in the DOM alone, so a home that was built anew would lack it. The count goes by
 * the tag `button`, because `getByRole` passes over hidden elements and would miss a second home
 * kept out of sight.
 */
const expectSameHome = async (page: Page) => {
  await expect(page.locator("[data-home=first]")).toBeVisible();
  await expect(page.locator("button", { hasText: "Emergency SOS" })).toHaveCount(1);
};

test("there is one home, whatever leads back to it", async ({ page, patient }) => {
  await page.goto("/main/home");
  await expect(page.getByText(patient.user.name!)).toBeVisible();
  await markHome(page);

  await page.getByRole("tab", { name: "Home" }).click();
  await expectSameHome(page);

  await page.getByRole("button", { name: /^Elder Care/ }).click();
  await expect(page).toHaveURL(/elder-care/);
  await page.goBack();
  await expectSameHome(page);

  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByRole("button", { name: "Home", exact: true }).click();
  await expectSameHome(page);

  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByRole("button", { name: "How It Works" }).click();
  // A locator is looked up anew at each use, so this one still works after `goBack` has returned
  // to the page it stands on.
  const toProfile = page.getByRole("button", { name: "Complete Your Profile" });
  await toProfile.click();
  await page.goBack();
  await toProfile.click();
  await page.getByRole("tab", { name: "Home" }).click();
  await expectSameHome(page);
});

test("a patient signs in, raises an SOS, and comes back to the same home, which leads to the case", async ({
  page,
  backend,
}) => {
  // The account and its phone number come from here, but the login form is then filled in all the
  // same, so that home is reached by logging in and not by its address.
  const { phone } = await signIn(page, backend);
  await page.goto("/");
  await page.getByLabel("Phone Number").fill(phone);
  await page.getByRole("button", { name: "Send OTP" }).click();
  // Waiting for this message makes sure that a code has been sent before `codeFor` asks the
  // backend for it.
  await expect(page.getByText(`OTP sent to +91 ${phone}`)).toBeVisible();
  await page.getByLabel("Enter OTP").fill(backend.codeFor(phone));
  await page.keyboard.press("Enter");
  await expect(page).toHaveURL(/\/main\/home$/);
  await expect(sosButton(page)).toContainText("Tap for immediate help");
  await markHome(page);

  await sosButton(page).click();
  await page.getByRole("button", { name: "Cancel" }).click();
  await expectSameHome(page);

  await sosButton(page).click();
  await page.getByRole("button", { name: /^Myself/ }).click();
  await page.getByRole("button", { name: "Other" }).click();
  await page.getByRole("button", { name: "Confirm SOS" }).click();
  await page
    .getByRole("alertdialog", { name: /Contacts Notified/ })
    .getByText("OK")
    .click();
  await page.getByRole("button", { name: "Back" }).click();
  await expectSameHome(page);
  await expect(page.getByText(/^Status: /)).toBeVisible();

  // The marked button now stands for the open case: pressing it shows that case instead of
  // starting another SOS. Once the case is cancelled, it reads as it did at the start.
  await expect(sosButton(page)).toContainText("Tap to view active case");
  await sosButton(page).click();
  await page.getByRole("button", { name: "Cancel Emergency" }).click();
  await page.getByRole("alertdialog").getByText("Yes, Cancel").click();
  await page.getByRole("alertdialog", { name: "Cancelled" }).getByText("OK").click();
  await expectSameHome(page);
  await expect(sosButton(page)).toContainText("Tap for immediate help");
});

test("a screen opened from home is offered again", async ({ page, patient: _ }) => {
  await page.goto("/main/home");
  await page.getByRole("button", { name: "Medications" }).click();
  await expect(page).toHaveURL(/\/main\/medications$/);
  await page.goBack();
  await expect(page.getByText("Recently Visited")).toBeVisible();

  // The list has to outlast a reload, so keeping it in the page's memory would not be enough.
  await page.reload();
  await expect(page.getByText("Recently Visited")).toBeVisible();
  await expect(page.getByRole("button", { name: "Medications" })).toBeVisible();
});

test("a suggestion opens wherever it is tapped but on its cross", async ({ page, patient: _ }) => {
  await page.goto("/main/home");
  const suggestion = page.getByText("Add your family history");
  // The tap lands on the small `+10` and not on the title. Several suggestions may carry that
  // text, hence `first()`, and the check is just that home was left.
  await page.getByText("+10", { exact: true }).first().click();
  await expect(page).not.toHaveURL(/home$/);
  await page.goBack();
  await expect(suggestion).toBeVisible();
  await page.getByRole("button", { name: "Dismiss: Add your family history" }).click();
  await expect(suggestion).toBeHidden();
});

test("the daily question leaves the SOS button free", async ({ page, patient: _ }) => {
  // Storage belongs to an origin, so this relies on the sign-in having left the page on the app's
  // own. It comes before `goto` so that home finds the key gone when it loads.
  await page.evaluate(() => localStorage.removeItem("last_daily_checkin"));
  await page.goto("/main/home");
  await expect(page.getByText("How are you feeling today?")).toBeVisible();
  // A ratio of 1 asks for the whole button. The click then fails if something lies over it, since
  // Playwright checks which element would receive the pointer.
  await expect(sosButton(page)).toBeInViewport({ ratio: 1 });
  await sosButton(page).click();
  await expect(page.getByText("Who needs emergency help?")).toBeVisible();
  await expect(page.getByText("How are you feeling today?")).toBeHidden();
});

test("the daily question is asked once; a bad day leads to the assistant with it", async ({
  page,
  patient: _,
}) => {
  await page.evaluate(() => localStorage.removeItem("last_daily_checkin"));
  await page.goto("/main/home");
  await page.getByRole("button", { name: "Not Great" }).click();
  await expect(page).toHaveURL(/\/main\/dr-zivanta\?initialMessage=/);
  expect(new URL(page.url()).searchParams.get("initialMessage")).toBe("I'm feeling not great today 😟");

  // The clock is replaced before home loads, so that the page's timers obey it. Running it five
  // seconds on brings up whatever was due to appear after a short delay; without that, the check
  // for a hidden question could pass too early.
  await page.clock.install();
  await page.goto("/main/home");
  await expect(sosButton(page)).toBeVisible();
  await page.clock.runFor(5000);
  await expect(page.getByText("How are you feeling today?")).toBeHidden();
});

test("an inbox of years opens at once, and is drawn as far as it is read", async ({
  page,
  backend,
  patient,
}) => {
  const db = new Database(join(backend.dataDir, "yorva.sqlite"));
  const add = db.prepare("INSERT INTO inbox (id, owner, at, data) VALUES (?, ?, ?, ?)");
  const message = "Your booking is confirmed.";
  for (let i = 1; i <= 1000; i++) {
    const data = JSON.stringify({ title: `Notice ${i}`, message, notification_type: "info" });
    // The ids begin with the user's id because the backend is shared by the tests of a worker.
    // Each notice is an hour older than the one before: Notice 1 is one hour old, Notice 1000
    // about 41 days.
    add.run(`${patient.userId}-${i}`, patient.userId, Date.now() - i * 3_600_000, data);
  }
  db.close();

  await page.goto("/main/notifications");
  // Without `exact`, Notice 1 would also match Notice 10 and Notice 100.
  await expect(page.getByText("Notice 1", { exact: true })).toBeVisible();
  await expect(page.getByText(message)).toHaveCount(20);
  await page.mouse.move(200, 400);
  // The wheel turns whatever is under the mouse, hence the move before. One turn reaches the end
  // of what is drawn so far, after which more is added, so it is repeated until the last notice is
  // in view.
  await expect(async () => {
    await page.mouse.wheel(0, 1e6);
    await expect(page.getByText("Notice 1000", { exact: true })).toBeInViewport({ timeout: 500 });
  }).toPass();
  // Even at the end, fewer than 60 of the 1000 messages are in the DOM, so those scrolled past
  // must have been taken out again.
  expect(await page.getByText(message).count()).toBeLessThan(60);
});
