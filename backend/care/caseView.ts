/*
 * Turns a stored case and the clock into what the app reads: status, responders with their
 * position and arrival time, dispatch details and a timeline. Nothing is saved here; viewOf works
 * out one life from the row, and the responders, dispatch and estimates are all derived from it.
 * In that life, since gives the milliseconds since a step began, negative while the step is still
 * ahead, and the code leans on that sign throughout.
 */
import { type CaseDispatch, type EmergencyCase, isEmergencyType } from "@/domain/emergency";
import { knownPoint } from "@/domain/geo";
import { type Clock, minute } from "../clock";
import type { Helper } from "../seeds/helpers";
import type { Row } from "../store/records";
import { type CaseLife, drivingTime, lifeOf, needsHospital, type StoredCase } from "./caseSteps";

/**
 * Rounds up, so 90 seconds left reads as 2 minutes; a moment already past gives 0, not a negative
 * number.
 */
const minutes = (ms: number) => Math.max(0, Math.ceil(ms / minute));
const tenths = (km: number) => Math.round(km * 10) / 10;
const iso = (time: number) => new Date(time).toISOString();

/**
 * A share of 0 gives from and 1 gives to; the result keeps five decimals.
 */
const between = (from: number, to: number, share: number) =>
  Math.round((from + (to - from) * share) * 1e5) / 1e5;

/** A responder on the straight line between base and patient; nothing before they were called. */
function responder(
  who: Helper,
  { location: patient }: StoredCase,
  { base, since }: CaseLife,
  [called, leaves, arrives]: [called: string, leaves: string, arrives: string],
) {
  if (since(called) < 0) return undefined;
  // Once the drive to hospital has begun, the same line is travelled the other way, from patient
  // to base.
  const toHospital = since("EN_ROUTE_TO_HOSPITAL") >= 0;
  const driven = since(toHospital ? "EN_ROUTE_TO_HOSPITAL" : leaves);
  const left = -since(toHospital ? "HOSPITAL_ARRIVED" : arrives);
  // driven + left is the length of the whole leg: 4 minutes driven and 6 left give 0.4. Before
  // setting off driven is negative, and after arrival left is, so the clamp holds the responder at
  // the start or the end.
  const done = Math.min(1, Math.max(0, driven / (driven + left)));
  // done counts from the start of the current leg, share from the base: 0.4 of the way to hospital
  // is a share of 0.6.
  const share = toHospital ? 1 - done : done;
  return {
    id: who.phone,
    name: who.name,
    vehicle_number: who.vehicle,
    location: knownPoint(patient) && {
      lat: between(base.latitude, patient.latitude, share),
      lng: between(base.longitude, patient.longitude, share),
    },
    eta_minutes: minutes(left),
    distance_km: tenths(base.distanceKm * (1 - done)),
  };
}

/**
 * Each triple is in the order responder takes it apart: called, leaves, arrives. Transport repeats
 * ASSIGNED, so its drive counts from the moment it is called.
 */
const ways = {
  paramedic: ["PARAMEDIC_ASSIGNED", "PARAMEDIC_EN_ROUTE", "PARAMEDIC_ON_SCENE"],
  ambulance: ["AMBULANCE_DISPATCHED", "AMBULANCE_EN_ROUTE", "LOCATION_REACHED"],
  transport: ["ASSIGNED", "ASSIGNED", "IN_PROGRESS"],
} satisfies Record<string, [string, string, string]>;

/** Who is coming and where they are. A booked transport's vehicle stands in the ambulance's place. */
export const respondersOf = (stored: StoredCase, life: CaseLife) => ({
  paramedic: responder(life.first, stored, life, ways.paramedic),
  ambulance:
    responder(life.driver, stored, life, ways.ambulance) ??
    responder(life.first, stored, life, ways.transport),
});

/** What the paramedic finds, by whether an ambulance is needed. */
const findings = {
  critical: {
    patient_criticality: "CRITICAL",
    ambulance_required: true,
    assessment_notes: "Needs hospital care. First treatment has begun; the patient is being monitored.",
  },
  stable: {
    patient_criticality: "STABLE",
    ambulance_required: false,
    assessment_notes: "Stable. Can be treated on the spot.",
  },
};

type Responders = ReturnType<typeof respondersOf>;

const contactOf = ({ name, id, eta_minutes }: NonNullable<Responders["paramedic"]>) => ({
  name,
  phone: id,
  eta_minutes,
});

function dispatchOf(stored: StoredCase, life: CaseLife, { paramedic, ambulance }: Responders): CaseDispatch {
  const { base, since, reached, status } = life;
  const emergency = isEmergencyType(stored.type);
  // Before the alert the count and the list stay undefined; after it, a case without hospitals
  // shows 0 and an empty list.
  const asked = since("HOSPITALS_ALERTED") >= 0 ? stored.hospitals : undefined;
  const accepted = since("HOSPITAL_ACCEPTED") >= 0;
  const met = since("PARAMEDIC_ON_SCENE") >= 0;
  const escalated = reached.find((step) => step.status === "ADMIN_ESCALATED");
  // no_nearby_hospitals needs a known location, so an emergency without one is not reported as
  // having no hospital near. It also turns false once an ambulance is there.
  return {
    phase: status.toLowerCase(),
    hospitals_alerted_count: asked?.length,
    alerted_hospitals: asked?.map(({ name, distanceKm }) => ({
      name,
      distance_km: tenths(distanceKm),
      eta_minutes: minutes(drivingTime(distanceKm)),
    })),
    accepted_hospital: accepted ? { name: base.name, phone: base.phone } : undefined,
    accepted_paramedic: paramedic && { ...contactOf(paramedic), hospital_name: base.name },
    accepted_ambulance: ambulance && { ...contactOf(ambulance), vehicle_number: ambulance.vehicle_number },
    assessment: met ? findings[needsHospital(stored) ? "critical" : "stable"] : undefined,
    admin_notified_at: escalated && iso(escalated.time),
    no_nearby_hospitals: emergency && !!knownPoint(stored.location) && !stored.hospitals.length && !ambulance,
  };
}

/** A case as the app reads it, now. */
export function viewOf(row: Row<StoredCase>, clock: Clock): EmergencyCase {
  const { id, owner, at, data } = row;
  const life = lifeOf(row, clock);
  const responders = respondersOf(data, life);
  // A hospital knows how far it is before it has chosen whom to send.
  const expected = life.since("HOSPITAL_ACCEPTED") >= 0 && {
    eta_minutes: minutes(-life.since("PARAMEDIC_ON_SCENE")),
    distance_km: tenths(life.base.distanceKm),
  };
  // The ambulance's estimate goes before the paramedic's, and that before the hospital's own. A
  // case that is no longer open has none; the final fallback turns false into undefined.
  const next = (life.open && (responders.ambulance ?? responders.paramedic ?? expected)) || undefined;
  // The steps below rely on oldest-first order: unshift adds the earliest entry, push the latest,
  // and reverse puts the newest on top. They change life's own array, so this life must not be
  // used for a second view.
  const { timeline } = life;
  if (data.raisedAt)
    timeline.unshift({ description: "SOS raised without a connection", timestamp: iso(data.raisedAt) });
  if (data.cancelledAt)
    timeline.push({ description: "Cancelled by the patient", timestamp: iso(data.cancelledAt) });
  return {
    _id: id,
    id,
    status: life.status,
    priority: data.priority,
    type: data.type,
    reason: data.reason,
    customer_id: owner,
    created_at: iso(at),
    createdAt: iso(at),
    location: data.location,
    estimatedResponseTime: next?.eta_minutes,
    distance: next?.distance_km,
    dispatch: dispatchOf(data, life, responders),
    patientDetails: data.patient,
    patient_profile: { name: data.patient.name, triage_answers: data.triage },
    timeline: timeline.reverse(),
  };
}
