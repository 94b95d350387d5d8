export { FamilyHistoryScreen as default } from "@/features/familyHistory/FamilyHistoryScreen";
