export { AIScreeningHistoryScreen as default } from "@/features/faceScan/AIScreeningHistoryScreen";
