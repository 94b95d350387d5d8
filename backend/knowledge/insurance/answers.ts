import type { PolicyReading } from "./policy";

const quoted = (sentences: readonly string[] = [], lead = "Your policy says:") =>
  sentences.length > 0 ? [lead, ...sentences].join("\n• ") : undefined;

/** The policy's own sentences with one of these words, whether they give or refuse. */
function quoteAbout(policy: PolicyReading, words: RegExp): string | undefined {
  const { coverageDetails = [], limits = [], waitingPeriods = [], exclusions = [] } = policy;
  return quoted(
    [...coverageDetails, ...limits, ...waitingPeriods, ...exclusions].filter((sentence) =>
      words.test(sentence),
    ),
  );
}

const common =
  /^(what|when|does|have|this|that|with|under|much|many|will|they|your|mine|also|policy|insurance|insured|surgery|operation|treatment|replacement|limit|amount|maximum|total|cover\w*|includ\w*|benefits?)$/;

/** What the question names, such as a treatment. */
const askedIn = (question: string) =>
  (question.toLowerCase().match(/[a-z]{4,}/g) ?? []).filter((word) => !common.test(word));

/** Quotes what the policy says about the treatment that the question names. */
function quoteAsked(policy: PolicyReading, question: string): string | undefined {
  const asked = askedIn(question);
  return asked.length > 0 ? quoteAbout(policy, new RegExp(asked.join("|"), "i")) : undefined;
}

interface Topic {
  id: string;
  words: RegExp;
  /** What the policy says about it; nothing when it was not found there. */
  answer?: (policy: PolicyReading, question: string) => string | undefined;
  /** True in India whatever the policy says. */
  help?: string;
}

/** The first topic whose words fit the question is answered, so a narrow one stands before a wide one. */
export const INSURANCE_TOPICS: readonly Topic[] = [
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
    id: "maternity",
    words: /matern|pregnan|deliver|child ?birth|c.?section|caesarean|new ?born|baby/i,
    answer: (policy) => quoteAbout(policy, /matern|pregnan|deliver|child ?birth|new ?born/i),
    help: "Where maternity is covered, there is often a wait of months or years first. Ask for the exact date.",
  },
  {
    id: "claim",
    words: /claim|cashless|reimburs|admi(t|ss)|pre-?auth/i,
    answer: ({ claimSteps }) => quoted(claimSteps),
    help: "Planned stay: tell your insurer at least 3 days before. Emergency: go to the hospital first, and tell your insurer within 24 hours. Keep every bill, report and the discharge paper, and ask by which day they must be sent.",
  },
  {
    id: "exclusions",
    words: /exclu|not (be )?cover|what.{0,12}(isn.?t|is not)/i,
    answer: ({ exclusions }) => quoted(exclusions),
    help: "The full list stands in the policy wording. Ask your insurer for it.",
  },
  {
    id: "waiting",
    words:
      /wait|pre-?existing|\bped\b|existing (illness|disease|condition)|diabet|blood pressure|\bbp\b|thyroid/i,
    answer: ({ waitingPeriods }) => quoted(waitingPeriods),
    help: "Accidents are mostly covered from the first day. Tell your insurer about every illness that you have: hiding one can cost you the claim.",
  },
  {
    id: "room",
    words: /\broom|\bicu\b|\bward\b|\bbed\b/i,
    answer: (policy) => quoteAbout(policy, /\broom|\bicu\b/i),
    help: "If you take a costlier room than allowed, the insurer may also pay less of the other bills.",
  },
  {
    id: "share",
    words: /co-?\s?pay|deductible|my share|from my pocket|how much.{0,20}\bi pay|pay (it )?myself/i,
    answer: (policy) =>
      [
        policy.deductible && `You pay the first ${policy.deductible}. The policy pays only above that.`,
        quoteAbout(policy, /co-?pay/i),
      ]
        .filter(Boolean)
        .join("\n") || undefined,
    help: "Gloves, masks, food for visitors and other small things on the bill are often not paid.",
  },
  {
    id: "hospitals",
    words: /hospital|network|where can i/i,
    help: "Your insurer's website or helpline names the network hospitals near you. In another hospital you mostly pay first and claim the money back. Ask before a planned stay.",
  },
  {
    id: "members",
    words:
      /who (is|are|all)|members?|my (wife|husband|son|daughter|father|mother|parents|family|child(ren)?)/i,
    help: "Only the people named in the policy schedule are covered. Look for the table of insured persons; a nominee is not insured. To add someone, ask your insurer. A new wife, husband or baby must often be added within a few weeks.",
  },
  {
    id: "premium",
    words: /premium|instal+ment/i,
    answer: ({ premium }) => premium && `Your paper shows a premium of ${premium}.`,
  },
  {
    id: "validity",
    words: /valid|expir|renew|until when|end date|lapse|last day/i,
    answer: ({ validTo }) => validTo && `The last day on your paper is ${validTo}. Renew before that day.`,
    help: "If you pay late, an illness that begins in between is mostly not covered.",
  },
  {
    id: "number",
    words: /policy (no\b|number)/i,
    answer: ({ policyNumber }) => policyNumber && `Your policy number is ${policyNumber}.`,
  },
  {
    id: "helpline",
    words: /helpline|phone|contact|toll|\bcall\b/i,
    answer: ({ helpline }) => helpline && `Your paper gives this number: ${helpline}.`,
  },
  {
    id: "limit",
    words: /limit|sum insured|how much|maximum|coverage amount|total cover/i,
    answer: (policy, question) =>
      [
        quoteAsked(policy, question),
        policy.sumInsured && `In all, your policy pays up to ${policy.sumInsured} in a policy year.`,
        policy.deductible && `You pay the first ${policy.deductible} yourself.`,
      ]
        .filter(Boolean)
        .join("\n") || undefined,
    help: "Single treatments can have lower limits. Ask before a planned stay.",
  },
  {
    id: "covered",
    words: /cover|includ|benefit|ambulance|day ?care|ayush|\bopd\b|surger|operation|cataract/i,
    answer: (policy, question) =>
      quoteAsked(policy, question) ??
      quoted(
        policy.coverageDetails,
        askedIn(question).length
          ? "I did not find this by name. What your policy names as covered:"
          : undefined,
      ),
    help: "If your treatment is not named here, ask your insurer before you begin.",
  },
];

const unknownTopic: Topic = {
  id: "unknown",
  words: /./,
  answer: (policy, question) => quoteAsked(policy, question) ?? "I am not sure what you mean.",
  help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
};

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(question: string, policy: PolicyReading): string {
  const { answer, help } = INSURANCE_TOPICS.find(({ words }) => words.test(question)) ?? unknownTopic;
  const insurer = policy.helpline ? `your insurer on ${policy.helpline}` : "your insurer";
  const { provider: _, policyNumber: __, ...pages } = policy;
  const notFound = Object.keys(pages).length
    ? `I did not find this in the pages that you uploaded. Please ask ${insurer}.`
    : `I have not seen your policy yet. Upload its pages above, and I look there. Or ask ${insurer}.`;
  return [answer && (answer(policy, question) ?? notFound), help].filter(Boolean).join("\n\n");
}
