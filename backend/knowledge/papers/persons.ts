import { isCalledChild, readPerson } from "../labReports/person";
import { rolesOf } from "../lines/roles";
import {
  begins,
  firstIn,
  goesOn,
  hasTimes,
  inOneLine,
  namesMedicine,
  withForm,
  withStrength,
} from "../medicines/entries";

/** Those beside the patient to whom papers give medicines; a "sister" is mostly a nurse. */
const persons =
  "baby|newborn|infant|son|daughter|mother|father|parents|wife|husband|partner|spouse|siblings?|attendants?|(?:close |household |family )?contacts";

/** "Baby aspirin" and a "mother tincture" are the patient's own. */
const oneOf = `(?:the |your |her |his )?(${persons})\\b(?! (?:aspirin|tincture|oil|lotion|soap|cream|powder|shampoo|wash)\\b)`;

/** "Mother:", "Tablets for husband", "BABY - Girl of Asha", "Rx (Baby of Asha Rao)", "Father and mother: same cream" */
const label = new RegExp(
  `^\\W*(?:\\d+[.)]\\s*)?(?:(?:home )?(?:medicines?|tablets?|drops|treatment|advice|rx) \\(?)?(?:for |to )?${oneOf}(?: of [^\\s:–-]+(?: [^\\s:–-]+\\)?(?=\\W*$))?)?(?:['’]s)?(?:\\s*(?:,|&|/|\\band\\b)\\s*(?:${persons})\\b)*(?: (?:medicines?|drops|treatment|advice|rx|for home|at home|also|too|to|should|must|can|be|gets?|takes?|needs?)\\b)*(?:\\s*[:–-]+\\s*|\\s+|$)`,
  "i",
);

/** "Vitamin D3 drops 0.5 ml daily for the baby", "Ubi-Q 300 (husband)", and not "the same for your husband" */
const behind = new RegExp(
  `(?<!\\b(?:same|also|and|both)\\W+)(?:\\b(?:for|to) ${oneOf}(?=\\W*$|,? (?:\\d|once|twice|daily|[ob]d\\b))|\\(${oneOf}\\)|[-–] ?${oneOf}\\W*$)`,
  "i",
);

const ofBirth =
  /\b(?:lscs|c-?section|ca?esar\w*|deliver(?:y|ed)|post-?(?:natal|partum)|puerper\w*|maternity)\b/i;

/** Before its birth, what is "for the baby" is taken by its mother. */
const isExpecting =
  /\b(?:edd|antenatal|anc|\d+ ?(?:\+ ?\d )?(?:weeks?|wks?) (?:of )?(?:pregnan|gestation)\w*)\b/i;

const ofWoman = /\b(?:vaginal\w*|periods?|pregnan\w+|pick-?up|embryo|iui)\b/i;

const isChild = (who: string) => /^(?:baby|newborn|infant|son|daughter)$/.test(who);

/** "Mother: Tab. Livogen", "Partner must take the same", and not "Wife to keep the tablets" */
const isAsked = (text: string) =>
  begins(text) ||
  firstIn(text).length > 0 ||
  (/^\W*[A-Z\d]/.test(text) && (withForm.test(text) || (withStrength.test(text) && hasTimes(text)))) ||
  /^\W*(?:the )?same\b/i.test(text);

/** "Sangeeta   26   Wife   ...   Isoniazid 300 daily": a row for each of a family */
const inTable =
  /\s\d{1,2}(?: ?y(?:rs?|ears?)?)? (wife|husband|son|daughter|mother|father|brother|sister|grand(?:son|daughter|mother|father))\b/i;

/** Whom a line names, and whether it heads a list for them, or asks for a medicine itself. */
function namedIn(text: string) {
  const [, relative] = inTable.exec(text) ?? [];
  const own = relative ? text.slice(text.indexOf(relative)) : "";
  if (relative && (namesMedicine(own) || hasTimes(own) || /\bdoses?\b/i.test(own)))
    return { who: relative.toLowerCase(), isLabel: false, isHeading: false, isAsked: true, isTimed: false };
  const [said = "", first] = label.exec(text) ?? [];
  const [aside = "", ...last] = first ? [] : (behind.exec(text) ?? []);
  const who = (first ?? last.find(Boolean))?.toLowerCase();
  const rest = text.replace(said || aside, "");
  // Whoever is told how to care for a child takes nothing: "Mother: continue breast feeding".
  const isCare = /\b(?:feed\w*|milk|diet)\b/i.test(rest) && !isAsked(rest);
  if (!who || ((/\badvice\b/i.test(said) || isCare) && !isChild(who))) return undefined;
  // "Father to hold the spacer", "Mother will give it"
  const isSentence = !/[:–-]\s*$/.test(said) && /^(?!(?:boy|girl)\b)[a-z]/.test(rest);
  if (first && isSentence && !isAsked(rest)) return undefined;
  // "Wife Sunita, 28, healthy: Isoniazid 300 once daily", "Son 5 yrs - Permite cream"
  const [, more = ""] =
    (!/[:–-]\s*$/.test(said) && /^[^:]{3,60}?(?::\s*|\s(?:[-–]+>?|→)\s+)(.+)$/.exec(rest)) || [];
  return {
    who,
    isLabel: !!first,
    isHeading: !/\p{L}|\d{5}/u.test(rest),
    isAsked: isAsked(rest) || isAsked(more),
    isTimed: hasTimes(more),
  };
}

/** "DROPS FOR BABY" asks for nothing itself. */
export const headsPerson = (line: string) => !!namedIn(line)?.isHeading;

/**
 * What a paper asks for somebody else than its patient: which of its lines that are, and what they say, for each person in
 * the doctor's own words.
 */
export function forOthers(lines: readonly string[], page: string) {
  // "BABY: B/o Asha" further down is told on her mother's paper, too.
  const top = page.split("\n").filter(Boolean).slice(0, 8).join("\n");
  const whole = readPerson(page);
  const { age = whole.age || undefined, sex = whole.sex } = readPerson(top);
  const isOfChild = age === undefined ? isCalledChild(top) : age < 15;
  const roles = rolesOf(lines.map(inOneLine));
  // "Wife: Tab. Folvite" and "Husband: Cap. Maxoza" each head a list.
  const heads = lines.flatMap((line) => {
    const named = namedIn(inOneLine(line));
    return named?.isLabel ? named.who : [];
  });
  const areBoth = ["wife", "husband"].every((one) => heads.includes(one));
  let who = "";
  let isList = false;
  let isAlone = true;
  const all = lines.map((line, at) => {
    const text = inOneLine(line);
    const { head, take, past, stop, tests, office } = roles[at]!;
    const named = office > 0.5 ? undefined : namedIn(text);
    if (named) {
      const isAsked = named.isAsked || (named.isTimed && take > 0.5);
      // "BABY - Girl of Asha" behind the patient's own, and neither "Husband: Ravi Rao" above them nor "Father: diabetic" among them
      const isBehind = !isAlone && !/^\W*(?:[2-9]|\d\d)[.)]\s/.test(lines[at + 1] ?? "");
      const isHeading = named.isHeading || (named.isLabel && head > 0.5 && !isAsked && isBehind);
      isList = isHeading || (named.isLabel && areBoth);
      who = isList || isAsked ? named.who : "";
      return { who, text, isFirst: true, isHeading };
    }
    // "After the egg pick-up: Susten 400" below a husband's tablets
    if (who === "husband" && ofWoman.test(text)) isList = false;
    const isMedicine = past + stop + tests < 0.5 && (take > 0.5 || namesMedicine(text));
    // Below "Mother: Tab. Livogen", another tablet is not for her infant.
    const isHers = isOfChild && (age ?? 0) < 5 && !isChild(who) && /^\W*(?:tab|cap)/i.test(text);
    const isOn = goesOn(line) || (isMedicine ? isList || isHers : isList && head + office < 0.5);
    if (!isOn) who = "";
    if (!who && isMedicine) isAlone = false;
    return { who: isMedicine || goesOn(line) ? who : "", text, isFirst: false, isHeading: false };
  });
  const whose = [...new Set(all.flatMap((line) => line.who || []))];
  const couple = whose.filter((one) => /^(?:wife|husband)$/.test(one));
  const isPatient = (one: string) => {
    if (isOfChild) return isChild(one);
    if (/^(?:baby|infant)$/.test(one) && isExpecting.test(page) && !ofBirth.test(page)) return true;
    if (one === "mother") return whose.some(isChild) || (age !== undefined && ofBirth.test(page));
    // "Mr. & Mrs. Roy" are both.
    const isOne = !/\bmr\b.*(?:&|\/|\band\b).*\bmrs\b|\bmrs\b.*(?:&|\/|\band\b).*\bmr\b/i.test(top);
    if (couple.length > 1)
      return one === (sex && isOne ? { female: "wife", male: "husband" }[sex] : couple[0]);
    // On a paper that says nothing else, it is the patient's.
    return isAlone && whose.length < 2 && age === undefined;
  };
  const others = all.map((line) => !!line.who && !isPatient(line.who));
  const said: string[] = [];
  let heading = "";
  for (const [at, { text, isFirst, isHeading }] of all.entries()) {
    if (!others[at]) continue;
    if (isHeading) heading = text.replace(/[\s:–-]+$/, "");
    else if (heading) said.push(`${heading}: ${text}`);
    else said.push(isFirst || !said.length ? text : `${said.pop()}; ${text}`);
    if (!isHeading) heading = "";
  }
  return { others, said };
}
