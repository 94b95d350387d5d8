import { isSymptom } from "./illness";

/*
 * Whether a sentence or a cell sends somebody to a hospital or to another doctor, and how soon: the same words stand in a
 * letter, on a card and below a laboratory's report.
 */

const oneOf = (...some: readonly string[]) => `\\b(?:${some.join("|")})\\b`;

/** Whoever is sent there, or by these, cannot wait. */
const ward =
  "casualty|emergency|sncu|[snp]?icu|i?ccu|nbsu|intensive care|ventilat\\w+|labou?r room|10[28]|ambulance";
const hospital =
  "hosp(?:ital)?|aspatal|college|institute|(?:higher|bigger|tertiary|trauma) \\w+|h\\.?c|[sgd]d?h|gmch?|[cp]hc|fru|hdu|nrc|mtc|aiims";
const doctor =
  "dr|doctor|physician|surg\\w+|specialist|[a-z]+(?:ologist|ology|trician)|(?:eye|ent|cardio|neuro)\\w*";
const atOnce =
  "now(?! (?!to|for|with)\\w)|immediate\\w*|at once|stat|(?:straight|right) away|without delay|tonight|abhi|aaj hi|turant|seedha|tatkal";
const soon = `${atOnce}|today|(?<!\\bnon[- ]|\\bnot )urgent\\w*`;
const admission = "adm(?:ission)?|hospitali[sz]ation";

/** "Refer to DH", "TSP to higher centre", "shifted by 108", "Admit", and neither "Ref. by" nor "Refer to the table below" */
const refers = new RegExp(
  [
    `\\b(?:refer(?:red)?|referr?al(?= to)|refd?|r/t|shift(?:ed)?|transfer(?:red)?|(?:tsp|sen[dt])(?=(?: (?:him|her|patient|pt|back|directly|straight))* (?:to|by|in)\\b))\\b(?! (?:by dr|from|out)\\b)(?: \\w+){0,2}\\.? (?:(?:to|under)\\b(?:(?! from )[^;]){0,60}${oneOf(ward, hospital, doctor, soon)}|${oneOf(ward, hospital, soon)})`,
    `${oneOf("higher \\w+", "urgent\\w*", "immediate")} (?:referr?al|reference|transfer)\\b`,
    "\\brefer if\\b|\\badmit\\b(?!\\W*(?:dt|date|\\d|:))",
  ].join("|"),
  "i",
);

/** "To be admitted today", "Adv. admission", "needs ICU", "For SNCU", "108 called" */
const admits = new RegExp(
  [
    "\\b(?:to|must|should) be admitted\\b",
    `${oneOf("adv(?:ised?)?", "needs?", "requires?", "urgent", "emergency", "immediate")}\\W+(?:\\w+ ){0,2}${oneOf(admission, "sncu", "[snp]?icu", "ventilat\\w+")}`,
    `${oneOf(admission)}[^;]{0,40}${oneOf(soon, "advised", "needed", "required", "recommended")}`,
    `^\\W*(?:for|to) ${oneOf(ward)}\\W*$`,
    "\\b(?:108|ambulance)\\b.{0,10}\\b(?:called|informed|arranged)\\b|\\b(?:called|informed) (?:the )?(?:108|ambulance)\\b",
  ].join("|"),
  "i",
);

/** "Go to the nearest hospital now", "To City Casualty immediately", "Abhi zila aspatal" */
const goes = new RegExp(
  `(?:^|[,;] )(?=.*${oneOf(soon, "if")})\\W*(?:(?:please|kindly|must|has to|needs to|(?:told|asked|advised?)(?: \\w+){0,2}|adv\\w*[:.]?) )*${oneOf("to", "go", "rush", "reach", "report", "proceed", "attend", "(?:take|bring) (?:him|her|the \\w+)", atOnce)}.*${oneOf(ward, hospital)}`,
  "i",
);

/** "Black stool, fainting: go to casualty at once" */
const isOfSigns =
  /[=→>]|,.*(?: [-–]|:) |\b(?:at once|now|immediately)\b(?!\W*(?:with|and|by|as|to|since|for)\b)[^,]+,[^,]+,/i;

/** A list of what may come, above "Go to a hospital at once" */
const isWarning =
  /:\W*$|\b(?:warning|danger|red flags?|emergency|symptoms?|signs?|if|in case|when|watch for)\b/i;

/** Only if something happens: "Refer if BP > 160", "khoon aaye to turant aspatal" */
const isCondition = /\b(?:if|in case|when|unless|any|agar|ho to|jaye|aaye|dikhe|lage)\b/i;

/** "No need for admission", "Medicines before admission" */
const isNotSo = new RegExp(
  `\\b(?:no|not|never|without|refused) (?:\\w+ ){0,3}${oneOf("admi\\w+", "refer\\w*", admission, "icu")}|${oneOf(admission)} (?:is )?not\\b|\\b(?:h/o|post|after|at|on|last|previous|before|reason for|date of) (?:\\w+ )?${oneOf(admission, "[snp]?icu")}`,
  "i",
);

/** "Admission on 12 January for the operation", "was shifted to the medical college" */
const isOtherDay =
  /\b(?:was|were|been|had)\b|\b(?:for|before) (?:\w+ ){0,2}(?:surgery|operation|procedure|repair|replacement|delivery|chemo\w*|\w{3,}(?:ectomy|plasty|scopy))\b|\b(?:on|after|in|next) (?:\d|\w+day|week|month)/i;

const isUrgent = new RegExp(oneOf(soon, ward), "i");
const isNow = new RegExp(oneOf(atOnce, ward), "i");

/** "Please admit": what somebody takes is for the hospital to say then. */
export const asksToAdmit = /\b(?:please|kindly|pls|request(?:ed)?(?: you)? to)\b.*\badmit\b/i;

/** How soon somebody is sent on, if nobody denies it, and if that is not over or for a later day */
export function sendsOn(said: string, above = ""): "now" | "today" | "soon" | "if" | undefined {
  if (isNotSo.test(said)) return undefined;
  const [admitted, referred, went] = [admits, refers, goes].map((words) => said.search(words));
  const [first] = [admitted!, referred!, went!].filter((at) => at >= 0).sort((a, b) => a - b);
  if (first === undefined) return undefined;
  const isGoing = admitted! < 0 && referred! < 0;
  const isForSigns = isSymptom.test(/\bfor\b.*\bor\b/i.exec(said)?.[0] ?? "");
  if (isCondition.test(said) || isForSigns || (isGoing && (isOfSigns.test(said) || isWarning.test(above))))
    return "if";
  // "ICT now, Anti-D at 28 weeks - refer to GH"
  const [before = ""] = /^.*(?:[,;]| [-–]) /.exec(said.slice(0, first)) ?? [];
  const asked = said.slice(before.length);
  if (isNow.test(asked)) return "now";
  if (isUrgent.test(asked)) return "today";
  if (isOtherDay.test(asked)) return undefined;
  if (asksToAdmit.test(said)) return "now";
  return admitted! >= 0 ? "today" : "soon";
}
