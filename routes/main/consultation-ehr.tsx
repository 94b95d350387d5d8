export { ConsultationEHRScreen as default } from "@/features/consultations/ConsultationEHRScreen";
