export { DataManagementScreen as default } from "@/features/account/DataManagementScreen";
