export { SmartwatchHistoryScreen as default } from "@/features/monitoring/SmartwatchHistoryScreen";
