export { MindfulnessExercises as default } from "@/features/wellness/MindfulnessExercises";
