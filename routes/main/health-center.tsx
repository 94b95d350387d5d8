export { AdvancedHealthCenterScreen as default } from "@/features/assessment/AdvancedHealthCenterScreen";
