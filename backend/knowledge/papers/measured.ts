import { createCache } from "@/domain/cache";
import { GAP } from "../../papers/layout";
import { allergensIn, headsAllergens } from "../labReports/allergens";
import {
  averageIn,
  formerResult,
  ofAnybody,
  ofDialysate,
  saidAgain,
  toldBefore,
  withLastDay,
  withMealsNamed,
  withRepeats,
} from "../labReports/clean";
import { cannotWait, fourWeeks, type LabReading, type Person } from "../labReports/judge";
import { readLabValues } from "../labReports/read";
import { isRisk } from "../labReports/risks";
import { headsSpecimen, nameAlone, valuesApart, withoutQuestions } from "../labReports/rows";
import { cellsOf, headIn, isSentence, nearest } from "../labReports/table";
import {
  alarm,
  findName,
  hasFigure,
  nameLength,
  ofBedside,
  ofThePaper,
  ranges,
  resultInWords,
  unitsIn,
  withoutUnits,
  withoutVaccines,
} from "../labReports/words";
import { isSurely, rolesOn } from "../lines/sure";
import { firstIn, isMedicineLine } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { prescribedIn } from "../medicines/prescribed";
import { withoutResultsOfOthers } from "./denied";
import { headingIn, type Sections } from "./sections";

/** Only laboratories measure in these: "Calcium 9.2 mg/dL" is nothing to take. */
export const isMeasured =
  /[µu](?:g|iu) ?\/ ?m?l\b|\d ?% +[<>] ?\d|\/ ?dl\b|\b(?:(?:[pn]|mc)g ?\/ ?ml|m?g ?\/ ?g|(?:m?mol|u|meq) ?\/ ?l|[mµu]iu ?\/ ?m?l)\b|\bmg ?%(?!\d)|\bgms? ?%|\/ ?(?:cumm|cu\.? ?mm|[µu]l)\b/i;

/** "Potassium   28/12/26 08:15   6.9   3.5 - 5.1", and not "Calcium 500   0-1-0" */
const hasRange = /\d\s.*\s(?:\d+\.\d+ ?[-–] ?\d[\d.]*|\d{2,} ?[-–] ?\d{2,})\s*$/;

/** Whether a line is of a laboratory's report, and asks for no medicine. */
export const isOfTest = (line: string) =>
  !isMedicineLine(line) && (isMeasured.test(line) || (hasRange.test(line) && nameLength(line) > 0));

/** "Sugar target 130", "Insulin if sugar 300", "Sugar < 70: 3 spoons of sugar": what is to be reached, or only may come. */
const isWanted =
  /\b(?:target|goal|aim|keep|maintain|if|when|until|till|should|must|(?<!\d )may(?! \d)|can|means|to be (?:non|neg|norm|above|below))\b|\b(?:negative|normal) (?:before|needed|required)\b|[<>] ?\d[\d.]*\s*:\s*\S/i;

/** "HbA1c after 3 months", and not "Hb 8.8 after 2 units". To a doctor, ANC is care in pregnancy. */
export const isPlanned =
  /\b(?:anc|repeat|recheck)\b|\b(?:after|in|every|next) (?:\d+(?! ?(?:units?|bags?|bottles?|pints?)\b)|an?|one|two|three|six|week|month|visit)\b/i;

/** "K/C/O: DM - No" */
const ofIllness = /\b[khc]\/(?:c\/)?o\b/i;

const inWords = /\b(?:positive|reactive|detected)\b/i;

/** "TSH 3.1 mIU/L, repeat after 6 months" says two things. */
const clauses = /(?<=[,;])\s+|(?<=[a-z\d)%]\.)\s+(?=[A-Z])/;

/** "Ferritin 40 (goal: above 75)" tells what was found, and what is wanted. */
const goalBehind = /[\s([,;]*\b(?:target|goal|aim)\b\D{0,15}\d.*$/i;

/** Whether a line, or a part of one, tells what a test has found. */
function isResult(written: string) {
  const found = written.replace(goalBehind, "");
  const said = hasFigure(found) ? found : written;
  const isSure = isMeasured.test(said);
  const bare = said.replace(/^\W*\d{1,2}[.)]\s/, "");
  // "Hb 9.2 (after 3 bottles of blood)"
  const isLater = isPlanned.test(said.replace(/(?<=\d ?)\([^()]*\)/g, ""));
  return (
    !isWanted.test(said) &&
    (isSure || !(isLater || (ofIllness.test(said) && !/\d\.\d/.test(said)))) &&
    // "HbA1c <7" is to be reached. What only has a name may have its result below it.
    (!/\d/.test(said) || !nameLength(said) || hasFigure(bare) || resultInWords.test(said))
  );
}

const ofVitals =
  /\b(?:b\.?p|blood pressure|pulse|pr|hr|heart rate|spo2|temp\w*|weight|wt)\b(?!\W*(?:under|above|below|over|[<>])).{0,15}\d/i;

/** What asks or tells of something else holds no results but those of tests that are known. */
const OTHERS = ["advice", "tests", "how", "take", "stop", "story"] as const;

/** "Date   Hb   Platelets" heads a row for each day. */
const headsRows = (line: string) =>
  /^\s*(?:date|day)\s{2,}/i.test(line) && cellsOf(line).some(({ text }) => nameLength(text) > 0);

const rowOfDay = /^\s*(?:day )?\d{1,2}(?:[ /-]\w{1,3}(?:[ /-]\d{2,4})?)?(?:\s{2,}(?:[\d.,]+|[-–]))+\s*$/i;

/** "Ova: Ankylostoma duodenale seen" */
const ofGerms =
  /^\W*(?:ova|cysts?|parasites?|trophozoites?|afb|yeasts?|fung(?:us|i))\b[^:]{0,25}(?::|\s{2})/i;

/** "Reference range: less than 60", or "60 - 200" below such words, is that of the result above. */
const headsRange = /^\W*(?:bio\S* )?(?:normal|ref\w*)\.? (?:range|interval|value)s?\b\W*/i;
/** For whom or when it holds: "Follicular 3.5 - 12.5   Luteal 1.7 - 7.7" */
const forWhom =
  /\b(?:(?:first|second|third|1st|2nd|3rd) trimester|follicular|luteal|mid|cycle|phase|ovulat\w*|(?:after|post) ?-?menopaus\w*|menopaus\w*|(?:fe)?males?|(?:wo)?men|adults?|child\w*|non|pregnan\w*|age|y(?:ea)?rs?)\b/gi;
const isRangeBelow = (line: string, above = "") => {
  const bare = (text: string) =>
    !/[a-z]/i.test(withoutUnits(text.replace(headsRange, "").replace(ranges, "")));
  const hasRange = hasFigure(above) && line.search(ranges) >= 0;
  return (
    ((headsRange.test(line) || headsRange.test(above) || hasRange) && bare(line)) ||
    (hasRange && unitsIn(above).length > 0 && bare(line.replace(forWhom, "")))
  );
};

/** "2) HbA1c after 3 months", "Creatinine: 19/12" */
const ofTime =
  /\d{1,2}[.)](?=\s)|\b(?:after|in|within|every) \d+ ?[a-z]+|(?<![\d./-])\d{1,2}(?:([./-])\d{1,2}\1\d{2,4}|\/\d{1,2})(?![\d/])/gi;
const hasResult =
  /(?<![a-z-])\d|\b(?:pos|neg|nil|nad|absent|present|(?:non[- ]?)?reactive|detected|seen|normal)/i;

/** "%", "H" */
const isUnitOrMark = (text: string) =>
  /^[HL*]+$/.test(text) || (unitsIn(text).length > 0 && !/[a-z\d]/i.test(withoutUnits(text)));

/** "Vitamin D   9.8   Deficiency: < 20 ng/mL" is no mere note on the test, and nor is "Protein C   12 %   70 - 140". */
function isRowOfTest(line: string) {
  const cells = cellsOf(line.replace(GAP, "")).filter(({ text }) => !isUnitOrMark(text));
  const isBare = ({ text }: (typeof cells)[number]) => /^[<>]? ?\d[\d.,]*\*?$/.test(text);
  const isBesideRange = cells.some(
    (cell, at) =>
      at > 0 &&
      /^\d[\d.,]*(?: ?[HL*])*\s*$/.test(withoutUnits(cell.text)) &&
      cells[at + 1] &&
      cells[at + 1]!.text.search(ranges) >= 0 &&
      !hasFigure(cells[at + 1]!.text),
  );
  return isBesideRange || (!!cells[1] && isBare(cells[1]) && nameAlone(cells[0]!.text) !== "");
}

/**
 * "Hb 10.1 (before)   9.2 (after)", "before 10.9, after 8.8", "before 10.8 / after (29.12) 9.2", "Hb before 6.2   Hb after
 * 9.4": the second counts. Sugar is measured before and after food.
 */
const wasBefore =
  /(?<!\b(?:sugar|glucose|[rfp]bs|bsl|cbg|food|meals?)\b[^\n]*)\b(?:before|pre)\b[ :=-]{1,6}\d[\d.,]*\d?(?: ?[a-z%]+(?: ?\/ ?[a-z]+)?)?[,;/ ]{1,9}(?:and )?(?:(?:hb|ha?emoglobin) )?(?:after|post)\b(?: ?\([^()]*\))?[ :=-]{1,3}(?=\d[\d.]*(?! ?(?:days?|h|hrs?|hours?|weeks?|months?|units?|bags?|bottles?)\b))/gi;

const wasBeforeToo =
  /\d[\d.,]*\d? ?\((?:before|pre)\b[^()]*\)[,;/ ]{1,6}(\d[\d.]*) ?\((?:after|post)\b[^()]*\)/gi;

/** "Hb before   6.2" above "Hb after   9.1" on the card of a transfusion */
const beforeAbove =
  /^\W*(?:hb|ha?emoglobin)\b\W*(?:before|pre)\b[^\d\n]{0,30}\d.*(?=\n\W*(?:hb|ha?emoglobin)\b\W*(?:after|post)\b[^\d\n]{0,30}\d)/gim;
const afterBlood =
  /^(\W*(?:hb|ha?emoglobin))\b\W*(?:after|post)\b[^\d\n]{0,30}(?=\d{1,2}(?:\.\d)?(?![\d./-]| ?(?:days?|weeks?|months?|units?|bags?|bottles?|h)))/gim;

/** "Creatinine 24.12 1.0   26.12 3.4": with a result behind each, these are days, and not in "14.10 13.01 - 17.12". */
const dottedDay =
  "(?<![\\d./-])(\\d\\d)\\.(0[1-9]|1[0-2])(?=(?: ?[-–:=] ?| )(?!\\d\\d\\.\\d\\d)\\d[\\d.,]*(?![\\d/]))";
const dottedDays = new RegExp(`^.*${dottedDay}[^\\n]*?[\\s,;]${dottedDay}.*$`, "gm");

/** "Creatinine 5.8 > 3.1 > 1.5   Platelets 32,000 > 1.9 lakh", "TLC 15,800 (28.12) > 9,100": there ">" leads to the next result. */
const severalSteps =
  /^.*\d(?: ?\([^()]*\))? > ?\d[\d.,]*(?: ?\([^()]*\))? > ?\d.*$|^.*\d ?\(\d[^()]*\) > ?\d.*$/gm;
const stepBefore = /\d[\d.,]*(?: ?(?:lakhs?|k))?(?: ?\([^()]*\))? > ?(?=\d)/g;

/** "K 6.8. Inj Calcium gluconate 10 ml x 2 given" tells of a result all the same. */
const givenBehind = /(?<=\d)[.;,]\s+(?:inj|tab|cap|syp)\w*\b\.?(?:[^.;]|\.(?=\d))*\bgiven\W*$/i;

/** A paper with gaps for the lines that surely tell of no result. */
export function withResults(whole: string) {
  const paper = [ofDialysate, ofAnybody, saidAgain, formerResult, toldBefore, averageIn(whole)].reduce(
    (text, words) => text.replace(words, (said) => said.replace(/[^\n]/g, " ")),
    withLastDay(withMealsNamed(withoutResultsOfOthers(whole)))
      .replace(wasBefore, "")
      .replace(wasBeforeToo, "$1")
      .replace(beforeAbove, "")
      .replace(afterBlood, "$1 ")
      .replace(dottedDays, (line) => line.replace(new RegExp(dottedDay, "g"), "$1/$2"))
      .replace(severalSteps, (line) => line.replace(stepBefore, "")),
  );
  const roles = rolesOn(whole);
  const allergens = allergensIn(whole.split("\n"), { age: 30 });
  const namesTest = (line: string) =>
    ofVitals.test(line) ||
    ofGerms.test(line) ||
    valuesApart(line.trim())
      .split("\n")
      .some((part) => nameLength(part) > 0);
  let hasRows = false;
  /** Above several ranges in a column */
  let above = "";
  return paper
    .split("\n")
    .map((line, at) => {
      if (allergens[at] || headsAllergens.test(line)) return line;
      hasRows ||= headsRows(line);
      const result = line.replace(givenBehind, "");
      if (result !== line && nameLength(result.trim()) > 0) return result;
      const isRange = isRangeBelow(line, above);
      if (!isRange) above = line;
      const isRow = (isRowOfTest(line) && !isSurely(roles[at], "office", "past")) || isRisk(line);
      // "Date   02/07   20/08   08/10" tells which result is the newest.
      if (/^\W*date {2,}/i.test(line) && headIn(line).filter(({ day }) => day).length > 1) return line;
      if ((hasRows && rowOfDay.test(line)) || headsSpecimen(line) || isRange || isRow) return line;
      const isTold = namesTest(line);
      // "Critical value: potassium 7.4, informed to Dr. Shah"
      const isAlarm = isTold && alarm.test(line) && !/[<>]|\d ?[-–] ?\d/.test(line);
      const isOther =
        (isSurely(roles[at], "office", "note", "past") && !isAlarm) ||
        (isSurely(roles[at], ...OTHERS) && !isTold) ||
        // "3) Ferritin before you take iron" asks for one.
        (isSurely(roles[at], "tests", "advice") && !hasResult.test(line.replace(ofTime, "")));
      return isOther ? (line.endsWith(GAP) ? GAP : "") : line;
    })
    .join("\n");
}

const ofName = /\b(?:dr|mrs?|ms|smt|shri|prof)$/i;

/** "Anaemia. Hb 4.1" says two things too; "Sr. Creatinine 1.2" and "Mr. Rao" one. */
function sentencesOf(line: string): string[] {
  for (const { 0: stop, index } of line.matchAll(/\.\s+(?=[A-Z])/g))
    if (!ofName.test(line.slice(0, index)) && nameLength(line.slice(0, index + 60)) <= index)
      return [line.slice(0, index + 1), ...sentencesOf(line.slice(index + stop.length))];
  return [line];
}

/** Where a sentence goes on in the next line. */
const broken =
  /(?<=^(?!.* {3}).{60,}[a-z,])\n(?=[a-z]|\d[\d.,]* ?(?:[%/]|(?:m?g|gm|mmol|m[Ee]q|I?U|lakhs?|mm|[nµp]g|mcg|cells)\b))/gm;

/** "LMP 02-06-2026   EDD 09-03-2027" heads no results of two days. */
const ofBirths = /\b(?:l\.?m\.?p|e\.?d\.?d|d\.?o\.?b)\b\W{0,5}\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4}/gi;

/** "Her sugar today was 468", "His creatinine has risen to 5.2" */
const whenMeasured =
  / (?:done )?(?:today|yesterday|this (?:morning|evening|afternoon)|last night|now)(?= (?:was|is|came|of)\b[^.;\n]{0,12}\d)/gi;
const hasMoved = /\bha[sd] (?:risen|gone up|gone down|fallen|come down|dropped|increased) to(?= \d)/gi;

const prose = /\b(?:is|are|was|were)\b|^(?!.* {3})(?:\S+ ){8}/i;

/** "Severe anaemia with Hb 4.1" is prose too: no table, and it begins with no test, or with "Iron deficiency". */
const isProse = (text: string) =>
  prose.test(text) || (!/\S {3}/.test(text) && (!nameLength(text) || /^[^\d:]{0,30}\bdeficien/i.test(text)));

/** The results of a paper are asked for several times, each time line by line. */
const latest = createCache<boolean>(2000);
const asksForMedicine = (line: string) =>
  latest(
    line,
    () =>
      // "T.Bil   3.4" is a total, and no tablet.
      !/^\W*t\.? ?(?:bil|prot\w*|chol\w*)\b/i.test(line) &&
      (isMedicineLine(line) || prescribedIn([line]).length > 0),
  );

/** "Potassium 2.5 on Lasix 40" tells of both. */
function beforeMedicine(line: string) {
  const [, result = "", medicine = ""] = /^(\D{2,25}\d+(?:\.\d+)?) on (\S.*)$/.exec(line) ?? [];
  return nameLength(result) > 0 && firstIn(medicine).length > 0 ? [result] : [];
}

/** The lines of a paper that tell what was measured, whatever else it is, with each word where it stood. */
function resultsOn(page: string, { medicines, advice, followUp, before }: Sections) {
  const others = new Set([...medicines, ...advice, ...followUp, ...before]);
  return page
    .replace(broken, " ")
    .replace(ofBirths, (said) => " ".repeat(said.length))
    .replace(whenMeasured, "")
    .replace(hasMoved, "is")
    .replace(/\bCr(?=[ :=-]{1,3}\d[\d.]*\))/g, "Creatinine")
    .replaceAll("->", "→")
    .split("\n")
    .flatMap((line) => {
      const said = line.replace(/ {4,}/g, "   ").trim();
      // Between medicines and advice, a number alone is mostly a dose.
      const isOther =
        others.has(said) && !isMeasured.test(said) && !inWords.test(said) && !/\d\.\d/.test(said);
      // "Tab. Thyroxine 50" is no hormone that was measured.
      if (isOther) return [];
      if (!isMeasured.test(said) && asksForMedicine(said)) return beforeMedicine(said);
      return sentencesOf(line).flatMap((sentence) => {
        const apart = (part: string) => (isProse(part) ? valuesApart(withoutQuestions(part.trim())) : part);
        if (isResult(sentence)) return apart(sentence);
        return sentence
          .trim()
          .split(clauses)
          .filter((part, _, all) => all.length > 1 && isResult(part))
          .map(apart);
      });
    });
}

export const measuredIn = (page: string, sections: Sections, person: Partial<Person>) =>
  readLabValues(resultsOn(withRepeats(withoutVaccines(page)), sections).join("\n"), person);

const leaving = /\b(?:at|on|before) (?:(?:the )?time of )?(?:discharge|leaving|d\/?c)\b/i;

/** "Condition at discharge: ..." */
const headsLeaving = /^[^.,:]{0,30}\b(?:at|on|before) discharge\W*(?::|$)/i;

const ofArrival =
  /^\W*(?:[a-z]+ ){0,3}(?:on|at) (?:the time of )?(?:arrival|admission|presentation)\b(?!\W*\d{1,2}[/.-])/i;

/** "In hospital", "LAB   : PSA 4.8" */
const endsFindings =
  /^\W*[A-Z][a-z ]{3,40}$|^\W*(?:labs?|inv\w*|tests?|reports?|course|treatment)\b[^:\d]{0,20}:/i;

/** Of each line of a page, whether it tells how somebody came: "At admission: drowsy", and what goes on further in below it. */
function areOfArrival(page: string) {
  let indent = 0;
  let isOf = false;
  /** "Findings on admission" heads all up to the next heading. */
  let isHeading = false;
  return page.split("\n").map((line) => {
    const from = line.search(/\S/);
    if (from < 0) return isOf;
    if (ofArrival.test(line) && !headsDays(line)) {
      isHeading = !/[\d,]/.test(line) && !/\b(?:drugs|medic\w+|tablets)\b/i.test(line);
      indent = from;
      isOf = true;
    } else isOf &&= isHeading ? !headingIn(line.trim()) && !endsFindings.test(line) : from > indent;
    return isOf;
  });
}

/** What a few days change little: of haemoglobin, no value that a hospital would not have left so */
const lasts =
  /^\W*(?:inv\w*\W+)?(?:hb ?a1c|ldl|hdl|triglycerides?|(?:total )?cholesterol|tsh|ft4|vitamin (?:d|b ?12)|ferritin|hiv|hbsag|vdrl|anti ?hcv|hcv|(?:hb|ha?emoglobin)\W{1,4}(?:[89]|1\d)(?:\.\d)?(?![\d.]))\b/i;

/** What rises with an infection or an attack, and falls with its treatment */
const ofAttack =
  /^(?:wbc|neutrophils|esr|crp|hsCrp|troponin|cpk|dDimer|lactate|amylase|lipase|urine|stool|dengue|malaria|typhoid|widal|covid|influenza|chikungunya|csf)/;

/** And not what has become low: then nothing fights germs. */
const fades = ({ id, status }: LabReading) => ofAttack.test(id) && status !== "low";

const beforeOperation = /\bpre[- ]?op\w*/i;

const isNormal = (part: string) => readLabValues(part).every(({ level }) => level === "normal");

/** Why somebody was in hospital alarms nobody who is at home again. */
export const asTreated = (read: LabReading): LabReading =>
  fades(read) && cannotWait(read)
    ? {
        ...read,
        level: "abnormal",
        soon: "at your next visit",
        explanation: "The hospital has seen this, and treated what it came from.",
        todo: "",
      }
    : read;

/** "Creatinine 2.3" was found once, and can wait. */
function canWait(part: string) {
  const [read, ...others] = prose.test(part) ? [] : readLabValues(part);
  return (
    !!read &&
    !others.length &&
    !!testOf(part) &&
    read.level !== "misread" &&
    !cannotWait(read) &&
    !fades(read)
  );
}

/** "Hb 9.6", "HBsAg negative", "HIV -ve" */
const saysResult = (text: string) => hasFigure(text) || resultInWords.test(text) || /[-–+] ?ve\b/i.test(text);

/**
 * The results in a line without a word on when they were measured. What lasts holds all the same, and so does what can
 * wait: somebody with a high creatinine has to know of it. The others are over.
 */
function resultsIn(line: string, isOfArrival: boolean) {
  const isFirst = isOfArrival || isSeenTo.test(line.replace(beforeOperation, ""));
  // "Hb 9.4 (03.09), 8.9 (05.09)" tells of one, "Hb 10.3 | TLC 16,900" of two, and "HIV, HBsAg: negative" is whole.
  const parts: string[] = [];
  for (const part of line.split(new RegExp(`(?:${clauses.source})(?!\\d)`)))
    if (parts.length && !saysResult(parts.at(-1)!)) parts.push(`${parts.pop()} ${part}`);
    else parts.push(part);
  return parts
    .flatMap((said) => valuesApart(said).split("\n"))
    .flatMap((part) => {
      // "Hb   9.2   Urine, BP   normal"
      const whole = part
        .replace(/\s+(?=[:=])/g, "")
        .replace(/(?<=^\W*[a-z][a-z \d.]{1,20}) {3,}(?=\d[\d.,]*(?: {3}|$))/i, " ");
      const cells = whole.split(/ {3,}/);
      const isList = cells.filter((cell) => nameLength(cell)).length > 1;
      return isList ? cells : [whole];
    })
    .flatMap((text) => {
      const test = testOf(text);
      const isOver = lasts.test(text)
        ? test === "hemoglobin" && (isFirst || (beforeOperation.test(line) && isNormal(text)))
        : isFirst || ofFluid.test(line.slice(0, line.indexOf(text.trim().slice(0, 3)))) || !canWait(text);
      return test && saysResult(text) ? [{ text, test, isOver }] : [];
    });
}

const testOf = (text: string) => findName(text.trim())?.tests[0]?.id;

/** "DOA 28/12/2026  DOD 01/01/2027" heads no columns. */
const ofStay = /\b(?:d\.?o\.?[ad]|date of (?:admission|discharge))\b\W*\d/i;

/**
 * "Test   28/12   30/12   01/01", "Test   Admission   Discharge", "Date   Hb   Platelets": the newest column, or row, is
 * what somebody left with.
 */
function headsDays(line: string) {
  if (ofStay.test(line)) return false;
  const columns = headIn(line);
  return (
    headsRows(line) ||
    columns.filter(({ day }) => day).length > 1 ||
    (columns.length > 1 && /\b(?:discharge|latest|newest|last|final)\b/i.test(line))
  );
}

/** A mother's paper with gaps for what it tells of her baby: below "BABY", or in the line that begins so. */
export function withoutBaby(page: string) {
  let from = -1;
  let isHeading = false;
  return page
    .split("\n")
    .map((line) => {
      const indent = line.search(/\S/);
      if (indent < 0) return line;
      if (/^\W*(?:baby|newborn)\b/i.test(line)) {
        from = indent;
        // "Baby cried at birth" heads nothing.
        isHeading =
          /^\W*\w+(?:['’]s)?(?:\W*(?:(?:of|b\/o)\b.{2,40}|details?|notes?|data|record|particulars))?\W*$/i.test(
            line,
          );
      } else if (
        isHeading ? /^\W*mother\b/i.test(line) || headingIn(line.trim())?.content === "" : indent <= from
      )
        from = -1;
      return from < 0 ? line : "";
    })
    .join("\n");
}

/** "Creatinine   1.0   1.1   HbA1c   7.8" as two tables, one below the other, with the head of each. */
function withTablesApart(page: string) {
  const lines = page.split("\n");
  const startOf = (line = "") =>
    cellsOf(line).find(
      ({ text }, at, cells) =>
        at > 1 && nameLength(text) > 0 && !hasFigure(text) && hasFigure(cells[at + 1]?.text ?? ""),
    )?.from ?? -1;
  const apart: string[] = [];
  for (let at = 0; at < lines.length; ) {
    const start = startOf(lines[at]);
    let end = at;
    while (start > 0 && Math.abs(startOf(lines[end]) - start) < 2) end++;
    if (end - at < 2) {
      apart.push(lines[at++]!);
      continue;
    }
    const from = start - 1;
    const head = headIn(lines[at - 1] ?? "").length ? apart.splice(-1) : [];
    const rows = lines.slice(at, end);
    apart.push(...[...head, ...rows].map((line) => line.slice(0, from)));
    apart.push(...head.map((line) => `Test${line.slice(from + 4)}`), ...rows.map((line) => line.slice(from)));
    at = end;
  }
  return apart.join("\n");
}

/** The number of a row, or its head: "2   Potassium", "Sl   Test". */
const rowNumber = /^\s*(?:\d{1,2}[.)]?|#|(?:s[lr]?|no)\.?(?: ?no\.?)?)(?= {2,}[a-z])/gim;

/** "Sodium   133   117   HIV: negative" below "Admission   Discharge": what stands beside its table, below it. */
export function withOthersBelow(whole: string) {
  let end = 0;
  const beside: string[] = [];
  const page = whole.replace(rowNumber, (said) => " ".repeat(said.length));
  const lines = page.split("\n").flatMap((line) => {
    const cells = cellsOf(line);
    if (headsDays(line)) end = cells.at(-1)!.to;
    else if (end && cells.length < 2) end = 0;
    const other = end
      ? cells.find(({ text, from }, at) => at > 1 && from > end && nameLength(text) > 0)
      : undefined;
    if (other) beside.push(line.slice(other.from));
    return [...(end ? [] : beside.splice(0)), other ? line.slice(0, other.from) : line];
  });
  return [...lines, ...beside].join("\n");
}

/** Of each line of a page, whether a table of several days goes on there, and what was measured on the first of two alone. */
function inTablesOfDays(page: string) {
  let isTable = false;
  let columns: ReturnType<typeof headIn> = [];
  return page.split("\n").map((line) => {
    const isFirst = headsDays(line);
    const isMore = !headingIn(line.trim()) && !isSentence(cellsOf(line));
    // "NS1 positive.   Malaria card negative" and "Hb 9.1, TLC 12,400" below it are none of its rows.
    const cells = cellsOf(line);
    const isRow =
      cells.every(({ text }, at) => !at || !nameLength(text)) &&
      !(cells.length === 1 && nameLength(line.trim()) > 0 && /\d/.test(line));
    isTable = isFirst || (isTable && isMore && isRow);
    if (isFirst) columns = headIn(line);
    const days = columns
      .filter(({ day }) => day)
      .toSorted((one, other) => one.day!.localeCompare(other.day!));
    // "HbA1c   7.4" below the first of two days was measured once.
    const [name, ...others] = cells.filter(({ text }) => !/^[-–—]+$/.test(text));
    // Beside them can stand the unit, and what is normal.
    const results = days.length === 2 ? others.filter((cell) => nearest(cell, columns).day) : [];
    const [first] = results;
    const isOnce =
      isTable && results.length === 1 && /^\d[\d.,]*$/.test(first!.text) && nearest(first!, days) === days[0];
    return { isFirst, isTable, once: isOnce ? `${name!.text} ${first!.text}` : undefined };
  });
}

/**
 * What was measured during a stay in hospital is over; not so what somebody left with, or `hasLeftEarly`. `asking` are the
 * lines that ask for something: "Protein: 2 eggs a day" tells of no result.
 */
export function atDischarge(whole: string, hasLeftEarly = false, asking: readonly string[] = []) {
  const page = withTablesApart(whole);
  if (hasLeftEarly) return page.replace(new RegExp(leaving, "gi"), " ");
  let isWithin = false;
  const tables = inTablesOfDays(page);
  const ofFirstDay = areOfArrival(page);
  const found: ReturnType<typeof resultsIn> = [];
  const left = page.split("\n").flatMap((line, at) => {
    const { isFirst, isTable, once } = tables[at]!;
    if (once) {
      found.push(...resultsIn(once, false));
      return [];
    }
    // Beside the day of admission, the last is no former one.
    if (isTable)
      return isFirst
        ? line.replace(/\blast\b/i, "latest").replace(/\b(?:at|on|before) (?=discharge\b)/i, "")
        : line;
    const isHead = headsLeaving.test(line.trim());
    isWithin = isHead || (isWithin && !headingIn(line.trim()));
    // "Platelets: 29/12 - 52,000; 30/12 - 88,000": the newest counts. "Sodium on 8/12, X-ray on 4/1" is to be done.
    const [, ...amounts] = line.split(/(?<![\d/])\d{1,2}\/\d{1,2}(?![\d/])/);
    const isSeries = amounts.length > 1 && /\d/.test(amounts.join(" ")) && nameLength(line) > 0;
    if (isWithin || (isSeries && !readLabValues(line).some(cannotWait))) return line;
    const all = line.split(clauses);
    const parts = all.filter((part) => leaving.test(part));
    const others = parts.length ? all.filter((part) => !leaving.test(part)).join("   ") : line;
    if (!asking.includes(line)) found.push(...resultsIn(others, ofFirstDay[at]!));
    return parts;
  });
  const measured = left.map(testOf);
  // Of what was measured several times, the last. What was normal then may be so no more.
  const lasting = found.filter(
    ({ text, test, isOver }, at) =>
      !isOver &&
      !measured.includes(test) &&
      !found.slice(at + 1).some((later) => later.test === test) &&
      (lasts.test(text) || !isNormal(text)),
  );
  // With more than a blank in its place, "Potassium 6.9" would be a row of the table above it.
  const ofLeaving = new RegExp(` ?${leaving.source} ?`, "i");
  return [...left, ...lasting.map(({ text }) => text)].map((part) => part.replace(ofLeaving, " ")).join("\n");
}

/** What tells when a hospital measured something, or that it was seen to. */
const isSeenTo =
  /\b(?:lowest|worst|nadir|first tests?|pre[- ]?op\w*|admission|admitted|initial\w*|arriv\w+|present\w*|brought|came|day \d+|transfus\w+|correct\w+|improv\w+|normali[sz]\w+|treated|repeat\w*|later|then|after)\b/i;

/** "CSF: protein 88, sugar 31" tells nothing of the blood. */
const ofFluid = /\b(?:csf|fluid|ascitic|pleural|urine|stool)\b/i;

/** What harms for as long as it lasts. Troponin only tells of what was treated. */
export const harms =
  /^(?:ha?emoglobin|platelets|sodium|potassium|calcium|ionizedCalcium|magnesium|phosphorus|glucose|creatinine|wbc|inr)/;

/**
 * What a hospital found that cannot wait, without a word on when, or on whether it is better: "Investigations: Hb 5.0".
 */
export function leftOpen(page: string, sections: Sections, person: Partial<Person>) {
  const ofFirstDay = areOfArrival(page);
  const tables = inTablesOfDays(page);
  // The fifth day of a newborn is its age, and its jaundice can still rise at home.
  const isNewborn = (person.age ?? 30) < fourWeeks;
  const told = (line: string) =>
    isNewborn && !/\d[^,\n]*, ?\d/.test(line) ? line.replace(/(?:\bon )?\bday \d+\b/gi, "") : line;
  const open = [
    ...page
      .split("\n")
      .map(told)
      .filter(
        (line, at) => !tables[at]!.once && !isSeenTo.test(line) && !ofFluid.test(line) && !ofFirstDay[at],
      ),
    "",
    ...tables.flatMap(({ once }) => once ?? []),
  ].join("\n");
  const grave = measuredIn(open, sections, person).filter(
    (one) => (harms.test(one.id) || (isNewborn && one.id === "bilirubin")) && cannotWait(one),
  );
  if (!grave.length) return [];
  const better = page
    .split("\n")
    .filter((line) => nameLength(line.trim()) > 0)
    .flatMap((line) =>
      readLabValues(line, person).flatMap((one) =>
        cannotWait(one) || one.level === "misread" ? [] : one.id,
      ),
    );
  return grave.filter(({ id, level }) => level === "critical" && !better.includes(id));
}

/** What its paper calls dangerous: "Trisomy 21   1 : 41   HIGH RISK" */
const ofRisk = /^\W*[a-z].*\s{2,}(?:high risk|increased risk|screen positive|out of range|abnormal)\W*$/i;

const inOwnWords =
  /^\W*(?!(?:notes?|comments?|remarks?|interpretation|disclaimer)\b|.*(?:\b(?:group|rh|not|non|negative|newly)\b|[<>≤≥]))[a-z][\w .()/+-]{1,40}?(?:(?:\s*[:=]\s*|\s+[-–]\s+|\s{2,})(?:\w+ )?(?:positive|reactive|detected)\b|\s(?:positive|reactive|detected)(?:\W{1,3}1 ?: ?\d+)?\W*$)/i;

/** "Result: Positive" is that of the line above. */
const namesNone = /\W*(?:final )?(?:results?|interpretation|observation|status|findings?|inv\w*)\s*[:=-]/;
const ofAbove = new RegExp(`\\n(?=${namesNone.source})`, "gi");
const isOfAbove = new RegExp(`^${namesNone.source}`, "i");

const ofFound =
  /^(?!.*(?:\b(?:lab\w*|no|not|nil|none|negative|absent|normal|may|can|should|if|adequate|unremarkable|usual\w*|often|in \d)\b|[<>=])).{0,110}\b(?:blasts?|atypical|m[- ]?(?:band|spike)|monoclonal|parasites?|cysts? (?:of|seen)|histolytica|giardia|ascaris|hook ?worm|trophozoites?|gametocytes?|ring forms?|microfilaria\w*|cultures?\b.*(?:grown|isolated|growth of)|variant found|mutation found|suspicious|malignan\w+)\b/i;

/** What a laboratory saw, and tells without any figure: "Blasts seen on smear". */
export const seenIn = (text: string) =>
  text
    .split("\n")
    .filter((line) => ofFound.test(line) && !readLabValues(line).length)
    .map((line) => line.trim().replace(/\s+/g, " "));

const experts =
  "(?:ent|\\w*surg(?:eon|ical|ery)|specialist|physician|dent(?:ist|al)|gyna?e?c?\\w*|[a-z]+ologist|[a-z]+ology|ortho\\w*|eye|skin|phc|hospital|\\S+ cent(?:re|er)|medical college)";

/** "See ENT", "Refer to eye doctor", "Cardiology opinion", and not "Referred by" or "if it bleeds" */
export const isRemark = new RegExp(
  `^(?!.*\\b(?:if|in case|when|any|your (?:own |family |referring )?(?:doctor|physician|gp)|treating|correlat\\w*|ref(?:erred)? by)\\b).*(?:\\b(?:see|show to|seen by|refer(?:red)? to|opinion (?:of|from)|review by|meet)\\b.{0,25}\\b${experts}\\b|\\b${experts} (?:opinion|consultation|review|referr?al)\\b)`,
  "i",
);

/** What a doctor found beside the values of a health check: "Hearing worse than last year, see ENT" */
export const remarksIn = (text: string) =>
  text.split("\n").flatMap((line) => (isRemark.test(line) ? line.trim().replace(/\s+/g, " ") : []));

/** Rows that every report on urine, stool or blood has, and that alarm nobody */
const isCommon =
  /\b(?:average (?:blood |plasma )?(?:glucose|sugar)|eag|sensitive|resistant|intermediate)\b|\s[SIR]\W*$|^\W*(?:\d+\W+)?(?:colou?r|appearance|clarity|transparency|reaction|p\.?h\b|sp(?:ecific|\.)? ?gr|volume|quantity|odou?r|consistency|form\b|mucus|epith|crystals?(?!.*\b(?:cystine|tyrosine|leucine))|deposits?|sediment|amorphous|others?|remarks?|comments?|sample|specimen|method|\w* ?(?:blood )?group|rh\b|rbc|wbc|platelets?|normocytic|liquefaction|viscosity|abstinence)/i;

const isStriking =
  /^(?=\W*[a-z]{3})(?!.*(?:\b(?:no|not|nil|none|non|neg\w*|absent|normal|within)\b|[<>]))(?=.*(?:\b(?:positive|reactive|detected|present|seen|found|abnormal|critical|toxic|high|low|raised)\b|\d ?\+(?=\W*$| {2})|\+\+))/i;

/** The results of a laboratory's report that gave neither a value nor a question. */
export function untoldIn(paper: string) {
  const roles = rolesOn(paper);
  const rows = paper.split("\n");
  const allergens = allergensIn(rows, { age: 30 });
  return rows.flatMap((row, at) => {
    if (allergens[at]) return [];
    const line = row.trim().replace(/\s+/g, " ");
    const isRow = (roles[at]?.value ?? 0) > 0.8 && /\S {2,}\S|:/.test(row.trim()) && !isCommon.test(line);
    const isTold = !isRow || nameLength(line) > 0 || ofVitals.test(line) || readLabValues(row).length > 0;
    return isTold || !(hasFigure(line) || isStriking.test(line))
      ? []
      : [{ line, isStriking: isStriking.test(line) }];
  });
}

/** "Mantoux 18 mm", "Anti-CCP 210", "IGRA positive", and neither "G2", "BP 130/80", "EF 55%" nor "for 3 days" */
const isUnknownResult = (part: string) =>
  /^\W*(?:s\. ?)?[a-z][a-z.-]{2,}(?: [a-z.-]+){0,2}(?: ?[-:=]| is| was)? (?:\d[\d.,]*(?: ?(?!days?|weeks?|wks?|months?|years?|yrs?|times|units?|bags?|bottles?|hours?|hrs?|min\b|kg|cm\b|feet|m[cg]g?\b|ml\b|tab\w*|od\b|bd\b)[a-z%]+(?:\/[a-z]+)?)?|positive|reactive|\+ ?ve)\W*$/i.test(
    part,
  ) &&
  !/\b(?:then|now|before|cells|day|grade|stage|class|type|score|age|since|last|next|for|after|every|room|ward|para|gravida|gest\w*|lmp|scan|usg|echo|ef|lvef|vision|power|pain|goal|target|aim|dose|till?|family|wife|husband|mother|father)\b/i.test(
    part,
  ) &&
  !ofVitals.test(part) &&
  !ofThePaper.test(part) &&
  !ofBedside.test(part) &&
  !isMedicineLine(part) &&
  !findMedicines(part).length;

/**
 * "Hb 9.8, Mantoux 18 mm": where one of several results in a line was read, the others are told as they stand.
 * Of a stay in hospital, figures are over.
 */
export const besideKnownIn = (text: string, isStay: boolean) =>
  withoutVaccines(text)
    .split("\n")
    .flatMap((line) => {
      const parts = /\bgiven\b/i.test(line) ? [] : line.trim().split(/[,;] +/);
      const isKnown = (part: string) => readLabValues(part).length > 0;
      return parts.length > 1 && parts.some(isKnown)
        ? parts.filter(
            (part) => isUnknownResult(part) && !isKnown(part) && !(isStay && !resultInWords.test(part)),
          )
        : [];
    });

/** What was found by tests that nobody here knows: it is told as it is written. */
export function unknownIn(text: string) {
  const isUnknown = (said: string) =>
    !/^\W*(?:weak|strong|false|mild)\w* \w+\W*$|^\W*p\.? ?[fv]\b|\b(?:a|b|ab|o) (?:rh )?(?:weak )?positive\b/i.test(
      said,
    ) &&
    (inOwnWords.test(said) || (ofRisk.test(said) && !headIn(said).length)) &&
    !ofThePaper.test(said) &&
    !ofBedside.test(said) &&
    !readLabValues(said).length;
  return text
    .replace(ofAbove, "  ")
    .split("\n")
    .flatMap((line) =>
      // "Malaria negative   Widal positive"
      isUnknown(line)
        ? [line]
        : line
            .split(/ {2,}/)
            .filter(
              (cell, _, all) =>
                all.length > 1 && isUnknown(cell) && !(isOfAbove.test(cell) && readLabValues(line).length),
            ),
    )
    .map((line) => line.replace(/\s+/g, " ").replace(/^[\s:;,]+|\.?\s*$/g, ""));
}
