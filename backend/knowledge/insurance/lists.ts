import type { Chances, PolicyRole } from "../lines/roles";
import { blocksOf, bullet, ROLES } from "./blocks";
import { withoutDefinitions } from "./definitions";
import {
  BENEFIT,
  fromWhen,
  isGeneral,
  isLifted,
  isPlainRefusal,
  isUnsure,
  notTaken,
  RARELY_COVERED,
  refused,
  refuses,
  type Section,
  shared,
  waited,
  waits,
} from "./headings";
import { paperInEnglish } from "./hindi";
import { type Line, textOf } from "./lines";
import { treatmentsIn } from "./question";
import { isName, isSomebody } from "./rows";
import { wordsOf } from "./words";

export type Lists = Partial<Record<Section, string[]>>;

/** Cameras see letters in stains and folds. */
const isNoise = (text: string) => {
  const letters = (text.match(/[\p{L}\p{M}]{2,}/gu) ?? []).join("").length;
  return (
    !/[\p{L}\p{M}]{3}/u.test(text) || letters < text.replace(/\w*\d\w*|[\s₹%.,:/()✓✔✗✘×-]/g, "").length * 0.6
  );
};

/** "Page 2", "Good to know" */
const isEmpty = /^page \d|\?$|^(?:good|stuff|things|points) to (?:know|note|remember)\W*$/i;

/** "No maternity benefit", and not "No limit on room rent" */
const denied =
  /^(?:no(?!\. )|not|never|nil|nothing|neither|none of)\b(?! (?:[\w-]+ )?(?:limits?|ceilings?|claims?|caps?|waiting|co-?pay\w*|tests?)\b| only\b|.*\b(?:needed|required|necessary|due|to be paid (?:to|by)|payments? (?:to|at|in) (?:the |any )?(?:\w+ )?hospitals?)\b)/i;

/** A rule of its own, below whatever heading it was printed. */
const granted =
  /\b(?:no|without(?: any)?) exclusions?\b|\b(?:not|never) excluded\.?$|(?:\b(?:is|are) (?:also )?|: | [–-] )(?:covered|payable|included|allowed)\b|(?<!\bonly\b.*)\b(?:is|are) (?:also )?paid(?=\.?$| (?:up to|in full|fully)\b)|\b(?:covered|insured|included|payable|paid|(?:you|we|policy|plan|insurance|company|insurer) (?:pay|cover|include)\b[^?]*)\? yes\b(?!.*\b(?:after|only|but|except|wait\w*)\b)|\b(?:is|are) (?:\w+ )?free(?: of (?:cost|charge))?(?:\.|,|;|$)|: (?:yes|opted|we pay (?!nothing)|[✓✔])(?:\W|$)|^(?:(?:we|(?:the|this|your) (?:policy|plan|insurer|company)) )?pays? for\b|^(?:free|cashless) treatment\b|^(?!.*\b(?:only|except|unless|but|no|not|never|after (?:\w+ )?(?:\d+|one|two|three|four)|from the \d)\b).*(?:\b(?:is|are|shall be|will be) (?:also )?reimbursed\b|\byou (?:get|receive) (?:up to )?(?:₹|rs\b)|^(?:\W*\w+ )?we (?:also )?pay (?:the|your|all|up to)\b|\bcovered\.?$)/i;

/** "Covers treatment in all hospitals", and not "Covers you can add: dental care" */
const covers =
  /^(?!.*:)(?:(?:(?:it|(?:this|the|your) (?:[\w-]+ )?(?:policy|plan|insurance|scheme|card)) (?:also )?)?covers|we (?:also )?cover) (?!(?:for|of|in|and|no|not|nothing|neither|none)\b)/i;
const isPartly =
  /\b(?:only|unless|but|bar|if|when|after|from|until|wait\w*|others?|add-?ons?|option\w*|opted|extra|hardly|less)\b/i;

/** "We do not think that dental care is covered" */
const doubted =
  /\b(?:not(?! (?:only|less|more))|neither|none|hardly|whether)\b(?:(?!\bbut\b)[^.;])*\b(?:covered|paid|payable|included)\b/i;

/** "Old illnesses are covered from day one" */
export const atOnce =
  /\b(?:covered|paid|payable|admitted|included|treated)\b.{0,20}\b(?:(?:from|since) (?:the )?(?:(?:first|1st) day|day (?:one|1)|inception|beginning|start)|immediately|at once|right away|straight away|without (?:any )?wait\w*)\b|\bfirst days? se (?:included|cover\w*|free|paid)\b|^(?!.*\b(?:only|after|until|wait\w*|\d+ (?:days|months|years))\b).*\b(?:is|are) (?:also )?covered\.?$/i;

/** "30 days for any illness (accidents are covered at once)" makes ill people wait. */
const butForAccidents =
  /(?<=\b\d+ (?:days|months)\b.*)(?:\W*[(,;.–-] ?(?:but )?| but )(?:all )?accident\w*\b[^.;:]{0,20}\b(?:covered|paid|payable|admitted)\b.*/i;

/** "Room rent: Rs 5,000 a day", "ICU: at actuals", and what else lowers all that is paid */
const limited = new RegExp(
  `${/^(?:\W*\w+ ){0,2}(?:room|icu|intensive care|accommodation)\b.*(?:\d|\bactuals?\b|\bsingle\b|\bshar)|^(?:threshold|excess)\b|\bnot to exceed\b|\b(?:paid|borne) by (?:the )?(?:patient|you|insured)\b/.source}|${shared.source}`,
  "i",
);

/** "Diabetes is covered from 19 February 2028", "Cataract, knee = 2 years" */
const later =
  /\b(?:covered|paid|payable|pay)\b.{0,25}\b(?:from|after)\b (?:the )?(?:\d{1,2}(?:st|nd|rd|th)? )?(?:[a-z]{3,9} 20\d\d|\d{1,2}[./-]\d{1,2}[./-]|\d+ (?:months|years)|(?:one|two|three|four) years?)|(?:: |= ?| - )(?:after )?\d+ ?(?:months?|years?|yrs?)\.?$/i;

/** "Birth defects are paid after two years" refuses nothing, whatever it was taken for. */
const says =
  /(?<!\b(?:which|that|what|who|not|never|only|nothing) )(?:\b(?:is|are) (?:also )?(?:paid|covered|payable)\b(?! by)|^(?:it|we|this policy) pays?\b|^but\b)/i;

const ofClaim = /\bclaims?\b|cashless|\bsubmit|\bsend\b|\binform\b|intimat|pre-?auth|\bcall\b/i;

/** Insurers number them among their exclusions, though they end some day: "excluded until the expiry of 24 months" */
const ofWait = /\bexcl ?0[1-3]\b|\bexcluded (?:until|till|for the first|during the first)\b/i;

/** "Organ donor: Not covered, Covered": one for each plan, and nothing tells which is meant. */
function isOfPlans(sentence: string) {
  const values = sentence.replace(/^[^:]*: /, "").split(/(?<!\d), |, (?!\d\d)/);
  // "Air ambulance: -, -, 2,50,000"
  const isNone = (value: string, at: number) =>
    values.length > 2 &&
    at < values.length - 1 &&
    /^(?!.*(?:wait|pay|deduct|limit|remark|condition|share|month|year)).*(?:^| )[–-]$/i.test(value);
  return (
    values.some(
      (value, at) =>
        isNone(value, at) ||
        /^0 ?%$|^[✗✘×]$|\b(?:no|excluded|not (?:covered|opted|included|applicable|available|payable))$/i.test(
          value,
        ),
    ) &&
    values.some((value) =>
      /^[✓✔]$|(?<!\bnot )\b(?:covered|included|yes|once|twice)$|\b(?:every|up ?to|lakhs?)\b|\d,\d{3}|(?<!\d)[1-9]\d* ?%/i.test(
        value,
      ),
    )
  );
}

/** "Dental: Employee Nil, Spouse Nil": nobody has it. */
const ofNobody =
  /: (?:(?![^,]*(?:wait|share|pay|deduct|excess|limit|bonus|remark|time|period|condition))[^,]+ (?:nil|no|none|not covered|not applicable|[✗✘×–-])(?:, |\.?$)){2,}$/i;

const hasSum = /₹|\b(?:rs|inr)\b|\d,\d{3}|\d ?%/i;
const hasLimit = new RegExp(
  `${hasSum.source}|\\bup ?to\\b|\\bsum insured\\b|\\bactuals?\\b|\\bno limit\\b|\\bunlimited\\b`,
  "i",
);

/** "Hospital bills up to ₹25,000. Family not included." */
function isOfBoth(sentence: string) {
  const [, first = "", rest = ""] = /^(.{8,}?)(?:(?<!\b(?:rs|no))\. |; )(.+)$/i.exec(sentence) ?? [];
  return hasSum.test(first) && !refused.test(first) && refused.test(rest);
}

const isNothing =
  /^(?:not (?:covered|payable|paid|included|opted|taken|chosen|selected|bought|purchased|available|admissible)|no(?:ne|thing)?|nil|never|excluded|n\.?a\.?|[0✗✘×–-])(?![\w.])(?! (?:for|if|in|when|(?:[\w-]+ )?(?:limits?|cap|co-?pay\w*|waiting))\b)/i;

/** "Dental: Rs 10,000, not for decay" pays for something, whatever it refuses beside that; "Items not payable: Rs 900" perhaps not. */
function limitedIn(sentence: string) {
  const [, name = "", said = ""] = /^([^?]{3,80}): ([^:]*)$/.exec(sentence) ?? [];
  const isPaid =
    /(?:₹|\brs\b\.?|\binr\b) ?[1-9]|\d,\d{3}|[1-9]\d? ?%/i.test(said) &&
    !said.split(/(?<!\d), |, (?!\d\d)| [–-] |; /).some((value) => isNothing.test(value));
  // "Home care when no bed is available: Covered, Rs 25,000"
  const isNamed = refuses.test(name) && !/^(?:covered|included|payable|yes|[✓✔])(?:,|$)/i.test(said);
  if (isPaid) return isNamed ? "look" : refuses.test(sentence) ? "limits" : undefined;
}

/** Something that was not read, and is no amount */
const lost = /(?<!(?:₹|\brs\b\.?|\binr\b|\bup ?to) ?)…/i;

/** What an accident policy pays its whole sum for. */
const ofHarm = /\b(?:death|disab\w+|loss of|paraly\w+|accident)\b/i;

/** "Grandparents cannot join.", "Your twins are in it, too." */
const ofPersons =
  /\b(?:parents?|grand\w+|father|mother|in-?laws|wife|wives|husbands?|spouses?|child(?:ren)?|sons?|daughters?|twins|sisters?|brothers?|uncles?|aunts?)\b.*\b(?:covered|insured|included|join|part of|(?:is|are) (?:also |not |never )?in (?:it|this|the)\b)/i;
const denying = /\b(?:not?|never|cannot|nobody)\b|n['’]t\b/i;

const ofTime = /\b(?:days?|months?|years?|wait\w*|first|after|until|from)\b/i;

const paidAtFirst =
  /^(?!.*\b(?:wait\w*|after|until|only|not?|later|from)\b).*\b(?:in|during|within) (?:the|your|his|her) first\b/i;

const hasTime =
  /\b(?:days?|months?|mths?|years?|yrs?|din|saa?l|mahin\w*|varsh\w*|wait\w*|after|until|first|20\d\d)\b|\d ?[my]\b/i;

const place =
  /^(?:\p{Lu}[\p{L}.&'’-]* )+(?:Hospital|Nursing Home|Maternity Home|Clinic|Medical Cent(?:re|er)), \p{Lu}[^:₹\d]*$/u;

/** How many times likelier its heading and such words make each list. */
const LISTS: Record<Section, readonly [headed: number, words: RegExp, said: number]> = {
  coverageDetails: [2, granted, 8],
  exclusions: [4, refused, 8],
  waitingPeriods: [4, waits, 2],
  limits: [2, limited, 8],
  claimSteps: [5, ofClaim, 3],
};

/**
 * The list for a sentence. Three speak for it: what was learnt of such lines, its heading, and its own words. Where they
 * do not agree on whether something is covered, whoever asks is to look at the policy.
 */
function listOf(
  written: string,
  chances: Chances<PolicyRole>,
  heading?: Section,
  isPlain = false,
): Section | "look" | undefined {
  const sentence = written.replace(butForAccidents, "");
  if (ofWait.test(sentence)) return "waitingPeriods";
  // "Survival period: 30 days" is counted from the illness, and keeps nobody waiting.
  if (/\bsurvival (?:period|time)\b|\bmust (?:live|survive)\b/i.test(sentence)) return "limits";
  // "Pre-existing disease: None, Asthma, None" tells what each person has, and "Insured since: 1 May 2024" since when.
  if (
    !heading &&
    (/^(?:pre-?existing|existing|declared|known)\b[^:]*: (?!.*\b(?:\d+|months?|years?|wait\w*|after|from|not|never|covered|payable|paid|excluded|served|over)\b)/i.test(
      sentence,
    ) ||
      /^(?:insured|covered|member|with us)\b[^:]*\bsince\b[^:]*: ?\d/i.test(sentence))
  )
    return;
  // "This card is free." pays for nothing.
  if (/^(?:this|the|your) (?:card|call|form|enrol\w+|registration) is free\b/i.test(sentence)) return;
  // "Super no claim bonus: Rs 2,50,000"
  if (!heading && /^(?:\w+ )?no[- ]claims? bonus:? \D{0,6}\d/i.test(sentence)) return;
  // "No hospital bills are paid" is no step of a claim,
  if (/^no (?:\w+ )?(?:bills?|expenses?) (?:is|are|will be) (?:paid|covered|reimbursed)\W*$/i.test(sentence))
    return "exclusions";
  // nor is "Helpline 022 4004 …".
  if (/^(?:[\w-]+ )?helpline[\d\s…/,+:.-]*$/i.test(sentence)) return;
  // "This exclusion shall not be applicable for claims arising due to an accident"
  if (/^this exclusion\b.{0,20}\bnot (?:be )?appl/i.test(sentence)) return;
  // "Lotus Maternity Home, Park Street" is a place.
  if (!heading && place.test(sentence)) return;
  // "Never pay for a bed" warns whoever is insured.
  if (!heading && /^(?:never|do not|don['’]t) (?:pay|give|hand|sign|share)\b/i.test(sentence)) return;
  // "Any existing illness: No" tells of a person, "Mental illness: No" of the policy.
  if (
    !heading &&
    /\b(?:(?<!\b(?:critical|mental) )illness\w*|diseases?|diabetes|hypertension|asthma|smok\w+|tobacco|tests? (?:done|taken|required))\W+(?:no|none|nil)\W*$/i.test(
      sentence,
    )
  )
    return;
  if (isOfPlans(sentence) || isOfBoth(sentence)) return "look";
  // "No sight in one eye: 50%" is what it pays for.
  const isPaid = heading !== "exclusions" && /: .*(?:₹|\b(?:rs|inr)\b|\d ?%)/i.test(sentence);
  const limit = heading === "exclusions" || shared.test(sentence) ? undefined : limitedIn(sentence);
  if (limit === "look" && refused.test(sentence)) return limit;
  const isCapped = limit === "limits";
  const isRefused =
    !isCapped && (refused.test(sentence) || ofNobody.test(sentence) || (denied.test(sentence) && !isPaid));
  const isWhole =
    heading !== "exclusions" && /\bup ?to (?:the )?(?:full )?(?:sum insured|s\.?i\b)/i.test(sentence);
  const isCovering = heading !== "exclusions" && covers.test(sentence);
  const isGranted =
    !isRefused &&
    !doubted.test(sentence) &&
    (isWhole ||
      granted.test(sentence) ||
      atOnce.test(sentence) ||
      (isCovering && ![refuses, isPartly].some((words) => words.test(sentence))));
  // Of "No." alone, nothing was learnt.
  if (/\? (?:yes|no)\W*$/i.test(sentence) && (isRefused || isGranted))
    return isRefused ? "exclusions" : "coverageDetails";
  const rates = Object.fromEntries(
    Object.entries(LISTS).map(([list, [headed, words, said]]) => {
      const isSaid =
        list === "exclusions" ? isRefused : list === "coverageDetails" ? isGranted : words.test(sentence);
      return [
        list,
        (chances[ROLES[list as Section]] + 0.01) * (heading === list ? headed : 1) * (isSaid ? said : 1),
      ];
    }),
  ) as Record<Section, number>;
  const move = (from: Section, to: Section, part = 1) => {
    rates[to] += rates[from] * part;
    rates[from] *= 1 - part;
  };
  if (isCapped) move("exclusions", "limits");
  if (isRefused) move("coverageDetails", "exclusions", 0.9);
  if (isGranted) move("exclusions", "coverageDetails", 0.9);
  else if (
    heading === "coverageDetails" &&
    !isRefused &&
    chances.not < 0.5 &&
    !/\b(?:not?|never|only|without|except)\b/i.test(sentence)
  )
    move("exclusions", "coverageDetails", 0.7);
  // "Room and nursing" names no limit, and "War" no time.
  const plain = isRefused ? "exclusions" : heading;
  const isTimed = /\d|\b(?:months?|years?|days?|wait\w*|after|until|first)\b/i.test(sentence);
  if (plain === "exclusions" || plain === "coverageDetails") {
    if (
      (chances.share < 0.9 || (isName(sentence) && heading !== "limits")) &&
      !limited.test(sentence) &&
      !/\d|any|single|shar|limit|pay/i.test(sentence)
    )
      move("limits", plain);
    if (!isTimed) move("waitingPeriods", plain);
  }
  // "Infertility treatment: Rs 50,000 in a lifetime"
  const isSummed =
    heading !== "exclusions" &&
    /(?:₹|\b(?:rs|inr)\b\.?) ?\d|\bat (?:\w+ )?rates\b|\bceiling\b|\bwith (?:prior )?permission\b/i.test(
      sentence,
    );
  if (heading !== "coverageDetails" && !isSummed && RARELY_COVERED.test(sentence))
    rates.exclusions *= heading || chances.pays < 0.25 ? 8 : 2;
  // "Medical expenses: Sum insured (USD) 100,000" is the whole sum, and what is paid.
  const isHarm =
    ofHarm.test(sentence) ||
    (heading === "coverageDetails" &&
      /^[^:]*\b(?:medical|hospital)\b[^:]*: .*(?:\busd\b|\beur\b|\$)/i.test(sentence));
  if (isHarm) rates.coverageDetails += chances.sum;
  const isOfPersons = ofPersons.test(sentence);
  if (isOfPersons) rates[denying.test(sentence) ? "exclusions" : "coverageDetails"] += 2 * chances.note;
  // "Hernia, prostate: 1,00,000" tells no time, and "In the first year eye tests are paid up to Rs. 3,000" no wait.
  const isPriced =
    !isRefused &&
    chances.wait > 0.5 &&
    heading !== "waitingPeriods" &&
    hasSum.test(sentence) &&
    (!hasTime.test(sentence) || (isGranted && paidAtFirst.test(sentence)));
  // "Old illnesses are covered at once", "Cataract: Rs 25,000, waiting period over"
  if (
    (!isRefused && atOnce.test(sentence)) ||
    (waited.test(sentence) && (hasSum.test(sentence) || isGranted)) ||
    isPriced
  )
    move("waitingPeriods", "coverageDetails");
  // "Hernia: Waiting time 2 years, Your share 10%"
  else if (
    (later.test(sentence) && !hasSum.test(sentence)) ||
    /\bwaiting (?:time|period):? \d/i.test(sentence)
  )
    move("coverageDetails", "waitingPeriods");
  // Below "Not covered" nothing is, whatever such lines are elsewhere; but a sum there is of another list.
  if (isPlain && !isGranted) {
    if (rates.coverageDetails > rates.exclusions && hasLimit.test(sentence)) return "look";
    move("coverageDetails", "exclusions");
    if (isName(sentence.replace(/^the first \d+/i, ""))) move("limits", "exclusions");
  }
  // A short entry looks like a heading.
  if (heading) rates[heading] += chances.head * 0.8;
  // "Maternity: Rs 50,000" is neither the sum insured nor the premium.
  const isBenefit =
    BENEFIT.test(/^[^:]{3,40}(?=: (?:up ?to )?(?:₹|rs\b\.?) ?\d)/i.exec(sentence)?.[0] ?? "") &&
    !/\b(?:sum|cover|premium|insurance)\b/i.test(sentence);
  // Of "Teeth" below a heading, its line alone tells little, and without a figure it is no sum.
  const isEntry = !!heading && isName(sentence);
  const none =
    1.6 *
    (chances.office ** (isEntry ? 2 : 1) +
      (heading ? 0.2 : 1) * chances.head +
      (isHarm || isBenefit || isEntry ? 0 : chances.sum) +
      (isBenefit || isEntry ? 0 : chances.premium) +
      chances.period +
      (isOfPersons ? 0 : chances.note));
  const all = Object.values(rates).reduce((sum, rate) => sum + rate, none);
  const [to, rate] = (Object.entries(rates) as [Section, number][]).reduce((a, b) => (b[1] > a[1] ? b : a));
  // "The policyholder signed at home" below the exclusions
  if (to === "exclusions" && !isRefused && chances.note > 0.6) return;
  // What was not read can have been a "not".
  if (rate < none || (to === "coverageDetails" && lost.test(sentence))) return;
  // "Babies are told to HR within twenty days" keeps nobody waiting.
  const isDeadline = /\bwithin\b/i.test(sentence) && !waits.test(sentence);
  if (to === "waitingPeriods" && !heading && !isRefused && isDeadline) return;
  // Nobody waits until he may kill himself.
  if (to === "waitingPeriods" && /\bsuicid/i.test(sentence)) return "exclusions";
  // "Personal accident: ₹50 lakh" tells no time.
  const isTold =
    hasTime.test(sentence) || (isName(sentence.replace(/\.$/, "")) && !/accident/i.test(sentence));
  if (to === "waitingPeriods" && !heading && !isTold) return "look";
  // "You can revive it until 12 December.", "From 09/06/2026 for 12 months"
  if (
    to === "waitingPeriods" &&
    !heading &&
    /\brevive (?:it|the policy)\b|\bapply for a new\b|(?<!\bnot )\bvalid for \d|^from [\d./-]+ for \d/i.test(
      sentence,
    )
  )
    return;
  const other = to === "coverageDetails" ? "exclusions" : to === "exclusions" ? "coverageDetails" : undefined;
  if (!other) return to;
  if (to === "exclusions" && !isRefused && (isCovering || says.test(sentence))) return "look";
  // Among exclusions, what is covered may have a "but".
  if (to === "coverageDetails" && heading === "exclusions" && isGranted) return "limits";
  const isAlone = heading !== to && !isRefused && !isGranted;
  // Nothing but what was learnt speaks against it.
  const isUnsaid = isAlone && to === "exclusions" && !RARELY_COVERED.test(sentence);
  return rate > (isUnsaid ? 0.7 : isAlone ? 0.6 : 0.5) * all && rates[other] < (isAlone ? 0.1 : 0.2) * all
    ? to
    : rate + rates[other] > 0.5 * all
      ? "look"
      : undefined;
}

/** Below "Yes" stands what is covered, unless it says something else; below "Sometimes", nothing is sure. */
function answered(sentence: string, likely: Section | "look" | undefined, section?: Section) {
  const saysItself = refused.test(sentence) || waits.test(sentence) || limited.test(sentence);
  if (!section && likely && !saysItself) return "look";
  const isPlain = section === "coverageDetails" && !RARELY_COVERED.test(sentence) && !lost.test(sentence);
  return isPlain && likely === "look" && !/\b(?:not?|never|only|except|unless|without)\b/i.test(sentence)
    ? section
    : likely;
}

/** What is in no list, with what it needs to be understood. */
function inContext(sentence: string, heading: string, isNeeded?: boolean) {
  if (heading.endsWith("?") && sentence.startsWith(heading)) return sentence;
  // "Card no.: 4471" says by itself what it is.
  const isPart = isNeeded || isUnsure(heading) || (sentence.length < 100 && !/^[^:]{2,40}: /.test(sentence));
  // Below the title of the whole paper, a line needs no other name.
  const isTitled =
    !isUnsure(heading) &&
    /\b(?:polic(?:y|ies)|schedule|certificate|insurance|scheme|circular|letter|notice|welcome|summary|sheet|card|cover of)\b|!/i.test(
      heading,
    );
  if (heading && isPart && !isTitled && !/\b(?:limited|ltd|company)\b/i.test(heading))
    return `${heading.replace(/:$/, "")}${heading.endsWith("?") ? "" : ":"} ${sentence}`;
  const isTitle = /polic|schedule|certificate|insurance|\bplan\b|cashless/i.test(sentence);
  return isName(sentence) && BENEFIT.test(sentence) && !isTitle
    ? `${sentence} (your paper does not say here whether this is covered)`
    : sentence;
}

const isTicked = (item: string) => /^[✓✔]|: (?:.* )?[✓✔](?!.*[✗✘×])/.test(item);

const isCrossed = (item: string) =>
  /^[✗✘×]|^[^:]+: (?:.* )?(?:[✗✘×]|(?:no?|not covered|excluded),)(?!.*[✓✔])|^[^:]+: (?:nothing|not (?:covered|paid))\.?$/i.test(
    item,
  ) &&
  !isOfPlans(item) &&
  // "Shanti Devi: mother, lives here no, Gaya"
  !/^[^:]*: (?:.*, )?(?:relation\w* )?(?:\w+ )?(?:mother|father|wife|husband|son|daughter|spouse),(?!.*\b(?:cover|insur|includ))/i.test(
    item,
  ) &&
  !/^[^:]*\b(?:limits?|capping|co-?\s?pay\w*|deductibles?|waiting|exclusions?)\b/i.test(item);

/** How an entry is told in its list, where its words alone do not say what it means there. */
function entryOf(sentence: string, to: Section, section?: Section, printed = "") {
  const heading = printed.replace(bullet, "");
  const name = sentence
    .replace(/ ?\(code\b[^)]*\)?/i, "")
    // "Deductible: Not applicable, -"
    .replace(/(?<=: [^,]{3,}), [–-]$/, "")
    .replace(/[:;,]$/, "");
  const meant = paperInEnglish(name);
  // A question with its answer says it itself.
  if (/\? \S/.test(name)) return name;
  // "A wait of 60 days" below "Section B: Eyes"
  if (
    to === "waitingPeriods" &&
    section !== "exclusions" &&
    /^section\b.*[:–-] ?\w/i.test(printed) &&
    !BENEFIT.test(meant)
  )
    return `${printed.replace(/:$/, "")}: ${name}`;
  // "Not covered in the first two years" tells how long.
  if (
    to === "waitingPeriods" &&
    !name.startsWith(heading) &&
    !waits.test(meant) &&
    /\b(?:\d+|one|two|three|four|first) (?:\w+ )?(?:days?|months?|years?)\b/i.test(heading)
  )
    return `${heading.replace(/:$/, "")}: ${name}`;
  // "The first Rs 5,000 of each stay" below "What you pay yourself"
  if (to === "limits" && shared.test(paperInEnglish(heading)) && !limited.test(meant))
    return `${heading.replace(/:$/, "")}${heading.endsWith("?") ? "" : ":"} ${name}`;
  const isRefused =
    to === "exclusions" ||
    (section === "exclusions" &&
      to === "waitingPeriods" &&
      !ofWait.test(meant) &&
      !says.test(meant) &&
      !later.test(meant) &&
      !/\bwaiting/i.test(heading));
  // "Fracture cash: not opted" refuses no fracture.
  const [, extra = notTaken.test(heading) ? name : ""] =
    /^([^:]+): (?:.*, )?(?:[a-z ]+ )?not (?:opted|chosen|selected|taken|bought|purchased)(?:, [^,]*[–-])*\W*$/i.exec(
      meant,
    ) ?? [];
  if (isRefused && extra) return `Not taken: ${extra.replace(/: no(?:t \w+)?\W*$/i, "")}`;
  if (isRefused)
    return refused.test(meant) || denied.test(meant) || /: no\b|\bwaiting (?:periods?|times?)\b/i.test(meant)
      ? name
      : `Not covered: ${name}`;
  return to === "waitingPeriods" && !waits.test(meant) ? `Waiting period: ${name}` : name;
}

const TIME = /\b\d{1,3} (?:days?|months?|years?)\b/gi;

/** "12 months for piles; 24 months for hernia" and "Piles (12 months), hernia (24 months)" are two waits. */
function waitsIn(sentence: string): string[] {
  // "Named illnesses: 12 months: piles, 24 months: hernia"
  const [, label = "", own = ""] =
    /^((?:(?!\d (?:days|months|years?)\b)[^:]){3,60}: )?(.*)$/.exec(sentence) ?? [];
  const isFirst = /^(?:(?:after|for|first) )*\d/i.test(own);
  const parts = isFirst
    ? own.split(/[;,] (?:and )?(?=(?:after |for )?\d{1,3} (?:days?|months?|years?)\b)/i)
    : own.split(/(?<=\b\d{1,3} (?:days?|months?|years?)\)?)[;,] (?:and )?/i);
  const areWaits = parts.every(
    (part) =>
      part.match(TIME)?.length === 1 &&
      // "Silver 12 months, Gold 6 months" tells of plans, and "if you had dengue in the last 60 days" of no wait.
      (isFirst
        ? /\p{L}{3}/u.test(part.replace(TIME, "").replace(/\(.*?\)/g, ""))
        : treatmentsIn(part).length > 0 && !/\b(?:is|are|if|had|last|only|within)\b/i.test(part)),
  );
  return parts.length > 1 && areWaits ? parts.map((part) => `${label}${part}`) : [sentence];
}

/** "Waiting period: 90 days" and "Sum assured: Rs 5,00,000" below "Critical illness rider" are of this rider alone. */
function inPart(told: string, heading: string) {
  const when = fromWhen(heading);
  if (when)
    return told === heading || /\b(?:renewal|20\d\d)\b/.test(told)
      ? told
      : `${told.replace(`${heading.replace(/:$/, "")}: `, "").replace(/\.$/, "")} (${when})`;
  const isBare = !/\p{L}{3}/u.test(
    told.replace(
      /\b(?:wait\w*|surviv\w*|periods?|times?|days?|months?|years?|sum|assured|insured|limit|premium|amount|benefit|daily|from|start|after|initial|the|applies|must|live|found|illness|diagnos\w+|lakhs?|per)\b/gi,
      "",
    ),
  );
  return isBare && /\brider\b/i.test(heading) && /\d/.test(told)
    ? `${heading.replace(/:$/, "")}: ${told}`
    : told;
}

const removes =
  /^(?!.*\b(?:if|when\w*|once|who|any|until|unless|at the age)\b).*\b(?:persons?|members?|names?)\b.{0,20}\b(?:is|are|has been|have been|stands?) (?:hereby )?(?:removed|deleted|taken out)\b|\b(?:removed|deleted) (?:persons?|members?)\b/i;

const ofMember =
  /^(?!.*\b(?:remain\w*|now)\b|members? (?:covered|insured)\b)(?:name|members?|relation\w*|date of birth|dob|born|age|sex|gender|reason)\b[^:]{0,20}: /i;

/** "Ms. Geeta Rao (daughter, 26)" */
const isRelative =
  /^(?:[A-Z][\w.]* ){1,4}\((?:self|employee|wife|husband|spouse|son|daughter|father|mother|child)\b/i;

/** "Geeta Rao, Mother, Action Deleted" */
const isOut = /, (?:[a-z]+ )?(?:deleted|removed|exit(?:ed)?|left|ceased|terminated|inactive)(?:,|$)/i;

/** "The following member is deleted" stands above somebody who is not insured any more, and says nothing of those below. */
function withRemoved(said: readonly string[]) {
  let who: "all" | "removed" | "others" = "all";
  return said.flatMap((line) => {
    const isHeaded = removes.test(line);
    const own = isHeaded ? line.replace(/^[^:]*: /, "") : line;
    if (isHeaded && (own === line || removes.test(own))) {
      who = "removed";
      return [line];
    }
    if (isHeaded && who === "all") who = "removed";
    // "ENDORSEMENT: Ms. Geeta Rao (daughter, 26)"
    const member = own.replace(/^[A-Z ]+: /, "");
    if (who === "removed" && !ofMember.test(own) && !isRelative.test(member)) who = "others";
    return [who === "removed" ? `No longer insured: ${member}` : own];
  });
}

/** What a policy covers and what not, its waits and limits, and how to claim, in its own words; and all that it says. */
export function listsIn(lines: readonly Line[]): Lists & { said: string[] } {
  const found: Lists = {};
  const said = new Set<string>();
  const blocks = blocksOf(withoutDefinitions(lines));
  // "Left: ₹4,300" can stand below several headings.
  const nameOf = (text: string) => /^[^:]+(?=: )/.exec(text)?.[0];
  const names = blocks.flatMap(({ items }) => items.flatMap(({ text }) => nameOf(text) ?? []));
  const twice = new Set(names.filter((name, at) => names.indexOf(name) < at));
  // "The following optional cover is added to your policy"
  const isAdded = lines.some(({ cells }) => /\b(?:is|are) (?:hereby )?added to\b/i.test(textOf(cells)));
  for (const { section, heading: printed = "", outer = "", isBeside, isAnswer, items } of blocks) {
    const heading = isAdded ? printed.replace(/ ?\(?\boptional\b\)?/i, "") : printed;
    // What heads nothing says something itself, and so does a sentence that was taken for a heading.
    const isSentence =
      / (?:is|are|will|does|do) /.test(heading) &&
      !/(?:[:?]|\b(?:for|when|to|with))$/i.test(heading) &&
      !wordsOf(heading).every(isGeneral);
    if (heading.includes(" ") && (!items.length || isSentence)) said.add(heading);
    const entries = items.flatMap(({ text, isFact }) => (isFact ? [] : text));
    // Cameras see letters in ticks and crosses.
    const hasTicks = entries.some((item) => /^(?:[✓✔]|[vV]\w? )/.test(item));
    // Where some rows have a tick and others a cross, these tell what is covered, whatever the heading says.
    const isAnswered = entries.some(isTicked) && entries.some(isCrossed);
    let [isOver, wasDoubtful] = [false, false];
    for (const [at, { text: item, chances, isOpen: isTorn, isPerson }] of items.entries()) {
      const sentence = item
        .replace(bullet, "")
        .replace(/^[✗✘×] ?/, "")
        .replace(/ ?\(note: the above\b.*/i, "")
        .trim();
      // "Exclusions: none", "First 30 days exclusion: waived off", "Rina Rao: none"
      const whose = sentence.replace(/(?:^|: )(?:none|nil|nothing|waived(?: off)?)\W*$/i, "");
      // "Wheelchair: nil" is not paid.
      const isOfThing = /: n\w+\W*$/i.test(sentence) && !/^(?:[A-Z][\w.]*(?: |$)){2,4}$/.test(whose);
      const isNone =
        whose !== sentence && !isOfThing && ![BENEFIT, RARELY_COVERED].some((words) => words.test(whose));
      if (section === "exclusions" && isNone) {
        said.add(`${heading.replace(/:$/, "")}: ${sentence}`);
        continue;
      }
      if (sentence.length < 3 || sentence.length > 500 || isNoise(sentence) || isEmpty.test(sentence))
        continue;
      // "Yearly price: Rs 2,340" below what is not covered
      if (section === "exclusions" && (chances?.premium ?? 0) > 0.8 && /\d{3}/.test(sentence)) {
        said.add(sentence);
        continue;
      }
      const mustWait = waits.test(sentence) && !waited.test(sentence);
      // What a table says of each person holds for nobody else.
      const isOfOne = /^name: .+ \d+ (?:months?|years?)$/i.test(sentence);
      if ((isPerson || isSomebody(sentence)) && !refused.test(sentence) && (!mustWait || isOfOne)) {
        said.add(isOut.test(sentence) ? `No longer insured: ${sentence}` : sentence);
        continue;
      }
      const own: Section | undefined =
        isAnswered && isTicked(item) ? "coverageDetails" : isOver ? undefined : section;
      const likely: Section | "look" | undefined =
        isCrossed(item) ||
        (hasTicks && /^[xX] /.test(item)) ||
        (own === "exclusions" && notTaken.test(heading)) ||
        // "Global cover: No" in a table of benefits
        (section === "coverageDetails" && /^[^:?]+: no\.?$/i.test(item))
          ? "exclusions"
          : // What a rider pays is no sum insured for all else.
            !own &&
              /\brider\b/i.test(heading) &&
              /^(?:basic )?(?:sum|amount|benefit)\b.*\d{3}/i.test(sentence)
            ? "coverageDetails"
            : chances &&
              listOf(
                paperInEnglish(sentence).replace(/^first (?=heart attack)/i, ""),
                chances,
                own,
                own === "exclusions" && isPlainRefusal(heading),
              );
      // Below "What is covered", what refuses nothing is not excluded; two such are below a heading that was not understood.
      const isDoubtful =
        section === "coverageDetails" &&
        !!heading &&
        likely === "exclusions" &&
        !isCrossed(item) &&
        ![refused, denied].some((words) => words.test(sentence));
      isOver ||= isDoubtful && wasDoubtful;
      wasDoubtful = isDoubtful;
      // "Cataract: 20,000" below "Sub-limits"
      const isCapped =
        (likely === "coverageDetails" || (!likely && BENEFIT.test(sentence))) &&
        section === "limits" &&
        /^(?!.*\bno\b).*\b(?:sub[- ]?limit|limits)\b/i.test(heading) &&
        hasSum.test(paperInEnglish(sentence));
      const isSure = !isTorn || (likely !== "coverageDetails" && likely !== "exclusions");
      const to =
        !isSure || isDoubtful || (likely && isLifted(heading))
          ? "look"
          : isAnswer
            ? answered(sentence, likely, section)
            : isCapped
              ? "limits"
              : likely;
      // "Maternity is not covered. The policy ends in May." stand in one line, and only the first refuses.
      const saysSo = to === "exclusions" ? refused : to === "waitingPeriods" ? ofTime : undefined;
      const isOther =
        saysSo &&
        !section &&
        !saysSo.test(sentence) &&
        !(to === "waitingPeriods" && (isName(sentence.replace(/\.$/, "")) || BENEFIT.test(sentence))) &&
        items.some((one) => one.chances === chances && one.text !== item && saysSo.test(one.text));
      if (isOther) {
        said.add(sentence);
        continue;
      }
      // A row whose mark was not read tells nothing, and one below "Optional covers" was perhaps not bought.
      const isOpen = /:$|^(?:the )?following\b.*\b(?:list|exclusions?|benefits|covers?)\W*$/i.test(sentence);
      const isLost = isOpen || (!section && isUnsure(heading));
      // "Hospital care. Not for teeth. Pay before the last date." stand in one line, too, and only names behind a "not" share it.
      const denial = items.findIndex((one) => one.chances === chances && denied.test(one.text));
      const [, before] = /^(.*?[a-z]{3})\. (?:not for|no) (?!any\b|cover\b)/i.exec(sentence) ?? [];
      const isMixed = !!before && !denied.test(before) && !RARELY_COVERED.test(before);
      const isApart =
        denial >= 0 &&
        !refuses.test(sentence) &&
        !RARELY_COVERED.test(sentence) &&
        (denial > at || !isName(sentence.replace(/[\d.:]/g, "")));
      // "We pay only after an accident" refuses nothing.
      const isHalf =
        !section &&
        (isMixed || isApart || (isUnsure(heading) && !refuses.test(heading))) &&
        ![refused, denied].some((words) => words.test(sentence));
      if (
        !to ||
        to === "look" ||
        (to === "coverageDetails" && isLost) ||
        (to === "exclusions" && (isOpen || isHalf))
      ) {
        const name = sentence.replace(/[:;]$/, "");
        const told =
          heading === item ? name : inContext(name, heading, isBeside || twice.has(nameOf(name) ?? ""));
        said.add(
          (to === "look" || (to === "exclusions" && isHalf)) && !(told.endsWith(")") && refused.test(told))
            ? `${told} (please look at your policy)`
            : inPart(told, outer || heading),
        );
        continue;
      }
      const entries = (to === "waitingPeriods" ? waitsIn(sentence) : [sentence]).map((one) =>
        inPart(entryOf(one, to, section, heading), outer || heading),
      );
      for (const entry of entries) said.add(entry);
      // "Cataract in the first two years" below "Exclusions" is one, and waits.
      const isBoth =
        to === "waitingPeriods" &&
        section === "exclusions" &&
        !/\bwaiting/i.test(heading + sentence) &&
        !ofWait.test(sentence) &&
        !says.test(sentence) &&
        !later.test(paperInEnglish(sentence));
      for (const name of isBoth ? ([to, section] as const) : [to]) {
        const list = found[name] ?? [];
        found[name] = list;
        for (const entry of entries) if (list.length < 20 && !list.includes(entry)) list.push(entry);
      }
    }
  }
  return { ...found, said: withRemoved([...said]) };
}
