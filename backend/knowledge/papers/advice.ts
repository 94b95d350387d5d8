import { GAP, MISSED, PHOTO } from "../../papers/layout";
import { cellsOf } from "../labReports/table";
import { findTests } from "../labTests/find";
import type { Chances, Role } from "../lines/roles";
import { rolesOn } from "../lines/sure";
import {
  begins,
  hasTimes,
  isNextVisit,
  isOfDay,
  isReview,
  namesMedicine,
  goesOn as tellsHow,
} from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { WEEKDAY } from "../medicines/howOften";
import { datesIn, months } from "./dates";
import { isSymptom } from "./illness";
import { isRemark } from "./measured";
import { headingIn } from "./sections";
import { sendsOn } from "./sendsOn";

/*
 * What a paper tells to do or to know stands under any heading, or under none: the lines themselves tell. Each is told as
 * the doctor wrote it.
 */

/** What cannot wait, in the patient's own language */
const isDangerToo =
  /तुरंत|तुरन्त|तत्काल|भूलें नहीं|न भूलें|विसरू नका|लगेच|ताबडतोब|તાત્કાલિક|તરત|ਤੁਰੰਤ|সঙ্গে সঙ্গে|তৎক্ষণাৎ|অবিলম্বে|உடனே|உடனடி|వెంటనే|తక్షణ|ತಕ್ಷಣ|ಕೂಡಲೇ|ഉടൻ|ഉടനെ|ତୁରନ୍ତ|বিপদ|खतरे/;

/** What cannot wait, in the words of papers, and what heads a list of it */
const isDanger = new RegExp(
  [
    /\b(?:at [o0]nce|immediate\w*|right away|straight away|without delay|same (?:day|hour)|emergency|casualty|10[28]|112|urgent\w*|red flags?|(?:danger|warning|alarm) (?:signs?|symptoms?)|allerg(?:y|ies): (?!none|nil|no\b|not)|(?:do not|don['’]t|never) (?:postpone|forget|delay|wait)|ambulance|abhi|turant|seedha)(?![a-z])|\b(?:come|return|report|rush|bring|call|phone|inform|contact|earlier)\b[^.]{0,40}\b(?:if|in case)\b|\b(?:if|in case)\b[^.]{3,120}\b(?:contact|call|come|report|phone)\b|\b(?:call|contact|phone)(?: us| me)?[\d\s()+-]*(?:\(24.{0,8}\))? ?:|,[^.]*:\s*(?:please )?call\b|\bwithin (?:an?|one|1|the) hour\b(?! (?:of|after|before))|\bstents?\b.*\bremov|\bremov\w*\b.*\bstents?\b|(?:>|→|[-–—:,;=])\s*(?:go )?(?:to )?(?:(?:the )?nearest )?hospital\b|(?:>|→| [-–—]|:)\s*(?:er|icu)\b|^(?!.*\b(?:appointments?|reports?|collection|delivery|enquir\w+|quer(?:y|ies)|bookings?|timings?|visits?)\b).*[a-z]{3}.*(?:[:=→]| [-–])\s*(?:please )?(?:call|phone|ring)\b|\b(?:rush|(?:go|report) to (?:\w+ ){0,2}hospital)\b/,
    isDangerToo,
  ]
    .map(({ source }) => source)
    .join("|"),
  "i",
);

/** "Come to Emergency at once", "Emergency (108, any hour)": without a word on what for, it heads that. */
const isHeadOfDanger =
  /^(?:\P{L}|(?<!\p{L})(?:danger|warning|alarm|red|signs?|symptoms?|flags?|gate|come|go|return|report|rush|bring|call|phone|ring|contact|inform|to|us|me|him|her|the|our|your|an?|nearest|back|hospital|casualty|emergency|ward|room|department|dept|ambulance|doctor|at|on|in|once|immediately|urgently|same|any|hours?|day|night|time|or|and|number|no|tel|x+)(?!\p{L}))+$/iu;

/** "Stop immediately if rash" is whole, with nothing below it. */
const saysWhat = /\bif (?!any\b|these\b|the following\b)\p{L}/iu;

/** What the doctor has marked */
const isMarked = /\b(?:MUST|IMPORTANT)\b/;

/** "Come at once if:", "Warning signs" */
const opensList = /(?:[:–-]|\b(?:if|for|when|with|signs?|symptoms?|flags?))\s*$/i;

/** A sentence that is not over at the end of its line */
const isOpen = /[,&/+(-]$|\b(?:and|or|of|the|an?|to|with|for|in|on|if|by|is|are|not|from|at|till?|until)$/i;

const beginsWithMonth = new RegExp(`^(?:${months})[a-z]*\\b`, "i");

/** "Walk daily. Follow up" above "06/01/2027.", "Call the ward on 4" above "January." */
const namesVisit = (above: string, line: string) =>
  (/\S (?:follow[- ]?up|review|next visit)$/i.test(above) && /^\d/.test(line)) ||
  (/\s\d\d?$/.test(above) && beginsWithMonth.test(line));

/** "Come back for blue" above "lips." */
const isLastWord = /^\p{Ll}+(?: \p{Ll}+)?\.$/u;

const goesOn = (above: string, line: string) =>
  isOpen.test(above) ||
  namesVisit(above, line) ||
  (above.length > 35 && /[^.!?:;।)]$/.test(above) && /^[\p{Ll}(]/u.test(line));

const bulletOf = (line: string) =>
  /^(?:[-=]*>|[^\p{L}\p{M}\p{Nd}\s(<>"']+|\d{1,2}[.)]|[a-h][.)](?=\s))(?=\s|\p{L})/iu.exec(line)?.[0] ?? "";

const kindOf = (bullet: string) => bullet.replace(/\w+/, "1");

/** "PENDING REPORTS" heads what is still to come. */
const headsPending =
  /^\W*(?:(?:pending|awaited) (?:\w+ )?(?:reports?|results?|tests?)|(?:reports?|results?|tests?) (?:pending|awaited)(?: at discharge)?)\W*$/i;

/** Says more than which tests: "TSH after 6 weeks, on an empty stomach" */
const saysWhen =
  /\d ?(?:days?|weeks?|wks?|months?|years?|[ap]m\b|[/.-]\d)|\b(?:after|before|if|until|till|every|daily|hourly|monthly|weekly|tomorrow|today|empty|fasting|on|weeks?|months?|await\w*|pending|bring|collect|with)\b/i;

/** "Next Inj. Cyclophosphamide 500 mg on 15/01/27 (day care)": nobody has it at home. */
export const isNextDose = new RegExp(
  `^\\W*next (?:dose|inj\\w*|infusion|cycle|chemo\\w*)\\b.*\\d{1,2}(?:[/.-]\\d|(?:st|nd|rd|th)? (?:${months}))`,
  "i",
);

/** "Dialysis: Mon / Wed / Fri" */
const isOnWeekdays = new RegExp(
  `^\\W*(?:h(?:a?emo)?d(?:ialysis)?|dialysis|physio\\w*|chemo\\w*|radio\\w*|dressings?|injections?|schedule|(?:speech )?therapy)\\b.{0,20}${WEEKDAY}`,
  "i",
);

/** "Bilirubin 12.1. Repeat on 01-01-2027", "Vaccines: BCG given. Next: 06-02-2027", "Biopsy sent, report awaited", "Serum not in stock, go to ..." */
const isPlan =
  /\b(?:repeat|re-?check|next|due)\b[^.\d]{0,30}\b(?:on|at|after|in|by)?\W*(?:\d{1,2}[/.-]\d{1,2}[/.-]\d{2,4}|\d{1,2}(?: ?(?:-|to) ?\d{1,2})? (?:h(?:ou)?rs?|days?|weeks?|wks?|months?))\W*(?:$|\.\s)|\b(?:reports?|results?|biops\w+|cultures?|histopath\w*|hpe|specimen)\b[^.]*\b(?:awaited|pending|(?:to|must|should|will) (?:be )?collect\w*)\b|\b(?:not in|out of|no) stock\b/i;

/** "Plan: CABG advised", "Advised hernia repair soon", and none that was done */
const isOperation =
  /^(?=.*\b(?:plan|adv(?:ised?)?|needs?|requires?|recommended|suggested)\b)(?=.*\b(?:surgery|operation|cabg|bypass|angioplasty|ptca|transplant\w*|replacement|repair|chemotherapy|radiotherapy|laser|biopsy|dialysis)\b)(?!.*\b(?:done|underwent|after|following|post|history|since|no|not)\b)/i;

/** "Appointment: 12/01/2027, 10.30 am", "Date of admission: 11/01/2027", "First cycle on 8/1/2027", and no visit to hear how it went */
const isBooked =
  /^(?!.*\b(?:review|follow|post|after|until|opd|lmp|next (?:visit|app\w*))\b).*?\b(?:appointment|appt|admit|admission|operation|surgery|procedure|(?:chemo|radio)-?therapy|cycle|date of (?:\w+ )?(?:test|scan))\b/i;

/** Whether a line tells when somebody has to come after this day, and for what */
export const booksAfter = (day: string, line: string) =>
  isBooked.test(line) && datesIn(line).some((one) => one > day);

/** "Appointments", "TESTS AND VISITS" */
const headsVisits = /^\W*(?:[a-z]+ (?:and|&) )?(?:appointments?|visits?|dates? to remember)\W*(?:$|[-–(])/i;

/** "6 weeks   TSH. Cardiology" */
const isInWeeks = /^\W*(?:after |in )?\d{1,2} (?:weeks?|months?)\b/i;

/** "Please correlate clinically" stands below any scan. */
const saysNothing =
  /^\W*(?:(?:please|kindly|adv\w*|suggest\w*)\W+)*(?:clinical(?:ly)? correlat\w*|correlat\w* clinically)(?: (?:is )?(?:advised|suggested|recommended|required|needed))?\W*$/i;

/** "Never skip dinner after Lantus" asks for no Lantus, and "Stop medicines if vomiting" heads none. */
const isRule = /^\W*(?:never|always|do not|don['’]t|stop\b(?=.*\b(?:if|unless)\b))(?:\s+\S+){2}/i;

/** Heads what is for somebody else on a mother's paper, or for her again */
const headsOne =
  /^[^\p{L}]*(?:(?:advice|instructions?|medicines?|rx|care)\b[^\p{L}]*(?:(?:for|of|to)\b[^\p{L}]*)?(?:the )?)?(baby|newborn|mother)\b/iu;

/** No baby lifts weights. */
const ofMother =
  /\b(?:stitch(?:es)?|sutures?|pads|lift\w*|breast pain|contracepti\w*|iucd|copper t|periods|intercourse|sitz)\b/i;

/**
 * "STOP", "Allergy": without such a word, "Tab. Telma 40" would sound as if it were to be taken. "If no sleep" tells when it is.
 */
export const ends =
  /\b(?:(?<!\b(?:if|when|sos|prn|in case of|still)\W+(?:there is )?)(?:no|not|nil)|never|avoid\w*|stop\w*|allerg\w*|without|don['’]?t|discontinu\w*|hold|held|withh\w+|reacts?|band kar\w*|mat|nahi+n?)\b|बंद|नका|नहीं|न लें|मत |नये|বন্ধ|খাবেন না|બંધ|નહીં|ਬੰਦ|ਨਾ |வேண்டாம்|கூடாது|వద్దు|ಬೇಡ|വേണ്ട|അരുത്|ନାହିଁ/i;

const isForbidden = /\b(?:do not|don['’]?t['’]?s?|avoid|not allowed)\W*$/i;

/** The lines of a page: "* Light food      * Walk daily" are two, and so is what stands below "Do" and "Do not". */
function linesIn(page: string) {
  const roles = rolesOn(page);
  /** Where the column of what is forbidden begins */
  let column = 0;
  return page.split("\n").flatMap((written, at) => {
    const chances = roles[at];
    if (!chances) return [];
    const line = [PHOTO, MISSED, GAP].reduce((rest, sign) => rest.replaceAll(sign, ""), written);
    const [first, second, ...more] = cellsOf(line);
    if (second && !more.length && isForbidden.test(second.text) && !isForbidden.test(first!.text)) {
      column = second.from;
      return [];
    }
    if (column && first && first.from < column && first.to > column) column = 0;
    const parts = column
      ? cellsOf(line).map(({ from, text }) => (from > column - 4 ? `Do not: ${text}` : text))
      : line.trim().split(/^[*•▪●-]\s/.test(line.trim()) ? /\s{3,}(?=[*•▪●-]\s)/ : "\n");
    return parts.map((written) => ({ chances, written, indent: line.search(/\S/) }));
  });
}

interface Said {
  text: string;
  bullet: string;
  /** Names a medicine that is not to be taken */
  isEnd: boolean;
  /** What a heading opens: "Come at once if:" */
  isList: boolean;
  /** And whether that is a list of reports that are still to come */
  isPending: boolean;
  count: number;
  isTest: boolean;
}

/** What is done at once, and not taken "immediately after food" */
const isCall =
  /\b(?:call|come|go|return|report|rush|bring|contact|phone|ring|hospital|emergency|casualty|er|ward|icu|10[28]|112)\b/i;

export const callsForHelp = (text: string) => isDanger.test(text) && isCall.test(text);

/** "He was taking Brufen for knee pain. It was stopped." */
const tookUntil =
  /\b(?:took|taking|(?:was|were|been|had) (?:\w+ )?(?:taken|on|using))\b.*\b(?:stop(?:ped)?|discontinued|withdrawn|withheld)\b/i;

/** "If sugar is above 300: 2 units more", "If the weight rises 2 kg, 1 extra tablet" */
const changesDose =
  /^(?=.*\b(?:if|when)\b)(?=.*\b(?:more|extra|less|add|skip|omit)\b).*\b(?:\d+|one|half) ?(?:units?|tab\w*|more|extra)\b/i;

/** "Loose motions: skip Dytor that day", "Omit Ecosprin 5 days before the operation" */
const leavesOut = /(?:^|[:→–-])\W*(?:stop|skip|omit|hold|leave|off|withhold)\s/i;

/** "Restart Prasugrel 10 from 9-1-2027 if Hb normal" */
export const beginsAgain = /^\W*(?:\d+[.)]\s*)?(?:re-?start|resume)\b.*\b(?:if|once|after|when|from)\b/i;

/**
 * Of a line, what harms whoever does not hear of it, whatever else it is like: when to come at once, and what is stopped.
 */
function graveIn(written: string, { take, how, advice, tests, stop, past, story }: Chances<Role>) {
  const parts = written.trim().split(/\s{3,}|(?<=[\p{L}\d)]{2}\.)\s+(?=\p{L})/u);
  if (past + stop + story > 0.5 && tookUntil.test(written) && findMedicines(written).length) return parts;
  const isAsked = take + how + advice + tests + stop > 0.5;
  if (take + how > 0.5 && changesDose.test(written)) return parts;
  if (beginsAgain.test(written) && findMedicines(written).length) return parts;
  return parts.filter((part) =>
    isAsked && callsForHelp(part) && !begins(part)
      ? !hasTimes(part) || /\b(?:if|when|in case)\b/i.test(part)
      : ((stop > 0.3 && ends.test(part)) || leavesOut.test(part)) &&
        !hasTimes(part) &&
        findMedicines(part).length > 0,
  );
}

/** Says for whom or when what stands below it is: "If lips turn blue:", "Red   PEFR below 250" */
const isCondition = /\b(?:if|when|in case|below|above|less than|more than|red)\b|[a-z)]:\s*$/i;

/** "Asthalin 8 puffs and go to hospital at once" sounds as if it were for now: the line above it tells when. */
const isForCondition = (above: string, text: string) =>
  callsForHelp(text) &&
  (findMedicines(text).length > 0 || /\d (?:puffs?|sprays?|tab\w*|drops|units?|ml|mg)\b/i.test(text)) &&
  !/\b(?:if|when|in case|for|after|with)\b|:/i.test(text) &&
  isCondition.test(above) &&
  !namesMedicine(above);

/** "Fever, pus, graft coming off" above "come immediately" tells when, and heads none of what stands below. */
const isForSigns = (above: string, text: string) =>
  (callsForHelp(text) || /^\W*(?:call|phone|ring)\b/i.test(text)) &&
  isHeadOfDanger.test(text) &&
  !opensList.test(text) &&
  isSymptom.test(above) &&
  /[,/]|\bor\b/i.test(above) &&
  !isDanger.test(above) &&
  !namesMedicine(above);

/** The same in one line: "Chest pain, sweating - call 108" */
function isSignsWithCall(line: string) {
  const [signs = "", call = "", ...more] = line.split(/\s*(?:->|[:=→]| [-–] )\s*/);
  return !more.length && isForSigns(signs, call);
}

/** "Fever, pus, vomiting." goes with the "Come at once." behind it, which says nothing alone. */
function withSigns(sentences: readonly string[]) {
  const all: string[] = [];
  for (const one of sentences) {
    const isAlone = callsForHelp(one) && !isSymptom.test(one) && !/\b(?:if|when|in case|for)\b/i.test(one);
    if (isAlone && isSymptom.test(all.at(-1) ?? "")) all.push(`${all.pop()} ${one}`);
    else all.push(one);
  }
  return all;
}

const below = (condition: string, text: string) =>
  `${condition.replace(/[\s:–-]+$/, "")}: ${text.replace(/^[\s•*–-]+/, "")}`;

/** On a photo, "Doxy 1OO" is "Doxy 100". */
const withoutSlips = (text: string) => text.toLowerCase().replace(/o/g, "0").replace(/[il]/g, "1");

/** Whether a text says nearly all that another one does. */
const says = (told: string, text: string) => {
  const words = withoutSlips(text).match(/[\p{L}\p{M}\d]{4,}/gu) ?? [];
  const all = withoutSlips(told);
  return words.filter((word) => all.includes(word)).length >= words.length * 0.8;
};

/**
 * What a paper tells to do or to know, each in a whole sentence, with what cannot wait apart. What it says of medicines and
 * `told` already is not told again, and nor is what is `open`, and asked about.
 */
export function adviceOn(page: string, now: string, told: readonly string[], open: readonly string[] = []) {
  const bare = (text: string) => withoutSlips(text.replace(/[^\p{L}\p{M}\d]+/gu, ""));
  const known = told.map(bare);
  /** What is to stop is told with the medicines: of such a line, the rest. */
  const untold = (text: string) =>
    text
      .split(/(?<=[\p{L}\d)]{2}[.।]) (?=\p{L})/u)
      .filter(
        (sentence) =>
          !known.some(
            (one) => one.includes(bare(sentence)) || (one.length > 9 && bare(sentence).includes(one)),
          ),
      )
      .join(" ");
  const said: Said[] = [];
  /** The one that the next line may go on with. */
  let last: Said | undefined;
  let above = { indent: 0, text: "", isItem: false, isMedicine: false };
  /** "Follow up" above its day, and "Allergy" above what that is */
  let heading = "";
  let list = "";
  /** Where the heading of what is the baby's stands, and whether that stands further in */
  let baby: { indent: number; isIndented?: boolean } | undefined;
  const lines = linesIn(page);
  // What a paper was written on, and what is before that, is no visit to come.
  const end = lines.findIndex(({ written }) => headsVisits.test(written));
  const today = lines
    .slice(0, end < 0 ? 15 : Math.min(15, end))
    .flatMap(({ written, chances }) => (chances.advice + chances.tests > 0.25 ? [] : datesIn(written)))
    .filter((day) => day <= now)
    .sort()
    .at(-1);
  const comes = (text: string) => booksAfter(today ?? now, text);
  let isOfVisits = false;
  for (const [at, { chances, written, indent }] of lines.entries()) {
    const line = written.replace(/\s+/g, " ");
    const { head, office, take, how, past, tests, advice, stop, note, story } = chances;
    const asked = advice + tests;
    const bullet = bulletOf(line);
    const cells = cellsOf(written).map(({ text }) => text);
    // Beside the patient's name
    const text =
      office > 0.5 && comes(line)
        ? cells.slice(cells.findIndex((cell) => isBooked.test(cell))).join(" ")
        : line.slice(bullet.length).trim();
    const before = above;
    // On a slip, a list of dangers goes on further in.
    const isFurtherIn = indent > before.indent + 3 && !!last && isDanger.test(last.text);
    // "Calf pain, swelling of one leg, chest pain:" above "hospital at once"
    const isBehindColon =
      !last?.isList && before.text.length > 35 && /[a-z]:$/.test(before.text) && /^\p{Ll}{2}/u.test(text);
    const isRest = !bullet && (goesOn(before.text, text) || isFurtherIn || isBehindColon);
    // "relieved, come to the emergency" below a medicine that is taken for a pain is told with it.
    const isOfMedicine = !bullet && !last && before.isMedicine && isOpen.test(before.text);
    above = { indent, text, isMedicine: take + how > 0.5, isItem: /\w/.test(bullet) && note + story > 0.5 };
    if (at > 8 && head + office > 0.5 && (head > 0.5 || headsOne.test(line)))
      baby = /baby|newborn/i.test(headsOne.exec(line)?.[1] ?? "") ? { indent } : undefined;
    else if (baby) {
      baby.isIndented ??= indent > baby.indent;
      if ((baby.isIndented && indent <= baby.indent) || ofMother.test(line)) baby = undefined;
    }
    if (head > 0.5)
      list = ends.test(text) && !/\S {3,}\S/.test(written) ? `${text.replace(/[\s:–-]+$/, "")}: ` : "";
    // "... the course of" above "medicines (Tab. Taxim-O 200)" is one sentence.
    const isOwn =
      head + office < 0.5 ||
      /^(?:from|to|till|until|on|by) /.test(text) ||
      isLastWord.test(text) ||
      namesVisit(before.text, text);
    if (last && isRest && isOwn && (take + past < 0.5 || isOpen.test(last.text))) {
      last.text = `${last.text} ${text}`;
      continue;
    }
    const { part, content = "" } = headingIn(written) ?? {};
    isOfVisits = part === "followUp" || headsVisits.test(text) || (isOfVisits && head < 0.5);
    // "Ciplox, Gentamicin" below "Never take:" is like what was given, too.
    const isListed = !!list && asked < 0.5 && take < 0.8 && !hasTimes(text) && findMedicines(text).length > 0;
    // A heading is like nothing else, and ends no medicine.
    const isEnd = (stop > Math.max(asked, 0.1) && head < 0.9) || isListed;
    const isTold =
      !isOfMedicine &&
      (isListed ||
        (asked + stop > 0.5 && !(isEnd && (isRest || (!list && take + how + past > 0.15)))) ||
        // In another script, what follows the medicines can look like one of them.
        // "Don't use balm and hot pack together" is whole, whatever stands above it.
        (!(isEnd && isRest && !ends.test(text)) && asked + stop > 0.35 && asked + stop + how > 0.7) ||
        (take + how < 0.5 && isPlan.test(text)) ||
        isNextDose.test(text) ||
        (take + how < 0.5 && comes(text)) ||
        (take + past < 0.5 && (isOnWeekdays.test(text) || /\bmust\b/i.test(text)) && office < 0.5) ||
        (take + how + past < 0.5 && (isOperation.test(text) || (story < 0.5 && sendsOn(text)))) ||
        // "If you vomit, stop Metformin and call us"
        (stop > 0.2 && isDanger.test(text) && ends.test(text)) ||
        isRule.test(text) ||
        isSignsWithCall(text) ||
        (isDangerToo.test(text) && take + past < 0.5) ||
        // "13-01-2027   11 AM   Dr. Rao" below "Appointments"
        // So is "Banding session 2: 18 Jan 2027", wherever it stands.
        ((isOfVisits || asked > 0.25) &&
          take + how < 0.5 &&
          (datesIn(text).some((day) => day > (today ?? "")) || isInWeeks.test(text))) ||
        isNextVisit.test(text) ||
        // "Review after 7 days" below "Gargles 4 times a day" sounds like how to take it.
        (take < 0.3 && /\d/.test(text) && isReview.test(text)) ||
        // "Steam 3 times a day" and "No food after 8 pm" are as like a medicine as like an advice.
        (take + how + asked > 0.7 && isOfDay(text) && !tellsHow(text)) ||
        (how + asked > 0.7 &&
          advice > 0.25 &&
          take < 0.2 &&
          (hasTimes(text) || /^\W*drink\b/i.test(text)) &&
          !tellsHow(text) &&
          !namesMedicine(text)) ||
        // "Remarks: high pressure in both eyes. REFER to eye doctor"
        (isRemark.test(text) && office + past + take < 0.5) ||
        // "Advice: Ear muffs in the mill"
        (part === "advice" && content.length > 9 && take + how + tests < 0.3 && office + head < 0.8));
    const next = lines[at + 1];
    const isPending = headsPending.test(text);
    const isOfSigns = isForSigns(before.text, text) && !(next && !bullet && bulletOf(next.written.trim()));
    const opens =
      isPending ||
      // "Diagnosis: Dengue fever with warning signs" heads none.
      (part !== "diagnosis" &&
        !isOfSigns &&
        isDanger.test(text) &&
        (opensList.test(text) ||
          head > 0.5 ||
          (isHeadOfDanger.test(text) &&
            !!next &&
            (next.indent > indent || isSymptom.test(next.written) || /\b(?:sign|symptom)s\b/i.test(text)))));
    if (
      last?.isList &&
      !opens &&
      !part &&
      !isReview.test(text) &&
      (isTold ||
        // "Pus from the wound" below "Come at once if" can look like a heading.
        ((last.isPending || isSymptom.test(text) || (!last.count && /\bif\W*$/i.test(last.text))) &&
          office + take + stop < 0.5)) &&
      (!last.count || kindOf(bullet) === kindOf(last.bullet))
    ) {
      last.text = `${last.text.replace(/[\s:–-]+$/, "")}${last.count ? "; " : ": "}${text.replace(/[.;,]$/, "")}`;
      last.bullet = bullet;
      last.count++;
      continue;
    }
    last = undefined;
    if (part === "followUp" && !content) heading = `${text.replace(/[\s:–-]+$/, "")}: `;
    else if (opens || isTold || isOfSigns) {
      const rest = isEnd ? untold(text) : text;
      // "Drink 3 litres. Avoid aspirin" tells of more than what is to stop.
      const isMore = rest !== text && /\p{L}{2}.*\s/u.test(rest) && !findMedicines(rest).length;
      if (isEnd && !list && !ends.test(rest) && !isMore) continue;
      const own =
        part === "advice"
          ? content.replace(/\s+/g, " ")
          : `${isEnd && rest && !ends.test(rest) ? list : heading}${rest}`;
      heading = "";
      // "CBC, LFT" is asked for elsewhere.
      if (
        saysNothing.test(own) ||
        !(/(?:[\p{L}\p{M}]{2}|\b[fr]\/[uva]\b).*\s/iu.test(own) || sendsOn(own)) ||
        // "5 weeks   18 - 7340   6 weeks   1080 - 56500" is a row of figures.
        (/\d [-–] \d.*\d [-–] \d/.test(own) &&
          own.replace(/\D/g, "").length > own.replace(/\P{L}/gu, "").length) ||
        (tests > advice &&
          !saysWhen.test(own) &&
          !isRemark.test(own) &&
          !datesIn(own).length &&
          findTests(own).length)
      )
        continue;
      // "b) The PSA has doubled." above "See a urologist within 2 weeks.", and the first half of a sentence
      const isHalf = isRest && !before.isMedicine && before.text.length > 60 && /^[\p{Ll}(]/u.test(own);
      // "(never miss, even when not eating)" below "Basalog 12 u" is said of no other insulin.
      const isOfRow =
        /^\(.*\)\W*$/.test(own) &&
        before.isMedicine &&
        namesMedicine(before.text) &&
        !known.some((one) => one.includes(bare(own)));
      const start =
        before.isItem || isOfRow
          ? before.text
          : isHalf
            ? before.text.split(/(?<!\b(?:Dr|Mrs?|Ms|Shri|Sri|Smti?|Kum))[.;:]\s+(?=\p{Lu})/u).at(-1)
            : "";
      const isBelow = isOfSigns || isForCondition(before.text, own);
      // What was an advice of its own is told with it.
      if (isBelow && said.at(-1)?.text === before.text) said.pop();
      const whole = isBelow ? below(before.text, own) : !bullet && start ? `${start} ${own}` : own;
      last = {
        text: baby && !/^\W*baby\b/i.test(whole) ? `Baby: ${whole}` : whole,
        bullet,
        isEnd: isEnd && findMedicines(whole).length > 0,
        isList: opens,
        isPending,
        count: 0,
        isTest: tests > 0.4,
      };
      said.push(last);
    }
  }
  const all = said
    .filter(({ isList, count, text }) => !isList || count > 0 || text.length > 40 || saysWhat.test(text))
    // "Review on 2 February. Earlier if there is fever"
    .flatMap(({ text, isEnd, count }) =>
      withSigns(
        text.split(
          // Of a long paragraph, the sentence that cannot wait is enough.
          text.length > 150 && !isEnd && !count
            ? /(?<=[a-z\d)]{2}\.)(?<!\b(?:[Tt]ab|[Cc]ap|[Ii]nj|[Ss]yp|Mrs|Smti?|Shri|Sri|Kum|Thiru|Tmt|Prof|No)\.) (?=\p{Lu})/u
            : /(?<=\w{2})\. (?=(?:come|report|return|rush|earlier|go)\b.*\b(?:if|for|when|in case)\b)/i,
        ),
      ).map((text) => ({
        text,
        isGrave:
          isEnd ||
          isDanger.test(text) ||
          isMarked.test(text) ||
          !!sendsOn(text) ||
          // What is over stands above nothing.
          booksAfter(now, text) ||
          // "He must not stop Clopilet-A"
          (ends.test(text) && findMedicines(text).length > 0),
      })),
    )
    .filter(({ text }) => !known.some((one) => one.includes(bare(text))));
  const those = (areGrave: boolean) => all.flatMap(({ text, isGrave }) => (isGrave === areGrave ? text : []));
  // One net for what no reader has taken.
  const heard = [...told, ...open, ...said.map(({ text }) => text)];
  const silent = lines.flatMap(({ chances, written }, at) => {
    const isSaid = graveIn(written, chances).every((part) => heard.some((one) => says(one, part)));
    // "relieved come to emergency" goes on with the line above it.
    const above = lines[at - 1]?.written ?? "";
    const whole = isForCondition(above, written)
      ? below(above, written)
      : `${/^\W*\p{Ll}/u.test(written) ? above : ""} ${written}`;
    return isSaid ? [] : whole.replace(/\s+/g, " ").trim();
  });
  return {
    /** Those that ask for tests */
    tests: said.flatMap(({ isTest, text }) => (isTest ? text : [])),
    dangers: [...those(true), ...silent],
    advice: those(false),
  };
}
