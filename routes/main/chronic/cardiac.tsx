export { CardiacContinuumScreen as default } from "@/features/programmes/screens";
