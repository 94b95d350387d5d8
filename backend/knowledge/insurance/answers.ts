import { AROUND, amountsIn } from "./facts";
import { isName } from "./lists";
import type { PolicyReading } from "./policy";
import { type Asked, askedIn, inEnglish, likeness, linesWith } from "./question";
import { daysLeft } from "./recommend";

const quoted = (sentences: readonly string[] = [], lead = "Your policy says:") =>
  sentences.length > 0 ? [lead, ...new Set(sentences)].join("\n• ") : undefined;

/** All sentences of the policy, whether they give or refuse. */
function saidBy({ said = [], ...policy }: PolicyReading): string[] {
  const { coverageDetails = [], limits = [], waitingPeriods = [], exclusions = [], claimSteps = [] } = policy;
  const listed = [coverageDetails, limits, waitingPeriods, exclusions, claimSteps].flat();
  const told = said.join("\n");
  return [...said, ...listed.filter((sentence) => !told.includes(sentence))];
}

/** What a question wants to hear, and how that looks on paper. */
const KINDS: readonly (readonly [asked: RegExp, said: RegExp])[] = [
  [
    /\b(?:when|how (?:many (?:days|months|years)|long|soon|early)|days|hours|deadline|until|from (?:the first|which)|first day|time limit)\b/i,
    /\b(?:days?|hours?|hrs|weeks?|months?|years?|immediately|right away|\d\d? \w{3,9}|\d{4})\b/i,
  ],
  [
    /\bhow much|\blimit|\bmaximum|\bamount|\bmoney|\bwhat do (?:i|we) get/i,
    /₹|\b(?:rs|inr)\b|\d{3}|%|\b(?:lakhs?|actuals?|no (?:cap|limit)|per ?cent)\b/i,
  ],
];

/** A row's name, all of whose words were asked for: "Member ID" */
function isNamed(line: string, question: string) {
  const [, name = ""] = /^([^:]{2,40}): /.exec(line) ?? [];
  const words =
    name
      .toLowerCase()
      .replace(/\bno\b\.?$/, "number")
      .match(/[a-z]{2,}/g) ?? [];
  return words.length > 0 && words.every((word) => question.includes(word.replace(/s$/, "")));
}

const kindsOf = (question: string) =>
  KINDS.flatMap(([wanted, said]) => (wanted.test(question) ? [said] : []));

/**
 * The policy's own lines that answer a question best: those with what it names, and of them those of its topic. With
 * `isWide`, lines that are only like it are enough.
 */
function linesFor(policy: PolicyReading, question: string, asked: Asked, topic?: Topic, isWide = false) {
  const all = saidBy(policy);
  const told = all.map(inEnglish);
  const alike = likeness(question, told);
  const { treatments, details, persons } = asked;
  const words = asked.words
    .map((word) => linesWith(word, told))
    .filter(({ length }) => length <= Math.max(3, all.length / 4));
  const lower = question.toLowerCase();
  const kinds = kindsOf(question);
  const sums = amountsIn(question).filter((sum) => sum >= 1000);
  const rated = all.map((line, at) => {
    const text = told[at]!;
    const count = (tests: readonly RegExp[]) => tests.filter((test) => test.test(text)).length;
    const named = count(treatments);
    const own =
      named * 4 +
      (count(details) + words.filter((lines) => lines.includes(text)).length) * 3 +
      count(persons) * (named ? 0.5 : 2) +
      (!treatments.length && isNamed(text, lower) ? 3 : 0) +
      (sums.length && amountsIn(text).some((sum) => sums.includes(sum)) ? 2 : 0);
    const ofTopic = topic && (isTold(topic, policy, line) || topic.said?.test(text)) ? 3 : 0;
    const isMeant = treatments.length ? named : own || ofTopic || (isWide && alike[at]! >= 1.5);
    const isBare = isName(line) && !policy.coverageDetails?.includes(line);
    return { line, rate: isMeant ? own + ofTopic + count(kinds) + alike[at]! - (isBare ? 2 : 0) : 0 };
  });
  const best = Math.max(...rated.map(({ rate }) => rate));
  return rated
    .filter(({ rate }) => rate > 1 && rate >= best * 0.7)
    .sort((a, b) => b.rate - a.rate)
    .slice(0, 5)
    .map(({ line }) => line);
}

interface Topic {
  words: RegExp;
  /** It is only meant where the question names no treatment. */
  isGeneral?: true;
  /** What was read for it; nothing when it was not found. */
  fact?: (policy: PolicyReading, now: number) => string | false | undefined;
  /** The lines of a policy that tell it. Without these, only what the question names is looked for. */
  said?: RegExp;
  /** The list that tells it. */
  list?: (policy: PolicyReading) => readonly string[] | undefined;
  /** It holds for every treatment, so it is told where the lines on one do not speak of it. */
  isForAll?: true;
  /** The fact is only a part of the answer. */
  isPart?: true;
  /** It depends on what the question names. */
  isOpen?: true;
  /** True in India whatever the policy says. */
  help?: string;
  /** What is usual, where the policy's own rule was not found. */
  usual?: string;
}

const isTold = ({ said, list }: Topic, policy: PolicyReading, line: string) =>
  said?.test(line) || list?.(policy)?.includes(line);

const joined = (...parts: readonly (string | false | undefined)[]) =>
  parts.filter(Boolean).join("\n") || undefined;

const called = ({ helpline }: PolicyReading) => helpline && `Your paper gives this number: ${helpline}.`;

const wholeSum = ({ sumInsured, deductible }: PolicyReading) =>
  joined(
    sumInsured &&
      (sumInsured.includes(" and ")
        ? `Your paper names several sums, each for one person: ${sumInsured}.`
        : `In all, your policy pays up to ${sumInsured} in a policy year.`),
    deductible && `You pay the first ${deductible} yourself. The policy pays only above that.`,
  );

const share =
  /co-?\s?pay|\bdeductible|\b(?:your|own) share\b|\bbear\b|\bborne\b|\byou (?:must )?pay\b|\bexcess\b|paid by (?:you|the insured)|\bmust i pay|\d ?(?:%|per ?cent) (?:of|on) (?:each|every|all|the|any|admissible|your)\b.*\b(?:claim|bill)|(?:₹|rs\.?|inr) ?[\d,]+ (?:of|from) (?:each|every|any) (?:claim|bill)|over and above/i;

const waits =
  /\bwait|\b(?:after|first|within|for) (?:the )?(?:first )?\(?(?:\d+|one|two|three|four|nine|twelve|twenty[- ]four|thirty)\b.{0,12}\b(?:days?|months?|years?)\b|from (?:day|the first day)|right away|day (?:1|one)\b|\bafter \d/i;

/** Who is insured */
const people =
  /\b(?:members?|head of family|insured (?:persons?|names?)|(?<!sum )insured(?=:)|^(?:covered|family) members?|who is covered|covers you|covered(?=:)|self|spouse|life (?:insured|assured)|^(?:card ?holder|name)(?=:)|policy ?holder|proposer|issued to|(?:relation(?:ship)?|,) (?:son|daughter|father|mother|child))\b/i;

/** The first topic whose words fit the question is answered, so a narrow one stands before a wide one. */
const TOPICS: readonly Topic[] = [
  {
    words: /\bbonus|\bncb\b|claim[- ]free|\bno[- ]claims?\b/i,
    said: /\bbonus|\bncb\b|claim[- ]free|\bno[- ]claims?\b/i,
    help: "Mostly, each year without a claim adds to your cover, and a claim can lower it again.",
  },
  {
    words: /(?<!\b(?:with|incl\w*|after) )(?:\btax|gst\b)|80 ?d\b/i,
    said: /\btax|80 ?d\b|gst\b/i,
    help: "Premiums that are not paid in cash can lower your income tax, if you chose the old tax system. Ask your insurer for the certificate.",
  },
  {
    words: /reject|refus|den(y|ied)|complain|ombudsman|not paid|delay|unfair|grievance/i,
    said: /grievance|ombudsman|complain|redress/i,
    help: "Ask your insurer for the reason in writing. Then write to its grievance officer. If you get no fair answer within 30 days, go to the Insurance Ombudsman within one year. It costs nothing, and you need no lawyer.\n\nAre you waiting in the hospital? For a cashless stay, the insurer must answer within 1 hour, and within 3 hours when you want to go home.\n\nThe insurance authority IRDAI helps on 155255 and on its Bima Bharosa website.",
  },
  {
    words:
      /\bport\b|\bporting|portab|(change|switch|other|new) (my )?(insurer|insurance company)|cancel|\breturn (?:the|this|my)|refund/i,
    said: /portab|\bport\b|migrat|free[- ]?look|cancel|refund/i,
    help: "You can change to another insurer when you renew. Ask the new one at least 45 days before the last day. Waiting periods that you have served move with you. Keep the old policy until the new insurer has said yes.\n\nYou can return a new policy within 30 days after you received it.",
  },
  {
    words:
      /^(?!.*\b(?:when|last (?:date|day)|due)\b).*(?:premium|\bprice\b|instal+ment|(?:pay|cost|price)\b.*\b(?:a|per|every|each|this|last|next) year|(?:policy|insurance) cost|how much\b.*\brenew|renew.*\bhow much|\bpa(?:y|id)\b.*\b(?:for (?:this|the|my|our) (?:policy|insurance|cover)|to renew)|\b(?:did (?:i|we) pay|(?:i|we) (?:have )?paid)\b|^how much (?:is it )?(?:per|a|each|every) year|yearly|annual|\b(?:did|does) (?:it|this|the policy) cost|renew\w* (?:amount|cost))/i,
    fact: ({ premium }) => premium && `Your paper shows a premium of ${premium}.`,
    said: /premium|you (?:have )?paid|instal+ment|\bpay\b.*\b(?:year|month)/i,
  },
  {
    words: /(?:policy|certificate) ?(?:no\b|number|id\b)|\bnumber\b.*\b(?:of|for) (?:my|the|our) policy/i,
    fact: ({ policyNumber }) => policyNumber && `Your policy number is ${policyNumber}.`,
  },
  {
    isGeneral: true,
    words:
      /\b(?:when|from when|since when|what date|which (?:date|day))\b.*\b(?:start|beg[aiu]n|begin|commence|active from)|\bstart(?:ing)? date|since when/i,
    said: /\b(?:start|commence|inception|effect|period|valid|from)\b.*\d{4}/i,
  },
  {
    isGeneral: true,
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|documents?|papers?|bills?)\b).*(?:\bvalid|expir|renew|lapse|(?:until|till|up ?to|since|from) (?:when|what date|which (?:date|day))|(?:end|last|due|final|closing) (?:date|day)|\b(?:left|remain\w*)\b.*\b(?:policy|insurance|cover)|still (?:active|insured|covered|running)|(?:when|what (?:date|day)|which (?:date|day|month)|how long)\b.*\b(?:end(?:s|ing)?|over|runs?|running|stops?|finish\w*|due|last|insured|active|good|in force)\b|\b(?:policy|insurance|cover)\b.*\b(?:ends?|over|run(?:s|ning)? out)\b|\b(?:until|till)\W*$|how (?:long|many years)\b.*\b(?:insurance|policy)\b|\bpay late)/i,
    fact: (policy, now) => {
      const { validTo } = policy;
      return (
        validTo &&
        (daysLeft(policy, now) < 0
          ? `The last day on your paper was ${validTo}: it no longer covers you. Ask your insurer today whether you can still renew it.`
          : `The last day on your paper is ${validTo}. Renew before that day.`)
      );
    },
    said: /\b(?:expir|valid|until|till|midnight|renewal|due|term|tenure)\b.*\d/i,
    help: "If you pay late, an illness that begins in between is mostly not covered.",
  },
  {
    words:
      /^(?!.*\b(?:submit|send|inform|intimat\w*|tell|notify|call|claim|by when|wait\w*|how long before|when)\b).*\b(?:before|prior to|pre|after|post|following|once)\b.{0,40}\b(?:hospital\w*|admission|admitted|discharged?|stay|home|operation|surgery)\b|\bdischarge after\b/i,
    said: AROUND,
    help: "Keep the bills and the doctor's advice from these days too.",
    usual:
      "Many policies pay what belongs to the same illness for 30 days before a stay and 60 days after it.",
  },
  {
    words:
      /\b(?:pay|money|deposit|cash|advance)\b.{0,25}\b(?:at|in|to) (?:the )?(?:hospital|counter)\b|\b(?:deposit|advance)\b.*\bhospital/i,
    said: /cashless|free treatment|pay the hospital/i,
    help: "In a network hospital the insurer pays the bill directly, except your own share and what is not covered. Ask the insurance desk there for it. Elsewhere you pay first and claim the money back.",
  },
  {
    words:
      /\b(?:a|any) (?:share|part)\b|\bpays? (?:\w+ )?(?:himself|herself|themselves|first)\b|\b(?:he|she|they|father|mother|wife|husband)\b.{0,20}\b(?:ha(?:ve|s)|need|must)\b.{0,12}\b(?:pay|bear)\b|co-?\s?pay|deduct|\b(?:my|our|his|her|their) (?:own )?(?:share|part|portion|contribution)\b|\b(?:share|part)\b.*\bmine\b|\bcost (?:me|us)\b.*\bhospital|\b(?:pays?|paid|get|cover(?:ed|s)?)\b.*\b(?:everything|(?:full|whole|entire) (?:amount|bill|cost)|all of it|fully)\b|money\b.*\b(?:ready|bring|arrange)|(?:from|out of) (?:my|our) (?:own )?pocket|\b(?:do|must|will|should|would|have|need|shall|can|could) (?:i|we|my \w+)\b.{0,30}\b(?:pay|bear|spend|contribute|shell)\b|\b(?:i|we) (?:have to|must|need to|should|will|'ll|still|would)? ?(?:pay|bear|contribute)\b|(?:pay|bear)\b.{0,25}\b(?:myself|ourselves|own)\b|\bcut from\b|\b(?:is|are|falls?) on (?:me|us)\b|from (?:what|which) amount|^what (?:do(?:es)?|must|will|should) (?:i|we|he|she|(?:my|our) \w+)(?: have to)? pay/i,
    fact: ({ deductible }) =>
      deductible && `You pay the first ${deductible}. The policy pays only above that.`,
    isPart: true,
    said: share,
    isForAll: true,
    help: "Gloves, masks, food for visitors and other small things on the bill are often not paid.",
  },
  {
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|intimat\w*|documents?|papers?|bills?|cashless|reimburs\w*|money)\b).*(?:\bwait|\b(?:when|how soon|from when|how long)\b.*\b(?:can|cover\w*|get|claim|before|after|until|till|done|operat\w*|surgery)\b|after how|\bcan\b.*\bclaim for\b|\bfirst (?:day|week|month|year|\d+ (?:days|weeks|months|years))\b|\b(?:right away|immediately|at once)\b|\bcovered\b.*\b(?:today|now)\b)/i,
    said: waits,
    list: ({ waitingPeriods }) => waitingPeriods,
    isForAll: true,
    help: "Accidents are mostly covered from the first day.",
  },
  {
    words:
      /\bclaim|cashless|reimburs|money back|my money\b|\bget (?:it|that|this|them)\b.*\bback\b|\b(?:have|got|keep) (?:the|all|my) bills\b|pre-?auth|\b(?:submit|send|hand in)\b|\b(?:inform|intimat|notify|tell)\b.*\b(?:insur|company|them|tpa|hospital|you)|\b(?:when|how (?:soon|early|long))\b.*\b(?:ring|call|phone|inform|tell)\b|\b(?:documents?|papers)\b|\bbills?\b.*\b(?:when|days|date)\b|(?:what|how)\b.*\b(?:do|use)\b.*\b(?:admitted|hospital|card|emergency)\b|admi(?:t|ss)/i,
    fact: called,
    isPart: true,
    said: /\bclaims?\b|cashless|reimburs|intimat|pre-?auth/i,
    list: ({ claimSteps }) => claimSteps,
    help: "Keep every bill, report and the discharge paper.",
    usual:
      "Planned stay: tell your insurer at least 3 days before. Emergency: go to the hospital first, and tell your insurer within 24 hours. Ask by which day the bills must be sent.",
  },
  {
    isGeneral: true,
    words:
      /exclu|\b(?:left|leaves?) out\b|(?:not|n['’]?t) (?:be )?(?:cover|pa(?:y|id)|includ)|what.{0,12}(?:isn.?t|is not)/i,
    list: ({ exclusions }) => exclusions,
    help: "The full list stands in the policy wording. Ask your insurer for it.",
  },
  {
    words: /\broom|\bicu\b|\bward\b|\bbed\b/i,
    help: "If you take a costlier room than allowed, the insurer may also pay less of the other bills.",
  },
  {
    isGeneral: true,
    words:
      /helpline|phone|contact|toll|\bcall\b|customer care|\breach\b|\bnumber\b|emergency|\bwhom? (?:can|do|should) (?:i|we) (?:ask|call|talk)/i,
    fact: called,
    said: /helpline|\bcall\b|toll|phone|customer care|emergency|\bdial\b|\bwrite to\b/i,
  },
  {
    isGeneral: true,
    words: /\b(?:which|who|what)\b.*\b(?:insurer|compan(?:y|ies)|insurance from|has insured)\b/i,
    fact: ({ provider }) => provider && `Your insurer is ${provider}.`,
  },
  {
    isGeneral: true,
    words: /\b(?:which|what)\b.*\b(?:plan|type|kind|product|called|name)\b/i,
    isPart: true,
    fact: ({ policyType }) => policyType && `Your policy is of this type: ${policyType}.`,
    said: /\b(?:plan|product|policy name|policy type)\b/i,
  },
  {
    isGeneral: true,
    isOpen: true,
    words:
      /\bwho(?:se|m)?\b|\bmembers?\b|\b(?:my|our) (?:(?:wife|husband|son|daughter|father|mother|parents|brother|sister|family|child(?:ren)?|and|my|our|also|too|covered|insured|included|in|on|under|to|part|of|this|the|policy|insurance) ?)+\W*$/i,
    list: (policy) =>
      saidBy(policy)
        .filter((line) => people.test(line))
        .slice(0, 8),
    help: "Only the people named in the policy schedule are covered. Look for the table of insured persons; a nominee is not insured. To add someone, ask your insurer. A new wife, husband or baby must often be added within a few weeks.",
  },
  {
    isOpen: true,
    words:
      /limit|sum insured|what do (?:i|we) get|how (?:much|big|high|large)|^\W*(?:my |our |the |total )*cover\W*$|amount of cover|maximum|coverage amount|total cover|what is (?:my|the|our) (?:total )?cover\b/i,
    fact: wholeSum,
    help: "Single treatments can have lower limits. Ask before a planned stay.",
  },
  {
    isGeneral: true,
    words: /\bhospitals?\b|network|where can i/i,
    said: /network|empanel|cashless/i,
    help: "Your insurer's website or helpline names the network hospitals near you. In another hospital you mostly pay first and claim the money back. Ask before a planned stay.",
  },
  {
    isOpen: true,
    words: /cover|includ|benefit|insured|\bgets?\b|\bpaid\b|surger|operation|\bpays?\b|allowed/i,
    fact: ({ deductible }) =>
      deductible && `You pay the first ${deductible}. The policy pays only above that.`,
    list: ({ coverageDetails }) => coverageDetails,
    help: "If your treatment is not named here, ask your insurer before you begin.",
  },
];

const insurerOf = ({ helpline }: PolicyReading) =>
  helpline ? `your insurer on ${helpline}` : "your insurer";

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(written: string, policy: PolicyReading, now = Date.now()): string {
  const question = inEnglish(written);
  const asked = askedIn(question);
  const isOfTreatment = asked.treatments.length > 0;
  const topic = TOPICS.find(({ words, isGeneral }) => words.test(question) && !(isGeneral && isOfTreatment));
  const isPrecise = isOfTreatment || asked.details.length + asked.words.length > 0;

  const kinds = kindsOf(question);
  const own = linesFor(policy, question, asked, topic?.isOpen && isPrecise ? undefined : topic);
  const isUnknown = isOfTreatment || (topic?.isOpen && asked.words.length > 0);
  const near = own.length || isUnknown ? own : linesFor(policy, question, asked, undefined, true);
  // "How much am I insured for?" is not answered by "Insured: Asha Rao".
  const isSum = topic?.fact === wholeSum && !isPrecise;
  const found = isSum ? near.filter((line) => kinds.every((kind) => kind.test(line))) : near;
  const isTelling = found.some((line) => kinds.every((kind) => kind.test(line)));
  const isOther = /\b(?:previous|last year|old)\b/i.test(question);
  const isLabel =
    topic?.fact === called && !!found[0] && isNamed(inEnglish(found[0]), question.toLowerCase());
  const fact =
    !isOther && !isLabel && !(topic?.isOpen && isPrecise && isTelling) && topic?.fact?.(policy, now);
  const isWhole = fact && !topic?.isPart && !isPrecise && !asked.persons.length;
  const isPersonal = found.some((line) => asked.persons.some((person) => person.test(line)));
  const listed = isPrecise || isPersonal ? undefined : topic?.list?.(policy);
  const isSilent = topic?.isForAll && isOfTreatment && !found.some((line) => isTold(topic, policy, line));
  const nothing = { treatments: [], details: [], persons: asked.persons, words: [] };
  const lines = isWhole ? [] : [...found, ...(isSilent ? linesFor(policy, question, nothing, topic) : [])];
  const said = quoted(listed?.length ? listed : lines);

  const notFound = () => {
    const { provider: _, policyNumber: __, ...pages } = policy;
    const { coverageDetails, waitingPeriods } = policy;
    if (!Object.keys(pages).length)
      return `I have not seen your policy yet. Upload its pages above, and I look there. Or ask ${insurerOf(policy)}.`;
    if (!topic && !isPrecise)
      return `I am not sure what you mean. Please look at your policy, or ask ${insurerOf(policy)}.`;
    if (!isPrecise || !(coverageDetails || waitingPeriods))
      return `I did not find this in the pages that you uploaded. Please look at your policy, or ask ${insurerOf(policy)}.`;
    return joined(
      `I did not find this by name. Please ask ${insurerOf(policy)}.`,
      quoted(coverageDetails, "What your policy names as covered:"),
      quoted(waitingPeriods, "\nAnd when:"),
    );
  };
  const isMissed = isOfTreatment ? !found.length : !said && !fact;
  const { help, usual } = topic ?? {
    help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
  };
  return [isMissed && notFound(), joined(fact, said), isMissed && usual, help].filter(Boolean).join("\n\n");
}
