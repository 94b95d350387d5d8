export { MoodTrackerScreen as default } from "@/features/wellness/MoodTrackerScreen";
