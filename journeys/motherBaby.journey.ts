/*
 * Plays mothers who begin journeys on the mother-and-baby screen, from the form to the cards that
 * show the result. The first test goes through a refused form, a failed sending and a good one,
 * then brings in a second person who may look on until the sharing is stopped. The second begins
 * two journeys in a row and checks that a booking starts from the child whose journey is open.
 * Dates are counted back from today, so the expected weeks and months hold on whatever day the
 * tests run.
 */
import { calculateDueDate } from "@/domain/journey";
import { expect, test } from "./journey";
import { post, signIn } from "./people";
import { dayIn } from "./phone";

test("a pregnancy is begun from its stage, and the father follows it for as long as the mother lets him", async ({
  page,
  browser,
  backend,
  patient,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/mom-baby");
  await button(/Pregnancy Journey.*Start Journey/).click();
  await button("Start My Journey 🚀").click();
  await expect(page.getByText("Please enter your Last Menstrual Period date or Due Date")).toBeVisible();
  await button("OK").click();

  // 76 days are 10 weeks and 6 days, so the form says 10 weeks. The card below counts 204 days to
  // go, which makes 280 together with these 76.
  const period = dayIn(-76);
  await page.getByLabel("Last Menstrual Period (LMP)").fill(period);
  await expect(page.getByLabel("Expected Due Date")).toHaveValue(calculateDueDate(period));
  await expect(page.getByText("10 weeks")).toBeVisible();
  await page.getByLabel("OB-GYN Name").fill("Dr. Meera Nair");
  // The first sending has to fail. Once its message is closed, the doctor's name must still stand
  // in the form, and the same button must work without anything being typed again.
  await page.context().setOffline(true);
  await button("Start My Journey 🚀").click();
  await button("OK").click();
  await page.context().setOffline(false);
  await expect(page.getByLabel("OB-GYN Name")).toHaveValue("Dr. Meera Nair");
  await button("Start My Journey 🚀").click();
  await expect(page.getByText("You're currently at Week 10.")).toBeVisible();
  await button("Continue").click();
  await expect(button(/Pregnancy Journey.*Week 10 • 204 days to go/)).toBeVisible();

  // A page made by the browser itself gets its own context, so the father's cookies do not replace
  // the mother's.
  const father = await browser.newPage();
  await signIn(father, backend, { fullName: "Vikram Rao", gender: "Male" });
  await post(father, `${backend.url}/api/mom-baby/link-patient`, {
    target_patient_id: patient.user.patientId,
    relationship: "spouse",
  });
  // `page.request` shares cookies with the mother's page, so it is she who reads the request and
  // approves it, not the father who made it.
  const requests = await page.request.get(`/api/mom-baby/link-requests/${patient.userId}`);
  const [{ link_id }] = (await requests.json()).incoming;
  await post(page, `/api/mom-baby/link-requests/${link_id}/approve`, {});
  await father.goto(`${backend.url}/main/mom-baby`);
  await expect(father.getByRole("button", { name: /Asha Rao.*Week 10/ })).toBeVisible();
  // Her journey comes on top of his own cards and uses none of them up: four can still be started.
  await expect(father.getByRole("button", { name: /Start Journey/ })).toHaveCount(4);

  await button(/Week 10/).click();
  await button("Journey Settings").click();
  await button("Stop sharing with Vikram Rao").click();
  // A plain string would match any part of a name in any case, and so also "Stop sharing with
  // Vikram Rao". The anchored pattern matches the confirming button alone.
  await button(/^Stop Sharing$/).click();
  await expect(page.getByText("Only you see your journeys.")).toBeVisible();
  await father.reload();
  // This waits until the screen is drawn. On a page still empty the next check would pass at once
  // and prove nothing.
  await expect(father.getByText("Your Care Journey")).toBeVisible();
  await expect(father.getByText("Asha Rao")).toBeHidden();
  await father.close();
});

test("a mother of two begins a journey for each child, and books a vaccine for the one she looks at", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/mom-baby");
  // Ages are in days: 1000 days make 32 full months and 100 days make 3, which the cards show
  // below.
  for (const [way, name, age] of [
    [/Baby Development.*Start Journey/, "Aarav", 1000],
    ["Start Another Journey", "Mira", 100],
  ] as const) {
    await button(way).click();
    // Only the first card has said which journey it is to be.
    if (name === "Mira") await button(/^Baby's Journey/).click();
    await page.getByLabel("Baby's Name (Optional)").fill(name);
    await page.getByLabel("Date of Birth").fill(dayIn(-age));
    await button("Start My Journey 🚀").click();
    await button("Continue").click();
  }
  await expect(button(/^Baby Development.*Month 3 • Mira/)).toBeVisible();
  await button(/Month 32 • Aarav/).click();
  await expect(page.getByRole("heading", { name: "Aarav's Journey" })).toBeVisible();
  await page.getByRole("tab", { name: "Resources" }).click();
  await button(/^Vaccination Schedule/).click();
  await button("Book MMR").click();
  // Nobody chose a child in the booking. Aarav is ticked because the way there led through his
  // journey, although Mira's was begun last.
  await expect(page.getByRole("radio", { name: "Aarav" })).toBeChecked();
});
