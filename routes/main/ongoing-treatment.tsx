export { OngoingTreatmentScreen as default } from "@/features/hospital/OngoingTreatmentScreen";
