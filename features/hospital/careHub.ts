/**
 * Holds two fixed lists for the Care Hub: what it does during a hospital stay, and the services
 * for care at home with the routes that lead to them. There is no logic here, and the order of the
 * entries is part of the data. The view for people who are well spreads each offer straight onto a
 * row and uses its title as the key, so the field names have to match the row's props and the
 * titles have to differ.
 */
interface Offer {
  icon: string;
  tint: string;
  title: string;
  subtitle: string;
}

/** What the Care Hub does during a stay. */
export const OFFERS: readonly Offer[] = [
  {
    icon: "📋",
    tint: "#E8F1FB",
    title: "Admission Paperwork Support",
    subtitle: "Dedicated agent helps with all admission documentation",
  },
  {
    icon: "🛡️",
    tint: "#E8F5E9",
    title: "Insurance & Cashless Claims",
    subtitle: "TPA initiation, document upload, claim tracking",
  },
  {
    icon: "👨‍👩‍👧‍👦",
    tint: "#FEF3E2",
    title: "Family Updates",
    subtitle: "Share real-time hospital status with family members",
  },
  {
    icon: "👨‍⚕️",
    tint: "#ECEBFA",
    title: "Hospital & Doctor Activity",
    subtitle: "Track doctor visits, procedures, and test results",
  },
  {
    icon: "🛏️",
    tint: "#E0F7FA",
    title: "Bed & Ward Info",
    subtitle: "Room number, attending nurse, hospital contact",
  },
  {
    icon: "💊",
    tint: "#FCE4EC",
    title: "Medication Tracker",
    subtitle: "What medicines you're on and when they're due",
  },
  {
    icon: "🏠",
    tint: "#F1F8E9",
    title: "Discharge Readiness",
    subtitle: "Checklist of what's pending before you go home",
  },
];

/**
 * `path` is a plain string, so the compiler does not check here that such a route exists; renaming
 * a screen means changing its entry too.
 */
interface Service {
  icon: string;
  title: string;
  text: string;
  path: string;
}

/**
 * Four of the six paths lie under "/main/at-home-care", while lab tests and mental wellness lie
 * directly under "/main". That is why each entry carries its full path instead of a last part
 * added to a common prefix.
 */
export const AT_HOME: readonly Service[] = [
  { icon: "🧪", title: "Lab Tests", text: "Blood tests, health checkups", path: "/main/lab-booking" },
  {
    icon: "📱",
    title: "Teleconsult",
    text: "Video call with doctors",
    path: "/main/at-home-care/ai-teleconsultation",
  },
  {
    icon: "👩‍⚕️",
    title: "Nursing",
    text: "Post-surgery & elder care",
    path: "/main/at-home-care/nursing",
  },
  {
    icon: "💪",
    title: "Physiotherapy",
    text: "Rehab & mobility support",
    path: "/main/at-home-care/physiotherapy",
  },
  {
    icon: "🏥",
    title: "Advanced Care",
    text: "ICU-level care at home",
    path: "/main/at-home-care/advanced-care",
  },
  { icon: "🧠", title: "Mental Wellness", text: "Therapy, retreats & more", path: "/main/mental-wellness" },
];
