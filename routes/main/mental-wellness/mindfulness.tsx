export { MindfulnessScreen as default } from "@/features/wellness/MindfulnessScreen";
