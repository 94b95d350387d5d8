export { HealthMonitorScreen as default } from "@/features/monitoring/HealthMonitorScreen";
