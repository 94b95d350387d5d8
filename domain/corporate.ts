export interface CorporateCompany {
  id: string;
  name: string;
  /** "trial" for a new company. */
  subscription_plan: string;
}

export interface NewCorporateEmergency {
  emergency_type: "medical" | "fire" | "accident" | "security" | "natural" | "other";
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
  /** As typed; the form suggests YYYY-MM-DD. */
  expiry_date: string | null;
  location: string | null;
}

export interface FirstAidItem extends NewFirstAidItem {
  id: string;
}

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
  /** YYYY-MM-DD; what was typed otherwise is refused. */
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
