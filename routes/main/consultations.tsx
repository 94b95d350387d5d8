export { ConsultationsScreen as default } from "@/features/consultations/ConsultationsScreen";
