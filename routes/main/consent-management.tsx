export { ConsentManagementScreen as default } from "@/features/account/ConsentManagementScreen";
