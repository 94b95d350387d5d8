export { AIDisclaimerScreen as default } from "@/features/legal/LegalScreens";
