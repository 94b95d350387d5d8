export { SmartwatchDashboard as default } from "@/features/monitoring/SmartwatchDashboard";
