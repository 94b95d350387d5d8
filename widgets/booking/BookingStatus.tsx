import { Badge } from "../kit/Badge";

/** How far a booking has come, in the words of every list of bookings. */
const STATES = new Map([
  ["pending", { label: "Pending", icon: "🕐", hue: "#f59e0b" }],
  ["confirmed", { label: "Confirmed", icon: "✓", hue: "#3b82f6" }],
  ["in_progress", { label: "In Progress", icon: "▶", hue: "#8b5cf6" }],
  ["sample_collected", { label: "Sample Collected", icon: "🧪", hue: "#8b5cf6" }],
  ["processing", { label: "Processing", icon: "⟳", hue: "#6366f1" }],
  ["completed", { label: "Completed", icon: "✓✓", hue: "#10b981" }],
  ["cancelled", { label: "Cancelled", icon: "✕", hue: "#ef4444" }],
]);

interface Props {
  /** In small letters or capitals; a word that is not known is shown as it comes. */
  status: string;
  /** With a sign before the word. */
  sign?: boolean;
}

export const BookingStatus = ({ status, sign }: Props) => {
  const { label, icon, hue } = STATES.get(status.toLowerCase()) ?? {
    label: status,
    icon: "?",
    hue: "#6b7280",
  };
  return <Badge text={sign ? `${icon} ${label}` : label} hue={hue} />;
};
