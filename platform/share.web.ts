import { setStringAsync } from "expo-clipboard";
import { showAlert } from "./alert";

export const copyText = setStringAsync;

/** Most browsers on computers have nothing to share with: there the text is copied. */
export const shareText = async (text: string, title?: string) => {
  if (navigator.share)
    return navigator.share({ text, title }).catch((error: Error) => {
      // The person changed their mind.
      if (error.name !== "AbortError") throw error;
    });
  await copyText(text);
  showAlert("Copied!", "Paste the text wherever you want to share it.");
};
