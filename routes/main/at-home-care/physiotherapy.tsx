export { PhysiotherapyPage as default } from "@/features/homeCare/ServicePages";
