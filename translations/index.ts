import i18n, { type LanguageDetectorAsyncModule } from "i18next";
import { initReactI18next } from "react-i18next";
import { storage } from "@/platform/storage";
import { en } from "./en";
import { hi } from "./hi";

export const LANGUAGE_KEY = "@app_language";

const storedLanguage: LanguageDetectorAsyncModule = {
  type: "languageDetector",
  async: true,
  callbackApi: false,
  async detect() {
    try {
      return (await storage.get(LANGUAGE_KEY)) || "en";
    } catch (error) {
      console.log("Error reading language from storage:", error);
      return "en";
    }
  },
  async cacheUserLanguage(code) {
    await storage
      .set(LANGUAGE_KEY, code)
      .catch((error) => console.log("Error saving language to storage:", error));
  },
};

i18n
  .use(storedLanguage)
  .use(initReactI18next)
  .init({
    resources: { en: { translation: en }, hi: { translation: hi } },
    fallbackLng: "en",
    interpolation: { escapeValue: false },
    // A screen drawn before the stored language is known is drawn again.
    react: { useSuspense: false },
  });

export { i18n };

export const getCurrentLanguage = () => i18n.language ?? "en";

export const isHindi = () => getCurrentLanguage() === "hi";

/** Switches the texts; the detector above keeps the choice. */
export const changeLanguage = async (code: string) => {
  await i18n.changeLanguage(code);
};
