export { WomensHealthScreen as default } from "@/features/programmes/screens";
