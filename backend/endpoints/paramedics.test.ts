import { hour } from "../clock";
import { startTestBackend } from "../testing";

test("visits are booked at a hospital nearby and happen one after the other", async () => {
  const backend = await startTestBackend();
  const person = await backend.signIn("9800000041");
  const near = async (lat: number, lng: number) =>
    (await person.get(`/api/paramedic-subscription/hospitals/nearby?lat=${lat}&lng=${lng}&radius_km=10`))
      .body;
  const { hospitals } = await near(28.6139, 77.209);
  const distances = hospitals.map((hospital: { distance_km: number }) => hospital.distance_km);
  expect(distances).toEqual([...distances].sort((a, b) => a - b));
  expect(distances.length).toBeGreaterThan(2);
  expect(await near(26.2, 92.9)).toEqual({ hospitals: [], message: expect.stringContaining("10 km") });

  // For regular visits the home counts, and where the phone is only while no home is known.
  const citiesFor = async (query = "") => {
    const { body } = await person.get(`/api/paramedic-subscription/hospitals${query}`);
    return [...new Set(body.hospitals.map((hospital: { city: string }) => hospital.city))];
  };
  const inPune = "?lat=18.5204&lng=73.8567";
  expect(await citiesFor(inPune)).toEqual(["Pune"]);
  await person.put(`/api/customer/profile/${person.id}`, {
    basicInfo: { city: "Mumbai", pincode: "400028" },
  });
  const aroundHome = await citiesFor(inPune);
  expect(aroundHome[0]).toBe("Mumbai");
  expect(aroundHome).not.toContain("Pune");

  const book = (changes: object, headers = {}) =>
    person.post(
      "/api/paramedic-subscription/create",
      {
        patient_id: person.id,
        hospital_id: hospitals[0].id,
        service_type: "wound_dressing",
        frequency: "short_term",
        short_term_days: 3,
        medical_notes: "",
        diagnosis: "",
        patient_address: "12 Connaught Place, New Delhi",
        ...changes,
      },
      headers,
    );
  for (const wrong of [
    { short_term_days: null },
    { short_term_days: 0 },
    { short_term_days: -7 },
    { frequency: "hourly" },
    { hospital_id: "unknown" },
    { patient_id: "someone" },
    { patient_address: " " },
    { patient_address: "7 Zoo Road, Guwahati" },
  ])
    expect(await book(wrong)).toMatchObject({
      status: expect.any(Number),
      body: { detail: expect.any(String) },
    });

  const seen = async () =>
    (await person.get(`/api/paramedic-subscription/patient/${person.id}`)).body.subscriptions;
  expect(await seen()).toEqual([]);
  // Sent again, because the first answer was lost on the way.
  for (const _try of [1, 2])
    expect((await book({}, { "Idempotency-Key": "once" })).body).toEqual({ success: true });
  await book({ frequency: "weekly", short_term_days: null });
  await book({ service_type: "post_discharge", short_term_days: 1, diagnosis: "Single Injection / IV" });
  expect(await seen()).toMatchObject([
    { status: "pending", service_name: "Single Injection / IV", total_visits: 1 },
    { status: "pending", total_visits: 12 },
    { status: "pending", total_visits: 3, completed_visits: 0 },
  ]);
  backend.pass(hour);
  expect(await seen()).toMatchObject([
    { status: "completed", completed_visits: 1 },
    { status: "assigned", assigned_paramedic: expect.any(String), next_visit: expect.any(String) },
    { status: "assigned" },
  ]);
  backend.pass(48 * hour);
  expect(await seen()).toMatchObject([
    {},
    { status: "in_progress", completed_visits: 1 },
    { status: "in_progress", completed_visits: 2 },
  ]);
  backend.pass(24 * hour);
  expect((await seen())[2]).toMatchObject({ status: "completed", completed_visits: 3 });
});
