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

export interface NewFirstAidItem {
  item_name: string;
  category: "bandages" | "medications" | "equipment" | "antiseptics" | "emergency" | "other";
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

export interface NewHealthCamp {
  title: string;
  camp_type: "general" | "dental" | "eye" | "blood_donation" | "vaccination" | "mental_health";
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
