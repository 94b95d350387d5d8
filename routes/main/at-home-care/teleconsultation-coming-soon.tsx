export { TeleconsultationComingSoon as default } from "@/features/homeCare/ComingSoonScreens";
