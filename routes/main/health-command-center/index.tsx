export { HealthCommandCenterScreen as default } from "@/features/commandCenter/HealthCommandCenterScreen";
