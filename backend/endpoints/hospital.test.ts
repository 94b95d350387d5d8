import { hour } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

const stayOf = async ({ id, get }: Person) =>
  (await get(`/api/hospital-mgmt/patient/${id}/active-admission`)).body;

test("an emergency that reached a hospital becomes a stay there, until the discharge", async () => {
  const patient = await backend.signIn("9800000031");
  const helper = await backend.signIn("9800000032");
  const emergency = (reason: string) => ({
    type: "emergency_ambulance",
    location: { latitude: 28.62, longitude: 77.21 },
    priority: "CRITICAL",
    reason,
  });
  const call = async (person: typeof patient, reason: string, more = {}) =>
    person.post("/api/customer/emergency/create", { customerId: person.id, ...emergency(reason), ...more });
  await call(patient, "Chest Pain & Breathlessness");
  await call(helper, "Accident", { patientInfo: { forSomeoneElse: true, patientName: "Ravi" } });
  expect(await stayOf(patient)).toEqual({ success: true, has_active_admission: false });

  backend.pass(hour);
  await backend.restart();
  const stay = await stayOf(patient);
  expect(stay).toMatchObject({
    note: expect.stringContaining("example"),
    admission: {
      case_type: "emergency",
      status: "in_treatment",
      chief_complaint: "Chest Pain & Breathlessness",
    },
    doctors: [
      { role: "Primary Doctor", specialization: "Cardiologist" },
      { specialization: "General Physician" },
    ],
  });
  const times = stay.recent_updates.map(({ time }: { time: string }) => time);
  expect(times).toEqual([...times].sort().reverse());
  expect((await stayOf(helper)).has_active_admission).toBe(false);

  backend.pass(30 * hour);
  expect((await stayOf(patient)).has_active_admission).toBe(false);
});

const request = (patient: Person, changes = {}) => ({
  customerId: patient.id,
  appointmentType: "opd",
  department: "cardiology",
  reason: "Follow-up",
  preferredDate: "2030-02-01",
  preferredTime: "10:00",
  originalAmount: 1,
  finalAmount: 1,
  ...changes,
});

test("a hospital gives tokens by day and department, charges its own fee, and refuses what it cannot read", async () => {
  const asha = await backend.signIn("9800000033");
  const ravi = await backend.signIn("9800000034");
  const [{ _id: hospitalId }] = (await asha.get("/api/hospital/all")).body;
  const book = (person: Person, changes = {}) =>
    person.post("/api/appointments/create", request(person, { hospitalId, ...changes }));
  const tokens = [await book(asha), await book(ravi), await book(ravi, { department: "ent" })];
  expect(tokens.map(({ body }) => body.tokenNumber)).toEqual([1, 2, 1]);
  expect((await asha.get(`/api/patient/${asha.id}/all-bookings`)).body.doctorBookings).toMatchObject([
    { specialty: "Cardiology", date: "2030-02-01", timeSlot: "10:00 AM", consultationFee: 500 },
  ]);
  const award = { userId: asha.id, amountSpent: 9999, bookingType: "hospital", description: "" };
  const earn = async () =>
    (await asha.post("/api/rewards/earn", { ...award, bookingId: tokens[0]!.body.appointment.id })).body;
  expect([(await earn()).newBalance, (await earn()).newBalance]).toEqual([500, 500]);

  for (const [wrong, status] of [
    [{ preferredDate: "soon" }, 400],
    [{ preferredTime: "25:99" }, 400],
    [{ finalAmount: -1 }, 400],
    [{ department: "magic" }, 400],
    [{ customerId: ravi.id }, 403],
    [{ hospitalId: "1" }, 404],
  ] as const) {
    const refused = await book(asha, wrong);
    expect([wrong, refused.status, refused.body.detail]).toEqual([wrong, status, expect.any(String)]);
  }
});

test("an emergency appointment is for now: the hospital expects the patient, and then they are there", async () => {
  const patient = await backend.signIn("9800000035");
  const [{ _id: hospitalId }] = (await patient.get("/api/hospital/all")).body;
  const typedBefore = { preferredDate: "soon", preferredTime: "" };
  const emergency = {
    hospitalId,
    appointmentType: "emergency",
    department: "cardiology",
    reason: "Deep cut",
  };
  const booked = await patient.post(
    "/api/appointments/create",
    request(patient, { ...emergency, ...typedBefore }),
  );
  // The emergency desk's, not the 45 minutes of those who have an appointment.
  expect(booked.body.estimatedWaitTime).toBe(10);
  expect((await stayOf(patient)).admission).toMatchObject({ status: "pending", chief_complaint: "Deep cut" });
  backend.pass(hour);
  expect((await stayOf(patient)).admission.status).toBe("in_treatment");
});

test("who names no day is expected on the next one on which they can be seen", async () => {
  let now = Date.parse("2027-03-02T15:00+05:30");
  const patient = await (await startTestBackend({ now: () => now })).signIn("9800000036");
  const [{ _id: hospitalId }] = (await patient.get("/api/hospital/all")).body;
  const dayFor = async (preferredTime: string) => {
    const visit = request(patient, { hospitalId, preferredDate: "", preferredTime });
    return (await patient.post("/api/appointments/create", visit)).body.appointment.date;
  };
  expect([await dayFor("16:00"), await dayFor("10:00")]).toEqual(["2027-03-02", "2027-03-03"]);
  const { doctorBookings } = (await patient.get(`/api/patient/${patient.id}/all-bookings`)).body;
  expect(doctorBookings).toMatchObject([
    { date: "2027-03-03", timeSlot: "10:00 AM" },
    { date: "2027-03-02", timeSlot: "4:00 PM" },
  ]);
  expect(await dayFor("")).toBe("2027-03-02");
  now += 4 * hour;
  expect(await dayFor("")).toBe("2027-03-03");

  const refusalOf = async (changes: object) =>
    (await patient.post("/api/appointments/create", request(patient, { hospitalId, ...changes }))).body
      .detail;
  expect(await refusalOf({ preferredDate: "2027-03-02", preferredTime: "" })).toContain("too late");
  expect(await refusalOf({ preferredDate: "2027-03-03", preferredTime: "22:00" })).toContain("from 06:00");
});
