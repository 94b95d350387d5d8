import { GAP } from "../../papers/layout";
import { ticked } from "../labReports/clean";
import { tellsOfPerson } from "../labReports/person";
import { cellsOf } from "../labReports/table";
import { findName, hasFigure, nameLength } from "../labReports/words";
import type { Chances, Role } from "../lines/roles";
import { isSurely, rolesOn } from "../lines/sure";
import { prescribedIn } from "../medicines/prescribed";
import { allergiesOn } from "./besides";
import { opensDenial, relatives, withoutDenied, withoutListed } from "./denied";
import { formed, isIllness, isSymptom, named } from "./illness";
import { ofVitals } from "./places";
import { headingIn } from "./sections";
import { isOfStay } from "./stay";

/** Good news, nothing yet, or the illness of somebody else. */
const isNone =
  /^\W*(?:[a-h]\) ?)?(?:(?:original|primary|main|basic|native|underlying) )?(?:diseases?|illness|problems?|conditions?)\W*$|^\W*(?:(?:the )?(?:family|relatives|patient(?!\W+(?:known|with|(?:has|is)(?! not| un)))|attendants?)|(?:lowest|highest|at discharge|on discharge)|(?:needs?|requires?) (?!(?:\w+ )?dialysis))\b|^\W*(?:none|nil|nad|n\/a|not|never|neither|healthy|non-? ?(?:diabetic|hypertensive|asthmatic)|fit|as (?:above|before)|same|to (?:be|rule)|rule|r\/o|under (?:evaluation|investigation)|awaited|pending|admitted|discharged)\b|\b(?:no(?! (?:\w+ ){0,3}(?:recurrence|relapse))|denie[sd]|nothing to suggest|absence of|(?:un|less )likely|(?:treatment|course|akt|att|dots) (?:was |already )?(?:completed|finished|over)|(?:treated|cured) in (?:19|20)\d\d|(?<!\b(?:not|cannot)(?: (?:be|yet|been))* )ruled out|excluded|family history|f\/h|risk of(?! suicid| self)|contact(?! ?(?:dermat|ecz|allerg|urtic))|screening|vaccin\w*|normal(?!.*deliver)|(?<!triple |rh.|sero.)negative)\b|(?:[-–:=(]|\s)\s*(?:no|nil|none|absent|neg|-ve|n|not (?:present|known|found|detected))\W*$/i;

/** "DM (-)", and "DM - / HTN +" */
const minus =
  /\s*\(\s*[-–]\s*\)|(?<=\w)\s+[-–](?=\s*[,/]\s*\w+\s*[-+–]|\s*$(?<=[-+–]\s*[,/]\s*\w+\s*[-–]\s*))/g;

const ofRelative = new RegExp(`\\b(?:${relatives})\\b(?! to )`, "i");

/** "Her mother has asthma", "She has a brother with epilepsy" */
const isOfRelative = new RegExp(
  `^\\W*(?:\\w+ ){0,3}?${ofRelative.source}\\W+(?:also )?(?:had|has|have|died|is|was)\\b|\\b(?:had|has|have) an? (?:\\w+ )?${ofRelative.source} (?:with|who)\\b`,
  "i",
);

/** What a doctor only thinks of, and what is over. "History of present illness" heads what the patient told. */
const beside =
  /[^\S\n\f]*[,;]?[^\S\n\f]*\b(?:(?:to )?rule out|to r\/o|r\/o|(?:with )?(?:(?:past|medical|surgical) )*(?:history of(?! (?:the )?present)|h\/o)|(?<![kh]\/)c\/o)\b(?:(?!\.\s)[^,;\n\f])*/gi;

/** Without what stands before it, it says nothing. */
const isAddition = /^(?:by|on|with|under|since|due|for|and|status)\b/i;

/** "post PTCA", "alcohol related" */
const goesOn =
  /^(?:in|of|at|by|post(?![- ]?op\w* (?:hb|x|day|\d))|s\/p|secondary|(?:primary|rescue|urgent|elective|successful) (?:ptca|pci|angioplasty)|stent\w*|ptca|pci|grade|stage|class|left|right|bilateral|[lr]t?\b ?[<>])\b|^(?:\w+(?:al|ic|ous|ive|ary|ed)\b[\s,]*)+$|\b(?:type|related|induced|predominant|done|risk)$/i;

/** "1. Gout 2) Asthma", "a. Gout" above "b. Asthma", and not "(sugar 38) due to" */
const numbering =
  /(?<!\b(?:stage|grade|class|type)|\([^()\n]*)(?:^|\s+)(?:\d{1,2}|[IVX]{1,4})[.)]\s+(?=[(?\p{L}])|(?<!\b(?:[Hh]epatitis|[Vv]it(?:amin)?|[Gg]roup))(?:^|\s+)[a-h][.)]\s+(?=[A-Z(])/gu;

/** Of the international list: "J06.9 Acute infection" */
const code = /^[A-Z]\d\d(?:\.\d{1,2})?\W+(?=[A-Za-z])/;

/** "Renal anaemia Not diabetic", of which a camera lost the full stop */
const lostStop =
  /(?<=[a-z]{3}|\d)(?= (?:Not?|Never|Non[- ]?(?:diabetic|hypertensive|asthmatic|smoker|alcoholic))\b [a-z]|(?: Non[- ]?(?:diabetic|hypertensive|asthmatic|smoker))\b)/g;

/** "RESP. FAILURE", "Chr. Kidney disease" */
const shortened =
  /\b(resp|chr|ac|lt|rt|pulm|cong|ant|inf|lat|mod|sev|sec|bil|obs|def|isch|card)\.\s+(?=[A-Z])/gi;

/** Outside of brackets. */
const separator =
  /((?:,(?!\d{3}|\d\d,\d)|[;\n•])\s*|\s+but\s+|\s[/+|]\s|\.\s+(?=[A-Z])|(?<=[a-z]{4})\.(?=[A-Z][a-z]))(?![^()]*\))/;

/** "Hb 4.1" stands among the results, and is no illness. "Sugar 2010" is one. */
const isValue = (text: string) =>
  /^[\s:=-]*[<>]?\s?\d/.test(findName(text)?.rest ?? "") &&
  !/\b(?:19|20)\d\d\b|\d ?(?:days?|w(?:ee)?ks?|months?|y(?:ea)?rs?)\b/i.test(text) &&
  !formed.test(text) &&
  !named.test(text);

/**
 * The illnesses that a diagnosis names, each with all that the doctor says of it: "Hypertension, stage 2" is one, and so
 * is what no table has. What is denied is none.
 */
export function partsOf(diagnosis: string, isHistory = false): string[] {
  const parts: string[] = [];
  let before = "";
  let isDenied = false;
  let isAside = false;
  /** "No diabetes, asthma" denies both; "Gout, no diabetes, asthma" and "No fever, asthma" only the first. */
  let listDenied = "";
  /** Whoever has "no DM, HTN" has neither. */
  let areDenied = false;
  const said = ticked(diagnosis.replace(allDenied, ""))
    .replace(lostStop, ".")
    .replace(/(?<!\S)[-–]ve\b/gi, "negative")
    .replace(minus, ": no")
    .replace(shortened, "$1 ")
    .replace(numbering, "\n");
  for (const [at, piece] of said.split(separator).entries()) {
    if (at % 2) {
      before = piece;
      continue;
    }
    const text = piece
      .replace(aroundIllness, "")
      .replace(code, "")
      .replace(isPresent, "")
      .replace(isAgain, "")
      .replace(goesOnOtherwise, "");
    // On a photo, nobody knows which box is ticked.
    if (/^\s*(?:…|\[)/.test(piece) || !/\p{L}{2}|[\d<>]/u.test(text)) continue;
    // "No chest pain. BP" above "124/76" tells of none, too.
    if (
      ofVitals.test(text) ||
      isValue(text) ||
      (before.startsWith(".") && /^(?:b\.?p|pulse|pr|hr|spo2|temp\w*|weight|wt)$/i.test(text))
    )
      continue;
    // "Hypertension. Start treatment, see a physician. Type 2 diabetes" has an aside.
    if (/^[.\n]/.test(before)) isAside = isToDo.test(text) || (isAside && !isIllness(text));
    if (isAside) continue;
    // "Jaundice (no Rh incompatibility)" is one.
    const isOther = [isNone, ofRelative].some((words) =>
      words.test(text.replace(/(?<=\w\s*)\([^)]*\)/g, "")),
    );
    // "No fever, lungs clear" goes on.
    const isInList = /^\s*[,/+]/.test(before);
    const isOfList: boolean =
      isInList &&
      !isStated.test(piece) &&
      ((areDenied && isLasting.test(text)) ||
        (!!listDenied && (isSymptom.test(text) || !isSymptom.test(listDenied))));
    areDenied = isOfList ? areDenied : isLasting.test(text) && /^\W*no\b/i.test(text);
    const isRestOfOther: boolean = isOfList || (isDenied && before.startsWith(",") && !isIllness(text));
    if (!isOfList)
      listDenied = !isInList && (isHistory || ofHistory.test(text)) && opensDenial(text) ? text : "";
    isDenied = isOther || isRestOfOther || !!listDenied;
    if (isDenied) continue;
    const above = parts.at(-1);
    const isSentence = before.startsWith(".") && (above?.length ?? 0) > 3;
    const isOwn = !above || (!goesOn.test(text) && isIllness(text) && (isSentence || isIllness(above)));
    if (isOwn && !isAddition.test(text)) parts.push(text);
    else if (above) parts[parts.length - 1] = `${above}${/^[,;]/.test(before) ? before.trim() : ","} ${text}`;
  }
  return parts.filter((part) => /\p{L}{2}/u.test(part));
}

const isToDo =
  /^(?:start|see|continue|review|take|adv(?:ised?)?|refer|repeat|needs?|avoid|plan|follow|admit|show|come|return)\b(?! (?:up )?(?:case|of))/i;

/** "Early neuropathy and would value your opinion" */
const goesOnOtherwise =
  /\s+and (?:(?:i|we|he|she) )?(?:would|will|should|shall|request|hope|thank|suggest|advise|have (?:asked|advised|started))\b.*$/i;

const aroundIllness = /^[^\p{L}\d(?]+|[.,;\s]+$/gu;

/** "F/U HTN", "Follow-up case of asthma" */
const isAgain = /^d ?: ?(?=\S)|^(?:f\/u\/?c?|follow[- ]?up)(?: (?:case|c\/o))?(?: (?:of|for))? (?=\S)/i;

const isPresent = /\s*[-–:=]\s*(?:yes|present|\+(?:ve)?)$/i;

/** Below one heading. */
const mostLines = 20;

type Row = ReturnType<typeof rowsOf>[number];
type Cell = Row["cells"][number];

const rowsOf = (page: string) =>
  page.split("\n").map((line) => ({
    // "RE   Uveitis" is one.
    cells: cellsOf(line.replace(GAP, "").replace(/(?<=\s(?:[RLB]E|[RL]t\.?)) {2,}(?=\p{L})/u, " ")),
    endsHere: line.endsWith(GAP),
  }));

/** "You had pneumonia in the left lung" */
const toldOf =
  /^(?:you|he|she|(?:the )?patient|this is) (?:had|have|has|is|was|were)? ?(?:an? |suffering from |diagnosed with |diagnosed to have )*/i;

/** "He was brought with chest pain" */
const isSentence =
  /^(?:he|she|the|this|patient|mrs?|ms)\b|\b(?:is for|was|were|had|showed|underwent|presented|came|advised|relatives|attendants?)\b/i;

/** "Uric acid 9.4" */
const isMeasured = (text: string) =>
  !formed.test(text) && !named.test(text) && nameLength(text) > 0 && /^[^\d,;]+\d/.test(text);

/** "Dialysis: Tuesday and Friday", "Pacemaker: checked" */
const labelsCare =
  /^[^:]{2,30}:\s*(?:(?:on|every|next|last) )?(?:(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:day)?\b|daily|weekly|twice|thrice|checked|done|working|changed|due|\d{1,2}[/.-]\d)/i;

/** "Widal positive", and not "HIV positive" */
const saysResult = (text: string) => {
  const [, test = ""] = /^([\w .()/-]+?) (?:non[- ]?)?(?:positive|negative|reactive)\W*$/i.exec(text) ?? [];
  return !!test && !isIllness(test);
};

/** "Antenatal: Regular.", "Wound: clean", "Stroke risk: low": a label that tells how something is, and of no illness */
const tellsOfCare = (text: string) => {
  const [, name = "", said = ""] = /^\W*([^:]{2,40}?)\s*(?::|\s[-–])\s+(.*)$/.exec(text) ?? [];
  return (
    /^\W*(?:ante|post)natal\W*$/i.test(text) ||
    /\b(?:\w+natal|risk|visits?|care|check-?ups?)$/i.test(name) ||
    (/^(?:regular|normal|clean|dry|healthy|heal(?:ing|ed)|gone|less|none|better|well|fine|settled|subsided|resolved|over|uneventful|spontaneous)\b(?! controlled)/i.test(
      said,
    ) &&
      (isSymptom.test(name) ||
        !isIllness(name) ||
        /\b(?:wound|stitch\w*|scar|cord|pregnan\w+|delivery|birth)\b/i.test(name)))
  );
};

/** Another heading, the name of a test, a label with its value, a sentence or a medicine. */
const isNextThing = (text: string) =>
  // "Only for a bad attack" heads medicines.
  /^only (?:if|when|for)\b/i.test(text) ||
  !!headingIn(text) ||
  (nameLength(text) > text.length - 2 && !formed.test(text) && !named.test(text)) ||
  isMeasured(text) ||
  isSentence.test(text) ||
  labelsCare.test(text) ||
  tellsOfCare(text) ||
  saysResult(text) ||
  (/^[^:]{2,40}:(?:\s|$)/.test(text) && (!isIllness(text.split(":")[0]!) || /: *\d+ ?\/ ?\d/.test(text))) ||
  prescribedIn([text]).length > 0;

/** "... vertigo   Dix-Hallpike: positive" */
const nextLabel = /(?:\s+\d{1,2}[.)])?\s+[A-Z][\w/-]*(?: [a-z][\w-]*){0,2} ?:(?:\s.*)?$/;

/** "Malaria 1. Tab. Lariago" */
const nextMedicine = /[\s,]+\d{1,2}[.)]\s*(?:tab|cap|inj|sy[pr])\b.*$/i;

/** A line that goes on in the next one. */
const isUnfinished = (text: string) =>
  /[,&/+(-]$|\b(?:and|with|of|in|to|due|acute|chronic|(?<![,–-] ?)(?:mild|moderate|severe))$/i.test(text) ||
  /\([^)]*$/.test(text);

const bulletOf = (text: string) => /^(?:[^\p{L}\d\s(?]|(?=\d+[.)]))/u.exec(text)?.[0];

/** Whether a cell stands below another. Lists stand somewhat further in, and heads in the middle of their column. */
const isBelow = (cell: Cell, { from, to }: Cell) =>
  (cell.from > from - 4 && cell.from < from + 9) || (cell.from < to && cell.to > from);

export const namesIllness = ({ text }: Pick<Cell, "text">) => partsOf(text).some(isIllness);

/** What belongs to a heading that is alone in its line. In a table, that is what names an illness. */
function ownIn({ cells, endsHere }: Row, heading: Cell) {
  // "COURSE      : FEVER 4 DAYS"
  if (cells[1]?.text.startsWith(":")) return [];
  const named = cells.filter(namesIllness);
  if (cells.length > 1 && endsHere && named.length === cells.length) return cells;
  const own = cells.filter((cell) => isBelow(cell, heading)).slice(0, 1);
  const isOwn = cells.length < 2 || own.some((cell) => namesIllness(cell) || /^[a-z(]/.test(cell.text));
  return isOwn ? own : named.slice(0, 1);
}

/** What stands under a heading: behind it, beside it or below it, in its own column. */
function cellsUnder(rows: readonly Row[], at: number, label: Cell, content: string): Pick<Cell, "text">[] {
  const { cells } = rows[at]!;
  const next = cells.find(({ from }) => from > label.from);
  const below = rows[at + 1]?.cells.find((cell) => isBelow(cell, label));
  if (next && !content && (namesIllness(next) || !below || !namesIllness(below))) {
    const end = rows.findIndex(
      (row, i) => i > at && row.cells.some((cell) => isBelow(cell, label) && cell.from < next.from - 4),
    );
    const beside = rows.slice(at + 1, end < 0 ? at + mostLines : end);
    return [next, ...beside.flatMap((row) => row.cells.filter((cell) => isBelow(cell, next)).slice(0, 1))];
  }
  const found = content
    ? [
        { ...label, text: content },
        ...cells.filter((cell) => cell.from > label.from && !/[a-z]:/i.test(cell.text)),
      ]
    : [];
  for (const row of rows.slice(at + 1, at + mostLines)) {
    const isInColumn = (cell: Cell) =>
      isBelow(cell, label) || (found.length > 0 && Math.abs(cell.from - found.at(-1)!.from) < 2);
    const own = cells.length > 1 ? row.cells.filter(isInColumn).slice(0, 1) : ownIn(row, label);
    // Behind the diagnoses begins a table of something else. What stands left of them is another column.
    if (cells.length < 2 && found.length && !own.length && row.cells.some(({ to }) => to > label.from)) break;
    found.push(...own);
  }
  return found;
}

/**
 * The lines under a heading. They end where the next thing begins: below the first, only what names an illness still
 * belongs to it.
 */
function saidUnder(rows: readonly Row[], at: number, label: Cell, content: string) {
  const lines: string[] = [];
  for (const cell of cellsUnder(rows, at, label, content)) {
    const above = lines.at(-1);
    if (cell.text === "–") {
      if (above) break;
      continue;
    }
    const said = cell.text
      .replace(/^\S? ?: /, "")
      .replace(nextMedicine, "")
      .replace(nextLabel, "");
    const text = lines.length ? said : said.replace(toldOf, "");
    if (isNextThing(text) || (lines.length && isNextThing(cell.text))) break;
    const [first = ""] = partsOf(text);
    const isListed = !!bulletOf(text) && bulletOf(text) === bulletOf(above ?? "");
    if (above && (isUnfinished(above) || /^[a-z(]/.test(text))) lines.push(`${lines.pop()} ${text}`);
    // "S/P PTCA", "Grade 3"
    else if (above && !isListed && goesOn.test(first)) lines.push(`${lines.pop()}, ${text}`);
    else if (!above || isListed || isIllness(first)) lines.push(text);
    else if (first) break;
  }
  return lines;
}

/** "Provisional Diagnosis Acute sinusitis" */
const unmarked =
  /^\W*(?:(?:my|our|the) )?(?:(?:\w+ )?diagnosis|diag|imp(?:ression)?|(?:probable|likely|possible|main) (?:cause|illness|problem)|diagnosed (?:with|as(?: having)?|to have))\b\.?(?: in (?:his|her|this|your) (?:case|patient)\b)?(?: (?:is|was)\b)?\s+(?!(?:of|and|or)\b)(?=\S)/i;

/** "Reason for referral: suspected leukaemia", and not "Reason for referral: no bed" */
const ofReferral = /^\W*(?:reason for referr?al|referr(?:ed|al) (?:for|with))\s*[:–-]\s*/i;

/** "Histopathology: ductal carcinoma" is surer than any diagnosis. */
const ofTissue =
  /^\W*(?:(?:final )?(?:histopatholog\w*|hpe|hpr|biopsy)(?: (?:reports?|results?))?)\s*[:–-]\s*/i;

/** "He was under my treatment for acute viral fever from 9 to 13 December" */
const told =
  /\b(?:suffer\w* from|diagnosed (?:with|as(?: having)?|to have)|(?:under|on) (?:my )?(?:treatment|care) for|treat(?:ed|ment) for:?|a (?:known )?case of|admitted\b[^.;:]{0,60} for|\b(?:rest|leave)\b[^.;:]{0,60} for|with us\b[^.;:]{0,40} (?:with|for)|following condition:?|diagnosis(?: (?:in (?:his|her) case )?is|:))\s+([^.;:]{3,80}?)(?=\s+(?:from|since|with effect|between|during|on|for|till|until|needs?|requires?|w\.?e\.?f|and (?:i|he|she|was|is|has|had|advised|needs?))\b|[.;:]|,\s*(?:and|he|she|who)\b)/gi;

const ofBeginning = /\b(?:provisional|admission|admitting|initial|working|differential|pre-?op[a-z]*)\b/i;

const ofOthers = /\b(?:differentials?|d\/?d)\b/i;

const ofEnd = /\b(?:final|discharge|confirmed|post-?op\w*)\b/i;

/** What stands around the illness in "This means that he has dystrophy" and "Findings support epilepsy". */
const verbs =
  /\b(?:has|have|had|with|from|proved?|supports?|means(?: that)?|is|are|was|were|as|depends on|and (?:now )?(?:takes?|uses?))\b/i;

const isProse = /\b(?:has|have|is|are|was|were|means|proved|support)\b/i;

const label = /^[^:]{2,40}:\s+(?=\S)/;

/** "DM, HTN, asthma - all absent", "ACS / PE ruled out" */
const allDenied =
  /^.*[-–:,]\s*(?:all|both)(?: (?:are|were))? (?:no|nil|absent|neg(?:ative)?|normal|ruled out|excluded)\W*$|[\w-]+(?: ?\/ ?[\w-]+)+ (?:ruled out|excluded)\b/gim;

/** Below a diagnosis, "No fracture, sprained ankle" names one. */
const ofHistory = /\b(?:known|[khc]\/(?:c\/)?o|history|past|never)\b|^\W*(?:no|nil)\W*$/i;

const germ = String.raw`(?:dengue|malaria|typhoid|lepto\w*|chik\w*|scrub(?: typhus)?|covid)`;

/** "Ruled out: cholera, appendicitis", "Dengue, malaria ruled out" */
const notFoundOf = new RegExp(
  String.raw`(?<=^\W*|\. +)(?:ruled out|excluded)\s*[:–-][^.\n]*|\b${germ}(?: ?(?:,|&|\/|and) ?${germ})+ (?:(?:was|were|are) )?(?:ruled out|excluded|negative)\b`,
  "gim",
);

/** What doctors ask everybody for */
const isLasting =
  /^\W*(?:no\W+)?(?:(?:known|h\/o|history of)\W+)*(?:(?:t[12]? ?)?dm|diabet\w+|s?htn|hypertens\w+|ihd|cad|copd|(?:bronchial )?asthma|ba|tb|ckd|thyroid(?: (?:disease|disorder|illness))?|epilepsy)\W*$/i;

/** "Diabetes was suspected but ruled out", "If he has seizures, ..." */
const isOut =
  /^[^,;]*(?<!\b(?:not|cannot)(?: (?:be|yet|been))* )\b(?:ruled out|excluded)\W*$|^\W*(?:if|in case|unless|whether)\b/i;

/** Behind what is denied: "No fever, diabetes since 2015" */
const isStated =
  /\d|\b(?:since|known|has|have|is|was|with|but|only|on|for|present|yes|acute|chronic|mild|severe|[kc]\/(?:c\/)?o)\b|\+/i;

/** "Type of disease: Pulmonary", "Category of illness: Chronic" */
const ofForm =
  /^\W*(?:type|category|nature|kind|class|duration|site|date|mode|source|onset|history|status) of (?:[a-z]+ )?(?:diseases?|illness|case|disorder|condition|problem|infection|injury|disability)\b/i;

/** The illnesses of a line that is about them, whatever it is headed. */
function namedOn(line: string): string[] {
  const cells = cellsOf(line.replace(GAP, "").replace(/^\s*\d{1,2}[.)]?\s+(?=[A-Z])/, ""));
  const named = cells.length > 1 ? cells.filter(namesIllness) : cells;
  return named.flatMap(({ text }) => {
    if (tellsOfCare(text)) return [];
    const rest = text.replace(label, "");
    const isNamed = namesIllness({ text: rest });
    if (ofForm.test(text) && !isNamed) return [];
    const said = isNamed ? rest : text;
    // "(was 9.6)" makes no sentence.
    if (!isProse.test(said.replace(/\([^)]*\)/g, "")) && !certifies.test(said))
      return said.replace(unmarked, "");
    return said.split(/(?<=\.)\s+(?=[A-Z])/).flatMap((sentence) => {
      // "His elder brother had a bypass"
      if (opensDenial(sentence) || isOut.test(sentence) || isOfRelative.test(sentence)) return [];
      const known = [...sentence.matchAll(told)].flatMap(([, one = ""]) => (isIllness(one) ? one : []));
      if (known.length) return known;
      const parts = sentence.split(verbs).filter((part) => namesIllness({ text: part }));
      const name = parts.find((part) => isIllness(part.replace(isSymptom, " "))) ?? parts[0];
      return name ? name.replace(/^\s*(?:an?|the)\s+|[\s,]+(?:and|who|which|but)\s*$/gi, "") : [];
    });
  });
}

/** "Asthma . Allergy . COPD . Sleep apnoea" is what a clinic treats. */
const isOfClinic = /^(?:[^.|•·]{3,30} [.|•·] ){3}/;

/** What a doctor has studied: "DM (Neurology)" is no diabetes. */
const degree = /\b(?:DM|MD|MS|DNB|M\.?Ch)\.? ?\([a-z ]+(?:logy|ics|try|surgery|medicine)\)/gi;

/** A paper with gaps for what its doctor studied, and treats: "Headache, epilepsy and" above "stroke clinic". */
function withoutOffers(paper: string) {
  const rows = paper.split("\n").map(cellsOf);
  const isBegun = (text: string) =>
    /^(?!.*\b(?:with|for|has|had|of|to)\b)(?:[\w-]+,? ){1,5}(?:and|&)$/i.test(text);
  const isRest = (text: string) =>
    /^(?!.*\b(?:to|at|in|from|of|our)\b)(?:[\w-]+ ){1,2}(?:clinic|cent(?:re|er)|hospital)$/i.test(text);
  return paper
    .split("\n")
    .map((line, at) =>
      rows[at]!.filter(
        ({ text, from }) =>
          isBegun(text) &&
          rows[at + 1]?.some((below) => Math.abs(below.from - from) < 9 && isRest(below.text)),
      )
        .reduce((left, { text }) => left.replace(text, " ".repeat(text.length)), line)
        .replace(degree, (said) => " ".repeat(said.length)),
    )
    .join("\n");
}

const wordsIn = (text: string): string[] => text.toLowerCase().match(/\p{L}{2,}/gu) ?? [];

/** Whether one of two says no more than the other. */
function isSaidIn(one: string, other: string) {
  const [a, b] = [wordsIn(one), wordsIn(other)];
  return a.every((word) => b.includes(word)) || b.every((word) => a.includes(word));
}

/** What names no illness of the patient, whatever words are in it: a complaint, or what was done. */
const OTHERS: readonly Role[] = [
  "story",
  "office",
  "note",
  "value",
  "tests",
  "advice",
  "how",
  "take",
  "past",
  "stop",
];

/** "No fever, liver" above "normal.": a line that goes on in the next one, where neither is a list of illnesses. */
function withWholeSentences(paper: string) {
  const lines: string[] = [];
  for (const line of paper.split("\n")) {
    const above = lines.at(-1) ?? "";
    const last = above.split(/[,;.]\s/).at(-1)!;
    // "History   He never had" goes on below, too.
    const isAlone = cellsOf(line).length === 1 && ![above, line].some((one) => one.endsWith(GAP));
    const goesOn =
      isAlone &&
      !headingIn(line.trim()) &&
      /[,.]\s.*[\p{L},]$/u.test(above) &&
      /^\s*\p{Ll}/u.test(line) &&
      !isIllness(last) &&
      !tellsOfPerson(above);
    // "He is suffering from" above "ENTERIC FEVER"
    const isNamedBelow =
      isAlone &&
      /\b(?:suffer\w* from|diagnosed (?:with|as)|(?:known|a) case of|treat(?:ed|ment) for)\s*$/i.test(above);
    if (goesOn || isNamedBelow) lines.push(`${lines.pop()} ${line.trim()}`);
    else lines.push(line);
  }
  return lines.join("\n");
}

/** "Burning in stomach", "weakness": what somebody came with, where nothing calls it a diagnosis */
function isComplaint(text: string) {
  const [, rest] =
    /^\W*(?:(?:mild|severe|high|low|dry|on and off) )?(?:pain\w*|\w+aches?|fever|cough\w*|cold|vomit\w*|itch\w*|swelling|bleeding|giddiness|dizz\w*|weakness|burning|loose motions?|nausea|breathless\w*|numbness|tingling|tired\w*)\b(.*)$/i.exec(
      text,
    ) ?? [];
  return rest !== undefined && !isIllness(rest.replace(new RegExp(isSymptom, "gi"), " "));
}

/** "Increased in", "Causes of low values", "Clinical use", "This profile screens for": below it stand illnesses of others. */
const headsExplained =
  /\b(?:seen|found|observed|noted|raised|elevated|increased|decreased|reduced|lowered|high|low|levels?|positive|occurs?|useful|used|associated) (?:in|for|with)\W*$|^\W*(?:\w+ )?causes?\b[^.:\d]{0,40}\W*$|^\W*(?:clinical )?(?:uses?|utility|significance|relevance|applications?|indications?|limitations|interfering factors)\W*$|\b(?:screens?|tests?|checks?|looks?) for\W*$|^\D*\b(?:your|disease|health|genetic) risks?\b|\brisk (?:assessment|analysis|score|categor\w+)\W*$|^\W*(?:associated|related|possible|common) (?:conditions?|diseases?|disorders?)\W*$|^\W*conditions? (?:that|which|with|associated|tested|screened|covered)\b/i;

/** "Raised in hepatitis", "Monitoring of diabetes", "This package screens for: diabetes" */
export const isExplained =
  /^\W*about\b|\b(?:may(?! (?:represent|suggest))|can|could|might|means|usually|commonly|levels?|values|patients|conditions|such as|used|risk)\b|\b(?:seen|found|observed|noted|raised|elevated|increased|decreased|reduced|lowered|high|low) in:? (?!the\b|this\b|peripheral|smear|film|blood|bone|urine|stool|sample|ascitic|pleural|csf|size|number|gamma|left|right|both)[a-z]|^\W*(?:(?:early|differential) )?(?:diagnosis|monitoring|screening|detection|evaluation|management|assessment|prognosis)(?:(?:,| and| or| &| \/) ?\w+)* (?:of|for|in) |\b(?:is|are) (?:positive|reactive|detected|present) in (?!(?:the|this|your|both|all)\b)[a-z]|\b(?:screens?|checks?|looks?) for\b|^\W*(?:false (?:positives?|negatives?)|(?:\w+ )?causes?|associated (?:with|conditions?)|also seen in)\b[^:]{0,30}:|\b(?:package|profile|panel|test) (?:includes?|covers?|detects?|helps?)\b/i;

/** "Kidney disease   Low", "Anaemia   In range" on the first page of a health check */
const isAtAGlance =
  /\s{2,}(?:\d+ )?(?:(?:in|within|out of) (?:the )?(?:\w+ )?range|(?:low|no|average|minimal) risk|low|normal|healthy|good|fine|ok(?:ay)?|clear)\W*$/i;

export const concludes =
  /\b(?:suggest(?:ive of|s|ing)|(?:features|findings|results|values|changes|these) suggest|s\/o|(?:consistent|compatible) with|in (?:keeping|accordance|line) with|in favou?r of|(?:findings|features|results|values) (?:favou?r|are (?:those )?of)|confirms?|diagnostic of|features of|picture of)\b/i;

/** What makes an illness that stands below results the patient's, where nothing heads it: "Known asthmatic", "Eye: cataract" */
const isOwn = (text: string) => {
  const [, name = ""] = /^\W*([^:]{2,25}):\s*\S/.exec(text) ?? [];
  return (
    (!!name && !isIllness(name)) ||
    concludes.test(text) ||
    /\b(?:known|[kchs]\/(?:c\/)?o|since|newly|recently|detected|on treatment|s\/p|grade|stage|(?:19|20)\d\d)\b/i.test(
      text,
    )
  );
};

/** "DOCTOR'S SUMMARY", "Hand written :" */
const headsDoctors =
  /^\W*hand\W?written\W*$|^\W*(?:dr|doctor|physician|consultant)(?:['’]?s)?\b.{0,20}\b(?:summary|remarks?|advice|opinion|findings?|notes?|impression|comments?)\W*$/i;

/** "Peripheral smear: many blasts" below what explains a test */
const isSeen = (text: string) =>
  /\b(?:smear|film|slide|culture)\b[^:]{0,15}:|\b(?:seen|detected|positive|reactive|isolated|grown)\W*$/i.test(
    text,
  ) && !ofRelative.test(text);

const headsFamily =
  /^\W*(?:family (?:medical )?history|f\/h|(?:illness(?:es)?|diseases?|problems?) in (?:the |your )?family)\W*$/i;

/** "Vitamin D   9.8   Deficiency: < 20" */
function isMeasuredRow(line: string) {
  const [name, result] = cellsOf(line.replace(GAP, ""));
  return (
    !!result &&
    nameLength(name!.text) > 0 &&
    /^\d[\d.,]*(?: ?[a-zµ%][^\s-]*)?(?: ?[HL*]+)?$/i.test(result.text)
  );
}

/**
 * A paper with gaps for illnesses that are nobody's, or others': those of the family, and on a report also what heads
 * results, as "Diabetes" does above "HbA1c   5.4", and what explains a test. Whoever wants the results `keepsNames` above
 * them: "Scrub typhus" above "Positive" is one.
 */
export function withoutGeneral(paper: string, keepsNames = false) {
  const roles = rolesOn(paper);
  const lines = paper.split("\n");
  const count = (...some: readonly Role[]) =>
    roles.filter((line, at) => {
      const chance = line ? some.reduce((sum, role) => sum + line[role], 0) : 0;
      return chance > 0.5 && !ofVitals.test(lines[at]!);
    }).length;
  // Whoever treats somebody writes so, too: "Diabetes" above "HbA1c 8.2" and "Tab. Glycomet".
  const isReport = count("value") > 3 * count("take", "how", "past", "stop", "story");
  const isRow = (line: string, at: number) =>
    (roles[at]?.value ?? 0) > 0.4 || ofVitals.test(line) || (isReport && isMeasuredRow(line));
  // "Test   Value   Unit" and "Method: HPLC" can stand between.
  const headsRows = (at: number) => {
    const next = lines.findIndex(
      (line, i) =>
        i > at &&
        roles[i] &&
        (isRow(line, i) ||
          isIllness(line) ||
          (roles[i].head + roles[i].note + roles[i].office < 0.5 && /\p{L}{2}/u.test(line))),
    );
    return next > 0 && isRow(lines[next]!, next);
  };
  /** "hs-CRP   9.2   Above 3: high disease risk" */
  const isValue = (said: string) => nameLength(said) > 0 && hasFigure(said);
  /** In a list of illnesses, no one of them is the patient's; "Iron deficiency anaemia" alone is. */
  const isListed = (at: number) => {
    const above = lines.slice(0, at).findLast((line) => line.trim()) ?? "";
    const below = lines.slice(at + 1).find((line) => line.trim()) ?? "";
    const isItem = (line: string) => /^\s*[-–•*]\s/.test(line);
    return (
      /:\s*$/.test(above) ||
      [above, below].some(
        (line) => /^\D*$/.test(line) && (isIllness(line) || (isItem(line) && isItem(lines[at]!))),
      )
    );
  };
  /** Whether a line stands below what explains, below a diagnosis, or below results. */
  let isOthers = false;
  let under: "diagnosis" | "impression" | undefined;
  let isBelow = false;
  return lines
    .map((line, at) => {
      const said = line.replace(GAP, "").trim();
      const { part } = headingIn(said) ?? {};
      const isHead = !!part || ((roles[at]?.head ?? 0) > 0.5 && !isIllness(said));
      const isResult = isRow(line, at);
      if (headsFamily.test(said) || (isReport && !isResult && headsExplained.test(said))) isOthers = true;
      else if (isHead || isResult || tellsOfPerson(said) || concludes.test(said) || isSeen(said))
        isOthers = false;
      // An explanation goes on in the next line.
      if (
        isReport &&
        under !== "diagnosis" &&
        !isResult &&
        isExplained.test(said) &&
        /^.{45,}[^.\s]$|[,:]$/.test(said)
      )
        isOthers = true;
      if (part || isResult) under = part === "diagnosis" || part === "impression" ? part : undefined;
      else if (headsDoctors.test(said)) under = "diagnosis";
      isBelow ||= isResult;
      const isGroup = () => !/[:\d]|(?:\S+\s+){4}/.test(said) && headsRows(at);
      const isNobodys = () =>
        (under !== "diagnosis" && isExplained.test(said)) ||
        (!under &&
          (isAtAGlance.test(said) ||
            isGroup() ||
            (isBelow && !isOwn(said) && isListed(at) && (roles[at]?.find ?? 0) < 0.5)));
      const isGeneral = isOthers || (isReport && !isResult && isIllness(said) && isNobodys());
      return said && isGeneral && !(keepsNames && (headsRows(at) || isValue(said)))
        ? line.endsWith(GAP)
          ? GAP
          : ""
        : line;
    })
    .join("\n");
}

/** "I cannot discover that he has any disease, weakness or infirmity" */
const notFound =
  /\b(?:cannot|can ?not|could not|did not|do not) (?:discover|find|detect|see (?:any|evidence|signs?))\b[^.\n\f]*|\b(?:found|has|have|shows?) no (?:evidence|signs?) of\b[^.\n\f]*/gi;

const certifies =
  /\bcertif(?:y|ied) that\b.*\b(?:suffer\w* from|treat(?:ed|ment) for|diagnosed|case of)\b|\b(?:is|was|been) suffering from\b/i;

/** "Fever, swelling or bleeding - come to hospital at once" names no illness. */
const isWarning =
  /^(?!\W*(?:diagnos|dx|imp)).*\b(?:come|report|return|rush|go)\b.{0,40}\b(?:at once|immediately|without delay)\W*$/i;

/** Tells how somebody is, or what was done */
const ofCourse =
  /\b(?:wounds?|healthy|removed|repair\w*|sutures?|stitch\w*|done|card|pregnan\w+|deliver\w+|lscs|post|applicant|watch|tablets?|dose|\d+ ?ml|fear\w*|afraid|worr\w+)\b|\?$/i;

/** "On examination he has a hernia", in a letter */
const tellsOfPatient =
  /\b(?:he|she|(?:the|this) patient) (?:has(?: had)?|is|was found to have) (?:an? )?([^.;,\n]{4,60}?)(?=[.;,]|\s(?:for|since|which|and (?:has|is|was|takes?|uses?|needs?))\b|$)/gi;

/** "If he has seizures", "Her husband is ill: he has tuberculosis" */
const isOfOther = new RegExp(
  `\\b(?:if|in case|when|unless|until|till|whether)\\b[^.;]*$|${ofRelative.source}`,
  "i",
);

const ofProcedure = /\b(?:ptca|pci|stent\w*|angioplast\w*|cabg|bypass|\w+ectomy|replacement|evl)\b/i;

/** "60 % (sixty per cent) permanent disability" tells how much, and not what somebody has. */
const ofDegree =
  /^\d+ ?%(?: ?\([^)]*\))?(?:\W|of|permanent|temporary|total|partial|physical|locomotor)*\bdisability\W*$/i;

/** The diagnoses on a page of which each word stands where it stood. On `notes`, an impression is one too. */
export function diagnosesOn(paper: string, isNote: boolean): string[] {
  const whole = withWholeSentences(withoutDenied(withoutGeneral(withoutOffers(paper))));
  const roles = rolesOn(whole);
  const lines = withoutListed(whole)
    .replace(notFound, "")
    .replace(notFoundOf, "")
    .replace(beside, "")
    .split("\n")
    // "Allergy   IODINE CONTRAST - urticaria"
    .map((line) =>
      /^\W*(?:[a-z]+ )?allerg/i.test(line) && allergiesOn([line]).length ? line.replace(/\S.*/, "–") : line,
    );
  const page = lines.map((line, at) => {
    const { part } = headingIn(line.trim()) ?? {};
    // "Primary PTCA, stent to the LAD" stands between the illnesses that it belongs to.
    const isBetween =
      ofProcedure.test(line) &&
      [at - 1, at + 1].every((near) => {
        const { ill = 0, find = 0 } = roles[near] ?? {};
        return ill + find > 0.5;
      });
    // "G2P1L1, 38 weeks, previous LSCS" below it alone is the diagnosis.
    const last = lines.slice(0, at).findLast((one) => one.trim()) ?? "";
    const above = headingIn(last.trim());
    // "Findings" head a story, too.
    const isHeaded =
      above?.part === "diagnosis" && !above.content && /\b(?:diagnos|dx\b|impression)/i.test(last);
    const isOther =
      isSurely(roles[at], ...OTHERS) &&
      part !== "diagnosis" &&
      !ofReferral.test(line) &&
      !((isBetween || isHeaded) && isSurely(roles[at], "story"));
    // "Clinical summary" goes on with nothing.
    const isHead =
      (roles[at]?.head ?? 0) > 0.5 &&
      /^\W*[A-Z]/.test(line) &&
      !part &&
      !unmarked.test(line) &&
      !namesIllness({ text: line });
    // "Conditions: must wear glasses while driving"
    const isRule =
      (roles[at]?.advice ?? 0) > 0.5 && /\b(?:must|should|to be|has to|have to|not to)\b/i.test(line);
    // What stands below a diagnosis ends there.
    return isOther || isHead || isRule || isWarning.test(line) ? line.replace(/\S.*/, "–") : line;
  });
  const { found, over } = headedOn(page.join("\n"), isNote);
  /** Those of the lines that are likely enough to name one: where that is not sure, it has to be known. */
  const likely = (isLikely: (chances: Chances<Role>) => boolean) =>
    lines
      .flatMap((line, at) => {
        const chances = roles[at];
        const isCertified = certifies.test(line);
        if (!chances || !(isLikely(chances) || isCertified)) return [];
        const isSure = isSurely(chances, "ill") || isCertified;
        if (!isSure && isOfClinic.test(line)) return [];
        return (
          namedOn(line)
            .filter((text) => isSure || namesIllness({ text }))
            // "Parkinson's disease. Two falls" tells of more than an illness.
            .flatMap((text) =>
              isSure
                ? text
                : text.split(/(?<=\w{3})\.\s+(?=[A-Z])/).filter((one) => namesIllness({ text: one })),
            )
            .flatMap((text) => partsOf(text, true))
            .filter((one) => isSure || !isComplaint(one))
            // "Burning urine 3 days. UTI" names what it is.
            .filter((one, _, all) => !tellsComplaint(one) || !all.some(isNamed))
        );
      })
      .filter((one) => ![...found, ...over].some((other) => isSaidIn(one, other)));
  const all = [...found, ...likely(({ ill }) => ill > 0.5)];
  const isOfPatient = (name: string) =>
    isIllness(name) &&
    // "Inj. Iron sucrose after dialysis"
    !/^\W*(?:b\.?p|blood pressure|tab|cap|inj|syp)\b/i.test(name) &&
    ![isSymptom, ofHistory, isNone, isOfRelative, ofCourse, ofDegree].some((words) => words.test(name)) &&
    !tellsOfCare(name) &&
    !opensDenial(name);
  // "On examination he has a hernia"
  if (!found.length && !isOfStay(paper))
    all.push(
      ...lines
        .flatMap((line) =>
          [...line.matchAll(tellsOfPatient)].flatMap(({ 1: name = "", index }) =>
            isOfOther.test(line.slice(0, index)) ? [] : name,
          ),
        )
        // "She is worried about cancer", "He has a brother with epilepsy"
        .filter((name) => isIllness(name.split(/ (?:about|after|from|of|with) /)[0]!))
        .filter((name) => isOfPatient(name) && !all.some((other) => isSaidIn(name, other))),
    );
  // "Scabies" alone in its line can look like a heading.
  if (!all.length) all.push(...likely(({ ill, head }) => ill > 0.08 && ill + head > 0.4));
  // "Parkinson's disease 8 years. Two falls." among what somebody told, above what they take
  if (!all.length && !isOfStay(paper) && roles.some((line) => line && line.take > 0.5)) {
    const [begun = ""] = lines.flatMap((line, at) => {
      const { ill = 0, story = 0, past = 0 } = roles[at] ?? {};
      const [cell = ""] = line
        .trim()
        .replace(label, "")
        .split(/\s{3,}/);
      const sentences = cell.split(/(?<=\w{3})\.\s/);
      const said = sentences.find((one) => isNamed(one) && isOfPatient(one)) ?? sentences[0] ?? "";
      return ill + story + past > 0.4 && isOfPatient(said.split(/[,;]/)[0]!) && !isProse.test(said)
        ? said
        : [];
    });
    all.push(...partsOf(begun, true));
  }
  // "Fracture of the tibia. Nailing done." on a card that heads nothing
  if (!all.length && isOfStay(paper))
    all.push(
      ...lines.flatMap((line, at) => {
        const [first = ""] = line.trim().split(/[.,;]\s|[.,;]$/);
        const { ill = 0, story = 0 } = roles[at] ?? {};
        // "The drain was removed", "Wound dressing changed" tell what was done.
        const isOther =
          isOfClinic.test(line) ||
          isProse.test(first) ||
          /\bb\.?p\b/i.test(first) ||
          /\bhanded over\b|\b(?:pulse|temp|spo2|made|remains)\b|^\W*(?:operation|procedure|wound|dressing|stitch\w*|sutures?)\b/i.test(
            line,
          );
        const isLikely = ill + story > 0.4 && !isOther && !opensDenial(line);
        return isLikely && isIllness(first.replace(isSymptom, " ")) && !isComplaint(first)
          ? first.trim()
          : [];
      }),
    );
  // "recovered from his illness (Enteric Fever)"
  return [
    ...new Set(all.map((name) => name.replace(/^\(([^()]+)\)$/, "$1").replace(/\s+(?:and|&)$/i, ""))),
  ].slice(0, 10);
}

/** "UTI", and not "Fever" */
const isNamed = (text: string) => isIllness(text) && !isSymptom.test(text) && !tellsComplaint(text);

/** "Burning urine 3 days", and not "Dengue fever 3 days" */
const tellsComplaint = (text: string) =>
  /\b\d+ ?(?:d|days?|w(?:ee)?ks?|h(?:ou)?rs?)\W*$/i.test(text) &&
  (/\b(?:burning|loose|running|difficulty|unable|passing)\b/i.test(text) ||
    (isSymptom.test(text) && !isIllness(text.replace(isSymptom, " "))));

/** What is headed as a diagnosis. `over` is what doctors only thought at first. */
function headedOn(page: string, isNote: boolean) {
  const rows = rowsOf(page);
  const contentOf = (text: string) => {
    const { part, content } = headingIn(text) ?? {};
    if (part === "diagnosis" || (part === "impression" && (isNote ? /\bimp/i : /\bfinal imp/i).test(text)))
      return content;
    const rest = text.replace(ofReferral, "").replace(ofTissue, "").replace(unmarked, "");
    return !part && rest !== text && isIllness(partsOf(rest)[0] ?? "") ? rest : undefined;
  };
  const headings = rows.flatMap(({ cells }, at) =>
    cells.flatMap((label) => {
      // What a camera makes of a line below a heading.
      const content = contentOf(label.text.replace(/ ?…$/, ""));
      return content === undefined ? [] : { at, label, content };
    }),
  );
  // No paper has more. Whoever makes one up would keep others waiting.
  const said = headings.slice(0, 10).map(({ at, label, content }) => ({
    heading: label.text.slice(0, label.text.length - content.length),
    lines: saidUnder(rows, at, label, content).map((line, i) =>
      line.startsWith(`${i + 1} `) ? line.slice(2) : line,
    ),
  }));
  // What doctors thought at first is over once they know.
  const isKnown = said.some(
    ({ heading, lines }) => ofEnd.test(heading) && lines.flatMap((line) => partsOf(line)).length,
  );
  // So is what else it could have been.
  const isNamed = said.some(
    ({ heading, lines }) => !ofOthers.test(heading) && lines.flatMap((line) => partsOf(line)).length,
  );
  const isOver = ({ heading }: (typeof said)[number]) =>
    (isKnown && ofBeginning.test(heading)) || (isNamed && ofOthers.test(heading));
  const lines = said.flatMap((one) => (isOver(one) ? [] : one.lines));
  return {
    found: lines.flatMap((line) => partsOf(line)),
    over: said.flatMap((one) => (isOver(one) ? one.lines.flatMap((line) => partsOf(line)) : [])),
  };
}
