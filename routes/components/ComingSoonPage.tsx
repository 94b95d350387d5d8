export { ComingSoonPage as default } from "@/widgets/ComingSoonPage";
