export { UseCurrentLocationButton as default } from "@/widgets/UseCurrentLocationButton";
