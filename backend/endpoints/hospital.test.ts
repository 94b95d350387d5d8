import { hour } from "../clock";
import { startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

const stayOf = async ({ id, get }: Awaited<ReturnType<TestBackend["signIn"]>>) =>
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
      { role: "primary_doctor", specialization: "Cardiologist" },
      { specialization: "General Physician" },
    ],
  });
  const times = stay.recent_updates.map(({ time }: { time: string }) => time);
  expect(times).toEqual([...times].sort().reverse());
  expect((await stayOf(helper)).has_active_admission).toBe(false);

  backend.pass(30 * hour);
  expect((await stayOf(patient)).has_active_admission).toBe(false);
});
