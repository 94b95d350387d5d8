export { LanguageSelectScreen as default } from "@/features/language";
