import { GAP } from "../../papers/layout";
import { datesIn } from "../papers/dates";
import { ofDrug } from "./others";
import { tellsOfPerson } from "./person";
import { type Cell, cellsOf, nearest } from "./table";
import { findName, hasFigure, nameLength, ranges, resultInWords, unitsIn } from "./words";

const headsTimes = /^(?:(?:sample|sampling|collection|test|visit) )?(?:date|day|time|collected)\b/i;
const headsResult =
  /^(?:results?|values?|(?:\w+ )?levels?|readings?|conc\w*|c ?[02]|trough|titres?)\b(?!.*\bnormal)/i;
const headsRange = /^(?:target|goal|range|ref\w*|normal|therapeutic|wanted)\b/i;

const cellsIn = (line: string) => cellsOf(line.replace(GAP, ""));
const blank = (line: string, cells: readonly Cell[]) =>
  cells.reduce((left, { from, to }) => left.slice(0, from) + " ".repeat(to - from) + left.slice(to), line);

/** "BETA HCG, TOTAL   - TREND REPORT -", "Drug   TACROLIMUS": the test that a line heads a table with. */
function titleIn(line: string) {
  const cells = cellsIn(line);
  const label = cells.findIndex(({ text }) =>
    /^(?:drug|test|analyte|assay|parameter)(?: name)?\W*$/i.test(text),
  );
  const [name = ""] = [
    cells[label + 1]?.text,
    cells[0]?.text.replace(/^(?:drug|test|analyte|assay)\s*:\s*/i, ""),
  ];
  const isLabelled = label >= 0 || name !== cells[0]?.text;
  // "Potassium   7.1" is a result, and no title.
  if (hasFigure(isLabelled ? name : line) || (!isLabelled && tellsOfPerson(line))) return;
  const known = findName(name);
  const rest = known?.rest ?? name;
  return known || ofDrug.test(name) ? name.slice(0, name.length - rest.length) || name : undefined;
}

/** "6.1 mg/dL", "Result   6.1" */
const isOfNow = (line: string) =>
  hasFigure(line) && (unitsIn(line).length > 0 || /^\W*(?:results?|values?|observed|\d)/i.test(line));

/**
 * "SERUM POTASSIUM" above "Date   Result (mmol/L)" and a row for each day: no row names the test, so its newest result is
 * written beside the title.
 */
function withTitles(report: string) {
  const lines = report.split("\n");
  for (const [at, line] of lines.entries()) {
    const heads = cellsIn(line);
    const results = heads.slice(1).filter(({ text }) => headsResult.test(text));
    if (results.length !== 1 || !headsTimes.test(heads[0]!.text)) continue;
    const above = lines.slice(Math.max(0, at - 10), at).findLastIndex((one) => titleIn(one));
    if (above < 0) continue;
    const top = Math.max(0, at - 10) + above;
    // Below the result of today, such a table has the former ones.
    if (lines.slice(top + 1, at).some(isOfNow)) continue;
    const rows = lines.flatMap((row, index) => {
      const cells = cellsIn(row);
      const [day] = datesIn(cells[0]?.text ?? "");
      const [, hour = "", minutes = ""] = /\b(\d{1,2}):(\d\d)\b/.exec(row) ?? [];
      const below = cells.slice(1).map((cell) => ({ cell, head: nearest(cell, heads) }));
      return index > at && index < at + 40 && day && /^\d/.test(cells[0]!.text)
        ? [{ index, when: `${day} ${hour.padStart(2, "0")}${minutes}`, below }]
        : [];
    });
    const found = ({ below }: (typeof rows)[number]) =>
      below.find(({ cell, head }) => head === results[0] && hasFigure(cell.text));
    const [newest] = rows.filter(found).toSorted((a, b) => b.when.localeCompare(a.when));
    if (!newest) continue;
    const range = newest.below.find(
      ({ cell, head }) => headsRange.test(head.text) && cell.text.search(ranges) >= 0,
    );
    const [, unit = ""] = /^\S+\W+(.*?)\W*$/.exec(results[0]!.text) ?? [];
    // One cell belongs to no other table.
    const said = [found(newest)!.cell.text, unitsIn(unit).length && unit, range && `(${range.cell.text})`];
    lines[top] =
      `${titleIn(lines[top]!)}: ${said.filter(Boolean).join(" ")}${lines[top]!.endsWith(GAP) ? GAP : ""}`;
    // Beside it can stand what was measured of other tests.
    for (const { index, below } of rows)
      lines[index] = blank(
        lines[index]!,
        below.flatMap(({ cell, head }) => (nameLength(head.text) ? [] : cell)),
      );
  }
  return lines.join("\n");
}

const ofSample =
  /^(?:(?:1st|2nd|3rd|4th|first|second|third|fourth|repeat|next) (?:sample|set|reading|test|value|draw)|(?:sample|set|reading) ?(?:[1-4]|[ab]\b))/i;
const ofHour = /^(?:at |after )?\d{1,2} ?(?:h|hrs?|hours?)\b/i;

/** "Troponin   1st sample   18" above "2nd sample   412": each is a result of the test that the first names. */
function withSamples(report: string) {
  let name = "";
  let since = 0;
  let between = 0;
  return report
    .split("\n")
    .map((line) => {
      const [first, ...others] = cellsIn(line);
      if (!first) return line;
      const found = findName(first.text);
      if (found) {
        name = found.tests.some(({ id }) => /^(?:glucose|tuberculosis|hiv|hepatitis|syphilis)/.test(id))
          ? ""
          : first.text.slice(0, first.text.length - found.rest.length);
        since = 0;
        between = 0;
        return line;
      }
      const isSample =
        ofSample.test(first.text) || (/trop|lactate|\bck\b|cpk/i.test(name) && ofHour.test(first.text));
      const isResult = others.some(({ text }) => hasFigure(text) || resultInWords.exec(text)?.index === 0);
      // "Sample A: 3+" below "RESULTS" and "Microscopy" belongs to no test far above.
      if (!isSample && ++between > 2) name = "";
      if (!name || !isSample || !isResult || ++since > 4 || others.some(({ text }) => nameLength(text)))
        return line;
      return `${name}   `.padEnd(others[0]!.from) + line.slice(others[0]!.from);
    })
    .join("\n");
}

/** Each result beside the name of its test, where a paper names that once for several samples. */
export const withNamedSamples = (report: string) => withSamples(withTitles(report));
