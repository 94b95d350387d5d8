export { PatientLoginScreen as default } from "@/features/login/PatientLoginScreen";
