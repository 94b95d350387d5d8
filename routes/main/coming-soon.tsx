export { ComingSoonScreen as default } from "@/features/legal/ComingSoonScreen";
