import { ScreenStack } from "@/widgets/frame/ScreenStack";

/**
 * Who needs help, wants to read the small print or to speak to a surgeon need not be signed in. The tabs and care at
 * home say for themselves.
 */
const OPEN = [
  "(tabs)",
  "at-home-care",
  "medical-help",
  "mental-wellness/index",
  "mental-wellness/helplines",
  "mental-wellness/mindfulness",
  "mental-wellness/resources",
  "ambulance-services",
  "case-status/[id]",
  "find-hospitals",
  "how-it-works",
  "privacy-policy",
  "terms-of-service",
  "medical-disclaimer",
  "ai-disclaimer",
  "emergency-disclaimer",
  "coming-soon",
  "language-settings",
  "elective-surgery",
  "surgery-details",
  "doctor-listing",
  "surgery-booking-success",
];

/** The patient's and the company's screens, in one stack; each draws its own header. */
export default function CustomerLayout() {
  return <ScreenStack isOpen={(name) => OPEN.includes(name)} />;
}
