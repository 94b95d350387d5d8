import { findMedicines } from "./find";

/** Begins what was put together of a table's row: all of it is about one medicine. */
export const ROW = "• ";

export const FORMS =
  "tab(?:let)?s?|cap(?:sule)?s?|inj(?:ection)?|sy[pr](?:up)?|susp(?:ension)?|oint(?:ment)?|cream|gel|lotion|drops?|inhaler|rotacaps?|respules?|sachets?|[tc](?=\\.)";

/** How the words begin that tell how often, and when. */
export const TIMES =
  "od|bd|bid|tds|tid|qid|qds|hs|sos|prn|stat|once|twice|thrice|daily|every|after|before|with";

/** The number of the line and the form, before the name. */
export const lead = new RegExp(`^[\\W\\d]{0,6}(?:(${FORMS}|[tc](?= [a-z]{3}))\\b[.:\\s]*)?`, "i");

/** Whether a line begins as one on a prescription does: "2. Tab." */
export const isMedicineLine = (line: string) => !!lead.exec(line)?.[1];

/** What follows a number or a form where the line is none of a medicine's own: "1-0-1 after food", "16 units". */
const rhythm = new RegExp(
  `^(?:[^a-z]*$|(?:units?|u|ml|m[cg]g?|puffs?|drops?|times|sig|(?:to )?(?:take|apply|gargle|inhale|instil|use|put|chew) (?:\\d+|one|half|two|it|on|in|over|locally|${TIMES})|${TIMES}|bbf|abf|then|alternate|morning|noon|night|days?|weeks?|months?|(?:for|x) \\d)\\b|×)`,
  "i",
);

/** Whether a line only goes on about the medicine above it. */
export const goesOn = (line: string) => rhythm.test(line.replace(lead, "").replace(/^[\W\d]+/, ""));

/** The row of a table from its medicine on. What stands before that is part of it, or a line of its own. */
function fromMedicine(row: string) {
  const cells = row.replace(/^\W*\d+\W? {3,}/, "").split(/ {3,}/);
  const at = cells.findIndex((cell) => isMedicineLine(cell) && !goesOn(cell));
  const before = cells.splice(0, Math.max(0, at)).join(" ");
  const own = cells.join(" ");
  return goesOn(before) ? `${own} ${before}`.trim() : [before, own];
}

/** "2. Telma 40", "Tab. Telma 40", and not "2. 5 mg" */
export const begins = (line: string) =>
  (isMedicineLine(line) || /^\W*\d{1,2}[.)]\s/.test(line)) && !goesOn(line);

/** Whether a cell begins a list of medicines of its own, beside what stands left of it. */
export const beginsColumn = (cell: string) =>
  /^\W*(?:rx|℞)\W*$/i.test(cell) || (begins(cell) && /[a-z]{3}/i.test(cell.replace(lead, "")));

/** What is written of each medicine: its line, and those below that go on about it or tell what is in it. */
export function entriesIn(lines: readonly string[]) {
  const entries: string[] = [];
  for (const line of lines.flatMap((line) => (line.startsWith(ROW) ? line : fromMedicine(line)))) {
    const above = entries.at(-1) ?? "";
    const known = findMedicines(above);
    const holds = begins(above) && !begins(line) ? findMedicines(line) : [];
    const isSame = holds.length > 0 && holds.every((medicine) => known.includes(medicine));
    if (above && (goesOn(line) || isSame)) entries[entries.length - 1] += ` ${line}`;
    else entries.push(line);
  }
  return entries;
}
