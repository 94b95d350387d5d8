import type { EmergencyContact } from "@/domain/profile";
import type { AuthUser } from "@/domain/user";
import { sendText } from "@/platform/links";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { getEmergencyContacts, preCacheEmergencyData, sendSMSToEmergencyContacts } from "./emergencyContacts";

jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));
jest.mock("@/platform/links", () => ({ ...jest.requireActual("@/platform/links"), sendText: jest.fn() }));

const signIn = (_id: string) => useAuthStore.setState({ user: { _id } as AuthUser });
const vikram = { name: "Vikram", phone: "9811122233" };
const mira = { name: "Mira", phone: "9822233344" };

const backendHas = (contacts: EmergencyContact[]) =>
  jest.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
    const reply = String(url).includes("/profile/") ? { emergencyContacts: contacts } : { contacts };
    return { ok: true, status: 200, text: async () => JSON.stringify(reply) } as Response;
  });

beforeEach(async () => {
  jest.spyOn(console, "log").mockImplementation();
  jest.mocked(sendText).mockClear();
  await storage.remove("@yorva_emergency_contacts");
  signIn("anna");
  backendHas([vikram, mira]);
  await preCacheEmergencyData("anna");
});

test("the first own contact is written to, with the place where it is known", async () => {
  await sendSMSToEmergencyContacts("Help!", { latitude: 28.6, longitude: 77.2 });
  await sendSMSToEmergencyContacts("Help!", null);
  expect(sendText).toHaveBeenNthCalledWith(
    1,
    vikram.phone,
    expect.stringMatching(/^Help!\n\nLocation: http.*q=28.6,77.2$/),
  );
  expect(sendText).toHaveBeenNthCalledWith(2, vikram.phone, "Help!");
});

test("contacts that were all removed, or are another user's, are not used", async () => {
  const names = async () => (await getEmergencyContacts()).map(({ name }) => name);
  const official = ["National Emergency", "Ambulance", "Police", "Fire"];
  expect(await names()).toEqual(["Vikram", "Mira", ...official]);
  signIn("bala");
  expect(await names()).toEqual(official);

  signIn("anna");
  backendHas([]);
  await preCacheEmergencyData("anna");
  expect(await names()).toEqual(official);
});

test("who signs out leaves neither relatives nor illnesses on the device", async () => {
  const kept = async () => (await storage.keys()).filter((key) => /contacts|profile/.test(key));
  expect(await kept()).toHaveLength(2);
  useAuthStore.setState({ user: null });
  await new Promise(setImmediate);
  expect(await kept()).toEqual([]);
});
