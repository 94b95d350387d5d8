import type { Role } from "../lines/roles";
import { rolesOn } from "../lines/sure";
import { months } from "../papers/dates";
import { fourWeeks, type Person } from "./judge";
import { unitsIn } from "./words";

// A camera reads a written 37 as "3+", and a child's limits would be taken for it.
const age = String.raw`(?<years>(?!0+(?!\s?(?:y|mo|mth|d|w))|\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4})\d{1,3}(?!\d*\+|\s?(?:hours?|hrs?)\b))(?:\s?(?<unit>y(?:ea)?r?s?|mo(?:nth)?s?|mths?|d(?:ay)?s?|w(?:ee)?ks?)\b(?:\(s\)|\.)?(?:\s?(?<months>\d{1,2})\s?m[a-z]*\.?)?(?:\s?\d{1,2}\s?d[a-z]*\.?)?(?:\s?old)?)?`;
// Not so "b/f" for before food.
const sex = `(?<![a-z]|\\b[ab]/)(?<sex>male|female|boy|girl|m|f)(?![a-z'])`;
const apart = String.raw`[\s,;/|()·•-]{0,5}`;

/** "Age/Sex : 45 Y 2 M 3 D / F", "41 | F", "58, M", "(62F)", "Male, 44" */
const forms = [
  // "Age 1 g   41 F", where a camera sees the other language's word for it in Latin letters
  String.raw`(?:\bage\b|\buma?r\b|उम्र|आयु|वय)(?:[\s:/().&-]|sex|gender|male|female|\b[mf]\b)*${age}(?!\d|\s?(?![ymfdwo]\b|yr|mo|da|we)[a-z]{1,3}\s{2,}\d{1,2}\b)`,
  String.raw`(?<![a-z\d.,/:–-]|\d\s?[–-]\s|\d\s?y[a-z]{0,4}\.?\s?)${age}${apart}${sex}`,
  String.raw`${sex}(?!\d)${apart}${age}(?!\s?(?:mo(?:nth)?s?|mths?|w(?:ee)?ks?|days?)\b|[\da-z./:]|,\S|\s?[-–]\s?\d|\s?kgs?\b)`,
  String.raw`(?<![\d.,])(?=\d+ ?y(?:ea)?rs?\b)${age} {2,14}${sex}`,
  String.raw`\b(?:sex|gender)\b[\s:/().&-]*(?:age\W*)?(?:\d[^\n]{0,20}?)?${sex}`,
].map((form) => new RegExp(form, "i"));

const aged = String.raw`(?=\d+\s?(?:y|mo|mth))${age}`;

/** Among names and addresses, "Aarav Shah, 4 yrs" and "4 yrs, 16 kg" tell of nobody's illness. */
const formsOfNames = [
  // "Baby Ishita   42 days", "B/o Rani, 6 weeks"
  String.raw`\b(?:baby|b\s?/\s?o|nb of|newborn)\b(?:(?!gest)[^\d:]){2,40}?[\s,/(](?=\d+\s?(?:d(?:ay)?s?|w(?:ee)?ks?)\b)${age}`,
  String.raw`(?<![\d.])${aged}[\s,/|-]{1,9}(?:(?:wt|weight)\b[\s.:-]*)?\d[\d.]*\s?kgs?\b`,
  String.raw`^\W*(?:(?:(?:patient\S* )?name|baby|child)\W+)?(?!.*\b(?:dr|review|after|follow\w*|next|visit|every|x|since|estab\w*|valid|within|for|over|open|experience|service|reports?)\b)[^\d:]{4,40}?[\s,/(]${aged}`,
].map((form) => new RegExp(form, "i"));

/** "Fever 102 F", "when above 101 F": nobody's age and sex. */
const fever =
  /(?:\b(?:fever|temp\w*|above|below)\b[^\d\n]{0,15}(?:9|10)\d(?:\.\d+)?|(?<!\bage\b\D{0,12})(?<![\d.,/-])(?:9[5-9]|10[0-7])(?:\.\d+)?) ?(?:[°º]|deg\w*)? ?F(?![a-z])/gi;

/** "Pulse 78/m", "FHR 138/m": that M is a minute, and no man. */
const rate =
  /\b(?:pulse|p\.?r?|h\.?r|f\.?h\.?[sr]|r\.?r|(?:heart|resp\w*) rate|resp\w*)\b[\s.:=-]{0,4}\d{2,3} ?\/ ?m(?:in)?\b/gi;

/** "Gest. age 34 weeks": so long its mother was pregnant. */
const ofPregnancy = /\bgest\w*\b\.?(?: ?age)?\W{0,4}\d{1,2}(?: ?\+ ?\d)?(?: ?w(?:ee)?ks?\b)?/gi;

/** "Advait 11 m   9.2 kg": no man weighs that. */
const inMonths =
  /(?<![\d.,/-])(\d{1,2}) ?m(?=[\s,/|-]{1,9}(?:(?:wt|weight)\b[\s.:-]*)?(?:\d|1[0-3])(?:\.\d+)? ?kgs?\b)/gi;

const birthBefore = new RegExp(
  `\\b\\d{1,2}[-/. ](?:\\d{1,2}|(?:${months})[a-z]*)[-/., ]+(?:19|20)\\d\\d\\s*[/|,(]+\\s*(?=\\d{1,3} ?y)`,
  "gi",
);

/** "18F-FDG PET-CT" */
const tracer = /\b18 ?F(?=[- ]?(?:FDG|PSMA|DOPA|NaF|choline))/gi;

/** "B/O Asha (Twin 1) F", "Day 2 / M", "Bed 9  Male Ward": nobody's years. */
const numbered =
  /\b(?:twin|day|bed|ward|room|cabin)\b(?: ?no\b\.?)?[ :.-]{0,2}\d{1,2}(?![\d/.-]\d| ?(?:y(?:ea)?rs?|months?|weeks?|days?)\b)/gi;

/** "Form M-2", "Register F/3", "ESIC-F-10": the number of a form or a page is nobody's age. */
const ofForm =
  /\b(?:form(?:at)?|pro-?forma|register|annex\w*|schedule|card|book|file|page|code|type|no|number)\b\.?(?: ?no\b\.?)?[\s:.-]{0,3}(?:[a-z]+-)?[mf] ?[-/. ]? ?\d{1,3}\b(?! ?(?:y|mo))|\b[a-z]{2,}-[mf]-?\d+\b/gi;

/** Cameras take the 1 of "31" for an l: she would be three years old. */
const withFigures = (line: string) =>
  // "वय: ५५"
  line
    .replace(/[०-९]/g, (figure) => `${figure.charCodeAt(0) - 0x966}`)
    .replace(/(?<![a-z\d])(?=[lIO]?\d)[\dlIO]{2,3}(?![a-z\d])/gi, (number) =>
      number.replace(/[lI]/g, "1").replace(/O/g, "0"),
    );

/** "M 2" and "F/31" can be codes, where "34/F" and "26 yrs" are somebody. */
const isWeak = (form: number, { unit }: Said) => form === 2 && !unit;

type Said = Partial<Record<"years" | "unit" | "months" | "sex", string>>;

/** Of each line, what it says of somebody's age and sex. */
const saidIn = (lines: readonly string[]): Said[] =>
  lines
    // "41 Y(s) 3 M(s)/Female"
    .map((line) =>
      withFigures(line)
        .replace(/(?<=\d ?Y)\(s\) \d+ ?M\(s\)/gi, "")
        // "DOB / Age   14 May 2000 / 26 yrs"
        .replace(birthBefore, " ")
        // "Age :24 M"
        .replace(/(?<=\bage\b[^\d:]{0,12}:)(?=\d)/gi, " ")
        .replace(fever, ";")
        .replace(rate, ";")
        .replace(tracer, ";")
        .replace(inMonths, "$1 months")
        .replace(ofPregnancy, ";")
        .replace(numbered, ";")
        .replace(ofForm, ";"),
    )
    .filter((line) => !unitsIn(line).length)
    .flatMap((line) => forms.map((form, at) => ({ at, said: (form.exec(line)?.groups ?? {}) as Said })))
    .toSorted((one, other) => Number(isWeak(one.at, one.said)) - Number(isWeak(other.at, other.said)))
    .map(({ said }) => said);

/** Whether a line tells whose report it is. */
export const tellsOfPerson = (line: string) => saidIn([line]).some(({ sex, unit }) => sex || unit);

const isOfPerson = /\bage\b|\d ?\/ ?[mf]\b|(?<!\d)\b[mf] ?\/ ?\d|\d ?y(?:ea)?rs?\b/i;

/** "Rosuvas F 10", "BD x 3 m" and "Vision: CF 2 m" are nobody's sex and age. */
const ofOthers = ["take", "how", "past", "stop", "value", "find", "note"] as const satisfies readonly Role[];

/** "Sri Sai Hospital" and "Master Health Check-up" are nobody. */
const nobody = String.raw`(?!(?:(?! {3}).)*\b(?:hospitals?|clinics?|nursing|medicals?|health\w*|diagnostics?|lab\w*|patholog\w*|scans?|imaging|cent(?:re|er)|pharmacy|trust|institute|maternity|care|check\W?up|foods?|pras[uo]o?ti\w*|grah|gruha?|griha?|aspatal|chikitsa\w*|daw[ao]khana)\b)`;

/** "MR mild. TR trivial" tells of the valves of a heart, and of no Mr. Mild. */
export const ofValve = String.raw`m[rs]\b[\s.:=-]+(?:mild|moderate|severe|trivial|trace|nil|none|no|absent|present|grade|jet)\b`;

/** Surgeons are an "MS (Ortho)": only a name behind it makes it a title. */
const degree = String.raw`(?!${ofValve})(?!ms\b(?![. ]*[a-z]{2})|ms\b\W*(?:ortho|gen|ent\b|ophth|obs|obg|og\b|surg|dnb|mch|frcs|ayu|eye))`;

const titles = new RegExp(
  String.raw`(?:^|\b(?:name|patient|pt)\b)[\s:.-]*${nobody}${degree}(mrs|ms|miss|smt|kumari|mr|master|shri|sri)\b`,
  "im",
);

const titleOfChild = new RegExp(
  String.raw`(?:^|\b(?:name|patient|pt)\b)[^\S\n:.-]*[:.-]?[^\S\n]*${nobody}(?:master|baby|b\s?/\s?o)\b[ .:]+(?!(?:(?:fe)?male|boy|girl|alive|live|born)\b(?! of\b))(\p{L}{2})`,
  "gimu",
);

/** Whether a paper calls its patient as only children are called: "Master Ravi Kumar", "Baby: Simran". */
export const isCalledChild = (paper: string) =>
  // "Baby well" on her mother's paper is no name, and neither is "Baby: Male, 3.4 kg".
  [...paper.slice(0, 1200).matchAll(titleOfChild)].some(([, name]) => /^\p{Lu}/u.test(name!));

/** "21 yrs, 35 weeks", and not "Pregnant women: 0.1 - 2.5", "Pregnant: 34 - 386", or "Antenatal, infertility" among what a clinic has */
const pregnant =
  /^\W*pregnancy\b(?!\W*test)[^\n]{0,60}\b[1-4]?\d ?w(?:ee)?ks?\b(?!\W*(?:[<>]|\d[\d,.]* ?[-–]))|\bg\d(?: ?p\d\S*)?\W+[1-4]?\d ?w(?:ee)?ks?\b(?! (?:post|after|pp\b))|(?<!\b(?:non|not|(?:if|when|before|until)\b[^.\n]{0,20})[- ]?)\bpregnant\b(?! (?:wom[ae]n|ladies|females?|mothers?)|\W*(?:(?:1st|2nd|3rd|first|second|third) trim\w*\W*)?(?:[<>]|\d+\.\d|\d+ ?[-–] ?\d+(?![\d./-]| ?w)))|(?:(?<![a-z])f(?:emale)?|\b(?:1[5-9]|[2-4]\d) ?y(?:(?:ea)?rs?)?)\b\W{1,12}(?:[1-3]\d|4[0-2])(?: ?\+ ?\d)? ?w(?:ee)?ks?\b(?! (?!preg|gest|anc\b|pog\b)[a-z])|\bante?[- ]?natal\b(?!(?: care)? ?,)|\b\d+ ?w(?:ee)?ks?\b.{0,6}\b(?:pregnan\w+|gestation|pog)\b|(?<!\bat )\b(?:gestation(?:al age)?|pog|primi\w*|multi ?gravida)\b\W{1,20}\d{1,2} ?(?:\+ ?\d ?)?w(?:ee)?ks?\b|\banc\b[\s:,-]*(?:profile|card|register|record|opd|lab|\d+ ?w)|\bedd\b\W{1,4}\d/i;

/** "Baby Meena   2 days", and not "Baby Meena 2 days fever" */
const babyOfDays =
  /\b(?:[Bb]aby|BABY)(?: \p{Lu}\p{L}+){1,2}[\s,/(-]{1,6}(?:[1-9]|1\d|2[0-7]) ?(?:[Dd]ays?|DAYS?)(?: old)?(?=\s*$|\s*[,/|)]| {2})/mu;

/** "Mrs. Rao's baby, Day 1", "Name: Mrs. Rao's baby   Sex: F", and not "Mrs. Rao's baby moves well" */
const babyOfMother =
  /(?:^|\bname\b|\bpatient\b)[\s:.-]*(?:mrs|ms|smt)\b[. ]+[a-z][a-z. ]{1,30}['’]s? (?:new ?born )?baby(?: (?:boy|girl))?(?=\s*$| {2}|[\s,/(-]{1,4}(?:day|age|sex|(?:fe)?male|[mf]|\d{1,2} ?(?:days?|d|hours?|hrs?|weeks?|months?))\b)/im;

/** "Age: 50 hrs", "NB of Kavya, 14 hrs old" */
const ageInHours =
  /(?:\bage\b[\s:/().&-]*|\b(?:b\s?\/\s?[o0]|baby|nb|new ?born)\b[^\d\n]{2,40}?)(\d{1,3}) ?(?:hrs?|hours?)\b/i;

const oldest = 115;

/** Age, sex and pregnancy from the head of a report. */
export function readPerson(report: string): Partial<Person> {
  const head = report.slice(0, 1200);
  const roles = rolesOn(report);
  // However far apart a page sets them, "Asha Rao" and "28 yrs" are cells of one row.
  const lines = head.split("\n").map((line) => line.replace(/ {7,}/g, " ".repeat(6)));
  const chanceOf = (at: number, ...some: readonly Role[]) =>
    some.reduce((sum, role) => sum + (roles[at]?.[role] ?? 0), 0);
  const names = lines.filter((_, at) => chanceOf(at, "office") > 0.5);
  const own = saidIn(names);
  const byName = (): typeof own =>
    formsOfNames.flatMap((form) =>
      names.map((line) => form.exec(line.replace(inMonths, "$1 months"))?.groups ?? {}),
    );
  // "First child: boy, 4 yrs" is told further down.
  const others = saidIn(
    lines.filter(
      (line, at) => !names.includes(line) && (chanceOf(at, ...ofOthers) < 0.6 || isOfPerson.test(line)),
    ),
  );
  const hasAge = ({ years }: (typeof own)[number]) => Number(years) <= oldest;
  const {
    years: number,
    unit = "y",
    months = 0,
  } = own.find(hasAge) ?? byName().find(({ years }) => years) ?? others.find(hasAge) ?? {};
  const perYear = { y: 1, m: 12, w: 52, d: 365 }[unit[0]!.toLowerCase()] ?? 1;
  const isOfMother = babyOfMother.test(head);
  const isNewborn =
    isOfMother || /\b(?:b\/[o0]|(?:baby|nb|new ?born|neonate) of)\b/i.test(head) || babyOfDays.test(head);
  const hours = Number(ageInHours.exec(head)?.[1] ?? 0);
  const years = number
    ? Number(number) / perYear + Number(months) / 12
    : isNewborn
      ? hours / (24 * 365)
      : undefined;
  // Of "47" a camera can see the 7 alone, and a 1 before it.
  const isAdult = !isOfMother && /(?:^|\bname\b)[\s:.-]*(?:mr|mrs|smt)\b/im.test(head);
  const isMisread = years !== undefined && (years > oldest || (isAdult && years < 14));
  // "144/m" are the beats of a baby's heart.
  const hasSex = (one: (typeof own)[number]) => one.sex && (!one.years || hasAge(one));
  const sex =
    own.find(hasSex)?.sex ??
    titles.exec(head)?.[1] ??
    (/\bw\/o\b/i.test(head) ? "f" : undefined) ??
    others.find(hasSex)?.sex;
  return {
    ...(years !== undefined && !isMisread && { age: years }),
    ...(sex && { sex: /^(?:f|girl|mrs|ms|miss|smt|kumari)/i.test(sex) ? "female" : "male" }),
    ...(lines.some(
      (line, at) =>
        pregnant.test(line) &&
        (chanceOf(at, "note") < 0.6 || /^\W*pregnan\w*\W+\d{1,2} ?w(?:ee)?ks?\W*$/i.test(line)),
    ) && { pregnant: true }),
  };
}

/** Its ranges are those of newborns, and hold. */
const ofScreening = /\b(?:newborn|neonatal|new born) (?:\w+ )?screen|\bheel[- ]?prick|\bguthrie\b/i;

/** What the paper says about the person counts more than what is known of the patient: it may be another's. */
export function personOf(report: string, patient: Partial<Person>): Person {
  const read = readPerson(report);
  const { age: years = patient.age ?? 30, sex = patient.sex } = read;
  const age = ofScreening.test(report.split("\n", 5).join("\n")) ? Math.max(years, fourWeeks) : years;
  return {
    age,
    sex,
    pregnant: (patient.pregnant || read.pregnant) && sex !== "male" && age > 10 && age < 50,
  };
}
