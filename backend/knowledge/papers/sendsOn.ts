import { datesIn } from "./dates";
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

/** "To be shown at Indira Institute today", "Sent to KEM - go now", "Have it at the district hospital today" */
const goesTo =
  /\b(?:go|sen[dt]|shown?|rush|reach|report|proceed|directed|shift|take (?:him|her|it|the|\w*patient|child|baby|pt)|have|get)\b(?:[^;.]{0,30}?)\b(?:to|at|in)\b (.*)/i;

/** "Ref: Ortho, Civil Hosp., urgent" and not "Ref: Dr. Rao, City Hospital" */
const refersTo = new RegExp(
  `^\\W*(?:ref|adv)\\b\\W+(?!by\\b|dr\\b|no\\b)[^:]*${oneOf(hospital, ward)}[^:]*${oneOf(soon)}\\W*$`,
  "i",
);

/** Somebody was there already, or it is no place for the ill. */
const isElse =
  /\b(?:was|were|had|seen|came|given|done|brought|attended|labs?|laboratory|payment|room|counter|reception|school|work)\b/i;

const isUrgent = new RegExp(oneOf(soon, ward), "i");
/** "Fit 3 hrs after the vaccine, take to hospital" */
const takes = /\btake (?:(?:him|her|it|the \w+|child|baby|patient|pt) )?to (?:\w+ ){0,2}hosp(?:ital)?\W*$/i;
const isPlace = new RegExp(oneOf(ward, hospital), "i");

/** Where a sentence sends somebody by a place or its name alone, with no word for how ill they are */
function placeIn(said: string) {
  if (!(isUrgent.test(said) || takes.test(said)) || isElse.test(said) || isOfSigns.test(said)) return -1;
  if (takes.test(said)) return said.search(takes);
  const [, place = ""] = goesTo.exec(said) ?? [];
  return isPlace.test(place) || /^(?:the )?\p{Lu}/u.test(place) ? said.search(goesTo) : said.search(refersTo);
}

/** "Black stool, fainting: go to casualty at once" */
const isOfSigns =
  /[=→>]|,.*(?: [-–]|:) |\b(?:at once|now|immediately)\b(?!\W*(?:with|and|by|as|to|since|for)\b)[^,]+,[^,]+,/i;

/** A list of what may come, above "Go to a hospital at once" */
const isWarning =
  /:\W*$|\b(?:warning|danger|red flags?|emergency|symptoms?|signs?|if|in case|when|watch for)\b/i;

/** Only if something happens: "Refer if BP > 160", "In emergency go to the nearest hospital", "khoon aaye to turant aspatal" */
const isCondition =
  /\b(?:if|in case|in (?:an |any )?emergency|when|unless|any|agar|ho to|jaye|aaye|dikhe|lage)\b/i;

/** "No need for admission", "Medicines before admission", "Sample sent to the district hospital" */
const isNotSo = new RegExp(
  `\\b(?:no|not|never|without|refused) (?:\\w+ ){0,3}${oneOf("admi\\w+", "refer\\w*", admission, "icu")}|${oneOf(admission)} (?:is )?not\\b|\\b(?:h/o|post|after|at|on|last|previous|before|reason for|date of) (?:\\w+ )?${oneOf(admission, "[snp]?icu")}|\\b(?:samples?|specimens?|blood|swabs?|slides?|tissue|biopsy|reports?|bills?|file|photos?) (?:\\w+ )?sen[dt]\\b`,
  "i",
);

/** "Admission on 12 January for the operation", "was shifted to the medical college" */
const isOtherDay =
  /\b(?:was|were|been|had)\b|\b(?:for|before) (?:\w+ ){0,2}(?:surgery|operation|procedure|repair|replacement|delivery|chemo\w*|\w{3,}(?:ectomy|plasty|scopy))\b|\b(?:on|after|in|next) (?:\d|\w+day|week|month)/i;

const isNow = new RegExp(oneOf(atOnce, ward), "i");

/** "Please admit": what somebody takes is for the hospital to say then. */
export const asksToAdmit = /\b(?:please|kindly|pls|request(?:ed)?(?: you)? to)\b.*\badmit\b/i;

/** "Date of admission: 11/01/2027" on a form of the third: its "Please admit" is for that day. */
export const isAdmittedAfter = (day: string, text: string) =>
  text.split("\n").some((line) => /\badmi(?:t|ssion)/i.test(line) && datesIn(line).some((one) => one > day));

/** How soon somebody is sent on, if nobody denies it, and if that is not over or for a later day */
export function sendsOn(
  said: string,
  above = "",
  isAdmittedLater = false,
): "now" | "today" | "soon" | "if" | undefined {
  if (isNotSo.test(said)) return undefined;
  const [admitted, referred, went] = [admits, refers, goes].map((words) => said.search(words));
  const [first] = [admitted!, referred!, went!, placeIn(said)].filter((at) => at >= 0).sort((a, b) => a - b);
  if (first === undefined) return undefined;
  const isGoing = admitted! < 0 && referred! < 0;
  const isForSigns = isSymptom.test(/\bfor\b.*\bor\b/i.exec(said)?.[0] ?? "");
  if (isCondition.test(said) || isForSigns || (isGoing && (isOfSigns.test(said) || isWarning.test(above))))
    return "if";
  // "ICT now, Anti-D at 28 weeks - refer to GH"
  const [before = ""] = /^.*(?:[,;]| [-–]) /.exec(said.slice(0, first)) ?? [];
  const asked = said.slice(before.length);
  if (isNow.test(asked)) return "now";
  // "Please admit him today"
  if (isUrgent.test(asked)) return asksToAdmit.test(said) ? "now" : "today";
  if (isOtherDay.test(asked) || (isAdmittedLater && /\badmi/i.test(asked))) return undefined;
  if (asksToAdmit.test(said)) return "now";
  return admitted! >= 0 || takes.test(asked) ? "today" : "soon";
}
