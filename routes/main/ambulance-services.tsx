export { AmbulanceServicesScreen as default } from "@/features/ambulance/AmbulanceServicesScreen";
