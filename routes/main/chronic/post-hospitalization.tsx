export { PostHospitalizationContinuumScreen as default } from "@/features/programmes/screens";
