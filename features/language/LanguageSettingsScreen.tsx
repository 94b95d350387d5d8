/*
 * Lets somebody change the language later and confirms the change with an alert. The texts around
 * the cards follow the store's language, while the mark on the cards follows the last tap, or the
 * current language before any tap.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { showAlert } from "@/platform/alert";
import { useLanguageStore } from "@/stores/language";
import { getCurrentLanguage } from "@/translations";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { LanguageCards } from "./LanguageCards";

/**
 * `changed` is read by position: title, message, then the label of the alert's button.
 */
const TEXTS = {
  en: {
    section: "Select Language",
    note: "All app text will be displayed in the selected language. AI assistant will also respond in this language.",
    changed: ["Language Changed", "App will now be displayed in English.", "OK"],
  },
  hi: {
    section: "भाषा चुनें",
    note: "ऐप की सभी टेक्स्ट चयनित भाषा में दिखाई जाएगी। AI सहायक भी इसी भाषा में जवाब देगा।",
    changed: ["भाषा बदली गई", "ऐप अब हिंदी में दिखाई देगा।", "ठीक है"],
  },
} as const;

/**
 * Every code other than "hi" gets the English texts, so the lookup cannot miss.
 */
const textsIn = (code: string) => TEXTS[code === "hi" ? "hi" : "en"];

export function LanguageSettingsScreen() {
  const { language, setLanguage, loadLanguage } = useLanguageStore();
  const { t } = useTranslation();
  const [tapped, setTapped] = useState<string>();

  // The store starts in English on every launch, whatever was chosen before.
  useEffect(() => {
    loadLanguage();
  }, [loadLanguage]);

  // The card is marked first, and the alert waits until the language is set. Its texts come from
  // the tapped `code`, because `language` in this closure is still the one from before the tap.
  const choose = async (code: string) => {
    setTapped(code);
    await setLanguage(code);
    const [title, message, text] = textsIn(code).changed;
    showAlert(title, message, [{ text }]);
  };

  const { section, note } = textsIn(language);
  return (
    <Screen title={t("profile.language")}>
      <Text kind="heading">{section}</Text>
      <LanguageCards chosen={tapped ?? getCurrentLanguage()} onChoose={choose} />
      <Text kind="small" tone="dim" center>
        {note}
      </Text>
    </Screen>
  );
}
