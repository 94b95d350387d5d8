export { FirstAidScreen as default } from "@/features/corporate/FirstAidScreen";
