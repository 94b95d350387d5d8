import { type Chances, type PolicyRole, policyRolesOf } from "../lines/roles";
import { isOf, SUBJECTS, speaksOf } from "../lines/subjects";
import { bullet } from "./blocks";
import { isGeneral } from "./headings";
import { linesInEnglish } from "./hindi";
import type { PolicyReading } from "./policy";
import { type Asked, butAccidents, SINGLE } from "./question";
import { isSame, stemsOf } from "./words";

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

/** What can answer a question: a line of the policy, or what was read for the whole of it and tells of one subject. */
export interface Entry {
  text: string;
  subject?: string;
}

/** What was added to a line is none of its own words, and "Father/Husband: Mukesh Rao" insures no father. */
const added =
  /^Not (?:covered|taken): |^(?:father|husband)(?:['’]s)? ?(?:\/|name)[^:]*: | \((?:your paper does|please look at|after a waiting period\b|from (?:the renewal\b|\d)) ?[^)]*\)$/gi;

/** "The newborn is covered till the policy ends on 07/06/2027" tells of the newborn. */
const lasting =
  /(?<=\b(?:covered|insured|paid)\b.*) (?:till|until) (?:the |your )?(?:policy|cover) (?:ends?|expires?)\b.*/i;

/** What is known of each entry, whatever is asked. */
function knownOf(policy: PolicyReading, facts: readonly Entry[]) {
  const said = saidBy(policy);
  const lines = linesInEnglish(said.map((line) => line.replace(added, "")));
  const roles = policyRolesOf(lines);
  return [
    ...said.map((text, at) => ({
      text,
      subject: undefined,
      line: lines[at]!,
      role: roles[at]!,
      stems: stemsOf(lines[at]!),
      speaks: speaksOf(lines[at]!.replace(butAccidents, "").replace(lasting, "")),
      isExcluded: !!policy.exclusions?.includes(text),
    })),
    ...facts.map(({ text, subject }) => ({
      text,
      subject,
      line: "",
      role: undefined,
      stems: [],
      speaks: Float64Array.from(SUBJECTS, (name) => Number(name === subject)),
      isExcluded: false,
    })),
  ];
}
type Known = ReturnType<typeof knownOf>[number];

const sum = (numbers: Iterable<number>) => {
  let all = 0;
  for (const one of numbers) all += one;
  return all;
};
const size = (chances: Float64Array) => Math.sqrt(sum(chances.map((chance) => chance * chance)));

const isOneOf = ({ speaks }: Known, subjects: readonly string[], least = 0.3) =>
  subjects.some((subject) => speaks[SUBJECTS.indexOf(subject)]! > least);

/** Who somebody is tells nothing of what is paid. */
const WHO = new Set(["insured", "parents", "children", "age"]);
const thingsIn = (subjects: readonly string[]) => subjects.filter((one) => !WHO.has(one));
const THINGS = thingsIn(SUBJECTS);

/** What speaks for each entry, and against it. */
function signsOf(entries: readonly Known[], { speaks, stems, persons, subjects }: Asked) {
  const most = Math.log(entries.length + 2);
  const words = stems.map((word) => {
    const isSaid = entries.map((entry) => entry.stems.some((other) => isSame(word, other)));
    const isPlain = isGeneral(word) || isGeneral(`${word}s`) || persons.some((one) => one.test(word));
    return {
      isSaid,
      // What stands in few lines tells them apart.
      worth: (1 - Math.log(isSaid.filter(Boolean).length + 1) / most) * (isPlain ? 0.3 : 1),
      // A name, for one; "insured", "admission" and "heart attack" hold none.
      isStrange: Math.max(...speaksOf(word)) < 0.4 && !/^(?:insur|admi[st]|attack)/.test(word),
    };
  });
  const worth = sum(words.map((word) => word.worth)) || 1;
  const things = thingsIn(subjects);
  // "Who is still insured?" sounds of its end, too.
  const wanted = things.length && subjects[0] !== "insured" ? things : subjects;

  return entries.map((entry, at) => {
    const both = entry.speaks.map((chance, subject) => chance * speaks[subject]!);
    const same = words.filter(({ isSaid }) => isSaid[at]);
    const rarest = Math.max(0, ...same.map((word) => word.worth));
    return {
      alike: sum(both) / (size(speaks) + 0.02) / (size(entry.speaks) + 0.15),
      shared: Math.max(...both),
      other: Math.max(...entry.speaks.map((chance, subject) => chance * (1 - speaks[subject]!))),
      apart: Number(wanted.length > 0 && !isOneOf(entry, wanted)),
      part: sum(same.map((word) => word.worth)) / worth,
      rarest,
      strange: Math.max(0, ...same.map((word) => (word.isStrange ? word.worth : 0))),
      unheard: rarest * (1 - Math.max(...speaks)),
      // Whoever names nobody mostly asks for himself.
      person: persons.length
        ? Number(persons.some((person) => person.test(entry.line)))
        : Number(/\(self\)/i.test(entry.line)) / 2,
      short: entry.subject ? 0 : Math.min(1, 12 / entry.text.split(" ").length),
    };
  });
}
type Signs = ReturnType<typeof signsOf>[number];

/** How much each sign speaks for an entry, as some thousand questions about written policies have shown */
const SPEAKS: Record<keyof Signs, number> = {
  alike: 2.7,
  shared: 1.9,
  other: -0.9,
  part: 1.2,
  person: 1.2,
  short: -1.1,
  apart: -0.8,
  rarest: 1.4,
  unheard: 2.2,
  strange: 1.5,
};

/** The same for what each role of a line, and what stands in it, gives to who wants something. */
const GIVES = `
  claim head not note office pays period premium share sum wait money time percent contact fact
  -1 -1.8 1.2 1.3 -2.2 0.2 -1.3 -2 -0.2 -0.8 1.1 -0.2 0.2 0.1 -0.6 -2.6
  -1.4 -3.5 -1 -0.4 -2 0.3 -1.7 -0.4 0 -0.2 -1.5 1.1 0 0.3 -0.5 -0.1
  -0.5 -2.7 -1.4 0.4 -1.3 -1 -1.7 -0.8 -0.1 -1.5 2 -0.1 1.3 -0.3 -1 -2.5
  0.4 -1.6 0.6 -0.1 -2.4 -0.2 -1.2 0.7 1.6 0.2 -0.3 0.4 -0.1 0.8 -0.2 -1
  2.7 -2.5 0.6 1.8 -0.4 -0.5 -0.9 -0.5 0.5 -0.9 0.3 -0.3 0.4 0.2 0.1 -2
  0.5 -2.1 -0.3 0.8 -2.1 -0.9 -1.7 0.2 -0.9 -1.9 0.2 -1 1.4 -0.7 0.7 -0.5
  0.1 -1.9 0.2 1.2 -0.3 -0.8 0 -0.8 -0.3 -0.5 -0.1 0 0.2 0.8 0.5 0`
  .trim()
  .split("\n")
  .map((row) => row.trim().split(" "));
const [GIFTS = [], ...WANTED] = GIVES;

const LOOKS: Readonly<Record<string, RegExp>> = {
  money: /₹|\b(?:rs|inr)\b|\d{3}|\b(?:lakhs?|actuals?|free|nothing)\b/i,
  time: /\b(?:days?|hours?|hrs|weeks?|months?|years?|immediately|\d{4})\b/i,
  percent: /\d ?%|per ?cent/i,
  contact: /\d{4}[\d -]{4}|\S@\S|www/i,
};

const giftsOf = ({ subject, line, role }: Known) =>
  GIFTS.map((gift) =>
    gift === "fact" ? Number(!!subject) : (role?.[gift as PolicyRole] ?? Number(!!LOOKS[gift]?.test(line))),
  );

const rateOf = (entry: Known, signs: Signs, wants: Float64Array) => {
  const gifts = giftsOf(entry);
  return (
    sum(Object.entries(SPEAKS).map(([sign, rate]) => rate * signs[sign as keyof Signs])) +
    sum(
      WANTED.map((rates, want) => wants[want]! * sum(rates.map((rate, gift) => Number(rate) * gifts[gift]!))),
    )
  );
};

/** What is paid, refused, put off, or the customer's own share */
function kindOf(role?: Chances<PolicyRole>) {
  if (!role) return;
  const chances = [role.pays + role.sum, role.not, role.wait, role.share];
  const most = Math.max(...chances);
  return most > 0.5 ? chances.indexOf(most) : undefined;
}

/** From so much on, a word that both have tells more than a few. */
const RARE = 0.35;

/** "Cataract: Rs 30,000 per eye" is no sum for dengue. */
const isOfOther = (entry: Known, { isIllness, treatments }: Asked) =>
  isIllness &&
  /(?:₹|\b(?:rs|inr)\b\.?) ?\d|\d,\d{3}/i.test(entry.line) &&
  ((!isOneOf(entry, ["stay"], 0.5) && !isOneOf(entry, treatments, 0.4) && isOneOf(entry, SINGLE, 0.5)) ||
    // "Ambulance for a hospital stay: Rs 900"
    (isOneOf(entry, ["ambulance"], 0.5) && !treatments.includes("ambulance")));

function mayAnswer(entry: Known, { apart, rarest, strange, person }: Signs, asked: Asked, hasName: boolean) {
  const { subject, role, isExcluded } = entry;
  // The policy's number is told to who asks for it.
  if (subject) return asked.subjects.includes(subject) && asked.speaks[SUBJECTS.indexOf(subject)]! > 0.3;
  // "Branch office, Kota" answers nobody who asks what is paid in Kota.
  if (apart && role!.office > 0.6 && !isOneOf(entry, ["insured", "children", "parents"])) return false;
  if (strange > RARE || (hasName && !isExcluded)) return true;
  if (isOfOther(entry, asked)) return false;
  // "Does it pay for a haircut?"
  if (asked.want === "cover" && asked.stems.length < 3 && Math.max(...asked.speaks) < 0.3 && !rarest)
    return false;
  if (apart) {
    // "Parents are covered" does not tell what they pay,
    const isOther = role!.office > 0.6 || (asked.persons.length > 0 && !isOneOf(entry, THINGS, 0.5));
    // and "You pay 10% of each claim" not how to claim.
    if (isOther || (asked.want === "how" && kindOf(role) !== undefined)) return false;
    // "Is delivery covered?" asks for nothing else, and a cataract does not answer it.
    if (asked.isPlain && rarest < RARE) return false;
  }
  // No exclusion answers what it does not name.
  if (!isExcluded) return true;
  // "No benefit for skin cancer" names cancer, whatever else it sounds like.
  return asked.treatments.length
    ? isOneOf(entry, asked.treatments) || (hasName && !/\baccident/i.test(entry.line))
    : rarest > RARE || person > 0 || isOneOf(entry, thingsIn(asked.subjects));
}

const asDay =
  /\b20\d\d\b|\b\d+ years?\b|\blife ?(?:time|long)\b|\b(?:until|till|up ?to|as long as|ends?|stops?|last (?:working )?day|tak)\b/i;

/** What a paper tells in one place, or not at all, and how that looks */
const FACTS: Readonly<Record<string, RegExp>> = { sum: LOOKS.money!, end: asDay, begin: asDay, number: /\d/ };

/** "I was ill in May and paid myself, can I get it back?" asks for two things, too. */
const OF_CLAIMS = new Set(["claimback", "papers", "deadline", "tell"]);

/** How much speaks for each answer: less than this is none, and more than `SURE` is seldom wrong. */
const LEAST = -1.4;
const SURE = 1.8;
/** A line that has no word of the question answers it only where more than this speaks for it. */
const UNSAID = 0.5;
/** So much must speak for an answer of which no line is alike to what is clearly asked. */
const UNTOLD = 0.35;
const ALIKE = 0.04;
/** So much less may speak for what is told beside the best answer, and for the best of another kind. */
const BESIDE = 2.5;
const OTHER_KIND = 3;

/** What answers a question, the best first; nothing where the policy does not tell it. */
export function answersIn(policy: PolicyReading, asked: Asked, facts: readonly Entry[]) {
  const { treatments, names, wants } = asked;
  const entries = knownOf(policy, facts);
  const signs = signsOf(entries, asked);
  const hasName = entries.map(({ stems }) =>
    names.some((name) => stems.some((other) => isSame(name, other))),
  );
  // "Jaundice" stands on no paper, but "Hospital stays for any sickness" does.
  const narrow = treatments.filter((one) => one !== "infection" || !names.length);
  const isNamed =
    !treatments.length ||
    entries.some((entry, at) => !entry.subject && (hasName[at] || isOneOf(entry, narrow, 0.5)));

  // "When does it end?" is no question for a wait, where the paper names no last day.
  const main = SUBJECTS.indexOf(asked.subjects[0] ?? "");
  const isMissing =
    !!FACTS[SUBJECTS[main]!] &&
    !treatments.some((one) => asked.speaks[SUBJECTS.indexOf(one)]! > 0.5) &&
    asked.isClear &&
    !facts.some(({ subject }) => subject === SUBJECTS[main]);

  const rated = entries
    .flatMap((entry, at) =>
      mayAnswer(entry, signs[at]!, asked, hasName[at]!) &&
      (!isMissing ||
        (entry.speaks[main]! > 0.9 * Math.max(...entry.speaks) && FACTS[SUBJECTS[main]!]!.test(entry.line)))
        ? { at, entry, kind: kindOf(entry.role), rate: rateOf(entry, signs[at]!, wants) }
        : [],
    )
    .filter(({ at, entry, rate }) => {
      // "Hospital stays for any sickness" tells whoever is ill or hurt.
      const isOfStay =
        (asked.isIllness || asked.isHurt) &&
        /\b(?:any|all)\b|\bin-?patient|\bhospitali[sz]ation|\bstays?\b/i.test(entry.line) &&
        isOneOf(entry, ["stay", "dailycash"], 0.5);
      // "प्रसव" has no word of "delivery", and names it.
      const isOfIt = isOneOf(entry, narrow, 0.6) && (entry.role?.office ?? 1) < 0.3;
      return rate > (entry.subject || signs[at]!.rarest || isOfStay || isOfIt ? LEAST : UNSAID);
    })
    .sort((a, b) => b.rate - a.rate);
  const best = rated[0]?.rate ?? 0;
  // "Are dentures paid?", where all lines tell of other things
  const isUntold = asked.isClear && best < UNTOLD && rated.every(({ at }) => signs[at]!.alike < ALIKE);
  const found = (isUntold ? [] : rated)
    .filter(
      ({ rate, kind }, at) =>
        rate > best - BESIDE ||
        (kind !== undefined &&
          treatments.length > 0 &&
          rate > best - OTHER_KIND &&
          !rated.slice(0, at).some((above) => above.kind === kind)),
    )
    .slice(0, 5)
    .flatMap(({ at, entry }): Entry[] => {
      if (entry.subject) return [entry];
      const [above, below] = [entries[at - 1], entries[at + 1]];
      // "You get ₹50,000 for any of these" belongs to the list below it.
      if (above && /\b(?:these|the following|listed below)\W*$/i.test(above.text)) return [above, entry];
      // "Air ambulance" heads what is said of it.
      const isHead = entry.role!.head > 0.5 && !/\d|: /.test(entry.text.replace(bullet, ""));
      return isHead && below && !below.subject ? [entry, below] : [entry];
    });
  // "A caesarean, and four nights": what the paper says of a birth is told beside the money for each night.
  const named = [...asked.treatments, ...asked.subjects.filter((one) => OF_CLAIMS.has(one))]
    .filter((one) => asked.speaks[SUBJECTS.indexOf(one)]! > 0.6)
    .flatMap((one) => {
      const isOfIt = ({ entry }: (typeof rated)[number]) => !entry.subject && isOneOf(entry, [one], 0.5);
      const own = rated.find(isOfIt)?.entry;
      return !own || found.includes(own) || found.some((entry) => isOf(entry.text, [one])) ? [] : own;
    });
  // "Zoya got burnt, was she added?" is told her row, whatever else it asks.
  const rows = entries.filter(
    (entry, at) => signs[at]!.strange > RARE && isOneOf(entry, ["insured"], 0.5) && !found.includes(entry),
  );
  return { found: [...found, ...named, ...rows.slice(0, 1)], isSure: best > SURE, isNamed };
}
