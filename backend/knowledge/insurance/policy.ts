import type { InsurancePolicyAnalysis } from "@/domain/insurance";
import { policyRolesOf, rolesOf } from "../lines/roles";
import { isOf } from "../lines/subjects";
import {
  amountsIn,
  bonusIn,
  deductibleIn,
  firstDayIn,
  helplineIn,
  isOffer,
  lastDayIn,
  premiumPaidIn,
  typeIn,
  UNREAD,
} from "./facts";
import { BENEFIT, RARELY_COVERED, shared, waited } from "./headings";
import { paperInEnglish } from "./hindi";
import { hindiProviderIn, providerIn, SCHEME } from "./insurers";
import { inReadingOrder, withOwnPlan } from "./layout";
import { cleaned, type Line, linesOf, textOf, unbroken, withRoles } from "./lines";
import { listsIn } from "./lists";
import { numberIn } from "./number";
import { treatmentsIn } from "./question";
import { sumInsuredIn } from "./sum";

/** What was found in a policy's text, mostly in sentences of its own; an insurer that could not be read is missing. */
export type PolicyReading = Partial<InsurancePolicyAnalysis>;

/** Bills and reports name the insurer too, but not what was bought, for how much and until when. */
const bought: readonly RegExp[] = [
  /sum (?:insured|assured)|cover(?:age)? (?:amount|limit)|\b(?:cover|coverage)\b.{0,40}(?:lakh|lac|₹|rs)/i,
  /\bpremium\b/i,
  /(?:insurance|policy|cover|risk) (?:period|term|start|end|expiry|commence)|period of (?:insurance|cover)|valid (?:till|up ?to|from|thru)|\bexpiry\b|cover (?:starts|ends)/i,
  /policy (?:schedule|certificate)|certificate of insurance|(?:customer|policy) information sheet|know your policy|\be-?card\b|(?:health|member|insurance|mediclaim|identity) (?:id )?card|member certificate/i,
  /\bexclusions?\b|not covered|waiting periods?|sub-?limits?/i,
  /(?:insured|covered) (?:persons?|members?|name)|members? (?:id|covered|insured)|\bproposer\b|\bnominee\b/i,
  /\b(?:per|an?|each|every|whole) (?:family|year|annum)\b/i,
  // A rider, or a person
  /\b(?:added|included|deleted|removed)\b.{0,40}\b(?:policy|cover)\b|\bendorsement\b/i,
  // Where a scheme's card is taken instead of money
  /cashless|\bfree\b|\bentitled\b|(?:no|without) (?:any )?pay|\b(?:empanel\w*|listed|network|tied-up)\b.{0,20}\bhospital|time of admission/i,
];

const isHealth =
  /hospital|accident|disab|health|medi(?:cal|claim)|patient|critical illness|arogya|swasthya|cashless|ambulance|room rent|illness|disease|cancer|surger|cataract|dental|matern|doctor|treatment|floater|suraksha bima/i;
const isInsurance = /\binsur(?:er|ance|ed)\b|\bassurance\b|mediclaim|\bpolicy\b|\btpa\b|\bbima\b/i;

/** What speaks of stays in hospital and of who may have them paid need not call itself an insurance. */
const ofCare = [
  /\b(?:hospitals?|treatments?|illness|sickness|surger\w*|operations?)\b/i,
  /\b(?:cover\w*|schemes?|yojana|suraksha|protection|kavach|entitle\w*|aid|welfare|funds?|members?)\b/i,
];

const isOfThings =
  /\b(?:fire|flood|burglary|building|contents|cargo|marine|baggage|flight|crops?|cattle|shop)\b/i;

/** What hospitals, laboratories and claims desks write, and policies for other things. */
const other =
  /^\W*estimate\b| {2}final (?:summary )?bill {2}|^\W*(?:(?:final|interim|summary|hospital|in-?patient|provisional|tax|pharmacy|medical) )*bill(?: (?:no|number|date|summary|for)\b.*)?\W*$|\bbill (?:no|number|date)\b|^\W*(?:discharge (?:summary|card)|(?:claim|pre-?auth\w*)(?: \w+){0,2} (?:letter|form|request|approval))\W*$|\b(?:date of discharge[^\w.\n]+\d|amount claimed|(?<!\b(?:if|when|once|after|until|unless|that|why) )your claim (?:has been|is) (?:settled|approved|rejected)|chassis|vehicle (?:no|number|reg)|engine no|declared value)\b|^\W*ha?emoglobin\b/im;

/** A state's card need not call itself an insurance, nor name a sum. */
const isSchemeCard = (text: string) =>
  // Of the Employees' State Insurance
  /\be-?pehchan card\b/i.test(text) ||
  (SCHEME.test(text) &&
    /\b(?:beneficiary|entitle\w*|urn|ppo|pension\w*|retired|depend[ae]nts?|lakhs?|tpa|cashless|free|empanel\w*|head of (?:the )?family)\b/i.test(
      text,
    ));

/** On a prescription or a report, which can name an insurer, more lines surely tell of a patient than of a cover. */
function isOfPatient(text: string) {
  const lines = text.split("\n").filter((line) => line.trim());
  const ofPatient = rolesOf(lines).filter(
    ({ take, how, past, ill, story, value, find }) => take + how + past + ill + story + value + find > 0.9,
  ).length;
  const ofCover = policyRolesOf(lines).filter(
    ({ sum, premium, period, pays, not, wait, share }) =>
      sum + premium + period + pays + not + wait + share > 0.9,
  ).length;
  return ofPatient > 2 && ofPatient > ofCover;
}

export function looksLikePolicy(printed: string) {
  const text = paperInEnglish(cleaned(printed));
  // "... send us the" above "discharge summary" is no title: a sentence goes on.
  const whole = text.replace(/\f/g, "").replace(/(?<=[\p{L},])[^\S\n]*\n[^\S\n]*(?=\p{Ll}{2})/gu, " ");
  if (other.test(whole) || isOfPatient(text)) return false;
  if (isSchemeCard(text)) return true;
  const { provider, policyNumber, sumInsured, premium, validTo, ...lists } = readPolicy(text);
  const isWhole = provider && policyNumber && sumInsured && validTo;
  // An endorsement can name the members alone.
  const isOfPeople =
    provider &&
    (validTo || policyNumber) &&
    /\b(?:members?|persons?) (?:covered|insured|added)\b|\b(?:add(?:ition|ing)|deletion|removal) of\b|\b(?:father|mother|wife|husband|son|daughter|spouse)\b/i.test(
      text,
    );
  if (!isHealth.test(text) && !((isWhole || isOfPeople) && !isOfThings.test(text))) return false;
  const read = [
    provider,
    policyNumber,
    sumInsured,
    premium,
    validTo,
    lists.coverageDetails,
    lists.exclusions,
    lists.waitingPeriods,
    lists.limits,
    // Letters tell one thing, and to which policy it belongs.
    provider && policyNumber,
  ].filter(Boolean).length;
  if (isInsurance.test(text) && sumInsured && validTo) return true;
  const isOfCover = isInsurance.test(text) || ofCare.every((words) => words.test(text));
  return isOfCover && read + bought.filter((words) => words.test(text)).length > 2;
}

/** Pages that a photographed policy counts ("Page 2 of 4") and that are not there. A PDF brings all of its pages. */
export function missingPages(text: string): number[] {
  const footers = [...text.matchAll(/page\s*(\d{1,3})\s*(?:of|\/)\s*(\d{1,3})/gi)];
  // A second paper in the same upload counts its own pages.
  const total = footers[0]?.[2];
  const seen = footers.filter((footer) => footer[2] === total).map((footer) => Number(footer[1]));
  return Array.from({ length: Number(total ?? 0) }, (_, index) => index + 1).filter(
    (page) => !seen.includes(page),
  );
}

/** The profile keeps them, and nearly every screen reads it: of a whole book of conditions, what names or counts something. */
function inShort(said: readonly string[]) {
  let left = 30_000;
  const isLong = said.join("").length > left;
  return said.filter((line) => {
    const isKept = !isLong || /\d/.test(line) || BENEFIT.test(line) || RARELY_COVERED.test(line);
    if (isKept) left -= line.length;
    return isKept && left > 0;
  });
}

const unreadSum =
  /\b(?:sum (?:insured|assured)|cover(?:age)?(?: (?:amount|of))?|insured for)\b[\s:]*(?:₹|rs\b\.?|inr\b)? ?…/i;

/** A benefit that another list puts off says so itself: it is also shown without that list. */
function withWaits({ coverageDetails, limits, said, ...lists }: ReturnType<typeof listsIn>) {
  // "Knee replacement, unless after an accident: 2 years" puts off no accident; "Not covered for 2 years: hernia" does.
  const waits = (lists.waitingPeriods ?? [])
    .filter((wait) => !waited.test(wait))
    .map((wait) => {
      const [but = ""] =
        /\b(?:not(?! (?:be )?(?:covered|paid|payable)\b)|except\w*|unless|other than|excluding|without)\b.*/i.exec(
          wait,
        ) ?? [];
      return { but, wait: wait.replace(but, "") };
    });
  const isPutOff = (cover: string) => {
    const treatments = treatmentsIn(cover);
    const isTold = /\b(?:wait|after|months?|years?|first day|day (?:1|one))\b/i.test(cover);
    return (
      !isTold &&
      treatments.length > 0 &&
      treatments.every((one) => waits.some(({ wait, but }) => isOf(wait, [one]) && !isOf(but, [one])))
    );
  };
  const told = (cover: string) =>
    (coverageDetails?.includes(cover) || (limits?.includes(cover) && !shared.test(cover))) && isPutOff(cover)
      ? `${cover} (after a waiting period)`
      : cover;
  return {
    ...lists,
    coverageDetails: coverageDetails?.map(told),
    limits: limits?.map(told),
    said: said.map(told),
  };
}

/** Reads the text of a health policy's pages, each word where it stood, and takes only what stands there. */
export function readPolicy(text: string): PolicyReading {
  const printed = withOwnPlan(linesOf(text));
  const lines = unbroken(withRoles(withOwnPlan(linesOf(paperInEnglish(text)))));
  const whole = lines.map(({ cells }) => cells.map((cell) => cell.text).join("  ")).join("\n");
  const { said, ...lists } = withWaits(listsIn(inReadingOrder(printed)));
  const known = Object.values(lists).flat().join("\n");
  const limits = [...(lists.limits ?? []), ...bonusIn(lines).filter((bonus) => !known.includes(bonus))];
  // An offer has neither.
  const isPolicy = !isOffer(lines.map(({ cells }) => textOf(cells)));
  const validTo = isPolicy ? lastDayIn(lines) : undefined;
  const sumInsured = sumInsuredIn(lines) ?? (unreadSum.test(whole) ? UNREAD : undefined);
  const premium = isPolicy ? premiumPaidIn(lines) : undefined;
  // Nobody pays as much as he is insured for.
  const [[sum = Infinity], [paid = 0]] = [sumInsured, premium].map((text = "") => amountsIn(text)) as [
    number[],
    number[],
  ];
  // "Critical illness cover" among what was not taken is no type.
  const others = (lists.exclusions ?? []).flatMap((line) => /^not taken: (.*)/i.exec(line)?.[1] ?? []);
  const isOwn = (line: Line) => !others.some((name) => textOf(line.cells).includes(name));
  // "Deductible of Rs 10,000" from the renewal takes off nothing today.
  const later = known.split("\n").flatMap((line) => /^(.*) \(from the renewal\)$/.exec(line)?.[1] ?? []);
  const reading: PolicyReading = {
    provider: providerIn(lines, whole) ?? hindiProviderIn(text),
    policyNumber: numberIn(lines),
    policyType: typeIn(lines.filter(isOwn)),
    sumInsured,
    premium: paid < sum || sum < 25_000 ? premium : UNREAD,
    deductible: deductibleIn(
      lines.filter(({ cells }) => !later.some((text) => textOf(cells).includes(text))),
    ),
    validTo,
    firstDay: firstDayIn(lines, validTo),
    helpline: helplineIn(lines, whole),
    ...lists,
    limits: limits.length ? limits : undefined,
    said: inShort(said),
  };
  return Object.fromEntries(Object.entries(reading).filter(([, value]) => value !== undefined));
}
