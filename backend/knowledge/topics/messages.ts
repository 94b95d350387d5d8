import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { TopicId } from "@/domain/symptoms/topics";

/*
 * What ordinary messages are about is learnt from those in the tables beside this file, each behind its topic; "none"
 * is nothing of health. To teach it something, write some there as people would.
 */

export type Kind = TopicId | "none";

export const messages = readdirSync(__dirname)
  .filter((file) => file.endsWith(".tsv"))
  .flatMap((file) => readFileSync(join(__dirname, file), "utf8").trim().split("\n"))
  .map((line) => line.split("\t") as [kind: Kind, text: string]);
