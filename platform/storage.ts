import AsyncStorage from "@react-native-async-storage/async-storage";

/** Texts that stay on the device. Every call may fail; callers decide what that means. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (key: string) => AsyncStorage.removeItem(key),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  removeMany: (keys: readonly string[]) => AsyncStorage.multiRemove([...keys]),
};
