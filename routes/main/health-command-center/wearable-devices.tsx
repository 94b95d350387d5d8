export { WearableDevicesComingSoon as default } from "@/features/commandCenter/WearableDevicesComingSoon";
