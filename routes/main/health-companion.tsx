export { HealthCompanionScreen as default } from "@/features/companion/HealthCompanionScreen";
