import { useState } from "react";
import type { Dependent } from "@/domain/dependent";
import { Chips } from "../kit/Chips";

interface Props {
  family: readonly Dependent[] | null | undefined;
  name: string;
  onChange: (name: string) => void;
}

/** One tap in place of typing; helpers then learn what the profile tells of this person. */
export function FamilyNames({ family, name, onChange }: Props) {
  // Whoever is not known by now must not push away what is about to be tapped.
  const [known] = useState(family ?? []);
  if (!known.length) return null;
  return (
    <Chips
      strip
      label="Who in your family?"
      options={known.map(({ fullName }) => fullName)}
      value={name}
      onChange={onChange}
    />
  );
}
