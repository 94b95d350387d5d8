import { createCache } from "@/domain/cache";
import { danger, isListening, SURE } from "@/domain/symptoms/danger";
import { tellsOfPerson } from "../labReports/person";
import type { Role } from "../lines/roles";
import { ENOUGH, rolesOn } from "../lines/sure";
import { withoutListed } from "./denied";

/*
 * Doctors tell of grave things in more words than any table has. The ear that hears an emergency in what people write
 * hears it here too: in what is told of the patient today, and in nothing else on the paper.
 */

/** What may come, what is asked or explained, and what to do then. */
const ofLater =
  /\b(?:if|in case|unless|whenever|or else|earlier for|sooner|agar|warn\w*|danger signs?|red flags?|explain\w*|counsel\w*|(?:told|talked|spoke|asked) (?:about|of)|means?|risk|avoid|do not|don['’]?t|may (?:get|have|cause)|expected|come|return|report to|(?<!\bsince\b[^.]*)call(?! +now)|ring|turant|back at once|at once for)\b|\b(?:low sugar|hypo)\b[^:]*:(?!.*\b(?:given|gave)\b).*\b(?:glucose|sugar|juice|sweets?|spoons?|tsp)\b|[→»]|-+>|==+>|>>|\?\s*$/i;

/** "Her mother died of a stroke", and not "Mother has noticed that he is blue" */
const ofOthers =
  /\b(?:mother|father|brother|sister|son|daughter|husband|wife|uncle|aunt|neighbou?r|cousin|grand\w+|parents?)\b(?:['’]s)? (?:(?:also|who|both|recently|once) )*(?:ha[ds](?! (?:noticed|seen|brought|told|said|given|found|stopped|refused))|died|tried|was|is|got|underwent|suffer\w*|lost|:)/i;

const ofBefore =
  /\b(?:19|20)\d\d\b|\b(?:weeks?|wks?|months?|years?|yrs?) (?:ago|back|after|post)\b|\b(?:last|previous) (?:month|year)\b|\b(?:in|since) (?:early |late |mid )?(?:jan|feb|mar|apr|may|june?|july?|aug|sep|oct|nov|dec)[a-z]*\b(?! \d)/i;

const isDenied =
  /^\W*(?:(?:and|or|(?:(?:he|she|patient|pt) )?(?:ha[sd]|is|was)|there (?:is|was)) )?(?:no|nil|not|without|denie[sd])\b|\b(?:no|nil|nahi|x)\W*$/i;

/** "No urine since yesterday" denies nothing harmless. */
const isMissing =
  /\b(?:urine|pulse|breath\w*|air|wind|gas|response|feeling|sensation|movements?|moves?|cry|sound|heartbeat|power|injections?|peshab|saans|nabz)\b/i;

/** Whoever sends somebody on has seen that it cannot wait, whatever is heard. */
const sends =
  /\b(?:refer(?:red|ring|ral)?|shift(?:ed|ing|(?= (?:to|him|her|now)\b))|(?<!\b(?:was|were|been|is) )admit(?:ted)?|admission|ambulance|[sn]?icu|sncu|casualty|emergency(?! (?:lscs|surgery|operation|c\W?section|caesar\w+|cesar\w+|lower))|hospital|aspatal|tonight|(?<!\b(?:cried|breathed) )at once|immediate\w*|urgent\w*|right away|straight away|within (?:the|an?|one|two|three|\d) (?:hours?|hrs?)|(?:surgery|operation|theatre) (?:is )?(?:today|now|free|ready|informed)|(?:can(?:no|['’])t|cannot|not to|should not) wait|bed (?:\w+ ){0,4}kept|abhi|turant|aaj hi)\b/i;

const atOnce =
  /\b(?:now|today|tonight|(?<!\b(?:cried|breathed) )at once|immediate\w*|ambulance|108|right away|within (?:the|an?|one|two|three|\d) (?:hours?|hrs?)|abhi|turant|aaj hi)\b/i;

const isCondition =
  /\b(?:if|in case|unless|agar|whenever|ho to|jaye|lage|to (?:turant|seedha|tatkal|abhi))\b|[→»]|-+>|==+>|>>|:\s*$/i;

/** "A fall on the head or bleeding - casualty" tells where to go then, and "? MI or PE - casualty" where to go now. */
export const tellsWhere =
  /^(?!.*(?:\?|\b(?:since|now|today|refer\w*|sent|shift\w*|admit\w*)\b)).*\bor\b.*[:–-] (?:\w+ )?(?:labou?r room|hospital|casualty|emergency)\W*$/i;

/** "24 hour tracing: nothing bad" */
const reassures =
  /\b(?:nothing (?:bad|serious|to worry)|harmless|reassured?|no (?:danger|worry)|not (?:serious|dangerous)|fit (?:for|to)|all (?:is )?(?:well|fine))\b/i;

/** "Took 20 tablets last night" looks like what not to take. */
const tellsOfTaken = /\b(?:took|swallowed|drank|consumed|ingested|overdose)\b/i;

const ofOperation = /\b(?:operation|operative|surgery|procedure|delivery) (?:record|notes?|register)\b/i;

/** "Week 5: 18 - 7,340" below a result tells of nobody. */
const isLimit =
  /^[^\d,.;:]{2,25}(?:\d{1,2})?\W*(?:(?:below|above|up to|less than|more than|[<>])\s*\d[\d.,]*|\d[\d.,]*\s*[-–]\s*\d[\d.,]*)\W*$/i;

/** "Right eye -2.50 -0.75 180 6/6" is a row of figures, and tells of nobody either. */
const isRow = (said: string) =>
  (said.match(/\d+(?:[./]\d+)*/g) ?? []).length > 2 && (said.match(/\p{L}{2,}/gu) ?? []).length < 4;

/** "His vision is 6/12 in both eyes" was measured, and "vision 6/60 since this morning" was lost. */
const ofSight = /[^.;\n]*\b(?:vision|sight|v\/?a|acuity|[bu]cva)\b[^.;\n]*\b[36]\/\d[^.;\n]*[.;]?/gi;
const isLost = /\b(?:sudden\w*|since|today|yesterday|tonight|los[st]\w*|dropp?\w*|fell|gone|worse\w*)\b/i;

/** "Sputum" above its results is what a laboratory was sent, and nobody's complaint. */
const isSpecimen =
  /^\W*(?:(?:samples?|specimens?|type|early|morning|spot|induced|expectorated|whole|wound)\W+)*(?:sputum|vomitus|pus|bone marrow|whole blood|blood(?= in\b))(?:\W+(?:swab|samples?|specimens?|aspirate|smear|in|edta))*\W*$/i;

/** A sentence that goes on in the next line is one. */
const sentencesOf = (lines: readonly string[]) =>
  lines
    .join("\n")
    .replace(/ +/g, " ")
    .replace(/(?<=[^\n]{45}[^\n.:;])\n\s*(?=\p{Ll})/gu, " ")
    .replace(ofSight, (said) => (isLost.test(said) ? said : " "))
    .split(/\n|(?<=[\p{L}\d)%]{2}[.;?!])(?<!\b(?:Mrs?|Ms|Dr|Smti?|Tmt|Shri|Sri|Kum|Thiru|No)\.)\s/u)
    // "29/12 172/102 170/100 142 - headache" in a diary: what its numbers mean is judged elsewhere.
    .map((said) => said.replace(/^\s*(?:[\d/.:–-]+\s+){3,}/, ""))
    .filter(
      (said) =>
        /\p{L}{3}/u.test(said) && ![isLimit, isSpecimen].some((words) => words.test(said)) && !isRow(said),
    );

/** A text without what is over, or of others in the family. */
export const withoutOthers = (text: string) =>
  sentencesOf(withoutListed(text).split("\n"))
    .filter((said) => !ofOthers.test(said) && !ofBefore.test(said))
    .join("\n");

const isOfNow = (said: string) =>
  ![ofLater, ofOthers, ofBefore, tellsWhere].some((words) => words.test(said)) &&
  !said.split(/[,;]/).every((part) => isDenied.test(part) && !isMissing.test(part));

/** The lines of a page that may tell of the patient; none of a report, which is made of findings and values. */
function linesAbout(page: string, least = 0.4) {
  const roles = rolesOn(page);
  const lines = page.split("\n").flatMap((line, at) => (roles[at] ? { line, chances: roles[at] } : []));
  const count = (...some: readonly Role[]) =>
    lines.filter(({ chances }) => some.reduce((sum, role) => sum + chances[role], 0) > 0.5).length;
  const reported = count("find", "value");
  const others = count("story", "ill", "advice", "past");
  // A slip can say all in one line.
  if (lines.length < 3) {
    const all = lines.map(({ line }) => line);
    return sentencesOf(all).length < 4 ? [] : all;
  }
  if ((reported > 3 && reported > others) || (reported > 1 && !others)) return [];
  // In unusual words, what happened looks like advice.
  return (
    lines
      // The head of a table tells nothing.
      .filter(({ line, chances: { head } }) => head < 0.8 || !/\S {2,}\S.* {2,}\S/.test(line))
      .filter(
        ({ line, chances: { story, ill, find, advice, head } }) =>
          story + ill + find + advice + head / 2 > least || tellsOfTaken.test(line),
      )
      .map(({ line }) => line)
  );
}

function hear(page: string) {
  const roles = rolesOn(page);
  const filled = page.split("\n").filter((_, at) => roles[at]);
  const isShort = filled.length < ENOUGH;
  // On a short slip no role is sure.
  const sentences = sentencesOf(linesAbout(page, isShort ? 0.15 : undefined));
  const told = sentences.filter(isOfNow);
  const { chance, isNow, emergencies } = danger(told.join("\n"));
  const [first] = told
    .map((said) => ({ said, chance: danger(said).chance }))
    .toSorted((one, other) => other.chance - one.chance);
  const loudest = first?.chance ?? 0;
  // Values are judged by their limits. One sentence alone can be misheard, and so can many that say little.
  const isSlip = filled.length < 3;
  const body = isSlip ? filled : page.split("\n").filter((_, at) => roles[at] && roles[at].office < 0.8);
  const sending = sentencesOf(body).filter(
    (said) => sends.test(said) && ![isCondition, ofBefore, tellsWhere].some((words) => words.test(said)),
  );
  const isSentOn = sending.length > 0;
  // A leaflet tells of nobody.
  const ofSomebody = roles.reduce(
    (sum, line) => sum + (line && line.office < 0.8 ? line.story + line.ill + line.past + line.find : 0),
    0,
  );
  const isGrave =
    (isSlip || ofSomebody > body.length / 25 || (isShort && page.split("\n").some(tellsOfPerson))) &&
    isNow &&
    chance >= SURE &&
    loudest >= SURE &&
    emergencies[0] !== "labValue" &&
    // Plans, certificates and records of operations are long, and send nobody anywhere.
    (isSentOn ||
      (!ofOperation.test(page) &&
        body.length < 12 &&
        loudest > 0.85 &&
        !sentences.some((said) => reassures.test(said))));
  const isUnclear = !isListening() || !told.length || chance > 0.5 || loudest > 0.85 || isSentOn;
  const sounds = isGrave ? "grave" : isUnclear ? "unclear" : "harmless";
  const isSentAtOnce = sending.some((said) => atOnce.test(said));
  return {
    sounds,
    chance,
    isSentAtOnce,
    /** The sentence that sounds most like an emergency */
    loudest: first ?? { said: "", chance: 0 },
    told: sentencesOf(linesAbout(page)),
    today: told.join("\n"),
  } as const;
}

const latest = createCache<ReturnType<typeof hear>>(4);

/** How it sounds what a doctor tells of the patient, all sentences of it, and those that are about today. */
export const heardOn = (page: string) => latest(page, () => hear(page));
