export { HealthAlertBanner as default } from "@/features/monitoring/HealthAlertBanner";
