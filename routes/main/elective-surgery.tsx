export { ElectiveSurgeryScreen as default } from "@/features/surgery/ElectiveSurgeryScreen";
