import { UNREAD } from "../../papers/layout";
import { oneByOne } from "./beside";
import { mend, withHoursOfSugar, withWidal } from "./clean";
import { tellsOfPerson } from "./person";
import { tablesOf } from "./table";
import {
  alarm,
  findName,
  hasFigure,
  isAnother,
  isSame,
  nameLength,
  ranges,
  resultInWords,
  sentence,
  unitForms,
  withoutRanges,
  withoutUnits,
} from "./words";

/** What may stand on a line of its own below a name: the value, the unit, the range. */
const cell =
  /^(?:[^a-z…]|\b(?:male|female|men|women|adults?|nil|absent|negative|positive|non|reactive|trace|high|low|h|l|up ?to|to|less|than|normal|ref(?:erence)?|range|interval|observed|value|result|your?|current|latest|now|reading|level|units?|status|flag)\b)+$/i;

/** What cards say of a result in other words than its figures do. */
const remark =
  /^\W*(?:needs? (?:your )?attention|border ?line|(?:slightly|mildly|a little) \w+|(?:above|below|within|in|outside|out of) (?:the )?(?:normal |healthy |reference )?(?:range|limits?)|good|great|normal|optimal|fine|ok(?:ay)?|abnormal|flags?|method(?:ology)?\s*:[^\d\n]*)\W*$/i;

/** What can stand beside the first of several tests. */
const group =
  /^\W*(?:[klr]ft|cbc|lipids?|electrolytes|thyroid|ha?ematology|bio-?chemistry|serology)(?: (?:profile|panel|tests?))?\W*$/i;

/** What a cell beside a result explains: "Can cause gout". */
const isTold = /^[^\d]*\b(?:is|are|can|may|helps?|shows?|carr(?:y|ies)|causes?)\b[^\d]*$/i;

const otherSpecimen =
  /^\W*(?:(?:sample|specimen)(?: type)?\s*[:-]\s*)?(stool|fa?eces|fa?ecal|semen|seminal|csf|cerebro-?spinal|sputum|pleural|ascitic|peritoneal|synovial)\b/i;

/** "SEMEN ANALYSIS REPORT", and "CSF ANALYSIS   Lab no. 4711" */
export const headsSpecimen = (line: string) => {
  const [title = ""] = line.trim().split(/ {3,}/);
  return otherSpecimen.test(title) && !/\d.*\d|:\s*\S/.test(title.replace(/\([^)]*\)/g, ""));
};

/** "Anti HBs  >1000 mIU/mL  0 - 10", and not "Normal  < 5  high  > 10" */
const isAbove =
  /^\W*(?!normal|ideal|desirable|optimal|border|high|low|healthy|ref|range|limit|neg|pos|non|male|female|adult|men|women|equivocal)[a-z][^<>\d]* {2,}[<>]\s?\d.* {2,}.*\d/i;

/** "Leptospira IgM   Reactive   Non reactive < 0.8" */
const hasWord =
  /^\W*(?!normal|ref|range|limit|cut)[a-z][^<>]{2,40} {2,}(?:(?:non|not)[- ]?)?(?:reactive|detected|positive|negative)\b(?! ?[<>:=])/i;

/** "Ideal 13 - 17 g/dL", with no result. */
function isLimit(line: string) {
  const bare = withoutUnits(line);
  return (
    bare.search(ranges) >= 0 &&
    !/\d/.test(withoutRanges(bare)) &&
    !nameLength(line) &&
    !isAbove.test(line) &&
    !hasWord.test(line) &&
    !(sentence.test(line) && /(?:\S+ ){6}/.test(line)) &&
    !otherSpecimen.test(line)
  );
}

/** "Result: Positive for Plasmodium falciparum", "Inv: positive" below "Scrub typhus IgM" */
const isFinding =
  /^\W*(?:result|finding|observation|impression|inv(?:estigation)?|test|report|lab)s?\s*[:-]\s*(?:no[nt]|pos|neg|reactive|detected|absent|present)/i;

/** Whether a line tells more of the test above it. */
function isDetail(line: string) {
  // "रक्तातील साखर 240" is another test.
  if (/\p{Script=Devanagari}{3}/u.test(line) && hasFigure(line)) return false;
  const bare = withoutUnits(line.replace(/\([^)]*[a-z]{3}[^)]*\)/gi, " "));
  if (!/[a-z]/i.test(bare.replace(resultInWords, "")) && /[a-z]/i.test(bare)) return true;
  return (
    isFinding.test(line) ||
    (cell.test(bare) && !/\d[/:]\d/.test(bare.replace(/\b1:\d\d/g, ""))) ||
    isLimit(line)
  );
}

/** "3.5   5.1" are the ends of a scale, and no results; one with more steps tells nothing. */
const withoutScale = (line: string) =>
  line.replace(/^\s*([\d.,]+) {2,}([\d.,]+)\s*$/, "$1 - $2").replace(/^\s*[\d.,]+(?: {2,}[\d.,]+)+\s*$/, "");

/** The test that a line names without saying anything of it: "Calcium, Total". */
export function nameAlone(line = "") {
  // That heads others.
  if (/^[\W\d]*blood\W*$/i.test(line)) return "";
  const { name = "", tests = [], rest = "" } = findName(line.replace(/\([a-z][^)]*\)/gi, " ")) ?? {};
  const isWhole = tests.some(({ normal }) => normal !== "absent") && isSame(rest, "", name, tests);
  return !/\d/.test(rest) && !sentence.test(line) && (isWhole || !/[a-z]/i.test(rest)) ? name : "";
}

/** Of the former result, and a mark alone in its line, which can be that of the next card. */
const passedOver = /^\W*(?:(?:last|previous|earlier) .*|[hl]|high|low)\W*$/i;

/** "Direct   0.2" below "Bilirubin", or below "Bilirubin Total", is that of bilirubin. */
function withHeadings(lines: readonly string[]): string[] {
  let heading = "";
  return lines.map((line) => {
    const [, name = "", said = ""] = /^\W*([a-z][^:]*?)(\s{2,}.*|\s*:.*)?$/i.exec(line) ?? [];
    const isPart = said.trim() && (!nameLength(name) || /^total$/i.test(name));
    const whole =
      isPart &&
      [heading, heading.replace(/\s*\S+$/, "")]
        .flatMap((over) => (over ? [`${over} ${name}`, `${name} ${over}`] : []))
        .find((joined) => {
          const found = findName(joined);
          return found && !/[a-z]/i.test(found.rest.replace(/\b(?:total|test|patient|value)\b/gi, ""));
        });
    if (whole) return line.replace(name, whole);
    // "Pt name: Rao" is no prothrombin time.
    if (nameLength(name) && !/\bname\b/i.test(name)) heading = name;
    return line;
  });
}

/** What tells whose report it is can stand between a test and its result. "Mr. Rao, 58 M, Hb 7.9" has one of its own. */
const isOfPaper = (line: string) =>
  tellsOfPerson(line) &&
  !line.split(/ {2,}|[,;] /).some((text) => nameLength(text) || resultInWords.test(text));

/** Whether a row has its result and its range: "Ref: < 0.35" further down is that of another test. */
function hasRange(row: string) {
  const said = withoutUnits(findName(row)?.rest ?? "");
  return said.search(ranges) >= 0 && hasFigure(said) && !/[a-z]{3}/i.test(said);
}

const headsRange = /^\W*(?:ref(?:erence)?|normal|biological)\b/i;

/** The rows of a part of a report, each with the cells that stand below it. */
function withCells(part: string): string[] {
  const rows = withHeadings(part.split("\n").filter((line) => !isOfPaper(line)))
    .map((row) =>
      row
        .split(/ {2,}/)
        .filter(
          (text, _, { length }) =>
            !remark.test(text) && !(length > 2 && (isTold.test(text) || group.test(text))),
        ),
    )
    // "15.2   Haemoglobin"
    .map(([first = "", second = "", ...more]) =>
      /^(?!\d$)\d[\d.,]*$/.test(first) && nameLength(second) && !more.length
        ? [second, first]
        : [first, second, ...more],
    )
    .map((cells) => mend(cells.join("  ")))
    .filter((line) => !passedOver.test(line));
  const lines: string[] = [];
  /** The last words that name nothing known: a heading, a method, or a test that stands in no table. */
  let title = "";
  for (const line of rows) {
    const last = lines.at(-1) ?? "";
    if (!isDetail(line) || !(last || title)) {
      const isRow = /\d|\S {2,}\S|: +\S/.test(line) || nameLength(line) > 0 || alarm.test(line);
      // "... 141 mmol/L, Calcium" goes on with "14.2 mg/dL, ..."
      const [, end = ""] = /[,;]\s*([^,;]*)$/.exec(last) ?? [];
      const isName = !!end && !/\d/.test(end) && nameLength(`${end} ${line}`) > nameLength(line);
      if (isName || (/^\s*\d.*[,;]/.test(line) && nameAlone(end))) lines[lines.length - 1] += ` ${line}`;
      else if (isRow) lines.push(line);
      if (isRow) title = "";
      else if (/[a-z]{2}/i.test(line) && !/\.$|(?:\S+ ){6}|\b(?:MBBS|MD|DNB|B[AH]MS)\b/.test(line))
        title = line.trim();
      continue;
    }
    if (headsRange.test(line) && isLimit(line) && hasRange(last)) continue;
    const above = findName(last);
    const isOpen = above && !sentence.test(last) && !hasFigure(above.rest) && !resultInWords.test(above.rest);
    // Names in one column and numbers in the next cannot be brought together again.
    const [first, second] = lines.slice(-2).map(nameAlone);
    const said = isFinding.test(line) ? line.replace(/^.*?[:-]\s*/, "") : line;
    if (title && !isOpen) lines.push(`${title}  ${said}`);
    else if (said !== line) lines[lines.length - 1] = `${last.replaceAll(UNREAD, "").trimEnd()}  ${said}`;
    else if (last.length < 300 && (!first || !second || first === second))
      lines[lines.length - 1] += `  ${withoutScale(line)}`;
    title = "";
  }
  return lines;
}

const usualSpecimen =
  /^\W*(?:(?:sample|specimen)(?: type)?\s*[:-]\s*)?(?:urine|blood|serum|plasma|complete|ha?emat|bio.?chem|liver|kidney|renal|lipid|thyroid|hormone|serology)[^\d:]*$/i;

/** Nobody measures these in anything but blood. */
const ofBlood = /^(?:hb|ha?emoglobin|platelets?|potassium|inr)\b/i;

const ofUrine = /\burine\b|\bnitrites?\b|\burobilin|\bspecific gravity|\bketones?\b/i;

/** What is found in stool or in the fluid around the brain is none in urine or blood. */
export function withSpecimen(report: string) {
  let specimen = "";
  let isOfUrine = false;
  return report
    .split(/(?<=[\n\v])/)
    .map((line) => {
      // "Stool examination   Mr. Rao 40 M"
      const [first = ""] = line.trim().split(/ {2,}/);
      const [, other] =
        // "sputum CBNAAT positive" heads nothing.
        (!resultInWords.test(first) &&
          !/\d|:\s*\S/.test(first.replace(/^\W*(?:sample|specimen)[^:]*:|\([^)]*\)/gi, "")) &&
          otherSpecimen.exec(first)) ||
        [];
      if (other || (usualSpecimen.test(line) && !resultInWords.test(line))) {
        specimen = !other
          ? ""
          : /^cerebro/i.test(other)
            ? "Csf"
            : other[0]!.toUpperCase() + other.slice(1).toLowerCase();
        isOfUrine = false;
      }
      isOfUrine ||= !specimen && ofUrine.test(line);
      // "CSF: cells 350, sugar 22", "Stool R/M: Pus cells 15-20/hpf, RBC 8-10/hpf"
      // "Ascitic fluid: TLC 1,850, albumin 0.6"
      const [, own] =
        /^\W*(csf|stool|(?:ascitic|pleural|peritoneal|synovial|pericardial)(?= fluid\b))\b[^,\d]*:.*(?:\d|\bocc?ult blood\b)/i.exec(
          line,
        ) ?? [];
      if (own)
        return line
          .replace(
            /(?<=[:,;]\s*|\s(?:and|with)\s)(?=(?:cells?|tlc|neutrophils?|polymorphs?|lymphocytes?|sugar|glucose|proteins?|albumin|ldh|pus cells?|rbcs?|(?:occult )?blood)\b)/gi,
            `${own} `,
          )
          .replace(/^(\W*)(?:csf *:|stool(?: r\/?[me]\b[^,\d:]*| *):|\w+ fluid\b[^,\d:]*:) */i, "$1");
      const start = line.search(/\S/);
      const said = line.slice(start, start + 60);
      // "Total cells: 210" names a test only with its specimen.
      if (!specimen || other)
        // Elsewhere, hidden blood is looked for in stool.
        return isOfUrine && !/\b(?:stool|fa?ec\w+|urine)\b/i.test(line)
          ? line.replace(/\boccult blood\b/i, "Urine $&")
          : line;
      const isNamed = !ofBlood.test(said) && (nameLength(said) || nameLength(`${specimen} ${said}`));
      return `${line.slice(0, start)}${isNamed ? `${specimen} ` : ""}${line.slice(start)}`.replace(
        // "Total count 1250, Polymorphs 85%", "Pus cells : 2-4/hpf   RBC : 8-10/hpf"
        /(?<=[,;|.]\s+|\S\s{2,}(?=(?:rbc|wbc|pus cell|red (?:blood )?cell)s?\b))(?=(\S.{0,60}))/gi,
        (_, next: string) => (nameLength(next) && !ofBlood.test(next) ? `${specimen} ` : ""),
      );
    })
    .join("");
}

const germ =
  /\b(?:dengue|chikungunya|leptospir\w+|scrub typhus|typhidot|typhoid|rubella|toxoplasm\w+|cmv|hsv|measles|varicella|brucell\w+|hepatitis [ae]|h[ae]v)\b/i;

/** "IgM   Positive" below "Dengue serology" and "NS1   Negative" is that of dengue. */
function withGerms(report: string) {
  let whose = "";
  return report
    .split(/(?<=[\n\v])/)
    .map((line) => {
      const [named] = germ.exec(line) ?? [];
      if (named) whose = named;
      else if (nameLength(line) && !/^\W*(?:ns-? ?1|ig[gm])\b/i.test(line)) whose = "";
      return whose ? line.replace(/(?<=^\W*|[^\S\n]{2,}|[,;|/]\s*)(?=ig[gm]\b)/gi, `${whose} `) : line;
    })
    .join("");
}

const ofTuberculosis =
  /\bafb\b|acid[- ]?fast|\bz\.?n\.? stain|ziehl|\bsputum\b.*\bmicroscop|\bsputum\W{1,5}(?:[1-3] ?\+|scanty)|(?:sample|specimen)\W+sputum/i;

const grade =
  /(?<![\w+])(?:(?<few>scanty)|[1-3] ?\+(?! ?\d)|\+{1,3}|neg(?:ative)?|(?<!gram[- ])pos(?:itive)?|not seen|nil)(?![\w+])/gi;

const ofSample =
  /^\W*(?:sputum|sample|specimen|smear|spot|(?:early )?morning|day|first|second|[ab12]|ii?)\b/i;

/** What else is counted in sputum: "mucus 2+" */
const ofOtherCells =
  /\b(?:mucus|pus cells?|epith\w*|rbcs?|yeast\w*|fung\w*|candida|cocci|flora)\b[\s:=-]*(?:\d? ?\++|seen|pos\w*|many|few)/gi;

/** "Sample A   2+" below "Sputum for AFB" tells of tuberculosis, and so does "Scanty (4 bacilli)". */
function withSmears(report: string) {
  let below = 0;
  return report
    .split("\n")
    .map((line) => {
      const isNamed = ofTuberculosis.test(line);
      const isOther = !isNamed && nameLength(line) > 0;
      below = isNamed ? 8 : isOther ? 0 : below - 1;
      // "Sputum AFB 2+   HIV non reactive"
      let own = "";
      let others = "";
      let isOfOther = false;
      for (const part of line.match(/.+?(?:\s{3,}|[,;] |$)/g) ?? []) {
        isOfOther = !ofTuberculosis.test(part) && (isOfOther || nameLength(part) > 0);
        own += isOfOther ? " ".repeat(part.length) : part;
        if (isOfOther) others += part;
      }
      own = own.replace(ofOtherCells, (other) => " ".repeat(other.length));
      const grades = isNamed || (below > 0 && ofSample.test(line)) ? [...own.matchAll(grade)] : [];
      return !grades.length || sentence.test(line)
        ? line
        : [
            // Each result stays where it stood: the columns of a table are known by that.
            ...grades.map(
              ({ 0: found, index, groups }) => `${"AFB   ".padEnd(index)}${groups?.few ? "Positive" : found}`,
            ),
            others,
          ].join("\n");
    })
    .join("\n");
}

const NEXT_PART = "\v";

/** The lines of a report, each with all that it says of a test. */
export const linesOf = (report: string) =>
  withWidal(
    withGerms(
      withSpecimen(
        withHoursOfSugar(
          // "STOOL" alone heads what stands below, and is no part of the next name.
          oneByOne(
            withSmears(
              report.replace(
                /^(\W*(?:stool|urine|csf))(?:[^\S\n]*:?[^\S\n]*$|(?= {2,}(?:mrs?|ms|miss|smt|shri|master|baby|name|patient)\b))/gim,
                "$1 EXAMINATION",
              ),
            ),
          )
            .map((part) => tablesOf(part).join("\n"))
            .join(NEXT_PART),
        ),
      ),
    ),
    report,
  )
    .slice(0, 300_000)
    .split(NEXT_PART)
    .flatMap(withCells)
    .flatMap((line) => split(line));

/** "Platelets 22,000, Blasts 64 %", "Creat 2.4   Tac level 14.2": that is of a test with a name that nobody here knows. */
const otherShare =
  /^[a-z]{3,} (?:trough )?levels?[\s:]+\d|^(?!normal|ref|range|male|female|men|women|adults?|child|high|low|target|less|more|above|below|results?|values?|observ|reading|level|found|patient|total)[a-z]{4,}[\s:]+\d[\d.]* ?%/i;

/** "Name: Mrs. Rao  " before a result in the same line */
const ofName =
  /^\W*(?:(?:(?:patient|pt)(?:['’]?s)?\W+)?name\b|patient *[:-]|(?:mrs?|ms|miss|smt|shri|master)\b)[^\d<>]*\s{2}$/i;

/** And not "Calcium 500 1-0-0" */
const isResultAlone =
  /^(?:\D*|\D*\d[\d.,]*\+?(?: ?(?:%|[a-zµ]+ ?(?:%|\/ ?[a-zµ]+)))?\s*(?:$|\s{2}.*|[,;].*))$/i;

/** In a sentence, other short letters can be anything. */
const isShortName = /^(?:hb\b|k\+?[\s:=-]+\d\.\d|na\+?[\s:=-]+1\d\d\b)/i;

const ofLooks =
  /^\W*(?:colou?r|appearance|clarity|transparency|turbidity|reaction|odou?r|consistency|mucus|deposits?|sediment|quantity|volume)\s*(?::|\s{2})\s*\S/i;

/** "Her report today shows a" before "total count of 900" */
const tellsFound =
  /\b(?:(?:reports?|tests?|blood|results?|s?he|patient)\b[^.;:]{0,30} (?:shows?|showed|has|had|revealed)|found to have)(?: an?| the| her| his)?\s+$/i;

/** "G-CSF 300 mcg daily till the" before "absolute neutrophil count > 1000", which nobody measured */
const isOfGoal =
  /\b(?:till?|until|unless|target(?: of)?|goal(?: of)?|aim(?: for| at)?|to keep|maintain)(?: an?| the| his| her)? $/i;

/** "Hb 9.5, TLC 12000, PLT 1.4 lakh" holds three tests; in a sentence one may also stand behind other words. */
function split(line: string, inSentence = false): string[] {
  const parts: string[] = [];
  let start = 0;
  // "Your fasting sugar" names one test, and not sugar at any time.
  let named = inSentence ? line.length - (findName(line)?.rest ?? line).length : 0;
  // "Pancytopenia (Hb 5.2/TLC 900)"
  for (const { index } of line.matchAll(
    inSentence ? /(?<=[\s,;([]\/?|\d\/)[a-z]/gi : /(?<=[\s,;(]\/?)[a-z]/gi,
  )) {
    if (index < named) continue;
    const next = line.slice(index, index + 80);
    const before = line.slice(start, index);
    // "Stool RBC 8-10/hpf" is no blood in urine.
    if (/\b(?:stool|sputum|semen|pleural|ascitic|synovial)\s+$/i.test(before)) continue;
    // "Investigations: Hb 9.5", but not "CSF: Glucose 40".
    // Nor does the 1 of "HbA1c-Glycated Haemoglobin" end anything.
    // Nor do those of "SARS CoV-2" and "Covid 19".
    const hasResult =
      /(?<![a-z])\d|\d(?![a-z])/i.test(before.replace(/\bcov(?:id)?[ -]?\d+/gi, "")) ||
      (!inSentence && resultInWords.test(before));
    // "Dengue NS1: Negative  IgM: Positive"
    if (hasResult && /^ig[mga]\b\W*(?:non|neg|pos|reactive|detected|absent|present)/i.test(next)) {
      parts.push(line.slice(start, index));
      const [whose = ""] = /^\s*[a-z]+/i.exec(line) ?? [];
      return [...parts, ...split(`${whose.trim()} ${line.slice(index)}`)];
    }
    // "Reaction : Acidic   Albumin : Trace", "Colour   Yellow   Albumin   +++"
    const isPair =
      /\s{2}$/.test(before) && (ofLooks.test(before) || (/:/.test(before) && /^[^:]{2,30}:/.test(next)));
    const isNext =
      inSentence ||
      hasResult ||
      isPair ||
      (ofName.test(before) && isResultAlone.test(next)) || // "Your reports are ready. Hb: 6.4"
      (/(?:[,;:]|(?:[a-z']+ ){2,}[a-z']{4,}[.!])\s*$/i.test(before) && !isAnother(before)) ||
      tellsFound.test(before);
    if (hasResult && /(?:[,;]\s*|\s{2})$/.test(before) && otherShare.test(next)) {
      parts.push(line.slice(start, index));
      start = index;
      continue;
    }
    const name = isNext && !isOfGoal.test(before) && findName(next);
    if (
      !name ||
      // "HbA1c (Glycosylated Haemoglobin) 7.9", and not "He is pale (Hb 4.1)"
      (/\([^)]*$/.test(line.slice(0, index)) && !(inSentence && /^[\s:=+%<>-]*\d/.test(name.rest))) ||
      (inSentence && name.name.length < 3 && !isShortName.test(next)) ||
      !/^(?:[^,;:=\d<>]{0,30}[:=])?[\s:=),%-]*(?:(?:serum|plasma|blood|counts?|levels?|total)\b[\s:=-]*)?(?:(?:of|is|was|are|were)\s+(?=\d))?(?:\([\w .-]+\)[\s:=,-]*(?:total\b[\s:=-]*)?)?(?:[<>]\s?)?(?:\d(?!\d? (?:times|bottles?|bags?)\b)|(?:nil|neg|pos|non|not|nr\b|nad\b|reactive|absent|present|detected|trace)|\++)/i.test(
        name.rest,
      ) ||
      unitForms.some(([, form]) => next.search(form) === 0)
    )
      continue;
    parts.push(line.slice(start, index));
    start = index;
    if (inSentence) named = index + next.length - name.rest.length;
  }
  return [...parts, line.slice(start)];
}

/** What somebody writes of a value, without the words that a paper explains a test with: "hb 4.8 is it low?" */
export const withoutQuestions = (text: string) => text.replace(new RegExp(sentence, "gi"), " ");

/** The values that somebody writes of in a sentence, each on a line of its own. */
export const valuesApart = (text: string) => split(text, true).join("\n");
