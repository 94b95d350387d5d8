export { DailyTrackerScreen as default } from "@/features/dailyTracker/DailyTrackerScreen";
