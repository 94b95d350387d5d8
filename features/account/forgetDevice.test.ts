import AsyncStorage from "@react-native-async-storage/async-storage";
import { cancelAll } from "@/platform/notifications";
import { forgetDevice } from "./forgetDevice";

jest.mock("@/platform/notifications", () => ({ cancelAll: jest.fn(async () => {}) }));

test("no reminder and no stored key outlives the account, also when one of the two fails", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const keys = ["user", "@yorva_cached_profile", "user_id"];
  await AsyncStorage.multiSet(keys.map((key) => [key, "something"]));
  jest.mocked(cancelAll).mockRejectedValueOnce(new Error("Not allowed"));
  await forgetDevice();
  expect(await AsyncStorage.getAllKeys()).toEqual([]);

  jest.spyOn(AsyncStorage, "getAllKeys").mockRejectedValueOnce(new Error("Locked"));
  await forgetDevice();
  expect(cancelAll).toHaveBeenCalledTimes(2);
});
