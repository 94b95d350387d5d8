import { GAP } from "../../papers/layout";
import { cellsOf, headIn } from "./table";
import { hasFigure, nameLength, ranges, withoutDays, withoutRanges, withoutUnits } from "./words";

/** "Bio. Ref. Interval. :-", "Normal value", "BRI" */
const headsRange =
  /^\W*(?:b\.?r\.?i\b|(?:(?:bio(?:logical)?|normal|ref(?:erence)?|healthy|expected)\b\.? ?){1,3}(?:(?:ranges?|intervals?|int|values?|limits?)\b)?)[\s.:–-]*/i;

/** "SGPT   612   U/L": one test with its result, and without a range */
function isOpenRow(line: string) {
  const [name, ...others] = cellsOf(line);
  return (
    !!name &&
    /^\W*[a-z]/i.test(name.text) &&
    !headsRange.test(line) &&
    !headIn(line).length &&
    withoutDays(line).search(ranges) < 0 &&
    others.filter(({ text }) => hasFigure(text)).length === 1 &&
    !others.some(({ text }) => nameLength(text))
  );
}

/** "Bio. Ref. Interval" above "< 40" below a row that has its result is the range of that row, and stands in it here. */
export function withRangesBeside(report: string) {
  const lines = report.split("\n");
  let row = -1;
  for (const [at, whole] of lines.entries()) {
    const line = whole.replace(GAP, "");
    const range = line.replace(headsRange, "").trim();
    // A heading of the range can stand between.
    if (!range) continue;
    const isRange =
      withoutDays(range).search(ranges) >= 0 && !/[a-z\d]/i.test(withoutUnits(withoutRanges(range)));
    if (row >= 0 && isRange && cellsOf(range).length === 1) {
      const below = lines.splice(row, at - row + 1, ...Array<string>(at - row + 1).fill(""));
      const isApart = below.some((one) => one.endsWith(GAP));
      lines[row] = `${below[0]!.replace(GAP, "").trimEnd()}   ${range}${isApart ? GAP : ""}`;
      row = -1;
    } else row = isOpenRow(line) ? at : -1;
  }
  return lines.join("\n");
}
