import { isActiveCase } from "@/domain/caseStatus";
import {
  type CasePatientDetails,
  type HospitalSupportCase,
  isEmergencyType,
  lacksPlace,
  type Priority,
  type SOSReason,
  type TriageAnswer,
} from "@/domain/emergency";
import { type GeoPoint, knownPoint, type SentPoint } from "@/domain/geo";
import { type Clock, minute, second } from "../clock";
import { storyOf } from "../progress";
import { type Helper, helperOf } from "../seeds/helpers";
import type { Row } from "../store/records";

/** Long enough to use the hospital's chat and to share the case. */
const hospitalStay = 8 * minute;

/** How long a case stays open that nobody can be sent to. */
const askedFor = 30 * minute;

/** Who sends help, from where, and how far that is. */
interface Base extends GeoPoint {
  name: string;
  phone: string;
  distanceKm: number;
}

/** What is kept of a case. All that happens in it by itself follows from `calledAt`. */
export interface StoredCase {
  type: string;
  priority: Priority;
  reason: string;
  reasonId?: SOSReason["id"];
  location: SentPoint & { address?: string };
  /** A place that was typed is never replaced by the caller's own position. */
  placeTyped: boolean;
  forSomeoneElse: boolean;
  patient: CasePatientDetails;
  /** When help was called to this place. */
  calledAt: number;
  /** When an emergency was raised that the phone could only send later. */
  raisedAt?: number;
  cancelledAt?: number;
  /** Partner hospitals within reach, nearest first. */
  hospitals: Base[];
  /** Rupees. */
  price: number;
  /** Where a booked transport goes, and what its crew must know. */
  transport?: { to?: GeoPoint; toAddress?: string; notes?: string };
  /** The id of the support case at the hospital. */
  supportId: string;
  triage?: TriageAnswer[];
  /** Relatives who may follow the care at the hospital. */
  sharedWith?: HospitalSupportCase["shared_with"];
  /** How many relatives were told. */
  alerts?: { alertsSent: number; alertsFailed: number };
  /** The caller's phone: an empty battery means that it may soon not be reached. */
  device?: object;
}

interface Crew {
  base: Base;
  /** The paramedic, or the driver of a booked transport. */
  first: Helper;
  /** Who drives the ambulance for a critical patient. */
  driver: Helper;
}

const standNear = ({ latitude, longitude }: GeoPoint, distanceKm: number) => {
  const degrees = (distanceKm * Math.SQRT1_2) / 111;
  const wider = Math.cos((latitude * Math.PI) / 180);
  return { distanceKm, latitude: latitude + degrees, longitude: longitude + degrees / wider };
};

const crewOf = (id: string, { type, hospitals, location }: StoredCase): Crew => {
  const crew = { first: helperOf(id), driver: helperOf(id, 7) };
  if (!isEmergencyType(type)) {
    const base = { name: "Yorva Zidezu Transport", phone: "5550300101", ...standNear(location, 3) };
    return { ...crew, base };
  }
  if (hospitals[0]) return { ...crew, base: hospitals[0] };
  const public108 = { name: "108 Ambulance Service", phone: "108", vehicle: "108" };
  return { ...crew, driver: public108, base: { ...public108, ...standNear(location, 7) } };
};

/** An ambulance takes the patient to a hospital, whatever a paramedic alone could have done. */
export const needsHospital = ({ type, priority }: StoredCase) =>
  type === "emergency_ambulance" || priority === "CRITICAL";

export const drivingTime = (km: number) => minute + km * 15 * second;

type Step = [status: string, lasts: number, says: string];

/** The steps of a case, each with the time it lasts and what its timeline says. */
function stepsOf(stored: StoredCase, { base, first, driver }: Crew): Step[] {
  const { type, hospitals, transport, location } = stored;
  const way = drivingTime(base.distanceKm);
  if (!isEmergencyType(type))
    return [
      ["PENDING", 30 * second, "Booking received"],
      ["ASSIGNED", way, `${first.name} is coming with vehicle ${first.vehicle}`],
      ["IN_PROGRESS", 5 * minute, `On the way to ${transport?.toAddress || "your destination"}`],
      ["COMPLETED", 0, "The journey has ended"],
    ];
  if (lacksPlace({ location }))
    return [
      ["CREATED", 3 * second, "SOS received"],
      ["ADMIN_ESCALATED", askedFor, "Nobody can be sent before we know where help is needed"],
      ["CANCELLED", 0, "Closed, as nobody could say where help is needed"],
    ];
  if (!hospitals.length)
    return [
      ["CREATED", 3 * second, "SOS received"],
      knownPoint(location)
        ? ["NO_NEARBY_HOSPITALS", 7 * second, "No partner hospital lies within 10 km"]
        : ["ADMIN_ESCALATED", 7 * second, "Our emergency desk is looking up the address"],
      ["ADMIN_ESCALATED", 50 * second, "Our emergency desk is looking for help"],
      ["AMBULANCE_DISPATCHED", 15 * second, "The desk has called the public ambulance service 108"],
      ["AMBULANCE_EN_ROUTE", way, "The 108 ambulance is on the way"],
      ["LOCATION_REACHED", 3 * minute, "The 108 ambulance has arrived"],
      ["COMPLETED", 0, "The 108 crew has taken over, and goes to a hospital"],
    ];
  const coming: Step[] = [
    ["CREATED", 3 * second, "SOS received"],
    ["HOSPITALS_ALERTED", 7 * second, "Nearby hospitals alerted"],
    ["HOSPITAL_ACCEPTED", 10 * second, `${base.name} has accepted the emergency`],
    ["PARAMEDIC_ASSIGNED", 10 * second, `${first.name} was assigned as paramedic`],
    ["PARAMEDIC_EN_ROUTE", way, `${first.name} is on the way`],
  ];
  if (!needsHospital(stored))
    return [
      ...coming,
      ["PARAMEDIC_ON_SCENE", 3 * minute, `${first.name} has arrived`],
      ["COMPLETED", 0, "Treated on the spot"],
    ];
  return [
    ...coming,
    ["PARAMEDIC_ON_SCENE", 30 * second, `${first.name} has arrived and asks for an ambulance`],
    ["AMBULANCE_DISPATCHED", 15 * second, `Ambulance ${driver.vehicle} dispatched`],
    ["AMBULANCE_EN_ROUTE", way, `${driver.name} is on the way with the ambulance`],
    ["LOCATION_REACHED", 45 * second, "The ambulance has arrived"],
    ["EN_ROUTE_TO_HOSPITAL", way, `On the way to ${base.name}`],
    ["HOSPITAL_ARRIVED", hospitalStay, `Arrived at ${base.name}`],
    ["COMPLETED", 0, "The emergency is over; the hospital goes on caring"],
  ];
}

/** A case is read far more often than it is changed. */
const stories = new WeakMap<Row<StoredCase>, ReturnType<typeof tell>>();

const tell = ({ id, data }: Row<StoredCase>, clock: Clock) => {
  const crew = crewOf(id, data);
  const steps = stepsOf(data, crew).map(([status, lasts, description]) => ({ status, lasts, description }));
  const story = storyOf(clock, data.calledAt, steps);
  const entries = story.steps.map(({ description, time }) => ({
    description,
    timestamp: new Date(time).toISOString(),
  }));
  return { ...crew, progress: story.progress, entries };
};

/** How far a case has come. */
export function lifeOf(row: Row<StoredCase>, clock: Clock) {
  const { cancelledAt } = row.data;
  const story = stories.get(row) ?? tell(row, clock);
  stories.set(row, story);
  const { base, first, driver, progress, entries } = story;
  const { status: come, reached, next, since } = progress(cancelledAt);
  const status = cancelledAt === undefined ? come : "CANCELLED";
  const timeline = entries.slice(0, reached.length);
  return { base, first, driver, status, open: isActiveCase(status), reached, next, since, timeline };
}

export type CaseLife = ReturnType<typeof lifeOf>;

/** The step at which the patient came to a hospital. */
export const arrivalOf = ({ reached }: CaseLife) =>
  reached.find(({ status }) => status === "HOSPITAL_ARRIVED");
