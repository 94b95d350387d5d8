export { MentalWellnessScreen as default } from "@/features/wellness/MentalWellnessScreen";
