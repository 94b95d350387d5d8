export { InstallScreen as default } from "@/features/install/InstallScreen";
