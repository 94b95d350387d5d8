export { ZaveRoz as default } from "@/features/hospital/ZaveRoz";
