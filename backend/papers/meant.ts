import { UNREAD } from "./layout";

const figuresOf = (text: string) =>
  text
    .replace(/s/gi, "5")
    .replace(/o/gi, "0")
    .replace(/[il!|]/gi, "1");

/** In the sums of India, a point before three figures is a comma. */
const withCommas = (sum: string) => sum.replace(/(?<=\d)\.(?=\d{3}(?!\d))/, ",");

/** A word, as a sum where one is named before it. */
export const sumAfter = (before = "", word: string) =>
  /^(?:Rs|INR|₹)\.?$/i.test(before) ? withCommas(word) : word;

/** A word that was read on a photo: as many signs look like others, what was meant is told by those beside them. */
export const plain = (text: string) =>
  text
    .normalize("NFKC")
    .replace(/[—一·]/g, "-")
    .replace(/。/g, ".")
    .replace(/、/g, ",")
    .replace(/√/g, "✓")
    .replace(/个/g, "↑")
    .replace(/^\W*\d[\d.,:%/oO-]+$/, (number) => number.replace(/o/gi, "0"))
    .replace(/(?<=\d)[oO](?=\d)/g, "0")
    .replace(/(?<!\p{L})[oO](?=\.\d)/gu, "0")
    .replace(/(?<=\d)z(?=[\d.])/g, "2")
    // "2S0" and "2S" mg, "6ok" of vitamin D
    .replace(/^\d[\dSO]+$/, figuresOf)
    .replace(/^(\d)[oO0]k$/i, "$10K")
    // A pressure and a date in handwriting
    .replace(
      /^(?:[\dsSoO]{2,3}\/[\dsSoO]{2,3}|[\dsSoOIl]{1,2}([/.-])[\dsSoOIl]{1,2}\1[\dsSoOIl]{2,4})$/,
      figuresOf,
    )
    .replace(/^[\dsSoO]{2,4}(?=m[cg]g?$|ml$)/, figuresOf)
    .replace(/(?<=\p{L})0+(?=[a-z])(?!0*m[cgl])|(?<=^\p{L}[a-z]+)0(?=[,.]?$|,\d)/gu, (noughts) =>
      noughts.replace(/0/g, "o"),
    )
    .replace(/^t0(?=$|\d)/, "to ")
    .replace(/^[Il|](?=\d$)/, "1")
    .trim()
    .replace(/^[1Il][cC][uU](?=,?$)/, "ICU")
    .replace(/(?<=[A-Z])0(?=[A-Z])|^0(?=D$)|(?<=-)0(?=[A-Z])|(?<![\d.,])0(?!m[cgl])(?=[A-Za-z]{2})/g, "O")
    .replace(/(?<=^[A-Z]{3,})0$|^0(?=m$)/, "O")
    .replace(/^\D?\d{1,3}(?:[.,]\d{2})+[.,]\d{3}(?!\d)/, (sum) => sum.replaceAll(".", ","))
    // The sign of a rupee is not known, and looks like these.
    .replace(/^[FTRZ?\p{Script=Han}](?=\d{1,3}(?:,\d{2})*[.,]\d{3}\b)/u, "₹")
    .replace(/^(?:₹|Rs\.?)\d.*/, (sum) => withCommas(sum))
    .replace(/^[Il1|]{1,3}i?ness(?=(?:es)?[.,:;]?$)/, "Illness")
    // "Hernia", "Maternity", "internal"
    .replace(/(?<=^he)m(?=ia\b)|(?<=^(?:[mp]ate|inte|exte))m(?=ity|al)/i, "rn")
    .replace(/^l{2,3}$/, (strokes) => strokes.replaceAll("l", "I"))
    .replace(/(?<=[A-Z]{2})l\b|\bl(?!tr)(?=[bcdfghj-np-tv-xz])/g, "I")
    .replace(/A[lI1][cC]\b|(?<=^Hb)A[cC]\b/, "A1c")
    .replace(/(?<=mmo|\/d)1\b|(?<=^\d*m)\/$/, "l")
    .replace(/^1(?=[hl]pf$|cumm$)/, "/");

const ofBone =
  /^(?:[lr]t|left|right|distal|proximal|shaft|neck|both|of|nof|radius|ulna|humerus|femur|tibia|fibula|clavicle|patella|ankle|wrist|ribs?|metacarp\w*|metatars\w*|phalan\w*|scaphoid|calcaneum|hip)\b/i;

/** "8 am & 8 pm" looks like "8 am # 8 pm". "Diagnosis: # femur" is a broken bone, and "#  Medicine" the head of a table. */
export const isAnd = (before = "", word: string, next = "") =>
  word === "#" && /[\p{L}\d)]$/u.test(before) && !!next && !ofBone.test(next);

/** Before it, only a figure can stand. */
const unit = /^(?:days?|weeks?|months?|mc?g|ml|gm?|mg\/dl|tabs?|caps?|drops?|puffs?|units?)\b/i;

/** A word, as a figure where it can only be one: in handwriting, a 5 looks like an S, and a 1 like any stroke. */
export function figureBefore(word: string, next = "") {
  if (/^[Il|]$/.test(word) && /^(?:hs|od|bd|tds|sos)\b/i.test(next)) return "1";
  const isPattern = /^[\dOo½]+(?:-[\dOo½]+){2,3}$/.test(word);
  // "SOS drops", "1/2 tab"
  const isNumber = /^(?:[Il]?[SO]|[Il!|/]+|[SOoiIl!|/]*\d[\dSOoIl!|]*)$/.test(word) && !/\d\/\d/.test(word);
  // A 6 or a 9, a 4 or a 9: half a dose would be a sure one.
  if (/^(?=.*\d)(?=.*[a-z])[gqby\d]+$/.test(word) && /^(?:mc?g|ml|units?)\b/i.test(next)) return UNREAD;
  // A share that stands on a crease: "2b%". "HbA1c%" and "SpO2%" are names.
  if (/^(?:\d+[a-z][a-z\d]*|[bgilqsyz]\d+)%/i.test(word)) return UNREAD;
  const isStrength = /^[S5][0Oo]{1,2}$/.test(word) && /^m[cg]g?\b|^ml\b/i.test(next);
  return isPattern || isStrength || (isNumber && unit.test(next))
    ? figuresOf(word).replaceAll("/", "1")
    : word;
}

/**
 * A day whose strokes were taken for figures, or that was read in parts, as "11/0 3 12027": nothing where it is none, and unread
 * where a part of it is lost.
 */
export function dayIn(parts: readonly string[]) {
  const text = parts.join("");
  const [, day = "", one, month = "", other, year] =
    /^(\d\d)([/.|lI1-])(\d\d)([/.|lI1-]?)(20\d\d)(?!\d)/.exec(text) ?? [];
  const stroke = [one, other].find((sign) => /[/.-]/.test(sign ?? ""));
  if (stroke && +day < 32 && +month < 13)
    return [day, month, year].join(stroke) + text.slice(text.indexOf(year!) + 4);
  // "50/500 1-0-1" and "29/6 150/92" are none.
  const [first = "", ...rest] = parts;
  const isTorn =
    rest.length > 0 &&
    /^\d\d\/\d\d?(?:\/(?:2|20|202)?)?$/.test(first) &&
    rest.every((part) => /^[/|lI]?\d+\D?$/.test(part)) &&
    /^\d{4,6}(?:02\d|22\d|202)$/.test(text.replace(/\D/g, ""));
  return isTorn ? UNREAD : undefined;
}
