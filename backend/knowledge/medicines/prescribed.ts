import type { ScannedMedication } from "@/domain/medication";
import { capital } from "@/domain/text";
import { nameLength } from "../labReports/words";
import { findTests } from "../labTests/find";
import { chanceOfTimes, rolesOf } from "../lines/roles";
import { months } from "../papers/dates";
import { isIllness } from "../papers/illness";
import { COURSE, courseIn, NEXT_DAYS, namesDay, SOON, START } from "./course";
import {
  advice,
  asksForNone,
  asksForUnknown,
  begins,
  denial,
  type Entry,
  entriesIn,
  entryOf,
  FORMS,
  firstIn,
  foreignRemedy,
  goesOn,
  hasTimes,
  isGeneric,
  isMedicineLine,
  isReview,
  itemOf,
  lastDay,
  lead,
  NOTE,
  namesMedicine,
  notToTake,
  ROW,
  TIMES,
  tabletOf,
  withForm,
  withProduct,
  withStrength,
  withUnit,
} from "./entries";
import { findMedicines, packetsIn } from "./find";
import { isOne } from "./groups";
import {
  APART,
  AT_MOST,
  AT_TIME,
  COUNTS,
  doseIn,
  doseOf,
  doseOver,
  EACH,
  FREQUENCIES,
  formIn,
  inPlainWords,
  isTicked,
  lasting,
  NOT_THEN,
  ownTime,
  STRENGTH,
  startsWithDose,
  startsWithTime,
  stopsThen,
  strength,
  strengthIn,
  takenApart,
  UNIT,
  WEEKDAY,
  withoutCondition,
} from "./howOften";
import { inEnglish } from "./languages";
import { mayChange, remarksIn } from "./leftOver";
import { asMeant, withoutMisread } from "./misread";
import { onSkin } from "./onBody";
import { isByHand, namesNear, tornName } from "./torn";
import { isNearlyOrdinary, isOrdinary, UNSURE, wordsIn } from "./words";

/** A medicine as a prescription asks for it; what the paper does not say is missing. */
export interface PrescribedMedicine extends ScannedMedication {
  /** As it is written: "Dolo 650". */
  name: string;
  /** "5 days" */
  duration?: string;
  /**
   * The first and the last day, where the paper names them: YYYY-MM-DD, or MM-DD where it leaves the year away. The first can
   * be "+1" for tomorrow, and "+mon" for the next Monday.
   */
  from?: string;
  until?: string;
}

const startsLater =
  /\bstart (?:it )?(?:only )?(?:after|once|when) (?!(?:the )?(?:food|meals?|breakfast|lunch|dinner|bath)\b)[a-z ]{3,40}:|, start from (?:(?:the )?(?:days?|weeks?|cycle|step|\d{1,2}(?:st|nd|rd|th) day)|[\d/. -]+ (?:only )?if\b)|\b(?:after|once) (?!(?:food|meals?|breakfast|lunch|dinner)\b)(?:[a-z]+ ){1,4}(?:positive|negative|confirmed)\b/i;

/** "CONTINUE: Tab. Telma 40", "Apply Betadine ointment", "Adv: take Telma 40" */
const label =
  /^\W*(?:\d+[.)]\s*)?(?:adv(?:ice|ised?)?\b[\s:.-]+(?=(?:please )?take ))?(?:please |kindly |(?:i|we) (?:have )?(?:also )?(?:(?:put|asked|advised) (?:him|her|them) )?|(?:s?he|patient) (?:also )?(?=takes )|s?he (?:should|may|can|must|will|is to) )?(?:to )?(?:on (?=[A-Z])|(?:medicine|drug)(?: name)?(?=\s*:)|also(?: take)?|cont(?:inue)?|new|add(?:ed)?|start(?:ed)?|begin|resume|restart|same|adv(?:ice|ised?)?|prescribed|increase|reduce|decrease|cut(?: down)?|raise|lower|(?:change|switch|shift)(?: to)?|replace(?: (?:with|by))?|takes?|carry|apply|give|use|instil|inhale|dissolve|swallow|chew|drink|insert|neb(?:uli[sz]\w*)?)\b(?:\s+(?:with|same|on|medicine))*\s*[:.-]*\s+/i;

/** Begins no name, whatever its line is for: "Total tablets: 30", "Missed tablet: take it soon". */
const noStart =
  /^(?:t[12] ?dm\b|(?:glucometer|average|readings?|important)\b|(?:and|up ?to|adv(?:ice|ised?)?)\b|(?:mrs?|smt|shri|kum)\b|(?:(?:his|her|your) )?(?:brother|sister|mother|father|husband|wife|everybody|everyone)\b(?!-)|never|no|not|just|can|close|finish|he|she|your?|now|rpt|section|home|target|(?:right|left|both)\b|type|names?|time|timings?|hours|opd|clinic|table|chart|total|score|all|others?|new|m[lg]|mcg|excuse|extra|earlier|missed|later|with(?:hold|held)|hold|contents?|dr|prof|bp|only|below|above|warning|caution|attention|omit|skip|date|dose|pumps|gargles?|sitz|steam|physio\w*|review|repeat|recheck|note|page|room|route|strict\w*|sliding|smbg|cbg|g?rbs|[fp]p?bs|post|maintenance|preventives?|prophyla\w+|allopath\w*)\b/i;

/** What is no name, but part of a sentence, a heading or an advice. */
const noName =
  /\b(?:was|were|is|are|she|he|patient|improved|the|your|had|has|been|and|treated|managed|medicines?|medications?|treatment|visit|vaccin\w+|slip|total|amount|invoice|rich|diet|liquids?|fluids?|sugar|glucose|honey|juice|coconut|olive|fomentation|salt|feeds?|knee|ankle|exercises?|stretch\w*|belt|brace|collar|bandage|plan|dialysis|tests?|rules?|precautions?|intercourse|relation|study|dressing|\w+centesis|kar(?:na|en|ein|o|iye)|rakh(?:na|en|o))\b/i;

/** "Sugar diary of Papa", "3 Dec - 1 fit, 2 min" */
const ofDiary = new RegExp(`\\bdiary\\b|^(?:${months})$`, "i");

/** A strength that was not read as a whole: "…5 mg", and "4…" behind a name. */
const HALF_READ = /…[\d.]*\s?(?:m[cg]g?|µg|%)/i;
const halfOfName = /\s*(?:\d[\d.]*)?…[\d.…]*\s*$/;

/** Of "Refresh eye drops", "Cetaphil moisturising cream", "Caladryl locally" and "Dolo 650 up to 3 a day" */
const kindOfForm =
  / (?:locally|l\/a|[rlb]\/?e|eye|ear|nose|nasal|oral|(?:moisturi[sz]|sooth|cool|cleans|protect)ing|medicated|(?<=\d )up)$/i;

/** Where the name is over. The "-H" of "Telma-H" belongs to it. */
const nameEnds = new RegExp(
  `\\s*(?:${HALF_READ.source}|${STRENGTH}|\\d+(?:[.:]\\d\\d)? ?[ap]\\.?m\\b|\\d?\\d:\\d\\d\\b|${COUNTS.source}|(?<=\\s)(?:${AT_TIME.source}|${EACH.source})|(?:½|(?<![a-z\\d/])\\d+)[-–][½\\d]|(?<![\\d.])[\\d½…] ?[-–] ?[\\d½…] ?[-–]|(?<=\\s)[\\d.]+(?: ?m[cg]g?)? ?(?:->|→)|(?<=\\s)\\d(?= [x×] ?\\d)|(?<=\\d) 1\\b(?!\\/)|(?<=\\s)1 [a-z]{2,10}\\b|(?<=\\s)½|(?<=\\b(?:cleanser|soap|shampoo|gel|cream|lotion|sunscreen))\\s+(?:wash|\\d+ fingers?|thin|full)\\b|(?<=\\d) an? [a-z]{3}|(?<=\\d )[2-9] (?:tab|cap)[a-z]*\\b|(?<=\\s)(?:${COURSE.source})|(?<=\\s)[-–]|[-–](?=\\s|$)|[↑↓](?!\\s*\\d)|[(,:;=→|@${UNSURE}]|(?<!\\bvit)\\.\\s|(?<=\\s)(?:(?:(?:do|must|should) )?not|don['’]t|no|never|avoid|without)\\b|(?<!-|\\d\\.(?=\\d))\\b(?:${FORMS}|${TIMES}|empty stomach|alternate|weekly|monthly|fortnightly|when(?:ever)?|on|again|also|always|both|continued?|cont|scalp|whole|keep|check|eat|drink|walk|sleep|avoid|packets?|d\\d{1,2} ?(?:-|to) ?d?\\d{1,2}|one|two|three|four|thrice|half|only|agar|nil|given|same|life ?long|all|early|into|starts?|stop|your|now|add|comes|goes|stays|allowed|fever|sirf|jab|jee?bh|chalu|chal|rate|hamna|wahi|pehle|lagane|sthanik|tap|julab|becomes|crushed|deep|im|i\\/[mv]|s\\/c|ulti|bukh?aa?r|dard|khaa?nsi|nahaa?[nt]e|jais[ae]|saa?th|band|max(?:imum)?(?! (?:\\d ?[-+] ?\\d|(?:1 )?(?:[obt]ds?|hs|sos)\\b))|each|till?|until|that|this|according|takes|needs|may|can|(?:must|should) (?:be|take)|is|are|once|lunch|breakfast|dinner|bed ?time|morning|(?:after)?noon|evening|night|for|from|during|over|course|under|via|spf|and (?:come|call|phone|see|go|report|inform|tell|rush)|by|to(?! z\\b)|taper(?:ed|ing)?|reduced?|increased?|changed|started|single|added|instead|at(?! (?:;|[1-4½] ?(?:-|(?![ap]\\.?m)[a-z])|(?:½|[obt]ds?|25|50|100)\\b|0-))|in|as|if|apply|take|insert|chew|suck|dissolve|inhale|nebuli[sz]e|dab|spread|rub|smear|per|x|days? \\d|\\d+ (?:goli|tsp|puffs?|packets?|pkts?|lit(?:re|er)s?|glass(?:es)?|sachets?|days?|times|drops|boond|pills|globules|spoons?|units|min(?:ute)?s?|h(?:ou)?rs?)|[1-4] (?:morning|night)|1 (?:tab|cap|od|bd|tds|hs|at)\\w*)\\b|×|${WEEKDAY}).*$`,
  "i",
);

/** What is over says so behind the medicine: "Ecosprin 75 - STOP". */
const isOver =
  /(?<!\b(?:then|and|not(?: to)?|don['’]?t|never|be|told to|has|\d ?d,?|days?,?|weeks?,?|wks?,?|months?,?|(?:stools?|motions?|vomiting|rash|bleeding|fever|pain):) |& )\b(?:stop(?=\W*$|\s*[(,]| (?:now|today|from|it|both|all|these)\b)|stopped\b|discontinued?\b|withheld\b(?!.*\b(?:if|re-?start|resum))|hold(?=\W*(?:$|till?\b|until\b|for now))|(?<!\b(?:if|when)\b[^;]*)no need(?=\W*$|\s*[,;(])|not (?:needed|required|renewed|given|started|to be (?:taken|given|continued|(?:re)?started))\b(?! (?:if\b|when\b|after \d))|(?<!(?:\b(?:be|doses?)|\d) )given(?=\W*$|[,;]| (?:now|today|here|stat|in (?:the )?(?:clinic|opd|casualty|emergency|er|hospital|ward)|(?:by (?:[a-z]+\.? ){1,3})?(?:at )?(?:\d\d?(?:[:.]\d\d)? ?(?:[ap]\.?m|h(?:ou)?rs)|\d\d?:\d\d))\b)|\bomitted\b|(?<=\d )cut(?=\W*$)|(?:allergic|(?:hyper-?)?sensitivity|intolerance|previously|(?<!\bif\b[^;]*|\d ?- ?\d.*|\b(?:[obt]ds?|hs|days?)\b.*)(?:(?<=[-–(] ?)n\.?a|not available|out of stock))\W*$|(?<=^[^,;]*)\b(?:stays?|is|are|kept|remains?) off\b|(?<!\b(?:[a-z]*days?|mon|tue|wed|thu|fri|sat|sun|d|hours?|hrs?|weeks?|wks?|months?|take|wash|wipe|rinse|peel|dry|rub|comes?|goes|wears?|cool|is|rest|then|on|and|taper|days?,? \d)\W{1,3})\boff(?= now\W*$|\W*$))/i;

const byStaff = /\b(?:inj(?:ection)?|i\.?[vm]|infusion|neb(?:uli[sz]\w*)?|amp(?:oule)?)\b/i;

/** "Inj. Anti-D from the Civil Hospital today": whoever writes that has not given it. */
export const elsewhere =
  /^(?!.*\b(?:given|received|done)\b).*\b(?:(?:district|civil|gov(?:ernmen)?t\.?|general|municipal|taluka?|rural|nearest|higher|other|another)(?: [a-z]+)? (?:hospital|cent(?:re|er))|medical college|[pc]hc|health cent(?:re|er)|sub-?cent(?:re|er))\b/i;

/**
 * "Inj. Dynapar 75 mg IM stat" was given on the spot; a tablet can be taken at home, a first dose begins others, and
 * "Inj. Lantus 10 units at night from today" goes on.
 */
const isGivenAtOnce = (line: string) =>
  byStaff.test(line) &&
  !elsewhere.test(line) &&
  /\bstat\b(?!\W*(?:and|then|&|\+))|\b(?:today|now)\W*$/i.test(line) &&
  !notation.test(line.replace(withForm, "")) &&
  !/\b(?:then|daily|every|repeat|before|after|from|start\w*|begin|morning|noon|evening|night|bed ?time|days?|weeks?|months?)\b/i.test(
    line,
  );

/** "Ecosprin 75 OD given today": what is taken daily may go on tomorrow. */
export const isGivenFirst = (line: string) =>
  /\bgiven(?: (?:today|now|here))?\W*$/i.test(line) && namesMedicine(line) && hasTimes(line);

/** "No diabetes tablet this morning (Gluconorm G2)", and not "Telma 40 OD, no other tablets" */
const noneOf =
  /^(?:\W*(?:morning|night|evening|noon)\b)?\W*no (?:[a-z]+ ){0,3}(?:tab(?:let)?s?|medicines?|insulin|injections?)\b/i;

/** "20 mg x 5 days, after that stop", "10 days - stop": the end of a course, and no medicine that is over. */
const endOfCourse =
  /(?:\b(?:then|and)|(?<=\d ?(?:d|days?|weeks?)) (?:→|->)) stop\b|(?:\b(?:then|after (?:that|this)|there-?after|afterwards)\s+|(?<=\d ?(?:d|days?|nights?|wks?|weeks?|months?)|\bday ?\d.*\d)\W+)(?:to )?stop(?=\W*(?:$|;|\())/gi;

/** "Amlong 5 removed", "Glimisave M2 band karo", "Telma 40 closed, pressure is low", and neither "till the stent is removed" nor "10 days, phir band" */
const isRemoved =
  /^\W*(?:\d+[.)]\s*)?(?:(?:tab|cap|inj|syp)\b[.\s]*)?[a-z][\w-]*(?: [a-z]{1,2}\d*\b)?(?: [\d.]+)?\W+(?:(?:removed|withdrawn|cancelled|band(?: kar\w*)?)\W*$|closed\b)/i;

/** "Purani goli Amlong band karni hai", and neither "5 din baad band karein" nor "band mat karo" */
const bandKaro =
  /^(?!.*(?:\b(?:phir|fir|baad|pachh?i|nantar|then|after|agar|jo|if|when|till?|until|mat|na|nah[iy]\w*|nako|bina)\b|\d ?(?:din|divas|d|days?|hafte|weeks?)\b)).*\bband?h? (?:kar|rakh)\w*/i;

/** "Combiflam 400 - do not take", "Chakkar aaye to Telma na lein", and not "Telma 40 OD, if BP is low do not take" */
const isForbidden = (line: string) =>
  notToTake.test(line) &&
  !/\b(?:if|when|after|then|agar|jab)\b/i.test(line) &&
  !doseOf(line).rhythm.time_slots?.length;

/** "Thermoseal paste BD for sensitivity", "Tab. Lactase for lactose intolerance": what it is taken against */
const ofTeeth =
  /\b(?:for (?:[a-z]+ ){0,3}|(?:tooth|teeth|dental|dentin\w*) )(?:(?:hyper-?)?sensitivity|intolerance)\b/gi;

/** "Avoid Combiflam", and not "Flagyl 400 TDS, avoid alcohol" or "Cetirizine for allergy". */
function isDenied(said: string) {
  // "Less by 5 mg every week until stopped", "not to be stopped", "till fever is off", "was stopped, restart now"
  const line = said
    .replace(doseOver, " ")
    .replace(ofTeeth, " ")
    .replace(endOfCourse, " ")
    .replace(stopsThen, " ")
    // "Week 2: 1 tab morning, stop" below week 1, and "below 150: nil" of an insulin
    .replace(/(?<=\bthen\b.*\d.*), ?stop\W*$|(?<=\d\W{0,3})\bnil\b/gi, " ")
    .replace(/\b(?:until|till?|not|never)\b[^.;,\d]{0,25}\b(?:stop(?:ped)?|off)\b/gi, " ")
    .replace(/\bstopped\b(?=(?:(?!\b(?:not?|never|don['’]?t)\b).)*\b(?:re-?start|resum))/gi, " ");
  const at = line.search(denial);
  // "Given at 10 am, next at 4 pm"
  if (/\bgiven\b.*\bnext\b/i.test(line)) return false;
  if (
    isOver.test(line.replace(NOT_THEN, " ")) ||
    isForbidden(line) ||
    isGivenAtOnce(line) ||
    noneOf.test(line) ||
    // "When to restart Ecosprin will be told after the test"
    /\bwhen to re-?start\b/i.test(line) ||
    isRemoved.test(said) ||
    // "Hold Ecosprin 3 days before the extraction"
    (!hasTimes(said) &&
      (bandKaro.test(said) ||
        firstIn(/^\W*(?:\d+[.)]\s*)?(?:please )?(?:(?:with)?hold|omit|skip)\s+(.*)$/i.exec(said)?.[1] ?? "")
          .length > 0))
  )
    return true;
  if (at < 0) return false;
  const before = line.slice(0, at);
  return !(isMedicineLine(before) || strength.test(before) || packetsIn(before).length);
}

const lengths = { day: 1, week: 7, month: 30, year: 365 } as const;

/** The days of "2 weeks". */
export const daysIn = (duration = "") => {
  const [, count, unit] = /^(\d+) (day|week|month|year)/.exec(duration) ?? [];
  return count ? Number(count) * lengths[unit as "day"] : undefined;
};

const INSTRUCTIONS: readonly (readonly [written: RegExp, text?: string])[] = [
  [/\b(?:after|before|with|between) (?:food|meals?|breakfast|lunch|dinner|bath)\b/i],
  [/\b(?:after|before|with|between) (?:milk|water)\b/i],
  [/\b(?:p\.?c|a\/f)\b/i, "After food"],
  [/\b(?:a\.?c|b\/f)\b/i, "Before food"],
  [/\bempty stomach\b/i, "On an empty stomach"],
  // The dose changes: "20 mg for 5 days, then stop".
  [/\bthen \S[^,;()]{3,80}/i],
];

/** What only the doctor's own words tell: how far apart two doses are, how much it is at most, and on which side. */
const inOwnWords = [
  APART,
  AT_MOST,
  /\b(?:left|right|[lr]t(?=\.? [a-z]{3})|[lr](?=\)?\.? (?:eye|ear|nostril|knee|leg|foot|arm|hand|shoulder)\b)|(?:both|each|either|affected)(?: the)? (?:eye|ear|nostril|side|knee|leg|foot|feet|arm|hand|shoulder)s?)\b/gi,
  /\b[LRB]\/?E\b/g,
  // What somebody must not do with it
  /\b(?:no|avoid) (?:alcohol|driving)\b|\b(?:do not|don['’]?t|never) (?:drive|drink|crush|chew)\b/gi,
  // "बाएं कान में", "baayen kaan", "ડાબી આંખમાં"
  /\b(?:baa?y|daa?y|don)[a-z]*(?= (?:kaan|kan|aa?nkh|naa?k|pair|haath|ghutn)\w*)|बाए|बाये|बाई|दाए|दाये|दाई|डाव्या|उजव्या|ડાબ|જમણ|বাম|ডান|ਖੱਬ|ਸੱਜ|இடது|வலது|ఎడమ|కుడి|ಎಡ|ಬಲ|ഇടത|വലത/giu,
];

/** Whoever swallows what is to be breathed in has taken no medicine, or a wrong one. */
const notSwallowed =
  /\b(?:inhal(?:e[ds]?|ations?|ing)|breathed? (?:it )?in|steam|nebuli[sz](?:ed?|ing|ations?|er)|neb|under (?:the |your )?tongue|sub-?lingual(?:ly)?|s\/l|dissolved?|chew(?:ed|able)?|suck(?:ed)?|(?:per|in(?:to)?(?: the)?) (?:rectum|vagina|vaginum|anus|back passage)|(?:rect|vagin)al(?:ly)?|p\/[rv]|pessar(?:y|ies)|suppositor(?:y|ies)|do not swallow|gargl(?:e[ds]?|ing)|mouth ?(?:wash|rinse)|spit(?: out)?)\b/i;

/** "DOLO 650" is easier to read as "Dolo 650"; short letters behind a name stay, as in "Telma AM". */
export const calm = (text: string) =>
  text.replace(/\b[A-Z]{4,}\b/g, (word) => word[0] + word.slice(1).toLowerCase());

/** "Hb 11.7 gm" is none that anybody takes. */
const ofValue =
  /^\W*(?:sodium|potassium|chloride|calcium|magnesium) on \d|^\W*(?:sodium|potassium|chloride)\W+\d{1,3}(?:\.\d+)?\W*$|^\W*(?:calcium|magnesium|iron|vitamin d3?)\W+\d{1,2}(?:\.\d+)?\W*(?:(?:low|high|normal)\W*)?$|\bmmhg\b|^\W*(?:pulse|bp|p\.?r|spo2|temp(?:erature)?|weight|height|iop|hb|ha?emoglobin|(?:s\.? |serum )?(?:creatinine|bilirubin)|(?:blood )?(?:urea(?! (?:cream|lotion|oint))|sugar)|[rf]bs)\b/i;

/** "Sugar 240", and not "Sugar   Glycomet 850" */
const isMeasured = (text: string) =>
  ofValue.test(withoutCondition(text)) && !firstIn(text.replace(/^\W*\w+\W+/, "")).length;

/** How many to buy. */
const toBuy = new RegExp(
  [
    // "10's", "#10", and not "1 hour after #2"
    /\b\d+ ?['’]s\b|(?<!\b(?:after|before|with|than|of) ?)# ?\d+/,
    // "1-0-1 (10)"
    /(?<=[\dx] ?-+ ?[\d½] ?)\(\d+\)/,
    // "Refill 3 times"
    /\(?\brefills?\W*(?:x ?)?\d+(?: times)?\)?/,
    // "Tablet 10 tablets;"
    /(?<=\b(?:tablet|capsule|syrup|cream|gel|drops|inhaler) )\d+ (?:tablet|capsule|bottle|tube|strip)s?(?=\s*;)/,
    // "Disp: 10", "(2 strips)", "(Tot:7 Tab)", "(10 tab)"
    /\b(?:supply|disp(?:ense)?)\W*\d+/,
    /[([]\d+ ?(?:strips?|bottles?|tubes?|packs?|nos?\.?)[)\]]/,
    // "1-0-0 - 1 strip"
    /\s[-–]+\s*\d+ ?(?:strips?|bottles?|tubes?|box(?:es)?|packs?)(?=\W*$)/,
    // and not "D Cold Total 1-0-1"
    // nor "max. total 12 puffs in a day"
    /\(?\b(?:tot(?:al)?|qty|quantity)\W*\d+(?![\d ]*[-+]|\d| ?(?:m[cg]|units?\b)|[^;,.]* (?:an?|per|in) (?:a )?(?:day|week)\b)(?: ?(?:tab|cap)\w*)?\)?/,
    /\([\d\s…]+(?:tab|cap)\w*\)/,
    // "10 DAYS [10]"
    /\[\d{1,3}\]\W*$/,
    // "1 HS 60 tabs"
    /(?<=\b(?:od|bd|bid|tds|tid|qid|hs|daily)\b.*)\b\d{2,} ?(?:tab|cap)(?:let|sule)?s?\b/,
    // "1 every night, 60 tablets", "SOS for pain 10 tabs"
    /(?<=[a-z]{2}\W+)\d{2,} ?(?:tab|cap)(?:let|sule)?s?(?=\W*$)/,
    // "30 days 30 Tab"
    /(?<=\d ?(?:days?|weeks?|months?)\W+)\d+(?: ?(?:tab|cap)\w*)?\W*$/,
    // "1 TDS 3D 9 tabs", and not "Telvas 3D 1 tab"
    /(?<=\b(?:od|bd|bid|tds|tid|qid|hs|daily)\b.*\d ?d\W+)\d+ ?(?:tab|cap)\w*\W*$/,
    // "Telma 40 30 tab 1-0-0", "1-0-0 30 tab"
    /(?<=(?:\d|m[cg]g?|ml)\)? )(?:[1-9]\d|\d{3}) ?(?:tab|cap)\w*(?=.*(?:\d ?[-–] ?\d|\b\d ?(?:od|bd|tds|hs|daily|(?:at |in the )?(?:morning|noon|evening|night))\b))/,
    /(?<=\d ?[-–] ?\d.*)\b\d{2,} ?(?:tab|cap)(?:let|sule)?s?\b/,
  ]
    .map(({ source }) => source)
    .join("|"),
  "gi",
);

const units = { w: "week", m: "month", d: "day", y: "year" } as const;

function inFull(written: string) {
  const [, count, unit = ""] = new RegExp(lasting.source, "i").exec(written)!;
  return `${Number(count)} ${units[unit[0]!.toLowerCase() as "d"]}${Number(count) > 1 ? "s" : ""}`;
}

const each = (texts: readonly string[]) => [
  ...new Set(texts.map((text) => text.toLowerCase().replace(/\s/g, "").replace(/k$/, "000iu"))),
];

/** The doctor's line, without its number. */
const ownWords = (line: string) =>
  line
    .replace(toBuy, "")
    // "(for sugar)" below it
    .replace(/^\s*\(([^()]*)\)\s*$/, "$1")
    .replace(
      new RegExp(`^[^\\p{L}\\d]*(?:\\d+(?:[.)](?!\\d)\\s*|\\s+(?!drops?\\b)(?=(?:${FORMS})\\b)))?`, "iu"),
      "",
    )
    .replace(/\s+/g, " ")
    .replaceAll(".;", ".")
    .trim();

interface Place {
  /** Under a heading such as "Rx". */
  isListed?: boolean;
  /** Where the line is surely one of a medicine to take: whatever else it looks like. */
  isTaken?: boolean;
  /** Where it may not be meant to be taken: then it has no times. */
  isDoubtful?: boolean;
  /** Where a word that nobody knows can be "twice". */
  isPhoto?: boolean;
  /** Where the paper speaks of ticks beside its medicines. */
  isToTick?: boolean;
}

/** "If no relief in 2 hours", "if not better" */
const notBetter =
  /\b(?:if|when) (?:still )?(?:no|not) (?:better|relie\w+|settl\w+|improv\w+|controlled|enough)\b/gi;

/** Makes another thing of a condition than a need: "when told", "if normal", "stop if it burns" */
const otherwise =
  /\b(?:not?|never|na|nahi+n?|mat|stop|skip|omit|hold|withhold|reduce|increase|decrease|change|(?:re-?)?start|begin|continue|then|until|till?|unless|told|tell|says?|call|advised|confirm\w*|normal|done|ready|over|finished|available|possible|tolerated|fasting|eating|pregnan\w*)\b/i;

const day = `(?:\\d{1,2}[/.]\\d{1,2}[/.](?:20)?\\d\\d|\\d{1,2}-\\d{1,2}-20\\d\\d|(?:\\d{1,2}(?:st|nd|rd|th)?[ -])?(?:${months})[a-z]*\\.?,?[ -]?20\\d\\d|(?:19|20)\\d\\d)`;

const afterDay = new RegExp(`${day}\\s*(?!\\p{Script=Latin})\\p{L}`, "iu");

/** What changes nothing of the times: since or until when, when to leave it away, and a length that was not read. */
const aside = new RegExp(
  `${HALF_READ.source}|(?<!\\b(?:from|start(?:ing)?|begin(?:ning)?)\\b[^;]{0,8})(?<!\\b(?:on|and)\\W+)\\b(?:(?:(?:since|till?|until|upto|up to|ends?|started|dated?)(?: on)?)\\W+)?${day}\\b|\\b(?:hold|withhold) if\\b[^;]*|(?:\\b(?:x|for)\\b|×)?\\s*(?<!\\bafter\\s*)(?:…|(?<=\\s)(?!(?:an?|of|on|in|to|by|no)\\b)[^\\s,;()]{1,2})\\s*(?:days?|weeks?|months?)\\b|(?:\\bx|\\bfor|×)\\s*…(?:\\s*/\\s*(?:7|12|52)\\b)?`,
  "gi",
);

const ofName = new RegExp(
  `^\\W*((?:[1-9]?½|[1-9]) ?${UNIT}(?= of )|[1-9]?[½¼¾] ?${UNIT}|\\d+ ?(?:ml|puffs?|drops?|tsp|spoons?|sachets?|units?))(?: of)? ([a-z]{4}.*)$`,
  "i",
);

/** "2 caps Evion 400", and not "2. Cap. Evion 400" */
const severalOf = /^\W*([2-9] (?:tabs|tablets|caps|capsules)) (?:of )?([A-Z].*)$/;

/** What stands before another medicine: "Zyxodac 5 OD in place of Telma", "Zyxodac 5 OD, 2 hours after Thyronorm" */
const beforeOther =
  "(?:\\b(?:(?:in place|instead) of|replac\\w+|(?:not|never) (?:\\w+ )?with|away from)|(?<=[a-z]{3} .*)\\b(?:from|after|before|than|due to|because of))";

const endsBeforeOther = new RegExp(`${beforeOther}\\W*$`, "i");

/** That and all behind it */
const besideOther = new RegExp(`(?<=[a-z]{3}.*)${beforeOther}\\s+[A-Z].*$`);

const ofForm = new RegExp(`\\s(?:${FORMS})\\b`, "i");

/** "Half a tablet of Clonotril at night" and "After breakfast: Telma 40", with the name first. */
function nameFirst(written: string) {
  // "If pain: 1 extra Morphine 10"
  const line = written
    .replace(/(?<=:\s+)\d extra (?=[A-Z][a-z]{3})/, "")
    // "CONTINUATION PHASE (HRE 3-FDC) 3 tablets once daily"
    .replace(/^\W*(?:intensive|continuation) phase\s*(?:\([ci]p\)\s*)?\(?([^()]*\bfdc\b[^()]*)\)?/i, "$1 ;");
  // "12:00 PM   Gutron 2.5"
  const [, hour, own] =
    /^\W*(\d?\d(?:[.:]\d\d)? ?[AaPp]\.?[Mm]\b\.?)[\s:–-]+([A-Z][a-z]{3}.*)$/.exec(line) ?? [];
  if (hour) return `${own} ; ${hour}`;
  const [, dose, rest] = ofName.exec(line) ?? severalOf.exec(line) ?? [];
  if (dose) return `${rest} ; ${dose}`;
  // "If it goes on: Midacip nasal spray, one puff"
  const [, when, then = ""] =
    /^\W*(?:\d+[.)]\s*)?((?:if|when|in case|for|during)\b[^:]{3,60}):\s+(.+)$/i.exec(line) ?? [];
  if (
    when &&
    !firstIn(then).length &&
    [withForm, withProduct, withStrength].some((words) => words.test(then))
  )
    return `${then} ; ${when}`;
  // "गैस — Digene"
  const [, need, named = ""] =
    /^[^\p{L}]*((?:(?!\p{Script=Latin})[\p{L}\p{M}\s])+)[-–—:]+\s+([a-z].*)$/iu.exec(line) ?? [];
  if (need && firstIn(named).length) return `${named} ; ${need.trim()}`;
  // "अमलोडिपिन 5 mg (Amlodipine)"
  const [inHindi, strong = "", name = ""] =
    /^[\s\p{Script=Devanagari}\p{M}]+([\d.]+ ?m[cg]g?)? ?\(([a-z ]+)\)/iu.exec(line) ?? [];
  if (inHindi) return `${name} ${strong} ; ${line.slice(inHindi.length)}`;
  if (firstIn(line).length) return line;
  for (const { index } of line.matchAll(/(?<=[\s(])[a-z]/gi)) {
    // "Blood thinner (Ecosprin 75) - after lunch"
    const rest = line[index - 1] === "(" ? line.slice(index).replace(")", " ;") : line.slice(index);
    if (!firstIn(rest).length || /^[a-z]+ \(/i.test(rest)) continue;
    // "Clobetamil-S oint (clobetasol)" has a name of its own.
    if (
      line[index - 1] === "(" &&
      ofForm.test(line.slice(0, index)) &&
      !hasTimes(line.slice(0, index)) &&
      !isOrdinary(firstWord(line) ?? "of")
    )
      return line;
    if (endsBeforeOther.test(line.slice(0, index))) return line;
    const before = line.slice(0, index).replace(/^\W*\d+[.)]\s*|\b(?:of|with)\s*$|[\s:(–-]+$/gi, "");
    // Not behind "Zyxocef (Cefixime)"
    const isBehind = !isGeneric(rest) && wordsIn(before.replace(lead, "")).length > 1;
    // "Theo" of "Tab. Theo Asthalin" is no word of how to take it.
    return goesOn(before) || (isOrdinary(before) && !isMedicineLine(before)) || isBehind
      ? `${rest} ; ${before}`
      : line;
  }
  return line;
}

/** "Cetaphil lotion", and how doctors write how often: nobody writes it of anything but a medicine. */
const notation = new RegExp(
  `${withForm.source}|${COUNTS.source}|\\b(?:od|bd|bid|tds|tid|qid|qds|hs|sos|prn)\\b`,
  "iu",
);

/** What is mostly taken once, or once a week: for worms, lice or thrush, after sex, before a test. */
const takenOnce =
  /\b(?:albendazole|pyrantel|combantrin|permethrin|ivermectin|praziquantel|secnidazole|fluconazole.*\b150|levonorgestrel \(em|abortion|mife\w+|misopros\w+|cabergoline|peglec)\b|एल्ब/i;

function changesStrength(text: string) {
  const counts = "[0-3½]-[0-3½]-[0-3½]";
  const [, one, other] =
    new RegExp(`(?<![\\d-])(\\d[\\d.]*),? ?${counts}\\s+(\\d[\\d.]*),? ?${counts}`).exec(text) ?? [];
  return one !== other;
}

/** "1 tab in the morning," goes on in a line that is not there. */
const goesOnBelow = /\b(?:morning|noon|evening|breakfast|lunch|dinner),$/i;

/** Times that are likelier hold in 98 of 100 papers of people that nothing was learnt from. */
const LIKELY = 0.7;

/** These hold though a word stands beside them that can tell of another. */
const SURE = 0.9;

/** More than four tablets at a time */
const manyOnPhoto =
  /(?<![\d.:])(?:[5-9]|\d\d+)(?![\d:½]|\.\d| ?(?:min|drops?|units?|iu|puffs?|m[gl]|mcg|gm?\b|[ap]\.?m\b))/i;

/** "2 tab", "1½ at night" */
const countIn = (amount: string) => (Number.parseFloat(amount) || 0) + (amount.includes("½") ? 0.5 : 0);

/** Whether all tablets of a day hold more of a medicine than `most`, as far as they are told by their number. */
function isMoreThan(
  most: number,
  name: string,
  strengths: readonly string[],
  { amounts, time_slots = [] }: ReturnType<typeof doseOf>["rhythm"],
  doses: readonly string[],
) {
  const strength = Number(
    / (\d[\d.]*)$/.exec(name)?.[1] ?? /^([\d.]+) ?mg$/i.exec(strengths[0] ?? "")?.[1] ?? 0,
  );
  const counts = (amounts ?? doses[0] ?? "1").split(", ");
  if (counts.some((amount) => /\d ?(?:m[cgl]|g\b|drops?|spoons?|tsp)/i.test(amount))) return false;
  const tablets =
    counts.length > 1
      ? counts.reduce((sum, amount) => sum + countIn(amount), 0)
      : countIn(counts[0]!) * time_slots.length;
  // "Lanoxin 250" is in micrograms.
  return strength * tablets * (most < 1 && strength > 50 ? 0.001 : 1) > most;
}

/** "Betacard AT at night", "Amlong-AT subah", "Telma AT 1 morning", and not "Telma AT 9 PM": it ends the name there. */
const withAtenolol =
  /(?<=^\W*(?:\d+\W+)?(?:[Tt]ab\w*\W+|TAB\W+)?[A-Za-z]+[a-z]{2}[ -])AT(?= (?:(?:[1-3½]|1\/2) (?![AaPp]\.?[Mm]\b|baje\b|o['’]))?\p{L})/u;

/** When to take what is taken before a meal: what is taken after it has its reminder an hour later. */
const BEFORE_MEALS = (
  [
    ["09:00", "08:00", "breakfast", "empty stomach|bbf", "0?9(?:[:.]00)? ?a\\.?m|09:00"],
    ["14:00", "13:00", "lunch", "", "0?2(?:[:.]00)? ?p\\.?m|14:00"],
    ["21:00", "20:30", "dinner|supper", "", "0?9(?:[:.]00)? ?p\\.?m|21:00|hs|bed ?time"],
  ] as const
).map(([time, before, meal, others, own]) => ({
  time,
  before,
  said: new RegExp(
    `\\b(?:before (?:(?:breakfast|lunch)(?: and |[ ,&+/]+))*(?:food|meals?|${meal})|a\\.?c|b/f${others && `|${others}`})\\b`,
    "i",
  ),
  own: new RegExp(`\\b(?:${own})\\b`, "i"),
}));

const beforeMeal = (time: string, line: string) =>
  BEFORE_MEALS.find((one) => one.time === time && one.said.test(line) && !one.own.test(line))?.before ?? time;

function readText(
  entry: Entry,
  { isListed = entry.isListed || entry.text.startsWith(ROW), isTaken, isDoubtful, isPhoto }: Place,
): PrescribedMedicine | undefined {
  const asked = entry.text
    .replace(toBuy, "")
    .replace(doseOver, " ")
    .replace(NEXT_DAYS, " ")
    .replace(withAtenolol, "$& ;")
    .trim();
  const written = asked.replace(SOON, " ").trim();
  // "AMLONG 5 બંધ કરવી"
  const isForeign = /(?!\p{Script=Latin})\p{L}/u.test(written);
  if (isDenied(written) || (isForeign && isDenied(inEnglish(written))) || (!isTaken && isMeasured(written)))
    return;
  const isRow = written.startsWith(ROW.trim());
  const read = inPlainWords(written.replace(/^\W*(?:and|also|plus)\s+(?=[A-Z])/, "")).replace(label, "");
  const plain = read.replace(unreadAmount, " ");
  // What tells how many are taken when, "1-0-1", is not changed by what the camera missed behind it.
  const [counts] = plain.match(COUNTS) ?? [];
  const known = plain.indexOf(counts ?? plain) + (counts ?? plain).length;
  const whole = nameFirst(plain.slice(0, known) + plain.slice(known).replace(/…(?!\s*[\d½])/g, " "));
  // "Warf 2 evening" may be one of 2 mg: nobody is told to take two.
  const [strong = "", count = ""] =
    /^\W*(?:\d+[.)]\s*)?[a-z][a-z. -]*[a-z] ([2-4](?=[\s;]+[a-z])|[5-9](?= (?:tab|cap)))/i.exec(whole) ?? [];
  const behindStrong = whole.slice(strong.length).replace(/^[\s;]+/, "");
  // So may "Concor 5 tab OD" be one of 5 mg, where that is sold.
  const [[sold, another] = []] = packetsIn(strong);
  const isOneTablet =
    /^(?:tab|cap)(?:let|sule)?\b/i.test(behindStrong) &&
    !another &&
    !!sold?.strengths?.split(", ").includes(count);
  const isStrength =
    (isOneTablet || startsWithTime.test(behindStrong)) &&
    // Of "Myoril 4 HS x 5 days" nobody takes four.
    !/\d(?! ?min|\d)/.test(behindStrong.replace(new RegExp(lasting.source, "gi"), " ")) &&
    // "2 at night" in a line of its own is how many.
    !/;\s*[2-4]\s/.test(entry.written);
  const howTaken =
    isOneTablet && lead.exec(whole)?.[1] ? behindStrong.replace(/^[a-z]+[.\s]*/i, "") : behindStrong;
  const line = strong && isStrength ? `${strong} ;; ${howTaken}` : whole;
  const [start, leadingForm] = lead.exec(line)!;
  const ownName = line
    .slice(start.length)
    .replace(nameEnds, "")
    // "ORS थोड़ा-थोड़ा", and not "खोकल्याचे medicine ॲस्कोरिल"
    .replace(/(?<=^[^\p{L}]*[a-z](?:.*[a-z])?[^\p{L}]*)\s(?!\p{Script=Latin})\p{L}[^()]*$/iu, "")
    .replace(/[-/\s]+$/, "");
  const counted = calm(
    ownName
      .replace(/^(?:then|later|there-?after|afterwards)[\s,]+/i, "")
      .replace(halfOfName, "")
      .replace(kindOfForm, ""),
  );
  // The 2 of "Wysolone 5 2 daily" is how many, and the 30 of "Losar 50 30" are to buy.
  const name = counted.replace(/(?<=[ -]\d[\d.]*)(?: (?:\d|10|15|30|60|90))+$/, "");
  // "Pan ; 40 mg" in a table
  const ofIt = line.replace(besideOther, "");
  const [own, ...besideIt] = packetsIn(ofIt);
  const packets = own ? [own, ...besideIt] : packetsIn(ofIt.replace(/ ; (?=\d)/, " "));
  // "D3" is one too.
  const hasForm = (leadingForm?.length ?? 0) > 1 || /\b(?:tablets?|capsules?)\b/i.test(line);
  const isClear = packets.length > 0 || isRow || hasForm || isTaken;
  const isName =
    isClear || withStrength.test(line) ? /[a-z]|(?:\p{Script=Devanagari}\p{M}*){2}/iu : /[a-z]{3}/i;
  if (
    !isName.test(name) ||
    (/^\W*…/.test(ownName) && !/[a-z]{3}/i.test(name)) ||
    name.length > 60 ||
    /^[^(]*\)|^\//.test(name) ||
    /^(?:above|below)\b/i.test(name) ||
    noStart.test(name) ||
    // "Sugar tablet 1-0-1" is one, and not "Continue BP tablets".
    (/^(?:sugar|bp|pressure|diabetes|thyroid)$/i.test(name) && !(ofForm.test(line) && hasTimes(line))) ||
    ofDiary.test(name) ||
    // "टीके के बाद" (after the vaccine)
    /^टीक/.test(name) ||
    (!isTaken && noName.test(name))
  )
    return;
  // "Preventive (daily, 3 months):" heads the next ones.
  if (!packets.length && !leadingForm && !/\d/.test(name) && /:\s*$/.test(written)) return;
  // "Below 60" is no name with its strength.
  // "Protein powder 2 tsp in the evening", "Ayurvedic churna 1 spoon at night"
  const { rhythm: often, doses: poured } = doseOf(line);
  const isMeasuredOut =
    withProduct.test(line) &&
    !noName.test(name) &&
    !!often.frequency &&
    (poured.length > 0 || !!often.amounts);
  // "Biotin 20 mg Tablet" is one, though people write of it every day.
  const isWeighed =
    /^[a-z]{4,} \d[\d.]* ?m[cg]g?\b/i.test(line.slice(start.length)) && (!!formIn(line) || !!often.frequency);
  const isSure = packets.length || leadingForm || isRow || withForm.test(line) || isMeasuredOut || isWeighed;
  if (!isSure && isOrdinary(name.replace(/\d/g, ""))) return;

  const behind = line.slice(start.length + ownName.length);
  // In "Telmisartan (Telma 40)" the number belongs to the name.
  const withoutBrand = behind
    .replace(/^\s*\(\d+(?:\.\d+)?\)/, /\d/.test(ownName) ? "$&" : " ")
    .replace(/\(([a-z][a-z -]+) \d+\)/gi, (all, brand: string) => (packetsIn(brand).length ? " " : all));
  // "(Clopilet or Plavix)", "(Paracetamol 325, Dicyclomine 20)"
  const named = /\((?:[^()\d]|\b[a-z]\d+\b)+\)|\((?:[a-z][a-z -]{4,} \d+(?:\.\d+)?\s*[,+&/]?\s*){2,}\)/gi;
  // In "Augmentin 625 (Amoxicillin 500 mg)" the second is no other dose.
  const salt = /\d/.test(ownName) ? /\([a-z][a-z -]{3,} \d+(?:\.\d+)? ?m[cg]g?\)/gi : /$^/;
  const text = takenApart(
    withoutBrand
      .replace(salt, " ")
      .replace(named, (all) => (packetsIn(all).length && !goesOn(all) ? " " : all)),
  );
  const ends = text.take(COURSE);
  const starts = text.take(START);
  const denied = text.take(NOT_THEN);
  const remarks = remarksIn(text);
  ends.push(...text.take(lastDay));
  const dosing = doseIn(
    text,
    packets.flat().map((medicine) => medicine.name),
  );
  const { composition, lasts } = dosing;
  // "1 if an attack comes", "max 3 a day": nobody takes daily of what only a condition or the most is told.
  const [before = "", condition] = dosing.left.split(ofNeed);
  const isNeed =
    condition !== undefined && !lasts.length && wordsIn(before).every((word) => isOrdinary(word));
  const isMost = !!behind.match(AT_MOST)?.some((most) => /\d.*(?:day|\/ ?d\b|24|times|daily)/i.test(most));
  const isOnlyNeeded =
    dosing.rhythm.isOnlyNeeded ||
    (!dosing.rhythm.frequency &&
      // "With meals, max 2000 mg a day"
      (isNeed || (isMost && !/\b(?:food|meals?|breakfast|lunch|dinner|stomach)\b/i.test(behind))) &&
      !otherwise.test([dosing.left, ...remarks].join(" ").replace(notBetter, "")));
  const rhythm =
    isOnlyNeeded && !dosing.rhythm.frequency
      ? { ...dosing.rhythm, frequency: "as_needed", time_slots: [], isConditional: true }
      : dosing.rhythm;
  const isInsulin = packets.flat().some((medicine) => medicine.class === "insulin");
  // Of an insulin of 40 IU in each ml, 20 units are taken: "Huminsulin R 40 IU" tells of no dose.
  const isInEachMl = (written: string) =>
    isInsulin &&
    /^(?:40|[1235]00) ?(?:iu|u)$/i.test(written) &&
    (/iu$/i.test(written) ||
      !!rhythm.units ||
      !!rhythm.amounts ||
      dosing.strengths.some((other) => /units?$/i.test(other)));
  const strengths = dosing.strengths.filter((written) => !isInEachMl(written));
  // "Clopilet 75   0-1-0   Giddiness x 5 days": what is taken for good does not end with a complaint.
  const [beforeLength = ""] = /[^\d;()]*$/.exec(behind.slice(0, behind.indexOf(lasts[0] ?? "")))!;
  const isOfComplaint =
    packets.flat().some((medicine) => isOne(medicine, ["forGood"])) &&
    !/\bfor [a-z]/i.test(beforeLength) &&
    isIllness(beforeLength);
  // Of a bottle of 100 ml, 5 are taken, and a vial of 5 ml is one.
  const isPoured = (dose: string) => /ml$/i.test(dose);
  const isVial = dosing.doses.some((dose) => /vial|respule|amp|sachet/i.test(dose));
  // "Syp. Alex (60 ml)   10 ml morning, 10 ml night"
  const isBottle = dosing.doses.filter(isPoured).length + (/ml/i.test(rhythm.amounts ?? "") ? 1 : 0) > 1;
  const doses = dosing.doses.filter(
    (dose) => !isPoured(dose) || !(isVial || (isBottle && Number.parseFloat(dose) > 49)),
  );
  const said = dosing.left.replace(aside, " ");
  // A speck behind the dose, or a word that the camera did not get
  const left = said.replace(/(?<=;[^;]*)…(?=[^;]*$)/g, " ");
  const isCut =
    plain !== read ||
    written.includes("…") ||
    /(?:[x×]|\b[obt]ds?|\bhs|-\d) ?\d+\W*$/i.test(written) ||
    (!!counts && plain.slice(known).includes("…")) ||
    left !== dosing.left ||
    line !== whole ||
    halfOfName.test(ownName) ||
    // The 2 of "Lactare 2 BD" may be how many.
    (!counts && /^[a-z-]+ [2-4]$/i.test(ownName)) ||
    remarks.length + denied.length + ends.length + starts.length > 0 ||
    written !== asked ||
    withoutBrand !== behind ||
    !!rhythm.isConditional ||
    isOfComplaint ||
    // "Twice a day, only while it hurts"
    /\b(?:while|as long|until|till?|unless)\b/i.test(left) ||
    // "Note: raat ko gaadi na chalayen"
    /\bnotes?\s*:/i.test(entry.written) ||
    // "SOS" beside "Fever"
    (rhythm.frequency === "as_needed" && wordsIn(left).some((word) => word.length > 3 && !formIn(word))) ||
    notSwallowed.test(entry.written) ||
    // "Iron ke saath nahi", "(no pregnancy)"
    /\b(?:nahi\w*|mat)\b|नहीं|\((?:no|not|never)\b/i.test(entry.written) ||
    inOwnWords.some((words) => written.search(words) >= 0) ||
    // "Momate cream on the face at night"
    (isRow ? / {3}both(?: {3}|$)/i.test(entry.written) : formIn(line) === "cream" && onSkin.test(behind)) ||
    // What says both before and after food
    (/\bbefore food\b/i.test(behind) && /\bafter food\b/i.test(behind));
  // "T. Paracetamol 500"
  const form = formIn(line) ?? (/^t$/i.test(leadingForm ?? "") ? "tablet" : undefined);
  const substances = packets.flat();
  const notDaily = substances.find(
    (medicine) =>
      medicine.notDaily &&
      // "Rybelsus 7 (Semaglutide)" is the tablet for every day, and no weekly injection.
      !substances.some(({ name }) => name === `${medicine.name} tablet`),
  )?.notDaily;
  const frequency = notDaily ?? rhythm.frequency;
  // "Zyxocef 200 BD"
  const isWritten =
    (withStrength.test(line) && (notation.test(plain) || (!!frequency && !isOrdinary(name)))) ||
    plain.search(COUNTS) > 0;
  const signs = [
    leadingForm ?? form ?? withProduct.test(line),
    // "1 tsp in the morning" tells how much, and when.
    strengths.length + doses.length + lasts.length || isWritten || rhythm.amounts,
    notDaily ?? dosing.rhythm.frequency,
  ].filter(Boolean).length;
  // "T. Lakshmi" is a patient.
  if (!isTaken && !packets.length && leadingForm?.length === 1 && signs < 2) return;
  const isPlain =
    isRow ||
    entry.isListed ||
    begins(written) ||
    notation.test(plain) ||
    withStrength.test(line) ||
    withProduct.test(line);
  // What stands in no table is read too, where the line can be nothing else.
  const wanted = isTaken
    ? 0
    : packets.length
      ? isListed && line === plain
        ? 0
        : 1
      : isListed && isPlain
        ? 1
        : 2;
  if (signs < wanted) return;
  // "Metformin 500 mg + Glimepiride 2 mg" is called by both.
  const isOfSalts = isGeneric(ownName) && /^\s*[\d.]+ ?(?:m[cg]g?|g|iu)?\s*\+\s*[a-z]{4}/i.test(behind);
  const salts = isOfSalts ? [...behind.matchAll(/\+\s*([a-z][a-z -]*[a-z])(?=\s*\d)/gi)] : [];
  const contents = salts.length && composition ? `${name} ${composition}` : composition;
  const fullName = [name, ...salts.map(([, salt]) => calm(salt!))].join(" + ");
  const held = fullName.includes(" + ") ? packets.flat() : packets[0];
  const generic_name = [...new Set(held?.map((one) => one.name))].join(" + ") || undefined;
  // How often it is shown in the doctor's own words tells on which days.
  const open = rhythm.isNotDaily
    ? left.replace(/\d+(?:st|nd|rd|th)?/g, " ")
    : isOnlyNeeded && !isPhoto
      ? ""
      : rhythm.frequency === "as_needed"
        ? withoutCondition(left)
        : left;
  // Where figures are left that nobody explains, all words together tell whether the times hold.
  const hasFigures = /\d/.test(open);
  const times = rhythm.frequency === "as_needed" ? "sos" : (rhythm.time_slots?.length ?? 0);
  const { chance } = chanceOfTimes(times, ownWords(entry.written), name);
  const isUnclear =
    isDoubtful ||
    (entry.text.match(doseOver) ?? []).some((said) =>
      doseOf(said).rhythm.time_slots?.some((time) => rhythm.time_slots?.includes(time)),
    ) ||
    entry.isForLater ||
    // "Tab. Zincovit, start when the rash is better: 1 OD"
    startsLater.test(written) ||
    // "Inj ke 1 hafte baad shuru"
    /\bba+d (?:se )?(?:shuru|start|chalu)\b|बाद (?:से )?(?:शुरू|चालू)/i.test(entry.written) ||
    (!isRow && goesOnBelow.test(entry.text.trim())) ||
    // "2 mg / 3 mg on alternate days" is taken every day.
    (rhythm.frequency === "Every other day" && (!!composition || / \/ \d/.test(name))) ||
    rhythm.isDoubtful ||
    // "10, 1-0-1   20, 1-0-1" is what was taken, and what is taken now.
    changesStrength(written) ||
    (hasFigures && chance < LIKELY) ||
    denied.some((said) => ownTime.test(said)) ||
    new Set(lasts.map(inFull)).size > 1 ||
    // "2 tab night 4 days, 1 tab 4 days" are two steps, though each is as long.
    (lasts.length > 1 && !!rhythm.amounts && doses.length > 0) ||
    starts.length > 1 ||
    (written.match(COURSE) ?? []).length > 1 ||
    // Nobody takes it every day, unless the paper says for how long.
    (!!rhythm.time_slots?.length &&
      ((!lasts.length && !ends.length && takenOnce.test(`${generic_name} ${written}`)) ||
        /\b60 ?k\b|\b60,?000\b|\b6 ?lakh/i.test(written) ||
        // Most capsules of it are for a week.
        (/^vitamin d3?$/i.test(generic_name ?? "") &&
          !strengths.length &&
          !/drops|syrup/.test(form ?? "") &&
          !/\bml\b|calci/i.test(written)))) ||
    // "BD 10 days after the period" is not taken yet.
    /(?<!\b(?:till?|until)\b[^;,]{0,12})\b(?:days?|weeks?|months?) (?:after|before|prior to) (?!(?:(?:each|every|the|main) )*(?:food|meals?|breakfast|lunch|dinner|bath|milk|bed|sleep|feeds?)\b|\d)/i.test(
      remarks.reduce((text, remark) => text.replace(remark, " "), plain),
    ) ||
    // "1-0-0 x 3 doses", "OD, stat dose only"
    (!rhythm.isNotDaily &&
      /\b(?:\d+|stat) doses?\b/i.test(said) &&
      // "Once daily, 56 doses" are as many days.
      !(rhythm.frequency === "once_daily" && /\b\d\d+ doses\b/i.test(said))) ||
    // "Amlong 5 10 mg" may be the old dose and the new one, and not "Glycomet GP 1 500 mg".
    (/tab|cap/.test(form ?? "") &&
      (packets[0]?.length ?? 1) < 2 &&
      strengths.some(
        (written) =>
          /^[\d.]+ ?(?:m[cg]g?|gm?)$/i.test(written) &&
          / [\d.]+$/.test(name) &&
          !name.endsWith(` ${Number.parseFloat(written)}`),
      )) ||
    // "5.1.27, 6.1.27" are its only days, and so is "on 5.1.27".
    (dosing.left.match(new RegExp(day, "gi")) ?? []).length > 1 ||
    new RegExp(`\\bon ${day}`, "i").test(dosing.left) ||
    // "10/12 ko" is a day, and not ten months.
    /\d\/\d{1,2} ko\b/i.test(written) ||
    // "जरुरत पड़ने पर", "दर्द रहने पर" are only then, and "बुखार रहने पर दिखाएं" asks to come.
    // "दर्द होने" in a narrow cell goes on below it.
    (/(?:रह|लग|पड|हो)ने\s*(?:पर|$|[\d;x×])/.test(plain) && !/दिखा|डॉक्टर|मिल|संपर्क|सम्पर्क/.test(written)) ||
    // "04/01/27 થી" can be the first.
    afterDay.test(plain) ||
    // It may be the last.
    namesDay(said.replace(/\(\d+(?:\.\d+)?\/\d+\)/g, " ")) ||
    [strengths, doses].some((found) => each(found).length > 1) ||
    // "22 units before breakfast" and 14 at another time
    strengths.some(
      (written) =>
        /units?$/i.test(written) && !(rhythm.units ?? rhythm.amounts ?? written).startsWith(written),
    ) ||
    mayChange(open, isPhoto, chance > SURE) ||
    name.includes("…") ||
    /[ -]\d[\d.]* \d$/.test(counted) ||
    // Beside "Morning", it was how many then.
    (ownName.endsWith("…") && ownTime.test(behind.slice(0, 12))) ||
    // Nobody takes 120 ml of a syrup, or 74 tablets: they were 10, and "¾".
    (form === "syrup" && doses.some((dose) => /ml$/i.test(dose) && Number.parseFloat(dose) > 60)) ||
    // On a photo, 7 tablets are mostly one.
    (!rhythm.units &&
      (isPhoto ? manyOnPhoto : /\b\d\d+(?!\d| ?(?:min|drops|units|m[gl]|mcg|[ap]\.?m))/i).test(
        [rhythm.amounts, ...doses].join("; "),
      ) &&
      form !== "injection" &&
      !isInsulin) ||
    // "Atorva 80 2-0-1" had a dash where the 2 is.
    (packets.flat().length === 1 &&
      isMoreThan(packets[0]?.[0]?.mostADay ?? Number.POSITIVE_INFINITY, name, strengths, rhythm, doses)) ||
    // "Warf 5 TDS" would make anybody bleed.
    (["onceADay", "twiceADay"] as const).some(
      (often, at) =>
        (rhythm.time_slots?.length ?? 0) > at + 1 &&
        packets.flat().some((medicine) => isOne(medicine, [often])),
    ) ||
    // What a camera made of "½", or left of "½ tab".
    (/tab|cap/.test(form ?? "") && strengths.some((written) => written.endsWith("%"))) ||
    (!!leadingForm && /\b(?:tab|cap)s?\b/i.test(left)) ||
    /^\W*(?:increase|reduce|decrease|change)/i.test(written) ||
    // "ORS 2 packets daily" is drunk all day long.
    (rhythm.time_slots?.length === 1 && /^(?:ors|electral)\b/i.test(name)) ||
    // When it was given: nobody has a reminder at 10:20, or for a drip.
    rhythm.time_slots?.some((time) => !/:[03]0$/.test(time)) ||
    (/\b(?:stat|i\.?[vm]|infusion)\b/i.test(line) && /\d ?[ap]\.?m\b|\d:\d\d/i.test(line)) ||
    // By the sugar that is measured
    (!!frequency &&
      !rhythm.units &&
      !rhythm.amounts &&
      isInsulin &&
      !strengths.some((written) => /(?:iu|units?)$/i.test(written))) ||
    (!frequency && ownWords(entry.written).length > name.length + 8);
  // "10 units HS, increase by 2 units" is no dose of 2.
  const [first = ""] = strengths;
  const isNext = behind.replace(/^\W+/, "").startsWith(first);
  const sureDosage = each(strengths).length === 1 && isNext ? strengthIn(first) : undefined;
  if (isUnclear)
    return {
      name: fullName,
      generic_name,
      dosage: sureDosage,
      form,
      instructions: ownWords(entry.written),
    };
  const [dose] = doses
    .map((amount) => amount.replace(/^(?:½|1\/2)$/, "½ each time"))
    .filter((amount) => !/^(?:1|one) ?(?!tsp|tbsp|tea|table ?s|spoon)[tcs]\w+$/i.test(amount));
  const inEach = rhythm.units ?? strengthIn(strengths[0] ?? "");
  const dosage = form === "syrup" && isPoured(dose ?? "") ? strengthIn(dose!) : inEach;
  // Which days these are is as important as how many.
  if (rhythm.isNotDaily)
    return {
      name: fullName,
      generic_name,
      dosage: inEach,
      form,
      frequency,
      time_slots: [],
      instructions: ownWords(entry.written),
    };
  const instructions = INSTRUCTIONS.flatMap(([words, text]) => {
    // "After breakfast and after dinner" are two.
    const found = behind.match(new RegExp(words.source, "gi")) ?? [];
    const said = found.map(
      (one) =>
        text ?? capital(one.trim().replace(/(?<!\bon |\bevery )\b[A-Z]\w*/g, (word) => word.toLowerCase())),
    );
    const ofAnyMeal = / (?:food|meals?)$/i;
    return said.filter(
      (one, at) =>
        !rhythm.amounts?.toLowerCase().includes(one.toLowerCase()) &&
        // "After food" says less than "after breakfast", and no more than "after meals".
        !(
          ofAnyMeal.test(one) &&
          said.some((other, first) =>
            ofAnyMeal.test(other) ? first < at : / (?:breakfast|lunch|dinner)$/i.test(other),
          )
        ),
    );
  });
  const meals = line.replace(NOT_THEN, " ");
  // A daily reminder for it can kill, also where the paper says so.
  const isOtherwise = !!notDaily && !!rhythm.frequency && !rhythm.isNotDaily;
  return {
    name: fullName,
    generic_name,
    dosage: hasFigures ? sureDosage : dosage,
    form,
    frequency,
    time_slots: notDaily ? [] : rhythm.time_slots?.map((time) => beforeMeal(time, meals)),
    duration: lasts[0] && !isOfComplaint ? inFull(lasts[0]) : undefined,
    ...courseIn(asked),
    instructions:
      (isOtherwise && `Never every day: ask your doctor on which day. ${ownWords(entry.written)}`) ||
      ((isCut || hasFigures || mayChange(open, isPhoto)) && ownWords(entry.written)) ||
      [...new Set([rhythm.amounts, dose && capital(dose), ...instructions, inEach, contents])]
        .filter((text) => text && text.toLowerCase() !== dosage?.toLowerCase())
        .join(", ") ||
      undefined,
  };
}

/** What a note says of the dose now, and not of a former one. */
function changesDose(note: string) {
  const now = inPlainWords(note).replace(
    /\b(?:was|were|earlier|previously|\w+ed from|check|monitor|measure|test|watch|walk|drink|avoid|call|do not)\b[^,;]*/gi,
    " ",
  );
  const { rhythm, doses, strengths } = doseIn(takenApart(now));
  const changed =
    /^\W*(?:if|when)\b|\b(?:re-?)?(?:start|begin|resume)(?:ing)?\b|\b(?:then|increas|reduc|decreas|taper|gradual|skip|omit|except|alternate|only|instead|half|double|extra|next|first)/i;
  return !!rhythm.frequency || doses.length + strengths.length > 0 || changed.test(now) || afterDay.test(now);
}

/** Whether only a complaint is told, also where a letter of it was misread: "Feyer, cold 2 days". */
export const isComplaint = (line: string) =>
  isNearlyOrdinary(line) &&
  !changesDose(line) &&
  !/\b(?:continue|same|rest|others?|all|takes?|give|medicines?|tablets?|drugs?|doses?)\b/i.test(line);

/** Parts the steps of a course: "40 mg OD x 5 days, 20 mg OD x 5 days, then stop" */
const nextStep =
  /\s*[,;.]?\s*(?:\b(?:and )?(?:then|followed by|there-?after|afterwards|after that|later)\b|→|->)\s*|(?<=(?:\d|\b(?:one|two|three|four|six)) ?(?:d|days?|weeks?|wks?|months?))\s*[,;]\s*/i;

/** "10 OD after that", and neither "30 min before breakfast" nor "6 am" */
const withFigure = /^\W*(?![\d-]+ ?(?:min|h(?:ou)?rs?\b|[ap]\.?m\b)|\d?\d[:.]\d\d\b)[\d½¼]/i;

/** "1 गोली 5 दिन, फिर आधी 5 दिन" has steps, too. */
function stepsOf(text: string) {
  const plain = /[\u0600-\u0d7f]|\bphir\b/i.test(text) ? inEnglish(text) : text;
  return (/\bthen\b/.test(plain) ? plain : text).split(nextStep);
}

/** A course of which only the dose changes, and not the times: how much it is when, the doctor's own words tell. */
function inSteps(entry: Entry, place: Place): PrescribedMedicine | undefined {
  const [first = "", ...others] = stepsOf(entry.text).filter((step) => /\w/.test(step));
  const last = others.at(-1) ?? "";
  // "BD x 5 days, then SOS": what is only taken when needed has no times.
  const isThenNeeded = doseOf(last).rhythm.frequency === "as_needed";
  const stops = isThenNeeded || /^stop\b/i.test(last);
  const steps = stops ? others.slice(0, -1) : others;
  // "Zyxo daily for 2 months. Then Zyxa daily for 4 months" are two.
  const isOther = (step: string) => {
    // So are HRZE and HRE.
    const [, word = ""] = /^\W*([A-Z][a-z]{3,}|[HRZE]{2,4}\b)/.exec(step.replace(lead, "")) ?? [];
    return !!word && !isOrdinary(word) && !first.includes(word);
  };
  if (steps.some(isOther)) return;
  const start = steps.length || isThenNeeded ? readText({ ...entry, text: first }, place) : undefined;
  // "DOLO 650" is told as "Dolo 650".
  const at = first.toLowerCase().indexOf(start?.name.toLowerCase() ?? "");
  if (!start?.time_slots?.length || at < 0) return;
  const name = first.slice(0, at + start.name.length);
  const slots = start.time_slots;
  const read = steps.map((step) => {
    const { rhythm, doses, strengths } = doseOf(step);
    if (!rhythm.frequency && !doses.length && !strengths.length) return undefined;
    // "20 mg x 5 days" is taken as often as before.
    const often = rhythm.frequency ? "" : ` ; ${slots.length} times a day`;
    // Of "Donep 5 x 1 month, then 10 mg" the 5 is no part of the second.
    const own = strengths.length ? name.replace(/ [\d.]+$/, "") : name;
    const medicine = readText({ ...entry, text: `${own} ; ${step}${often}` }, place);
    const isSame = ownTime.test(inPlainWords(step))
      ? medicine?.time_slots?.join() === slots.join()
      : medicine?.time_slots?.length === slots.length;
    return isSame ? medicine : undefined;
  });
  const lengths = [start, ...read].map((step) => daysIn(step?.duration));
  const isOpen = !lengths.at(-1) && !stops;
  if (read.includes(undefined) || lengths.slice(0, isOpen ? -1 : undefined).includes(undefined)) return;
  const days = lengths.reduce<number>((sum, length) => sum + (length ?? 0), 0);
  return {
    ...start,
    dosage: steps.length ? undefined : start.dosage,
    duration: isOpen ? undefined : `${days} day${days > 1 ? "s" : ""}`,
    until: read.at(-1)?.until,
    instructions: ownWords(entry.written),
  };
}

/** "Scalp", "may make drowsy", and neither "Active" nor the initials of a nurse */
const saysMore = (note: string) =>
  /\p{Ll}{3}|\p{L}[\p{L}\p{M}]{3}/u.test(note) &&
  !/^\W*(?:active|avail\w*|cont\w*|same|unchanged|(?:dose )?changed|new|old|tablets?|capsules?)\W*$/i.test(
    note,
  );

const needFirst =
  /(?<=(?:[,;.‖]|\b(?:days?|weeks?|months?|food|daily|[obt]ds?|hs)\b)\s*)(\p{L}[^,;.:‖()]{2,40}?)(?:\s*:|\s[-–=]+>?|\s*→)\s*(stop|skip|hold|omit|withhold|(?:do not|don['’]t) (?:take|give|use))\b(?![^,;.‖()]*(?:[\d½]|\b(?:half|double|one|take)\b))([^,;.‖()\v]*)/giu;

/** What makes somebody stop, and is taken by nobody's clock */
const isNeed = (text: string) =>
  (!/\d/.test(text) && doseOf(`if ${text}`).rhythm.frequency === "as_needed") ||
  /(?:(?<![-=])[<>]|\b(?:below|under|above|over|(?:less|more) than)) ?\d|\b(?:urine|stools?|rash|motions?|diarrh\w+|ulcers?|weakness|jaundice|yellow\w*|faint\w*|reaction|drows\w+|sleepy)\b/i.test(
    text,
  );

/** "Loose motions: stop", "pulse < 55 - skip that dose" as "stop if loose motions"; "week 2: stop" ends it. */
const needLast = (text: string) =>
  text.replace(needFirst, (all, need: string, what: string, more: string) =>
    isNeed(need) ? `${what} if ${need}${more}` : all,
  );

/** A medicine, also where what is noted beside it is not understood. */
function readEntry(written: Entry, place: Place): PrescribedMedicine | undefined {
  const entry = { ...written, text: needLast(written.text) };
  const [text = "", note] = entry.text.split(NOTE);
  const ofOneDose = readText({ ...entry, text: entry.text.replace(NOTE, " ") }, place);
  // "20 OD x 5 days, 10 OD x 5 days" is no course of 5 days, nor is "40 -> 20 -> 10 OD, 5 days each".
  const [first = "", ...later] = stepsOf(entry.text);
  const isLong = (step: string) => doseOf(step).lasts.length > 0;
  const isCourse =
    /\b(?:days?|weeks?) each\b/i.test(entry.text) ||
    [first, ...later].filter((step) => hasTimes(step) && isLong(step)).length > 1 ||
    // "100 OD x 2 weeks, 200 OD after that", "10 mg morning one month, 7.5 one month", and not "OD x 2 weeks, 6 am"
    (hasTimes(first) &&
      isLong(first) &&
      later.some((step) => withFigure.test(step) && (hasTimes(step) || isLong(step))));
  const whole: PrescribedMedicine | undefined =
    ofOneDose?.frequency && !isCourse
      ? ofOneDose
      : (inSteps(entry, place) ??
        (ofOneDose && isCourse ? withoutTimes(ofOneDose, ownWords(entry.written)) : ofOneDose));
  // "May make drowsy, do not drive" in a row that is understood without it
  const isRemark =
    !!note &&
    saysMore(note) &&
    (!goesOn(note) || onSkin.test(note) || /\b(?:if|stop|skip|hold|call|come)\b/i.test(note)) &&
    !hasTimes(note);
  const said = whole?.instructions ?? "";
  // "Skip if pulse < 55" is "Pulse < 55: skip".
  const words = wordsIn(note ?? "");
  const isSaid =
    said.includes(note?.trim() ?? "") ||
    (words.length > 1 && words.every((word) => word === "if" || said.toLowerCase().includes(word)));
  if (whole?.frequency && isRemark && !isSaid)
    return { ...whole, instructions: [said || [], capital(note.trim())].flat().join(", ") };
  if (!note || whole?.frequency || changesDose(note)) return whole;
  const medicine = readText({ ...entry, text }, place);
  return medicine?.frequency ? { ...medicine, instructions: ownWords(entry.written) } : whole;
}

/** Whether a line names a medicine, or goes on about one: "MORNING: 1 TAB". */
export const isOfMedicine = (line: string) => goesOn(line) || !!readEntry(entryOf(line), { isListed: true });

/** "Wysolone 20" and "Wysolone 10" are one medicine. */
const ofStrength = /[\s-]+\d[\d./]*(?: ?m[cg]g?)?$/i;
export const bareName = (name: string) =>
  name
    .toLowerCase()
    .replace(/ (?:flex ?(?:pen|touch)|kwik ?pen|solo ?star|pen ?fill|cartridge|pen)\b/, "")
    .replace(ofStrength, "");

/** "Drink 2 litres a day", "Wash with lukewarm water" */
const isAdvised =
  /^\W*(?:\d+[.)]\s*)?(?:kulla|garare|weigh|wait|leave|never|order|admitted|closed|discharged|come|if|danger|warning|bring|show|call|inform|report|tell|return|smbg|cbg|grbs|helpline|ambulance|emergency|phone|timings?|open|sundays?|drink|wash|rinse|walk|eat|check|rest|sleep|wear|keep|do|exercise|measure|monitor|test|clean|bath\w*|sit|no|plenty|steam|ice|hot|cold|warm|lukewarm|salt|diet|yoga|quit|reduce|control)\b/i;

/** "Zyxocef 200", and neither "Ward 7" nor "Flat 302" */
const usualStrength = /\b(?:[1-68]|1?2\.5|[1-9]0|[1-9]00|[1-9]?[27]5|1[258]0|[24-8]50|[36]25|1000)\b/;

/** What is to be left alone, and what stands behind it. */
const leftAlone =
  /^\W*(?:\d+[.)]\s*)?(?:stop|avoid|discontinue|no|do not (?:take|use))\s(.+?)(?:[,;]|(?<=\d)\.\s)(.+)$/i;

/** "Stop Nicardia 10, Amlong 5 OD" and "Do not take Combiflam, only Dolo 650 SOS" ask for the second. */
function asksForOther(text: string) {
  const [, first = "", rest = ""] = leftAlone.exec(text) ?? [];
  return packetsIn(first).length > 0 && packetsIn(rest).length > 0 && hasTimes(rest) && !isDenied(rest);
}

/** Whether what was not understood may be a medicine all the same. */
function isMissed({ text, written, isListed: isBelowTime }: Entry, { isListed = isBelowTime }: Place) {
  if (asksForOther(text)) return true;
  const line = inPlainWords(text).replace(label, "");
  if (isDenied(text) || isMeasured(text) || isAdvised.test(text)) return false;
  // A name that was not read: "Tab. …2"
  if ((text.startsWith(ROW) || isMedicineLine(text)) && /^\S*…/.test(text.replace(lead, ""))) return true;
  if (goesOn(text) || isReview.test(text)) return false;
  const isKnown = packetsIn(line).length > 0;
  const isBrand = firstIn(line).length > 0 && !isGeneric(line);
  // What stands alone in its line, and is no test, can be nothing else.
  if (
    text === written &&
    (isBrand || (isKnown && !nameLength(line))) &&
    line.split(/\s+/).filter((word) => /[\p{L}\d]{2}/u.test(word)).length < 4
  )
    return true;
  const hasDose =
    notation.test(line) ||
    (isBrand && withStrength.test(line)) ||
    ((isBrand || withStrength.test(line)) && new RegExp(lasting.source, "i").test(line)) ||
    /\d ?(?:m[cg]g?|µg|iu)\b(?! ?\/ ?d?l)/i.test(line) ||
    (isKnown && !!doseIn(takenApart(line)).rhythm.frequency);
  const hasForm = (lead.exec(line)?.[1]?.length ?? 0) > 1;
  if (
    (withForm.test(line) || withProduct.test(line)) &&
    !noStart.test(line) &&
    !noName.test(line) &&
    !isOrdinary(line)
  )
    return true;
  if (isKnown || hasForm) return hasDose || (isKnown && hasForm) || (!!isListed && (isBrand || hasForm));
  const isStrong = withStrength.test(line.replace(lead, "")) && usualStrength.test(line);
  // "Sleeping well without oxygen" is said of somebody.
  const isSentence = /^\W*(?:\p{Ll}{2,},? ){4}/u.test(text);
  // "T. Zyxoban 150 stat and after a week": "and" is no part of the name.
  const isAdvice =
    isSentence ||
    ((noStart.test(line) || noName.test(line)) && !(isStrong && isMedicineLine(line))) ||
    (isOrdinary(line.replace(notation, "")) && !isStrong);
  const isTimed = !!doseIn(takenApart(line)).rhythm.frequency;
  const isLikely =
    (isTimed && startsWithDose.test(line)) ||
    (!!isListed && (hasDose || isTimed || isStrong || text.startsWith(ROW)));
  return !isAdvice && (isLikely || hasDose);
}

interface Prescribed {
  medicines: PrescribedMedicine[];
  /** Lines that may ask for others. */
  unread: string[];
}

interface Named {
  medicine: PrescribedMedicine;
  written: string;
  /** The medicine as it is taken later, where its line begins with "then". */
  later?: PrescribedMedicine;
  /** Below a time of the day */
  isListed?: boolean;
}

const onlyLength = /^[a-z][a-z ]*(?: \d+(?: ?mg)?)? (?:for|x) (\d+ ?(?:days?|weeks?|months?|years?))\W*$/i;

const asAbove =
  /^\D{3,30} (?:as (?:above|before|told)|same|continued?)\W*$|\bcontinue\b.* as (?:above|before)\W*$/i;

/** As its own line tells of it */
export const withoutTimes = (
  { name, generic_name, form }: PrescribedMedicine,
  instructions?: string,
): PrescribedMedicine => ({
  name,
  generic_name,
  form,
  instructions,
});

/** "If breathless, Lasix 40 and come" */
const isOnTop =
  /^\W*(?:only )?(?:if|when|for|in case of)\b(?!.*\b(?:instead|only|stop|skip|reduce|half)\b)|\bextra\b/i;

const anyClock = /\b\d?\d(?:[.:]\d\d)? ?(?:[ap]\.?m\b|h(?:ou)?rs\b)|\b\d?\d:\d\d\b/gi;

/** What changes nothing for whoever takes it daily: "never stop it yourself", "also on holidays" */
const asEveryDay =
  /\b(?:daily|every ?day)\b|\b(?:(?:never|not|don['’]?t) (?:stop|skip|miss|leave)|(?:also|even) (?:on|if|when|during))\b[^.,;]*/gi;

/** "Twice a day", where the same times are told already */
const howOften =
  /\b(?:(?:once|twice|thrice|[1-4] times)(?: (?:daily|a day))?|every|each|od|bd|bid|tds|tid|hs)\b/gi;

const strengthOf = ({ medicine: { name, dosage = "" } }: Named) => /\d[\d./]*/.exec(`${name} ${dosage}`)?.[0];

const partsOf = (slots: readonly string[] = []) => slots.map(partOfDay).join();

/**
 * "Take Warf every day at the same time" tells neither when nor how much, and "Take Atorva every night" no more than
 * `another` line that tells so.
 */
function isOnlyDaily({ medicine: { name, frequency }, written }: Named, another?: Named) {
  const bare = new RegExp(`^.*?${name.replace(/\W/g, ".")}`, "i");
  const before = bare.exec(written)?.[0].slice(0, -name.length).replace(label, "").replace(lead, "");
  const said = inPlainWords(written.replace(bare, " ")).replace(asEveryDay, " ").replace(noDose, " ");
  return (
    !!frequency &&
    !before?.trim() &&
    !ofDose.test(another ? said.replace(howOften, " ") : said) &&
    partsOf(doseOf(said).rhythm.time_slots) === partsOf(another?.medicine.time_slots)
  );
}

/** The lines about a medicine without those that only say again what others tell. */
function withoutRemarks(lines: readonly [Named, ...Named[]]) {
  const timed = lines.filter((line) => !isOnlyDaily(line));
  const isOf = (line: Named, other: Named) => !strengthOf(line) || strengthOf(line) === strengthOf(other);
  const areRemarks =
    timed.length > 0 &&
    timed.every((line) => line.medicine.time_slots?.length) &&
    lines.every((line) => timed.some((other) => other === line || isOf(line, other)));
  const [first, ...below] = (areRemarks ? timed : lines) as typeof lines;
  const isAgain = (line: Named) =>
    !!first.medicine.time_slots?.length && isOf(line, first) && isOnlyDaily(line, first);
  return [first, ...below.filter((line) => !isAgain(line))] as const;
}

/** One that several lines name has no times, but the doctor's own lines; unless each tells another time of the same day. */
function asOne(all: readonly [Named, ...Named[]]): PrescribedMedicine | PrescribedMedicine[] {
  const lines = withoutRemarks(all);
  const [{ medicine }] = lines;
  // Below "Morning" and "After dinner", each asks for a tablet of its own.
  const [asked, ...others] = lines.filter((line) => line.isListed || !advice.test(line.written));
  if (asked && !others.length && lines.length > 1) {
    const said = lines.flatMap((line) => capital(advice.exec(line.written)?.[1]?.toLowerCase() ?? "") || []);
    const notes = [...new Set([asked.medicine.instructions ?? [], said].flat())];
    return { ...asked.medicine, instructions: notes.join(", ") };
  }
  // "Folvite as above"
  const telling = lines.filter((line) => line.medicine.frequency || !asAbove.test(line.written));
  if (telling.length === 1) return telling[0]!.medicine;
  const written = [...new Set(lines.map((line) => line.written))];
  // "Below 80: 2 units less" and "no meal, no NovoRapid" tell how much insulin it is, and no other time.
  const [timed, ...moreTimed] = lines.filter((line) => line.medicine.frequency);
  if (timed?.medicine.time_slots?.length && !moreTimed.length && /insulin/i.test(medicine.generic_name ?? ""))
    return {
      ...timed.medicine,
      dosage: undefined,
      instructions: lines.map((line) => line.medicine.instructions ?? line.written).join("; "),
    };
  // The same words below "9 am" and "9 pm" are two times.
  const times = new Set(lines.map((line) => line.medicine.time_slots?.join()));
  if (written.length < 2 && times.size < 2) return medicine;
  // "Pan 40 OD" and "Pan 40 OD 5 days" ask for one.
  const said = ({ medicine: { name, dosage, instructions, time_slots = [] } }: Named) =>
    [name, dosage, instructions, ...time_slots].join();
  const lengths = lines.flatMap((line) => (line.medicine.duration ? line : []));
  if (
    medicine.time_slots?.length &&
    !medicine.instructions &&
    lengths.length < 2 &&
    lines.every((line) => said(line) === said(lines[0]))
  )
    return (lengths[0] ?? lines[0]).medicine;
  // "Eliquis for 3 months" below how it is taken
  const [told, ...more] = lines.filter((line) => line.medicine.frequency);
  const [long, ...longer] = lines.flatMap((line) =>
    line === told ? [] : (onlyLength.exec(line.written)?.[1] ?? []),
  );
  if (told && long && lines.length === 2 && !more.length && !longer.length)
    return { ...told.medicine, duration: told.medicine.duration ?? inFull(long) };
  // "Sorbitrate SOS" and "For chest pain: 1 Sorbitrate under the tongue"
  const needed = lines.find((line) => line.medicine.frequency === "as_needed");
  const isForNeed = (line: Named) =>
    line === needed ||
    (!line.medicine.time_slots?.length && /^\W*(?:for|if|when|in case of)\b/i.test(line.written));
  if (needed && lines.every(isForNeed)) return { ...needed.medicine, instructions: written.join("; ") };
  // "Lasix 40 morning" and "If breathless, Lasix 40": the second comes on top.
  const [daily, ...further] = lines.filter(
    (line) => line.medicine.frequency !== "as_needed" && !isOnTop.test(line.written),
  );
  if (
    daily?.medicine.time_slots?.length &&
    !further.length &&
    lines.every((line) => line === daily || isOnTop.test(line.written))
  )
    return { ...daily.medicine, instructions: written.join("; ") };
  const slots = lines.flatMap((line) => line.medicine.time_slots ?? []).sort();
  const notes = [...new Set(lines.flatMap((line) => line.medicine.instructions ?? []))];
  // "2 puffs morning" and "2 puffs night" are as many.
  const amounts = [
    ...new Set(
      notes.map((note) => note.replace(/\W*\b(?:morning|(?:after)?noon|evening|night)\b\W*/gi, " ").trim()),
    ),
  ].filter(Boolean);
  const dose = ({ medicine: { name, dosage, duration } }: Named) => [name, dosage, duration].join();
  const areApart = slots.length > 0 && new Set(slots).size === slots.length;
  // "Valparin 500 in the morning" and "Valparin 300 at night" are two tablets.
  const areTwo = new Set(lines.map(strengthOf)).size === lines.length && lines.every(strengthOf);
  if (
    areTwo &&
    areApart &&
    lines.every((line) => line.medicine.time_slots?.length && !line.medicine.duration)
  )
    return lines.map((line) => line.medicine);
  // "1 half an hour before breakfast" and "1 half an hour before lunch" are as many, too.
  const figures = new Set(
    notes.map((note) =>
      (
        note
          .replace(anyClock, "")
          .replace(medicine.name, "")
          .match(/[\d½¼¾]+/g) ?? []
      ).join(),
    ),
  );
  const isOfOneDay =
    !medicine.duration &&
    lines.every((line) => line.medicine.time_slots?.length === 1 && dose(line) === dose(lines[0])) &&
    areApart;
  // "1" in the morning and "half" at night are not as many: the doctor's own lines tell which is when.
  const areAlike =
    (amounts.length < 2 || figures.size < 2) &&
    (lines.every((line) => line.medicine.instructions) || !/[\d½¼¾]/.test(amounts.join()));
  if (isOfOneDay)
    return {
      ...medicine,
      frequency: FREQUENCIES[slots.length - 1],
      time_slots: slots,
      instructions: areAlike
        ? (amounts.length < 2 ? amounts : notes).join(", ") || undefined
        : written.join("; "),
    };
  // "Wysolone 20 OD x 5 days" and "then Wysolone 10 OD x 5 days": only the dose changes.
  const steps = lines.map((line) => line.later ?? line.medicine);
  const [start] = steps;
  const isCourse =
    !!start?.time_slots?.length &&
    // "Thyronorm 100 OD" and "Thyronorm 25 OD", both for 30 days, may be taken together.
    (!!lines[1]?.later ||
      !!lines[1]?.medicine.from ||
      (daysIn(start.duration) ?? 0) < 28 ||
      /\b(?:raised?|reduced?|increased?|changed?|bring down|instead)\b/i.test(written[1] ?? "")) &&
    // "4-FDC" and then "3-FDC" are two.
    steps.every(({ generic_name }) => generic_name === start.generic_name) &&
    steps.every(({ time_slots }) => time_slots?.join() === start.time_slots!.join()) &&
    steps.slice(0, -1).every(({ duration, until }) => duration ?? until);
  if (isCourse) {
    const { duration, until } = steps.at(-1)!;
    const days = steps.reduce((sum, step) => sum + (daysIn(step.duration) ?? Number.NaN), 0);
    // Nobody is reminded of "Wysolone 20" while 10 are due.
    const isOfOne = steps.every(({ name }) => name === start.name);
    return {
      ...withoutTimes(medicine, written.join("; ")),
      ...(!isOfOne && { name: medicine.name.replace(ofStrength, "") }),
      frequency: start.frequency,
      time_slots: start.time_slots,
      duration: duration && days ? `${days} days` : undefined,
      from: start.from,
      until,
    };
  }
  // "Doxycycline 100 BD x 7 days" and "afterwards 200 once a week": the first is taken as it says. Whoever takes Wysolone
  // must not be left without a reminder when its alternate days begin.
  const mayEnd = findMedicines(medicine.generic_name ?? "").every((one) => isOne(one, ["shortCourse"]));
  const isRarerLater =
    !!start?.time_slots?.length &&
    !!start.duration &&
    lines.slice(1).every((line) => {
      const { isNotDaily, frequency } = doseOf(line.written).rhythm;
      return !!line.later && ((isNotDaily && mayEnd) || frequency === "as_needed");
    });
  if (isRarerLater) return { ...start, dosage: undefined, instructions: written.join("; ") };
  return withoutTimes(medicine, written.join("; "));
}

/** "When it pricks", and not "when you sit down for meals" */
const ofNeed =
  /\b(?:if|when(?:ever)?(?! (?:(?:you|he|she|they|i) )?(?:sit|eat|get up|gets up|getting|wak|go|leav|start|sleep|rise)))\b/i;

/** Beside ticks, a cross says no. */
const areCrossed = (text: string) => /[☑✓✔√]/.test(text) && /☒|\[\s?x\s?\]/i.test(text);

/** What was not read before "OD" can only be how many. */
const unreadAmount =
  /…\s*(?=(?:(?:tab|cap)\w*\s+)?(?:(?:od|bd|bid|tds|tid|qid|qds|hs|qd|once|twice|thrice|daily)\b|(?:(?:at|in the) )?(?:morning|noon|evening|night|bedtime)\W*(?:;|$)))/i;

/** "Pantocid yo", "Syndopa m0" and "Cardace 2.S": letters for the figures of its strength */
const misreadStrength =
  / (?:(?=\S*[a-z])(?!m[gl]$|gm$|oil$)[SsOoZzbmylIqgi\d]{2,3}|(?=\S*\d)(?=\S*[SOZ])[SOZ\d.]{2,4})$/;

/** What to ask of a photographed medicine whose name or strength was not read surely. */
function openIn({ text, misread }: Entry, { name }: PrescribedMedicine, isPhoto?: boolean) {
  if (isPhoto && misreadStrength.test(name)) return [`whether it says “${name}”`];
  const behind = inPlainWords(text).split(new RegExp(`(?<=${name.replace(/\W/g, ".")})`, "i"))[1] ?? "";
  return [
    ...(misread
      ? [`whether it says ${[name, ...namesNear(name)].map((one) => `“${one}”`).join(" or ")}`]
      : []),
    ...([HALF_READ, unreadAmount, /^\s*(?:\d[\d.]*)?…/].some((words) => words.test(behind))
      ? [`what follows “${name}”`]
      : []),
  ];
}

/** What a camera makes of boxes: "0 Tab. Cetirizine" where none is ticked, and "… Tab. Dolo" where one is. */
function areBoxes(lines: readonly string[]) {
  const signs = lines.flatMap((line) => {
    const [, sign, rest = ""] = /^\s*(0|O|\[J|…)\W*\s([A-Z].*)/.exec(entryOf(line).written) ?? [];
    return sign && (isMedicineLine(rest) || firstIn(rest).length) ? sign : [];
  });
  return signs.length > 1 && signs.some((sign) => sign !== "…");
}

const chancesOf = (entries: readonly Entry[], at: number) =>
  rolesOf(entries.map(({ written }) => written))[at]!;

/** What each entry of a list is for, as its words tell: asked only where they are not understood otherwise. */
const roleOf = (entries: readonly Entry[], at: number) => {
  const { take, how, head, advice, stop, past } = chancesOf(entries, at);
  const others = head + advice + stop + past;
  return take > how + others ? "take" : how > take + others ? "how" : undefined;
};

/** "If BP is above 150 only", "half tab if eating less", "may increase to 2", "20 mg from next week" */
const varies =
  /^\W*(?:(?:only )?(?:if|when|unless|in case)\b(?!.*:\s*$)|(?:(?:may|can|please|take|give|use|the|dose)\s+)*(?:half(?! (?:an )?hour)|double|extra|more|less|another|increase|reduce|one|two|\d+ ?(?:m[cg]g?|tabs?|tablets?|units?))\b.*\b(?:if|when|on|from|after|to)\b)/i;

/** "If fever, come" changes no dose. */
const asksElse =
  /\b(?:call|phone|come|go|see|consult|contact|visit|tell|inform|return|rush|report|review|show|eat|drink|wear|rest|sit|lie|sponge|check|test|salt|sugar|water|food|walk|sleep|exercise\w*|weight)\b/i;

/** A name that is not known in its script, and how much of it or when: "गिलोय रस 20 ml", "कैल्शिम night 1" */
const foreignName =
  /^[^a-z\d]*\p{L}{2}[^a-z\d]*(?:\d+ ?(?:ml|spoon|tab|drop)|(?:morning|noon|evening|night|daily)\b.*\d)/iu;

/** "Second dose at 4 pm", and not "an extra half at noon on bad days" */
const isExtra =
  /^(?!.*\b(?:if|when|bad|in case|only)\b).*\b(?:again|extra|second|another|additional|(?:one|1|half) more)\b/i;

/** "Loose motions", "DEXA scan": names a complaint or a test, and tells of no medicine. "For itching" and "May cause itching" do. */
function isApart(text: string) {
  if (!/^(?:[^\s,;:]+\s*){1,5}$/.test(text.trim())) return false;
  const { how, take, advice, story, ill, tests, find, value } = rolesOf([text])[0]!;
  return (
    findTests(text).length > 0 ||
    (isIllness(text) &&
      !/\b(?:for|if|when\w*|in|may|can|cause\w*|not|no|avoid|till?|until|killers?|liye|par|mein|se|with|on)\b/i.test(
        text,
      )) ||
    story + ill + tests + find + value > how + take + advice + 0.2
  );
}

/** Entries with what goes on about them in words that are not known here: "Suck it slowly, three times a day". */
function together(entries: readonly Entry[], place: Place) {
  const all: Entry[] = [];
  const written = entries.map((entry) => entry.written);
  for (const [at, entry] of entries.entries()) {
    const last = all.at(-1);
    const isNamed =
      [withUnit, withStrength].some((words) => words.test(entry.text)) ||
      entry.text.startsWith(ROW) ||
      findMedicines(entry.text).length > 0 ||
      // "टैब नेक्सिटो 5"
      begins(inPlainWords(entry.text)) ||
      asksForUnknown(entry.text);
    const isVaried =
      !isNamed &&
      /[a-z]/.test(entry.text) &&
      (varies.test(entry.text) || /\bonly if\b/.test(inEnglish(entry.text))) &&
      // "If a fit goes on: Midazip nasal spray"
      !/:\s+[A-Z][a-z]{3}/.test(entry.text) &&
      !asksElse.test(entry.text);
    // "गिलोय रस 20 मिली सुबह" is no dose of what has its own times above it.
    const isOther =
      !!last &&
      hasTimes(last.text) &&
      (foreignRemedy.test(entry.text) || foreignName.test(inEnglish(entry.text)));
    const isHow =
      !isNamed &&
      !isOther &&
      ![withForm, withProduct, tabletOf, /^\W*(?:drug|medicine)\b/i].some((words) =>
        words.test(entry.text),
      ) &&
      !namesMedicine(entry.text) &&
      roleOf(entries, at) === "how";
    // "Drink plenty of water" between the medicines is said of none.
    const isGeneral =
      /^\W*follow/i.test(entry.text) ||
      isReview.test(entry.text) ||
      (isAdvised.test(entry.text) && !/^\W*(?:leave|keep|rinse|wash (?!your))/i.test(entry.text));
    const isOfItem = !isNamed && !isGeneral && itemOf(written, at) !== undefined;
    if (
      !last ||
      !(namesMedicine(last.text) || withProduct.test(last.text) || readEntry(last, place)) ||
      !(isVaried || isHow || isOfItem) ||
      (!isNamed && !hasTimes(entry.text) && isApart(entry.text))
    ) {
      all.push(entry);
      continue;
    }
    const tells =
      hasTimes(entry.text) &&
      !hasTimes(last.text) &&
      // "Brush twice daily" is hardly more like it than like an advice.
      (entry.text.split(";").some(goesOn) ||
        (chancesOf(entries, at).how > 0.6 &&
          !/^\W*(?:not?|never|avoid|do(?: not|n['’]t))\b/i.test(entry.text)));
    // "For 14 days, then 7 days gap": whoever is reminded daily takes it on the other days, too.
    // "2 months (56 days)" is one length.
    const { length } = isGeneral ? [] : doseOf(entry.text.replace(/\(.*?\)/g, " ")).lasts;
    const hasPause = /\d/.test(entry.text) && (length > 1 || (length > 0 && changesDose(entry.text)));
    const isOfDose =
      tells || hasPause || (isMissed(entry, { ...place, isListed: true }) && changesDose(entry.text));
    // What is not understood is not lost: "Plain Vaseline on the lips". "Again at 1 pm" changes the times.
    const isMore = !isNamed && isExtra.test(entry.text) && ownTime.test(inPlainWords(entry.text));
    const isChanged =
      (isOfItem && (!isHow || /\bagain\b/i.test(entry.text)) && changesDose(entry.text)) || isMore;
    if (!isOfDose && !isVaried && !isGeneral && !isChanged) {
      const note = capital(ownWords(entry.written).replace(/[.,;]+$/, ""));
      all[all.length - 1] = { ...last, notes: [last.notes ?? [], note || []].flat() };
      continue;
    }
    all[all.length - 1] = {
      ...last,
      text: isOfDose
        ? `${last.text} ; ${entry.text}`
        : isVaried || isChanged
          ? `${last.text} ; ${UNSURE}`
          : last.text,
      written: `${last.written}; ${entry.written}`,
    };
  }
  return all;
}

/** What tells another dose, or on which days it is taken. */
const ofDose = new RegExp(
  `[\\d½¼¾]|\\b(?:one|two|three|half|quarter|full|double|extra|more|less|again|tab\\w*|cap\\w*|drops?|puffs?|units?|od|bd|bid|tds|tid|qid|qds|hs|sos|prn|stat|daily|once|twice|thrice|times|(?:every|each)(?! time)|alternate|weekly|monthly|if|when\\w*|then|till?|until|stop\\w*|skip\\w*|hold|increas\\w*|reduc\\w*|decreas\\w*|taper\\w*|chang\\w*|start\\w*|restart\\w*|instead|replac\\w*|days?|weeks?|months?|off|over|finish\\w*|except|surgery|operation|procedure|today|tonight|tomorrow|from|band|mat|nahi)\\b|${WEEKDAY}`,
  "i",
);

/** Changes the dose only beside a time: "also at night", "not in the evening", and not "no tea", "with food only". */
const ofOther =
  /\b(?:also|only(?! (?:at|in|after|before|with)\b)|(?:not?|never|without)(?! (?:with|together|on an empty)\b))\b/i;

/** "Never double it", "if it burns, call us", "dark urine: stop Primaquine and come back" */
const noChange =
  /\b(?:never|not|don['’]?t)(?: to)? (?:stop|skip|miss|leave|double|change|crush|chew|break|share)\w*[^.,;]*|(?:\b(?:if|when|in case of)\b|^[^.;:]{3,40}:)[^.;]*\b(?:come|call|phone|inform|tell|contact|report|see|show|consult)\b[^.;]*/gi;

/** Whether what a line says of a medicine tells another dose of it. */
const tellsDose = (text: string) =>
  inPlainWords(text)
    .replace(noDose, " ")
    .replace(neverWith, " ")
    .replace(noChange, " ")
    .split(/[,;]|\.(?!\d)/)
    .some((said) => ofDose.test(said) || (ofOther.test(said) && ownTime.test(said)));

/** "Half an hour before", "same dose" */
const noDose =
  /\b(?:half an|an?|one|two|\d+(?: ?(?:-|to) ?\d+)?) ?(?:hours?|hrs?|min(?:ute)?s?)\b|\bsame (?:dos(?:es?|age)|times?)\b/gi;

/** "Vymada ke saath Cardace kabhi nahi" */
const neverWith = /(?:\bwith|\bke saa?th)\b.*\b(?:never|not|nahi+n?|mat)\b/gi;

const firstWord = (text: string) =>
  /\p{L}{3,}/u.exec(text.replace(label, "").replace(lead, ""))?.[0].toLowerCase();

/** "2HRZE + 4HRE": for how many months which tablets against tuberculosis are taken */
const ofTwoPhases = /(?<!\w)\d ?\(?[HRZES]{3,5}\)?[\s+/&,-]*\d ?\(?[HRE]{2,3}\)?(?!\w)/;

const isOfPhases = (text: string) =>
  hasTimes(text) && findMedicines(text).some(({ name }) => name === "Rifampicin");

/** "Syndopa half an hour before food" names a medicine of the list without a dose: it is a note of it, and no second one. */
function withRemarks(entries: readonly Entry[], place: Place) {
  const all = entries.map((entry) => ({ ...entry }));
  return all.filter((entry) => {
    const { text, written } = entry;
    const phased =
      ofTwoPhases.test(text) && !hasTimes(text) && all.find((one) => one !== entry && isOfPhases(one.text));
    if (phased) {
      phased.notes = [...(phased.notes ?? []), ownWords(written)];
      return false;
    }
    if (begins(text) || text.startsWith(ROW) || isDenied(text)) return true;
    const word = firstWord(text);
    // "BASALOG SELF ADJUSTMENT" heads when to take more or less of it.
    const adjusted =
      /\b(?:adjust\w*|sliding scale|titrat\w*|correction|yourself|add to|dose change)\b/i.test(text) &&
      all.find((one) => one !== entry && firstWord(one.text) === word && hasTimes(one.text));
    if (adjusted) {
      adjusted.notes = [...(adjusted.notes ?? []), ownWords(written)];
      return false;
    }
    // "Insulin 20 minutes before food" below "Mixtard 20 units"
    const named = isGeneric(text) ? firstIn(text) : [];
    // "Never double Acitrom", "shake the Augmentin bottle"
    const said = hasTimes(text) ? [] : findMedicines(text);
    const isNamed = (one: Entry) =>
      said.length > 0 &&
      // "Venusia cream 20 min after Adaferin" is another.
      isOrdinary(word ?? "of") &&
      said.every((medicine) => findMedicines(one.text).includes(medicine)) &&
      text.toLowerCase().includes(firstWord(one.text) ?? "\0");
    const isOf = (one: Entry) =>
      firstWord(one.text) === word ||
      isNamed(one) ||
      (named.length > 0 && named.every((medicine) => findMedicines(one.text).includes(medicine)));
    const asked = all.find((one) => one !== entry && isOf(one) && hasTimes(one.text));
    if (!word || !asked) return true;
    if (tellsDose(text)) {
      // "Ecosprin off before surgery" may end what its own line asks for.
      if (hasTimes(text) || /\d/.test(text)) return true;
      // "Iron not with calcium" below "Livogen" ends nothing.
      if (firstWord(asked.text) === word || isNamed(asked)) {
        asked.text += ` ; ${UNSURE}`;
        asked.written += `; ${written}`;
        return false;
      }
    }
    const parts = partsOf(doseOf(text).rhythm.time_slots);
    const slots = readEntry(asked, place)?.time_slots;
    if (parts && slots?.length && parts !== partsOf(slots)) return true;
    const note = capital(advice.exec(written)?.[1]?.toLowerCase() ?? ownWords(written));
    if (/\s/.test(note)) asked.notes = [...new Set([...(asked.notes ?? []), note])];
    return false;
  });
}

/** "1 0", "- 1 - 1 -" beside a name */
const areCounts =
  /(?<![\d½-] ?)[01½] [01½](?! ?[\d½-])|^(?:\([^)]*\)|[\d.]+ ?m[cg]g?|\s)*(?:[-–\d½]\s*){3,}$/i;

/** "Cap. Tiova", "Rotacap Foracort 200": whoever swallows the capsule has taken nothing. */
function isInhaled({ form }: PrescribedMedicine, written: string) {
  const held = findMedicines(written);
  return (
    !/\b(?:inhal\w*|rotahaler|lupihaler|revolizer|breathe|neb\w*)\b/i.test(written) &&
    (/\b(?:rota|trans|respi|redi|lupi)-?caps?\b/i.test(written) ||
      (form === "capsule" &&
        held.length > 0 &&
        held.every((medicine) => /^(?:preventer|reliever)$/.test(medicine.class)) &&
        // Budesonide for the bowel is swallowed, and so is "Asthalin SA 4".
        !/\d ?mg\b|\b(?:S[AR]|[CE]R)\b/i.test(written)))
  );
}

const kindOf = ({ form }: PrescribedMedicine) => form?.replace(/tablet|capsule/, "pill");

/** "Lakshmi 21 M   Fever, cold": whose paper it is. */
const ofPerson = /^[^\d:;]{3,40} \d{1,3} ?(?:y\w*)?\W{0,3}[MF]\b(?![\w.-]| ?\d(?!\d?[/.-]\d\d?[/.-]))/i;

/** "Some gas in the first days of Glyciphage is common" */
const isEffect = (line: string) =>
  /^[^.,;:\d]+ (?:is|are) (?:very |quite )?(?:common|usual|normal|harmless|expected)\W*$/i.test(line);

const ofTwoMonths = /\b4 ?-? ?FDC\b|\bHRZE\b/i;
const ofFourMonths = /\b3 ?-? ?FDC\b|\bHRE\b/i;

/** The medicines that these lines ask for. */
export function medicinesIn(lines: readonly string[], place: Place = {}): Prescribed {
  const unread: string[] = [];
  const found = new Map<string, [Named, ...Named[]]>();
  // Tuberculosis is treated in two phases.
  const isInTwo = lines.some((line) => /\bintensive\b/i.test(line));
  const written = entriesIn(lines.filter((line) => !isEffect(line)))
    .filter(({ text }) => !asksForNone(text))
    .map((entry) => asMeant(entry, place.isPhoto))
    .map((entry, _, all) =>
      (isInTwo && /\bcontinuation\b/i.test(entry.written) && !/\bintensive\b/i.test(entry.written)) ||
      // "3-FDC 3 OD" below "4-FDC 3 OD" follows it, and not where "4-FDC is over".
      (all.some(({ text }) => ofTwoMonths.test(text.slice(0, 20)) && hasTimes(text)) &&
        ofFourMonths.test(entry.written) &&
        !ofTwoMonths.test(entry.written) &&
        !namesDay(entry.written))
        ? { ...entry, isForLater: true }
        : entry,
    );
  const listed = withRemarks(written, place);
  const all = place.isListed ? together(listed, place) : listed;
  // "✓ Drink enough" is ticked too.
  const beside = all.map((entry) =>
    isTicked(entry.text) === undefined ? undefined : readEntry(entry, { ...place, isListed: true }),
  );
  const ticks = all.map(({ text }, at) => (beside[at] ? isTicked(text) : undefined));
  const boxed = beside.filter((medicine) => medicine !== undefined);
  // Where nothing is ticked and each has its own dose and length, or tells when it is needed, boxes only begin the lines.
  const areBullets =
    !ticks.includes(true) &&
    boxed.every(({ frequency, duration }) => frequency && (duration || frequency === "as_needed"));
  const hasBoxes =
    place.isToTick || (place.isPhoto ? boxed.length > 1 || areBoxes(lines) : boxed.length > 0 && !areBullets);
  // Cameras see a box, and not whether it is ticked.
  const isClear = !place.isPhoto && ticks.includes(true) && !areCrossed(lines.join(" "));
  const entries = all.filter((_, at) => !isClear || ticks[at] !== false);
  // Of a hand that was misread once, no name is sure that is not known.
  const isWritten =
    place.isPhoto &&
    entries.some(({ text }) => isByHand(text) || tornName(firstWord(text) ?? "") === "several");
  let isOpen = false;
  for (const [at, entry] of entries.entries()) {
    const isListed = place.isListed || isTicked(entry.text) || undefined;
    const isAsked = hasBoxes && !(isClear && isTicked(entry.text));
    const isDoubtful = place.isDoubtful || isAsked || entry.misread === "several";
    const where = { ...place, isTaken: false, isListed, isDoubtful };
    const known = readEntry(entry, where);
    const isTaken =
      !known &&
      !ofPerson.test(entry.text) &&
      (!isAdvised.test(entry.text) || withForm.test(entry.text)) &&
      ((place.isTaken && namesMedicine(entry.text)) ||
        (place.isListed &&
          (roleOf(entries, at) === "take" || (foreignRemedy.test(entry.text) && hasTimes(entry.text)))));
    const medicine = isTaken ? readEntry(entry, { ...where, isTaken }) : known;
    if (place.isPhoto && !medicine?.frequency && !medicine?.form && isComplaint(entry.text)) continue;
    if (!medicine) {
      if (
        isMissed(entry, { isListed }) ||
        (isListed && hasTimes(entry.text) && foreignName.test(inEnglish(entry.text))) ||
        isGivenFirst(entry.text) ||
        (isTaken &&
          !isDenied(entry.text) &&
          !isReview.test(entry.text) &&
          (findMedicines(entry.text).length || !isOrdinary(entry.text)))
      )
        unread.push(ownWords(entry.written));
      continue;
    }
    isOpen ||= isAsked;
    const isUnknown = place.isPhoto && !medicine.generic_name;
    const torn = isUnknown ? (isWritten ? "several" : tornName(medicine.name)) : undefined;
    if (medicine.frequency || torn)
      unread.push(...openIn({ ...entry, misread: entry.misread ?? torn }, medicine, place.isPhoto));
    const bare = bareName(medicine.name);
    const kind = kindOf(medicine);
    // "Tobrex drops" and "Tobrex ointment" are two.
    const key =
      [...found].find(([, [{ medicine: other }]]) => {
        const [one, two] = [kind, kindOf(other)];
        return bareName(other.name) === bare && (!one || !two || one === two);
      })?.[0] ?? `${bare} ${kind ?? ""}`;
    const written = ownWords(entry.written);
    const { frequency, time_slots = [] } = medicine;
    // What all its words together hardly mean was not understood; where they are shown, they tell themselves, and those
    // of two medicines tell of neither.
    const times = frequency === "as_needed" ? "sos" : time_slots.length;
    const { chance, most } = chanceOfTimes(times, written, medicine.name);
    const isDoubted =
      !!times &&
      medicine.instructions !== written &&
      // Few papers have "1-1-1-1", and it means nothing else.
      !/(?<![\d-])[01½](?: ?- ?[01½]){3}(?! ?[\d-])/.test(written) &&
      // "1 0" below "Morning" and "Night" tells nothing without these.
      !(
        entry.text.startsWith(ROW) &&
        areCounts.test(written.slice(written.indexOf(medicine.name) + medicine.name.length))
      ) &&
      entries.every((other) => other === entry || other.written !== entry.written) &&
      chance < 0.02 &&
      most > 0.9;
    const asked = withoutMisread(
      isDoubted || torn === "several" ? withoutTimes(medicine, written) : medicine,
      written,
      place.isPhoto,
    );
    const read = asked.medicine;
    unread.push(...(asked.question ? [asked.question] : []));
    const use = isInhaled(medicine, entry.written) ? "Inhale it, do not swallow it" : [];
    const instructions = [read.instructions ?? [], entry.notes ?? [], use].flat().join(", ") || undefined;
    const later =
      entry.isForLater && found.has(key) ? readEntry({ ...entry, isForLater: false }, where) : undefined;
    const named = { medicine: { ...read, instructions }, written, later, isListed: entry.isListed };
    found.set(key, [...(found.get(key) ?? []), named] as [Named, ...Named[]]);
  }
  if (isOpen) unread.push("which medicines are ticked");
  const told = [...found.values()].flatMap(asOne);
  const isTwice = (medicine: PrescribedMedicine) =>
    told.some(
      (other) => bareName(other.name) === bareName(medicine.name) && kindOf(other) !== kindOf(medicine),
    );
  const medicines = told.map((medicine) =>
    isTwice(medicine) && !/pill|undefined/.test(`${kindOf(medicine)}`)
      ? { ...medicine, name: `${medicine.name} ${medicine.form}` }
      : medicine,
  );
  return { medicines, unread };
}

export const prescribedIn = (lines: readonly string[], place?: Place) => medicinesIn(lines, place).medicines;

const partOfDay = (time: string) =>
  time < "12" ? "morning" : time < "17" ? "afternoon" : time < "20:30" ? "evening" : "night";

/** When to take it, in words: "Morning and night". */
export function whenToTake({ frequency, time_slots = [] }: ScannedMedication) {
  if (frequency === "as_needed") return "Only when needed";
  if (time_slots.length > 3) return `${time_slots.length} times a day`;
  return time_slots.length ? capital(time_slots.map(partOfDay).join(", ")) : frequency;
}
