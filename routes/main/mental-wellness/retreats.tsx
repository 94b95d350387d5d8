export { WellnessRetreatsScreen as default } from "@/features/wellnessOffers/WellnessRetreatsScreen";
