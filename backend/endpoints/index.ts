import type { EndpointFamily } from "../endpoint";
import { account } from "./account";
import { appointments } from "./appointments";
import { assessment } from "./assessment";
import { assistant } from "./assistant";
import { atHomeCare } from "./atHomeCare";
import { auth } from "./auth";
import { cases } from "./cases";
import { chat } from "./chat";
import { commandCenter } from "./commandCenter";
import { companion } from "./companion";
import { companyRoster } from "./companyRoster";
import { consultations } from "./consultations";
import { corporate } from "./corporate";
import { customer } from "./customer";
import { dailyLogs } from "./dailyLogs";
import { dependents } from "./dependents";
import { doctors } from "./doctors";
import { drugCheck } from "./drugCheck";
import { emergency } from "./emergency";
import { family } from "./family";
import { files } from "./files";
import { gamification } from "./gamification";
import { healthguard } from "./healthguard";
import { hospital } from "./hospital";
import { hospitalAppointments } from "./hospitalAppointments";
import { hospitalCase } from "./hospitalCase";
import { insurance } from "./insurance";
import { intake } from "./intake";
import { journeyPrescriptions } from "./journeyPrescriptions";
import { kyc } from "./kyc";
import { labBookings } from "./labBookings";
import { labReport } from "./labReport";
import { labs } from "./labs";
import { labTests } from "./labTests";
import { links } from "./links";
import { live } from "./live";
import { medicationScan } from "./medicationScan";
import { medications } from "./medications";
import { monitoring } from "./monitoring";
import { motherBaby } from "./motherBaby";
import { notifications } from "./notifications";
import { paramedics } from "./paramedics";
import { pastVisits } from "./pastVisits";
import { places } from "./places";
import { providers } from "./providers";
import { records } from "./records";
import { recovery } from "./recovery";
import { rewards } from "./rewards";
import { screening } from "./screening";
import { secondOpinion } from "./secondOpinion";
import { services } from "./services";
import { subscriptions } from "./subscriptions";
import { surgery } from "./surgery";
import { symptomChecker } from "./symptomChecker";
import { teleconsultation } from "./teleconsultation";
import { triage } from "./triage";
import { vaccination } from "./vaccination";
import { wellness } from "./wellness";
import { wellnessOffers } from "./wellnessOffers";

/** Every endpoint family that the backend answers. */
export const families: EndpointFamily[] = [
  live,
  auth,
  customer,
  corporate,
  companyRoster,
  account,
  places,
  services,
  dailyLogs,
  gamification,
  healthguard,
  notifications,
  emergency,
  cases,
  triage,
  hospitalCase,
  hospital,
  surgery,
  recovery,
  hospitalAppointments,
  insurance,
  chat,
  files,
  rewards,
  paramedics,
  dependents,
  links,
  subscriptions,
  appointments,
  atHomeCare,
  consultations,
  labs,
  labBookings,
  labTests,
  doctors,
  teleconsultation,
  intake,
  pastVisits,
  records,
  assessment,
  family,
  commandCenter,
  medications,
  medicationScan,
  assistant,
  companion,
  symptomChecker,
  drugCheck,
  labReport,
  secondOpinion,
  vaccination,
  monitoring,
  screening,
  providers,
  kyc,
  motherBaby,
  journeyPrescriptions,
  wellness,
  wellnessOffers,
];
