export { HospitalAppointmentScreen as default } from "@/features/hospital/HospitalAppointmentScreen";
