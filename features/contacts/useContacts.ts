import { useCallback, useEffect, useRef, useState } from "react";
import { contactsOf, type EmergencyContact } from "@/domain/profile";
import { merge } from "@/services/merge";
import { changeProfile, readProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { joined } from "./contact";

/** The contacts as they stand on the screen. Nothing is stored before `save`. */
export function useContacts() {
  const userId = useUserId();
  const [contacts, setContacts] = useState<EmergencyContact[]>([]);
  const [state, setState] = useState<"loading" | "ready" | "failed">("loading");
  const [stored, setStored] = useState<EmergencyContact[]>([]);
  const current = useRef(0);

  const load = useCallback(async () => {
    if (!userId) return;
    const own = ++current.current;
    setState("loading");
    try {
      const found = contactsOf(await readProfile(userId));
      if (own !== current.current) return;
      setStored(found);
      setContacts((added) => joined(found, added));
      setState("ready");
    } catch (error) {
      console.error("Error loading contacts:", error);
      if (own === current.current) setState("failed");
    }
  }, [userId]);

  useEffect(() => {
    load();
    return () => {
      current.current++;
    };
  }, [load]);

  const save = async (list: EmergencyContact[]) => {
    await changeProfile(userId!, (now) => ({
      emergencyContacts:
        state === "ready"
          ? merge(stored, list, contactsOf(now), ({ phone }) => phone)
          : joined(contactsOf(now), list),
    }));
    setStored(list);
  };

  return {
    contacts,
    setContacts,
    stored,
    save,
    loading: state === "loading",
    failed: state === "failed",
    refreshing: false,
    reload: load,
  };
}
