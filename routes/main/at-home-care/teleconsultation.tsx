export { TeleconsultationPage as default } from "@/features/homeCare/ServicePages";
