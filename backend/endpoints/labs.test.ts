import type { BrowsedLab, Lab, LabBooking, RecommendedLab } from "@/domain/lab";
import { day, hour, minute } from "../clock";
import { aboutReport } from "../knowledge/labReports/about";
import { labCatalogue } from "../knowledge/labTests/catalogue";
import { readPaper } from "../papers";
import { labById, rateCardOf } from "../places/labs";
import { labs } from "../seeds/labs";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;

beforeAll(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9811100011");
});

/** Collects at home for ₹100, but makes no X-rays there. */
const lab = labById("lab-parakhdeep-labs")!;
const card = rateCardOf(lab);
const [cbc, lipid] = ["cbc", "lipid"].map((id) => card.find(({ testId }) => testId === id)!);
const asTest = ({ testId, testName, price }: (typeof card)[number]) => ({ testId, testName, price });

const bookingOf = (changes = {}) => ({
  userId: asha.id,
  labId: lab.id,
  labSelectionMethod: "lab_search",
  collectionType: "home_collection",
  patientName: "Asha Rao",
  patientAge: 34,
  patientGender: "Female",
  patientPhone: asha.phone,
  patientType: "self",
  collectionAddress: "12 Connaught Place",
  scheduledDate: new Date(Date.now() + 2 * day).toISOString().slice(0, 10),
  scheduledTimeSlot: "08:00-10:00",
  // What the request says of prices counts for nothing.
  tests: [cbc, lipid].map((entry) => ({ ...asTest(entry!), price: 1 })),
  whatsappConsent: false,
  whatsappNumber: null,
  digitalReportConsent: true,
  termsAccepted: true,
  pointsRedeemed: 0,
  pointsDiscount: 0,
  originalAmount: 2,
  finalAmount: 2,
  ...changes,
});
const book = (changes = {}, headers = {}) =>
  asha.post("/api/labs/booking/create", bookingOf(changes), headers);
const listed = async (): Promise<LabBooking[]> =>
  (await asha.get(`/api/labs/booking/user/${asha.id}`)).body.bookings;

test("rate cards call a test by the name it has in the catalogue", () => {
  const { home_tests, center_tests } = labCatalogue();
  const items = [home_tests, center_tests].flatMap((group) => Object.values(group).flat());
  const names = new Map(items.map(({ id, name }) => [id, name]));
  for (const { testId, testName } of card) expect([testId, testName]).toEqual([testId, names.get(testId)]);
});

test("who goes on to book finds only laboratories that take bookings, and the best of them first", async () => {
  const at = "lat=28.6139&lng=77.209";
  const found = async <T extends { id: string }>(address: string, { cookie } = asha): Promise<T[]> =>
    (await backend.call(cookie, "GET", address)).body.labs;
  const nobody = { ...asha, cookie: "" };
  const recommended = await found<RecommendedLab>(`/api/labs/ai-recommended/anonymous?${at}`, nobody);
  const near = await found<Lab>(`/api/labs/search/nearby?${at}&radius_km=25`);
  const browsed = await found<BrowsedLab>(`/api/patient/labs/browse?${at}&radius_km=50`);
  const typed = await found<Lab>(`/api/labs/search/autocomplete?query=parakhdeep&${at}`);
  for (const { id } of [...recommended, ...near, ...browsed, ...typed])
    expect(labs.find((each) => each.id === id)).toMatchObject({ isVerified: true });
  expect(recommended.length).toBeGreaterThan(2);
  expect(near.length).toBeGreaterThan(recommended.length);
  const scores = recommended.map(({ aiScore }) => aiScore);
  expect(scores).toEqual([...scores].sort((a, b) => b - a));
  expect(recommended.every(({ reasons }) => reasons.length > 1)).toBe(true);
  // Nobody is told how far it is from a place where they may not be.
  const [first] = await found<RecommendedLab>("/api/labs/ai-recommended/anonymous", nobody);
  expect(`${first!.reasons} ${first!.distance}`).not.toMatch(/\d km/);
});

test("a booking costs what the laboratory asks, and moves on to a report that opens without a session", async () => {
  const total = [cbc, lipid].reduce((sum, entry) => sum + (entry!.discountedPrice ?? entry!.price), 100);
  const key = { "Idempotency-Key": "once" };
  const { booking } = (await book({}, key)).body;
  // Sent again, because the first answer was lost on the way.
  expect((await book({}, key)).body.booking.id).toBe(booking.id);
  expect((await book()).body.detail).toContain("You have booked this already");
  expect(booking).toMatchObject({ totalAmount: total, homeCollectionFee: 100, pointsDiscount: 0 });
  const points = { bookingType: "lab", bookingId: booking.bookingNumber };
  expect((await asha.post("/api/rewards/earn", points)).body.pointsEarned).toBe(total);

  const { notifications } = (await asha.get(`/api/notifications/user/${asha.id}`)).body;
  expect(notifications[0].message).toMatch(
    /^For Asha Rao: Parakhdeep Labs, .*Eat nothing for 10 hours before/,
  );

  const statuses: string[] = [];
  for (const wait of [0, 5 * minute, 3 * day, 2 * day]) {
    backend.pass(wait);
    const [{ status, reportUrl }, ...others] = (await listed()) as [LabBooking];
    statuses.push(status);
    expect(others).toEqual([]);
    expect(!!reportUrl).toBe(status === "completed");
  }
  expect(statuses).toEqual(["pending", "confirmed", expect.any(String), "completed"]);

  const address = (await listed())[0]!.reportUrl!;
  const opened = await backend.call("", "GET", address);
  expect(opened.reply.headers["content-type"]).toBe("application/pdf");
  const [page, ...more] = await readPaper(opened.reply.rawPayload, "asha");
  expect(page).toMatch(/No laboratory has measured.*Haemoglobin +g\/dL +12 - 15.5/s);
  expect(more).toEqual([]);
  expect(aboutReport(page!)).toEqual({ error: expect.stringContaining("example") });

  const other = await backend.signIn("9811100012");
  expect((await other.get(address.replace(/pass=.*/, "pass=x"))).status).toBe(404);
  backend.pass(3 * hour);
  expect((await backend.call("", "GET", address)).status).toBe(403);
});

test("a report is among the records only when its owner puts it there, once, and as an example", async () => {
  const meera = await backend.signIn("9811100013");
  const recordsOf = async () => (await meera.get(`/api/health/records/${meera.id}`)).body.records;
  // The clock has moved on before.
  const scheduledDate = new Date(Date.now() + 9 * day).toISOString().slice(0, 10);
  const order = bookingOf({ userId: meera.id, scheduledDate });
  const { booking } = (await meera.post("/api/labs/booking/create", order)).body;
  const add = (person = meera) => person.post(`/api/labs/booking/${booking.id}/add-to-records`);
  const shown = async () => (await meera.get(`/api/labs/booking/user/${meera.id}`)).body.bookings[0];

  expect((await add()).status).toBe(404);
  backend.pass(9 * day);
  expect((await add(asha)).status).toBe(404);
  expect(await shown()).toMatchObject({ status: "completed", isInRecords: false });
  expect(await recordsOf()).toEqual([]);

  // Two presses at once, and one more.
  const answers = [...(await Promise.all([add(), add()])), await add()];
  for (const { body } of answers) expect(body.booking.isInRecords).toBe(true);
  const [record, ...others] = await recordsOf();
  expect(others).toEqual([]);
  expect(record).toMatchObject({
    documentName: expect.stringMatching(/^Example/),
    aiAnalysis: { summary: expect.stringMatching(/no laboratory has measured/) },
  });
  const file = await meera.get(`/api/health/records/${record._id}/file?user_id=${meera.id}`);
  expect(await readPaper(Buffer.from(file.body.file_data, "base64"), "asha")).toEqual([
    expect.stringMatching(/No laboratory has measured/),
  ]);

  await meera.remove(`/api/health/records/${record._id}?user_id=${meera.id}`);
  expect(await shown()).toMatchObject({ isInRecords: false });
});

test.each([
  ["a day that is none", { scheduledDate: "soon" }, "date"],
  ["a negative amount", { finalAmount: -5 }, "below ₹0"],
  ["a family member of somebody else", { dependentId: "64f000000000000000000001" }, "family member"],
  ["a home collection without an address", { collectionAddress: " " }, "address"],
  [
    "a home in another city",
    { scheduledDate: "2099-01-01", collectionAddress: "5 Linking Road, Mumbai 400050" },
    "sends nobody to Mumbai",
  ],
  ["an X-ray at home", { tests: [asTest(card.find(({ testId }) => testId === "xray-chest")!)] }, "X-Ray"],
  ["a test that the laboratory lacks", { tests: [{ testId: "x", testName: "Aura", price: 1 }] }, "Aura"],
  ["a laboratory that takes no bookings", { labId: "lab-yamunadeep-diagnostics" }, "no bookings"],
  ["more points than there are", { scheduledDate: "2099-01-01", pointsRedeemed: 90_000 }, "points"],
])("%s is refused with a reason, and nothing is booked", async (_, changes, reason) => {
  const before = await listed();
  const { status, body } = await book(changes);
  expect(status).toBeGreaterThanOrEqual(400);
  expect(body.detail).toContain(reason);
  expect((await listed()).length).toBe(before.length);
});

test("one test from the directory stands in the same list", async () => {
  const { body } = await asha.post("/api/labs/book-test", {
    userId: asha.id,
    patientName: "Patient",
    labId: lab.id,
    labName: "Another name",
    tests: [asTest(cbc!)],
    collectionType: "center_visit",
    scheduledDate: "2031-03-05",
    scheduledTimeSlot: "7:00 AM - 8:00 AM",
    totalAmount: 1,
  });
  expect(body.booking).toMatchObject({
    labName: lab.name,
    collectionType: "center_visit",
    scheduledTimeSlot: "7:00 AM - 8:00 AM",
    totalAmount: cbc!.discountedPrice ?? cbc!.price,
  });
  expect((await listed())[0]).toEqual(body.booking);
});
