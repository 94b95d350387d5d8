import type { RecordAnalysis, TestResult } from "@/domain/healthRecord";
import { mostUrgentFirst } from "@/domain/records";
import { GAP } from "../../papers/layout";
import { aboutReport } from "../labReports/about";
import { isDoubtful } from "../labReports/camera";
import { diaryIn, withPairs } from "../labReports/clean";
import { cannotWait, type LabReading, order, type Person, rank, see } from "../labReports/judge";
import { personOf, tellsOfPerson } from "../labReports/person";
import { readLabValues } from "../labReports/read";
import { isRisk, withoutLimits } from "../labReports/risks";
import { valuesApart, withoutQuestions } from "../labReports/rows";
import { cellsOf, nearest } from "../labReports/table";
import type { Soon } from "../labReports/values";
import { isPrinted, nameLength } from "../labReports/words";
import type { Role } from "../lines/roles";
import { isSurely, rolesOn, withoutLines } from "../lines/sure";
import { concludes, isExplained, namesIllness, withoutGeneral } from "./diagnoses";
import {
  cancerInShort,
  EMERGENCY,
  type Finding,
  findingsIn,
  GRAVE,
  isAnswered,
  NO_CANCER,
  triedOnGerms,
  wantsToday,
} from "./findings";
import { patientIn } from "./head";
import { heardOn } from "./heard";
import { isIllness } from "./illness";
import { seenIn, unknownIn, withResults } from "./measured";
import { tellsOfOver } from "./over";
import { headingIn, linesOf, sectionsOf } from "./sections";
import { isAnswer } from "./stay";

const shown = ({ value, unit }: LabReading) => `${value} ${unit}`.trim();

/** Where a value lies outside its range, the badge says on which side. */
const resultStatusOf = ({ level, status }: LabReading): TestResult["status"] =>
  level === "abnormal" ? (status === "low" ? "low" : "high") : level === "misread" ? undefined : level;

/** With these, low blood hardly ever comes from too little iron, and more of it can do harm. */
const ofOtherCause =
  /thalass\w+|sickle|ha?emolytic|leuka?em\w+|aplastic|myelo(?:ma|dysplas\w+)|dialysis|chemotherapy|iron overload/i;

/** Results as they are stored and shown. A number that cannot be right never becomes one. */
export function resultsOf(readings: readonly LabReading[], text: string) {
  const values = readings
    .filter(({ level }) => level !== "misread")
    // Beside a figure stands no unit that its paper does not have.
    .map((value) => (isPrinted(value.unit, text) ? value : { ...value, unit: "" }));
  const isOther =
    ofOtherCause.test(text) ||
    readings.some(({ test_name, status }) => /^Ferritin/.test(test_name) && status === "high");
  return {
    testResults: values.map((value) => ({
      testName: value.test_name,
      value: shown(value),
      referenceRange: value.normal_range,
      status: resultStatusOf(value),
    })),
    flaggedValues: mostUrgentFirst(
      values
        .filter(({ level }) => level !== "normal")
        .map((value) => ({
          name: value.test_name,
          value: shown(value),
          reference: value.normal_range,
          status: value.level as "borderline" | "abnormal" | "critical",
          interpretation: isOther
            ? value.explanation.replace(", and mostly iron is missing", "")
            : value.explanation,
        })),
    ),
  };
}

/** In place of what an old report asked for then. */
const OLD = "This report is some months old. If nobody has treated what it found, see a doctor this week.";

/** What a laboratory tells everybody of a test, and not what it found: "(factor VIII 1 - 5 %)" beside that explains it. */
const explains = (text: string) =>
  isExplained.test(text) ||
  /\b(?:any|one or more) (?:one )?(?:values?|results?)\b|\bprobabilit\w+|\bliterature\b|\|.*\|/i.test(text) ||
  /[<>]|\d ?[-–] ?\d|: *\d/.test(text.replace(/(?<=[a-z] )\([^()]*\)/gi, ""));

/** "Interpretation: Findings are of ..." tells of this patient, where "A raised TSH suggests ..." tells of anybody. */
const findsOut = (line: string) =>
  /^(?!.*\b(?:may|can|if|patients)\b).*\b(?:findings|features|picture)\b/i.test(line) && concludes.test(line);

/** What stands below is no note on the test, whatever it looks like. */
const headsConclusion = /^\W*(?:final )?(?:conclusion|impression|opinion|diagnosis|inference)\W*$/i;

/** The illnesses that a laboratory itself concludes from its results. */
export function concludedIn(paper: string) {
  // "each child has a 25 % chance of" above "sickle cell disease" is one note.
  const whole = paper.replace(/(?<=[a-z,]) *\n *(?=[a-z]{2,} [a-z])/g, " ");
  const written = whole.split("\n");
  const own = withoutLines(withoutGeneral(whole), "office", "note", "story", "tests", "advice", "past")
    .split("\n")
    .map((line, at) =>
      findsOut(written[at] ?? "") || headsConclusion.test(written[at - 1] ?? "") ? written[at] : line,
    )
    .join("\n");
  const lines = linesOf(own.replace(/ +/g, " ").replace(/\n\s*(?=[a-z])/g, " "));
  const { impression } = sectionsOf(lines);
  const others = lines.filter(
    (line) => concludes.test(line) && !impression.some((said) => line.endsWith(said)),
  );
  // "Hb E trait" is no illness, and is concluded all the same.
  const first = written.flatMap((line, at) =>
    headsConclusion.test(written[at - 1] ?? "") ? line.replace(/\s+/g, " ").trim() : [],
  );
  // "INFECTIONS" above more results is no conclusion.
  const end = impression.findIndex((line) => readLabValues(line).length > 0);
  return [...impression.slice(0, end < 0 ? undefined : Math.max(1, end)), ...others]
    .filter((text) => !/^\W*\w+\W*$/.test(text) || impression.length === 1)
    .flatMap((text) => (explains(text) ? text.split(/(?<=(?:[a-z)]|\b[A-E])\.)\s+(?=[A-Z])/) : text))
    .filter(
      (text) =>
        !asked.test(text) &&
        !explains(text) &&
        (text.split(/[:;,] /).some((part) => namesIllness({ text: part })) ||
          isAnswered.test(text) ||
          /\brelapse/i.test(text) ||
          (first.includes(text) &&
            !/\b(?:correlat\w*|please|kindly|advi[cs]ed?|suggest(?!ive)\w*)\b/i.test(text))),
    )
    .map((text) => text.replace(/^\W*(?:comments?|remarks?|notes?)\s*[:–-]\s*/i, ""))
    .slice(0, 3);
}

/** The patient's name is no test, wherever it stands again. */
function withoutPatient(text: string) {
  const name = patientIn(linesOf(text)) ?? "";
  return name.length < 4 || nameLength(name)
    ? text
    : text.replace(
        new RegExp(`\\b${name.replace(/[^\p{L}\p{M} ]/gu, ".")}\\b`, "gi"),
        // Blanks would head a column.
        "Name".padEnd(name.length, "."),
      );
}

/** Where a table has "O   -   -", its dashes stand for no unit and no range. */
const bloodGroup =
  /\b(?:bl(?:ood)?\.? ?(?:grouping|group|grp|gr)|abo)\b[^\n]{0,30}?\b(ab|a|b|o)\b\W*(?:rh\W*(?:(?:\(?d\)?|typ(?:e|ing)|factor)\W*){0,2})?(pos|neg|\+|-(?= ?ve\b)|(?<=[abo](?: ?\()?)-(?![\w-]))\w*/i;

/** "Blood group: B positive" */
function groupIn(text: string) {
  const [, group, rh = ""] = bloodGroup.exec(text.replace(/ +/g, " ")) ?? [];
  return group && `Blood group: ${group.toUpperCase()} ${/[p+]/i.test(rh) ? "positive" : "negative"}`;
}

/** "Blood group: O NEGATIVE", "Rh typing   Negative": before a baby comes, an injection protects it. */
const isRhNegative =
  /\b(?:group|grp|gr)\b[^\n]{0,30}?\b(?:ab|a|b|o)\b\W*(?:rh\W*(?:d\W*)?)?(?:neg|-ve)|\brh\b\W*(?:\(?d\)?|typing|factor|type)?\W*(?:\b(?:ab|a|b|o)\b\W*)?(?:neg|-ve)/i;
const ANTI_D = "Your blood group is Rh negative: ask your doctor about the anti-D injection.";

const ofFluid = /^\W*(?:csf|cerebro-?spinal|pleural|ascitic|peritoneal|synovial|pericardial)\b/im;

/** "Fasting 130 se kam" above somebody's diary */
const isGoal = /\b(?:target|goal|above|below|under|over|se (?:kam|upar|[zj]h?yada))\b/i;

/** "Your potassium is 6.1 mmol/L (normal 3.5 to 5.1), and your HbA1c is 11.4 %" */
const toldToPatient =
  /^(?!.*(?:\b(?:if|when|until|should)\b| {3})).*\byour [a-z][\w ().-]{1,40} (?:is|was|are|were) (?:only )?\d/i;

/** "Growth: Citrobacter", "S. Lithium 2.4": what a report tells, as it is written. */
function resultsInWords(paper: string) {
  const roles = rolesOn(paper);
  return paper.split("\n").flatMap((line, at) => {
    const { value = 0, find = 0, ill = 0 } = roles[at] ?? {};
    return value + find + ill > 0.5 ? line.trim().replace(/\s+/g, " ") : [];
  });
}

/** The lines of a laboratory's report that tell what it found, with gaps for the others. */
export function ownResults(paper: string) {
  const own = withoutGeneral(paper, true).split("\n");
  const lines = paper.split("\n");
  const head = diaryIn(paper);
  // "29/12   172/102   141   headache" in somebody's diary looks like a story.
  const diary = head ? lines.indexOf(head) : lines.length;
  return withPairs(
    withResults(paper)
      .split("\n")
      .map((line, at) => {
        if (at >= diary) return lines[at];
        if (toldToPatient.test(line)) return valuesApart(withoutQuestions(line));
        return head && isGoal.test(line) ? "" : own[at]!.trim() || isRisk(line) ? line : own[at];
      })
      .join("\n"),
  );
}

/** "USG: nodule in the right kidney", "Audiometry   Hearing loss at 4 kHz" beside the values of a health check */
function scannedIn(paper: string) {
  const found = paper.split("\n").flatMap((line) => {
    const [label = ""] = /^[^:]{2,40}(?::|\s[-–]\s|\s{3})/.exec(line.trim()) ?? [];
    const scan = scanIn(label) ?? TITLES.find(([words]) => words.test(label))?.[1];
    return scan && scan !== SMEAR ? findingsIn(line, scan) : [];
  });
  return found.filter(({ name }, at) => found.findIndex((one) => one.name === name) === at);
}

/** What the values of a laboratory's report mean, whatever else stands on the paper. */
export const aboutValues = (paper: string, patient: Partial<Person> = {}) =>
  aboutReport(withoutPatient(ownResults(paper)), personOf(paper, patient));

/** No report is told with less haste than it has itself, whatever it found: `sent` is how soon it sends somebody on. */
function addHaste(found: Finding[], paper: string, recent: boolean, sent?: "now" | "today") {
  const isToday = !!sent || (recent && wantsToday(withoutLines(paper, "office", "note", "past")));
  if (sent === "now" && !found.some(({ soon }) => soon === "now")) found.unshift(EMERGENCY);
  if (isToday && !found.some(cannotWait)) found.unshift(GRAVE);
}

/** A laboratory's report. A number that cannot be right is asked about. One that is not `recent` sends nobody to a hospital. */
export function aboutLabReport(
  paper: string,
  patient: Partial<Person>,
  recent = true,
  sent?: "now" | "today",
): RecordAnalysis {
  const text = ownResults(paper);
  const report = aboutValues(paper, patient);
  const concluded = concludedIn(paper);
  const scanned = scannedIn(paper);
  // Behind the values of urine can stand what has grown from it, and behind those of a fluid what was seen in it.
  const grown = paper
    .split("\n")
    .filter(
      (line) =>
        /\b(?:organisms?|growth of|colony|cfu|grown|isolated?|culture\s*:|gram\W?s? stain|gram[- ](?:pos|neg)\w*|india ink)(?!\w)/i.test(
          line,
        ) || line.search(triedOnGerms) >= 0,
    );
  const [fluid] = ofFluid.exec(text) ?? [];
  const sample = !fluid
    ? /\bblood culture/i.test(paper)
      ? "Blood Culture"
      : "Culture"
    : /csf|cerebro/i.test(fluid)
      ? "Spinal Fluid Culture"
      : "Body Fluid Culture";
  const isCultured = /\bculture\b/i.test(paper);
  const germs =
    isCultured || fluid
      ? findingsIn(grown.join("\n"), sample).filter(({ name }) => /^germs/i.test(name))
      : [];
  // "Remark: 45 % blasts on the smear"
  const smear = seenIn(text).filter((line) => /\bblasts?\b|parasit|trophozo|schizont/i.test(line));
  const found = [
    ...findingsIn(concluded.join("\n"), "Biopsy"),
    ...findingsIn(smear.join("\n"), "Blood Smear").filter(({ isVague }) => !isVague),
    ...scanned,
    ...germs,
  ]
    .filter(({ soon }) => recent && soon !== "at your next visit")
    .sort((a, b) => rank(a) - rank(b));
  addHaste(found, paper, recent, sent);
  const [first] = found;
  const conclusion = [
    concluded.length ? `It concludes: ${concluded.join("; ").replace(/\.$/, "")}. ` : "",
    scanned.length
      ? `Its other tests tell of: ${scanned.map(({ name }) => name.toLowerCase()).join(", ")}. `
      : "",
    germs.length
      ? `${isCultured ? "Its culture" : "It"} tells of: ${germs.map(({ name }) => name.toLowerCase()).join(", ")}. `
      : "",
  ].join("");
  const antiD =
    personOf(paper, patient).pregnant && isRhNegative.test(text.replace(/ +/g, " ")) ? [ANTI_D] : [];
  if ("error" in report) {
    // What was read, and is not known, needs no better photo.
    const group = groupIn(text);
    // On a photo, its letters may be others.
    const told = isDoubtful(paper) ? [] : resultsInWords(text);
    const instead = fluid
      ? germs.length
        ? "We cannot judge its values."
        : "It tells of a fluid that was taken from the body, and we cannot judge that. Ask a doctor today."
      : concluded.length
        ? "Its values are not read: look at your paper."
        : group || unknownIn(text).length
          ? `${group ?? "Its values are not read"}.`
          : told.length
            ? `Its values are not read. It says: ${told.slice(0, 4).join("; ").replace(/\.$/, "")}. Ask your doctor what that means, and today if you feel ill.`
            : "$&";
    const error = report.error.replace(/^No lab values.*/, instead);
    return {
      isUnread:
        first || (group && report.error.startsWith("No lab")) || report.error.startsWith(see.now)
          ? undefined
          : true,
      documentTypeName: "Lab Report",
      isUrgent: first?.soon === "now" || report.error.startsWith(see.now) ? true : undefined,
      summary: [`${conclusion}${first ? `${see[first.soon]}. ` : ""}${error}`, ...antiD].join(" "),
      findings: found.map(({ name }) => name),
      // Of a newborn, what is dangerous.
      ...resultsOf(readLabValues(text, personOf(paper, patient)), text),
    };
  }
  const soon = report.follow_up_in as Soon | "";
  const isSooner = !!first && (!soon || order.indexOf(first.soon) <= order.indexOf(soon));
  const verdict = soon ? `${see[soon]}. ` : "";
  const isOver = !!soon && !recent;
  return {
    documentTypeName: report.report_type,
    summary: [
      conclusion,
      isSooner ? `${see[first.soon]}. ` : "",
      (isOver || isSooner ? report.summary.replace(verdict, "") : report.summary).replace(
        "All are",
        conclusion ? "These are" : "All are",
      ),
      isOver ? ` ${OLD}` : "",
      ...[groupIn(text)].map((group) => (group ? ` ${group}.` : "")),
      ...antiD.map((line) => ` ${line}`),
    ].join(""),
    isUrgent: (soon === "now" && recent) || first?.soon === "now" ? true : undefined,
    findings: found.map(({ name }) => name),
    keyFindings: report.key_findings.filter((finding) => !finding.endsWith("? Look at your paper.")),
    ...resultsOf(report.values, text),
    recommendations: isOver
      ? [OLD]
      : [
          ...antiD,
          ...found.map(({ name, soon, more = "" }) => `${name}. ${see[soon]}. ${more}`.trim()),
          ...report.recommendations.filter((line) => !(isSooner && soon && line.startsWith(see[soon]))),
        ],
  };
}

const SCANS: readonly (readonly [words: RegExp, name: string])[] = [
  [/\bopg\b|\bx-?\s?rays?\b|\bradiograph\b|\bskiagram\b/i, "X-Ray"],
  // Physiotherapists treat with it, too.
  [
    /\bultraso(?:und|nograph)\w*(?! (?:therapy|massage)|\W{1,3}\d+ ?min)|\busg\b|\bsonograph\w*|\bsonology\b/i,
    "Ultrasound",
  ],
  [/\bmri\b|magnetic resonance/i, "MRI Scan"],
  [
    /\b(?:hr|nc|ce)?ct\b(?!\W{1,3}(?:values?\b|\d+(?:\.\d+)? ?(?:min|sec|['’]|$)))|\bc\.t\.? ?scan|computed tomograph/i,
    "CT Scan",
  ],
  [/mammogra\w+|^\W*mammo\b/im, "Mammogram"],
  [
    /\bechocardiogra\w*|\b2d +ech[o0]\b|\becho (?:report|study|screening)\b|\blvef\b|^\W*echo\b|^[\w ]{0,20}\becho\b(?:[\w ]{0,10}$| {3})/im,
    "Heart Ultrasound (Echo)",
  ],
  [/\bdoppler\b/i, "Doppler Scan"],
  // The machine prints its measurements, and not always what it is.
  [
    /\becg\b|\bekg\b|electrocardiogra\w+|\bholter\b|\b(?:tread ?mill|stress) test\b|\btmt\b|\bqrs\w*\b[\s\S]{0,300}\bqtc?\b/i,
    "ECG",
  ],
  [/\b(?:bone|renal|thyroid) scan\b/i, "Scan"],
  [/\bfibroscan\b|\belastogra\w+/i, "Liver Scan"],
  [
    /(?<!\d[- ]?)\boct (?:macula|report|scan|rnfl|disc)|optical coherence|fundus (?:photo\w*|fluorescein)|\bffa\b/i,
    "Eye Scan",
  ],
  [/\bdexa\b|\bdxa\b|bone densit/i, "Bone Density Scan"],
  [
    /\b(?:chest|abdomen|spine|skull|pelvis|knee) (?:pa|ap|lateral|erect|supine)\b|\bcxr\b|\bkub\b(?! *:)/i,
    "X-Ray",
  ],
  [
    /\btiffa\b|\btargeted imaging\b|\b(?:anomaly|obstetric\w*|an?tenatal|nt|growth|dating|viability|level[- ](?:ii|2)|tvs|tas) (?:scan|study)\b|^\W*(?:tvs|tas)\b|\btrans-?(?:vaginal|abdominal) (?:scan|study)\b/im,
    "Ultrasound",
  ],
  [/\bangiogra\w+|\bcag\b/i, "Angiography"],
  [
    /\b(?:upper gi |gi )?endoscop\w+|\b(?:gastr|sigmoid|colon|proct|bronch|cyst|hyster|laryng|colp)oscop\w+/i,
    "Endoscopy",
  ],
  [
    /(?<!\b(?:khaa?li|bhare) )\b(?:pet(?! (?:me|mein|ka|ki|ke|dard|saaf)\b)|scintigra\w+|barium|urogra\w+|mrcp|mra|mrv|hsg|(?:hysterosalping|ven|fistul|sial|cyst|myel)ography)\b/i,
    "Scan",
  ],
];

/** What hardly any other paper speaks of. */
const ofScans =
  /\b(?:(?:lung|visuali[sz]ed) (?:fields?|portions?)|costo-?phrenic|cardiac (?:silhouette|shadow|size)|opaci(?:ty|ties|fication)|echo-?(?:texture|genic\w*|pattern)|(?:hyper|hypo|iso)-?(?:dens|intens|echoic|attenuat)\w*|(?:signal|attenuation) (?:intensity|changes?|void)|lesions?|parenchym\w+|ventric(?:le|ular)\w*|sulci|gyri|basal cisterns|midline|calcul(?:us|i)|gestational (?:sac|age)|f(?:o)?etal|liquor|amniotic|placenta|biparietal|bpd|crl|sinus rhythm|qrs|axis|lvef|ejection fraction|regional wall motion|valves?|(?:pre|post|non)[- ]?contrast|axial|sagittal|coronal|t[12] ?w\w*|flair|probe|transducer|views?|radiolog\w+|sonolog\w+|cortex|cortical|joint spaces?|fractures?|dislocations?|effusions?|bones?|bony|soft tissues?|disc (?:height|space)|gall ?bladder|cbd|spleen|pancreas|uterus|adnexa\w*|kidneys?|thrombus|lvh|rwma|pasp|i[av]s|compressib\w+|spectral|breasts?|quadrant|calcifications?|(?:bi|ti|o)-?rads|ill-?defined|margins?)\b/gi;

/** A report is known by what it is made of, whatever it is called. */
export const scanWordsIn = (text: string) =>
  new Set((text.match(ofScans) ?? []).map((word) => word.toLowerCase())).size;

/** "MRI | CT | X-Ray" is what a centre has. */
const ofCentre = (line: string) => SCANS.filter(([words]) => words.test(line)).length > 2;

/** "USG WHOLE ABDOMEN" below "City X-Ray & Doppler Centre" */
const isTitle = (line: string) =>
  /^[^a-z:]{3,70}$/.test(line.trim()) &&
  !/\b(?:cent(?:re|er)|clinic|diagnostics|institute|hospital|scans|care)\b/i.test(line);

/** The scan that a text speaks of first. */
export function scanIn(text: string) {
  const own = text
    .split("\n")
    .filter((line) => line.length > 150 || !ofCentre(line))
    .join("\n");
  const found = (some: string) =>
    SCANS.map(([words, name]) => ({ name, at: some.search(words) }))
      .filter(({ at }) => at >= 0)
      .sort((a, b) => a.at - b.at)[0]?.name;
  return found(own.split("\n", 12).filter(isTitle).join("\n")) ?? found(own) ?? found(text);
}

/** "CHEST X-RAY PA VIEW" alone in its line heads a report. */
export const isHeadedAsScan = (text: string) =>
  text
    .split("\n", 5)
    .some((line) => line.length < 40 && /^(?:[23]-?D )?[^a-z\d:,]{3,}$/.test(line.trim()) && !!scanIn(line));

/** What hardly any other paper speaks of than those on tissue and cells. */
const ofTissue =
  /\b(?:gross|microscop\w+|specimen|smears?|sections? (?:show|from|studied)|cores?|mitos[ei]s|dysplasia|malignan\w+|carcinoma|bethesda|immunohisto\w+|adequacy|epitheli\w+|stroma\w*|nucle(?:i|ar)|mucosa\w*|crypts?)\b/gi;

/** "PAP SMEAR", "Biopsy: right breast", and not "Adv: biopsy" */
export const titleOfTissue =
  /^\W*(?![^.\n]*\b(?:adv\w*|plan\w*|post|after|repeat|review|awaited|pending|sent|to be|consent|requisition|request|appointment|if|on \d)\b)(?:(?!dr\b)[a-z]+\.? ){0,3}(?:histo-?path\w*|biops(?:y|ies)|cyto-?(?:log|path)\w*|fnac?|pap(?:anicolaou)?|cervical smear|bone marrow|surgical pathology|cell block)\b/im;

/** What such a report can say in one line */
const ofCells = new RegExp(
  [
    /\w*(?:carcinoma|sarcoma|adenoma|lymphoma|leuka?emi\w*|melanoma|plasia)\b|\b(?:atypi\w*|malignan\w*|benign|inflam\w*|\w+itis|high[- ]grade|intra-?epithelial|nilm|[hl]sil|asc-?(?:us|h)|agc|granuloma\w*|signet|cohesive|suppurative|leiomyoma|malignant cells|leprosy|differentiated|negative for|lipoma|cyst|gleason|bethesda)\b/,
    cancerInShort,
  ]
    .map(({ source }) => source)
    .join("|"),
  "i",
);

const tissue = "\\b(?:biops\\w+|histo(?!r)\\w+|cyto-?(?:log|path)\\w+|fnac?|cultures?)\\b";
const wanted =
  "\\b(?:adv(?:i[sc]ed?)?|recommend\\w*|suggest(?:ed)?|warrant\\w*|need\\w*|requir\\w*|await\\w*|pending|correlat\\w*)\\b";

/** "FNAC recommended", "Await biopsy", "Suggested: urine culture": a paper that has no look at cells or germs yet */
const tissueToCome = new RegExp(
  `${wanted}[^.\\n]{0,40}${tissue}|${tissue}[^.\\n]{0,30}(?:${wanted}|\\btaken\\b(?! (?:from|on)))`,
  "gi",
);

const SMEAR = "Blood Smear";

/** Tests that tell in words what they found, by the title of their report. */
const TITLES: readonly (readonly [words: RegExp, name: string])[] = [
  [/pulmonary function|spirometry|\bpft\b/i, "Lung Function Test"],
  [/\beeg\b|electro-?encephalogra/i, "EEG (Brain Waves)"],
  [/\b(?:ncv|emg)\b|nerve conduction/i, "Nerve Test"],
  [/audiogram|audiometry/i, "Hearing Test"],
  [/polysomnogra|sleep study/i, "Sleep Study"],
  [
    /^\W*(?:nst|ctg)(?: (?:report|trace|tracing))?\W*$|cardio-?tocogra|non-?stress test/im,
    "Baby's Heartbeat (CTG)",
  ],
  [
    /\b(?:double|dual|triple|quad\w*) (?:marker|screen|test)|trimester (?:\w+ ){0,2}screen|aneuploidy|\bnipt\b|non-?invasive prenatal/i,
    "Pregnancy Screening",
  ],
  [/\bperipheral (?:blood )?(?:smear|film)\b(?!\W*(?:for )?(?:mp\b|malaria))/i, SMEAR],
];

/** "URINE CULTURE", and not "Urine culture: no growth" among values. */
export const isHeadedAsCulture = (text: string) =>
  /^(?!.*\b(?:growth|sterile|isolated)\b).{0,40}\b(?:cultures?|c ?[/&] ?s)\b(?!.*:\s*\S)/im.test(
    text.slice(0, 600),
  );

const ofSpecimen = /\bmicrobiology\b|^\W*(?:specimen|sample)\b|\b(?:specimen|sample) ?:/im;
/** "Organism: Citrobacter", "Gram stain: gram negative rods seen" */
const ofGerms =
  /^\W*(?:growth|organisms?(?: (?:isolated|grown|identified|seen))?)\s*[:–-]\s*\S|^\W*(?:\w+ )?growth of\b|\bgram[- ](?:positive|negative) (?:bacill|(?:diplo)?cocc|rod)/im;

/** Reports that have words in place of values, by what stands at their top and what they say. */
export function inWords(text: string) {
  const top = text.slice(0, 600).replace(tissueToCome, "");
  if (isLetter.test(top)) return LETTER;
  // A look at cells names the organisms in them, too.
  const isOfTissue =
    /\b(?:bone marrow|histo(?!r)\w+|biops\w+|cyto-?(?:log|path)\w+|fnac?|pap|cervical smear|surgical pathology|cell block)\b/i.test(
      top,
    ) &&
    (new Set(text.toLowerCase().match(ofTissue)).size > 1 ||
      (text.trim().split("\n").length < 12 &&
        ofCells.test(text) &&
        titleOfTissue.test(text.trim().split("\n", 6).join("\n"))));
  if (
    (/\b(?:cultures?|(?:urine|pus|blood|sputum|swab|stool|csf) c ?[/&] ?s)\b/i.test(top) &&
      /\b(?:growth|isolated|grown|grew|sterile|sensitive|resistant|susceptib\w+|organism|flagged|staphylo\w+|klebsiella|escherichia|e\.? ?coli|pseudomonas|salmonella|candida|yeast|cfu|mic|gram[- ](?:positive|negative))\b/i.test(
        text,
      )) ||
    (!isOfTissue && ofSpecimen.test(top) && ofGerms.test(text))
  )
    return /\bcsf\b|cerebro-?spinal/i.test(top)
      ? "Spinal Fluid Culture"
      : /\bblood (?:cultures?|c ?[/&] ?s)\b|\bcultures?\W{1,4}(?:of )?blood\b|\b(?:specimen|sample)\W{1,5}blood\b/i.test(
            top,
          )
        ? "Blood Culture"
        : "Culture";
  if (isOfTissue)
    return /\b(?:cyto\w+|fnac?|pap|cervical smear|cell block)\b/i.test(top)
      ? "Cell Test (Cytology)"
      : "Biopsy";
  const title = text
    .split("\n", 4)
    // "Audiogram: ..."
    .map((line) => line.replace(/(?<=^.{5,40}):.*/, ""))
    .filter((line) => line.length < 60 && !/^\W*(?:adv|plan\b|to do\b|inv\b|ix\b)/i.test(line))
    .join("\n");
  return TITLES.find(([words]) => words.test(title))?.[1];
}

const isLetter =
  /^\W*(?:dear )?(?:sir|madam)(?: ?\/ ?(?:sir|madam))?\W*$|^\W*(?:referring|kindly see) (?:mrs?|ms|smt|shri|sri|master|baby)\b|^\W*(?:dear|respected) (?:dr|doctor|sir|madam|colleague|friend|m(?:rs?|s|iss)\b(?![\s\S]*\b(?:claims?|premium|polic(?:y|ies))\b))\b|^[\w ]{0,20}\breferral(?: (?:slip|letter|form|note))?\W*$|\b(?:urgent|emergency) referral\b/im;
export const LETTER = "Doctor's Letter";
export const isTissue = /^(?:Biopsy|Cell)/;

const ASK_THIS_WEEK = "Show it to the doctor who wanted it this week, and today if you feel ill.";
const NOT_JUDGED = `Its conclusion stands below, and we cannot judge it. ${ASK_THIS_WEEK}`;

/** Where nothing in it sounds harmless. */
const MAY_BE_URGENT =
  "Its conclusion stands below, and we cannot judge it. It may be urgent: ask a doctor today.";

/** All that is said is that something is not there. */
const isDenial =
  /\b(?:no|not|nil|without|normal|unremarkable|negative|nilm|wnl|preserved|intact|clear|maintained|adequate|appropriate)\b|\bbi-?rads\W*(?:category\W*)?[12]\b(?!.*\b[3-6]\b)/i;

/** "No colour flow", "scope not negotiable": what should be there, and is not. */
const isMissing =
  /\b(?:no|not|nil|absent|without|loss of|lack of|negligible) (?!abnormal|increased|suspicious|focal)(?:\w+ ){0,3}(?:flow|vascularity|perfusion|signal(?! (?:change|alter|abnormal|intensit))|pulsations?|pulses?|movements?|p[- ]waves?|aeration|markings|excretion|function|uptake|opacif\w+|filling|negotiable|passable|passed)\b|\b(?:flow|vascularity|perfusion|pulsations?|movements?|excretion|function|opacification) (?:\w+ )?(?:(?:is|was|are) )?(?:not (?:seen|detected|noted)|absent)\b/i;

const denies = (line: string) => isDenial.test(line) && !isMissing.test(line);

const isHarmlessly = new RegExp(
  `${isDenial.source}|\\b(?:resolved|healed|old|minimal|mild|benign|harmless|cleared|gone|settled|subsided|is stable|recover(?:ed|ing)|doing well)\\b`,
  "i",
);

/** "No active lung lesion", and not "No fracture", which says nothing of the rest */
const isFree =
  /^(?!.*\b(?:but|with|except|however|chang\w+|compar\w+|since|interval)\b)\W*(?:there (?:is|are) )?no (?!new\b|other\b|further\b)(?:[\w/-]+,? ){0,6}?(?:abnormalit|patholog|active (?:\w+ ){0,3}(?:lesion|disease))/i;

/** Words for what is well, which deny nothing */
const isWell =
  /^\W*(?:(?:normal )?sinus rhythm(?: throughout)?|normal axis|good (?:\w+ ){0,4}function|good (?:effort|exercise) tolerance|n\.?a\.?d\.?|(?:clear (?:both )?lung fields|(?:both )?lungs? (?:fields? )?(?:are |is )?clear)|(?:lv)?ef\W*(?:of |is )?(?:5[5-9]|[67]\d) ?%?|no st-? ?t (?:segment |wave )?changes?|normal (?!(?:variant|pressure)\b)(?:(?!but\b|except\b|with\b)[^,;])*|(?!.*\b(?:but|except|rest|other\w*|above|below|than|of|not) )[^,;:]* normal)\W*$/i;

const isNormal =
  /\b(?:no (?:(?:significant|obvious|gross|definite|major|appreciable|evident|demonstrable|detectable|visible|radio\w*|sono\w*|echo\w*|cardio-?\w*|intra-?cranial|structural|congenital|fo?etal) ){0,3}abnormalit|wnl\b|normal (?:\w+ ){0,2}(?:study|scan|heart|ecg|examination|x-?ray|(?:radio|skia)gra\w+|holter|echo\w*|(?:ultra)?sonogra\w+|ultrasound|coronar\w+|mri|ct|(?:endo|colono|gastro)?scopy|doppler|flow)\b|within normal limits|unremarkable|normal (?:\w+ ){0,2}chambers\b|essentially normal|negative for (?:\w+ ){0,4}isch|\btubes? (?:are )?patent|\bnilm\b|negative for intra-?epithelial|\bbi-?rads\W*(?:category\W*)?[12]\b(?!.*\b[3-6]\b)|no (?:\w+ ){0,2}growth\b(?!.*\b(?:24 ?h|prelim|interim|continu|so far|await))|\bsterile(?=\W*$|\.| (?:after|at|for) \d))/i;

const isNormalAtAll =
  /\bnormal\b|\b(?:no|not (?:show|find|reveal)\w* any) (?:\w+ )?abnormalit|within normal limits/i;

/** "I have reassured him", "no cause for concern", at the end of a letter */
const reassures =
  /\breassured\b|\bno (?:cause|need|reason) (?:for|to) (?:concern|worry|alarm)|\bnothing to worry|\b(?:needs?|requires?|need for) no (?:further |more )?(?:treatment|follow|tests?|medic)|\bno (?:further )?(?:treatment|follow[- ]?up|tests?) (?:is |are )?(?:needed|required|necessary)/i;

/** What a treatment has made smaller, or kept from growing */
const isEased = /\b(?:reduc|regress|decreas|resol|smaller|shr[au]nk|stable|unchanged|deauville)/i;

/** "No fracture" beside "Normal alignment" */
const isNone = (text: string) =>
  /^(?!.*\b(?:but|with|except|however|chang\w+|compar\w+|since|interval|new|increase|decrease|reduction)\b)\W*no\b/i.test(
    text,
  ) && !isMissing.test(text);

const isFine = (text: string) =>
  [isFree, isWell, isNormal].some((words) => words.test(text)) && !isMissing.test(text);

const asked =
  /^\W*(?:follow[- ]?up (?:case|of)|(?:known|k\/c\/o|case of)\b|clinical|history|indication|complain|c\/o|h\/o|ref|reason|advice|note|disclaimer)/i;

/** What a conclusion asks for, and who wrote it. */
const isAdvice =
  /^(?:adv|suggest|recommend|please|kindly|correlat|clinic|further|repeat|review|dr\b|consultant|sonologist|radiologist|thank|not for|this (?:report|is)|(?:x-?ray )?(?:films?|plates?|cds?)\b)/i;

/** "Note: ESBL producer", and not "ESBL producers are resistant to ..." */
const resists = /\b(?:esbl\W{0,3}(?:producer|pos|\+)|mrsa)\b(?!.*\b(?:are|is|may|can)\b)/i;

/** "Polyp of 4 mm. Suggested: ultrasound after 6 months" tells first what was found. */
const beforeAdvice = (line: string) => {
  const parts = line.split(/(?<=[a-z\d)%]{2}\.)\s+(?=[A-Z])/);
  const end = parts.findIndex((part) => isAdvice.test(part.replace(/^\W+/, "")));
  if (end > 0) return parts.slice(0, end).join(" ");
  // "New nodule in the left breast - USG and FNAC advised"
  const [, found = ""] =
    /^(.{12,}?)(?:\s[-–]|[,;])\s+[^–,;]*\b(?:advised|suggested|recommended)\W*$/i.exec(line) ?? [];
  return scanWordsIn(found) ||
    findingsIn(found, "Scan").length ||
    /\b(?:avid|uptake|focus|mass)\b/i.test(found)
    ? line
    : "";
};

const isNo = /^\W*(?:no|nil|none|absent|neg(?:ative)?|normal|clear|not \w+)\W*$/i;
const isYes = /^\W*(?:yes|present|seen|pos(?:itive)?)\W*$/i;

/**
 * "Fracture   No" says that there is no fracture, and so does a cross below "No". "Absent" below "Thrombus" says it of
 * the thrombus.
 */
function withAnswers(text: string) {
  const isAnswer = (cell: string) => isNo.test(cell) || isYes.test(cell);
  const lines = text.split("\n").map((line) => ({ line, cells: cellsOf(line.replace(GAP, "")) }));
  let head: (typeof lines)[number]["cells"] = [];
  return lines.map(({ line, cells: [question, ...answers] }, at) => {
    if (!question || !answers.length) return line;
    const below = lines[at + 1]?.cells.slice(1) ?? [];
    const hasAnswers = answers.some(({ text }) => isAnswer(text));
    if (!hasAnswers && below.length > 1 && below.every(({ text }) => isAnswer(text))) {
      head = answers;
      return question.text;
    }
    if (isAnswer(answers.at(-1)!.text) && isAnswer(answers.at(-2)?.text ?? question.text) && !head.length) {
      head = answers.length > 1 ? answers : [question, ...answers];
      return "";
    }
    const above = (cell: (typeof answers)[number]) => (head.length ? nearest(cell, head).text : "");
    if (answers.length > 1 && head.length && hasAnswers)
      return [
        question.text,
        ...answers.map(
          (cell) => `${isNo.test(cell.text) ? "No " : ""}${isAnswer(cell.text) ? above(cell) : cell.text}`,
        ),
      ].join("; ");
    const [{ text: said }] = answers as [(typeof answers)[number]];
    const isDenied = isNo.test(said) || (said.length < 3 && isNo.test(above(answers[0]!)));
    // "Kidneys   Normal" are there.
    if (/^\W*(?:normal|clear)\W*$/i.test(said)) return `${question.text}: ${said}`;
    return isDenied ? `No ${question.text}` : line;
  });
}

const isGreeting =
  /^\W*(?:thank(?:s|ing)?\b.{0,40}|yours? \w+|(?:with )?(?:\w+ )?regards|dear .{0,40}|respected .{0,30})\W*$/gim;

/** "Osteopenia: T-score -1.0 to -2.5" explains, whatever this patient has. */
const levelsOfBone =
  /(?:\b(?:who|t-?score)\b.{0,30})?\b(?:normal|osteopenia|osteoporosis)\W*(?:(?:t-?scores?|bmd)\W*)?(?:[<>≤≥]|between|above|below|less|more|greater|[-–−+]?1(?:\.0)?\b(?!\.)|2\.5 (?:or|and) (?:less|lower|below)).*$/i;

/** "Adequacy : Satisfactory", "General   NILM", and not "Name : Mrs. Rao" */
const ofRow =
  /^\W*(?!(?:name|patient|age|sex|ref\w*|date|reg\w*|lab|dr|doctor|lmp|collected|received|reported|sample|uhid|mr|adv\w*|recommend\w*|note)\b)\p{L}[\p{L}\d /()-]{3,40}(?: *: *| {3,})\S/iu;

/** Other looks at cells end with a conclusion. */
const ofSmear = /^\W*(?:(?:\w+ ){0,2}adequacy|organisms?|flora|general(?: categori[sz]ation)?)\b/i;

/** "L1 - L4   0.871   -2.1" below "T-score" */
function scoresOfBone(paper: string) {
  const lines = paper.split("\n");
  const at = lines.findIndex((line) => /\bt-? ?scores?\b/i.test(line) && cellsOf(line).length > 1);
  const head = cellsOf(lines[at] ?? "");
  return lines.slice(at + 1).flatMap((line) => {
    const [place, ...others] = cellsOf(line);
    const score = others.find(
      (cell) => /^[-–−+]?\d\.\d+$/.test(cell.text) && /\bt-? ?scores?\b/i.test(nearest(cell, head).text),
    );
    return place && score ? `${place.text}: T-score ${score.text}` : [];
  });
}

/** A row of a table of measurements: "LVIDd 6.1 cm 3.5 - 5.6". */
const isMeasured = /^(?:[\w()/.'-]+ ){1,4}[\d.]+ ?(?:[cm]m|%|ms|ml|m\/s|mmhg|g|bpm)?(?: |$)/i;

const partsOf = (text: string) =>
  sectionsOf(
    linesOf(text.replace(/\n(?=[a-z][^:\n]*$)/gm, " ")).filter((line) => {
      // "Complaint: pain on the left" heads nothing below it.
      const { part = "", content } = headingIn(line) ?? {};
      return !content || !/complaints|background/.test(part);
    }),
  );

/**
 * A report that tells in words what was found, as those of scans do: its own conclusion, and how soon somebody has to
 * see it.
 */
export function aboutScan(
  whole: string,
  recent = true,
  name = scanIn(whole) ?? "Scan",
  sent?: "now" | "today",
): RecordAnalysis {
  const paper = withoutLimits(whole.replace(isGreeting, ""));
  const roles = rolesOn(paper);
  const isOfBone = /\bt-? ?scores?\b|\bbmd\b/i.test(paper);
  const answered = withAnswers(paper).map((line) =>
    line.replace(/ +/g, " ").replace(isOfBone ? levelsOfBone : /$^/, ""),
  );
  const text = answered.join("\n");
  const without = (...others: readonly Role[]) =>
    partsOf(
      answered
        .map((line, at) => {
          if (!isSurely(roles[at], ...others) || resists.test(line)) return line;
          return isSurely(roles[at], "tests", "advice") ? beforeAdvice(line) : "";
        })
        .join("\n"),
    );
  // Many reports head nothing. Why the scan was asked for is no finding.
  const all = without("office", "note", "past");
  const lines = [...all.impression, ...all.diagnosis, ...all.findings, ...all.head].filter(
    (line) => !asked.test(line) || resists.test(line),
  );
  // Below a conclusion stand signatures and advice too.
  const { impression, diagnosis, findings, head } = without(
    ...(["office", "note", "past", "story", "tests", "advice", "take", "how", "stop"] as const),
  );
  const seen = answered.filter((line, at) => {
    const { find = 0, ill = 0 } = roles[at] ?? {};
    const isGrown = name.endsWith("Culture") && /\bno (?:\w+ ){0,2}growth\b|\bsterile\b/i.test(line);
    return isGrown || (find + ill > 0.5 && !isMeasured.test(line.trim()));
  });
  // "Organisms   Candida", "Others : Reactive changes": each row of a smear tells a part of what was seen.
  const written = paper.split("\n");
  const rows = name.startsWith("Cell")
    ? answered.filter(
        (line, at) =>
          ofRow.test(written[at] ?? "") &&
          !asked.test(line) &&
          !isSurely(roles[at], "office", "past", "tests", "advice"),
      )
    : [];
  const isInRows = rows.length > 3 && rows.some((line) => ofSmear.test(line));
  // "Your mammogram of 20 December shows ..." is more than a title.
  const title = head.findIndex((line) => scanIn(line));
  const below = head.slice((head[title]?.length ?? 0) > 60 ? title : title + 1);
  const scan = `${name} ${scanIn(text)}`;
  const isFound = (line: string) => findingsIn(line, scan).length > 0;
  const parts = (isInRows ? [rows] : [impression, diagnosis, findings, seen, below, head]).filter(
    (part) => part.length,
  );
  // "Biopsy: right breast" stands above what it found.
  const own = parts.length > 1 && !impression.length && !parts[0]!.some(isFound) ? lines.filter(isFound) : [];
  // A sentence that goes on in the next line is one finding.
  const said = (own.length && isTissue.test(name) ? own : (parts[0] ?? []))
    .join("\n")
    .replace(/\n(?=[a-z])/g, " ")
    .split("\n")
    .filter((line) => /\p{L}{2}/u.test(line) && !/^\W*(?:dr\b|(?:dmr[de]|mbbs|md|dnb|dm)\W*$)/i.test(line))
    // "CHEST X-RAY   Mr. Rao 33 M" finds nothing.
    .filter(
      (line, _, all) =>
        all.length < 2 || !tellsOfPerson(line) || isFound(line) || namesIllness({ text: line }),
    );
  const concluded = findingsIn((isInRows ? rows : [...impression, ...diagnosis]).join("\n"), scan);
  // "Rest of the abdomen is unremarkable" makes nothing normal that an impression names before it.
  // "Femoral; No Thrombus; Flow" denies one of two.
  const sentences = said.flatMap((line) => line.split(/\.\s+(?=\S)/)).filter((one) => /\p{L}{2}/u.test(one));
  const isAllDenied =
    said.every((line) => denies(line) && !/; no [^;]+; (?!no )|; (?!no )[^;]+; no /i.test(line)) &&
    // "Cholesteatoma. No abnormality of the brain" denies one of two, too.
    !sentences.some(
      (one) => ![isHarmlessly, isEased].some((words) => words.test(one)) && namesIllness({ text: one }),
    );
  const isAllNormal =
    (isNormal.test(said.join(" ")) && (!impression.length || isAllDenied)) ||
    (impression.length > 0 &&
      sentences.some((one) => one.split(/, /).some(isFine)) &&
      sentences.every((one) => isFine(one) || one.split(/, /).every((part) => isFine(part) || isNone(part))));
  const isReassured =
    name === LETTER &&
    isNormalAtAll.test(said.join(" ")) &&
    reassures.test(said.join(" ")) &&
    !/\b(?:but|except|however|although|apart from)\b/i.test(said.join(" ")) &&
    heardOn(paper).sounds !== "grave";
  // A conclusion holds over what stands above it, unless it leaves out something grave.
  const told = !impression.length
    ? findingsIn(lines.join("\n"), scan)
    : isAllNormal
      ? concluded
      : findingsIn(lines.join("\n"), scan).filter(
          ({ name, soon, isVague }) =>
            concluded.some((finding) => finding.name === name) || (!isVague && order.indexOf(soon) < 3),
        );
  // What was cut out for a look at its cells can do no more harm.
  // So has what was treated since.
  const isOver = isAnswer(paper.replace(/ +/g, " "));
  // "Complete metabolic response" is told of the same spots, and not of "a new lesion in the liver" behind it.
  const others = sentences.filter((one) => !isAnswered.test(one) && !asked.test(one));
  const isBetter =
    sentences.some((one) => isAnswered.test(one)) &&
    others.every(
      (one) =>
        (denies(one) || isHarmlessly.test(one) || isEased.test(one) || findingsIn(one, scan).length > 0) &&
        !findingsIn(one, scan).some(({ soon }) => order.indexOf(soon) <= order.indexOf("this week")),
    );
  const found = told.filter(
    (one) =>
      !(isTissue.test(name) && one.soon === "now") &&
      !(isOver && cannotWait(one)) &&
      !(isBetter && one.soon === "this week"),
  );
  addHaste(found, paper, recent, sent);
  const [first] = found;
  const inShort = said.slice(0, 4).join("; ").replace(/\.$/, "");
  // "No evidence of DVT" is what most people hope for, and "No evidence of sperms" is not.
  const isNotFound = (one: string) =>
    isNone(one) &&
    (isIllness(one) ||
      findingsIn(one.replace(/\bno\b/i, ""), scan).length > 0 ||
      /\brecurrence\b/i.test(one));
  const over = sentences.filter(tellsOfOver);
  const isRest = (one: string) =>
    isFine(one) ||
    isNotFound(one) ||
    isAdvice.test(one.replace(/^\W+/, "")) ||
    // "CT brain"
    (one.length < 40 && !!scanIn(one) && !isIllness(one));
  const conclusion = !said.length
    ? `Its conclusion could not be read. ${ASK_THIS_WEEK}`
    : isAllNormal || isReassured
      ? "It calls what was looked at normal."
      : sentences.every(isNotFound)
        ? `Good news: ${inShort}.`
        : over.length && sentences.every((one) => over.includes(one) || isRest(one))
          ? `It tells of what is over: ${over.slice(0, 4).join("; ").replace(/\.$/, "")}.`
          : isAllDenied
            ? `It says: ${inShort}. Ask the doctor who wanted it what it means for you.`
            : recent &&
                !isOver &&
                (scanIn(paper) === name || name === LETTER) &&
                !said.some((line) => isHarmlessly.test(line) && !isMissing.test(line)) &&
                heardOn(paper).sounds !== "harmless" &&
                name !== "Bone Density Scan"
              ? MAY_BE_URGENT
              : NOT_JUDGED;
  const urgent = recent ? found.filter(cannotWait) : [];
  // Beside something harmless can stand what nobody here knows.
  const unknown = (isBetter || isInRows ? [] : impression.filter((line) => !/^\W*dr\b/i.test(line)))
    .join("\n")
    .replace(/\n(?=[a-z])/g, " ")
    .split(/\n|;|\.\s+(?=\S)/)
    .map((part) => part.replace(/^(?:[^\p{L}\p{M}\p{N}(]|\d{1,2}[.)](?!\d))+|[.\s]+$/gu, ""))
    .filter(
      (part) =>
        / /.test(part) &&
        !denies(part) &&
        !isWell.test(part) &&
        // "EDD 21/05/2027"
        !/^(?:(?:lv)?ef|edd|ga|efw|lmp)\b/i.test(part) &&
        !asked.test(part) &&
        !isAdvice.test(part) &&
        !findingsIn(part, scan).length,
    );
  const isHarmless = !!first && order.indexOf(first.soon) > order.indexOf("this week");
  // "Pemphigus vulgaris" is an illness, though no table says how soon it has to be treated.
  const ill = isTissue.test(name)
    ? said
        .filter((line) => {
          const shown = findingsIn(line, name);
          return (
            shown.some((one) => one !== NO_CANCER) ||
            (!first && !denies(line) && namesIllness({ text: line }))
          );
        })
        .map((line) => (isInRows ? line.replace(/^[^:]{3,40}: ?/, "") : line))
    : [];
  return {
    documentTypeName: name,
    isUnread:
      !first && !ill.length && (!said.length || [NOT_JUDGED, MAY_BE_URGENT].includes(conclusion))
        ? true
        : undefined,
    summary: [
      `${name}.`,
      first
        ? `It tells of: ${found
            .slice(0, 3)
            .map((finding) => finding.name.toLowerCase())
            .join(", ")}. ${recent ? `${see[first.soon]}.` : OLD}${
            isHarmless && unknown.length
              ? ` It also says: ${unknown.slice(0, 3).join("; ")}. Ask your doctor this week what that means.`
              : ""
          }`
        : ill.length
          ? `It names: ${ill.slice(0, 3).join("; ").replace(/\.$/, "")}. ${ASK_THIS_WEEK}`
          : conclusion,
    ].join(" "),
    keyFindings: [
      ...said
        .filter((line) => !line.endsWith(":"))
        .slice(0, 8)
        .map((line) => line.replace(/^(?:[^\p{L}\p{M}\p{N}(]|\d{1,2}[.)](?!\d))+/u, "")),
      ...(isOfBone ? scoresOfBone(paper) : []),
    ],
    isUrgent: first?.soon === "now" && recent ? true : undefined,
    findings: (recent ? found : []).flatMap(({ name, soon }) => (soon === "at your next visit" ? [] : name)),
    // What cells show is an illness, and no sign of one.
    diagnosis: ill,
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
      scanIn(paper) === name
        ? "Take this report and the pictures to the doctor who asked for them."
        : "Take it to the doctor who asked for it.",
    ],
  };
}
