import { GAP, median } from "../../papers/layout";
import { type Cell, cellsOf } from "../labReports/table";

/** What hospitals write of their patient in a narrow column beside the text */
const LABEL =
  "(?:patient|pt)?(?:['’]?s)? ?name|patient|age(?: ?(?:/|&|and) ?(?:sex|gender))?|sex|gender|d\\.?o\\.?b\\.?|uhid|(?:mrd?|ip|ipd|opd?|reg|regn|hosp(?:ital)?|registration|admission|bill|file|cr|patient|pt|abha)\\.? ?(?:no|number|id)\\.?|mrn|bed|(?:ward|room|bed)(?: ?(?:/|&) ?(?:bed|room|ward))?(?: no\\.?)?|(?:date of )?(?:admission|admitted|discharged?|birth|surgery|operation)(?: (?:on|date))?|d\\.?o\\.?[ad]\\.?|consultant|(?:treating |attending )?(?:doctor|physician|surgeon)|under|dep(?:artmen)?t\\.?|unit|address|(?:phone|mobile|contact)(?: no\\.?)?|(?:blood )?group|(?:drug )?allerg(?:y|ies)|weight|height|b\\.?p\\.?|father|husband|guardian|payer|insur(?:er|ance)";

const isLabel = new RegExp(`^\\W*(?:${LABEL})\\W*$`, "i");

const beginsWithLabel = new RegExp(`^\\W*(?:${LABEL}) ?[:–-]`, "i");

const ofPerson = ({ text }: Cell) => isLabel.test(text) || beginsWithLabel.test(text);

const isNear = (one: number, other: number) => Math.abs(one - other) < 3;

/** Of a column, each label with what stands below it: "Ward" above "Male Cardiac" */
const inPairs = (texts: readonly string[]) =>
  texts.reduce<string[]>((all, text) => {
    const above = all.at(-1) ?? "";
    if (!isLabel.test(text) && !beginsWithLabel.test(text) && isLabel.test(above))
      all[all.length - 1] = `${above.replace(/\W+$/, "")}: ${text}`;
    else all.push(text);
    return all;
  }, []);

/**
 * A page on which name, age, number and ward stand in a narrow column beside the text: first whose it is, and then the text,
 * of which no line begins with a part of the other. Two columns that both tell of the person are a form.
 */
export function withPersonApart(lines: readonly string[]): string[] {
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const labels = rows.flatMap((cells, at) => cells.flatMap((cell) => (ofPerson(cell) ? { at, cell } : [])));
  const start = median(labels.map(({ cell }) => cell.from));
  const column = labels.filter(({ cell }) => isNear(cell.from, start));
  if (column.length < 3) return [...lines];
  const first = column[0]!.at;
  /** Whether the column stands at the left, and where the right one begins */
  const isLeft = column.filter(({ at, cell }) => rows[at]![0] === cell).length * 2 > column.length;
  const beside = rows.slice(first, column.at(-1)!.at + 1).flatMap(([left, next]) => {
    if (isLeft) return left && next && isNear(left.from, start) ? next : [];
    return left && left.from < start - 3 ? left : [];
  });
  // "Patient     : Ravi Rao" above "Age         : 44" is a form.
  if (beside.some(({ text }) => text.startsWith(":"))) return [...lines];
  const second = isLeft ? Math.min(...beside.map(({ from }) => from)) : start;
  const isAcross = (cells: readonly Cell[]) =>
    cells.some(({ from, to }) => from < second - 1 && to > second - 1);
  const count = rows.slice(first).findIndex(isAcross);
  const end = count < 0 ? rows.length : first + count;
  const sidesOf = (cells: readonly Cell[]) => {
    const left = cells.filter(({ from }) => from < second - 1);
    const right = cells.filter(({ from }) => from >= second - 1);
    return isLeft ? ([left, right] as const) : ([right, left] as const);
  };
  const within = column.filter(({ at }) => at < end);
  if (within.length < 3) return [...lines];
  const last = Math.min(end - 1, within.at(-1)!.at + 1);
  const block = rows.slice(first, last + 1).map(sidesOf);
  const own = block.flatMap(([cells]) => cells);
  const text = block.flatMap(([, cells]) => cells);
  const isText = text.filter((cell) => !ofPerson(cell) && /(?:[a-z]+\W+){2}/i.test(cell.text)).length;
  // "Name   Ravi Rao" above "Age   44" is a form.
  const named = own.filter(({ text }) => !isLabel.test(text)).length;
  // A PDF can hold the whole column before the text.
  const isAlone = !text.length && own.filter(({ text }) => isLabel.test(text)).length > 2;
  if (
    own.filter(ofPerson).length < 3 ||
    named < 2 ||
    own.some(({ text }) => text.length > 34) ||
    text.filter(ofPerson).length > 1 ||
    (isText < 3 && !isAlone)
  )
    return [...lines];
  const textOf = (line: string) => (isLeft ? line.slice(second - 1) : line.slice(0, second - 1).trimEnd());
  return [
    ...lines.slice(0, first),
    ...inPairs(own.map(({ text }) => text)),
    ...lines
      .slice(first, last + 1)
      .map(textOf)
      .filter((line) => line.trim()),
    ...lines.slice(last + 1),
  ];
}
