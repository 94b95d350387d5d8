/*
 * Builds a sample report page from a lab visit, listing what would be measured with units and
 * normal ranges but no values. Booked ids are widened into single tests, those into results, and
 * the results into table rows, while the patient's age and sex are passed along to word each
 * range.
 */
import { dayText } from "@/domain/date";
import type { Paper } from "@/domain/paper";
import { normalText } from "../knowledge/labReports/number";
import { EXAMPLE_TITLE } from "../knowledge/labReports/read";
import { pricedPackages } from "../knowledge/labTests/catalogue";
import { type LabVisit, resultsOf } from "../places/labs";

/**
 * A package id gives the tests inside it; an id that matches no package stands for itself as a
 * single test.
 */
const testsIn = (testId: string) => pricedPackages.find(({ id }) => id === testId)?.tests ?? [testId];

/**
 * What a report of these tests looks like. No laboratory has measured anything: the page says so, and has no number
 * that somebody could take for a result.
 */
export function labReport(id: string, { tests, ...visit }: LabVisit): Paper {
  // A missing age, or a gender other than male or female in any letter case, becomes undefined
  // here.
  const person = {
    age: visit.patientAge ?? undefined,
    sex: ({ male: "male", female: "female" } as const)[visit.patientGender?.toLowerCase() ?? ""],
  };
  const results = tests.flatMap(({ testId }) => testsIn(testId)).flatMap(resultsOf);
  // Tests can share a result, which should fill one row. For names A, B, A the Map keeps the order
  // A, B, with the details of the last A.
  const once = [...new Map(results.map((result) => [result.name, result])).values()];
  return {
    title: EXAMPLE_TITLE,
    onePage: true,
    parts: [
      {
        lines: [
          "No laboratory has measured anything for this page. It shows what the report of your tests tells you.",
        ],
      },
      {
        lines: [
          `Patient: ${[visit.patientName, visit.patientAge && `${visit.patientAge} years`, visit.patientGender].filter(Boolean).join(", ")}`,
          `Laboratory: ${visit.labName}`,
          `Sample: ${dayText(visit.scheduledDate)}, ${visit.scheduledTimeSlot}`,
          `Booking: ${id}`,
          `Tests: ${tests.map(({ testName }) => testName).join(", ")}`,
        ],
      },
      {
        rows: [
          ["Measured", "Unit", "Normal range"],
          ...once.map((result) => [
            result.name,
            "unit" in result ? result.unit : "",
            "unit" in result ? normalText(result, person) : "",
          ]),
        ],
      },
      {
        lines: [
          "What is normal differs a little from one laboratory to the next. Ask your doctor what a result means for you.",
        ],
      },
    ],
  };
}
