export { CorporateDashboardScreen as default } from "@/features/corporate/CorporateDashboardScreen";
