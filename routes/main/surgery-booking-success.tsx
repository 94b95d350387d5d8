export { SurgeryBookingSuccessScreen as default } from "@/features/surgery/SurgeryBookingSuccessScreen";
