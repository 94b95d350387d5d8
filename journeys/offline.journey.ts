import { expect, test } from "./journey";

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
});

test("an old answer of the backend is never served", async ({ page, context, patient }) => {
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
  await page.reload();
  expect(await answer()).toBe(200);
  await context.setOffline(true);
  expect(await answer()).toBe("no answer");
});
