import { findDoctors } from "../places/doctors";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let now = Date.parse("2027-01-01T09:00+05:30");
const doctor = findDoctors({ specialty: "Cardiology" })[0]!;

beforeAll(async () => {
  backend = await startTestBackend({ now: () => now });
  asha = await backend.signIn("9800000001");
  await asha.post("/api/customer/create-profile", { phone: asha.phone, fullName: "Asha Rao" });
});

const visit = (changes = {}) => ({
  patientId: asha.id,
  doctorId: doctor.id,
  doctorName: "Dr. Somebody",
  specialty: "General",
  appointmentType: "in-person",
  date: "2027-01-02",
  time: "17:30",
  reason: "Chest feels tight",
  notes: "",
  status: "pending",
  consultationFee: 1,
  amountPaid: 1,
  discountApplied: 0,
  pointsRedeemed: 0,
  ...changes,
});
const book = (changes = {}, headers = {}) => asha.post("/api/appointments/doctor", visit(changes), headers);
const listed = async () => (await asha.get(`/api/patient/${asha.id}/all-bookings`)).body.doctorBookings;

test("a visit is booked once, at the doctor's own fee and under their own name, and moves on in the list", async () => {
  const first = await book({}, { "idempotency-key": "k1" });
  expect((await book({}, { "idempotency-key": "k1" })).body).toEqual(first.body);
  expect(first.body.tokenNumber).toBe(1);
  expect(await listed()).toEqual([
    {
      id: first.body.appointmentId,
      doctorName: doctor.name,
      specialty: "Cardiology",
      status: "confirmed",
      consultationFee: doctor.consultationFee,
      consultationType: "in-person",
      date: "2027-01-02",
      timeSlot: "5:30 PM",
    },
  ]);
  const award = await asha.post("/api/rewards/earn", {
    bookingType: "doctor",
    bookingId: first.body.appointmentId,
  });
  expect(award.body.pointsEarned).toBe(doctor.consultationFee);
  now = Date.parse("2027-01-02T19:00+05:30");
  expect(await listed()).toMatchObject([{ status: "completed" }]);
});

test("a doctor's half hour is one patient's; whoever comes next has the next token", async () => {
  now = Date.parse("2027-01-02T08:00+05:30");
  const ravi = await backend.signIn("9800000002");
  const bookAt = (time: string) => ravi.post("/api/appointments/doctor", visit({ patientId: ravi.id, time }));
  expect((await bookAt("17:30")).body.detail).toMatch(/taken/);
  expect((await bookAt("17:00")).body.tokenNumber).toBe(2);
});

test.each([
  ["no doctor", { doctorId: undefined }, 400],
  ["a day that is none", { date: "2027-02-30" }, 400],
  ["a day on which the doctor sees nobody", { date: "2027-01-03" }, 409],
  ["a time that is none", { time: "25:00" }, 400],
  ["a fee below zero", { consultationFee: -1 }, 400],
  ["another's name on it", { patientId: "64f000000000000000000001" }, 403],
  ["more points than there are", { time: "09:00", pointsRedeemed: 100_000 }, 400],
  ["all that another one has", {}, 409],
])("a booking with %s is refused with a sentence, and not made", async (_, changes, status) => {
  const before = await listed();
  const refused = await book(changes);
  expect([refused.status, typeof refused.body.detail]).toEqual([status, "string"]);
  expect(await listed()).toEqual(before);
});
