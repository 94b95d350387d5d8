export { AITeleconsultationPage as default } from "@/features/teleconsultation/AITeleconsultationPage";
