import { expect, test } from "./journey";

test("who has no account and no network finds a helpline", async ({ page }) => {
  await page.route("**/api/**", (route) => route.abort());
  await page.goto("/");
  await page.getByRole("link", { name: /Need Immediate Help/ }).click();
  await expect(page.getByRole("button", { name: "📞 Call 112" })).toBeInViewport();
  await page.getByRole("button", { name: "Helplines" }).click();
  await page.getByRole("radio", { name: /Suicide Prevention/ }).click();
  await expect(page.getByRole("heading", { name: /Women Safety/ })).toBeHidden();
  await page.getByRole("button", { name: /Tele-MANAS/ }).click();
  const question = page.getByRole("alertdialog", { name: "Call Tele-MANAS?" });
  await expect(question).toContainText("This will dial 14416");
  await question.getByText("Cancel").click();
  await expect(question).toBeHidden();
});

test("the network breaks on the first visit: a page that is awaited says so, and the helplines are there", async ({
  page,
  context,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/home");
  await expect(button(/^Mental Wellness Hub/)).toBeVisible();
  await context.setOffline(true);
  await button(/^Mental Wellness Hub/).click();
  await expect(page.getByRole("heading", { name: "Waiting for the network" })).toBeVisible();
  await expect(button(/Call 112/)).toBeVisible();

  const fetched = page.waitForResponse(/\/helplines-\w+\.js$/);
  await context.setOffline(false);
  await (await fetched).finished();
  await context.setOffline(true);
  await button(/^Need Immediate Help/).click();
  await expect(button(/Tele-MANAS/).first()).toBeVisible();
});

test("a mood is written down, and who is in danger is led to help at once", async ({ page, patient: _ }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/mental-wellness/mood-tracker");
  await expect(page.getByText("No entries yet")).toBeVisible();
  await button("New entry").click();
  await page.getByRole("checkbox", { name: "Family" }).click();
  await page.getByLabel("Journal (optional)").fill("I do not want to live anymore.");
  await expect(button(/Call 112/)).toBeVisible();
  await button("Save Entry").click();
  await page.getByRole("alertdialog", { name: "Please select your mood" }).getByText("OK").click();
  await page.getByRole("radio", { name: "Very Bad" }).click();

  await page.route("**/api/wellness/mood?*", (route) => route.abort());
  await button("Save Entry").click();
  await page
    .getByRole("alertdialog", { name: "Error" })
    .filter({ hasText: "Failed to save mood entry" })
    .getByText("OK")
    .click();
  await page.unroute("**/api/wellness/mood?*");
  // What was written waits for another try, also when the app was closed.
  await page.reload();
  await button("New entry").click();
  await button("Save Entry").click();
  await page.getByRole("alertdialog", { name: "Mood Logged!" }).getByText("OK").click();
  await expect(page.getByText("1/5")).toBeVisible();

  // What was written still leads to help.
  await expect(button(/Call 14416/)).toBeVisible();
});

test("an exercise is followed step by step, and an article is read whole", async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/mental-wellness/mindfulness");
  await page.getByRole("radio", { name: /Gratitude/ }).click();
  await expect(button(/Belly Breathing/)).toBeHidden();
  await button(/Thank Someone/).click();
  await expect(page.getByText("Step 1 of 4")).toBeVisible();
  for (const _ of [1, 2, 3]) await button("Next").click();
  await button("Finish").click();
  await expect(page.getByText(/^Step/)).toBeHidden();

  await page.goto("/main/mental-wellness/resources");
  await button(/Low for two weeks/).click();
  await expect(page.getByText(/do not stay alone\.$/).last()).toBeVisible();
  await button(/Talk to a helpline/).click();
  await button(/^Women Helpline/).click();
  await expect(page.getByRole("alertdialog", { name: "Call Women Helpline?" })).toBeVisible();
});

test("home leads to experts of one kind, and to a helpline", async ({ page, patient: _ }) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/home");
  await button(/^Mental Wellness Hub/).click();
  await button(/^Psychiatrists/).click();
  await expect(page).toHaveURL(/consultants\?type=psychiatrist$/);
  await expect(page.getByText("Dr. Arshiya Burhanuddin")).toBeVisible();
  await page.goBack();
  await button(/^Need Immediate Help/).click();
  await expect(button(/Tele-MANAS/).first()).toBeVisible();
});
