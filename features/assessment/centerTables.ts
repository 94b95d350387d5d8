/*
 * Holds the tables that give a risk score its labels, icons, colours and tones, and the list of
 * shortcuts with their routes. Where order matters the tables are arrays; where a value of the
 * score picks the entry they are keyed by that value. The types are taken from RiskScore and
 * RiskFactor, so a renamed key there stops this from compiling. Only gaugeOf computes anything: it
 * searches GAUGE from the top.
 */
import type { Href } from "expo-router";
import type { RiskFactor, RiskScore } from "@/domain/assessment";
import type { Tone } from "@/platform/theme";

/**
 * Has to stay sorted from the highest floor down, because the first floor that is reached wins. A
 * floor belongs to its own row: 60 is Good, 59.9 is Fair. The row from -Infinity takes whatever is
 * below 20.
 */
const GAUGE = [
  { from: 80, label: "Excellent", emoji: "🌟", colors: ["#4caf50", "#81c784"] },
  { from: 60, label: "Good", emoji: "👍", colors: ["#8bc34a", "#aed581"] },
  { from: 40, label: "Fair", emoji: "⚡", colors: ["#ff9800", "#ffb74d"] },
  { from: 20, label: "Poor", emoji: "⚠️", colors: ["#ff5722", "#ff8a65"] },
  { from: -Infinity, label: "Critical", emoji: "🚨", colors: ["#f44336", "#e57373"] },
] as const;

/**
 * 75 misses 80 and reaches 60, so it is Good. The `!` rests on the last row, which matches any
 * number except NaN.
 */
export const gaugeOf = (score: number) => GAUGE.find(({ from }) => score >= from)!;

/**
 * An id that is no key of dataCompleteness fails to compile, but a key left out here does not, as
 * an array need not be complete.
 */
export const SOURCES: { id: keyof RiskScore["dataCompleteness"]; label: string }[] = [
  { id: "deviceData", label: "⌚ Wearable" },
  { id: "assessment", label: "📋 Assessment" },
  { id: "dailyLogs", label: "📝 Daily Logs" },
  { id: "profile", label: "👤 Profile" },
];

/**
 * Being a Record, this must have an entry for each level, so a new risk level cannot be added to
 * the type without its looks.
 */
export const LEVELS: Record<RiskScore["riskLevel"], { icon: string; text: string; color: string }> = {
  critical: { icon: "🚨", text: "CRITICAL RISK", color: "#f44336" },
  high: { icon: "⚠️", text: "HIGH RISK", color: "#ff5722" },
  moderate: { icon: "📊", text: "MODERATE RISK", color: "#ff9800" },
  low: { icon: "✅", text: "LOW RISK", color: "#8bc34a" },
  minimal: { icon: "💚", text: "MINIMAL RISK", color: "#4caf50" },
};

/**
 * ScoreComponents draws the entries in this order and spreads all but the id as props, so the
 * field names here must match the props there.
 */
export const COMPONENTS: {
  id: keyof RiskScore["components"];
  icon: string;
  title: string;
  color: string;
}[] = [
  { id: "device_health", icon: "📱", title: "Device Zidezu", color: "#2196f3" },
  { id: "assessment", icon: "📋", title: "Zidezu Assessment", color: "#9c27b0" },
  { id: "lifestyle", icon: "🏃", title: "Lifestyle & Habits", color: "#ff9800" },
  { id: "anomaly_history", icon: "⚠️", title: "Anomaly History", color: "#f44336" },
  { id: "engagement", icon: "💬", title: "App Engagement", color: "#4caf50" },
];

/**
 * `caution` and `warning` share a tone and are told apart by mark and words. `missing` leaves the
 * tone out, and its badge then gets undefined.
 */
export const STATUSES: Record<RiskFactor["status"], { mark: string; says: string; tone?: Tone }> = {
  good: { mark: "✓", says: "Good", tone: "good" },
  caution: { mark: "!", says: "Take care", tone: "care" },
  warning: { mark: "⚠", says: "Warning", tone: "care" },
  critical: { mark: "✕", says: "Critical", tone: "emergency" },
  missing: { mark: "?", says: "Not known" },
};

/**
 * NonNullable is needed for trends that may be absent: keyof on a type that includes undefined
 * would allow no key at all.
 */
export const TRENDS: { id: keyof NonNullable<RiskScore["trends"]>; label: string }[] = [
  { id: "overall", label: "Overall Zidezu" },
  { id: "heart", label: "Heart Zidezu" },
  { id: "activity", label: "Activity Level" },
  { id: "sleep", label: "Sleep Quality" },
];

/**
 * The direction does not settle the tone: improving and increasing both point up, yet one is good
 * and the other asks for care. `as const` keeps each way and tone a literal type instead of a
 * plain string.
 */
export const WAYS = {
  improving: { way: "up", text: "Improving", tone: "good" },
  declining: { way: "down", text: "Declining", tone: "care" },
  increasing: { way: "up", text: "Increasing", tone: "care" },
  decreasing: { way: "down", text: "Decreasing", tone: "action" },
  stable: { way: "level", text: "Stable", tone: "dim" },
} as const;

/**
 * An entry with nothing to flag leaves `badge` out.
 */
interface Shortcut {
  icon: string;
  title: string;
  subtitle: string;
  badge?: string;
  route: Href;
}

/**
 * Icons repeat, as 🏥 stands on two entries, so only the title or the route can tell entries apart.
 */
export const SHORTCUTS: Shortcut[] = [
  {
    icon: "💓",
    title: "Zidezu Monitor",
    subtitle: "Real-time vitals & device tracking",
    badge: "LIVE",
    route: "/main/health-monitor",
  },
  {
    icon: "💊",
    title: "Medication Manager",
    subtitle: "Reminders, tracking & AI prescription scan",
    badge: "AI",
    route: "/main/medications",
  },
  {
    icon: "📝",
    title: "Daily Zidezu Log",
    subtitle: "Track meals, mood, sleep & symptoms",
    route: "/main/daily-tracker",
  },
  {
    icon: "🏥",
    title: "Medical Records & AI Analysis",
    subtitle: "Upload docs, AI lab analysis & trends",
    badge: "AI",
    route: "/main/health-records",
  },
  {
    icon: "💉",
    title: "Vaccination",
    subtitle: "Track & schedule for you & family",
    badge: "NEW",
    route: "/main/vaccination",
  },
  {
    icon: "🤖",
    title: "AI Zidezu Companion",
    subtitle: "Chat with your personal health AI",
    badge: "AI",
    route: "/main/health-companion",
  },
  {
    icon: "🏥",
    title: "Book Appointment",
    subtitle: "Hospital OPD visits",
    route: "/main/hospital-appointment",
  },
  { icon: "🩺", title: "Medical Guide", subtitle: "First aid tips & guidance", route: "/main/medical-help" },
  {
    icon: "⌚",
    title: "Smartwatch & Wearables",
    subtitle: "Connect devices for real-time tracking",
    badge: "SOON",
    route: "/main/smartwatch-connect",
  },
];
