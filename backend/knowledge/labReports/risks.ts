import { GAP } from "../../papers/layout";
import { isNormal, isOutside, type LabReading, type Person } from "./judge";
import { reading } from "./number";
import { cellsOf } from "./table";
import type { LabValue } from "./values";
import { plain, sentence } from "./words";

const verdict =
  /(?:\b(?<denied>no[nt]?)[- ](?:an? |in |at )?)?(?:\b(?<high>high|increased|raised|elevated|intermediate|moderate|borderline)|\b(?:low|lower|average|reduced))[- ]risk\W*$|\bscreen(?:ing)?[- ](?:(?<found>positive)|negative)\W*$/i;
const chance = /(?<![\d.,])1 ?(?:in|:|\/) ?\d[\d,]+/gi;

/** Only limits are so round. */
const isLimit = (one: string) => /\D(?:50|[12]50|[1-3]00|270|350|1,?000)$/.test(one);

export const isRisk = (line: string) => !!riskIn(line.replace(GAP, ""), { age: 30 });

/** "Trisomy 21   1 in 345   1 in 48   1 in 250   HIGH RISK": how likely something is, in the paper's own words. */
export function riskIn(line: string, person: Person): LabReading | undefined {
  const [first, ...others] = cellsOf(line);
  const { 0: said = "", groups } = verdict.exec(line) ?? {};
  const chances = line.match(chance) ?? [];
  if (!said || !chances.length || !/^[a-z]/i.test(first!.text) || sentence.test(line)) return;
  const name = first!.text.replace(/[\s:(–-]*\b1 ?(?:in|:|\/) ?\d.*$/i, "");
  if (!/[a-z]{3}/i.test(name) || verdict.test(name) || !(others.length || name !== first!.text)) return;
  // Behind the chance at that age stand that of this pregnancy and the limit.
  const own = chances.length > 1 && isLimit(chances.at(-1)!) ? chances.slice(0, -1) : chances;
  const value = own.length < chances.length || chances.length < 3 ? own.at(-1)! : "";
  const test: LabValue = {
    id: `risk ${plain(name)}`,
    name,
    unit: "",
    normal: "absent",
    high: [
      "Your paper calls this a raised risk. It is no illness, and more tests can tell.",
      "this week",
      "Ask your doctor what can be done now.",
    ],
  };
  return reading(
    test,
    [value, said.replace(/\W+$/, "").toLowerCase()].filter(Boolean).join(", "),
    "",
    "Low risk",
    !!(groups!.high || groups!.found) !== !!groups!.denied ? isOutside(test, "high", person) : isNormal(test),
  );
}
