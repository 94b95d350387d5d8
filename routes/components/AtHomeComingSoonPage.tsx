export { AtHomeComingSoonPage as default } from "@/features/homeCare/AtHomeComingSoonPage";
