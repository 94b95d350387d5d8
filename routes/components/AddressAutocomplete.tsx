export { AddressAutocomplete as default } from "@/widgets/places/AddressAutocomplete";
