export { SmartwatchConnectComingSoon as default } from "@/features/monitoring/SmartwatchConnectComingSoon";
