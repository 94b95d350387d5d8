import AsyncStorage from "@react-native-async-storage/async-storage";
import { cancelAll } from "@/platform/notifications";
import { useProviderStore } from "@/stores/provider";
import { forgetDevice } from "./forgetDevice";

jest.mock("@/platform/notifications", () => ({ cancelAll: jest.fn(async () => {}) }));

test("no reminder and no stored key outlives the account, also when one of the two fails", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const keys = ["user", "@yorva_cached_profile", "user_id"];
  await AsyncStorage.multiSet(keys.map((key) => [key, "something"]));
  jest.mocked(cancelAll).mockRejectedValueOnce(new Error("Not allowed"));
  await forgetDevice("asha");
  expect(await AsyncStorage.getAllKeys()).toEqual([]);

  jest.spyOn(AsyncStorage, "getAllKeys").mockRejectedValueOnce(new Error("Locked"));
  await forgetDevice("asha");
  expect(cancelAll).toHaveBeenCalledTimes(2);
});

test("a provider who is somebody else stays signed in at the portal", async () => {
  const signInAtPortal = (user_id: string) =>
    useProviderStore.getState().signIn({ type: "retreat_center", phone: "9820012345", user_id });
  await signInAtPortal("ravi");
  await forgetDevice("asha");
  expect(await AsyncStorage.getAllKeys()).toEqual(["wellness_provider"]);
  await signInAtPortal("asha");
  await forgetDevice("asha");
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  expect(useProviderStore.getState().provider).toBeNull();
});
