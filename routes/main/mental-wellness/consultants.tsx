export { MentalHealthConsultants as default } from "@/features/wellnessOffers/MentalHealthConsultants";
