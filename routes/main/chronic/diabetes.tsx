export { DiabetesContinuumScreen as default } from "@/features/programmes/screens";
