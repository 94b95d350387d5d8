export { LabTestsComingSoon as default } from "@/features/homeCare/ComingSoonScreens";
