import type { AtHomeBookingRequest } from "@/domain/atHome";
import { minute } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let now: number;

beforeEach(async () => {
  now = Date.parse("2027-01-01T09:00+05:30");
  backend = await startTestBackend({ now: () => now });
  asha = await backend.signIn("9800000001");
});

const nursing: AtHomeBookingRequest = {
  serviceType: "nursing",
  careLevel: "Wound Dressing",
  patientName: "Kamala Rao",
  patientPhone: "98000 00001",
  patientAge: 71,
  patientGender: "Female",
  address: "12 Connaught Place",
  preferredDate: "02/01/2027",
  preferredTime: "Morning (6 AM)",
  isRecurring: false,
  recurringFrequency: null,
  recurringEndDate: null,
  notes: "Patient Condition: ulcer on the left foot",
};
const book = async (changes: Partial<AtHomeBookingRequest> = {}) =>
  (await asha.post("/api/at-home-care/book", { ...nursing, ...changes })).body.booking.bookingId as string;
const listed = async () => (await asha.get(`/api/at-home-care/bookings/${asha.id}`)).body.bookings;
const change = (id: string, how: string, body: object, person = asha) =>
  person.put(`/api/at-home-care/booking/${id}/${how}`, body);

test("a booked nurse is confirmed, comes and has been there; what comes again and again goes on", async () => {
  const id = await book();
  await book({ isRecurring: true, recurringFrequency: "daily" });
  await book({ serviceType: "advanced-care", preferredTime: "To be scheduled" });
  const statuses = async () => (await listed()).map(({ status }: { status: string }) => status).reverse();
  expect((await listed())[2]).toMatchObject({ bookingId: id, patientName: "Kamala Rao", status: "PENDING" });
  now += 2 * minute;
  expect(await statuses()).toEqual(["CONFIRMED", "CONFIRMED", "CONFIRMED"]);
  now = Date.parse("2027-01-02T06:30+05:30");
  expect(await statuses()).toEqual(["IN_PROGRESS", "CONFIRMED", "CONFIRMED"]);
  expect((await change(id, "cancel", { reason: "" })).status).toBe(409);
  now = Date.parse("2027-01-02T07:30+05:30");
  expect(await statuses()).toEqual(["COMPLETED", "CONFIRMED", "CONFIRMED"]);
});

test("what comes for some days comes as many when it is moved", async () => {
  const id = await book({ isRecurring: true, recurringFrequency: "daily", recurringEndDate: "5/1/2027" });
  await change(id, "reschedule", { preferredDate: "11/1/2027", preferredTime: "Evening" });
  now = Date.parse("2027-01-13T09:00+05:30");
  const asked = { user_id: asha.id, message: "When is my appointment?" };
  const { body } = await asha.post("/api/dr-zivanta/chat", asked);
  expect(JSON.stringify(body)).toContain("Nursing at home, daily");
});

test("a booking is moved and cancelled by whom it belongs to alone", async () => {
  const id = await book();
  const stranger = await backend.signIn("9800000002");
  const later = { preferredDate: "5/1/2027", preferredTime: "Evening" };
  expect((await change(id, "reschedule", later, stranger)).status).toBe(404);
  expect((await change(id, "cancel", { reason: "" }, stranger)).status).toBe(404);
  expect((await change(id, "reschedule", later)).status).toBeLessThan(300);
  expect(await listed()).toMatchObject([{ ...later, status: "PENDING" }]);
  expect((await change(id, "cancel", { reason: "Cancelled by user" })).status).toBeLessThan(300);
  expect(await listed()).toMatchObject([{ status: "CANCELLED" }]);
});

test.each([
  ["a day that is none", { preferredDate: "30/02/2027" }, "does not exist"],
  ["a day that has passed", { preferredDate: "31/12/2026" }, "too late"],
  ["hours that have passed today", { preferredDate: "1/1/2027" }, "too late"],
  ["no time", { preferredTime: "soon" }, "choose a time"],
  ["a name of blanks", { patientName: "  " }, "name"],
  ["no service", { careLevel: undefined }, "choose a service"],
  ["half a phone number", { patientPhone: "98" }, "ten digits"],
  ["an end before the beginning", { isRecurring: true, recurringEndDate: "1/1/2027" }, "after the first day"],
  // Whoever books lives in Delhi.
  ["a nurse where only other care is offered", { address: "5 Civil Lines, Nagpur 440 001" }, "Nagpur"],
  ["a mother in a city without any care", { address: "7 Zoo Road, Guwahati" }, "Guwahati"],
  ["a mother in a town that nobody here knows", { address: "Gandhi Nagar, Tezpur" }, "pincode"],
  ["her phone's position", { address: "26.185012, 91.745021" }, "Guwahati"],
  ["her address in Hindi", { address: "गांधी नगर, गुवाहाटी ७८१००१" }, "Guwahati"],
  ["an ICU there", { serviceType: "advanced-care", address: "7 Zoo Road, Guwahati" }, "Guwahati"],
] as const)("%s is refused with a reason", async (_, changes, reason) => {
  await asha.put(`/api/customer/profile/${asha.id}`, { basicInfo: { pincode: "110001" } });
  const { status, body } = await asha.post("/api/at-home-care/book", { ...nursing, ...changes });
  expect([status >= 400, body.detail]).toEqual([true, expect.stringContaining(reason)]);
  expect(await listed()).toEqual([]);
});
