/*
 * Walks the app with key presses instead of clicks and checks after the steps where the focus
 * stands, because a screen reader speaks from there. The first test follows the focus to another
 * page and back, the second follows it through the steps inside single pages. The last one shrinks
 * the window and compares widths instead.
 */
import { expect, test } from "./journey";
import { openCase } from "./people";

test("who hears the app is told of each page, and comes back to where they were", async ({
  page,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByRole("heading", { name: patient.user.name, level: 1 })).toBeFocused();
  const profile = page.getByRole("tab", { name: "My Profile" });
  // `press` focuses the element itself before it sends the key, so the test does not depend on the
  // order of the Tab key.
  await profile.press("Space");
  await expect(page.getByRole("heading", { name: "My Zidezu Profile", level: 1 })).toBeFocused();
  await page.getByRole("tab", { name: "Info" }).press("Space");
  const other = page.getByRole("radio", { name: "Other" }).first();
  await other.press("Space");
  await expect(other).toBeChecked();
  await page.goBack();
  // After going back, the focus has to stand on the tab that was pressed, not at the top of the
  // page.
  await expect(profile).toBeFocused();
});

test("who hears the app is led to each new step of a page", async ({ page, backend, patient }) => {
  const press = (name: string | RegExp) => page.getByRole("button", { name }).first().press("Enter");
  // Without a `level` a heading of any rank counts, and a string matches as a part of the name.
  const onTitle = (name: string | RegExp) => expect(page.getByRole("heading", { name })).toBeFocused();
  const caseId = await openCase(page, backend, patient, { reason: "Heavy bleeding" });
  await page.goto(`/main/case-status/${caseId}`);
  await page.getByRole("radio").first().press("Space");
  await press("Next →");
  // Here a group takes the focus, not a heading. Its name must hold the question and, after it,
  // the instruction, so that both are read out together.
  await expect(
    page.getByRole("group", { name: /is the person awake\? .*push hard and fast/i }),
  ).toBeFocused();

  await page.goto("/main/at-home-care/nursing");
  await press(/^Wound Dressing/);
  await onTitle("Book Nursing");
  await page.goto("/main/hospital-appointment");
  await press("Continue");
  await onTitle("Select Hospital");
  await page.goto("/main/lab-booking");
  await press(/^Search Lab/);
  await expect(page.getByLabel("Lab name")).toBeFocused();
  await press("Back");
  // Going back one step inside a page must move the focus as well, to the title of the step that
  // is shown again.
  await onTitle("How would you like to find a lab?");
  await page.goto("/main/at-home-care/ai-teleconsultation");
  await press(/^Follow-up Visit/);
  await onTitle("Past Visits");
  await page.goto("/main/lab-report-analyzer");
  await press("History");
  await onTitle("Lab Report Analyzer: History");
  await page.goto("/main/health-questionnaire");
  for (const [label, value] of [
    ["Age", "50"],
    ["Height", "170"],
    ["Weight", "70"],
  ] as const)
    await page.getByLabel(label).first().fill(value);
  await press("Next →");
  await onTitle(/Lifestyle Habits/);
});

test("on a page magnified to 200 % no page is wider than the window, and the SOS button comes first", async ({
  page,
  patient: _,
}) => {
  // At 200 % a page has half the CSS pixels to lay itself out in: a window of 390 by 844 becomes
  // 195 by 422.
  await page.setViewportSize({ width: 195, height: 422 });
  await page.goto("/main/home");
  // A ratio of 1 asks for the whole button, and the check does not scroll to reach it.
  await expect(page.getByRole("button", { name: /^Emergency SOS/ })).toBeInViewport({ ratio: 1 });
  for (const path of ["home", "profile", "emergency-contacts", "subscriptions"]) {
    await page.goto(`/main/${path}`);
    await expect(page.getByRole("heading", { level: 1 }).first()).toBeVisible();
    // `scrollWidth` counts content that sticks out sideways too: one child 210 pixels wide makes
    // its scrolling parent report 210, which is more than 195.
    const widest = await page.evaluate(() =>
      Math.max(
        ...[...document.querySelectorAll("*")]
          .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
          .map((element) => element.scrollWidth),
      ),
    );
    expect(widest).toBeLessThanOrEqual(195);
  }
});
