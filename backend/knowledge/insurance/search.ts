import { type Chances, type PolicyRole, policyRolesOf } from "../lines/roles";
import { isGeneral } from "./headings";
import { linesInEnglish } from "./hindi";
import type { PolicyReading } from "./policy";
import { type Asked, butAccidents } from "./question";
import { isName } from "./rows";
import type { Topic } from "./topics";
import { areAlike, isSame, linesWith, stemsOf } from "./words";

const listedBy = ({
  coverageDetails = [],
  limits = [],
  waitingPeriods = [],
  exclusions = [],
  claimSteps = [],
}: PolicyReading) => [coverageDetails, limits, waitingPeriods, exclusions, claimSteps].flat();

/** All sentences of the policy, whether they give or refuse. */
export function saidBy({ said = [], ...policy }: PolicyReading): string[] {
  const told = said.join("\n");
  return [...said, ...listedBy(policy).filter((sentence) => !told.includes(sentence))];
}

/** What a question wants to hear, and how that looks on paper. */
const KINDS: readonly (readonly [asked: RegExp, said: RegExp])[] = [
  [
    /\b(?:when|how (?:many (?:days|months|years)|long|soon|early|fast|quickly)|days|hours|deadline|until|from (?:the first|which)|first day|time limit)\b/i,
    /\b(?:days?|daily|hours?|hrs|weeks?|months?|years?|immediately|right away|\d\d? \w{3,9}|\d{4})\b/i,
  ],
  [
    /\bhow much|\blimit|\bmaximum|\bamount|\bmoney|\bwhat do (?:i|we) get/i,
    /₹|\b(?:rs|inr)\b|\d{3}|%|\b(?:lakhs?|actuals?|no (?:cap|limit)|per ?cent|nothing|free)\b/i,
  ],
  [/\bper ?cent\b|%/i, /\d ?%|per ?cent|half|quarter|tenth/i],
  [/\bhow (?:often|many times)\b/i, /\b(?:once|twice|times|every|each|per|unlimited|no limit)\b/i],
  [/\bhow many\b/i, /\d|\b(?:one|two|three|four|five|six|ten|once|twice|unlimited|no limit)\b/i],
  [/\bhow many days\b/i, /\d ?days\b/i],
  [
    /\b(?:which|what)\b.*\b(?:papers|documents|bring|send|show|carry)\b/i,
    /\b(?:bills?|summary|reports?|card|cheque|form|aadhaar|prescriptions?|receipts?|photo|papers|documents)\b/i,
  ],
  [/\bwhere\b|\bwhich hospital/i, /hospital|office|branch|centre|clinic|www|\.example|counter|desk/i],
  [/\b(?:call|ring|phone|number|contact)\b/i, /\d{4}/],
  [/\be-?mail\b/i, /\S@\S/],
];

/** Such lines answer only who asks for them. */
const ONLY: readonly (readonly [said: RegExp, asked: RegExp])[] = [
  // "4th Floor, Lotus House, Mumbai 400 013"
  [
    /\b(?:office|floor|road|marg|street|nagar|house|towers?|building)\b.*\b\d{3} ?\d{3}\b/i,
    /\b(?:where|address|office|branch|write|post|send|visit|phone|call|number|contact|e-?mail)\b/i,
  ],
  // "Death: Rs 2,00,000" is not there for a sprain.
  [/^(?:accidental )?death\b/i, /^(?!.*\b(?:twist|sprain|broke|fractur|cut|burn|bit(?:e|ten)))/i],
  // "Father/Husband: Mukesh Rao" tells who somebody is, and insures no father.
  [/^(?:father|husband)(?:['’]s)? ?(?:\/|name)/i, /\bname\b/i],
  [/^nominee\b/i, /nominee|\bdie[sd]?\b|death|dead|\bwho\b.*\b(?:gets?|money)\b|heir|pass(?:es|ed)? away/i],
];

export const ofEachIllness =
  /\b(?:any|all|every|other|new) (?:other |new )?(?:illness|sickness|disease|ailment)/i;

/** "Who is covered?" */
const ofInsured = /\bwho(?: all)? (?:is|are|was|can be|all are) (?:\w+ )?(?:covered|insured|included)\b/i;
const ofAnybody =
  /\b(?:for you|you,|self|spouse|wife|husband|sons?|daughters?|child(?:ren)?|parents?|father|mother|family|employees?|members?|adults?|dependants?|dependents?|name|shri|smt|mrs?|ms)\b/i;

/** Of what is read for the whole policy, such words ask. */
const FACTUAL = new Set(
  stemsOf(
    `policy insurance insured insure assured sum cover coverage total whole all full limit maximum max money rupees
    amount family year yearly annual premium price cost pay paid number no date day last end expire expiry renew
    renewal valid validity until till start company insurer type kind plan name helpline phone call contact claim
    active still much long per each every in account`,
  ),
);

/** What can answer a question: a line of the policy, or what was read for the whole of it */
export interface Entry {
  text: string;
  isFact?: boolean;
}

export interface Question {
  text: string;
  asked: Asked;
  /** The first is likeliest meant. */
  topics: readonly Topic[];
  /** It asks about an illness that the policy does not name. */
  isOfAny?: boolean;
}

const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);

/** What speaks for each entry and against it, and whether it may answer at all. */
export function signsOf(
  policy: PolicyReading,
  { text: question, asked, topics, isOfAny }: Question,
  now: number,
) {
  const all = saidBy(policy);
  // What was added to a line is none of its own words.
  const english = linesInEnglish(
    all.map((line) =>
      line.replace(
        /^Not covered: | \((?:your paper does|please look at|after a waiting period\b) ?[^)]*\)$/g,
        "",
      ),
    ),
  );
  const roles = policyRolesOf(english);
  const listed = listedBy(policy);
  const [topic] = topics;
  const whole = topic?.fact?.(policy, now);
  const isEach = topic?.isEach || /\bseveral sums\b/.test(whole || "");
  const isOwnEach =
    isEach &&
    (asked.persons.some((person) => english.some((line) => person.test(line))) ||
      asked.words.some((word) => linesWith(word, english).length > 0));
  const fact = isOwnEach ? undefined : whole;
  const entries: Entry[] = [
    ...all.map((text) => ({ text })),
    ...(fact ? [{ text: fact, isFact: true as const }] : []),
  ];
  // The day of a birth tells when nothing else was.
  const told = [...english, ...(fact ? [fact] : [])].map((line) =>
    line.replace(/\b(?:dob|date of birth|born)\b\W*\d[\w./ -]{5,11}/gi, " "),
  );

  const others = asked.words.map((word) => linesWith(word, told));
  // "Treatment" stands in many lines, and tells nothing of "HIV treatment".
  const isMissing = others.length > 0 && !others.some(({ length }) => length);
  const isPlain = (word: string) => FACTUAL.has(word) || (isMissing && [word, `${word}s`].some(isGeneral));
  const stems = told.map(stemsOf);
  const words = stemsOf(question).map((word) => {
    const isSaid = stems.map((line) => line.some((other) => isSame(word, other)));
    const isLike = stems.map((line, at) => isSaid[at] || line.some((other) => areAlike(word, other)));
    // What stands in few lines tells them apart.
    const [said, like] = [isSaid, isLike].map((has) => Math.min(1.5, 3 / (has.filter(Boolean).length || 1)));
    const isOwn = !isPlain(word) && !asked.persons.some((person) => person.test(word));
    return { word, isSaid, isLike, said: said!, like: like!, isOwn };
  });
  // "How much is paid for hospital bills?" asks for no fact of the whole policy.
  const beyond = sum(
    words.map(({ word, isSaid, said }) =>
      !FACTUAL.has(word) && isSaid.slice(0, all.length).some(Boolean) ? said : 0,
    ),
  );
  const wanted = KINDS.filter(([asked]) => asked.test(question));

  const signs = entries.map(({ isFact }, at) => {
    const line = told[at]!;
    const count = (tests: readonly RegExp[]) => (isFact ? 0 : tests.filter((test) => test.test(line)).length);
    const chances: Partial<Chances<PolicyRole>> = roles[at] ?? {};
    const ofTopics = (rate: (topic: Topic) => number) =>
      Math.max(0, ...topics.map((topic, order) => rate(topic) * (order ? 0.5 : 1)));
    return {
      named: Math.min(2, count(asked.treatments)),
      details: Math.min(2, count(asked.details)),
      undetailed: Number(count(asked.details) < asked.details.length),
      persons: Math.min(1, count(asked.persons)),
      words: Math.min(2, others.filter((lines) => lines.includes(line)).length),
      same: Math.min(4, sum(words.map(({ isSaid, said }) => (isSaid[at] ? said : 0)))),
      alike: Math.min(
        3,
        sum(words.map(({ isSaid, isLike, like }) => (isLike[at] && !isSaid[at] ? like : 0))),
      ),
      telling: wanted.filter(([, said]) => said.test(line)).length,
      silent: wanted.filter(([, said]) => !said.test(line)).length,
      topic: ofTopics((topic) => sum((topic.roles ?? []).map((role) => chances[role] ?? 0))),
      said: ofTopics((topic) => Number(!!topic.said?.test(line))),
      head: chances.head ?? 0,
      // In the letterhead and the table of persons stands who is insured, and little else.
      office: count(asked.persons) ? 0 : (chances.office ?? 0),
      premium: chances.premium ?? 0,
      period: chances.period ?? 0,
      name: Number(!isFact && isName(line) && line.split(" ").length < 7 && !listed.includes(line)),
      fact: Number(!!isFact),
      factBeside: isFact ? Math.min(3, asked.details.length + asked.words.length) : 0,
      factBeyond: isFact ? Math.min(3, beyond) : 0,
    };
  });

  const isAnywhere = (sign: keyof (typeof signs)[number]) => signs.some((of) => of[sign] > 0);
  const isNamed = isAnywhere("named");
  // What the whole policy is about, as a cancer plan is, need not stand in each line.
  const isOfAll =
    isNamed &&
    roles.some(
      ({ head, office }, at) =>
        head + office > 0.8 && !/: /.test(told[at]!) && asked.treatments.every((one) => one.test(told[at]!)),
    );
  const isUnknown =
    !!topic?.isOpen &&
    asked.words.some((word) => !stemsOf(word).some((one) => FACTUAL.has(one))) &&
    !isAnywhere("words") &&
    !isAnywhere("details");
  // What is paid, refused, put off, or the customer's own share
  const kinds = roles.map(({ pays, sum, not, wait, share }) => {
    const chances = [pays + sum, not, wait, share];
    const most = Math.max(...chances);
    return most > 0.5 ? chances.indexOf(most) : undefined;
  });
  // A policy for illnesses that it names pays its whole sum for each.
  const isOfEach = isNamed && /critical illness/i.test(policy.policyType ?? "");
  const mayAnswer = signs.map((of, at) => {
    const isFact = !!entries[at]!.isFact;
    if (isFact && isOfEach) return true;
    // "You told us of no other illness" pays, refuses and puts off nothing.
    if (isOfAny && policy.claimSteps?.includes(entries[at]!.text)) return false;
    // An accident waits for nothing.
    if (isOfAny && !asked.isIllness && kinds[at] === 2 && !/accident/i.test(told[at]!)) return false;
    // "Dental treatment unless requiring hospitalisation" is refused, and no other illness with it.
    if (isOfAny && policy.exclusions?.includes(entries[at]!.text) && !ofEachIllness.test(told[at]!))
      return false;
    if (isOfAny && !isFact && !listed.includes(entries[at]!.text)) {
      const { pays, sum, not, wait, share } = roles[at]!;
      if (pays + sum + not + wait + share < 0.5) return false;
    }
    const isOtherwise =
      asked.isHurt &&
      policy.exclusions?.includes(entries[at]!.text) &&
      !asked.treatments.some((one) => one.test(told[at]!.replace(butAccidents, " ")));
    if (isOtherwise) return false;
    if (!isFact && ONLY.some(([said, asked]) => said.test(told[at]!) && !asked.test(question))) return false;
    const isSubject =
      of.named + of.details + of.words > 0 ||
      words.some(({ isOwn, isLike, like }) => isOwn && isLike[at] && like > 0.5);
    const isOfTopic = isFact || of.said > 0 || of.topic > 0.3;
    // A heading alone says nothing.
    if (of.head > 0.7 && of.topic < 0.3 && !/\d|: /.test(told[at]!) && !listed.includes(entries[at]!.text))
      return false;
    if (!isSubject && !of.persons && (isUnknown || !(isOfTopic || of.same + of.alike > 1))) return false;
    // "Premium: Rs 20" tells nothing of a hospital's costs.
    const isNamedHere =
      of.named + of.details + of.words > 0 ||
      words.some(({ isOwn, isSaid, said }) => isOwn && isSaid[at] && said > 0.5);
    if (of.premium > 0.7 && !isNamedHere && !isOfTopic) return false;
    if (ofInsured.test(question) && !isFact && !of.persons && !of.said && !ofAnybody.test(told[at]!))
      return false;
    // "You pay 10% of each claim" tells nobody how to claim.
    const isStrict = topic?.isStrict || (topic?.roles?.[0] === "claim" && kinds[at] !== undefined);
    if (isStrict && !isFact && !isSubject && !of.said && !of.persons) return false;
    // Where a row tells of this person, no exclusion or limit does for being one.
    const isOfThem = of.persons + of.said > 0 || isSubject || topic?.isForAll;
    if (!isFact && asked.persons.length > 0 && !isOfThem && kinds[at] !== undefined) return false;
    // "Parents are covered" tells neither what they pay themselves nor how long they wait.
    if (topic?.isForAll && asked.persons.length && !isSubject && !isOfTopic) return false;
    // Where a treatment is asked about, no line answers that names another.
    return (
      !asked.treatments.length ||
      (isNamed ? of.named > 0 || (isOfAll && of.words + of.topic > 0.5) : of.words > 0)
    );
  });
  return { entries, signs, mayAnswer, isAnywhere, kinds };
}

type Sign = keyof ReturnType<typeof signsOf>["signs"][number];

/** How much each sign speaks for a line, as some thousand questions about written policies have shown */
const SPEAKS: Record<Sign, number> = {
  named: 1.6,
  details: 2.8,
  undetailed: -1.5,
  persons: 1.9,
  words: 2.4,
  same: 1.2,
  alike: 0.8,
  telling: 1.7,
  silent: -1,
  topic: 0.8,
  said: 2.1,
  head: -1.4,
  office: -1.2,
  premium: 0.7,
  period: -1.8,
  name: -1.1,
  fact: 3.1,
  factBeside: -1.2,
  factBeyond: -0.5,
};
const SIGNS = Object.entries(SPEAKS) as [Sign, number][];

/** So much less than the best answer may speak for what is told beside it, and for the best of another kind. */
const BESIDE = 1.9;
const OTHER_KIND = 3;

/** Of what speaks less than this for the best answer, a third was wrong. */
const SURE = 1;

/** What answers a question, the best first; nothing where the policy does not tell it. */
export function answersIn(policy: PolicyReading, question: Question, now: number) {
  const { treatments, words, persons } = question.asked;
  const { entries, signs, mayAnswer, isAnywhere, kinds } = signsOf(policy, question, now);
  const isPersonMissed = persons.length > 0 && !treatments.length && !isAnywhere("persons");
  const least = -1.1 - (words.length > 0 && !isAnywhere("words") ? 0.7 : 0) + (isPersonMissed ? 3 : 0);
  const rated = entries
    .flatMap((entry, at) =>
      mayAnswer[at]
        ? { at, entry, kind: kinds[at], rate: sum(SIGNS.map(([sign, rate]) => rate * signs[at]![sign])) }
        : [],
    )
    .sort((a, b) => b.rate - a.rate);
  const best = rated[0]?.rate ?? 0;
  const isNamed = treatments.length + words.length > 0;
  const found = rated
    .filter(
      ({ rate, kind }, at) =>
        rate > least &&
        (rate > best - BESIDE ||
          (kind !== undefined &&
            isNamed &&
            rate > best - OTHER_KIND &&
            !rated.slice(0, at).some((above) => above.kind === kind))),
    )
    .slice(0, 4)
    .flatMap(({ at, entry }) => {
      // "You get ₹50,000 for any of these" belongs to the list below it.
      const above = entry.isFact ? undefined : entries[at - 1];
      return above && /\b(?:these|the following|listed below)\W*$/i.test(above.text) ? [above, entry] : entry;
    });
  return { found, isSure: best > SURE };
}
