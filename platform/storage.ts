import AsyncStorage from "@react-native-async-storage/async-storage";
import { Platform } from "react-native";
import { answerStore } from "./answerStore";

/** Texts that stay on the device. Every call may fail; callers decide what that means. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  async set(key: string, value: string) {
    try {
      await AsyncStorage.setItem(key, value);
    } catch (error) {
      if (Platform.OS === "web") throw error;
      // A phone has one room for everything: what can be asked for again makes place for what cannot.
      await answerStore.clear();
      await AsyncStorage.setItem(key, value);
    }
  },
  remove: (key: string) => AsyncStorage.removeItem(key),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  removeMany: (keys: readonly string[]) => AsyncStorage.multiRemove([...keys]),
};
