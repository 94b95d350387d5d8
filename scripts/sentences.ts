import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { signsOf } from "../domain/symptoms/danger";

const folder = "domain/symptoms/sentences";

/** What people wrote, each line behind what it speaks of; a file for each who wrote them. */
export const sentences = () =>
  readdirSync(folder)
    .sort()
    .flatMap((writer) =>
      readFileSync(join(folder, writer), "utf8")
        .trim()
        .split("\n")
        .map((line) => {
          const [kind = "", text = ""] = line.split("\t");
          return { writer, kind, text };
        }),
    );

/** Changes with every sentence, and with what its words are known by. */
export function versionOf(all: ReturnType<typeof sentences>) {
  const hash = createHash("sha256");
  for (const { kind, text } of all) hash.update(`${kind} ${signsOf(text)}\n`);
  return hash.digest("hex").slice(0, 16);
}
