import { type Cell, distance, nearest } from "../labReports/table";
import { BENEFIT, HEAD, type Section, topicOf } from "./headings";
import type { Line } from "./lines";

/** A name without anything that is said of it. */
export const isName = (text: string) =>
  !/\d|[:.]| [–-] |\b(?:is|are|will|shall|can|may|must|pays?|covers|covered|included|excluded|free|paid|payable|waived)\b/i.test(
    text.replace(/ (?:that|which|who)\b.*/i, ""),
  );

export const columnName =
  /\b(?:names?|members?|persons?|relation\w*|age|dob|birth|gender|sex|sum|insured|bonus|premium|benefits?|covers?|covered|coverage|limits?|plans?|wait\w*|illness\w*|events?|amount|status|before|after|from|till|co-?pay\w*|diseases?|remarks?|details|description|title|silver|gold|platinum|basic|plus|max)\b/i;

/** The head of a column of names. */
const ofPersons =
  /^(?:(?:covered|insured|family) )?(?:members?|persons?|dependents?|dependants?|lives)\b|^names?\b(?! of (?:the )?(?:benefit|cover|plan|product))|^insured(?:['’]s)?(?: (?:persons?|names?|members?))?$/i;

/** A table of who is insured */
export const isOfPersons = (columns: readonly Cell[]) => columns.some(({ text }) => ofPersons.test(text));

/** "Wife", "44 years", "12/04/2001" */
export const tellsOfPerson = ({ text }: Pick<Cell, "text">) =>
  /^(?:self|employee|wife|husband|spouse|son|daughter|father|mother|child|(?:in-?law|dependent|depend[ae]nt)\b.*|(?:male|female|[mf])\b.*)\W*$|^\d{1,2}(?: (?:years|yrs?))?$|^\d{1,2}[./ -](?:\d{1,2}|[a-z]{3})[./ -]\d{2,4}$/i.test(
    text,
  );

/** "Latha Rao, 49, wife" */
export function isSomebody(text: string) {
  const [name = "", ...others] = text.replace(/\.$/, "").split(", ");
  return (
    /^(?:\w+: )?(?:[A-Z][\w.]* ?){1,4}$/.test(name) &&
    others.length > 0 &&
    others.every((text) => tellsOfPerson({ text }))
  );
}

/** What stands in a row, and names no column. */
export const isValue =
  /^(?:(?:not )?(?:covered|included|payable|applicable|available|opted|taken|chosen|selected)|excluded|yes|no|nil|none|n\.?a\.?|waived|completed?|served|over|[✓✔✗✘×-])$|^(?:no (?:limit|cap|sub-?limit)|any|unlimited|actuals?|covered from (?:the |day|first|start))\b/i;

const hasFigure = ({ text }: Cell) => /\d/.test(text.replace(/\([^)]*\)/g, ""));

const time = /\b\d+ (?:days?|months?|years?)\b/i;

/** "Name | Relation | Sum insured" names the columns of what follows. */
export function isColumnHead(line: Line, next?: Line) {
  const cells = line.cells.filter(({ text }, at) => at || !/^(?:s[lr]?\.? ?no\b\.?|no\.?|#)$/i.test(text));
  // "Particulars | 1 year | 2 years"
  const isOfYears =
    HEAD.test(cells[0]?.text ?? "") && cells.slice(1).every(({ text }) => /^\d years?$/i.test(text));
  // "Feature | Grade 1 to 4 | Parents"
  const isOfGroups =
    HEAD.test(cells[0]?.text ?? "") &&
    !cells.some(({ text }) =>
      /^(?!(?:s\.?i\b|sum|plan|grade|option)).*(?:\d{3}|₹|%|\d ?(?:l|cr))/i.test(text),
    );
  if (cells.length > 2 && (isOfYears || isOfGroups)) return true;
  // "Member | Insured since | 30 days | Listed operations (24 months)"
  const isOfWaits =
    cells.length > 3 &&
    isOfPersons(cells) &&
    cells.some(({ text }) => time.test(text)) &&
    cells.every(({ text }) => isName(text.replace(time, "")));
  if (isOfWaits) return true;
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
  /\by(?:es)? ?\/ ?no?\b|^(?:what (?:we|you) \w+|how (?:much|long)|details?|description|limits?|status|opted|taken|selected|remarks?|amount(?: ?\/ ?\w+)?|covered(?:\?| \(.*)?|coverage|included|payable|available|benefits?|your plan|compensation)$/i;

/** "Compensation (% of capital sum insured)" */
const unit = / ?\(?(?:(?:as|in) )?(?:%|\bper ?cent(?:age)?\b)(?: of .*)?\)?/i;

/** Figures below such a head are no rupees. */
export const isShareHead = ({ text }: Pick<Cell, "text">) =>
  unit.test(text) && !/\d/.test(text) && text.length < 60;

/** A row of a table as a sentence: "Ambulance: ₹2,000", "Cataract: waiting period 24 months". */
export function sentenceOf([name, ...others]: readonly Cell[], columns: readonly Cell[]) {
  // Where no cell is empty, their order is surer than their places.
  const isWhole = columns.length === others.length + 1;
  const headOf = (cell: Cell) => (columns.length ? nearest(cell, columns) : undefined);
  // "Section | Limit | Opted" above "OPD | 5,000 | No", or "Doctor on phone | - | Yes"
  const answer = others.find(
    (cell) =>
      others.length === 2 &&
      /^(?:yes|no)$/i.test(cell.text) &&
      /^(?:opted|taken|covered|included|selected|status)\b/i.test(headOf(cell)?.text ?? ""),
  );
  const isNothing = ({ text }: Cell) => /^no$/i.test(answer!.text) || /^[–-]$/.test(text);
  const details = others.flatMap((cell, at) => {
    if (answer && cell !== answer && isNothing(cell)) return [];
    const above = isWhole ? columns[at + 1] : headOf(cell);
    // "… How … much …": of heads, stains hide nothing.
    const name = above && isShareHead(above) ? above.text.replace(unit, "") : above?.text;
    const head = above && { ...above, text: name!.replace(/(?:^| )…(?: |$)/g, " ").trim() };
    // "Your share: 10%" below "Amount (Rs)"
    const isOther = /%$/.test(cell.text) && /\(rs\b/i.test(head?.text ?? "");
    // Heads that a camera ran together name no cell.
    const isOfOne = isWhole || others.filter((one) => headOf(one) === above).length < 2;
    const isNamed =
      head?.text && distance(cell, head) < 12 && isOfOne && !isPlainHead.test(head.text) && !isOther;
    const text = cell.text.replace(/^y$/i, "Yes").replace(/^n$/i, "No");
    return isNamed ? `${head.text} ${text}` : text;
  });
  const person = columns.find(({ text }) => ofPersons.test(text));
  if (person && distance(name!, person) < 12) return `${person.text}: ${[name!.text, ...details].join(", ")}`;
  return !others.length
    ? name!.text
    : `${name!.text.replace(/[:\s–-]+$/, "")}${name!.text.endsWith("?") ? "" : ":"} ${details.join(", ").replace(/^[:\s–-]+(?=[^,:\s–-]|$)/, "")}`;
}

const isTime = (text: string) =>
  /^(?:(?:after|first) )?(?:one|two|three|four|five)(?: policy)? (?:months?|years?)$/i.test(text);

/** "Cancer | Stroke | Coma", and not "Two years | Glaucoma, varicocele" */
export const isOfNames = (line?: Line, least = 3) =>
  !!line &&
  line.cells.length >= least &&
  !isColumnHead(line) &&
  line.cells.every(
    ({ text }) => isName(text) && !isValue.test(text) && !isTime(text) && /[a-z]{3}/i.test(text),
  );

/** "Insured: Abdul Rahim", "Helpline 1800 121 7788" */
const isPair = ({ text }: Cell) => /\w\.?: ?\S|^[a-z][a-z. -]+ \d[\d -]{7,}\d$/i.test(text);

/** "Policy no. | 4411 | Sum insured | ₹5,00,000" are two rows beside each other. */
export const pairsOf = (cells: readonly Cell[]) =>
  // "Policy no.: 4411 | Issued: 29/06/2026"
  // and "Dental: fillings and crowns | Not covered" is one.
  isPair(cells[0]!) &&
  cells.filter(isPair).length * 2 >= cells.length &&
  !cells.slice(1).some(({ text }) => isValue.test(text) || /^(?:up ?to |₹|(?:rs|inr)\b)/i.test(text))
    ? cells.map((cell) => [cell])
    : cells.length > 3 &&
        cells.length % 2 === 0 &&
        cells.every((cell, at) => at % 2 || !(hasFigure(cell) || isValue.test(cell.text)))
      ? cells.flatMap((cell, at) => (at % 2 ? [] : [[cell, cells[at + 1]!]]))
      : [[...cells]];

/** Above the names of what somebody can have */
const OF_ILLS = /^(?:illness(?:es)?|diseases?|ailments?|operations?|surger(?:y|ies)|conditions?)$/i;

/** "Benefit" and "Included" are heads. */
const isHead = ([first = "", ...others]: readonly string[]) =>
  (HEAD.test(first) || (OF_ILLS.test(first) && others.every((name) => !isValue.test(name)))) &&
  !others.some((name) => /^(?:not |excluded)/i.test(name));

const headWord =
  /^(?:years?|months?|days?|ages?|office|place|city|branch|phone|hours|time|dates?|pays?|to|rates?|price|fee|cost|who|what|when|how .*|(?:months|years|days) .*|.* (?:months|years|days|rs\.?))$/i;

/** "Year | Bonus" below a row with figures, and above another one, begins a table of its own. */
export function isNextHead({ cells }: Line, above?: Line, next?: Line) {
  const names = cells.map(({ text }) => text);
  const isThing = BENEFIT.test(names[0]!) && !OF_ILLS.test(names[0]!) && !HEAD.test(names[0]!);
  const heads = names.filter(
    (name) => columnName.test(name) || headWord.test(name) || HEAD.test(name) || OF_ILLS.test(name),
  );
  return (
    !isThing &&
    !!above?.cells.some(hasFigure) &&
    next?.cells.length === cells.length &&
    next.cells.some(hasFigure) &&
    !cells.some(hasFigure) &&
    !names.some((name) => isValue.test(name) || name.length > 25) &&
    heads.length * 2 >= names.length
  );
}

const isHeadName = (name: string, at: number) =>
  (!at || !isValue.test(name)) && (HEAD.test(name) || columnName.test(name) || !!topicOf(name));

/** What the heads of a table tell of its rows; nothing where a row has none. */
export function topicOfHeads(names: readonly string[]): Section | undefined {
  // "What happened | % of the sum insured"
  const areShares = isShareHead({ text: names[1]! }) && /\b(?:sum|s\.?i|csi|payable)\b/i.test(names[1]!);
  if (names.length === 2 && areShares && isName(names[0]!)) return "coverageDetails";
  const isRow =
    // "Diseases existing at entry | after two years"
    (names.length === 2 &&
      /^(?:(?:covered|paid|payable) )?(?:only )?(?:after|from) (?:the )?(?:first )?\w+ (?:days?|months?|years?)\b/i.test(
        names[1]!,
      )) ||
    // "Up to this amount nothing is paid by us."
    names.some((name) => /\d|₹|[a-z]{2} \S.{15,}\.$/.test(name.replace(/\([^)]*\)/g, ""))) ||
    (!isHead(names) &&
      // "Room rent | Any", "You need glasses | We pay nothing"
      ((names.length === 2 && !names.every(isHeadName)) ||
        names.slice(1).some((name) => isValue.test(name)) ||
        names.some((name) => BENEFIT.test(name) && !topicOf(name))));
  if (isRow) return;
  // "Item | Limit", "Event | Sum paid"
  const isOfAmounts =
    /^(?:limits?(?: (?:per|an?|for|in|\().{0,20})?|(?:sum|amount)(?: (?:paid|payable|insured))?|maximum.*|(?:we pay|you get).*)$/i;
  if (names.length === 2 && (HEAD.test(names[0]!) || OF_ILLS.test(names[0]!)) && isOfAmounts.test(names[1]!))
    return "coverageDetails";
  const topics = names.map((name) => (/^limits?\b/i.test(name) ? undefined : topicOf(name)));
  // "Service | Limit | You pay"
  const isOfShares = names.length > 2 && HEAD.test(names[0]!) && topics.at(-1) === "limits";
  return isOfShares ? "coverageDetails" : topics.find(Boolean);
}

/** Whether a cell has more figures than a share, or a remark */
const isFigured = ({ text }: Cell) => /\d/.test(text.replace(/\([^)]*\)|\d+ ?%/g, ""));

/** "Up to sum insured" is what a table says of one row, and heads no sum below it. */
const isOfSum = /\b(?:up ?to|within|as per|full) (?:the |your )?(?:\w+ )?(?:sum insured|s\.?i)\b/i;

/** What stands above a cell: the head of its column, or a title. */
export function headOf(lines: readonly Line[], at: number, column: number) {
  const { cells } = lines[at]!;
  const cell = cells[column]!;
  for (const row of lines.slice(Math.max(0, at - 14), at).reverse()) {
    // Where no cell is empty, their order is surer than their places.
    const isWhole = row.cells.length === cells.length;
    const above = isWhole ? row.cells[column]! : nearest(cell, row.cells);
    const isName = /[a-z]{2}/i.test(above.text) && !/\d{3}/.test(above.text) && !isOfSum.test(above.text);
    const isAlone = row.cells.length === 1;
    const hasNone = !row.cells.some(isFigured);
    if ((isAlone || hasNone) && isName && distance(above, cell) < (isWhole ? 20 : 12))
      return { [isAlone ? "title" : "head"]: above.text };
    if (isAlone && hasNone) break;
  }
  return {};
}
