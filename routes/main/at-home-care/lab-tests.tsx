export { LabTestsPage as default } from "@/features/homeCare/ServicePages";
