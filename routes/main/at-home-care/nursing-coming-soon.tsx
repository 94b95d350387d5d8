export { NursingComingSoon as default } from "@/features/homeCare/ComingSoonScreens";
