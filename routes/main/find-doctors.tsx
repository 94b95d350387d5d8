export { FindDoctorsScreen as default } from "@/features/doctors/FindDoctorsScreen";
