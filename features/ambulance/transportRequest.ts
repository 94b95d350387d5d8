import type { BookingRecipient } from "@/domain/booking";
import type { EmergencyRequest } from "@/domain/emergency";
import { FALLBACK_POINT, type GeoPoint, type LatLng, toGeoPoint } from "@/domain/geo";
import type { Transport } from "@/domain/transport";
import type { AuthUser } from "@/domain/user";

/** What the booking sheet has been told. */
export interface TransportDraft {
  recipient?: BookingRecipient;
  pickupAddress: string;
  /** The position of the chosen pickup; nothing while its address is only typed. */
  pickup: LatLng | null;
  dropoffAddress: string;
  dropoff: LatLng | null;
  notes: string;
}

export const emptyDraft: TransportDraft = {
  pickupAddress: "",
  pickup: null,
  dropoffAddress: "",
  dropoff: null,
  notes: "",
};

const pickupOf = ({ pickup, recipient }: TransportDraft, here: GeoPoint | null | undefined) => {
  if (pickup) return toGeoPoint(pickup);
  const { latitude, longitude } = recipient ?? {};
  return latitude && longitude ? { latitude, longitude } : here;
};

/** Nobody can be fetched from a place that nobody knows. */
export const lacksPickup = (draft: TransportDraft, here: GeoPoint | null | undefined) =>
  !draft.pickupAddress.trim() && !pickupOf(draft, here);

export function transportRequest(
  service: Transport,
  draft: TransportDraft,
  user: AuthUser | null,
  here: GeoPoint | null,
): EmergencyRequest {
  const { recipient, pickupAddress, dropoffAddress, dropoff, notes } = draft;
  return {
    customerId: user?._id ?? "",
    customerPhone: user?.phone ?? "",
    type: service.id,
    location: pickupOf(draft, here) ?? FALLBACK_POINT,
    dropoffLocation: dropoff && toGeoPoint(dropoff),
    priority: service.priority,
    reason: `${service.name} - ${service.description}`,
    servicePrice: service.price,
    recipientInfo:
      recipient?.bookingFor === "other"
        ? {
            name: recipient.recipientName.trim(),
            phone: recipient.recipientPhone.trim(),
            address: pickupAddress,
          }
        : null,
    pickupAddress,
    dropoffAddress,
    notes,
  };
}
