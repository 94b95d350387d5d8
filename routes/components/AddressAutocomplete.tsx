export { AddressAutocomplete as default } from "@/widgets/AddressAutocomplete";
