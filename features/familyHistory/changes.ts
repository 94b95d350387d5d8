import type { FamilyHistoryMember } from "@/domain/familyHistory";

/** By the id of a relative: what is now known of them, or `null` where they were deleted. */
export type Changes = Record<string, FamilyHistoryMember | null>;

/** The same list with the changes in it: relatives keep their place, new ones come last. */
export const changedBy = (
  changes: Changes,
  family: readonly FamilyHistoryMember[],
): FamilyHistoryMember[] => {
  const known = new Set(family.map(({ id }) => id));
  return [
    ...family.flatMap((member) => (member.id in changes ? (changes[member.id] ?? []) : member)),
    ...Object.values(changes).flatMap((member) => (member && !known.has(member.id) ? member : [])),
  ];
};
