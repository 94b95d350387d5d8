export { SurgeryRecoveryContinuumScreen as default } from "@/features/programmes/screens";
