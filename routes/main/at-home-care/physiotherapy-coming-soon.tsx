export { PhysiotherapyComingSoon as default } from "@/features/homeCare/ComingSoonScreens";
