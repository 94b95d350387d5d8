export { BookDoctorScreen as default } from "@/features/doctors/BookDoctorScreen";
