import { useDependents } from "@/services/dependents";
import { useUserId } from "@/stores/auth";
import { Chips } from "../kit/Chips";

interface Props {
  name: string;
  onChange: (name: string) => void;
}

/** One tap in place of typing; helpers then learn what the profile tells of this person. */
export function FamilyNames({ name, onChange }: Props) {
  const family = useDependents(useUserId()).data ?? [];
  if (!family.length) return null;
  return (
    <Chips
      strip
      label="Who in your family?"
      options={family.map(({ fullName }) => fullName)}
      value={name}
      onChange={onChange}
    />
  );
}
