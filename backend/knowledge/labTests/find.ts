import type { PrescriptionTestAnalysis } from "@/domain/lab";
import { type LabTest, pricedPackages, singles } from "./catalogue";

/** Different words for one thing. */
const same: Readonly<Record<string, string>> = {
  xray: "x ray",
  ultrasound: "usg",
  sonography: "usg",
  ncct: "ct",
  cect: "ct",
  vit: "vitamin",
  hemoglobin: "hb",
  glucose: "sugar",
  plasma: "blood",
  prandial: "pp",
  postprandial: "pp",
  renal: "kidney",
  diabetic: "diabetes",
  antenatal: "anc",
  preoperative: "pre op",
  panel: "profile",
  package: "profile",
  checkup: "profile",
  investigation: "profile",
  test: "profile",
};

/** "X-Ray Rt. Knee" and "Knee xray" hold the same words; which side does not matter. */
function plainWords(text: string) {
  return [...text.matchAll(/[a-z0-9]+/gi)]
    .filter(
      ([word]) =>
        !/^(?:rt|lt|right|left|both|bilateral|s|serum|scan|colou?r|post|of|for|and|the|with)$/i.test(word),
    )
    .map(({ 0: word, index }) => {
      const plain = word
        .toLowerCase()
        .replace(/haem/, "hem")
        .replace(/(?<=...)s$/, "");
      return { word: same[plain] ?? plain, end: index + word.length };
    });
}

/** In a photo of "HbA1c" the 1 is mostly read as an l. */
const keyOf = (words: readonly { word: string }[]) =>
  words
    .flatMap(({ word }) => word.replace(/1/g, "l").split(" "))
    .sort()
    .join(" ");

/** Cannot be booked here, but nobody may forget them: some decide about a heart attack. */
const elsewhere: readonly Pick<LabTest, "name" | "also">[] = [
  { name: "Troponin", also: "Trop I, Trop T, Troponin I, Troponin T, hs Troponin I, hs Troponin T, hsTnI" },
  { name: "D-Dimer", also: "DDimer" },
  { name: "NT-proBNP", also: "BNP, proBNP" },
  { name: "Procalcitonin", also: "PCT" },
  { name: "aPTT", also: "PTT" },
  { name: "Amylase and Lipase", also: "Amylase, Lipase, Amylase Lipase" },
  { name: "Mantoux Test", also: "Mantoux, TST" },
  { name: "Holter (ECG of a Day)", also: "Holter, Holter Monitoring" },
  { name: "Blood Pressure of a Day (ABPM)", also: "ABPM, Ambulatory BP, Ambulatory BP Monitoring" },
  { name: "Uroflowmetry", also: "Uroflow" },
  { name: "Urea Breath Test", also: "Urea Breath, UBT" },
];

type Known = Pick<LabTest, "name" | "also"> & { id?: string };
/** What goes by each name, and how it is spelled: a camera has spellings of its own. */
const byName = new Map<string, { spelled: string; tests: Set<Known> }>();

for (const test of [...singles, ...pricedPackages, ...elsewhere] as readonly Known[])
  for (const name of [test.name, ...(test.also?.split(",") ?? [])]) {
    const key = keyOf(plainWords(name));
    if (!byName.has(key)) byName.set(key, { spelled: name.trim(), tests: new Set() });
    byName.get(key)!.tests.add(test);
  }

/** Lines that speak of a medicine or an illness, not of a test to be done. */
const notAsked =
  /^\W*(?:\d+[.)]\s*)?(?:(?:tabs?|caps?|inj|syp|syr)\b|[tc]\.\s?[a-z]{4})|\d\s?(?:mg|mcg|iu|ml)\b|\b(?:od|bd|tds|tid|qid|hs(?!\W?(?:crp|trop))|tablets?|capsules?|sachets?|drops?|ointment|lotion|[0-2]-[0-2]-[0-2]|diagnosis|dx|known case|history of)\b|\b[khc]\/(?:c\/)?o\b/i;

/** "HIV: negative" and "Blood group B+" too. */
const finding =
  /^[\s/:=-]*(?:is\s+)?(?:negative|positive|(?:non\W?)?reactive|normal|nil|nad|not detected|(?:ab?|b|o)\s?(?:[+-]|pos|neg))/i;

/** "TSH 6.2" is a result, "TSH after 6 weeks" and "1. TSH 2. CBC" are not. */
const result =
  /^[\s/:=-]*(?:[a-z0-9]+[\s/:=-]+)?\d+(?:\.\d+)?(?!\d|\.\d|[.)]\s+\S|\s*(?:-|–|to)\s*\d+\s*(?:weeks?|wks?|days?|months?)\b|\s*(?:st|nd|rd|th|weeks?|wks?|days?|months?|hours?|hrs?|g|gm|lead)\b)/i;

/** Measured in the larger test anyway: nobody pays twice. */
const partOf: Readonly<Record<string, string>> = {
  creatinine: "kft",
  electrolytes: "kft",
  "uric-acid": "kft",
  calcium: "kft",
  tsh: "thyroid",
};

/** The tests that a prescription, or a list of names, asks for. */
export function findTests(text: string): PrescriptionTestAnalysis["recommendedTests"] {
  const found = new Map<string, PrescriptionTestAnalysis["recommendedTests"][number]>();
  for (const line of text.slice(0, 20000).split(/\r?\n/)) {
    if (notAsked.test(line)) continue;
    const urgency = /\b(?:urgent(?:ly)?|stat|immediately|asap|at once)\b/i.test(line) ? "urgent" : "routine";
    // "Target BP 130/80" asks for no scan.
    const said = line.replace(/\btarget(?:ed)? scan\b/gi, "TIFFA");
    for (const { tests, spelled } of said.split(/[,;]/).flatMap(testsIn))
      for (const { id, name } of tests)
        if (!found.has(id ?? name)) found.set(id ?? name, { id, name, urgency, matched_from: spelled });
  }
  return [...found.values()].filter(({ id = "" }) => !found.has(partOf[id] ?? ""));
}

/** At each word the longest known name counts: "Urine Culture" is not "Urine". */
function testsIn(text: string) {
  const words = plainWords(text);
  const found: { spelled: string; tests: Iterable<Known> }[] = [];
  for (let from = 0; from < words.length; from++)
    for (let to = Math.min(words.length, from + 9); to > from; to--) {
      const known = byName.get(keyOf(words.slice(from, to)));
      if (!known) continue;
      const rest = text.slice(words[to - 1]!.end);
      if (!result.test(rest) && !finding.test(rest)) found.push(known);
      from = to - 1;
      break;
    }
  return found;
}
