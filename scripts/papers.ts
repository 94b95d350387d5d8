import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

const folder = "backend/knowledge/lines/papers";

export interface WrittenPaper {
  writer: string;
  isPolicy: boolean;
  lines: {
    role: string;
    text: string;
    /** What stands behind the role: times and name of a medicine, a sum, a date. */
    told: string;
  }[];
}

/** What people wrote as papers really look, each line behind its role; a file for each who wrote them. */
export const writtenPapers = (): WrittenPaper[] =>
  readdirSync(folder)
    .filter((file) => file.endsWith(".tsv"))
    .sort()
    .flatMap((writer) =>
      readFileSync(join(folder, writer), "utf8")
        .split(/^# /m)
        .slice(1)
        .map((paper) => {
          const [kind = "", ...lines] = paper.trimEnd().split("\n");
          return {
            writer,
            isPolicy: kind === "policy",
            lines: lines.filter(Boolean).map((line) => {
              const [, role = "", told = "", text = ""] = /^(\S+) ?([^\t]*)\t(.*)$/.exec(line) ?? [];
              return { role, told, text };
            }),
          };
        }),
    );

/** Changes with every line of them. */
export const versionOf = (papers: readonly WrittenPaper[]) =>
  createHash("sha256").update(JSON.stringify(papers)).digest("hex").slice(0, 16);
