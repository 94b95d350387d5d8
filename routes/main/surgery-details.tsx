export { SurgeryDetailsScreen as default } from "@/features/surgery/SurgeryDetailsScreen";
