import type { Priority } from "./emergency";

/** A vehicle that can be sent, as the ambulance screen shows it. */
export interface AmbulanceService {
  id: string;
  name: string;
  icon: string;
  description: string;
  priority: Priority;
  /** Behind the icon. */
  color: string;
  /** At the card's edge. */
  borderColor: string;
}

/** A transport that is booked. Its id is the `type` of the request. */
export interface Transport extends AmbulanceService {
  /** Rupees. */
  price: number;
  /** How far a mortuary vehicle goes. */
  capacity?: string;
}

export const PATIENT_TRANSFER_SERVICES: readonly Transport[] = [
  {
    id: "patient_transfer_same_city",
    name: "Same City Transfer",
    icon: "🏥",
    description: "Scheduled transfer between hospitals or home-to-hospital within the city",
    priority: "MEDIUM",
    price: 1500,
    color: "#E3F2FD",
    borderColor: "#2196F3",
  },
  {
    id: "patient_transfer_intercity",
    name: "Intercity Transfer",
    icon: "🚐",
    description: "Long-distance patient transfer between cities with medical attendant",
    priority: "MEDIUM",
    price: 5000,
    color: "#E8EAF6",
    borderColor: "#3F51B5",
  },
];

export const SPECIAL_TRANSPORT_SERVICES: readonly Transport[] = [
  {
    id: "ambulance",
    name: "Standard Ambulance",
    icon: "🚑",
    description: "General ambulance service with basic medical attendant",
    priority: "MEDIUM",
    price: 2000,
    color: "#E8F5E9",
    borderColor: "#4CAF50",
  },
  {
    id: "neonatal_transport",
    name: "Neonatal Transport",
    icon: "👶",
    description: "Specialized incubator ambulance for newborn transport",
    priority: "HIGH",
    price: 8000,
    color: "#FCE4EC",
    borderColor: "#E91E63",
  },
  {
    id: "wheelchair_transport",
    name: "Wheelchair Transport",
    icon: "♿",
    description: "Wheelchair-accessible vehicle for mobility-impaired patients",
    priority: "LOW",
    price: 1200,
    color: "#E0F2F1",
    borderColor: "#009688",
  },
];

const van = { priority: "LOW", color: "#ECEFF1", borderColor: "#607D8B" } as const;
const cooled = { priority: "LOW", color: "#E0F7FA", borderColor: "#00BCD4" } as const;

export const MORTUARY_SERVICES: readonly Transport[] = [
  {
    ...van,
    id: "dead_body_small",
    name: "Small Vehicle",
    icon: "🚐",
    description: "Compact van for short-distance mortuary transport",
    price: 3000,
    capacity: "Short distance",
  },
  {
    ...van,
    id: "dead_body_medium_no_ac",
    name: "Medium Vehicle (Non-AC)",
    icon: "🚐",
    description: "Medium van without air conditioning",
    price: 4500,
    capacity: "Medium distance",
  },
  {
    ...van,
    id: "dead_body_big_no_ac",
    name: "Large Vehicle (Non-AC)",
    icon: "🚛",
    description: "Large vehicle for inter-city transport",
    price: 6000,
    capacity: "Long distance",
  },
  {
    ...cooled,
    id: "dead_body_medium_ac",
    name: "Medium Vehicle (AC)",
    icon: "❄️",
    description: "Temperature-controlled medium van",
    price: 7500,
    capacity: "Medium distance",
  },
  {
    ...cooled,
    id: "dead_body_big_freezer",
    name: "Large Freezer Vehicle",
    icon: "🧊",
    description: "Full freezer van for long-distance preservation transport",
    price: 12000,
    capacity: "Long distance",
  },
];

const all = [...PATIENT_TRANSFER_SERVICES, ...SPECIAL_TRANSPORT_SERVICES, ...MORTUARY_SERVICES];

export const isMortuary = (id?: string) => MORTUARY_SERVICES.some((service) => service.id === id);

export const transportOf = (id: string) => all.find((service) => service.id === id);
