export interface CorporateCompany {
  id: string;
  name: string;
  /** "trial" for a new company. */
  subscription_plan: string;
}

/** What can happen at work, and what the people there are told to do. */
export const WORKPLACE_EMERGENCIES = [
  {
    id: "medical",
    label: "Medical Emergency",
    icon: "🏥",
    hue: "#D32F2F",
    advice: "Go there now if you can give first aid. Everybody else: please keep the way clear.",
  },
  {
    id: "fire",
    label: "Fire Emergency",
    icon: "🔥",
    hue: "#EA580C",
    advice: "If you are in the building, leave now by the nearest safe stairs, not by the lift.",
  },
  {
    id: "accident",
    label: "Workplace Accident",
    icon: "⚠️",
    hue: "#CA8A04",
    advice: "Go there only if it is safe and you can give first aid. Everybody else: please keep away.",
  },
  {
    id: "security",
    label: "Security Threat",
    icon: "🚨",
    hue: "#7C3AED",
    advice: "Keep away from there, and warn those who are near you.",
  },
  {
    id: "natural",
    label: "Natural Disaster",
    icon: "🌪️",
    hue: "#0891B2",
    advice: "Keep away from windows and lifts, and follow what rescuers say.",
  },
  {
    id: "other",
    label: "Other Emergency",
    icon: "📞",
    hue: "#475569",
    advice: "Keep away from there unless you are asked to help.",
  },
] as const;

export interface NewCorporateEmergency {
  emergency_type: (typeof WORKPLACE_EMERGENCIES)[number]["id"];
  severity: "low" | "medium" | "high";
  location: string;
  description: string;
  /** Never a reason to refuse: below 1 counts as 1. */
  affected_count: number;
  /** The administrator's user id. */
  reported_by: string;
}

export interface CorporateEmergency extends NewCorporateEmergency {
  id: string;
  status: "active" | "resolved";
  /** Date and time. */
  created_at: string;
}

export interface NewCorporateEmployee {
  /** A spreadsheet may lack either the name or the phone, which is then empty. */
  name: string;
  /** As typed; from a spreadsheet its digits, with the country code where it stood there. */
  phone: string;
  email: string | null;
  /** The company's own number: "EMP001". */
  employee_id: string | null;
  department: string | null;
  designation: string | null;
}

export interface CorporateEmployee extends NewCorporateEmployee {
  id: string;
}

export const FIRST_AID_CATEGORIES = [
  { id: "bandages", label: "Bandages & Dressings", icon: "🩹" },
  { id: "medications", label: "Medications", icon: "💊" },
  { id: "equipment", label: "Equipment", icon: "🩺" },
  { id: "antiseptics", label: "Antiseptics", icon: "🧴" },
  { id: "emergency", label: "Emergency Items", icon: "🆘" },
  { id: "other", label: "Other", icon: "📦" },
] as const;

export interface NewFirstAidItem {
  item_name: string;
  category: (typeof FIRST_AID_CATEGORIES)[number]["id"];
  quantity: number;
  /** At or below it the item runs low. */
  min_quantity: number;
  unit: string;
  /** YYYY-MM-DD */
  expiry_date: string | null;
  location: string | null;
}

export interface FirstAidItem extends NewFirstAidItem {
  id: string;
}

export const isLow = ({ quantity, min_quantity }: FirstAidItem) => quantity <= min_quantity;

export const HEALTH_CAMP_TYPES = [
  { id: "general", label: "General Checkup", icon: "🩺" },
  { id: "dental", label: "Dental Camp", icon: "🦷" },
  { id: "eye", label: "Eye Checkup", icon: "👁️" },
  { id: "blood_donation", label: "Blood Donation", icon: "🩸" },
  { id: "vaccination", label: "Vaccination", icon: "💉" },
  { id: "mental_health", label: "Mental Zidezu", icon: "🧠" },
] as const;

export interface NewHealthCamp {
  title: string;
  camp_type: (typeof HEALTH_CAMP_TYPES)[number]["id"];
  /** YYYY-MM-DD */
  scheduled_date: string;
  venue: string;
  max_capacity: number;
  description: string | null;
}

export interface HealthCamp extends NewHealthCamp {
  id: string;
  registered_count: number;
  status: "scheduled" | "completed" | "cancelled";
}

export interface CorporateDashboard {
  company: CorporateCompany;
  stats: {
    total_employees: number;
    health_camps_completed: number;
    total_checkups: number;
    active_emergencies: number;
  };
  upcoming_camps: HealthCamp[];
  /** The newest first. */
  recent_emergencies: CorporateEmergency[];
  low_stock_items: FirstAidItem[];
}
