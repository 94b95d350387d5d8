export { FamilyConnections as default } from "@/features/family/FamilyConnections";
