import { dayText } from "@/domain/date";
import { inFigures as spokenInFigures } from "@/domain/spokenNumbers";
import { distance, nearest } from "../labReports/table";
import type { PolicyRole } from "../lines/roles";
import { datesIn, months } from "../papers/dates";
import { sentencesIn } from "./blocks";
import { refused } from "./headings";
import { type Line, textOf } from "./lines";

/** What was said of another policy. */
export const otherPolicy =
  /\b(?:previous|prev|expiring|old|earlier|former|(?:last|next) (?:year|policy)|master|existing (?:policy|insurer)|portability)\b/i;

/** What was said of one person, of a part of the policy, or of what could have been. */
const other =
  /\b(?:spouse|wife|husband|father|mother|son|daughter|rider|add-?on|upgrade|example|without|if you|for accidents?)\b/i;

const day = String.raw`(?<![\d/])\d{1,2}(?:[./-]\d{1,2}[./-]|(?:st|nd|rd|th)?[ -]*(?:${months})[a-z]*[ ,.'-]*)(?:\d{4}|\d{2})(?![\d/])`;
export const days = new RegExp(day, "gi");

/** "USD 50,000", "US$ 1,00,000", "30,000 euros" */
export const foreign =
  /(?:(?<![a-z])(?:usd|eur|gbp|aed|sgd|cad|aud|us ?\$|euros?|dollars?)|[£€])\W{0,2}\d[\d,]*(?:\.\d+)?(?: million\b)?|(?<![\d,.])\d[\d,]*(?:\.\d+)? ?(?:million )?(?:usd|eur|gbp|aed|sgd|cad|aud|euros?|(?:us )?dollars?)\b/gi;

/** Rupees in a text, and where they stand in it: "₹5,00,000", "Rs. 5 Lakhs", "INR 500000/-". Days, codes and percentages are none. */
export function figuresIn(written: string) {
  const text = written
    .replace(days, " ")
    // "enrolled for 2026-27"
    .replace(
      /(?<![\d,.]|(?:₹|\brs\b\.?|\binr\b) ?)20(\d\d) ?[-–/] ?(?:20)?(\d\d)(?![\d,.]*\d)/gi,
      (years, from, to) => (Number(to) - Number(from) === 1 ? " " : years),
    )
    .replace(foreign, " ")
    // "5.00,000" and "5, 00, 000"
    .replace(/(?<=\d)(?:\.|, )(?=\d\d,? ?\d{3}\b)|(?<=\d,\d\d)(?:\.|, )(?=\d{3}\b)/g, ",")
    .replace(/\b(?:rs|inr)\.?(?=\d)/gi, "₹")
    .replace(/\/(?=(?:year|yr|annum|family)\b)/gi, " ");
  const amounts =
    /(?<![\d/A-Z-])(\d[\d,]*(?:\.\d+)?)(?! ?%|[/:]?[A-KM-Z\d]|:\d)(?:\/-)?\s*(lakhs?\b|lacs?\b|l\b|crores?\b|cr\b)?/gi;
  const figures = [...text.matchAll(amounts)].map(({ 0: whole, 1: digits, 2: unit = "", index: from }) => {
    const times = /^l/i.test(unit) ? 1e5 : /^c/i.test(unit) ? 1e7 : 1;
    return { value: Number(digits!.replaceAll(",", "")) * times, from, to: from + whole.length };
  });
  return { text, figures };
}

export const amountsIn = (text: string) => figuresIn(text).figures.map(({ value }) => value);

/** A label names what stands behind it, beside it, or below it in its column: all that can be read there. */
export function valuesFor<T>(
  lines: readonly Line[],
  label: RegExp,
  reader: (text: string) => T | undefined,
  isOther = (subject: string) => otherPolicy.test(subject) || other.test(subject),
): T[] {
  const inside = new RegExp(`^(.*?)(?:${label.source})(.*)`, "i");
  const named = lines.flatMap(({ cells }, index) =>
    cells.flatMap((cell, at) => {
      const [found, before = "", rest = ""] = inside.exec(cell.text.replace(/… /g, "")) ?? [];
      // "Critical illness rider | sum insured Rs 10,00,000"
      const name = /\d/.test(rest) ? (cells[at - 1]?.text ?? "") : "";
      const subject = `${name} ${before}`.slice(-40);
      return found === undefined || isOther(subject) || isOther(rest.replace(/\d.*/, ""))
        ? []
        : { cells, index, cell, at, before, rest };
    }),
  );
  // A row's name is surer than a word in a sentence, which can tell of another policy.
  const isName = ({ before }: { before: string }) => !/[a-z]{3}/i.test(before);
  for (const { cells, index, cell, at, rest } of [
    ...named.filter(isName),
    ...named.filter((one) => !isName(one)),
  ]) {
    const isInLakhs = /^\W*(?:(?:in|rs|inr|rupees)\b\W*)*(?:lakh|lac)s?\b/i.test(rest);
    const read = (text: string) =>
      reader(isInLakhs ? text.replace(/(?<=^(?:₹|rs\b\.?|inr\b)? ?)\d{1,3}(?:\.\d+)?$/i, "$& lakh") : text);
    const behind = rest.replace(
      /^(?: ?\([^)]*\)| in (?:[₹X%¥]|rs\.?|inr|rupees))*[\s:=.?–-]*(?:(?:is|of|on)\b\s*)?/i,
      "",
    );
    const value =
      /^(?:₹|rs\b|inr\b|\W*\d|[A-Z]{2,}[-/ ]?\d|[A-Z/.-]*\d)/i.test(behind) || /:/.test(rest.slice(0, 12))
        ? read(behind)
        : undefined;
    if (value !== undefined) return [value];
    // In a sentence it is no label.
    if (behind.replace(/\(.*/, "").length > 25) continue;
    // "Sum insured | Yes | ₹3,00,000"
    const next = cells
      .slice(at + 1)
      .find(({ text }) => !/^(?:y(?:es)?|covered|applicable|opted|[✓✔])$/i.test(text));
    const beside = next && read(next.text.replace(/^[\s:–-]+/, ""));
    // One for each plan or person, and nothing tells which is meant.
    const values =
      next === cells[at + 1]
        ? cells.slice(at + 1).map(({ text }) => (/\d/.test(text) ? read(text) : undefined))
        : [];
    const end = values.indexOf(undefined);
    if (new Set(values.slice(0, end < 0 ? undefined : end)).size > 1) continue;
    if (beside !== undefined) return [beside];
    // Heads of columns have no figures beside them.
    if (cells.some(({ text }) => /\d/.test(text.replace(/\([^)]*\)|\d+ ?%/g, "")))) continue;
    // "₹18,204 | 3 Mar 2027" above "Premium | Renewal due"
    const [over, under] = [lines[index - 1]?.cells ?? [], lines[index + 1]?.cells ?? []];
    const isOver =
      cells.length > 1 &&
      over.length === cells.length &&
      over.every(({ text }) => /\d/.test(text)) &&
      under.length !== cells.length;
    const above = isOver ? read(over[at]!.text) : undefined;
    if (above !== undefined) return [above];
    const below: T[] = [];
    for (const line of lines.slice(index + 1, index + 14)) {
      // Where no cell is empty, their order is surer than their places.
      const isWhole = line.cells.length === cells.length;
      const under = isWhole ? line.cells[at]! : nearest(cell, line.cells);
      const isBelow = isWhole
        ? distance(under, cell) < 20
        : nearest(under, cells) === cell && distance(under, cell) < 12;
      const found = isBelow ? read(under.text) : undefined;
      if (found !== undefined) below.push(found);
      else if (below.length || lines.indexOf(line) > index + 3) break;
    }
    if (below.length) return below;
  }
  return [];
}

/** Below a column's figures may stand their sum. */
function withoutTotal(column: readonly number[]): { each: readonly number[]; total?: number } {
  const total = column.at(-1) ?? 0;
  const each = column.slice(0, -1);
  const isTotal = each.length > 1 && Math.abs(each.reduce((sum, one) => sum + one, 0) - total) < 2;
  return isTotal ? { each, total } : { each: column };
}

export const rupees = (amount: number) =>
  `₹${amount.toLocaleString("en-IN", { minimumFractionDigits: amount % 1 ? 2 : 0 })}`;

export const NUMBERS =
  "one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen twenty".split(
    " ",
  );

/** "Rupees Five Lakhs only", "Twenty-Five Lakhs", "2 Lakh 50 Thousand" */
export const inFigures = (text: string) => {
  if (!/lakh|lac|crore/i.test(text)) return text;
  return spokenInFigures(text.toLowerCase().replace(/ty-/g, "ty "))
    .replace(
      new RegExp(`\\b(${NUMBERS.join("|")}) (?=lakhs?|lacs?|crores?|thousand)`, "g"),
      (word) => `${NUMBERS.indexOf(word.trim()) + 1} `,
    )
    .replace(/\b(\d+) crores? (?:and )?(\d+) la(?:kh|c)s?\b/g, (_, crores, lakhs) =>
      String(crores * 1e7 + lakhs * 1e5),
    )
    .replace(/\b(\d+) la(?:kh|c)s? (?:and )?(\d+) thousand\b/g, (_, lakhs, thousands) =>
      String(lakhs * 1e5 + thousands * 1e3),
    );
};

/** "Rupees Twenty Five Lakh (₹25,00,000)" says it twice, and the figures are surer. */
export const inWords = /^\W*(?:rs|inr|rupees)\b[a-z ,.-]*\((?=\W*(?:(?:rs|inr)\b\W*)?\d)/i;

/** The amount that a text begins with, or that stands behind a few words with its sign: "Family floater, Rs. 5,00,000". */
const amount = (least: number) => (written: string) => {
  const text = inFigures(written.replace(inWords, ""));
  const isAmountFirst = /^\W*(?:(?:rs|inr|rupees)\b\W*(?:rs\b\W*)?)?\d/i.test(text);
  const [found = 0] =
    isAmountFirst || /^[a-z ,-]{3,30}\W(?:₹|(?:rs|inr)\b\.?) ?\d/i.test(text) ? amountsIn(text) : [];
  // Sums are round, and premiums small; what is neither is somebody's number.
  const isAmount = found % 1000 === 0 || found < 5e5;
  return found >= least && isAmount ? found : undefined;
};

/** The first label with an amount counts, so the surest stands first. */
function amountFor(lines: readonly Line[], labels: readonly RegExp[], least: number) {
  for (const label of labels) {
    const { each, total } = withoutTotal(valuesFor(lines, label, amount(least)));
    if (each.length)
      return { each: [...new Set(each)].map(rupees), total: total ? rupees(total) : undefined };
  }
}

const PREMIUM = [
  /(?:total|gross|final)(?: \w+)? premium(?: paid| payable| amount)?|\bgross(?= ?:|$)/,
  /premium (?:paid|received|recd|rcvd|(?:incl\w*|with) \w+|\((?:incl|with|after)[^)]*\))|you (?:have )?paid|you pay in all|(?:yearly|annual) (?:price|cost|payment|contribution)|^price(?= ?:)|to (?:stay insured|renew)[^.\d]{0,20}pay|renew(?: now| it)? for(?= (?:₹|rs))|\b(?:it|this|together) costs?(?= (?:₹|rs))/,
  /(?<!\b(?:net|base|basic|normal|next|renewal|extra|additional) )premium(?: payable| amount)?(?! (?:due|before|for(?! (?:the|one) (?:policy )?year)))/,
  /(?:net )?prem(?:ium\b|\b\.?)(?: payable| amount)?/,
];

/** On a policy's own schedule, what was paid is its premium. */
const PAID = /(?:total )?amount (?:paid|received)|payment (?:successful|received)/;
const RECEIVED = /^(?:total )?amount\b|\breceived\b/;

/** What is on the paper, and was not read for sure */
export const UNREAD = "Look at your paper";

/** "Premium quote", and not "Please quote your policy number" */
const quotation =
  /\bquotation\b|(?<!(?:\b(?:please|kindly|always|and|to|must|should)|[,;]) )\bquotes?\b(?! (?:the|this|your|policy|member)\b)/i;

const hasNumber = /\bpolicy (?:no|number)\b[^\d]{0,12}\d[\d/ -]*\d{3}/i;

/** Whether a paper only says what a policy would cost */
export const isOffer = (lines: readonly string[]) =>
  (lines.slice(0, 12).some((line) => quotation.test(line)) && !lines.some((line) => hasNumber.test(line))) ||
  lines.some((line) => /\b(?:this is|is) (?:only an offer|not (?:yet )?a policy)\b/i.test(line));

/** The lines that are about one fact, the surest first. */
const linesAbout = (lines: readonly Line[], role: PolicyRole, least = 0.5) =>
  lines
    .filter(({ chances }) => (chances?.[role] ?? 0) > least)
    .sort((a, b) => b.chances![role] - a.chances![role]);

const firstIn = <T>(lines: readonly Line[], read: (text: string) => T | undefined) =>
  lines.flatMap(({ cells }) => read(textOf(cells)) ?? [])[0];

/** All that can be an amount, where a camera may have torn it: "Rs 4 950", "16 ,735" */
const amountsFrom = (text: string, least: number) =>
  amountsIn(
    inFigures(
      text
        // "Increased from 5 lakh to 7 lakh"
        .replace(
          /\b(?:increased?|raised|enhanced|revised|changed|reduced|lowered|decreased) from .{0,5}?\d[\d,.]*(?: ?\/-)?(?: (?:lakhs?|lacs?))? to\b/gi,
          " ",
        )
        .replace(/(?<=,\d) (?=\d\d\b)|(?<=,\d\d) (?=\d\b)/g, "")
        .replace(/(?<=\d) ?, ?(?=\d{3}\b)|(?<=(?<![\d,./-])\d\d?)[ .](?=\d{3}(?![\d,]))/g, ","),
    ),
  ).filter((one) => one >= least && (one % 1000 === 0 || one < 5e5));

/** "7,940  10,655  14,210": one for each plan, age or year, and nothing tells which is meant. */
const areBeside = (text: string) => /\d{3}(?:\.\d+)?(?:\/-)?(?:[\s/|₹]|rs\b\.?)+\d[\d,]{2}/i.test(text);

/** What is paid for one thing, or what a claim takes, is neither the sum insured nor the premium. */
const isOther = ({ chances }: Line, least: number) =>
  (["pays", "not", "share", "wait", "claim", "note"] as const).some((role) => (chances?.[role] ?? 0) > least);

/** The whole, below its parts: a discount, a loading and the tax. */
const TOTAL = /^\W*(?:(?:grand|net|final) )?(?:total|(?:amount )?payable)\b/i;

/** With how much somebody may join */
const ofIncome = /\b(?:earn|wages?|salar|income|to your account)/i;

/** What tells of a price, where "premium" does not stand. */
const PRICE =
  /\b(?:paid|pays?|payable|payments?|fees?|price|costs?|contribution|charges?|instal\w+|subscription|debited|recovered|yearly|(?:an?|per|one|every|each) (?:year|annum|month))\b/i;

/** Beside a premium can stand what it is made of, and what it was. */
const PARTS =
  /\b(?:tax(?:es)?|[cis]?gst|total|in all|together|altogether|gross|net|incl\w*|discount|loading|rebate|subsid\w*|saved?|saving|less|minus|instal\w+|emi|pm|half|in place of|share|balance|fee|fine|late|last|previous|earlier|instead|sum|cover\w*|insured|lakhs?|bonus|limit|deductible)\b|[=+]/i;

/** "GST at 18 %, Rs 57,348", and neither "GST included" nor "Premium + GST: Rs 13,216" */
const TAX =
  /(?<!\b(?:incl\w*|with|after)\.? (?:of )?|\bprem[a-z]*\.? ?(?:\+|&|and|plus) ?)\b(?:[cis]?gst|tax(?:es)?)\b(?:(?!incl|paid|total|premium)[^\d.;])*(?:\d+(?:\.\d+)? ?%[^\d;]{0,12})?\d[\d,]+(?:\.\d+)?/gi;

export const PERSON =
  /\b(?:self|wife|husband|spouse|son|daughter|father|mother|child(?:ren)?|adults?|parents?)\b/i;

/** Whether none of the amounts is the whole of the others. */
function areOfPlans(text: string, amounts: readonly number[]) {
  const last = amounts.at(-1) ?? 0;
  const others = amounts.slice(0, -1);
  const sum = others.reduce((all, one) => all + one, 0);
  const isWhole = Math.abs(sum - last) < 2 || others.some((one) => Math.abs(last / one - 1.18) < 0.01);
  const [most = 0, next = 1] = [...amounts].sort((a, b) => b - a);
  // "Rs 12,400 (Rs 1,050 monthly)", "Rs 1,200 (Rs 240 x 5)"
  const isTimes = most / next > 1.9 && Math.abs(most / next / Math.round(most / next) - 1) < 0.03;
  if (!others.length || isWhole) return false;
  // "Premium: drivers Rs 8,240, guards Rs 6,960"
  const prices = text.match(/(?:₹|\b(?:rs|inr)\b\.?) ?\d|(?<![\d,])\d{1,3},\d{3}(?![\d,])/gi) ?? [];
  return areBeside(text) || (prices.length > 1 && !isTimes && !PARTS.test(text));
}

const JOINERS =
  "(?:(?:grand)?parents?|father|mother|in-?laws|spouse|wife|husband|child(?:ren)?|son|daughter|new-?born|baby|depend[ae]nts?|relatives?|members?|persons?)";

/** "Can I add my parents?", "Extra premium per child": what it would cost if somebody else joined */
const ofJoining = new RegExp(
  `\\b(?:would (?:be|cost)|upgrad\\w+|${JOINERS} join)\\b|\\b(?:adding|(?:to|can (?:i|we|you)|may (?:i|we|you)|want to|you can|could) (?:also )?(?:add|include|cover|enrol|insure)) (?:[a-z-]+ ){0,3}${JOINERS}\\b|\\b${JOINERS} (?:can|may|could) (?:also )?(?:be (?:added|enrolled|included|insured|covered)|join)\\b|\\b(?:additional|extra|new|another|further) (?:premium (?:per|for (?:an?|each|every)) )?(?:[a-z]+ )?${JOINERS}\\b|\\b(?:per|for each|for every) (?:parent|child|spouse|depend[ae]nt|(?:new|additional|extra) \\w+)\\b`,
  "i",
);

/** "Additional premium: Rs 1,940" on the paper by which somebody joins is not what the policy costs. */
const refunded =
  /\b(?:refund|return|credit)\w*\b.{0,30}\bpremium\b|\bpremium\b.{0,30}\b(?:refund|return|credit)ed\b|\bpremium\b[^.\d]{0,20}\brefund|^(?:(?!premium).)*\b(?:additional|extra|pro-?rata) premium\b(?!.*\b(?:total|premium)\b)/i;

/** Without what somebody else would pay, and what was given back */
const withoutJoining = (all: readonly Line[]) => {
  // "Rs 18,500; Rs 2,000 for each additional child"
  const lines = all.map((line) => ({
    ...line,
    cells: line.cells.map((cell) => {
      const [own = "", ...others] = cell.text.split("; ");
      const isOwn = /\d{3}/.test(own) && !ofJoining.test(own) && others.some((part) => ofJoining.test(part));
      return isOwn ? { ...cell, text: own } : cell;
    }),
  }));
  return lines.filter(({ cells }, at) => {
    if (refunded.test(textOf(cells))) return false;
    const above = textOf(lines[at - 1]?.cells ?? []);
    const isTold = /\b(?:paid|received|charged|collected|total|(?<!\bbe )added)\b/i.test(textOf(cells));
    return isTold || !(ofJoining.test(textOf(cells)) || (above.endsWith("?") && ofJoining.test(above)));
  });
};

/** "Cover of 10 lakh: premium Rs 14,300" and "Cover of 20 lakh: premium Rs 18,900" can be chosen. */
function withoutOffers(lines: readonly Line[]) {
  const sumIn = ({ cells }: Line) => {
    const [, sum = ""] =
      /\b(?:sum insured|cover)\b([^:]*\d[^:]*): ?(?:\w+ )?premium\b.*\d/i.exec(textOf(cells)) ?? [];
    return PERSON.test(textOf(cells)) ? undefined : amountsIn(sum)[0];
  };
  return new Set(lines.flatMap((line) => sumIn(line) ?? [])).size > 1
    ? lines.filter((line) => !sumIn(line))
    : lines;
}

/** "Total 31,992, less family discount 3,199, net 28,793" */
export function premiumPaidIn(all: readonly Line[]) {
  const own = withoutJoining(all);
  const lines = withoutOffers(own);
  const found = premiumFound(lines) ?? (lines === own ? undefined : UNREAD);
  const [whole = 0] = amountsIn(found ?? "");
  const texts = lines.map(({ cells }) => textOf(cells));
  const amounts = texts.flatMap((text) => amountsFrom(text, 20));
  const paid = texts
    .filter((text) => /\b(?:discount|rebate|less)\b/i.test(text))
    .flatMap((text) => amountsFrom(text, 20))
    .flatMap((less) => amounts.filter((one) => one > less && Math.abs(whole - less - one) < 2))[0];
  return paid ? rupees(paid) : found;
}

/** "Caesarean section, 4 May: paid Rs 60,000", "If you die, the loan is paid off, at most Rs 1,20,000" */
const claimPaid =
  /^(?!.*\bpremium\b).*\b(?:caesarean|operation|surgery|admission|admitted|discharged?|treatment|claims?|dies?|death)\b.*\bpaid\b/i;

/** What a lapsed policy costs besides its premium */
const lateFee = /\b(?:late|revival|reinstatement) (?:payment )?(?:fees?|charges?|fine|interest)\b/i;

function premiumFound(all: readonly Line[]) {
  const isLate = all.some(({ cells }) => lateFee.test(textOf(cells)));
  const lines = all.filter(({ cells }) => {
    const text = textOf(cells);
    return !claimPaid.test(text) && !(isLate && (TOTAL.test(text) || /^\W*late\b/i.test(text)));
  });
  const below = lines.filter((_, at) =>
    /^premium(?: details| break-?up)?\W*(?:\((?:rs|₹|in)[^)]*\))?\W*$/i.test(
      textOf(lines[at - 1]?.cells ?? []),
    ),
  );
  // "Rs 10,000 for a funeral" names no price.
  const priced = linesAbout(lines, "premium").filter(
    ({ cells, chances }) => chances!.pays < 0.2 || /\bprem/i.test(textOf(cells)) || PRICE.test(textOf(cells)),
  );
  const own = [...new Set([...priced, ...below])];
  const likely = linesAbout(lines, "premium", 0.1).filter(
    (line) => !isOther(line, 0.5) && !ofIncome.test(textOf(line.cells)),
  );
  const pricesIn = (text: string) => {
    const written = text
      .replace(
        /\b(?:cheque|receipt|ref\w*|tr|txn)(?: no)?\b\W*\w*\d+|\bending \d+|\b\d+ (?:days|months|years|persons|members)\b/gi,
        " ",
      )
      .replace(/\bpolicy(?: no\b\.?| number)?:? [A-Z/-]*\d[\w/-]*/gi, " ")
      // "Policy DM 2026 11882"
      .replace(/\bPolicy:? (?!RS |INR )[A-Z]{1,6}(?: \d{2,})+(?![\d,])/g, " ")
      .replace(
        /\b(?:late|revival|reinstatement) (?:payment )?(?:fees?|charges?|fine|interest)\b[^.;\d]*(?:\brs\. ?)?[\d,]+/gi,
        " ",
      )
      // "Questions? 0484 270 0000"
      .replace(/(?<![\d,.])(?:0\d{2,4}|1[89]\d0)[ -]\d{3,4}[ -]?\d{3,4}\b/g, " ")
      // "Not paid: Rs 21,450" tells of a bill.
      .replace(/\bnot (?:paid|payable)\b[^.;\d]{0,20}(?:\brs\.)?[^.;\d]{0,5}\d[\d,]*/gi, " ")
      // "We pay up to Rs 15,000 a year"
      // "Travel Rs 100 each time, at most Rs 1,000 a year"
      .replace(
        /\b(?:up ?to|at most) (?:₹|rs\b\.?) ?\d[\d,]*|(?:₹|\brs\b\.?) ?\d[\d,]* (?:an?|per|each|every) (?:day|night|visit|trip|time|claim)\b/gi,
        " ",
      )
      // "Total premium   Rs 21,830   Cumulative bonus   Rs 75,000"
      .replace(/\bcumulative bonus\b[^.;\d]*(?:\brs\. ?)?[\d,]+/gi, " ")
      // "(last year Rs 27,130)"
      .replace(/\b(?:last|previous) (?:year|time)\b(?:\b(?:rs|incl)\.|[^.;)])*/gi, " ");
    const amounts = amountsFrom(written.replace(TAX, " "), 20).filter(
      // "26" can be of a date.
      (one) =>
        one % 5e4 && (one >= 100 || new RegExp(`(?:₹|\\b(?:rs|inr)\\b\\.?) ?${one}\\b`, "i").test(written)),
    );
    return { amounts, areOpen: areOfPlans(written, amounts) };
  };
  // "Premium 9,600, with tax 11,328"; a sum insured can stand beside it.
  const most = (text: string) => {
    const { amounts, areOpen } = pricesIn(text);
    return amounts.length && !areOpen ? rupees(Math.max(...amounts)) : undefined;
  };
  const among = (lines: readonly Line[], words: RegExp) =>
    firstIn(
      lines.filter(({ cells }) => words.test(textOf(cells))),
      most,
    );
  const near = lines.filter(
    (line) =>
      !isOther(line, 0.8) || /^\W*(?:total |annual )?premium\W+(?:₹|rs\b|\d)/i.test(textOf(line.cells)),
  );
  // "Premium | 18,600 | 21,275": one for each plan or year
  const named = lines.filter(
    (line) => own.includes(line) || (/\bpremium\b/i.test(textOf(line.cells)) && !isOther(line, 0.5)),
  );
  const ofPersons = new Set(
    named.flatMap(({ cells }) => {
      const { amounts } = pricesIn(textOf(cells));
      return PERSON.test(textOf(cells)) && amounts.length === 1 ? amounts : [];
    }),
  );
  const isOpen = ofPersons.size > 1 || named.some(({ cells }) => pricesIn(textOf(cells)).areOpen);
  const [only, ...others] = linesAbout(lines, "premium", 0.8);
  // No premium is a sum insured.
  const paid = (found?: string) => (amountsIn(found ?? "")[0]! % 5e4 === 0 ? undefined : found);
  // "Premium | Discount | GST | Total" above one row
  const heads = lines.findIndex(
    ({ cells }) =>
      !/\d/.test(textOf(cells)) &&
      /premium/i.test(cells[0]?.text ?? "") &&
      cells.slice(1).some(({ text }) => TOTAL.test(text)),
  );
  const totals = heads < 0 ? [] : valuesFor(lines.slice(heads, heads + 14), TOTAL, amount(100));
  // A column of each person's, with its sum
  const { total } = withoutTotal(valuesFor(lines, PREMIUM.at(-1)!, amount(100)));
  // "has paid Rs 18,311 towards premium for the policy below"
  const [, certified] =
    /\bpaid\b[^.\d]{0,30}(?:₹|\b(?:rs|inr)\b\.?) ?(\d[\d,]+)(?:\/-)?[^.\d]{0,40}\btowards\b[^.\d]{0,20}\bpremium\b/i.exec(
      lines.map(({ cells }) => textOf(cells)).join(" "),
    ) ?? [];
  return (
    (certified && rupees(amountsIn(certified)[0]!)) ??
    (totals.length === 1 ? rupees(totals[0]!) : undefined) ??
    (total ? rupees(total) : undefined) ??
    among(own, TOTAL) ??
    (isOpen ? UNREAD : undefined) ??
    (only && !others.length
      ? (withTax([only], textOf(only.cells)) ?? most(textOf(only.cells)))
      : undefined) ??
    paid(premiumIn(own)) ??
    firstIn(own, most) ??
    among(likely, TOTAL) ??
    paid(premiumIn(near)) ??
    among(likely, PRICE) ??
    // A message can say all in one line.
    paid(
      premiumIn(
        lines.filter(({ cells }) =>
          /\bpremium (?:paid|recd|received)[^.\d]{0,9}(?:₹|rs)/i.test(textOf(cells)),
        ),
      ),
    ) ??
    // "Received a sum of Rs 27,318 towards renewal of your policy"
    firstIn(lines, (text) => {
      const [, sum = ""] =
        /\breceived\b.{0,80}?(?:₹|\brs\b\.?) ?(\d[\d,]+).{0,100}\btowards\b.{0,30}\b(?:premium|renewal|insurance|polic)/i.exec(
          text,
        ) ?? [];
      return sum ? `₹${sum}` : undefined;
    }) ??
    (lines.some(({ cells }) => /\bpremium\b[^.\d]{0,15}…/i.test(textOf(cells))) ? UNREAD : undefined)
  );
}

/**
 * "This policy was cancelled on 3 June 2026", "Your cover ended on 3 May. You can still renew until 2 June.", and not
 * "Your previous Lotus Health policy ended on 3 May"; but "Despite earlier reminders the policy was cancelled" is of this one.
 */
const CANCELLED =
  /(?<!\b(?:previous|prev\.?|old|expiring|last|existing|earlier) (?:(?:(?!\b(?:your|our|the|this|premium|instal\w+|payments?|reminders?|notices?)\b)[^.]){0,40} )?)\b(?:policy|cover|certificate|insurance)\b(?:[^.]|(?<=\b(?:no|ltd|co))\.){0,30}\b(?:(?:was|is|has been|stands) (?:cancelled|terminated)|(?:ended|expired|lapsed) on)\b(.{0,40})/i;

/** "Your policy expires on 27 December. Please pay": the next year is only offered. */
const EXPIRING =
  /(?<!\b(?:previous|prev\.?|old|last)\b.{0,40})\b(?:expir(?:es|ing)|ends|(?:falls )?due(?: for renewal)?) (?:on|at|by)\b.{0,40}/i;

/** "1 May 2022 to 30 April 2026, extended until 31 October 2026", and neither a time for bills or for paying nor "extended to Rs 60,000 from 1 April" */
const EXTENDED =
  /^(?!.*\b(?:new-?born|baby|submi\w*|bills?|claims?|grace|enrol\w*|pay(?:ing|ment)?|last date|window)\b).*\b(?:extended|prolonged) (?:up ?to|to|until|till|by)\b((?:(?!\bfrom\b).){0,40})/i;
const asksToRenew = /\brenewal (?:notice|reminder|invitation|intimation)\b|\bplease (?:pay|renew)\b/i;

/** "For 3 years", "Term: 20 years", and neither "Age 44 years" nor "persons up to 65 years" */
const TERM =
  /\b(?:for|term|tenure|duration|period)\b(?: of)?\W{1,5}(\d\d?) years?\b|\b(?:(?:1|one) year|12 months|365 days)\b/i;

/** "Your cover started on 24 May 2025 and was renewed on 24 May 2026" */
const BEGUN = new RegExp(
  `\\b(?:renewed|started|began|begun|since|issued|taken|bought|joined)(?: (?:on|from|again))* ${day}(?:(?:,| and) ${day})*`,
  "gi",
);

/** "Last renewed: 1 March 2026", and neither "Renewed until 28 February 2027" nor "To be renewed on" */
const RENEWED = new RegExp(
  `(?<!\\b(?:not|be|if|when|until|once) )\\brenewed\\b(?: (?:on|from|again|the same day))*[: ]*${day}`,
  "i",
);

/** The last day of cover. Nothing ended where the policy was renewed, though the paper may not tell until when. */
export function lastDayIn(lines: readonly Line[]) {
  const last = lastDayNamed(lines);
  const renewed = lines.flatMap(({ cells }) => datesIn(RENEWED.exec(textOf(cells))?.[0] ?? ""));
  return renewed.some((from) => Math.abs(time(from) - time(`${last} 00:00 GMT`)) < 45 * 864e5)
    ? undefined
    : last;
}

function lastDayNamed(lines: readonly Line[]) {
  const [ended] = lines.flatMap(({ cells }) =>
    / was renewed\b/i.test(textOf(cells)) ? [] : datesIn(CANCELLED.exec(textOf(cells))?.[1] ?? ""),
  );
  const dates = lines.flatMap(({ cells }) => datesIn(textOf(cells)));
  // "It expired on 14 August": the year after it was perhaps paid, and perhaps is only offered.
  if (ended && dates.some((from) => from >= ended && dates.some((to) => isYears(from, to)))) return;
  if (ended) return dayText(ended);
  const isNotice = lines.some(({ cells }) => asksToRenew.test(textOf(cells)));
  const [expiring] = lines.flatMap(({ cells }) => datesIn(EXPIRING.exec(textOf(cells))?.[0] ?? ""));
  const isOffered = dates.some((from) => from > expiring! && dates.some((to) => isYears(from, to)));
  if (isNotice && expiring && isOffered) return dayText(expiring);
  const own = linesAbout(lines, "period");
  const lastOf = (text: string) => {
    const days = datesIn(text.replace(BEGUN, " "));
    return days.length > 1 ? dayText(days.sort().at(-1)) : undefined;
  };
  // "From 10/06/2026 for 12 months"
  const yearFrom = (text: string) => {
    const [from, ...others] = datesIn(text);
    if (!from || others.length || /\b(?:to|till|until|upto)\b/i.test(text) || !TERM.test(text)) return;
    const end = new Date(`${from}T12:00Z`);
    const years = Number(TERM.exec(text)?.[1] ?? 1);
    end.setUTCFullYear(end.getUTCFullYear() + years, end.getUTCMonth(), end.getUTCDate() - 1);
    return dayText(end.toISOString().slice(0, 10));
  };
  const due = isNotice
    ? valuesFor(lines, /^(?:renewal )?due date/, (text) => datesIn(text)[0])[0]
    : undefined;
  const [extended] = lines.flatMap(({ cells }) => datesIn(EXTENDED.exec(textOf(cells))?.[1] ?? ""));
  const last = endIn(own) ?? endIn(lines) ?? firstIn(own, lastOf) ?? firstIn(own, yearFrom) ?? dayText(due);
  return extended && !(last && time(last) > time(extended)) ? dayText(extended) : last;
}

/** Since when somebody is insured with the same insurer */
const SINCE =
  /\b(?:insured|covered|policy|cover|customer|member|enrolled|joined|renewed|continu(?:ous|ity)\w*(?: \w+)?|with us|with the company|without (?:an? |any )?break) since\b|\bfirst (?:policy|inception|insured|enrol\w*|cover\w*|issued?|date of \w+)(?: (?:date|on|inception|from|start|under this \w+|with us))*|(?:(?<![a-z] )|(?<=\b(?:policy|cover|insurance|plan|was) ))\bfirst (?:taken|bought|start(?:ed)?)(?: (?:on|from|with us))*|\b(?:date of (?:first )?(?:inception|joining|enrol\w*)|(?:inception|commence(?:d|ment))(?: date)?)\b(?: of (?:the |your )?(?:first|1st) (?:policy|cover|insurance))?/;

/** "Name: Dilip Rao, Relation Self, First inception 14/08/2022", "Asha Rao, 48 (wife): since 02/02/2024", and not "diabetes: since" */
export function sinceIn(row: string) {
  const [, day = ""] =
    new RegExp(
      `(?:${SINCE.source}|(?:${PERSON.source}|\\b(?:\\d{1,2} ?y\\w*|\\d\\d))\\)?[:,]* since(?= \\d)|\\b(?:added|included|joined)\\b[^\\d,;:]{0,40}(?= \\d))(.{0,25})`,
      "i",
    ).exec(row) ?? [];
  return dayText(datesIn(day)[0]);
}

/** The day from which waiting times count; the latest where several joined one after the other. */
export function firstDayIn(lines: readonly Line[], lastDay?: string): string | undefined {
  const named = valuesFor(
    lines,
    SINCE,
    (text) => datesIn(text)[0],
    (subject) => otherPolicy.test(subject),
  );
  const rows = lines.map(({ cells }) => cells.map(({ text }) => text).join(": "));
  const ofPersons = rows.flatMap((row) => (PERSON.test(row) ? datesIn(sinceIn(row) ?? "") : []));
  // "Asha is insured since 2021. Ravi joined on 20 November 2025."
  const joined = rows.flatMap((row) =>
    datesIn(/\bjoined (?:us |the policy )?on\b(.{0,25})/i.exec(row)?.[1] ?? ""),
  );
  const since = [...(named.length ? named : ofPersons), ...joined].sort().at(-1);
  if (since) return dayText(since);
  const [began] = valuesFor(
    lines,
    /\b(?:contract|policy|cover) (?:began|started)/,
    (text) => datesIn(text)[0],
  );
  const to = lastDay && new Date(`${lastDay} 12:00 GMT`).toISOString().slice(0, 10);
  if (!to) return dayText(began);
  const dates = lines.map(({ cells }) => datesIn(textOf(cells)));
  // "5 May 2026 to 4 May 2029, thyroid from 5 May 2028"
  const beginIn = (line: Line) => {
    const all = datesIn(textOf(line.cells));
    const before = all[all.indexOf(to) - 1];
    return (before && isYears(before, to) ? [before] : all).filter((from) => isYears(from, to));
  };
  // Some years before the last day, a wait can end, too.
  const own = linesAbout(lines, "period").flatMap(beginIn);
  const years = own.length ? own : dates.flat().filter((from) => isYears(from, to));
  // "18 Jan 2027 to 16 Apr 2027", and not "Withdrawn from 1 April 2027. Yours ends on 19 August 2027."
  const isRange = (text: string) => /§[^§.;]{0,30}§/.test(text.replace(days, "§"));
  const trip = dates.find(
    (both, at) => both.length === 2 && both[1] === to && both[0]! < to && isRange(textOf(lines[at]!.cells)),
  );
  const from = years.sort().at(-1) ?? trip?.[0] ?? began;
  // "1 Aug 2026 to 31 Jul 2027 (3rd year)"
  const period = rows.find((row) => datesIn(row).includes(to) && datesIn(row).includes(from ?? ""));
  const [, nth = 1] = /\((\d)(?:nd|rd|th) (?:policy |renewal )?year\)/i.exec(period ?? "") ?? [];
  return dayText(
    from && isYears(from, to, 1) ? `${Number(from.slice(0, 4)) - Number(nth) + 1}${from.slice(4)}` : from,
  );
}

/** What years without a claim have added. */
export function bonusIn(lines: readonly Line[]): string[] {
  const found = valuesFor(
    lines,
    /(?<!(?:\bincl\w*\.?|\bwith|\band|\bplus|[+&]) (?:[a-z-]+ ){0,2})(?:(?:cumulative|no[- ]claims?|loyalty|accrued) )*bonus(?: (?:earned|accrued|amount))?|\bncb\b(?!-\d{4})(?: (?:earned|accrued))?|^c\.?b\.?(?= ?\(|$)/,
    (text) => amount(1000)(text) ?? /^(?:nil|none|\d{1,3} ?%)$/i.exec(text)?.[0],
  );
  const sums = withoutTotal(found.filter((bonus) => typeof bonus === "number")).each.map(rupees);
  const bonus = new Set(sums.length ? sums : found);
  return bonus.size ? [`No-claim bonus: ${[...bonus].join(" and ")}`] : [];
}

/** What was paid in all, where the paper names the premium and its tax apart. */
function withTax(lines: readonly Line[], text: string) {
  const [tax] = valuesFor(
    lines,
    /(?:\b[cis]?gst|(?:goods and )?services? tax|tax(?:es)?)\b(?: ?@? ?\d+ ?%)?/,
    amount(10),
  );
  if (!tax) return;
  const all = amountsIn(text);
  const totalOf = (net = 0, tax = 0) => all.find((sum) => Math.abs(sum - net - tax) < 2);
  // Half of the tax goes to the state, and is often named apart.
  for (const whole of [tax, 2 * tax]) {
    const net = all.find((sum) => Math.abs(whole / sum - 0.18) < 0.001);
    // A camera can lose the total; the tax tells that both were read right.
    if (net) return rupees(totalOf(net, whole) ?? net + whole);
  }
  const [net] = valuesFor(lines, PREMIUM.at(-1)!, amount(100));
  const total = net && totalOf(net, tax);
  return total ? rupees(total) : undefined;
}

/** The premium of all who are insured; nothing where each has one of their own and no total is named. */
function wholePremium(lines: readonly Line[], text: string) {
  const labels = /\bgst\b|\btax/i.test(text) ? [...PREMIUM.slice(0, -1), PAID] : [...PREMIUM, PAID];
  const { each = [], total } = amountFor(lines, labels, 100) ?? {};
  return total ?? (each.length === 1 ? each[0] : undefined);
}

const premiumIn = (lines: readonly Line[]) => {
  const text = lines.map(({ cells }) => cells.map((cell) => cell.text).join("  ")).join("\n");
  return (
    withTax(lines, text) ??
    wholePremium(lines, text) ??
    (/\breceipt\b/i.test(text) ? amountFor(lines, [RECEIVED], 100)?.each[0] : undefined) ??
    /(?:rs\.?|inr|₹) ?(\d[\d,]+)(?:\/-)?(?:[^.]{0,120} towards (?:the |your )?premium| paid\b)/i
      .exec(text.replace(/^.*\b(?:sum|cover\w*|insured)\b.*$/gim, ""))
      ?.slice(1)
      .flatMap(amountsIn)
      .map(rupees)[0]
  );
};

/** "10 lakh deductible. 40 lakh cover." */
const beforeDeductible =
  /(?:₹|\brs\b\.?)? ?(?<![\d,.])\d[\d,.]*(?: ?\/-)?(?: ?(?:lakhs?|lacs?|l))?(?= (?:(?:annual|aggregate|yearly) )?deductible(?:\W*$|[.,;)]))/i;

/** What is taken off every bill; nothing where only some persons have one. */
export function deductibleIn(lines: readonly Line[]) {
  const before = lines.flatMap(({ cells }) =>
    cells.flatMap(({ text }) => amountsIn(beforeDeductible.exec(text)?.[0] ?? "")),
  );
  if (new Set(before).size === 1) return rupees(before[0]!);
  const found = valuesFor(
    // "Deductible: nil, cover Rs 5,00,000"
    // "Deductible: 1 day" of a daily cash
    lines.filter(
      ({ cells }) =>
        !/\bdeductible\W+(?:nil|none|not applicable|waived|(?:of |first )?\d+ (?:hours?|hrs|days?))\b|\bdeductible\b.*\b(?:is|was|stands) (?:removed|deleted|waived)\b/i.test(
          textOf(cells),
        ),
    ),
    /(?:annual |aggregate |voluntary |compulsory )*deductible(?: (?:amount|limit|chosen|opted))?|threshold(?: (?:limit|level|amount))?|over and above|\bbills\b[^.\d]{0,30}\b(?:pass|exceed|cross|are above)/,
    (text) => (/^\W*(?:nil|none|no|n\.?a\.?|not applicable|0)?\W*$/i.test(text) ? 0 : amount(1000)(text)),
  );
  const [deductible] = new Set(found).size === 1 ? found : [];
  return deductible ? rupees(deductible) : undefined;
}

const time = (date: string) => Date.parse(date);

/** Whether one day is the last of some whole years that begin on the other. */
const isYears = (from: string, to: string, most = 5) => {
  const next = new Date(time(to) + 864e5).toISOString();
  const years = Number(next.slice(0, 4)) - Number(from.slice(0, 4));
  return years > 0 && years <= most && next.slice(4, 10) === from.slice(4);
};

const END =
  /(?:valid(?:ity)?(?: date)? ?(?:till|up ?to|until|thru|through|to)\b|(?:date of )?expir(?:y|es?|ing|ation)(?: date| on| at| midnight)*|^(?:(?:your|the) )?last (?:day|date)$|\bending(?: on)?|\bends on|\brenews on|renewal date|next renewal|renewal due(?: date)?|\bend of (?:the|this|your) (?:policy|cover|insurance),?|(?:end|to|maturity) date|date of (?:end|maturity)|(?:cover|policy|insurance|risk|plan|contract)(?: cover)? (?:ends?|end date|expiry|till|to|until)(?: at midnight)?(?: on)?\b|midnight (?:of|on)|last (?:day|date) of (?:cover|insurance)|\bruns? (?:to|until|till|out on)\b|(?:^|[.;,] )ends?\b|\b(?:lapses?|falls? due|due(?: for renewal)?|renewal due) on\b|renewal (?:falls |is )on\b|good until|\breturn(?:ing| date)?(?=\W{1,3}\d)|\brenew(?:ed)? (?:it )?(?:by|before|on or before)\b)/;

/** Said of other things too. */
const UNTIL = /^to(?= \d)|\b(?:until|till|up ?to|exp\b\.?)(?= ?[:\d]|$| when\b)/;

const PERIOD =
  /(?:period|^cover\b|\bterm\b|polic(?:y|ies) (?:term|duration|tenure)|tenure|validity|valid|effective|from|in force|cover(?:age)? dates?)/i;

/** "You may still renew until 20 February 2027", "Grace period till 20 February", "pay by 20 February (30 days of grace)" */
const LATE = new RegExp(
  `(?:\\bstill (?:be )?(?:renew|pay|paid)\\w*[^.;]{0,40}?|\\bgrace\\b(?:(?!expir|due|valid|polic|cover)[^.;,]){0,40}?)\\b(?:until|till|up ?to|ends?(?: on)?|by|to|on) ${day}|\\b(?:until|till|up ?to|by) ${day} ?\\([^)]*\\bgrace\\b`,
  "gi",
);

/** The last day of cover; nothing where the paper names several. */
function endIn(lines: readonly Line[]): string | undefined {
  // "We pay for old illnesses only from 9 Nov 2028", "Paid into your account ending 8830 on 13 Oct 2026"
  const ownIn = (text: string) =>
    sentencesIn(text.replace(LATE, " "))
      .filter(
        (sentence) =>
          !/\b(?:illness|disease|surger|operation|treatment|waiting|vehicle|free[- ]?look|(?:account|a\/c|card) (?:no\.? )?ending)/i.test(
            sentence,
          ),
      )
      .join(" ");
  const own = lines.map((line) => ({
    ...line,
    // "Hernia is paid from 1 November 2028"
    cells: line.cells.map((cell, at) => ({
      ...cell,
      text:
        (line.chances?.wait ?? 0) > 0.9 ||
        // "Expiring | 31-07-2027" is this one.
        otherPolicy.test(line.cells[at - 1]?.text.slice(0, 40).replace(/^expiring\W*$/i, "") ?? "")
          ? ""
          : ownIn(cell.text),
    })),
  }));
  const texts = own.map(({ cells }) => textOf(cells));
  const all = [...new Set(texts.flatMap((text) => datesIn(text)))].slice(0, 100);
  const periods = all.filter((to) => all.some((from) => isYears(from, to)));
  const named = valuesFor(own, END, (text) => datesIn(text)[0]).slice(0, 1);
  const ranges = texts.flatMap((text, at) => {
    const both = `${text} ${texts[at + 1] ?? ""}`;
    const from = text.search(PERIOD);
    const [start, end] = from < 0 ? [] : datesIn(both.slice(from));
    const length = start && end ? (time(end) - time(start)) / 864e5 : 0;
    return length > 30 && (length < 4 * 366 || isYears(start!, end!, 50)) ? end! : [];
  });
  const last = (dates: readonly string[]) => [...dates].sort().at(-1);
  // "The next premium is due on the day after."
  const isNext = (day: string) => all.some((end) => time(day) - time(end) === 864e5);
  // "Receipts can be handed in until 14 March 2027"
  const others = own.filter(
    ({ cells, chances }) =>
      (chances?.claim ?? 0) < 0.5 &&
      !/\b(?:receipts?|bills?|papers|submit\w*|enrol\w*)\b/i.test(textOf(cells)),
  );
  const until = () =>
    valuesFor(others, UNTIL, (text) => datesIn(text)[0])[0] ??
    // "2 June 2027 tak"
    texts.flatMap((text) => datesIn(/.{12} tak\b/i.exec(text)?.[0] ?? ""))[0];
  return dayText(last(periods) ?? named.find((day) => !isNext(day)) ?? last(ranges) ?? until());
}

export function helplineIn(lines: readonly Line[], text: string) {
  // A shorter one was cut off by the edge of the photo, and reaches nobody.
  const tollFree = /(?<![\d/.-])18[06]0 ?(?:[ -]?\d){6,9}\b(?!…)/;
  // "1800 2200, day and night" is whole, since a line goes on behind it.
  const brief = /(?<![\d/.-])1800[ -]?\d{4}(?=[.,;)]| [a-z(])/;
  const behind = (words: string) =>
    new RegExp(
      `(?:${words})\\b(?:(?!polic|certificate|member|account)[^.\\n]){0,60}?(?<![\\d/-])(?!1[89]\\d0)(\\+(?!91\\b)\\d{1,3}(?:[ -]\\d{1,5}){2,5}(?![X…])|(?:\\+?91[ -]?)?0?\\d{2,5}[ -]\\d{3,8}(?:[ -]\\d{3,5})?|\\d{10})(?![\\d/-])`,
      "i",
    );
  // The telephone of the office that sold the policy stands first on it, and nobody is there at night.
  const helping = behind(
    String.raw`claims?(?!\W*(?:no\b|number|ref|id\b|#|\d))|cashless|helpline|help ?line|assistance|call|24 ?[x×*] ?7|24 hours|toll|dial|ring|hotline`,
  );
  const called = behind("contact|tpa|talk to us|phone|questions|reach us");
  // An agent's telephone stands below their name.
  const agent = /\b(?:agent|agency|broker|intermediary|advis[oe]r)\b/i;
  const all = lines
    .map(({ cells }) => textOf(cells))
    .filter(
      (line, at, texts) =>
        /claim|toll|help/i.test(line) || !agent.test(texts.slice(Math.max(0, at - 2), at + 1).join(" ")),
    )
    .join("\n");
  // A number of an office, by itself
  const office =
    /(?<!\b(?:agent|agency|broker|intermediary|officer|proposer|insured|mobile|mob)\b.{0,50})(?<!\b(?:card|polic\w+|member|id|urn|no)\b[^\n]{0,12})(?<![\d/-])(0\d{2,4}[ -]\d{3,4}[ -]?\d{3,4})(?![\d/-])/i;
  const short =
    /\b(?:call|dial|ring|complain|help(?:line)?|toll[- ]free)(?: (?:us|on|at|no\.?|number))*[ :]{1,3}(?!1[89]\d0\b|155255)(1\d{2,5})\b(?![-,]?\d| ?(?:hours|hrs|days))/i;
  // "Helpline" above "14411"
  const below = /^\W*(?:toll[- ]free |24 ?x ?7 )?help ?line\b[^\n\d]*\n\W*(1\d{2,5})\b(?![-,./]?\d)/im;
  const found = [brief, helping, called, office, short, below].map((words) => words.exec(all)?.slice(-1)[0]);
  // "020 6600 …"
  const isCut = (number: string) => /^0(?:\D*\d){0,8}$/.test(number);
  // A camera sees noughts in other letters.
  return [tollFree.exec(text)?.[0], ...found].find(
    (number) => number && /[1-9].*[1-9]/.test(number) && !isCut(number),
  );
}

/** "Only accidents are covered", and not "During the waiting period only accidents are covered" */
export const ofAccidentsAlone =
  /^(?!.*\b(?:days?|din|weeks?|months?|years?|wait\w*|first|initial\w*|until|till|before|begin\w*|start\w*)\b).*(?:\bonly accidents? (?:is|are)|(?:^|[.:;] )(?:any |all )?illness(?:es)? (?:is|are) not) (?:insured|covered|paid)/i;

/** A narrow type stands before a wide one. */
const types: readonly (readonly [words: RegExp, type: string])[] = [
  [
    /\bgroup (?:health|medi|insurance|policy|care|cover|protect|personal)|\bcorporate (?:health|medi|policy|floater)|\bemployee (?:health|benefit)/i,
    "Group",
  ],
  [/\bsuper[- ]?top[- ]?up\b/i, "Super Top Up"],
  [/\btop[- ]?up\b/i, "Top Up"],
  [/\bfloater\b/i, "Family Floater"],
  [/\bsenior citizens?\b/i, "Senior Citizen"],
  [
    /\bcritical (?:illness (?:benefit )?(?:policy|insurance|plan|cover)|care (?:policy|insurance|plan)\b)/i,
    "Critical Illness",
  ],
  [/\bpersonal accident (?:policy|insurance|plan|cover)|\bsuraksha bima yoj/i, "Personal Accident"],
  [ofAccidentsAlone, "Personal Accident"],
  [/\bindividual\b/i, "Individual"],
];

/** The type stands in the title or near it; a sentence names other types too. */
export function typeIn(lines: readonly Line[]): string | undefined {
  const typeOf = (text: string) => types.find(([words]) => words.test(text))?.[1];
  // "Top-up | not chosen"
  const isTaken = ({ cells }: Line) => !/\bnot (?:chosen|opted|taken|selected|bought)\b/i.test(textOf(cells));
  const title = lines
    .slice(0, 14)
    .filter(isTaken)
    .flatMap(({ cells }) => cells.flatMap(({ text }) => (/[.;]$/.test(text) ? [] : text)));
  const all = lines.filter(isTaken).flatMap(({ cells }) => cells.flatMap(({ text }) => typeOf(text) ?? []));
  // "Hospital treatment for illness or accident", and not "Hospital bills after an accident"
  const paysStays = lines.some(({ cells }) => {
    const text = textOf(cells);
    return (
      /in-?patient|hospitali[sz]ation|\broom\b|day-? ?care|\btreatment (?:in|at)\b|\bhospital (?:treatment|stays?|care|bills?|expenses?|cover)\b/i.test(
        text,
      ) &&
      (!/accident|injur/i.test(text) || /illness|sickness|disease/i.test(text)) &&
      !refused.test(text)
    );
  });
  return (
    valuesFor(lines, /(?:policy|cover|plan|type of) (?:type|policy|cover)/, typeOf)[0] ??
    typeOf(title.join(" ; ")) ??
    // Further down, such words name one of several benefits.
    lines
      .slice(0, 4)
      .flatMap(({ cells }) =>
        cells.flatMap(({ text }) =>
          /(?:^| [–-] )(?:(?:group|personal) )?accident(?:al)?(?: (?:policy|insurance|cover))?(?= [–-]|$)/i.test(
            text,
          )
            ? "Personal Accident"
            : /(?:^| [–-] )critical illness(?: benefit)?$|\bcancer (?:\w+ )?(?:policy|plan|insurance|cover|care)$/i.test(
                  text,
                )
              ? "Critical Illness"
              : [],
        ),
      )[0] ??
    (new Set(all).size === 1 ? all[0] : undefined) ??
    (paysStays
      ? undefined
      : // "We pay the sum assured once if the life assured is diagnosed with:"
        lines.some(({ cells }) => /\b(?:sum assured|lump ?sum)\b.*\bdiagnos/i.test(textOf(cells)))
        ? "Critical Illness"
        : lines.some(({ cells }) =>
              /\blife assured\b|\bterm (?:life|assurance|insurance) plan\b/i.test(textOf(cells)),
            )
          ? "Life"
          : // "Accidental death Rs 10,00,000" on a bank's card
            lines.some(({ cells }) => /^accidental death\b/i.test(cells[0]!.text))
            ? "Personal Accident"
            : undefined)
  );
}
