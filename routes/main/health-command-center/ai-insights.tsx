export { AIInsightsScreen as default } from "@/features/commandCenter/AIInsightsScreen";
