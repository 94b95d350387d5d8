import { setStringAsync } from "expo-clipboard";
import { showAlert } from "./alert";

/** Where the page has no secure address, the text is copied out of a field, which takes the focus along. */
export const copyText = async (text: string) => {
  const before = document.activeElement as HTMLElement | null;
  const isCopied = await setStringAsync(text);
  before?.focus();
  if (!isCopied) throw new Error("The browser did not copy it.");
};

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
