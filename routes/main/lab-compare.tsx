export { LabCompareScreen as default } from "@/features/labs/LabCompareScreen";
