import { dayOf, dayText } from "@/domain/date";
import { getPrice, type PlanTier, termsOf, type UserSubscription } from "@/domain/subscription";
import type { Wish } from "./calls";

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

/** What becomes of the money that was paid for the plan held, when it is changed for another. */
export function whatIsLeft({ left, planName }: UserSubscription, { plan, cycle }: Wish, now = Date.now()) {
  if (!left) return "";
  const rest = `The rest of your ${planName} plan is worth ₹${left}`;
  const price = Math.round(getPrice(plan, cycle));
  if (!price) return `${rest}. You would lose it.`;
  const { toPay, endsAt } = termsOf(price, cycle, now, left);
  const until = `${plan.name} runs until ${dayText(dayOf(new Date(endsAt)))}`;
  return toPay ? `${rest}: you pay ₹${toPay} more, and ${until}.` : `${rest}: you pay nothing, and ${until}.`;
}
