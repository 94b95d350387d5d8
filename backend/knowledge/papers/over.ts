/*
 * Whether something is over, by what stands before and behind its name in a sentence. Scans, diagnoses and letters all
 * tell it in the same words.
 */

const done =
  "resolved|healed|cured|united|cleared|disappeared|recovered|recanali[sz]ed|regressed|subsided|settled|disease[- ]free|(?:in|under|achieved|attained) (?:\\w+ ){0,2}remission";

/** "Healed duodenal ulcer", and not "Partially healed ulcer" */
const healedBefore = new RegExp(
  `(?<!\\b(?:not|un|partial(?:ly)?|partly|incomplete(?:ly)?|nearly|almost|poorly|badly|yet)[ -](?:\\w+ly )?)\\b(?:${done}|scars?(?:ring)? (?:of|from|due to|after)|(?:sequelae|resolution|clearance|disappearance) of)[\\s-]+(?:(?!(?:and|with|by|to|but|now|is|are|was|were|has|had|shows?|showed|as|since|for|after|from|in|on|at|patient|man|woman)\\b)[\\w/'’-]+ ){0,5}$`,
  "i",
);

/** What tells of the thing itself, and not of the next one: "fracture has united", and not "fracture near a healed ulcer" */
const atEnd =
  "(?=\\W*$|\\s*[,;.)(]|\\s+(?:in|by|with|since|on|now|after|at|as|compared|without|completely|fully|well|spontaneously)\\b)";

/** Whatever else somebody had or has: "Acute infarct in a patient with ... in 2015" */
const noOther =
  "(?:(?!\\b(?:and|with|but|not|no|yet|patient|who|had|after|post|known|status|partial\\w*|partly|incomplete\\w*|almost|nearly|if|until|till|when|once|to be)\\b)[^,;:])";

/** "..., stage 2, operated in 2012" */
const aside = "(?:, (?:stage|grade|type|treated|operated|removed|diagnosed|cured)\\b[^,;]*){0,2}";

const healedAfter = new RegExp(
  [
    `^${noOther}{0,70}?\\b(?:${done})${atEnd}`,
    `^${noOther}{0,70}?${aside}[,(–-] ?(?:(?:now|since|well|completely|fully|totally|has|have|been|is) )*(?:${done})${atEnd}`,
    "^\\W*(?:(?:is|was|now|has|have|been) )*(?:reduced|put back|stopped|gone|closed|(?<= (?:is|was|now) )over)(?=\\s*$|[,;)]| (?:by|with|under|after|on|now)\\b)",
    `^${noOther}{0,70}\\b(?:has|have) (?:\\w+ )?(?:gone|closed)(?=\\s*$|[,;)])`,
    `^${noOther}{0,70}?${aside}(?:,|\\b(?:and|with)\\b)? ?(?:(?:there|has|have|had|been|is|was|and) )*(?:no|without|free of)(?: (?:evidence|signs?) of)?(?: (?:any|a|local|distant|further))* (?:recurrence|relapse|residual (?:disease|tumou?r|clot|thrombus))\\b`,
  ].join("|"),
  "i",
);

/** "Treated SDH with a fresh bleed", and not "Healed ulcer, no new lesion" */
const isBack = (said: string) =>
  /\b(?:fresh|new(?:ly)?|again|recur\w*|relaps\w*|persist\w*|residual|worse\w*|increas\w*|enlarg\w*|progress\w*|re-?activat\w*|acute|active)\b/i.test(
    said.replace(/\b(?:no|not|nil|never|without|free of)\b[^,;]*/gi, ""),
  );

/** Whether nothing is left of it: "Healed ulcer", "Lymphoma, in complete remission" */
export const isHealed = (before: string, after: string) =>
  (healedBefore.test(before) || healedAfter.test(after)) &&
  !isBack(before.replace(/\bacute\W*$/i, "")) &&
  !isBack(after);

const formerBefore =
  /\b(?:(?<!\b(?:years?|yrs?|y|months?|weeks?|days?)[ -])old|post|sub)[\s-]*$|\b(?:previous(?:ly)?|past|history of|h\/o) (?:\w+ ){0,2}$|(?<!\b(?:being|not|un|under|partially|inadequately)[ -]?)\btreated (?:(?!(?:and|with|by|for|as|in|on|at|to|but|now|patient|man|woman)\b)[\w/'’-]+ ){0,5}$/i;

const yearBehind = new RegExp(
  [
    "^(?:(?!\\b(?:since|than|from|compar\\w+|increas\\w+|new|no|ref|id)\\b)[^,;:]){0,20}\\b((?:19|20)\\d\\d)\\b(?! ?[a-z/])",
    `^${noOther}{0,50}(?:\\bin|, (?:treated|operated|cured)(?: in)?) ((?:19|20)\\d\\d)\\b(?=\\W*$|[,;.)]| and\\b)`,
  ].join("|"),
  "i",
);

const yearBefore = /\bin ((?:19|20)\d\d),? (?:he|she|(?:the )?patient)(?: \w+){1,5} $/i;

const yearsAgo = new RegExp(
  `^${noOther}{0,50}\\b(?:(?:\\d+|[a-z]+) (?:years?|yrs?) (?:ago|back|earlier|before)|in (?:his |her )?childhood)\\b`,
  "i",
);

/** "SDH 2015": what a year stands beside that is neither this nor the last one */
const isOfOldYear = (before: string, after: string) => {
  const [, near, far] = yearBehind.exec(after) ?? [];
  const year = near ?? far ?? yearBefore.exec(before)?.[1];
  return Number(year ?? Number.NaN) < new Date().getFullYear() - 1;
};

/** Whether it was there once, whatever is left of it: "Old TB", "Treated pneumonia", "SDH 2015" */
export const isFormer = (before: string, after: string) =>
  (formerBefore.test(before) || isOfOldYear(before, after) || yearsAgo.test(after)) &&
  !isBack(before) &&
  !isBack(after);

/** Whether a sentence tells of something that is over: "Resolved subdural haematoma on the left" */
export const tellsOfOver = (sentence: string) =>
  [...sentence.matchAll(/[\p{L}-]{2,}/gu)].some(({ 0: word, index }) => {
    const [before, after] = [sentence.slice(0, index), sentence.slice(index + word.length)];
    return isHealed(before, after) || isFormer(before, after);
  });
