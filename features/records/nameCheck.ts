import type { PatientFilter, RecordAnalysis } from "@/domain/healthRecord";

const plain = (name: string) => name.toLowerCase().replace(/\s+/g, " ").trim();

/** The name on a paper that belongs to nobody known; then the person is asked who that is. */
export function unknownName(
  { name, patient_name }: NonNullable<RecordAnalysis["patientInfo"]> = {},
  ownName: string,
  filters: readonly PatientFilter[],
): string | undefined {
  const detected = name || patient_name;
  if (!detected || detected === "Unknown" || detected === "N/A") return undefined;
  const wanted = plain(detected);
  // A family shares the last one; "K Ramesh" has no other.
  const names = plain(ownName)
    .split(" ")
    .filter((word) => word.length > 2);
  const ownWords = names.slice(0, Math.max(1, names.length - 1));
  const isKnown =
    ownWords.some((word) => wanted.includes(word)) ||
    personsIn(filters).some((person) => {
      const known = person.name.toLowerCase();
      return known && (known.includes(wanted) || wanted.includes(known));
    });
  return isKnown || wanted.length < 2 ? undefined : detected;
}

/** Those of the filters that are somebody. */
export const personsIn = (filters: readonly PatientFilter[]) =>
  filters.filter(({ id }) => id !== "all" && id !== "unidentified");
