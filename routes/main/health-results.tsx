export { HealthResultsScreen as default } from "@/features/assessment/HealthResultsScreen";
