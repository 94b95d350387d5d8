export { JourneyDetail as default } from "@/features/motherBaby/JourneyDetail";
