import type { AccountApi } from "./account";
import type { AppointmentsApi } from "./appointments";
import type { AssessmentApi } from "./assessment";
import type { AssistantApi } from "./assistant";
import type { AtHomeApi } from "./atHome";
import type { AuthApi } from "./auth";
import type { CasesApi } from "./cases";
import type { ChatApi } from "./chat";
import type { CommandCenterApi } from "./commandCenter";
import type { ConsultationsApi } from "./consultations";
import type { CorporateApi } from "./corporate";
import type { CustomerApi } from "./customer";
import type { DailyLogsApi } from "./dailyLogs";
import type { DependentsApi } from "./dependents";
import type { DoctorsApi } from "./doctors";
import type { DrugCheckApi } from "./drugCheck";
import type { EmergencyApi } from "./emergency";
import type { FamilyApi } from "./family";
import type { FilesApi } from "./files";
import type { GamificationApi } from "./gamification";
import type { HealthguardApi } from "./healthguard";
import type { HospitalApi } from "./hospital";
import type { HospitalCaseApi } from "./hospitalCase";
import type { InsuranceApi } from "./insurance";
import type { LabReportApi } from "./labReport";
import type { LabsApi } from "./labs";
import type { LabTestsApi } from "./labTests";
import type { LinksApi } from "./links";
import type { LiveApi } from "./live";
import type { MedicationsApi } from "./medications";
import type { MonitoringApi } from "./monitoring";
import type { MotherBabyApi } from "./motherBaby";
import type { NotificationsApi } from "./notifications";
import type { ParamedicsApi } from "./paramedics";
import type { PlacesApi } from "./places";
import type { ProvidersApi } from "./providers";
import type { RecordsApi } from "./records";
import type { RecoveryApi } from "./recovery";
import type { RewardsApi } from "./rewards";
import type { ScreeningApi } from "./screening";
import type { SecondOpinionApi } from "./secondOpinion";
import type { ServicesApi } from "./services";
import type { SubscriptionsApi } from "./subscriptions";
import type { SurgeryApi } from "./surgery";
import type { TeleconsultationApi } from "./teleconsultation";
import type { TriageApi } from "./triage";
import type { VaccinationApi } from "./vaccination";
import type { WellnessApi } from "./wellness";

/**
 * All that travels between app and backend, by method and path. The app sends `query` and `body`; the backend gives
 * `answer` and adds `success: true` to it, unless the endpoint is `plain`.
 */
export interface Api
  extends AccountApi,
    AppointmentsApi,
    AssessmentApi,
    AssistantApi,
    AtHomeApi,
    AuthApi,
    CasesApi,
    ChatApi,
    CommandCenterApi,
    ConsultationsApi,
    CorporateApi,
    CustomerApi,
    DailyLogsApi,
    DependentsApi,
    DoctorsApi,
    DrugCheckApi,
    EmergencyApi,
    FamilyApi,
    FilesApi,
    GamificationApi,
    HealthguardApi,
    HospitalApi,
    HospitalCaseApi,
    LabReportApi,
    InsuranceApi,
    LabsApi,
    LabTestsApi,
    LinksApi,
    LiveApi,
    MedicationsApi,
    MonitoringApi,
    MotherBabyApi,
    NotificationsApi,
    ParamedicsApi,
    PlacesApi,
    ProvidersApi,
    RecordsApi,
    RecoveryApi,
    RewardsApi,
    ScreeningApi,
    SecondOpinionApi,
    ServicesApi,
    SubscriptionsApi,
    SurgeryApi,
    TeleconsultationApi,
    TriageApi,
    VaccinationApi,
    WellnessApi {}

export type Endpoint = keyof Api;

/** Most that only do something have nothing to answer. */
export type AnswerOf<Name extends Endpoint> = Api[Name] extends { answer: infer Answer } ? Answer : object;

/** What the names in a path stand for: `{ caseId: string }` for "GET /api/cases/:caseId". */
export type PathValues<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & PathValues<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown;
