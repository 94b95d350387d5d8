import { dayText } from "@/domain/date";
import type { InsurancePolicyAnalysis } from "@/domain/insurance";
import { cellsOf } from "../labReports/table";
import { datesIn, months } from "../papers/dates";

/** What was found in a policy's text, mostly in sentences of its own; an insurer that could not be read is missing. */
export type PolicyReading = Partial<InsurancePolicyAnalysis>;

/** Bills and reports name the insurer too, but not what was bought, for how much and until when. */
const bought =
  /sum insured|cover(age)? amount|premium|(insurance|policy|cover) period|period of (insurance|cover)|valid (till|up ?to|from)/i;

const policyWords = [
  /\bpolic(y|ies)\b/i,
  /\binsur(er|ance|ed)\b|\bassurance\b/i,
  /hospital|health|medi|patient/i,
];

export const looksLikePolicy = (text: string) =>
  bought.test(text) && policyWords.every((word) => word.test(text));

/** Pages that a photographed policy counts ("Page 2 of 4") and that are not there. A PDF brings all of its pages. */
export function missingPages(text: string): number[] {
  const footers = [...text.matchAll(/page\s*(\d{1,3})\s*(?:of|\/)\s*(\d{1,3})/gi)];
  // A second paper in the same upload counts its own pages.
  const total = footers[0]?.[2];
  const seen = footers.filter((footer) => footer[2] === total).map((footer) => Number(footer[1]));
  return Array.from({ length: Number(total ?? 0) }, (_, index) => index + 1).filter(
    (page) => !seen.includes(page),
  );
}

/** Indian papers write the day first: "31/03/2027", "31-Mar-27", "31st March 2027". */
const day = String.raw`(?<![\d/])\d{1,2}(?:[./-]\d{1,2}[./-]|(?:st|nd|rd|th)?[ -]*(?:${months})[a-z]*[ ,.'-]*)(?:\d{4}|\d{2})(?![\d/])`;

const days = new RegExp(day, "gi");

/** The day beside a word for the end, or the second day of a period. */
function readEnd(text: string): string | undefined {
  const end = String.raw`(?<!previous policy )(?:valid (?:till|up ?to|until)|expir(?:y|es)(?: date| on)?|end date)[^\d\n]{0,30}(${day})`;
  const period = String.raw`(?<!previous )(?:period of (?:insurance|cover)|(?:policy|insurance|cover) (?:period|start date)|valid from)[\s\S]{0,100}?${day}(?:[^\d\n]{0,25}\d\d:\d\d)?[^\d\n]{0,25}(${day})`;
  const found = text.match(new RegExp(end, "i")) ?? text.match(new RegExp(period, "i"));
  return dayText(datesIn(found?.[1] ?? "")[0]);
}

/** Rupees in a text: "₹5,00,000", "Rs. 5 Lakhs", "INR 500000/-". Days, codes and percentages are none. */
export function amountsIn(text: string): number[] {
  const amounts =
    /(?<![\d/A-Z-])(\d[\d,]*(?:\.\d+)?)(?![\d/]*[%A-Z\d])(?:\/-)?\s*(lakhs?\b|lacs?\b|crores?\b|cr\b)?/gi;
  return [...text.replace(days, " ").matchAll(amounts)].map(([, digits, unit = ""]) => {
    const times = /^l/i.test(unit) ? 1e5 : /^c/i.test(unit) ? 1e7 : 1;
    return Number(digits!.replaceAll(",", "")) * times;
  });
}

const columns =
  /sum insured|bonus|\bcb\b|deductible|(total |gross |net )?premium|\bgst\b|\btax\b|\btotal\b/gi;

const isHeader = (line: string) => !/\d|[.;]$|(?<!\()\b[a-z]{4,}/.test(line);

/** Turns "Sum Insured  Premium" above "5,00,000  8,200" into a line for each, where every column has its amount. */
function unfoldTables(lines: readonly string[]): string[] {
  return lines.flatMap((line, index) => {
    const heads = (isHeader(line) && line.match(columns)) || [];
    const below = (lines[index + 1] ?? "").replace(/\bnil\b/gi, "0");
    // What lies between is an age or a row's number.
    const amounts = amountsIn(below).filter((amount) => amount === 0 || amount >= 100);
    return heads.length === amounts.length
      ? [line, ...heads.map((head, at) => `${head}: ${amounts[at]}`)]
      : [line];
  });
}

/** The amount right beside a label. "Premium is due when the bill exceeds Rs 500" tells no premium. */
function amountFor(lines: readonly string[], label: string, least: number): string | undefined {
  const beside = new RegExp(String.raw`${label}(?: ?\([^)]*\))?[\s:|-]*(?:rs\b\.?|inr|₹)?\s*(\d.*)`, "i");
  for (const line of lines) {
    const [amount = 0] = amountsIn(line.match(beside)?.[1] ?? "");
    if (amount >= least) return `₹${amount.toLocaleString("en-IN")}`;
  }
}

/** What is paid in all comes before what is paid without the tax. */
function readPremium(lines: readonly string[]): string | undefined {
  for (const kind of ["(?:total|gross|final) ", "net ", ""]) {
    const amount = amountFor(lines, `${kind}premium(?: paid| payable| amount)?`, 100);
    if (amount) return amount;
  }
}

/** Every insurer's legal name ends alike, so no list of insurers is needed. */
const company =
  /\b(?!(?:The|THE|Insurer|Name|Policy|Schedule|Certificate)\b)[A-Z][\w&.'-]*(?: (?:and|&|[A-Z][\w&.'-]*)){0,6} (?:Insurance|INSURANCE|Assurance|ASSURANCE)(?: Company| COMPANY| C[Oo]\b\.?)?,? (?:Limited|LIMITED|L[Tt][Dd]\b\.?)/;

function readProvider(text: string): string | undefined {
  return (
    text.match(company)?.[0] ?? (/ayushman bharat|pm-?jay/i.test(text) ? "Ayushman Bharat PM-JAY" : undefined)
  );
}

/** The code beside "Policy No.", or below it in a table. */
function readNumber(lines: readonly string[]): string | undefined {
  const label =
    /(?<!previous |expiring |old |last |renewed |master )(?:policy|certificate) ?(?:no\b\.?|number\b)(.*)/i;
  const code = /(?<![\w/-])(?:\d{4}(?: \d{3,4}){2,5}|(?=[A-Z/-]*\d)[A-Z0-9][A-Z0-9/-]{5,})(?![\w/])/i;
  for (const [index, line] of lines.entries()) {
    const beside = line.match(label)?.[1];
    if (beside === undefined) continue;
    const place = isHeader(line) ? lines[index + 1] : beside;
    const number = place?.replace(days, " ").match(code)?.[0];
    if (number) return number;
  }
}

/** A narrow type stands before a wide one. */
const policyTypes = [
  "Group",
  "Family Floater",
  "Super Top Up",
  "Top Up",
  "Senior Citizen",
  "Critical Illness",
  "Individual",
];

/** The type stands in the title or near it; a sentence names other types too. */
function readType(lines: readonly string[]): string | undefined {
  const title = lines
    .slice(0, 12)
    .filter((line) => !/[.;]$/.test(line))
    .join(" ")
    .replaceAll("-", " ")
    .toLowerCase();
  return policyTypes.find((type) => title.includes(type.toLowerCase()));
}

type Section = "coverageDetails" | "waitingPeriods" | "exclusions" | "limits" | "claimSteps";

/** Headings that begin a list, by what they speak of, and those that end one. */
const headings: readonly [RegExp, Section | undefined][] = [
  [/^(\w+[ -]|sub)?limits?$/i, "limits"],
  [
    /^(?!no\b)[^\d.:]*\bexclusions?\b[^\d.:]*$|^((what|things|items?|expenses|charges|treatments?|is|are|we|do|does|will|your|the|this|policy|plan) )*(not|non)[ -](be )?(covered|cover|payable|pay for|pay|paid)$/i,
    "exclusions",
  ],
  [
    /^(?!no\b)[^\d.:]*\bwaiting periods?\b[^\d.:]*$|^not (covered|payable) (in|for|during|within) (the )?first [\w ]+$/i,
    "waitingPeriods",
  ],
  [/^how (to|do i) (make |file )?(a )?claim$|^claims? (procedure|process|steps|intimation)$/i, "claimSteps"],
  [
    /^(\w+ )?(benefits?|coverages?|covers)( details| under \w+ policy)?$|^(what is )?covered$|^what (we|your policy|the policy) (cover|pay)s?( for)?$|^scope of cover$/i,
    "coverageDetails",
  ],
  [
    /^(definitions?|(general )?(terms|conditions)( and conditions)?|grievances?|nominee|contact)\b.{0,20}$/i,
    undefined,
  ],
  [
    /^((policy|insurance) (period|number|no|type)|period of insurance|sum insured|premium)\b[. ]*:/i,
    undefined,
  ],
  // Whatever else is set in capitals heads something.
  [/^[^a-z\d.:]{6,50}$/, undefined],
];

const benefit =
  /in-?patient|hospitali[sz]ation|day ?care|ambulance|ayush|organ donor|home care|matern|new ?born|health check|\bopd\b|restor|pre-existing|critical illness|daily cash|mental|vaccin/i;

/** A rule of its own, below whatever heading it was printed. */
const granted = /\b(is|are) (also )?(covered|payable|included)\b/i;

const given = /covered|included|up ?to|₹|\brs\b|\binr\b|\d+ days|actuals?|available|\byes\b/i;

/** Where a sentence belongs by its own words. */
function sectionOf(sentence: string): Section | undefined {
  if (/waiting period|after \d+ (months|years)/i.test(sentence)) return "waitingPeriods";
  if (/room (rent|category|type)|co-?pay|\blimits?\b|limited to|per (eye|knee|joint)/i.test(sentence))
    return "limits";
  if (
    /not (be )?(covered|payable|included|opted|available)|\bexclu(ded|sions?)\b|: ?(no|nil|na)$/i.test(
      sentence,
    )
  )
    return "exclusions";
  if (benefit.test(sentence) && given.test(sentence)) return "coverageDetails";
}

/** "No maternity benefit is included": such a sentence is quoted, but never listed as covered. */
const doubtful =
  /\b(no|not|never|nil|none|without|outside|unless|n\.?a)\b(?! (sub-?|upper |extra |room |claim |medical |waiting |co-?)?(limits?|pay|cap|cost|rent|bonus|tests?|periods?)\b)|[✗✘❌×]/i;

/** What a sentence owes to the heading above it. */
const leads: Partial<Record<Section, string>> = {
  exclusions: "Not covered: ",
  waitingPeriods: "Waiting period: ",
};

const headingOf = (text: string) =>
  headings.find(([words]) => words.test(text.replace(/^[^\p{L}\d]+| ?(?:\([^)]*\))? ?:?$/gu, "")))?.[1];

/** "Covered" and "Not covered" beside each other, with a list below each: one list after the other. */
function oneAfterTheOther(text: string) {
  let columns: { from: number; lines: string[] }[] = [];
  const lines: string[] = [];
  const end = () => lines.push(...columns.splice(0).flatMap((column) => column.lines));
  for (const line of text.split("\n")) {
    const cells = cellsOf(line);
    if (cells.length > 1 && new Set(cells.map((cell) => headingOf(cell.text))).size === cells.length) {
      end();
      if (cells.every((cell) => headingOf(cell.text)))
        columns = cells.map(({ from, text: head }) => ({ from, lines: [head] }));
    } else if (
      columns.length &&
      cells.every(({ from }) => columns.some((one) => Math.abs(one.from - from) < 8))
    )
      for (const { from, text: cell } of cells)
        columns.find((one) => Math.abs(one.from - from) < 8)!.lines.push(cell);
    else end();
    if (!columns.length) lines.push(line);
  }
  end();
  return lines.join("\n");
}

/** Sorts the policy's sentences. Each can stand alone, so that an excluded treatment is never read as covered. */
function readSentences(lines: readonly string[]): Partial<Record<Section, string[]>> {
  const found: Partial<Record<Section, string[]>> = {};
  let section: Section | undefined;
  for (const line of lines) {
    const sentence = line.replace(
      /^(?:[•●▪*✓✔>–-]|(?:section )?\(?(?:\d{1,2}|[a-z]|[ivx]+)[.)](?!\d)|[a-z]\.\d+(?= ))\s*/i,
      "",
    );
    // "Specific Waiting Period (24 months):"
    const title = sentence.replace(/^[^\p{L}\d]+| ?(?:\([^)]*\))? ?:?$/gu, "");
    const heading = headings.find(([words]) => words.test(title));
    if (heading) {
      section = heading[1];
      continue;
    }
    const own = sectionOf(sentence);
    const isLimit = own === "limits" && /\d/.test(sentence);
    // "Exclusions and Waiting Periods" heads both.
    const waits = own === "waitingPeriods" || /\d (days|months|years)\b/i.test(sentence);
    const meant =
      section === "exclusions" && !isLimit ? (waits ? "waitingPeriods" : section) : (own ?? section);
    const isUnclear =
      meant === "exclusions"
        ? own === "coverageDetails" && granted.test(sentence)
        : meant === "coverageDetails" && doubtful.test(sentence);
    const place = isUnclear ? "limits" : meant;
    // "Things we will not pay" may head what follows.
    if (isUnclear && section === "coverageDetails" && !/[\d:]/.test(sentence)) section = undefined;
    if (!place || sentence.length > 300 || /^page \d/i.test(sentence)) continue;
    const lead = own === place ? "" : (leads[place] ?? "");
    found[place] = [...(found[place] ?? []), lead + sentence].slice(0, 12);
  }
  return found;
}

/** Reads a health policy's text, one line or table row a line, and takes only what stands there. */
export function readPolicy(text: string): PolicyReading {
  const lines = oneAfterTheOther(text)
    .replace(/[^\S\n]+/g, " ")
    .replace(/\b(\d{4})-(\d{2})-(\d{2})\b/g, "$3-$2-$1")
    // A line that goes on in small letters belongs to the one before.
    .replace(/ ?\n ?(?=\(?[a-z]{2})/g, " ")
    .split("\n")
    .map((line) => line.trim())
    .filter(Boolean);
  const rows = unfoldTables(lines);
  const whole = lines.join("\n");
  const reading: PolicyReading = {
    provider: readProvider(whole),
    policyNumber: readNumber(lines),
    policyType: readType(lines),
    sumInsured: amountFor(
      rows,
      "(?<!maternity |accident |illness |opd |cash )(?:sum insured|cover(?:age)? amount)",
      25_000,
    ),
    premium: readPremium(rows),
    deductible: amountFor(rows, "deductible", 1000),
    validTo: readEnd(whole),
    helpline: whole.match(/\b1800[ -]?\d{2,4}[ -]?\d{3,4}(?:[ -]?\d{1,4})?\b/)?.[0],
    ...readSentences(lines),
  };
  return Object.fromEntries(Object.entries(reading).filter(([, value]) => value !== undefined));
}
