import { expect, test } from "./journey";

test("who hears the app is told of each page, and comes back to where they were", async ({
  page,
  patient,
}) => {
  await page.goto("/main/home");
  await expect(page.getByRole("heading", { name: patient.user.name, level: 1 })).toBeFocused();
  const profile = page.getByRole("tab", { name: "My Profile" });
  await profile.press("Space");
  await expect(page.getByRole("heading", { name: "My Zidezu Profile", level: 1 })).toBeFocused();
  await page.getByRole("tab", { name: "Info" }).press("Space");
  const other = page.getByRole("radio", { name: "Other" }).first();
  await other.press("Space");
  await expect(other).toBeChecked();
  await page.goBack();
  await expect(profile).toBeFocused();
});

test("on a page magnified to 200 % no page is wider than the window, and the SOS button comes first", async ({
  page,
  patient: _,
}) => {
  await page.setViewportSize({ width: 195, height: 422 });
  await page.goto("/main/home");
  await expect(page.getByRole("button", { name: /^Emergency SOS/ })).toBeInViewport({ ratio: 1 });
  for (const path of ["home", "profile", "emergency-contacts", "subscriptions"]) {
    await page.goto(`/main/${path}`);
    await expect(page.getByRole("heading", { level: 1 }).first()).toBeVisible();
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
