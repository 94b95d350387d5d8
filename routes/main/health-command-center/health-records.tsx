export { HealthCommandCenterRecords as default } from "@/features/commandCenter/forwards";
