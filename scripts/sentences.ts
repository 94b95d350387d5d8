import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { signsOf } from "../domain/symptoms/danger";

const folder = "domain/symptoms/sentences";

/**
 * What people wrote, each line behind what it speaks of; a file for each who wrote them. A third column may name the
 * facts that an emergency tells, and "+kind" for a second one: "-" is none.
 */
export const sentences = () =>
  readdirSync(folder)
    .sort()
    .flatMap((writer) =>
      readFileSync(join(folder, writer), "utf8")
        .trim()
        .split("\n")
        .map((line) => {
          const [kind = "", text = "", told] = line.split("\t");
          return { writer, kind, text, told: told?.split(" ").filter((fact) => fact !== "-") };
        }),
    );

/** Changes with every sentence, and with what its words are known by. */
export function versionOf(all: ReturnType<typeof sentences>) {
  const hash = createHash("sha256");
  for (const { kind, text, told } of all) hash.update(`${kind} ${signsOf(text)} ${told}\n`);
  return hash.digest("hex").slice(0, 16);
}
