import { blocksOf, bullet } from "./blocks";
import { BENEFIT, isUnsure, pays, RARELY_COVERED, refused, type Section, shared, waits } from "./headings";
import type { Line } from "./lines";
import { isName } from "./rows";

export type Lists = Partial<Record<Section, string[]>>;

/** "No maternity benefit is included": such a sentence is quoted, but never listed as covered. */
const doubtful =
  /\b(no|not|never|nil|none|without|outside|unless|n\.?a)\b(?! (?:(sub-?|upper |extra |room |claim |medical |waiting |co-?)?(limits?|pay|cap|cost|rent|bonus|tests?|periods?)|(?:an? |the )?(?:over)?(?:night|stay)|(?:need|requir|exceed)\w*)\b)|[✗✘❌×]/i;

/** A rule of its own, below whatever heading it was printed. */
const granted = /(?:\b(?:is|are) (?:also )?|: | [–-] )(?:covered|payable|included)\b/i;

const given =
  /\bcovered\b|\bincluded\b|\bup ?to\b|₹ ?\d|\brs\b|\binr\b|\bactuals?\b|\bavailable\b|: ?(?:y(?:es)?|[✓✔])(?:\W|$)/i;

const capped =
  /room (?:rent|category|type|charges)|\b(?:sub-?)?limits?\b|limited to|per (?:eye|knee|joint)\b/i;

/** Where a sentence belongs by its own words. */
function sectionOf(sentence: string): Section | undefined {
  if (/\bno waiting period|waiting periods? (?:is |are )?waived/i.test(sentence)) return;
  if (waits.test(sentence) && !/\b(?:notify|inform|submit|send|intimat\w*)\b/i.test(sentence))
    return "waitingPeriods";
  if (shared.test(sentence) || capped.test(sentence)) return "limits";
  if (refused.test(sentence)) return "exclusions";
  if (BENEFIT.test(sentence) && (given.test(sentence) || pays.test(sentence))) return "coverageDetails";
}

/** How to claim, below whatever heading. */
const claiming =
  /\b(?:send|submit)\b.*\b(?:papers|bills?|documents?|form)\b.*\bdays?\b|\b(?:cashless|reimburse\w*|claims?\b|intimat\w*|pre-?auth\w*)\b.*\b(?:days?|hours?|hrs|call|submit|send|show|inform|contact|form)\b|\bcashless\b.{0,40}\b(?:network|hospitals?|facility|treatment)\b|\b(?:inform|intimate|notify|tell|call) (?:us|the (?:insurer|company|tpa)|1800).*\b(?:days?|hours?|hrs)\b/i;

/** Cameras see letters in stains and folds. */
const isNoise = (text: string) => {
  const letters = (text.match(/[\p{L}\p{M}]{2,}/gu) ?? []).join("").length;
  return (
    !/[\p{L}\p{M}]{3}/u.test(text) || letters < text.replace(/\w*\d\w*|[\s₹%.,:/()✓✔✗✘×-]/g, "").length * 0.6
  );
};

/** "Ambulance: Rs 2,000", "Day care up to the sum insured" name a cover wherever they stand. */
const isSum = (sentence: string) => {
  const [, name = "", value = ""] =
    /^([^:]{3,50}?)(?:: | [–-] | \(| (?=up ?to |₹|rs\b|inr\b))(.+)$/i.exec(sentence) ?? [];
  return (
    BENEFIT.test(name) &&
    !/\b(?:extra|premium|loading|discount|(?<!\b(?:per|an?|each|every|one) )claims?|paid|bills?|option\w*|add-?on)\b/i.test(
      sentence,
    ) &&
    /^(?:normal:? |up ?to |max\w*\.? |the )*(?:₹|rs\b|inr\b|sum insured|actuals?|covered\b)/i.test(value)
  );
};

function place(sentence: string, section: Section | undefined, isEntry = false): Section | undefined {
  // What was not read can have been a "not".
  if (sentence.includes("…")) return;
  const own = sectionOf(sentence);
  if (
    section === "claimSteps" ||
    (claiming.test(sentence) && !refused.test(sentence) && own !== "waitingPeriods" && own !== "limits")
  )
    return "claimSteps";
  if (section === "exclusions") {
    // Nobody lists what is paid among them: such a line stands below by chance.
    if (/^(?:lump sum of )?(?:₹|rs\b\.?|inr\b) ?\d/i.test(sentence)) return;
    // "Treatment abroad for more than 30 days"
    const isLength = /(?<!\b(?:than|over|beyond|exceeding|under|below) \d*)\d (?:days|months|years)\b/i;
    if (own === "waitingPeriods" || isLength.test(sentence)) return "waitingPeriods";
    return own === "coverageDetails" && granted.test(sentence) ? "limits" : section;
  }
  if (section === "waitingPeriods") return own === "limits" ? own : section;
  if (own === "waitingPeriods" || own === "exclusions") return own;
  if (section === "limits") return own !== section && isSum(sentence) ? "coverageDetails" : section;
  if (section !== "coverageDetails") {
    if (
      own === "coverageDetails" &&
      (doubtful.test(sentence) || !(granted.test(sentence) || pays.test(sentence) || isSum(sentence)))
    )
      return;
    return own;
  }
  // "Ambulance, limited to ₹2,000" is a cover.
  if (own === "limits" && !(given.test(sentence) && !shared.test(sentence))) return own;
  if (doubtful.test(sentence)) return "limits";
  return isEntry || BENEFIT.test(sentence) ? section : undefined;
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
  const isRefused = to === "exclusions" || (section === "exclusions" && to === "waitingPeriods");
  if (isRefused)
    return /\b(?:not|never|no|nothing|exclu\w+|wait\w*|removed|deleted|withdrawn)\b|n['’]t\b/i.test(name)
      ? name
      : `Not covered: ${name}`;
  return to === "waitingPeriods" && sectionOf(name) !== to ? `Waiting period: ${name}` : name;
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
    // Below a heading that was not understood, such things stand among the exclusions.
    const isMixed =
      section === "coverageDetails" &&
      entries.some((item) => RARELY_COVERED.test(item) && !given.test(item) && !refused.test(item));
    // Cameras see letters in ticks and crosses.
    const hasTicks = entries.some((item) => /^(?:[✓✔]|[vV]\w? )/.test(item));
    // Where some rows have a tick and others a cross, these tell what is covered, whatever the heading says.
    const isAnswered = entries.some(isTicked) && entries.some(isCrossed);
    for (const { text: item, isFact, isEntry } of items) {
      const sentence = item
        .replace(bullet, "")
        .replace(/^[✗✘×] ?/, "")
        .trim();
      if (sentence.length < 4 || sentence.length > 500 || isNoise(sentence) || /^page \d|\?$/i.test(sentence))
        continue;
      const own =
        isAnswered && isTicked(item)
          ? "coverageDetails"
          : isMixed && !given.test(sentence)
            ? undefined
            : section;
      const to = isFact
        ? undefined
        : isCrossed(item) || (hasTicks && /^[xX] /.test(item))
          ? "exclusions"
          : place(sentence, own, isEntry);
      // A row whose mark was not read tells nothing, and one below "Optional covers" was perhaps not bought.
      const isLost = sentence.endsWith(":") || (!section && isSum(sentence) && isUnsure(heading));
      if (!to || (to === "coverageDetails" && isLost)) {
        const name = sentence.replace(/[:;]$/, "");
        said.add(
          heading === item ? name : inContext(name, heading, isBeside || twice.has(nameOf(name) ?? "")),
        );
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
