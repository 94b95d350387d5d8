export { TherapyPage as default } from "@/features/homeCare/ServicePages";
