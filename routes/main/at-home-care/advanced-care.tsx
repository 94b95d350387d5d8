export { AdvancedCarePage as default } from "@/features/homeCare/ServicePages";
