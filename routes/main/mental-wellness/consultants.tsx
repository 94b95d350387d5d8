export { MentalHealthConsultantsScreen as default } from "@/features/wellnessOffers/MentalHealthConsultantsScreen";
