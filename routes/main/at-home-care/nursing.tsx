export { NursingPage as default } from "@/features/homeCare/ServicePages";
