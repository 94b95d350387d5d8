import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isEmergencyType } from "@/domain/emergency";

/** A booked transport is followed on its own screen and never takes the SOS button's place. */
export const isEmergency = ({ type }: EmergencyCase) => !type || isEmergencyType(type);

/** The emergency that home holds after the backend told of one by itself. */
export function afterUpdate(held: EmergencyCase | null | undefined, sent: EmergencyCase) {
  if (isActiveCase(sent.status)) return sent;
  return held?._id === sent._id ? null : held;
}

const HOURS = 3_600_000;

/** Whether a case seen when the app was last open may still run: help that came yesterday must not seem on its way. */
export const mayStillRun = ({ createdAt, created_at }: EmergencyCase) =>
  Date.now() - Date.parse(createdAt ?? created_at ?? "") < 3 * HOURS;
