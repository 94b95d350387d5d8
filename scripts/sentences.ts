import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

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

/** Changes with every sentence. */
export const versionOf = (all: ReturnType<typeof sentences>) =>
  createHash("sha256").update(JSON.stringify(all)).digest("hex").slice(0, 16);
