export { MedicalDisclaimerScreen as default } from "@/features/legal/LegalScreens";
