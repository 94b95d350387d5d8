export { MomBabyZaveRoz as default } from "@/features/motherBaby/MomBabyZaveRoz";
