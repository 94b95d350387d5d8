export { SmartwatchDashboardScreen as default } from "@/features/monitoring/SmartwatchDashboardScreen";
