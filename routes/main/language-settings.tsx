export { LanguageSettingsScreen as default } from "@/features/language";
