/*
 * Keeps analyses of faces as rows of one table, each with its owner, and gives them out as history
 * items. A row leaves only through `shown`, which turns its stored time into ISO text. The key
 * given to `add` is the one that `sentWith` looks up later.
 */
import type { FaceAnalysis, ScreeningHistoryItem } from "@/domain/screening";
import { newCode, type Records, type Row } from "../store/records";

type Screening = Pick<FaceAnalysis, "structured_data" | "analysis" | "disclaimer"> & {
  kind: "comprehensive";
};

const shown = ({ id, at, data }: Row<Screening>): ScreeningHistoryItem => ({
  screening_id: id,
  created_at: new Date(at).toISOString(),
  analysis_type: data.kind,
  analysis_result: data.analysis,
  structured_data: data.structured_data,
  disclaimer: data.disclaimer,
  shared_with_doctors: [],
});

/** What was found in pictures of people's faces; the pictures themselves are not kept. */
export function createScreenings(records: Records) {
  const table = records.table<Screening>("screenings");
  return {
    add: (userId: string, found: Omit<Screening, "kind">, key?: string) =>
      shown(table.add(userId, { kind: "comprehensive", ...found }, { id: `SCR-${newCode(8)}`, key })),
    sentWith: (key: string) => {
      const row = table.byKey(key);
      return row && shown(row);
    },
    /** The newest first. */
    of: (userId: string, limit?: number) => table.of(userId, { limit }).map(shown),
    // The id of another person's screening gives undefined, just like an unknown id, so the answer
    // does not tell that it exists.
    own(userId: string, id: string) {
      const row = table.get(id);
      return row?.owner === userId ? shown(row) : undefined;
    },
  };
}

export type Screenings = ReturnType<typeof createScreenings>;
