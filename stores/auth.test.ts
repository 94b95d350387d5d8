import AsyncStorage from "@react-native-async-storage/async-storage";
import { useAuthStore } from "./auth";

const asha = { _id: "u1", phone: "9876543210", name: "Asha" };
const ravi = { _id: "u2", phone: "9811122233", name: "Ravi" };
const store = () => useAuthStore.getState();
/** What the next start of the app finds. */
const restart = async () => {
  useAuthStore.setState(useAuthStore.getInitialState(), true);
  await store().loadUser();
  return store();
};

beforeEach(async () => {
  await AsyncStorage.clear();
  useAuthStore.setState(useAuthStore.getInitialState(), true);
  jest.spyOn(console, "error").mockImplementation();
  jest.spyOn(global, "fetch").mockImplementation(async () => new Response("{}"));
});
afterEach(() => jest.restoreAllMocks());

test("a kept sign-in comes back after a restart, until the logout", async () => {
  await store().setUser(asha);
  expect(await restart()).toMatchObject({ user: asha, isAuthenticated: true, isLoading: false });
  await store().logout();
  expect(store()).toMatchObject({ user: null, isAuthenticated: false });
  expect(await restart()).toMatchObject({ user: null, isLoading: false, keepLoggedIn: false });
});

test("a sign-in for this run ends with it, but not with another look into the storage", async () => {
  await store().setUser(asha);
  await store().setUser(ravi, false);
  await store().loadUser();
  expect(store()).toMatchObject({ user: ravi, isAuthenticated: true });
  // Its session lives on in the phone's cookies, and is ended only now.
  expect(fetch).not.toHaveBeenCalled();
  expect((await restart()).user).toBeNull();
  expect(fetch).toHaveBeenCalledWith(expect.stringContaining("/api/auth/logout"), expect.anything());
});

test.each([
  ["no choice to keep it", { user: JSON.stringify(asha) }],
  ["a choice that is not a yes", { user: JSON.stringify(asha), keepLoggedIn: "yes" }],
  ["no user", { keepLoggedIn: "true" }],
  ["a user that cannot be read", { user: "{", keepLoggedIn: "true" }],
])("with %s stored nobody is signed in", async (_, stored) => {
  await AsyncStorage.multiSet(Object.entries(stored));
  expect(await restart()).toMatchObject({ user: null, isAuthenticated: false, isLoading: false });
});

test("a storage that fails keeps nobody out and nobody in", async () => {
  await store().setUser(asha);
  // Also once there is nothing left that could make room.
  const full = new Error("Full");
  jest.spyOn(AsyncStorage, "setItem").mockRejectedValueOnce(full).mockRejectedValueOnce(full);
  await store().setUser(ravi);
  expect(store().user).toEqual(ravi);
  expect((await restart()).user).toBeNull();

  await store().setUser(ravi);
  jest.spyOn(AsyncStorage, "removeItem").mockRejectedValueOnce(new Error("Locked"));
  await store().logout();
  expect(store()).toMatchObject({ user: null, isAuthenticated: false });
});
