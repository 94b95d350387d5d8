export { AtHomeCareIndex as default } from "@/features/homeCare/AtHomeCareIndex";
