import type { AmbulanceService } from "@/domain/transport";

export interface EmergencyService extends AmbulanceService {
  equipment: readonly string[];
  /** Shown while nothing better is known. */
  responseTime: string;
  /** Minutes that this one needs longer to leave. */
  extra: number;
}

export const EMERGENCY_SERVICES: readonly EmergencyService[] = [
  {
    id: "bls",
    name: "Basic Life Support (BLS)",
    icon: "🚑",
    description: "EMT with basic medical equipment, oxygen supply & first aid",
    equipment: ["Oxygen Cylinder", "First Aid Kit", "Stretcher", "BP Monitor"],
    priority: "HIGH",
    responseTime: "8-15 min",
    extra: 0,
    color: "#FFF3E0",
    borderColor: "#FF9800",
  },
  {
    id: "als",
    name: "Advanced Life Support (ALS)",
    icon: "🏥",
    description: "Paramedic with advanced cardiac care, ventilator & IV medications",
    equipment: ["Cardiac Monitor", "Defibrillator", "Ventilator", "IV Drugs", "Intubation Kit"],
    priority: "CRITICAL",
    responseTime: "10-20 min",
    extra: 2,
    color: "#FFEBEE",
    borderColor: "#F44336",
  },
];

const TO_LEAVE = 3;
const SPEED = 40;
/** What counts as the way when nobody answers how far the nearest hospital is. */
const USUAL_KM = 5;

/** The range of minutes in which a service arrives from a hospital this far away. */
export const arrivalIn = ({ extra }: EmergencyService, distanceKm = USUAL_KM) => {
  const soonest = Math.round(TO_LEAVE + (distanceKm / SPEED) * 60 + extra);
  return `${soonest}-${Math.round(soonest * 1.5)} min`;
};
