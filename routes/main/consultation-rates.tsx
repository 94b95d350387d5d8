export { ConsultationRatesScreen as default } from "@/features/practice/ConsultationRatesScreen";
