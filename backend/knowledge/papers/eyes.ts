import type { RecordAnalysis } from "@/domain/healthRecord";
import { cannotWait, rank, see } from "../labReports/judge";
import { cellsOf, withHeads } from "../labReports/table";
import { findingsIn } from "./findings";

export const EYES = "Eye Examination";

const SIDES = {
  right: /(?<![\p{L}/])(?:right|rt|r\/?e|o\.?d|r)(?![\p{L}/])/iu,
  left: /(?<![\p{L}/])(?:left|lt|l\/?e|o\.?s|l)(?![\p{L}/])/iu,
} as const;
type Side = keyof typeof SIDES;
const SIDE_NAMES = Object.keys(SIDES) as Side[];

/** What is looked at in an eye: its pressure, its back, its front, and how it sees. */
const PARTS = {
  pressure:
    /^\W*(?:i\.?o\.?p|(?:intra-?ocular|eye) (?:pressure|tension)|tension|tonometry|(?:nct|gat|applanation)(?! date))\b/i,
  back: /^\W*(?:dilated )?(?:fund(?:us|oscopy)|macula\w*|retina|(?:optic )?disc|c[:/]?d ?r|cup|vitreous|(?:posterior|post\.?) seg\w*|(?:dr|retinopathy)(?: (?:grade|stage|status))?(?=\W*$| {3}|\s*:)|diabetic retinopathy)\b/i,
  front:
    /^\W*(?:cornea|conjunctiva|(?:anterior|ant\.?) (?:seg\w*|chamber)|a\/?c(?=\W*$| {2})|lens|pupils?|iris|lids?|angles?|sclera|slit lamp)\b/i,
  sight:
    /^\W*(?:v\/?a|vn|vision|visual acuity|(?:uc|bc)d?va|(?:unaided|aided|corrected|distance|near) vision|with (?:glasses|pin ?hole))\b/i,
} as const;

const partOf = (text: string) =>
  (Object.keys(PARTS) as (keyof typeof PARTS)[]).find((part) => PARTS[part].test(text));

const sideOf = (text: string) => SIDE_NAMES.filter((side) => SIDES[side].test(text)) as readonly Side[];

interface Told {
  /** "IOP (mmHg)" */
  part: string;
  side: Side;
  said: string;
}

/** "IOP RE 24 LE 28", "Tension: 14 / 15" */
function inLine(part: string, text: string): Told[] {
  const [, right, left] = /^\W*(\d{1,2})(?: ?mm ?hg)?\s*[/,|&]\s*(\d{1,2})\b/i.exec(text) ?? [];
  if (right && left && PARTS.pressure.test(part))
    return [
      { part, side: "right", said: right },
      { part, side: "left", said: left },
    ];
  const marks = SIDE_NAMES.map((side) => ({ side, at: text.search(SIDES[side]) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at);
  const whole = text.replace(/^[\s:–-]+/, "");
  if (!marks.length && whole) return SIDE_NAMES.map((side) => ({ part, side, said: whole }));
  return marks.map(({ side, at }, i) => ({
    part,
    side,
    said: text
      .slice(at, marks[i + 1]?.at)
      .replace(SIDES[side], "")
      .replace(/^[^\p{L}\d<>+-]+|[\s,;|]+$/gu, ""),
  }));
}

/** "Vn 6/6 both, IOP 14 / 15, fundus: mild NPDR, no oedema" tells of three things. */
function clausesOf(line: string) {
  const clauses: string[] = [];
  for (const said of line.split(/[,;]\s+(?=\p{L})/u))
    if (partOf(said) || !clauses.length) clauses.push(said);
    else clauses[clauses.length - 1] += `, ${said}`;
  return clauses;
}

/** What each line tells of which eye, wherever that stands: in columns, in rows, or behind the eye's name. */
function rowsOf(page: string): Told[][] {
  let heads: ReturnType<typeof cellsOf> = [];
  return page.split("\n").map((line) => {
    const cells = cellsOf(line);
    const [first, ...others] = cells;
    if (!first) return [];
    const named = cells.filter(({ text }) => sideOf(text).length === 1 && text.length < 20);
    const parts = cells.filter(({ text }) => partOf(text) && /^\D{1,30}$/.test(text));
    // "Right Eye   Left Eye", or "VA   IOP   Fundus" above a row for each eye
    if ((named.length === 2 && !parts.length && cells.length < 4) || (parts.length > 1 && !named.length)) {
      heads = parts.length ? parts : named;
      return [];
    }
    const [side] = first.text.length < 20 ? sideOf(first.text) : [];
    if (side && others.length > 0 && heads.some(({ text }) => partOf(text)))
      return withHeads(others, heads).map(({ head, text }) => ({ part: head.text, side, said: text }));
    // "RE : Vn 6/9, IOP 24, fundus: mild NPDR"
    const [, eye = "", rest = ""] = /^\W*([^:]{1,12}?)\s*[:–-]\s+(.*)$/.exec(line) ?? [];
    const [own] = sideOf(eye);
    if (own)
      return clausesOf(rest).map((said) => {
        const [part = ""] = (partOf(said) && /^\W*[\p{L}/]+/u.exec(said)) || [];
        return { part, side: own, said: said.slice(part.length).replace(/^[\s:–-]+/, "") };
      });
    if (!partOf(first.text)) return [];
    if (others.length && heads.some(({ text }) => sideOf(text).length))
      return withHeads(others, heads).flatMap(({ head, text }) =>
        sideOf(head.text).map((side) => ({ part: first.text.replace(/\s*:$/, ""), side, said: text })),
      );
    return clausesOf(line.trim()).flatMap((said) => {
      const [part = ""] =
        /^\P{L}*[\p{L}/.]+(?: (?:seg\w*|chamber|acuity|pressure|ratio)\b\.?)?/iu.exec(said) ?? [];
      return inLine(part, said.slice(part.length));
    });
  });
}

const toldOf = (page: string) => rowsOf(page).flat();

/** Whether somebody's eyes were looked at, and not only which glasses they need. */
export function isOfEyes(page: string) {
  const told = toldOf(page);
  const kinds = new Set(told.flatMap(({ part }) => partOf(part) ?? []));
  // "Pupils equal, fundus normal" is said of the nerves.
  return (kinds.has("pressure") || (kinds.has("back") && kinds.has("sight"))) && kinds.size > 1;
}

/** The rest of the same paper: "Retinopathy   No   No" names no illness. */
export function besideEyes(page: string) {
  const bare = (line: string) => line.replace(/\s+/g, " ").trim();
  const lines = page.split("\n");
  const rows = new Set(rowsOf(page).flatMap((told, at) => (told.length ? bare(lines[at]!) : [])));
  return (text: string) =>
    text
      .split("\n")
      .map((line) => (rows.has(bare(line)) ? "" : line))
      .join("\n");
}

const isFine =
  /^\W*(?:n|nad|wnl|normal|healthy|clear|flat|attached|ok|(?:within )?normal limits|f\.?r\.?\W*(?:\+|present)?|no (?:dr|csm[eo]|dm[eo]|(?:signs? of )?(?:diabetic )?retinopathy)|absent|nil|none|(?:c[:/]?d ?r?\W*)?0?\.[1-5])\W*$/i;

/** The notes of an eye doctor, with what was found in which eye. */
export function withEyes(about: RecordAnalysis, page: string, recent: boolean): RecordAnalysis {
  const told = toldOf(page);
  const beside = besideEyes(page);
  const inEye = (side: Side) =>
    findingsIn(told.flatMap((one) => (one.side === side ? `${one.part} ${one.said}` : [])).join("\n"), EYES);
  const [right, left] = [inEye("right"), inEye("left")];
  // "Impression: glaucoma suspect" is of either.
  const others = findingsIn((about.diagnosis ?? []).join("\n"), EYES);
  const found = [...right, ...left, ...others]
    .filter(({ name }, at, all) => all.findIndex((one) => one.name === name) === at)
    .sort((a, b) => rank(a) - rank(b))
    .map((finding) => {
      const has = (some: typeof right) => some.some(({ name }) => name === finding.name);
      const eye = has(right) && has(left) ? "both eyes" : has(right) ? "right eye" : has(left) && "left eye";
      return { ...finding, name: eye ? `${finding.name} (${eye})` : finding.name };
    });
  const [first] = found;
  const pressures = told.filter(({ part }) => PARTS.pressure.test(part));
  const backs = told.filter(({ part }) => PARTS.back.test(part));
  const areFine = (some: readonly Told[], fits: (said: string) => boolean) =>
    SIDE_NAMES.every((side) => some.some((one) => one.side === side)) && some.every(({ said }) => fits(said));
  const fine = [
    areFine(pressures, (said) => {
      const value = Number(/\d+/.exec(said)?.[0]);
      return value > 7 && value < 22;
    }) && "the pressure in both eyes",
    areFine(backs, (said) => isFine.test(said)) && "the retina of both eyes",
  ].filter(Boolean);
  const rows = [...new Set(told.map(({ part }) => part))].map((part) =>
    [part, ...told.flatMap((one) => (one.part === part ? `${one.side} ${one.said}` : []))]
      .join(", ")
      .replace(/^, |(?<=^[^,]+),/, (sign) => (sign === "," && part ? ":" : "")),
  );
  return {
    ...about,
    summary: [
      first &&
        `It tells of: ${found
          .slice(0, 4)
          .map(({ name }) => name.replace(/^\w/, (letter) => letter.toLowerCase()))
          .join(", ")}. ${recent ? `${see[first.soon]}.` : ""}`,
      fine.length > 0 && `Normal: ${fine.join(" and ")}.`,
      !first && !fine.length && "What it found stands below: ask your eye doctor what that means.",
      about.summary,
    ]
      .filter(Boolean)
      .join(" "),
    isUrgent: about.isUrgent ?? (recent && first?.soon === "now" ? true : undefined),
    findings: [
      ...(about.findings ?? []),
      ...(recent ? found : []).flatMap(({ name, soon }) => (soon === "at your next visit" ? [] : name)),
    ],
    keyFindings: [
      ...rows,
      ...(about.keyFindings ?? []).filter(
        (line) => beside(line) && !partOf(line) && !(sideOf(line).length > 1 && /^\D{1,45}$/.test(line)),
      ),
    ],
    flaggedValues: [
      ...(about.flaggedValues ?? []),
      ...(recent ? found.filter(cannotWait) : []).map(({ name, more }) => ({
        name: EYES,
        value: name,
        status: "critical" as const,
        interpretation: more,
      })),
    ],
    recommendations: [
      ...(recent ? found : []).map(({ name, soon, more = "" }) => `${name}. ${see[soon]}. ${more}`.trim()),
      ...(about.recommendations ?? []),
    ],
  };
}
