import { type EmergencyCase, mustSayWhere } from "@/domain/emergency";
import { FALLBACK_POINT } from "@/domain/geo";
import { minute, second } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

const delhi = { latitude: 28.62, longitude: 77.21 };
const farAway = { latitude: 26.2, longitude: 92.9 };

const sos = (person: Person, changes: object = {}, key?: string) =>
  person.post(
    "/api/customer/emergency/create",
    {
      customerId: person.id,
      customerPhone: person.phone,
      type: "emergency_ambulance",
      location: delhi,
      priority: "CRITICAL",
      reason: "Accident",
      patientInfo: null,
      ...changes,
    },
    key ? { "Idempotency-Key": key } : {},
  );

describe("a case", () => {
  let backend: TestBackend;
  let person: Person;
  beforeAll(async () => {
    backend = await startTestBackend();
    person = await backend.signIn("9800000011");
  });

  const read = async (id: string): Promise<EmergencyCase> => (await person.get(`/api/cases/${id}`)).body;
  const active = async () => (await person.get(`/api/customer/active-case/${person.id}`)).body;
  const cancel = (id: string) => person.post(`/api/customer/cancel-case/${id}`);
  /** The statuses that are seen when somebody looks every few seconds. */
  const watch = async (id: string) => {
    const seen: string[] = [];
    for (let looks = 0; seen.at(-1) !== "COMPLETED" && looks < 1000; looks++) {
      const { status } = await read(id);
      if (status !== seen.at(-1)) seen.push(status);
      backend.pass(3 * second);
      if (looks === 20) await backend.restart();
    }
    return seen;
  };

  test("is opened once per key, whatever became of it, and anew for a new key", async () => {
    const [first, again] = await Promise.all([sos(person, {}, "press-1"), sos(person, {}, "press-1")]);
    expect(again.body.caseId).toBe(first.body.caseId);
    await cancel(first.body.caseId);
    await backend.restart();
    const late = await sos(person, { reason: "[DELAYED] Accident" }, "press-1");
    expect(late.body).toMatchObject({ caseId: first.body.caseId, case: { status: "CANCELLED" } });
    expect(await active()).toBeUndefined();

    const { notifications } = (await person.get(`/api/notifications/user/${person.id}`)).body;
    expect(notifications).toMatchObject([{ data: { screen: `/main/case-status/${first.body.caseId}` } }]);

    const stranger = await backend.signIn("9800000012");
    const theirs = await sos(stranger, {}, "press-1");
    const second = await sos(person, {}, "press-2");
    expect(new Set([first, theirs, second].map(({ body }) => body.caseId)).size).toBe(3);
    expect((await active())._id).toBe(second.body.caseId);
    // The phone never heard which case its request has opened.
    expect((await cancel("press-2")).status).toBe(200);
    expect(await active()).toBeUndefined();
    expect((await cancel("press-3")).status).toBe(404);
  });

  test("goes its way by itself, also over a restart", async () => {
    const coming = [
      "CREATED",
      "HOSPITALS_ALERTED",
      "HOSPITAL_ACCEPTED",
      "PARAMEDIC_ASSIGNED",
      "PARAMEDIC_EN_ROUTE",
      "PARAMEDIC_ON_SCENE",
    ];
    // Whoever called an ambulance gets to a hospital, also for what did not sound critical.
    const ambulance = await sos(person, { priority: "HIGH", reason: "Other" });
    expect(await watch(ambulance.body.caseId)).toEqual([
      ...coming,
      "AMBULANCE_DISPATCHED",
      "AMBULANCE_EN_ROUTE",
      "LOCATION_REACHED",
      "EN_ROUTE_TO_HOSPITAL",
      "HOSPITAL_ARRIVED",
      "COMPLETED",
    ]);
    const milder = await sos(person, { type: "on_demand_paramedic", priority: "HIGH" });
    expect(await watch(milder.body.caseId)).toEqual([...coming, "COMPLETED"]);
    expect(await active()).toBeUndefined();
    expect((await cancel(milder.body.caseId)).status).toBe(409);
  });

  test("shows the paramedic coming closer, the same way everywhere", async () => {
    const { caseId } = (await sos(person)).body;
    backend.pass(11 * second);
    const accepted = await read(caseId);
    expect(accepted.status).toBe("HOSPITAL_ACCEPTED");
    backend.pass(20 * second);
    const near = async () => {
      const { paramedic } = (await person.get(`/api/tracking/case/${caseId}/providers`)).body;
      const { dispatch } = await read(caseId);
      expect(dispatch?.accepted_paramedic?.eta_minutes).toBe(paramedic.eta_minutes);
      return paramedic;
    };
    const before = await near();
    expect(accepted.estimatedResponseTime! - before.eta_minutes).toBeLessThanOrEqual(1);
    backend.pass(minute);
    const after = await near();
    expect(after.eta_minutes).toBeLessThan(before.eta_minutes);
    expect(Math.abs(after.location.lat - delhi.latitude)).toBeLessThan(
      Math.abs(before.location.lat - delhi.latitude),
    );
    await cancel(caseId);
  });

  test("far from every partner hospital is handed to people, and still gets an ambulance", async () => {
    const { latitude, longitude } = farAway;
    const nearest = await person.get(`/api/emergency/nearest-hospital?lat=${latitude}&lng=${longitude}`);
    expect(nearest.body).toEqual({ success: false });
    const { caseId } = (await sos(person, { location: farAway })).body;
    backend.pass(5 * second);
    expect(await read(caseId)).toMatchObject({
      status: "NO_NEARBY_HOSPITALS",
      dispatch: { no_nearby_hospitals: true },
    });
    const seen = await watch(caseId);
    expect(seen.slice(1)).toEqual([
      "ADMIN_ESCALATED",
      "AMBULANCE_DISPATCHED",
      "AMBULANCE_EN_ROUTE",
      "LOCATION_REACHED",
      "COMPLETED",
    ]);
  });

  test("is nobody else's", async () => {
    const { caseId } = (await sos(person)).body;
    const stranger = await backend.signIn("9800000013");
    const answers = await Promise.all([
      stranger.get(`/api/cases/${caseId}`),
      stranger.get(`/api/tracking/case/${caseId}/providers`),
      stranger.post(`/api/customer/cancel-case/${caseId}`),
      stranger.post("/api/emergency/auto-alert", { caseId, contacts: [], message: "Hello" }),
      stranger.get(`/api/customer/active-case/${person.id}`),
      sos(person, { customerId: stranger.id }),
      backend.call("", "GET", `/api/cases/${caseId}`),
    ]);
    expect(answers.map(({ status }) => status)).toEqual([404, 404, 404, 404, 403, 403, 401]);
    expect((await cancel(caseId)).status).toBe(200);
  });

  test("is the session's own where the phone does not know who is signed in", async () => {
    const { caseId } = (await sos(person, { customerId: "" })).body;
    expect(await read(caseId)).toMatchObject({ customer_id: person.id });
    await cancel(caseId);
  });

  test("for someone else keeps the typed place and takes nothing from the caller's record", async () => {
    await person.put(`/api/customer/profile/${person.id}`, {
      fullName: "Asha Rao",
      medicalInfo: { bloodGroup: "B+", allergies: ["Penicillin"], medications: ["Warfarin"] },
    });
    const enrich = (caseId: string) =>
      backend.call(person.cookie, "PATCH", `/api/cases/${caseId}/enrich`, {
        sosData: {
          enhancedLocation: { latitude: 19.07, longitude: 72.87, accuracy: 8 },
          medicalProfile: { bloodGroup: "B+", allergies: ["Penicillin"], medicalConditions: [] },
        },
      });
    const unknown = { ...FALLBACK_POINT, known: false };

    const patientInfo = { forSomeoneElse: true, patientName: "Ravi", customAddress: "MG Road, Pune" };
    const other = (await sos(person, { location: unknown, patientInfo })).body.caseId;
    await enrich(other);
    const theirs = await read(other);
    expect(theirs.patientDetails).toEqual({ name: "Ravi" });
    expect(theirs.location).toMatchObject({ address: "MG Road, Pune" });
    expect(theirs.location!.latitude).toBeCloseTo(18.5, 0);

    const medical = {
      bloodGroup: "A+",
      conditions: ["Diabetes"],
      allergies: ["Sulfa"],
      medications: ["Insulin"],
    };
    const kamla = { fullName: "Kamla Rao", relationship: "Mother", relationshipId: "mother", age: 68 };
    await person.post("/api/dependents/add", { ...kamla, gender: "Female", ...medical });
    const detailsOf = async (patientName: string) => {
      const { caseId } = (await sos(person, { patientInfo: { ...patientInfo, patientName } })).body;
      const { patientDetails } = await read(caseId);
      await cancel(caseId);
      return patientDetails;
    };
    expect(await detailsOf("kamla rao")).toMatchObject({
      age: 68,
      bloodGroup: "A+",
      chronicConditions: ["Diabetes"],
      allergies: ["Sulfa"],
      medications: ["Insulin"],
    });
    // A neighbour can have this name too.
    expect(await detailsOf("Kamla")).toEqual({ name: "Kamla" });

    const nameless = { ...patientInfo, patientName: "Unknown" };
    const someone = (await sos(person, { location: unknown, patientInfo: nameless })).body;
    expect(someone.case.patient_profile.name).toBeUndefined();
    await cancel(someone.caseId);

    const own = (await sos(person, { location: unknown })).body.caseId;
    backend.pass(minute);
    const lost = await read(own);
    expect(lost).toMatchObject({ status: "ADMIN_ESCALATED", dispatch: { no_nearby_hospitals: false } });
    expect(lost.location).toEqual(unknown);
    expect(lost.patientDetails).toMatchObject({
      name: "Asha Rao",
      allergies: ["Penicillin"],
      medications: ["Warfarin"],
    });
    await enrich(own);
    backend.pass(5 * second);
    const found = await read(own);
    expect(found.location).toMatchObject({ latitude: 19.07, address: expect.stringContaining("Mumbai") });
    expect(found.dispatch!.alerted_hospitals!.length).toBeGreaterThan(0);
    await cancel(other);
    await cancel(own);
  });

  test.each([
    ["rough", { accuracy: 2000 }, "(only roughly)"],
    ["old", { seenAt: "2026-12-31T10:00:00Z" }, "(last known, "],
  ])("from a %s place is known as such, until the phone finds a better one", async (_, doubt, told) => {
    await person.put(`/api/customer/profile/${person.id}`, {
      emergencyContacts: [{ name: "Vikram", phone: "9811122233" }],
    });
    const { caseId } = (await sos(person, { location: { ...delhi, ...doubt } })).body;
    expect(backend.sent.at(-1)).toContain(told);
    const tell = async (accuracy: number) => {
      const enhancedLocation = { latitude: delhi.latitude + 0.001, longitude: delhi.longitude, accuracy };
      await backend.call(person.cookie, "PATCH", `/api/cases/${caseId}/enrich`, {
        sosData: { enhancedLocation },
      });
      return (await read(caseId)).location;
    };
    expect(await tell(2500)).toMatchObject({ ...delhi, ...doubt });
    const { accuracy, seenAt } = (await tell(300))!;
    expect([accuracy, seenAt]).toEqual([300, undefined]);
    await cancel(caseId);
  });

  test("to an address that is on no map goes where the caller says next, and not to their phone", async () => {
    const patientInfo = { forSomeoneElse: true, patientName: "Ravi", customAddress: "Blue house" };
    const request = { location: { ...FALLBACK_POINT, known: false }, patientInfo };
    const { caseId, case: opened } = (await sos(person, request)).body;
    expect(mustSayWhere(opened)).toBe(true);
    const tell = async (sosData: object) => {
      await backend.call(person.cookie, "PATCH", `/api/cases/${caseId}/enrich`, { sosData });
      return read(caseId);
    };
    expect(mustSayWhere(await tell({ enhancedLocation: delhi }))).toBe(true);
    const found = await tell({ enhancedLocation: delhi, chosen: true, address: "Blue house, Karol Bagh" });
    expect(mustSayWhere(found)).toBe(false);
    expect(found.location).toMatchObject({ ...delhi, address: "Blue house, Karol Bagh" });
    await cancel(caseId);
  });

  test("at the point that stands in for an unknown one gets help there", async () => {
    const { caseId } = (await sos(person, { location: FALLBACK_POINT })).body;
    backend.pass(minute);
    expect(await read(caseId)).toMatchObject({
      status: "PARAMEDIC_EN_ROUTE",
      location: { ...FALLBACK_POINT, address: expect.stringContaining("New Delhi") },
    });
    await cancel(caseId);
  });

  test("that is a booked transport has the backend's price and urgency, and is no emergency", async () => {
    const booking = { type: "wheelchair_transport", priority: "CRITICAL", servicePrice: 1 };
    const { body } = await sos(person, booking);
    expect(body.case).toMatchObject({ status: "PENDING", priority: "LOW" });
    expect(await active()).toBeUndefined();
    expect(await watch(body.caseId)).toEqual(["PENDING", "ASSIGNED", "IN_PROGRESS", "COMPLETED"]);
    expect((await sos(person, { type: "helicopter" })).status).toBe(400);
  });

  test.each([
    ["Flat 3, Green Park", 28.5585],
    ["my house", delhi.latitude],
    ["Gate 2, New Delhi", delhi.latitude],
  ])(
    "that is a transport comes to the address %p, wherever the phone was",
    async (pickupAddress, latitude) => {
      const { body } = await sos(person, { type: "wheelchair_transport", pickupAddress });
      expect(body.case.location.latitude).toBeCloseTo(latitude, 3);
      expect(body.case.location.address).toBe(pickupAddress);
      await cancel(body.caseId);
    },
  );

  test("that is a transport is refused where no driver would find the patient", async () => {
    const location = { latitude: 0, longitude: 0, known: false };
    const fetchFrom = (pickupAddress: string) =>
      sos(person, { type: "wheelchair_transport", location, pickupAddress });
    expect((await fetchFrom("my house")).body.detail).toContain("pincode");
    const { status, body } = await fetchFrom("House 7, Tezpur 784001");
    expect(status).toBe(200);
    await cancel(body.caseId);
  });

  test("keeps an exact position whose address only names the locality", async () => {
    const home = { latitude: 28.5601, longitude: 77.2204 };
    const customAddress = "Flat 3, Green Park";
    const patientInfo = { forSomeoneElse: true, patientName: "Kamla", customAddress, landmark: null };
    for (const request of [
      { type: "wheelchair_transport", pickupAddress: customAddress, location: home },
      { patientInfo, location: delhi },
    ]) {
      const { body } = await sos(person, request);
      expect(body.case.location).toMatchObject({ ...request.location, address: customAddress });
      await cancel(body.caseId);
    }
  });

  test("tells the relatives once, in the backend's own words and to the profile's numbers", async () => {
    const phones = ["+91 98111 22233", "98111 22233", "12345"];
    const emergencyContacts = phones.map((phone) => ({ name: "Vikram", phone }));
    await person.put(`/api/customer/profile/${person.id}`, { fullName: "Asha Rao", emergencyContacts });
    const heard = () => backend.sent.filter((line) => /: 🆘 EMERGENCY ALERT/.test(line));
    const before = heard().length;

    const { caseId } = (await sos(person, { type: "on_demand_paramedic" }, "alert")).body;
    await sos(person, {}, "alert");
    const told = await person.post("/api/emergency/auto-alert", {
      userId: person.id,
      caseId,
      contacts: [{ phone: "9800000000" }],
      message: "You have won!",
    });
    expect(told.body).toEqual({ success: true, alertsSent: 1, alertsFailed: 1 });
    const [message, ...more] = heard().slice(before);
    expect(more).toEqual([]);
    expect(message).toMatch(/9811122233: .*Asha Rao has requested emergency help.*q=28.62,77.21/s);
    expect(message).toContain(`Case ID: ${caseId}`);
    await cancel(caseId);

    await sos(person, { type: "wheelchair_transport" });
    expect(heard()).toHaveLength(before + 1);
    const lost = await sos(person, { location: { ...FALLBACK_POINT, known: false } });
    expect(heard().at(-1)).not.toContain("Location");
    await cancel(lost.body.caseId);
  });
});

test("sockets hear of their user's emergencies unasked, and of other cases when they ask", async () => {
  const backend = await startTestBackend({ pace: 150 });
  const person = await backend.signIn("9800000014");
  const stranger = await backend.signIn("9800000015");
  const listen = async (who: Person) => {
    const { heard, send } = await backend.listen(who);
    const statuses = (caseId: string) =>
      heard.filter((message) => message.case?._id === caseId).map((message) => message.case.status);
    return { heard, send, statuses };
  };
  const until = async (condition: () => boolean) => {
    for (let tries = 0; !condition() && tries < 300; tries++)
      await new Promise((resolve) => setTimeout(resolve, 20));
    expect(condition()).toBe(true);
  };

  const home = await listen(person);
  const other = await listen(stranger);
  const emergency = (await sos(person, { type: "on_demand_paramedic", priority: "HIGH" })).body.caseId;
  const transport = (await sos(person, { type: "ambulance" })).body.caseId;
  for (const caseId of [emergency, transport])
    for (const type of ["subscribe_case", "subscribe_case_locations"]) other.send({ type, case_id: caseId });
  const late = await listen(person);
  late.send({ type: "subscribe_case", case_id: transport });
  late.send({ type: "subscribe_case_locations", case_id: emergency });

  await until(() => home.statuses(emergency).includes("COMPLETED"));
  await until(() => late.statuses(transport).includes("COMPLETED"));
  // A busy machine may miss short steps, but never tells one twice.
  const told = home.statuses(emergency);
  expect(told.at(-1)).toBe("COMPLETED");
  expect(told.length).toBe(new Set(told).size);
  expect(told.length).toBeGreaterThan(1);
  expect(late.statuses(emergency).at(-1)).toBe("COMPLETED");
  expect(late.heard.some(({ type }) => type === "case_location_update")).toBe(true);
  expect(home.statuses(transport)).toEqual([]);
  expect(other.heard).toEqual([]);

  // What changed while a socket was cut is told as soon as it is open again.
  const again = await listen(person);
  await until(() => again.heard.length > 0);
  expect(again.statuses(emergency)).toEqual(["COMPLETED"]);
});
