import { startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

test("a suggestion leads to its place, and the place's position back to it", async () => {
  const person = await backend.signIn("9800000001");
  const location_bias = { lat: 19.07, lng: 72.87 };
  const found = await person.post("/api/places/autocomplete", {
    input_text: "bandra",
    session_token: null,
    country_code: "IN",
    location_bias,
  });
  const prediction = found.body.predictions[0];
  expect(prediction.secondary_text).toBe("Mumbai, Maharashtra, India");

  const { body } = await person.post("/api/places/details", { place_id: prediction.place_id });
  const { latitude, longitude, formatted_address } = body.place;
  const address = await person.post("/api/places/reverse-geocode", { latitude, longitude });
  expect(address.body).toEqual({ success: true, address: formatted_address });

  const locality = await person.get(`/api/location/reverse-geocode?lat=${latitude}&lng=${longitude}`);
  expect(locality.body).toMatchObject({ area: prediction.main_text, city: "Mumbai" });
  const atSea = await person.get("/api/location/reverse-geocode?lat=10&lng=65");
  expect(atSea.body.error).toBeTruthy();
  expect((await person.post("/api/places/details", { place_id: "nowhere" })).status).toBe(404);
});

test("services depend on the pincode, and interest in them is taken from everybody, under nobody else's name", async () => {
  const person = await backend.signIn("9800000002");
  const at = async (pincode: string) => (await person.get(`/api/service-availability/${pincode}`)).body;
  expect(await at("110001")).toMatchObject({
    available: true,
    city: "New Delhi",
    services: { nursing: true },
  });
  expect(await at("440010")).toMatchObject({
    available: true,
    services: { pathology: true, nursing: false },
  });
  expect(await at("781001")).toMatchObject({ available: false, city: "Guwahati" });
  expect((await person.get("/api/service-availability/11000")).status).toBe(400);

  const interest = { phone: person.phone, userId: person.id, pincode: "781001", serviceType: "pathology" };
  const send = (cookie: string) => backend.call(cookie, "POST", "/api/service-interest", interest);
  expect((await send(person.cookie)).body).toEqual({ success: true });
  expect((await send(person.cookie)).body).toEqual({ success: true });
  expect((await send("")).body).toEqual({ success: true });
  const stranger = await backend.signIn("9800000003");
  expect((await send(stranger.cookie)).status).toBe(403);
  const { service_interests } = (await person.get("/api/account/export-data")).body;
  expect(service_interests).toHaveLength(1);
});
