import type { RecordAnalysis, TestResult } from "@/domain/healthRecord";
import { aboutReport } from "../labReports/about";
import { type LabReading, type Person, see } from "../labReports/judge";
import type { Soon } from "../labReports/values";
import { findingsIn } from "./findings";
import type { Sections } from "./sections";

const shown = ({ value, unit }: LabReading) => `${value} ${unit}`.trim();

/** Where a value lies outside its range, the badge says on which side. */
const resultStatusOf = ({ level, status }: LabReading): TestResult["status"] =>
  level === "abnormal" ? (status === "low" ? "low" : "high") : level === "misread" ? undefined : level;

/** In place of what an old report asked for then. */
const OLD = "This report is some months old. If nobody has treated what it found, see a doctor this week.";

/**
 * A laboratory's report. A number that cannot be right is asked about, and never becomes a result. One that is not
 * `recent` sends nobody to a hospital.
 */
export function aboutLabReport(text: string, patient: Partial<Person>, recent = true): RecordAnalysis {
  const report = aboutReport(text, patient);
  if ("error" in report) return { documentTypeName: "Lab Report", summary: report.error };
  const values = report.values.filter(({ level }) => level !== "misread");
  const soon = report.follow_up_in as Soon | "";
  const isOver = !!soon && !recent;
  return {
    documentTypeName: report.report_type,
    summary: isOver ? `${report.summary.replace(`${see[soon]}. `, "")} ${OLD}` : report.summary,
    isUrgent: soon === "now" && recent ? true : undefined,
    keyFindings: report.key_findings.filter((finding) => !finding.endsWith("was misread")),
    testResults: values.map((value) => ({
      testName: value.test_name,
      value: shown(value),
      referenceRange: value.normal_range,
      status: resultStatusOf(value),
    })),
    flaggedValues: values
      .filter(({ level }) => level !== "normal")
      .map((value) => ({
        name: value.test_name,
        value: shown(value),
        reference: value.normal_range,
        status: value.level as "borderline" | "abnormal" | "critical",
        interpretation: value.explanation,
      })),
    recommendations: isOver ? [OLD] : report.recommendations,
  };
}

const SCANS: readonly (readonly [words: RegExp, name: string])[] = [
  [/\bx-?\s?rays?\b|\bradiograph\b|\bskiagram\b/i, "X-Ray"],
  [/\bultraso(?:und|nograph)\w*|\busg\b|\bsonograph\w*/i, "Ultrasound"],
  [/\bmri\b|magnetic resonance/i, "MRI Scan"],
  [/\b(?:hr|nc|ce)?ct\b|computed tomograph/i, "CT Scan"],
  [/\bmammogra\w+/i, "Mammogram"],
  [/\bechocardiogra\w*|\b2d echo\b/i, "Heart Ultrasound (Echo)"],
  [/\bdoppler\b/i, "Doppler Scan"],
  [/\becg\b|\bekg\b|electrocardiogra\w+/i, "ECG"],
  [/\bdexa\b|\bdxa\b|bone densit/i, "Bone Density Scan"],
  [/\b(?:chest|abdomen|spine|skull|pelvis|knee) (?:pa|ap|lateral|erect|supine)\b|\bcxr\b|\bkub\b/i, "X-Ray"],
  [
    /\b(?:anomaly|obstetric\w*|an?tenatal|nt|growth|dating|viability|level[- ](?:ii|2)|tvs|tas) (?:scan|study)\b/i,
    "Ultrasound",
  ],
  [/\bangiogra\w+|\bcag\b/i, "Angiography"],
  [/\b(?:upper gi |gi )?endoscop\w+|\bcolonoscop\w+/i, "Endoscopy"],
  [/\b(?:pet|scintigra\w+|barium|urogra\w+|mrcp|mra|mrv)\b/i, "Scan"],
];

/** What hardly any other paper speaks of. */
const ofScans =
  /\b(?:(?:lung|visuali[sz]ed) (?:fields?|portions?)|costo-?phrenic|cardiac (?:silhouette|shadow|size)|opaci(?:ty|ties|fication)|echo-?(?:texture|genic\w*|pattern)|(?:hyper|hypo|iso)-?(?:dens|intens|echoic|attenuat)\w*|(?:signal|attenuation) (?:intensity|changes?|void)|lesions?|parenchym\w+|ventric(?:le|ular)\w*|sulci|gyri|basal cisterns|midline|calcul(?:us|i)|gestational (?:sac|age)|f(?:o)?etal|liquor|amniotic|placenta|biparietal|bpd|crl|sinus rhythm|qrs|axis|lvef|ejection fraction|regional wall motion|valves?|(?:pre|post|non)[- ]?contrast|axial|sagittal|coronal|t[12] ?w\w*|flair|probe|transducer|views?|radiolog\w+|sonolog\w+|cortex|cortical|joint spaces?|fractures?|dislocations?|effusions?|bones?|bony|soft tissues?|disc (?:height|space)|gall ?bladder|cbd|spleen|pancreas|uterus|adnexa\w*|kidneys?|thrombus|compressib\w+|spectral)\b/gi;

/** A report is known by what it is made of, whatever it is called. */
export const scanWordsIn = (text: string) =>
  new Set((text.match(ofScans) ?? []).map((word) => word.toLowerCase())).size;

/** The scan that a text speaks of first. */
export const scanIn = (text: string) =>
  SCANS.map(([words, name]) => ({ name, at: text.search(words) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at)[0]?.name;

const NOT_JUDGED =
  "Its conclusion stands below, and we cannot judge it. Show it to the doctor who wanted it this week, and today if you feel ill.";

/** All that is said is that something is not there. */
const isDenial = /\b(?:no|not|nil|without|normal|unremarkable|negative|preserved|intact|clear|maintained)\b/i;

const isNormal =
  /\b(?:no (?:significant |obvious |gross )?abnormalit|normal (?:study|scan)|within normal limits|unremarkable|essentially normal)/i;

const asked = /^\W*(?:clinical|history|indication|complain|c\/o|h\/o|ref|reason|advice|note|disclaimer)/i;

/** A report of an X-ray or a scan: its own conclusion, and how soon somebody has to see it. */
export function aboutScan(text: string, sections: Sections, recent = true): RecordAnalysis {
  const { head, impression, findings, diagnosis } = sections;
  // Many reports head nothing. Why the scan was asked for is no finding.
  const lines = [...impression, ...diagnosis, ...findings, ...head].filter((line) => !asked.test(line));
  const below = head.slice(head.findIndex((line) => scanIn(line)) + 1);
  // A sentence that goes on in the next line is one finding.
  const said = ([impression, findings, below, head].find((part) => part.length) ?? [])
    .join("\n")
    .replace(/\n(?=[a-z])/g, " ")
    .split("\n");
  const name = scanIn(text) ?? "Scan";
  const found = findingsIn(lines.join("\n"), name);
  const [first] = found;
  const urgent = recent ? found.filter(({ soon }) => soon === "now" || soon === "today") : [];
  return {
    documentTypeName: name,
    summary: [
      `${name}.`,
      first
        ? `It tells of: ${found
            .slice(0, 3)
            .map((finding) => finding.name.toLowerCase())
            .join(", ")}. ${recent ? `${see[first.soon]}.` : OLD}`
        : isNormal.test(said.join(" "))
          ? "It calls what was looked at normal."
          : said.every((line) => isDenial.test(line))
            ? "Its conclusion stands below. Ask the doctor who wanted it what it means for you."
            : NOT_JUDGED,
    ].join(" "),
    keyFindings: said
      .filter((line) => !line.endsWith(":"))
      .slice(0, 8)
      .map((line) => line.replace(/^[\W\d]+(?=\p{L})/u, "")),
    isUrgent: first?.soon === "now" && recent ? true : undefined,
    diagnosis: urgent.map((finding) => finding.name),
    flaggedValues: urgent.map((finding) => ({
      name,
      value: finding.name,
      status: "critical",
      interpretation: finding.more,
    })),
    recommendations: [
      ...(recent ? found : []).map(({ name, soon, more }) =>
        [`${name}. ${see[soon]}.`, more].filter(Boolean).join(" "),
      ),
      "Take this report and the pictures to the doctor who asked for them.",
    ],
  };
}
