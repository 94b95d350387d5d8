import type { DoctorInfo } from "@/domain/healthRecord";
import { specialties } from "../../seeds/specialties";
import { isDoubtful } from "../labReports/camera";
import { isCalledChild, ofValve, readPerson } from "../labReports/person";
import { type Cell, cellsOf } from "../labReports/table";
import { nameLength } from "../labReports/words";
import type { Role } from "../lines/roles";
import { rolesOn } from "../lines/sure";
import { datesIn, months } from "./dates";
import { wantsToday } from "./findings";
import { isIllness } from "./illness";

/** Capital letters are for headlines: "ASHA RAO" is Asha Rao. */
const calm = (text: string) =>
  /[a-z]/.test(text) ? text : text.replace(/\p{Lu}{2,}/gu, (word) => word[0] + word.slice(1).toLowerCase());

const title =
  /^(?:(?:mrs?|ms|miss|smti?|tmt|thiru|selvi(?=\.)|shri|sri|sh(?=\.)|mast(?:er)?|mst(?:r|er)?|kumari|k(?:u?m|u)|baby(?! of)|dr|prof)\b[.:]?\s*)+/i;

/** What follows a name in the same line. */
const nameEnds =
  /\s{3,}|\s{2}(?:fe)?male\b|\s[wsdc]\/o\b|[,;(/|\d]|\b(?:age|sex|gender|dob|d\.o\.b|uhid|mrn|mr no|ip no|op no|id|ref|refd|referred|date|mobile|phone|ph|contact|reg|lab|sample|visit|bed|ward|address|yrs?|years?|was|is|has|had|came|who|with|and|aged?|suffering|diagnosis|approved)\b/i;

const patientLine =
  /(?:^|\s{2}|[|,;])\s*(?:(?:patient'?s?|beneficiary)\s*name|name of (?:the )?(?:patient|applicant|candidate|student|child|employee|beneficiary|(?:pregnant )?(?:wo)?man|baby|person|(?:card ?)?holder|client)|pt\.?\s*name|patient|name)\s*(?:[:=-]\s*|(?=m(?:rs?|s|aster)\b|smt\b|shri\b))(.+)/i;

/** "Child   Arnav Rao   Age   1 year", and not "Baby: crying since 2 days" */
const childLine =
  /(?:^|\s{2}|[|,;])\s*(?:Child|Baby|CHILD|BABY)(?:\s*[:=-]\s*|\s{2,})([A-Z][A-Za-z]+ [A-Z].*\d ?[YMDymd].*)/;

/** "ID: 245 - PRIYA SHARMA (F / 28 Y)", and not "Stop Otrivin (used 3 yrs)" */
const nameBeforeAge =
  /(?:^|[-:]\s*)(\p{L}[\p{L}. ]{3,50}?)\s*\((?=\W*(?:(?:age|sex|m|f|male|female)\b[^\p{L}\d]*)*\d+\s?y)[^)]*\)/iu;

const isOfValve = new RegExp(`^\\W*${ofValve}`, "i");

/** "Master Aarav Shah, 4 yrs", "Baby of Sunita Rao   Girl   Born 22/12/2026", and not "Mrs. Mehta Hospital" */
const titled = (line: string) =>
  // "Baby weight check: 4 December", "Baby vaccine 6 weeks"
  place.test(line) ||
  isOfValve.test(line) ||
  /^\W*(?:[Bb]aby\s+(?!of\b)\p{Ll}|BABY (?:WEIGHT|VACCIN|CHECK))/u.test(line)
    ? null
    : /^\W*(b\s?\/\s?o\b[.:]?\s+\p{L}.*|(?:baby|mast(?:er)?|mrs?|ms|miss|smti?|kumari)\b[.:]?\s+\p{L}.*\d.*)/iu.exec(
        line,
      );

/** "This is to certify that Mr. Amit Sen, 40 yrs, ..." */
const certified =
  /\b(?:certify that|certified that|examined|seeing|referring|reviewed|saw|regarding|re:|thanks|received [^.\n]{0,40}from)\s+((?:mrs?|ms|miss|smti?|tmt|thiru|selvi(?=\.)|shri|sri|kum(?:ari)?|km|mast(?:er)?|baby)\b\.?\s+\p{L}.*)/iu;

const certifiedBare = /\b[Cc]ertif(?:y|ied) that\s+((?:\p{Lu}\p{L}+\s){2,3})(?=is|was|has|suffer|aged)/u;

/** Whose paper it is, without "Mrs." */
export function patientIn(all: readonly string[]) {
  const lines = all.slice(0, 60);
  return (
    nameIn(lines, (line) => patientLine.exec(line) ?? childLine.exec(line) ?? nameBeforeAge.exec(line)) ??
    nameIn(lines, titled) ??
    nameIn(lines, (line) => certified.exec(line) ?? certifiedBare.exec(line)) ??
    // "hereby certify that" above "Shri Amit Sen, Clerk"
    nameIn([lines.join(" ")], (line) => certified.exec(line))
  );
}

function nameIn(lines: readonly string[], written: (line: string) => readonly string[] | null) {
  for (const line of lines) {
    const [, found = ""] = written(line) ?? [];
    const name = calm(
      found
        .replace(/^b\s?\/\s?o\b\.?/i, "Baby of")
        // "Mrs. Rao  Creatinine 3.4", and not "Asha  K Rao"
        .replace(/ {2}(?=([a-z].*\d))/gi, (gap, next: string) => (nameLength(next) > 1 ? "   " : gap))
        .split(nameEnds)[0]!
        .replace(/^(?:hi|hello|dear)\s+/i, "")
        .replace(title, "")
        .replace(/[^\p{L}\p{M}.' ]/gu, "")
        .replace(/(?<=\p{L}{3})\.\s*$/u, "")
        .trim(),
    );
    if (/\p{L}{2}/u.test(name) && name.length < 60) return name;
  }
  return undefined;
}

const someName = String.raw`((?:(?:[A-Za-z]{1,4}\. ?)?\p{Lu}[\p{L}\p{M}'’]*\.?(?: (?=\p{Lu})|(?![\p{L}\p{M}]))){1,5})`;

/** "Name Rohit s/o Dinesh", "Pt. Ku. Aradhya Yadav   5 Y", "Child's name: Naksh" */
const afterLabel = new RegExp(
  String.raw`(?:^|\s{2}|[|,;·])[^\p{L}\d]*(?:(?:[Pp]t|PT|[Pp]atient|[Cc]hild|[Bb]aby|[Ss]tudent)(?:['’]?s)?[. ]*)?(?:[Nn]ame|NAME|[Nn]aa?m|[Nn]arne|(?:[Cc]hild|CHILD)(?=\s*[:=-]|\s{2})|[Bb]aby|BABY|[Mm]aster|[Ss]tudent|[Pp]t|[Pp]atient|[Ff]or)\b[\s.:=-]*${someName}`,
  "u",
);

/** "Arav Yadav   4 yr 7 m   Male", "Kabir Malhotra, 7 years, 22 kg", "Rashmi Minz   F   6 yr" */
const beforeAge = new RegExp(
  String.raw`(?:^|\s{2}|[|,;·:])[^\p{L}\d]*${someName}[\s,·|/(-]*(?:(?:(?:[MFmf]|[Mm]ale|[Ff]emale|[Bb]oy|[Gg]irl)\b[\s,·|/-]*)?\d{1,2} ?(?:[/,|] ?)?(?:[yYmMfF]\b|[Mm]ale\b|[Ff]emale\b|[yY](?:ea)?[rR]|[mM](?:on)?th|days?\b)|(?:[Aa]ge|AGE)\b[\s:.-]*\d|(?:[MF]|[Mm]ale|[Ff]emale)\b[\s,|/-]*\d\d\b)`,
  "u",
);

const isNobody =
  /\b(?:age|sex|male|female|boy|girl|wt|weight|date|visit|room|opd|ward|bed|token|id|no|time|open|since|for|after|next|review|day|week|month|year|estd|class|dr|doctor|clinic|hospital|child(?:ren)?|unit|fee|valid|free|vaccin\w*|dose|growth|chart|of|and|uma?r|vajan|specialist|physician|health|care|monitoring|well|girl|name|gest\w*|retd|emergency|nursing|indoor|lasik)\b/i;

const ofParent = /\b(?:mother|father|husband|guardian|parents?|informant|attendant)\b/i;

/**
 * The name beside somebody's age, where no other word tells that it is one. Of a grown-up it has to be whole, and no
 * camera's: their medicines would be another's.
 */
function besideAge(all: readonly string[], isChild: boolean) {
  const isPhoto = all.some((line) => isDoubtful(line));
  const roles = rolesOn(all.join("\n"));
  const lines = all.filter((_, at) => (roles[at]?.office ?? 0) > 0.5);
  const found = (written: RegExp) =>
    nameIn(lines, (line) => {
      const read = written.exec(line);
      const name = read?.[1]?.replace(title, "") ?? "";
      const isOther = ofParent.test(line.slice(0, (read?.index ?? 0) + (read?.[0].length ?? 0)));
      return isOther || [isNobody, place].some((words) => words.test(name)) || isIllness(name) ? null : read;
    });
  const name = found(afterLabel) ?? (isChild || !isPhoto ? found(beforeAge) : undefined);
  return isChild || / /.test(name ?? "") ? name : undefined;
}

const doctorName =
  /\b(?:(?:dr|DR|Dr)\b(?! ?[Ss]ystem)[.:]?\s*)+(?:\(?(?:[Mm]rs?|MRS?|[Mm]s|MS)\b\.?\)?\s*)?((?:(?:[A-Z]\.?|[A-Z][a-z]{1,2}\.|[A-Z][a-z]+|[A-Z]{2,}) ){0,3}(?:[A-Z][a-z]+|[A-Z]{2,}))/;

const degrees = /\s+\b(?:MBBS|M\.?B|MD|MS|DM|MCH|DNB|BDS|MDS|DCH|DGO|FRCS|MRCP|BAMS|BHMS|REG|OPD)\b.*$/;

const place =
  /\b(?:hospitals?|clinics?|nursing home|medical (?:cent(?:re|er)|college)|health ?care|polyclinic|diagnostics?|laborator(?:y|ies)|patholog\w+|labs?|scan cent(?:re|er)|imaging)\b/i;

/** "Hospital course", "Lab No 2211", "Department of Radiology" */
const isNoPlace =
  /^\W*(?:(?:in-?)?(?:hospital|lab(?:oratory)?|clinic(?:al)?|pathology|imaging|diagnostics?) (?:course|stay|no|number|id|reg\w*|ref\w*|code|slip|reports?|summary|notes?|findings|investigations?|results?|data|details|tests?|values?)\b|(?:dept|department|division|section)\b(?!.*\b(?:hospital|clinic|college|institute|cent(?:re|er))\b))/i;

/** To whom a letter goes: "Dear Dr. Rizvi" did not write it. */
const addressee =
  /\b(?:dear|respected|to|attn\.?|attention)\b[\s:,]+dr\b\.?\s*(?:[a-z]\.? ?)*?([a-z]{3,})(?=\W*$|[,;]| {2})/i;

/** "Dr. YSR Aarogyasri", "Dr. NTR Vaidya Seva" pay for a stay. */
const scheme = /\bdr\b\.? ?(?:y\.? ?s\.? ?r|n\.? ?t\.? ?r)\b/i;

/** "Old medicines from Dr. Khan to be stopped", "Restart with Dr. Shah's advice" */
const ofBefore =
  /\b(?:medicines?|tablets?|drugs|treatment) (?:from|of|by) dr\b|\bdr\b[^,;]{2,25}['’]s (?:advice|opinion)/i;

/** "See Dr. Mehta today": another has written that, if the paper names one. */
const sentTo =
  /\b(?:see|meet|consult|(?:show|refer\w*)(?: \w+){0,4}? to|opinion (?:of|from|by))\b[^.]{0,30}\bdr\b/i;

export function doctorIn(lines: readonly string[]): DoctorInfo {
  const others = lines.flatMap((line) => addressee.exec(line)?.[1]?.toLowerCase() ?? []);
  // "Dr. Lal Laboratory" is a place.
  const isNamed = (line: string) => {
    const [name = "lab"] = doctorName.exec(line) ?? [];
    return (
      !place.test(name) &&
      // "DR grade   No DR" tells of eyes.
      !/^(?:dr\W+)+no\b/i.test(name) &&
      ![scheme, ofBefore].some((words) => words.test(line)) &&
      !others.some((other) => line.toLowerCase().includes(other))
    );
  };
  const own = lines.findIndex((line) => isNamed(line) && !sentTo.test(line));
  const at = own < 0 ? lines.findIndex((line) => isNamed(line) && !wantsToday(line)) : own;
  const [, name] = doctorName.exec(lines[at] ?? "") ?? [];
  // The field stands beside the name or below it: "MD, DM (Cardiology)".
  const below = lines
    .slice(at, at + 3)
    .join(" ")
    .toLowerCase()
    .replaceAll("ae", "e")
    .replace(/[^a-z]+/g, " ");
  const field =
    name &&
    specialties.find(({ title, department }) => {
      const words = [title, department].map((word) => word.toLowerCase());
      return department !== "General" && words.some((word) => ` ${below} `.includes(` ${word} `));
    });
  const clinic = lines
    .slice(0, 8)
    .map((line) => line.split(/\s{3,}|,|\||\s{2,}(?=\d|m(?:rs?|s)\b|dr\b)/i)[0]!.trim())
    .find(
      (part) =>
        place.test(part) &&
        !isNoPlace.test(part) &&
        part.length < 90 &&
        !/:|\b(?:she|he|him|i have|we|was|dr|ref(?:er(?!ence)\w*)?|shift|sen[dt]|bring|continue|nearest|go|come|report to)\b/i.test(
          part,
        ),
    );
  return {
    name: name && `Dr. ${calm(name.replace(degrees, ""))}`,
    specialization: field ? field.title : undefined,
    clinic: clinic && calm(clinic),
  };
}

/** A day behind one of these words. */
const dayOf = (words: string) =>
  new RegExp(
    `\\b(?:${words})\\b[^\\n|]{0,40}?\\b(?:\\d{1,4}([-/.])\\d{1,2}\\1\\d{2,4}|\\d{1,2}(?:st|nd|rd|th)?[- ]*(?:${months})[a-z]*[ ,.'-]*\\d{2,4})`,
    "gi",
  );

/** Nobody wrote a paper on the day of their birth, of a former result or of an old stent: it would count as long over. */
const neverItsOwn = dayOf(
  "admi(?:tted|ssion)|admn?|d\\.?o\\.?a|(?:date of|d\\.?o\\.?) ?(?:surgery|operation|s)|" +
    // "RA since 2021   19-12-26" has its own day.
    `last|previous(?:ly)?|earlier|d\\.? ?o\\.? ?b|b['’]?(?:day|date)|birth|born|valid(?:ity)?|expir\\w*|exp|(?<!by )lmp|edd|since(?= *\\d{1,2}(?:[-/.]|(?:st|nd|rd|th)?[ -]*(?:${months})))|accredit\\w*|(?:angioplasty|ptca|cabg|stent\\w*|bypass|pacemaker) (?:done|placed|in|on)`,
);

/** "HbA1c 7.1 (12/06/2026)" */
const ofResult =
  /(?<=\d\.\d+ ?|\d ?(?:%|[a-z]+(?:%|\/[a-z]+)) ?)\((?:on )?\d{1,2}([-/.])\d{1,2}\1\d{2,4}\)/gi;

/** "CXR (15/11/2026): patch" */
const ofTest = /(?<=^\W*[a-z][\w ,/-]{1,25})\(\d{1,2}([-/.])\d{1,2}\1\d{2,4}\)(?= ?[:=-])/gim;

/** No day on which the paper was made: "fit for duty from 15/12/2026", "Inj. Rabipur, day 3: 13/12/2026". */
const otherDate = dayOf(
  "print\\w*|generated|stitch\\w*|sutures?|plaster|removal|repeat|operation|surgery|inj\\w*|arv|doses?|booster|day \\d+|due|next|review|up ?to|until|including|follow(?:[- ]?up)?|fit (?:to|for)|see us|come (?:back|again)|dikhan[ae]|d[ou]bara|agli",
);

/** Nobody has written the paper of an operation on the day on which it is looked after. */
const laterDate = dayOf(
  "due|next|review|follow(?:[- ]?up)?|see us|come (?:back|again)|dikhan[ae]|d[ou]bara|agli",
);

/** "Rest from 14.12.2026 to 18.12.2026" */
const untilDay = /\b(?:to|till|until)\s+\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4}/gi;

/** "Fit to work from 21/12/2026", "valid from 21 December 2026" */
const fromDay = new RegExp(
  `\\b(?:from|w\\.?e\\.?f\\.?)\\s+(?:\\d{1,2}[-/.]\\d{1,2}[-/.]\\d{2,4}|\\d{1,2}(?:st|nd|rd|th)? (?:${months})[a-z]*[ ,]+\\d{4})`,
  "gi",
);

/** "Date: 14/12/2026", and not "Date of admission" */
const ownDate =
  /(?:^|[^a-z\s]|\s{2}|\b(?:visit|consultation|report|issue) |(?=seen on|examined on))\s*(?:date|dated|dt|seen on|examined on)\b[\s.:=-]*(?=\d|[a-z]{3,9} \d)/gim;

/** "12-…-2023" is long over, whatever its day was; that of this winter could be any. */
function lastDayOf(lines: readonly string[], today: string) {
  const years = lines
    .slice(0, 15)
    .filter((line) => !/\b(?:dob|birth|born|valid\w*|exp\w*|since|estd|last|previous)\b/i.test(line))
    .flatMap(
      (line) => /(?<!\d)(?:\d{0,2}[-/. ]*[a-z]{0,3}…[a-z…]*|…)[-/. ]+(20\d\d)(?!\d)/i.exec(line)?.[1] ?? [],
    );
  const day = years.length ? `${years.sort().at(-1)}-12-31` : undefined;
  return day && Date.parse(today) - Date.parse(day) > 90 * 86_400_000 ? day : undefined;
}

/** Without what is still to come or was found before: "Dressing on 19/11/2026", "Labs (12/10/26): ESR 40", and the days below "Next visit" */
function withoutPlans(lines: readonly string[]) {
  const roles = rolesOn(lines.join("\n"));
  let next: Cell | undefined;
  return lines.map((line, at) => {
    const chances = roles[at];
    const count = (...some: readonly Role[]) => some.reduce((sum, role) => sum + (chances?.[role] ?? 0), 0);
    // "16/12/26   Telma 40 OD" was written on that day.
    const isOther =
      count("office") < 0.5 &&
      count("advice", "tests", "take", "how", "value", "find", "past") > 0.5 &&
      !/^\W*\d{1,2}[-/.]\d/.test(line);
    if (isOther) return "";
    const cells = cellsOf(line);
    const head =
      cells.length > 2 && cells.find(({ text }) => /^(?:next|due|follow[- ]?up|review)\b/i.test(text));
    if (!datesIn(line).length) next = head || undefined;
    const planned = next && cells.slice(1).find((cell) => cell.to > next!.from && cell.from < next!.to);
    return planned ? line.slice(0, planned.from) + line.slice(planned.to) : line;
  });
}

/** "Surgery OPD - follow-up   27/12/2026" at the top tells when somebody came, and not when they were operated on. */
function withTitles(lines: readonly string[]) {
  const roles = rolesOn(lines.join("\n"));
  return lines.map((line, at) => {
    const { office = 0, head = 0 } = roles[at] ?? {};
    const isTitle =
      at < 4 &&
      office + head > 0.5 &&
      !/\b(?:next|due|after|date of|done|on|until|till|come|see)\b/i.test(line);
    return isTitle ? line.replace(/\b(?:follow[- ]?up|review|surgery|operation|repeat)\b/gi, "") : line;
  });
}

/** The days behind "Date": of the columns of a table, all. */
function daysBehind(line: string) {
  const cells = line.trim().split(/\s{2,}|\s*\|\s*/);
  const end = cells.findIndex((cell) => cell.length > 14 || datesIn(cell).length !== 1);
  const days = cells.slice(0, end < 0 ? undefined : end).flatMap(datesIn);
  return days.length > 1 ? days : datesIn(line.slice(0, 20)).slice(0, 1);
}

/** The day that a paper is from: its "Date", or the last day on it, which is mostly that of the report. */
function dayIn(written: readonly string[], today: string) {
  const lines = withTitles(written);
  const without = (some: readonly string[], ...others: readonly RegExp[]) =>
    [neverItsOwn, ofResult, ofTest, untilDay, ...others].reduce(
      (text, words) => text.replace(words, " "),
      some.join("\n"),
    );
  const text = without(lines, otherDate, fromDay);
  const isReal = (day: string) => day <= today && day > "1950";
  const own = [...text.matchAll(ownDate)].flatMap(({ 0: label, index }) => {
    const [line = ""] = /^.*/.exec(text.slice(index + label.length)) ?? [];
    // "Date   12/07/26   15/09/26" heads the visits of a card.
    return /[a-z]/i.test(line) ? daysBehind(line) : datesIn(line);
  });
  // A row for each day at the top is not cut in the middle.
  const end = lines.findIndex((line, at) => at >= 10 && !datesIn(line.slice(0, 20)).length);
  const made = withoutPlans(lines);
  // "Follow-up   05/12/2026" may be the title.
  const [days] = [
    own,
    ...[
      without(made.slice(0, end < 0 ? undefined : end), otherDate, fromDay),
      without(made, otherDate, fromDay),
      // When it was printed says more than when something was found.
      without(made, laterDate),
      text,
      without(lines, laterDate),
      without(lines),
    ].map(datesIn),
  ]
    .map((found) => found.filter(isReal))
    .filter((found) => found.length);
  return days?.sort().at(-1) ?? lastDayOf(lines, today);
}

export type Head = ReturnType<typeof headOf>;

const ofBirth = /(?<!\bmother\b.*)\b(?:d\.?o\.?b|(?:date of )?birth|born)\b[^\d\n]{0,20}(?=\d)(.{6,14})/i;

/** Whose paper it is, by whatever tells. */
const nameOn = (lines: readonly string[], years: number | undefined) =>
  patientIn(lines) ?? besideAge(lines, years === undefined ? isCalledChild(lines.join("\n")) : years < 12);

/** The name of whoever a paper is about. */
export const patientNamed = (lines: readonly string[]) => nameOn(lines, readPerson(lines.join("\n")).age);

/** Whom a paper is about, who wrote it, and when. */
export function headOf(lines: readonly string[], today: string) {
  const whole = lines.join("\n");
  const { age, sex } = readPerson(whole);
  const day = dayIn(lines, today);
  const roles = rolesOn(whole);
  // "Baby: male, born 04.09.26, cried at once" is told of her child on a mother's paper.
  const mother = lines.findIndex((line) => /^\W*mother\b/i.test(line));
  const own = lines.map((line, at) =>
    mother >= 0 && at > mother && /^\W*baby\W+(?:male|female|boy|girl)\b/i.test(line) ? "" : line,
  );
  const [born] = own.flatMap((line, at) =>
    (roles[at]?.office ?? 0) > 0.5 ? datesIn(ofBirth.exec(line)?.[1] ?? "") : [],
  );
  const lived = born && (Date.parse(day ?? today) - Date.parse(born)) / (365.25 * 86_400_000);
  const years = [age || lived || age].find((one) => typeof one === "number" && one >= 0 && one < 130);
  return {
    name: nameOn(own, years),
    age: years,
    gender: sex && ({ male: "Male", female: "Female" } as const)[sex],
    doctor: doctorIn(lines),
    day,
  };
}
