import { days, otherPolicy } from "./facts";
import type { Line } from "./lines";
import { headOf } from "./rows";

/** A word of a number: "HF/2026/004412", "0A…", and neither "5,00,000" nor "2nd" */
const isPart = (word: string) =>
  /^\(?[A-Zilo\d/.…-]+[.,;)]*$/.test(word) && /\d/.test(word) && !/^₹|,\d/.test(word);

const unit = /^(?:days|months|years|yrs|hours|lakhs?|members|persons|lives)\b/i;

/** "MED 55 120", "4410 2291 07", and what stands before each; of what a camera lost a part, the rest is none. */
function codesIn(text: string) {
  const words = text.split(" ");
  const codes: { number: string; before: string }[] = [];
  for (let from = 0; from < words.length; from++) {
    if (!isPart(words[from]!)) continue;
    let to = from;
    while (to < words.length && isPart(words[to]!) && (to === from || !/[.,;)]$/.test(words[to - 1]!))) to++;
    const [above = "", below = ""] = [words[from - 1], words[to]];
    if (unit.test(below)) to--;
    const isHead = /^(?!(?:NO|NOS|ID|POL|CARD|CERT|URN|UHID|REF|IS|RS|DT|UIN|CIN)$)[A-Z]{1,5}$/.test(above);
    const isTail = /^[A-Z]{2}$/.test(below) || (/^[A-Z]$/.test(below) && to === words.length - 1);
    // "Card No.: MP KSY 0331 72"
    const isLong = isHead && /^[A-Z]{2,4}$/.test(words[from - 2] ?? "") && /:$/.test(words[from - 3] ?? "");
    const start = from - Number(isHead) - Number(isLong);
    const number = words
      .slice(start, to + Number(isTail))
      .join(" ")
      .replace(/^\W+|\W+$/g, "");
    if (!words.slice(from, to + 1).some((word) => word.includes("…")))
      codes.push({
        number,
        before: `${start > 9 ? "… " : ""}${words.slice(Math.max(0, start - 9), start).join(" ")}`,
      });
    from = to;
  }
  return codes;
}

const no = String.raw`(?:no\b\.?|number\b|#|id\b)`;

/** What a policy's number is called, the surest first. */
const LABELS = [
  `(?:\\bpol(?:icy)?\\b\\.?|\\bcontract|\\bschedule)(?: ?/ ?certificate| bearing)? ?${no}`,
  `\\bcert(?:ificate)?\\.?(?: of insurance)? ?${no}`,
  `\\b(?:policy|pol\\.?|certificate(?: of insurance)?|cert\\.?|contract|your number)(?: is| ref(?:erence)?\\.?| schedule)?`,
  // "Policy: Family Care 0451/2026/3391", "Group Care, no. 30447711"
  `\\bpolicy ?:(?: [A-Z][\\w-]*){1,4}`,
  `(?:^|, |\\b(?:cover|plan|policy)\\b.{0,45})(?:number|no\\b\\.?)|\\. number`,
  // A scheme's card has a number of its own: "PMJAY ID: PX4T 9K2 LM"
  `(?<!\\b(?:debit|credit|ration|aadhaar|pan|employee|emp|bank) )\\b(?:card|urn|uhid|(?:card|member(?:ship)?|ben(?:eficiary)?|health|family|pm-?jay|tpa|insurance|ip|umid|urn|uhid)(?: card)? ?${no})`,
  // "KASS ID"
  `^(?!emp|staff|partner|rider|customer|client|user|order|e?mail|ppo|pan|gst|uin|cin|ref|reg|sr|mob|tel|fax|pin|dob)[a-z]{3,8} id\\b`,
  `\\bmaster policy(?: ?${no})?`,
].map((label) => new RegExp(`(?:${label})[^\\p{L}\\d]*$`, "iu"));

/** Others' numbers, and those of other papers */
const ofOther =
  /\b(?:aadhaar|phone|mobile|receipt|proposal|quot\w+|claim|invoice|account|a\/c|licen\w+|regn?|agent|employee)\b(?: (?:no|number|id|code)\b)?\W*$/i;

/** The code that is called the policy's number: beside, behind or below its name. */
export function numberIn(lines: readonly Line[]) {
  const found = lines.flatMap(({ cells }, at) =>
    cells.flatMap((cell, column) => {
      const text = cell.text
        .replace(days, " ")
        .replace(/\bno\.(?=[A-Z\d])/gi, "$& ")
        .replace(/(?<=[A-Z\d]) ?\/ ?(?=[A-Z]*\d|[A-Z]{2,} ?\/)/g, "/");
      return codesIn(text).flatMap(({ number, before }) => {
        const beside = cells[column - 1]?.text ?? "";
        // "No: THI-26-0099817" below "Policy"
        const { head = "", title = "" } = before.length > 5 ? {} : headOf(lines, at, column);
        const own = before.length > 5 ? before : "";
        const names = [own, `${beside} ${before}`, `${head} ${before}`, `${title} ${before}`].map((name) =>
          name.trim(),
        );
        const ranks = names.map((name) =>
          LABELS.findIndex(
            (label, rank) =>
              label.test(name) && (rank === LABELS.length - 1 || !otherPolicy.test(name.slice(-25))),
          ),
        );
        const rank = Math.min(...ranks.filter((one) => one >= 0));
        const digits = number.replace(/\D/g, "").length;
        const isCode =
          number.length > 4 &&
          digits > (/[A-Z]/.test(number) ? 2 : 4) &&
          !/^1[89]\d0 |^\d\d? ?[./-]\d\d? ?[./-]\d{4}$|^20\d\d ?[/–-] ?(?:20)?\d\d$/.test(number);
        // A row's name is surer than a word in a sentence, which can tell of another policy.
        const isSaid = before.length > 30;
        // "3rd Floor, No. 261/A, Anekal Taluk"
        const isOfHouse =
          /, no\b\.?$/i.test(before) &&
          /\b(?:floor|road|street|nagar|marg|taluk|tower|sector|building|\d{6})\b/i.test(cell.text);
        // "We took over your policy from Tulip Insurance (policy no. LHI/2210/88)"
        const isOld = /\b(?:took|taken) over\b/i.test(before);
        return Number.isFinite(rank) && isCode && !isOld && !isOfHouse && !ofOther.test(before || beside)
          ? { rank: rank + (isSaid ? 0.5 : 0), number }
          : [];
      });
    }),
  );
  return found.sort((a, b) => a.rank - b.rank)[0]?.number;
}
