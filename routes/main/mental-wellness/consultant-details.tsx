export { ConsultantDetailsScreen as default } from "@/features/wellnessOffers/ConsultantDetailsScreen";
