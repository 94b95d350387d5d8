import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isEmergencyType } from "@/domain/emergency";

/** The case that home holds after the backend sent one by itself. */
export function afterUpdate(held: EmergencyCase | null, sent: EmergencyCase): EmergencyCase | null {
  // A booked transport is followed on its own screen and never takes the SOS button's place.
  if (sent.type && !isEmergencyType(sent.type)) return held;
  if (isActiveCase(sent.status)) return sent;
  return held?._id === sent._id ? null : held;
}
