export { BookAppointmentScreen as default } from "@/features/doctors/BookAppointmentScreen";
