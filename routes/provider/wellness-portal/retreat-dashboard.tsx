export { RetreatDashboard as default } from "@/features/provider/RetreatDashboard";
