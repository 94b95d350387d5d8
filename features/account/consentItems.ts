import type { ConsentKey } from "@/stores/consent";

interface ConsentItem {
  key: ConsentKey;
  label: string;
  description: string;
}

export interface ConsentCategory {
  id: "data" | "communication" | "sharing";
  icon: string;
  title: string;
  items: ConsentItem[];
}

export const CONSENT_CATEGORIES: readonly ConsentCategory[] = [
  {
    id: "data",
    icon: "📊",
    title: "Data Collection",
    items: [
      {
        key: "locationTracking",
        label: "Location Services",
        description: "Required for emergency dispatch and finding nearby healthcare services",
      },
      {
        key: "healthDataCollection",
        label: "Zidezu Data Collection",
        description: "Required to provide health assessments and store your medical records",
      },
      {
        key: "emergencyDataSharing",
        label: "Emergency Data Sharing",
        description: "Required to share your location and health info with emergency responders",
      },
      {
        key: "analyticsTracking",
        label: "Analytics & Improvements",
        description: "Help us improve the app by sharing anonymous usage data",
      },
      {
        key: "personalizedRecommendations",
        label: "Personalized Zidezu Insights",
        description: "Receive AI-powered health recommendations based on your data",
      },
    ],
  },
  {
    id: "communication",
    icon: "📱",
    title: "Communication Preferences",
    items: [
      {
        key: "pushNotifications",
        label: "Push Notifications",
        description: "Receive alerts for emergencies, appointments, and health reminders",
      },
      {
        key: "smsNotifications",
        label: "SMS Notifications",
        description: "Receive text messages for OTP verification and critical alerts",
      },
      {
        key: "emailNotifications",
        label: "Email Notifications",
        description: "Receive email updates for reports, summaries, and newsletters",
      },
      {
        key: "promotionalMessages",
        label: "Promotional Messages",
        description: "Receive offers and updates about new features and services",
      },
    ],
  },
  {
    id: "sharing",
    icon: "🤝",
    title: "Third Party Sharing",
    items: [
      {
        key: "shareWithHealthcareProviders",
        label: "Share with Healthcare Providers",
        description: "Allow doctors and hospitals to access your health records during consultations",
      },
      {
        key: "shareWithInsurance",
        label: "Share with Insurance",
        description: "Allow insurance providers to access your health data for claims processing",
      },
      {
        key: "shareForResearch",
        label: "Contribute to Research",
        description: "Share anonymized data to help improve healthcare outcomes",
      },
    ],
  },
];
