export { InsuranceSupportScreen as default } from "@/features/insurance/InsuranceSupportScreen";
