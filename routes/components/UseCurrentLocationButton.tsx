export { UseCurrentLocationButton as default } from "@/widgets/places/UseCurrentLocationButton";
