import type { PlanTier } from "@/domain/subscription";

const ORDER: Readonly<Record<string, number>> = { free: 0, basic: 1, silver: 2, gold: 3, platinum: 4 };

/** Which plan is above which; one that nobody knows counts as the free one. */
export const getPlanOrder = (tier: PlanTier) => ORDER[tier] ?? 0;

const ICONS: Readonly<Record<string, string>> = {
  gift: "🎁",
  heart: "❤️",
  award: "🎖️",
  crown: "🏆",
  diamond: "💎",
};

export const planIcon = (icon: string) => ICONS[icon] ?? "⭐";

const FEATURES: Readonly<Record<string, string>> = {
  teleconsultation: "Teleconsultation",
  ai_health_assistant: "AI Zidezu Assistant",
  health_records: "Zidezu Records",
  vaccination_tracker: "Vaccination Tracker",
  emergency_sos: "Emergency SOS",
  medicine_reminders: "Medicine Reminders",
  lab_reports: "Lab Reports",
  doctor_appointments: "Doctor Appointments",
  family_health: "Family Zidezu",
  ai_doctor: "AI Doctor",
  health_insights: "Zidezu Insights",
  priority_support: "Priority Support",
  unlimited_consultations: "Unlimited Consultations",
  specialist_access: "Specialist Access",
  home_visits: "Home Visits",
  ambulance_priority: "Ambulance Priority",
  health_checkup: "Annual Zidezu Checkup",
  insurance_support: "Insurance Support",
};

export const featureLabel = (feature: string) => FEATURES[feature] ?? feature;
