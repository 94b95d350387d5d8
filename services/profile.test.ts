import type { CustomerProfile } from "@/domain/profile";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { changeProfile } from "./profile";

jest.mock("./emergencyContacts", () => ({ preCacheEmergencyData: jest.fn() }));
jest.mock("./navigation", () => ({}));

/** A backend that keeps every key it is not sent. */
const backendHas = (profile: CustomerProfile | undefined) => {
  const sent: CustomerProfile[] = [];
  jest.spyOn(globalThis, "fetch").mockImplementation(async (_url, { method, body } = {}) => {
    if (method === "PUT") sent.push(JSON.parse(String(body)));
    const reply = method === "PUT" ? { profile: { ...profile, ...sent.at(-1) } } : profile;
    return {
      ok: !!reply,
      status: reply ? 200 : 404,
      text: async () => JSON.stringify(reply ?? { detail: "There is none." }),
    } as Response;
  });
  return sent;
};

const vikram = { name: "Vikram", phone: "9811122233" };

test("a save sends only the keys that it changes, made from the record as it stands now", async () => {
  useAuthStore.setState({
    user: {
      _id: "asha",
      phone: "9876543210",
      user_type: "individual",
      name: "Asha",
      emergencyContacts: [],
    } as AuthUser,
  });
  const stored = {
    _id: "a profile's own",
    fullName: "Asha Rao",
    user_type: "corporate_admin",
    basicInfo: { city: "Delhi", height: 162 },
  } as CustomerProfile;
  const sent = backendHas(stored);

  await changeProfile("asha", ({ basicInfo, fullName }) => ({
    fullName,
    basicInfo: { ...basicInfo, city: "Pune" },
    emergencyContacts: [vikram],
  }));
  expect(sent).toEqual([{ basicInfo: { city: "Pune", height: 162 }, emergencyContacts: [vikram] }]);
  expect(useAuthStore.getState().user).toEqual({
    _id: "asha",
    phone: "9876543210",
    // Chosen at the sign-in, whatever the profile says.
    user_type: "individual",
    name: "Asha Rao",
    // Forms fill themselves in from it, also for whom the sign-in told nothing of it.
    basicInfo: { city: "Pune", height: 162 },
    emergencyContacts: [vikram],
  });
});

test("a person without a profile gets one", async () => {
  const sent = backendHas(undefined);
  await changeProfile("bala", (now) => ({ emergencyContacts: [...(now.emergencyContacts ?? []), vikram] }));
  expect(sent).toEqual([{ emergencyContacts: [vikram] }]);
});
