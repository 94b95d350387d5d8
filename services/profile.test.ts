import { act, renderHook } from "@testing-library/react-native";
import type { CustomerProfile } from "@/domain/profile";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { changeProfile, useProfile } from "./profile";

jest.mock("./sos/emergencyContacts", () => ({ preCacheEmergencyData: jest.fn() }));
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

test("an answer from before a save takes nothing back", async () => {
  useAuthStore.setState({ user: { _id: "chandra", phone: "9876543211", name: "Chandra" } as AuthUser });
  let stored = { fullName: "Chandra" };
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  let isFirst = true;
  jest.spyOn(globalThis, "fetch").mockImplementation(async (_url, { method, body } = {}) => {
    if (method === "PUT") stored = { ...stored, ...JSON.parse(String(body)) };
    const text = JSON.stringify(method === "PUT" ? { profile: stored } : stored);
    const isLate = isFirst;
    isFirst = false;
    if (isLate) await arrival;
    return { ok: true, status: 200, text: async () => text } as Response;
  });

  const { result } = renderHook(() => useProfile("chandra"));
  await changeProfile("chandra", () => ({ fullName: "Chandra Rao" }));
  await act(async () => {
    arrive();
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(result.current.data).toEqual({ fullName: "Chandra Rao" });
  expect(useAuthStore.getState().user?.name).toBe("Chandra Rao");
});
