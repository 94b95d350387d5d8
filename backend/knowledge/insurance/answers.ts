import { isGeneral } from "./headings";
import type { PolicyReading } from "./policy";

const quoted = (sentences: readonly string[] = [], lead = "Your policy says:") =>
  sentences.length > 0 ? [lead, ...sentences].join("\n• ") : undefined;

/** The policy's own sentences with one of these words, whether they give or refuse. */
function saidAbout(policy: PolicyReading, ...words: readonly RegExp[]): string[] {
  const { coverageDetails = [], limits = [], waitingPeriods = [], exclusions = [] } = policy;
  const all = [...coverageDetails, ...limits, ...waitingPeriods, ...exclusions];
  return all.filter((sentence) => words.some((word) => word.test(sentence)));
}

/** What people ask for in other words than policies use: all words of a row are one thing. */
const THINGS: readonly RegExp[] = [
  /matern|pregnan|\bexpecting\b|deliver(?:y|ies)\b|child ?birth|c-?section|caesar|new ?-?born|\bbaby\b/i,
  /\b(?:knee|hip|joint)s?\b/i,
  /cataract|\beyes?\b/i,
  /\bheart|cardiac|bypass|angioplast|\bstents?\b/i,
  /hernia|hydrocele/i,
  /\bpiles\b|ha?emorrhoid|fissure|fistula/i,
  /\bstones?\b|gall ?(?:bladder|stone)|calcul/i,
  /uterus|hysterectom|fibroid/i,
  /tonsil|adenoid|sinus|\bent\b/i,
  /cancer|chemo|tumou?r|oncolog/i,
  /dialysis|\bkidney failure|renal/i,
  /dental|\bteeth|\btooth|root canal|dentist/i,
  /spectacle|(?<!sun)glasses|contact lens/i,
  /infertil|\bivf\b|sterility/i,
  /obesity|bariatric|weight/i,
  /cosmetic|plastic surg|aesthetic/i,
  /ayush|ayurved|homoeo|homeo|unani|siddha|naturopath/i,
  /mental|psychiatr|depress|anxiety/i,
  /\bopd\b|out-?patient|doctor'?s? visits?|consultation/i,
  /ambulance/i,
  /vaccin|immuni[sz]/i,
  /check-? ?ups?\b/i,
  /day-? ?care/i,
  /organ|donor|transplant/i,
  /domicil|home (?:care|treatment|nurs|hospital)|at home/i,
  /accident/i,
  /\bsports?\b|racing|adventure|trekking|climbing/i,
  /alcohol|drunk/i,
  /\bicu\b|intensive care/i,
];

/** Illnesses that somebody mostly had before the policy began. */
const LASTING =
  /diabet|\bsugar\b|blood pressure|hypertens|\bbp\b|thyroid|asthma|pre-?existing|\bped\b|\b(?:existing|old|earlier|previous) (?:illness|disease|condition|ailment)/i;

const asking =
  /^(?:normal|sum|how|who|why|him|her|his|she|was|has|had|did|get|got|see|too|yet|now|say|let|use|put|men|man|mom|mum|dad|son|old|day|two|one|way|sir|ask|when|have|having|much|many|they|mine|come|comes|goes|need|needs|needed|done|want|going|surgery|operations?|operated|surgical|replacement|amount|maximum|does|would|could|should|hers?|sick|ill|wife|husband|sons?|daughters?|father|mother|parents?|brother|sister|child(?:ren)?|grand\w+|relatives?|uncle|aunt|papa|mummy|about|long|wait|waiting|period|soon|really|please|tell|know|money|rupees|before|until|till|year|years|month|months|days?|hospital|treated|treatment|allowed|possible|fully|completely|also|still|already|company|there|anything|whole|right|away|immediately|expir\w*|renew\w*|valid\w*|upto|date|dates|last|number|phone)$/;

/** What the question names, such as a treatment. */
function askedIn(question: string): RegExp[] {
  const known = THINGS.filter((thing) => thing.test(question));
  const words = (question.toLowerCase().match(/[a-z]{3,}/g) ?? []).filter(
    (word) =>
      !isGeneral(word) &&
      !asking.test(word) &&
      !LASTING.test(word) &&
      !known.some((thing) => thing.test(word)),
  );
  return [
    ...known,
    ...words.map(
      (word) => new RegExp(`\\b${word.replace(/(?<=...)e?s$/, "")}${word.length < 5 ? "\\b" : ""}`, "i"),
    ),
  ];
}

/** Whether a question is about one treatment or illness, and not about the policy. */
const isAboutOne = (question: string) =>
  [...THINGS, LASTING, /surger|operat(?:ion|ed)|treatment for|replacement/i].some((thing) =>
    thing.test(question),
  );

const aroundStay =
  /\b(?:pre|post|before|after|prior to|following)\b.{0,40}\b(?:hospital\w*|admission|discharge|stay)\b/i;

/** Quotes what the policy says about the treatment that the question names. */
const quoteAsked = (policy: PolicyReading, question: string) =>
  quoted(saidAbout(policy, ...askedIn(question)));

interface Topic {
  id: string;
  words: RegExp;
  /** It is only meant where the question names no treatment. */
  isGeneral?: true;
  /** What the policy says about it; nothing when it was not found there. */
  answer?: (policy: PolicyReading, question: string, now: number) => string | undefined;
  /** True in India whatever the policy says. */
  help?: string;
  /** What is usual, where the policy's own rule was not found. */
  usual?: string;
}

const joined = (...parts: readonly (string | false | undefined)[]) =>
  parts.filter(Boolean).join("\n") || undefined;

const called = ({ helpline }: PolicyReading) => helpline && `Your paper gives this number: ${helpline}.`;

/** How to claim, as far as it was asked. */
function howToClaim(policy: PolicyReading, question: string) {
  const { claimSteps = [] } = policy;
  const parts: readonly (readonly [asked: RegExp, said: RegExp])[] = [
    [/cashless|admi(?:t|ss)|planned/i, /cashless|network|planned|admission|card|pre-?auth/i],
    [
      /reimburs|money back|\bbills?\b|documents?|papers?\b|submit|send/i,
      /reimburs|bills?\b|documents?|submit|send/i,
    ],
    [
      /how (?:many|long|soon)|\bdays?\b|hours|deadline|time limit|by when|within/i,
      /\b(?:days?|hours?|hrs)\b/i,
    ],
  ];
  const wanted = parts.filter(([asked]) => asked.test(question));
  const fitting = claimSteps.filter((step) => wanted.every(([, said]) => said.test(step)));
  return joined(quoted(fitting.length ? fitting : claimSteps), called(policy));
}

/** The first topic whose words fit the question is answered, so a narrow one stands before a wide one. */
const TOPICS: readonly Topic[] = [
  {
    id: "bonus",
    words: /\bbonus|\bncb\b|claim[- ]free|\bno[- ]claims?\b/i,
    answer: (policy) => quoted(saidAbout(policy, /\bbonus|\bncb\b|claim[- ]free/i)),
    help: "Mostly, each year without a claim adds to your cover, and a claim can lower it again.",
  },
  {
    id: "tax",
    words: /\btax|80 ?d\b/i,
    help: "Premiums that are not paid in cash can lower your income tax, if you chose the old tax system. Ask your insurer for the certificate.",
  },
  {
    id: "refused",
    words: /reject|refus|den(y|ied)|complain|ombudsman|not paid|delay|unfair/i,
    help: "Ask your insurer for the reason in writing. Then write to its grievance officer. If you get no fair answer within 30 days, go to the Insurance Ombudsman within one year. It costs nothing, and you need no lawyer.\n\nAre you waiting in the hospital? For a cashless stay, the insurer must answer within 1 hour, and within 3 hours when you want to go home.\n\nThe insurance authority IRDAI helps on 155255 and on its Bima Bharosa website.",
  },
  {
    id: "change",
    words: /\bport|(change|switch|other|new) (my )?(insurer|insurance company)|cancel|return|refund/i,
    help: "You can change to another insurer when you renew. Ask the new one at least 45 days before the last day. Waiting periods that you have served move with you. Keep the old policy until the new insurer has said yes.\n\nYou can return a new policy within 30 days after you received it.",
  },
  {
    id: "premium",
    words:
      /premium|\bprice\b|instal+ment|(?:pay|cost|price)\b.*\b(?:a|per|every|each) year|(?:policy|insurance) cost|\bpa(?:y|id)\b.*\bfor (?:this|the|my|our) (?:policy|insurance|cover)/i,
    answer: ({ premium }) => premium && `Your paper shows a premium of ${premium}.`,
  },
  {
    id: "number",
    words: /(?:policy|certificate) ?(?:no\b|number|id\b)|\bnumber\b.*\b(?:of|for) (?:my|the|our) policy/i,
    answer: ({ policyNumber }) => policyNumber && `Your policy number is ${policyNumber}.`,
  },
  {
    id: "validity",
    isGeneral: true,
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|documents?|papers?|bills?)\b).*(?:\bvalid|expir|renew|lapse|(?:until|till|up ?to|since|from) (?:when|what|which)|(?:end|last|due|final|closing) (?:date|day)|\b(?:left|remain\w*)\b.*\b(?:policy|insurance|cover)|still (?:active|insured|covered|running)|(?:when|what (?:date|day)|which (?:date|day|month)|how long)\b.*\b(?:end(?:s|ing)?|over|runs?|running|stops?|finish\w*|due|last|insured|active|good|in force|covered)\b|\b(?:policy|insurance|cover)\b.*\b(?:ends?|over|run(?:s|ning)? out)\b|\b(?:until|till)\W*$|how long\b.*\b(?:insurance|policy)\b|\bkab (?:tak|khatam)\b|khatam)/i,
    answer: ({ validTo }, _, now) =>
      validTo &&
      (Date.parse(validTo) + 864e5 < now
        ? `The last day on your paper was ${validTo}: it no longer covers you. Ask your insurer today whether you can still renew it.`
        : `The last day on your paper is ${validTo}. Renew before that day.`),
    help: "If you pay late, an illness that begins in between is mostly not covered.",
  },
  {
    id: "around",
    words:
      /^(?!.*\b(?:submit|send|inform|intimat\w*|tell|notify|call|claim|by when|wait\w*|how long before|when)\b).*\b(?:before|prior to|pre|after|post|following|once)\b.{0,40}\b(?:hospital\w*|admission|admitted|discharged?|stay|home|operation|surgery)\b/i,
    answer: (policy, question) => {
      const days = saidAbout(policy, aroundStay).filter((sentence) => /\d+ ?days/i.test(sentence));
      const asked = /\b(?:after|post|following|once)\b/i.test(question)
        ? /after|post|following/i
        : /before|pre|prior/i;
      const own = days.filter((sentence) => asked.test(sentence));
      return quoted(own.length ? own : days);
    },
    help: "Keep the bills and the doctor's advice from these days too.",
    usual:
      "Many policies pay what belongs to the same illness for 30 days before a stay and 60 days after it.",
  },
  {
    id: "cashless",
    words:
      /\b(?:pay|money|deposit|cash|advance)\b.{0,25}\b(?:at|in|to) (?:the )?(?:hospital|counter)\b|\b(?:deposit|advance)\b.*\bhospital/i,
    answer: (policy) =>
      quoted([
        ...saidAbout(policy, /cashless/i),
        ...(policy.claimSteps ?? []).filter((step) => /cashless/i.test(step)),
      ]),
    help: "In a network hospital the insurer pays the bill directly, except your own share and what is not covered. Ask the insurance desk there for it. Elsewhere you pay first and claim the money back.",
  },
  {
    id: "share",
    words:
      /\b(?:a|any) (?:share|part)\b|\bpays? (?:\w+ )?(?:himself|herself|themselves|first)\b|\b(?:he|she|they|father|mother|wife|husband)\b.{0,20}\b(?:ha(?:ve|s)|need|must)\b.{0,12}\b(?:pay|bear)\b|co-?\s?pay|deduct|\b(?:my|our|his|her|their) (?:own )?(?:share|part|portion|contribution)\b|\bcost (?:me|us)\b.*\bhospital|\b(?:pays?|paid|get|cover(?:ed|s)?)\b.*\b(?:everything|(?:full|whole|entire) (?:amount|bill|cost)|all of it|fully)\b|money\b.*\b(?:ready|bring|arrange)|(?:from|out of) (?:my|our) (?:own )?pocket|\b(?:do|must|will|should|would|have|need|shall|can|could) (?:i|we)\b.{0,30}\b(?:pay|bear|spend|contribute|shell)\b|\b(?:i|we) (?:have to|must|need to|should|will|'ll|still|would)? ?(?:pay|bear|contribute)\b|(?:pay|bear)\b.{0,25}\b(?:myself|ourselves|own)\b|\bcut from\b|\b(?:is|are|falls?) on (?:me|us)\b/i,
    answer: (policy, question) => {
      const share =
        /co-?\s?pay|\bdeductible|\bshare\b|\bbear\b|you pay|\bexcess\b|paid by (?:you|the insured)|\d ?% (?:of|on) (?:each|every|all|the|any|admissible|your)\b.*\b(?:claim|bill)/i;
      const wanted = /\broom|\bicu\b|ward/i.test(question) ? [share, /\broom\b|\bicu\b/i] : [share];
      const asked = askedIn(question);
      return joined(
        policy.deductible && `You pay the first ${policy.deductible}. The policy pays only above that.`,
        quoted([
          ...new Set([...saidAbout(policy, ...wanted), ...(asked.length ? saidAbout(policy, ...asked) : [])]),
        ]),
      );
    },
    help: "Gloves, masks, food for visitors and other small things on the bill are often not paid.",
  },
  {
    id: "waiting",
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|intimat\w*|documents?|papers?|bills?|cashless|reimburs\w*)\b).*(?:\bwait|\b(?:when|how soon|from when|how long)\b.*\b(?:can|cover\w*|get|claim|before|after|until|till)\b|after how|\bcan\b.*\bclaim for\b)/i,
    answer: (policy, question) => {
      const { waitingPeriods = [] } = policy;
      const asked = askedIn(question);
      const own = waitingPeriods.filter((wait) => asked.some((word) => word.test(wait)));
      return (
        quoted(own.length ? own : waitingPeriods) ?? (asked.length ? quoteAsked(policy, question) : undefined)
      );
    },
    help: "Accidents are mostly covered from the first day.",
  },
  {
    id: "lasting",
    words: LASTING,
    answer: (policy) => {
      const { waitingPeriods = [] } = policy;
      return quoted(saidAbout(policy, LASTING)) ?? quoted(waitingPeriods);
    },
    help: "Tell your insurer about every illness that you have: hiding one can cost you the claim.",
  },
  {
    id: "claim",
    words:
      /\bclaim|cashless|reimburs|money back|\bget (?:it|that|this|them)\b.*\bback\b|\b(?:have|got|keep) (?:the|all|my) bills\b|pre-?auth|\b(?:submit|send)\b|\b(?:inform|intimat|notify|tell)\b.*\b(?:insur|company|them|tpa|hospital|you)|\b(?:when|how (?:soon|early|long))\b.*\b(?:ring|call|phone)\b|\b(?:documents?|papers)\b|\bbills?\b.*\b(?:when|days|date)\b|(?:what|how)\b.*\b(?:do|use)\b.*\b(?:admitted|hospital|card|emergency)\b|admi(?:t|ss)/i,
    answer: howToClaim,
    help: "Keep every bill, report and the discharge paper.",
    usual:
      "Planned stay: tell your insurer at least 3 days before. Emergency: go to the hospital first, and tell your insurer within 24 hours. Ask by which day the bills must be sent.",
  },
  {
    id: "exclusions",
    isGeneral: true,
    words:
      /exclu|\b(?:left|leaves?) out\b|(?:not|n['’]?t) (?:be )?(?:cover|pa(?:y|id)|includ)|what.{0,12}(?:isn.?t|is not)/i,
    answer: ({ exclusions }) => quoted(exclusions),
    help: "The full list stands in the policy wording. Ask your insurer for it.",
  },
  {
    id: "room",
    words: /\broom|\bicu\b|\bward\b|\bbed\b/i,
    answer: (policy) => quoted(saidAbout(policy, /\broom\b|\bicu\b|intensive care/i)),
    help: "If you take a costlier room than allowed, the insurer may also pay less of the other bills.",
  },
  {
    id: "helpline",
    isGeneral: true,
    words: /helpline|phone|contact|toll|\bcall\b|customer care|\breach\b|\bnumber\b/i,
    answer: called,
  },
  {
    id: "members",
    isGeneral: true,
    words:
      /who (?:is|are|all)|\bmembers?\b|\b(?:my|our) (?:(?:wife|husband|son|daughter|father|mother|parents|brother|sister|family|child(?:ren)?|and|my|our|also|too|covered|insured|included|in|on|under|to|part|of|this|the|policy|insurance) ?)+\W*$/i,
    help: "Only the people named in the policy schedule are covered. Look for the table of insured persons; a nominee is not insured. To add someone, ask your insurer. A new wife, husband or baby must often be added within a few weeks.",
  },
  {
    id: "limit",
    words:
      /limit|sum insured|how (?:much|big|high|large)|amount of cover|maximum|coverage amount|total cover/i,
    answer: (policy, question) =>
      joined(
        quoteAsked(policy, question),
        policy.sumInsured &&
          (policy.sumInsured.includes(" and ")
            ? `Your paper names several sums, each for one person: ${policy.sumInsured}.`
            : `In all, your policy pays up to ${policy.sumInsured} in a policy year.`),
        policy.deductible && `You pay the first ${policy.deductible} yourself.`,
      ),
    help: "Single treatments can have lower limits. Ask before a planned stay.",
  },
  {
    id: "hospitals",
    isGeneral: true,
    words: /\bhospitals?\b|network|where can i/i,
    help: "Your insurer's website or helpline names the network hospitals near you. In another hospital you mostly pay first and claim the money back. Ask before a planned stay.",
  },
  {
    id: "covered",
    words: /cover|includ|benefit|insured|\bgets?\b|\bpaid\b|surger|operation|\bpays?\b|allowed/i,
    answer: (policy, question) => {
      if (!askedIn(question).length) return quoted(policy.coverageDetails);
      const asked = quoteAsked(policy, question);
      if (asked || !policy.coverageDetails) return asked;
      return joined(
        quoted(
          policy.coverageDetails,
          `I did not find this by name. Please ask ${insurerOf(policy)}. What your policy names as covered:`,
        ),
        quoted(policy.waitingPeriods, "\nAnd when:"),
      );
    },
    help: "If your treatment is not named here, ask your insurer before you begin.",
  },
];

const unknownTopic: Topic = {
  id: "unknown",
  words: /./,
  answer: (policy, question) =>
    quoteAsked(policy, question) ??
    (isAboutOne(question)
      ? undefined
      : `I am not sure what you mean. Please look at your policy, or ask ${insurerOf(policy)}.`),
  help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
};

const insurerOf = ({ helpline }: PolicyReading) =>
  helpline ? `your insurer on ${helpline}` : "your insurer";

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(question: string, policy: PolicyReading, now = Date.now()): string {
  const namesOne = isAboutOne(question);
  const { answer, help, usual } =
    TOPICS.find((topic) => topic.words.test(question) && !(topic.isGeneral && namesOne)) ?? unknownTopic;
  const { provider: _, policyNumber: __, ...pages } = policy;
  const notFound = Object.keys(pages).length
    ? `I did not find this in the pages that you uploaded. Please look at your policy, or ask ${insurerOf(policy)}.`
    : `I have not seen your policy yet. Upload its pages above, and I look there. Or ask ${insurerOf(policy)}.`;
  const found = answer?.(policy, question, now);
  return [answer && (found ?? notFound), !found && usual, help].filter(Boolean).join("\n\n");
}
