export { FamilyHealthScreen as default } from "@/features/familyHealth/FamilyHealthScreen";
