import { startTestBackend } from "../testing";

test("scanned policy pages slow down nobody who does not ask for them, and outlive other changes", async () => {
  const backend = await startTestBackend();
  const asha = await backend.signIn("9876500001");
  const address = `/api/customer/profile/${asha.id}`;
  const policyDocumentPages = [{ id: "1", base64: "AAAA" }];
  await asha.put(address, { fullName: "Asha Rao", policyDocumentPages });
  await asha.put(address, { preferredHospital: "City Hospital" });
  const plain = await asha.get(address);
  expect(plain.body).toMatchObject({ fullName: "Asha Rao", preferredHospital: "City Hospital" });
  expect(plain.body).not.toHaveProperty("policyDocumentPages");
  expect((await asha.get(`${address}?documents=true`)).body).toEqual({ ...plain.body, policyDocumentPages });
  await backend.stop();
});
