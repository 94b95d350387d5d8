import type { Step } from "@/widgets/kit/Steps";

export const BENEFITS = [
  { icon: "⚡", title: "Lightning Fast", text: "Loads instantly, no browser needed" },
  { icon: "🔔", title: "Smart Reminders", text: "Medication & appointment push notifications" },
  { icon: "📱", title: "Home Screen Icon", text: "One tap to open, just like a native app" },
  { icon: "🚫", title: "Works Offline", text: "Access your records even without signal" },
  { icon: "🔒", title: "End-to-end Encrypted", text: "Your health data is private & secure" },
  { icon: "💰", title: "100% Free", text: "No subscription. No hidden fees." },
];

export const INSIDE = [
  { icon: "🚨", title: "Emergency SOS — One-tap ambulance & paramedic" },
  { icon: "🩺", title: "Book doctors, lab tests & hospitals near you" },
  { icon: "🤖", title: "Dr. AI — Symptom checker & triage" },
  { icon: "🤱", title: "Mom & Baby ZaveRoz — Pregnancy & child journey" },
  { icon: "🫀", title: "Chronic Care — Diabetes, Heart, Cancer continuums" },
  { icon: "👴", title: "Elder Care with at-home nursing & physio" },
  { icon: "💊", title: "Medication reminders & prescription parsing" },
  { icon: "📁", title: "Encrypted health records & lab report analyzer" },
];

export const howItWorks = (onIPhone: boolean): Step[] => [
  {
    title: 'Tap "Install Now"',
    text: onIPhone
      ? 'Open in Safari → tap Share → "Add to Home Screen"'
      : "Confirm the browser install prompt that appears",
  },
  { title: "App appears on your home screen", text: "Looks and feels just like a native app" },
  { title: "Sign in with your phone number", text: "OTP verification — no passwords to remember" },
  { title: "Start using all features", text: "Bookings, AI, reminders, journeys — everything works" },
];

export const QUESTIONS = [
  {
    question: "Is this the real Yorva Zidezu app?",
    answer:
      "Yes! It's the full Yorva Zidezu experience — same features, same database. The native Play Store / App Store builds are coming soon.",
  },
  {
    question: "Does it cost anything?",
    answer:
      "No. Yorva Zidezu is 100% free to install and use. Some premium features may require a subscription later, but the core app stays free.",
  },
  {
    question: "Will I lose my data when the native app comes out?",
    answer:
      "No — your data is stored securely in the cloud. Sign in on the future native app with the same phone number and everything carries over.",
  },
  {
    question: "Is it safe to install from the web?",
    answer:
      "Yes. PWAs use the same secure HTTPS connection as the website. We don't ask for permissions you didn't grant in your browser.",
  },
  {
    question: "Can I uninstall it later?",
    answer:
      "Anytime. On Android, long-press the icon → Uninstall. On iPhone, long-press the icon → Remove App. Your cloud data stays untouched.",
  },
];

export interface Guide {
  title: string;
  lead: string;
  steps: Step[];
  tip?: string;
}

export const GUIDES = {
  iPhone: {
    title: "Add to Home Screen",
    lead: "Follow these 3 steps in *Safari*:",
    steps: [
      { title: "⬆️  Tap the Share button", text: "Tap the Share icon at the bottom of Safari" },
      { title: '➕  Tap "Add to Home Screen"', text: "Scroll down in the share menu" },
      { title: '✅  Tap "Add"', text: "Confirm in the top-right corner" },
    ],
  },
  browser: {
    title: "Install Yorva Zidezu",
    lead: "Install from your browser menu:",
    steps: [
      { title: "⋮  Open browser menu", text: "Three-dot menu (top-right)" },
      { title: '📥  Find "Install" option', text: '"Install Yorva Zidezu" or "Add to Home screen"' },
      { title: "✅  Confirm", text: 'Click "Install" in the dialog' },
    ],
    tip: "💡 Works best in Chrome, Edge, Brave or Samsung Internet.",
  },
} satisfies Record<string, Guide>;
