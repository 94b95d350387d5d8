export { WomenChildHealthScreen as default } from "@/features/programmes/screens";
