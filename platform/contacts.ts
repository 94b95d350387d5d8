import { Contact, ContactField, requestPermissionsAsync } from "expo-contacts";

export interface PhoneContact {
  name: string;
  phones: { label?: string; number?: string }[];
}

/** Opens the phone's contact picker: "refused" without the permission, `null` when nobody was picked. */
export async function pickContact(): Promise<PhoneContact | "refused" | null> {
  const { granted } = await requestPermissionsAsync();
  if (!granted) return "refused";
  const contact = await Contact.presentPicker();
  if (!contact) return null;
  const { fullName, givenName, phones } = await contact.getDetails([
    ContactField.FULL_NAME,
    ContactField.GIVEN_NAME,
    ContactField.PHONES,
  ]);
  return { name: fullName || givenName || "", phones: phones ?? [] };
}
