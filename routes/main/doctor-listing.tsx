export { DoctorListingScreen as default } from "@/features/surgery/DoctorListingScreen";
