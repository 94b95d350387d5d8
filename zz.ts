/*
 * Prints a sample of how stored papers are read, then the number of papers sampled.
 */
import { readdirSync, readFileSync } from "node:fs";
import { readMedicalPaper } from "@/backend/knowledge/papers/read";

const dir = "backend/knowledge/lines/papers/";
let n = 0,
  w = 0;
/**
 * With the defaults 6 and 0, the 6th, 12th and 18th paper are taken; policies are not counted.
 * `off` has to be below `step` to match anything.
 */
const step = Number(process.argv[2] ?? 6),
  off = Number(process.argv[3] ?? 0);
for (const f of readdirSync(dir).filter((f) => f.endsWith(".tsv")))
  for (const [at, p] of readFileSync(dir + f, "utf8")
    .split(/^# /m)
    .slice(1)
    .entries()) {
    const [kind = "", ...l] = p.trimEnd().split("\n");
    if (kind === "policy") continue;
    n++;
    if (n % step !== off) continue;
    w++;
    const r = readMedicalPaper(
      [l.map((x) => x.replace(/^[^\t]*\t/, "")).join("\n")],
      Date.parse("2026-12-28"),
      {},
    );
    const s = r.aiAnalysis.summary ?? "";
    const i = s.indexOf("Your paper says:");
    if (i >= 0)
      console.log(`${f} ${at} ${kind} -> ${r.documentType}: ${s.slice(i + 16).replace(/\n/g, "\n     ")}`);
  }
console.log(w);
