export { EmergencyDisclaimerScreen as default } from "@/features/legal/LegalScreens";
