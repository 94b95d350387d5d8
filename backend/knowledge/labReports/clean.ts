import { GAP, UNREAD } from "../../papers/layout";
import { datesIn, months } from "../papers/dates";
import { inEnglish } from "./hindi";
import { withRangesBeside } from "./rangesBelow";
import { type Cell, cellsOf, dayOf, headIn, isVerdict, nearest } from "./table";
import { withoutTelephones } from "./telephones";
import {
  findName,
  hasFigure,
  nameLength,
  plain,
  ranges,
  resultInWords,
  unitsIn,
  withoutDays,
  withoutUnits,
  withoutVaccines,
} from "./words";

/** "Glucose, 2 hrs after lunch" */
const afterMeal =
  /\b(glucose|sugar)\b\W*(?:\d ?(?:hours?|hrs?)\W*)?(?:after|post)\b\W*(?:\d ?(?:hours?|hrs?)\W*)?(?:after )?(?:(?:lunch|breakfast|meals?|food|dinner|prandial)\b)?/gi;

/** "1 hour   196 mg/dL" after glucose: no other test is named by the hour alone. */
const sugarAfter = (hour: string, minutes: number) =>
  new RegExp(
    String.raw`^(\W*)(?:(?:plasma|blood|serum|glucose|sugar|o?gtt|gct|dipsi|challenge|tolerance|test)\W+)*(?:after\s+)?(?:(?:${hour})\s*(?:hours?|hrs?|h)|${minutes}\s*min(?:ute)?s?)\b(?:\W+(?:after|post|oral|glucose|load|plasma|blood|serum|sugar|lunch|breakfast|meals?|food|dinner)\b)*(?=[^a-z]*\d\s*(?:mgs?\s*(?:\/\s?dl|%)|mmol\s?\/\s?l))`,
    "i",
  );
const afterOneHour = sugarAfter("1|1st|one|first", 60);
const afterTwoHours = sugarAfter("2|2nd|two|second", 120);

/** "After food (2 hours, PP)   251 mg/dL" */
const afterFood =
  /^([^a-z\d]*)(?:after|post)[ -]?(?:food|meals?|lunch|breakfast|dinner|prandial)\b(?:\W+(?:(?:2|two)\W?(?:hours?|hrs?|h)|pp|blood|sugar|glucose|after|breakfast|lunch|meals?|food)\b)*[^a-z\d]*(?=\d[\d.]*\s*(?:[HL]\s+)?(?:mgs?\s*(?:\/\s?dl|%)|mmol))/i;

/** "3.9 (2.1 on 02/10/2026)", "7.4 (2 bags of blood given)" */
export const formerResult = new RegExp(
  String.raw`\([^()]*(?:\b(?:given|advised|transfused|packed cells|prbc|pcv)\b|\bprev(?:ious)?\b|\blast\b|\bwas\b|\b(?:in|on) (?:${months})|\d([-/.])\d{1,2}\1\d\d)[^()]*\)`,
  "gi",
);

/** "Haemoglobin 6.1; was 11 to 12 before" */
export const toldBefore =
  /[.;,]\s+(?:it )?(?:was|earlier|before|previous(?:ly)?|last (?:year|month|week|time))(?: (?:it )?was)?\W*\d[\d.,]*\d?(?:\s?(?:to|-|–)\s?\d[\d.]*\d?)?(?:\s(?:before|earlier|then))?/gi;

/** "Last month K 6.9. Now K 4.8" */
export const saidAgain =
  /\b(?:last (?:week|month|year|time)|previous(?:ly)?|earlier)\W+([a-z][a-z\d .]{0,20}?)[\s:=-]+\d[\d.,]*(?=[.;,]?\s+(?:but )?(?:now|today)\W+\1[\s:=-]+\d)/gi;

/** "HbA1c (Glycosylated Hb), HPLC": how it was measured is no part of a name, as "sweat" is in "Sodium, sweat". */
const method =
  / ?\((?:[a-z]+, ?)?\d(?:\.\d)? ?%\s+(?:sodium\s+)?\w*(?:sul(?:ph|f)ite|citrate|fluoride|saline)\)|, ?(?:hplc|e?clia|cmia|chemilum\w+|immuno\w+|electrophoresis|(?:ultra|highly )?-?sensitive|(?:third|fourth|3rd|4th) gen(?:eration|\.)?)(?![\w-])/gi;

/** "HbA1c of 7% = eAG 154" explains, and "HCO3 = 8" does not. */
const equation = /^\W*(?:notes?\W+\d?\W*)?[a-z][^\n=:]{0,40}? of \d[\d.]* ?%? ?= ?(?:[a-z]+ )?\d.*$/gim;

/** It is reckoned from the HbA1c and tells the same, and the limits printed below it are those of the HbA1c. */
const averageSugar =
  /^\W*(?:(?:estimated|calculated) )?(?:(?:average|mean) (?:(?:blood|plasma) )?(?:glucose|sugar)|eag)\b.*?\d(?:(?!\b(?:hb ?a1c|gly(?:co|cat)).*\d).)*/gim;

export const averageIn = (report: string) => (/a1c|gly(?:co|cat)/i.test(report) ? averageSugar : /$^/);

/** "Bath K 2.0", "Dialysate: Na 138, K 2, Ca 1.5" tells of the fluid beside a patient. */
export const ofDialysate =
  /\b(?:dialy[sz]ate|(?:dialysis )?bath)\b(?:(?:[^\w\n]|fluid|solution)*\b(?:na|k|ca|hco3|bicarb\w*|glucose|sodium|potassium|calcium)\b[^\w\n]*\d[\d.]*(?: ?m\w+ ?\/ ?l\b)?)+/gi;

const changing =
  "\\b(?:(?:has|have|had) )?(?:drop\\w*|f[ae]ll\\w*|r[io]se\\w*|(?:in|de)creas\\w*|improv\\w*|reduc\\w*|(?:c[ao]me|went|gone) (?:up|down))";
const former = "\\d[\\d.,]*(?: ?(?:lakhs?|%|[a-z]+ ?/ ?[a-z]+))?";
const changed = new RegExp(`${changing} from ${former} to (?=\\d)`, "gi");
const changedTo = new RegExp(`${changing} to (${former}) from ${former}`, "gi");

/** "Hb 5.1, now 2 units of blood" tells what is given. */
const given = String.raw`\d[\d.,]* ?(?:units?|u|ml|bottles?|bags?|amp\w*|tab\w*|doses?|days?|weeks?|months?|m?g [a-z]{4,}|% ?d\w*|prbc|pcv|sdp|ffp)\b(?! ?[/%])`;

const oneOfSeries = String.raw`\d[\d.,]*\s?(?:la(?:kh|c)s?|k|thousand|%|g(?:m?%|\/dl)?|mg(?:%|\/dl)?)?\s*`;
const seriesOfResults = new RegExp(
  String.raw`(?:${oneOfSeries}(?:→|➔|->|then\b|\([^()]*\)\s*then\b)\s*)+(?=\d)(?!${given})|(?:${oneOfSeries}(?<=\s)>\s){2,}(?=\d)`,
  "gi",
);

/** Cameras take l for 1, O for 0 and rn for m, and see gaps around a point. Hours in a name are no result. */
export const mend = (line: string) =>
  withoutDays(
    [formerResult, toldBefore, ofDialysate].reduce(
      (text, words) => text.replace(words, " "),
      line.slice(0, 2000).replace(method, ""),
    ),
  )
    .replace(/μ/g, "µ")
    // "171 x10^3", without what they were counted in
    .replace(/[x×] ?10 ?\^ ?[36]\b(?! ?[/a-z])/gi, "$&/µL")
    .replace(/[x×] ?10 ?\^ ?(?:9|12)\b(?! ?[/a-z])/gi, "$&/L")
    // "164   pg ml" on a photo
    .replace(/(?<=\d\s{1,20}(?:[pnmµu]?g|m?mol|[mµu]?IU|mEq)) (?=(?:d|m)?L\b)/gi, "/")
    // "eGFR by CKD-EPI 2021   42"
    .replace(/(?:\b(?:by|using) )?\b(?:ckd[\s-]*epi|mdrd)\b(?:[\s,-]*20\d\d\b)?/gi, "")
    .replace(/(?<!1\s?,\s?)\b25[\s-]*(?:\(0?o ?h\)|0?(?:o ?h|hydroxy)\b)/gi, " Vitamin D ")
    .replace(/\.{3,}/g, "  ")
    // "12 .1" on a photo, and not "Sl 2   .5"
    .replace(/(?<=\d) \.(?=\d)/g, ".")
    .replace(/(?<=[\s[(:=-]|^)\.(?=\d)/g, "0.")
    // "6.5 % and above"
    .replace(
      /(\d[\d.,]*(?: ?[a-zµ%][^\s]*)?) (?:and|or|&) (?:(above|more|over|higher)|below|less|under|lower)\b/gi,
      (_, limit, up) => (up ? `> ${limit}` : `< ${limit}`),
    )
    // "8.1 → 9.4 → 11.2", "1.2 lakh > 40k > 12k": the last counts.
    .replace(seriesOfResults, "")
    // "was 121, now 134", "108 on 6th, 114 on 7th, 133 on 12th"
    .replace(
      /\b(?:was|were) \d[\d.,]*[,;]? (?:and |but )?(?:(?:is|are) now|now|is|(?:has |have )?(?:come|came|gone|went) (?:up|down) to|rose to|fell to) (?=\d)/gi,
      "",
    )
    // "Platelets dropped from 1.8 lakh to 22,000", "came down to 22,000 from 1.8 lakh"
    .replace(changed, " ")
    .replace(changedTo, " $1 ")
    .replace(/(?:\d[\d.]* on (?:the )?(?:\d+(?:st|nd|rd|th)|day \d+)[,;]? (?:and )?)+(?=\d)/gi, "")
    // "145 pg/mL (Low: below 200)"
    .replace(
      /^(?!.*(?:\d ?[-–] ?\d|normal|sufficient))(.*\d.*)\b(?:low|deficient|deficiency)\b[ :=]*(?:<|below|less than|under) ?(\d[\d.]*)/i,
      "$1 > $2",
    )
    .replace(
      /^(?!.*(?:\d ?[-–] ?\d|normal|desirable))(.*\d.*)\b(?:high|raised)\b[ :=]*(?:>|above|more than|over) ?(\d[\d.]*)/i,
      "$1 < $2",
    )
    // "1 yr - 5 yr : 11 - 14"
    .replace(
      /(?<=\s)\d+ ?(?:d(?:ays?)?|w(?:ee)?ks?|m(?:o|onths?|ths?)?|y(?:rs?|ears?)?)? ?(?:[-–]|to) ?\d+ ?(?:d(?:ays?)?|w(?:ee)?ks?|m(?:o|onths?|ths?)?|y(?:rs?|ears?)?) ?:(?= ?\d[\d.]* ?(?:[-–]|to) ?\d[\d.]*\s*$)/gi,
      " ",
    )
    // "9.8 ng/mL (should be 30 - 100)"
    .replace(/(?<=\d.*)\bshould be\b/gi, " normal ")
    // Some machines mark with a sign, and set the unit in brackets: "24   -  [10^3/µL]".
    .replace(/(?<=\d)\s+([+-])\s+(?=\[|[a-z%µ])/gi, (_, sign) => (sign === "+" ? " H " : " L "))
    .replace(/\[((?:10)?[^\]\d][^\]]*)\]/g, " $1 ")
    .replace(/\bmin(?:imum)?\.? +([\d.]+) +([\d.]+) +max(?:imum)?\.? +([\d.]+)/gi, "$2  $1 - $3")
    .replace(/^\s*\(?[a-z]\)\s+(?=[a-z])/i, "")
    .replace(/\bTrop(?:onin)?[ -]{0,3}[1l|](?=[\s(])/g, "Troponin I")
    // "हीमोग्लोबिन (Haemoglobin)"
    .replace(/^[^a-z\d]*[\u0900-\u0d7f][^a-z\d]*(?=[a-z])/iu, "")
    .replace(/^\W*(?:tests?|investigation|parameter|analyte)(?: name)?\s*:\s*/i, "")
    // "Kidney (Creatinine)"
    .replace(/^\W*([a-z][a-z ]*?) ?\(([a-z][^)]*)\)(?=\s{2}|\s*:)/i, (all, place, name) =>
      !nameLength(place) && nameLength(name) === plain(name).length ? name : all,
    )
    .replace(/^(\W*(?:plt|platelets?)\b[^\d]*\d\.\d+)\s?L\b(?!.*\/)/i, "$1 lakh")
    // Wide letters stand apart: "V itamin D".
    .replace(/\b([VTWY]) (?=[a-z]{3})/g, "$1")
    // A star behind a name leads to a note below the table.
    .replace(/^([^a-z]*[a-z(](?:\S| (?! ))*?) ?[*#†]+(?=\s{2})/i, "$1")
    .replace(/\b(?:units?|status)\s*:\s*/gi, " ")
    .replace(/,? which is (?:normal|high|low|fine|good|(?:with)?in)\b.*$/i, "")
    // "5.1 (High)   1.5 - 3.5"
    .replace(/(?<=[a-z)]\s[^-–<>]*\d\s*(?:[a-zµ%][^\s(]*)?\s*)\((?:(h)(?:igh)?|l(?:ow)?)\)/gi, (_, high) =>
      high ? " H " : " L ",
    )
    .replace(/\b(?:opd|room|counter|bed|ward|token)\.? no\.? ?\d+\b/gi, " ")
    // "Donor ID: RBC-20718"
    .replace(/\b(?:ID|No\.?)\W{1,3}[A-Z]{2,}-\d{4,}\b/g, " ")
    .replace(/[↑▲⬆]/g, " H ")
    .replace(/[↓▼⬇]/g, " L ")
    .replace(/(?<=\d\s+)([HL])\1(?=\s|$)/g, "$1")
    // "Leptospira card test   Result : Positive"
    .replace(/(?<=\S)\s{2,}(?:final )?results?\s*[:=-]\s*(?=[a-z])/i, "  ")
    // "9.9 ↓ (12.1)"
    .replace(/(?<=\d\s+[HL]\s+)\([\d.,]+\)/g, " ")
    .replace(/¢/g, "c")
    .replace(/[|\t]/g, "  ")
    // Of a number with an unread digit, nothing is known.
    .replace(/[\d.,]*…[\d.,…]*/g, UNREAD)
    // Half of a range is none, and no second result.
    .replace(/…\s?[-–=]+\s?\d[\d.,]*|\d[\d.,]*\s?[-–=]+\s?…/g, " ")
    .replace(/\bS\.?\s?G\.?\s?([PO])\.?\s?T\b\.?/g, "SG$1T")
    .replace(/(?:\b10[^\s\d.,]|(?<=\d.*\s)10[47])3\s?\/\s?[µup]?L\b/gi, "10^3/µL")
    .replace(/(?<=\d)k\b/g, " 10^3/µL")
    .replace(/(?<=\d)\s*[x×*]\s?10\s?\^?([3569])\s+(?=\/)/gi, " 10^$1")
    // What is left of a line between two cells.
    .replace(/(?:\s[-–—=~]+){2,}(?=\s)/g, " ")
    // "Hb 8.8 / WBC 14.1"
    .replace(/(?<=\d)\s\/\s(?!(?:[hl]pf|cu\w*|mm\w*|[µud]?l)\b)(?=(?:k|[a-z]{2,})\W{1,3}\d)/gi, ", ")
    .replace(/([/^])\s/g, "$1")
    // "Plenty /hpf"
    .replace(/(?<![a-z]{4})\s([/^])/gi, "$1")
    .replace(/rn/g, "m")
    // The glucose that was drunk is no result.
    .replace(/(?<![\d.,])(?:50|75|100)\s?g(?:(?:ra)?ms?)?\b(?!\s?[/%]|\s?\d+(?! ?(?:h|min)))/gi, " ")
    .replace(afterOneHour, "$1First Hour Blood Sugar ")
    .replace(afterTwoHours, "$1Blood Sugar PP ")
    // Whoever measures at home notes no more than when.
    .replace(/^([^a-z]*)(fasting|random|pp)\b(?=\W*\d{2,3}\s*mg\s?(?:\/\s?dl|%))/i, "$1Blood Sugar $2")
    .replace(/\b(?:today|now|yesterday)\b(?=[\s:=-]*\d)|(?<=\d[\d.,]*\s?k?\s)(?:today|now)(?=\W*$)/gi, " ")
    // "PLASMA GLUCOSE, 2 HOURS   211"
    .replace(
      /\b(?:plasma |blood )?(?:glucose|sugar)\W{1,4}([12]) ?(?:hours?|hrs?)\b(?=\s{2}|\s*[:=-])/gi,
      (_, hour) => (hour === "1" ? "First Hour Blood Sugar" : "Blood Sugar PP"),
    )
    .replace(afterMeal, "$1 PP ")
    .replace(afterFood, "$1Blood Sugar PP ")
    // "Fasting 92, after food 131"
    .replace(
      /(?<=\b(?:fasting|fbs|sugar)\b.*[,;]\s*)after (?:food|meals?|lunch|breakfast|dinner)(?=[\s:=-]*\d{2,3}(?![\d.]))/gi,
      "PP",
    )
    .replace(/(?<=\d[.,]?)S(?=[\d.,\s]|$)|(?<=\s)S(?=[.,]?\d)/g, "5")
    .replace(
      /(?<=\d[\d.,oO]*)[oO](?=[oOlI\d.,\s/]|$)|(?<![A-Za-z\d])[oO](?=[013-9](?:\s{2}|$))|(?<![A-Za-z])[oO](?=\s?[-–]\s?\d|[.,]\d)/g,
      "0",
    )
    .replace(/(?<=\d[.,]?)[lI](?=[\d.,\s]|$)|(?<![A-Za-z\d/])[lI](?=[\d.,]*\d)/g, "1")
    .replace(/(\d)(?:\s\.\s?|\.\s)(?=\d)/g, "$1.")
    .replace(/(\s\d+):(?=\d\s+(?:[a-zµ]+\/|%))/gi, "$1.")
    .replace(/(?<=\d)(?=(?:[HL]|\*+)(?:\s|$))/g, " ")
    // "3 min 20 sec"
    .replace(
      /\b(\d+) ?(?:min(?:ute)?s?\.?|['’]) ?(\d\d?) ?(?:sec(?:ond)?s?\b|["”]|''|’’)/gi,
      (_, minutes, seconds) => `${(Number(minutes) + Number(seconds) / 60).toFixed(1)} min`,
    )
    .replace(
      /(?<!\b(?:(?:bleeding|clotting) time|[bc]t)\b.*)\b\d+\s?(?:st|nd|rd|th(?!\s?\/)|hours?|hrs?|minutes?|mins?)\b/gi,
      " ",
    );

/** On the slip of a blood gas machine, "pH" is no urine's, and "cGlu" is glucose. */
const withoutSigns = (report: string) =>
  /\bp(?:a|v)?\s?c[o0]2\b/i.test(report)
    ? report
        .replace(/(?<![a-z] ?)\bpH\b/g, "Blood pH")
        .replace(/\bc(?=(?:Glu|Lac|Na|K|Ca|Cl)\b)/g, "")
        .replace(/\bLac\b/g, "Lactate")
    : report;

/** After a drink of glucose, the unit may stand only above the hours. */
export const withHoursOfSugar = (report: string) =>
  /glucose tolerance|\bo?gtt\b|\d ?g\w* (?:of )?glucose\b/i.test(report)
    ? report
        .replace(/^(\W*)0 ?(?:min|h)\w*/gim, "$1Fasting")
        .replace(
          /^(\W*(?:fasting|(?:after )?(?:1|2|60|120) ?(?:hours?|hrs?|h|min(?:ute)?s?))\b[^a-z\d\n]*\d{2,3})(?![\d.,]|\s*(?:mg|mmol))/gim,
          "$1 mg/dL",
        )
    : report;

/** A tick below "Positive" says so. */
function withTicks(report: string) {
  let heads: Cell[] = [];
  return report
    .split("\n")
    .map((line) => {
      const said = cellsOf(line).filter(({ text }) => resultInWords.exec(text)?.[0] === text);
      if (said.length > 1) heads = said;
      return line.replace(/[✓✔☑]/g, (tick, at) =>
        heads.length ? nearest({ text: tick, from: at, to: at + 1 }, heads).text : tick,
      );
    })
    .join("\n");
}

/** A glucometer shows "HI" for more than 600 and "LO" for less than 20, where a laboratory has a number. */
const tooHigh = /(?<=\b(?:[rf]bs|grbs|cbg|sugar|glucose)\b[^\d\n.]{0,20})\bHI\b(?!\W*\d)/gi;
/** "GRBS: HIGH (>500)" */
const highAbove =
  /(?<=\b(?:[rf]bs|grbs|cbg|sugar|glucose)\b[^\d\n.]{0,20})\bHI(?:GH)?\b\W{0,3}(?=> ?\d{3}\b)/gi;
// To "sugar lo" means to take some.
const tooLow =
  /(?<=\b(?:[rf]bs|[RF]BS|grbs|GRBS|cbg|CBG|[Ss]ugar|SUGAR|[Gg]lucose|GLUCOSE)\b[^\d\n.]{0,20})\bLO\b(?!\W*\d)/g;

/** What a camera makes of the frame around a result: "…  138 mg/dL …" */
const frame = /…(\s+\d[\d.,]*(?:\s?[a-zµμ%][^\s…]*)?\s+)…/gi;

/** "S. Typhi O   less than 1:20", "Anti TPO   more than 1000 IU/mL   less than 34" */
const cellOfLimit =
  /^(\s*\S+(?: \S+)*(?:\s{2,}|: ))(?:less than|below|(more than|greater than|above)) (?=(?:1\s?:\s?)?\d[\d.,]*(?: ?[a-zµ%][^\s]*)?(?:\s{2}|\s*$))/gim;

/** "Widal: TO 1:320, TH 1/160" */
const ofWidal = /^(?!.*typhi).*(?:\bwidal\b.*\b[oh]\b|(?<!\bup ?|\d ?)\bt\W?o\b)\W{1,6}1 ?[:/] ?\d{2}.*$/gim;

const withTyphoid = (line: string) =>
  line
    .replace(/\bwidal\b(?: (?:test|titres?|reaction))?\W*/i, "")
    .replace(
      /(?<!\w|\bup ?)([tab]?)\W?([oh])\b\W{1,6}1 ?[:/] ?(?=\d{2})/gi,
      (_, germ: string, part: string) =>
        /[ab]/i.test(germ) ? `Paratyphi ${germ}${part} 1:` : `Typhi ${part} 1:`,
    );

/** "T.O.   1:80", '"H"   1:80', "A.H.   Nil" */
const partOfWidal =
  /(?<=^\W*|\s{2,}|[,;:]\s*|\d\s)["'“(]?(?:T\.? ?)?["'“]?([OH]|A\.?\(?H\)?|B\.?\(?H\)?)\.?["'”)]?(?=[\s:=-]{1,40}(?:[<>]? ?1 ?[:/] ?\d\d|nil\b|neg))/gim;

const partsOfWidal: Record<string, string> = {
  O: "Typhi O",
  H: "Typhi H",
  A: "Paratyphi AH",
  B: "Paratyphi BH",
};

/** "Titre of 1:80 or more is significant", "Significant titre > 1:80" */
const significantTitre =
  /\b(?:significant|diagnostic)\b[^\d\n]{0,40}?(>|more than|above)?(?!=) ?1 ?[:/] ?(\d{2,3})\b(?![^\n]*\b1 ?[:/] ?\d)|\btitres?\b[^\d\n]{0,20}?(up to|>|more than|above)? ?1 ?[:/] ?(\d{2,3})\b(?=[^\n]*\bsignificant)(?![^\n]*\b1 ?[:/] ?\d)/i;

/** Rows below "Widal test" by their whole names: those are longer, so only once no place in a table counts any more. */
export function withWidal(lines: string, report: string) {
  if (!/\bwidal\b/i.test(report)) return lines;
  const [, above, most, upTo, orMore] = significantTitre.exec(report) ?? [];
  const number = most ?? orMore;
  // "1:160 and above" is significant: up to 1:80 nothing is.
  const limit = number && `   up to 1:${above || upTo ? number : Number(number) / 2}`;
  return lines
    .replace(/^(?!.*(?:group|\brh\b|typhi|signific|above|titres?\b)).*$/gim, (line) =>
      line
        .replace(/\b1 ?\/ ?(?=\d{2,3}\b)/g, "1:")
        .replace(partOfWidal, (_, which: string) => `${partsOfWidal[which[0]!.toUpperCase()]} `),
    )
    .replace(/^.*typhi.*\b1 ?: ?\d{2,3}\W*$/gim, (line) =>
      limit && (line.match(/\b1 ?: ?\d/g) ?? []).length < 2 ? line.trimEnd() + limit : line,
    );
}

/** "HBsAg is positive in acute hepatitis B" tells of nobody, and "Hb 5, HIV is positive in rapid test" of somebody. */
export const ofAnybody =
  /(?:(?! {3}|\d,? )[^.;:\n])*\b(?:is|are|becomes?|stays?|remains?|turns?) (?:\w+ )?(?:positive|reactive|detected|detectable|present) (?:in|during|after|within) (?!(?:the(?! (?:first|early|acute|late))|this|your|his|her|both|all|rapid|card|screening|elisa|smear|blood|urine|stool|(?:\w+ )?(?:serum|plasma|sputum|csf|smear|swab)(?= *(?:[.,;(\n]|$)))\b)(?![^.\n]*\b(?:samples?|specimens?|patient)\b)[^.;\n]*/gi;

const missing = "not (?:done|performed|tested|applicable|required|calculated)\\b";

/** "Blood Urea   Not done   15 - 45" */
const notDone = new RegExp(`^.*\\b${missing}.*$`, "gim");

const nameOfMissing = new RegExp(`[^\\s,;:]+(?: [^\\s,;:]+)*(?:\\s*[:=–-]\\s*|\\s{2,})${missing}`, "gi");

/** Beside it can stand another test: "Dengue NS1: Positive   Malaria: Not done". */
function withoutMissing(line: string) {
  const others = line.replace(nameOfMissing, (cells) => " ".repeat(cells.length));
  return hasFigure(line) || (nameLength(others.trim()) > 0 && resultInWords.test(others)) ? others : "";
}

const isOfGerms = /\b(?:mic|antibiotics?|antimicrobials?|antibiogram|susceptib\w+|cultures?)\b/i;

/** "Gentamicin   <= 8   S" tells what stops a germ, and nothing of the patient's blood. */
const ofGerms =
  /^.*\s(?:(?:[<>≤≥]=?\s?)?\d[\d./]*\s+(?:[SIR]|sensitive|resistant|intermediate|susceptible)|(?:[SIR]|sensitive|resistant|intermediate|susceptible)\s+(?:[<>≤≥]=?\s?)?\d[\d./]*)\s*$/gim;

const box = "(?:[☐□▢❏☑☒✓✔■]|\\[[ x✓✔]?\\])";

/** "Diabetes [x] Asthma [ ]": each box stands behind its name. */
const boxesLast = new RegExp(`^(?!\\s*${box})(?:.*?\\w.*?${box})+[\\s.]*$`, "i");
const nameAndBox = new RegExp(`([^☐□▢❏☑☒✓✔■[]*\\S)(\\s*)(${box})`, "gi");

/** "☑ Diabetes ☐ Asthma" as "Diabetes; ". */
export const ticked = (text: string) =>
  (boxesLast.test(text) ? text.replace(nameAndBox, "$3$2$1") : text)
    .replace(/(?:[☐□▢❏]|\[ ?\])[^☐□▢❏☑☒✓✔■[]*/g, "; ")
    .replace(/[☑☒✓✔■]|\[[x✓✔]\]/gi, "; ");

/** "HIV: [ ] Reactive [x] Non reactive" */
const asTicked = (line: string) =>
  /\[[ x✓✔]?\]|[☐□☑☒]/i.test(line) ? ticked(line).replace(/(?:; )+/g, "  ") : line;

/** "Wt 61 kg", "LMP 11-11-2026" */
export const ofBody =
  /^\W*(?:wt|weight|ht|height|bmi|waist|hip|temp\w*|blood pressure|b\.?p|pulse|pr|rr|spo2|lmp|edd)\b/i;

/** "Malaria card negative", "Albumin Nil" */
const saysResult =
  /^(?!no(?:ne|t|n)?\b|nil\b)[a-z][\w ./()-]* (?:(?:non[- ]?)?(?:positive|negative|reactive|detected|seen)|nil|absent|present|trace|\++)$/i;

const ofGroup = /\b(?:screen(?:ing)?|profile|panel|health|check|monitor|functions?|risk)\W*$/i;

/** "LDL 88   HbA1c 7.9   K 4.4" is no row of a table, but three lines. */
function withListsApart(report: string) {
  const isWhole = ({ text }: Cell) =>
    nameLength(text.replace(/^[a-z ]{2,20}:\s*/i, "")) > 0 && hasFigure(text);
  return (
    report
      .split("\n")
      // "TC 158  LDL 86" is cholesterol, and "TC 8400" counts cells.
      .map((line) =>
        line.replace(/\btc\b(?=[\s:=-]*\d{2,3}\b(?![,.]\d).*\b(?:[lh]dl|tg)\b)/gi, "Total Cholesterol"),
      )
      .map(asTicked)
      .map(newestOf)
      .map((line) => {
        const all = cellsOf(line.replace(GAP, ""));
        // "Neutrophils 61   Lymphocytes 30   %"
        const cells = all.length > 2 && all.at(-1)!.text === "%" ? all.slice(0, -1) : all;
        // "CBC today   Hb 10.1   TLC 4,200"
        const isPart = (cell: Cell, at: number) =>
          isWhole(cell) ||
          /^(?:\(|[a-z][^\d]{0,20} [<>]? ?\d[\d.,]*(?: (?:positive|negative|reactive|high|low|la(?:kh|c)s?))?$)/i.test(
            cell.text,
          ) ||
          (!at && !/\d/.test(cell.text));
        // "ANAEMIA SCREEN   Hb 12.6 g/dL"
        const [first, second] = cells;
        if (cells.length === 2 && isWhole(second!) && ofGroup.test(first!.text) && !/\d/.test(first!.text))
          return second!.text;
        const isList = cells.filter(isWhole).length > 1 && cells.every(isPart);
        const isSaid =
          cells.filter(({ text }) => saysResult.test(text)).length > 0 &&
          cells.every(
            (cell) =>
              saysResult.test(cell.text) ||
              ofBody.test(cell.text) ||
              // "Colour Straw   Albumin Nil   Pus cells 2 - 3"
              (cells.length > 2 && ((ofSight.test(cell.text) && cell.text.includes(" ")) || isWhole(cell))),
          );
        return isList || isSaid
          ? cells
              .map(({ text }) => text)
              .join("\n")
              .replace(/\n(?=\()/g, " ")
          : line;
      })
      .join("\n")
  );
}

/** How laboratories measure */
export const ofMethod =
  /^(?:by |method\W+|(?:serum|plasma|whole blood|edta|urine)\W+)*\W*(?:sls|i\.?s\.?e|impedance|(?:flow )?cytometry|\w*photomet\w+|colou?rimet\w+|spectro\w+|e?\.?c\.?l\.?i\.?a|cmia|chemilum\w+|h\.?p\.?l\.?c|\w*turbidimet\w+|nephelomet\w+|immuno\w+|enzymatic|calculated|derived|hexokinase|god\b.*|gpo\b.*|chod\b.*|urease|jaffe\w*|ifcc|biuret|bcg|diazo|uricase|arsenazo|kinetic|westergren|elisa|electro\w+|cyanmeth\w*|vcs|dc detection|optical|laser|automated|microscopy)\b(?:[\s/,()-]+[a-z.]+){0,4}\W*$/i;

/** "Potassium" above "ISE direct   6.9   mmol/L": the result stands beside how it was measured. */
function withoutMethods(report: string) {
  const lines = report.split("\n");
  const isName = (line = "") =>
    cellsOf(line.replace(GAP, "")).length === 1 && nameLength(line.trim()) > 0 && !hasFigure(line);
  const hasMethod = (line = "") => {
    const [{ text: method } = { text: "" }, ...others] = cellsOf(line);
    // "Calculated eGFR" is a test.
    const isTest = nameLength(method) > 0 || nameLength(method.replace(/^\W*[a-z]+\W+/i, "")) > 0;
    return ofMethod.test(method) && !isTest && others.some(({ text }) => hasFigure(text));
  };
  return lines
    .flatMap((line, at) => {
      const above = lines[at - 1];
      if (isName(line) && hasMethod(lines[at + 1])) return [];
      if (!above || !hasMethod(line) || !isName(above)) return [line];
      const { from } = cellsOf(line)[1]!;
      return [`${above.replace(GAP, "").trimEnd()}   `.padEnd(from) + line.slice(from)];
    })
    .join("\n");
}

const ofSample = /^(?:\w+ )?(?:blood|plasma|serum|urine)\W*$/i;

/** A name with its result beside it, and neither a unit with a range nor a mark */
function isPair([name, result]: readonly Cell[]) {
  const isWord = (text: string) => resultInWords.exec(text)?.index === 0 || isVerdict.test(text);
  return (
    /^[a-z]/i.test(name!.text) &&
    name!.text.search(ranges) < 0 &&
    !hasFigure(name!.text) &&
    !unitsIn(name!.text).length &&
    !isWord(name!.text) &&
    // "Haemoglobin   6.1   Blood   13 - 17" names what was tested.
    !(result!.text.search(ranges) >= 0 && ofSample.test(name!.text)) &&
    /[a-z\d+]/i.test(withoutUnits(result!.text)) &&
    (result!.text.search(ranges) < 0 || /^\d+ ?[-–] ?\d+(?: ?\/ ?hpf)?$/i.test(result!.text))
  );
}

/** What is looked at in urine and stool, and is no test of its own */
const ofSight =
  /^(?:colou?r|appearance|clarity|quantity|volume|reaction|consistency|mucus|worms?|epith\w*|casts?|crystals?|yeast|bacteria|undigested|fat|ova|cysts?|deposits?)\b/i;

/**
 * "Colour   Yellow   Albumin   Nil": reports on urine, stool and other fluids have two such columns, and here one below
 * the other, both below their heading.
 */
export function withPairs(report: string) {
  const lines = report.split("\n");
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const isRow = (cells: readonly Cell[] = []) =>
    cells.length === 4 && isPair(cells.slice(0, 2)) && isPair(cells.slice(2));
  const written: string[] = [];
  for (let at = 0; at < lines.length; ) {
    const start = isRow(rows[at]) ? rows[at]![2]!.from : -1;
    let end = at;
    while (start >= 0 && isRow(rows[end]) && Math.abs(rows[end]![2]!.from - start) < 2) end++;
    const block = rows.slice(at, end);
    const isKnown = (cell?: Cell) => !!cell && (nameLength(cell.text) > 0 || ofSight.test(cell.text));
    const known = block.filter((cells) => isKnown(cells[2])).length;
    if (block.length > 1 ? known * 2 >= block.length : known && isKnown(block[0]![0])) {
      const column = (from: number) =>
        block.map(
          (cells, row) =>
            `${cells[from]!.text}   ${cells[from + 1]!.text}${lines[at + row]!.endsWith(GAP) ? GAP : ""}`,
        );
      written.push(...column(0), ...column(2));
      at = end;
    } else written.push(lines[at++]!);
  }
  return written.join("\n");
}

const headsStages =
  /^\s*(?:(?:(?:risk|age|patient|disease) )?(?:groups?|categor(?:y|ies)|stages?|grades?|levels?|risk)|\S.*\b(?:recommendations?|guidelines?|classification))\s{2,}(?=.*\b(?:goals?|targets?|ranges?|levels?|values?|cholesterol|ldl|hdl|hba1c|egfr)\b)/i;

/** "Risk group   LDL goal" heads what is wanted of whom, and no results. */
function withoutStages(report: string) {
  let isWithin = false;
  return report
    .split("\n")
    .map((line) => {
      const [first, ...others] = cellsOf(line.replace(GAP, ""));
      isWithin =
        headsStages.test(line) ||
        (isWithin &&
          others.length > 0 &&
          !(nameLength(first!.text) && others.some(({ text }) => hasFigure(text))));
      return isWithin ? "" : line;
    })
    .join("\n");
}

const day = String.raw`\d{1,2}(?:[/-]\d{1,2}(?:[/-]\d{2,4})?| ?(?:${months})[a-z]*(?: \d{2,4})?)`;
const amount = String.raw`\d[\d,]*(?:\.\d+)?(?![\d/-])`;

/** "18.2 on 30/12, 11.4 on 01/01", "90,000 (27/12), 18,000 (31/12)", "27/12 - 90000, 31/12 - 18000" */
const series = [
  new RegExp(
    `(?<amount>${amount})(?: ?[a-z/%]+)?? on (?:the )?(?<day>${day.replaceAll("[/-]", "[/.-]")})`,
    "gi",
  ),
  new RegExp(
    String.raw`(?<amount>${amount})(?: ?[a-z/%]+)? ?\((?:on )?(?<day>${day}|\d\d\.(?:0[1-9]|1[0-2]))(?:[ ,][^()]*)?\)`,
    "gi",
  ),
  new RegExp(
    String.raw`(?<![\d/-])(?<day>${day})(?![/-]\d\d(?:\d\d)?(?![\d.,])|(?<=[a-z]) ?(?:20)?2\d(?:\s{2}|\s*$)) ?(?:[-–:=]|\s) ?(?<amount>${amount})(?=\s*(?:(?:[a-zµ]+ ?\/ ?[a-zµ]+|%|lakhs?)\s*)?(?:[,;(]|\.?(?:\s{2}|$)|\s\d{1,2}/\d{1,2}\s))`,
    "gi",
  ),
];

/** "Bilirubin   30/12   18.2" */
const dayInCell =
  /(?<=\d\s{2,})\d{1,2}\/(?:0[1-9]|1[0-2])(?=\s{2}|\s*$)|(?<=\s{2})\d{1,2}\/(?:0[1-9]|1[0-2])(?=\s{2,}\d)/g;

/** "11.2 last month, 7.0 now" */
const followed = new RegExp(
  String.raw`(?<![\w.,/-])${former}\s*(?:(?:\([^()\d]*\d{1,2}[/-]\d{1,2}[^()]*\)|last (?:week|month|year|time)|yesterday|earlier|before|previously|on admission)\s*[,;]?|[,;]) (?:and |but )?(?:(?:now|today) (?=\d)(?!${given})|(?=${former} (?:now|today)\b))`,
  "gi",
);

/** "9.8 (24/12)" tells when it was measured. */
const dayOfResult =
  /(?<=\d(?: ?[a-z%]+(?: ?\/ ?[a-z]+)?)? ?)\((?:on )?(?:\d{1,2}\/(?:0?[1-9]|1[0-2])(?:\/(?:20)?\d\d)?|(?:1[3-9]|2\d|3[01])-(?:0?[1-9]|1[0-2]))\)/gi;

/** "Day 1 platelets 1.4 lakh", "day 2: 88,000" */
const numberedDay = new RegExp(
  String.raw`\bday ?(\d{1,2})\b[ :=–-]{1,3}([a-z][a-z .]{0,25}?[ :=-]{1,3})?(${amount}(?: ?(?:lakhs?|k|%|[a-zµ]+ ?\/ ?[a-zµ]+)(?![a-z]))?)(?=\s*(?:[,;|)→]|\.?\s*$|\.? (?:and |then )?day\b| {2}|\. ))`,
  "gi",
);

/** "Platelet count" above "01.12.26   05.12.26" and "90,000   19,000" */
function withDaysAbove(report: string) {
  const lines = report.split("\n");
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  for (const [at, days] of rows.entries()) {
    const [name, ...others] = rows[at - 1] ?? [];
    const results = rows[at + 1] ?? [];
    const areDays =
      days.length > 1 && days.every(({ text }) => datesIn(text).length === 1 && !/[a-z]{4}/i.test(text));
    if (!areDays || !name || others.length || hasFigure(name.text) || !nameLength(name.text)) continue;
    if (
      results.length !== days.length ||
      !results.every(({ text }) => /^\d[\d.,]*(?: ?(?:lakhs?|k))?$/i.test(text))
    )
      continue;
    // So does a line with all of them: "Platelets: 29/12 - 52,000; 30/12 - 88,000"
    const said = days.map(({ text }, i) => {
      const [, month, day] = datesIn(text)[0]!.split("-");
      return `${day}/${month} - ${results[i]!.text}`;
    });
    lines.splice(at - 1, 3, `${name.text}: ${said.join("; ")}`, "", "");
  }
  return lines.join("\n");
}

/** "Day 1 platelets 1.4 lakh, Day 2 88,000, Day 3 31,000": of one test, the last day counts. */
export const withLastDay = (report: string) =>
  withDaysAbove(report).replace(/^.*\bday ?\d.*\bday ?\d.*$/gim, (line) => {
    const all = [...line.matchAll(numberedDay)];
    const [first] = all;
    if (!first || all.length < 2) return line;
    const before = line.slice(0, first.index);
    const [, own = ""] = /([a-z][a-z ]*)[\s:=(-]*$/i.exec(before) ?? [];
    const name = first[2] ?? "";
    const idOf = (text: string) => findName(text.trim())?.tests[0]?.id;
    const test = idOf(name || own);
    // "Day 1 Hb 9.2, Day 2 TLC 8000" are of two tests, and so is what stands between.
    const isOne = all.every(
      ({ 0: said, 2: other, index }, at) =>
        (!other || idOf(other) === test) &&
        (!all[at + 1] || /^(?:\W|and\b|then\b)*$/i.test(line.slice(index + said.length, all[at + 1]!.index))),
    );
    if (!test || !isOne) return line;
    const newest = all.reduce((a, b) => (Number(b[1]) >= Number(a[1]) ? b : a));
    const last = all.at(-1)!;
    // "Dengue. Day 4 platelets": without its day, the name still stands apart.
    const apart = name ? before.replace(/(?<=[\p{L}\d)])[\s.]+$/u, ", ") : before;
    return `${apart}${name}${newest[3]}${line.slice(last.index + last[0].length)}`;
  });

/** Of several results with their days in one line, the newest. */
function newestOf(written: string) {
  const line = withLastDay(written).replace(followed, "");
  for (const pattern of series) {
    const found = [...line.matchAll(pattern)].map(({ 0: all, index, groups }) => {
      const day = groups!.day!.replaceAll(".", "/");
      return {
        from: index,
        to: index + all.length,
        amount: groups!.amount!,
        day: datesIn(day)[0] ?? dayOf(day) ?? "",
      };
    });
    // "TLC 12000 on 30/12, platelets 90000 on 01/01" are of two tests.
    const runs: (typeof found)[] = [];
    for (const one of found) {
      const last = runs.at(-1)?.at(-1);
      if (
        last &&
        !nameLength(line.slice(last.to, one.from).replace(/^(?:\W|(?:and|then|to|but|now)\b)+/i, ""))
      )
        runs.at(-1)!.push(one);
      else runs.push([one]);
    }
    const several = runs.filter(({ length }) => length > 1);
    if (several.length)
      return several.reduceRight((text, run) => {
        const isTurn = run.some(({ day }) => day.startsWith("+12-"));
        const at = ({ day }: (typeof run)[number]) => (isTurn ? day.replace(/^\+01-/, "+13-") : day);
        const newest = run.reduce((a, b) => (at(b) >= at(a) ? b : a));
        // "Hb  11.4 (21/12)   10.2 (24/12)" is one result, whatever stands behind it.
        const before = text.slice(0, run[0]!.from).replace(/(?<=\p{L}) {2,3}$/u, " ");
        return `${before}${newest.amount}${text.slice(run.at(-1)!.to)}`;
      }, line);
  }
  // Several days head a table.
  const left = line
    .replace(dayOfResult, (day) => " ".repeat(day.length))
    .replace(dayInCell, (day) => " ".repeat(day.length));
  return (line.match(/\d\//g) ?? []).length < 2 && /\d/.test(left) && nameLength(left.trim()) ? left : line;
}

/** A cell that tells what healthy people have: "Normal: pus cells 0 - 4 /hpf", "Reference: 13". */
const ofHealthy =
  /(?<=^|\s{2}|\t|\|\s?)(?:normal(?:\s?:| (?:ranges?|values?)\b)|reference\b)(?: (?:ranges?|values?|intervals?)\b)?[ :=-]*((?:(?! {2})[^\n|\t])*)/gi;

/** With a range beside it, it tells more of the result in its row. */
const isOneNumber = /^\d[\d.,]*(?![\d.,]|\s?(?:[-–—~]|to\b))/i;

function withoutHealthy(line: string) {
  let areNamed = false;
  const left = line.replace(ofHealthy, (cell, said: string, at: number) => {
    const isNamed = nameLength(said) > 0 && /\d/.test(said);
    areNamed ||= isNamed && !line.slice(0, at).trim();
    return isNamed || isOneNumber.test(said) ? " ".repeat(cell.length) : cell;
  });
  // What stands behind the first test of such a line may be more of them.
  return areNamed ? left.replace(/\d[\d.,]*/g, (number) => UNREAD.padEnd(number.length)) : left;
}

/**
 * "8.4   6,900" above "Haemoglobin, g%   WBC" and "(11 to 15)   (4000 to 11000)": each result stands above its name, and
 * each range below it.
 */
function withNamesFirst(report: string) {
  const lines = report.split("\n");
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const written: string[] = [];
  let isBelow = false;
  for (let at = 0; at < lines.length; at++) {
    const [results = [], names = [], limits = []] = rows.slice(at, at + 3);
    // Units can stand between names and the results below them.
    const areBelowNames = rows
      .slice(0, at)
      .filter((row) => row.length)
      .slice(-2)
      .some((row) => row.length === results.length && row.some(({ text }) => nameLength(text) > 0));
    const isGrid: boolean =
      results.length > 1 &&
      names.length === results.length &&
      (isBelow || !areBelowNames) &&
      results.every(({ text }) => /^\d[\d.,]*(?: ?(?:lakhs?|[HL*▲▼↑↓]))*$/i.test(text)) &&
      names.every(({ text }) => nameLength(text) > 0 && !/^\d/.test(text));
    const areLimits =
      limits.length === names.length && limits.every(({ text }) => !hasFigure(text) && /\d/.test(text));
    isBelow = isGrid && (areLimits || !limits.some(({ text }) => hasFigure(text)));
    if (isBelow) {
      for (const [i, { text }] of names.entries())
        written.push([text, results[i]!.text, areLimits ? limits[i]!.text : ""].join("   ").trimEnd());
      at += areLimits ? 2 : 1;
    } else written.push(lines[at]!);
  }
  return written.join("\n");
}

const mostOfName = 50;

/** "6.9   mmol/L   Potassium   3.5 - 5.1" in a table without a head, and not "2   Potassium" */
function withNameFirst(line: string, cells: readonly Cell[]) {
  const at = cells.findIndex(({ text }) => !/^[\d<>]/.test(text) && nameLength(text) > 0);
  const before = cells.slice(0, Math.max(0, at)).map(({ text }) => text);
  const isOfResult = (text: string) =>
    isVerdict.test(text) || (unitsIn(text).length > 0 && !/[a-z\d]/i.test(withoutUnits(text)));
  const isFirst =
    /^[<>]? ?\d[\d.,]*\*?$/.test(withoutUnits(before[0] ?? "").trim()) &&
    before.slice(1).every(isOfResult) &&
    !/^\d{1,2}[.)]?$/.test(before.join(" ")) &&
    !cells.slice(at).some(({ text }) => hasFigure(text));
  return isFirst
    ? [cells[at]!.text, ...before, ...cells.slice(at + 1).map(({ text }) => text)].join("   ")
    : line;
}

/** "Normal   Found   Test": the names stand at the right, and go before their results. */
function withNamesLeft(report: string) {
  let from = 0;
  let heads = 0;
  return report
    .split("\n")
    .map((line) => {
      const head = headIn(line);
      if (head.length) heads = head.length;
      const name = head.at(-1);
      if (head.length)
        from =
          name!.kind === "name" &&
          head.every(({ kind }, at) => kind && (kind !== "name" || at === head.length - 1))
            ? name!.from
            : 0;
      const cells = cellsOf(line.replace(GAP, ""));
      if (!heads) return withNameFirst(line, cells);
      const below = cells.filter((cell) => from && cell.to > from);
      // In a whole row, the last cell is the name, however little it is below its head.
      const right = from && !below.length && cells.length === heads ? cells.slice(-1) : below;
      // Behind the name can stand how it was measured.
      const names = right.filter(({ text }, at) => !at || !ofMethod.test(text));
      const others = cells.filter((cell) => !right.includes(cell));
      if (!names.length || !others.length) return line;
      // In a mirror, what stood below each other does so still.
      return others
        .reverse()
        .reduce(
          (left, { text, to }) => `${left}   `.padEnd(mostOfName + Math.max(0, from - to)) + text,
          names.map(({ text }) => text).join(" "),
        );
    })
    .join("\n");
}

const goalOfOne = String.raw`([1-4](?:\.\d)?) ?(?:-|–|to) ?([2-5](?:\.\d)?)(?![\d.]*\d)(?=\W*$|\s{3}|[.;,]\s)`;

/** "INR wanted   2.5 - 3.5", and not "In patients on warfarin, an INR of 2 to 3 is wanted" */
const goalOfInr = new RegExp(
  String.raw`(?:^|\s{3}|[.;] )(?!(?:(?! {3}|[.;] ).)*\b(?:patients?|persons?|people|usual\w*|therapy|recommended|for|in|on)\b)(?=.*\binr\b)[^\d\n]{0,40}\b(?:target|goal|desired|wanted|aim|keep|therapeutic|should be)\b[^\d\n]{0,20}${goalOfOne}`,
  "im",
);

/** "Target range 2 - 3" on the card of a blood thinner, which measures nothing else */
const goalAlone = new RegExp(
  String.raw`^\W*(?:(?:your|own) )?(?:target|goal|desired|therapeutic|aim)(?: (?:range|level|value))?\W{1,10}${goalOfOne}`,
  "im",
);

const dayBetween = String.raw`\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4}`;

/** "INR today   3.1", "PT/INR on 30/12/2026: 3.6", also beside the range of those who take no blood thinner */
const resultOfInr = new RegExp(
  String.raw`^((?:.*[\s/])?inr\b(?:[^\d\n]{0,12}${dayBetween})?[^\d\n]{0,20}\d\d?(?:\.\d+)?)(?: ?[HL*])?(?:\s+0?\.\d+ ?[-–] ?1\.\d+)?[^\S\n]*$`,
  "gim",
);

/** "INR today 4.2 (target 2-3)" */
const withItsGoal =
  /\b(inr\b[^\d\n]{0,20}\d\d?(?:\.\d+)?) ?[(,;] ?(?:target|goal|aim)\b[^\d\n]{0,10}([1-4](?:\.\d)?) ?(?:-|–|to) ?([2-5](?:\.\d)?)\)?(?=\W*$)/gim;

/** The goal of the one who takes a blood thinner, beside the result. */
export function withGoals(written: string) {
  const report = written.replace(withItsGoal, "$1   goal $2 - $3");
  const [said, from, to] =
    goalOfInr.exec(report) ?? (/\binr\b/i.test(report) ? goalAlone.exec(report) : null) ?? [];
  return said
    ? report
        .replace(said, " ".repeat(said.length))
        .replace(resultOfInr, `$1   ${/therap|should/i.test(said) ? "" : "goal "}${from} - ${to}`)
    : report;
}

const others = String.raw`\d[\d.]* ?[-–] ?\d[\d.]*|\d{1,2}(?::\d\d)? ?(?:[ap]\.?m\b|min|ml\b)|[^\d\n]`;

/** "RBS 48, juice given, rechecked after 15 min 118", "Potassium 6.4 (haemolysed)" above "Repeat: 4.6" */
const measuredAgain = new RegExp(
  [
    String.raw`(?<![\d.,/:-])\d[\d.]*(?![\d./:]|,\d|\d? ?(?:[-–] ?\d|[ap]\.?m\b|min|days?|weeks?|months?|y))`,
    String.raw`((?:${others}){0,80}?\n?(?:${others}){0,40}?)`,
    String.raw`\b(?:re-?check\w*|repeat(?:ed)?|re-?test(?:ed)?)\b`,
    // Beyond a wide gap, or in the next line, stands something else: "Potassium 7.1   Repeated   4.2", "1. Tab ..."
    String.raw`(?:[:=][^\S\n]*|[^\S\n](?![^\S\n]{2})|[,()-]|\b(?:was|is|value|sample|test|came|after|an? hour|\d{1,2} ?(?:min\w*|hours?|hrs?|h)|juice|glucose|sugar|food|treatment)\b){1,12}`,
    // Nor is a day or a number of things a result: "Repeat 15 Jan", "Repeat 15.01.2027", "Repeat after 4 sittings".
    String.raw`(?<!\bafter\s{1,3})(?!\d{1,2}[.)]\s|\d{1,2}\.\d{1,2}\.)(\d[\d.]*)(?![\d.,]*\s?(?:[/:–-]|(?:${months})|to\b|\d|d(?:ays?)?\b|w(?:ee)?ks?|w\b|m(?:on)?ths?|mo?\b|y(?:ea)?rs?|y\b|x\b|times|units?|doses?|min|hours?|hrs?|h\b|am\b|pm\b|st\b|nd\b|rd\b|th\b))`,
  ].join(""),
  "gi",
);

const ofSugar = /\b(?:sugar|glucose|[rf]bs|grbs|ppbs|cbg)\b[^\n]*$/i;

/** Beside a sugar that was low at first */
export const WAS_LOW = "(low before)";

/** "Haemoglobin 5.1" above "TSH (repeat) 12.5" */
function isOfOther(before: string, between: string) {
  const other = findName(
    between
      .split(/[\n,;]/)
      .at(-1)!
      .trim(),
  )?.name;
  return !!other && other !== findName(before.split("\n").at(-1)!.trim())?.name;
}

/** "K 6.4 (haemolysed) repeat K 4.3" names it twice. */
const repeatOf = /^([^\n\d]{1,30}\d[^\n]*\b(?:repeat(?:ed)?|re-?check(?:ed)?)) ([a-z][a-z+]*)(?= \d)/gim;
const withoutName = (said: string, before: string, name: string) =>
  nameLength(name) && findName(name)!.name === findName(before.trim())?.name ? before : said;

/** Of what was measured again, the later result. */
export const withRepeats = (report: string) =>
  /re-?check|repeat|re-?test/i.test(report)
    ? report
        .replace(repeatOf, withoutName)
        .replace(measuredAgain, (first, between: string, later: string, at: number) => {
          if (isOfOther(report.slice(0, at), between)) return first;
          // "Potassium 6.9" above "Repeat test (1)": nothing changes so much within a day but sugar.
          const isSugar = ofSugar.test(report.slice(0, at));
          const times = Number.parseFloat(later) / Number.parseFloat(first);
          if (!isSugar && (times < 0.25 || times > 4)) return first;
          const wasLow = Number.parseFloat(first) < 70 && isSugar;
          return `${later}${wasLow ? ` ${WAS_LOW}` : ""}${between}`;
        })
    : report;

/** And not "decreased" */
const month = `(?:${months})(?:r?uary|ch|il|e|y|ust|t?(?:ember)?|ober)(?![a-z])\\.?(?:[ '’-]*20\\d\\d)?`;
const measuredThen = new RegExp(
  `\\b(${month})\\s*[-–:=]?\\s*(\\d[\\d.,]*\\d|\\d)(?![\\d/:-])|(?<![\\d.,/-])(\\d[\\d.,]*) ?%?\\s*\\(\\s*(${month})\\s*\\)`,
  "gi",
);

const yearOfMonth = new RegExp(`(?<!\\d ?)\\b((?:${months})[a-z]*\\.?)[ '’-]*20\\d\\d\\b`, "gi");

/** The year of "Platelets normal (Dec 2026)" is no value. */
const withoutYear = (line: string) => {
  const [month, another] = line.matchAll(yearOfMonth);
  return month && !another && nameLength(line.slice(0, month.index).trim())
    ? line.replace(yearOfMonth, "$1")
    : line;
};

/** "Ferritin: Mar 2026 - 1860, Dec 2026 - 2840", "Creatinine 1.1 (June), 1.9 (Dec)": the newest counts. */
export const withNewest = (report: string) =>
  report
    .split("\n")
    .map((line) => {
      const all = [...line.matchAll(measuredThen)];
      const [first] = all;
      if (!first || all.length < 2 || !nameLength(line.slice(0, first.index).trim()))
        return withoutYear(line);
      // "Hb 11.1 (Nov), platelets 12000 (Dec)" are of two tests.
      const isOfSeveral = all.some(
        ({ 0: said, index }, i) =>
          i + 1 < all.length &&
          nameLength(line.slice(index + said.length, all[i + 1]!.index).replace(/^\W+/, "")) > 0,
      );
      if (isOfSeveral) return line;
      const at = all.map(([, before, , , behind]) => {
        const [said = ""] = [before ?? behind];
        const number = months.split("|").indexOf(said.slice(0, 3).toLowerCase());
        return Number(/20\d\d/.exec(said)?.[0] ?? 0) * 12 + number;
      });
      // Without a year, March follows December.
      const isRising = (at.at(-1)! - at.at(-2)! + 1200) % 12 <= 6;
      const newest = at.some((one) => one > 11) ? at.indexOf(Math.max(...at)) : isRising ? all.length - 1 : 0;
      const last = all.at(-1)!;
      const value = all[newest]![2] ?? all[newest]![3];
      return `${line.slice(0, first.index)}${value}${line.slice(last.index + last[0].length)}`;
    })
    .join("\n");

/** "Smear: P. vivax seen (+)", "MP card   Pf +ve": the germ itself was found. */
const malariaFound =
  /^(?!.*(?:\b(?:no|not|nil|neg\w*|non|none|absent|is|are|may|can|if|detects|giardia|entamoeba|histolytica|stool)\b|-ve|[<>]))(?=.*(?:\b(?:seen|found|present|detected|positive|reactive|rings?)\b|\+(?!\s*[a-z]))).*(?:\bp(?:lasmodium|\.)? ?(?:vivax|falciparum|malariae|ovale)\b|\b(?:m\.?p|malaria\w*)\b.*\bp\.?[fv]\b|\btrophozoites?\b).*$/gim;

/** "MP card   P.v +ve   Hb 8.6" tells of others, too. */
const withMalaria = (line: string) =>
  [
    // Below others, its result stands where theirs do.
    `${"Malaria   ".padEnd(cellsOf(line)[1]?.from ?? 0)}Positive`,
    ...line
      .split(/\s{3,}|[,;] /)
      .filter(
        (part) => nameLength(part) > 0 && hasFigure(part) && !/malaria|\bm\.?p\b|\bp\.? ?[fv]/i.test(part),
      ),
  ].join("\n");

/** "HBsAg   -ve", and neither "Blood group B +ve" nor "RA sero +ve" */
const signs = /(?<!\b(?:a|b|ab|o|rh|sero)\W*)[-–+] ?ve\b/gi;

const whiteCells: Record<string, string> = {
  N: "Neutrophils",
  P: "Neutrophils",
  L: "Lymphocytes",
  E: "Eosinophils",
  M: "Monocytes",
  B: "Basophils",
};

/** "N 58 L 34 E 5 M 3", "DLC: P62, L30, E04, M04" */
const sharesOfCells =
  /(?:\bd\.?l?\.?c\b[^\w\n]{1,40}|\()?(?<![\w-])([NP]\W{0,3}\d{1,2}(?!\d)(?:\W{1,7}[LEMB]\W{0,3}\d{1,2}(?!\d)){2,5})(?: ?%)?\)?/gi;

function withCells(all: string, said: string, at: number, report: string) {
  const shares = [...said.matchAll(/([NPLEMB])\W*(\d+)/gi)].map(([, cell = "", share]) => ({
    name: whiteCells[cell.toUpperCase()]!,
    share: `${share} %`,
  }));
  const start = report.lastIndexOf("\n", at - 1) + 1;
  // Alone in their row, each is a row of its own, with its share where the others have their results.
  return report.slice(start, at).trim()
    ? shares.map(({ name, share }) => `   ${name} ${share}`).join("")
    : shares.map(({ name, share }) => `${name}   `.padEnd(at - start + all.indexOf(said)) + share).join("\n");
}

const severalNames = String.raw`[a-z][a-z\d+. (]{0,20}(?: ?\/ ?[a-z][a-z\d+. )]{0,20}?){1,3}`;
const amountOrRange = String.raw`\d[\d.,]*(?: ?[-–] ?\d[\d.]*)?`;

const partsOf = (text: string) => text.split("/").map((part) => part.trim());

/** "HIV Ab + p24   Non reactive": the result stands behind the name. */
const withinName =
  / \+ (?=([a-z][^\s\n]*(?: \S+)*) {2,}(?:non?|not|neg\w*|pos\w*|reactive|detected|absent|nil|nr)\b)/gi;

/** Where the second is only a letter or two: "Bilirubin (T/D)", "SGOT/PT" */
const shortened: readonly (readonly [said: RegExp, names: string])[] = [
  [
    /^(?:s\w*\.? ?)?bil\w*\W{0,3}t(?:otal)? ?\/ ?d(?:irect)?( ?\/ ?i(?:ndirect)?)?\b\W*$/i,
    "Total Bilirubin/Direct Bilirubin/Indirect Bilirubin",
  ],
  [/^.{0,8}\b(?:sugar|glucose|bsl?)\W{0,3}f ?\/ ?pp\b\W*$/i, "Fasting Sugar/PP Sugar"],
  [/^(?:s?\.? ?sg)?[o0]t ?\/ ?(?:sg)?pt$/i, "SGOT/SGPT"],
];

/** "Na/K" names two tests. */
function testsIn(said: string) {
  const count = said.split("/").length;
  // "Electrolytes (Na/K/Cl)"
  const [, inner = said] = /\(([^()]+\/[^()]+)\)\W*$/.exec(said) ?? [];
  const whole = shortened.find(([words]) => words.test(said))?.[1] ?? inner.replaceAll("+", "");
  const names = partsOf(whole).slice(0, count);
  return names.every((name) => findName(name)?.rest.trim() === "") ? names : [];
}

/** "SGOT / SGPT   88/64   210/142   up to 40" is a row of each, with all cells where they stood. */
const rowOfSeveral = new RegExp(`^(\\W*)(${severalNames})([\\s:=-]{1,40})(?=\\d)(.*)$`, "gim");

function asRows(row: string, indent: string, said: string, gap: string, written: string) {
  const names = testsIn(said);
  const rest = withoutDays(written);
  const cell = new RegExp(
    `(?<![\\w/.])${amountOrRange}(?: ?/ ?${amountOrRange}){${names.length - 1}}(?![\\w/])`,
    "g",
  );
  if (names.length < 2 || rest.search(cell) !== 0 || nameLength(rest.replace(/^[^a-z]*/i, ""))) return row;
  const start = said.length + gap.length;
  return names
    .map(
      (name, at) =>
        `${indent}${`${name}   `.padEnd(start)}${rest.replace(cell, (all) => partsOf(all)[at]!.padEnd(all.length))}`,
    )
    .join("\n");
}

/** "Hb 9.1, Na/K 118/6.8" */
const amongOthers = new RegExp(
  String.raw`(?<![\w/])(${severalNames})[\s:=-]{1,8}(\d[\d.,]*(?: ?\/ ?\d[\d.,]*){1,3})(?![\d/])`,
  "gi",
);

function asList(all: string, said: string, figures: string) {
  const names = testsIn(said);
  const results = partsOf(figures);
  return names.length === results.length ? names.map((name, at) => `${name} ${results[at]}`).join(", ") : all;
}

const inOneWord =
  "(?:(?:(?:non[- ]*)?reactive|negative|positive|neg|nr|nil|traces?|absent|present|plenty|few|occasional|not (?:seen|detected))\\b|\\+{1,4}(?![+\\w]))";

/** "HIV, HBsAg, VDRL: Non reactive", "HIV/HCV - NR", "HIV / HBsAg   Non reactive / Reactive" */
const severalAre = new RegExp(
  String.raw`(?<![\w/])([a-z][a-z\d .-]{1,15}(?: ?(?:,|\/|&|\band\b) ?[a-z][a-z\d .-]{1,15}?){1,4}) ?(?:(?:(?:[:–-]|\b(?:are|all|both)\b) ?){1,2}|\s{2,}(?=${inOneWord}(?: ?[,/&]| *$| {2})))(${inOneWord}(?: ?[,/&] ?${inOneWord})*)(?! ?[/&] ?[^\s/]+(?: {2}|$))((?: {2,}${inOneWord}(?: ?/ ?${inOneWord})+)*)`,
  "gim",
);

/** "Dengue NS1 Ag / IgG / IgM" are three, of which the next lines know the germ. */
const isTest = (name: string) =>
  findName(name)?.rest.trim() === "" || /\b(?:ig[gm]|ns-?1(?: ag| antigen)?)$/i.test(name);

/** `more` is what stands below the next days: "Nil / Nil   Trace / Nil". */
function asResults(all: string, said: string, found: string, more: string, at: number, report: string) {
  const names = said
    .split(/,|\/|&|\band\b/i)
    .map((name) => name.trim())
    // "Hb S / D / C   Not seen"
    .filter((name, i, all) => !i || name.length > 1 || all.length < 3);
  const results = found.split(/[,/&]/).map((result) => result.trim());
  const isEach = results.length === names.length;
  // Each result stays where it stood: the columns of a table are known by that.
  const indent = " ".repeat(at - report.lastIndexOf("\n", at - 1) - 1);
  const start = all.length - found.length - more.length;
  const inCells = (i: number) =>
    more.replace(/\S+(?: ?\/ ?\S+)+/g, (cell) => (partsOf(cell)[i] ?? "").padEnd(cell.length));
  return (isEach || results.length === 1) && names.every(isTest)
    ? names
        .map(
          (name, i) =>
            `${i ? indent : ""}${`${name}   `.padEnd(start)}${(results[isEach ? i : 0] ?? "").padEnd(more ? found.length : 0)}${inCells(i)}`,
        )
        .join("\n")
    : all;
}

/** "BT : 2'30\"", "C.T.   5 mts 10 secs", "Clotting Time   5:10 min" */
const timeOfBlood =
  /(?<=^|\s{2}|[,;/:]\s?)(?:(b)(?:leeding time|\.? ?t\b\.?)|(?:c)(?:lotting time|\.? ?t\b\.?))(?![^\d\n]*\b(?:scan|brain|head|chest|thorax|abd\w*|kub|pns|spine|neck|done)\b)([^\d\n]{1,40}?)(\d{1,2}) ?(?::|['’′]|mi?n(?:ute)?s?\b\.?|mts?\b\.?|m\b)(?: ?(\d\d?) ?(?:sec(?:ond)?s?\b\.?|s\b|["”″]|''|’’|min(?:ute)?s?\b\.?))?/gim;

/** "Mantoux   18 x 16 mm after 72 hours", also behind "Hb 9.8,". PHYSICIAN: from 10 mm it counts here; with HIV, 5 mm are enough. */
const mantoux =
  /(^\W*|[,;] ?)(?:mantoux|tuberculin|tst)\b(?:[^\d\n,;]|\d{1,2} ?tu\b)*(\d{1,2})(?: ?[x×] ?\d{1,2})? ?mm\b(?:[^\n,;]|[,;](?! ?[a-z]+ ?\d))*/gim;

const fasting = String.raw`(?:before breakfast|fasting|\bfbs\b|khaa?li pet|empty stomach|खाली पेट)`;
const afterMeals =
  /(?:2 ?h\w* )?after (?:breakfast|lunch|dinner|food|meals?)|\bpp(?:bs)?\b|(?:khane|bhojan) ke baad|खाने के बाद/i;
const ofDays = String.raw`^\W*(?:date|day|din|tarikh|दिन|तारीख)\s{2,}.*`;

/** "Date   Fasting   After lunch", and below "Sugar" also "Date   Morning   Evening", heads what somebody measures at home. */
const headOfDiary = new RegExp(`${ofDays}${fasting}.*$`, "im");
const headOfHours = new RegExp(
  `${ofDays}(?:\\b(?:subah|savere|morning|shaam|evening|raat)\\b|सुबह|शाम|सकाळ).*$`,
  "im",
);
const speaksOfSugar = /\b(?:sugar|glucose|glucometer|insulin|diabet\w*)\b|शुगर|साखर/i;

const aroundFood =
  /(?<![a-z]\s)(?:\b(?:(?:home|blood) )*(?:sugars?|glucose|bsl?|[rg]?rbs|cbg)\W{1,3})?\b(?:(?<before>before|ac|khaa?li pet)|(?<after>after|pc|khane ke baad))\b(?<meal>(?: (?:food|meals?|eating|breakfast|lunch|dinner))?)[ :=–-]{1,4}(?=\d{2,3}(?![\d./]| ?(?:[-–x]|to|units?|i?u|ml|mg(?! ?[/%])|min\w*|h\w*|days?|weeks?|months?|tab\w*)(?![a-z])))/gi;

/** "Sugar before 58, after 142", "GRBS before lunch 54": the words for it that laboratories have */
export const withMealsNamed = (report: string) =>
  report.replace(/^.*\b(?:before|after|ac|pc|khaa?li|khane)\b.*\d.*$/gim, (line) => {
    const said = [...line.matchAll(aroundFood)];
    const isSugar =
      /\b(?:sugars?|glucose|bsl?|[rg]?rbs|cbg)\b/i.test(line) ||
      (said.some(({ groups }) => groups!.before) && said.some(({ groups }) => groups!.after));
    return isSugar
      ? line.replace(aroundFood, (...all) => {
          const { before, meal } = all.at(-1) as Record<string, string>;
          return `${!before ? "PP" : /lunch|dinner/i.test(meal!) ? "Random" : "Fasting"} Sugar `;
        })
      : line;
  });

/** "Date   FBS   Creatinine   K" */
const headsOther = (column: string) =>
  nameLength(column) > 0 &&
  !/\binsulin\b/i.test(column) &&
  !findName(column)?.tests.some(({ id }) => id.startsWith("glucose"));

/** "Pulse", "Weight", "Insulin" and "Lantus" beside them have figures too. */
const isOfSugar = (column: string) =>
  !/\b(?:insulin|units?|dose|bp)\b/i.test(column) &&
  (nameLength(column) > 0 ||
    speaksOfSugar.test(column) ||
    afterMeals.test(column) ||
    /\b(?:fasting|khaa?li|empty|before|after|random|subah|savere|morning|dopahar|noon|shaam|evening|raat|night|bed\w*|sote|breakfast|lunch|dinner|food|meals?|\d{1,2} ?[ap]\.?m)\b|\p{Script=Devanagari}/iu.test(
      column,
    ));

export const diaryIn = (report: string) =>
  (headOfDiary.exec(report) ?? (speaksOfSugar.test(report) ? headOfHours.exec(report) : undefined))?.[0];

const atHour =
  /^\W*(?:\d{1,2}(?:[:.]\d\d)? ?(?:[ap]\.?m\.?|hrs?|h)|\d{1,2}[/-]\d{1,2}(?:[/-]\d{2,4})?)\s*[-–:=]?\s+([2-9]\d|\d{3}|HI|LO)(?: ?mg\S*)?\W*$/i;

/** Glucometers show LO below 20: smaller figures are no sugars, but doses. */
const isLow = (sugar: string) => /lo/i.test(sugar) || Number(sugar) < 70;
const lowestOf = <Some extends { result: string }>(sugars: readonly Some[]) =>
  sugars
    .filter(({ result }) => isLow(result))
    .toSorted((one, other) => (Number(one.result) || 0) - (Number(other.result) || 0))[0];
const asSugar = (name: string, result: string) => `${name}   ${result}${Number(result) ? " mg/dL" : ""}`;

/** "6 am   34" above "8 am   112" on a chart of sugars: the last counts, and so does one that was too low. */
function withHours(report: string) {
  if (!/\b(?:grbs|cbg|glucometer|(?:sugar|glucose) (?:chart|record|diary|log|monitoring))\b/i.test(report))
    return report;
  const lines = report.split("\n");
  const results = lines.flatMap((line) => {
    const [, result] = atHour.exec(line) ?? [];
    return result ? { result } : [];
  });
  const lowest = lowestOf(results);
  if (results.length < 2 || results.filter(({ result }) => isLow(result)).length * 2 > results.length)
    return report;
  return [
    ...lines.filter((line) => !atHour.test(line)),
    asSugar("Random Sugar", results.at(-1)!.result),
    ...(lowest ? [asSugar("Random Sugar", lowest.result)] : []),
  ].join("\n");
}

/** "1 Jan fasting 52, after lunch 180" in a diary of sugars, and not "Insulin, fasting 12" */
const fastingAlone =
  /(?<!\b(?:insulin|peptide|lipids?|triglycerides?|cholesterol)\b.*)\bfasting(?= ?[:=-]? ?\d{2,3}(?: ?mg\S*)?(?:\s*[,;]|\s+[-–]|\s*$))/gim;

const weekday = /^\W*(?:mon|tue|wed|thu|fri|sat|sun)(?:[a-z]*day|s|rs|r)?\b\W*/i;

/** "Sat 2 Jan: FBS 210, PP 330" */
const dayBefore = new RegExp(
  `^\\W*(?:(?:mon|tue|wed|thu|fri|sat|sun)[a-z]*\\W{1,3})?(\\d{1,2}(?:[/.-]\\d{1,2}(?:[/.-]\\d{2,4})?|(?:st|nd|rd|th)? ?(?:${months})[a-z]*(?: \\d{2,4})?))(?![\\d/.-])\\W{1,9}(?=[a-z])(.*)$`,
  "i",
);

/** Rows that each begin with a day as what the newest of them tells of each test, and a sugar that was too low. */
function withNewestRows(report: string) {
  const lines = report.split("\n");
  const rows = lines.flatMap((line, at) => {
    const [, day = "", said = ""] = dayBefore.exec(line.replace(GAP, "")) ?? [];
    // What is wanted or normal stands behind its result.
    const results = said.split(/(?:\s{2,}|[,;] ?)(?=[a-z])(?!goal\b)/i).flatMap((part) => {
      const [, name = "", result = ""] =
        /^\W*([a-z][^\d]*?)[\s:=-]+(\d[\d.,]*\d|\d|HI|LO)\b/i.exec(part) ?? [];
      return name && (nameLength(part) || /^pp$/i.test(name)) ? [{ name: plain(name), part, result }] : [];
    });
    const when = datesIn(day)[0] ?? dayOf(day.replace(/(?<=\d)(?:st|nd|rd|th)/i, "").replace(/[.-]/g, "/"));
    return when && results.length ? [{ at, when, results }] : [];
  });
  const all = rows.flatMap(({ results }) => results.map(({ name }) => name));
  if (rows.length < 2 || new Set(all).size === all.length) return report;
  const isTurn = rows.some(({ when }) => when.startsWith("+12-"));
  const dayAt = ({ when }: (typeof rows)[number]) => (isTurn ? when.replace(/^\+01-/, "+13-") : when);
  const newestFirst = rows
    .toSorted((a, b) => dayAt(b).localeCompare(dayAt(a)))
    .flatMap(({ results }) => results);
  const newest = newestFirst.filter(
    ({ name }, at) => newestFirst.findIndex((one) => one.name === name) === at,
  );
  const lowest = lowestOf(
    newestFirst.filter(({ part }) => ofSugar.test(part) || /^\W*(?:pp|[fr]bs)/i.test(part)),
  );
  const told = [...newest, ...(lowest && !newest.includes(lowest) ? [lowest] : [])].map(({ part }) => part);
  return lines
    .flatMap((line, at) => (at === rows[0]!.at ? told : rows.some((row) => row.at === at) ? [] : line))
    .join("\n");
}

/** A diary as the results of its newest day, and the lowest of all where that is too low: "58 !!" */
function withDiary(report: string) {
  const head = diaryIn(report);
  if (!head)
    return withHours(
      withNewestRows(speaksOfSugar.test(report) ? report.replace(fastingAlone, "fasting sugar") : report),
    );
  const heads = cellsOf(head);
  const [above = "", below = ""] = report.split(head);
  // Where two results of a whole row are nearest to one head, their order tells.
  const isTyped =
    !/ {4}/.test(report) ||
    below.split("\n").some((line) => {
      const cells = cellsOf(line);
      return (
        cells.length === heads.length &&
        new Set(cells.map((cell) => nearest(cell, heads))).size < heads.length
      );
    });
  const rows = below.split("\n").map((line, at) => {
    const [first, ...cells] = cellsOf(line);
    const date = first?.text.replace(weekday, "") ?? "";
    // Whoever writes only "Mon", "Tue" writes the newest last.
    const day = datesIn(date)[0] ?? dayOf(date) ?? (date ? undefined : first && `+00-${100 + at}`);
    const results = cells.flatMap((cell, at) => {
      const { text: column = "" } = (isTyped ? heads[at + 1] : nearest(cell, heads)) ?? {};
      if (headsOther(column)) return /[^\s–—-]/.test(cell.text) ? [{ column, result: cell.text }] : [];
      const [, result] =
        /^((?:[2-9]\d|\d{3})(?:\.\d)?|HI|LO)(?![\d/.]| ?(?:u|units?|kg)\b)/.exec(cell.text) ?? [];
      return result && isOfSugar(column) ? [{ column, result }] : [];
    });
    return { line, day: day || "", results: day ? results : [] };
  });
  const sugars = rows.flatMap(({ results }) => results.filter(({ column }) => !headsOther(column)));
  const lowest = lowestOf(sugars);
  // "Date   Morning   Night" can head doses of insulin, too.
  if (!sugars.length || sugars.filter(({ result }) => isLow(result)).length * 2 > sugars.length)
    return report;
  const isTurn = rows.some(({ day }) => day.startsWith("+12-"));
  const at = (day: string) => (isTurn ? day.replace(/^\+01-/, "+13-") : day);
  const newestFirst = rows
    .filter(({ results }) => results.length)
    .toSorted((one, other) => at(other.day).localeCompare(at(one.day)));
  const newest = newestFirst.find(({ results }) => results.some(({ column }) => !headsOther(column)));
  // Other tests are not made every day.
  const others = heads.flatMap(({ text }) =>
    headsOther(text)
      ? (newestFirst.flatMap(({ results }) => results).find(({ column }) => column === text) ?? [])
      : [],
  );
  const nameOf = (column: string) =>
    new RegExp(fasting, "i").test(column)
      ? "Fasting Sugar"
      : afterMeals.test(column)
        ? "PP Sugar"
        : "Random Sugar";
  return [
    above,
    ...(newest?.results.flatMap(({ column, result }) =>
      headsOther(column) ? [] : `${nameOf(column)}   ${result}`,
    ) ?? []),
    ...others.map(({ column, result }) => `${column}   ${result}`),
    ...(lowest ? [asSugar(nameOf(lowest.column), lowest.result)] : []),
    ...rows.flatMap(({ line, results }) => (results.length ? [] : line)),
  ].join("\n");
}

/** "Test Report Status  Final   Results   Units" heads no column "Final". */
const reportStatus = /\b(?:test )?report status\s{1,4}(?:final|preliminary|provisional|interim)\b/gi;

/** "GTT at 26 wks: 118" */
const atWeeks = /\bat \d{1,2}(?: ?\+ ?\d)? ?(?:weeks|wks)\b/gi;

/** "06:10   06:00" below the days that head a table */
const hours = /(?<=\d[/-]\d.*\d[/-]\d.*\n)^\s*\d\d?:\d\d(?:\s+\d\d?:\d\d)+\s*\n/gm;

/** "171   150-400 x10^3" */
const power = /(?<=\d ?[-–] ?\d[\d.]*) *[x×] ?10 ?\^ ?\d+ *$/gm;

/** "HIV   Non - Reactive" is one word, and keeps the place of three. */
const brokenNo = /\bno[nt] ?[-–—] ?(?:reactive|detected)\b/gi;

/** "5 - l5", "1O.6" and "l0000" on a photo, and not "O2" */
const torn = /(?<![\p{L}\d])(?!O2\b)(?=[\dlIO.,]*\d)(?=[\d.,]*[lIO])[\dlIO][\dlIO.,]*(?![\p{L}\d])/gu;
const asFigures = (number: string) => number.replace(/[lI]/g, "1").replace(/O/g, "0");

/** "I. N. R.   7.9" */
const lettersApart = /(?<=^\W*)(?:[A-Z]\. ){1,3}[A-Z]\b\.?(?=[\s:=-]+\d)/gm;

const asOneWord = (letters: string) => {
  const word = letters.replace(/\W/g, "");
  return nameLength(word) ? word.padEnd(letters.length) : letters;
};

const surgery = "(?:op|operative|operation|surgery|delivery|partum|transfusion)\\b";

/** "Pre-op: Hb 12.2, TLC 7400" above "Post-op Hb 9.9": the later counts. */
const beforeSurgery = new RegExp(
  String.raw`(?<=\bpre[- ]?${surgery}[^\n]*)\b(?:hb|ha?emoglobin)\b[\s:=-]*\d[\d.]*(?: ?gm?s?(?: ?%| ?/ ?dl)?)?(?=[\s\S]*\bpost[- ]?${surgery}\W{1,3}(?:hb|ha?emoglobin)\b[\s:=-]*\d)`,
  "gi",
);
const aroundSurgery = new RegExp(
  String.raw`\b(?:pre|post)[- ]?${surgery}[ :–-]{1,3}(?=(?:hb|ha?emoglobin|k|na|potassium|sodium|calcium|creat\w*|platelets?|plt|tlc|wbc|inr)\b)`,
  "gi",
);

/** "Pre-transfusion Hb" above its column, which stays where it is */
const headOfSurgery = new RegExp(
  String.raw`(?<=^\D*)\b(?:pre|post)[- ]?${surgery}[ :–-]{1,3}(hb|ha?emoglobin|platelets?|plt)\b(?=\D*$)`,
  "gim",
);

/** "Latest Hb 5.9", "Venous K 6.9" */
const measuredWhen = [
  "latest|current|to-?day(?:['’]?s?)|discharge|venous|urgent|stat|emergency|ward|bedside|(?:morning|evening|night)(?! (?:blood |random )?(?:sugar|glucose|bsl?\\b))|(?:pt|patient)['’]?s|her|his|post[- ]?(?:hd|dialysis)",
  "last|admission|booking|initial|baseline|peak|nadir|lowest|highest|outside",
].map(
  (words) =>
    new RegExp(
      String.raw`\b(?:${words})[ :–-]{1,3}(?!ph\b)(?=([a-z][a-z .+]{0,25}?)[\s:=-]+(?:(?:is|was) )?\d)`,
      "gi",
    ),
);

/** Beside another result of the same test, it may be an older one. */
function onlyOnce(said: string, name: string, _at: number, report: string) {
  const named = new RegExp(`\\b${name.replace(/[.+]/g, "\\$&")}(?![a-z])`, "gi");
  const ids = findName(name)?.tests.map(({ id }) => id) ?? [];
  const isElsewhere = () =>
    report
      .split(/[\n,;|]|\. | {2,}/)
      .some((part) => findName(part.trim())?.tests.some(({ id }) => ids.includes(id)));
  return ids.length && report.match(named)?.length === 1 && !isElsewhere() ? "" : said;
}

/** "Hb post-op 5.9", "Hb only 5.9", "Hb dropped to 5.9" */
const measuredSince =
  /(?<=\b(?:hb|ha?emoglobin|k|potassium|na|sodium|calcium|platelets?(?: count)?|plt|creat\w*|inr|rbs|grbs|sugar|glucose|tlc|wbc)\+?)[ :–-]+(?:post[- ]?op|at (?:admission|discharge|arrival)|is only|only|just|(?:has )?(?:dropped|fallen|fell|come down|risen|rose|gone up) to|stat|on day \d+)\b[ :–-]+(?=\d)(?!.*\b(?:now|today|discharge|post|later|then)\b)/gi;

/** "Previous" above "18/05   2.61" */
const previousDays =
  /^\W*(?:previous|earlier|old|last)(?: (?:results?|values?|readings?|reports?))?\W*\n(?:[^\S\n]*\d{1,2}[-/.]\d{1,2}\b(?!\.\d).*(?:\n|$))+/gim;

/** "P O S I T I V E" */
const wide = (words: string) => words.replace(/[a-z](?=[a-z])/g, "$& ");
const wideWords = new RegExp(
  String.raw`(?<![a-z])(?:(?:${wide("non|not")})[ -]+)?(?:${wide("positive|negative|reactive|detected|critical|normal|high|low|nil")})(?![a-z]| ?\d)`,
  "gi",
);

/** "Negat ive" */
const tornWords = new RegExp(
  String.raw`(?<=\s{2}|[:=-] ?)(?:${["positive", "negative", "reactive", "detected", "absent", "present"]
    .flatMap((word) => [...word.slice(1)].map((_, at) => `${word.slice(0, at + 1)} ${word.slice(at + 1)}`))
    .join("|")})(?![a-z])`,
  "gi",
);

const inOnePiece = (word: string) =>
  word
    .replace(/[ -]/g, "")
    .replace(/^no[nt](?=[a-z])/i, "$& ")
    .padEnd(word.length);

/** "Sodium & Potassium   113 & 6.9" */
const twoAtOnce =
  /^(\W*[a-z][a-z .]*?) ?(?:&|\band\b) ?([a-z][a-z .]*?)([\s:=-]{2,}\d[\d.]*) ?(?:&|\band\b) ?(?=\d)/gim;

/** "H = High, L = Low" below a table explains its marks, and marks no result; "Na Low" is one. */
const legendOfMarks = new RegExp(
  [
    String.raw`^\W*(?:(?:notes?|legend|key|flags?)\W+)?`,
    String.raw`(?:["'(]*(?!(?:na|ca|cl|ph)\b)(?:[HLCAPNv]{1,2}|[*#^]{1,3}|[↑↓▲▼⬆⬇]{1,2}|[-–])["')]*\s*(?:[=:–-]|denotes?|means?|indicates?|for)?\s*`,
    "(?:(?:critical(?:ly)?|very|panic|above|below|outside|expected|the|is) )*",
    String.raw`(?:high|low|normal|abnormal|critical|panic|raised|expected|not done|(?:(?:reference|normal|biological) )*(?:limits?|ranges?|intervals?))\b`,
    String.raw`(?:[\s,;|/.&]|and\b)*){1,7}$`,
  ].join(""),
  "gim",
);

/** "3+ >10 AFB/field", "2+ = 100 mg/dl", and not "Spot: 3+ (>10/field)": what a grade stands for */
const meaningOfGrade =
  /(?<=^(?:[^+\n]{0,40}\b(?:grad(?:ing|es?)|key|scale|legend|interpretation|reference)\b)?[^\w+\n]*|[;,.|(][^\S\n]*)([1-4] ?\+|\+{1,4}|scanty)(?:[^\S\n]*=|[^\w\n+]{1,6}(?=\d|more|less|over|at least)(?=[^;|\n]{0,40}\b(?:fields?|oif|hpf)\b)).*/gim;

/** The key of a grading tells nobody's result: it has several grades. */
function withoutGrades(report: string) {
  const key = [...report.matchAll(meaningOfGrade)].map(([said]) => said).join("\n");
  const grades = key.match(/(?<![\w+])(?:[1-4] ?\+|\+{1,4}|scanty)(?![\w+])/gi) ?? [];
  return new Set(grades).size > 1 ? report.replace(meaningOfGrade, "") : report;
}

/** A report without what looks like results and is none. */
export const cleaned = (report: string) =>
  withTicks(
    withListsApart(
      withoutSigns(
        withoutTelephones(
          withoutStages(
            withGoals(
              withNamesFirst(
                withNamesLeft(
                  inEnglish(
                    withRepeats(
                      withoutVaccines(
                        withDiary(
                          withPairs(
                            withoutMethods(
                              withMealsNamed(withRangesBeside(withoutGrades(report)))
                                .replace(legendOfMarks, "")
                                .replace(previousDays, (days) => days.replace(/.+/g, ""))
                                .replace(twoAtOnce, "$1/$2$3/")
                                .replace(torn, asFigures),
                            ),
                          )
                            .replace(hours, "")
                            .replace(atWeeks, (weeks) => " ".repeat(weeks.length))
                            .replace(ofAnybody, "")
                            .replace(power, "")
                            .replace(/(?<=\bfalciparu)rn\b/gi, "m ")
                            .replace(reportStatus, (status) => "Test".padEnd(status.length))
                            .replace(lettersApart, asOneWord)
                            .replace(wideWords, inOnePiece)
                            .replace(tornWords, inOnePiece)
                            .replace(brokenNo, (said) =>
                              said
                                .replace(/ ?[-–—] ?/, /detected/i.test(said) ? " " : "-")
                                .padEnd(said.length),
                            ),
                        ),
                      ),
                    ),
                  ),
                ),
              ),
            )
              .split("\n")
              .map(withoutHealthy)
              .join("\n"),
          ),
        )
          .replace(equation, "")
          // "Pre HD: K 5.9   Post HD: K 3.9"
          .replace(/\bpre[- ]?(?:hd|dialysis)\b.*(?=\bpost[- ]?(?:hd|dialysis)\b.*\d)/gi, "")
          .replace(averageIn(report), "")
          // "PT (test/control)   12.6 / 12.0 sec"
          .replace(
            /^(\W*(?:a?PTT?|prothrombin time))\b(?:[ (]*(?:test|patient|pt) ?\/ ?control\)?)?([\s:=|-]*\d[\d.]*) ?\/ ?\d[\d.]*(?=[\s|*HL]*sec)/gim,
            (said) =>
              said.replace(/[ (]*(?:test|patient|pt) ?\/ ?control\)?|(?<=\d) ?\/ ?\d[\d.]*$/gi, (other) =>
                " ".repeat(other.length),
              ),
          )
          // "Total Cholesterol / HDL   5.2" is neither of them.
          .replace(
            /\b(?:total )?chol(?:esterol)? ?[:/] ?hdl\b(?: chol\w*)?(?! ?ratio)(?=[\s:=-]{1,40}\d{1,2}(?:\.\d+)?(?![\d.]| ?\/))/gi,
            (name) => "Cholesterol HDL Ratio".padEnd(name.length),
          )
          // "WBC normal. Platelets adequate" tells of a smear. "Platelets normal 1.5 - 4.5 lakh   18,000" has a figure.
          .replace(
            /\b(?:w\.?b\.?c|r\.?b\.?c|platelets?|plt)s?\b[\s:–-]{1,4}(?:(?:are|is|appear\w*|count|morphology|within|in) )*(?:norma[l1]|adequate|unremarkable)\b(?:(?! {2})[^.,;\n\d])*(?= {2,}[^\s\d]|[.,;]|\s*$)/gim,
            (said) => " ".repeat(said.length),
          )
          // "1,50,000 -4,10,00" has lost its last figure at the edge of a photo.
          .replace(/(?<=\b\d,\d\d,\d{3} ?[-–] ?)\d[\d,]*(?![\d.]| ?la)/g, (limit) =>
            /,\d{1,2}$/.test(limit)
              ? Number(limit.replace(/,/g, "").padEnd(6, "0")).toLocaleString("en-IN")
              : limit,
          )
          // "ESR, 1st hour   72 mm"
          .replace(
            /^(\W*E\.?S\.?R\b\.?)(?:\W*(?:1st|first|1|one) (?:hour|hr))?([^\d\n]*\d{1,3}) ?mm\b(?! ?(?:\/|hr|hour|1|in|at|after|per|end|for))/gim,
            "$1$2 mm/hr",
          )
          // "RBS   92 mg"
          .replace(
            /(?<=\b(?:[rf]bs|ppbs|sugar|glucose|urea|creatinine|cholesterol)\b[^\w\n]{1,40}\d[\d.]* {0,3})mg(?=\s{2}|\s*$)/gim,
            "mg%",
          )
          // "Hb %   8.2 gm"
          .replace(/(?<=\b(?:hb|ha?emoglobin)\b[^\w\n]{0,40}\d{1,2}(?:\.\d)? ?)gm?s?\b(?! ?[%/])/gi, "g%")
          // "Glucose * ++"
          .replace(/(?<=[a-z] )\*(?= ?\++(?:\s|$))/gim, " ")
          .replace(/\bpage\W{0,3}\d+(?: ?(?:of|\/) ?\d+)?\b/gi, (page) => " ".repeat(page.length))
          // "HIV : N.R.   HCV : N.R."
          .replace(/(?<=\s{2}|[:=-] ?)(?:N\.? ?R\b\.?|N i l)(?=\s*$|\s{2}|[,;])/gm, (said) =>
            said.replace(/\W/g, ""),
          )
          // "Result: Negative for HBsAg"
          .replace(
            /^\W*(?:final |test )?results?\s*[:=-]\s*((?:non[- ]?)?reactive|positive|negative) for ([a-z][\w -]{1,25}).*$/gim,
            (line: string, said: string, name: string) => (nameLength(name) ? `${name}   ${said}` : line),
          )
          // "PT / INR   14.0 sec / 1.1"
          .replace(/^(\W*)PT ?\/ ?INR\b([\s:=-]*)([\d.]+)(?: ?sec\w*\.?)? ?\/ ?(\d\.\d+)/gim, "$1INR$2$4")
          .replace(/\bC\. ?S\. ?F\b\.?/g, "CSF")
          // "HIV positive? Tell us" asks.
          .replace(
            /(?:(?! {3})[^.;:,\n])*\b(?:positive|reactive|detected) ?\?(?=\W*(?:please |kindly )?(?:tell|inform|call|come|contact|see|ask|let|show|report|talk)\b)/gi,
            "",
          )
          // "CA 15.3   88 U/mL", and not "Ca 15.3 mg/dL"
          .replace(
            /\b(CA ?(?:19|15|72|27|50))\.(?=\d{1,2}\b(?! ?(?:m[gm]|meq)).*\d.*\bk?i?u ?\/ ?ml)/gi,
            "$1-",
          )
          // Of the haemoglobin before and after blood was given, the later one counts.
          .replace(
            /\bpre[- ]?transfusion (?:hb|ha?emoglobin)\b.*(?=(?:\n.*)?\bpost[- ]?transfusion (?:hb|ha?emoglobin)\b.*\d)/gi,
            "",
          )
          .replace(beforeSurgery, "")
          .replace(headOfSurgery, (said, name: string) => name.padEnd(said.length))
          .replace(aroundSurgery, "")
          .replace(measuredWhen[0]!, onlyOnce)
          .replace(measuredWhen[1]!, onlyOnce)
          // "Hb at admission 9.8, at discharge 5.9"
          .replace(
            / (?:at|on) admission\W{1,3}\d[\d.]*\W{1,3}(?:and )?(?:at|on) discharge\W{1,3}(?=\d)/gi,
            " ",
          )
          .replace(measuredSince, " ")
          // "Pre K 4.8" on the sheet of a dialysis
          .replace(/\bpre[- ](?:(?:hd|dialysis)[- ])?(?=(?:k|na|urea|bun|creat\w*|hb)\b[\s:=-]*\d)/gi, "")
          // "Tg < 0.2" after an operation of the thyroid
          .replace(
            /thyroidectomy|anti-? ?tg\b|thyroglobulin/i.test(report) ? /(?<!anti\W?)\bTg\b/g : /$^/,
            "Thyroglobulin",
          )
          // "Repeat Hb 6.1 g/dL" names no other test.
          .replace(
            /\brepeat(?:ed)? (?=[a-z][a-z .]{0,25}?[\s:=-]+(?:\d[\d.,]* ?(?:[mµu]?g|m?mol|meq|lakhs?)\b|\d{1,2}\.\d\s*(?:[\n,;]|$)))/gi,
            "",
          )
          .replace(notDone, withoutMissing)
          .replace(signs, (sign) => (sign.startsWith("+") ? "Positive" : "Negative"))
          .replace(malariaFound, withMalaria)
          // "MP card   Pf -ve   Pv +ve", "Malaria (Pf/Pv)   Negative / Positive"
          .replace(
            /^(?=.*\b(?:m\.?p|malaria\w*)\b).*\bp\.? ?(?:f(?:alciparum)?|v(?:ivax)?)\b(?:[^\w\n]{1,4}(?:positive|reactive|detected)| ?[/&,] ?p\.? ?[fv]\b.*\bneg\w* ?[/,] ?pos\w*)\b.*$/gim,
            withMalaria,
          )
          .replace(/\bHIV(?: ?[-–])? ?(?:1|I) ?(?:&|and|\/|\+|,) ?(?:2|II)\b/g, "HIV")
          .replace(/\b25[\s-]*OH[\s-]?D[23]?\b/gi, "Vitamin D")
          .replace(/(?<=[a-z]) ?\/ ?24 ?h(?:ou)?rs?\b|(?<=[a-z]) ?\/ ?24 ?h\b/gi, "/day")
          .replace(severalAre, asResults)
          // "Blood: KFT + uric acid" finds nothing.
          .replace(/\b([klrt]ft|cbc|lipids?(?: profile)?|usg|ecg|echo|x-?ray) \+ (?=[a-z])/gi, "$1 & ")
          .replace(withinName, (plus, next: string) => (nameLength(next) ? plus : " & "))
          .replace(sharesOfCells, withCells)
          .replace(rowOfSeveral, asRows)
          .replace(amongOthers, asList)
          .replace(
            timeOfBlood,
            (_, b: string | undefined, between: string, minutes: string, seconds = "0") =>
              `${b ? "Bleeding" : "Clotting"} Time${between}${Number((Number(minutes) + Number(seconds) / 60).toFixed(1))} min`,
          )
          .replace(
            mantoux,
            (_, before, size) =>
              `${/[,;]/.test(before) ? "\n" : ""}Mantoux Test   ${Number(size) < 10 ? "Negative" : "Positive"}`,
          )
          // Its number is none of a result.
          .replace(/\btrisomy (?=\d\d?\b)/gi, "Trisomy-")
          .replace(isOfGerms.test(report) ? ofGerms : /$^/, "")
          .replace(frame, " $1 ")
          .replace(cellOfLimit, (_, before: string, more) => `${before}${more ? ">" : "<"} `)
          .replace(/\b(?:P0S(?:ITIVE)?|N0N|N0T|N0RMAL)\b/g, (word) => word.replace("0", "O"))
          .replace(/\bN[iIl1][Il1]\b/g, "Nil")
          // "NEGATIVE (0.31)   Neg < 0.9"
          .replace(
            /(?<=\b(?:positive|negative|reactive|detected) *)\((?:[a-z/ ]{0,12}[:=]? ?)?\d[\d.]*\)/gi,
            (index) => " ".repeat(index.length),
          )
          .replace(/\blg(?=[GMAE]\b)/g, "Ig")
          // Nobody is ill of these, and their figures look like a range.
          .replace(
            /\b(?:ep(?:i(?:th\w*)?)?\.? ?cells?\b|epithelial(?=[\s:.=-]+\d))(?:[^\S\n]|[:.=-])*(?:\d+(?: ?[-–] ?\d+)?)?\+{0,3}(?: ?\/ ?hpf)?/gi,
            " ",
          )
          // To a doctor, that is care in pregnancy.
          .replace(/\banc\b(?=\W*(?:card|opd|lab|visit|clinic|check|profile|register|book|\d+ ?w))/gi, " ")
          .replace(/\b17[\s-]*(?:alpha[\s-]*)?(?:oh|hydroxy)[\s-]*progesterone/gi, "Hydroxyprogesterone")
          .replace(ofWidal, withTyphoid)
          // Those are days, and no monocytes.
          .replace(/^\W*mon\W+tue\b.*$/gim, "")
          // A machine for blood gases prints "Ca++ 1.01".
          .replace(
            /(?<!\w)Ca(?:lcium)?(?: ?\+\+| ?2\+)?(?=[\s:=-]+(?:0\.\d|1\.[0-4]))(?!.*[\s–-]2\.[0-7])/g,
            "Ionized Calcium",
          )
          // "Repeat K+ this week" finds nothing.
          .replace(/\b(K|Na)\+(?=\s*(?:[a-z]|[.,;]|$))/gm, "$1 ")
          .replace(highAbove, "")
          .replace(tooHigh, "600")
          .replace(tooLow, "20")
          .replace(
            /\bg6pd\b[^\d\n]{0,30}?\b(?:(not |non[- ]?)?deficient|(normal|sufficient))\b(?!\W*(?:range|values?|limits?|\d))/gi,
            (_, no, fine) => `G6PD Deficiency   ${no || fine ? "Negative" : "Positive"}`,
          )
          .replace(/^\W*no (?:other )?(?:abnormal|unusual|variant) (?:hb|ha?emoglobin)\b.*$/gim, "")
          // "G6PD   1.2   U/g Hb   > 4.6" tells of no haemoglobin.
          .replace(/(?<=\bi?u ?\/ ?gm?) ?(?:hb|ha?emoglobin)\b/gi, (name) => " ".repeat(name.length))
          // "Lab - K 7.1   Na 130", "Inv: Cr 4.1"
          .replace(
            /^(\W*)(?:labs?|inv(?:estigations?)?|ix|reports?|blood tests?)\b[^:a-z\n]{0,14}?(?:\s*:\s*| - )(?=[a-z][a-z .+]{0,24}[ :=-]{0,3}\d)/gim,
            "$1",
          )
          .replace(/\bS(?:r|erum)?\.? ?Cr\b\.?(?=[ :=-]{1,4}\d)/gi, "Creatinine")
          // Medicines have "CR" in their names.
          .replace(/(^\s*|[,;/]\s*|\s{2,})Cr(?: (?= {2,}\d)|(?=[ :]{1,3}\d))/gm, "$1Cre")
          // "3 - 4 1hpf", "14.2 g1dL"
          .replace(/(?<=\s|[a-z])[1|](?=(?:hpf|cumm|dl)\b)/gi, "/")
          // "HCO₃⁻"
          .replace(/[₀-₉]/g, (figure) => String(figure.charCodeAt(0) - 0x2080))
          .replace(/[⁺⁻]/g, " "),
      ),
    ),
  );
