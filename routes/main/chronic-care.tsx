export { ChronicCareScreen as default } from "@/features/programmes/screens";
