/** The kinds of regular visits by a paramedic. */
export const PARAMEDIC_SERVICES = [
  {
    id: "medication",
    name: "Medication Administration",
    icon: "💊",
    description: "Injection-based medications, IV therapy, or supervised oral medications",
    examples: ["Insulin Injections", "IV Antibiotics", "B12 Shots", "Chemotherapy Support"],
    color: "#E8F5E9",
    borderColor: "#4CAF50",
  },
  {
    id: "post_discharge",
    name: "Post-Discharge Follow-up",
    icon: "🏥",
    description: "At-home health checks, vitals monitoring, and recovery assessment",
    examples: ["Post-Surgery Checks", "Vitals Monitoring", "Recovery Assessment", "Medication Management"],
    color: "#E3F2FD",
    borderColor: "#2196F3",
  },
  {
    id: "wound_dressing",
    name: "Wound Dressing & Care",
    icon: "🩹",
    description: "Professional wound cleaning, dressing change, and infection monitoring",
    examples: ["Surgical Wound Care", "Burn Dressing", "Diabetic Ulcer Care", "Post-Op Stitches"],
    color: "#FFF3E0",
    borderColor: "#FF9800",
  },
] as const;

/** How often a paramedic comes; `days` lie between two visits. */
export const VISIT_FREQUENCIES = [
  { id: "weekly", label: "Weekly", icon: "📅", desc: "Every week", days: 7, type: "recurring" },
  { id: "monthly", label: "Monthly", icon: "🗓️", desc: "Once a month", days: 30, type: "recurring" },
  {
    id: "every_2_months",
    label: "Every 2 Months",
    icon: "📆",
    desc: "Once every 2 months",
    days: 60,
    type: "recurring",
  },
  {
    id: "every_3_months",
    label: "Every 3 Months",
    icon: "💉",
    desc: "For injection-based medications",
    days: 90,
    type: "recurring",
  },
  {
    id: "short_term",
    label: "Short Term",
    icon: "⏱️",
    desc: "Daily visits for a set number of days",
    days: 1,
    type: "short_term",
  },
] as const;

export type ParamedicService = (typeof PARAMEDIC_SERVICES)[number];
export type VisitFrequency = (typeof VISIT_FREQUENCIES)[number];

/** A verified hospital that sends paramedics to patients' homes. */
export interface PartnerHospital {
  id: string;
  name: string;
  address: string;
  city: string;
  pincode: string;
  /** Only in a search around a position. */
  distance_km?: number;
}

export interface ParamedicSubscriptionRequest {
  patient_id: string;
  hospital_id: string;
  service_type: ParamedicService["id"];
  frequency: VisitFrequency["id"];
  /** Only for "short_term". */
  short_term_days: number | null;
  medical_notes: string;
  diagnosis: string;
  patient_address: string;
  /** Who is visited, when that is not the person who books. */
  recipient_name?: string;
  recipient_phone?: string;
}

/** A plan of visits, or a single one, as the patient follows it. */
export interface ParamedicSubscription {
  id: string;
  service_icon: string;
  service_name: string;
  hospital_name: string;
  frequency_label: string;
  status: "pending" | "assigned" | "in_progress" | "completed" | "cancelled";
  completed_visits: number;
  total_visits: number;
  assigned_paramedic?: string;
  next_visit?: string;
}
