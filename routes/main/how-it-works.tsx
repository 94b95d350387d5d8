export { HowItWorksScreen as default } from "@/features/legal/HowItWorksScreen";
