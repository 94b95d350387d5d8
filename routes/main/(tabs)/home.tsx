export { CustomerHomeScreen as default } from "@/features/home/CustomerHomeScreen";
