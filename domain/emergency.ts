import { isActiveCase, isReached } from "./caseStatus";
import { clockOrDay } from "./date";
import { doubtOf, type Fix, type GeoPoint, knownPoint, type LatLng, mapLink, type SentPoint } from "./geo";
import type { EmergencyContact } from "./profile";

export type Priority = "CRITICAL" | "HIGH" | "MEDIUM" | "LOW";

interface PatientInfo {
  forSomeoneElse: true;
  patientName: string;
  customAddress: string | null;
  landmark: string | null;
}

/** What creates a case. Priced bookings use the same request, with a service's id as `type`. */
export interface EmergencyRequest {
  customerId: string;
  customerPhone: string;
  type: string;
  location: SentPoint;
  priority: Priority;
  /** As responders read it. */
  reason: string;
  /** Which of `SOS_REASONS` was chosen. Requests of older apps only say it in words. */
  reasonId?: SOSReason["id"];
  /** Null when the user needs the help. */
  patientInfo?: PatientInfo | null;
  /** Only on a replay: when the SOS was first raised. */
  originalTimestamp?: string;
  dropoffLocation?: GeoPoint | null;
  servicePrice?: number;
  recipientInfo?: { name?: string; phone?: string; address?: string } | null;
  pickupAddress?: string | null;
  dropoffAddress?: string | null;
  notes?: string | null;
}

/** What the phone finds out about itself and the patient after the call for help. */
export interface SosData {
  deviceInfo?: {
    platform: string;
    /** From 0 to 100. */
    battery: { level: number | null; state: string | null };
    network: { type: string; isConnected: boolean };
  };
  enhancedLocation?: Fix;
  /** The caller has named this place, which counts more than an address that was written before. */
  chosen?: boolean;
  address?: string;
  medicalProfile?: {
    patientName: string;
    bloodGroup?: string;
    allergies: string[];
    medicalConditions: string[];
    currentMedications: string[];
  };
}

export interface EmergencyCreateResult {
  caseId?: string;
  case?: Partial<EmergencyCase>;
  _id?: string;
}

export const caseIdOf = (reply: EmergencyCreateResult | undefined) =>
  reply?.caseId || reply?.case?._id || reply?._id || undefined;

export interface SOSReason {
  id: "chest" | "accident" | "pregnancy" | "fire" | "other";
  label: string;
  icon: string;
  colour: string;
  priority: Priority;
}

export const SOS_REASONS: readonly SOSReason[] = [
  { id: "chest", label: "Chest Pain & Breathlessness", icon: "🫁", colour: "#d32f2f", priority: "CRITICAL" },
  { id: "accident", label: "Accident", icon: "🚗", colour: "#e65100", priority: "CRITICAL" },
  { id: "pregnancy", label: "Pregnancy", icon: "🤰", colour: "#7b1fa2", priority: "CRITICAL" },
  { id: "fire", label: "Fire", icon: "🔥", colour: "#ff6f00", priority: "CRITICAL" },
  { id: "other", label: "Other", icon: "🆘", colour: "#455a64", priority: "HIGH" },
];

/** The two types that are emergencies; every other type is a booked transport. */
export const isEmergencyType = (type?: string) =>
  type === "emergency_ambulance" || type === "on_demand_paramedic";

export const isBookedTransport = ({ type }: Pick<EmergencyCase, "type">) => !!type && !isEmergencyType(type);

/** Neither a position nor an address is known: nobody can be sent before somebody says where. */
export const lacksPlace = ({ location }: Pick<EmergencyCase, "location">) =>
  !!location && !knownPoint(location) && !location.address;

/** An address was written that is on no map. Helpers look for it, and may not find it. */
export const isNotFound = ({ location }: Pick<EmergencyCase, "location">) =>
  !!location?.address && !knownPoint(location);

/** What a caller is told of a position at which helpers may not find them; nothing of any other. */
export function placeDoubt(point: SentPoint | null | undefined) {
  switch (doubtOf(point)) {
    case "unknown":
      return "Your location is not known";
    case "rough":
      return "Your location is known only roughly";
    case "old":
      return `Your last known location, ${clockOrDay(point!.seenAt!)}`;
  }
}

/** Helpers may be on their way to the wrong place, or to none: somebody should say where the patient is. */
export function mustSayWhere(record: Pick<EmergencyCase, "location" | "status" | "type">) {
  const { location, status } = record;
  if (!isActiveCase(status)) return false;
  if (lacksPlace(record)) return true;
  return !!location && !isBookedTransport(record) && !isReached(status) && !!doubtOf(location);
}

/** Stands wherever several numbers do: nobody should have to choose. */
export const CALL_112_FIRST = "112 works everywhere in India. Call it first.";

/** For people who are told: a map link, or the address as it was written where only that is known. */
export const placeText = ({ location }: Pick<EmergencyCase, "location">) => {
  const point = knownPoint(location);
  if (!point) return location?.address ?? "";
  const { seenAt } = point;
  if (seenAt) return `${mapLink(point)} (last known, ${clockOrDay(seenAt)})`;
  return mapLink(point) + (doubtOf(point) ? " (only roughly)" : "");
};

export const DEFAULT_EMERGENCY_CONTACTS: readonly EmergencyContact[] = [
  { name: "National Emergency", phone: "112", type: "official" },
  { name: "Ambulance", phone: "102", type: "official" },
  { name: "Police", phone: "100", type: "official" },
  { name: "Fire", phone: "101", type: "official" },
];

interface AlertedHospital {
  name: string;
  distance_km: number;
  eta_minutes: number;
}

export interface CaseDispatch {
  phase?: string;
  hospitals_alerted_count?: number;
  alerted_hospitals?: AlertedHospital[];
  accepted_hospital?: { name?: string; phone?: string };
  accepted_paramedic?: { name?: string; hospital_name?: string; phone?: string; eta_minutes?: number };
  accepted_ambulance?: { name?: string; phone?: string; vehicle_number?: string; eta_minutes?: number };
  assessment?: { patient_criticality?: string; ambulance_required?: boolean; assessment_notes?: string };
  admin_notified_at?: string;
  no_nearby_hospitals?: boolean;
}

export interface CasePatientDetails {
  name?: string;
  age?: number;
  gender?: string;
  bloodGroup?: string;
  phone?: string;
  allergies?: string[];
  chronicConditions?: string[];
  medications?: string[];
  /** `relationship` here, where the profile says `relation`. */
  emergencyContacts?: { name: string; relationship?: string; phone: string }[];
}

export interface TriageAnswer {
  question_id: string;
  question: string;
  selected_option: string;
  answered_at?: string;
}

export interface TriageQuestion {
  id: string;
  question: string;
  /** What to do at once, before any answer. */
  help?: string[];
  options: string[];
}

export interface EmergencyCase {
  _id: string;
  id?: string;
  status: string;
  priority?: string;
  type?: string;
  reason?: string;
  customer_id?: string;
  created_at?: string;
  createdAt?: string;
  location?: SentPoint & { address?: string };
  /** Minutes. */
  estimatedResponseTime?: number;
  /** Kilometres. */
  distance?: number;
  paramedicId?: string;
  dispatch?: CaseDispatch;
  patientDetails?: CasePatientDetails;
  patient_profile?: { name?: string; triage_answers?: TriageAnswer[] };
  /** Newest first. */
  timeline?: { description: string; timestamp: string }[];
}

/** A responder's live position. */
export interface TrackedProvider {
  id?: string;
  name?: string;
  location?: LatLng;
  eta_minutes?: number;
  distance_km?: number;
  vehicle_number?: string;
}

export interface ProviderPositions {
  paramedic?: TrackedProvider;
  ambulance?: TrackedProvider;
}

export type CaseSocketMessage =
  | { type: "subscribe_case" | "subscribe_case_locations"; case_id: string }
  | { type: "CASE_UPDATE"; case: EmergencyCase }
  | { type: "case_update"; case_id: string }
  | {
      type: "case_location_update";
      case_id: string;
      data: Required<Pick<TrackedProvider, "location" | "eta_minutes" | "distance_km">> & {
        provider_type: "paramedic" | "ambulance";
        provider_id: string;
      };
    };

/** The support case that follows an emergency once the patient is at a hospital. */
export interface HospitalSupportCase {
  _id: string;
  hospital_name?: string;
  phase?: string;
  status?: string;
  /** Oldest first. */
  timeline?: { title: string; timestamp: string }[];
  shared_with?: { name: string; relationship?: string; phone: string; share_code: string }[];
}

export interface CaseChatMessage {
  _id: string;
  sender_id: string;
  sender_type: "agent" | "patient" | "relative";
  message_type: "text" | "image";
  content: string;
  file_url?: string;
  timestamp: string;
  read_by: string[];
}
