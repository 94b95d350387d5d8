import type { ExtractedValue, RecordAnalysis } from "@/domain/healthRecord";
import { extractRecommendedTests } from "@/domain/recommendedTests";
import { isRecent } from "@/domain/records";
import { day, dayInIndia, momentOf } from "../../clock";
import { diaryIn, ticked } from "../labReports/clean";
import { cannotWait, type Person, rank, see } from "../labReports/judge";
import { readPerson } from "../labReports/person";
import { withoutVaccines } from "../labReports/words";
import { findTests } from "../labTests/find";
import { linesWith, rolesOn, withoutLines } from "../lines/sure";
import { hasTimes, isMedicineLine } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { isOne } from "../medicines/groups";
import { tellsHours } from "../medicines/ofNone";
import { daysIn, type PrescribedMedicine, whenToTake } from "../medicines/prescribed";
import { type Issue, know, measuredByHand } from "../person/know";
import type { TestValue } from "../person/signs";
import { isPlan } from "./bills";
import { birthIn } from "./births";
import { datesIn, months } from "./dates";
import { diagnosesOn } from "./diagnoses";
import {
  CANCER,
  EMERGENCY,
  findingsIn,
  GRAVE,
  LEFT,
  LEFT_EARLY,
  PROBABLY_CANCER,
  REFERRED,
  TOLD,
  TUBERCULOSIS,
  UNTREATED,
  wantsToday,
} from "./findings";
import { isStarving, STARVING } from "./growth";
import type { Head } from "./head";
import { heardOn, tellsWhere, withoutOthers } from "./heard";
import { isIllness } from "./illness";
import {
  asTreated,
  atDischarge,
  harms,
  isMeasured,
  isPlanned,
  leftOpen,
  measuredIn,
  withOthersBelow,
  withoutBaby,
} from "./measured";
import { inWords, isHeadedAsScan, LETTER, resultsOf, scanIn, scanWordsIn } from "./reports";
import { headingIn, type Sections } from "./sections";
import { isAdmittedAfter, sendsOn } from "./sendsOn";
import { hasLeftEarly, isAnswer, isSentElsewhere } from "./stay";

const VITALS: readonly (readonly [name: string, written: RegExp, unit: string])[] = [
  [
    "blood_pressure",
    /(?:\b(?:b\.?p|(?:blood )?pressure)\b|बी\.? ?पी|ब्लड ?प्रेशर|रक्त ?(?:चाप|दाब))\D{0,25}(\d{2,3}\s?\/\s?\d{2,3})(?![\d/])/gi,
    "mmHg",
  ],
  // "Pulse felt. BP 150/90"
  // Beside "QRS 88", "PR 168" is a part of the heart's current.
  [
    "pulse",
    /\b(?:pulse|(?<!\b(?:qrs\w*|qtc?|sinus|nsr|e[ck]g\W{1,3})\b[^\n]*)pr(?![^\n]*\b(?:qrs\w*|qtc?)\b|\D{0,10}\d+ ?ms)|(?<!\d ?)hr|heart rate)\b\D{0,10}(\d{2,3})\b(?! ?\/ ?\d)/gi,
    "per minute",
  ],
  ["oxygen", /(?<!\b(?:lowest|min(?:imum)?|nadir) )\bspo2\b\D{0,20}(\d{2,3})\b/gi, "%"],
  ["temperature", /\btemp(?:erature)?\b\D{0,10}(\d{2,3}(?:\.\d)?)\b/gi, "°"],
  // "Weight loss 5 kg", "Reduce weight 5 kg"
  [
    "weight",
    /(?<!\b(?:reduce|lose|los[st]|gain\w*|birth|baby['’]?s?) )\b(?:wt|weight)\b(?!\W*(?:los[st]|gain|reduc|lift|at birth))\D{0,10}(\d{1,3}(?:\.\d+)?)\s?kgs?\b/gi,
    "kg",
  ],
];

/** "Above 180/120", "< 90 %", "180/120 or more": nobody measured that. */
const limits =
  /(?:[<>≤≥]=?|(?<!\b(?:was|were|found) )\b(?:above|below|over|under|beyond|(?:more|less|higher|lower|greater) than|up ?to|cross\w*|exceed\w*|reach\w*|(?:drop|fall|go)\w* to))[^\w\n]{0,3}\d{2,3}(?:\.\d)?(?:\s?\/\s?\d{2,3})?|\d{2,3}(?:\.\d)?(?:\s?\/\s?\d{2,3})?\s?(?:mm ?hg|%|°? ?[fc]\b)?\s?(?:(?:or|and|&) (?:more|above|higher|less|below|lower|under|over)|se (?:kam|upar|[zj]h?yada|niche|neeche))\b/gi;

/** "Come if the BP is 180/120", "Target BP 130/80", and not "When he came, BP 180/120" */
const isCondition =
  /\b(?:if|in case|unless|target|goal|aim|keep|maintain|should|(?:when(?:ever)?|until|till)(?! (?:now|today|yesterday|last|\d)|.*\b(?:was|were|came|seen|brought|arrived|felt|admitted)\b))\b/i;

/** Below "Come at once if:", the lines of a list go on with it. */
const nextSentence = /(?<=[a-z\d)%]{2}\.)\s|;|\n(?!\W*(?:[-–•*●▪]|\d{1,2}[.)]\s|\p{Ll}))/u;

/** "BP diary - Mohan Lal, 64" above "Date   Morning   Evening" */
const headsPressures =
  /\b(?:b\.?p\.?|blood pressure)(?=\W).{0,15}\b(?:diary|record|chart|log|readings?|monitoring)\b/i;

const dayInWords = new RegExp(`\\b(\\d{1,2})[ -](${months})[a-z]*(?![ -]*\\d{4})`, "gi");

/** Below "Date   Weeks   BP" stands a row for each day: the newest counts. */
function pressureOfDays(written: string) {
  const text = written.replace(
    dayInWords,
    (_, day, month) => `${day}/${months.split("|").indexOf(month.toLowerCase()) + 1}`,
  );
  if (!/\bb\.?p\b[^\d\n]*\n/i.test(text) && !headsPressures.test(text)) return undefined;
  const rows = text.split("\n").flatMap((line) => {
    const [, date = "", month = "", value = ""] =
      /^\W*(\d{1,2})[/.-](\d{1,2})(?:[/.-]\d{2,4})?\b.*?(?<![\d/])(\d{2,3}\/\d{2,3})(?![\d/])/.exec(line) ??
      [];
    const [day = [month, date].map((part) => part.padStart(2, "0")).join("-")] = datesIn(line);
    return value && day && !isNoPressure(value) ? [{ day, value }] : [];
  });
  // Without a year, January follows December.
  const isTurn = rows.some(({ day }) => day.startsWith("12-"));
  const at = (day: string) => (isTurn ? day.replace(/^01-/, "13-") : day);
  return rows.sort((a, b) => at(a.day).localeCompare(at(b.day))).at(-1)?.value;
}

/** Somebody's own diary of blood pressures: hardly a word stands on it. */
export const isOfPressures = (text: string) => headsPressures.test(text) && !!pressureOfDays(text);

/** "BP" stands before a day or an insulin too: "BP / sugar   R/v 16/12", "Known: BP" above "Mixtard 30/70". */
const isNoPressure = (value: string) => {
  const [first = 0, second = 0] = value.split("/").map(Number);
  return second > 0 && (first <= second || first < 50);
};

/** "l52/96" and "15O/94" on a photo */
const withFigures = (text: string) =>
  text.replace(/(?<![a-z\d])[lI\d][\dO]{1,2} ?\/ ?[lI\d][\dO]{1,2}(?![a-z\d])/g, (pressure) =>
    pressure.replace(/[lI]/g, "1").replaceAll("O", "0"),
  );

const vitalsIn = (text: string): { [name: string]: ExtractedValue } => {
  // Beside a target can stand what was measured.
  const said = withFigures(text).replace(limits, (limit, at: number, all: string) =>
    /^\s+\d/.test(all.slice(at + limit.length)) ? "" : "0",
  );
  return Object.fromEntries(
    VITALS.flatMap(([name, written, unit]) => {
      const [, value] =
        [...said.matchAll(written)].find(
          ({ 0: found, 1: value = "", index }) =>
            !isNoPressure(value) &&
            !isCondition.test(
              said
                .slice(0, index + found.lastIndexOf(value))
                .split(nextSentence)
                .at(-1)!,
            ),
        ) ?? [];
      const found = value ?? (name === "blood_pressure" ? pressureOfDays(said) : undefined);
      return found ? [[name, `${found} ${unit}`]] : [];
    }),
  );
};

/** The number of a line, but not that of "34 weeks", and the full stop. */
const aroundName = /^\W*(?:\d+\W*(?!weeks|wks|\d))?(?=[\p{L}\d])|[.\s]+$/giu;

/** "No diabetes", and "DM: no" */
const isDenied =
  /^(?:no|not|nil|without|denies|never)\b|(?:[-–:=(]|\s)\s*(?:no|nil|none(?: known)?|absent|negative|neg|-ve|not (?:present|known|found|detected|seen)|ruled out|excluded|denied)\W*$/i;

/** A sentence that goes on in the next line is one: "No history of" and "GTT normal, no" deny what stands below them. */
const whole = (lines: readonly string[]) =>
  lines
    .join("\n")
    .replace(/(?<=\b(?:or|and|of|for|with|without|denies|any|the|is|are)|,|[^\n:]{25} no)\n/gi, " ")
    .replace(/(?<=[^\n]{45}[^\n.:;])\n(?=\p{Ll})/gu, " ")
    .split("\n")
    .filter(Boolean);

const followUp =
  /\b(?:review|follow[- ]?up|f\/u|r\/v|next visit|revisit|come back)\b(?:[^\n.]|\.(?=\d|\S\.)|(?<=\b(?:[a-z]|drs?|m(?:rs?|s)|no))\.){3,100}/i;

const numberWords = ["a", "one", "two", "three", "four", "five", "six"];

/** "After 2 weeks"; of "2 to 3 weeks" the first. */
const later = new RegExp(
  `\\b(\\d+|an|${numberWords.join("|")})\\s*(?:(?:-|–|to|or)\\s*\\w+\\s*)?(day|week|wk|month|mth)s?\\b`,
  "i",
);

/** The day on which a doctor wants to see the patient again, where a paper that was `written` then names one. */
export function nextVisitOn(text: string, written: string) {
  const [said = ""] = followUp.exec(text.replace(/ +/g, " ")) ?? [];
  const [date] = datesIn(said);
  if (date) return date;
  // "Review of systems: cough for 3 days"
  if (/\b(?:of systems|since|for \d)/i.test(said)) return undefined;
  const [, number = "", unit = ""] = later.exec(said) ?? [];
  const count = Number(number) || Math.max(1, numberWords.indexOf(number.toLowerCase()));
  const days = daysIn(`${count} ${unit.toLowerCase().replace("wk", "week").replace("mth", "month")}`);
  return days ? dayInIndia(momentOf(written) + days * day) : undefined;
}

/** What a test has shown already is not asked for. */
const isDone =
  /\b(?:normal|done|seen|wnl|awaited|shows?|reveal\w*|suggest\w*|positive|negative|(?:non\W?)?reactive|nr|neg|detected|separate)\b/i;

/** "Repeat TSH after 6 months", "Review with creatinine", wherever it stands. */
const asksAgain = /^\W*(?:review|follow[- ]?up|f\/u|monthly|weekly)\b/i;

/** "Serum Potassium" above "Value: 2.2" was done. */
const isOpen = (_: string, at: number, lines: readonly string[]) =>
  !/^\W*(?:values?|results?|readings?|observed|level)\b.*\d/i.test(lines[at + 1] ?? "");

/** "Spirometry" alone in its line looks like a heading, or like a word on the medicine above: above its result it is one. */
function namesOfTests(page: string) {
  const lines = page.split("\n");
  const roles = rolesOn(page);
  return lines.filter((line, at) => {
    const { tests = 0, head = 0, how = 0 } = roles[at] ?? {};
    const below = roles.slice(at + 1).find(Boolean);
    const isHead = !!below && below.value + below.find + below.story + below.head + below.ill > 0.3;
    return (
      /^[a-z][a-z ,/&-]{2,40}$/i.test(line.trim()) &&
      (tests > 0.5 || (head + (findMedicines(line).length ? 0 : how) > 0.5 && !isHead))
    );
  });
}

const askedAgainIn = (text: string) =>
  text.split("\n").filter((line) => asksAgain.test(line) || isPlanned.test(line));

const isTicked = /[☑☒✓✔■]|\[[x✓✔]\]/i;

/** Of boxes, those that are ticked, if any is. */
const chosen = (lines: readonly string[]) =>
  lines.some((line) => isTicked.test(line)) ? lines.map(ticked) : lines;

/** "Take calcium", "Iron rich diet": to be taken, and not to be tested */
const isToTake =
  /\b(?:continue|take|start|give)\b(?: (?:with|the|her|his|your|same|oral))* (?:iron|calcium|vitamins?|zinc|folic)\b|\b(?:iron|calcium|protein|potassium|vitamin \w+)[- ]rich\b|\b(?:iron|calcium|zinc)(?: tab\w*)? (?:for|x) \d+ (?:days|weeks|months)\b|\b(?:apart|away|gap) (?:of .{1,20} )?from (?:iron|calcium|milk)\b/i;

/** The tests that these lines ask for. */
export const askedIn = (lines: readonly string[]) =>
  findTests(
    chosen(lines)
      .filter((line) => !isToTake.test(line))
      // "Creatinine on 30/12" has no result yet.
      .flatMap((line) =>
        withoutVaccines(line)
          // "Suggested: L.F.T."
          .replace(/^\W*(?:suggest\w*|adv\w*|recommend\w*)\b[\s.:–-]*/i, "")
          .replace(/\b(?:[a-z]\.){3,}/gi, (letters) => letters.replaceAll(".", ""))
          .replace(/(?<![\d./])\d{1,2}\/\d{1,2}(?![\d/])/g, " ")
          .split(/[,;]/),
      )
      .filter((part) => !isDone.test(part) && (!isMeasured.test(part) || isPlanned.test(part)))
      .join("\n"),
  );

export const asRequested = ({
  name,
  urgency,
}: Pick<ReturnType<typeof findTests>[number], "name" | "urgency">) => ({
  testName: name,
  urgency,
});

export const asPrescribed = ({ name, dosage, duration, instructions, ...dosing }: PrescribedMedicine) => ({
  name,
  dosage,
  frequency: whenToTake(dosing),
  duration,
  instructions,
});

/** Asked for by names that the app does not know: "Urine for albumin" beside an ECG. */
const othersIn = (lines: readonly string[]) =>
  chosen(lines)
    .filter(
      (line, at) =>
        !isDone.test(line) &&
        !isMeasured.test(line) &&
        (!at || findTests(line).length || !findTests(lines.join("\n")).length),
    )
    .flatMap((line) => line.split(/[,;+]|\s\d[.)]\s/))
    .map((name) => name.replace(aroundName, ""))
    .filter((name) => /^[a-z][a-z\s/-]{3,40}$/i.test(name) && !findTests(name).length)
    .map((name) => ({ name, urgency: "routine" as const }));

const inSentence = (lines: readonly string[]) => lines.join("; ").replace(/\.$/, "");

const count = (number: number, word: string) => `${number} ${word}${number > 1 ? "s" : ""}`;

interface Notes {
  /** With each word where it stood. */
  page: string;
  /** The same without the lines that surely tell of no result. */
  results: string;
  text: string;
  person: Partial<Person>;
  sections: Sections;
  head: Head;
  medicines: readonly PrescribedMedicine[];
  /** Lines that may ask for others. */
  unread: readonly string[];
  /** What may be an advice. */
  asides: readonly string[];
  /** What else it tells to do or to know. */
  advice: readonly string[];
  tests: readonly string[];
  /** What to stop or avoid, and when to come at once. */
  warnings: readonly string[];
  today: Date;
}

/** "G2P1, 36 wks", "ANC card". Who bore children is not expecting, and reports name ranges for the pregnant. */
const isExpecting =
  /\b(?:g\d(?: ?p\d\S*)?\W+\d\d ?(?:weeks|wks)(?! (?:post|after|pp\b))|pregnan(?:t|cy)\W{1,3}\d\d ?(?:weeks|wks)|primi(?:gravida)?|anc (?:card|clinic|visit|check\w*|record|register|follow[- ]?up|\W?\d\d ?(?:weeks|wks))|ante-? ?natal (?:card|record|register|check\w*)|prasuti card|garbhvati|edd\W{1,3}\d\w*|\d\d ?(?:weeks|wks)(?: of)? (?:pregnan\w*|gestation|pog)|f(?:emale)?\W{1,6}[1-3]\d ?(?:weeks|wks))\b/i;

const homeOxygen =
  /\boxygen (?:concentrator|cylinder)|\b(?:home|domiciliary) (?:oxygen|o2)\b|\b(?:oxygen|o2)\b[^.\n]{0,60}\b(?:hours?|hrs) (?:a|per) day/i;

/** What was measured before somebody wrote this, with how soon a doctor has to see it. */
export function aboutMeasured(
  { page, text, person, sections, head, today, ...notes }: Notes,
  /** Where the results stand, if not on the whole page. */
  results = notes.results,
  isStay = false,
) {
  const { age = person.age } = head;
  const found = measuredIn(results, sections, { ...person, age });
  const measured = isStay && !hasLeftEarly(text) && (age ?? 30) > 1 ? found.map(asTreated) : found;
  const { testResults, flaggedValues } = resultsOf(measured, text);
  // Of whoever left a hospital, those of the first day are over.
  const vitals = vitalsIn((isStay ? results : notes.results).replace(/ +/g, " "));
  // The rows of somebody's own diary look like no results.
  const hasDiary =
    !vitals.blood_pressure &&
    !isStay &&
    (headsPressures.test(page) || /^\W*(?:date|day)\b.*\bb\.?p\b/im.test(page));
  const ofDays = hasDiary ? pressureOfDays(withFigures(page)) : undefined;
  if (ofDays) vitals.blood_pressure = `${ofDays} mmHg`;
  // That of her baby, on a mother's paper
  if ((age ?? 0) > 11 && Number.parseFloat(`${vitals.weight}`) < 12) delete vitals.weight;
  // Who goes home with oxygen has too little without it, and their doctor knows.
  if (isStay && homeOxygen.test(text)) delete vitals.oxygen;
  // No doctor has seen somebody's own diary yet.
  const isSeen = isStay || notes.medicines.length > 0 || !(hasDiary || diaryIn(page));
  const named = diagnosesOn(page, !isStay);
  // Only a birth ends the pregnancy that her record knows of.
  const birth =
    isStay && head.day && head.gender !== "Male" && (age ?? 0) > 11 ? birthIn(page, head.day) : "";
  const diagnosis =
    birth && !named.some((one) => one.includes(birth))
      ? [...named.filter((one) => !birth.includes(one)), birth]
      : named;
  const tests: TestValue[] = testResults.map(({ testName: name, referenceRange: reference, ...result }) => ({
    name,
    reference,
    ...result,
  }));
  tests.push(...measuredByHand(vitals));
  // All that the person's own pages will say of them.
  const known = know(
    {
      ...head,
      diagnoses: diagnosis.map((name) => ({ name, on: head.day })),
      stages:
        head.gender !== "Male" && (isExpecting.test(text) || readPerson(page).pregnant)
          ? [{ name: "Pregnancy", on: head.day }]
          : [],
      tests: tests.map((test) => ({ ...test, on: head.day, isSeen })),
    },
    today,
  );
  const treated = measured.filter((one, at) => one !== found[at]).map(({ test_name }) => test_name);
  const isTreated = ({ issue }: { issue: string }) => treated.some((name) => issue.startsWith(name));
  const issues = known.issues.filter((one) => !isTreated(one));
  const findings = known.findings.filter((one) => !isTreated(one));
  // Who gives medicines for malaria has seen its test, and who only goes on with those for the heart has not.
  const isGiven =
    // And not the "Clinical Establishments Act" on a letterhead
    /\bACT\b/.test(text) ||
    /\b(?:cq|pq|quinine)\b/i.test(text) ||
    findMedicines(text).some((medicine) => isOne(medicine, ["antimalarial"]));
  // What stays high in the blood for a while tells of what a hospital has treated. A baby's may still rise.
  const isOver = (issue: string) =>
    isStay &&
    !hasLeftEarly(text) &&
    (age ?? 30) > 1 &&
    measured.some(({ id, test_name }) => !harms.test(id) && issue.startsWith(test_name));
  const open = findings.filter(
    ({ issue }) =>
      !isOver(issue) &&
      !(isGiven && /^malaria\b.*: positive$/i.test(issue)) &&
      !(notes.medicines.length && /^(?:dengue|tuberculosis|typhoid)\b.*: positive$/i.test(issue)),
  );
  const soon = (["now", "today"] as const).find((each) => open.some(({ when }) => when === each));
  const pressing = open.filter(({ when }) => when === soon);
  const adviceOn = (some: readonly Issue[]) => {
    // Several often ask for the same.
    const asked = new Map<string, string[]>();
    for (const { issue, action, past } of some)
      if (action && !past) asked.set(action, [...(asked.get(action) ?? []), issue]);
    return [...asked].map(([action, named]) => `${named.join("; ")}: ${action}`);
  };
  return {
    vitals,
    diagnosis,
    testResults,
    flaggedValues,
    isUrgent: soon === "now" ? (true as const) : undefined,
    headline: pressing.length
      ? `${pressing
          .slice(0, 3)
          .map(({ issue }) => issue)
          .join("; ")}. ${/^[^.]*\./.exec(pressing[0]!.action!)![0].replace("Show it to", "See")}`
      : "",
    advice: [
      ...measured.flatMap(({ id, level, test_name, todo, value }) =>
        // "Measure sugar 2 times", "When sugar falls: 5 glucose biscuits"
        level === "misread" && !(id === "glucoseRandom" && Number(value) < 13) ? `${test_name}: ${todo}` : [],
      ),
      ...adviceOn(issues),
    ],
    /** "Drink enough" is nothing for somebody who has to go to a hospital. */
    adviceNow: adviceOn(issues.filter(({ when }) => when === "now" || when === "today")),
  };
}

/** Whoever is seen again after it, or gets medicines for weeks, has been in hospital. */
const isOver =
  /\b(?:post|s\/p|status|ptca|pci|stent\w*|cabg|operated|treated|recover\w*|resolv\w*|childhood|infancy|\d (?!h(?:ou)?rs?\b|h\b|min)\w+ (?:ago|back))\b/i;

/** "To the medical officer: kindly do the needful" */
const isReferral =
  /\breferr?al (?:letter|slip|form|note|card)\b|\bkindly (?:admit|evaluate|do (?:the )?needful)\b|\bsending herewith\b|\b(?:refer(?:red|ring)?|sending|sent) (?:(?:him|her|the patient|this patient|mrs?\.? [a-z]+) )?to (?:you|your|(?:the )?(?:\w+ )?(?:hospital|medical college|institute))\b/i;

/** "K/C/O asthma", "stroke 2 years back", "come if she faints", "Sudden loss of vision: come at once" */
const isOfBefore =
  /[:–-] (?:please )?(?:come|return|(?<!\bsince\b[^.]*)call(?! +now)|phone|ring)\b|\b(?:[kh]\/(?:c\/)?o|known|past|old|previous\w*|family|mother|father|if|in case|when|risk|prevent\w*|vaccin\w*|screen\w*|warning|counsel\w*|explain\w*|afraid|worried|last (?:month|year)|(?:since|for) \d+ (?:months?|years?|yrs?))\b|\b(?:19|20)\d\d\b|\b(?:weeks?|wks?|months?|years?|yrs?) (?:ago|back)\b/i;

/** What belongs into a hospital now, wherever it stands on the notes of a doctor who gave nothing for it. */
function alarmsOn(page: string) {
  const own = withoutLines(page, "office", "note", "advice", "past", "stop", "tests")
    .split("\n")
    .filter((line) => ![isOfBefore, isOver, tellsWhere].some((words) => words.test(line)));
  if (scanWordsIn(page) > 2) return [];
  return findingsIn(own.join("\n"), `${LETTER}, ${REFERRED}`).filter(
    ({ soon, isVague }) => soon === "now" && !isVague,
  );
}

/** How soon a doctor's sentences send somebody to a hospital, by the one that is soonest */
function soonestIn({ text, head, today }: Notes) {
  const isLater = isAdmittedAfter(head.day ?? dayInIndia(today.getTime()), text);
  const sentences = text
    .replace(/\n(?=[a-z])/g, " ")
    // "Please admit Mr. Rao for hernia repair on 12 January"
    .replace(/(?<=\b(?:mrs?|ms|dr|smt|km))\./gi, "")
    .split(/\n|\.(?!\d)/)
    .filter((one) => one.trim());
  const all = sentences.map((sentence, at) => sendsOn(sentence, sentences[at - 1], isLater));
  return (["now", "today"] as const).find((soon) => all.includes(soon));
}

/** How soon a report itself sends somebody to a hospital: "Patient sent directly to casualty", "Admission advised today" */
export const sentSoon = (notes: Notes) => (daysSince(notes) < 4 ? soonestIn(notes) : undefined);

const daysSince = ({ head, today }: Notes) =>
  (today.getTime() - momentOf(head.day ?? dayInIndia(today.getTime()))) / day;

/** What is only named, and not how it is taken, may be no medicine: "ORS will not stay down". "ORS by tube begun" is for now. */
const isTaken = ({ frequency, duration, generic_name, instructions = "" }: PrescribedMedicine) =>
  !!(
    frequency ||
    duration ||
    (generic_name && instructions && !/\b(?:given|begun|stat)\b/i.test(instructions))
  );

/** "Third of eight cycles", "Operated in May": a doctor knows of the cancer, and treats it. */
const isTreated =
  /\b\d+ of \d+\b|\bcycles?\W{1,3}(?:no\W*)?\d|\b(?:\d\w*|second|third|fourth|fifth|sixth|last|next) (?:of \w+ )?cycles?\b|\b(?:on|had|given|received|after|finished|completed|during|under) (?:\w+ ){0,2}(?:chemo|radio|radiation)\w*|\bremission\b|\b(?:was|been) (?:operated|removed|treated|cured)\b|\bhas had\b|\bs\/p\b|\bpost[- ]?(?:op|chemo|mastectomy)|\boperated\b/i;

/** What is told to everybody: "Cancer grows silently for years. Found early, ..." */
const isGeneral =
  /\?["”’']?\s*$|\b(?:can be an?|turns? out|fewer|most|often|rarely|sometimes|early|silently|every|people|women|men|children|years)\b.*\b(?:cancer|tumou?r)|\b(?:cancer|tumou?r)\b.*\b(?:grows|can be|found early|later|people|women|men)\b/i;

const isOnDrugs =
  /\b(?:akt|att|hrze|dots? (?:since|for|card)|treated|(?:on|under) treatment|completed|old|past|history)\b/i;

/** "HPE: ?carcinoma" after an operation is new, whatever was treated before. */
const isSuspected = /\?\s?\p{L}|\bsuspic\w+|\bsuspected\b/iu;

/** The cancer or tuberculosis that a new note tells of, or fears, and that nobody treats yet. */
export const waitsDays = (notes: Notes) => {
  if (daysSince(notes) >= 31) return [];
  const isKnown = isTreated.test(notes.text);
  return findingsIn(
    withoutOthers(ticked(withoutLines(notes.page, "office", "note", "past", "stop", "advice")))
      .split("\n")
      .filter((said) => !isGeneral.test(said) && (!isKnown || isSuspected.test(said)))
      .join("\n"),
    TOLD,
  ).filter(
    (finding) =>
      finding === CANCER ||
      finding === PROBABLY_CANCER ||
      (finding === TUBERCULOSIS && !notes.medicines.length && !isOnDrugs.test(notes.text)),
  );
};

/**
 * Whether a new note tells of an emergency, whatever words it has for it. Who gives medicines for home has seen to it,
 * unless they send somebody on. A cancer can wait for some days, unless its doctor does not.
 */
export const soundsGrave = (notes: Notes) =>
  daysSince(notes) < 4 &&
  !isAnswer(notes.text) &&
  // "Low sugar (sweating, shaking): 3 spoons of glucose at once" on a diet chart
  !isPlan(notes.page) &&
  // What a scan shows is no story: a normal one sounds like an emergency, too.
  (heardOn(notes.page).isSentAtOnce ||
    (!isHeadedAsScan(notes.text) && scanWordsIn(notes.text) < 4 && !waitsDays(notes).length)) &&
  (heardOn(notes.page).chance > 0.9
    ? !notes.medicines.some(isTaken) || !!soonestIn(notes)
    : notes.medicines.length < 3 && !notes.medicines.some(isTaken)) &&
  heardOn(notes.page).sounds === "grave";

const isFeared = /\b(?:i|we)(?:['’]m| am| are)? (?:\w+ )?(?:worried|afraid|fear|suspect)\b/i;

/** What cannot wait, and is not treated yet: who treats an illness himself has seen to it. */
function untreatedIn(diagnosis: readonly string[], notes: Notes, isStay: boolean) {
  const { text, head, medicines, today } = notes;
  const written = head.day ?? dayInIndia(today.getTime());
  // "Acute MI 2019"
  const isOld = (name: string) => (/\b(?:19|20)\d\d\b/.exec(name)?.[0] ?? written) < written.slice(0, 4);
  const names = diagnosis.filter((name) => !isOld(name));
  const urgentIn = (said: readonly string[], kind = LETTER) =>
    findingsIn(said.join("\n"), kind).filter((finding) => !finding.isVague && cannotWait(finding));
  const days = daysSince(notes);
  if (isAnswer(text)) return [];
  if (isStay || hasLeftEarly(text)) {
    if (days > 15) return [];
    if (hasLeftEarly(text)) {
      const inDanger = urgentIn([text], LEFT).filter(({ on }) => on?.test(LEFT));
      // After some days, only danger is still worth an alarm.
      const ofLeaving = days < 4 ? [...inDanger, LEFT_EARLY] : inDanger;
      const alarms = days < 4 ? alarmsOn(notes.page) : [];
      return [...new Set([...urgentIn(names), ...alarms, ...ofLeaving])].sort((a, b) => rank(a) - rank(b));
    }
    if (!isSentElsewhere(text) || medicines.length) return [];
    // Whoever is sent on to another hospital is not over it.
    return days < 4 ? [...new Set([...urgentIn(names), ...alarmsOn(notes.page)])] : urgentIn(names);
  }
  if (!isRecent({ day: written, uploadDate: written }, today.getTime())) return [];
  const alarms = medicines.length || days > 3 ? [] : alarmsOn(notes.page);
  const sent = soonestIn(notes);
  // "I am worried that this is unstable angina."
  const found = urgentIn([...names, ...text.split(/\n|\.\s/).filter((line) => isFeared.test(line))]);
  if (isReferral.test(text) && days < 4) {
    found.unshift(...urgentIn([text], REFERRED).filter(({ on }) => on?.test(REFERRED)));
    // Whoever sends somebody on has not seen to it, though they gave a first medicine.
    if (inWords(text) === LETTER) found.push(...urgentIn([withoutOthers(text)], `${LETTER} ${scanIn(text)}`));
  }
  const kind = medicines.some(isTaken) ? TOLD : UNTREATED;
  const told = days < 15 ? urgentIn([withoutOthers(text)], kind).filter(({ on }) => on?.test(kind)) : [];
  if (days < 31 && isStarving(notes.page, notes.head.age)) told.push(STARVING);
  const grave = [...new Set([...found, ...told, ...alarms])].sort((a, b) => rank(a) - rank(b));
  // Whoever wrote "immediately" has seen how ill somebody is.
  const isNow = sent === "now" || soundsGrave(notes);
  if (isNow && !grave.some(({ soon }) => soon === "now")) return [EMERGENCY, ...grave];
  if (sent || told.length) return grave.length ? grave : [GRAVE];
  if (inWords(text) === LETTER || alarms.length) return grave;
  const isSeenTo = !head.day || days > 3 || medicines.some(({ duration }) => (daysIn(duration) ?? 0) > 14);
  return isSeenTo
    ? []
    : urgentIn(names.filter((name) => !isOver.test(name))).filter((one) => one.isForHospital);
}

/** Whether a paper sends somebody to a hospital, whatever else it is. */
export const isSentOn = (notes: Notes) => untreatedIn([], notes, false).length > 0;

/** "Come at once if she bleeds" stands in "Warning signs. Come at once if she bleeds." too. */
function eachOnce(lines: readonly string[]) {
  const bare = lines.map((line) =>
    line
      .toLowerCase()
      .replace(/[^\p{L}\p{M}\d]+/gu, " ")
      .trim(),
  );
  return lines.filter(
    (_, at) =>
      !bare.some((other, i) => i !== at && other.includes(bare[at]!) && (i < at || other !== bare[at])),
  );
}

const isForToday = (notes: Notes) =>
  daysSince(notes) < 4 && wantsToday(withoutLines(notes.page, "office", "note", "past"));

/** Whether a paper tells of something that cannot wait, whatever else it is. */
export const isPressing = (notes: Notes) =>
  isSentOn(notes) || aboutMeasured(notes).headline !== "" || waitsDays(notes).length > 0 || isForToday(notes);

/** Beside what is at least as urgent, "today" would be a second verdict. */
export const besideNow = (headline: string) => headline.replace(/ See a doctor today\b[^.]*\./, "");

/** "S. lithium 1.9 mmol/L" tells how much of a medicine is in the blood, and a little too much of these is a poison. */
const levelOfDrug =
  /\b(?:lithium|digoxin|phenytoin|theophylline|carbamazepine|valpro\w+|(?:tac|cyclo)(?=(?:ro)? (?:trough )?level\b)|tacrolimus|c[iy]closporin\w*|(?:siro|evero)limus)\b[^\d\n,;]{0,15}\d[\d.]* ?(?:mmol|meq|ng|[µμ]g|mcg) ?\/ ?m?l\b(?!\W*\d[\d.]* ?[-–])/gi;

/** Also "Fever since morning", and neither "Mother: no fever" nor "Fever: no" */
const ofFever =
  /(?<!\b(?:no|nil|without|if|never|denies) (?:[\w/]+ ){0,3})\b(?:fever|febrile|bukh?aa?r|pyrexia)\b(?!\W{1,3}(?:no|nil|absent)\b)|बुखार|ताप/i;

/** "T 101.2 F", "Temp: 38.6" */
const isHot =
  /\b(?:t|temp(?:erature)?)\b\W{0,4}(?:10[1-7](?:\.\d)?|100\.[4-9]|3[89](?:\.\d)?|4[0-2](?:\.\d)?)(?![\d/])/i;

/** "Feeding less", "not sucking well", and not "no problem in feeding" */
const feedsLess =
  /\b(?:feed\w*|suck\w*|feeds) (?:is |are )?(?:less|poor\w*|reduced|weak\w*|not)\b|\b(?:less|poor|reduced|refus\w*|not (?:\w+ )?) ?(?:feed\w*|suck\w*)\b|\bdoodh (?:kam|nahi)\b/i;

/**
 * Who gives medicines for home has seen how ill somebody was, and what they wrote can still have been grave: nobody who is
 * as ill as that today stays at home. A fever below three months is.
 */
function ifStillSo(notes: Notes) {
  const { sounds, loudest, today } = heardOn(notes.page);
  if (daysSince(notes) > 3 || isAnswer(notes.text) || isPlan(notes.page)) return "";
  const { age = 30 } = notes.head;
  const hasFever =
    today
      .split(/[\n,;.]/)
      .some((part) => ofFever.test(part) && !/\b(?:no|not|nil|without|denie[sd]|nahi)\b/i.test(part)) ||
    notes.text
      .split("\n")
      .some((line) => isHot.test(line) && !/\b(?:if|when|above|over|for t\w*)\b/i.test(line));
  if (age < 0.25 && !/vaccin|immuni[sz]|टीका/i.test(notes.text)) {
    if (hasFever)
      return "Fever below the age of 3 months can be grave: if it is still there, go to a hospital now.";
    if (feedsLess.test(today))
      return "Feeding less below the age of 3 months can be grave: if it is still so, go to a hospital now.";
  }
  const said = loudest.said.replace(/^\W*(?:c\/o|complaints?)\b\W*|[\s.;,]+$/gi, "");
  // "Sudden weakness, vision loss: emergency" warns of what may come.
  // A bite of a dog has its vaccine, and a burn or a wound its dressing.
  const isOther =
    /\b(?:burn(?:s|t|ed)?|scald\w*|cuts?|wounds?|injur\w*|fractures?|hospital|emergency|casualty|dog|cat|monkey|rat|(?:a|per|every|each) (?:month|week|year)|at once|zone|f\/u|come|go|go to)\b|:|[1l] ?[0O]8|तुर|ताबडतोब|लगेच/i.test(
      said,
    );
  return sounds === "grave" && loudest.chance > 0.99 && !isOther && said.length < 160
    ? `It tells of: ${said}. If that is still so, go to a hospital now.`
    : "";
}

/** The app takes a recommendation that speaks of a test for one that is to be booked. */
export const speaksOfTest = (line: string) => extractRecommendedTests({ recommendations: [line] }).length > 0;

/** "Inj. Monocef 1 g IV" does not say whether it was given, or is still to come. */
export const bareInjection =
  /^\W*(?:\d+[.)]\s*)?inj(?:ection)?\W+[a-z]{4}[a-z-]*(?: [A-Z]{1,3})?(?: [\d.]+ ?(?:m[cg]g?|gm?|ml|iu)?)?(?: (?:i\/?[mv]|s\/?c))?\W*$/i;

/** "Inj. TT 0.5 ml IM given", "Tab. Disprin 325 mg chewed   8.00 pm": nobody takes that once more at home. */
const tellsGiven = (line: string) =>
  (isMedicineLine(line) || findMedicines(line).length > 0) &&
  /\b(?:given|gave|stat|administered|nebuli[sz]ed|i\/?[mv])\b|\d[:.]\d\d ?(?:[ap]\.?m|h(?:ou)?rs)/i.test(
    line,
  ) &&
  !bareInjection.test(line) &&
  // "Inj. Monocef 1 g IV BD x 5 days"
  (/\b(?:given|stat)\b/i.test(line) || !hasTimes(line)) &&
  !/\d\.\d\d\W*$/.test(line);

/** What a doctor wrote: a prescription, the notes of a visit, or the summary of a stay in hospital. */
export function aboutNotes(name: string, notes: Notes): RecordAnalysis {
  const { text, sections, head, medicines } = notes;
  const isDischarge = name === "Discharge Summary";
  const found = isDischarge ? withOthersBelow(notes.results) : notes.results;
  const own = isDischarge && (head.age ?? 0) > 11 ? withoutBaby(found) : found;
  const results = isDischarge
    ? atDischarge(own, hasLeftEarly(text), linesWith(notes.page, "advice", "tests"))
    : own;
  const measured = aboutMeasured(notes, results, isDischarge);
  const { diagnosis } = measured;
  const asked = [
    // "TSH, LFT, chest X-ray" needs no heading.
    ...(isDischarge
      ? []
      : [
          ...sections.tests.filter(isOpen),
          ...sections.medicines,
          ...linesWith(notes.page, "tests"),
          ...namesOfTests(notes.page),
        ]),
    ...sections.advice,
    ...sections.followUp,
    ...notes.tests,
    ...askedAgainIn(text),
  ];
  // "Drug name   MN   AN   NT   Days   Qty" asks for no NT scan.
  const isHead = (line: string) =>
    !/\d/.test(line) &&
    (line.match(/\b(?:drug|medicine|dos(?:e|age)|days|qty|duration|frequency)\b/gi) ?? []).length > 2;
  const askedFor = [
    ...askedIn(asked.filter((line) => !isHead(line))),
    ...(isDischarge ? [] : othersIn(sections.tests)),
  ];

  const open =
    isDischarge && daysSince(notes) < 15
      ? leftOpen(own, sections, { ...notes.person, age: head.age ?? notes.person.age }).filter(
          ({ test_name }) => !measured.testResults.some(({ testName }) => testName === test_name),
        )
      : [];
  const pressing = untreatedIn(diagnosis, notes, isDischarge);
  const some = pressing.length || isDischarge ? pressing : waitsDays(notes);
  // No paper is told with less haste than it has itself.
  const urgent = !isDischarge && isForToday(notes) && !some.some(cannotWait) ? [GRAVE, ...some] : some;
  const isNow = urgent[0]?.soon === "now";
  // "An emergency" alone says too little where its cause is known.
  const causes = urgent.slice(1).filter((finding) => finding !== EMERGENCY && finding !== GRAVE);
  const advice = eachOnce([...(isNow ? measured.adviceNow : measured.advice), ...notes.advice]);
  const isTest = (line: string) => !isDischarge && speaksOfTest(line);

  // Without "Rx" above them, medicines stand below what ails somebody.
  const isTold = (line: string) =>
    isMedicineLine(line) && hasTimes(line) && medicines.some(({ name }) => line.includes(name));
  const complaints = whole(sections.complaints)
    .filter(
      (line) => !Object.keys(vitalsIn(line)).length && !isTold(line) && !isHead(line) && !tellsHours(line),
    )
    .slice(0, 3);
  // A heading alone goes with the line below it.
  const background = whole(sections.background)
    .join("\n")
    .replace(/:\s*\n/g, ": ")
    .split("\n")
    .filter((line) => /:\s*\S/.test(line) && !isDenied.test(line) && !Object.keys(vitalsIn(line)).length)
    .slice(0, 5);
  const saidElsewhere = [...diagnosis, ...advice, ...notes.warnings].map((one) => one.replace(/\s+/g, " "));
  // "Adv: CBC if fever persists." is a part of "CBC if fever persists. Warm gargles."
  const isPart = (line: string) => {
    const bare = line.replace(/\s+/g, " ").replace(/^[^:]{2,15}: |^[^\p{L}\d]+|[^\p{L}\p{M}\d]+$/gu, "");
    return !!bare && saidElsewhere.some((one) => one.includes(bare));
  };
  const isSaid = (line: string) => isPart(line) || saidElsewhere.some((one) => line.includes(one));
  // A heading, a result or a medicine is no complaint, wherever it stands.
  const inOne = (line: string) => line.replace(/\s+/g, " ").trim();
  const others = new Set(
    [
      ...linesWith(notes.page, "office", "take", "how", "advice", "tests"),
      // "GIDDINESS" alone in its line looks like a heading.
      ...linesWith(notes.page, "head").filter((line) => !isIllness(line)),
    ].map(inOne),
  );
  // What was not understood stands there in the doctor's own words.
  // "Conditions: must wear glasses" heads none.
  const undiagnosed =
    diagnosis.length || sections.diagnosis.some(isPart)
      ? []
      : sections.diagnosis.filter((line) => !others.has(inOne(line))).slice(0, 2);
  const findings = [
    ...undiagnosed.map((line) => `Diagnosis: ${line}`),
    ...complaints.filter((line) => !isPart(line) && !others.has(inOne(line))),
    ...background.filter((line) => !others.has(inOne(line))),
  ];
  const story = heardOn(notes.page)
    .told.map((line) => line.trim())
    .filter((line) => !/:\W*$|^\W*dr\b/i.test(line) && headingIn(line)?.content !== "")
    // "(Tuesday)" is the rest of a cell.
    .filter((line) => !isSaid(line) && !others.has(inOne(line)) && !isHead(line) && !/^\(\S+\)$/.test(line))
    .slice(0, 6);
  const given = isDischarge
    ? []
    : linesWith(notes.page, "past")
        .map(inOne)
        // "Next due: Dexamethasone", "Anti-D at 28 weeks, 04/01/2027"
        .filter(
          (line) =>
            !/\b(?:next|due|to be|before|every|repeat|at \d+ w(?:ee)?ks)\b|->|→/i.test(line) &&
            datesIn(line).every((date) => date <= dayInIndia(notes.today.getTime())),
        )
        .filter((line) => tellsGiven(line) && !isSaid(line) && ![...findings, ...story].includes(line))
        .map((line) => (/\bgiven\b/i.test(line) ? line : `Given: ${line}`));
  const unread = notes.unread.filter((line) => !isPart(line));
  const asides = notes.asides.filter((line) => !isPart(line) && !advice.some((one) => line.includes(one)));
  const levels = results.replace(/ +/g, " ").match(levelOfDrug) ?? [];
  const { name: doctor, clinic } = head.doctor;
  const parts = [
    medicines.length && `names ${count(medicines.length, "medicine")}`,
    measured.testResults.length && `tells ${count(measured.testResults.length, "test result")}`,
    askedFor.length && `asks for ${count(askedFor.length, "test")}`,
  ].filter(Boolean);
  return {
    documentTypeName: name,
    summary: [
      ...urgent
        .slice(0, isNow || !measured.isUrgent ? 1 : 0)
        .map((finding) => `${finding.name}. ${see[finding.soon]}.`),
      ...(measured.headline ? [urgent.length ? besideNow(measured.headline) : measured.headline] : []),
      ...(open.length
        ? [
            `In hospital: ${open.map(({ test_name, value }) => `${test_name} ${value}`).join(", ")}. If it was not measured again since, see a doctor today.`,
          ]
        : []),
      `${name}${doctor ? ` by ${doctor}` : clinic ? ` of ${clinic}` : ""}.`,
      ...(diagnosis.length
        ? [`Diagnosis: ${diagnosis.slice(0, 3).join("; ")}.`]
        : causes.length
          ? [`It tells of: ${causes.map(({ name }) => name.toLowerCase()).join(", ")}.`]
          : []),
      ...(parts.length ? [`It ${parts.join(", ").replace(/, (?=[^,]*$)/, " and ")}.`] : []),
      ...(urgent.length || measured.headline || isDischarge ? [] : [ifStillSo(notes)]),
      ...(levels.length
        ? [`Your paper gives no range for: ${levels.join("; ")}. Ask your doctor about it.`]
        : []),
      ...(unread.length ? [`We could not read: ${inSentence(unread)}. Look at your paper.`] : []),
      ...(asides.length ? [`It also says: ${inSentence(asides)}.`] : []),
      ...(urgent.length && !head.day ? ["It has no date: if it is old, this may be over."] : []),
    ]
      .filter(Boolean)
      .join(" "),
    diagnosis,
    // "An emergency" alone is no illness.
    findings: urgent.map((finding) => {
      const isAdvice =
        finding === EMERGENCY || finding === GRAVE || finding.on?.test(LEFT) || finding.on?.test(REFERRED);
      const illness = diagnosis.find((one) => finding.words.test(one)) ?? diagnosis[0];
      return isAdvice && illness ? `${finding.name} (${illness})` : finding.name;
    }),
    isUrgent: isNow || measured.isUrgent,
    testResults: measured.testResults,
    flaggedValues: measured.flaggedValues,
    medications: medicines.map(asPrescribed),
    recommendedLabTests: askedFor.map(asRequested),
    keyFindings: [...(findings.length || isDischarge ? findings : story), ...given, ...advice.filter(isTest)],
    recommendations: [
      ...urgent.map(({ name, soon, more = "" }) => `${name}. ${see[soon]}. ${more}`.trim()),
      ...advice.filter((line) => !isTest(line)),
    ],
    extractedData: measured.vitals,
  };
}
