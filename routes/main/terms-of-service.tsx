export { TermsOfServiceScreen as default } from "@/features/legal/LegalScreens";
