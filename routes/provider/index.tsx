export { ProviderAuth as default } from "@/features/provider/ProviderAuth";
