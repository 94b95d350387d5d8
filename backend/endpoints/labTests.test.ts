import { day } from "../clock";
import { labCatalogue } from "../knowledge/labTests/catalogue";
import { photoOf } from "../papers/photoOf";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;

beforeAll(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9811100021");
});

const book = (changes = {}) =>
  asha.post("/api/lab-tests/book", {
    userId: asha.id,
    testType: "home_blood",
    testIds: ["cbc", "package-heart"],
    patientName: "Asha Rao",
    patientAge: 34,
    patientGender: "F",
    address: "12 Connaught Place",
    scheduledDate: "2031-03-05",
    scheduledTime: "08:30",
    ...changes,
  });

test("tests of the catalogue are booked at its prices, and listed apart from those at a laboratory", async () => {
  const { blood_tests, health_packages } = labCatalogue().home_tests;
  const priceOf = (id: string) => [...blood_tests, ...health_packages].find((test) => test.id === id)!.price;
  const total = priceOf("cbc") + priceOf("package-heart");
  const { booking } = (await book()).body;
  expect(booking.totalPrice).toBe(total);
  const { bookings } = (await asha.get(`/api/lab-tests/bookings/${asha.id}`)).body;
  expect(bookings).toEqual([
    {
      _id: booking.bookingNumber,
      bookingNumber: booking.bookingNumber,
      status: "BOOKED",
      selectedTests: [{ name: "Complete Blood Count (CBC)" }, { name: "Heart Care Package" }],
      scheduledDate: "2031-03-05",
      totalPrice: total,
    },
  ]);
  expect((await asha.get(`/api/labs/booking/user/${asha.id}`)).body.bookings).toEqual([]);
  backend.pass(5 * 366 * day);
  const again = await backend.signIn(asha.phone);
  const [done] = (await again.get(`/api/lab-tests/bookings/${asha.id}`)).body.bookings;
  expect(done.status).toBe("COMPLETED");
  asha = again;
});

test.each([
  ["a date that is none", { scheduledDate: "next week" }, "date"],
  ["an age that is none", { patientAge: null }, "age"],
  ["an MRI at home", { testIds: ["cbc", "mri-brain"] }, "MRI"],
  ["a home collection without an address", { address: undefined }, "Address"],
])("%s is refused with a reason", async (_, changes, reason) => {
  const { status, body } = await book(changes);
  expect(status).toBeGreaterThanOrEqual(400);
  expect(body.detail).toContain(reason);
});

test("a prescription gives the tests that are printed on it", async () => {
  const lines = [
    "Dr. Meera Krishnan",
    "Tab Calcium 500 mg",
    "Blood test: HbA1c urgent",
    "X-Ray Chest PA view",
  ];
  const { body } = await asha.post("/api/pathology/analyze-prescription", {
    prescription_image: (await photoOf(lines)).toString("base64"),
  });
  expect(body).toMatchObject({
    success: true,
    message: expect.stringContaining("2 lab tests"),
    recommendedTests: [
      { id: "hba1c", urgency: "urgent", matched_from: "HbA1c" },
      { id: "xray-chest", urgency: "routine" },
    ],
    prescriptionAnalysis: { doctor_name: "Dr. Meera Krishnan" },
  });
});
