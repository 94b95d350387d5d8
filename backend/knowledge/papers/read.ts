import { createCache } from "@/domain/cache";
import { dayText } from "@/domain/date";
import type { DocumentType, RecordAnalysis } from "@/domain/healthRecord";
import { isRecent } from "@/domain/records";
import { capital } from "@/domain/text";
import { dayInIndia } from "../../clock";
import { MISSED, PHOTO } from "../../papers/layout";
import { looksLikePolicy, readPolicy } from "../insurance/policy";
import { allergensAmong } from "../labReports/allergens";
import { diaryIn, withGoals, withNewest } from "../labReports/clean";
import { inEnglish } from "../labReports/hindi";
import { cannotWait, fourWeeks, type Person } from "../labReports/judge";
import { isCalledChild, readPerson, tellsOfPerson } from "../labReports/person";
import { isExample, readLabValues } from "../labReports/read";
import { withSpecimen } from "../labReports/rows";
import { withNamedSamples } from "../labReports/samples";
import { withoutTelephones } from "../labReports/telephones";
import {
  asOfLastVisit,
  ofLastVisit,
  withColumns,
  withLastColumn,
  withLastTreatment,
  withLastVisit,
} from "../labReports/visits";
import { nameLength } from "../labReports/words";
import { type Role, rolesOf } from "../lines/roles";
import { isSurely, linesWith, rolesOn, withoutLines } from "../lines/sure";
import { namesDay } from "../medicines/course";
import {
  asksForNone,
  asksForUnknown,
  begins,
  firstIn,
  goesOn,
  hasTimes,
  holdsInsulin,
  ifNotSold,
  inOneLine,
  isIn,
  isMedicineLine,
  isReview,
  isSide,
  lead,
  namesMedicine,
  notToTake,
  ROW,
  sideFirst,
  withDaysBelow,
  withForm,
  withProduct,
  withScale,
  withStrength,
} from "../medicines/entries";
import { almost, findMedicines, packetsIn } from "../medicines/find";
import { isOne } from "../medicines/groups";
import { formIn, inPlainWords, ownTime, startsWithDose, stopsThen } from "../medicines/howOften";
import { inEnglish as directionsInEnglish } from "../medicines/languages";
import { withoutLegend } from "../medicines/legend";
import { placesOn } from "../medicines/onBody";
import {
  bareName,
  elsewhere,
  isComplaint,
  medicinesIn,
  type PrescribedMedicine,
  withoutTimes,
} from "../medicines/prescribed";
import { FORMER, inReadingOrder, NEXT_PAGE } from "../medicines/rows";
import { blurred, isOrdinary, wordsIn } from "../medicines/words";
import { adviceOn, beginsAgain, booksAfter, callsForHelp, isNextDose } from "./advice";
import { allergensOn, allergiesOn, toldToStop, unreadOn, withAllergyApart } from "./besides";
import { isBill, isCalledBill, isOfDose, isOfVaccines, isPlan, isReceipt, withoutBilled } from "./bills";
import { datesIn, dayAlone, inFigures, months } from "./dates";
import { diagnosesOn } from "./diagnoses";
import { besideEyes, EYES, isOfEyes, withEyes } from "./eyes";
import { findingsIn, TUBERCULOSIS } from "./findings";
import { formsInTurn } from "./forms";
import { headOf, patientNamed } from "./head";
import { heardOn } from "./heard";
import { isSymptom } from "./illness";
import {
  besideKnownIn,
  isMeasured,
  isOfTest,
  isPlanned,
  isRemark,
  measuredIn,
  remarksIn,
  seenIn,
  unknownIn,
  untoldIn,
  withResults,
} from "./measured";
import {
  aboutMeasured,
  aboutNotes,
  askedIn,
  asPrescribed,
  asRequested,
  bareInjection,
  besideNow,
  isOfPressures,
  isPressing,
  isSentOn,
  sentSoon,
  soundsGrave,
  speaksOfTest,
  waitsDays,
} from "./notes";
import { forOthers, headsPerson } from "./persons";
import { askedFor, complaintStopped, isEnd, isRepeated, ofVitals, stopsUnknown } from "./places";
import {
  aboutLabReport,
  aboutScan,
  aboutValues,
  concludedIn,
  inWords,
  isHeadedAsCulture,
  isHeadedAsScan,
  isTissue,
  LETTER,
  ownResults,
  scanIn,
  scanWordsIn,
  titleOfTissue,
} from "./reports";
import { headingIn, linesOf, sectionsOf } from "./sections";
import { asksToAdmit, sendsOn } from "./sendsOn";
import { withoutExplained, withoutSmallPrint } from "./smallPrint";
import { dischargedOn, isAnswer, isOfStay } from "./stay";
import { dosesDue, remarksOn, withoutDoses, withoutDue } from "./vaccines";

/** A paper as it was understood. */
export interface ReadPaper {
  documentType: DocumentType;
  /** The day that it is from, YYYY-MM-DD, where it says so. */
  day?: string;
  /** It calls its patient "Master" or "Baby". */
  isCalledChild?: boolean;
  aiAnalysis: RecordAnalysis;
}

const laboratory =
  /\b(?:laborator(?:y|ies)|(?:lab|test|diagnostic) report|lab slip|patholog\w+|specimen|sample (?:type|collected)|sample *:|(?:reference|normal|ref\.?|biological ref\w*\.?) (?:range|interval|value)s?)\b/i;

/** In the head of a paper. "Lab: Hb 9.5" stands in many a doctor's notes. */
const headOfLab = /\blabs?\b|\bbio-?chemistry\b|\bha?ematology\b/i;

/** "Doctor" among them makes the app offer to book the tests that are asked for. */
const CATEGORIES: Partial<Record<DocumentType, string>> = {
  prescription: "doctor's prescription",
  consultation_notes: "doctor's consultation",
  lab_report: "lab report",
  imaging_report: "scan report",
  discharge_summary: "hospital discharge",
};

/** "Vitamin D deficiency is treated with ..." */
const isExplained = /\b(?:is|are|may|should|can|treated|patients|deficiency)\b|^\W*on\b/i;

const urgentLetter = /\b(?:urgent|emergency|immediate) referral\b/i;

/** "Eye OPD   12/01/2027   10.30 am", "Come fasting on 19/01" */
const isToCome = (line: string, today: string) => {
  const days = datesIn(line);
  if (/\b(?:print\w*|issued|generated|booked) *(?:on\b|at\b|:|\d)/i.test(line)) return false;
  return days.length
    ? days.some((day) => day > today || (day === today && !/^\W*(?:patient|name)\b/i.test(line)))
    : new RegExp(`(?<![\\d/])${dayAlone}`, "i").test(line);
};

/** A letter to an employer or a school */
const isOfWork =
  /\b(?:return|come back|fit|resume) (?:to |for )?(?:work|duty|duties|school)\b|\blight dut(?:y|ies)\b/i;

/** "# distal radius", "Colles # right wrist" */
const brokenBone =
  /(?<=\bcolles['’]? ?)#|#(?= ?(?:(?:lt|rt|left|right|distal|proximal|shaft|neck|both|nof|of)\b\.? )*(?:radius|ulna|humerus|femur|tibia|fibula|clavicle|patella|ankle|wrist|ribs?|metacarp\w*|metatars\w*|phalan\w*|scaphoid|calcaneum|hip|nof|bones?)\b)/gi;

/** Why a scan or a look at tissue was asked for, where it has found something itself: "Clinical history: ? stroke" */
const reason =
  /^\W*(?:(?:relevant |brief )?clinical(?: (?:history|indications?|details?|data|info\w*|profile|diagnosis|features|notes?|impression|findings?|suspicion))?|indications?|reason(?: for [a-z ]+)?|(?:provisional|pre-?op\w*|referring|suspected) diagnosis|query) *[:–-](?:.*\S.*$|\s*\n.*\?.*$)/gim;

const withoutReason = (text: string) => {
  const isTitle = (line: string) =>
    line.length < 60 &&
    !/:|,|\b(?:done|adv\w*|normal|shows?|plan\w*|to do)\b/i.test(line) &&
    (!!scanIn(line) || /\bcultures?\b/i.test(line) || titleOfTissue.test(line));
  const [top = "", ...found] = text.split(
    /^(?=\W*(?:impression|findings?|conclusion|opinion|observations?|no growth|growth)\b)/im,
  );
  // "MRI BRAIN" above it heads a report, and so does what was found below it.
  const above = text.slice(0, Math.max(0, text.search(reason)));
  return (found.length ? top : above).split("\n").some(isTitle) ? text.replace(reason, "") : text;
};

const isCertificate =
  /\b(?:medical|fitness|sickness|leave|disability) certificate\b|\bcertificate of (?:illness|fitness|health)\b|\b(?:certify|certified) that\b|\bfit note\b|\bto whom(?:soever)? it may concern\b|\bfit for (?:work|duty)\b|\bsuffering from\b|\bsick leave\b/i;

const anyDay = `\\d{1,2}(?:[-/.]\\d{1,2}[-/.]|(?:st|nd|rd|th)?[ -](?:${months})[a-z]*[ ,-]+)\\d{2,4}`;

/** "Absence from duty of 15 days with effect from 28-12-2026 to 11-01-2027", "fit to resume duties from 17.02.2026" */
const ofTime = new RegExp(
  `\\b(?:absence|(?:(?:complete|bed) )*rest|(?:(?:sick|medical) )?leave|(?:un)?fit (?:to|for))\\b(?:(?!\\.\\s)[^;]){0,120}?${anyDay}(?:\\s*(?:to|till|until|up ?to|-|–)\\s*${anyDay})?`,
  "gi",
);

/** For how long a certificate lets somebody rest, and from when on they are fit. */
const timeIn = (text: string) =>
  (text.replace(/\s+/g, " ").match(ofTime) ?? []).slice(0, 2).map(capital).join("; ");

const GLASSES = "Prescription for Glasses";

/** What is kept without being understood. */
const OTHERS: readonly (readonly [words: RegExp, name: string])[] = [
  [
    /vaccinat|vaccine (?:card|record)|immuni[sz]ation|टीकाकरण|लसीकरण|रेबी|\barv (?:card|clinic)|child protection card|\banti[- ]?rabies\b|\bdog ?bite (?:clinic|card|cent(?:re|er)|register)\b/i,
    "Vaccination Certificate",
  ],
  [/^\W*(?:.*\n){0,3}.{0,40}\bconsent (?:form|for|to)\b/i, "Consent Form"],
  [/insurance|policy (?:no|number)|sum insured|\bclaim form\b|\bpre-?auth/i, "Insurance Paper"],
  [/\bsph(?:ere|erical)?\b[\s\S]{0,60}\bcyl/i, GLASSES],
  [/^.{0,30}\bblood group(?:ing)?(?: (?:card|report|certificate))?\W*$/im, "Blood Group Card"],
  [/\b(?:invoice|receipt|bill (?:no|number|date)|amount paid)\b/i, "Bill"],
];

/** Whose papers hardly ever tell of an illness. */
const CARERS: readonly (readonly [words: RegExp, name: string])[] = [
  [/\b(?:dental|dentist\w*|orthodont\w*|braces)\b/i, "Dental Paper"],
  [/\b(?:physio\w*|(?:occupational|speech) (?:&|and|therap)\w*)\b/i, "Therapy Paper"],
  [/\b(?:diet\w*|nutri\w*|kcal)\b/i, "Plan"],
  [/\b(?:optic(?:al|ian|ians)|vision|lens\w*|6\/\d\d?)\b/i, GLASSES],
];

const NOT_UNDERSTOOD =
  "⚠️ Not understood: this paper is kept as it is, and counts for no summary or warning. If it is about your health, show it to a doctor.";

/** "FEVER PROFILE", "Bleeding and clotting", "8. Scrub typhus IgM" */
const heads =
  /\b(?:panel|profile|serology|screen(?:ing)?|markers?|package|ig[agm]|antigen|antibod(?:y|ies)|elisa|pcr)\W*$|^\W*(?:fever|bleeding|pain|failure|deficiency|infections?|anaemia profile)\b(?:\W+(?:and|profile|panel|tests?|clotting)\b)*\W*$/i;

/** "Meet the surgeon within 3 days" */
const inDays =
  /\b(?:see|meet|visit|admit|go|show|consult|refer\w*|opinion|appointment)\b[^.\n]{0,60}\b(?:within (?:\d|two|three|a few) days|this week|in the next few days)\b/i;

/** "BP at peak 178/90" on a treadmill is nobody's blood pressure at rest. */
const withoutEffort = (text: string) =>
  text.replace(
    /\b(?:(?:peak|max(?:imum|imal)?|exercise) (?:bp|blood pressure)|(?:bp|blood pressure) (?:at|during|on) (?:peak|max\w*|exercise|stress))\b[^\d\n]{0,20}\d{2,3} ?\/ ?\d{2,3}/gi,
    (said) => " ".repeat(said.length),
  );

const nothing = (value: unknown) =>
  !value || (typeof value === "object" && !Object.values(value).some((part) => part !== undefined));

/** No forty pages have more. Whoever makes up longer ones would keep everybody waiting. */
const withinReason = (text: string) =>
  text
    .split(/\r?\n/, 3000)
    .map((line) => line.slice(0, 400))
    .join("\n");

/**
 * Cameras take O for 0 and l for 1 within words: "M1TRAL STEN0SIS", "b1ood cu1ture", and not "T1DM" or "P1L1A0". Among
 * capitals, an l is an I: "POSlTIVE", "lPD No", "URTl".
 */
const withLetters = (text: string) =>
  text
    .replace(
      /(?<![A-Za-z\d])l(?=[A-Z]{2})|(?<=[A-Z]{2})l(?=[A-Z])|(?<=[A-Z])l(?=[A-Z]{2})|(?<=\b[A-Z]{3})l\b/g,
      "I",
    )
    // "scaIp", "normaI", "skuII", and not "IgI" or "gradeII"
    .replace(/(?<=[a-z]{2})(?<!grade|type|stage|class|level|phase|factor)I{1,2}(?![A-Z\d])/g, (signs) =>
      "l".repeat(signs.length),
    )
    .replace(/\bI(?=[iu][a-z]{2})/g, "l")
    // "K/c/0 diabetes", "R/0 TB"
    .replace(/(?<=\b[ckhr]\/)0(?=:? ?[a-z])/gi, "o")
    // "Bi11 No" is no bilirubin.
    .replace(/\bBi(?:11|1l|l1)\b/g, "Bill")
    // Beside "SGOT", PT is the other one of the liver, and no time of the blood.
    .replace(/\b((?:SG)?OT) ?\/ ?PT\b/g, "$1/SGPT")
    .replace(/(?<![\w.-])(?!hba1c)(?=(?:[01]*[a-z]){4})[a-z]+(?:[01][a-z]+){1,2}(?![\w-])/gi, (word) =>
      word
        .replace(/(?<=^[A-Z]|[a-z])0(?=[a-z])/g, "o")
        .replace(/(?<=^[A-Z]|[a-z])1(?=[a-z])/g, "l")
        .replace(/(?<=[A-Z])0(?=[A-Z])/g, "O")
        .replace(/(?<=[A-Z])1(?=[A-Z])/g, "I"),
    );

/** "Tick what applies", and not "tick bite" or "tick when taken" */
const asksForTicks =
  /\btick(?:ed)?\b(?!.{0,25}\b(?:bite|fever|typhus|off|when|after|(?<!be )taken|daily|time)\b).{0,30}\b(?:appl\w+|medicines?|drugs?|tablets?|required|needed|only|ones|items?|box(?:es)?)\b|\bonly (?:the )?ticked\b|\(ticked\)/i;

/** A name that stands on laboratories' reports too, without a word on how to take it. */
const isTest = ({ name, frequency, generic_name, instructions = "" }: PrescribedMedicine) =>
  !frequency &&
  ((!generic_name && !isMedicineLine(instructions)) ||
    nameLength(name) > 0 ||
    nameLength(generic_name ?? "") > 0 ||
    /^(?:vit|magnesium|zinc|fol)/i.test(name));

/** "Tab. Alprax at night before surgery" is taken once, and not "Telma 40 1-0-0, also on the day of surgery". */
const isOnce =
  /(?<!\b(?:also|even|including|continued?|as (?:usual|always|before))\b[^.;]{0,25})\b(?:night|evening|day|morning|hours?) (?:before|of) (?:the )?(?:surgery|operation|procedure|scan|test)\b|\b(?:night|evening|day) before\W*$/i;

const upToNew = (words: string) => new RegExp(`^.*?(?:${words})\\s+(?=(?:tab|cap|inj|syp)\\b|[a-z]{4})`, "i");

const isReplaced =
  "replaced (?:by|with)|badli ne|ki jagah|(?:changed|switched|shifted|converted) (?:over )?to";

/** "Ecosprin 75 -> replaced by Clopitab 75 OD" asks for the second. */
const replaced = upToNew(isReplaced);

/** "Telma 40 OD -> change to Telma 80 OD" */
const replacedNow = upToNew(`${isReplaced}|(?:change|switch|shift) (?:over )?to`);

/** "If cough, change to Telma 40", "x 2 weeks, then change to Telma 40": until then the first is taken. */
const changesLater =
  /\b(?:if|when|unless|may|can|could|not|never|then|after|once|later|next|days?|weeks?|wks?|months?)\b.*\b(?:replac|chang|switch|shift|convert|substitut)|\b(?:replac|chang|switch|shift|convert|substitut)\w* .*\b(?:if|when|after \d|next|later|from (?!today|now))\b/i;

/** "Aspirin from day 2 to 7, replaced by Apixaban on day 8" tells what was done. */
const isChanged = /\b(?:replaced|changed|switched|shifted|converted|substituted)\b/i;

const insteadOf: readonly RegExp[] = [
  // "Replaced Ramipril by Vymada 50 BD", "Changed from Telma to Olmezest 20 OD"
  /\b(?:replac|chang|switch|shift|convert|substitut)(?:e|ed|ing)?(?: from)? (?<former>[^,;]{3,60}?) (?:by|with|to)\s+(?<next>.+)$/i,
  // "Gliclazide 80 mg BD -> change to Vildagliptin 50 mg OD"
  /^(?<former>.+?)\b(?:replaced? (?:by|with)|(?:chang|switch|shift|convert)(?:e|ed)? (?:over )?to)\s+(?<next>.+)$/i,
];

/** What a line puts another medicine in place of, and both where it does so later: nobody is reminded of two. */
function replacedIn(line: string) {
  for (const words of insteadOf) {
    const { former = "", next = "" } = words.exec(line)?.groups ?? {};
    const over = packetsIn(former).at(-1);
    const begun = packetsIn(next.split(/[;,(]/)[0]!);
    if (over && firstIn(next).length && !begun.includes(over))
      return !changesLater.test(line) ? [over] : isChanged.test(line) ? [] : [over, ...begun];
  }
  return [];
}

/** "Gains 20 g a day" tells how a baby does. */
const growth =
  /[^,;.:]*\b(?:gain|gains|gained|gaining|lost|loses|losing)(?: weight)?(?: (?:of|by|is|was|about))*\W*\d+(?:\W{1,3}\d+)? ?(?:g|gms?|grams?)\b\W*(?:(?:a|per|each|every) )?(?:day|daily)\b/gi;

/** "20 mg x 5 days => 10 mg x 5 days > stop": the steps of a course */
const arrows = /\s(?:[-=–—]{2,}>|=>|[⇒➔➜➝➡⟶]|(?<=\d ?(?:d|days?|wks?|weeks?) )>)\s*(?=\d|stop)/gi;

/** "Telma 40 -> 80 OD", "Glycomet 500 BD -> 1000 BD"; several arrows are the steps of a course. */
const formerStrength =
  /(?<!(?:->|→).*)(?!.*\b(?:after \d|next |from (?!today|now)))(?<=[a-z]{3}|\b(?:XL|SR|ER|LA|CR|MR)) \d[\d.]*(?: ?m[cg]g?)?(?: (?:[obt]ds?|hs))? ?(?:->|→|\b(?:reduced?|increased?|raised?|lower(?:ed)?)(?: to)?\b) ?(?!.*(?:->|→))(?=\d[\d.]*(?: ?m[cg]g?)? (?:[obt]ds?|hs|once|twice|daily|morning|night|[01½] ?-)(?!\w))/i;

/** "Tab. Telma reduce to 20 OD (was 40 OD)", and not "Telma increase to 80 OD after 2 weeks" */
const toNewStrength =
  /(?<=^\W*(?:\d+[.)]\s*)?(?:(?:tab|cap|inj|syp)\b[.\s]*)?[a-z][\w-]{3,}) (?:reduced?|increased?|raised?|lower(?:ed)?) to(?= \d)(?!.*\b(?:after \d|next |from (?!today|now)|if|when)\b)/i;

const newest = (line: string) => {
  // "Cardace 5 - replaced by Vymada" stops the first, and does not ask for the second.
  const rest = (hasTimes(line) ? line.replace(changesLater.test(line) ? replaced : replacedNow, "") : line)
    .replace(formerStrength, " ")
    .replace(toNewStrength, "");
  return firstIn(rest).length ? rest : line;
};

/** Also "Stop Ecosprin 5 days before surgery" and "(stopped by himself, restart)", which are told as they stand */
const tellsOfStop =
  /\b(?:(?:hyper-?)?sensitivity|intolerance|stop(?:ped)?|discontinued?|removed|closed|omitted|cut(?=\W*$)|withdrawn|cancelled|band|hold|with(?:hold|held)|re-?start|not (?:given|started))\b|\bno need(?=\W*$|\s*[,;(])/i;

const saysEnd =
  /(?<!\b(?:stools?|motions?|vomiting|rash|bleeding|fever|pain): )\b(?:stop(?:ped)?|discontinued?|withdrawn|withheld)(?: ?\([^()]*\))?\W*$/i;

/** "Ecosprin 75 - STOP (on Eliquis)" ends the first. */
function outsideBrackets(line: string) {
  const own = line.replace(/\([^()]*\)/g, " ");
  return findMedicines(own).length ? own : line;
}

/** "STOP Telma 40" names Telma 40, and neither Telma 80 nor Telma H. */
function isNamedIn(line: string, { name, dosage = "" }: PrescribedMedicine) {
  const [word] = /[a-z]{3,}/i.exec(name) ?? [];
  if (!word) return line.toLowerCase().includes(name.toLowerCase());
  const [said, figures] = new RegExp(`\\b${word}\\b(?:[ -]*(\\d[\\d.]*))?`, "i").exec(line) ?? [];
  const own = `${name} ${dosage}`.trim();
  // "Telma H" is another than "Telma 40".
  const [, kind = "OD"] = new RegExp(`\\b${word}[ -]([A-Z]{1,2}\\d?)\\b`, "i").exec(line) ?? [];
  // "STOP TELMA AS FEET SWELL" names no kind.
  const isKind =
    /^(?!(?:[OB]D|HS|[IS][VMC]|X|A)$)[A-Z]+\d?$/.test(kind) &&
    (/^(?:AM|CT)$/.test(kind) || !isOrdinary(kind));
  if (isKind && !own.toUpperCase().split(/[ -]/).includes(kind)) return false;
  return !!said && (!figures || own === word || own.split(/[ -]/).includes(figures));
}

/** What is taken then is taken once, whatever its line says. */
const isPreparation =
  /\b(?:preparation|instructions?|medicines?) (?:for|before|prior to) (?:the |your |an? )?(?:colonoscopy|endoscopy|surgery|operation|procedure|angiogra\w+|(?:[a-z]+ )?scan|ct|mri|pet)\b|\b(?:\w+scopy|surgery|operation|scan)\W+(?:how to prepare|(?:bowel )?preparation)\b/i;

/** "No need of Glimy 1 now", "Change Telma 40 to Olmezest 20 OD": what is over is told as the doctor has written it. */
const endsOne =
  /^\W*(?:\d+[.)]\s*)?(?:please )?(?:no (?:need|more)|not needed|stop|discontinue|omit|skip|(?:with)?hold|withdraw|change|replace|switch|shift|last (?:dose|day|tablet))\b|^\W*(?:(?:tab|cap|inj|syp)\b[.\s]*)?[a-z][\w-]*(?: \d+)? (?:stop|off|band)\s*[,;&]|\b(?:instead|in place) of\b|\breplaced (?:by|with)\b|^[^→>]+(?:→|[-=–—]>)\s*[A-Z]/i;

const tellsWhenToStop =
  /^\W*(?:\d+[.)]\s*)?(?:please )?(?:(?:do not|never) )?(?:stop|discontinue|(?:with)?hold|omit)\b/i;

const allExcept = /\b(?:all|same|rest|old|others?)\b[^.;]*\b(?:except|but not)\b/i;

/** "I have stopped his Amlodipine and started Nicorandil 5 mg twice daily" in a letter */
const toldByDoctor = /\b(?:i|we) (?:have )?(?:stopped|discontinued|withdrawn|replaced)\b/i;

/** "જૂની ગોળી STAMLO 5 બંધ કરવી" */
const stopsInOwnScript = (line: string) =>
  /(?!\p{Script=Latin})\p{L}/u.test(line) &&
  /\bstop\b(?!.*\bnah)|बंद(?!.*(?:नहीं|नका|मत))/i.test(directionsInEnglish(line).replace(stopsThen, " ")) &&
  !hasTimes(line);

const isInjection = /^\W*(?:\d+[.)]\s*)?(?:next )?inj(?:ection)?\b/i;

/** "... over 30 min, day care   on 29/12/2026, 10 am" */
const isOnDay = /^(?!.*\b(?:start\w*|daily|every|[ob]d|hs)\b).*\bon \d{1,2}[/. -]\d/i;

/** "Inj. Iron sucrose 200 mg slow IV at the taluk hospital", "Inj. EPO after HD": nobody gives it to themselves. */
const byOthers =
  /\b(?:after|in|during) (?:hd|dialysis|(?:the )?unit)\b|\b(?:at|in|to) (?:the )?(?:\w+ ){0,3}(?:hospital|clinic|opd|[pc]hc|sub-?cent(?:re|er))\b/i;

/** "Inj. Anti-D after 28 weeks", "Inj. Ceftriaxone 2 g OD to complete 10 days", "for 3 more days" */
const isForLater =
  /^(?!.*\b(?:given|gave|got|taken|received|done)\b).*\b(?:(?:at|after|to complete) \d+|for \d+ more) ?(?:days?|weeks?|wks?|months?)\b/i;

/** "Home oxygen 2 L/min, 16 hours" */
const ofHomeOxygen = /\bhome (?:oxygen|o2)\b[^:]*\d/i;

/** "Inj. Tramadol 50 mg SOS" below "Ultracet", which holds it, and one insulin below another: each is taken besides. */
const isTakenBesides = (line: string) =>
  (formIn(inPlainWords(line)) === "injection" || holdsInsulin(line)) &&
  hasTimes(line) &&
  !/\b(?:last|given|gave|got|took|received|done)\b/i.test(line);

/**
 * Lines that ask for a medicine of which nothing was told: none is lost without a word. `named` is what was told without what is in
 * the medicines.
 */
function lostOn(
  pages: readonly string[],
  asked: readonly string[],
  rows: readonly string[],
  told: string,
  named: string,
) {
  const lines = linesOf(pages.join("\n"));
  const isPhoto = pages.some((page) => page.includes(PHOTO));
  const roles = rolesOf(lines);
  const isStay = isOfStay(pages.join("\n"));
  const isListed = (line: string) => asked.includes(line.replace(/\s+/g, " "));
  const known = findMedicines(told);
  // "एज़िथ्रल" is told as "एजिथ्रल".
  const bare = (text: string) => blurred(text.normalize("NFD").replaceAll("\u093c", ""));
  const [said, own] = [told, named].map(bare) as [string, string];
  return lines.flatMap((line, at) => {
    const { take, how, head, office: _, ...others } = roles[at]!;
    const { advice } = others;
    // "TabNicardia" on a photo
    const apart = line.replace(/\b(Tab|Cap|Syp|Inj)(?=[A-Z][a-z]{2})/g, "$1 ");
    // "Levoflox 500 OD, not with calcium"
    const packets = packetsIn(
      apart
        .replace(ifNotSold, " ")
        .replace(/\b(?:not|never|avoid) (?:\w+ )?(?:with|together)\b[^.;]*|[a-z]+ ?[-–(] ?n\.?a\b/gi, " "),
    );
    const name = apart.replace(lead, "");
    const names = (name.match(/[a-z][a-z\d]+/gi) ?? []).filter(
      (word) => word.length > 3 && !isOrdinary(word) && !ownTime.test(word) && !formIn(word),
    );
    // What the list was read from asks for something, whatever its line is like, and so does a row among others.
    const whole = line.replace(/\s+/g, " ");
    const isAsked =
      (packets.length > 0 ||
        names.length > 0 ||
        isMedicineLine(line) ||
        /(?!\p{Script=Latin})\p{L}/u.test(line)) &&
      (take > 0.5 ||
        (rows.includes(whole) && Math.max(head, others.past) < 0.5) ||
        ((others.stop > 0.5 || beginsAgain.test(line)) && packets.length > 0) ||
        // "Trapic MF tds during bleeding only"
        (!isStay &&
          others.past < 0.8 &&
          /\b(?:[obt]d|tds|[tq]id|qds|hs|sos)\b/i.test(line) &&
          !isMedicineLine(line) &&
          (packets.length > 0 || asksForUnknown(line))) ||
        (!isStay && bareInjection.test(line) && lines.slice(at - 2, at + 3).some(isListed)) ||
        (isListed(line) && (take > how + head || endsOne.test(line))) ||
        (take + how + head > 0.5 && head < 0.9 && asksForUnknown(line)));
    // "Inj. Anti-D at 28 weeks" is for later.
    // So is one with its day, unless it was given then.
    const isPlannedDose =
      isNextDose.test(line) ||
      (isInjection.test(line) &&
        (others.tests + advice > 0.5 ||
          isForLater.test(line) ||
          (isOnDay.test(line) &&
            others.story < 0.5 &&
            !/\b(?:given|gave|got|taken|received|done)\b/i.test(line))));
    // "Continue all except Glimisave M2"
    const isException = packets.length > 0 && (allExcept.test(line) || toldByDoctor.test(line));
    if (
      !(isAsked || isPlannedDose || isException || ofHomeOxygen.test(line)) ||
      goesOn(line) ||
      ofVitals.test(line)
    )
      return [];
    const isTold = isException
      ? said.includes(bare(line))
      : // An iron injection is another than the tablets.
        packets.length && !(isPlannedDose && (isOnDay.test(line) || isNextDose.test(line)))
        ? packets.every((packet) => packet.some((medicine) => known.includes(medicine))) &&
          !(
            !isStay &&
            isTakenBesides(line) &&
            names.length &&
            !names.some((word) => own.includes(bare(word)))
          )
        : // "O2", and what is written in another script
          (names.length
            ? names.slice(0, 2)
            : name.split(" ").filter((word, at) => !at || (at < 2 && word.length > 4))
          ).some(
            (word) =>
              (word.length < 3
                ? wordsIn(said).some((other) => other === bare(word))
                : said.includes(bare(word))) ||
              // "Zerodel", which is told as "Zerodol"
              (isPhoto && wordsIn(said).some((other) => almost(other, bare(word)))),
          );
    return isTold ? [] : { line: whole, isOver: others.stop > 0.5 || beginsAgain.test(line) };
  });
}

/**
 * Whose paper it is and what ails them stands above the medicines: "Sardi khansi 3 din", "Shivanand 48   gout". Below them
 * stands plain advice: "Grab bar in bathroom".
 */
function isBesideList(pages: readonly string[]) {
  const lines = linesOf(pages.join("\n"));
  const first = lines.findIndex((line) => isMedicineLine(line) || firstIn(line).length > 0);
  const roles = rolesOf(lines);
  const above = lines.flatMap((line, at) => {
    const { office, story, ill, head, advice } = roles[at]!;
    if (
      at > first &&
      advice > 0.8 &&
      !hasTimes(line) &&
      !isRepeated.test(line) &&
      !namesMedicine(line) &&
      !withProduct.test(line)
    )
      return line.replace(/\s+/g, " ");
    // "Velcoz after lunch" is a medicine, whatever its line is like.
    const isUnknown = asksForUnknown(line) || (withStrength.test(line) && hasTimes(line));
    const isOther =
      at < first && office + story + ill + head > 0.4 && !findMedicines(line).length && !isUnknown;
    return isOther ? line.replace(/\s+/g, " ") : [];
  });
  return (line: string) => above.includes(line.replace(/\s+/g, " "));
}

/** What may be an advice: "Feed the baby 3 hourly" names no medicine, and is not surely one to take. */
function asidesOn(pages: readonly string[], known: ReturnType<typeof findMedicines>) {
  const written = linesOf(pages.join("\n"));
  const roles = rolesOf(written);
  const whole = written.map((line) => line.replace(/\s+/g, " "));
  return (line: string) => {
    // It can be one sentence of several.
    const at = whole.findIndex((one) => one.includes(line.replace(/\s+/g, " ")));
    const { take = 1, advice = 0 } = roles[at] ?? {};
    if (take > 0.9 || line.includes("…") || isMedicineLine(line)) return false;
    // "Nexito takes 4 weeks to work"
    if (advice > 0.85 && !withProduct.test(line)) return true;
    const named = findMedicines(line);
    if (
      take < 0.5 &&
      named.length &&
      named.every((medicine) => known.includes(medicine)) &&
      !isTakenBesides(line)
    )
      return true;
    return (
      !named.length &&
      !asksForUnknown(line) &&
      ![withForm, withProduct].some((words) => words.test(line)) &&
      // "Brimodin 5 mg"
      !/[a-z]{4}\D* \d[\d.]* ?mc?g\W*$/i.test(line) &&
      // "Continue BP tablets", "P 125 5 ml SOS"
      !/\b(?:tabs?|tablets?|medicines?|injections?)\b/i.test(line) &&
      !(
        hasTimes(line) &&
        (withStrength.test(line) || /\d ?(?:ml|m[cg]g?|units?)\b/i.test(line) || !!formIn(inPlainWords(line)))
      )
    );
  };
}

/** "Continue old medicines", "BP tablet from PHC to continue", which asks for none by name, and heads none */
const asBefore = (lines: readonly string[]) =>
  lines.filter(
    (line, at) =>
      /^(?=.*\b(?:continued?|cont|same|as before)\b)(?=.*\b(?:medicines?|medications?|tablets?|tabs?|drugs|treatment|all)\b)(?!.*\b(?:not?|never|stop|if|when|till?|until)\b)[^\d:]{5,70}$|^\W*(?:cst|ct all|(?:repeat|same as) (?:all|same|last|previous|before)\b[^\d:]{0,30})$/i.test(
        line,
      ) &&
      !/:\s*$/.test(line) &&
      // The head of its table can stand between a heading and the list.
      !lines.slice(at, at + 4).some(namesMedicine),
  );

/** "Asha Rao 34 F   G2P1   22 weeks" */
const isOfPatient = (line: string) =>
  !namesMedicine(line) &&
  ((tellsOfPerson(line) && !hasTimes(line)) || /^\W*(?:mrs?|smt|shri|kum)\b[. ]+[A-Z]/i.test(line));

/** "Murivenna oil", "Zyxoderm cream", without a word of how it is used */
const isPutOn = (line: string) =>
  !/^\W*(?:avoid|no|not|never|stop|do not)\b/i.test(line) &&
  /\b(?:oil|tail?am|thailam|cream|lotion|gel|ointment|oint|shampoo|soap|powder|spray|balm|serum|wash)\W*$/i.test(
    line,
  ) &&
  !line.startsWith(ROW) &&
  line.length < 50 &&
  !hasTimes(line);

/** "151 - 200   4 units", "Sugar above 300: 10 units and call", "below 150   no insulin" */
const ofScale =
  /^\W*(?:(?:if )?(?:blood )?(?:sugar|glucose|[rg]?r?bs|cbg)\W*)?(?:[<>]=? ?\d{2,3}|(?:above|below|over|under|(?:more|less) than|up ?to) \d{2,3}|\d{2,3} ?(?:-|–|to) ?\d{2,3})\b.*?(?:\b\d{1,2} ?(?:units?|i?u)\b|\bno insulin\b|\bnil\b)/i;

/** "Review after", "Come again in" */
const endsBeforeTime = /\b(?:after|in|within)\W*$/i;

/**
 * What follows an oil or a cream tells how it is used: "warm, on the knees, morning and night". "5 days" below "Review
 * after" is of no medicine.
 */
function withUse(lines: readonly string[]) {
  const all: { line: string; use?: string; isScale?: boolean }[] = [];
  for (const line of lines) {
    const above = all.at(-1)?.line ?? "";
    if (endsBeforeTime.test(above) && !namesMedicine(above) && alone.test(inPlainWords(line))) {
      all[all.length - 1] = { line: `${above} ${line}` };
      continue;
    }
    // "151 - 200   4 units" below "Actrapid by sugar:" is a step of its scale.
    const isStep = ofScale.test(inOneLine(line)) && holdsInsulin(above) && !above.startsWith(ROW);
    if (isStep && (all.at(-1)!.isScale || !/\b\d{1,2} ?(?:units?|i?u)\b/i.test(above))) {
      const sign = /[:;]\s*$/.test(above) ? "" : ";";
      all[all.length - 1] = { line: `${above}${sign} ${inOneLine(line)}`, isScale: true };
      continue;
    }
    const isUse = /^\W*\p{Ll}/u.test(line) && !line.startsWith(ROW) && !namesMedicine(line) && isPutOn(above);
    if (isUse) all[all.length - 1] = { line: `${above}, ${line}`, use: line };
    else all.push({ line });
  }
  return all;
}

/** "05/11/26   Cough" begins what was said at a visit; "05/11/26 to 09/11/26" does not. */
const beginsVisit = /^\W*\d{1,2}([/.-])\d{1,2}\1(?:20)?\d\d\b(?!\W*(?:to|till?|[-–])\W*\d)/i;

/**
 * Which lines ask for a medicine at a former visit, on a page that goes on with later ones: it may be over, unless a later
 * one asks for the same again.
 */
function formerVisits(lines: readonly string[]) {
  const saidIn = (line: string) => inOneLine(line).replace(beginsVisit, "").trim();
  let day = "";
  const dated = lines.flatMap((line) => {
    day = datesIn(beginsVisit.exec(inOneLine(line))?.[0] ?? "")[0] ?? day;
    return day && namesMedicine(saidIn(line)) ? { said: saidIn(line), day } : [];
  });
  // "16/01/2027 Inj. Rabipur" may be planned for that day: it ends nothing.
  const newest =
    dated
      .flatMap((one) => (/^\W*inj/i.test(one.said) ? [] : one.day))
      .sort()
      .at(-1) ?? "";
  const isFormer = (one: string) => Date.parse(newest) - Date.parse(one) > 7 * 86_400_000;
  return (line: string) => {
    const visits = dated.filter(({ said }) => said.includes(saidIn(line)));
    return visits.length > 0 && visits.every((visit) => isFormer(visit.day));
  };
}

/** "Inj. Voveran stat, Tab. Zerodol P BD x 5 days": what was given on the spot, and what is taken at home. */
const afterFirstDose = /(?<=\b(?:inj|neb)\b.*\bstat(?: given)?)[\s.,;+&]+(?=(?:tab|cap|syp|syr)\b)/i;

/** "1 tablet tonight. Repeat on 9 January", "Take 1 today. Take 1 more after 2 weeks": the second dose belongs to the first. */
const beforeSecondDose = new RegExp(
  `(?<=\\b(?:\\d|one|two) ?(?:tab\\w*|cap\\w*|ml) (?:tonight|today|now|stat|tomorrow))\\.\\s+(?=(?:(?:take|chew|give|swallow)\\s+)?(?:repeat(?: (?:it|once|the same|(?:the |same )?dose))?|again|another(?: (?:one|tab\\w*|dose))?|(?:1|one)(?: tab\\w*| dose)? more|next (?:one|dose|tab\\w*))\\s+(?:on|after|in)\\s[^.]*\\b(?:days?|weeks?|months?|${months}))`,
  "gi",
);

/** "BP diary", "1 Jan morning 128/82, night 134/84", "30 Dec fasting 118": nobody takes them. */
const ofDiary = new RegExp(
  `\\bdiary\\b|^\\W*\\d{1,2}(?:/\\d{1,2}| (?:${months})).*(?:\\bfasting \\d|\\b\\d{3}/\\d{2,3}\\b)`,
  "i",
);

/** "Thu 31/12   67.3   64.6   158/88   134/80   Iron sucrose" was a dialysis. */
const ofSession = /^\W*(?:[a-z]{3,9},? )?\d{1,2}\/\d{1,2}\b(?:.*\b\d{2,3}\/\d{2,3}\b){2}/i;

/** "Serum lithium every 3 months", "Phenytoin level after 1 month": a test, and no other way to take the medicine */
const ofLevel =
  /^\W*(?:\d+[.)]\s*)?(?:(?:serum|sr?\.) ?\p{L}{4,}(?: levels?)?|\p{L}{4,} levels?) (?:every|after|in) (?:\d+ )?(?:days|weeks?|months?)\W*$/iu;

/** "Serum paracetamol (4 h)   212 µg/mL" tells how much of it is in the blood. */
const tellsLevel = (line: string) =>
  /^\W*(?:(?:serum|plasma|sr?\.) ?\p{L}{4,}|\p{L}{4,} (?:\p{L}+ )?levels?\b)/iu.test(line) &&
  isMeasured.test(line);

/** "If you vomit", "Sick days:" */
const beginsWhen = /^\W*(?:if|when|in case|(?:on )?sick days?)\b(?!.*\b(?:home|discharged?)\b)/i;

/** "BP below 90", "Weight up by 2 kg", and not what was measured */
const namesLimit =
  /^(?!.*\b(?:was|were|is|today|now|found)\b)[^.;,:]{2,30}(?:[<>]=?|\b(?:below|above|under|over|(?:less|more|higher|lower) than|up by|reaches|se (?:kam|upar|niche|[zj]yada)))\s*(?:[^.;]|\.\d){0,30}$/i;

const beginsStop =
  /^\W*(?:stop|skip|omit|hold|leave out|(?:do not|don['’]t) take|no (?=[^\s,]+ (?:that|till?|until)\b)|(?:take )?(?:one|half|1|½) extra|[a-z]+(?: \d+)? (?:bandh?|mat|na le\w*))\b/i;

const isSickDay = /^\W*(?:[a-z]+ )?sick[- ]days?(?: rules?| plan| advice)?\W*$/i;

/** Whether what stands below a line holds only then: "Black stools" above "Stop Warf and come" is no complaint of today. */
function headsWhen(line: string, below: string) {
  if (line.length > 60 || findMedicines(line).length) return false;
  const isHead = /\S\s*[:–-]\s*$/.test(line);
  // "1 tablet only if severe pain" belongs to the medicine above it, and is no leave to do what is forbidden below.
  if (!isHead && (startsWithDose.test(inPlainWords(line)) || goesOn(line))) return false;
  const isSign =
    isSymptom.test(line) && !headingIn(line) && (isHead || /\b(?:call|come|phone|see)\b/i.test(below));
  return (
    (isHead && beginsWhen.test(line)) ||
    (beginsStop.test(below) && (namesLimit.test(line) || isSign || isSickDay.test(line)))
  );
}

/** "If you vomit:" or "BP below 90" above "Stop Telma": it stops only then, so each line says it. */
function withCondition(page: string) {
  const lines = page.split("\n");
  const all: string[] = [];
  for (let at = 0; at < lines.length; at++) {
    const line = lines[at]!;
    const below = lines.slice(at + 1);
    const isOfList = (one: string) => /^\s*[-•*▪●]/.test(one) || beginsStop.test(one);
    const count = below.findIndex((one) => !isOfList(one));
    const list = count < 0 ? below : below.slice(0, count);
    if (!list.some((one) => beginsStop.test(one)) || !headsWhen(line, below[0]!)) all.push(line);
    else {
      const condition = isSickDay.test(line) ? "When sick" : line.replace(/[\s:–-]+$/, "");
      for (const one of list) {
        const text = one.replace(/^\s*(?:[-•*▪●]\s*)?/, "");
        // "One extra Lasix" sounds as if it were for now.
        const isOpen =
          /^(?:no|(?:take )?(?:one|half|1|½) extra)\b/i.test(text) && !beginsWhen.test(condition);
        all.push(`${isOpen ? "If " : ""}${condition}: ${text}`);
      }
      at += list.length;
    }
  }
  return all.join("\n");
}

const howLong =
  /^(?:[^\s,;]+ ){1,4}(?:today|tonight|tomorrow|(?:(?:for|x) )?(?:the )?(?:next )?(?:\d+|one|two|three|four|five|six|seven|ten|an?) ?(?:days?|nights?|weeks?|doses?)\b(?! (?:before|prior|after))|(?:till?|until|up ?to) (?:\d|tomorrow|[a-z]+day\b))/i;

/** "TODAY: NO WARFARIN TONIGHT", "Omit Warf 5 for 2 days": a dose that is left out is told, whatever its line is like. */
function leavesOut(line: string) {
  const [start = ""] =
    /^\W*(?:\d+[.)]\s*)?(?:(?:today|tonight|now)\W+)?(?:(?:take|give|please) )?(?:no|nil|skip|miss|omit|(?:with)?hold|(?:do not|don['’]t) (?:take|give))\s+/i.exec(
      line,
    ) ?? [];
  const rest = line.slice(start.length);
  return (
    !!start &&
    firstIn(rest).length > 0 &&
    (/^\W*(?:today|tonight|now)\b/i.test(start) || howLong.test(rest)) &&
    // "Today no insulin was given"
    !/\b(?:was|were|given|taken|took|had|left|needed|required|available|stock)\b/i.test(rest)
  );
}

/** Here D/C is the discharge: "D/C meds", "D/C 30/12/26". */
const namesDischarge = /\bd\/c\W*(?:summ|med|drug|rx|on\b|date|adv|card|plan|home|\d)/i;

/** "Rok dein" stops a medicine as "band karein" does. */
const withBand = (page: string) => page.replace(/\brok (?=kar|de|do\b)/gi, "band ");

/** "D/C Losar 50" and "Losar 50 - D/C" end it. After a stay, "D/C Tab. Losar 50" may be what is taken at home. */
const endsInFull = (page: string) =>
  isOfStay(page) || namesDischarge.test(page)
    ? page
    : page.replace(/^.*\bd\/c\b.*$/gim, (line) =>
        hasTimes(line) || !findMedicines(line).length
          ? line
          : line
              .replace(
                /^(\W*(?:\d+[.)]\s*)?)d\/c\s+(?=(?:(?:tab|cap|inj|syp)\b\W*)?([a-z]{4,}))/i,
                (all, start, name) => (findMedicines(name).length ? `${start}Stop ` : all),
              )
              .replace(/(?<=[\d–-]\s*)d\/c(?=\W*$)/i, "stop"),
      );

/** As a doctor writes of somebody to another one */
const inProse =
  /\b(?:(?:I|We) (?:have|had|am|are|would|started|stopped|added)|(?:He|She|The patient) (?:is|was|has|had|should|may|can|will|must|needs|takes))\b/;

const ofSentence = (line: string) =>
  !line.startsWith(ROW) && !/ {3}/.test(line.trim()) && !/^\s*(?:[-•*▪●]|\d{1,2}[.)])/.test(line);

/** A letter's paragraphs, each in one line: "She should take" above "Telma 40 once a day." */
function inParagraphs(lines: readonly string[]) {
  const all: string[][] = [];
  for (const line of lines) {
    const above = all.at(-1)?.at(-1) ?? "";
    // "gel at night" goes on below "I have prescribed Adapalene".
    const isRest =
      above.trim().length > 55 &&
      /[\p{L}\p{M}\d,]\s*$/u.test(above) &&
      ofSentence(above) &&
      ofSentence(line) &&
      // Nor does "He must stop Ecosprin" go on with a row of the list.
      (/^\s*\p{Ll}/u.test(line) || (!isMedicineLine(line) && !isMedicineLine(above)));
    isRest ? all.at(-1)!.push(line) : all.push([line]);
  }
  return all.flatMap((part) => {
    const whole = part.map((line) => line.trim()).join(" ");
    return part.length > 1 && inProse.test(whole) && findMedicines(whole).length ? whole : part;
  });
}

const sentenceEnd =
  /(?<=[\p{L}\d)%]{2}\.)(?<!\b(?:[Tt]abs?|TAB|[Cc]aps?|CAP|[Ii]nj|INJ|[Ss]y[pr]|SYP|[Ss]usp|[Oo]int|Mrs?|Ms|Dr|Smt|Shri|Prof|No)\.)\s+(?=\p{Lu})/u;

const nextVerb =
  /,? and (?=(?:have )?(?:also )?(?:started|stopped|added|increased|reduced|replaced|changed|prescribed|advised|continued)\b)/;

/** "I have stopped Amlong. I have started Telma 40 once a day.": each sentence of a letter tells of its own medicine. */
const inSentences = (page: string) =>
  inParagraphs(page.split("\n"))
    .flatMap((line) =>
      ofSentence(line) && inProse.test(line) && findMedicines(line).length
        ? line.split(sentenceEnd).flatMap((sentence) => sentence.split(nextVerb))
        : line,
    )
    .join("\n");

const onlyName =
  /^(?:(?:tab|cap|inj|syp)\b\.? ?)?[a-z][a-z-]{2,}(?: [a-z]{1,2}\d?)?(?: \d[\d.]*(?: ?m[cg]g?)?)?$/i;

/** "Telma, Aquazide and Lasix off from today" stops each of them, as "Stop Telma, Aquazide and Lasix" does. */
const stopsFirst = (page: string) =>
  page.replace(
    /^(\W*)(\S.*?) off(?=\W*$| (?:from|for now|now|till?|until)\b)/gim,
    (all, start: string, names: string) =>
      findMedicines(names).length > 0 &&
      names
        .split(/\s*(?:[,&+/]|\band\b)\s*/i)
        .every((name) => onlyName.test(name) && (findMedicines(name).length || !isOrdinary(name)))
        ? `${start}Stop ${names}`
        : all,
  );

/** A page without what is told of former visits */
const withoutFormer = (page: string) =>
  page
    .split("\n")
    .filter((line) => !line.startsWith(FORMER))
    .join("\n");

function listedOn(sheets: readonly string[]) {
  const isPhoto = sheets.some((page) => page.includes(PHOTO));
  const read = (isOfStay(sheets.join("\n")) ? sheets : ofLastVisit(sheets)).map((page) =>
    formsInTurn(
      withLastTreatment(
        withoutDoses(
          withCondition(endsInFull(inSentences(withDaysBelow(withScale(stopsFirst(withBand(page))))))),
        ),
      ),
    ),
  );
  const pages = read.map(withoutFormer);
  const onPages = linesOf(pages.join("\n"));
  const whole = withUse(
    linesOf(inReadingOrder(pages.join(`\n${NEXT_PAGE}\n`).split("\n")).join("\n"))
      .flatMap((line) => line.replace(beforeSecondDose, ", ").split(afterFirstDose))
      .flatMap((line) => withAllergyApart(line))
      .map((line) => newest(sideFirst(line).replace(growth, "").replace(arrows, " -> "))),
  );
  // What is for the baby is no medicine of the mother: it is told, and stands in no list.
  const { others, said } = forOthers(
    whole.map(({ line }) => line),
    pages.join("\n"),
  );
  const all = whole.filter(
    ({ line }, at) =>
      !others[at] &&
      ![ofLevel, isNextDose].some((words) => words.test(line)) &&
      !tellsLevel(line) &&
      !line.startsWith(FORMER),
  );
  const written = all.map(({ line }) => line);
  const isBill = isCalledBill(pages.join("\n"));
  const { lines, open, stopped, warnings } = askedFor(
    written,
    // What a bill lists was given, too.
    isBill || isOfStay(pages.join("\n")),
    onPages,
    isBill,
  );
  // "Last visit: Tab. Amlong 5 1-0-0" beside what is taken now
  for (const line of [...whole.map(({ line }) => line), ...read.flatMap((page) => page.split("\n"))]) {
    if (!line.startsWith(FORMER)) continue;
    const former = line.slice(FORMER.length);
    warnings.push(former);
    if (/^[^:]*\b(?:stop|discontinu)/i.test(former))
      stopped.push(...former.replace(/^[^:]*: /, "").split(", "));
  }
  const once = lines.filter((line) => isOnce.test(line));
  const isFormer = formerVisits(written);
  const place = {
    isListed: true,
    isTaken: true,
    isPhoto,
    isToTick: written.some((line) => asksForTicks.test(line)),
    isDoubtful: written.slice(0, 8).some((line) => isPreparation.test(line)),
  };
  // "All for 5 days" is no note of the last one.
  const { heads, withPlace } = placesOn(written);
  const asking = lines.filter(
    (line, at) =>
      !once.includes(line) &&
      // Where "RIGHT EYE" and "LEFT EYE" head their own drops, both may have the same.
      !(heads.has(line) && !(isSide(line) && heads.size > 1)) &&
      !(
        forAll.test(inPlainWords(line)) &&
        !isOfOne(inPlainWords(line), at, lines) &&
        !lines.slice(at + 1).some(namesMedicine)
      ),
  );
  // How a medicine is taken can stand below it: "1-0-0" of an earlier visit is of no later medicine.
  const areFormer: boolean[] = [];
  for (const line of asking) {
    // "Morning:" heads what stands below it.
    const isOfAbove = goesOn(line) && !/:\s*$/.test(line);
    areFormer.push(isOfAbove ? !!areFormer.at(-1) : isFormer(line));
  }
  const now = medicinesIn(
    asking.filter((_, at) => !areFormer[at]),
    place,
  );
  // What an earlier visit asked for may go on, or not: nobody is reminded of it.
  const before = medicinesIn(
    asking.filter((_, at) => areFormer[at]),
    { ...place, isDoubtful: true },
  );
  const isNew = ({ name }: PrescribedMedicine) =>
    !now.medicines.some((one) => bareName(one.name) === bareName(name));
  const medicines = [...now.medicines, ...before.medicines.filter(isNew)];
  const unread = [...now.unread, ...before.unread];
  // "Tab. Atorva 20 0-0-1 stop" within a list asks for nothing: whoever still takes it is told.
  const ended = lines.filter(
    (line) =>
      (saysEnd.test(line) || tellsOfStop.test(line.replace(complaintStopped, " ")) || notToTake.test(line)) &&
      // "1 tab OD, don't stop suddenly" names none.
      (findMedicines(line).length > 0 ||
        (isMedicineLine(line) && !/^\W*\d+ /.test(line)) ||
        stopsUnknown(line)) &&
      !medicinesIn([line], { isListed: true }).medicines.length,
  );
  stopped.push(...ended.filter((line) => saysEnd.test(line) || isEnd.test(line)));
  warnings.push(...ended.map(inOneLine));
  const paused = onPages
    .flatMap((line) => line.split(/(?<=[\p{L}\d)]{4}\.)\s+(?=\p{Lu})/u))
    .filter(leavesOut)
    .map(inOneLine);
  const replacing = onPages.flatMap((line) =>
    replacedIn(line).map((over) => ({ over, line: inOneLine(line) })),
  );
  // What a paper lists and stops further down was taken until now, or is taken again: nobody is reminded of it.
  const withoutStopped = medicines.map((medicine) => {
    const [word = ""] = medicine.name.toLowerCase().split(" ");
    // "Warf not today", and not its name alone
    const isOfName = (line: string) =>
      line.toLowerCase().startsWith(`${word} `) &&
      // "Vymada ke saath Cardace kabhi nahi" ends no Vymada.
      // and "Metformin continued" no Metformin.
      !/\b(?:with|saa?th|continued?)\b/i.test(line) &&
      line.replace(/\W+$/, "").length > medicine.name.length &&
      !/\d/.test(line);
    const against = stopped.find(
      (line) =>
        ([isEnd, saysEnd].some((words) => words.test(line)) && isNamedIn(outsideBrackets(line), medicine)) ||
        isOfName(line),
    );
    const { name, generic_name, form, instructions } = medicine;
    // "Skip Ecosprin for 2 days", and no word of the day on which it begins again
    const pause = medicine.from
      ? undefined
      : paused.find((line) =>
          [name, generic_name ?? name].some((name) => isNamedIn(line, { ...medicine, name })),
        );
    const reason = against ?? pause ?? replacing.find(({ over }) => packetsIn(name).includes(over))?.line;
    const own = pause && lines.find((line) => line !== pause && isNamedIn(line, medicine));
    const said = own ? inOneLine(own) : (instructions ?? name);
    return reason
      ? { name, generic_name, form, instructions: [...new Set([said, reason])].join("; ") }
      : medicine;
  });
  const withHow = withoutStopped.map((medicine) => {
    const isOf = (line: string) => line.toLowerCase().includes(medicine.name.toLowerCase());
    const use = all.find((one) => one.use && isOf(one.line))?.use;
    return use && !medicine.instructions
      ? { ...medicine, instructions: capital(use.replace(/\s+/g, " ")) }
      : medicine;
  });
  const onBody = withHow.map(withPlace);
  const asked = [...unread, ...once, ...open.filter((line) => !isPhoto || !isComplaint(line))];
  const ofAllergy = allergiesOn(onPages);
  const named = [
    ...asked,
    ...ofAllergy,
    ...stopped,
    ...warnings,
    ...said,
    // "Pan" alone is no medicine, and "Pan 40 mg" is.
    ...medicines.flatMap(({ name, dosage = "", instructions = "" }) => [`${name} ${dosage}`, instructions]),
  ];
  const told = [...named, ...medicines.map(({ generic_name }) => generic_name)];
  const isTold = (line: string) =>
    told.some((said) => said?.toLowerCase().includes(/\p{L}{4,}/u.exec(line)![0].toLowerCase()));
  asked.push(...all.flatMap(({ line, use }) => (use && !isTold(line) ? line : [])));
  const isRow = (line = "") => line.startsWith(ROW);
  const rows = written.filter(
    (line, at) =>
      isRow(line) &&
      [written[at - 1], written[at + 1]].some((other = "") => isRow(other) && lines.includes(other)),
  );
  const lost = lostOn(pages, lines.map(inOneLine), rows.map(inOneLine), told.join("\n"), named.join("\n"));
  const isTelling = ({ line, isOver }: (typeof lost)[number]) =>
    isOver ||
    isNextDose.test(line) ||
    endsOne.test(line) ||
    allExcept.test(line) ||
    toldByDoctor.test(line) ||
    (isInjection.test(line) && (!hasTimes(line) || isOnDay.test(line)));
  warnings.push(...lost.filter(isTelling).map(({ line }) => line));
  asked.push(...lost.flatMap((one) => (isTelling(one) ? [] : one.line)));
  // "Stop Ecosprin 5 days before surgery" is plain, and so is "Inj. Hep B, 2nd dose 6/1".
  const isPlain = (line: string) =>
    ((tellsWhenToStop.test(line) ||
      toldByDoctor.test(line) ||
      stopsInOwnScript(line) ||
      /\b(?:sensitivity|intolerance)\W*$|\breactions? to\b/i.test(line)) &&
      findMedicines(line).length > 0) ||
    (isInjection.test(line) &&
      !line.includes("…") &&
      (((!hasTimes(line) || isOnDay.test(line)) && namesDay(line)) ||
        byOthers.test(line) ||
        elsewhere.test(line)));
  warnings.push(...new Set(asked.filter(isPlain)));
  warnings.push(
    ...onPages
      .filter((line) => leavesOut(line))
      .map(inOneLine)
      .filter((line) => !warnings.some((one) => one.includes(line))),
  );
  const isBeside = isBesideList(pages);
  const contents = onPages.flatMap((line, at, above) =>
    at && isIn(line, above[at - 1]!) ? line.replace(/[()]/g, "").replace(/\s+/g, " ").trim() : [],
  );
  // "Haemoglobin was 4.9 g/dL when she came" asks for nothing.
  const questions = [...new Set(asked)].filter(
    (line) =>
      !warnings.includes(line) &&
      // What is told of an insulin as it stands is no question.
      !(holdsInsulin(line) && medicines.some(({ instructions = "" }) => instructions.includes(line))) &&
      !isOfTest(line) &&
      !contents.includes(line) &&
      !asksForNone(line) &&
      !(ofDiary.test(line) && !namesMedicine(line)) &&
      !ofSession.test(line) &&
      !isOfPatient(line) &&
      !headsPerson(line) &&
      !isBeside(line) &&
      // "EEG, review after 3 months"
      !(
        line.split(/[,;.] /).some((part) => isReview.test(part)) &&
        !namesMedicine(line) &&
        !asksForUnknown(line)
      ),
  );
  // "DM, on Glyciphage 500" above the list that names it, too
  const known = findMedicines(withHow.map(({ name, generic_name }) => `${name} ${generic_name}`).join("\n"));
  const isAside = asidesOn(pages, known);
  // "Allergy: Tab. Metrogyl" tells more than "Tab. Metrogyl".
  const ofDoctor = warnings.filter((line) => !ofAllergy.some((one) => one !== line && one.includes(line)));
  const allergies = ofAllergy.filter((one) => !ofDoctor.some((line) => line.includes(one)));
  const unclear = questions.filter((line) => !isAside(line));
  const withBracket = withBrackets(pages);
  return {
    medicines: onBody,
    stopped,
    warnings: [...ofDoctor, ...allergies, ...said],
    unread: [...new Set(unclear.map(withBracket))],
    asides: [...questions.filter(isAside).map(withBracket), ...asBefore(onPages)],
  };
}

/** "(only with food)" below the row of an insulin is said of that one: whoever is asked or told of either sees both. */
function withBrackets(pages: readonly string[]) {
  const lines = linesOf(pages.join("\n")).map((line) => line.replace(/\s+/g, " ").trim());
  const roles = rolesOf(lines);
  const bare = (line: string) => line.replace(/[^\p{L}\p{M}\d]+/gu, "").toLowerCase();
  const isOfRow = (at: number) =>
    /^\(.*\)\W*$/.test(lines[at] ?? "") &&
    roles[at]!.how + roles[at]!.take > 0.5 &&
    firstIn(lines[at - 1] ?? "").length > 0;
  return (line: string) => {
    const at = lines.findIndex((one) => bare(one) === bare(line));
    const row = [at, at + 1].find((one) => at >= 0 && isOfRow(one));
    return row ? `${lines[row - 1]} ${lines[row]}` : line;
  };
}

/** "Medicines for 7 days" is said of all that have no length of their own. */
const forAll =
  /^\W*(?:(?:take|(?:to be )?continued?|give|all|the|these|following|above|your|at|on|disch(?:arge)?|home) )*(?:rx|℞|medicines?|medications?|tablets?|treatment|drugs|prescription|all|above|(?:to )?cont(?:inue)?|same|home)\b(?:\W|\b(?:x|for|all|duration|next|the|to be taken|advised)\b)*(\d+ (?:day|week|month)s?)(?: (?:after|before|with) (?:food|meals?))?\W*$/i;

/** "Continue for 5 days" is said of the medicine above it, and "Continue for 1 month" below the last one of all. */
const isOfOne = (line: string, at: number, all: readonly string[]) =>
  /^\W*(?:to )?(?:cont(?:inue)?|same)\b[^a-z]*(?:(?:x|for|the|next|same)\b[^a-z]*)*(?:day|week|month)/i.test(
    line,
  ) &&
  (/\bdays?\b/i.test(line) ||
    (all.slice(0, at).some(namesMedicine) && all.slice(at + 1).some((below) => isMedicineLine(below))));

/** "x 5 days" in a line of its own, below medicines of which none has another length, or is taken for good */
const alone = /^\W*((?:x|×|for)\W*)?(\d+ (?:day|week|month)s?)\W*$/i;

/** On a bill or a plan, "Exchanged for 5 days" and "Curd, 1 cup daily" look like medicines too. */
function amongOthers({ medicines, unread, asides, ...rest }: ReturnType<typeof listedOn>, text: string) {
  const isPaid = isBill(text);
  const sure = medicines.filter(
    ({ name, form, frequency, generic_name, time_slots }) =>
      // "If sore: Volini gel" below exercises was not paid for.
      (!isPaid && form && generic_name) ||
      (frequency && (form ? generic_name || time_slots?.length : generic_name && !nameLength(name))),
  );
  const toTake = linesWith(text, "take").map((line) => line.trim().replace(/\s+/g, " "));
  const open = toTake.filter((line) =>
    medicines.some((one) => !sure.includes(one) && line.toLowerCase().includes(one.name.toLowerCase())),
  );
  return sure.length
    ? { ...rest, medicines: sure, unread: [...unread, ...open], asides }
    : { ...rest, medicines: sure, unread: [], asides: [] };
}

/** Of these somebody drinks a glass, or nothing. */
const inGlasses = /\b(?:ors|electral|peg\w*|juice|ras|kwath|kadha|kashaya?m?|gargles?|mouth ?wash|enema)\b/i;

/** Of "2.5 ml" a camera can lose the point: nobody takes 25 ml from a spoon, and a small child not even 15. */
function withinSpoon(medicine: PrescribedMedicine, age = 99): PrescribedMedicine {
  const { name, form = "", dosage = "", frequency } = medicine;
  const [, amount = ""] = /^(\d+) ?ml\b/i.exec(dosage) ?? [];
  const isUsual = Number(amount) <= (age < 3 ? 10 : age < 12 ? 15 : 60) && !/^[2-9]5$/.test(amount);
  if (!frequency || isUsual || /injection|cream/.test(form) || inGlasses.test(name)) return medicine;
  const { frequency: _, time_slots: __, dosage: ___, ...rest } = medicine;
  return { ...rest, instructions: `Look at your paper: is it ${Number(amount) / 10} ml, or ${amount} ml?` };
}

/** "Never take Voveran again: stomach bleeding" */
const isGrave =
  /\b(?:never|allerg\w*|reactions?|bleed\w*|danger\w*|harm\w*|strictly|absolute\w*|asthma|kidneys?)\b/i;

/** What is to stop, with what stands of its sentence in the next lines: "Stop Tamoxifen and any herbal" above "medicines till then." */
function withRest(pages: readonly string[]) {
  const lines = pages.flatMap(linesOf).map((line) => line.replace(/\s+/g, " ").trim());
  return (warning: string) => {
    const at = lines.findIndex((line) => line.endsWith(warning));
    let whole = warning;
    // "Scan on 15 January. Stop metformin only": how much stands there tells whether the line was full.
    const { length = 0 } = lines[at] ?? "";
    for (const next of at < 0 ? [] : lines.slice(at + 1, at + 3)) {
      const isTorn =
        /^\W*(?:\d+[.)] *)?\p{Lu}/u.test(whole) &&
        length > 24 &&
        (length > 45 || next.endsWith(".")) &&
        /[^.:;!?)]$/.test(whole) &&
        /^(?!contd|cont\.|p\.?t\.?o)\p{Ll}[^:]*$/u.test(next) &&
        !begins(next) &&
        !hasTimes(next);
      if (!isTorn) break;
      whole = `${whole} ${next}`;
    }
    return whole;
  };
}

/** "2 puffs 4 hourly for 2 days, then only when needed": it does not end then. */
const asNeededThen = /\bthen\b.*\b(?:needed|required|sos|prn)\b/i;

/** Without the points and numbers of a list, "3. Stop: • Amlong 5, • Voveran", and a stop that its row has told */
const withoutPoints = (line: string) =>
  line
    .replace(/^\W*\d{1,2}[.)] (?=\D)/, "")
    .replace(/(^|[:,;] )[^\p{L}\p{M}\d(]+/gu, "$1")
    .replace(
      /(?<=\b(?:stop(?:ped)?|(?:on )?hold|withheld|discontinued?|withdrawn|omit(?:ted)?)\b.*) - STOP$/i,
      "",
    );

/** "Nil" below "Allergies", "No known drug allergy" */
const isNoAllergy =
  /^\W*(?:(?:drug )?allerg\w*\W+)?(?:nil|none|no|not known|no known)(?: (?:known|(?:drug )?allerg\w*))*\W*$/i;

function readPrescribed(pages: readonly string[]) {
  const text = pages.join("\n");
  const { age } = readPerson(text);
  const listed = listedOn(pages);
  const { medicines, unread, asides, stopped, warnings } =
    isBill(text) || isPlan(text) ? amongOthers(listed, text) : listed;
  const [said, ...others] = pages
    .flatMap(linesOf)
    .flatMap((line, at, all) =>
      isOfOne(inPlainWords(line), at, all) ? [] : (forAll.exec(inPlainWords(line))?.[1] ?? []),
    );
  const [below, ...more] = pages.flatMap(linesOf).flatMap((line, at, all) => {
    const [, sign, length = ""] = alone.exec(inPlainWords(line)) ?? [];
    // "5 days" below "Review after" is said of no medicine, and nor is "Next visit 6 weeks".
    return length && !isReview.test(line) && (sign || isMedicineLine(all[at - 1] ?? ""))
      ? length.toLowerCase()
      : [];
  });
  const isForGood = ({ name }: PrescribedMedicine) =>
    findMedicines(name).some((one) => isOne(one, ["forGood"]));
  // "For 5 days" below "Telma 40 OD" is said of those above it.
  const last = medicines.at(-1);
  const isBelowOther = !!below && last?.duration === below && isForGood(last);
  const isOfAll =
    !more.length &&
    medicines.every(
      (medicine) =>
        (!medicine.duration || medicine.duration === below) &&
        ((isBelowOther && isForGood(medicine)) ||
          findMedicines(medicine.name).every((one) => isOne(one, ["shortCourse", "shortIfSaid", "vitamin"]))),
    );
  const length = said ? !others.length && said : isOfAll && below;
  const isShort = (medicine: PrescribedMedicine) => medicine.time_slots?.length && !medicine.duration;
  return {
    medicines: medicines
      .map((medicine) =>
        isOfAll && isBelowOther && isForGood(medicine)
          ? { ...medicine, duration: undefined }
          : length && isShort(medicine)
            ? { ...medicine, duration: length.toLowerCase().replace(/^(1 .*)s$/, "$1") }
            : medicine,
      )
      .map((medicine) => withinSpoon(medicine, age))
      .map((medicine) =>
        medicine.frequency === "as_needed" && asNeededThen.test(medicine.instructions ?? "")
          ? { ...medicine, duration: undefined }
          : medicine,
      )
      // "Kindly see Mr. Das, on Acitrom 2 mg daily. Please admit": what goes on is for the hospital to say.
      .map((medicine) =>
        linesOf(text).some((line) => asksToAdmit.test(line) && sendsOn(line) === "now")
          ? withoutTimes(
              medicine,
              medicine.instructions ??
                linesOf(text).find((line) => line.includes(medicine.name.split(" ")[0]!)),
            )
          : medicine,
      ),
    unread: length
      ? unread.filter((line) => ![forAll, alone].some((words) => words.test(inPlainWords(line))))
      : unread,
    /** What it says besides, and may be an advice */
    asides,
    /** Lines that tell what to stop or avoid. */
    stopped: stopped.filter((line) => !isNoAllergy.test(line)),
    /** The same in words for whoever reads them, the gravest first, and last the rows of its list that are over. */
    warnings: [...new Set(warnings.map(withRest(pages)).map(withoutPoints))].toSorted(
      (one, other) =>
        Number(isGrave.test(other)) - Number(isGrave.test(one)) ||
        Number(begins(one)) - Number(begins(other)),
    ),
  };
}

const latest = createCache<ReturnType<typeof readPrescribed>>(2);

/**
 * The medicines that a paper asks for, with the times to take them, and the lines that may ask for others. Whoever scans a
 * prescription asks for them, and then for all that it says.
 */
export const prescribedOn = (pages: readonly string[]) =>
  latest(pages.join(NEXT_PAGE), () => readPrescribed(pages));

/** The name of whoever a paper is about. */
export const patientOn = (pages: readonly string[]) => patientNamed(linesOf(withinReason(pages.join("\n"))));

/** "--- OPINION ---------" is a heading like any other. */
const ruled = /^([^\S\n]*)([-=*_~]{2,})(?=[^\S\n]*\p{Lu})([^\n]{2,60}?)([-=*_~]{2,})(?=[^\S\n]*$)/gmu;
const withoutRules = (page: string) =>
  page
    .replace(
      ruled,
      (_, indent: string, left: string, heading: string, right: string) =>
        indent + " ".repeat(left.length) + heading + " ".repeat(right.length),
    )
    // So is "[TESTS]", and "[TESTS]   LFT on Monday" has its content behind it.
    .replace(/^(\s*)\[(\p{Lu}[\p{Lu} &/-]{2,30})\](?=[^\S\n]+[^\s\d]\S*(?: \S+)*[^\S\n]*$)/gmu, "$1 $2:")
    .replace(/^(\s*)\[(\p{Lu}[\p{Lu} &/-]{2,30})\](?=\s|$)/gmu, "$1 $2 ");

/** The pages without what a camera makes of their letters. */
const asWritten = (sheets: readonly string[]) =>
  withLetters(withinReason(sheets.join(`\n${NEXT_PAGE}\n`)))
    .split(`\n${NEXT_PAGE}\n`)
    .map(withoutRules)
    .map(withBand)
    .map(withCondition)
    .map(withoutLegend)
    .map(formsInTurn)
    .map((page) => inFigures(page.replace(brokenBone, "Fracture").replace(/\bblood gp\b/gi, "Blood grp")));

/** The pages without figures that are no results. */
const withoutOthers = (pages: readonly string[]) =>
  withoutBilled(pages)
    .map(withColumns)
    .map(withoutTelephones)
    .map(withoutEffort)
    .map(withGoals)
    .map(withNamedSamples);

/** What the values of a laboratory's report mean, read as the whole paper is. */
export const valuesOn = (paper: string, person?: Partial<Person>) =>
  aboutValues(withoutOthers(asWritten([paper])).join("\n"), person);

/** "02/01/2027   Foot black, go to casualty" in a log of many days is told today, if it is the last of them. */
const withoutOwnDay = (page: string, day?: string) =>
  page.replace(
    /^(?:\W*(?:remarks?|notes?)\W)?\W*\d{1,2}[-/. ]\w{1,9}[-/. ]\d{2,4}(?=\W+\p{L}{2})/gimu,
    (date) => (day && datesIn(date)[0] === day ? " ".repeat(date.length) : date),
  );

/**
 * What a paper says, from the text of its pages. `person` is what is known of whoever it is about: normal values depend
 * on age and sex.
 */
export function readMedicalPaper(sheets: readonly string[], now: number, person: Partial<Person>): ReadPaper {
  const original = asWritten(sheets);
  const whole = isOfStay(original.join("\n"))
    ? original
    : ofLastVisit(original).map(withoutFormer).map(asOfLastVisit);
  const pages = withoutOthers(whole);
  const card = pages.join("\n");
  // PCV is a vaccine there, and Hepatitis B nobody's illness.
  const text = pages.map(withoutDoses).join("\n");
  const lines = linesOf(text);
  const { medicines, unread, asides, ...prescribed } = prescribedOn(sheets);
  const today = dayInIndia(now);
  const { dangers, advice, tests } = adviceOn(
    whole.map(withoutDoses).map(withoutSmallPrint).join("\n"),
    today,
    // Whom to call is told with the warnings, too.
    [
      ...prescribed.warnings,
      ...medicines.flatMap(({ instructions = "" }) => (callsForHelp(instructions) ? [] : instructions)),
    ],
    [...unread, ...asides],
  );
  const due = whole.flatMap((page) => dosesDue(page, today));
  const warnings = [...prescribed.warnings, ...due, ...dangers];
  // What was a gap between two cells is none in a sentence.
  const ofPatient = withoutSmallPrint(withoutExplained(text));
  const prose = ofPatient.replaceAll(PHOTO, "").replaceAll(MISSED, "").replace(/ +/g, " ");
  const sections = sectionsOf(lines.map((line) => line.replace(/ {4,}/g, "   ")));
  // "REFERRAL LETTER" of a ward tells why somebody is sent on.
  const isStay =
    isOfStay(text) &&
    !/^\W*(?:(?:urgent|emergency|patient) )?referr?al (?:letter|slip|form)\W*$/im.test(
      lines.slice(0, 6).join("\n"),
    );
  // A card that is filled in for years has no day of its own.
  const isVaccineCard =
    isOfVaccines(card) ||
    (due.length > 0 &&
      !medicines.length &&
      /\b(?:card|record|certificate)\b/i.test(lines.slice(0, 2).join("\n")));
  const known = headOf(
    linesOf(
      whole.map((page) => (isVaccineCard ? withoutDoses(page) : withoutDue(page, today))).join("\n"),
    ).filter((line) => !(isVaccineCard && (isOfDose(line) || /अगल|पुढील|जन्म|\bjanm\b/i.test(line)))),
    today,
  );
  const head = { ...known, day: (isStay && dischargedOn(text, today)) || known.day };
  const isOfMany = isStay || !!diaryIn(text);
  const latest = isOfMany ? text : withLastVisit(text);
  const results = withResults(isOfMany ? withLastColumn(text) : withNewest(latest))
    .split("\n")
    .map((line) => (ofScale.test(line) ? "" : line))
    .join("\n");
  // Its results are read without its head.
  const { sex = person.sex, pregnant = person.pregnant } = readPerson(text);
  // What stands on a card beside its doses is at most as old as the last of them.
  const lastDose = isVaccineCard
    ? datesIn(card)
        .filter((date) => date <= today)
        .sort()
        .at(-1)
    : undefined;
  const ownDay = lastDose ?? head.day;
  const notes = {
    page: withoutReason(withoutOwnDay(ofPatient, ownDay)),
    results,
    text: withoutReason(withoutOwnDay(prose, ownDay)),
    person: { ...person, sex, pregnant },
    sections,
    head: { ...head, day: ownDay },
    medicines,
    unread,
    asides,
    warnings,
    advice,
    tests,
    today: new Date(now),
  };
  // For a newborn no value is judged, but its report is one: without their age, the lines tell.
  const isNewborn = (head.age ?? fourWeeks) < fourWeeks;
  // "Protein 70 g" on a plan for meals makes no laboratory's report.
  const measuredOnly = withoutLines(text, "office", "note", "past", "take", "how", "stop", "tests", "advice");
  // A scope finds that germ, too.
  const valuesIn = (parts: readonly string[]) =>
    parts.flatMap((part) => readLabValues(part)).filter(({ id }) => id !== "pylori").length;
  // "Date   Bilirubin" heads the lines below it.
  const values = (isNewborn && valuesIn(linesOf(measuredOnly))) || valuesIn([measuredOnly]);
  const count = (role: Role) => rolesOn(text).filter((chances) => isSurely(chances, role)).length;
  const toTake = count("take");
  const recent = isRecent({ day: head.day, uploadDate: notes.today.toISOString() }, now);

  // What has only a name can be anybody's, or a bone's.
  const isSure = medicines.some((one) => one.frequency || one.form || one.generic_name);
  // What is to be scanned was not yet.
  const scanned = withoutLines(prose, "tests", "advice", "story", "past", "note").replace(
    /^\W*(?:plan|adv(?:ice|ised)?|to do)\s*[:–-].*$/gim,
    "",
  );
  const scan = scanIn(scanned);
  const signs =
    scanWordsIn(prose) +
    (scan ? 2 : 0) +
    (sections.impression.length ? 1 : 0) +
    (isHeadedAsScan(scanned) ? 1 : 0);
  // The dye of a scan is a medicine too, and its "LVEF 55%" a value.
  const isTrace =
    /\bqrs\w*\b[\s\S]{0,300}\bqtc?\b/i.test(prose) && !medicines.some(({ frequency }) => frequency);
  // "MRI spine" among a doctor's notes is asked for.
  // Whoever puts a bone into plaster has seen to it, and "CST" goes on with what a doctor gave.
  const isInPlaster =
    /\b(?:p\.?o\.?p|plaster|slab|cast (?:applied|given|done)|(?:knee|elbow|arm|leg) cast)\b/i.test(prose) &&
    !scanIn(prose);
  const isCard =
    isInPlaster ||
    /\bopd (?:card|slip|ticket|book)\b|^\W*(?:cst|ct all|continue (?:same|all)\b.*)\W*$/im.test(prose);
  const isVisit =
    isCard || /\bo\/e\b|\bon examination\b|\bchief complaint|\bconsultation notes?\b/i.test(prose);
  const seen = count("find");
  // Its lines tell, also where nobody knows its name.
  const isSeen = seen > 3 && seen > toTake + count("past") + count("story") + 2 * values && !isVisit;
  const isScan =
    isTrace ||
    isSeen ||
    (signs > (isSure ? 5 : 2) &&
      values < (scan ? 4 : 1) &&
      !sections.medicines.length &&
      !isVisit &&
      toTake <= seen);

  const worded = inWords(prose);
  // "This is to certify that ... Blood culture grew S. Typhi"
  const isCertified = /\bcertif(?:y|ied) that\b/i.test(prose);
  const diagnosis = diagnosesOn(text, true);
  // "Acute" alone says little of a paper that is not known to be a report.
  const isUrgent =
    !isAnswer(prose) &&
    findingsIn(prose).some(
      (finding) =>
        (!finding.isVague || urgentLetter.test(prose)) &&
        cannotWait(finding) &&
        !(isInPlaster && finding.name === "A broken bone"),
    );
  // A letter that names its diagnosis is like any other note, unless it tells of something urgent.
  const isNote =
    worded === LETTER && (medicines.length > 0 || (!isUrgent && (diagnosis.length > 0 || isPressing(notes))));
  // "He has heart failure with an LVEF of 35 %" in a letter is no scan.
  const isLetter = worded === LETTER && !isHeadedAsScan(prose) && !sections.impression.length;
  // Reports have the number of their bill, and what was paid, too.
  const isFound =
    isUrgent || !!worded || isSentOn(notes) || rolesOn(text).some((line) => line && line.find > 0.8);
  const isOfMoney =
    (/^.{0,30}\bestimate (?:of|for) .{0,40}\b(?:costs?|charges|expenses)\b/im.test(text) ||
      isBill(whole.join("\n")) ||
      (isReceipt(whole.join("\n")) && !isFound)) &&
    !sections.impression.length &&
    signs < 5;
  // It names the scan or the operation for which somebody has to come.
  const isSlip =
    (/\bappointment\b|\byour (?:\w+ ){0,2}(?:scan|test|x-?ray|mri|ultrasound|\w+scopy) (?:is )?on\b/i.test(
      lines.slice(0, 8).join(" "),
    ) ||
      (!diagnosis.length &&
        lines.some((line) => booksAfter(today, line)) &&
        rolesOn(text).every((line) => !line || line.ill + line.story + line.find < 0.5))) &&
    !(["impression", "diagnosis", "complaints"] as const).some((part) => sections[part].length) &&
    signs < 5 &&
    !medicines.length &&
    // "Dialysis   05 Jan 2027 (Tue)   7:00 AM   Unit 2" is the next visit.
    unread.every((line) => isToCome(line, today)) &&
    !values;

  /** On a laboratory's report, minerals and vitamins are no medicines, and a head of its table may look like one. */
  const measured = text.split(isMeasured).length - 1;
  /** "Lithium   2.3 mmol/L" tells how much of it is in the blood. */
  const areTests = medicines.every(
    (one) =>
      isTest(one) ||
      (!one.frequency &&
        lines.some((line) => isMeasured.test(line) && line.toLowerCase().includes(one.name.toLowerCase()))),
  );
  // On a photo, "Vitamin B12" can look like a medicine without its times.
  const isNoted =
    / {3}diagnosis ?:|^diagnosis/im.test(text) ||
    sections.diagnosis.length > 0 ||
    !areTests ||
    unread.length + asides.length > values ||
    unread.some((line) => /^\W*(?:at |for )?home\s*[:–-]/i.test(line));
  /** A laboratory's slip can name what somebody takes, and a clinic's prescription what its laboratory found. */
  const taken = medicines.filter(({ name, frequency }) =>
    lines.some(
      (line) =>
        (isMedicineLine(line) ||
          (frequency &&
            (line.length < 70 || /\b(?:tab|cap|inj|syp|syr)\b/i.test(line)) &&
            !isExplained.test(line))) &&
        line.toLowerCase().includes(name.toLowerCase()),
    ),
  );
  /** "BP above the goal: Tab. Losar 50 1-0-1" on a health check */
  const advised = unread.filter(
    (line) => /\b(?:tab|cap|inj|sy[pr])\b/i.test(line) && findMedicines(line).length > 0 && hasTimes(line),
  );
  // "Hb 9.1" within what a doctor tells of somebody
  const linesOfValues = rolesOn(text).filter((line) => line && line.value > 0.5).length;
  const isStory =
    !diaryIn(text) &&
    rolesOn(text).filter((line) => line && line.story + line.ill + line.find + line.advice + line.tests > 0.5)
      .length >
      Math.max(values, linesOfValues) + 1;
  const isSlipOfLab =
    (laboratory.test(text) || headOfLab.test(lines.slice(0, 3).join(" "))) &&
    (values > 1 || !sections.diagnosis.length);
  const aboutResults = (): RecordAnalysis => {
    const report = aboutLabReport(
      latest,
      { ...person, age: head.age ?? person.age },
      recent,
      sentSoon(notes),
    );
    // A pressure or oxygen that cannot wait stands on slips too.
    const { headline, isUrgent, advice, vitals } = aboutMeasured(notes, "");
    const pressure = advice.filter((line) => /^Blood pressure: /.test(line));
    // What a doctor found is told, too, where a health check is mostly values.
    const found = diagnosis.filter((name) => !report.summary?.includes(name) && !heads.test(name));
    if (found.length) {
      report.diagnosis = found;
      report.summary = `${report.summary} It also names: ${found.slice(0, 3).join("; ")}.`;
    }
    if (advised.length)
      report.summary = `${report.summary} We could not read: ${advised.join("; ").replace(/\.$/, "")}. Look at your paper.`;
    // Many a health check measures it beside its values.
    if (!headline && pressure.length) {
      report.summary = `${/^[^:]+: [^:]+/.exec(pressure[0]!)![0]}. ${report.summary?.replace(/All are/, "All others are")}`;
      report.recommendations = [...pressure, ...(report.recommendations ?? [])];
    }
    return {
      ...report,
      ...(vitals.blood_pressure && { extractedData: { blood_pressure: vitals.blood_pressure } }),
      ...(headline && {
        summary: `${headline} ${besideNow(report.summary?.replace(/All are/, "All others are") ?? "")}`,
        isUrgent: isUrgent ?? report.isUrgent,
        extractedData: vitals,
      }),
      medications: taken.map(asPrescribed),
      recommendedLabTests: askedIn(sections.advice).map(asRequested),
      // "PSA is raised: see a urologist within 2 weeks"
      keyFindings: [...(report.keyFindings ?? []), ...notes.advice.filter(speaksOfTest)],
      recommendations: [
        ...(headline ? advice : []),
        ...(report.recommendations ?? []),
        ...notes.advice.filter((line) => !speaksOfTest(line)),
      ],
    };
  };
  // "USG after 2 weeks" is none yet.
  // "Is an MRI needed?" asks for none, either.
  const isScanned =
    !toTake &&
    scanned.split("\n").some((line) => scanIn(line) && !isPlanned.test(line) && !/\?\s*$/.test(line));
  // "His potassium was 7.3 this morning."
  const isTold = values < 3 && !isNewborn && measuredIn(results, sections, person).length > values;
  // "Infertility treatment" below "Not covered" ails nobody.
  const isOfCover = () => {
    const { exclusions = [], waitingPeriods = [] } = readPolicy(text);
    return diagnosis.every((name) => [...exclusions, ...waitingPeriods].some((line) => line.includes(name)));
  };
  // A policy speaks of stays in hospital, vaccines and bills too.
  const isPolicy =
    /insurance|policy|\bbima\b/i.test(text) &&
    !medicines.length &&
    !values &&
    looksLikePolicy(text) &&
    (!diagnosis.length || isOfCover());
  // An insurer that asks for papers names the stay, and the summary that it wants. Hospitals have "cashless" in their heads.
  const top = lines.slice(0, 8).join("\n");
  const isOfClaim =
    /\b(?:claim (?:no|number|id|ref\w*)|t\.?p\.?a|insurance|assurance|cashless|pre-?auth\w*)\b/i.test(top) &&
    !/^\W*discharge (?:summary|card)\b/im.test(top) &&
    /\b(?:claims?|query|queries|pre-?auth\w*|reimburse\w*|cashless (?:request|approval))\b/i.test(text) &&
    /\b(?:we (?:need|require)|(?:please|kindly) (?:send|submit|provide|upload|share|furnish))\b/i.test(
      text,
    ) &&
    !medicines.length &&
    !values &&
    !toTake;
  const kept =
    isPolicy || isOfClaim
      ? "Insurance Paper"
      : isVaccineCard
        ? "Vaccination Certificate"
        : (OTHERS.find(([words]) => words.test(text))?.[1] ??
          (due.length && !values ? "Vaccination Certificate" : undefined));
  // On the slip of a clinic stand the number of its receipt, and "refer now".
  const isOther =
    (kept === "Bill" && !isOfMoney && isSentOn(notes)) || (kept === GLASSES && isPressing(notes));
  const other = isOther ? undefined : kept;
  // A list of blood pressures alone is none.
  const written = text.replace(/\b(?:bp|pulse|pr|hr|spo2|temp|wt|weight)\b/gi, "").split("\n");
  const isMedical = rolesOn(text).some(
    (line, at) => line && line.ill + line.story + line.find > 0.5 && /\p{L}{2}/u.test(written[at] ?? ""),
  );
  const toDoctor = other === GLASSES ? advice.filter((line) => isRemark.test(line)) : [];
  const heard = heardOn(text);
  const isHarmless =
    heard.sounds === "harmless" && !warnings.length && !unread.length && !findingsIn(prose).length;
  const carer = isHarmless ? CARERS.find(([words]) => words.test(text))?.[1] : undefined;
  // What went wrong after a dose matters for each that comes.
  const remarks = isVaccineCard
    ? remarksOn(text).filter((line) => !warnings.some((one) => one.includes(line)))
    : [];
  const aboutOther = (): RecordAnalysis =>
    other
      ? {
          documentTypeName: other,
          // "REFER to eye doctor for a glaucoma check" on a card for glasses
          summary: [
            `This ${other.toLowerCase()} is kept as it is.`,
            toDoctor.length || remarks.length
              ? `It says: ${[...toDoctor, ...remarks].join("; ")}`
              : medicines.length
                ? `It names: ${medicines.map(({ name }) => name).join(", ")}.`
                : "We found no results, medicines or diagnoses in it.",
          ].join(" "),
          medications: medicines.map(asPrescribed),
          // What was given is no advice.
          recommendations: isVaccineCard
            ? advice.filter(
                (line) =>
                  !remarks.includes(line) &&
                  !/[✓✔√]/.test(line) &&
                  (!isOfDose(line) || /\b(?:due|next)\b/i.test(line)),
              )
            : other === GLASSES
              ? advice.filter((line) => !toDoctor.includes(line))
              : undefined,
        }
      : carer
        ? {
            documentTypeName: carer,
            summary: `This ${carer.toLowerCase()} is kept as it is. We found no results, medicines or diagnoses in it.`,
            recommendations: [...advice],
          }
        : {
            isUnread: true,
            documentTypeName: "Other",
            // What a doctor wrote lately can be urgent.
            summary:
              recent && isMedical && heard.sounds !== "harmless"
                ? NOT_UNDERSTOOD.replace(/\.$/, " today.")
                : recent && inDays.test(text)
                  ? NOT_UNDERSTOOD.replace(/\.$/, " this week.")
                  : NOT_UNDERSTOOD,
          };
  // A receipt in Hindi has prices behind its tests, and may have results, too.
  const hasResults =
    /परिणाम|रिज़?ल्ट/.test(text) ||
    linesOf(inEnglish(text)).some(
      (line) => nameLength(line) > 0 && (isMeasured.test(line) || /\d\.\d(?!0)/.test(line)),
    );
  const isOfDeath = /\bdeath (?:summary|certificate|report|note)\b/i.test(lines.slice(0, 8).join("\n"));
  // Whoever writes of an emergency heads nothing, and names laboratories, scans and wards too.
  const isAlarm =
    !isOfDeath &&
    !(isOfMoney || isVaccineCard || isCertificate.test(text)) &&
    !(isStay && (dischargedOn(text, today) || /\b(?:discharge|chh?utti ka)/i.test(text))) &&
    soundsGrave(notes);
  // "2D ECHO REPORT" tells more of what was found than the notes of a doctor do.
  const isReport =
    isScan &&
    !medicines.length &&
    scanned
      .split(/^\W*(?:imp|conclusion|opinion)/im)[0]!
      .split("\n", 8)
      .some((line) => line.length < 45 && !line.includes(":") && !!scanIn(line));
  const hasPressure = !!aboutMeasured(notes, "").vitals.blood_pressure;
  const kinds: [DocumentType, boolean, () => RecordAnalysis][] = [
    medicines.length
      ? ["prescription", isAlarm && !isReport, () => aboutNotes("Prescription", notes)]
      : ["consultation_notes", isAlarm && !isReport, () => aboutNotes("Doctor's Notes", notes)],
    [
      "other",
      isOfMoney && !medicines.length && (!values || (/रसीद/.test(text) && !hasResults)),
      () => ({
        documentTypeName: "Bill",
        summary: "This bill is kept as it is. What it lists counts as no medicine and no result.",
      }),
    ],
    [
      "other",
      isPlan(text) && !medicines.length && !measured && !diagnosis.length && !isSentOn(notes),
      () => ({
        documentTypeName: "Plan",
        summary: "This plan for food or exercise is kept as it is. What it lists counts as no medicine.",
      }),
    ],
    [
      "other",
      isOfDeath,
      () => ({ documentTypeName: "Death Summary", summary: "This paper is kept as it is." }),
    ],
    // "Fit after the vaccine, take to hospital", "MUAC 10.8 cm"
    [
      "consultation_notes",
      isVaccineCard && isPressing(notes),
      () => aboutNotes("Vaccination Certificate", notes),
    ],
    ["other", isPolicy || isOfClaim || isVaccineCard, aboutOther],
    ["discharge_summary", isStay && !isSeen, () => aboutNotes("Discharge Summary", notes)],
    // Who gives drops has seen to it.
    [
      "consultation_notes",
      isOfEyes(text) && !medicines.length && worded !== LETTER,
      () => {
        const beside = besideEyes(text);
        const others = {
          page: beside(notes.page),
          results: beside(notes.results),
          text: beside(notes.text),
        };
        return withEyes(aboutNotes(EYES, { ...notes, ...others }), text, recent);
      },
    ],
    [
      "other",
      isSlip && !isPressing(notes),
      () => {
        const coming = lines
          .flatMap((line) => line.replace(/\s+/g, " ").split(sentenceEnd))
          .filter((line) => isToCome(line, today))
          .map(withRest(pages))
          .filter((line) => !warnings.some((one) => line.includes(one)));
        return {
          documentTypeName: "Appointment",
          summary: ["This appointment is kept as it is.", coming.length && `It says: ${coming.join("; ")}.`]
            .filter(Boolean)
            .join(" ")
            .replace(/\.{2}$/, "."),
          recommendations: advice.filter((line) => !coming.includes(line)),
        };
      },
    ],
    [
      worded === LETTER ? "consultation_notes" : "lab_report",
      !!worded &&
        (worded === LETTER ? !isOfWork.test(prose) : !isCertified) &&
        // "Biopsy: fibroadenoma. Tab. Augmentin BD" was written by whoever treats it.
        !(
          worded !== LETTER &&
          medicines.some(({ frequency }) => frequency) &&
          (/^(?:Biopsy|Cell)/.test(worded) || !findingsIn(prose, worded).length)
        ) &&
        // A letter tells some values in its sentences.
        (values < (worded === LETTER ? 5 : 2) ||
          /^(?:Biopsy|Cell|Spinal)/.test(worded) ||
          (worded.endsWith("Culture") && isHeadedAsCulture(prose))) &&
        // "Drug   MIC" heads what stops a germ.
        (!sections.medicines.length || worded.endsWith("Culture")) &&
        !isNote,
      () => aboutWords(notes, recent, worded),
    ],
    // "USG: free fluid. Admit now" is told by a doctor who has seen it.
    [
      isLetter ? "consultation_notes" : "imaging_report",
      isScan &&
        !isOfMoney &&
        !(isNote && isAnswer(prose)) &&
        (isUrgent || isReport || !(isSentOn(notes) || (isNote && isPressing(notes)))),
      () => aboutWords(notes, recent, isLetter ? LETTER : undefined, isAlarm),
    ],
    [
      "lab_report",
      isExample(text) ||
        (values > 3 * Math.max(taken.length, toTake) &&
          (isSlipOfLab || (values > 1 && areTests && !isNoted && !isSentOn(notes)))) ||
        (measured > 2 && !isTold && !isNoted && !medicines.some(({ frequency }) => frequency)),
      aboutResults,
    ],
    // A certificate can tell of a treatment, too.
    [
      "prescription",
      medicines.length > 0 || (toTake > 0 && !isCertified),
      () => aboutNotes("Prescription", notes),
    ],
    [
      "lab_report",
      values > 0 &&
        !isNoted &&
        !isNote &&
        !isTold &&
        (isSlipOfLab ||
          isNewborn ||
          !(
            (values < 2 && hasPressure && !diaryIn(text)) ||
            isStory ||
            diagnosis.length ||
            isSentOn(notes) ||
            waitsDays(notes).includes(TUBERCULOSIS)
          )),
      aboutResults,
    ],
    [
      "consultation_notes",
      (isCertificate.test(text) || (worded === LETTER && isOfWork.test(prose))) &&
        !medicines.length &&
        !/\bpremium\b/i.test(text),
      () => {
        const about = aboutNotes("Medical Certificate", notes);
        const time = timeIn(prose);
        return time ? { ...about, summary: `${about.summary} It says: ${time}.` } : about;
      },
    ],
    [
      "consultation_notes",
      isNote ||
        isCard ||
        values > 0 ||
        (["diagnosis", "complaints", "advice", "tests"] as const).some((part) => sections[part].length) ||
        isTold ||
        (isPlan(text) && diagnosis.length > 0) ||
        // "Take him to a hospital now for a CT"
        (!other && (isUrgent ? !isScanned && isSentOn(notes) : isPressing(notes))) ||
        findingsIn(diagnosis.join("\n"), LETTER).some(({ isForHospital }) => isForHospital),
      () => aboutNotes("Doctor's Notes", notes),
    ],
    [
      "consultation_notes",
      !other && isOfPressures(text),
      () => {
        const about = aboutNotes("Blood Pressure Diary", notes);
        const isHigh = about.keyFindings?.some((line) => line.startsWith("Blood pressure: high"));
        const newest = `Newest: ${about.extractedData?.blood_pressure}${isHigh ? ", which is high. Show it to a doctor" : ""}.`;
        return { ...about, summary: `${about.summary} ${newest}` };
      },
    ],
    // The visits of a card with hardly more than a pressure
    [
      "consultation_notes",
      !other && !values && !isOfMoney && hasPressure,
      () => aboutNotes("Doctor's Notes", notes),
    ],
    // In a doctor's own words, without any heading.
    [
      "consultation_notes",
      !other &&
        heard.sounds === "harmless" &&
        heard.told.length > 0 &&
        !!head.doctor.name &&
        !findingsIn(heard.today).some(cannotWait),
      () => aboutNotes("Doctor's Notes", notes),
    ],
    // So is a letter from one who treats somebody to another.
    [
      "consultation_notes",
      !other &&
        isStory &&
        !isUrgent &&
        !!head.doctor.name &&
        /^\W*(?:yours )?(?:sincerely|faithfully|truly)\b|^\W*(?:kind )?att(?:n|ention)\b|^\W*(?:with )?(?:kind |warm )?regards\b/im.test(
          text,
        ),
      () => aboutNotes("Doctor's Letter", notes),
    ],
    // Whatever it is: nobody keeps an alarm without a word.
    ["imaging_report", !isOfMoney && (isScanned || (!other && isUrgent)), () => aboutWords(notes, recent)],
    [
      "lab_report",
      !other && (concludedIn(text).length > 0 || (linesOfValues > 0 && !isStory && !isNoted)),
      aboutResults,
    ],
  ];
  const isOfAllergy = /\ballerg(?:y|ic|ies)\b|\balert card\b/i.test(top) && warnings.length > 0;
  const rest = (): (typeof kinds)[number] =>
    !other && (isPressing(notes) || isOfAllergy)
      ? ["consultation_notes", true, () => aboutNotes(isOfAllergy ? "Allergy Card" : "Doctor's Notes", notes)]
      : ["other", true, aboutOther];
  const [kind, , about] = kinds.find(([, fits]) => fits) ?? rest();
  const found = about();
  // "Her potassium was 6.4 yesterday" in a letter is in no table, and a danger all the same.
  const isUntold = !!found.isUnread && !isNewborn && !isOfMoney && aboutMeasured(notes).headline !== "";
  const documentType = isUntold ? "consultation_notes" : kind;

  const { name, age, gender, doctor, day } = head;
  const read: RecordAnalysis = {
    documentCategory: CATEGORIES[documentType],
    doctorInfo: doctor,
    patientInfo: { name, age: age === undefined ? undefined : ageText(age), gender },
    ...(isUntold ? aboutNotes("Doctor's Notes", notes) : found),
  };
  // "Do not take" alone, above "painkillers.", would say something else.
  read.recommendations = read.recommendations
    ?.map(withRest(pages))
    .filter((line, at, all) => !all[at - 1]?.endsWith(` ${line}`));
  const isCounted = documentType === "lab_report" && read.summary?.includes("We read ");
  const own = isCounted ? ownResults(text) : results;
  const untold = isCounted ? untoldIn(own) : [];
  const isIn = (line: string) =>
    read.testResults?.some(({ value }) => /[a-z]{3}/i.test(`${value}`) && line.includes(`${value}`));
  const striking = untold.flatMap(({ line, isStriking }) => (isStriking && !isIn(line) ? line : []));
  const unknown = [
    // "Others: reactive changes" of a smear is no test.
    ...(isTissue.test(read.documentTypeName ?? "") ? [] : unknownIn(own)),
    ...(isCounted ? [] : besideKnownIn(own, isStay)),
    ...(isCounted ? [...seenIn(own), ...remarksIn(withoutLines(ofPatient, "office", "note"))] : []),
    ...striking,
  ].filter(
    (line, at, all) =>
      all.indexOf(line) === at &&
      // "Refer to the centre within 3 days" stands among what to do.
      !warnings.some((one) => line.includes(one)) &&
      !read.summary?.includes(line.replace(/^[^:]{2,15}: (?=.{20})/, "")),
  );
  // On a photo, a lost point makes a creatinine of 1.2 dangerous.
  const doubted = text.includes(PHOTO) ? (read.flaggedValues ?? []) : [];
  const asked = doubted.flatMap(({ name, value, status, interpretation = "" }) => {
    const [question] = /(?<=D)oes your paper say [^?]+\?/.exec(interpretation) ?? [];
    return question && status === "critical" ? `${name} ${value}: d${question}` : [];
  });
  const isAll = !untold.length && !unknown.length && sheets.every(Boolean);
  const said = [
    isAll
      ? read.summary
      : read.summary?.replace(/\bAll (?=others are)/, "The ").replace(/\bAll are/, "These are"),
    unknown.length
      ? `It also says: ${unknown.slice(0, 3).join("; ").replace(/\.$/, "")}. Ask your doctor what that means.`
      : "",
    ...asked,
    unreadOn(sheets),
  ];
  read.summary = [said.filter(Boolean).join(" "), toldToStop(warnings, day, now)]
    .filter(Boolean)
    .join("\n\n");
  read.allergies = [...new Set([...allergensOn(linesOf(text)), ...allergensAmong(read.testResults)])];
  const data = { date: dayText(day), ...read.extractedData };
  const told = Object.entries({ ...read, extractedData: data }).filter(([, value]) => !nothing(value));
  return {
    documentType,
    day,
    isCalledChild: isCalledChild(text) || undefined,
    aiAnalysis: Object.fromEntries(told) as RecordAnalysis,
  };
}

/** "Clinical: S. PSA 12.4", "creatinine 13.9, potassium 7.1" */
const ofMarker =
  /\b(?:hb|ha?emoglobin|hb ?a1c|inr|psa|ca[- ]?125|afp|potassium|sodium|creatinine|platelets?)\b\D{0,12}\d/i;

/** What a letter or the report of a scan tells in words, with what was measured besides. */
function aboutWords(
  notes: Parameters<typeof aboutNotes>[1],
  recent: boolean,
  name?: string,
  isAlarm = false,
): RecordAnalysis {
  const told = aboutScan(notes.page, recent, name, isAlarm ? "now" : sentSoon(notes));
  const isLetter = name === LETTER;
  // "CT PULMONARY ANGIOGRAM" heads it, and asks for none.
  const top = linesOf(notes.text).slice(0, 3);
  // "Adv: LFT, PSA", "Scan again after 6 weeks"
  const asked = askedIn(
    [
      ...linesWith(notes.page, "tests"),
      ...linesOf(notes.text).filter((line) => /^\W*(?:adv|suggest|recommend)/i.test(line)),
      ...notes.sections.advice,
      ...notes.tests,
    ].filter((line) => !top.some((one) => one.includes(line.trim().replace(/ +/g, " ")))),
  );
  const known = [...top, ...(told.keyFindings ?? [])];
  const advice = notes.advice.filter((line) => isLetter || !known.some((one) => line.endsWith(one)));
  const later = isLetter ? [] : advice.filter(speaksOfTest);
  // A scan measures much that is no test.
  // Sugar in the fluid around the brain is none in the blood.
  const lines = withSpecimen(notes.results)
    .split("\n")
    .filter((line) => isLetter || isMeasured.test(line) || ofMarker.test(line));
  const measured = aboutMeasured(notes, lines.join("\n"));
  const { headline, testResults, flaggedValues, isUrgent } = measured;
  return {
    ...told,
    ...(isLetter && { diagnosis: measured.diagnosis }),
    summary: (told.isUrgent && !isUrgent
      ? [told.summary, besideNow(headline)]
      : [headline, headline && told.isUnread ? `${told.documentTypeName}.` : told.summary]
    )
      .filter(Boolean)
      .join(" "),
    isUrgent: isUrgent ?? told.isUrgent,
    testResults,
    medications: notes.medicines.map(asPrescribed),
    recommendedLabTests: asked.map(asRequested),
    keyFindings: [...(told.keyFindings ?? []), ...later],
    flaggedValues: [...flaggedValues, ...(told.flaggedValues ?? [])],
    recommendations: [
      ...(told.isUrgent
        ? [...(told.recommendations ?? []), ...measured.advice]
        : [...measured.advice, ...(told.recommendations ?? [])]),
      ...advice.filter((line) => !later.includes(line)),
    ],
  };
}

const ageText = (years: number) =>
  years < 1 / 6
    ? `${Math.round(years * 365)} days`
    : years < 2
      ? `${Math.round(years * 12)} months`
      : `${Math.floor(years)} years`;
