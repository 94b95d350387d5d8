export { DrugInteractionChecker as default } from "@/features/drugInteraction/DrugInteractionChecker";
