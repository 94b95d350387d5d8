import { MISSED, PHOTO, UNREAD } from "../../papers/layout";
import { isUnsure, type LabReading, see } from "./judge";
import { hasFigure, ofThePaper, withoutUnits } from "./words";

/** Whether a camera can have missed or misread something of a report. */
export const isDoubtful = (report: string) => report.includes(PHOTO) || report.includes(UNREAD);

/** Whether all that is printed on a photographed page was read: then a row without a result was left empty. */
export const isAllRead = (report: string) =>
  report.includes(PHOTO) && !report.includes(MISSED) && !report.includes(UNREAD);

const besideResult = /(?<=\s\d[\d.,]*) (\d)(?=\s{2,}\S)/g;

/** A camera takes an arrow beside a result for a 1: "390 1" in several rows, and never another figure. */
export function withArrows(report: string) {
  const figures = [...report.matchAll(besideResult)];
  return figures.length > 1 && figures.every(([, figure]) => figure === "1")
    ? report.replace(besideResult, " *")
    : report;
}

/** The report without the signs before its first word, which would push aside the first head of a table. */
export const withoutMarks = (report: string) => report.replaceAll(PHOTO, "").replaceAll(MISSED, "");

/** A row without what cameras make of its range, of the comma of a thousand, and of a mark or a line beside the result. */
export const mended = (row: string) =>
  row
    // Of two names for one test, one is enough.
    .replace(/ … ?(?=\([a-z]{3,}\)\s{2})/gi, " ")
    .replace(/(\([a-z]{3,}) …(?=\s{2})/gi, "$1)")
    .replace(/(?<=\bm?g\/d)(?![a-z])/gi, "L")
    // "2.1 *" beside its unit.
    .replace(/(?<=\d)%(?=\s+[a-zµ]+\/)/gi, " *")
    .replace(/(?<=\s)(\d{2,3})(?=\s?[-–]\s?(\d{1,2}\.\d)(?!\d))/g, (from, _, to) =>
      Number(from) > Number(to) ? `${from.slice(0, -1)}.${from.slice(-1)}` : from,
    )
    .replace(/(?<=\d),\s+(?=000\b)|(?<=\d)\.(?=\d\d,\d{3}\b|\d{3}\s+(?:cells)?\/c)/g, ",")
    // "04 - 4.5", but "Eosinophils 03 %" is printed so.
    .replace(/(?<![\d.,/-])0(\d{1,2})(?=\s?[-–]\s?\d+\.\d)/g, "0.$1")
    .replace(/(?<=\s\d.*\s)(\d+\.\d\d|\d+\.\d)\.?(\d+\.\d\d|\d+\.\d)(?![\d.])/g, "$1 - $2")
    .replace(/(?<=\s\d[\d.,]*(?:\s.*)?\s\s)(?<![-–<≤]\s*)1(?=\s|$)(?!\s*[-–])/g, " ");

/**
 * The row with its point, where the result cannot be right without one: "41" or "4 1" beside "3.5 - 5.1". Its figures were
 * read twice.
 */
export function withPoint(row: string, { id, value, normal_range }: LabReading) {
  // Healthy people have none of these, and ill ones up to all.
  if (/^(?:hb[SF]|blasts)$/.test(id)) return;
  const [, { length: decimals } = ""] = /\d\.(\d+)/.exec(normal_range) ?? [];
  const written = value.trim().replace(" / ", " ");
  const figures = written.replace(" ", "");
  if (!decimals || !/^\d+(?: \d{1,2})?$/.test(written) || figures.length <= decimals) return;
  return row.replace(written, `${figures.slice(0, -decimals)}.${figures.slice(-decimals)}`);
}

/**
 * Of a result without a point, and the same with one, that which the paper must say: "29" beside "0.5 - 1.1" is 2.9. Where
 * it could calm somebody wrongly, it is asked about.
 */
export function likelier(read: LabReading, pointed: LabReading | undefined): LabReading | undefined {
  const limit = Number(/[\d.]+$/.exec(read.normal_range)?.[0] ?? 0);
  const isFar = read.level === "misread" || Number(read.value) > limit * 4;
  if (!pointed || pointed.level === "misread" || !isFar) return;
  // "102" can have been 10.2 or 1.02.
  const isOpen = pointed.level !== "normal" && /^\d{2,}\./.test(pointed.value);
  if (isOpen) return { ...pointed, ...isUnsure(pointed, `does it say ${pointed.value}`), soon: undefined };
  if (read.level === "misread") return pointed;
  if (pointed.level === "normal") return;
  const other =
    read.soon && read.soon !== pointed.soon ? ` If your paper says ${read.value}: ${see[read.soon]}.` : "";
  return { ...pointed, explanation: pointed.explanation + other, todo: pointed.todo + other };
}

/** A value that may be all that a camera saw of another one: "32" beside "40.0 - 50.0", or a 1 that was a stroke. */
export function doubted(read: LabReading, row: string, pointed?: LabReading): LabReading {
  const { value, level, normal_range } = read;
  const limit = Number(/[\d.]+$/.exec(normal_range)?.[0] ?? 0);
  // With a figure more it is as normal, and with a point it would be nobody's; or the paper marks it too.
  const isSure =
    level === "normal" ? pointed?.level === "misread" && Number(value) + 0.9 <= limit : isMarked.test(row);
  const isPart =
    /^\s*\d+\s*$/.test(value) &&
    (/\d\.\d/.test(normal_range) ||
      (value.trim() === "1" && !/(?:^|\D)[12]$/.test(normal_range)) ||
      // The "3" of "3,18,000" beside "150 - 450"
      (value.trim().length < 2 && limit >= 100));
  if (!isPart || isSure || level === "misread") return read;
  const why = "The camera may have lost a point or a figure.";
  return { ...read, ...isUnsure(read, `does it say ${value.trim()} or a little more`, why), soon: undefined };
}

/** "H", "Low" or a star beside a result. */
export const isMarked =
  /\s(?:[hl]{1,2}|\*+|high|low|elevated|raised|(?:above|below) range|abnormal)(?=\s|$)/i;

/** A whole number outside its range that the paper does not mark, though it marks others, may have lost its point. */
export function doubtedUnmarked(read: LabReading): LabReading {
  const isOutside = read.level === "abnormal" || read.level === "critical";
  if (!isOutside || !/^\s*\d{2,}\s*$/.test(read.value)) return read;
  const why = "Your paper marks other results, and not this one.";
  return { ...read, ...isUnsure(read, `does it say ${read.value.trim()}`, why), soon: undefined };
}

/** A test that nobody knows, beside a range that seems to have lost its points: "2.1" or "64.2" beside "16 - 26". */
export function besideItsRange(read: LabReading): LabReading {
  const { value, normal_range, status, level } = read;
  const limits = normal_range.match(/\d+(?:\.\d+)?/g) ?? [];
  const [from = 0, to = 0] = limits.map((limit) => Number(limit) / (limit.includes(".") ? 1 : 10));
  const isInside = Number(value) >= Math.min(from, to) && Number(value) <= Math.max(from, to);
  // Where no limit has a point, each may have had one.
  const isNormal = status === "normal";
  const isLost = /\d\.\d/.test(value) && (isNormal ? limits.every((limit) => /^\d\d+$/.test(limit)) : true);
  if (!isLost || isNormal === isInside || level === "misread") return read;
  const why = "The camera may have lost the points of its range.";
  return { ...read, ...isUnsure(read, "is it outside the range", why), soon: undefined };
}

const isDetail = /^\W*(?:range|normal|ref|method|note)/i;

/** Whether a line of which nothing was understood can be the row of a test, and no sentence. */
export function canBeRow(line: string) {
  const words = withoutUnits(line).match(/[a-z…]{3,}|…/gi) ?? [];
  return (
    hasFigure(line) && words.length > 0 && words.length < 8 && !ofThePaper.test(line) && !isDetail.test(line)
  );
}
