import type { Want } from "../lines/subjects";
import { amountsIn, PERSON } from "./facts";
import { BENEFIT, shared } from "./headings";
import type { PolicyReading } from "./policy";
import { endedOn } from "./recommend";
import { saidBy } from "./search";

const called = ({ helpline }: PolicyReading) => helpline && `Your paper gives this number: ${helpline}.`;

const price = ({ premium }: PolicyReading) =>
  premium &&
  (/\d/.test(premium)
    ? `Your paper shows a premium of ${premium}.`
    : "The premium could not be read for sure. Please look at your paper.");

export const below = ({ deductible }: PolicyReading) =>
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

/** "Rs 4,00,000 for the block of 3 years" */
const isOfBlock = (policy: PolicyReading) =>
  saidBy(policy).some(
    (line) =>
      /\b(?:block|period|term) of (?:\d|two|three|four|five) (?:policy )?years\b/i.test(line) &&
      amountsIn(line).includes(amountsIn(policy.sumInsured ?? "")[0]!),
  );

/** "Rs 3,00,000 for each insured person", or a row for each with the same sum */
const isOfEach = (policy: PolicyReading) => {
  const [sum] = amountsIn(policy.sumInsured ?? "");
  const lines = saidBy(policy).filter((line) => sum && amountsIn(line).includes(sum));
  return (
    lines.some((line) =>
      /\bsum (?:insured|assured)\b.*\b(?:for |to )?(?:each|per|every) (?:insured )?(?:person|member)\b/i.test(
        line,
      ),
    ) || lines.filter((line) => /\bAge \d+.*\bsum insured\b/i.test(line)).length > 1
  );
};

const wholeSum = (policy: PolicyReading) => {
  const { sumInsured = "" } = policy;
  const sum = sumInsured.includes(" and ")
    ? `Your paper names several sums, each for another person or case: ${sumInsured}.`
    : sumInsured.endsWith("per day")
      ? `Your policy pays ${sumInsured}.`
      : isOfEach(policy)
        ? `For each person, your policy pays up to ${sumInsured} in a policy year.`
        : /\d/.test(sumInsured)
          ? isOfDeath(policy)
            ? `After a death or a lasting disability, your policy pays up to ${sumInsured}.`
            : `In all, your policy pays up to ${sumInsured}${isOfBlock(policy) ? "" : " in a policy year"}.`
          : sumInsured &&
            "The sum could not be read for sure. Your paper may name several: look there for yours.";
  return [sum, below(policy)].filter(Boolean).join("\n");
};

/** "No limit on the cost of treatment", and not "No limit on age" */
const unlimited =
  /\b(?:no|without(?: any)?) (?:\w+ )?(?:limit|ceiling|cap)\b(?: (?:on|to|of|for|in))?(?: \w+){0,2} (?:costs?|expen\w+|amounts?|bills?|treatments?)\b/i;

/** Who is insured */
const people =
  /\b(?:members?|people(?=:)|persons(?=:)|head of family|^(?:who|depend[ae]nts?)(?=:)|insured (?:persons?|names?)|(?<!sum )insured(?=:)|^(?:covered|family) members?|who is covered|covers you|(?<!not )covered(?=:)|self(?!-)|spouse|life (?:insured|assured)|^(?:card ?holder|name)(?=:)|policy ?holder(?=:)|proposer(?: name)?(?=:)|issued to|(?:relation(?:ship)?|[,:]) (?:son|daughter|father|mother|child|husband|wife|brother|sister))\b/i;

/** A letter that refuses a claim names the wait or the exclusion for which it does. */
const reasons = (policy: PolicyReading) =>
  saidBy(policy).some((line) =>
    /\b(?:your|this|the)(?: above| said| captioned)? claim\b.{0,40}\b(?:is|was|been|stands) (?:not (?:payable|admissible|paid)|repudiated|rejected|refused|declined)\b/i.test(
      line,
    ),
  )
    ? [...(policy.waitingPeriods ?? []), ...(policy.exclusions ?? [])]
    : undefined;

/** What people ask about a policy. */
export interface Topic {
  /** What was read for it; nothing when it was not found. */
  fact?: (policy: PolicyReading, now: number) => string | false | undefined;
  /** The list that tells all of it, where no line answers. */
  list?: (policy: PolicyReading) => readonly string[] | undefined;
  /** Only its whole list answers. */
  isWhole?: true;
  /** True in India whatever the policy says. */
  help?: string;
  /** What is usual, where the policy's own rule was not found. */
  usual?: string;
}

const around: Topic = {
  // "Pre 60 days / post 180 days", "Show your card 3 days before"
  list: (policy) =>
    saidBy(policy).filter((line) =>
      /\b(?:pre|post)\b.*\b\d+ days\b|\b\d+ days (?:before|after)\b/i.test(line),
    ),
  help: "Keep the bills and the doctor's advice from these days too.",
  usual: "Many policies pay what belongs to the same illness for 30 days before a stay and 60 days after it.",
};

const claiming: Topic = {
  help: "Keep every bill, report and the discharge paper.",
  usual:
    "Planned stay: tell your insurer at least 3 days before. Emergency: go to the hospital first, and tell your insurer within 24 hours. Ask by which day the bills must be sent.",
};

const paidThere =
  "In a network hospital the insurer pays the bill directly, except your own share and what is not covered. Ask the insurance desk there for it. Elsewhere you pay first. Ask whether you get the money back.";

const hospitals =
  "Your insurer's website or helpline names the network hospitals near you. In another hospital you mostly pay first, and not every policy gives the money back. Ask before a planned stay.";

/** A state's card names the place where one is treated first. */
const places: Topic = {
  list: (policy) =>
    saidBy(policy).filter((line) =>
      /\b(?:dispensary|polyclinic|(?:wellness|health) cent(?:re|er))\b/i.test(line),
    ),
  help: hospitals,
};

const room = "If you take a costlier room than allowed, the insurer may also pay less of the other bills.";

const shares: Topic = {
  fact: below,
  list: ownShare,
  help: "Gloves, masks, food for visitors and other small things on the bill are often not paid.",
};

const late: Topic = { help: "If you pay late, an illness that begins in between is mostly not covered." };

const waiting: Topic = {
  list: ({ waitingPeriods }) => waitingPeriods,
  help: "Accidents are mostly covered from the first day.",
};

const persons: Topic = {
  list: (policy) => {
    const said = saidBy(policy);
    const insured = said.filter(
      (line) =>
        people.test(line) &&
        // "Insured persons" heads them.
        !/^\W*(?:\w+ ){0,2}(?:persons?|members?|people)(?: \w+)?\W*$|\bany member\b/i.test(line) &&
        !/^(?:not covered|no longer|sum insured|declaration|nominee)\b|\b(?:deleted|removed)\b/i.test(line) &&
        // "The school pays the premium for the member"
        (PERSON.test(line) || !/\b(?:certificate|premium|hospitals?|co-?pay\w*)\b/i.test(line)),
    );
    // Of a bank's policy
    return insured.length ? insured : said.filter((line) => /\baccount ?holder:/i.test(line));
  },
  help: "Only the people named in the policy schedule are covered. Look for the table of insured persons; a nominee is not insured. To add someone, ask your insurer. A new wife, husband or baby must often be added within a few weeks.",
};

/** By the subject that a question speaks of */
export const TOPICS: Readonly<Record<string, Topic>> = {
  covers: {
    isWhole: true,
    list: (policy) =>
      policy.coverageDetails ??
      saidBy(policy).filter((line) => BENEFIT.test(/^[^:]+(?=: )/.exec(line)?.[0] ?? "")),
    help: "If your treatment is not named here, ask your insurer before you begin.",
  },
  refusals: {
    isWhole: true,
    list: ({ exclusions }) => exclusions,
    help: "The full list stands in the policy wording. Ask your insurer for it.",
  },
  limits: { list: ({ limits }) => limits },
  insurer: { fact: ({ provider }) => provider && `Your insurer is ${provider.replace(/\.$/, "")}.` },
  number: { fact: ({ policyNumber }) => policyNumber && `Your policy number is ${policyNumber}.` },
  card: {
    // On a scheme's card it is called an ID.
    fact: (policy) =>
      policy.policyNumber &&
      !saidBy(policy).some((line) => /\b(?:card|member(?:ship)?|uhid) ?(?:no\b|number|id\b)/i.test(line)) &&
      `The number on your card is ${policy.policyNumber}.`,
  },
  plan: { fact: ({ policyType }) => policyType && `Your policy is of this type: ${policyType}.` },
  sum: {
    fact: wholeSum,
    list: (policy) => {
      const { sumInsured } = policy;
      if (/\d/.test(sumInsured ?? "")) return;
      // Where each group or plan has its own, their row tells more. Schemes often name none.
      return sumInsured
        ? saidBy(policy).filter((line) => /^\W*(?:\w+ )?sum (?:insured|assured)\b.*\d/i.test(line))
        : saidBy(policy)
            .filter((line) => unlimited.test(line))
            .slice(0, 1);
    },
    help: "Single treatments can have lower limits. Ask before a planned stay.",
  },
  premium: { fact: price },
  begin: { fact: ({ firstDay }) => firstDay && `By your paper, you are insured since ${firstDay}.` },
  end: {
    ...late,
    fact: (policy, now) =>
      endedOn(policy, now) ??
      (policy.validTo && `The last day on your paper is ${policy.validTo}. Renew before that day.`),
  },
  late,
  contact: { fact: called },
  bonus: {
    help: "Mostly, each year without a claim adds to your cover, and a claim can lower it again.",
  },
  tax: {
    fact: price,
    help: "Premiums that are not paid in cash can lower your income tax, if you chose the old tax system. Ask your insurer for the certificate.",
  },
  complaint: {
    list: reasons,
    help: "Ask your insurer for the reason in writing. Then write to its grievance officer. If you get no fair answer within 30 days, go to the Insurance Ombudsman within one year. It costs nothing, and you need no lawyer.\n\nAre you waiting in the hospital? For a cashless stay, the insurer must answer within 1 hour, and within 3 hours when you want to go home.\n\nThe insurance authority IRDAI helps on 155255 and on its Bima Bharosa website.",
  },
  port: {
    help: "You can change to another insurer when you renew. Ask the new one at least 45 days before the last day. Waiting periods that you have served move with you. Keep the old policy until the new insurer has said yes.",
  },
  cancel: { usual: "You can return a new policy within 30 days after you received it." },
  before: around,
  after: around,
  cashless: { help: paidThere },
  deposit: { help: paidThere },
  copay: shares,
  deductible: shares,
  firstdays: waiting,
  named: waiting,
  tell: claiming,
  claimback: { ...claiming, list: ({ claimSteps }) => claimSteps },
  papers: claiming,
  deadline: claiming,
  paidout: claiming,
  room: { help: room },
  icu: { help: room },
  insured: persons,
  join: persons,
  children: persons,
  parents: persons,
  network: places,
  outside: places,
};

/** By what is wanted of a treatment */
export const OF_TREATMENTS: Partial<Record<Want, Topic>> = {
  amount: { help: TOPICS.sum!.help },
  wait: waiting,
  share: shares,
};
