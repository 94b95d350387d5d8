import { amountsIn, figuresIn, foreign, inFigures, inWords, PERSON, rupees, UNREAD } from "./facts";
import { type Line, textOf } from "./lines";
import { headOf } from "./rows";

/* Many amounts stand on a policy. Each gets points for what stands around it: the best is the sum insured. */

/** An amount, with what stands around it. */
interface Amount {
  value: number;
  /** As it is printed, where it is no rupees. */
  abroad?: string;
  /** The head of its column. */
  head: string;
  /** That, the name of its row, what stands above both, and the words before it. */
  name: string;
  after: string;
  /** What its whole line says. */
  row: string;
  line: Line;
  /** The number of its line, and of its cell. */
  at: number;
  column: number;
}

/** Only the new one counts: "increased from 5 lakh to 7 lakh". */
const raised =
  /\b(?:increase[sd]?|raised|enhanced|revised|changed|reduced|lowered|decreased|(?:goes|went) (?:up|down)|rises?) from .{0,5}?\d[\d,.]*(?: ?\/-)?(?: ?(?:lakhs?|lacs?|l))? to\b/gi;

const mended = (text: string) =>
  inFigures(text.replace(inWords, ""))
    .replace(raised, " ")
    // "51", of which a camera reads "5l"
    .replace(/(?<=(?<![\d₹,.] ?)\b\d)l\b/g, "1")
    // "Rs 4 950", "16 ,735"
    .replace(/(?<=,\d) (?=\d\d\b)|(?<=,\d\d) (?=\d\b)/g, "")
    .replace(/(?<=\d) ?, ?(?=\d{3}\b)|(?<=(?<![\d,./-])\d\d?)[ .](?=\d{3}(?![\d,]))/g, ",");

function amountsOf(lines: readonly Line[]): Amount[] {
  return lines.flatMap((line, at) => {
    const row = textOf(line.cells).slice(0, 400);
    // "Sum | Insured | Rs 5 | Lakh": a camera tore the line.
    const hasSum = (text: string) => amountsIn(text).some((one) => one >= 1000);
    const isTorn = hasSum(row) && !line.cells.some(({ text }) => hasSum(text));
    const cells = isTorn ? [{ ...line.cells[0]!, text: row }] : line.cells;
    return cells.flatMap((cell, column) => {
      const { text, figures } = figuresIn(mended(cell.text));
      const label = cells
        .slice(0, column)
        .findLast((one) => !/\d{3}|\d ?(?:lakh|lac|l|crore|cr)s?\b/i.test(one.text))?.text;
      const inRupees = figures.slice(0, 50).map(({ value, from, to }, place): Amount => {
        // "her mother Sarla (63) for Rs 3 lakh"
        const last = figures.slice(0, place).findLast((one) => one.value >= 1000);
        const before = text
          .slice(last?.to ?? 0, from)
          .trim()
          .slice(-90);
        const isNamed = place || /[a-z]{3}/i.test(before.replace(/\b(?:rs|inr|rupees)\b/gi, ""));
        const { head = "", title } = isNamed ? {} : headOf(lines, at, column);
        const name = [title, head, label, before].filter(Boolean).join(" | ");
        // "Sum insured (in lakhs): Rs 5"
        const isInLakhs = value < 1000 && /\b(?:in|rs|inr|rupees)\b[ .]*(?:lakh|lac)s?\b/i.test(name);
        const after = text.slice(to, Math.min(to + 80, figures[place + 1]?.from ?? Infinity));
        return { value: isInLakhs ? value * 1e5 : value, head, name, after, row, line, at, column };
      });
      const others = [...cell.text.matchAll(foreign)].map(({ 0: abroad, index }): Amount => {
        const name = [label, cell.text.slice(0, index)].join(" | ");
        const [value = 0] = amountsIn(abroad.replace(/[^\d,.]/g, ""));
        return { value, abroad, head: "", name, after: "", row, line, at, column };
      });
      return [...inRupees, ...others];
    });
  });
}

const named =
  (words: RegExp) =>
  ({ name }: Amount) =>
    words.test(name);

/** What speaks for the sum insured, and what against it. Written policies told how much. */
const SIGNS: readonly (readonly [points: number, test: (one: Amount, all: readonly Amount[]) => boolean])[] =
  [
    [
      1.5,
      named(
        /\bsum[ -]?[il]ns|sum assured|amount insured|insured (?:amount|sum)|\bs\.?i\b|bima ra+shi|insurance sum/i,
      ),
    ],
    [
      0.5,
      named(
        /\bcover(?:age)?\b(?! starts)|insured for|limit of indemnity|liability|protect|annual limit|medical aid|(?:\bpar[iy]vaa?r|famil).*(?:up ?to|has|gets?)/i,
      ),
    ],
    [
      1,
      ({ after }) =>
        /^\W*(?:\/|(?:rupees )?(?:per|an?|each|every|with?in (?:an?|each|one|the)|for (?:an?|each|every|one|the|you))) ?(?:(?:whole|policy|insurance|calendar) )?(?:family|year|annum)|\bin all\b|\b(?:for|in) the year\b/i.test(
          after,
        ),
    ],
    [1, ({ abroad, name }) => !!abroad && /medical|hospital/i.test(name)],
    // Of an accident policy
    [1, ({ name }, all) => /\bdeath\b/i.test(name) && !all.some((one) => /\binsured\b/i.test(one.name))],
    // Beside a sum for every illness
    [
      -1,
      ({ name }, all) =>
        /accident/i.test(name) &&
        all.some((one) => one.value >= 25_000 && !/accident|death|disab|loss of/i.test(one.name)),
    ],
    // "Daily cash"
    [0.5, ({ row }) => /\b(?:per|an?|each|every) day\b|\bdaily\b/i.test(row)],
    [1.5, ({ value }) => value % 5e4 === 0],
    [1.5, ({ value }) => value % 1000 === 0],
    [0.5, ({ value }) => value >= 1e5],
    [1.5, (one, all) => all.find(({ at, value }) => at === one.at && value >= 25_000) === one],
    [0.5, ({ at }, all) => at < all.at(-1)!.at / 3],
    [1, named(/\b(?:present|current) (?:sum|cover)/i)],
    [-1, named(/\bpre(?:m|rn)|\b(?:paid|payable|received|renew\w*|price|costs?)\b/i)],
    [-1.5, named(/\b(?:total|effective|enhanced)\b|limit of cover/i)],
    // "₹25 lakh + ₹5 lakh bonus", "10 lakh deductible"
    [
      -2.5,
      ({ after }) => /^\W*(?:(?:no[- ]claims?|cumulative|loyalty) )?(?:bonus|ncb|deductible)\b/i.test(after),
    ],
    [-2.5, named(/bonus|boost|\bncb\b|\bcb\b|recharge|restor/i)],
    [
      -2.5,
      named(
        /deductible|threshold|excess\b|\b(?:at least|(?<!and )above|minimum|more than|exceeds?|below|less than|over|beyond|cross\w*|first|choose) ?(?:₹|rs\.?|inr|rupees)?\W*$/i,
      ),
    ],
    [
      -1,
      named(/previous|\bprev\b|expiring|earlier|\bold\b|former|last year|existing|\bwas\b|until now|next/i),
    ],
    // "2 crore people trust us"
    [-4, ({ after }) => /^\W*(?:indians|people|customers|families|lives|members|employees)\b/i.test(after)],
    [-1.5, ({ head, line }) => /^limit/i.test(head) && (line.chances?.pays ?? 0) > 0.5],
    // What is paid for one thing
    [
      -1,
      named(
        /room|icu|ambulance|\bhome\b|matern|deliver|cataract|ayush|opd|donor|new ?born|check|dental|domicil|nursing|surger|angiopl|pacemaker|transplant|dialysis|\beye|knee|hernia|per claim|rider|add-?on|critical|ivf|hearing|optional|cash|sub-?limit|claim|bill\b|income|wages?/i,
      ),
    ],
  ];

/** What has fewer points is something else. */
const LEAST = 3;

const odds = (chance = 0.5) => Math.log((chance + 0.01) / (1.01 - chance));

function ranked(lines: readonly Line[]) {
  // Sums are round; what is not is somebody's number.
  const all = amountsOf(lines)
    .filter(({ value }) => value >= 1000 && (value % 1000 === 0 || value < 5e5))
    .slice(0, 400);
  return all
    .map((one) => {
      const { chances } = one.line;
      const ofLists = chances ? chances.pays + chances.not + chances.wait + chances.share + chances.claim : 0;
      const learnt = 0.4 * odds(chances?.sum) - 0.8 * ofLists;
      return {
        ...one,
        points: SIGNS.reduce((sum, [points, test]) => sum + (test(one, all) ? points : 0), learnt),
      };
    })
    .sort((a, b) => b.points - a.points);
}

const told = ({ value, abroad, row }: Amount) =>
  abroad ??
  (value < 25_000 && /\b(?:per|an?|each|every) day\b|\bdaily\b/i.test(row)
    ? `${rupees(value)} per day`
    : rupees(value));

/** "Plan | Sum insured" stands above what could be bought. */
const ofPlans = /^(?:plan|option|grade|variant|categor(?:y|ies)|slab)s?$|\bsum insured options\b/i;

/** "Loss of one eye: Rs 40,000", "Air accident: Rs 1 crore" */
const ofPart = /\b(?:loss of|one (?:eye|limb|hand|foot)|partial|air|flight)\b/i;

const ofSums = /insured|assured|\bcover(?: ?\([^)]*\))?$|\bs\.?i\b/i;

const ofGrade = /\b(?:grades?|levels?|bands?|officers?|workers?|staff|managers?|executives?|others)\b/i;

/** "Rs 3, 5 or 10 lakh", of which each chose one */
const ofChoice =
  /^(?!.*\b(?:from|increas\w+|raised|enhanced)\b).*\d ?(?:lakhs?|lacs?|l)?,? (?:or|and|to|\/) (?:(?:₹|rs\b\.?) ?)?\d[\d.]* ?(?:lakhs?|lacs?|l|crores?)\b|\d,\d{3} ?\/ ?(?:(?:₹|rs\b\.?) ?)?\d[\d,]*,\d{3}\b/i;

export function sumInsuredIn(lines: readonly Line[]) {
  const all = ranked(lines);
  const amounts = all.filter(({ points }) => points > LEAST);
  const [best] = amounts;
  if (!best) return;
  // "Sum insured | 4 lakh | 8 lakh", "self Rs 5,00,000, parents Rs 2,00,000"
  const isOpen = all.some(
    (one) =>
      one.at === best.at &&
      one.value !== best.value &&
      one.value >= 25_000 &&
      (one.points > Math.max(LEAST, best.points - 2) ||
        (one.points > 1 && one.column === best.column && (PERSON.test(one.name) || ofGrade.test(one.name)))),
  );
  // "Maximum for one person" above "Maximum for the family"
  const isClose = amounts.some(
    (one) =>
      one.value !== best.value && one.points > best.points - 0.5 && !(one.head && one.head === best.head),
  );
  if (
    isOpen ||
    isClose ||
    ofChoice.test(best.row) ||
    amounts.every(({ value, row }) => value !== best.value || ofPart.test(row)) ||
    (!best.abroad && isAbroad(lines, best.value))
  )
    return UNREAD;
  // One for each person, below each other
  const column = amounts.filter(
    ({ head, row }) =>
      head &&
      head === best.head &&
      (!/\brider\b/i.test(row) || row === best.row) &&
      (PERSON.test(`${row} ${best.row}`) || ofSums.test(head)),
  );
  const each = [...new Set((column.includes(best) ? column : [best]).sort((a, b) => a.at - b.at).map(told))];
  const areOptions =
    each.length > 4 ||
    !ofSums.test(best.head) ||
    lines.some(({ cells }) => ofPlans.test(cells[0]?.text ?? ""));
  return each.length > 1 && areOptions ? UNREAD : each.join(" and ");
}

/**
 * Below "Limit (USD)", a figure alone is not in rupees, also where its commas stand as in India; and a camera can see "$"
 * for "₹".
 */
function isAbroad(lines: readonly Line[], sum: number) {
  const text = lines.map(({ cells }) => textOf(cells)).join("\n");
  const inRupees = text.match(/(?:₹|\b(?:rs|inr|rupees)\b\.?)\W{0,3}\d[\d,.]*/gi) ?? [];
  return (
    /(?<!\d ?)\b(?:usd|us ?\$|eur|gbp|(?:us )?dollars?|euros?)(?![a-z]| ?\d)|\$ ?\d{1,3},\d{2,3}/i.test(
      // "Premium in USD on request"
      text.replace(/^.*\bpremium\b.*$/gim, ""),
    ) &&
    !/\d ?(?:lakh|lac|l|crore|cr)s?\b/i.test(text) &&
    !inRupees.some((amount) => amountsIn(amount)[0] === sum)
  );
}
