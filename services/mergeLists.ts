/**
 * A list that was edited here while the stored one may have changed elsewhere: what others added stays, and what
 * they took away does not come back. An edited entry replaces the stored one with the same `key`.
 */
export function merge<T>(
  shown: readonly T[],
  edited: readonly T[],
  stored: readonly T[],
  key: (entry: T) => unknown = (entry) => entry,
): T[] {
  if (JSON.stringify(shown) === JSON.stringify(stored)) return [...edited];
  const has = (list: readonly T[], entry: T) =>
    list.some((one) => JSON.stringify(one) === JSON.stringify(entry));
  const own = edited.filter((entry) => !has(shown, entry));
  const ownOf = (entry: T) => own.find((one) => key(one) === key(entry));
  const kept = stored
    .filter((entry) => ownOf(entry) || has(edited, entry) || !has(shown, entry))
    .map((entry) => ownOf(entry) ?? entry);
  return [...kept, ...own.filter((entry) => !kept.includes(entry))];
}
