import { contactPhone } from "@/domain/phone";
import { showAlert } from "@/platform/alert";
import { type PhoneContact, pickContact } from "@/platform/contacts";

/** The name and number of a contact that the person picks; nothing when they pick none. Says what went wrong. */
export async function chooseContact() {
  try {
    const contact = await pickContact();
    if (contact === "refused")
      return showAlert(
        "Permission Required",
        "To select an emergency contact from your phone, please allow access to contacts in your device settings.",
      );
    if (!contact) return undefined;
    console.log("Contact selected");
    return { name: contact.name, phone: mobileOf(contact) };
  } catch (error) {
    console.log("Contact picker error:", error);
    showAlert(...explain(String(error)));
  }
}

const mobileOf = ({ phones }: PhoneContact) => {
  const mobile = phones.find(({ label }) => /mobile|cell/i.test(label ?? "")) ?? phones[0];
  return contactPhone(mobile?.number ?? "");
};

const explain = (error: string): [string, string] => {
  if (/permission|denied/i.test(error))
    return [
      "Permission Denied",
      "Access to contacts was denied. Please enable it in your device settings to use this feature.",
    ];
  if (/available/i.test(error))
    return [
      "Service Unavailable",
      "Contact service is not available on this device. Please enter the details manually.",
    ];
  return [
    "Unable to Access Contacts",
    "Could not open contact picker. Please enter the emergency contact details manually.",
  ];
};
