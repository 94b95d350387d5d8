export { GeneralCareScreen as default } from "@/features/programmes/screens";
