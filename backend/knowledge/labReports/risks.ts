import { GAP } from "../../papers/layout";
import { isNormal, isOutside, type LabReading, type Person } from "./judge";
import { reading } from "./number";
import { cellsOf } from "./table";
import type { LabValue } from "./values";
import { plain, sentence, toNumber } from "./words";

const verdict =
  /(?:\b(?<denied>no[nt]?)[- ](?:an? |in |at )?)?(?:\b(?<high>high|increased|raised|elevated|intermediate|moderate|borderline)|\b(?:low|lower|average|reduced))[- ]risk\W*$|\bscreen(?:ing)?[- ](?:(?<found>positive)|negative)\W*$/i;
const chance = /(?<![\d.,])1 ?(?:in|:|\/) ?\d[\d,]+/gi;

/** Only limits are so round. */
const isLimit = (one: string) => /\D(?:50|[12]50|[1-3]00|270|350|1,?000)$/.test(one);

/** "Down syndrome risk   1 in 96   Screen positive (cut-off 1:250)" */
const limitBehind = /[^\S\n(,;]+[(,;]?cut.?off\W*(?:value\W*)?1 ?(?:in|:|\/) ?([\d,]+)\)?[^\S\n]*$/im;
export const withoutLimits = (text: string) => text.replace(new RegExp(limitBehind, "gim"), "");

/** "Combined risk for trisomy 21   1:140", without a word for it, and not that of her age alone */
const ofBaby =
  /^(?!.*\b(?:age|background|a priori|cut.?off|if|general|population)\b).*\b(?:trisomy|down['’]?s?|edwards?['’]?s?|patau['’]?s?|neural tube)\b/i;
/** PHYSICIAN: from here on laboratories speak of a raised risk, where their paper has no limit of its own. */
const usualLimit = 250;

export const isRisk = (line: string) => !!riskIn(line.replace(GAP, ""), { age: 30 });

/** "Trisomy 21   1 in 345   1 in 48   1 in 250   HIGH RISK": how likely something is, in the paper's own words. */
export function riskIn(written: string, person: Person): LabReading | undefined {
  const [, limit = usualLimit] = limitBehind.exec(written) ?? [];
  const bare = written.replace(limitBehind, "");
  const [only = "", ...more] = bare.match(chance) ?? [];
  const isBare = only && !more.length && ofBaby.test(bare) && !verdict.test(bare);
  const isHigh = toNumber(only.replace(/^1 ?\D+/, "")) <= toNumber(`${limit}`);
  const line = isBare ? `${bare.trimEnd()}   ${isHigh ? "high" : "low"} risk` : bare;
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

/** "PAPP-A   4.10 mIU/mL   1.21 MoM": from these the risk was reckoned. */
const ofMarkers =
  /\bmom\b|^\W*(?:(?:free|total|serum|maternal) )*(?:papp|f?b?(?:eta)?[- ]?hcg|afp|alpha[- ]?f|(?:unconjugated )?(?:o?estriol|ue3)|inhibin|nuchal|nt\b|crown|crl\b)/i;

/** Of each line, what it says of a risk: "note" where it only served to reckon one. */
export function risksIn(lines: readonly string[], person: Person): (LabReading | "note" | undefined)[] {
  const risks = lines.map((line) => riskIn(line.replace(GAP, ""), person));
  const isScreening = risks.some(Boolean) && lines.some((line) => /\bmom\b/i.test(line));
  return risks.map((risk, at) => risk ?? (isScreening && ofMarkers.test(lines[at]!) ? "note" : undefined));
}
