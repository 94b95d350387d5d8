export { HealthAssessmentScreen as default } from "@/features/assessment/HealthAssessmentScreen";
