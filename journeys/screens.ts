/*
 * Lists the app's screens from its route files and opens them with something to show. `openScreen`
 * looks up the path in `examples`, lets the function found there make its data for the patient,
 * and puts the id or query it returns into the address. `settle` then waits for the page to be
 * drawn. `once` stands between the two and remembers for each patient what has been made.
 */
import { readdirSync } from "node:fs";
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";
import { runCompany } from "./company";
import { answerQuestionnaire, keepJournal, logDays, vaccinate } from "./exampleHealth";
import { expectBaby } from "./exampleJourneys";
import { scanFace } from "./exampleScans";
import { askCompanion, talkToAssistant } from "./exampleTalks";
import {
  anyRetreat,
  bookCareAtHome,
  bookSurgery,
  bookVisits,
  consultantId,
  doctorId,
  goToHospital,
  keepNotes,
  recover,
  takeInsurance,
} from "./exampleVisits";
import { keepFamily } from "./family";
import { uploadPapers } from "./papers";
import { openCase, type signIn, takeMedicines } from "./people";
import { becomeProvider } from "./providers";

type Patient = Awaited<ReturnType<typeof signIn>>;

/**
 * A returned string completes the address: an id for the brackets of a path, or a query that
 * begins with "?". Other results are ignored.
 */
type Make = (page: Page, backend: Backend, patient: Patient) => Promise<unknown>;

/**
 * The key is the patient object itself, so a new sign-in starts with no examples, and the entries
 * can go when the object does. Promises are kept, not results: who asks while an example is still
 * being made waits for the same one. A failed one stays as well and fails again for the next who
 * asks.
 */
const made = new WeakMap<Patient, Map<Make, Promise<unknown>>>();
/** Several screens show the same example: nobody notes one visit three times. */
const once = (make: Make | undefined, ...given: Parameters<Make>) => {
  // A path without an entry in `examples` needs nothing made and opens as it is.
  if (!make) return;
  const patient = given[2];
  const known = made.get(patient) ?? new Map<Make, Promise<unknown>>();
  made.set(patient, known);
  // The promise is stored before it is awaited. Storing it afterwards would let a second call
  // start the same work.
  if (!known.has(make)) known.set(make, make(...given));
  return known.get(make);
};

/**
 * One named function for all its uses, because `once` goes by the function's identity. The same
 * arrow written out at each path would upload the papers each time.
 */
const somePapers = (page: Page, backend: Backend) =>
  uploadPapers(page, backend, "scan", "report", "prescription");

/** Enough for what opens only to people of whom much is known. */
async function becomeKnown(...given: Parameters<Make>) {
  // One after the other and in this order. Each goes through `once`, so notes made for the
  // consultations screen are not made again for this one.
  for (const make of [answerQuestionnaire, keepNotes, somePapers]) await once(make, ...given);
}

/**
 * What a path lacks, the id in its brackets or its parameters, and what stands on its screen: examples made through
 * the backend.
 */
const examples: Record<string, Make> = {
  "/main/case-status/[id]": openCase,
  "/main/book-appointment": async () => `?doctorId=${doctorId}`,
  "/main/dr-zivanta": talkToAssistant,
  "/main/health-companion": askCompanion,
  "/main/symptom-checker": async () => "?symptomName=Headache&category=Neurology",
  "/main/ai-doctor": scanFace,
  "/main/ai-doctor/history": scanFace,
  "/main/ai-doctor/results": scanFace,
  "/main/ai-doctor/share": scanFace,
  "/main/second-opinion": becomeKnown,
  "/main/my-bookings": bookVisits,
  "/main/at-home-care/my-bookings": bookCareAtHome,
  "/main/consultation-ehr": keepNotes,
  "/main/consultations": keepNotes,
  "/main/medications": takeMedicines,
  "/main/ongoing-treatment": goToHospital,
  "/main/insurance-support": takeInsurance,
  "/main/health-records": somePapers,
  "/main/health-command-center": keepFamily,
  "/main/health-command-center/ai-insights": keepFamily,
  "/main/health-command-center/risk-predictions": keepFamily,
  "/main/health-command-center/family-health": keepFamily,
  "/main/health-command-center/family-history": keepFamily,
  "/main/medical-history-dashboard": somePapers,
  "/main/health-assessment": answerQuestionnaire,
  "/main/health-results": answerQuestionnaire,
  "/main/health-center": answerQuestionnaire,
  "/main/daily-tracker": logDays,
  "/main/mental-wellness/mood-tracker": keepJournal,
  "/main/vaccination": vaccinate,
  "/main/mom-baby": async (...given) => void (await once(expectBaby, ...given)),
  "/main/mom-baby/create-journey": async () => "?type=pregnancy",
  "/main/mom-baby/journey/[id]": expectBaby,
  "/main/surgery-details": async () =>
    "?id=hernia&name=Hernia&category=General%20Surgery&specialist=General%20Surgeon",
  "/main/doctor-listing": async () => "?specialty=General%20Surgeon&surgeryType=Hernia",
  "/main/surgery-booking-success": bookSurgery,
  "/main/post-discharge-care": recover,
  "/main/mental-wellness/consultant-details": async () => `?id=${consultantId}`,
  "/main/mental-wellness/retreat-details": anyRetreat,
  "/provider/wellness-portal/consultant-dashboard": becomeProvider,
  "/provider/wellness-portal/retreat-dashboard": becomeProvider,
  "/main/corporate/dashboard": runCompany,
  "/main/corporate/emergency": runCompany,
  "/main/corporate/employees": runCompany,
  "/main/corporate/first-aid": runCompany,
  "/main/corporate/health-camps": runCompany,
};
/**
 * A well-formed id of 24 hexadecimal digits, for a path with brackets whose example gave no text.
 */
const anyId = "64f000000000000000000001";

/** Every screen's path, read from the names of the route files. */
export const screens = readdirSync("routes", { recursive: true, encoding: "utf8" })
  .map((file) => file.replaceAll("\\", "/"))
  // The banner draws nothing without an alert.
  .filter((file) => /\.tsx$/.test(file) && !/(^|\/)[_+]|HealthAlertBanner/.test(file))
  .map(
    (file) =>
      `/${file.replace(/(\.web)?\.tsx$/, "")}`.replace(/\/\([^)]+\)/g, "").replace(/\/index$/, "") || "/",
  )
  .sort();

/**
 * With the id "abc", "/main/case-status/[id]" becomes "/main/case-status/abc". A path without
 * brackets gets the text at its end, as in "/main/book-appointment?doctorId=…".
 */
export const openScreen = async (page: Page, backend: Backend, patient: Patient, path: string) => {
  const given = await once(examples[path], page, backend, patient);
  // A string from an example lands in the address, which is why the entry of "/main/mom-baby"
  // throws away what `expectBaby` returns: an id would be glued to the path.
  const text = typeof given === "string" ? given : "";
  await page.goto(path.includes("[") ? path.replace(/\[[^\]]+\]/, text || anyId) : path + text);
  await settle(page);
};

export const settle = async (page: Page) => {
  // A busy machine takes its time, and a page that is not drawn yet has no faults.
  const drawn = page.getByRole("main").filter({ hasText: /\S/, visible: true });
  // A page without visible text in its main part after 20 seconds fails here, unlike the next
  // wait, which may run out.
  await drawn.first().waitFor({ timeout: 20_000 });
  // A page that keeps asking the backend does not become idle, so after five seconds it is taken
  // as it is.
  await page.waitForLoadState("networkidle", { timeout: 5000 }).catch(() => {});
  await page.waitForTimeout(300);
};
