import type { EmergencyRequest, SOSReason } from "@/domain/emergency";
import { doubtOf, type Fix, sentPoint } from "@/domain/geo";
import type { AuthUser } from "@/domain/user";

/** What the steps have asked so far. What was typed stays when another way is taken, but does not count then. */
export interface SosDraft {
  forSomeoneElse: boolean;
  patientName: string;
  /** The patient is not with the caller: the typed place counts. */
  elsewhere: boolean;
  address: string;
  landmark: string;
  /** The last address that came with a position. */
  known?: { address: string; point: Fix };
  reason?: SOSReason;
}

export const emptyDraft: SosDraft = {
  forSomeoneElse: false,
  patientName: "",
  elsewhere: false,
  address: "",
  landmark: "",
};

/** Where the typed address is. A flat added to a known place leaves it where it is; another name is another place. */
export const typedPoint = ({ address, known }: SosDraft) => {
  const name = known?.address.split(",")[0];
  return known && name && address.includes(name) && !doubtOf(known.point) ? known.point : null;
};

const typedPlaceOf = ({ elsewhere, address, landmark }: SosDraft) =>
  elsewhere
    ? { customAddress: address.trim() || null, landmark: landmark.trim() || null }
    : { customAddress: null, landmark: null };

/** The reason as responders read it. */
const reasonText = (draft: SosDraft) => {
  const { customAddress, landmark } = typedPlaceOf(draft);
  const name = draft.patientName.trim();
  const label = draft.reason?.label ?? "";
  if (!draft.forSomeoneElse) return label;
  return [
    `${label} - for someone else`,
    name && ` (${name})`,
    customAddress && ` at ${customAddress}`,
    customAddress && landmark && `, near ${landmark}`,
  ]
    .filter(Boolean)
    .join("");
};

export const sosRequest = (
  draft: SosDraft,
  user: AuthUser | null,
  position: Fix | null,
): EmergencyRequest => ({
  customerId: user?._id ?? "",
  customerPhone: user?.phone ?? "",
  type: "emergency_ambulance",
  location: sentPoint(position),
  priority: draft.reason?.priority ?? "HIGH",
  reason: reasonText(draft),
  reasonId: draft.reason?.id,
  patientInfo: draft.forSomeoneElse
    ? { forSomeoneElse: true, patientName: draft.patientName.trim() || "Unknown", ...typedPlaceOf(draft) }
    : null,
});
