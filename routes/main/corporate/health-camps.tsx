export { HealthCampsScreen as default } from "@/features/corporate/HealthCampsScreen";
