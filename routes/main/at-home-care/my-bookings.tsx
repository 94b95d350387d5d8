export { MyBookingsPage as default } from "@/features/homeCare/MyBookingsPage";
