interface Group {
  title: string;
  rows: { icon: string; title: string; path: string }[];
}

/** Where the account settings lead to. */
export const LINKS: Group[] = [
  {
    title: "App Preferences",
    rows: [{ icon: "🌐", title: "Language Settings", path: "/main/language-settings" }],
  },
  {
    title: "Privacy & Data",
    rows: [
      { icon: "🔒", title: "Privacy Policy", path: "/main/privacy-policy" },
      { icon: "📜", title: "Terms of Service", path: "/main/terms-of-service" },
      { icon: "📊", title: "Manage My Data", path: "/main/data-management" },
      { icon: "✅", title: "Privacy & Consent", path: "/main/consent-management" },
    ],
  },
  {
    title: "Legal Disclaimers",
    rows: [
      { icon: "⚕️", title: "Medical Disclaimer", path: "/main/medical-disclaimer" },
      { icon: "🚨", title: "Emergency Services Disclaimer", path: "/main/emergency-disclaimer" },
      { icon: "🤖", title: "AI Features Disclaimer", path: "/main/ai-disclaimer" },
    ],
  },
];

export const PERMISSIONS_HINT =
  "Control location, camera, and notification permissions in your device settings.";
