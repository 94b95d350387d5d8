import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

const papers = "backend/knowledge/lines/papers";
const asked = "backend/knowledge/lines/asked";

const filesIn = (folder: string) =>
  readdirSync(folder)
    .filter((file) => file.endsWith(".tsv"))
    .sort()
    .map((writer) => ({ writer, text: readFileSync(join(folder, writer), "utf8") }));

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
  filesIn(papers).flatMap(({ writer, text }) =>
    text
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

/** A question about an insurance paper, a line that may answer one, or a few words of either. */
export interface Asked {
  writer: string;
  /** What it speaks of, the main subject first. */
  subjects: string[];
  /** What a question wants. */
  want?: string;
  text: string;
}

/** So many sentences are made with each word. */
const SENTENCES = 3;

export function writtenQuestions(): Asked[] {
  const rows = filesIn(asked).flatMap(({ writer, text }) =>
    text
      .trimEnd()
      .split("\n")
      .map((row) => ({ writer, cells: row.split("\t") })),
  );
  const sentences = rows.flatMap(({ cells: [kind, want, text] }) =>
    kind === "f" ? { want: want === "-" ? undefined : want, text: text! } : [],
  );
  let made = 0;
  return rows.flatMap(({ writer, cells: [kind, named = "", ...rest] }) => {
    if (kind === "f") return [];
    const subjects = named === "-" ? [] : named.split("+");
    const [want] = kind === "q" ? rest.splice(0, 1) : [];
    const said = rest.join("   ");
    if (kind !== "w") return { writer, subjects, want, text: said };
    return said.split(", ").flatMap((word) => [
      { writer, subjects, text: word },
      // So that what stands around a word is known to say nothing of its subject.
      ...Array.from({ length: SENTENCES }, () => {
        const { want, text } = sentences[made++ % sentences.length]!;
        return { writer, subjects, want, text: text.replace("…", word) };
      }),
    ]);
  });
}

/** Changes with every line of them. */
export const versionOf = (written: readonly (WrittenPaper | Asked)[]) =>
  createHash("sha256").update(JSON.stringify(written)).digest("hex").slice(0, 16);
