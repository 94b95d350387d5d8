export { ScreeningScreen as default } from "@/features/faceScan/ScreeningScreen";
