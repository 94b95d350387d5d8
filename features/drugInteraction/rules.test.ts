/*
 * Pins down the rules for taking medicines from a health record, for offering a record at all, and
 * for styling a risk word the app does not know. The records hold only the fields a case needs.
 */
import type { HealthRecord } from "@/domain/healthRecord";
import { isOffered, newNames } from "./list";
import { getRiskStyle, getSeverityStyle } from "./risks";

const record = (changes: Partial<HealthRecord>) => changes as HealthRecord;
const withMedicines = (...medications: object[]) => record({ aiAnalysis: { medications } });
const listOf = (length: number) => Array.from({ length }, (_, i) => `Medicine ${i}`);

// With 13 names listed there is room for 2 of 15, so A and B are taken while found still counts C.
test("a paper adds each new medicine once, as far as there is room", () => {
  const paper = withMedicines({ name: "A" }, { name: "A" }, {}, { medicine_name: "B" }, { drug_name: "C" });
  expect(newNames(["B"], paper)).toEqual({ found: 2, taken: ["A", "C"], room: 14 });
  expect(newNames(listOf(13), paper)).toEqual({ found: 3, taken: ["A", "B"], room: 2 });
  expect(newNames(listOf(15), paper)).toEqual({ found: 3, taken: [], room: 0 });
});

test.each([
  [{ aiAnalysis: { documentCategory: "Doctor's Prescription" } }, true],
  [{ documentTypeName: "Consultation Notes" }, true],
  [{ aiAnalysis: { documentCategory: "lab report", medications: [] } }, false],
  [{}, false],
])("%j is offered for import: %s", (changes, offered) => {
  expect(isOffered(record(changes))).toBe(offered);
});

// "constructor" is a name that plain objects inherit, so a bare table lookup would find a function
// instead of falling back.
test.each([undefined, "major", "constructor"])("a risk called %s is not called safe", (word) => {
  for (const look of [getRiskStyle(word), getSeverityStyle(word)])
    expect(look).toMatchObject({ label: word ?? "Unknown", icon: "❔" });
});
