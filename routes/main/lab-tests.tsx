export { LabTestsScreen as default } from "@/features/labs/LabTestsScreen";
