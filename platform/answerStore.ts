import AsyncStorage from "@react-native-async-storage/async-storage";

/** Begins the keys of answers, among all else that the phone keeps. */
const MARK = "answer ";
const marked = (key: string) => MARK + key;
const ownKeys = async () => (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(MARK));

/** Where the backend's answers outlive the run of the app. To lose one costs nothing: it is asked for again. */
export const answerStore = {
  keys: async () => (await ownKeys()).map((key) => key.slice(MARK.length)),
  getMany: async <T>(keys: string[]): Promise<(T | undefined)[]> => {
    const found = await AsyncStorage.multiGet(keys.map(marked));
    return found.map(([, text]) => (text ? JSON.parse(text) : undefined));
  },
  setMany: (entries: [string, unknown][]) =>
    AsyncStorage.multiSet(entries.map(([key, value]) => [marked(key), JSON.stringify(value)])),
  delMany: (keys: string[]) => AsyncStorage.multiRemove(keys.map(marked)),
  clear: async () => AsyncStorage.multiRemove(await ownKeys()),
};
