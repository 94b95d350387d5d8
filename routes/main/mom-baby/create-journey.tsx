export { CreateJourney as default } from "@/features/motherBaby/CreateJourney";
