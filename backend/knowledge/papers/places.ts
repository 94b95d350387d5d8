import { tellsOfPerson } from "../labReports/person";
import { type Chances, type Role, rolesOf } from "../lines/roles";
import { ENOUGH } from "../lines/sure";
import { courseIn } from "../medicines/course";
import { upTo } from "../medicines/doseTable";
import {
  areContents,
  asksForNone,
  asksForUnknown,
  begins,
  conditionHead,
  entryOf,
  firstIn,
  fromDay,
  goesOn,
  hasTimes,
  headsRegular,
  inOneLine,
  isMedicineLine,
  isRule,
  itemOf,
  laterHead,
  namesMedicine,
  ofEveryDay,
  ROW,
  restricts,
  timeHead,
  withProduct,
  withStrength,
} from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { APART, doseOf, doseOver, formIn, inPlainWords, lasting, NOT_THEN } from "../medicines/howOften";
import { inEnglish } from "../medicines/languages";
import { elsewhere, isGivenFirst, isOfMedicine } from "../medicines/prescribed";
import { blurred, isOrdinary } from "../medicines/words";
import { ends } from "./advice";
import { datesIn } from "./dates";
import { headingIn as headsSection } from "./sections";

/**
 * Where a medicine is taken of which a part of a paper speaks. What is over is "stopped"; "listed" stands below "Rx" or
 * "Medicines", which some write above what the ward gives; "unknown" is what stands below any other heading, and
 * "unclear" a dose below "Stop: Amlong 5 once daily", or an old prescription.
 */
type Place = "home" | "listed" | "hospital" | "stopped" | "unknown" | "unclear";

const drugs =
  "medicin\\w*|medicat\\w*|drugs?|da[wv]a(?:i\\w*)?|tablets?|treatment|prescri\\w*|rx|℞|insulin|drops|inhalers?|tab|cap|inj";

const ofDrugs = new RegExp(`(?<![a-z])(?:${drugs})(?![a-z])`, "i");

/** "STOP", "Drugs to avoid", "Medicines you should no longer take", and not "Do not stop these". */
const ofStopped =
  /^(?!.*\b(?:not|never|without)(?: to)?(?: be)? (?:stop|run out|miss|skip|forget|chang|substitut|shar(?:e|ing)|exchang|alter|crush|taken back|leave))(?!.*\b(?:not|never)\b.*\bempty stomach\b).*\b(?:stop(?:ped)?|discontinued?|withdrawn|removed|tak(?:en|ing) off|(?:throw|put)(?: (?:it|them|this|these))? away|(?:take|remove)(?: out)? (?:of|from) (?:the |your )?(?:pill ?|medicine )?(?:box|bag|organi[sz]er)|(?<!\b(?:given|handed|carried|hours?|hrs?) )(?:out|off)(?=\W*$)|off from (?:now|today|tonight)|not to be (?:taken|given|used|continued)|withheld|hold|on hold|omit(?:ted)?|avoid(?:ed)?|no longer|not (?:now|yet)|not (?:after|at|for|on) (?:leaving|home|discharge)|cancell?ed|given? up|to (?:be left|leave(?! (?:the )?(?:hospital|ward|with)\b))|reacts? to|contra-?indicated|(?:do|does|should|must|need|are|is|shall|will|please)(?: not|n['’]t)|not to|never|not (?:needed|required|continued|taken)|bandh? (?:kar|rakh)\w*(?!.*\b(?:na|nah\w*|mat|nak[ao])\b))\b/i;

/** "ये दवाएँ न लें:", "हे कधीही घेऊ नका:": it speaks of medicines, or of never, and forbids them, and not to stop them. */
const forbidsThese =
  /^(?!.*(?:நிறுத்த|ఆప|మాన|ನಿಲ್ಲಿಸ|നിർത്ത|ବନ୍ଦ.*ନାହିଁ))(?=.*(?:दवा|औषध|गोळ|गोली|દવા|ਦਵਾ|ওষুধ|ঔষধ|மருந்து|మందు|ಔಷಧ|മരുന്ന്|ଔଷଧ|कधीही|कभी|ક્યારેય|ਕਦੇ|কখনো|ఎప్పుడూ|ಎಂದಿಗೂ|ஒருபோதும்|ഒരിക്കലും)).*(?:न लें|न दें|नहीं ले|मत ले|ना लें|घेऊ नये|घेऊ नका|न घ्या|લેવી નહીં|ન લેવી|ਨਾ ਲਓ|ਨਹੀਂ ਲੈਣੀ|খাবেন না|வேண்டாம்|கூடாது|వద్దు|వాడకండి|ಬೇಡ|കഴിക്കരുത്|ବନ୍ଦ)/;

/** "दवा खाली पेट न लें", "डॉक्टर से पूछे बिना दवा न लें", and not "ये दवाएँ न लें" */
const forbidsOneWay = (line: string) =>
  /empty stomach/.test(inEnglish(line)) ||
  /खाली पेट|उपाशी|रिकाम्या पोटी|ખાલી પેટ|ਖਾਲੀ ਪੇਟ|খালি পেট|வெறும் வயிற்|ఖాళీ కడుపు|ಖಾಲಿ ಹೊಟ್ಟೆ|വെറും വയറ്|बिना|बगैर|शिवाय|વિના|વગર|ਬਿਨਾਂ|ছাড়া|இல்லாமல்|లేకుండా|ಇಲ್ಲದೆ|ഇല്ലാതെ/.test(
    line,
  );

/** "Stop medicines if you vomit", "Do not take any medicine without asking" */
const isCondition = /^(?!.*\b(?:these|following|below)\b).*\b(?:if|unless|without)\b/i;

/** "Do not share towels" within a list ends no medicine: what does so speaks of them, or of nothing else. */
const isAdvice = (line: string) =>
  ofStopped.test(line) &&
  (isCondition.test(line) ||
    (!ofDrugs.test(line) &&
      /(?<![a-z])(?!(?:stop(?:ped)?|bandh?|kar\w*|rakh\w*|discontinued?|withheld|on|hold|omit(?:ted)?|avoid(?:ed)?|any|more|no|longer|contra-?indicated|do|does|should|must|need|are|is|shall|will|please|not|to|be|never|needed|required|continued?|taken?|taking|used?|using|given?|giving|you|these|those|this|the|following|which|that|what|have|been|from|now|today|at|home|all|other|and|or)(?![a-z]))[a-z]/i.test(
        line,
      )));

/** What was taken before. */
const ofBefore =
  /\b(?:before|prior|previous(?:ly)?|earlier|old|past|pre-?(?:admission|hospital|existing)|history|(?:on|at|of|before|for) (?:the )?(?:time of )?(?:admission|arrival|presentation))\b(?! (?:food|meals?|breakfast|lunch|dinner|sleep|bed|and|each|every|stools?))|\bwas (?:on|taking)\b/i;

/** "Old Rx" on a prescription, beside the new one: it may go on, or not. */
const ofOld =
  /^\W*(?:old|prev(?:ious)?\.?|earlier|past) (?:rx|℞|med\w*|drugs?|tablets?|treatment|prescriptions?)\W*$/i;

/** The ER of "Tab. Metformin 500 ER - 1 with dinner" is no emergency room, and "Insulin chart" heads what is taken at home, too. */
const inHospital =
  /\b(?:wards?|icu|ccu|hdu|nicu|picu|ot|(?<=^\W*|\b(?:in|at|the|from|our|by|via|through) )er|casualty|triage|emergency|stay|hospital(?:i[sz]ation)?|in-?patient|ipd|admission|admitted|here|course|during|infusions?|drips?|(?:peri|pre|post|intra)[- ]?(?:op\w*|med\w*|procedur\w*)|surg\w*|operati\w*|procedures?|an(?:a)?esthe\w*|(?<!\b(?:insulin|dos(?:e|ing)) )chart|stat)\b/i;

const wasGiven =
  /\b(?:given|received|gave|got|treated|administered|managed|management|done|did|supportive|chemo\w*)\b/i;

/** What a hospital calls its whole paper, or says of how and when somebody left. */
const ofLeaving =
  /^\W*(?:[a-z]+ )?(?:stay|day ?care|observation) (?:summary|card|note|record)\W*$|\bdischarge (?:summary|card|sheet|slip|note|ticket|certificate|letter|report|record|form|date|time|type|status|diagnos\w+|condition|vitals|weight)\b|^\W*(?:date|day|time|type|mode)\b.*\bdischarged?\b|\b(?:diagnos\w+|condition|status|state|vitals|weight|examination|findings|investigations?|labs?|reports?|results?)\b.*\bdischarged?\b|^\W*discharged(?: at)?\W*$|^\W*admi\w+\W+(?:and )?discharged?\W*$/i;

const atHome = new RegExp(
  [
    "\\b(?:on|at|of|upon|after|for|with) (?:the )?disch(?:arge)?\\b",
    "\\b(?:disch(?:arged?)?|dis|d/c)\\b.{0,3}\\b(?:rx|med|drug|tab|treat|presc|adv|order|plan|instruct|on|with|to home)",
    "\\b(?:at|for|to|are|take|taken?|going|goes|go|sen[dt]|reaching) home\\b",
    "\\btt[ao]s?\\b",
    "\\b(?:leaves?|leaving|sent|goes|going) with\\b",
    // Whose eyes were operated on goes home on the same day.
    "\\bdrops (?:after|post)\\b|\\b(?:after|post)\\b.{0,20}\\bdrops\\b",
    "\\bghar (?:par|pe|ke|k[ai])\\b|घर (?:पर|के|की)",
    "\\bhome[- ](?:care|rx|treatment|going|advice|prescription|plan|instructions?)\\b",
    "\\bafter leaving\\b",
    // "Medicines from hospital pharmacy" were handed out to take along.
    "\\bfrom (?:the |our )?(?:hospital )?(?:pharmacy|dispensary|medical store)\\b",
    "\\bfrom (?:now|today|tomorrow)\\b",
    "\\bfinal prescription\\b",
    "^\\W*home\\W*$",
  ].join("|"),
  "i",
);

const isAsked =
  /\badv|\bpresc|\bcontinued?\b|^\W*cont\b|^\W*plan\W*$|\b(?:to|must|should|please) (?:now )?(?:take|use|give|follow|be (?:taken|used|applied|continued|followed))\b|^\W*(?:newly )?(?:take|now|new|start(?:ed)?|resume|restart|added)\b|\bnow\W*$|\bfor you\b|\bnew (?:medic|drugs|tablets)|\bchange[sd]\b|reconcil|\b(?:present|current|ongoing|regular|maintenance|life ?long)\b|\byour (?:medic|drugs|tablets)/i;

/** What else a summary heads: behind it no list goes on. */
const ofOthers =
  /^\W*to[ -]do\W*$|diagnos|investigat|\b(?:tests?|labs?|reports?|results?|trend|values?)\b|complain|examination|findings?|vitals|procedure|follow[- ]?up|review|appointment|signature/i;

/** Heads a part of a list: "For pain", "Eye drops", "Morning", "Antibiotics". */
const ofPart =
  /^\W*(?:(?:for|if|when|in case|only|as|sos|with|after|before|note|remarks?|right|left|both|oral|topical|local|week|day|month|step|phase|then|breakfast|lunch|dinner|morning|(?:after)?noon|evening|night|bed ?time|empty|same|unchanged)\b.*|(?:[a-z]+ )?(?:tablets?|capsules?|injections?|inhalers?|nebuli[sz]\w*|drops?|syrups?|ointments?|creams?|lotions?|gels?|sprays?|patch(?:es)?|sachets?|insulins?|antibiotics?|pain ?killers?|vitamins?|supplements?|thinners?)(?: .{0,15})?)$/i;

const tableHead =
  /\S {3,}\S|\b(?:dose|dosage|route|frequency|days)\b.*\b(?:dose|route|frequency|duration|days|timing)\b/i;

const byStaff = /\b(?:i\.?v|neb\w*|stat|infusion|amp)\b/i;

/** "He was given ...": told, and not asked for. */
const told =
  /^\W*(?:given|managed|treated|admitted)\b|\b(?:(?:was|were|been|got) (?!\d|(?:half|one|two|once|twice|daily|[obt]ds?|[bt]id|hs)\b|advis|ask|told|discharged|prescribed)|received|underwent|\b(?:i|we|you) (?:gave|had|got)\b|(?:managed|treated|started|put|kept|detox\w*) (?:on|with)\b|(?:known|a) case of\b)/i;

const isTold = (line: string) => !line.startsWith(ROW) && told.test(line);

const isGivenHere = /^\W*given (?:here|now|today|in (?:the )?(?:clinic|opd|hospital|casualty))\W*$/i;

/** "Stop these medicines", "Medicines stopped": whatever stands below it */
const ofThese = /\b(?:these|following|below|medicines?|medications?|tablets|drugs)\b/i;

interface Heading {
  text: string;
  /** What stands behind it in its line. */
  content: string;
  /** Whether it stands alone in its line, without a colon. */
  isAlone?: boolean;
}

/** "INCREASE", "Lower dose", "As before": what is taken from now on, also behind what is stopped. */
const ofChange =
  /^\W*(?:(?:dose|others?|(?:the )?rest|all) )*(?:increased?|decreased?|reduced?|raised?|lower(?:ed)?|higher|(?:to )?(?:begin|start|commence)|changed?|halved?|doubled?|put in|leave in|switch(?:ed)?|replaced?|modified|revised|adjusted|(?:we )?leave only|unchanged|same|as before|no changes?|keep|add(?:ed)?)(?: (?:the|these|this|your|following|dos(?:e|age)s?|medicines?|drugs|tablets|to|in|of|now|on|taking|as before|(?:pill ?|medicine )?(?:box|bag)|organi[sz]er))*\W*$/i;

/** "Tab. Alprax 0-0-1 x 5 days then stop" */
const endsLater = /(?:\d ?(?:d|days?|wks?|weeks?|months?)|\bday ?\d.*\d)\W+(?:and |then )?stop\W*$/i;

/** "Do not stop these without asking", "yes, go on with this one" */
const isKept =
  /\b(?:not|never|don['’]?t)\b(?: to be| \w+)? (?:stop(?:ped)?|skip(?:ped)?|miss(?:ed)?)\b|\byes, (?:go on|continue)\b/i;

/** "1-0-0 not to be stopped", "until told to stop" */
const goesOnUntil = /\b(?:not|until|till?)\b(?: \w+){1,3} stop(?:s|ped)?\W*$/i;

const places = [ofChange, ofStopped, ofBefore, inHospital, wasGiven, ofLeaving, atHome, isAsked];

/** Whether a heading tells where, or whether, the medicines below it are taken. */
export const saysWhere = (heading: string) => places.some((words) => words.test(heading));

/** "TREATMENT AT HOME Tab. Pan 40 OD" */
const unmarked = /^((?:[A-Za-z-]+ ){1,5})(?=(?:tab|cap|inj|sy[pr])\b)/i;

/** "5. TREATMENT GIVEN" */
const numbering = /^\W*(?:\d{1,2}|[a-z])[.)]\s*(?=[a-z])/i;

const ofList = /^\W*(?:rx|℞|medicines?|medications?|treatment|prescription|drugs)\W*$/i;

/** "Treatment given: ...", "COURSE IN WARD", "Medicines for home". The head of a table is none. */
function headingIn(numbered: string): Heading | undefined {
  const line = numbered
    .replace(numbering, "")
    // "TAKE NOW   BBF = before breakfast  ABF = after breakfast"
    .replace(/ {3,}[A-Za-z/]{1,5} ?= ?[a-z ]{3,} [A-Za-z/]{1,5} ?=.*$/, "");
  const [, start = ""] = unmarked.exec(line) ?? [];
  if (start && ofDrugs.test(start) && !isTold(start) && !isMedicineLine(start))
    return { text: start.trim(), content: line.slice(start.length) };
  // "RX ON DISCHARGE      Qty   Morning   Night"
  const [first = "", ...beside] = line.split(/ {3,}/);
  const isBare = beside.length > 0 && !beside.some((cell) => begins(cell) || findMedicines(cell).length);
  if (isBare && atHome.test(first) && ofDrugs.test(first)) return { text: first, content: "", isAlone: true };
  // "On discharge - Tab. Pan 40", "Disch Rx- Tab. Pan 40"
  const dash = line.search(/(?:\s|(?<=[a-z]))[-–—]\s(?!medic)/i);
  const beforeDash = line.slice(0, Math.max(0, dash));
  const at =
    line.includes(":") || !(saysWhere(beforeDash) || ofList.test(beforeDash)) ? line.indexOf(":") : dash + 1;
  const [text, content] = at < 0 ? [line, ""] : [line.slice(0, at), line.slice(at + 1).trim()];
  // "OLD MEDICINES - NOT NOW", "Home medicines: continue"
  const isHeadOfBoth =
    ofDrugs.test(text) &&
    content.length < 30 &&
    saysWhere(content) &&
    !/\d/.test(line) &&
    !namesMedicine(line);
  if (isHeadOfBoth) return { text: content, content: "", isAlone: true };
  // "Current medicines (before surgery)"
  // and "Discharge medicines for 1 month"
  // "Tt. advised", "Disch. Rx"
  const words = text
    .replace(/\b(tt|disch?|adv|meds?|presc|treat)\.(?=\s)/gi, "$1")
    // "MANEYYALI (stop these)"
    .replace(/^[^()]*\(([^)]*)\)\W*$/, (all, aside: string) =>
      ofStopped.test(aside) && !isAdvice(aside) && !ofDrugs.test(text.split("(")[0]!) ? aside : all,
    )
    // and not "Propranolol 20 (was given by another doctor)"
    .replace(/\(([^)]*)\)/g, (_, aside: string) =>
      saysWhere(aside) && !findMedicines(text.split("(")[0]!).length ? aside : "",
    )
    // "On hold, your doctor decides on 3 January"
    .replace(/^(\W*(?:on hold|withheld)),?\s.*\d.*$/i, (all, held: string) =>
      findMedicines(all).length ? all : held,
    )
    // "Given here 9.45"
    .replace(/(?<=^\W*given\b[^\d]*)\s(?:at )?\d\d?[.:]\d\d(?: ?[ap]\.?m\.?)?\W*$/i, "")
    .replace(/\s(?:for|x) (?:the next )?\d+ (?:days?|weeks?|months?)\W*$/i, (long) =>
      ofStopped.test(text) ? long : "",
    )
    .trim();
  // "He is being discharged on the following medicines:" is one too.
  const isShort =
    words.length > 1 &&
    (words.length < 60 || !content) &&
    !(content || at < 0 ? /[.,;]\s/ : /[.;]\s/).test(words);
  if (
    !isShort ||
    tableHead.test(text) ||
    (at < 0 &&
      (words.length > 59 ||
        /\d|\.$/.test(words) ||
        (told.test(words) && words.includes(" ") && !isGivenHere.test(words))))
  )
    return undefined;
  // "Continue" heads a list, and "continue" may go on about a medicine.
  const isClear = content || /^\W*[A-Z]/.test(words) ? saysWhere(words) : ofStopped.test(words);
  // Nor does "Metformin - restart not advised" head what stands below it.
  if (at < 0 && / [-–] /.test(words) && firstIn(words).length) return undefined;
  // "Tenofovir 25 OD lifelong - never miss" is no heading.
  if ((withStrength.test(words) || begins(words)) && hasTimes(words)) return undefined;
  // "Insulin: Inj. Mixtard ...", and not "Daflon 500: 1-1-1"
  const isMedicine = isMedicineLine(words) && findMedicines(words).length > 0;
  // "Tab. Telma 40 continue - 1 OD", "Cap. Augmentin 625 course: 1 BD x 5 days"
  const hasOwnDose =
    (isMedicine || begins(words)) && hasTimes(content) && !findMedicines(content).length && !begins(content);
  if (hasOwnDose && ![ofStopped, ofBefore, wasGiven].some((said) => said.test(words))) return undefined;
  return (isMedicine || isOfMedicine(words) || withStrength.test(words)) &&
    !isClear &&
    !ofOthers.test(words) &&
    !begins(content)
    ? undefined
    : { text: words, content, isAlone: at < 0 };
}

/** "Inj. Diclofenac given" above the tablets tells of itself alone, and "Inj. given" of what stands below it. */
const givenAtOnce =
  /^\W*(?:inj|neb)\w*\.?\s+(?!(?:given|used|received|administered|during|in|on|at|for|to|and)\b)[a-z]{2}.*?(?<!\bto be)(\s\(?(?:given|done)\b.*)$/i;

/** "Given: Inj. A. To take: Tab. B" are two, and so are sentences. */
const another =
  /(?<=;|\w{4}\.)\s+(?=[A-Z][A-Za-z ]{2,40}:)|(?<=;)\s+(?=(?![a-z ]*\b(?:days?|then)\b)[a-z ]{4,30}\s?[-–:]\s)|(?<!^\W*\d+\.)(?<=[a-z\d]{2}(?<!\b(?:tab|cap|inj|syp|syr|susp|oint|lot|sol|liq|dr|mrs?|smt|shri|kum|pt|st|no))\.) (?=[A-Z][a-z]+ [a-z])/i;

/** "..., avoid Brufen", and not "no Shelcal within 4 hours" or "no allergy to penicillin" */
const forbids =
  /[\s.,;(–-]+(?=(?:avoid|stop|no|do not (?:take|use|give))\s(?!.*\b(?:with|within|together|before|after|until|till?|if|when|unless|allerg\w*|reactions?|history)\b))/i;

/** The sentences of a line. What is a rule for the medicine before it, or speaks of "it", says nothing alone. */
function sentencesIn(line: string) {
  const sentences: string[] = [];
  for (const part of line.split(another)) {
    const above = sentences.at(-1) ?? "";
    const isOfAbove =
      firstIn(above).length > 0 &&
      (hasTimes(above)
        ? isRule(part)
        : /^\W*(?:do not|don['’]t|never|avoid)\b[^.]*\b(?:it|this)\b/i.test(part));
    if (isOfAbove) sentences.push(`${sentences.pop()} ${part}`);
    else sentences.push(part);
  }
  return sentences;
}

/** "Tab. Dolo 650 SOS, avoid Brufen" asks for one medicine and forbids another: these are two lines. */
function withoutForbidden(line: string) {
  // "Tab. Zyxocard 5 OD (old Amlong to be stopped)"
  const [, taken = "", aside = ""] =
    /^(.+?)\s*\((?![^()]*\b(?:if|when|after|before|until|till?|not?|never|without)\b)([^()]*\b(?:stop(?:ped)?|discontinued?)\b[^()]*)\)\W*$/i.exec(
      line,
    ) ?? [];
  const held = findMedicines(taken);
  const ended = findMedicines(aside);
  if (
    (begins(taken) || firstIn(taken).length) &&
    hasTimes(taken) &&
    !hasTimes(aside) &&
    (ended.length ? !ended.some((one) => held.includes(one)) : stopsUnknown(aside))
  )
    return [taken, aside];
  const at = line.search(forbids);
  const asked = line.slice(0, Math.max(0, at));
  // In "Telma-H   1-0-0   STOP   Potassium high" it is the first that is over.
  const isApart = firstIn(asked).length > 0 && /^\s*[,;(]/.test(line.slice(at));
  if (!(begins(asked) || isApart) || !hasTimes(asked)) return [line];
  const forbidden = line
    .slice(at)
    .replace(forbids, "")
    .replace(/^([^(]*)\)\W*$/, "$1");
  const own = findMedicines(asked);
  const others = findMedicines(forbidden);
  const isOther = own.length > 0 && others.length > 0 && !others.some((one) => own.includes(one));
  return isOther && !hasTimes(forbidden) ? [asked, forbidden] : [line];
}

/** "Pan 40 OD, Brufen stop, Telma 40 OD" ends one of three: these are three lines. */
function withoutStopped(line: string) {
  // "Stop Amlong 5 and take Telma 40 OD", "Stop smoking, take Ecosprin 75 OD": what is asked for is not stopped.
  const [, ended = "", taken = ""] =
    /^(\W*(?:\d+[.)]\s*)?(?:please )?stop\b[^:]*?)(?:(?:[,;]| and) (?:take|give|use)| and (?:start|begin|add|continue)) (.+)$/i.exec(
      line,
    ) ?? [];
  if (isEnd.test(ended) && (begins(taken) || firstIn(taken).length) && hasTimes(taken))
    return isOrdinary(ended) && !findMedicines(ended).length ? [taken] : [ended, taken];
  const isOver = (part: string) =>
    !hasTimes(part) &&
    (isEnd.test(part)
      ? findMedicines(part).length > 0
      : /\b(?:stop(?:ped)?|discontinued?|withheld|band|not to be (?:taken|given|continued))\W*$/i.test(
          part,
        ) && firstIn(part).length > 0);
  // "Brufen, Combiflam stop" ends both.
  const parts: string[] = [];
  // "Tab. Lasix stopped - take Dytor 10 OD" asks for the second.
  const apart = line.replace(
    /(\bstop(?:ped)?) ?[-–:]+ (?:(?:now )?(?:take|start|give|use|add) |(?=(?:tab|cap)\b))/i,
    (all, said: string, at: number) => (firstIn(line.slice(0, at)).length ? `${said}; ` : all),
  );
  for (const part of apart.split(/\s*[,;]\s+(?=[a-z])/i)) {
    const isBare = !/\d/.test(parts.at(-1) ?? "0") && !hasTimes(parts.at(-1)!) && !isOver(parts.at(-1)!);
    if (isBare && isOver(part)) parts.push(`${parts.pop()}, ${part}`);
    else parts.push(part);
  }
  // "STOP today: Stugeron, Perinorm" is said of both.
  if (/^[^,;:]*:/.test(line) && ofStopped.test(line.split(":")[0]!)) return [line];
  // "Telma stop, Olmezest 20 OD start" tells what takes its place.
  const isReplaced =
    apart === line &&
    parts.length === 2 &&
    isOver(parts[0]!) &&
    /\b(?:start|begin|add|take)\b/i.test(parts[1]!);
  const isEach =
    !isReplaced &&
    parts.some(isOver) &&
    !parts.every(isOver) &&
    parts.every((part) => isOver(part) || ((begins(part) || firstIn(part).length > 0) && hasTimes(part)));
  return isEach ? parts : [line];
}

/** What a sentence asks for at home. */
const asksFor =
  /^\W*(?:(?:at|for) home|continue|take|restart|resume)\W+(?:the )?(?:tab|cap|sy[pr]|inj)\b|\bplease (?:give|take|continue|use)\b|\b(?:(?:at|for|goes|going|went) home\b.*\b(?:take|on|with|continue)|discharged?\b[^.]{0,40}\b(?:on|with)|(?:at|on) discharge,? (?:he|she|the patient|patient) (?:is|was) on|(?:should|must|advised to|asked to|has to) (?:take|continue|use))\b/i;

const stopsOne = (line: string) => /^\W*stop\b|\bstop\W*$/i.test(line) && namesMedicine(line);

/** "5 days before surgery" below "Stop Ecosprin 75": not now. */
const isBeforeEvent = /^\W*(?:\d+|one|two|five|seven) ?(?:days?|weeks?|hours?|hrs) (?:before|prior)\b/i;

/** "Half a tablet for 2 weeks, then nothing" below "Alprax 0.25 - stop": it is stopped step by step. */
const isFurtherStep = (line: string) =>
  /^\W*(?:[½¼\d]|half|one|two)(?!\d?[.)]).*\d ?(?:d|days?|wks?|weeks?|months?)\b/i.test(line) && goesOn(line);

/** Sentences that go on in the next line, as one. */
function unbroken(lines: readonly string[]) {
  const whole: string[] = [];
  for (const line of lines) {
    const above = whole.at(-1) ?? "";
    const isProse =
      above.length > 70 && !/[.:;]$| {3,}|^•/.test(above.replace(/\b(?:tab|cap|inj|syp)\.$/i, ""));
    // "Then Tab. Nexpro 40 OD" is another.
    const isNext =
      (begins(line.replace(/^\W*(?:then|and|also|plus)\s+/i, "")) && hasTimes(line)) ||
      // "- added Forxiga 10 mg" is an item of its own, whatever the one above it ends with.
      /^[-–*]\s+[a-z]/i.test(line);
    if (
      isProse &&
      !isNext &&
      (/^[\d.]+ ?m[cg]g?\b/.test(line) ||
        (/^[a-z]/.test(line) && !/^[^:]{3,40}:/.test(line)) ||
        /(?:[,&]|\b(?:and|with|or|the|(?<!\d )(?:tab|cap|inj|syp)\.?))$/i.test(above))
    )
      whole.push(`${whole.pop()} ${line}`);
    else if (isBeforeEvent.test(line) && !findMedicines(line).length && stopsOne(above))
      whole.push(`${whole.pop()} ${line}`);
    else if (isFurtherStep(line) && stopsOne(above)) whole.push(`${whole.pop()}; ${line}`);
    else whole.push(line);
  }
  return whole;
}

/** What somebody takes at home, mostly before they came; behind what a hospital did, what they take from now on. */
const ofOwn = /\bhome (?:med|drugs|tablets)/i;

/** What a heading says of the lines below it, with what the paper has told already. */
function placeIn(heading: string, hasStayed: boolean, hasLeft: boolean): Place | undefined {
  if (ofChange.test(heading) || isKept.test(heading)) return "home";
  if (ofStopped.test(heading) || forbidsThese.test(heading)) return "stopped";
  if (ofLeaving.test(heading)) return "unknown";
  if (ofBefore.test(heading) && !/\bto (?:be )?continued?\b/i.test(heading)) return "hospital";
  if (atHome.test(heading)) return "home";
  // After an operation of one day, these are for home.
  if (/\bpost[- ]?op\w*\W+(?:medic|drugs|tablets|prescri|rx)/i.test(heading)) return "listed";
  // Behind what was given, it may head what goes on.
  if (hasStayed && /^\W*(?:medical|drug) management\W*$/i.test(heading)) return "listed";
  if (inHospital.test(heading) || wasGiven.test(heading)) return "hospital";
  if (isAsked.test(heading)) return "home";
  if (ofDrugs.test(heading)) return hasLeft || (hasStayed && ofOwn.test(heading)) ? "home" : "listed";
  return ofOthers.test(heading) ? "unknown" : undefined;
}

/** "PHARMACY NOTES", "Wound Care": each word that counts begins with a capital. */
const isHeadline = (text: string) =>
  /^[^\d.,]{4,40}$/.test(text) &&
  !/(?<![\p{L}'’])(?!(?:and|or|of|in|on|at|to|for|the|with|a|an|by)\b)\p{Ll}/u.test(text) &&
  text.split(/\s+/).length < 7;

/** Whether a line tells when something is taken, or the one below it does. */
const isDosed = (lines: readonly string[], at: number) => {
  const [line = "", below = ""] = lines.slice(at);
  return hasTimes(line) || (goesOn(below) && hasTimes(below));
};

/** "Stop all old tablets", "Rest medicines stopped", "Do not take medicines from the shop", and not "Stop these old medicines" */
const stopsAll =
  /^(?!.*(?::|\b(?:these|following|below)\b))(?=.*\b(?:stop(?:ped)?|discontinued?|(?:do not|don['’]t|never) take)\b)(?=.*\b(?:all|old|other|rest|previous|earlier|from)\b).*\b(?:medicines?|tablets?|drugs|drops|creams?|treatment)\b/i;

/** "He stopped all tablets 2 months ago", "Never stop all tablets at once", "If a rash comes, stop all tablets" */
const isNotNow =
  /\b(?:s?he|himself|herself|own|by|since|ago|back|was|were|had|if|when|before|after|until|till?|never|not|without)\b|n['’]t\b/i;

/** "CONTINUE", "Take these": where a list of its own follows, what stands above it is stopped. */
const headsHome = (line: string) => {
  const heading = line.startsWith(ROW) ? undefined : headingIn(line);
  return !!heading && !heading.content && placeIn(heading.text, false, false) === "home";
};

interface Part {
  place: Place;
  /** Which list it belongs to. */
  list: number;
  line: string;
  content: string;
  /** Below "Given here" */
  isGiven?: boolean;
  /** Below "Stop these medicines" */
  isOver?: boolean;
}

/** The lines of a paper with the place that the headings above them speak of. */
function placesOf(all: readonly string[], first: Place): Part[] {
  let place = first;
  let list = 0;
  // Whoever has told how the patient left goes on with what they take along.
  let hasLeft = false;
  let hasStayed = false;
  let isGiven = false;
  let isOver = false;
  /** The line that tells of this place, while a table of medicines below it can belong to it. */
  let opening = "";
  const lines = unbroken(all).flatMap((line) =>
    line.startsWith(ROW) ? line : sentencesIn(line).flatMap(withoutForbidden).flatMap(withoutStopped),
  );
  return lines.map((line, at) => {
    const above = lines[at - 1] ?? "";
    // Below "Hospital course: ..." or "Stay", a table of medicines is a list of its own.
    if (
      first !== "home" &&
      place === "hospital" &&
      line.startsWith(ROW) &&
      !above.startsWith(ROW) &&
      !above.endsWith(":") &&
      ![opening, above].some(
        (said) => ofDrugs.test(said.split(":")[0]!) || wasGiven.test(said.split(":")[0]!),
      )
    ) {
      place = hasLeft ? "home" : "listed";
      list++;
    }
    // "For ten days:" heads nothing that is stopped, and "Morning" rather not.
    if (
      place === "stopped" &&
      goesOn(line) &&
      /:\W*$|^\W*(?:morning|(?:after)?noon|evening|night)\W*$/i.test(line)
    )
      place = line.includes(":") ? "unknown" : "unclear";
    // "IMPORTANT - ISOTRETINOIN" below "Stop:" stops none.
    if (place === "stopped" && /^\W*(?:important|notes?|about|precautions?|caution|remember)\b/i.test(line))
      place = "unknown";
    const heading = headingIn(line);
    // What a page begins with stands on the next one again, in the middle of a list.
    const isOfPage =
      heading?.isAlone && !ofDrugs.test(line) && (lines.indexOf(line) !== at || lines.includes(line, at + 1));
    if (!heading || isOfPage) {
      const isHere =
        asksFor.test(line) && !/\b(?:not|never|avoid)\b(?: \w+)? (?:take|use|tab|cap|[A-Z])/.test(line);
      // "Propranolol 20 (was given by another doctor)" below "Stop" is one that stops.
      const isPast = isTold(line) && !(place === "stopped" && firstIn(line.split("(")[0]!).length > 0);
      // "When the field is flooded, take Cap. Doxy 100 once a week" below "Avoid: alcohol"
      const isOfItself =
        place === "stopped" &&
        /\b(?:take|give|use) (?:tab|cap|syp|inj)\b/i.test(line) &&
        hasTimes(line) &&
        !/\b(?:no|not|never|avoid|without)\b/i.test(line);
      const own = isHere ? "home" : isPast ? "hospital" : isOfItself ? "unclear" : place;
      return { place: own, list, line, content: line, isGiven, isOver: isOver && own === "stopped" };
    }
    const { text, content, isAlone } = heading;
    // "Stop all previous medicines" above the new ones is a sentence, and "Old medicines stopped" below them heads the old.
    const isBelowNew = lines
      .slice(0, at)
      .some((other, up) => (begins(other) || firstIn(other).length > 0) && isDosed(lines, up));
    if (
      isAlone &&
      stopsAll.test(text) &&
      (!isBelowNew || /\ball\b/i.test(text)) &&
      isDosed(lines, at + 1) &&
      !lines.slice(at + 1).some(headsHome)
    )
      return { place: "stopped", list: -1, line, content: line };
    // "Inj. TT given" on a hospital's card says nothing of the tablets below it.
    if (isAlone && first !== "home" && givenAtOnce.test(line))
      return { place: "hospital", list, line, content: line };
    // "Date of admission: 20/12/2026"
    if (datesIn(content.slice(0, 24)).length) return { place: "unknown", list, line, content };
    const isPart =
      (place !== "unknown" && ofPart.test(text) && !saysWhere(text)) ||
      // "दवा खाली पेट न लें" between two medicines
      (isAlone && (isAdvice(text) || (forbidsThese.test(text) && forbidsOneWay(text))));
    const isOld = first === "home" && ofOld.test(text);
    const said = isPart ? undefined : isOld ? "unclear" : placeIn(text, hasStayed, hasLeft);
    // "MATERNITY WARD & CHILD CARE CENTRE" heads the paper, and no list of what was given there, as "Casualty" may do.
    const isLetterhead =
      first === "home" &&
      said === "hospital" &&
      !/\b(?:casualty|emergency|triage)\b/i.test(text) &&
      rolesOf(lines)[at]!.office > 0.8;
    const found = isLetterhead ? undefined : said;
    hasStayed ||= found === "hospital" && !ofBefore.test(text);
    hasLeft ||= found === "home" || /\b(?:condition|status|state)\b.*\bdischarge/i.test(text);
    const endsList =
      first !== "home" &&
      !isPart &&
      !content &&
      (!isAlone || (isHeadline(text) && !goesOn(lines[at + 1] ?? "")));
    if (found || endsList) {
      const isNamed = !!content && isOfMedicine(content);
      // "Stop: Amlong 5" may stand below "Stop: Ecosprin 75".
      const below = lines.findIndex((other, to) => to > at && !other.startsWith(`${text}:`));
      const isBeforeDose =
        isNamed &&
        !ofDrugs.test(text) &&
        below > 0 &&
        (isDosed(lines, below) || /^\W*1[.)]\s/.test(lines[below]!));
      // "Procedure: cataract surgery" and "Given: Inj. Monocef" head nothing below them.
      const isOfItself =
        content.length < 50 || (first === "home" && !wasGiven.test(text) && !findMedicines(content).length);
      if ((found === "hospital" || isOld) && content && isOfItself) place = "unknown";
      else if (found !== "stopped") place = found ?? "unknown";
      // Nor do "Stopped for: chest pain", "Stop Ecosprin from today" and "Stop: Amlong 5" above "Telma 40 OD".
      else if (content ? isNamed && !isBeforeDose : !findMedicines(text).length) place = found;
      else if (isBeforeDose && hasTimes(content)) place = "unclear";
      opening = line;
      isGiven = !content && isGivenHere.test(text);
      isOver = !content && found === "stopped" && ofThese.test(text);
      list++;
    }
    // "Note: ..." within a list does not end it.
    return { place: found ?? (content && !isPart ? "unknown" : place), list, line, content };
  });
}

/** "BP 150/100" */
export const ofVitals =
  /^\W*(?:\w+ ){0,2}(?:bp|pulse|pr|hr|spo2|temp\w*|weight|wt)\b\W*\d|^\W*(?:smbg|grbs|cbg)\b/i;

/** "Infusions today: ..." */
const ofToday = /^\W*(?:infusions?|injections?|drips?) (?:given|today|now|here|done)\b/i;

/** "Inj. Lantus 10 units given by wife", "given by a nurse at home": who does it there on every day */
const givenAtHome =
  /,?\s*\(?\bgiven by (?:(?:an?|the|his|her|your|my) )?(?:(?:wife|husband|son|daughter|mother|father|parents?|brother|sister|family|relatives?|attendant|care ?(?:taker|giver))(?: at home)?|[a-z]+ at home)\W*$/i;

const isGivenAtHome = (line: string) => givenAtHome.test(line) && (begins(line) || firstIn(line).length > 0);

/** "Once a week, given by the nurse" tells who does it, and not that it is over. */
function withoutGiver(line: string) {
  if (isGivenAtHome(line)) return line.replace(givenAtHome, "");
  // Nor does it tell of the tablets below it.
  const [, given = ""] = (!hasTimes(line) && givenAtOnce.exec(line)) || [];
  if (given) return line.slice(0, -given.length);
  return hasTimes(line) ? line.replace(/,?\s*\bgiven by (?:(?:a|the|your|our) )?[a-z]+\W*$/i, "") : line;
}

/** What a paper says that stops something */
const saysStop =
  /\b(?:stop\w*|d\/c(?=\W*(?:$|\n))|discontinu\w*|removed?|throw\w*|put (?:[a-z]+ )?away|discard\w*|finished|(?:out|nil|none)(?=\W*(?:$|\n))|avoid|hold|held|withh\w+|omit\w*|skip\w*|ceased?|over|old|earlier|previous\w*|replac\w+|instead|cancel\w*|given? up|left(?! (?:eye|ear|side|nostril|knee|leg|foot|arm|hand)\b)|leave|reacts?|reactions?|allerg\w*|radd?|no(?!\.? ?:? ?\d)|not|never|don['’]?t|off|without|band|bandh?|bondho|mat|na|nah[il]\w*|nako|nalinu|nakhanu|naye|nathi|vendam?|vaddu|beda)\b|[✗✘☒×]|बंद|बन्द|थांब/iu;

/** "STOP Zerodol-SP", and not "Stop Ecosprin 5 days before surgery" */
export const isEnd =
  /^(?![^.(]*\b(?:if|when|after|before|until|till?|unless|without|never|not)\b)\W*(?:\d+[.)]\s*)?(?:please )?(?:stop|discontinue|band kar\w*)\b/i;

/** "6 times a day, then stop" */
const thenStop = /(?:\b(?:then|after(?:wards| that)?)\b|नंतर)\s*(?:stop\b|बंद)/giu;

/** The same, where what it says in another script may do so, too. */
const mayStop = new RegExp(`${saysStop.source}|(?!\\p{Script=Latin})\\p{L}`, "iu");

/** "Do not stop Ecosprin", "No sudden stopping of Omnacortil", "No cough - Budecort daily", "Do NOT take Folitrax daily" */
const isToGoOn =
  /\b(?:not|never|without|don['’]?t)\b(?: \w+){0,2} (?:stop|skip|miss)\w*\b|\bno (?:(?:sudden|abrupt) \w+|(?:cough|wheez\w*|fever|pain(?! ?killers?)|symptoms?|attacks?|vomiting)\b.*[:–-])|\b(?:not|never|don['’]?t)\b[^.;,]* (?:take|taken|give|given)\b[^.;,]*\b(?:daily(?! any)|every ?day|empty stomach|lying down|crushed)\b/i;

/** "With vomiting stop Glycomet", "Stop Ecosprin 5 days before surgery": it is told, and nothing is stopped now. */
const onlyThen =
  /\bstop\b[^.;]*\b\d+ (?:days?|weeks?) before\b|\b(?:if|when|unless|in case|on (?:the )?days? (?:of|with|when))\b|\bwith [^,;:.]+ (?:stop|hold|skip)\b/i;

const unlessSo =
  /\b(?:(?:stop|hold|skip|omit|withhold)\b(?: [a-z]+){0,3} (?:if|when)|(?:if|when)\b[^.;]{2,40}\b(?:stop|hold|skip|omit|withhold)\b|(?:mon|tues?|wed(?:nes)?|thu(?:rs)?|fri|sat(?:ur)?|sun)(?:day)?s? (?:stop|off)\b|(?:do not|don['’]t|never) (?:stop|skip|miss)|avoid(?= (?!(?:strictly|completely|totally|altogether|now|from|this|these|it|for|till?|until|in|at|if|tak(?:e|ing)|us(?:e|ing))\b)[a-z]{3}))\b/i;

const stopIf = new RegExp(`${doseOver.source}|${unlessSo.source}`, "i");

/**
 * "ব্যথা হলে Combiflam" (if pain), which can look like what is stopped where its words are not known: what follows the name
 * might forbid it.
 */
const isForNeed = (line: string) =>
  /^\P{Script=Latin}*(?!\p{Script=Latin})\p{L}\P{Script=Latin}*\p{Script=Latin}[\p{Script=Latin}\P{L}]*$/u.test(
    line,
  ) &&
  findMedicines(line).length > 0 &&
  doseOf(line).rhythm.frequency === "as_needed" &&
  !saysStop.test(inEnglish(line));

/** "Zyloric 100 OD, stop if rash", "Glycomet 500 BD, if vomiting stop", "Glimy 1 1-0-0 (evening tablet stopped)" */
function isTakenUntil(line: string) {
  const [taken = "", until] = inEnglish(line).split(stopIf);
  return until !== undefined && namesMedicine(taken) && hasTimes(taken) && !findMedicines(until).length;
}

/** "Tab. Azithral 500 OD x 3 days (given)" was handed out, and is taken at home. */
const handedOut =
  /^\W*(?:\d+\W+)?(?:tab|cap|sy[pr]|t\.|c\.).*\b(?:given|issued|dispensed|supplied)\b(?! (?:in|at|stat|today|now|here)\b)/i;

/** "Tab. Albendazole 400 stat": no nurse gives a tablet to take home. */
const takenOnce =
  /^\W*(?:\d+\W+)?(?:tab|cap|sy[pr]|t\.|c\.)(?!.*\bgiven\b).*\b(?:stat|once only|single dose)\b/i;

/** "I have started Apixaban 5 mg twice daily", "Eltroxin has been increased to 50 mcg" in a letter to another doctor */
const isBegun =
  /\b(?:has been|have been|was|is) (?:started|increased|reduced|changed|raised|lowered)\b.*\bto \d|\b(?:i|we) (?:have )?(?:started|added|begun|increased|changed)\b|\b(?:daily|[obt]ds?|hs|night) added\W*$/i;

/** "Known hypertension, on Tab. Telma 40 OD", "He takes Telma 40 daily": it may go on. */
function isTakenNow(line: string) {
  const [, taken = ""] = /\b(?:on|(?:s?he|patient) (?:also )?takes) (.+)$/i.exec(line) ?? [];
  return firstIn(taken).length > 0 && hasTimes(taken) && !ends.test(line);
}

/** "Inj. Lupride IM every 3 months, given today, next 13/04", "weekly x 6, first given", "on days 0, 3, 7, 14, 28" */
const hasMoreToCome =
  /\b(?:next|2nd|second)\b(?: (?:dose|due|injection|one|on|day|after|in))*\W*(?:\d|(?:jan|feb|mar|apr|may|ju[nl]|aug|sep|oct|nov|dec)[a-z]* 20)|\b(?:first|1st)\b(?: (?:dose|injection|one))? (?:given|done|taken)\b|\bgiven\s*[,;]\s*\d\d?\/\d|\bd(?:ays?)?\W?0\b.*\b(?:d(?:ay)? ?)?[37]\b/i;

/** "Rash: stop Zyloric and come", "Any bleeding - stop it", and not "Cardace 2.5   stop (cough) - STOP", as a table's row ends. */
const onSign =
  /^(?!.* - STOP$)[^:]*?\b(?:fever|rash|itch\w*|bleed\w*|vomit\w*|motions?|diarrh\w+|pain(?! ?killers?)|dizz\w+|ulcers?|swelling|breathless\w*|cough|weakness|jaundice|yellow\w*|faint\w*|reaction)\b[^:]*?(?::| [-–] )/i;

/** "If Chest pain: Sorbitrate 5" */
const asCondition = (line: string) => (/^\W*(?:if|when|for|in case)\b/i.test(line) ? line : `If ${line}`);

/** "If no better in 2 days: Wysolone 30 mg in the morning" */
const isConditional =
  /^\W*(?:\d+[.)]\s*)?(?:only )?(?:if|when|in case|unless|during (?:an?|each|every)|(?:in|for) (?:an? )?(?:attack|emergency|fever|pain|fits?|wheez\w+|breathless\w*)|before (?:sports?|exercise|play|travel|sex|going))\b/i;

/** "8 units before lunch" below the name of an insulin */
const isDoseOnly = (line: string) => goesOn(line) && hasTimes(line) && !namesMedicine(line);

/** "For back pain: Crocin 650, up to 3 a day", "For fever only Dolo 650" behind what is not to be taken */
const forNeed = /^\W*(?:for|if|in case of) [^.:;]{3,40}(?::|\W*$)/i;

/** "Stop Brimodin", "Brimodin Plus 5 - stop", "Purana Brimodin band": a name that nobody here knows, and not "Stop smoking" */
export function stopsUnknown(text: string) {
  const [, behind = "", before = behind] =
    /^\W*(?:\d+[.)]\s*)?(?:(?:stop(?:ped)?|discontinue)\b\W*(?:(?:the|taking|using|tab|cap|inj|syp|drops?)\b[.\s]*)*([a-z]{4,})|(?:(?:tab|cap|sy[pr]|inj|old|puran[aei]|jun[aeiu]|goli|dawa\w*)\b[.\s]*)*([a-z]{4,})(?:[ -](?:plus|forte|[a-z]{1,3}\d?))?\b[^a-z]*\b(?:stop(?:ped)?|discontinued?|no need|bandh?(?: (?:kar|rakh)\w*(?: \w{1,4})?)?)(?=\W*(?:$|\()))/i.exec(
      text,
    ) ?? [];
  return /^[A-Z]/.test(before) && !isOrdinary(before);
}

/** "Loose stools stopped on 29/12" ends no medicine. */
export const complaintStopped =
  /\b(?:stools?|motions?|bleeding|vomiting|fever|pain|cough|oxygen|feeds?|fits?|fluids?)\b[^.]{0,12}\bstopped\b/gi;

/** "STOP: Amlong 5, Nicardia 10", as somebody reads it, where the paper has such a word. */
function stoppedInWords(parts: readonly Part[]) {
  const said: string[] = [];
  let last: number | undefined;
  for (const { line, list, place } of parts) {
    const text = inOneLine(line);
    // "Do not stop Wysolone suddenly" below them says nothing of what is over.
    if (isToGoOn.test(text)) continue;
    const plain = text.replace(complaintStopped, " ");
    if (ofStopped.test(plain) || /^\W*(?:no|never|avoid)\b/i.test(text)) {
      said.push(text);
      last = list;
    } else if (place === "stopped" && list === last && namesMedicine(text)) {
      const above = said.pop()!;
      said.push(`${above}${findMedicines(above).length ? "," : above.endsWith(":") ? "" : ":"} ${text}`);
    }
    // "Amlong 5 - band karo", "Off: Telma 40"
    else if (mayStop.test(plain)) said.push(text);
  }
  return said
    .filter(
      (text) =>
        (findMedicines(text).length > 0 ||
          // "Tab Diclo band kare" tells of one that nobody here knows, and "1 tab, don't stop" of none.
          (begins(text) && !/^\W*\d+ /.test(text)) ||
          stopsUnknown(text) ||
          // Its table says so.
          / - STOP$/.test(text) ||
          stopsAll.test(text)) &&
        text.length < 200,
    )
    .toSorted((one, other) => Number(onlyThen.test(one)) - Number(onlyThen.test(other)));
}

/** "Her present medicines are Tab. Telma 40 once daily", "He takes Telma 40 once daily" in a letter to another doctor */
const ofNow =
  /^\W*(?:(?:(?:his|her|the|patient['’]s) )?(?:present|current|regular|usual) (?:medicines?|medications?|drugs|treatment)|(?:s?he|(?:the )?patient) (?:(?:also|currently|now) )?takes(?=[^;]*\d))\b/i;

/** What tells that a medicine was taken before, given by others, or sold: "OD   30   1.20   36.00". */
const wasTaken =
  /\b(?:given|gave|stat|was|were|had|has|took|taken|received|administered|earlier|previous\w*|past|old|last (?:time|visit|month|year|admission)|already|existing|current\w*|present|so far|until now|before (?!food|meals?|breakfast|lunch|dinner)|history|on admission|in (?:the )?(?:ward|hospital|clinic|casualty|opd|icu)|treated|today|yesterday|\d\d?:\d\d|\d\d?[:.]\d\d ?(?:[ap]\.?m|h(?:ou)?rs?))\b|\d\.\d\d\W*$/i;

/** What nobody needs a nurse for: "Tab. Pan 40 OD", "Inj. Huminsulin N 0-0-8" */
const asTablet = /^\W*(?:\d+[.)]\s*)?(?:tab|cap|sy[pr]|t\.|c\.)|\d ?- ?\d+ ?- ?\d/i;

const meanOf = (one: Chances<Role>, other: Chances<Role>) =>
  Object.fromEntries(
    Object.entries(one).map(([role, chance]) => [role, (chance + other[role as Role]) / 2]),
  ) as Chances<Role>;

/** "Master Aditya 5 yrs 16 kg" */
const ofPatient = /^\W*(?:baby|master|mrs?|smt|shri|kum|pt|patient)\b|\d ?kgs?\b/i;

/** "Tab. Ultracet 6 hourly" without a length is what a ward writes, too. */
const isOfWardToo = (line: string) =>
  /\d ?hou?rly\b/i.test(line) && !new RegExp(lasting.source, "i").test(line);

/** "Apply ice 10 min thrice" */
export const isRepeated = /\b(?:once|twice|thrice|\d times)\b/i;

const ofFormerList =
  /\b(?:before|pre-?|on|previous|earlier)\W*admission\b|\b(?:old|previous) (?:medicines?|tablets|treatment)\b/i;

/** A line by its letters and figures alone */
const bare = (line: string) => blurred(line).replace(/[^\p{L}\p{M}\d]+/gu, "");

/**
 * The lines that ask for medicines at home, with the headings of their lists, and what may do so: what each line is like
 * and what the headings say must agree, or one of them be sure. `stopped` tells what to stop or avoid.
 */
export function askedFor(
  all: readonly string[],
  isStay: boolean,
  page: readonly string[] = [],
  isBill = false,
) {
  const parts = placesOf(all, isStay ? "unknown" : "home");
  const written = parts.map(({ line }) => entryOf(line).written);
  const isStopping = isStay || mayStop.test(written.join("\n"));
  const onPage = rolesOf(page).map((role, at) => ({
    role,
    text: bare(page[at]!),
    above: page[at - 1] ?? "",
  }));
  /** What is surely stopped, in the page or in the list */
  const ended = new Set<number>();
  /** What is like one thing alone, in the page or in the list */
  const sure = new Set<number>();
  const abovePage: string[] = [];
  const alone = rolesOf(isStay ? written : written.map(withoutGiver)).map((role, at) => {
    // On the page itself, the heads of tables stand above their rows. What stands there twice is told in its order.
    const own = onPage.findIndex(({ text }) => text === bare(written[at]!));
    const [found] = own < 0 ? [] : onPage.splice(own, 1);
    const other = found?.role ?? role;
    abovePage.push(found?.above ?? "");
    // "(Glimepiride, Metformin)" below a brand stops neither.
    if (Math.max(role.stop, other.stop) > 0.85 && !areContents.test(written[at]!)) ended.add(at);
    if (Math.max(...Object.values(role), ...Object.values(other)) > 0.75) sure.add(at);
    const isSurer = Math.max(...Object.values(other)) > Math.max(...Object.values(role));
    // Beside "Rx after discharge", what is surely past on the page is not taken for standing apart from its heading.
    const isPast = other.past > 0.95;
    return isPast || (parts[at]!.line.startsWith(ROW) && isSurer) ? other : meanOf(role, other);
  });
  /** One that is unsure by itself goes with the others of its list, where these agree. */
  const likely = alone.map((role, at) => {
    const isItem = (line = "") =>
      begins(line) || firstIn(line).length > 0 || (withStrength.test(line) && hasTimes(line));
    if (!isItem(written[at]) || sure.has(at)) return role;
    // "MORNING" and "NIGHT" part no list.
    const isWithin = (line: string) => isItem(line) || timeHead.test(inPlainWords(line));
    const start = written.slice(0, at).findLastIndex((line) => !isWithin(line)) + 1;
    const end = start + upTo(written.slice(start), (line) => !isWithin(line)).length;
    const others = alone.filter(
      (_, other) => other !== at && other >= start && other < end && isItem(written[other]),
    );
    const common = (["take", "past", "stop"] as const).find((one) =>
      others.every((other) => other[one] > 0.7),
    );
    const isSaid = [saysStop, ends, wasTaken].some((words) => words.test(written[at]!));
    return others.length > 1 && common && !(common === "take" && isSaid) ? others.reduce(meanOf) : role;
  });
  /** A row of a table that names medicines: one that nobody here knows stands among others. */
  const isOfTable = (at: number) => {
    const isRow = (part?: Part) => !!part?.line.startsWith(ROW);
    if (!isRow(parts[at])) return false;
    const start = parts.slice(0, at).findLastIndex((part) => !isRow(part)) + 1;
    const rows = upTo(parts.slice(start), (part) => !isRow(part));
    const isKnown = ({ line }: Part) => firstIn(entryOf(line).written).length > 0;
    return (
      isKnown(parts[at]!) || (rows.some(isKnown) && !isOrdinary(/\p{L}+/u.exec(written[at]!)?.[0] ?? ""))
    );
  };
  // Others often stop a painkiller: here neither its line, nor what stands above its list, nor a heading does.
  const isUnsaid = (at: number) => {
    if (parts[at]!.place === "stopped") return false;
    // What a row of a table says in the patient's language tells how its medicine is taken.
    const isRow = isOfTable(at);
    const stops = (text: string) =>
      isRow ? saysStop.test(inEnglish(text).replace(thenStop, " ")) : mayStop.test(text);
    // What stands above it in its table is said of another.
    const isBelowRow = isRow && parts[at - 1]?.line.startsWith(ROW);
    // "Combiflam   STOP" above it tells of itself alone.
    const isNamed = (line: string) => begins(line) || firstIn(line).length > 0;
    const above = written.slice(0, at).findLastIndex((line, up) => !isNamed(line) || likely[up]!.stop < 0.5);
    // "Do not drive after Alprax" stops none.
    // Nor does what somebody suffers from: "Diabetes - no".
    const heading = written
      .slice(0, at)
      .findLast(
        (line, up) =>
          !namesMedicine(line) &&
          !goesOn(line) &&
          likely[up]!.ill + likely[up]!.story + likely[up]!.office < 0.5,
      );
    const heads = [
      heading ?? "",
      isBelowRow ? "" : abovePage[at]!,
      ...written.slice(Math.max(0, above), at),
    ].filter(
      (line) =>
        !isNamed(line) &&
        // Nor does "Tab. Wysolone 5 1-0-0 x 4 weeks then stop" above it.
        !(endsLater.test(line) || restricts(line) || isToGoOn.test(line)) &&
        (!isAdvice(line) ||
          /\b(?:stop(?:ped)?|avoid|discontinued?|(?:do not|never) (?:take|use|give))\b/i.test(line)),
    );
    // Nor does "not within 2 hours of milk".
    const own = written[at]!.replace(APART, " ").replace(NOT_THEN, " ");
    const next = inEnglish(written[at + 1]?.slice(0, 12) ?? "");
    return !stops([...heads, own].join("\n")) && !saysStop.test(next);
  };
  /** "Voveran 50 BD" is surely like what is stopped, and yet to be taken where nothing above it stops any. */
  const isUnsaidAbove = (at: number) =>
    !isStay &&
    firstIn(written[at]!).length > 0 &&
    hasTimes(written[at]!) &&
    isUnsaid(at) &&
    !mayStop.test(
      written
        .slice(0, at)
        .filter((line) => !namesMedicine(line))
        .join("\n"),
    );
  /** "Tab. Telma 40 1-0-0" below "Avoid: Combiflam" has its times, and what is to be avoided has none. */
  const isBelowNames = (at: number) =>
    hasTimes(written[at]!) &&
    parts
      .slice(0, at)
      .some(
        ({ list, line, content }) =>
          list === parts[at]!.list &&
          content !== line &&
          findMedicines(content).length > 0 &&
          !hasTimes(line),
      );
  /** Whether the line above its list tells to go on with it. */
  const isToKeep = (at: number) =>
    (begins(written[at]!) && goesOnUntil.test(written[at]!)) ||
    // "Brilinta 90 1-0-1, do not stop"
    // and "Eliquis 5   1   -   1   never stop", whose times stand in their columns
    (firstIn(written[at]!).length > 0 && hasTimes(parts[at]!.line) && isKept.test(written[at]!)) ||
    (begins(written[at]!) &&
      isKept.test(written[written.slice(0, at).findLastIndex((line) => !begins(line))] ?? ""));
  /** What has its times was not given before, unless its line or what heads it says so. */
  const isUntold = (at: number) => {
    const { line, content, place } = parts[at]!;
    // They can stand below it: "Tab Ecosprin 75" above "After lunch".
    const below = parts[at + 1]?.line ?? "";
    const isTimed =
      hasTimes(line) ||
      (begins(line) && goesOn(below) && hasTimes(below)) ||
      // "Lamitor   25 mg   50 mg" below "Week 1   Week 2"
      (line.startsWith(ROW) && /\b(?:week \d|\d(?:st|nd|rd|th) week)[^:]{0,5}: \d/i.test(line));
    if ((isStay && place !== "home") || !isTimed || ["hospital", "stopped"].includes(place)) return false;
    const above = written.slice(0, at).findLastIndex((other) => !begins(other));
    // "Medicines: Tab. Dytor 20 OD" is headed itself: "She was under our care" above says nothing of it.
    const heads = content === line ? [written[above - 1], written[above]] : [line];
    return !wasTaken.test([...heads, written[at]].join(" "));
  };
  /** Whether the only list of a stay stands below no heading, and has nothing that a ward gives: it is for home. */
  const isOnlyList =
    isStay &&
    !isBill &&
    !parts.some(
      ({ place, line }, at) =>
        namesMedicine(line) &&
        (place !== "unknown"
          ? place !== "hospital"
          : !wasTaken.test(written[at]!) &&
            !asTablet.test(written[at]!) &&
            (byStaff.test(line) || /^\W*(?:\d+[.)]\s*)?inj/i.test(line))),
    );
  /** Where a line's words and headings tell more than what it is like: which of its roles count as which. */
  const corrections: readonly (readonly [
    fits: (line: string, at: number) => boolean,
    to: Role,
    ...from: Role[],
  ])[] = [
    [(line) => !isStay && !isGivenAtHome(line) && givenAtOnce.test(line) && !hasTimes(line), "past", "take"],
    // "Inj. Clexane 40 mg to be given for 7 days" is a plan.
    [
      (line, at) =>
        (isGivenAtHome(line) ||
          (begins(line) && /(?<!\bnot )\bto be (?:given|taken|injected)\b/i.test(line)) ||
          // "Amlodipine 10 mg each morning to be continued" below what was given
          (firstIn(line).length > 0 && hasTimes(line) && /(?<!\bnot )\bto be continued\b/i.test(line))) &&
        !["hospital", "stopped"].includes(parts[at]!.place),
      "take",
      "past",
    ],
    [
      (line, at) =>
        isToKeep(at) || (parts[at]!.place !== "stopped" && (isTakenUntil(line) || isForNeed(line))),
      "take",
      "stop",
    ],
    [
      (line, at) => parts[at]!.place !== "stopped" && begins(line) && endsLater.test(line),
      "take",
      "stop",
      "past",
    ],
    // "STOP today: Stugeron (given for giddiness)", whatever it is like
    [
      (line) => isEnd.test(line) && findMedicines(line).length > 0 && !doseOf(line).rhythm.time_slots?.length,
      "stop",
      "take",
      "how",
      "past",
      "advice",
    ],
    // "No valproate (Encorate) for her" among what she takes
    [
      (line) => {
        const [no = ""] = /^\W*(?:no|never)\s+(?=[a-z]{4})/i.exec(line) ?? [];
        return !!no && !hasTimes(line) && firstIn(line.slice(no.length)).length > 0;
      },
      "stop",
      "take",
    ],
    // "Tab. Ecosprin 150   0 - 0 - 1   STOP", and not "1-0-1   5 days   stop"
    [
      (line) => {
        const [name = "", ...cells] = line.trim().split(/ {3,}/);
        return (
          (begins(name) || firstIn(name).length > 0) &&
          /^stop(?:ped)?\W*$/i.test(cells.at(-1) ?? "") &&
          cells.length < 3 &&
          !/\d ?(?:d|days?|wks?|weeks?|months?)\b/i.test(line)
        );
      },
      "stop",
      "take",
      "past",
    ],
    // "5. Tab. Ecosprin 75   STOP" among what is taken at home, and not "Tab. Wysolone 20 mg, taper and stop"
    [
      (line, at) =>
        (!isStay || parts[at]!.place === "home") &&
        (begins(line) || firstIn(line).length > 0) &&
        !hasTimes(line) &&
        // "T. Propranolol not given (asthma)"
        /^[^,;&]*(?:(?<!\b(?:and|then|till?|until|to|not|never)\W+)\bstop(?:ped)?|\bnot (?:given|started))(?=\W*(?:$|\())/i.test(
          line,
        ),
      "stop",
      "take",
      "past",
    ],
    // "Syp. Zedex - cut", "Lipicure 10 बंद रखें", and neither "5 दिन, फिर बंद करें" nor "बंद करू नका"
    [
      (line) =>
        (begins(line) || firstIn(line).length > 0) &&
        !hasTimes(line) &&
        /[-–] ?cut\W*$|(?<!(?:फिर|बाद|नंतर|मग) )(?:बंद|बन्द) (?:रख|कर|है|ठेव)(?!.*(?:नका|नये|नाही|नहीं|मत))/iu.test(
          line,
        ),
      "stop",
      "take",
      "how",
      "past",
    ],
    // "Add Tab. Deplatt 75 OD" below "Patient is on Tab. Ecosprin 75 OD", and "I have started Propranolol 20 mg BD"
    [
      (line, at) =>
        !isStay &&
        !["hospital", "stopped"].includes(parts[at]!.place) &&
        /^\W*(?:\d+[.)]\s*)?(?:add|start|begin|(?:i|we) have (?:started|added|prescribed))\s/i.test(line) &&
        findMedicines(line).length > 0 &&
        hasTimes(line) &&
        !ends.test(line),
      "take",
      "stop",
      "past",
    ],
    // "Other medicines: Tab. Aten 50" beside the doses of a blood thinner
    [
      (line, at) =>
        !isStay &&
        !["hospital", "stopped"].includes(parts[at]!.place) &&
        /^\W*other (?:medicines?|medications?|tablets|drugs)\s*:/i.test(line) &&
        !wasTaken.test(line),
      "take",
      "past",
      "stop",
    ],
    // Where a letter asks for nothing else, what is taken now goes on.
    [
      (line, at) =>
        !isStay &&
        ofNow.test(line) &&
        likely.every(({ take, stop }, other) => other === at || take + stop < 0.5),
      "take",
      "past",
    ],
    // Insulin is often told of as given: a row of a table is not.
    // "Tab. Valparin 300 BD" on a prescription is not, either; "6 hourly" is what a ward writes, too.
    [
      (line, at) =>
        likely[at]!.past > 0.4 &&
        (parts[at]!.line.startsWith(ROW) ||
          (!isStay &&
            parts[at]!.place !== "unclear" &&
            (/^\W*(?:\d+[.)]\s*)?(?:tab|cap|sy[pr])(?!.*hou?rly)/i.test(line) ||
              fromDay.test(line) ||
              // "1. Glimisave M2 1-0-1"
              (/^\W*\d{1,2}[.)]\s/.test(line) &&
                firstIn(line).length > 0 &&
                !/\binj\b/i.test(line) &&
                !byStaff.test(line))))) &&
        isUntold(at),
      "take",
      "past",
    ],
    [
      (line, at) =>
        isOnlyList &&
        parts[at]!.place === "unknown" &&
        asTablet.test(line) &&
        hasTimes(line) &&
        !isOfWardToo(line) &&
        !wasTaken.test(line) &&
        !saysStop.test(line) &&
        // "Treated with"
        !told.test(written.slice(0, at).findLast((other) => !begins(other)) ?? ""),
      "take",
      "past",
    ],
    // So does "Inj. Actrapid as per sliding scale", which tells no times.
    [
      (line, at) =>
        (isStay
          ? parts[at]!.place === "home"
          : !["hospital", "stopped", "unclear"].includes(parts[at]!.place)) &&
        firstIn(line).length > 0 &&
        /\b(?:sliding|scale)\b/i.test(line) &&
        !wasTaken.test(line),
      "take",
      "past",
    ],
    // "Milflox   4   12/01" below "Drops   Times a day   Till" can look like anything else.
    [
      (_, at) =>
        isOfTable(at) && Math.max(likely[at]!.past, likely[at]!.stop) < 0.5 && isUntold(at) && isUnsaid(at),
      "take",
      "office",
      "head",
      "past",
      "stop",
      "story",
    ],
    [
      (line, at) =>
        likely[at]!.past < 0.4 && ((begins(line) && isUnsaid(at) && !ended.has(at)) || isUnsaidAbove(at)),
      "take",
      "stop",
    ],
  ];
  const roles = likely.map((role, at) => {
    const [, to, ...from] = corrections.find(([fits]) => fits(written[at]!, at)) ?? [];
    if (!to) return role;
    const none = Object.fromEntries(from.map((other) => [other, 0]));
    return { ...role, ...none, [to]: [to, ...from].reduce((sum, one) => sum + role[one], 0) };
  });
  /** "Medical management: Tab. Ecosprin 75 OD" above the list for home is no question. */
  const isOfWard = (at: number) =>
    isStay &&
    parts[at]!.place === "hospital" &&
    roles[at]!.past > roles[at]!.take &&
    parts.slice(at + 1).some(({ place, line }) => place === "home" && begins(line) && hasTimes(line));
  /** "Tablets, if he goes to no hospital" heads another list than "Given here: ..." above it, though nobody knows which. */
  const isHeadedAnew = (part: Part) => {
    const at = parts.indexOf(part);
    const start = parts.findIndex(({ list }) => list === part.list);
    return (
      roles[at]!.take > 0.95 &&
      likely
        .slice(start + 1, at)
        .some(
          ({ head }, up) =>
            head > 0.8 && ![wasGiven, ofBefore].some((said) => said.test(written[start + 1 + up]!)),
        )
    );
  };
  /** How much the headings say of where a medicine is taken, beside what its line is like. */
  const weightOf = (part: Part) => {
    const { place, line, isGiven } = part;
    if (isGiven) return 1 / 6;
    if (isStay && place === "hospital" && isHeadedAnew(part)) return 1;
    if (place === "stopped" && isKept.test(line) && hasTimes(line)) return 1;
    if (place === "unclear") return 1 / 3;
    if (place === "unknown") return isStay ? 1 : 3;
    if (place === "listed") return isStay ? 1 : 6;
    // "SADAR HOSPITAL" may head a whole prescription.
    const isElsewhere =
      place === "stopped" ||
      (place === "hospital" && (isStay || [told, ofToday, byStaff].some((words) => words.test(line))));
    return isElsewhere ? 1 / 6 : 6;
  };
  // What is rather like a medicine given or stopped is asked about, whatever its heading says.
  const least = parts.length < ENOUGH ? 0.2 : 0.5;
  /** "Leave it on for 10 hours" between "1. Permite cream" and "2. Tab. Cephadex" is said of the first. */
  const isWithinNumbers = (at: number) => {
    const up = itemOf(written, at);
    return up !== undefined && parts[up]!.place !== "stopped" && roles[up]!.take > 0.5;
  };
  /** "Medicines before admission" above those for home: it is told, and nobody has to decide between two lists. */
  const headBefore = ({ place, list }: Part) => {
    const heading = parts.find((part) => part.list === list)?.line ?? "";
    const isReplaced = parts.some(
      (part) => part.list > list && part.place === "home" && begins(part.line) && hasTimes(part.line),
    );
    const isBefore = isStay && place === "hospital" && isReplaced && !namesMedicine(heading);
    return isBefore && ofFormerList.test(heading) ? heading : undefined;
  };
  const goesOnAsBefore = written.some((line) =>
    /\bcont(?:inue)?\b.*\b(?:all|old|previous|same|home|regular|earlier|other)\b/i.test(line),
  );
  const former = new Map<string, string[]>();
  const lines: string[] = [];
  const open: string[] = [];
  const over: Part[] = [];
  let isBelow = false;
  /** The uppermost medicine so far. */
  let first = Number.POSITIVE_INFINITY;
  for (const [at, part] of [...parts.entries()].reverse()) {
    const asked = lines.length;
    const { take, how, head, past, stop, ...others } = roles[at]!;
    // What is ended in the patient's language is not to be taken, whatever heads it: "Brufen घेऊ नये".
    const isForbidden = stop > take && /^[^a-z]/i.test(ends.exec(part.line)?.[0] ?? "");
    const weight = isForbidden ? Math.min(1, weightOf(part)) : weightOf(part);
    const here = (take + how) * weight;
    const isAtHome = here / (here + (past + stop + 0.03) / weight);
    // "Apply 2 times a day after bath" below a cream can be nothing else.
    const isOfAbove: boolean =
      at > 0 &&
      // "Once a day" heads nothing above "Ice twice daily".
      others.office + (isBelow || !namesMedicine(written[at - 1]!) ? head : 0) < 0.5 &&
      !hasTimes(parts[at - 1]!.line) &&
      goesOn(part.line);
    const isPlain: boolean = isOfAbove && !!doseOf(part.line).rhythm.time_slots?.length;
    // "2 spoons in half a glass of water, twice daily" is like an advice, too.
    const isSaidOfAbove: boolean =
      isPlain && namesMedicine(written[at - 1]!) && !/(?!\p{Script=Latin})\p{L}/u.test(part.line);
    const own = entryOf(part.content || part.line).written;
    // "Vit D3 60k weekly 8 wks" above "USG pelvis" is half like a test.
    const isNamed =
      past + stop < 0.1 &&
      ((take > 0.25 && firstIn(part.line).length > 0 && hasTimes(part.line)) ||
        // "Zyxorest SOS if panic": a name that nobody knows, and how doctors write how often
        (take > 0.15 && asksForUnknown(part.line) && /\b(?:[OBT]DS?|[BTQ]ID|HS|SOS)\b/.test(part.line)));
    // So is "Other medicine: Tab. Zincovit 1 OD x 1 month".
    const isLabelled =
      part.content !== part.line &&
      begins(part.content) &&
      hasTimes(part.content) &&
      past + stop < 0.25 &&
      Math.max(head, ...Object.values(others)) < 0.5;
    const isMedicine: boolean = take + how + past + stop > 0.5 || isPlain || isNamed || isLabelled;
    // A heading that tells when, and what may go on about the medicine above it.
    const isBeside: boolean = isBelow && head + take + how > 0.25 && Math.max(...Object.values(others)) < 0.5;
    // "Rescue pack - keep at home" tells that they are not taken yet.
    const isLater =
      first - at < 4 &&
      (laterHead.test(part.line) ||
        (conditionHead.test(part.line) &&
          !parts
            .slice(0, at)
            .some(({ line }) => line.startsWith(ROW) || begins(line) || firstIn(line).length)));
    // "Hold today and tomorrow" stops no other than the one above it.
    const { take: taken = 0, how: told = 0 } = roles[at - 1] ?? {};
    const isOfTaken =
      (restricts(part.line) &&
        taken > 0.5 &&
        namesMedicine(written[at - 1]!) &&
        hasTimes(written[at - 1]!)) ||
      // "20 Jan   STOP" ends the course above it.
      (taken + told > 0.5 &&
        /^\W*\d{1,2}[^.;:]{2,20}\bstop\W*$/i.test(part.line) &&
        !namesMedicine(part.line));
    isBelow = isMedicine
      ? isAtHome > 0.8 &&
        (take + how > (isOfWardToo(part.line) ? 0.8 : least) || isNamed || isLabelled || isSaidOfAbove)
      : isBeside;
    if (isBelow && isMedicine) {
      // "Physiogel calming cream: twice daily" is one.
      const isWhole =
        take <= how ||
        !part.content ||
        isConditional.test(part.line) ||
        // "Your BP tablet (Amlodipine) and Ecosprin: continue as before"
        (findMedicines(part.line.split(":")[0]!).length > 0 && !namesMedicine(part.content)) ||
        // "Morning: Tab. Telma 40"
        timeHead.test(inPlainWords(part.line.split(":")[0]!)) ||
        laterHead.test(part.line) ||
        fromDay.test(part.line) ||
        // "From 5 January: Tab. Telma 40"
        !!courseIn(part.line.split(/:(?!\d)/)[0]!).from ||
        // "Aprezo starter pack: as printed on it" names it before the colon.
        (!namesMedicine(part.content) &&
          !withProduct.test(part.content) &&
          !saysWhere(part.line.split(":")[0]!));
      // "Chest pain: chew one Ecosprin 300" is not for now.
      const isOnSign =
        onSign.test(part.line) &&
        findMedicines(part.content).length > 0 &&
        !doseOf(part.content).rhythm.frequency &&
        // "Cough: Tab. Montair LC x 10 days" is taken on all of them.
        !doseOf(part.content).lasts.length;
      first = at;
      lines.unshift(isOnSign ? asCondition(part.line) : isWhole ? part.line : part.content);
    } else if (
      (!isStay || part.place === "home") &&
      (forNeed.test(written[at]!) || (past < 0.5 && doseOf(written[at]!).rhythm.frequency === "as_needed")) &&
      (part.place !== "stopped" || /\bonly\b/i.test(written[at]!)) &&
      findMedicines(written[at]!).length > 0 &&
      !ends.test(written[at]!) &&
      !asksForNone(written[at]!)
    ) {
      first = at;
      lines.unshift(part.line);
    } else if (
      isLater ||
      (first - at < 3 && (headsRegular(part.line) || ofEveryDay.test(part.line))) ||
      isOfTaken ||
      isWithinNumbers(at) ||
      // "MORNING before tea" heads what is taken then, and not what was taken before.
      (isBelow &&
        (timeHead.test(inPlainWords(part.line)) || !(saysWhere(part.line) || headsSection(part.line)))) ||
      // "C. OTHER" ends what "B. AFTER THAT" heads.
      (lines.length > 0 && head > 0.5 && /^\W*[a-z][.)]\s/i.test(part.line))
    )
      lines.unshift(part.line);
    // What plainly is to be taken below "Stop:" may belong to no list of it.
    else if (
      // "Rise slowly" below "STOP: Amlong 5" is another advice, and "Flu vaccine in March" a plan.
      (part.place === "stopped" &&
        (part.isOver ||
          !((take > 0.9 || (take > 0.6 && doseOf(part.line).lasts.length > 0)) && hasTimes(part.line))) &&
        // "Inj. Encicarb 100 mg x 5 doses" goes on below "Stop: Febustat".
        !(stop < 0.5 && /\bx ?\d+ ?(?:d|days?|doses?|sessions?|weeks?)\b/i.test(part.line)) &&
        !(Math.max(...Object.values(others)) > (findMedicines(part.line).length ? 0.95 : 0.5))) ||
      // Where no word stops anything, "Betnovate apply on the rash BD" is asked about.
      ((stop > 0.6 || (stop > 0.25 && stopsUnknown(part.line))) && (isStopping || !hasTimes(part.line)))
    ) {
      // "Pain - Combiflam 1 tab" stops nothing, and "Rash: stop Zyloric and come" nothing now.
      const isOnSign = onSign.test(written[at]!);
      // So does "For fever: Tab. Calpol 650 SOS" behind "No Brufen."
      const isNeeded = part.place !== "stopped" && begins(own) && /\bSOS\b/.test(own);
      if ((isOnSign || isNeeded) && !mayStop.test(written[at]!) && findMedicines(part.content).length)
        lines.unshift(isOnSign ? asCondition(part.line) : part.line);
      else if ((begins(written[at]!) || begins(own)) && (isUnsaid(at) || isBelowNames(at)))
        open.unshift(inOneLine(part.line));
      else if (!isOnSign) over.unshift(part);
    } else if (
      // "Medicines: ..." in the summary of a stay may be for home.
      (take > (part.isGiven ? 0.5 : 0.25) && !isOfWard(at)) ||
      (take > 0.15 &&
        part.place !== "hospital" &&
        (namesMedicine(part.line) || !!formIn(inPlainWords(part.line)))) ||
      stop > 0.6 ||
      (!isStay &&
        /home|listed/.test(part.place) &&
        ((hasTimes(part.line) && handedOut.test(written[at]!)) || isGivenFirst(written[at]!))) ||
      (!isStay && /home|listed/.test(part.place) && takenOnce.test(written[at]!)) ||
      // "Day 1: Artesunate 4 tab" below "Rx"
      (!isStay &&
        part.place === "listed" &&
        findMedicines(part.line).length > 0 &&
        doseOf(part.line).doses.length > 0 &&
        !wasTaken.test(part.line) &&
        !byStaff.test(part.line)) ||
      (!isStay && isBegun.test(part.line) && findMedicines(part.line).length > 0 && hasTimes(part.line)) ||
      (!isStay && part.place !== "hospital" && isTakenNow(part.line)) ||
      (begins(written[at]!) && hasMoreToCome.test(written[at]!)) ||
      // "Inj. Anti-D from the Civil Hospital today" is still to be had.
      (!isStay && /^\W*(?:\d+[.)]\s*)?inj/i.test(part.line) && elsewhere.test(part.line)) ||
      // What is done with no medicine below "Rx" is told as an advice.
      (!isStay && part.place === "listed" && others.advice > 0.5 && isRepeated.test(part.line)) ||
      // "Tab. Ultracet 6 hourly" below "Rx", "Rx: Tab. Pan 40 OD", "Monocef 1 g BD"
      ((begins(own) ||
        ((firstIn(own).length > 0 || (/^\W*[A-Z]/i.test(own) && withStrength.test(own))) &&
          hasTimes(own) &&
          // "Medicines: Dytor 20 mg morning" in a letter sounds like the past.
          (past < 0.9 || (part.place === "listed" && part.content !== part.line)))) &&
        namesMedicine(own) &&
        isUntold(at) &&
        (isMedicine || (part.place === "listed" && Math.max(...Object.values(others)) < 0.9))) ||
      (part.line.startsWith(ROW) &&
        past < 0.5 &&
        others.value < 0.9 &&
        (isMedicineLine(part.line) || firstIn(part.line).length))
    ) {
      const head = goesOnAsBefore || !namesMedicine(part.line) ? undefined : headBefore(part);
      if (head) former.set(head, [inOneLine(part.line), ...(former.get(head) ?? [])]);
      else open.unshift(inOneLine(part.line));
    }
    // "8 units before lunch" below "Inj. Novorapid" goes with it, and is no dose of what stands above that.
    const isName = begins(part.line) || firstIn(part.line).length > 0 || withStrength.test(part.line);
    if (lines.length !== asked || hasTimes(part.line) || !isName) continue;
    for (
      let below = at + 1;
      lines.length && isDoseOnly(lines[0]!) && lines[0] === parts[below]?.line;
      below++
    ) {
      const dose = inOneLine(lines.shift()!);
      if (open[0]?.startsWith(inOneLine(part.line))) open[0] += `, ${dose}`;
    }
  }
  // What stands above them all tells when they are taken, or is none of them: "Komal 32 AUB", "Baby Myra 8 months".
  const top = lines.findIndex((line) => [parts[first]?.line, parts[first]?.content].includes(line));
  const heads = lines
    .splice(0, Math.max(0, top))
    .filter(
      (line) =>
        !(tellsOfPerson(line) || ofPatient.test(line)) && !(withStrength.test(line) && !hasTimes(line)),
    );
  lines.unshift(...heads);
  // "Ramipril 5 mg stopped - cough" tells it before the dash, and "If you are ill: stop Glycomet" when.
  const ownOf = ({ content, line }: Part) =>
    content && !isConditional.test(line) && (findMedicines(content).length || !findMedicines(line).length)
      ? content
      : line;
  const stopped = over.map(ownOf);
  // Nobody stops a whole prescription: "BP tablet never" among what somebody told heads nothing.
  const dosed = lines.length ? [] : stopped.filter((line) => hasTimes(line));
  if (dosed.length > 1) open.push(...dosed.map(inOneLine));
  // Hardly anybody goes home without a medicine: in a summary that seems to ask for none, "Medications: ..." may be it.
  if (isStay && !lines.length && !open.length)
    for (const { place, line, content } of parts)
      if (place !== "hospital" && place !== "stopped" && hasTimes(line) && firstIn(content || line).length)
        open.push(inOneLine(line));
  const areOver = dosed.length > 1 ? [] : over;
  const warnings = stoppedInWords(areOver);
  // "Other tablets from Dr. Sen stopped" above the new ones is neither their heading nor of the letterhead.
  for (const [at, { line }] of parts.entries()) {
    const isHead = parts[at + 1]?.place === "stopped";
    if (!stopsAll.test(line) || isHead || warnings.includes(inOneLine(line)) || isNotNow.test(line)) continue;
    warnings.push(inOneLine(line));
    if (lines.includes(line)) lines.splice(lines.indexOf(line), 1);
  }
  // What no word of its own stops is told below what heads it, or asked about.
  const named = findMedicines(warnings.join("\n"));
  const headed = new Map<string, string[]>();
  for (const part of areOver) {
    const text = inOneLine(part.line);
    // "He can take Asthalin, two puffs if breathless" behind "We have stopped Asthalin syrup" is asked about.
    const asksAgain = hasTimes(text) && findMedicines(text).length > 0 && !mayStop.test(text);
    if (!asksAgain && !firstIn(inOneLine(ownOf(part))).some((medicine) => !named.includes(medicine)))
      continue;
    const head = written
      .slice(0, parts.indexOf(part))
      .findLastIndex((line) => !namesMedicine(line) && !goesOn(line));
    const above = written[head] ?? "";
    const isHeading = above.length < 60 && (likely[head]?.head ?? 0) + (likely[head]?.stop ?? 0) > 0.5;
    if (isHeading && /\p{L}/u.test(above) && mayStop.test(above))
      headed.set(above, [...(headed.get(above) ?? []), text]);
    else {
      open.push(text);
      // Nobody is told that the paper stops what it may ask for.
      if (!ended.has(parts.indexOf(part)) || (hasTimes(text) && isUnsaid(parts.indexOf(part))))
        stopped.splice(stopped.indexOf(ownOf(part)), 1);
    }
  }
  for (const [heading, lines] of [...headed, ...former])
    warnings.push(`${heading.replace(/[\s:.–-]+$/, "")}: ${lines.join(", ")}`);
  return {
    lines,
    open,
    warnings,
    // "No painkillers with Warf": the second is kept.
    stopped: stopped.flatMap((line) =>
      isToGoOn.test(line) || onlyThen.test(line)
        ? []
        : line.replace(/\s+(?:along with|with|while|besides|replaced by)\b.*$/i, ""),
    ),
  };
}
