export { CrisisHelplines as default } from "@/features/wellness/CrisisHelplines";
