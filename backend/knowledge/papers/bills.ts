import { prescribedIn } from "../medicines/prescribed";
import { datesIn } from "./dates";
import { isMeasured } from "./measured";

/** What a bill calls itself. Laboratories print the number of theirs on their reports, and when a sample was received. */
const title =
  /(?:^ ?|\s{2}|\s[-–—]\s)(?=\S)(?!.*\b(?:sample|specimen|date|time|no)\b)[^\w\s]*\s?(?:[a-z.&]+ ){0,3}(?:invoice|receipt|memo|bill|estimate(?: (?:of|for)(?: [a-z&]+){1,5})?|credit note)(?: ?\([^)]*\)| ?#?\d+)?(?=\s{2}|\s*$)/im;

/** Heads a column of money. */
const ofMoney =
  /(?:^ ?|\s{2})(?:(?:net|total|gross|unit) )?(?:amount|amt|price|rate|mrp|charges?|cost|fees?|refund|rs)\.?(?: ?\((?:rs|inr|₹)\.?\))?(?=\s{2}|\s*$)/im;

const isSum =
  /\b(?:total|sum(?! (?:insured|assured))|amount|paid|payable|balance|received|refund|gross|net)\b\W*(?:(?:to|rs|inr|₹|paid|due|payable|amount|bill|received|by|upi|cash|card)\W*)*\d/i;

/** "Inj. Ceftriaxone 1 gm   4   65.00   260.00" */
const priced = /(?<!\d ?[-–]|[<>])\s(?:(?:rs\.?|inr|₹)\s?)?\d[\d,]*(?:\.\d{1,2})?(?: ?\/-)?\s*$/i;

/** Whether the figures at the ends of the lines come to the sum below them. */
function addsUp(text: string) {
  const lines = text.split("\n");
  const at = lines.findIndex((line) => isSum.test(line) && priced.test(line));
  const amountIn = (line: string) =>
    datesIn(line).length
      ? 0
      : Number(/([\d,]+(?:\.\d+)?)\D*$/.exec(priced.exec(line)?.[0] ?? "")?.[1]?.replaceAll(",", "") ?? 0);
  const amounts = lines.slice(0, Math.max(0, at)).map(amountIn).filter(Boolean);
  const sum = amounts.reduce((all, one) => all + one, 0);
  // So do the kinds of white cells, to 100 %.
  return amounts.length > 1 && sum !== 100 && Math.abs(sum - amountIn(lines[at]!)) < 1;
}

/** Whether a paper calls itself a bill, also where its sums are left out. */
export const isCalledBill = (text: string) => title.test(text);

export const isBill = (text: string) =>
  (isSum.test(text) && (title.test(text) || ofMoney.test(text) || addsUp(text))) || inHindi.test(text);

/** "क्र.   जाँच का नाम   दर   छूट   राशि" */
const inHindi = /\s(?:दर|रेट|मूल्य)\s.*\s(?:राशि|रकम)\s*$/m;

const numbered = /^\W*(?:\w+ )?(?:receipt|invoice|memo|bill) ?(?:no|number)\b/im;

const isPaid =
  /\b(?:paid|received)\b\W*(?:(?:rs|inr|₹|by|upi|cash|card)\W*)*\d[\d,]*(?:\.\d\d)?(?: ?\/-)?\s*$/im;

/** "Receipt No: 12 ... Paid (cash) 310". Where it has results too, it is a report. */
export const isReceipt = (text: string) =>
  (numbered.test(text) && isPaid.test(text)) || (/रसीद|बिल नं/.test(text) && /जमा|कुल|राशि/.test(text));

/** "1 OD", "1-0-1" */
const saysHow = /(?<![\w.-])[1-3½] ?(?:od|bd|bid|tds|tid|qid|hs)\b|(?<![\w.-])[01½]-[01½]-[01½](?![\w-])/i;

/** "Diet chart", "Home exercise programme" */
const ofPlan =
  /^.{0,50}\b(?:diet|meal|nutrition|food|exercise|physio\w*|yoga)\b.{0,20}\b(?:plan|chart|sheet|program(?:me)?|schedule)\b.{0,90}$|^\W*plan for\b(?=[\s\S]*\bkcal\b)/im;

/** "Exercise   Reps   Sets", wherever it stands */
const ofExercises =
  /^\W*(?:\w+ )?exercises?\s{2,}[^\d\n]{0,60}\b(?:reps?|repetitions?|sets?|hold|times)\b[^\d\n]*$/im;

const tablets = /^\W*(?:\d+[.)]\s*)?(?:tab|cap|inj|sy[pr])\b/gim;

/**
 * A plan for food or exercise lists them in columns like those of medicines. "Diet as per chart" above several tablets is
 * a doctor's advice.
 */
export const isPlan = (text: string) =>
  !/^\W*(?:rx|℞)(?![a-z])/im.test(text) &&
  (text.match(tablets)?.length ?? 0) < 2 &&
  (ofPlan.test(text.trim().split("\n", 8).join("\n")) || ofExercises.test(text));

/** The pages of a bill without its prices and what they are for, unless their lines say when to take it. */
export const withoutBilled = (pages: readonly string[]) =>
  isBill(pages.join("\n"))
    ? pages.map((page) =>
        page
          .split("\n")
          .filter(
            (line) =>
              !(priced.test(line) || isSum.test(line)) ||
              saysHow.test(line) ||
              isMeasured.test(line) ||
              prescribedIn([line.trim()]).some(({ frequency = "once" }) => !/^once$/i.test(frequency)),
          )
          .join("\n"),
      )
    : pages;

const ofVaccines =
  /\b(?:vaccin\w+|immuni[sz]ation) (?:card|record|certificate|schedule|chart|book)\b|\bmother (?:and|&) child protection card\b|\bmcp card\b|\btik+a+ ?karan\b|टीकाकरण (?:कार्ड|पृष्ठ)|लसीकरण/i;

export const vaccine =
  /\b(?:bcg|opv\w?|f?[il]pv\w?|mr(?!\.? ?(?!vacc|dose)[a-z])|je|rvv|hib|vit(?:amin)?\.? ?a|hep(?:atitis)?[- ]?b|dpt|dt[wa]?p|penta(?:valent)?|rota\w*|pcv|(?<!\d ?)mmr?|measles|typhoid|hpv|varicella|td|covi\w+|influenza|flu|pneumo\w*|tetanus|tt|rabies|polio)\b/i;

/** "OPV-1, Penta-1   6 weeks   26/10/24" */
export const isOfDose = (line: string) => vaccine.test(line) && datesIn(line).length > 0;

/** A card that lists what was given to a child, with its days. What it says of fever afterwards is no prescription. */
export const isOfVaccines = (text: string) => {
  const lines = text.split("\n");
  return (
    ofVaccines.test(text) &&
    // On a new one, hardly anything was given yet.
    (lines.filter(isOfDose).length > (ofVaccines.test(lines.slice(0, 3).join("\n")) ? 1 : 2) ||
      lines.filter((line) => vaccine.test(line)).length > 4)
  );
};
