export { PediatricCareScreen as default } from "@/features/programmes/screens";
