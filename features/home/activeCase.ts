import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isEmergencyType } from "@/domain/emergency";

/** A booked transport is followed on its own screen and never takes the SOS button's place. */
export const isEmergency = ({ type }: EmergencyCase) => !type || isEmergencyType(type);

/** The emergency that home holds after the backend told of one by itself. */
export function afterUpdate(held: EmergencyCase | null | undefined, sent: EmergencyCase) {
  if (isActiveCase(sent.status)) return sent;
  return held?._id === sent._id ? null : held;
}

const MINUTES = 60_000;
const HOURS = 60 * MINUTES;

/** Whether what was heard then is recent enough to send nobody else: without a network, an old case may be over. */
export const stillCounts = (heardAt: number) => Math.abs(Date.now() - heardAt) < 10 * MINUTES;

/** Whether a case seen when the app was last open may still run: help that came yesterday must not seem on its way. */
export const mayStillRun = ({ createdAt, created_at }: EmergencyCase) =>
  Date.now() - Date.parse(createdAt ?? created_at ?? "") < 3 * HOURS;
