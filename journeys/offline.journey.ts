import { expect, test } from "./journey";

test.use({ serviceWorkers: "allow" });

test("once open a while, the app opens every screen without a network", async ({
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
