export { RetreatDetailsScreen as default } from "@/features/wellnessOffers/RetreatDetailsScreen";
