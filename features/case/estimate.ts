import { defaultEta } from "@/domain/caseStatus";
import type { EmergencyCase, TrackedProvider } from "@/domain/emergency";

/**
 * Minutes until help arrives: what the dispatcher says of who is coming, else the live positions,
 * else what the dispatcher expects, else what is usual at this step.
 */
export const arrivalEstimate = (
  { status, dispatch, estimatedResponseTime }: EmergencyCase,
  paramedic?: TrackedProvider,
  ambulance?: TrackedProvider,
): number | undefined =>
  dispatch?.accepted_ambulance?.eta_minutes ??
  dispatch?.accepted_paramedic?.eta_minutes ??
  ambulance?.eta_minutes ??
  paramedic?.eta_minutes ??
  estimatedResponseTime ??
  defaultEta(status);

export const estimateText = (minutes?: number) => {
  if (minutes === undefined) return "Calculating...";
  return minutes === 0 ? "Arriving now..." : `${minutes} min`;
};

/** The first estimate, which the dispatcher gives before anybody is on the way. */
export const responseTimeText = (minutes: number) => {
  if (minutes < 1) return "Less than 1 min";
  const whole = Math.round(minutes);
  return whole < 60 ? `${whole} min` : `${Math.floor(whole / 60)}h ${whole % 60}m`;
};
