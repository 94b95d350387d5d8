export { MentalWellnessHub as default } from "@/features/wellness/MentalWellnessHub";
