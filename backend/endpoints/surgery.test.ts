import { startTestBackend, type TestBackend } from "../testing";

let now = 0;
const at = (moment: string) => {
  now = Date.parse(`${moment}+05:30`);
};
let backend: TestBackend;
beforeAll(async () => {
  at("2027-01-01T10:00");
  backend = await startTestBackend({ now: () => now });
});

const hernia = {
  surgery_type: "General Surgeon",
  surgery_name: "Hernia",
  patient_name: "Asha Rao",
  patient_phone: "9811122233",
  patient_city: "",
  booking_for_self: true,
};

const surgeon = async () =>
  (await backend.call("", "GET", "/api/doctors/search?limit=50&specialty=General%20Surgeon")).body.doctors[0];

test("a surgery goes from the consultation to a recovery plan that waits until it is written", async () => {
  const { id, get, post } = await backend.signIn("9800000041");
  const { id: doctor_id, name: doctor_name } = await surgeon();
  const { body: booked } = await post("/api/elective-surgery/book", { user_id: id, doctor_id, ...hernia });
  const journey = async () => {
    const { booking, timeline } = (await get(`/api/elective-surgery/booking/${booked.booking_id}`)).body;
    expect(booking).toMatchObject({ doctor_name, preferred_date: "8 Jan 2027" });
    return timeline.map(({ status }: { status: string }) => status).join(" ");
  };
  const hub = async () => (await get(`/api/elective-surgery/care-hub-status/${id}`)).body;

  expect(await journey()).toBe("completed upcoming upcoming upcoming upcoming");
  const { notifications } = (await get(`/api/notifications/user/${id}`)).body;
  expect(notifications[0].data.screen).toContain(booked.booking_id);

  at("2027-01-03T10:00");
  expect(await journey()).toBe("completed in_progress upcoming upcoming upcoming");
  expect(await hub()).toEqual({ has_active_admission: false, needs_recovery_plan: false });

  at("2027-01-08T13:00");
  expect(await journey()).toBe("completed completed completed in_progress upcoming");
  expect(await hub()).toMatchObject({
    has_active_admission: true,
    admitted_surgery: { id: booked.booking_id, surgery_name: "Hernia", doctor_name, status: "in_treatment" },
  });
  const stay = (await get(`/api/hospital-mgmt/patient/${id}/active-admission`)).body;
  expect(stay.admission).toMatchObject({ case_type: "elective_surgery", chief_complaint: "Hernia" });

  at("2027-01-10T10:00");
  expect(await journey()).toBe("completed completed completed completed completed");
  expect(await hub()).toMatchObject({
    has_active_admission: false,
    pending_recovery: { surgery_name: "Hernia" },
  });
  await post("/api/post-discharge/generate-plan", {
    user_id: id,
    condition: "Hernia",
    hospital_name: null,
    diagnosis: null,
    medications: [],
    follow_up_instructions: null,
  });
  expect((await hub()).needs_recovery_plan).toBe(false);
});

test("guests book too, and nobody else finds what somebody has booked", async () => {
  const { id, get, post } = await backend.signIn("9800000042");
  const { id: doctor_id } = await surgeon();
  const guest = { user_id: "guest", doctor_id, ...hernia };
  const book = (body: object) => backend.call("", "POST", "/api/elective-surgery/book", body);
  const address = async ({ body }: Awaited<ReturnType<typeof book>>) =>
    `/api/elective-surgery/booking/${body.booking_id}`;

  const open = await address(await book(guest));
  expect((await backend.call("", "GET", open)).body.booking.surgery_name).toBe("Hernia");
  const own = await address(await post("/api/elective-surgery/book", { ...guest, user_id: id }));
  expect((await get(own)).status).toBe(200);
  expect((await backend.call("", "GET", own)).status).toBe(404);

  expect((await book({ ...guest, doctor_id: "doc-0" })).status).toBe(404);
  expect((await book({ ...guest, patient_phone: "98111" })).body.detail).toMatch(/ten digits/);
});
