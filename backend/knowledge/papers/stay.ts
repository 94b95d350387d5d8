import { cellsOf } from "../labReports/table";
import type { Role } from "../lines/roles";
import { rolesOn } from "../lines/sure";
import { datesIn, dayAlone } from "./dates";

const ofDischarge =
  "\\b(?:discharge|going[- ]home) (?:summary|card|sheet|slip|note|paper|ticket|certificate|letter|report|record|form|plan|advice|instructions?|medic\\w+|drugs|tablets|rx)\\b|\\bchh?utti ka (?:parcha|patra|card|kagaz)\\b";

const isDischarge = new RegExp(ofDischarge, "i");

const title = new RegExp(
  [
    ofDischarge,
    "\\b(?:hospital|in-?patient|ipd) (?:summary|card|sheet|slip|note|ticket|certificate|letter|report|record|form)\\b",
    "\\b(?:lama|dama|death|day ?care|stay|maternity|newborn|nicu|admission|observation|transfusion|chemotherapy)\\b[\\w ]{0,20}\\b(?:summary|note)\\b",
    "\\bsummary (?:of|at|on) (?:(?:your|the|time of) )*(?:hospital|stay|admission|going home|discharge|indoor|in-?patient)\\b",
    "^(?!.*\\b(?:opd|estimate)\\b).{0,40}\\b(?:day ?case|surgery|operation|procedure|ot|relieving)\\b[\\w &/-]{0,15}\\b(?:summary|record|note|card|letter)\\b",
    "\\b(?:ward|hospital) stay\\b",
    "^\\W*(?:(?:on|at|after) discharge|discharged)\\b",
    "^.{0,60}\\b(?:day ?care|emergency|hospital) discharge\\W*$",
  ].join("|"),
  "im",
);

/** Many a laboratory's report asks for the ward, or for the day of admission. */
const admitted =
  /\b(?:bharti(?= (?:me|mein|ki|kiya|hu[aei]|hone|on|date|din)\b| ?:? ?\d\d?[-/. ]\d)|adm(?:n|i(?:t|tted|ssion))?|d\.?o\.?a|came|arriv(?:ed|al)|in(?= ?:? ?\d\d?[-/. ](?:\d\d?|[a-z]{3,9})[-/. ]\d)|[il1]p ?d|ip(?= ?(?:no\b|:|\d))|icc?u|in-?patient|indoor|ward|care unit|surgery|operat(?:ed|ion)|day ?care|short stay|in ?\/ ?out|observation from|hospital (?:drugs|treatment|course))\b/i;

/** It is a symptom too: "Discharge less, cleaned", "Serous discharge". */
const ofWound =
  "less|more|reduc\\w*|increas\\w*|decreas\\w*|present|persist\\w*|still|stopped|yellow\\w*|green\\w*|white|foul\\w*|smell\\w*|serous|thick|thin|scanty|minimal|slight|mild|profuse|copious|sticky|clear";
const symptom = `(?<!\\b(?:${ofWound}|ear|nasal|nose|vaginal|white|eye|pus|purulent|watery|bloody|no|of|nipple|urethral|wound|and) (?<!(?:date|dt\\.?|day|time) of ))`;

const left =
  "(?:chh?utti|dis(?:ch(?:arged?)?)?|d\\.?[o0]\\.?d|out(?= ?:|\\s+\\d\\d?[-/.]\\d\\d?[-/.])|(?<!\\b(?:not|don['’]t) (?:to )?)(?:go(?:ing|es)?|went|sen[dt]) home|(?<!\\bbe )left(?= ?:)|left (?:the )?hospital)";

const hasLeft = new RegExp(
  `${symptom}\\b${left}\\b(?! (?:per|from|p/?v|since|x) | ?\\+| (?:${ofWound})\\b)|\\bon leaving\\b|\\b(?:medic\\w+|drugs|tablets|treatment|rx|chart)\\b[^.\\n]{0,15}\\b(?:at|for|to|are) home\\b`,
  "i",
);

const wentHome = "(?:discharged?|went home|taken? (?:\\w+ )?home|left)";
const people = "(?:family|relatives|patient|parents|attendants?)";

/** Many a form lists this among others, or with an empty box, and a LAMA is an inhaler, too. */
const early = new RegExp(
  `^(?!.*(?:\\b(?:lama|dama|advice|request|risk|absconded)(?: \\w+)?\\s*[:=?–-]+\\s*(?:no|nil|none|n/?a|n|not applicable)(?=\\W*$| +[A-Z])|\\b(?:if|in case|normal|routine|regular|cured|recovered|laba|inhaler)\\b|/ ?(?:death|expired)|/ ?(?:lama|dama) ?/ ?(?!lama|dama)[a-z](?!.*: *(?:lama|dama))|[☐□▢] ?(?:lama|dama|against))).*(?:${[
    // And not Dr. T. Lama
    "(?:^\\W*|[:;,/(-]\\s*|\\b(?:as|took|taken|taking|gone|went|going|home|left|leaves|leaving|opted|for|wants?|wanted|hospital|patient|pt|outcome|under|mode|status|type|discharged?)\\b\\W{0,5})(?:lama|dama)\\b",
    "\\b(?:lama|dama)\\b (?:on|at|summary|note|patient|consent|form|signed|against)\\b|\\blama ?/ ?dama\\b",
    "\\bagainst (?:\\w+ ){0,2}advice\\b",
    "\\b(?:at|on|by|of) (?:\\w+ )?own (?:risk|responsibility|will)\\b",
    `\\b${people}\\b.{0,20}\\b(?:not willing|unwilling|refus\\w+)\\b.{0,20}\\b(?:icu|ventilat\\w+|admission|treatment|stay|shift\\w*|transfer)\\b`,
    "(?<!\\b(?:date|day|time) of )\\badmission\\b[^.\\n]{0,40}\\b(?:not willing|unwilling|refus\\w+|declin\\w+)\\b",
    "\\babsconded\\b|\\bleft without (?:informing|telling|being discharged)\\b",
    "\\b(?:discharged?|status|type|mode)\\b.{0,25}\\bon (?:\\w+ )?request\\b",
    `\\b${wentHome}\\b.{0,25}\\b(?:request|wish|insistence) of (?:the )?${people}\\b`,
    `\\b${wentHome}\\b.{0,25}\\b${people}\\W?s?\\W? (?:request|wish|insistence)\\b`,
    `\\b${people} (?:wish|want|insist|request)(?:s|es|ed)? (?:to|on) (?:take|taking|go|going)\\b.{0,20}\\bhome\\b`,
    "\\b(?:at|on) (?:discharge|leaving)\\W{1,5}(?:unconscious|drowsy|critical|moribund|unstable|worse|not improved)\\b",
  ].join("|")})`,
  "im",
);

/** Whether somebody left a hospital although they were still in need of it. */
export const hasLeftEarly = (text: string) => early.test(text.replace(/ +/g, " "));

const sentElsewhere =
  /\b(?:mode|type|status|outcome)\b[^:\n]{0,20}: ?(?:referr|transfer|shift)|\b(?:referred|transferred|shifted) to\W{1,4}(?:an? |the )?(?:higher|tertiary|another hospital|medical college|district)|^\W*(?:discharge ?\/ ?)?(?:transfer|referral) (?:summary|note)\b/im;

/** Whether another hospital has to go on. */
export const isSentElsewhere = (text: string) => sentElsewhere.test(text.replace(/ +/g, " "));

/** "In 14 Oct 2026, out 24 Oct 2026", "Stay: 14 October (ICU) to 24 October 2026" */
const inAndOut =
  /\bstay(?:ed)?\b\W{1,3}(?:from )?\d{1,2} ?[-/. ] ?(?!days?|weeks?|months?|hours?|nights?)(?:\d{1,2}|[a-z]{3,9})\b.{0,20}(?:\bto\b|[-–]) ?\d|\bin\W{1,3}\d{1,2} ?[-/. ] ?(?:\d{1,2}|[a-z]{3,9})\b.{0,20}\bout\W{1,3}\d{1,2} ?[-/. ] ?(?:\d{1,2}|[a-z]{3,9})\b/i;

/** "4.00 - 10.00" is what laboratories print. */
const rangesIn = (text: string) =>
  text.match(/(?<![\d./-])\d+(?:\.\d+)? ?[-–] ?\d+(?:\.\d+)?(?![\d./-])/g)?.length ?? 0;

/** Whether a page has hardly anything but results: laboratories of hospitals name the ward and the days of a stay too. */
function isOfResults(text: string) {
  const roles = rolesOn(text);
  const count = (...some: readonly Role[]) =>
    roles.filter((chances) => chances && some.reduce((sum, role) => sum + chances[role], 0) > 0.5).length;
  const values = rangesIn(text) > 1 ? count("value") : 0;
  return values > 1 && values > 3 * count("ill", "story", "take", "how", "past", "stop");
}

/** "Certificate given for compensation" stands on other papers too. */
const isCertificate = /^(?:.*\n){0,7}.*\bcertif|\bcertif(?:y|ied) that\b/i;

/** Whether a paper tells of a stay in hospital: of how it began, how it ended, and how long it was, two are enough. */
export function isOfStay(text: string) {
  const prose = text.replace(/ +/g, " ");
  // An insurer's letter names the days of the stay that it paid for.
  if (/\bsettlement of (?:your |the )?claim\b|\bamount (?:claimed|deducted)\b/i.test(prose)) return false;
  const isOfClaim =
    /\b(?:your|the|this) claim\b|\bclaim (?:approv|settle|refus|reject)|\bcashless (?:authori[sz]|approv)/i;
  if (isOfClaim.test(prose) && !title.test(prose)) return false;
  // "Sample (time) in 8.10 out 9.30"
  const ofDays = prose.replace(/^.*\b(?:samples?|time|hrs|[ap]\.?m)\b.*$/gim, "");
  if (isDischarge.test(prose) || inAndOut.test(ofDays)) return true;
  // "Valid 3 Nov to 3 Dec", "Rest from 10/06/2026 to 14/06/2026" were no days in hospital.
  const own = prose.replace(/^.*\b(?:valid|rest|leave|off work|certificate)\b.*$/gim, "");
  const signs = [admitted, hasLeft, fromTo].filter((words) => words.test(words === fromTo ? own : prose));
  return (title.test(prose) || (signs.length > 1 && !isCertificate.test(prose))) && !isOfResults(text);
}

const date = "\\d{1,2}(?:/\\d{1,2}/|-\\d{1,2}-|\\.\\d{1,2}\\.|[-/. ][a-z]{3,9}[-/. ])\\d{2,4}";

/** "22/12/26 to 26/12/26", "20 November to 12 December 2026", "20-22 December 2026" */
const fromTo = new RegExp(
  `(?:${date}|\\d{1,2} [a-z]{3,9}) ?(?:t[o0]|till|until|-|–) ?${date}|\\b\\d{1,2} ?(?:to|-|–) ?\\d{1,2} [a-z]{3,9} 20\\d\\d`,
  "i",
);

/** "Discharged on: 24 Dec 2026", with a label of another day behind it or not. */
const label = new RegExp(
  `\\b(?:(?:date|day|time) of )?${left}\\b(?! (?:summary|card|note|slip|sheet))[^\\d\\n]{0,40}(?=\\d)`,
  "gi",
);

const isLabel = new RegExp(`^\\W*(?:(?:date|day|time) of )?${left}(?: (?:on|date|at))?\\W*$`, "i");

/** "From 5 Dec 2026 to 13 Dec 2026" */
const stay = new RegExp(
  `\\b(?:stay|admi(?:tted|ssion)|hospitali[sz]ed|from)\\b[^\\n]*?\\b(?:to|till|until|-|–)\\b[^\\n]*|${fromTo.source}`,
  "gi",
);

/** "16 Dec 2026 (discharge)", "18-20 Dec 2026" */
const marked = new RegExp(
  `(${date}) ?\\(?discharged?\\)|\\b\\d{1,2} ?(?:to|-|–) ?(\\d{1,2} [a-z]{3,9} \\d{4})`,
  "gi",
);

/** "Admission / Discharge: 27-11-2026 / 02-12-2026" */
const both = /\b(?:admi\w+|in)\b[^\d\n]{0,20}\b(?:dis|out)[^\d\n]{0,30}(.*)/gi;

/** The day on which somebody left the hospital. It stands behind its label, or below it. */
export function dischargedOn(text: string, today: string) {
  const lines = text.split("\n");
  const prose = text.replace(/ +/g, " ");
  const beside = prose.split("\n").flatMap((line) =>
    [...line.matchAll(label)].flatMap(({ 0: said, index }) => {
      // "DOD 27 -1- 26", and "Disch 8 Apr" behind "Adm 7 Apr 2026"
      const behind = line
        .slice(index + said.length, index + said.length + 20)
        .replace(/(?<=\d) ?([-/.]) ?(?=\d)/g, "$1");
      const year = datesIn(line)[0]?.slice(0, 4);
      const [bare] = new RegExp(`^${dayAlone}`, "i").exec(behind) ?? [];
      const found =
        datesIn(behind).length || !bare ? datesIn(behind) : datesIn(`${bare.replace(/\W/, "-")}-${year}`);
      return otherDay.test(said) ? [] : found.slice(0, 1);
    }),
  );
  const below = lines.flatMap((line, at) =>
    cellsOf(line)
      .filter(({ text }) => isLabel.test(text))
      .flatMap(({ from, to }) =>
        cellsOf(lines[at + 1] ?? "")
          .filter((cell) => cell.from < to && cell.to > from)
          .flatMap((cell) => datesIn(cell.text)),
      ),
  );
  // "From 10 December to 20 December 2026" names the year once.
  const last = [...prose.matchAll(stay)].flatMap(([said]) => {
    const [, second] = datesIn(said);
    return second ?? datesIn(/\b(?:to|till|until) (\d.*)/i.exec(said)?.[1] ?? "").slice(0, 1);
  });
  const named = [...prose.matchAll(marked)].flatMap(([, one, last]) => datesIn(one ?? last!));
  const second = [...prose.matchAll(both)].flatMap(([, said = ""]) => datesIn(said).slice(1, 2));
  return [...second, ...beside, ...below, ...named, ...last].find((day) => day <= today);
}

const otherDay = /\b(?:birth|dob|surgery|operat\w+|admi\w+|doa|dos|follow\w*|review)\b/i;

const isTreated =
  /\b(?:(?:was|were|has been|is) (?:\w+ ){0,2}(?:treated|operated|stented|implanted|evacuated|removed|repaired|discharged)|underwent|recover(?:ed|ing)|doing well|go home|we (?:evacuated|operated|treated|removed|implanted))\b/i;

/** "Thanks for referring." ends many a scan's report. */
const thanks =
  /\bthank(?:s| you)\b.{0,30}\b(?:referring|referral of|sending|seeing|asking)\s+(?:this|the|your|mrs?|ms|master|baby|him|her|me|us|shri|smt)\b/i;

/** "He underwent angioplasty. He now has chest pain again." */
const goesOn =
  /\b(?:again|fresh|new(?:ly)?|now has|remains?|persist\w*|still|shows?|wors\w+|recurr\w*|but)\b/i;

const isToDo =
  /\b(?:at once|immediate\w*|urgent\w*|emergency|today|tonight|this week|unstable|admit|advised (?:\w+ ){0,3}(?:surgery|operation|replacement|bypass|angio\w+|admission)|(?:needs?|should|must|has) (?:to )?(?:(?:an?|go|be|have|undergo|for) )*(?:surgery|admi\w+|operat\w+|angio\w+|hospital)|(?:please|kindly) (?:admit|send|arrange|do))\b/i;

/** "Thank you for referring Mr. Rao: he had an acute MI, was treated with a stent, and is stable": that is over. */
export function isAnswer(text: string) {
  const [, told = ""] = text.split(thanks);
  const [, ...since] = told.split(isTreated);
  return since.length > 0 && !goesOn.test(since.join(" ")) && !isToDo.test(text);
}
