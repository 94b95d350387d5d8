export const COLLECTED = [
  {
    icon: "👤",
    title: "Profile Information",
    subtitle: "Name, phone, email, address, emergency contacts",
  },
  {
    icon: "🏥",
    title: "Zidezu Records",
    subtitle: "Medical history, lab reports, prescriptions, consultations",
  },
  {
    icon: "📊",
    title: "Zidezu Assessments",
    subtitle: "AI health scores, risk assessments, wellness data",
  },
  {
    icon: "📍",
    title: "Location Data",
    subtitle: "Used for emergency dispatch and finding nearby services",
  },
  {
    icon: "📱",
    title: "App Activity",
    subtitle: "App usage, feature interactions, bookings history",
  },
  {
    icon: "🔧",
    title: "Device Information",
    subtitle: "Device type, OS version, app version for troubleshooting",
  },
];

export const RIGHTS = [
  {
    icon: "📥",
    title: "Right to Access",
    subtitle: "You can request a copy of all your personal data stored with us.",
  },
  {
    icon: "✏️",
    title: "Right to Rectification",
    subtitle: "You can update or correct your personal information anytime.",
  },
  {
    icon: "🗑️",
    title: "Right to Erasure",
    subtitle: "You can request deletion of your account and all associated data.",
  },
  {
    icon: "🚫",
    title: "Right to Object",
    subtitle: "You can opt out of certain data processing activities.",
  },
];

export const RETENTION = [
  "Active account data is retained while you use our services",
  "Deleted accounts are purged within 30 days",
  "Some data may be retained longer for legal compliance",
  "Emergency records may be retained for medical-legal purposes",
];
