export { AIDoctorHomeScreen as default } from "@/features/aiDoctor/AIDoctorHomeScreen";
