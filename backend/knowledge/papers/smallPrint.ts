import { rolesOn } from "../lines/sure";
import { isExplained } from "./diagnoses";
import { isIllness } from "./illness";
import { classesIn, withoutScales } from "./scales";

/**
 * What stands below any report, whoever it is of: "This is a professional opinion and not the final diagnosis",
 * "Sonography has its limitations; small lesions may be missed"
 */
const isSmallPrint = new RegExp(
  [
    /\b(?:not|can['’]?t|cannot)\b.{0,30}\b(?:medico-? ?legal|court|litigation)\b/,
    /\b(?:is|are) (?:only )?an? (?:\w+ )?opinion\b/,
    /\b(?:has|have) (?:\w+ )?limit(?:ation)?s\b/,
    /\b(?:can|may|might|could) be missed\b/,
    /\bcritical \w+ (?:are|will be|shall be) (?:informed|communicated|conveyed|notified|intimated)\b(?!.*\b(?:dr|at \d))/,
    /\bnot all (?:\w+ ){1,3}(?:can|are)\b/,
    /\b(?:x-?rays?|radiographs?|scans?|sonography|ultrasound|imaging|mammogra\w+|(?:normal|this|negative) (?:report|test|study|ecg)) (?:does|do|can) ?not (?:always )?(?:exclude|rule out|replace)\b/,
    // "All reactive patients must be referred"
    /^\W*(?:notes?\W+)?(?:(?:all|any|every) (?:\w+ )?(?:patients?|persons?|cases?)\b|(?:patients|persons|people|cases) (?:with|who|having|found)\b).*\b(?:must|should|to|need to) be (?:referred|admitted|sent|treated|notified|reported)\b/,
    /\b(?:discrepanc\w+|typing errors?|typographical|errors to be reported)\b/,
    /^\W*(?:(?:please|pl|kindly|adv\w*|suggest\w*|to be|should be|recommend\w*)\W+)*(?:correlate clinically|clinical(?:ly)? correlat\w+|correlate with (?:the )?clinical \w+)(?: (?:is|are) \w+)?\W*$/,
  ]
    .map(({ source }) => source)
    .join("|"),
  "i",
);

/** A sentence can go on in the next line, and not in the next cell. */
const sentence = /[^\s.](?:(?! {3})[^.\n]|\.(?=\S)|\n(?=[^\S\n]*\p{Ll}))*\.?/gu;

/** "Ultrasound has its limits; the tail of the pancreas could not be seen" tells of this patient. */
const tellsWhat = /\b(?:could|was|were) not\b/i;

/** "H. pylori is associated with carcinoma", "A smear does not detect every cancer": of anybody, where it is a note, too */
const isOfAll = new RegExp(
  `${isExplained.source}|\\b(?:is|are) associated with\\b|\\b(?:screening|reliable|sensitivity|false|does not|do not|cannot (?!be)|women|men|people|persons)\\b|\\d ?% of\\b`,
  "i",
);

/** "Findings may be seen in ..." tells of this patient. */
const isOfThis = /\b(?:findings|features|this (?:patient|case|lesion)|impression|diagnosis)\b/i;

/** A page with gaps for sentences that explain a test, or an illness that it looks for. */
export function withoutExplained(page: string) {
  const isFeared = (said: string) =>
    isOfAll.test(said) && !isOfThis.test(said) && isIllness(said) && !classesIn(said).length;
  const sentences = page
    .split(/(?<=[a-z)]\.)( +)(?=[A-Z])|(\n(?!\s*\p{Ll}))/u)
    .filter((part) => part !== undefined);
  if (!sentences.some(isFeared)) return page;
  const roles = rolesOn(sentences.map((part) => part.replace(/\s+/g, " ").trim()).join("\n"));
  return sentences
    .map((part, at) => ((roles[at]?.note ?? 0) > 0.3 && isFeared(part) ? part.replace(/[^\n]/g, " ") : part))
    .join("");
}

/** The same page with gaps for its small print. What stands behind "Disclaimer:" in its line is some, too. */
export const withoutSmallPrint = (page: string) =>
  withoutScales(page)
    .replace(/^\W*disclaimer\b.*(?:\n[^\S\n]*\p{Ll}.*)*/gimu, (said) => said.replace(/[^\n]/g, " "))
    .replace(sentence, (said, at: number, all: string) => {
      const [line = ""] = /^.*/.exec(all.slice(all.lastIndexOf("\n", at) + 1)) ?? [];
      return isSmallPrint.test(said) && !tellsWhat.test(line) ? said.replace(/[^\n]/g, " ") : said;
    });
