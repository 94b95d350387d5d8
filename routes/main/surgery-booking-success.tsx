export { SurgeryBookingSuccess as default } from "@/features/surgery/SurgeryBookingSuccess";
