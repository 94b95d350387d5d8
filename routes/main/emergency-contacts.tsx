export { EmergencyContactsScreen as default } from "@/features/contacts/EmergencyContactsScreen";
