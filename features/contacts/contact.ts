import type { EmergencyContact } from "@/domain/profile";

export const MOST_CONTACTS = 5;

export const RELATIONS = ["Spouse", "Parent", "Sibling", "Child", "Friend", "Colleague", "Other"] as const;

export interface ContactForm {
  name: string;
  relation: string;
  phone: string;
}

export const emptyForm: ContactForm = { name: "", relation: "", phone: "" };

export const contactFormOf = ({ name, relation = "", phone }: EmergencyContact): ContactForm => ({
  name,
  relation,
  phone,
});

/** Somebody has typed into the form; a chosen relation alone cannot be taken back and does not count. */
export const isBegun = ({ name, phone }: ContactForm) => !!(name.trim() || phone.trim());

const trimmed = ({ name, relation, phone }: ContactForm): ContactForm => ({
  name: name.trim(),
  relation: relation.trim(),
  phone: phone.trim(),
});

export const contactFaults = (form: ContactForm) => {
  const { name, relation, phone } = trimmed(form);
  return {
    name: !name && "Please enter the name",
    relation: !relation && "Please choose the relationship",
    phone: !/^\d{10}$/.test(phone) && "Please enter valid 10-digit phone number",
  };
};

/** What is said of a contact that cannot be kept, where one sentence speaks of all that is missing. */
export const refusalOf = (form: ContactForm) =>
  Object.values(trimmed(form)).every(Boolean) ? undefined : "Please fill all fields";

/** The list with what the form says: in the place of the contact that is edited, else at the end. */
export const withForm = (
  list: readonly EmergencyContact[],
  form: ContactForm,
  edited?: EmergencyContact,
): EmergencyContact[] =>
  edited && list.includes(edited)
    ? list.map((contact) =>
        contact === edited ? { ...trimmed(form), isPrimary: edited.isPrimary ?? false } : contact,
      )
    : [...list, { ...trimmed(form), isPrimary: !list.length }];

/** Contacts that were added while the stored ones were not known yet, behind those. */
export const joined = (
  stored: readonly EmergencyContact[],
  added: readonly EmergencyContact[],
): EmergencyContact[] => {
  const others = added.filter(({ phone }) => !stored.some((contact) => contact.phone === phone));
  return [
    ...stored,
    ...others.map((contact) => (stored.length ? { ...contact, isPrimary: false } : contact)),
  ];
};
