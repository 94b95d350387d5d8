export { CorporateEmergencyScreen as default } from "@/features/corporate/CorporateEmergencyScreen";
