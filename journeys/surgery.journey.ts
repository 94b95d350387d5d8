import { expect, test } from "./journey";

test("an operation is looked up, and a surgeon asked for a free consultation", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/elective-surgery");
  await page.getByLabel("Search").fill("hern");
  await button("Hernia").click();
  await button(/^Can a hernia heal/).click();
  await expect(page.getByText(/needs a hospital at once/)).toBeVisible();

  // Who is only an example cannot be booked.
  await page.route("**/api/doctors/search*", (route) => route.abort(), { times: 1 });
  await button("Book Free Consultation").click();
  await expect(page.getByText("These are examples")).toBeVisible();
  await button(/^Call Me Back/)
    .first()
    .click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Try Again" }).click();
  await expect(page.getByText("These are examples")).toBeHidden();

  await page.getByRole("radio", { name: "Top Rated" }).click();
  const offer = button(/^Book FREE Consult with/).first();
  const surgeon = (await offer.getAttribute("aria-label"))!.split(" with ")[1]!;
  await offer.click();
  await button("Book Free Consultation").last().click();
  await expect(page.getByText("Please enter your full name")).toBeVisible();
  await button(/^OK$/).click();
  await page.getByLabel("Full Name").fill("Asha Rao");
  await page.getByLabel("Phone Number").fill("+91 98111 22233");

  // A failure leads to a paid visit, and back to what was typed.
  await page.route("**/api/elective-surgery/book", (route) => route.abort(), { times: 1 });
  await button("Book Free Consultation").last().click();
  await expect(page.getByText(/^The free consultation could not be booked/)).toBeVisible();
  await button(/^OK$/).click();
  await expect(page).toHaveURL(/book-appointment/);
  await page.goBack();
  await offer.click();
  await button("Book Free Consultation").last().click();

  await expect(page.getByText(`Your consultation with ${surgeon} has been scheduled.`)).toBeVisible();
  await expect(page.getByText(/^SUR-/)).toBeVisible();
  await expect(page.getByText(/^Tentative date: \d/)).toBeVisible();
});

test("who has come home gets a recovery plan, and help at once when a day goes badly", async ({
  page,
  patient: _,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await page.goto("/main/post-discharge-care");
  await button("+ Create Recovery Plan").click();
  await page.getByLabel("Discharge Medications").fill("Paracetamol, ");
  await button(/Generate AI/).click();
  await expect(page.getByText("Please enter the condition/surgery name")).toBeVisible();
  await button(/^OK$/).click();
  await page.getByLabel("Condition / Surgery").fill("Hernia repair");
  await button(/Generate AI/).click();
  await expect(page.getByText("Hernia Surgery Recovery")).toBeVisible();
  await page.getByRole("tab", { name: "Meds" }).click();
  await expect(page.getByText("As prescribed by your doctor")).toHaveCount(1);

  await page.getByRole("tab", { name: "Overview" }).click();
  await button(/^Today's Check-in/).click();
  await page.getByRole("radiogroup", { name: "Pain Level" }).getByRole("radio", { name: "8" }).click();
  await page
    .getByRole("checkbox", { name: /call 112 now/ })
    .first()
    .click();
  await expect(button("📞 Call 112")).toBeVisible();
  await page.route("**/api/post-discharge/check-in", (route) => route.abort(), { times: 1 });
  await button("Submit Check-in").click();
  await expect(page.getByText("Failed to submit check-in")).toBeVisible();
  await button(/^OK$/).click();
  await button("Submit Check-in").click();
  await expect(page.getByText(/can be dangerous. Call 112 now/)).toBeVisible();
  await button("Done").click();
  await expect(page.getByText("Today's check-in completed!")).toBeVisible();
});
