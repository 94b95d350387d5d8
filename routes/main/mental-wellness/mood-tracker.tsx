export { MoodTracker as default } from "@/features/wellness/MoodTracker";
