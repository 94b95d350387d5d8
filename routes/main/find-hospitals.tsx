export { FindHospitalsScreen as default } from "@/features/hospital/FindHospitalsScreen";
