import type { PolicyRole } from "../lines/roles";
import { amountsIn } from "./facts";
import { BENEFIT, shared } from "./headings";
import type { PolicyReading } from "./policy";
import { AROUND } from "./question";
import { endedOn } from "./recommend";
import { saidBy } from "./search";

/** What people ask about a policy. */
export interface Topic {
  words: RegExp;
  /** It is only meant where the question names no treatment. */
  isGeneral?: true;
  /** What was read for it; nothing when it was not found. */
  fact?: (policy: PolicyReading, now: number) => string | false | undefined;
  /** What the lines of a policy are that tell it. */
  roles?: readonly PolicyRole[];
  /** How such lines look, where others are of the same role. */
  said?: RegExp;
  /** The list that tells it. */
  list?: (policy: PolicyReading) => readonly string[] | undefined;
  /** It holds for every treatment, so it is told where the lines on one do not speak of it. */
  isForAll?: true;
  /** It can be another for whoever joined later. */
  isEach?: true;
  /** Nothing else tells it than such lines and what the question names. */
  isStrict?: true;
  /** It depends on what the question names. */
  isOpen?: true;
  /** True in India whatever the policy says. */
  help?: string;
  /** What is usual, where the policy's own rule was not found. */
  usual?: string;
}

export const called = ({ helpline }: PolicyReading) =>
  helpline && `Your paper gives this number: ${helpline}.`;

export const price = ({ premium }: PolicyReading) =>
  premium &&
  (/\d/.test(premium)
    ? `Your paper shows a premium of ${premium}.`
    : "The premium could not be read for sure. Please look at your paper.");

const below = ({ deductible }: PolicyReading) =>
  deductible && `You pay the first ${deductible} yourself. The policy pays only above that.`;

/**
 * "Co-payment: 20%" beside a deductible; or "All treatment under the scheme is free", where nothing tells of a share of
 * one's own
 */
function ownShare(policy: PolicyReading) {
  const [first] = amountsIn(policy.deductible ?? "");
  if (first) return policy.limits?.filter((line) => shared.test(line) && !amountsIn(line).includes(first));
  const said = saidBy(policy);
  if (said.some((line) => shared.test(line))) return;
  return said
    .filter((line) =>
      /(?<!\b(?:toll|tax|claim|risk)[- ])\bfree\b(?![- ]look| (?:health )?check)|\bcashless\b(?! ?@)|\b(?:no|nothing|without(?: any)?) (?:to )?pay(?:ments?)?\b|\b(?:not|never) (?:have to |need to )?pay (?:anything|for)\b|\b(?:you pay|costs?(?: you)?) nothing\b/i.test(
        line,
      ),
    )
    .slice(0, 3);
}

/** An accident's sum is not there for a stay in hospital. */
function isOfDeath(policy: PolicyReading) {
  const [sum] = amountsIn(policy.sumInsured ?? "");
  const isAccident = /accident/i.test(policy.policyType ?? "");
  const lines = saidBy(policy).filter(
    (line) =>
      amountsIn(line).includes(sum!) && !(isAccident && /^(?:\w+ )?sum (?:insured|assured)\b/i.test(line)),
  );
  return lines.length > 0 && lines.every((line) => /\b(?:death|dies?|disab\w+|loss of)\b/i.test(line));
}

const wholeSum = (policy: PolicyReading) => {
  const { sumInsured = "" } = policy;
  const sum = sumInsured.includes(" and ")
    ? `Your paper names several sums, each for another person or case: ${sumInsured}.`
    : sumInsured.endsWith("per day")
      ? `Your policy pays ${sumInsured}.`
      : /\d/.test(sumInsured)
        ? isOfDeath(policy)
          ? `After a death or a lasting disability, your policy pays up to ${sumInsured}.`
          : `In all, your policy pays up to ${sumInsured} in a policy year.`
        : sumInsured && "The sum could not be read. Please look at your paper.";
  return [sum, below(policy)].filter(Boolean).join("\n");
};

/** Who is insured */
const people =
  /\b(?:members?|people(?=:)|head of family|^who(?=:)|insured (?:persons?|names?)|(?<!sum )insured(?=:)|^(?:covered|family) members?|who is covered|covers you|(?<!not )covered(?=:)|self(?!-)|spouse|life (?:insured|assured)|^(?:card ?holder|name)(?=:)|policy ?holder(?=:)|proposer(?: name)?(?=:)|issued to|(?:relation(?:ship)?|[,:]) (?:son|daughter|father|mother|child|husband|wife|brother|sister))\b/i;

/** A letter that refuses a claim names the wait or the exclusion for which it does. */
const reasons = (policy: PolicyReading) =>
  saidBy(policy).some((line) =>
    /\b(?:your|this|the) claim\b.{0,40}\b(?:is|was|been|stands) (?:not (?:payable|admissible|paid)|repudiated|rejected|refused|declined)\b/i.test(
      line,
    ),
  )
    ? [...(policy.waitingPeriods ?? []), ...(policy.exclusions ?? [])]
    : undefined;

const refusal = {
  help: "Ask your insurer for the reason in writing. Then write to its grievance officer. If you get no fair answer within 30 days, go to the Insurance Ombudsman within one year. It costs nothing, and you need no lawyer.\n\nAre you waiting in the hospital? For a cashless stay, the insurer must answer within 1 hour, and within 3 hours when you want to go home.\n\nThe insurance authority IRDAI helps on 155255 and on its Bima Bharosa website.",
};

/** The first topic whose words fit the question is answered, so a narrow one stands before a wide one. */
export const TOPICS: readonly Topic[] = [
  {
    roles: ["note", "pays"],
    words: /\bbonus|\bncb\b|claim[- ]free|\bno[- ]claims?\b/i,
    said: /\bbonus|\bncb\b|claim[- ]free|\bno[- ]claims?\b/i,
    isStrict: true,
    help: "Mostly, each year without a claim adds to your cover, and a claim can lower it again.",
  },
  {
    roles: ["premium", "note"],
    words: /(?<!\b(?:with|incl\w*|after) )(?:\btax(?!i)|gst\b)|80 ?d\b/i,
    said: /\btax(?!i)|80 ?d\b|gst\b/i,
    help: "Premiums that are not paid in cash can lower your income tax, if you chose the old tax system. Ask your insurer for the certificate.",
  },
  {
    roles: ["wait", "not", "claim"],
    words: /\bwhy\b.*(?:reject|refus|den(?:y|ied)|declin|not (?:been )?paid)/i,
    list: reasons,
    ...refusal,
  },
  {
    roles: ["note", "claim"],
    words:
      /reject|refus|den(y|ied)|complain|ombudsman|not paid|delay|unfair|grievance|(?:\bnot|n['’]?t|\bnobody|\bno one) (?:help|answer|reply|respond|pick)/i,
    said: /grievance|ombudsman|escalat|complain/i,
    ...refusal,
  },
  {
    roles: ["note"],
    words:
      /\bport\b|\bporting|portab|\b(?:change|switch|move|other|another|different|new) (?:\w+ ){0,3}(?:insurer|company)\b/i,
    said: /portab|\bport\b|migrat/i,
    help: "You can change to another insurer when you renew. Ask the new one at least 45 days before the last day. Waiting periods that you have served move with you. Keep the old policy until the new insurer has said yes.",
  },
  {
    roles: ["note"],
    words:
      /cancel|\b(?:return (?:it|the|this|my)|give .{1,20} back)\b|refund|\b(?:end|stop|leave|quit|close) (?:this|the|my) (?:policy|insurance|plan|cover)\b|(?:not|n['’]?t) want (?:it|this|the (?:policy|plan|insurance))/i,
    said: /free[- ]?look|cancel|refund/i,
    usual: "You can return a new policy within 30 days after you received it.",
  },
  {
    roles: ["premium", "note"],
    words:
      /\bonline\b.*\bpay\b|\b(?:pay|renew)\b.*\b(?:online|by (?:phone|cheque|card|cash|upi)|upi|net ?banking|instal+ments)\b|\b(?:how|where)\b(?! much).*\bpay (?:it|this|(?:the )?premium|for (?:it|this|the policy))\b/i,
    said: /\b(?:upi|online|net ?banking|cheque|demand draft|ways? to pay|auto[- ]?debit|instal+ments?|www)\b/i,
  },
  {
    roles: ["premium"],
    isStrict: true,
    said: /premium|instal+ment|\bpay\b.*\b(?:year|month)/i,
    words:
      /^(?!.*\b(?:when|last (?:date|day)|due|(?:policy|insurance|insurer|company|plan) pays?)\b).*(?:premium|\bprice\b|instal+ment|(?:pay|cost|price)\b.*\b(?:(?:a|per|every|each|this|last|next) year|(?:this|last|next) time)|how much\b.*\bpay now\b|^how much (?:is|was|will be|gets?) (?:cut|deducted|taken)\W*$|(?:policy|insurance) cost|how much\b.*\brenew|\b(?:did (?:i|we) pay|(?:i|we) (?:have )?paid)\b|^how much (?:is it )?(?:per|a|each|every) year|yearly|annual|\b(?:did|does) (?:it|this|the policy) cost|^(?:how much|what) (?:was |is |have i )?paid(?: i)?(?: in (?:all|total))?\W*$|\b(?:taken|cut|deducted|debited|recovered|leaves?)\b.*\b(?:account|salary|pension|wages)\b|\b(?:account|salary|pension|wages)\b.*\b(?:taken|cut|deducted|debited|recovered)\b)/i,
    fact: price,
  },
  {
    roles: ["office"],
    words: /(?:policy|certificate) ?(?:no\b|number|id\b)|\bnumber\b.*\b(?:of|for) (?:my|the|our) policy/i,
    fact: ({ policyNumber }) => policyNumber && `Your policy number is ${policyNumber}.`,
  },
  {
    roles: ["office"],
    words: /\b(?:card|health id) ?(?:no\b|number|id\b)|^\W*health id\W*$/i,
    // On a scheme's card it is called an ID.
    fact: (policy) =>
      policy.policyNumber &&
      !saidBy(policy).some((line) => /\bcard ?(?:no\b|number)/i.test(line)) &&
      `The number on your card is ${policy.policyNumber}.`,
  },
  {
    roles: ["period"],
    isGeneral: true,
    words:
      /\b(?:when|from when|since when|what date|which (?:date|day))\b.*\b(?:start|beg[aiu]n|begin|commence|active from)|\bstart(?:ing)? date|since when/i,
    isEach: true,
    fact: ({ firstDay }) => firstDay && `By your paper, you are insured since ${firstDay}.`,
    said: /\b(?:start|commence|inception|effect\w*|period|valid\w*|from)\b.*\d{4}/i,
  },
  {
    roles: ["period"],
    isGeneral: true,
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|claim|documents?|papers?|bills?)\b).*(?:^\W*ends?\b|\bvalid|expir|renew|lapse|(?:until|till|up ?to) (?:when|what date|which (?:date|day))|(?:end|last|due|final|closing) (?:date|day)|\b(?:active|working)\b|still (?:insured|covered|running|on)\b|\bon today\b|\bpay again\b|(?:when|what (?:date|day)|which (?:date|day|month)|how long)\b.*\b(?:end(?:s|ing)?|over|runs?|running|stops?|finish\w*|due|last|insured|active|good|in force)\b|\b(?:policy|insurance|cover)\b.*\b(?:ends?|over|run(?:s|ning)? out)\b|\b(?:until|till)\W*$|\bpay late)/i,
    fact: (policy, now) =>
      endedOn(policy, now) ??
      (policy.validTo && `The last day on your paper is ${policy.validTo}. Renew before that day.`),
    said: /\b(?:expir|valid|until|till|midnight|renewal|due|term|tenure)\b.*(?:\d|life)/i,
    help: "If you pay late, an illness that begins in between is mostly not covered.",
  },
  {
    roles: ["period"],
    isGeneral: true,
    words:
      /^(?!.*\b(?:wait\w*|before|after|claim|bills?|documents?|papers?|submit|send|tell|hospital\w*|stay|free[- ]?look)\b).*\b(?:how (?:many (?:days|weeks|months|years)|long)|for what time)\b.*\b(?:policy|insurance|insured|cover(?:ed)?|trip|plan)\b/i,
    fact: (policy, now) =>
      endedOn(policy, now) ?? (policy.validTo && `The last day on your paper is ${policy.validTo}.`),
    said: /\b(?:period|duration|trip|term|tenure|travel|valid\w*|maximum|longest|days of cover|insured for|cover(?:age)? (?:is )?for)\b.*\b\d+ ?(?:days|weeks|months|years?)\b/i,
  },
  {
    roles: ["pays"],
    words: AROUND.asked,
    said: AROUND.said,
    isStrict: true,
    help: "Keep the bills and the doctor's advice from these days too.",
    usual:
      "Many policies pay what belongs to the same illness for 30 days before a stay and 60 days after it.",
  },
  {
    roles: ["claim"],
    words:
      /\b(?:pay|money|deposit|cash|advance)\b.{0,25}\b(?:at|in|to) (?:the )?(?:hospital|counter)\b|\b(?:deposit|advance)\b.*\bhospital/i,
    said: /cashless|free treatment|\bnot pay\b/i,
    help: "In a network hospital the insurer pays the bill directly, except your own share and what is not covered. Ask the insurance desk there for it. Elsewhere you pay first and claim the money back.",
  },
  {
    roles: ["share"],
    words:
      /^(?!.*\blate\b).*(?:\bpays? (?:\w+ )?(?:himself|herself|themselves|first)\b|co-?\s?pay|deduct|\b(?:my|our|his|her|their) (?:own )?(?:share|part|portion|contribution)\b|^\W*(?:my |own )?share\W*$|\b(?:pays?|paid|get|cover(?:ed|s)?)\b.*\b(?:everything|(?:full|whole|entire) (?:amount|bill|cost)|all of it|fully)\b|(?:from|out of) (?:my|our) (?:own )?pocket|\b(?:do|does|must|will|should|would|have|has|need|shall|can|could) (?:i|we|he|she|(?:my|an?|our|the) (?!(?:\w+ )?(?:insur\w+|policy|company|plan|cover|card|scheme|yojana|government|state)\b)\w+)\b.{0,30}\b(?:pay|bear|spend|contribute|shell)\b|\b(?:parents?|father|mother|grand\w+|in-?laws)\b.*\bthey\b.{0,20}\bpay\b|\b(?:i|we) (?:have to|must|need to|should|will|'ll|still|would)? ?(?:pay|bear|contribute)\b|\bdoes (?:he|she|my \w+) (?:have to )?pay\b)/i,
    fact: below,
    said: shared,
    isStrict: true,
    list: ownShare,
    isForAll: true,
    help: "Gloves, masks, food for visitors and other small things on the bill are often not paid.",
  },
  {
    roles: ["wait"],
    words:
      /^(?!.*\b(?:inform|submit|send|tell|notify|ring|call|phone|intimat\w*|documents?|papers?|bills?|cashless|reimburs\w*|money)\b).*(?:\bwait|\b(?:when|how soon|from (?:when|which day|what day)|how long)\b.*\b(?:can|cover\w*|get|paid|claim|before|after|until|till|done|operat\w*|surgery)\b|\bfirst (?:day|week|month|year|\d+ (?:days|weeks|months|years))\b|\b(?:right away|immediately|at once)\b)/i,
    list: ({ waitingPeriods }) => waitingPeriods,
    isForAll: true,
    help: "Accidents are mostly covered from the first day.",
  },
  {
    roles: ["claim"],
    words:
      /(?<!\bmax\w* )\bclaim|\bwhat (?:now|next)\b|\bwhat (?:do|should|must|can) (?:i|we) do(?: now| next| first)?\W*$|\bwhere (?:do|can|should|must) (?:i|we) (?:tell|apply|ask)\b|cashless|reimburs|money back|my money\b|pre-?auth|\b(?:submit|send|hand in)\b|\bwhom? (?:to|do i|do we|should i|must i) (?:tell|inform)\b|\b(?:inform|intimat|notify|tell)\b.*\b(?:insur|company|them|tpa|hospital|you)|\b(?:when|how (?:soon|early|long))\b.*\b(?:ring|call|phone|inform|tell)\b|\b(?:documents?|papers)\b|\bbills?\b.*\b(?:when|days|date)\b|(?:what|how(?! much))\b.*\b(?:do|use)\b.*\b(?:admitted|hospital|card|emergency|first)\b/i,
    fact: called,
    list: ({ claimSteps }) => claimSteps,
    help: "Keep every bill, report and the discharge paper.",
    usual:
      "Planned stay: tell your insurer at least 3 days before. Emergency: go to the hospital first, and tell your insurer within 24 hours. Ask by which day the bills must be sent.",
  },
  {
    roles: ["share"],
    words: /\bsub-? ?limits?\b|\bcapp(?:ed|ing)\b/i,
    list: ({ limits }) => limits,
  },
  {
    roles: ["not"],
    isGeneral: true,
    words:
      /exclu|\b(?:left|leaves?) out\b|(?:\b(?:not|(?:is|are|do|does|wo|ca)nt)|n['’]t) (?:be )?(?:cover|pa(?:y|id)|includ)|what.{0,12}(?:isn.?t|is not)/i,
    list: ({ exclusions }) => exclusions,
    help: "The full list stands in the policy wording. Ask your insurer for it.",
  },
  {
    roles: ["share"],
    words: /\broom|\bicu\b|\bward\b|\bbed\b/i,
    help: "If you take a costlier room than allowed, the insurer may also pay less of the other bills.",
  },
  {
    roles: ["claim", "office"],
    isGeneral: true,
    words:
      /^\W*number\W*$|\b(?:company|insurer|office)\b.*\bnumber\b|\bhelp number|helpline|phone|contact|toll|\bcall\b|customer care|\breach\b|emergency|\bwhom? (?:can|do|should) (?:i|we) (?:ask|call|talk)/i,
    fact: called,
  },
  {
    roles: ["office"],
    isGeneral: true,
    words:
      /^\W*(?:my )?(?:insurer|(?:insurance )?company)\W*$|\b(?:insurer|company)(?:['’]s)? name|\bname of (?:the |my )?(?:insurer|company)|\b(?:which|who|what)\b.*\b(?:insurer|compan(?:y|ies)|insurance from|has insured)\b/i,
    fact: ({ provider }) => provider && `Your insurer is ${provider.replace(/\.$/, "")}.`,
  },
  {
    roles: ["office", "head"],
    isGeneral: true,
    words: /\b(?:which|what)\b.*\b(?:plan|type|kind|product|called|name)\b/i,
    fact: ({ policyType }) => policyType && `Your policy is of this type: ${policyType}.`,
    said: /^(?:\w+ )?(?:plan|product|policy name|policy type)\b/i,
  },
  {
    roles: ["office", "note"],
    isGeneral: true,
    isOpen: true,
    words:
      /^(?!.*\b(?:limit|maximum|how much|sum insured)\b).*(?:\bwho(?:se|m)?\b|\b(?:my|our) \w+ (?:join|be added)\b|\b(?:add|include|enrol) (?:my|our|an?|the)\b|\bmembers?\b|\b(?:my|our) (?:(?:wife|husband|son|daughter|father|mother|parents|brother|sister|family|child(?:ren)?|and|my|our|also|too|covered|insured|included|in|on|under|to|part|of|this|the|it|still|now|policy|insurance) ?)+\W*$)/i,
    said: people,
    list: (policy) =>
      saidBy(policy).filter(
        (line) => people.test(line) && !/^(?:not covered|no longer)\b|\b(?:deleted|removed)\b/i.test(line),
      ),
    help: "Only the people named in the policy schedule are covered. Look for the table of insured persons; a nominee is not insured. To add someone, ask your insurer. A new wife, husband or baby must often be added within a few weeks.",
  },
  {
    roles: ["sum"],
    isOpen: true,
    words:
      /limit|sum (?:insured|assured)|\bs\.?i\b|max\w* (?:claim|amount)|\b(?:cover(?:age)?|insured|policy) (?:amount|money|limit)|what do (?:i|we) get|\bbill (?:is|was|of)\b.*\d|how (?:much|big|high|large)|^\W*(?:my |our |the |total |base )*(?:cover|sum)\W*$|amount of cover|\bmax\w*|coverage amount|total cover|what is (?:my|the|our) (?:total )?cover\b/i,
    fact: wholeSum,
    // Where each group or plan has its own, their row tells more.
    list: (policy) =>
      /\d/.test(policy.sumInsured ?? "0")
        ? undefined
        : saidBy(policy).filter((line) => /^\W*(?:\w+ )?sum (?:insured|assured)\b.*\d/i.test(line)),
    help: "Single treatments can have lower limits. Ask before a planned stay.",
  },
  {
    roles: ["claim"],
    isGeneral: true,
    words: /\bhospitals?\b|network|where can i/i,
    help: "Your insurer's website or helpline names the network hospitals near you. In another hospital you mostly pay first and claim the money back. Ask before a planned stay.",
  },
  {
    roles: ["pays", "not"],
    isOpen: true,
    words: /cover|includ|benefit|insured|\bgets?\b|\bpaid\b|surger|operation|\bpays?\b|allowed/i,
    fact: below,
    list: (policy) =>
      policy.coverageDetails ??
      saidBy(policy).filter((line) => BENEFIT.test(/^[^:]+(?=: )/.exec(line)?.[0] ?? "")),
    help: "If your treatment is not named here, ask your insurer before you begin.",
  },
];
