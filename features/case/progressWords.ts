import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isBookedTransport, lacksPlace } from "@/domain/emergency";
import { estimateText } from "./estimate";

export interface Line {
  icon: string;
  text: string;
}

/** Nobody is said to alert hospitals where none is in reach. */
const stageOf = ({ status, dispatch }: EmergencyCase) =>
  status === "CREATED" && dispatch?.no_nearby_hospitals ? "NO_NEARBY_HOSPITALS" : status;

/** What is happening, in one sentence. */
export function sentenceOf(record: EmergencyCase): Line | undefined {
  const { dispatch = {}, timeline = [] } = record;
  const status = stageOf(record);
  // No hospital is alerted for a booked transport; its own history says how far it is.
  if (isBookedTransport(record)) return timeline[0] && { icon: "🚐", text: timeline[0].description };
  if (lacksPlace(record) && isActiveCase(status))
    return { icon: "⚠️", text: "Your location is not known. Nobody can be sent before we know it." };
  const hospital = dispatch.accepted_hospital?.name;
  const paramedic = dispatch.accepted_paramedic?.name || "Paramedic";
  const sentences: Record<string, [icon: string, text: string]> = {
    CREATED: ["🆘", "SOS triggered — alerting nearest hospitals..."],
    PENDING: ["🆘", "SOS triggered — alerting nearest hospitals..."],
    HOSPITALS_ALERTED: ["🏥", `${dispatch.hospitals_alerted_count ?? 5} nearby hospitals have been alerted`],
    NO_NEARBY_HOSPITALS: [
      "⚠️",
      "No registered hospital found within 10km. Admin has been notified for manual assistance.",
    ],
    ADMIN_ESCALATED: ["📋", "Admin has been notified — working on finding assistance for you."],
    HOSPITAL_ACCEPTED: ["✅", `${hospital || "Hospital"} has accepted your emergency`],
    PARAMEDIC_ASSIGNED: ["👨‍⚕️", `${paramedic} assigned by ${hospital || "hospital"}`],
    PARAMEDIC_EN_ROUTE: ["🏃", `${paramedic} is rushing to your location`],
    ON_THE_WAY: ["🏃", "Paramedic is on the way to your location"],
    PARAMEDIC_ON_SCENE: ["📍", "Paramedic is at your location, assessing condition"],
    REACHED: ["📍", "Paramedic has arrived at your location"],
    AMBULANCE_DISPATCHED: ["🚑", "Patient is critical — Ambulance has been dispatched!"],
    AMBULANCE_EN_ROUTE: ["🚑", "Ambulance is en route to your location"],
    LOCATION_REACHED: ["🚑", "Ambulance has arrived at your location"],
    EN_ROUTE_TO_HOSPITAL: ["🚑", `On the way to ${hospital || "the hospital"}`],
    HOSPITAL_ARRIVED: ["🏥", `Arrived at ${hospital || "the hospital"}`],
    COMPLETED: ["✅", "Case completed successfully"],
    CANCELLED: ["❌", "Case has been cancelled"],
  };
  const found = Object.hasOwn(sentences, status) ? sentences[status] : undefined;
  return found && { icon: found[0], text: found[1] };
}

export interface Arrival extends Line {
  value: string;
  /** Somebody is on the way and not here yet. */
  coming: boolean;
  /** No hospital is near: this needs care rather than patience. */
  alone: boolean;
}

/** Who arrives, and when. */
export function arrivalOf(record: EmergencyCase, minutes?: number): Arrival {
  const { dispatch } = record;
  const status = stageOf(record);
  const estimate = estimateText(minutes);
  const alone = status === "NO_NEARBY_HOSPITALS" || status === "ADMIN_ESCALATED";
  const byAmbulance = /^ambulance_(dispatched|en_route)$/.test(dispatch?.phase ?? "");
  const help = byAmbulance ? "🚑" : "👨‍⚕️";
  const say = (text: string, value: string, icon = help) => ({
    icon,
    text,
    value,
    alone,
    coming: value === estimate && !!minutes,
  });

  if (lacksPlace(record)) return say("Your location is not known", "Call 112 and say where you are", "⚠️");
  if (isBookedTransport(record))
    return status === "IN_PROGRESS"
      ? say("The vehicle has come", "On the way to the destination", "🚐")
      : say("Vehicle Arrival", estimate, "🚐");
  switch (status) {
    case "NO_NEARBY_HOSPITALS":
    case "ADMIN_ESCALATED":
      return say("No Registered Hospital Nearby", "Admin notified for manual assistance", "⚠️");
    case "CREATED":
    case "HOSPITALS_ALERTED":
      return say(
        "Alerting nearby hospitals...",
        `${dispatch?.hospitals_alerted_count ?? 0} hospitals notified`,
      );
    case "HOSPITAL_ACCEPTED":
      return say("Hospital accepted — Assigning paramedic...", estimate);
    case "PARAMEDIC_ON_SCENE":
    case "REACHED":
      return say("Paramedic is with you!", "Medical help is at your location");
    case "AMBULANCE_DISPATCHED":
    case "AMBULANCE_EN_ROUTE":
      return say("Ambulance dispatched!", estimate);
    // Whoever has arrived is not announced once more as arriving.
    case "LOCATION_REACHED":
      return say("Ambulance is with you!", "Medical help is at your location", "🚑");
    case "EN_ROUTE_TO_HOSPITAL":
      return say("On the way to the hospital", estimate, "🚑");
    case "HOSPITAL_ARRIVED":
      return say(
        "You are at the hospital",
        dispatch?.accepted_hospital?.name || "Medical help is with you",
        "🏥",
      );
    default:
      return say("Paramedic Arrival", estimate);
  }
}
