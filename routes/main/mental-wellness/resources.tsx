export { WellnessResources as default } from "@/features/wellness/WellnessResources";
