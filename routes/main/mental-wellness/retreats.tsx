export { WellnessRetreats as default } from "@/features/wellnessOffers/WellnessRetreats";
