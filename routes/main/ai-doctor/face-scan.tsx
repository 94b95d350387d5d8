export { FaceScanScreen as default } from "@/features/faceScan/FaceScanScreen";
