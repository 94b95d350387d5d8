import { Linking } from "react-native";

/** Hands a link to the app that knows it; false when there is none. */
export const openLink = async (url: string): Promise<boolean> => {
  // Not asked beforehand: Android denies knowing apps that it would open all the same.
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
};

/** This app's page in the phone's settings; false where there is none. */
export const openSettings = async (): Promise<boolean> => {
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
};
