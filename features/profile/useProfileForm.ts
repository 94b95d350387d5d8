import { useFocusEffect } from "expo-router";
import { useCallback, useRef, useState } from "react";
import type { View } from "react-native";
import { useProfile } from "@/services/profile";
import {
  contactIn,
  type Edits,
  type Errors,
  errorsOf,
  formOf,
  type ProfileForm,
  type Shown,
} from "./profileForm";

/** The profile form: what is stored, and over it what the patient has typed. */
export function useProfileForm(userId: string | undefined) {
  const profile = useProfile(userId);
  const [{ before, now, since }, setTyped] = useState<Typed>({ before: {}, now: {}, since: 0 });
  const [refused, setRefused] = useState(false);
  const shown = useRef<Shown>({});
  const places = useRef<Partial<Record<keyof ProfileForm, View | null>>>({});

  // A return to the screen shows the record anew, once it is there; what is typed from then on stays.
  const edits: Edits = profile.answeredAt < since ? { ...before, ...now } : now;
  const latest = useRef(edits);
  latest.current = edits;
  useFocusEffect(
    useCallback(() => {
      setTyped({ before: latest.current, now: {}, since: Date.now() });
      setRefused(false);
    }, []),
  );

  const form: ProfileForm = { ...formOf(profile.data), ...edits };
  const errors: Errors = errorsOf(form);
  const change = (changes: Edits) => {
    const contact = contactIn(form);
    const touched = Object.keys(changes).some((name) => name in contact)
      ? { ...contact, ...changes }
      : changes;
    for (const name of Object.keys(touched) as (keyof ProfileForm)[])
      if (!(name in edits)) shown.current[name] = profile.data;
    setTyped((typed) => ({ ...typed, now: { ...typed.now, ...touched } }));
  };
  return {
    profile,
    form,
    edits,
    shown,
    change,
    errors,
    /** Beside the fields they stand only after a save was refused, until they are mended. */
    shownErrors: refused ? errors : {},
    refuse: () => setRefused(true),
    /** Where each field stands on the page: a refused save leads back to the first that is wrong. */
    places,
  };
}

interface Typed {
  before: Edits;
  now: Edits;
  since: number;
}

export type ProfileDraft = ReturnType<typeof useProfileForm>;
