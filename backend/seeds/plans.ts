/*
 * Holds the seed data for subscriptions: five plans from free to platinum, and the coupons that
 * lower a price. An id is "plan-" followed by the tier, and the server tests subscribe to
 * "plan-gold" by that id. Each plan writes out its own features and takes nothing over from a
 * cheaper one, so a feature for several plans has to be entered in each of them.
 */
import type { BillingCycle, SubscriptionPlan } from "@/domain/subscription";

/** What is offered. A year costs as much as ten months. */
export const plans: SubscriptionPlan[] = [
  {
    id: "plan-free",
    name: "Free",
    tier: "free",
    tagline: "The essentials, for everybody",
    icon: "gift",
    color: "#2E7D32",
    monthlyPrice: 0,
    yearlyPrice: 0,
    features: ["emergency_sos", "health_records", "medicine_reminders", "vaccination_tracker"],
  },
  {
    id: "plan-basic",
    name: "Basic",
    tier: "basic",
    tagline: "Doctors and lab tests close at hand",
    icon: "heart",
    color: "#1565C0",
    monthlyPrice: 99,
    yearlyPrice: 990,
    features: [
      "doctor_appointments",
      "lab_reports",
      "health_records",
      "medicine_reminders",
      "vaccination_tracker",
    ],
  },
  {
    id: "plan-silver",
    name: "Silver",
    tier: "silver",
    tagline: "Care for the whole family",
    icon: "award",
    color: "#546E7A",
    monthlyPrice: 249,
    yearlyPrice: 2490,
    isPopular: true,
    features: [
      "teleconsultation",
      "ai_health_assistant",
      "family_health",
      "health_insights",
      "doctor_appointments",
      "lab_reports",
      "health_records",
    ],
  },
  {
    id: "plan-gold",
    name: "Gold",
    tier: "gold",
    tagline: "Specialists and your AI doctor",
    icon: "crown",
    color: "#A16207",
    monthlyPrice: 600,
    yearlyPrice: 6000,
    discountPercentage: 10,
    features: [
      "unlimited_consultations",
      "specialist_access",
      "ai_doctor",
      "health_checkup",
      "teleconsultation",
      "family_health",
      "health_insights",
      "lab_reports",
    ],
  },
  {
    id: "plan-platinum",
    name: "Platinum",
    tier: "platinum",
    tagline: "Everything, and care at your home",
    icon: "diamond",
    color: "#3F3D9E",
    monthlyPrice: 999,
    yearlyPrice: 9990,
    features: [
      "home_visits",
      "priority_support",
      "insurance_support",
      "unlimited_consultations",
      "specialist_access",
      "ai_doctor",
      "health_checkup",
      "family_health",
      "health_insights",
    ],
  },
];

/**
 * Both kinds of discount are optional in this type, so nothing but care makes an entry set one;
 * the two below set exactly one each. A coupon without a cycle is not tied to one.
 */
interface Coupon {
  code: string;
  name: string;
  percent?: number;
  rupees?: number;
  /** The only cycle that it is for. */
  cycle?: BillingCycle;
}

/**
 * YEAR500 takes off more than a month of Basic (99) or Silver (249) costs, but the cheapest paid
 * year is 990, which leaves 490.
 */
export const coupons: Coupon[] = [
  { code: "HEALTH20", name: "Good Health Offer", percent: 20 },
  { code: "YEAR500", name: "Yearly Offer", rupees: 500, cycle: "yearly" },
];
