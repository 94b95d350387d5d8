export { HealthQuestionnaireScreen as default } from "@/features/assessment/HealthQuestionnaireScreen";
