export { LabBookingScreen as default } from "@/features/labs/LabBookingScreen";
