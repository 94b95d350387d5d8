/*
 * Picks up to three pieces of advice for somebody from what was read of their policy, and words
 * the warning that the policy has ended. Both rest on the same count of days against a time that
 * the caller hands in, so they agree as long as both get the same `now`. A policy without a last
 * day counts as endless, and gets neither the warning nor the advice to renew. The advice is a
 * fixed table of conditions and cards, whose order is its ranking: a card moved up can push
 * another out of the answer.
 */
import type { CoverageRecommendation } from "@/domain/insurance";
import { amountsIn } from "./facts";
import type { PolicyReading } from "./policy";

/**
 * What the conditions of the cards need besides the policy. The time comes from the caller, so the
 * same policy and person give the same cards whenever this runs.
 */
export interface InsuredPerson {
  /**
   * Without an age, the card for those of 70 or more is left out, as its condition then reckons
   * with 0.
   */
  age?: number;
  /** The current time in milliseconds. */
  now: number;
}

/** Days until the policy ends, at midnight in India; below 0 when it has ended. */
const daysLeft = ({ validTo }: PolicyReading, now: number) =>
  validTo ? (Date.parse(`${validTo} 23:59 GMT+0530`) - now) / 864e5 : Number.POSITIVE_INFINITY;

/** What comes before anything else that an old policy says. */
export const endedOn = (policy: PolicyReading, now: number) =>
  daysLeft(policy, now) < 0
    ? `The last day on your paper was ${policy.validTo}: it no longer covers you, only what happened until then. Ask your insurer today whether you can still renew it.`
    : undefined;

/** A family shares one sum, so it needs more than one person does. */
function coverIsSmall({ sumInsured = "", policyType = "" }: PolicyReading): boolean {
  // Only the first amount in the text counts. Where none is found, the sum is taken as endless, so
  // an unread sum never leads to the advice to raise the cover.
  const [sum = Number.POSITIVE_INFINITY] = amountsIn(sumInsured);
  // A sum per day is no total for a year, so it is not held against these bounds. They are 10 lakh
  // for a family or group and 5 lakh for others, and a sum right at the bound is not small:
  // ₹7,00,000 is too little for a family floater, but enough for one person.
  return !sumInsured.endsWith("per day") && sum < (/family|group/i.test(policyType) ? 10e5 : 5e5);
}

/** The most pressing first. No price is named: only the insurer knows it. */
const cards: readonly [
  when: (policy: PolicyReading, person: InsuredPerson) => boolean,
  card: CoverageRecommendation,
][] = [
  [
    (policy, { now }) => daysLeft(policy, now) < 0,
    {
      icon: "🚨",
      title: "Your policy may have ended",
      description:
        "The last day on your paper is over. Call your insurer today and ask whether you are covered.",
      benefits: [
        "If you renew within 30 days, the waiting periods that you have served mostly still count",
        "An illness that begins before you have paid is mostly not covered",
      ],
    },
  ],
  [
    (policy, { now }) => daysLeft(policy, now) >= 0 && daysLeft(policy, now) <= 60,
    {
      icon: "⏰",
      title: "Renew in time",
      description: "Your policy ends soon. Pay before the last day, so that no day is without cover.",
      benefits: [
        "Waiting periods that you have served keep counting",
        "To change to another insurer, ask at least 45 days before the last day",
      ],
    },
  ],
  [
    (_, { age = 0 }) => age >= 70,
    {
      icon: "👵",
      title: "Free cover from the age of 70",
      description:
        "In most states, Ayushman Bharat gives everyone of 70 or more hospital cover of ₹5 lakh a year, whatever the income. A couple shares it. Register with your Aadhaar card.",
      benefits: ["No premium", "Illnesses that you already have are covered from the first day"],
    },
  ],
  [
    ({ policyType }) => policyType === "Group",
    {
      icon: "💼",
      title: "Does this cover end with your job?",
      description:
        "Cover from an employer mostly ends on your last working day. A policy of your own stays with you, and is easier to get while you are healthy.",
      benefits: ["Before you leave, ask the insurer to move you to a policy of your own"],
    },
  ],
  [
    ({ deductible }) => Boolean(deductible),
    {
      icon: "🧩",
      title: "Mind the gap below your top-up",
      description:
        "Your policy pays only above a limit. Make sure that another policy or savings cover the part below it.",
    },
  ],
  [
    (policy) => !policy.deductible && coverIsSmall(policy),
    {
      icon: "📈",
      title: "Raise your cover",
      description:
        "One serious illness can cost more than your policy pays. A super top-up pays when the bills of a year pass a limit that you choose.",
      benefits: [
        "It mostly costs less than a second full policy",
        "Choose a limit that is not above the cover you have, so that no gap is left",
      ],
    },
  ],
  [
    ({ limits = [] }) => limits.some((sentence) => /co-?pay.*[1-9]\d? ?%/i.test(sentence)),
    {
      icon: "💰",
      title: "Keep money for your share",
      description:
        "Your policy asks you to pay a part of the bill. Ask your insurer what the policy costs without this share.",
    },
  ],
  [
    ({ limits = [], coverageDetails = [] }) =>
      [...limits, ...coverageDetails].some((sentence) =>
        /\broom (?:rent|category|type|charges).*\d/i.test(sentence),
      ),
    {
      icon: "🛏️",
      title: "Choose your room with care",
      description:
        "Your policy limits the room rent. In a costlier room you may also pay a part of the other bills. Ask for a plan without this limit.",
    },
  ],
  [
    ({ policyType }) => policyType === "Individual",
    {
      icon: "👨‍👩‍👧",
      title: "Is your family covered?",
      description:
        "Only the people named in your policy are covered. Ask what a family floater costs, where all share one cover.",
      benefits: ["One premium and one date for all", "For parents, a policy of their own is often better"],
    },
  ],
  [
    ({ policyType }) => policyType !== "Critical Illness",
    {
      icon: "🎗️",
      title: "Think about critical illness cover",
      description:
        "It pays one fixed sum when cancer, a stroke or another listed illness is found. The money can replace lost income.",
      benefits: ["You use the money as you need it", "Read the list of illnesses first"],
    },
  ],
  [
    () => true,
    {
      icon: "📝",
      title: "Tell your insurer about every illness",
      description:
        "A claim can be refused because of an illness that was not named. Add what is missing in writing.",
    },
  ],
  [
    () => true,
    {
      icon: "📱",
      title: "Keep your card at hand",
      description: "Save the health card and the insurer's number on your phone and on that of a relative.",
    },
  ],
];

/**
 * The filter keeps the order of the table, so the cut leaves the most pressing cards. Someone aged
 * 72 with an ended group policy gets the cards on the end, on free cover and on the job, and
 * nothing below them. The last two conditions hold for everybody, so there are at least two cards.
 * The cards are the table's own objects and not copies: a caller who changes one changes it for
 * later calls, too.
 */
export const recommendCover = (policy: PolicyReading, person: InsuredPerson): CoverageRecommendation[] =>
  cards
    .filter(([when]) => when(policy, person))
    .map(([, card]) => card)
    .slice(0, 3);
