export { PostDischargeCare as default } from "@/features/recovery/PostDischargeCare";
