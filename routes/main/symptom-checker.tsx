export { SymptomCheckerScreen as default } from "@/features/symptomChecker/SymptomCheckerScreen";
