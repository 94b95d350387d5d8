/*
 * Journeys through signing up and signing in: new and known numbers, wrong and guessed codes, a
 * company's administrator, a slow first load, and pages opened without a sign-in. The codes are
 * read from the backend, so one has to be requested for a number before it can be entered. Where a
 * known person is needed, `signIn` supplies the account and the login form is then gone through
 * again.
 */
import { expect, test } from "./journey";
import { enterCode, enterPhone, newPhone, signIn, verify } from "./people";

test("a new number signs up and is at home", async ({ page, backend }) => {
  const phone = newPhone();
  await verify(page, backend, phone);
  await page.getByRole("button", { name: /Individual User/ }).click();

  await page.getByLabel("Full Name").fill("Asha Rao");
  await page.getByRole("radio", { name: "Female" }).click();
  // The date is typed freely and read with the day first: 11 Aug 92 becomes 11/08/1992.
  await page.getByLabel("Date of Birth").fill("11 Aug 92");
  const bloodGroup = page.getByRole("radio", { name: "B+", exact: true });
  await bloodGroup.click();
  await expect(bloodGroup).toBeChecked();
  await expect(page.getByText("Parsed: 11/08/1992")).toBeVisible();
  // As a phone does with a page that was left for a while.
  await page.reload();

  const terms = page.getByRole("checkbox", { name: /Terms of Service/ });
  // The link lies inside the checkbox, so opening the terms must not count as accepting them. The
  // name must still be there afterwards, although the page was reloaded and then left.
  await terms.getByRole("link").click();
  await expect(page).toHaveURL(/terms-of-service$/);
  await page.goBack();
  await expect(page.getByLabel("Full Name")).toHaveValue("Asha Rao");
  await expect(terms).not.toBeChecked();
  // The click goes near the corner, since one in the middle could land on the link and open the
  // terms instead.
  await terms.click({ position: { x: 10, y: 20 } });

  await page.getByRole("button", { name: "Complete Sign Up" }).click();
  await expect(page.getByText("Please accept the Privacy Policy to continue")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await page.getByRole("checkbox", { name: /Privacy Policy/ }).click({ position: { x: 10, y: 20 } });
  await page.getByRole("button", { name: "Complete Sign Up" }).click();

  await expect(page).toHaveURL(/\/main\/home$/);
  await expect(page.getByText("Asha Rao")).toBeVisible();
});

test("who comes for the first time can begin before the app has arrived", async ({ page, backend }) => {
  const phone = newPhone();
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // The app's script is held back until `arrive` is called, so the page has to manage with what
  // came before it.
  await page.route(/\/app-/, async (route) => {
    await arrival;
    await route.continue();
  });
  // By default `goto` waits for the load event, which the held script could delay without end;
  // `commit` returns as soon as the response has begun.
  await page.goto("/", { waitUntil: "commit" });
  await page.getByLabel("Phone Number").fill(phone);
  // The smallest of the scripts keeps what is pressed.
  await expect(async () => {
    await page.getByRole("button", { name: "Send OTP" }).click();
    await expect(page.locator("button[aria-busy=true]")).toBeVisible({ timeout: 500 });
  }).toPass();
  arrive();
  await expect(page.getByText(`OTP sent to +91 ${phone}`)).toBeVisible();
  // However many presses it took, one message was sent.
  expect(backend.messagesTo(phone)).toHaveLength(1);

  // Whoever comes back with the code to a page that is loaded again is not asked for the number before that.
  await page.route(/\/app-/, () => {});
  // The new handler neither continues nor aborts, so the script stays pending for good. Playwright
  // tries the latest route first, so the earlier one no longer gets the request.
  await page.reload({ waitUntil: "commit" });
  await expect(page.getByText("In an emergency, call 112")).toBeVisible();
  await expect(page.getByLabel("Phone Number")).toBeHidden();
});

test("a known number signs in, and a wrong code leaves it alone", async ({ page, backend }) => {
  const { phone } = await signIn(page, backend);
  await enterPhone(page, phone);
  const code = backend.codeFor(phone);
  // Should the real code happen to be 000000, another is entered, so that this one is certainly
  // wrong.
  await enterCode(page, code === "000000" ? "111111" : "000000");
  await expect(page.getByText("This code is not right. Please check it and try again.")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();

  await expect(page.getByText(`OTP sent to +91 ${phone}`)).toBeVisible();
  // The first code still works after one wrong try.
  await enterCode(page, code);
  await expect(page).toHaveURL(/\/main\/home$/);
});

test("who is bothered by somebody guessing their codes comes in with two of them", async ({
  page,
  backend,
  request,
}) => {
  const { phone } = await signIn(page, backend);
  await enterPhone(page, phone);
  const code = backend.codeFor(phone);
  // The guesses are sent past the page, as from another device. After ten of them even the right
  // code is turned down and a new one is sent.
  for (let guess = 0; guess < 10; guess++)
    await request.post(`${backend.url}/api/auth/verify-otp`, { data: { phone, otp: "guess" } });

  await enterCode(page, code);
  await expect(page.getByText(/we have sent another one/)).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  // The code is asked for again here, because the one kept in `code` is no longer accepted.
  await enterCode(page, backend.codeFor(phone));
  await expect(page).toHaveURL(/\/main\/home$/);
});

test("a sign-in for this run outlives a reload, and ends when the backend ends it", async ({
  page,
  backend,
}) => {
  const { phone, user } = await signIn(page, backend);
  await enterPhone(page, phone);
  await page.getByRole("checkbox", { name: "Keep me logged in" }).click();
  await enterCode(page, backend.codeFor(phone));
  const name = page.getByText(user.name!).first();
  await expect(name).toBeVisible();
  await page.reload();
  await expect(name).toBeVisible();

  // `page.request` shares its cookies with the page, so this ends the page's own session. The page
  // is not told and finds out when it loads again.
  await page.request.post("/api/auth/logout");
  await page.reload();
  await expect(page.getByText("Please sign in again")).toBeVisible();
  await expect(page.getByLabel("Phone Number")).toBeVisible();
});

test("a company's administrator registers it and later chooses to go there", async ({ page, backend }) => {
  const phone = newPhone();
  await verify(page, backend, phone);
  await page.getByRole("button", { name: /Corporate Admin/ }).click();
  await page.getByLabel("Your Name").fill("Ravi Menon");
  await page.getByLabel("Company Name").fill("Menon Textiles");
  await page.getByRole("button", { name: "Create Corporate Account" }).click();
  await expect(page).toHaveURL(/\/main\/corporate\/dashboard$/);

  // The same number is verified a second time. It is known by now, so a choice of where to go
  // appears in place of the sign-up.
  await verify(page, backend, phone);
  await expect(page.getByText("Welcome, Ravi Menon!")).toBeVisible();
  await expect(page.getByText("Menon Textiles")).toBeVisible();
  await page.getByRole("button", { name: /Corporate Dashboard/ }).click();
  await expect(page).toHaveURL(/\/main\/corporate\/dashboard$/);
});

test("without a sign-in, home still calls for help, and what is about a person leads to the login", async ({
  page,
}) => {
  // Neither `patient` nor `signIn` is used in this test, so the page starts out signed out.
  await page.goto("/main/rewards");
  await page.getByRole("button", { name: "Go to Login" }).click();
  await expect(page.getByPlaceholder("Enter 10-digit number")).toBeVisible();
  await page.goto("/main/home");
  await expect(page.getByRole("button", { name: /^Emergency SOS/ })).toBeVisible();
  await page.getByRole("button", { name: /You are not logged in/ }).click();
  await expect(page.getByPlaceholder("Enter 10-digit number")).toBeVisible();
  await page.goto("/main/ambulance-services");
  await page.getByRole("tab", { name: "Non-Emergency" }).click();
  await page.getByRole("button", { name: /^Wheelchair Transport/ }).click();
  await page.getByRole("button", { name: "Go to Login" }).click();
  await expect(page.getByPlaceholder("Enter 10-digit number")).toBeVisible();
});
