export { SecondOpinion as default } from "@/features/analysers/SecondOpinionScreen";
