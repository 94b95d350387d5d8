import { useState } from "react";
import { contactsOf, type EmergencyContact } from "@/domain/profile";
import { merge } from "@/services/mergeLists";
import { changeProfile, useProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { joined } from "./contact";

interface Edited {
  list: EmergencyContact[];
  /** What was stored when the first change was made; nothing while that was not known. */
  before?: EmergencyContact[];
}

/** The contacts as they stand on the screen. Nothing is stored before `save`. */
export function useContacts() {
  const userId = useUserId();
  const profile = useProfile(userId, "loading contacts");
  const [edited, setEdited] = useState<Edited>();
  const stored = profile.data && contactsOf(profile.data);
  const before = edited?.before;
  const contacts = before ? edited.list : joined(stored ?? [], edited?.list ?? []);

  return {
    ...profile,
    stored: stored ?? [],
    contacts,
    setContacts: (list: EmergencyContact[]) => setEdited({ list, before: before ?? stored }),
    async save(list: EmergencyContact[]) {
      const known = before ?? stored;
      await changeProfile(userId!, (now) => ({
        emergencyContacts: known
          ? merge(known, list, contactsOf(now), ({ phone }) => phone)
          : joined(contactsOf(now), list),
      }));
      setEdited(undefined);
    },
  };
}
