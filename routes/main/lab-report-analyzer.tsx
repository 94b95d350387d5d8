export { LabReportAnalyzer as default } from "@/features/analysers/LabReportScreen";
