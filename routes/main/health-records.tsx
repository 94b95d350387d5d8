export { HealthRecordsScreen as default } from "@/features/records/HealthRecordsScreen";
