import { topicOf } from "./headings";
import { type Line, textOf } from "./lines";

/** "Maternity expenses means: (a) ...": it explains a word, and neither pays nor refuses anything. */
const defines =
  /^\W*(?:\d+(?:\.\d+)*\.? ?)?["“'‘]?(?!(?:we|i|this|that|it|which|what)\b)[a-z][^.:;]{2,70}? ?(?:means?|shall mean|refers? to|is defined as)\b/i;

const headsThem =
  /^\W*(?:(?:section|part|chapter) \w+\W*)?(?:\d+(?:\.\d+)?\.? ?)?(?:[a-z]+ ){0,2}definitions?(?: of terms)?\W*$/i;

/** "4. COVERAGE", "Section C" */
const headsOthers = /^(?:\d{1,2}\.? ?[A-Z][A-Z &,/()-]{3,}|(?:section|part|chapter) \w+\b.{0,60})$/i;
const isInCapitals = (text: string) => !/[a-z]/.test(text.replace(/^\w+/, ""));

/** "Family means you, your husband or wife and children up to 25" tells who is insured. */
const ofPersons = /^[^a-z]*(?:the )?(?:family|depend[ae]nts?|child(?:ren)?|parents?|insured persons?)\b/i;

/** "Co-payment means you pay 20% of every claim" holds for this policy, and so does whatever names an amount. */
const tells =
  /₹|\b(?:rs|inr)\b|\d ?%|\d,\d{3}|\bmeans? \d|\bfirst \d+ (?:days|months|years)\b|\bgrace\b.*\d|\b(?:you|we)\b(?: \w+['’]?\w*){0,3} pay\b|\bmeans of\b/i;

/** What a definition counts, or goes on with */
const isCounted = /^\W*(?:[a-z]|[ivx]+|\d{1,2})[.)] ?(?!\d)/;
const goesOn = /^\W*[a-z(]/;

/** "Dental treatment is not covered" is a rule, wherever it stands. */
const rules = (text: string) =>
  /\b(?:is|are) (?:(?:not|never|only|also) )?(?:covered|paid|payable)\b/i.test(text) &&
  !defines.test(text) &&
  !goesOn.test(text);

/** The lines of a policy without those that only explain its words. */
export function withoutDefinitions(lines: readonly Line[]): readonly Line[] {
  let [isSection, isOne, isOfPersons] = [false, false, false];
  const rest = lines.filter(({ cells, isHeading }) => {
    const text = textOf(cells);
    const isNext = (headsOthers.test(text) && isInCapitals(text)) || (!!topicOf(text) && !defines.test(text));
    const isPart = isCounted.test(text) || goesOn.test(text);
    isOfPersons = defines.test(text) ? ofPersons.test(text) : isOfPersons && !isNext && isPart;
    if (isOfPersons || tells.test(text) || rules(text)) {
      [isSection, isOne] = [isSection && !isNext, false];
      return true;
    }
    if (cells.length > 1 || isHeading) {
      isOne = false;
      return !isSection || !!isHeading;
    }
    if (headsThem.test(text)) {
      isSection = true;
      return false;
    }
    if (isNext) [isSection, isOne] = [false, false];
    else if (defines.test(text)) isOne = true;
    else if (!isPart) isOne = false;
    const isKept = isNext || !(isSection || isOne);
    // After "Hospital means a place with ten beds." a list is one of its own.
    if (text.endsWith(".") && !isCounted.test(text)) isOne = false;
    return isKept;
  });
  // A page from the middle of them is still all that is there.
  return rest.length * 4 > lines.length ? rest : lines;
}
