import type { CrisisHelpline } from "./wellness";

const always = {
  is_toll_free: true,
  available_hours: "24 hours, every day",
  languages: ["Hindi", "English", "the language of your state"],
};

const teleManas = {
  ...always,
  phone: "14416",
  languages: ["Hindi", "English", "18 more Indian languages"],
};

const emergency = { ...always, phone: "112" };

/**
 * Only the Government of India's own short numbers, and of these only what answers day and night: people dial them in
 * their worst hour. The app holds them too, for when there is no network.
 */
export const HELPLINES: readonly CrisisHelpline[] = [
  {
    id: "tele-manas",
    category: "General Mental Zidezu",
    name: "Tele-MANAS",
    description: "Talk to a trained counsellor about fear, sadness, stress or sleep. It is confidential.",
    ...teleManas,
  },
  {
    id: "tele-manas-suicide",
    category: "Suicide Prevention",
    name: "Tele-MANAS",
    description:
      "For thoughts of ending your life, or worry about someone else. Call before you do anything.",
    ...teleManas,
  },
  {
    id: "emergency-suicide",
    category: "Suicide Prevention",
    name: "Emergency",
    description: "If someone is about to harm themselves, is hurt or has taken poison or too many tablets.",
    ...emergency,
  },
  {
    id: "women-helpline",
    category: "Women Safety",
    name: "Women Helpline",
    description:
      "For violence, threats or harassment, at home or outside. They can arrange police, shelter and a lawyer.",
    ...always,
    phone: "181",
  },
  {
    id: "emergency-women",
    category: "Women Safety",
    name: "Emergency",
    description: "If you are in danger now. Police, ambulance and fire brigade answer on this one number.",
    ...emergency,
  },
  {
    id: "ambulance-mothers",
    category: "Women Safety",
    name: "Ambulance for Mothers and Babies",
    description: "Free transport to a government hospital in pregnancy, for birth and for a sick newborn.",
    ...always,
    phone: "102",
  },
  {
    id: "child-helpline",
    category: "Child Helpline",
    name: "Child Helpline",
    description:
      "For everyone under 18 who is hurt, afraid, lost or made to work. Adults can call for a child, too.",
    ...always,
    phone: "1098",
  },
  {
    id: "tele-manas-seniors",
    category: "Senior Citizens",
    name: "Tele-MANAS",
    description:
      "For loneliness, grief or worry in later years. Whoever cares for a parent can call as well.",
    ...teleManas,
  },
  {
    id: "emergency-seniors",
    category: "Senior Citizens",
    name: "Emergency",
    description:
      "If an older person has fallen, is suddenly confused or weak, cannot be found, or is being hurt.",
    ...emergency,
  },
  {
    id: "tele-manas-addiction",
    category: "Addiction",
    name: "Tele-MANAS",
    description: "For trouble with alcohol, tobacco or drugs. Families can call as well.",
    ...teleManas,
  },
  {
    id: "ambulance-overdose",
    category: "Addiction",
    name: "Ambulance",
    description:
      "If someone cannot be woken, breathes slowly or has a fit after drink or drugs. No answer? Call 112.",
    ...always,
    phone: "108",
  },
];
