export { FindLabsScreen as default } from "@/features/labs/FindLabsScreen";
