import type { HealthRecord } from "@/domain/healthRecord";
import { getDocTypeInfo, normalizeDocType, RECORD_KINDS, type RecordKind } from "@/domain/records";

export type ViewMode = "date" | "type";

/** What the list shows: records, and above each group what they have in common. */
export type Entry = HealthRecord | { heading: string };

const month = new Intl.DateTimeFormat("en-IN", { month: "long", year: "numeric" });

const monthOf = ({ uploadDate, createdAt }: HealthRecord) => {
  const date = new Date(uploadDate || createdAt || "");
  return Number.isNaN(date.getTime()) ? "Unknown date" : month.format(date);
};

/** Discharge summaries have no pill of their own. */
const kindOf = ({ documentType }: HealthRecord) => {
  const kind = normalizeDocType(documentType);
  return RECORD_KINDS.find(({ id }) => id === kind)?.name ?? getDocTypeInfo(kind).name;
};

/** The records of one kind, or of all, in groups: by month, or by kind. Within each, they keep their order. */
export function arrange(records: readonly HealthRecord[], by: ViewMode, kind: RecordKind | "all"): Entry[] {
  const groups = new Map<string, HealthRecord[]>();
  for (const record of records) {
    if (kind !== "all" && normalizeDocType(record.documentType) !== kind) continue;
    const heading = by === "date" ? monthOf(record) : kindOf(record);
    const group = groups.get(heading);
    if (group) group.push(record);
    else groups.set(heading, [record]);
  }
  return [...groups].flatMap(([heading, group]) => [{ heading }, ...group]);
}
