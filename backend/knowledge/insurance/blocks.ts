import type { Cell } from "../labReports/table";
import type { Chances, PolicyRole } from "../lines/roles";
import {
  BENEFIT,
  fromWhen,
  isGeneral,
  isLifted,
  isReference,
  isUnsure,
  RARELY_COVERED,
  refuses,
  type Section,
  shared,
  topicOf,
  topicOfLead,
  waits,
} from "./headings";
import { type Line, textOf } from "./lines";
import {
  isColumnHead,
  isName,
  isNextHead,
  isOfNames,
  isOfPersons,
  isSomebody,
  isValue,
  pairsOf,
  sentenceOf,
  tellsOfPerson,
  topicOfHeads,
} from "./rows";
import { wordsOf } from "./words";

/** What stands before an entry of a list. */
export const bullet =
  /^(?:(?:[^\p{L}\d₹("'✗✘×]+|(?:v\w?|[xeo]) (?=[A-Z]))\s*|(?:(?:section )?\(?(?:\d{1,2}|[a-z¢]|[ivx]+)[.)](?!\d)|[a-z]\.\d+(?= )|\d{1,2}(?:\.\d{1,2})+(?= (?:[A-Z]|\d+ )))\s*)+/iu;

/** "Benefits: Day care. Ambulance up to Rs 1,500.", "What is not paid? Glasses." */
function apart(text: string) {
  const [, heading = "", rest = ""] = /^([^:?]{3,60})(?::|\?(?= )) ?(\S.*)$/.exec(text) ?? [];
  return heading && !/\. /.test(heading) && topicOf(heading) ? { heading, rest } : undefined;
}

/** "Spectacles; cosmetic surgery; vitamins", of which a camera can see a sign as another */
function countedIn(text: string) {
  if (/\. (?=[A-Z])/.test(text)) return;
  // "36 months: old illnesses; knee replacement; osteoarthritis" all wait.
  if (/^\W*\d+ (?:days|months|years)\b[^:;]{0,30}: (?!.*; .*(?::|\d (?:days|months|years)\b))/i.test(text))
    return [text];
  // "1 year: piles; 2 years: cataract"
  if (/^\W*\d+ (?:days|months|years?): .*; \d+ (?:days|months|years?): /i.test(text)) return text.split("; ");
  if ((text.match(/; /g)?.length ?? 0) > 1) return text.split(/; (?:and )?|(?<!; .*): (?=[a-z])/);
  // "Hernia - 12 months, cataract - 24 months" tells of each how long.
  const entries = text.split(/ [·-] (?!\d+ (?:days|months|years)\b)/);
  return entries.length > 3 ? entries : undefined;
}

/** "Dentists are not paid. Only repairs after an accident are." belongs together. */
const ends =
  /(?<=[a-z)%\d]{2}\.|\bday \d\.)(?<!\b(?:Gen|[Mm]ax|[Mm]in|[Ii]ncl|[Ee]xcl|[Aa]pprox|Rs|Smt|Shri|[Nn]o|Nos|Co|Ltd|Dr|Mr|Mrs|hrs|viz|i\.e|e\.g)\.) (?=[A-Z]|\d{1,3} (?:days|months|years)\b)(?!(?:Only|Except|Unless|Otherwise|Then (?:you|we))\b|[^.]{3,80} (?:is|are|does|do|will)\.)|; (?=[A-Z])(?![^(]*\))|(?<=[.;:]) (?=\(?\d{1,2}\) )/;

const endsInCapitals =
  /(?<=[A-Z\d)%]{2}\.)(?<!\b(?:MAX|MIN|INCL|RS|SMT|SHRI|NO|NOS|CO|LTD|DR|MR|MRS|ST|HRS)\.) (?=[A-Z]{2})(?!(?:COVERED|PAYABLE|PAID|ONLY|EXCEPT|UNLESS|NOT|OTHERWISE)\b)/;

/** "B.4 Ambulance. Up to Rs 3,000 per stay.": the title of a clause stays with what it says. */
const titled =
  /^((?:[A-Z]\.?)?\d+(?:\.\d+)*[.)]? [A-Z][\w-]*(?: (?:of|and|or|for|by|at|in|to|&|[A-Z][\w-]*)){0,6})\. (?=[A-Z])/;

export const sentencesIn = (text: string) =>
  countedIn(text) ??
  (text.length > 60 || /[.;:] \(?\d\d?\) /.test(text)
    ? text.replace(titled, "$1: ").split(/[a-z]{3}/.test(text) ? ends : endsInCapitals)
    : [text]);

const numberings = [
  Array.from({ length: 30 }, (_, at) => `${at + 1}`),
  [..."abcdefghijklmnopqrstuvwxyz"],
  "i ii iii iv v vi vii viii ix x xi xii".split(" "),
];

/** Where the entries begin of a list that is printed as one text: "(a) teeth; (b) glasses". */
function entriesIn(text: string): number[] {
  for (const numbers of numberings) {
    const places: number[] = [];
    for (const number of numbers) {
      const mark = new RegExp(`(?<![^\\s:;,.])\\(?${number}[.)] ?(?=\\p{L})`, "giu");
      mark.lastIndex = (places.at(-1) ?? -1) + 1;
      const found = mark.exec(text);
      if (!found) break;
      places.push(found.index);
    }
    if (places.length > 1) return places;
  }
  return [];
}

/** "We do not pay for: (a) teeth; (b) glasses" and "Exclusions: spectacles. Waiting period: two years." are lists. */
function listsIn(line: Line): Line[] {
  const [cell, ...others] = line.cells;
  // "SECTION B | MATERNITY"
  const isSection =
    /^(?:section|part) \w{1,3}$/i.test(cell?.text ?? "") && others.length === 1 && isName(others[0]!.text);
  if (isSection) return [{ ...line, cells: [{ ...cell!, text: `${cell!.text}: ${others[0]!.text}` }] }];
  if (!cell || others.length || line.isHeading) return [line];
  const lineOf = (text: string) => ({ ...line, cells: [{ ...cell, text: text.trim() }] });
  // "2. Latha Rao, 49, wife. Excluded: the left kidney" tells of her alone.
  const [who = "", ...what] = cell.text.split(". ").slice(/^\d+\. /.test(cell.text) ? 1 : 0);
  if (what.length && isSomebody(who)) return [lineOf(`${who}: ${what.join(". ")}`)];
  const parts = cell.text.split(/(?<=[.;]) (?=[A-Z][^.:;]{3,60}: )(?![^(]*\))/);
  if (parts.length > 1) return parts.flatMap((part) => listsIn(lineOf(part)));
  const places = entriesIn(cell.text);
  if (places.length) {
    const entries = places.map((from, at) => lineOf(cell.text.slice(from, places[at + 1])));
    const lead = cell.text.slice(0, places[0]).trim();
    return lead
      ? [{ ...lineOf(lead), isHeading: true }, ...entries, { ...lineOf(""), isHeading: true, isBack: true }]
      : entries;
  }
  return [line];
}

const isAmount =
  /^(?:up ?to )?(?:₹|rs\b\.?|inr\b) ?\d[\d,.]*(?: ?\/-)?(?: (?:lakhs?|lacs?))?(?:,? (?:per|an?|each|every) [a-z]+)*\.?$|^\d{1,3} (?:days|months|years)$/i;

/** "Ambulance" above "Rs. 1,200 per claim", and "Hernia" above "24 months", are rows of a table. */
function withAmounts(lines: readonly Line[]): Line[] {
  const rows: Line[] = [];
  for (const line of lines) {
    const [name, amount] = [rows.at(-1), line].map((one) =>
      one?.cells.length === 1 && !one.isHeading ? one.cells[0] : undefined,
    );
    const isRow =
      name && amount && isAmount.test(amount.text) && isName(name.text) && BENEFIT.test(name.text);
    if (isRow) rows[rows.length - 1] = { ...rows.at(-1)!, cells: [name, amount], hasGap: line.hasGap };
    else rows.push(line);
  }
  return rows;
}

/** What is answered with a sentence; others head a list: "What is not covered?" */
const asksForOne =
  /^(?:is|are|am|do|does|did|can|could|will|would|shall|should|must|may|has|have|what (?:about|if))\b/i;

/** "Yes.", "3 years.", "Rs 30,000 per eye": a list has names. */
const isShort =
  /^(?:yes|no)(?:[.,]|$)|^(?:(?:₹|rs\b\.?|inr\b|up ?to|after|from|only|within|at most) ?)*\d[\d,.]* ?(?:\/-|%|days|months|years|hours|lakhs?|per|an?|each|every|$)(?!.*:)/i;

/** Of "Q. Is Ayurveda covered?" and "A. Yes, up to Rs 25,000.", the letters say nothing. */
const withoutLetter = (text: string) =>
  text.replace(bullet, "").replace(/^(?:[QA](?:ns\w*)?\d*[.:)-]|Question:|Answer:) */, "");

/** "Is maternity covered?" above "Yes, for two children." says nothing without it: both are told in one. */
function withQuestions(lines: readonly Line[]): Line[] {
  const rows: Line[] = [];
  for (const line of lines) {
    const above = rows.at(-1);
    const [question, answer] = [above, line].map((one) =>
      one?.cells.length === 1 && !one.isHeading ? withoutLetter(one.cells[0]!.text) : "",
    );
    const isAnswer =
      !!question?.endsWith("?") &&
      !!answer &&
      !answer.endsWith("?") &&
      question.length + answer.length < 400 &&
      !answer.endsWith(":") &&
      !/\b(?:following|these)\b/i.test(question) &&
      (asksForOne.test(question) || isShort.test(answer)) &&
      !/^[•●▪*✓✔✗✘-]/.test(line.cells[0]!.text);
    if (isAnswer)
      rows[rows.length - 1] = {
        ...line,
        cells: [{ ...line.cells[0]!, text: `${question} ${answer}` }],
        isReply: true,
      };
    else rows.push(line);
  }
  return rows;
}

interface Item {
  text: string;
  /** Facts stand among the entries of a list, and belong to none. */
  isFact?: boolean;
  /** "Hospital stay | Spectacles" are perhaps of two lists. */
  isOpen?: boolean;
  /** A row of who is insured tells of one person, and of nobody else. */
  isPerson?: boolean;
  chances?: Chances<PolicyRole>;
}

/** What stands below a heading. */
interface Block {
  section?: Section;
  heading?: string;
  /** The heading stands beside them. */
  isBeside?: boolean;
  /** It says the opposite of the one beside it. */
  isAnswer?: boolean;
  /** What it is a part of. */
  outer?: string;
  /** How the heading is set, and the last entry. */
  shape?: string;
  last?: string;
  items: Item[];
}

/** What the lines of each list are. */
export const ROLES = {
  coverageDetails: "pays",
  exclusions: "not",
  waitingPeriods: "wait",
  limits: "share",
  claimSteps: "claim",
} as const satisfies Record<Section, PolicyRole>;

const isClause = /^(?:[A-Z]\.\d+|\d+\.\d+)(?:\.\d+)*[.)]? (?=[A-Z])/;

/** "3.6 Ambulance" above "Rs. 2,500 for each illness": the title of a clause tells what it is about. */
function withTitles(lines: readonly Line[]): Line[] {
  const nameOf = (line?: Line) => {
    const text = line?.cells.length === 1 ? line.cells[0]!.text : "";
    const name = text.replace(isClause, "");
    return name !== text && /^[^.:;?\d]{3,60}$/.test(name.replace(/ ?\(excl ?\d+\)/i, "")) ? name : undefined;
  };
  const isSaid = (at: number) => {
    const [line, next] = lines.slice(at, at + 2);
    const text = line?.cells.length === 1 ? line.cells[0]!.text : "";
    // "Not covered" belongs to the clause above it where no list follows.
    const below = next?.cells[0]?.text ?? "";
    const isList =
      !!below && !isClause.test(below) && !fact.test(below) && !topicOf(below.replace(bullet, ""));
    // Nor does "Covered after 36 months" head the next clause.
    const isAnswer = (isValue.test(text) || /\d+ (?:days|months|years)\b/i.test(text)) && !isList;
    const isHeading = text.endsWith(":") || (!text.endsWith(".") && !isAnswer && !!topicOf(text));
    return !!text && !isHeading && !bullet.test(text);
  };
  const titles = lines.map((line, at) => {
    const name = nameOf(line);
    // Clauses right below each other are a list, like "4.1 Maternity" and "4.2 Teeth".
    const isTitle = name && !nameOf(lines[at - 1]) && isSaid(at + 1);
    // "Room rent" and "Co-payment" head no list.
    return isTitle && (topicOf(name) ?? "limits") === "limits" ? name : undefined;
  });
  return lines.flatMap((line, at) => {
    if (titles[at]) return [];
    const above = titles[at - 1];
    return above
      ? { ...line, cells: [{ ...line.cells[0]!, text: `${above}: ${line.cells[0]!.text}` }] }
      : line;
  });
}

/** Facts, and what else ends a list. */
const fact =
  /^(?:policy|insurance|insurer|certificate|insured|name\b|valid\b|start date|expir|due date|member\b|customer|issued|proposer|nominee|premium|sum insured|period of|date|place|signature|authori[sz]ed|for and on behalf|address|e-?mail|phone\b(?! consult)|website|regd|registered office|cin\b|irdai?|uin\b|gst|page \d|tpa\b|helpline|toll|call\b|contact(?! lens)|yours\b|thank|help\b(?! at)|warm|regards|sincerely|please|kindly|assuring|we (?:look|thank|value|request|wish)|for (?:any|more|further)\b)/i;

/** Whether a line can be the heading of what follows. */
const isTitle = (text: string) =>
  /^\W*\p{L}|^\d+[.)]/u.test(text) &&
  text.length < 80 &&
  // "Section B: Eyes"
  !/[.;,]$|₹|%|: /.test(text.replace(/^(?:section|part) \w+: /i, "")) &&
  // "The 12 illnesses"
  !/\d/.test(
    text.replace(
      /\([^)]*\)|^\W*(?:(?:rule|section|part|clause|article) )?\d+\W|\b\d{1,3} (?!days|months|years|hours)(?=[a-z]+s\b)/gi,
      "",
    ),
  );

/** What headings speak of, and no single entry */
const ofPolicy =
  /^\W*(?:\d+[.)]? )?(?:section|part|what|who|how|when|where|if)\b|^(?:your|our|my) \w+$|\b(?:cover\w*|benefits?|claims?|plans?|polic\w+|add-?ons?|conditions?|notes?|details|sum insured|services?|terms)\b/i;

const isInCapitals = (text: string) => !/[a-z]/.test(text);

/** How a line is set: with a sign or a number, in capitals, further right. */
const shapeOf = ({ text, from }: Cell) =>
  [(bullet.exec(text)?.[0] ?? "").replace(/\w+/, "1").trim(), isInCapitals(text), from].join();

/** Whether a line is surely of another list than the one above it. */
const isOfOther = (section: Section, chances?: Chances<PolicyRole>) =>
  !!chances &&
  Object.entries(ROLES).reduce((sum, [list, role]) => sum + (list === section ? 0 : chances[role]), 0) > 0.7;

/** "3." and "C." count apart. */
function numberOf(text: string) {
  const [, mark = "0"] = /^(\d{1,2}|[A-Z])(?:\.\d)?[.) ](?!\d)/.exec(text) ?? [];
  return /\d/.test(mark) ? Number(mark) : 100 + mark.charCodeAt(0);
}

const ofCard =
  /^(?:valid|policy|(?:cashless|emergency|toll[- ]free|24 ?x ?7)\b|help|customer|total|premium|period|tpa\b|insurer)/i;

/** "24 months for the listed conditions: (a) cataract (b) hernia" */
const ofTimes = /\b(?:days|months|years?) for (?:the )?(?:following|listed|these|specified|named)\b.{0,30}$/i;

/** Which lines stand below which heading. What is not surely in a list is in none. */
export function blocksOf(all: readonly Line[]): Block[] {
  const blocks: Block[] = [{ items: [] }];
  let columns: readonly Cell[] = [];
  /** A table tells more of each entry than its name. */
  let isTable = false;
  const begin = (section?: Section, heading?: string) => {
    blocks.push({ section, heading, items: [] });
    [columns, isTable] = [[], false];
  };
  /** "24 months for the following:" counts some, and then goes on what stood there before. */
  let outer: Block | undefined;
  const beginWithin = (heading: string) => {
    outer = blocks.at(-1);
    begin("waitingPeriods", heading);
  };
  const goBack = () => {
    begin(outer?.section, outer?.heading);
    outer = undefined;
  };
  let chances: Item["chances"];
  const add = (text: string, more?: Partial<Item>) => blocks.at(-1)!.items.push({ text, chances, ...more });

  const lines = withQuestions(withAmounts(withTitles(all).flatMap(listsIn)));
  for (const [at, line] of lines.entries()) {
    ({ chances } = line);
    // An age, or a share in percent, is no clause.
    // "Section | Limit | Opted"
    const isHeadOf = ({ text }: Cell) =>
      /^section$/i.test(text) && line.cells.length > 2 && !line.cells.some((cell) => /\d/.test(cell.text));
    // "Deductible | 75" is no clause.
    const isShare = shared.test(line.cells[0]?.text ?? "");
    const cells = line.cells.filter(
      (cell, at) =>
        !isReference(cell.text) ||
        (at && (columns.length || (isShare && /^\d+$/.test(cell.text)))) ||
        isHeadOf(cell),
    );
    const [cell] = cells;
    const { section, heading = "", items } = blocks.at(-1)!;
    const isEmpty = items.every(({ isFact, text }) => isFact || text === heading);
    const next = lines[at + 1];
    if (line.isHeading) {
      const text = cell?.text ?? "";
      if (line.isBack && outer) goBack();
      else if (ofTimes.test(text)) beginWithin(text);
      else begin(topicOf(text), cell?.text);
      Object.assign(blocks.at(-1)!, { isBeside: true, isAnswer: line.isAnswer });
    }
    if (line.isHeading || !cell) continue;

    // Two short rows of names, or whose cells stand elsewhere than all heads, are of another table.
    const isElsewhere = (line?: Line) =>
      line?.cells.length === 2 &&
      (line.cells.every(({ text }) => isName(text) && !isValue.test(text)) ||
        columns.every(({ from }) => Math.abs(from - line.cells[1]!.from) > 3));
    if (columns.length > 3 && isElsewhere(line) && isElsewhere(next)) columns = [];
    // "Valid from | 01-Jan-2027" below the names of who is insured is nobody.
    if (isOfPersons(columns) && ofCard.test(cell.text)) columns = [];
    // Nor is "Maternity | Rs 50,000".
    if (isOfPersons(columns) && cells.length < columns.length && !cells.some(tellsOfPerson)) columns = [];
    // "Your grade: D | Employee: Asha Rao" is no benefit.
    if (/^(?:your|employee|member|insured|card|name)\b[^:]{0,20}: \S/i.test(cell.text)) columns = [];
    if (cells.length > 1) {
      const names = cells.map(({ text }) => text);
      // Below the heads stands a row: "Gloves | not paid | paid".
      const canBeHeads = !columns.length || (chances?.head ?? 1) > 0.5;
      const topic = canBeHeads ? topicOfHeads(names) : undefined;
      // Of what must wait or is excluded, a table says no more.
      const isRefused = section === "waitingPeriods" || section === "exclusions";
      // "You get the full sum if you have:"
      const isCounted =
        section === "coverageDetails" && /\b(?:for|with|of|in|are|have|following|these):$/i.test(heading);
      const least = isRefused || isCounted || (chances?.wait ?? 0) + (chances?.not ?? 0) > 0.8 ? 2 : 3;
      const areNames = (line?: Line) => isOfNames(line, least);
      // "1. Teeth | 2. Glasses", "Cancer | Stroke | Coma"
      const areEntries =
        names.every((name) =>
          /^(?:(?:\(?(?:\d{1,2}|[a-z]|[ivx]+)[.)]|Excl ?\d\d) ?\p{L}|(?:[•●▪*✓✔✗✘]|\p{Extended_Pictographic}\uFE0F?) ?[\p{L}\d])/u.test(
            name,
          ),
        ) ||
        (!topic && !columns.length && areNames(line) && [lines[at - 1], next].some(areNames));
      // What was learnt of the whole line tells nothing of each.
      if (areEntries)
        for (const name of names)
          add(name, {
            isOpen:
              !section &&
              names.length === 2 &&
              names.every(isName) &&
              !names.some((name) => bullet.test(name) || /^[✗✘×]/.test(name)),
          });
      else if (topic) {
        // "Not payable" can head a table of benefits.
        begin(isEmpty && (section || isUnsure(heading)) ? section : topic, isEmpty ? heading : undefined);
        // "Illness | Months to wait"
        columns = names.length > 2 || /%|\b(?:days|months|years)\b/i.test(names[1]!) ? line.cells : [];
        isTable = names.filter((name) => !/^(?:section|no)\b/i.test(name)).length > 1;
      } else if (
        (columns.length > 0 && isNextHead(line, lines[at - 1], next)) ||
        (isColumnHead(line, columns.length ? undefined : next) &&
          // Below the heads stands a row.
          (!columns.length || (chances?.head ?? 1) > 0.5))
      )
        columns = line.cells;
      // "What | How long"
      else if (
        (chances?.head ?? 0) > 0.8 &&
        // "Parents | Not included (separate policy)"
        !names.some(
          (name) => /\d|^(?:not|excluded|included|covered|paid)\b/i.test(name) || isValue.test(name),
        ) &&
        (next?.cells.length ?? 0) > 1
      )
        columns = names.length > 2 ? line.cells : [];
      else
        for (const row of columns.length ? [cells] : pairsOf(cells))
          add(sentenceOf(row, columns), {
            isFact: fact.test(row[0]!.text),
            isPerson:
              isOfPersons(columns) &&
              (row.some(tellsOfPerson) || (row.length >= columns.length && !BENEFIT.test(row[0]!.text))),
            isOpen:
              !section &&
              row.length === 2 &&
              row.every(
                ({ text }) =>
                  isName(text) && /[a-z]{3}/i.test(text) && !isValue.test(text) && !refuses.test(text),
              ) &&
              row.filter(({ text }) => RARELY_COVERED.test(text)).length === 1,
          });
      continue;
    }

    columns = [];
    const { text } = cell;
    if (line.isReply) {
      const question = text.slice(0, text.indexOf("?") + 1);
      begin(asksForOne.test(question) ? undefined : topicOf(question), question);
      add(text);
      continue;
    }
    const [sign = ""] = bullet.exec(text) ?? [];
    const parts = sign ? undefined : apart(text);
    if (parts) {
      const topic = topicOf(parts.heading);
      // "Co-payment: 20%" says by itself what it is.
      const isList = topic === "exclusions" || topic === "coverageDetails";
      // "Waiting: 24 months" below "Section B: Maternity" is of this section.
      begin(topic, !isList && /^section\b/i.test(heading) ? heading : parts.heading);
      blocks.at(-1)!.outer = heading;
      for (const sentence of sentencesIn(isList ? parts.rest : text)) add(sentence);
      // What stands below may go on with the list above, but is not covered for that.
      if (!/:$|^\(?1[.)]/.test(parts.rest)) begin(isList ? undefined : section, isList ? undefined : heading);
      continue;
    }
    // "First 24 hours are not paid" and "No payment for treatment at home" head nothing.
    const isEntry =
      (chances?.head ?? 1) < 0.05 &&
      (/ (?:is|are|will|does|do) /i.test(text) || (/^no /i.test(text) && !wordsOf(text).every(isGeneral))) &&
      !text.endsWith(":");
    // A sentence that was only broken there goes on in small letters.
    const isOpenEnd =
      (chances?.head ?? 0) > 0.5 || /^(?:[^a-z]|\(?[a-z][.)])/.test(next?.cells[0]?.text ?? "a");
    // "Parents are not covered." heads nothing, either; "These are not covered." does.
    const isSentence =
      text.endsWith(".") &&
      (text.split(" ").length > 4 ||
        (/ (?:is|are|do|does) /.test(text) && !wordsOf(text).every((word) => isGeneral(word))));
    // "Cover for parents" below "Not taken" stays there while it is set as the others are, and as no heading is.
    const { shape: headed, last } = blocks.at(-1)!;
    const shape = shapeOf(cell);
    const isAmong =
      !!section &&
      !!headed &&
      shape !== headed &&
      (last ? last === shape : !!sign && shape === shapeOf(next?.cells[0] ?? cell)) &&
      !text.endsWith(":") &&
      !wordsOf(text).every(isGeneral);
    // "(D) PROCEDURE" is set as "(C) RESTRICTIONS" was, and as no entry between them.
    const isNextHeading =
      shape === headed && !!last && last !== shape && isInCapitals(text) && !/\d{2}|[.;,]$/.test(text);
    blocks.at(-1)!.last = shape;
    const topic =
      (isEntry || isSentence || isAmong ? undefined : topicOf(text)) ??
      (!isAmong && isOpenEnd && text.length < (text.endsWith(":") ? 200 : 80)
        ? topicOfLead(text)
        : undefined);
    // "Hospitals outside the list" ends the exclusions, and heads no others.
    const isLast =
      !!topic &&
      topic === section &&
      !isEmpty &&
      (chances?.head ?? 1) < 0.5 &&
      isOfOther(topic, next?.chances);
    // "What if I fall ill abroad?" heads an answer.
    if ((topic && !isLast) || /\?$/.test(text)) {
      begin(topic, text);
      blocks.at(-1)!.shape = shape;
      continue;
    }
    // "3. Conditions" below "2. Exclusions", the entries of which are counted otherwise
    const number = numberOf(text);
    const isNext =
      number > 1 &&
      number === numberOf(heading) + 1 &&
      !items.some(({ text }) => !/^\d+\.\d/.test(text) && numberOf(text) === number - 1);
    // Within a list, a short entry looks like a heading, too.
    const isBefore = !!section && isOfOther(section, next?.chances);
    const isAfter =
      !!lines[at - 1]?.hasGap ||
      isUnsure(text) ||
      ofPolicy.test(text) ||
      (isInCapitals(text) &&
        !/^(?:HIV|AIDS|ICU|OPD|AYUSH)\b/.test(text) &&
        !items.some((item) => isInCapitals(item.text)));
    // "If he has to go to hospital"
    const isClause = /^(?:if|when|what|where|how|who)\b[^,.]*$/i.test(text);
    const isNamed =
      !isAmong &&
      (chances?.head ?? 0) >
        (isClause || ((isNext || isAfter) && isInCapitals(text))
          ? 0.3
          : section === "waitingPeriods"
            ? 0.9
            : 0.5) &&
      (isNext ||
        !section ||
        (!isEmpty &&
          !sign &&
          ((isBefore && (isAfter || (chances?.head ?? 0) > 0.8)) || (isAfter && !BENEFIT.test(text)))));
    // "Value added services" ends a list of exclusions.
    const isOther =
      !isAmong &&
      section === "exclusions" &&
      !(isEmpty || sign || BENEFIT.test(text)) &&
      /\b(?:services|program(?:me)?s?|benefits|features|covers)$/i.test(text) &&
      (chances?.head ?? 0) > 0.1 &&
      (next?.chances?.pays ?? 0) > 0.8;
    // "We pay only after an accident:", "The following are new:"
    const isLead =
      !sign &&
      text.length < 90 &&
      next?.cells.length === 1 &&
      ((!section && /:$|\bfollowing\b[^.]*$/i.test(text)) || (isLifted(text) && !text.endsWith("."))) &&
      isName(next.cells[0]!.text.replace(bullet, ""));
    // "The following are covered only after 24 months:"
    const isOfWaits =
      !sign &&
      text.length < 110 &&
      (ofTimes.test(text) ||
        (/:$|\bfollowing\b[^.]*$/i.test(text) &&
          /\b(?:days|months|years?)\b/i.test(text) &&
          waits.test(text))) &&
      !!next?.cells.every((cell) => isName(cell.text.replace(bullet, "")));
    if (isOfWaits) {
      beginWithin(text);
      continue;
    }
    const isCounted = (entry: string) => /^\W*(?:[a-z]|[ivx]+|\d{1,2})[.)]/i.test(entry);
    if (outer && items.length && items.every((item) => isCounted(item.text)) && !isCounted(text)) goBack();
    // "Accident rider" above its sum
    const isRider =
      !sign &&
      section !== "exclusions" &&
      /^(?:\D{3,50}\brider|rider\b[^.₹]{3,50})$/i.test(text) &&
      /\d/.test(textOf(next?.cells ?? []));
    if (isLead || isNextHeading || isRider || fromWhen(text) || (isTitle(text) && (isNamed || isOther))) {
      begin(undefined, text);
      blocks.at(-1)!.shape = shape;
    } else if (fact.test(text) && section !== "claimSteps") begin();
    if (isTable && blocks.at(-1)!.section === "coverageDetails") {
      // What the table says of a name alone was not read; a sentence stands below the table.
      if (isName(text) && !isEntry && !text.endsWith(".")) {
        add(`${text}: …`, { isFact: true });
        continue;
      }
      begin();
    }
    for (const sentence of sentencesIn(text)) add(sentence);
  }
  return blocks;
}
