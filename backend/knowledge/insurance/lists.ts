import { distance, nearest } from "../labReports/table";
import { BENEFIT, BOTH, HEAD, isReference, RARELY_COVERED, refuses, type Section, topicOf } from "./headings";
import type { Cell, Line } from "./lines";

export type Lists = Partial<Record<Section, string[]>>;

const bullet =
  /^(?:(?:[^\p{L}\d₹("'✗✘×]+|(?:v\w?|[xeo]) (?=[A-Z]))\s*|(?:(?:section )?\(?(?:\d{1,2}|[a-z¢]|[ivx]+)[.)](?!\d)|[a-z]\.\d+(?= )|\d{1,2}(?:\.\d{1,2})+(?= [A-Z]))\s*)+/iu;

const refused =
  /\b(?:not|never|no longer) (?:be |been )?(?:covered|payable|included|opted|available|applicable|paid|reimbursed|admissible|allowed)\b|\b(?:does|do|will|shall|is|are) not (?:cover|pay|include)|\bexclu(?:ded|sions?|des)\b|covered\? no\b|[:–-] ?(?:no?|nil|na|n\.a\.?|not (?:covered|applicable|opted)|[✗✘×x-])(?:, ?(?:nil|na|none|[✗✘×x–-]))*$/i;

/** "No maternity benefit is included": such a sentence is quoted, but never listed as covered. */
const doubtful =
  /\b(no|not|never|nil|none|without|outside|unless|n\.?a)\b(?! (?:(sub-?|upper |extra |room |claim |medical |waiting |co-?)?(limits?|pay|cap|cost|rent|bonus|tests?|periods?)|(?:an? |the )?(?:over)?(?:night|stay)|(?:need|requir|exceed)\w*)\b)|[✗✘❌×]/i;

/** A rule of its own, below whatever heading it was printed. */
const granted = /(?:\b(?:is|are) (?:also )?|: | [–-] )(?:covered|payable|included)\b/i;

const given =
  /\bcovered\b|\bincluded\b|\bup ?to\b|₹ ?\d|\brs\b|\binr\b|\bactuals?\b|\bavailable\b|: ?(?:y(?:es)?|[✓✔])(?:\W|$)/i;

const waits =
  /\bfirst \d+ days\b|\bfrom the (?:second|third|fourth|fifth|\d+\w\w) (?:policy )?year\b|\bwait(?:ing)?\b|\b(?:after|first|within|for|until|completion of) (?:the )?(?:first )?(?:\d+|one|two|three|four|nine|twelve|twenty[- ]four|thirty)(?: \(?\w+\)?)? ?-?(?:continuous )?(?:months?|years?)\b/i;

const limited =
  /\byou (?:will )?(?:pay|bear)\b|paid by (?:you|the insured)|\bexcess\b|room (?:rent|category|type|charges)|\bco-?pay|\bdeductible\b|\b(?:sub-?)?limits?\b|limited to|per (?:eye|knee|joint)\b|\d ?% (?:of|on) (?:each|every|all|the|any)\b.*\b(?:claim|bill)/i;

/** What somebody pays themselves. */
const shared =
  /\byou (?:will )?(?:pay|bear)\b|paid by (?:you|the insured)|\bexcess\b|\bco-?\s?pay|\bdeductible\b|\d ?% (?:of|on) (?:each|every|all|the|any)\b.*\b(?:claim|bill)/i;

/** Where a sentence belongs by its own words. */
function sectionOf(sentence: string): Section | undefined {
  if (/\bno waiting period|waiting periods? (?:is |are )?waived/i.test(sentence)) return;
  if (waits.test(sentence) && !/\b(?:notify|inform|submit|send|intimat\w*)\b/i.test(sentence))
    return "waitingPeriods";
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
    letters < text.replace(/\w*\d\w*|[\s₹%.,:/()✓✔✗✘×-]/g, "").length * 0.6
  );
};

const columnName =
  /\b(?:names?|members?|persons?|relation\w*|age|dob|birth|gender|sex|sum|insured|bonus|premium|benefits?|covers?|covered|coverage|limits?|plans?|wait\w*|illness\w*|events?|amount|status|before|after|from|till|co-?pay\w*|diseases?|remarks?|details|description|title|silver|gold|platinum|basic|plus|max)\b/i;

/** The head of a column of names. */
const ofPersons =
  /^(?:(?:covered|insured|family) )?(?:members?|persons?|dependents?|dependants?|lives)\b|^names?\b|^insured(?: (?:persons?|names?|members?))?$/i;

/** What stands in a row, and names no column. */
const isValue =
  /^(?:(?:not )?(?:covered|included|payable|applicable|available|opted)|excluded|yes|no|nil|none|n\.?a\.?|waived|[✓✔✗✘×-])$|^(?:no|any|unlimited|actuals?)\b/i;

const hasFigure = ({ text }: Cell) => /\d/.test(text.replace(/\([^)]*\)/g, ""));

/** "Name | Relation | Sum insured" names the columns of what follows. */
function isColumnHead({ cells }: Line, next?: Line) {
  // "Particulars | 1 year | 2 years"
  const isOfYears =
    HEAD.test(cells[0]?.text ?? "") && cells.slice(1).every(({ text }) => /^\d years?$/i.test(text));
  if (cells.length > 2 && isOfYears) return true;
  if (cells.length < 2 || cells.some(hasFigure)) return false;
  // "Members | Age"
  if (cells.length < 3) return ofPersons.test(cells[0]!.text) && columnName.test(cells[1]!.text);
  if (HEAD.test(cells[0]!.text)) return true;
  if (cells.slice(1).some(({ text }) => isValue.test(text))) return false;
  // Two pairs beside each other have figures in every second cell only.
  const figures = next?.cells.length === cells.length ? next.cells.map(hasFigure) : [];
  return (
    (cells.length === 3 ? figures.includes(true) : !!figures[2]) ||
    cells.filter(({ text }) => columnName.test(text)).length * 2 > cells.length
  );
}

/** Such a head tells nothing that its column does not. */
const isPlainHead =
  /yes ?\/ ?no|^(?:details?|description|limits?|status|remarks?|amount|covered(?: \(.*)?|coverage|included|payable|available|benefits?|your plan|compensation)$/i;
const isClauseHead = /^(?:s[lr]?\b\.?.*|#|no\.?|.*\b(?:clause|refer|section)\b.*)$/i;

/** A row of a table as a sentence: "Ambulance: ₹2,000", "Cataract: waiting period 24 months". */
function sentenceOf([name, ...others]: readonly Cell[], columns: readonly Cell[]) {
  const details = others.map((cell) => {
    const head = columns.length ? nearest(cell, columns) : undefined;
    const isNamed = head && distance(cell, head) < 12 && !isPlainHead.test(head.text);
    return isNamed ? `${head.text} ${cell.text}` : cell.text;
  });
  const person = columns.find(({ text }) => ofPersons.test(text));
  if (person && distance(name!, person) < 12) return `${person.text}: ${[name!.text, ...details].join(", ")}`;
  return !others.length
    ? name!.text
    : `${name!.text.replace(/[:\s–-]+$/, "")}${name!.text.endsWith("?") ? "" : ":"} ${details.join(", ").replace(/^[:\s–-]+/, "")}`;
}

/** "Cancer | Stroke | Coma" */
const isOfNames = (line?: Line) =>
  !!line &&
  line.cells.length > 2 &&
  !isColumnHead(line) &&
  line.cells.every(({ text }) => isName(text) && !status.test(text) && /[a-z]{3}/i.test(text));

/** "Policy no. | 4411 | Sum insured | ₹5,00,000" are two rows beside each other. */
const pairsOf = (cells: readonly Cell[]) =>
  // "Policy no.: 4411 | Issued: 29/06/2026"
  cells.filter(({ text }) => /\w\.?: ?\S/.test(text)).length * 2 >= cells.length
    ? cells.map((cell) => [cell])
    : cells.length > 3 && cells.length % 2 === 0 && cells.every((cell, at) => at % 2 || !hasFigure(cell))
      ? cells.flatMap((cell, at) => (at % 2 ? [] : [[cell, cells[at + 1]!]]))
      : [[...cells]];

/** "Benefits: Day care. Ambulance up to Rs 1,500." */
function apart(text: string) {
  const [, heading = "", rest = ""] = /^([^:]{3,60}): ?(\S.*)$/.exec(text) ?? [];
  return heading && !/\. /.test(heading) && topicOf(heading) ? { heading, rest } : undefined;
}

/** "Day care." names what the next sentence is about. */
const isNaming = (text = "") =>
  !!text && text.length < 40 && !/\d|\b(?:not|no|pays?|paid)\b/i.test(text) && isName(text.slice(0, -1));

const withNames = (sentences: readonly string[]) =>
  sentences.flatMap((sentence, at) => {
    if (isNaming(sentence) && sentences[at + 1]) return [];
    return isNaming(sentences[at - 1]) ? `${sentences[at - 1]} ${sentence}` : sentence;
  });

export const sentencesIn = (text: string) =>
  text.length > 80 || /[.;:] \(?\d\d?\) /.test(text)
    ? withNames(
        text.split(
          /(?<=[a-z)%\d]{2}\.)(?<!\b(?:Rs|[Nn]o|Nos|Co|Ltd|Dr|Mr|Mrs|hrs|viz|i\.e|e\.g)\.) (?=[A-Z])|; (?=[A-Z])|(?<=[.;:]) (?=\(?\d{1,2}\) )/,
        ),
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

/** What stands below a heading. */
interface Block {
  section?: Section;
  heading?: string;
  /** The heading stands beside them. */
  isBeside?: boolean;
  /** The entries of its list. Facts stand among them, and belong to none. */
  items: { text: string; isFact?: boolean; isEntry?: boolean }[];
}

/** Facts, and what else ends a list. */
const fact =
  /^(?:policy|insurance|insurer|certificate|insured|name\b|valid\b|start date|expir|due date|member\b|customer|issued|proposer|nominee|premium|sum insured|period of|date|place|signature|authori[sz]ed|for and on behalf|address|e-?mail|phone|website|regd|registered office|cin\b|irdai?|uin\b|gst|page \d|tpa\b|helpline|toll|call\b|contact|yours\b|thank|warm|regards|sincerely|please|kindly|assuring|we (?:look|thank|value|request|wish)|for (?:any|more|further)\b)/i;

/** "LASIK" and "Not covered" are a row, and no heads. */
const status = /^(?:(?:not )?(?:covered|included|payable|applicable|available|opted)|excluded)$/i;

/** "Benefit" and "Included" are heads. */
const isHead = ([first = "", ...others]: readonly string[]) =>
  HEAD.test(first) && !others.some((name) => /^(?:not |excluded)/i.test(name));

const isHeadName = (name: string) =>
  !isValue.test(name) && (HEAD.test(name) || columnName.test(name) || !!topicOf(name));

/** What the heads of a table tell of its rows; nothing where a row has none. */
function topicOfHeads(names: readonly string[]): Section | undefined {
  const isRow =
    names.some((name) => /\d|₹/.test(name.replace(/\([^)]*\)/g, ""))) ||
    (!isHead(names) &&
      // "Room rent | Any", "You need glasses | We pay nothing"
      ((names.length === 2 && !names.every(isHeadName)) ||
        names.slice(1).some((name) => status.test(name)) ||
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
  // "The 12 illnesses"
  !/\d/.test(text.replace(/\([^)]*\)|^\W*\d+\W|\b\d{1,3} (?!days|months|years|hours)(?=[a-z]+s\b)/gi, ""));

/** Which lines stand below which heading. What is not surely in a list is in none. */
function blocksOf(all: readonly Line[]): Block[] {
  const blocks: Block[] = [{ items: [] }];
  let heads: readonly string[] = [];
  let columns: readonly Cell[] = [];
  /** Where the entries of the list begin. */
  let entries: number | undefined;
  /** Where their heading does. */
  let top: number | undefined;
  const begin = (section?: Section, heading?: string, names: readonly string[] = [], from?: number) => {
    blocks.push({ section, heading, items: [] });
    entries = undefined;
    top = from;
    heads = names;
    columns = [];
  };
  const add = (...texts: string[]) => blocks.at(-1)!.items.push(...texts.map((text) => ({ text })));
  const tell = (text: string) => blocks.at(-1)!.items.push({ text, isFact: true });

  const lines = all.flatMap(sectionsIn);
  for (const [at, line] of lines.entries()) {
    // An age, or a share in percent, is no clause.
    const cells = line.cells.filter(
      (cell, at) =>
        !isReference(cell.text) ||
        (at && columns.length && /^\d+$/.test(cell.text) && !isClauseHead.test(nearest(cell, columns).text)),
    );
    const [cell] = cells;
    const { section, items } = blocks.at(-1)!;
    const isEmpty = items.every(({ isFact }) => isFact);
    if (line.isHeading || !cell) {
      if (line.isHeading) {
        begin(topicOf(cell?.text ?? ""), cell?.text);
        blocks.at(-1)!.isBeside = true;
      }
      continue;
    }
    if (cells.length > 1) {
      const names = cells.map(({ text }) => text);
      const topic = topicOfHeads(names);
      const isPair =
        section === "exclusions" &&
        heads.length < 2 &&
        !fact.test(names[0]!) &&
        names.every((name) => !/\d|^(?:yes|no|na|nil)$/i.test(name) && name.length < 50) &&
        !refused.test(names.join(": "));
      // "Cancer | Stroke | Coma"
      const isNames = !columns.length && isOfNames(line) && [lines[at - 1], lines[at + 1]].some(isOfNames);
      // Columns of one list.
      const areEntries = names.every((name) => /^(?:\(?\d{1,2}[.)]|[•●▪*✓✔✗✘]) ?\p{L}/u.test(name));
      // "Not payable" can head a table of benefits.
      if (topic && !areEntries) begin(section && isEmpty ? section : topic, undefined, names);
      if (areEntries || (!topic && (isPair || isNames))) add(...names);
      else if (topic || isColumnHead(line, columns.length ? undefined : lines[at + 1]))
        columns = isColumnHead(line) || line.cells.length > 2 ? line.cells : [];
      else
        for (const row of columns.length ? [cells] : pairsOf(cells)) {
          (fact.test(row[0]!.text) || columns.some(({ text }) => ofPersons.test(text)) ? tell : add)(
            sentenceOf(row, columns),
          );
        }
      continue;
    }

    columns = [];
    const { text, from } = cell;
    if (/^note\b/i.test(text) || (section && section !== "claimSteps" && isEmpty && fact.test(text))) {
      sentencesIn(text).forEach(tell);
      continue;
    }
    const [sign = ""] = bullet.exec(text) ?? [];
    const parts = sign ? undefined : apart(text);
    if (parts) {
      const topic = topicOf(parts.heading);
      // "Co-payment: 20%" says by itself what it is.
      const isList = topic === "exclusions" || topic === "coverageDetails";
      begin(topic, parts.heading);
      add(...sentencesIn(isList ? parts.rest : text));
      // What stands below may go on with the list above, but is not covered for that.
      if (!/:$|^\(?1[.)]/.test(parts.rest)) begin(isList ? undefined : section);
      continue;
    }
    // A camera's speck before a heading is no sign of a list.
    const isSigned =
      /^\W/.test(sign) &&
      [lines[at - 1], lines[at + 1]].some((other) => /^[•●▪*]/.test(other?.cells[0]?.text ?? ""));
    const topic = isSigned || /(?:\S+ ){4}\S+\.$/.test(text) ? undefined : topicOf(text);
    // "What if I fall ill abroad?" heads an answer.
    if (topic || /\?$/.test(text) || (isTitle(text) && BOTH.test(text))) {
      begin(topic, text, [], from);
      continue;
    }
    // "Expenses in respect of the following:"
    if (section && isEmpty && /:$/.test(text) && !sign) continue;
    const next = lines[at + 1]?.cells;
    const isBold =
      !sign &&
      !/^[✓✔✗✘×]/.test(text) &&
      (/^[^a-z\d.:]{6,60}$/.test(text) ||
        /:$/.test(text) ||
        isOfNames(lines[at + 1]) ||
        // Signs begin below it.
        (next?.length === 1 &&
          from <= next[0]!.from + 1 &&
          /^(?:[•●▪*✓✔✗✘]|\(?[1a][.)]) /.test(next[0]!.text)));
    // A line further left than those above it is no entry of their list.
    const left = from + sign.length;
    const isOutside = entries !== undefined && left < entries - (sign ? 3 : 1.5);
    const isEntry = !!sign || (top !== undefined && left > top + 1.5 && !isOutside);
    const isDoubtful =
      section === "coverageDetails" &&
      !isEntry &&
      // "Any room, except a suite"
      (!BENEFIT.test(text) || (!sign && refuses.test(text.replace(/, (?:except|no|without|but)\b.*/i, ""))));
    if (isTitle(text) && (isBold || isDoubtful)) begin(undefined, text);
    else if (
      (fact.test(text) && !(section === "claimSteps" && /^(?:call|contact|please|kindly)\b/i.test(text))) ||
      isOutside
    )
      begin();
    else entries ??= left;
    // Where a table tells more of each benefit, a name alone has lost what the paper says of it.
    const told = heads.filter((head) => !/^(?:section|no)\b/i.test(head)).length;
    const isLost = blocks.at(-1)!.section === "coverageDetails" && told > 1;
    // "Pre-existing diseases are covered after a year" stands below the table.
    if (isLost && !isName(text)) begin();
    if (!isLost || !isName(text))
      for (const sentence of sentencesIn(text)) blocks.at(-1)!.items.push({ text: sentence, isEntry });
  }
  return blocks;
}

function place(sentence: string, section: Section | undefined, isEntry = false): Section | undefined {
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
  // "Ambulance, limited to ₹2,000" is a cover.
  if (own === "limits" && !(given.test(sentence) && !shared.test(sentence))) return own;
  if (doubtful.test(sentence)) return "limits";
  return isEntry || BENEFIT.test(sentence) ? section : undefined;
}

/** A name without anything that is said of it. */
export const isName = (text: string) =>
  !/\d|[:.]| [–-] |\b(?:is|are|will|shall|can|may|must|pays?|covers)\b/i.test(
    text.replace(/ (?:that|which|who)\b.*/i, ""),
  );

/** What is in no list, with what it needs to be understood. */
function inContext(sentence: string, heading: string, isBeside?: boolean) {
  const isPart = isBeside || isName(sentence) || sentence.length < 100;
  if (heading && isPart && !/\b(?:limited|ltd|company)\b/i.test(heading))
    return `${heading.replace(/:$/, "")}: ${sentence}`;
  const isTitle = /polic|schedule|certificate|insurance|\bplan\b/i.test(sentence);
  return isName(sentence) && BENEFIT.test(sentence) && !isTitle
    ? `${sentence} (your paper does not say here whether this is covered)`
    : sentence;
}

/** What a policy covers and what not, its waits and limits, and how to claim, in its own words; and all that it says. */
export function listsIn(lines: readonly Line[]): Lists & { said: string[] } {
  const found: Lists = {};
  const said = new Set<string>();
  for (const { section, heading = "", isBeside, items } of blocksOf(lines)) {
    const isListed = section === "coverageDetails";
    const entries = items.flatMap(({ text, isFact }) => (isFact ? [] : text));
    // Below a heading that was not understood, such things stand among the exclusions.
    const isMixed =
      isListed &&
      entries.some((item) => RARELY_COVERED.test(item) && !given.test(item) && !refused.test(item));
    // Cameras see letters in ticks and crosses.
    const hasTicks = entries.some((item) => /^(?:[✓✔]|[vV]\w? )/.test(item));
    // Where some rows have a tick and others a cross, these tell what is covered, whatever the heading says.
    const isTicked = (item: string) => /^[✓✔]|: (?:.* )?[✓✔](?!.*[✗✘×])/.test(item);
    const isRefused = (item: string) =>
      /^[✗✘×]|^[^:]+: (?:.* )?(?:[✗✘×]|(?:no?|not covered|excluded),)(?!.*[✓✔])/i.test(item) &&
      !/^[^:]*\b(?:limits?|capping|co-?\s?pay\w*|deductibles?|waiting|exclusions?)\b/i.test(item);
    const isAnswered = entries.some(isTicked) && entries.some(isRefused);
    const isQuestion = heading.endsWith("?");
    const isSure = entries.filter((item) => BENEFIT.test(item)).length * 2 >= entries.length;
    let isOver = false;
    for (const { text: item, isFact, isEntry } of items) {
      const own = item
        .replace(bullet, "")
        .replace(/^[✗✘×] ?/, "")
        .trim();
      const sentence =
        isQuestion && section !== "coverageDetails" && section !== "exclusions" ? `${heading} ${own}` : own;
      if (sentence.length < 4 || sentence.length > 500 || isNoise(sentence) || /^page \d|\?$/i.test(sentence))
        continue;
      const isCrossed = isRefused(item) || (hasTicks && /^[xX] /.test(item));
      const to = isFact
        ? undefined
        : isCrossed
          ? "exclusions"
          : isAnswered && isTicked(item)
            ? place(sentence, "coverageDetails")
            : place(
                sentence,
                isOver || (isMixed && !given.test(sentence)) ? undefined : section,
                isSure && isEntry,
              );
      // "Things we will not pay" may head what follows.
      if (isListed && !isEntry && to !== section && doubtful.test(sentence) && !/[\d:]/.test(sentence))
        isOver = true;
      // A row whose mark was not read tells nothing.
      const isLost = !to || (to === "coverageDetails" && sentence.endsWith(":"));
      const name = sentence.replace(/:$/, "");
      if (isLost) said.add(inContext(name, isQuestion || heading === item ? "" : heading, isBeside));
      if (isLost) continue;
      const entry = (sectionOf(sentence) === to ? "" : (leads[to] ?? "")) + name;
      said.add(entry);
      const list = found[to] ?? [];
      found[to] = list;
      if (list.length < 20 && sentence.length < 300 && !list.includes(entry)) list.push(entry);
    }
  }
  return { ...found, said: [...said] };
}
