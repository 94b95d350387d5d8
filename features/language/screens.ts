export { LanguageSelectScreen } from "./LanguageSelectScreen";
export { LanguageSettingsScreen } from "./LanguageSettingsScreen";
