export { CaseStatusScreen as default } from "@/features/case/CaseStatusScreen";
