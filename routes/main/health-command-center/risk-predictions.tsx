export { RiskPredictionsScreen as default } from "@/features/commandCenter/RiskPredictionsScreen";
