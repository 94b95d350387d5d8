export { ShareScreeningScreen as default } from "@/features/faceScan/ScreeningScreen";
