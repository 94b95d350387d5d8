/*
 * Calls for help the way a person does, and compares the screen with the cases in the backend's
 * database and with the messages it sent. `upToConfirm` walks from home to the last step and
 * `raise` also sends. Around these the tests take away the network, the backend, the session or
 * the position, or open a second page. Most of them end with `casesOf`, because one emergency must
 * leave one case however often it was tapped or sent. Whatever watches or holds a request is set
 * up before the tap that sends it.
 */
import { join } from "node:path";
import type { Page } from "@playwright/test";
import Database from "libsql";
import type { EmergencyRequest } from "@/domain/emergency";
import type { Backend } from "./backend";
import { expect, test } from "./journey";
import { newPhone, openCase, signIn, verify } from "./people";

const CREATE = "**/api/customer/emergency/create";
/**
 * The 24 hexadecimal digits must end the address, so a page merely on its way to a case does not
 * count.
 */
const CASE = /\/main\/case-status\/[0-9a-f]{24}$/;

/** What the backend really has, read beside it. */
const casesOf = (backend: Backend, userId: string) => {
  // Opened anew at each call, so it shows the present state, and read-only, so the test cannot
  // disturb the running backend.
  const db = new Database(join(backend.dataDir, "yorva.sqlite"), { readonly: true });
  const rows = db.prepare("SELECT data FROM cases WHERE owner = ?").all(userId) as { data: string }[];
  db.close();
  return rows.map(({ data }) => JSON.parse(data) as EmergencyRequest);
};

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
/**
 * Only the beginning of the name is fixed: the rest changes between "Tap for immediate help" and
 * "Tap to view active case".
 */
const sosButton = (page: Page) => button(page, /^Emergency SOS/);

/**
 * Stops one tap before sending, so that a test can change the network, the session or another page
 * first. Waiting for `place` also makes sure that the position has been found, or given up, before
 * anybody confirms.
 */
const upToConfirm = async (page: Page, place: string | RegExp = "Using current location") => {
  // Each title is where a screen reader stands.
  const onTitle = (name: string) => expect(page.getByRole("heading", { name })).toBeFocused();
  await page.goto("/main/home");
  await sosButton(page).click();
  await onTitle("Emergency SOS");
  await button(page, /^Myself/).click();
  await onTitle("What happened?");
  await button(page, "Accident").click();
  await onTitle("Confirm Emergency");
  await expect(page.getByText(place)).toBeVisible();
};
/**
 * Without a `place` the default of `upToConfirm` holds. It returns right after the tap, and the
 * caller has to wait for the case.
 */
const raise = async (page: Page, place?: RegExp) => {
  await upToConfirm(page, place);
  await button(page, "Confirm SOS").click();
};

test("four taps open a case, and the relatives hear of it", async ({ page, backend, patient }) => {
  // The wait starts before the SOS, because this request may leave before the case page is
  // checked.
  const enriched = page.waitForRequest("**/enrich");
  await raise(page);
  await expect(page).toHaveURL(CASE);
  await expect(page.getByText("1 emergency contact has been alerted with your location.")).toBeVisible();
  expect((await enriched).postDataJSON().sosData).toMatchObject({
    medicalProfile: { patientName: "Asha Rao", allergies: ["Penicillin"], medicalConditions: ["Asthma"] },
    enhancedLocation: { latitude: 28.6315 },
  });
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
  // The flag `s` lets the dot run across line breaks. The digits after 28.63 are left open.
  expect(backend.messagesTo("9811122233").at(-1)).toMatch(
    /^🆘 EMERGENCY ALERT!\n\nAsha Rao has requested emergency help.*q=28\.63\d*,77\.21/s,
  );
});

test("for someone elsewhere, the typed place counts and not the caller's", async ({
  page,
  backend,
  patient,
}) => {
  await page.goto("/main/home");
  await sosButton(page).click();
  await button(page, /^Someone Else/).click();
  await page.getByLabel("Patient Name").fill("Mira");
  await button(page, /^Different Location/).click();
  await page.getByLabel("Address").fill("Bandra");
  await button(page, /Bandra/)
    .first()
    .click();
  // The chosen suggestion brings the coordinates with it. Going on before they are there could
  // leave the case with the typed words alone.
  await expect(page.getByText("✓ Location coordinates captured")).toBeVisible();
  await page.getByLabel("Landmark").fill("Lake gate");
  await button(page, "Continue").click();
  await button(page, "Fire").click();
  await expect(page.getByText("For: Mira")).toBeVisible();
  await expect(page.getByText("Near: Lake gate")).toBeVisible();

  const enriched = page.waitForRequest("**/enrich");
  await button(page, "Confirm SOS").click();
  await expect(page).toHaveURL(CASE);
  // The caller's medical profile and position belong to the wrong person here, so the device is
  // all that may be sent along.
  expect(Object.keys((await enriched).postDataJSON().sosData)).toEqual(["deviceInfo"]);
  const [opened] = casesOf(backend, patient.userId);
  expect(opened!.reason).toMatch(/^Fire - for someone else \(Mira\) at .*Bandra.*, near Lake gate$/);
  // One digit means a difference below 0.05: 19.01 or 19.09 would pass, and the caller's own 28.63
  // would not.
  expect(opened!.location.latitude).toBeCloseTo(19.05, 1);
});

test("offline, it is saved, survives a closed app, and is sent once when the network is back", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await upToConfirm(page);
  // The network goes only now, because the steps before it have to load.
  await context.setOffline(true);
  // The app must have noticed the loss before the tap, or this would test a request that fails on
  // its way.
  await expect(page.getByText("No internet connection")).toBeVisible();
  await button(page, "Confirm SOS").click();
  await expect(page.getByText("📴 No Internet Connection")).toBeVisible();
  await page.getByRole("alertdialog").getByRole("button", { name: "Cancel" }).click();
  await sosButton(page).click();
  await expect(page.getByText("Your last request is saved")).toBeVisible();
  // Closed while still offline, so this page cannot send the request once the network returns.
  // Only what was saved on the device can.
  await page.close();

  await context.setOffline(false);
  const next = await context.newPage();
  // Nobody taps anything here: opening the app has to be enough to send what was saved.
  await next.goto("/");
  await expect(next.getByText("Emergency Request Sent")).toBeVisible();
  await button(next, "View Case").click();
  await expect(next).toHaveURL(CASE);
  const cases = casesOf(backend, patient.userId);
  // Comparing the whole list proves both that there is one case and that its reason is marked as
  // late.
  expect(cases.map(({ reason }) => reason)).toEqual(["[DELAYED] Accident"]);
});

test("an app that arrives slowly opens with an SOS waiting, also one of an older version, and sends it once", async ({
  page,
  backend,
  patient: { phone, userId },
}) => {
  // Put together by hand, in the form in which an older app left it. It carries the id of the
  // signed-in person, so it is theirs to send.
  const waiting = {
    customerId: userId,
    customerPhone: phone,
    type: "emergency_ambulance",
    location: { latitude: 28.6315, longitude: 77.2167 },
    priority: "CRITICAL",
    reason: "Accident",
    id: "sos_1",
    userId,
    timestamp: Date.now(),
    status: "pending",
    retryCount: 0,
  };
  // The storage belongs to the app's address and outlasts the `goto` below, so the app finds the
  // entry at its start. The key holds a list, even for one SOS.
  await page.evaluate((sos) => localStorage.setItem("@yorva_pending_sos", JSON.stringify([sos])), waiting);
  const device = await page.context().newCDPSession(page);
  // The processor runs four times slower. With 200,000 bytes a second, a megabyte of the app takes
  // about five seconds to arrive.
  await device.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await device.send("Network.enable");
  const line = { latency: 50, downloadThroughput: 200_000, uploadThroughput: 200_000 };
  await device.send("Network.emulateNetworkConditions", { offline: false, ...line });
  await page.goto("/main/home");
  await expect(page.getByText("Emergency Request Sent")).toBeVisible();
  await button(page, "View Case").click();
  await expect(page).toHaveURL(CASE);
  expect(casesOf(backend, userId).map(({ reason }) => reason)).toEqual(["[DELAYED] Accident"]);
});

test("an SOS that waits stands on home, and taken back there it brings nobody", async ({ page, patient }) => {
  // The app may take up to 30 seconds to give up, and more steps follow, so the test gets more
  // time.
  test.setTimeout(120_000);
  // It arrives each time, and no answer comes back.
  await page.route(CREATE, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await raise(page);
  await page
    .getByRole("alertdialog", { name: "Connection Error" })
    .getByText("OK")
    .click({ timeout: 30_000 });
  await expect(page.getByText("Your emergency request is waiting")).toBeVisible();
  await button(page, "Take It Back").click();
  // The card and the dialog have a button of the same name. The second one confirms.
  await page.getByRole("alertdialog").getByRole("button", { name: "Take It Back" }).click();
  await expect(page.getByText("Your emergency request is waiting")).toBeHidden();
  // The backend did get the request, though the app had no answer. Taking it back must therefore
  // end the case there too, and an empty answer says that none is active. It is polled because the
  // screen may be ahead of the backend.
  await expect
    .poll(async () => (await page.request.get(`/api/customer/active-case/${patient.userId}`)).text())
    .toBe("");
});

test("a chosen ambulance is called without a network too, and the relatives hear of it", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await page.goto("/main/ambulance-services");
  await button(page, /Advanced Life Support/).click();
  await button(page, "Other").click();
  await expect(page.getByText("Using current location")).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText("No internet connection")).toBeVisible();
  // Closes the dialog with "Cancel" and so leads back to the last step, where the SOS can be
  // confirmed again.
  const confirm = async () => {
    await button(page, "Confirm SOS").click();
    await page.getByRole("alertdialog").getByRole("button", { name: "Cancel" }).click();
  };
  await confirm();
  // Confirmed twice while offline, it must still become one case when the network returns.
  await confirm();
  await context.setOffline(false);
  await button(page, "View Case").click();
  await expect(page).toHaveURL(CASE);
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
  // The id in the message is compared with the one in the address, so the relatives were told of
  // this very case.
  expect(backend.messagesTo("9811122233").at(-1)).toContain(`Case ID: ${page.url().split("/").at(-1)}`);
});

test("where help is on its way already, another ambulance comes only for somebody else", async ({
  page,
  backend,
  patient,
}) => {
  const caseId = await openCase(page, backend, patient);
  await page.goto("/main/home");
  await expect(page.getByText("Tap to view active case")).toBeVisible();
  await button(page, /^Ambulance/).click();
  await button(page, /Basic Life Support/).click();
  // The person's own case is offered first. Nothing new is ordered by choosing a vehicle.
  await button(page, "View Case").click();
  await expect(page).toHaveURL(new RegExp(caseId));
  await page.goBack();
  await button(page, /Basic Life Support/).click();
  await button(page, "Call Another Ambulance").click();
  // Only this answer leads on to the question for the reason, as for a first call.
  await expect(page.getByText("Select the emergency reason to dispatch Basic Life Support")).toBeVisible();
});

test("the backend dies between request and answer: one case, and it opens", async ({
  page,
  backend,
  patient,
}) => {
  // The order matters: `fetch` lets the backend store the case, then it dies, and only then does
  // the app lose its answer. With `times: 1` the next try goes through to the restarted backend,
  // which must know the emergency again instead of opening a second case.
  await page.route(
    CREATE,
    async (route) => {
      await route.fetch();
      await backend.kill();
      await route.abort();
      await backend.start();
    },
    { times: 1 },
  );
  await raise(page);
  await expect(page).toHaveURL(CASE, { timeout: 20_000 });
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
});

test("the network breaks after the answer: the person knows that help is coming, and sees it later", async ({
  page,
  backend,
  patient,
}) => {
  // The script of the case page is named after its route, and the brackets may come encoded as %5B
  // and %5D. Blocking it lets the SOS succeed while the page that should show it cannot load.
  const screen = /\/(\[|%5B)id(\]|%5D)-\w+\.js$/;
  await page.route(screen, (route) => route.abort());
  await raise(page);
  await expect(page.getByText("Your emergency request has been sent. Help is on the way!")).toBeVisible();
  // The same pattern object lifts the block, and "View Case" can then load the page without a new
  // request for help.
  await page.unroute(screen);
  await button(page, "View Case").click();
  await expect(page.getByText("CRITICAL EMERGENCY")).toBeVisible();
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
});

test("a page that stood at the last step when help was called from another one asks first", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await upToConfirm(page);
  // A second page in the same context shares the session and the storage, as a second tab does.
  const other = await context.newPage();
  // Both pages have to stand at the last step before one of them sends. Later, home would already
  // offer the active case.
  await upToConfirm(other);
  await raise(page);
  await expect(page).toHaveURL(CASE);
  await other.bringToFront();
  await expect(other.getByText("Tap to view active case")).toBeVisible();
  // This tap must bring a question, not a second case.
  await button(other, "Confirm SOS").click();
  await button(other, "View Case").click();
  await expect(other).toHaveURL(CASE);
  await expect(other.getByRole("heading", { name: "Status Progress" })).toBeVisible();
  // The sheet of the last step must not stay open over the case it led to.
  await expect(other.getByRole("dialog")).toBeHidden();
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
});

test("a nervous thumb sends nothing by accident, and nothing twice", async ({ page, backend, patient }) => {
  await page.goto("/main/home");
  // The place is measured once and tapped with the bare mouse, which does not check what lies
  // there. The later taps thus fall on whatever the first one has opened, and none of them may
  // choose an answer.
  const { x, y, width, height } = (await sosButton(page).boundingBox())!;
  for (let tap = 0; tap < 4; tap++) await page.mouse.click(x + width / 2, y + height / 2);
  await expect(page.getByText("Who needs emergency help?")).toBeVisible();

  await button(page, /^Myself/).click();
  // Measured beforehand, because the button is gone after the double tap. The third tap falls
  // where it stood, on the last step.
  const other = (await button(page, "Other").boundingBox())!;
  await button(page, "Other").dblclick();
  await page.mouse.click(other.x + 50, other.y + 50);
  await expect(page.getByRole("heading", { name: "Confirm Emergency" })).toBeVisible();
  expect(casesOf(backend, patient.userId)).toHaveLength(0);

  // Both clicks happen in one go inside the page, before it can draw again. A button that is
  // disabled by the next drawing would come too late to stop the second.
  await button(page, "Confirm SOS").evaluate((confirm: HTMLElement) => {
    confirm.click();
    confirm.click();
  });
  await expect(page).toHaveURL(CASE);
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
});

test("without a position the SOS is sent all the same, and says so", async ({
  page,
  context,
  backend,
  patient,
}) => {
  // Without the permission the browser gives no position.
  await context.clearPermissions();
  await page.goto("/main/home");
  await sosButton(page).click();
  await button(page, /^Myself/).click();
  await button(page, "Accident").click();
  await expect(page.getByText(/Your location is not known/)).toBeVisible();
  await button(page, "Confirm SOS").click();
  await expect(page).toHaveURL(CASE);
  // The full stop matters: the sentence with "with your location" would not match, and nobody may
  // be told that a place was sent.
  await expect(page.getByText("1 emergency contact has been alerted.")).toBeVisible();
  expect(casesOf(backend, patient.userId)).toHaveLength(1);
  expect(backend.messagesTo("9811122233").at(-1)).not.toContain("Location");
});

test("a place that nobody knows is not shown as one, and 112 stays at hand until it is known", async ({
  page,
  context,
  patient: _,
}) => {
  await context.clearPermissions();
  // The usual text about the current location does not appear here, so `raise` gets the one to
  // wait for.
  await raise(page, /Your location is not known/);
  await expect(page).toHaveURL(CASE);
  await expect(button(page, /Call 112 and say where you are/)).toBeInViewport();
  await expect(page.getByText("Emergency Location")).toBeHidden();
  // These digits begin 28.6139, the latitude that another test sends with `known: false`. Such
  // coordinates must not be shown as a place.
  await expect(page.getByText("28.61")).toBeHidden();
  await expect(button(page, /Share My Location/)).toBeHidden();

  // The permission comes while the case page is open. The position must be picked up there,
  // without a reload, and the call to 112 goes once it is known.
  await context.grantPermissions(["geolocation"]);
  await expect(page.getByText("Emergency Location")).toBeVisible();
  await expect(button(page, /Call 112 and say where you are/)).toBeHidden({ timeout: 30_000 });
});

test("who may not or cannot share a position chooses a place, and help comes there", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await context.clearPermissions();
  // The case has coordinates but says that they are not known, so its page must ask for a place.
  const caseId = await openCase(page, backend, patient, {
    location: { latitude: 28.6139, longitude: 77.209, known: false },
  });
  await page.goto(`/main/case-status/${caseId}`);
  await page.getByLabel("Where are you?").fill("karol bagh");
  await button(page, /^Karol Bagh/).click();
  await button(page, "Send Help Here").click();
  await expect(page.getByText(/is rushing to your location/).first()).toBeVisible();
  await expect(page.getByLabel("Where are you?")).toBeHidden();
  // Read back from the backend, since the screen alone would not prove that the chosen place
  // arrived there.
  const { location } = await (await page.request.get(`/api/cases/${caseId}`)).json();
  expect(location.address).toContain("Karol Bagh");
});

test("who stands where the map begins is found there", async ({ page, context, backend, patient: _ }) => {
  // The same coordinates as in the case above that says `known: false`, but measured this time.
  // They must be shown and sent on, so the numbers alone cannot decide whether a place is known.
  await context.setGeolocation({ latitude: 28.6139, longitude: 77.209 });
  await raise(page);
  await expect(page).toHaveURL(CASE);
  await expect(page.getByText("28.6139, 77.2090")).toBeVisible();
  await expect(page.getByText("1 emergency contact has been alerted with your location.")).toBeVisible();
  expect(backend.messagesTo("9811122233").at(-1)).toContain("q=28.6139,77.209");
});

// `known` says whether the device still holds the person's data, `isNew` whether they sign in with
// a number that has no account.
for (const [who, known, isNew] of [
  ["whose session has ended", true, false],
  ["who has not signed in", false, false],
  ["who has no account yet", false, true],
] as const)
  test(`somebody ${who} is told so at once, and help comes when they sign in`, async ({
    page,
    context,
    backend,
    patient,
  }) => {
    const leave = () => context.clearCookies();
    // Somebody unknown starts without storage and cookies. Somebody known walks to the last step
    // signed in and loses the session just before the tap.
    if (!known) {
      await page.evaluate(() => localStorage.clear());
      await leave();
    }
    await upToConfirm(page);
    await leave();
    await button(page, "Confirm SOS").click();
    const told = page.getByRole("alertdialog", { name: "Please Sign In" });
    await expect(told.getByRole("button", { name: "Call 112" })).toBeVisible();
    await told.getByRole("button", { name: "Sign In" }).click();
    // Signing in is all that is done here: the SOS has to be sent by itself afterwards.
    await verify(page, backend, isNew ? newPhone() : patient.phone);
    await expect(page.getByText("Emergency Request Sent")).toBeVisible();
    // A new number gets an account of its own, so the cases of `patient` would say nothing about
    // it.
    if (!isNew) expect(casesOf(backend, patient.userId)).toHaveLength(1);
  });

test("a tab that was open when somebody else signed in calls help for them", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await upToConfirm(page);
  // Both pages share one set of cookies, so this sign-in replaces the session under the first
  // page, which still stands at its last step.
  const other = await signIn(await context.newPage(), backend, { fullName: "Bala Iyer" });
  await button(page, "Confirm SOS").click();
  await expect(page).toHaveURL(CASE);
  // No case for the first person and one for the second: the session at the moment of the tap
  // decides.
  expect([patient, other].map(({ userId }) => casesOf(backend, userId).length)).toEqual([0, 1]);
});

test("without a network, an emergency of hours ago does not take the place of a new one", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await openCase(page, backend, patient);
  // The clock is replaced before the page loads, so that the app's timers and times follow it from
  // the start.
  await page.clock.install();
  await page.goto("/main/home");
  // The app must have learned of the case before the network goes, or there would be nothing old
  // to remember.
  await expect(sosButton(page)).toContainText("Tap to view active case");
  await context.setOffline(true);
  // Five hours pass offline, so the app cannot ask whether the case still runs. The button must
  // then start a new emergency.
  await page.clock.fastForward("05:00:00");
  await sosButton(page).click();
  await expect(page.getByText("Who needs emergency help?")).toBeVisible();
});

test("a case that nobody has confirmed for a while is not called active beside a button for a new one", async ({
  page,
  context,
  backend,
  patient,
}) => {
  await openCase(page, backend, patient);
  await page.clock.install();
  await page.goto("/main/home");
  // Found by the case number, so the same card is meant before and after its label changes.
  const card = button(page, /EMG-/);
  await expect(card).toContainText("ACTIVE");
  await context.setOffline(true);
  // After eleven minutes without an answer from the backend, the SOS button offers new help, and
  // the card must not contradict it.
  await page.clock.fastForward("00:11:00");
  await expect(sosButton(page)).toContainText("Tap for immediate help");
  await expect(card).toContainText("LAST KNOWN");
});
