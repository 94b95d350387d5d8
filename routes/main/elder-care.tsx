export { ElderCareScreen as default } from "@/features/programmes/screens";
