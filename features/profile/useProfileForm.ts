import { useFocusEffect } from "expo-router";
import { useCallback, useRef, useState } from "react";
import { useProfile } from "@/services/profile";
import { useCheck } from "@/widgets/kit/useCheck";
import {
  contactIn,
  type Edits,
  errorsOf,
  type ProfileForm,
  profileFormOf,
  refusalOf,
  type Shown,
} from "./profileForm";

/** The profile form: what is stored, and over it what the patient has typed. */
export function useProfileForm(userId: string | undefined) {
  const profile = useProfile(userId);
  const [{ before, now, since }, setTyped] = useState<Typed>({ before: {}, now: {}, since: 0 });
  const shown = useRef<Shown>({});

  // A return to the screen shows the record anew, once it is there; what is typed from then on stays.
  const edits: Edits = profile.answeredAt < since ? { ...before, ...now } : now;
  const latest = useRef(edits);
  latest.current = edits;
  useFocusEffect(
    useCallback(() => {
      setTyped({ before: latest.current, now: {}, since: Date.now() });
    }, []),
  );

  const form: ProfileForm = { ...profileFormOf(profile.data), ...edits };
  const faults = errorsOf(form);
  const check = useCheck(faults);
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
    check,
    isComplete: () => check.passes("Error", refusalOf(faults)),
  };
}

interface Typed {
  before: Edits;
  now: Edits;
  since: number;
}

export type ProfileDraft = ReturnType<typeof useProfileForm>;
