interface Entry {
  id: string;
  label: string;
  icon: string;
}

export interface SideMenuItem extends Entry {
  badge?: string;
  badgeColor?: string;
  /** A plain entry opens a screen; a group, which has none, unfolds its own entries. */
  path?: string;
  subItems?: readonly (Entry & { path: string })[];
}

export const SIDE_MENU_ITEMS: readonly SideMenuItem[] = [
  { id: "home", label: "Home", icon: "🏠", path: "/main/home" },
  { id: "notifications", label: "Notifications", icon: "🔔", path: "/main/notifications" },
  {
    id: "emergency",
    label: "Emergency Services",
    icon: "🚨",
    badge: "24/7",
    badgeColor: "#D32F2F",
    subItems: [
      { id: "ambulance", label: "Ambulance Services", icon: "🚑", path: "/main/ambulance-services" },
      { id: "paramedic", label: "On-Demand Paramedic", icon: "👨‍⚕️", path: "/main/on-demand-paramedic" },
      { id: "emergency-contacts", label: "Emergency Contacts", icon: "📞", path: "/main/emergency-contacts" },
    ],
  },
  {
    id: "health-wellness",
    label: "Zidezu & Wellness",
    icon: "💚",
    subItems: [
      { id: "health-center", label: "Zidezu Center", icon: "🏥", path: "/main/health-center" },
      { id: "smartwatch", label: "Smartwatch Zidezu", icon: "⌚", path: "/main/smartwatch-dashboard" },
      { id: "health-records", label: "Zidezu Records", icon: "📁", path: "/main/health-records" },
      { id: "daily-tracker", label: "Daily Tracker", icon: "📅", path: "/main/daily-tracker" },
      { id: "health-companion", label: "AI Companion", icon: "🤖", path: "/main/health-companion" },
    ],
  },
  {
    id: "ai-tools",
    label: "AI Zidezu Tools",
    icon: "🧬",
    badge: "NEW",
    badgeColor: "#1565C0",
    subItems: [
      {
        id: "lab-report-analyzer",
        label: "Lab Report Analyzer",
        icon: "🔬",
        path: "/main/lab-report-analyzer",
      },
      {
        id: "drug-interaction",
        label: "Drug Interaction Checker",
        icon: "💊",
        path: "/main/drug-interaction",
      },
      { id: "second-opinion", label: "AI Second Opinion", icon: "🩺", path: "/main/second-opinion" },
      { id: "dr-zivanta", label: "Dr. Zivanta AI Chat", icon: "🤖", path: "/main/dr-zivanta" },
    ],
  },
  {
    id: "ai-doctor",
    label: "AI Doctor Yorva Zidezu",
    icon: "🩺",
    badge: "NEW",
    badgeColor: "#0277BD",
    subItems: [
      { id: "ai-scan", label: "Face Zidezu Scan", icon: "📷", path: "/main/ai-doctor" },
      { id: "ai-chat", label: "AI Zidezu Assistant", icon: "💬", path: "/main/ai-doctor/chat" },
      { id: "ai-history", label: "Screening History", icon: "📋", path: "/main/ai-doctor/history" },
    ],
  },
  {
    id: "at-home-care",
    label: "At-Home Care",
    icon: "🏠",
    subItems: [
      { id: "lab-tests", label: "Lab Tests at Home", icon: "🧪", path: "/main/at-home-care/lab-tests" },
      {
        id: "teleconsult",
        label: "Teleconsultation",
        icon: "📱",
        path: "/main/at-home-care/teleconsultation",
      },
      { id: "nursing", label: "Nursing at Home", icon: "👩‍⚕️", path: "/main/at-home-care/nursing" },
      { id: "physiotherapy", label: "Physiotherapy", icon: "💪", path: "/main/at-home-care/physiotherapy" },
      { id: "advanced-care", label: "Advanced Care", icon: "🏥", path: "/main/at-home-care/advanced-care" },
      { id: "therapy", label: "Therapy Sessions", icon: "🧠", path: "/main/at-home-care/therapy" },
      { id: "my-bookings", label: "My Bookings", icon: "📋", path: "/main/at-home-care/my-bookings" },
    ],
  },
  {
    id: "mom-baby-zaveroz",
    label: "Mom & Baby ZaveRoz",
    icon: "🤱",
    badge: "NEW",
    badgeColor: "#C2185B",
    path: "/main/mom-baby",
  },
  {
    id: "booking-services",
    label: "Booking Services",
    icon: "📅",
    badge: "NEW",
    badgeColor: "#1976D2",
    subItems: [
      { id: "book-doctor", label: "Book Doctor Appointment", icon: "🩺", path: "/main/book-doctor" },
      { id: "find-labs", label: "Book Lab Test", icon: "🔬", path: "/main/find-labs" },
      { id: "my-bookings", label: "My Bookings", icon: "📋", path: "/main/my-bookings" },
    ],
  },
  {
    id: "consultations",
    label: "Consultations",
    icon: "👨‍⚕️",
    subItems: [
      {
        id: "hospital-appointment",
        label: "Hospital Appointment",
        icon: "🏛️",
        path: "/main/hospital-appointment",
      },
      { id: "consultations-list", label: "My Consultations", icon: "📋", path: "/main/consultations" },
    ],
  },
  { id: "account-settings", label: "Account Settings", icon: "⚙️", path: "/main/account-settings" },
  { id: "rewards", label: "Yorva Rewards", icon: "🎁", badge: "NEW", path: "/main/rewards" },
  { id: "how-it-works", label: "How It Works", icon: "ℹ️", path: "/main/how-it-works" },
];
