export { HelplinesScreen as default } from "@/features/wellness/HelplinesScreen";
