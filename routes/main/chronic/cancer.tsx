export { CancerContinuumScreen as default } from "@/features/programmes/screens";
