import type { ExplainedReport } from "@/domain/labReport";
import { createAdmissions } from "./admissions";
import { createAnswers } from "./answers";
import { createAssessments } from "./assessments";
import { createBookings } from "./bookings";
import { createCases } from "./cases";
import { createClock } from "./clock";
import { createCompanies } from "./companies";
import { createConversations } from "./conversations";
import { createDailyLogs } from "./dailyLogs";
import { openDataDir } from "./dataDir";
import { createDependents } from "./dependents";
import { createDoses } from "./doses";
import { createFacts } from "./facts";
import { createFamilyHistory } from "./familyHistory";
import { createFiles } from "./files";
import { createHealth } from "./health";
import { createHealthAlerts } from "./healthAlerts";
import { createHealthRecords } from "./healthRecords";
import { createInbox } from "./inbox";
import { createJourneys } from "./journeys";
import { createLinks } from "./links";
import { createMedicines } from "./medicines";
import { createOutbox } from "./outbox";
import { createPasses } from "./passes";
import { createPeople } from "./people";
import { createPoints } from "./points";
import { createPractices } from "./practices";
import { createProviders } from "./providers";
import { openRecords } from "./records";
import { createScore } from "./score";
import { createScreenings } from "./screenings";
import { createSessions } from "./sessions";
import { createSockets } from "./sockets";
import { steps } from "./steps";
import { createSubscriptions } from "./subscriptions";
import { createVoices } from "./voices";

export interface Options {
  dataDir: string;
  /** Makes all that happens by itself run that many times faster. */
  pace?: number;
  /** The built browser app. */
  webDir?: string;
  /** Another address that the app is served from while developing. */
  appOrigin?: string;
  now?: () => number;
  /** Programs that write down a voice note, and that speak a text. */
  transcriber?: string;
  speaker?: string;
  /** Where a message to a phone is shown; in the terminal when not given. */
  show?: (line: string) => void;
}

/** What every endpoint family can use. What two families need is created here, once. */
export async function createContext({ dataDir, pace, now, show, ...programs }: Options) {
  const folder = openDataDir(dataDir);
  const clock = createClock(pace, now);
  const records = openRecords(folder.records, clock.now);
  const secret = folder.secret();
  const files = createFiles(records, folder.files, secret);
  await records.upgrade(steps(files));
  const sockets = createSockets();
  const people = createPeople(records);
  const inbox = createInbox(records, clock.now);
  const links = createLinks(records, people, inbox);
  const dailyLogs = createDailyLogs(records);
  const cases = createCases(records, clock, sockets, inbox);
  const points = createPoints(records);
  const bookings = createBookings(records, clock, inbox, points);
  const dependents = createDependents(records);
  const medicines = createMedicines(records, people, clock);
  const healthRecords = createHealthRecords(records, files, people, dependents);
  const facts = createFacts(people, dependents, healthRecords, clock);
  const health = createHealth(healthRecords, facts, clock);
  return {
    clock,
    records,
    files,
    outbox: createOutbox(records, folder.outbox, show),
    sessions: createSessions(records, clock, sockets),
    passes: createPasses(secret, clock),
    sockets,
    people,
    inbox,
    labReports: records.table<ExplainedReport>("lab_reports"),
    links,
    journeys: createJourneys(records, links, people, facts, clock),
    dailyLogs,
    dependents,
    healthRecords,
    facts,
    assessments: createAssessments(records, facts, clock),
    familyHistory: createFamilyHistory(records, facts, clock),
    health,
    healthAlerts: createHealthAlerts(records, health, clock),
    answers: createAnswers(people, medicines, facts),
    conversations: createConversations(records, clock),
    medicines,
    doses: createDoses(records, medicines, clock),
    cases,
    admissions: createAdmissions(clock),
    points,
    practices: createPractices(records, people, files),
    companies: createCompanies(records, clock),
    bookings,
    providers: createProviders(records, clock, bookings),
    score: createScore(people, dailyLogs, clock),
    subscriptions: createSubscriptions(records, clock),
    screenings: createScreenings(records),
    voices: createVoices(programs),
    close() {
      cases.stop();
      records.close();
      folder.close();
    },
  };
}

export type Context = Awaited<ReturnType<typeof createContext>>;
