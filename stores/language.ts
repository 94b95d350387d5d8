import { create } from "zustand";
import { storage } from "@/platform/storage";
import { i18n, LANGUAGE_KEY } from "@/translations";

const CHOSEN_KEY = "@onboarding_language_selected";

interface LanguageState {
  language: string;
  /** Whether the choice of the first run was made. */
  isLanguageSelected: boolean;
  isLoading: boolean;
  setLanguage(code: string): Promise<void>;
  markLanguageSelected(): Promise<void>;
  loadLanguage(): Promise<void>;
  checkIfLanguageSelected(): Promise<boolean>;
}

/** The app's language. Only the language screens use it, so that no other screen downloads the texts. */
export const useLanguageStore = create<LanguageState>((set) => ({
  language: "en",
  isLanguageSelected: false,
  isLoading: true,

  async setLanguage(code) {
    try {
      await storage.set(LANGUAGE_KEY, code);
      await i18n.changeLanguage(code);
      set({ language: code });
    } catch (error) {
      console.error("Error setting language:", error);
    }
  },

  async markLanguageSelected() {
    try {
      await storage.set(CHOSEN_KEY, "true");
      set({ isLanguageSelected: true });
    } catch (error) {
      console.error("Error marking language selected:", error);
    }
  },

  async loadLanguage() {
    try {
      const language = await storage.get(LANGUAGE_KEY);
      const chosen = await storage.get(CHOSEN_KEY);
      if (language) {
        await i18n.changeLanguage(language);
        set({ language, isLanguageSelected: chosen === "true" });
      }
    } catch (error) {
      console.error("Error loading language:", error);
    }
    set({ isLoading: false });
  },

  async checkIfLanguageSelected() {
    try {
      return (await storage.get(CHOSEN_KEY)) === "true";
    } catch (error) {
      console.error("Error checking language selection:", error);
      return false;
    }
  },
}));
