import type { ExplainedReport } from "@/domain/labReport";
import { createAnswers } from "./answers";
import { createConversations } from "./answers/conversations";
import { createVoices } from "./answers/voices";
import { createAdmissions } from "./care/admissions";
import { createBookings } from "./care/bookings";
import { createCases } from "./care/cases";
import { createProviders } from "./care/providers";
import { createClock } from "./clock";
import { createAssessments } from "./health/assessments";
import { createDailyLogs } from "./health/dailyLogs";
import { createDoses } from "./health/doses";
import { createFacts } from "./health/facts";
import { createFamilyHistory } from "./health/familyHistory";
import { createHealth } from "./health/health";
import { createHealthAlerts } from "./health/healthAlerts";
import { createHealthRecords } from "./health/healthRecords";
import { createScore } from "./health/healthScore";
import { createJourneys } from "./health/journeys";
import { createMedicines } from "./health/medicines";
import { createScreenings } from "./health/screenings";
import { createSockets } from "./http/sockets";
import { createCompanies } from "./people/companies";
import { createDependents } from "./people/dependents";
import { createLinks } from "./people/familyLinks";
import { createInbox } from "./people/inbox";
import { createOutbox } from "./people/outbox";
import { createPasses } from "./people/paperPasses";
import { createPeople } from "./people/people";
import { createPoints } from "./people/points";
import { createPractices } from "./people/practices";
import { createSessions } from "./people/sessions";
import { createSubscriptions } from "./people/subscriptions";
import { openDataDir } from "./store/dataDir";
import { createFiles } from "./store/files";
import { migrations } from "./store/migrations";
import { openRecords } from "./store/records";

export interface Options {
  dataDir: string;
  /** Makes all that happens by itself run that many times faster. */
  pace?: number;
  /** The built browser app. */
  webDir?: string;
  /** Another address that the app is served from while developing. */
  appOrigin?: string;
  /** Where people reach the backend, such as "https://example.in"; where their requests arrive when not given. */
  address?: string;
  now?: () => number;
  /** Programs that write down a voice note, and that speak a text. */
  transcriber?: string;
  speaker?: string;
  /** Where a message to a phone is shown; in the terminal when not given. */
  show?: (line: string) => void;
}

/** What every endpoint family can use. What two families need is created here, once. */
export async function createContext({ dataDir, pace, address, now, show, ...programs }: Options) {
  const folder = openDataDir(dataDir);
  const clock = createClock(pace, now);
  const records = openRecords(folder.records, clock.now);
  const secret = folder.secret();
  const files = createFiles(records, folder.files, secret);
  await records.upgrade(migrations(files));
  const sockets = createSockets();
  const people = createPeople(records);
  const inbox = createInbox(records, clock.now);
  const outbox = createOutbox(records, clock.now, folder.outbox, show);
  const links = createLinks(records, people, inbox);
  const dailyLogs = createDailyLogs(records);
  const cases = createCases(records, clock, sockets, inbox);
  const points = createPoints(records);
  const bookings = createBookings(records, clock, inbox, points);
  const dependents = createDependents(records, clock);
  const healthRecords = createHealthRecords(records, files, people, dependents);
  const medicines = createMedicines(records, people, dependents, healthRecords, clock);
  const facts = createFacts(people, dependents, healthRecords, clock);
  const health = createHealth(healthRecords, facts, clock);
  const journeys = createJourneys(records, links, people, facts, clock);
  return {
    address,
    clock,
    records,
    files,
    outbox,
    sessions: createSessions(records, clock, sockets),
    passes: createPasses(secret, clock),
    sockets,
    people,
    inbox,
    labReports: records.table<ExplainedReport>("lab_reports"),
    links,
    journeys,
    dailyLogs,
    dependents,
    healthRecords,
    facts,
    assessments: createAssessments(records, facts, health, clock),
    familyHistory: createFamilyHistory(records, facts, clock),
    health,
    healthAlerts: createHealthAlerts(records, health, clock),
    answers: createAnswers({ people, dependents, medicines, facts, health, journeys }),
    conversations: createConversations(records, clock),
    medicines,
    doses: createDoses(records, medicines, clock),
    cases,
    admissions: createAdmissions(clock),
    points,
    practices: createPractices(records, people, files),
    companies: createCompanies(records, clock),
    bookings,
    providers: createProviders(records, clock, bookings, outbox),
    score: createScore(people, dailyLogs, clock),
    subscriptions: createSubscriptions(records, clock),
    screenings: createScreenings(records),
    voices: createVoices(programs),
    close() {
      cases.stop();
      outbox.stop();
      records.close();
      folder.close();
    },
  };
}

export type Context = Awaited<ReturnType<typeof createContext>>;
