export { VaccinationScreen as default } from "@/features/vaccination/VaccinationScreen";
