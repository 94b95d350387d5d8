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

/** The same page with gaps for its small print. What stands behind "Disclaimer:" in its line is some, too. */
export const withoutSmallPrint = (page: string) =>
  page
    .replace(/^\W*disclaimer\b.*(?:\n[^\S\n]*\p{Ll}.*)*/gimu, (said) => said.replace(/[^\n]/g, " "))
    .replace(sentence, (said, at: number, all: string) => {
      const [line = ""] = /^.*/.exec(all.slice(all.lastIndexOf("\n", at) + 1)) ?? [];
      return isSmallPrint.test(said) && !tellsWhat.test(line) ? said.replace(/[^\n]/g, " ") : said;
    });
