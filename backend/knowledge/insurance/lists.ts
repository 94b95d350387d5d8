import type { Chances, PolicyRole } from "../lines/roles";
import { blocksOf, bullet } from "./blocks";
import {
  BENEFIT,
  isPlainRefusal,
  isUnsure,
  RARELY_COVERED,
  refused,
  type Section,
  waited,
  waits,
} from "./headings";
import type { Line } from "./lines";
import { isName } from "./rows";

export type Lists = Partial<Record<Section, string[]>>;

/** Cameras see letters in stains and folds. */
const isNoise = (text: string) => {
  const letters = (text.match(/[\p{L}\p{M}]{2,}/gu) ?? []).join("").length;
  return (
    !/[\p{L}\p{M}]{3}/u.test(text) || letters < text.replace(/\w*\d\w*|[\s₹%.,:/()✓✔✗✘×-]/g, "").length * 0.6
  );
};

/** The list for each thing that a line can be. */
const LISTS: Partial<Record<PolicyRole, Section>> = {
  pays: "coverageDetails",
  not: "exclusions",
  wait: "waitingPeriods",
  share: "limits",
  claim: "claimSteps",
};

/** "No maternity benefit", and not "No limit on room rent" */
const denied =
  /^(?:no|not|never|nil)\b(?! (?:[\w-]+ )?(?:limits?|claims?|caps?|waiting|co-?pay\w*|tests?)\b)/i;

/** A rule of its own, below whatever heading it was printed. */
const granted =
  /(?:\b(?:is|are) (?:also )?|: | [–-] )(?:covered|payable|included|allowed)\b|: (?:yes|opted|[✓✔])(?:\W|$)|^(?:we )?pays? for\b/i;

/** "Room rent: Rs 5,000 a day", "ICU: at actuals" */
const ofRoom = /\b(?:room|icu|intensive care|accommodation)\b.*(?:\d|\bactuals?\b|\bsingle\b|\bshar)/i;

/** What lowers all that is paid */
const ofShare =
  /^(?:threshold|excess)\b|\bnot to exceed\b|\b(?:paid|borne) by (?:the )?(?:patient|you|insured)\b/i;

/** "Organ donor: Not covered, Covered": one for each plan, and nothing tells which is meant. */
function isOfPlans(sentence: string) {
  const values = sentence.replace(/^[^:]*: /, "").split(/(?<!\d), |, (?!\d\d)/);
  return (
    values.some((value) =>
      /\b(?:no|not (?:covered|opted|included|applicable|available|payable))$/i.test(value),
    ) &&
    values.some((value) =>
      /(?<!\bnot )\b(?:covered|included|yes|once|twice)$|\b(?:every|up ?to)\b|\d,\d{3}|\d ?%/i.test(value),
    )
  );
}

/** "Hospital bills up to ₹25,000. Family not included." */
function isOfBoth(sentence: string) {
  const [, first = "", rest = ""] = /^(.{8,}?)(?:(?<!\b(?:rs|no))\. |; )(.+)$/i.exec(sentence) ?? [];
  return hasSum.test(first) && !refused.test(first) && refused.test(rest);
}

/** What an accident policy pays its whole sum for. */
const ofHarm = /\b(?:death|disab\w+|loss of|paraly\w+)\b/i;

/** What a list of waits does not hold. */
const hardlyEver = (text: string) =>
  RARELY_COVERED.test(text) || /\bopd\b|out-?patient|dental|\bteeth\b|vaccin/i.test(text);

/** Insurers number them among their exclusions, though they end some day: "excluded until the expiry of 24 months" */
const ofWait = /\bexcl ?0[1-3]\b|\bexcluded (?:until|till|for the first|during the first)\b/i;

/** "Old illnesses are covered from day one" */
const atOnce =
  /\b(?:covered|paid|payable|admitted|included|treated)\b.{0,20}\b(?:from|since) (?:the )?(?:(?:first|1st) day|day (?:one|1)|inception|beginning|start)\b|^(?!.*\b(?:only|after|until|wait\w*|\d+ (?:days|months|years))\b).*\b(?:is|are) (?:also )?covered\.?$/i;

const hasSum = /₹|\b(?:rs|inr)\b|\d,\d{3}|\d ?%/i;
const hasLimit = new RegExp(`${hasSum.source}|\\bup ?to\\b|\\bsum insured\\b|\\bactuals?\\b`, "i");

/** How much likelier the heading above makes a list. */
const HEADED = 8;
const SURE = 0.55;
const PLAIN = 0.7;

/**
 * The list for a sentence: what its line is, by what was learnt, and what its own words and its heading say. Where these
 * tell differently, whoever asks is to look at the policy.
 */
function listOf(
  sentence: string,
  chances: Chances<PolicyRole>,
  heading?: Section,
  isPlain = false,
): Section | "look" | undefined {
  if (ofWait.test(sentence)) return "waitingPeriods";
  // "This exclusion shall not apply to accidents."
  if (/^this exclusion\b/i.test(sentence)) return;
  if (isOfPlans(sentence) || isOfBoth(sentence)) return "look";
  // "No sight in one eye: 50%" is what it pays for.
  const isPaid = heading !== "exclusions" && /: .*(?:₹|\b(?:rs|inr)\b|\d ?%)/i.test(sentence);
  const isRefused = refused.test(sentence) || (denied.test(sentence) && !isPaid);
  const isGranted = !isRefused && granted.test(sentence);
  // Below "Benefits" stands what is not covered too.
  const section =
    heading === "coverageDetails" && isRefused
      ? "exclusions"
      : heading === "exclusions" && isGranted
        ? "limits"
        : heading;
  const shares = { coverageDetails: 0, exclusions: 0, waitingPeriods: 0, limits: 0, claimSteps: 0 };
  let none = 0;
  for (const [role, chance] of Object.entries(chances)) {
    const to = LISTS[role as PolicyRole];
    if (to) shares[to] += chance;
    else if (role === "sum" && ofHarm.test(sentence)) shares.coverageDetails += chance;
    // A short entry looks like a heading.
    else if (role === "head" && section) {
      shares[section] += chance * 0.1;
      none += chance * 0.5;
    } else none += chance;
  }
  const move = (from: Section, to: Section, part = 0.9) => {
    shares[to] += shares[from] * part;
    shares[from] *= 1 - part;
  };
  if (section) shares[section] *= HEADED;
  if (isRefused) move("coverageDetails", "exclusions");
  else if (isGranted) move("exclusions", "coverageDetails");
  if (heading === "exclusions" && RARELY_COVERED.test(sentence)) move("coverageDetails", "exclusions");
  // Below "Not covered" nothing is, whatever such lines are elsewhere; but a sum there is of another list.
  if (isPlain && !isGranted) {
    if (shares.coverageDetails > shares.exclusions && hasLimit.test(sentence)) return "look";
    move("coverageDetails", "exclusions", 1);
    if (isName(sentence.replace(/^the first \d+/i, "")) && !ofRoom.test(sentence))
      move("limits", "exclusions", 1);
  }
  // Among exclusions, what is covered may have a "but".
  if (section === "limits" && isGranted) move("coverageDetails", section);
  // "Cataract: Rs 25,000, waiting period over"
  if (
    (waited.test(sentence) && hasSum.test(sentence) && heading !== "waitingPeriods") ||
    (!isRefused && atOnce.test(sentence))
  )
    move("waitingPeriods", "coverageDetails", 1);
  // "OPD, joints in the first year" below "Not covered"
  else if (isPlain && !isGranted && sentence.includes(", ") && hardlyEver(sentence)) {
    move("waitingPeriods", "exclusions", 1);
    // "Cataract, knee = 2 years"
  } else if (waits.test(sentence) || /(?:: |= ?| - )\d+ ?(?:months?|years?|yrs?)\.?$/i.test(sentence)) {
    move("coverageDetails", "waitingPeriods", 0.5);
    move("exclusions", "waitingPeriods", 0.5);
  }
  if (ofRoom.test(sentence) || ofShare.test(sentence)) move("coverageDetails", "limits", 0.9);
  // "Room and nursing" names no limit.
  else if (section === "coverageDetails" && !/\d|any|single|shar|limit|pay/i.test(sentence))
    move("limits", section);
  const all = Object.values(shares).reduce((sum, share) => sum + share, none);
  const [to, share] = (Object.entries(shares) as [Section, number][]).reduce((a, b) => (b[1] > a[1] ? b : a));
  // What was not read can have been a "not".
  if (to === "coverageDetails" && sentence.includes("…")) return;
  // Advice below the exclusions
  if (to === "exclusions" && !isRefused && chances.note > 0.6) return;
  if (share > SURE * all) {
    // With neither a heading nor a "not", only what is plain by itself is told as covered or excluded.
    const isDoubtful = !heading && (to === "coverageDetails" || to === "exclusions") && share < PLAIN * all;
    const isContradicted = to === "exclusions" && !isPlain && chances.pays > 0.5;
    return !isRefused && !isGranted && (isDoubtful || isContradicted) ? "look" : to;
  }
  return shares.coverageDetails + shares.exclusions > all / 2 ? "look" : undefined;
}

/** What is in no list, with what it needs to be understood. */
function inContext(sentence: string, heading: string, isNeeded?: boolean) {
  // "Card no.: 4471" says by itself what it is.
  const isPart = isNeeded || isUnsure(heading) || (sentence.length < 100 && !/^[^:]{2,40}: /.test(sentence));
  if (heading && isPart && !/\b(?:limited|ltd|company)\b/i.test(heading))
    return `${heading.replace(/:$/, "")}${heading.endsWith("?") ? "" : ":"} ${sentence}`;
  const isTitle = /polic|schedule|certificate|insurance|\bplan\b/i.test(sentence);
  return isName(sentence) && BENEFIT.test(sentence) && !isTitle
    ? `${sentence} (your paper does not say here whether this is covered)`
    : sentence;
}

const isTicked = (item: string) => /^[✓✔]|: (?:.* )?[✓✔](?!.*[✗✘×])/.test(item);

const isCrossed = (item: string) =>
  /^[✗✘×]|^[^:]+: (?:.* )?(?:[✗✘×]|(?:no?|not covered|excluded),)(?!.*[✓✔])/i.test(item) &&
  !isOfPlans(item) &&
  !/^[^:]*\b(?:limits?|capping|co-?\s?pay\w*|deductibles?|waiting|exclusions?)\b/i.test(item);

/** How an entry is told in its list, where its words alone do not say what it means there. */
function entryOf(sentence: string, to: Section, section?: Section, heading = "") {
  const name = sentence.replace(/[:;]$/, "");
  // "Not covered in the first two years" tells how long.
  if (
    to === "waitingPeriods" &&
    /\b(?:\d+|one|two|three|four|first) (?:\w+ )?(?:days?|months?|years?)\b/i.test(heading)
  )
    return `${heading.replace(/:$/, "")}: ${name}`;
  const isRefused =
    to === "exclusions" || (section === "exclusions" && to === "waitingPeriods" && !ofWait.test(name));
  if (isRefused)
    return /\b(?:not|never|no|nothing|exclu\w+|wait\w*|removed|deleted|withdrawn)\b|n['’]t\b/i.test(name)
      ? name
      : `Not covered: ${name}`;
  return to === "waitingPeriods" && !waits.test(name) ? `Waiting period: ${name}` : name;
}

/** What a policy covers and what not, its waits and limits, and how to claim, in its own words; and all that it says. */
export function listsIn(lines: readonly Line[]): Lists & { said: string[] } {
  const found: Lists = {};
  const said = new Set<string>();
  const blocks = blocksOf(lines);
  // "Left: ₹4,300" can stand below several headings.
  const nameOf = (text: string) => /^[^:]+(?=: )/.exec(text)?.[0];
  const names = blocks.flatMap(({ items }) => items.flatMap(({ text }) => nameOf(text) ?? []));
  const twice = new Set(names.filter((name, at) => names.indexOf(name) < at));
  for (const { section, heading = "", isBeside, items } of blocks) {
    const entries = items.flatMap(({ text, isFact }) => (isFact ? [] : text));
    // Cameras see letters in ticks and crosses.
    const hasTicks = entries.some((item) => /^(?:[✓✔]|[vV]\w? )/.test(item));
    // Where some rows have a tick and others a cross, these tell what is covered, whatever the heading says.
    const isAnswered = entries.some(isTicked) && entries.some(isCrossed);
    for (const { text: item, chances } of items) {
      const sentence = item
        .replace(bullet, "")
        .replace(/^[✗✘×] ?/, "")
        .trim();
      if (sentence.length < 4 || sentence.length > 500 || isNoise(sentence) || /^page \d|\?$/i.test(sentence))
        continue;
      const own = isAnswered && isTicked(item) ? "coverageDetails" : section;
      const to =
        isCrossed(item) || (hasTicks && /^[xX] /.test(item))
          ? "exclusions"
          : chances && listOf(sentence, chances, own, own === "exclusions" && isPlainRefusal(heading));
      // A row whose mark was not read tells nothing, and one below "Optional covers" was perhaps not bought.
      const isLost = sentence.endsWith(":") || (!section && isUnsure(heading));
      if (!to || to === "look" || (to === "coverageDetails" && isLost)) {
        const name = sentence.replace(/[:;]$/, "");
        const told =
          heading === item ? name : inContext(name, heading, isBeside || twice.has(nameOf(name) ?? ""));
        said.add(to === "look" && !told.endsWith(")") ? `${told} (please look at your policy)` : told);
        continue;
      }
      const entry = entryOf(sentence, to, section, heading);
      said.add(entry);
      const list = found[to] ?? [];
      found[to] = list;
      if (list.length < 20 && sentence.length < 300 && !list.includes(entry)) list.push(entry);
    }
  }
  return { ...found, said: [...said] };
}
