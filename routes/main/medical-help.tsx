export { MedicalHelpScreen as default } from "@/features/medicalHelp/MedicalHelpScreen";
