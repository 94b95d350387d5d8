export { VaccinationsScreen as default } from "@/features/commandCenter/forwards";
