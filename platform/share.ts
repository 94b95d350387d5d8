import { setStringAsync } from "expo-clipboard";
import { Share } from "react-native";

export const copyText = setStringAsync;

/** Lets the person choose an app that takes this text. */
export const shareText = async (message: string, title?: string) => {
  await Share.share({ message, title }, { dialogTitle: title });
};
