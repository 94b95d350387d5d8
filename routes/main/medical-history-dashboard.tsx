export { MedicalHistoryDashboard as default } from "@/features/medicalHistory/MedicalHistoryDashboard";
