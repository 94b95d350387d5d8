import { BENEFIT, BOTH, HEAD, isReference, RARELY_COVERED, refuses, type Section, topicOf } from "./headings";
import type { Line } from "./lines";

export type Lists = Partial<Record<Section, string[]>>;

const bullet =
  /^(?:(?:[^\p{L}\d₹("'✗✘×]+|(?:v\w?|[xeo]) (?=[A-Z]))\s*|(?:(?:section )?\(?(?:\d{1,2}|[a-z¢]|[ivx]+)[.)](?!\d)|[a-z]\.\d+(?= ))\s*)+/iu;

const refused =
  /\b(?:not|never|no longer) (?:be |been )?(?:covered|payable|included|opted|available|applicable|paid|reimbursed|admissible|allowed)\b|\b(?:does|do|will|shall|is|are) not (?:cover|pay|include)|\bexclu(?:ded|sions?|des)\b|[:–-] ?(?:no?|nil|na|n\.a\.?|not (?:covered|applicable|opted)|[✗✘×x-])(?:, ?(?:nil|na|none|[✗✘×x–-]))*$/i;

/** "No maternity benefit is included": such a sentence is quoted, but never listed as covered. */
const doubtful =
  /\b(no|not|never|nil|none|without|outside|unless|n\.?a)\b(?! (?:(sub-?|upper |extra |room |claim |medical |waiting |co-?)?(limits?|pay|cap|cost|rent|bonus|tests?|periods?)|(?:need|requir|exceed)\w*)\b)|[✗✘❌×]/i;

/** A rule of its own, below whatever heading it was printed. */
const granted = /(?:\b(?:is|are) (?:also )?|: | [–-] )(?:covered|payable|included)\b/i;

const given =
  /\bcovered\b|\bincluded\b|\bup ?to\b|₹ ?\d|\brs\b|\binr\b|\bactuals?\b|\bavailable\b|: ?(?:y(?:es)?|[✓✔])(?:\W|$)/i;

const waits =
  /\bfrom the (?:second|third|fourth|fifth|\d+\w\w) (?:policy )?year\b|\bwait(?:ing)?\b|\b(?:after|first|within|for|until|completion of) (?:the )?(?:first )?(?:\d+|one|two|three|four|nine|twelve|twenty[- ]four|thirty)(?: \(?\w+\)?)? ?-?(?:continuous )?(?:months?|years?)\b/i;

const limited =
  /\byou (?:will )?(?:pay|bear)\b|paid by (?:you|the insured)|\bexcess\b|room (?:rent|category|type|charges)|\bco-?pay|\bdeductible\b|\b(?:sub-?)?limits?\b|limited to|per (?:eye|knee|joint)\b|\d ?% (?:of|on) (?:each|every|all|the|any)\b.*\b(?:claim|bill)/i;

/** Where a sentence belongs by its own words. */
function sectionOf(sentence: string): Section | undefined {
  if (/\bno waiting period|waiting periods? (?:is |are )?waived/i.test(sentence)) return;
  if (waits.test(sentence)) return "waitingPeriods";
  if (limited.test(sentence)) return "limits";
  if (refused.test(sentence)) return "exclusions";
  if (BENEFIT.test(sentence) && given.test(sentence)) return "coverageDetails";
}

/** How to claim, below whatever heading. */
const claiming =
  /\b(?:send|submit)\b.*\b(?:papers|bills?|documents?|form)\b.*\bdays?\b|\b(?:cashless|reimburse\w*|claims?\b|intimat\w*|pre-?auth\w*)\b.*\b(?:days?|hours?|hrs|call|submit|send|show|inform|contact|form)\b|\bcashless\b.{0,40}\b(?:network|hospitals?|facility|treatment)\b|\b(?:inform|intimate|notify|tell|call) (?:us|the (?:insurer|company|tpa)|1800).*\b(?:days?|hours?|hrs)\b/i;

const leads: Partial<Record<Section, string>> = {
  exclusions: "Not covered: ",
  waitingPeriods: "Waiting period: ",
};

/** Cameras see letters in stains and folds. */
const isNoise = (text: string) => {
  const letters = (text.match(/\p{L}{2,}/gu) ?? []).join("").length;
  return (
    !/\p{L}{3}/u.test(text) ||
    text.includes("…") ||
    letters < text.replace(/[\s\d₹%.,:/()✓✔✗✘×-]/g, "").length * 0.6
  );
};

/** A row of a table as a sentence: "Ambulance: ₹2,000". */
function sentenceOf([name = "", ...others]: readonly string[], heads: readonly string[]) {
  const wait = heads.some((head) => topicOf(head) === "waitingPeriods");
  const details = others.map((text) =>
    wait && /^\d+ (?:day|month|year)s?$/i.test(text) ? `waiting period ${text}` : text,
  );
  return `${name.replace(/[:\s–-]+$/, "")}: ${details.join(", ").replace(/^[:\s–-]+/, "")}`;
}

/** "Benefits: Day care. Ambulance up to Rs 1,500." */
function apart(text: string) {
  const [, heading = "", rest = ""] = /^([^:]{3,60}): ?(\S.*)$/.exec(text) ?? [];
  return heading && topicOf(heading) ? { heading, rest } : undefined;
}

export const sentencesIn = (text: string) =>
  text.length > 80
    ? text.split(
        /(?<=[a-z)%\d]{2}\.)(?<!\b(?:Rs|[Nn]o|Nos|Co|Ltd|Dr|Mr|Mrs|hrs|viz|i\.e|e\.g)\.) (?=[A-Z])|; (?=[A-Z])|(?<=[.;:]) (?=\(?\d{1,2}\) )/,
      )
    : [text];

/** "Exclusions: spectacles. Waiting period: two years." is a list of each. */
const sectionsIn = (line: Line): Line[] => {
  const [cell, ...others] = line.cells;
  if (!cell || others.length || line.isHeading) return [line];
  const parts = cell.text.split(/(?<=[.;]) (?=[A-Z][^.:;]{3,60}: )/);
  const isEach = parts.length > 1 && parts.some((part) => apart(part));
  return isEach ? parts.map((text) => ({ ...line, cells: [{ ...cell, text }] })) : [line];
};

/** A heading of one list, with whatever stood below it. */
interface Block {
  section?: Section;
  items: string[];
}

/** Facts, and what else ends a list. */
const fact =
  /^(?:policy|insurance|insurer|certificate|insured|name\b|valid\b|start date|expir|due date|member\b|customer|issued|proposer|nominee|premium|sum insured|period of|date|place|signature|authori[sz]ed|for and on behalf|address|e-?mail|phone|website|regd|registered office|cin\b|irdai?|uin\b|gst|page \d|tpa\b|helpline|toll|call\b|contact|yours\b|thank|warm|regards|sincerely|please|kindly|assuring|we (?:look|thank|value|request|wish)|for (?:any|more|further)\b)/i;

/** "LASIK" and "Not covered" are a row, and no heads. */
const status = /^(?:(?:not )?(?:covered|included|payable|applicable|available|opted)|excluded)$/i;

/** "Benefit" and "Included" are heads. */
const isHead = ([first = "", ...others]: readonly string[]) =>
  HEAD.test(first) && !others.some((name) => /^(?:not |excluded)/i.test(name));

/** What the heads of a table tell of its rows; nothing where a row has none. */
function topicOfHeads(names: readonly string[]): Section | undefined {
  const isRow =
    names.some((name) => /\d|₹/.test(name.replace(/\([^)]*\)/g, ""))) ||
    (!isHead(names) &&
      (names.slice(1).some((name) => status.test(name)) ||
        names.some((name) => BENEFIT.test(name) && !topicOf(name))));
  return isRow
    ? undefined
    : names.map((name) => (/^limits?\b/i.test(name) ? undefined : topicOf(name))).find(Boolean);
}

/** Whether a line can be the heading of what follows. */
const isTitle = (text: string) =>
  /^\W*\p{L}|^\d+[.)]/u.test(text) &&
  text.length < 80 &&
  !/[.;,]$|₹|%/.test(text) &&
  !/\d/.test(text.replace(/\([^)]*\)|^\W*\d+\W/g, ""));

/** Which lines stand below which heading. What is not surely in a list is in none. */
function blocksOf(lines: readonly Line[]): Block[] {
  const blocks: Block[] = [{ items: [] }];
  let heads: readonly string[] = [];
  /** Where the entries of the list begin. */
  let entries: number | undefined;
  const begin = (section?: Section, names: readonly string[] = []) => {
    blocks.push({ section, items: [] });
    entries = undefined;
    heads = names;
  };
  const add = (...items: string[]) => blocks.at(-1)!.items.push(...items);

  for (const line of lines.flatMap(sectionsIn)) {
    const cells = line.cells.filter(({ text }) => !isReference(text));
    const [cell] = cells;
    const { section, items } = blocks.at(-1)!;
    if (line.isHeading || !cell) {
      if (line.isHeading) begin(topicOf(cell?.text ?? ""));
      continue;
    }
    if (cells.length > 1) {
      const names = cells.map(({ text }) => text);
      const topic = topicOfHeads(names);
      const isPair =
        section === "exclusions" &&
        !fact.test(names[0]!) &&
        names.every((name) => !/\d|^(?:yes|no|na|nil)$/i.test(name) && name.length < 50) &&
        !refused.test(names.join(": "));
      // Two columns of one list.
      if (names.every((name) => /^(?:\(?\d{1,2}[.)]|[•●▪*✓✔✗✘]) ?\p{L}/u.test(name))) add(...names);
      // "Not payable" can head a table of benefits.
      else if (topic) begin(section && !items.length ? section : topic, names);
      else if (isPair) add(...names);
      else if (
        !fact.test(names[0]!) &&
        (/^(?:yes|no)$/i.test(names[1]!) || !names.some((name) => fact.test(name)))
      )
        add(sentenceOf(names, heads));
      continue;
    }

    const { text, from } = cell;
    if (/^note\b/i.test(text) || (section && !items.length && fact.test(text))) continue;
    const [sign = ""] = bullet.exec(text) ?? [];
    const parts = sign ? undefined : apart(text);
    if (parts) {
      const topic = topicOf(parts.heading);
      // "Co-payment: 20%" says by itself what it is.
      const isList = topic === "exclusions" || topic === "coverageDetails";
      begin(topic);
      add(...sentencesIn(isList ? parts.rest : text));
      // What stands below may go on with the list above, but is not covered for that.
      if (!/:$/.test(parts.rest)) begin(isList ? undefined : section);
      continue;
    }
    const topic = /^\W/.test(sign) || /(?:\S+ ){4}\S+\.$/.test(text) ? undefined : topicOf(text);
    // "What if I fall ill abroad?" heads an answer.
    if (topic || /\?$/.test(text) || (isTitle(text) && BOTH.test(text))) {
      begin(topic);
      continue;
    }
    // "Expenses in respect of the following:"
    if (section && !items.length && /:$/.test(text) && !sign) continue;
    const isBold = !sign && (/^[^a-z\d.:]{6,60}$/.test(text) || /:$/.test(text));
    const isDoubtful =
      section === "coverageDetails" && (!BENEFIT.test(text) || (!sign && refuses.test(text)));
    // A line further left than those above it is no entry of their list.
    const left = from + sign.length;
    const isOutside = entries !== undefined && left < entries - (sign ? 3 : 1.5);
    if (fact.test(text) || isOutside || (isTitle(text) && (isBold || isDoubtful))) begin();
    else entries ??= left;
    // Where a table tells more of each benefit, a name alone has lost what the paper says of it.
    const columns = heads.filter((head) => !/^(?:section|no)\b/i.test(head)).length;
    if (blocks.at(-1)!.section !== "coverageDetails" || columns < 2) add(...sentencesIn(text));
  }
  return blocks;
}

function place(sentence: string, section: Section | undefined): Section | undefined {
  const own = sectionOf(sentence);
  if (
    section === "claimSteps" ||
    (claiming.test(sentence) && !refused.test(sentence) && own !== "waitingPeriods" && own !== "limits")
  )
    return "claimSteps";
  if (section === "exclusions") {
    if (own === "limits" && /\d/.test(sentence)) return own;
    if (own === "waitingPeriods" || /\d (?:days|months|years)\b/i.test(sentence)) return "waitingPeriods";
    return own === "coverageDetails" && granted.test(sentence) ? "limits" : section;
  }
  if (section === "waitingPeriods") return own === "limits" ? own : section;
  if (own === "waitingPeriods" || own === "exclusions") return own;
  if (section === "limits") return section;
  if (section !== "coverageDetails") {
    if (own === "coverageDetails" && (doubtful.test(sentence) || !granted.test(sentence))) return;
    return own;
  }
  if (own === "limits") return own;
  if (doubtful.test(sentence)) return "limits";
  return BENEFIT.test(sentence) ? section : undefined;
}

/** What a policy covers and what not, its waits and limits, and how to claim, in its own words. */
export function listsIn(lines: readonly Line[]): Lists {
  const found: Lists = {};
  for (const { section, items } of blocksOf(lines)) {
    const isListed = section === "coverageDetails";
    // Below a heading that was not understood, such things stand among the exclusions.
    const isMixed =
      isListed && items.some((item) => RARELY_COVERED.test(item) && !given.test(item) && !refused.test(item));
    // Cameras see letters in ticks and crosses.
    const hasTicks = items.some((item) => /^(?:[✓✔]|[vV]\w? )/.test(item));
    // Where some rows have a tick and others a cross, these tell what is covered, whatever the heading says.
    const isTicked = (item: string) => /^[✓✔]|: [✓✔](?!.*[✗✘×])/.test(item);
    const isRefused = (item: string) =>
      /^[✗✘×]|^[^:]+: (?:[✗✘×]|(?:no?|not covered|excluded),)(?!.*[✓✔])/i.test(item) &&
      !/^[^:]*\b(?:limits?|capping|co-?\s?pay\w*|deductibles?|waiting)\b/i.test(item);
    const isAnswered = items.some(isTicked) && items.some(isRefused);
    let isOver = false;
    for (const item of items) {
      const sentence = item
        .replace(bullet, "")
        .replace(/^[✗✘×] ?/, "")
        .trim();
      if (sentence.length < 4 || sentence.length > 300 || isNoise(sentence) || /^page \d|\?$/i.test(sentence))
        continue;
      const isCrossed = isRefused(item) || (hasTicks && /^[xX] /.test(item));
      const to = isCrossed
        ? "exclusions"
        : isAnswered && isTicked(item)
          ? place(sentence, "coverageDetails")
          : place(sentence, isOver || (isMixed && !given.test(sentence)) ? undefined : section);
      // "Things we will not pay" may head what follows.
      if (isListed && to !== section && doubtful.test(sentence) && !/[\d:]/.test(sentence)) isOver = true;
      // A row whose mark was not read tells nothing.
      if (!to || (to === "coverageDetails" && sentence.endsWith(":"))) continue;
      const lead = sectionOf(sentence) === to ? "" : (leads[to] ?? "");
      const list = found[to] ?? [];
      found[to] = list;
      if (list.length < 20 && !list.includes(lead + sentence)) list.push(lead + sentence);
    }
  }
  return found;
}
