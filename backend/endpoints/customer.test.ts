import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9876543210");
});

const mother = { name: "Mira Rao", phone: "9811122233", relation: "Emergency" };
const signUp = (changes = {}) =>
  asha.post("/api/customer/create-profile", {
    phone: asha.phone,
    userId: asha.id,
    fullName: " Asha Rao ",
    dateOfBirth: "11/08/1992",
    gender: "Female",
    bloodGroup: "B+",
    emergencyContacts: [mother],
    basicInfo: { fullName: "Asha Rao", gender: "Female", address: "Connaught Place", city: null },
    ...changes,
  });

test("a sign-up makes the profile that every screen reads", async () => {
  const { body } = await signUp();
  expect(body).toMatchObject({
    success: true,
    profile: {
      userId: asha.id,
      phone: asha.phone,
      fullName: "Asha Rao",
      name: "Asha Rao",
      createdAt: expect.any(String),
      patientId: expect.any(String),
      user_type: "individual",
      basicInfo: { fullName: "Asha Rao", dateOfBirth: "11/08/1992", gender: "Female", bloodGroup: "B+" },
      emergencyContacts: [mother],
    },
  });
  const again = await backend.signIn(asha.phone);
  expect(again.id).toBe(asha.id);
  const found = await again.get(`/api/customer/profile-by-phone/${asha.phone}`);
  expect(found.body.profile).toEqual(body.profile);
});

test("a second sign-up with the same number wipes nothing", async () => {
  await signUp();
  const { body } = await signUp({
    dateOfBirth: null,
    bloodGroup: null,
    emergencyContacts: [],
    basicInfo: {},
  });
  expect(body.profile.basicInfo).toMatchObject({ bloodGroup: "B+", address: "Connaught Place" });
  expect(body.profile.emergencyContacts).toEqual([mother]);
});

test("a write replaces the keys it carries, keeps the others, and cannot change who somebody is", async () => {
  const { profile } = (await signUp()).body;
  const own = `/api/customer/profile/${asha.id}`;
  await asha.put(own, {
    medicalInfo: { allergies: ["Penicillin"] },
    phone: "9000000000",
    patientId: "YZ1",
    user_type: "corporate_admin",
  });
  await asha.put(own, { basicInfo: { ...profile.basicInfo, height: 162 } });
  expect((await asha.get(own)).body).toMatchObject({
    phone: asha.phone,
    patientId: profile.patientId,
    user_type: "individual",
    basicInfo: { fullName: "Asha Rao", height: 162 },
    medicalInfo: { allergies: ["Penicillin"] },
    emergencyContacts: [mother],
  });
});

test("nobody reads or writes for another number or id, and no guest does", async () => {
  await signUp();
  const other = await backend.signIn("9876543211");
  const requests = [
    ["GET", `/api/customer/profile/${asha.id}`],
    ["PUT", `/api/customer/profile/${asha.id}`, { fullName: "Me" }],
    ["GET", `/api/customer/profile-by-phone/${asha.phone}`],
    ["POST", "/api/customer/create-profile", { phone: asha.phone, fullName: "Me" }],
    [
      "POST",
      "/api/customer/update-user-type",
      { userId: other.id, phone: asha.phone, user_type: "individual" },
    ],
    ["POST", "/api/corporate/signup", { phone: asha.phone, name: "Me", company_name: "Mine" }],
    ["GET", `/api/corporate/check-admin/${asha.phone}`],
  ] as const;
  for (const [method, url, body] of requests) {
    expect([url, (await backend.call(other.cookie, method, url, body)).status]).toEqual([url, 403]);
    expect([url, (await backend.call("", method, url, body)).status]).toEqual([url, 401]);
  }
});

test("a company's administrator is known as one at the next sign-in, and registers once", async () => {
  const company = { phone: asha.phone, name: "Asha Rao", company_name: "Rao Textiles", employee_count: null };
  const { body } = await asha.post("/api/corporate/signup", company);
  expect(body).toEqual({ success: true, user_id: asha.id, company_id: expect.any(String) });
  expect((await asha.get(`/api/corporate/check-admin/${asha.phone}`)).body).toEqual({
    is_corporate_admin: true,
    company_id: body.company_id,
    admin_name: "Asha Rao",
    company_name: "Rao Textiles",
  });
  await asha.post("/api/customer/update-user-type", {
    userId: asha.id,
    phone: asha.phone,
    user_type: "individual",
  });
  const found = await asha.get(`/api/customer/profile-by-phone/${asha.phone}`);
  expect(found.body.profile).toMatchObject({ fullName: "Asha Rao", user_type: "corporate_admin" });
  expect((await asha.post("/api/corporate/signup", company)).body).toEqual(body);
  const another = { ...company, company_name: "Another" };
  expect((await asha.post("/api/corporate/signup", another)).status).toBe(409);
});

test("scanned policy pages slow down nobody who does not ask for them, and outlive other changes", async () => {
  const address = `/api/customer/profile/${asha.id}`;
  const policyDocumentPages = ["AAAA", "BBBB"].map((text, index) => ({
    id: `page_${index}`,
    base64: Buffer.from(`GIF89a${text.repeat(index * 100_000)}`).toString("base64"),
    pageNumber: index + 1,
  }));
  await asha.put(address, { fullName: "Asha Rao", policyDocumentPages });
  await asha.put(address, { preferredHospital: "City Hospital" });
  const plain = await asha.get(address);
  expect(plain.body).toMatchObject({ fullName: "Asha Rao", preferredHospital: "City Hospital" });
  expect(plain.body).not.toHaveProperty("policyDocumentPages");
  const documents = async () => (await asha.get(`${address}?documents=true`)).body.policyDocumentPages;
  expect(await documents()).toMatchObject(policyDocumentPages);
  const [, second] = await documents();
  await asha.put(address, { policyDocumentPages: policyDocumentPages.slice(0, 1) });
  expect(await documents()).toMatchObject(policyDocumentPages.slice(0, 1));
  expect((await asha.get(second.uri)).status).toBe(404);
});
