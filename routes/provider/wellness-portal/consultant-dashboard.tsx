export { ConsultantDashboard as default } from "@/features/provider/ConsultantDashboard";
