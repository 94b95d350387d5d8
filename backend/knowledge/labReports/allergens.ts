/*
 * Turns the rows of an allergy table into readings by class, 0 to 6, and picks from finished
 * results the names that count as allergies. Rows are read from top to bottom, since a heading
 * without figures opens the table and sets how the rows below it are understood. A class printed
 * in the row wins over one worked out from the amount. Both directions share the range "class 0",
 * by which the results made here are known again.
 */
import type { TestResult } from "@/domain/healthRecord";
import { GAP } from "../../papers/layout";
import { isToMedicine } from "../medicines/allergy";
import { isNormal, isOutside, type LabReading, type Person } from "./judge";
import { reading } from "./number";
import { ofMedicine } from "./others";
import { cellsOf } from "./table";
import type { LabValue } from "./values";
import { nameLength, ofThePaper, plain, toNumber } from "./words";

export const headsAllergens =
  /\ballergens?\b|\bspecific ig ?e\b|\ballergy\b.{0,30}\b(?:panel|profile|tests?|screen\w*|report)\b|\bimmuno ?cap\b|\bk?[iu]u?a? ?\/ ?m?l\b.*\bclass\b/i;

/** "38.4", "<0.10 kU/L" */
const isAmount = /^[<>]? ?\d+(?:\.\d+)?(?: ?k?[iu]u?a? ?\/ ?m?l)?$/i;
const isClass = /^(?:class ?)?[0-6]$/i;

/** "Class 3: 3.50 - 17.5 High" explains. */
const isLegend = /^\W*(?:grading\W+|interpretation\W+)?(?:class|grade) ?[0-6]\b/i;

/** PHYSICIAN: laboratories call so much of it (kU/L) class 1, 2 and so on. */
const CLASSES = [0.35, 0.7, 3.5, 17.5, 50, 100];

const ofAllergen: Pick<LabValue, "unit" | "normal" | "borderline"> = {
  unit: "",
  normal: "absent",
  borderline: [0, 2],
};

const NONE = "class 0";

/** PHYSICIAN: what each class asks for. */
const WEAK = [
  "Your body reacts a little to this. Many such people have no trouble with it.",
  "at your next visit",
  "Avoid it if it has ever made you ill.",
] as const;
const STRONG = [
  "Your body reacts strongly to this: you are most likely allergic to it.",
  "within 2 weeks",
  "Avoid it. If it is a food, ask for an emergency plan. Swollen lips or hard breathing: call 112.",
] as const;

/** Among the results of a paper, what its patient is most likely allergic to. Of a medicine, a little is enough. */
export const allergensAmong = (results: readonly TestResult[] = []) =>
  results.flatMap(({ testName = "", value, referenceRange }) => {
    // Other tests have another range and get 0. "class 3" gives 3 and counts for any name, while
    // class 1 or 2 counts only for a medicine.
    const strength = referenceRange === NONE ? Number(`${value}`.replace(/\D/g, "")) : 0;
    return strength > 2 || (strength && isToMedicine(testName)) ? testName : [];
  });

/** Of each line, what it says of an allergy: "Peanut   38.4   4" below "Allergen   IU/mL   Class". */
export function allergensIn(lines: readonly string[], person: Person): (LabReading | "note" | undefined)[] {
  let isWithin = false;
  let isClassFirst = false;
  let hasClasses = false;
  const readRow = (line: string): LabReading | "note" | undefined => {
    const cells = cellsOf(line.replace(GAP, ""));
    const figures = cells.filter(({ text }, at) => at && (isAmount.test(text) || isClass.test(text)));
    const [first, second] = cells;
    // In "1.   Peanut   38.4   4" the first cell is only the number of the row.
    const name = /^\d{1,3}[.)]?$/.test(first?.text ?? "") ? second : first;
    if (!figures.length) {
      const heads = cells.map(({ text }) => /^class\b/i.test(text));
      // Under "Allergen   Class   IU/mL" the two figures stand the other way round. With two heads
      // there is only one figure, and nothing to turn.
      if (heads.includes(true)) isClassFirst = heads.indexOf(true) === 1 && heads.length > 2;
      isWithin ||= headsAllergens.test(line);
      // Must follow the line above, so that the heading which opens the table can also tell of its
      // classes.
      hasClasses ||= isWithin && heads.includes(true);
    }
    if (!isWithin || !name) return;
    if (isLegend.test(line)) return "note";
    const own = figures.filter((cell) => cell !== name);
    // A known test with a figure ends the table, unless its name has IgE in it. Either way it gets
    // no reading here.
    if (nameLength(name.text)) {
      // "Total IgE" stands among them.
      isWithin = !own.length || /\big ?e\b/i.test(name.text);
      return;
    }
    if (!own.length || own.length > 2 || !/^[a-z]/i.test(name.text) || ofThePaper.test(name.text)) return;
    const [amount, written] = isClassFirst ? own.toReversed() : own;
    // "Crocin   650   2" below "Allergy test advised" is none.
    if (ofMedicine.test(line) || !(hasClasses || /[a-z<.]/i.test(amount!.text))) return;
    const said = [written, amount].find((cell) => cell && /^class/i.test(cell.text)) ?? written;
    const much = toNumber(amount!.text.replace(/[^\d.]/g, ""));
    // Without a printed class, the limits reached are counted: 38.4 reaches 0.35, 0.7, 3.5 and
    // 17.5, so class 4. An amount equal to a limit reaches it.
    const strength =
      said && isClass.test(said.text)
        ? Number(said.text.slice(-1))
        : CLASSES.filter((limit) => much >= limit).length;
    const test: LabValue = {
      ...ofAllergen,
      id: `allergy ${plain(name.text)}`,
      name: name.text,
      high: strength > 2 ? STRONG : WEAK,
    };
    return reading(
      test,
      `class ${strength}`,
      "",
      NONE,
      strength ? isOutside(test, "high", person, strength < 3) : isNormal(test),
    );
  };
  // One entry for each line, in the same order.
  return lines.map(readRow);
}
