export { ResourcesScreen as default } from "@/features/wellness/ResourcesScreen";
