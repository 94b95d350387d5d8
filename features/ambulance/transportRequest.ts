import type { BookingRecipient } from "@/domain/booking";
import type { EmergencyRequest } from "@/domain/emergency";
import { type GeoPoint, type LatLng, sentPoint, toGeoPoint } from "@/domain/geo";
import type { Transport } from "@/domain/transport";
import type { AuthUser } from "@/domain/user";

/** What the booking sheet has been told. */
export interface TransportDraft {
  recipient?: BookingRecipient;
  pickupAddress: string;
  /** The position of the chosen pickup; nothing while its address is only typed. */
  pickup: LatLng | null;
  /** The last pickup that had a position, and what it was called. */
  place?: { address: string; point: LatLng };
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

export const withPickup = (draft: TransportDraft, pickup: LatLng | null): TransportDraft => ({
  ...draft,
  pickup,
  place: pickup ? { address: draft.pickupAddress, point: pickup } : draft.place,
});

/** Where the vehicle comes to. A flat or ward that is added to a chosen place does not make it another one. */
const pickupOf = (
  { pickup, place, pickupAddress, recipient }: TransportDraft,
  here: GeoPoint | null | undefined,
) => {
  const point = pickup ?? (place?.address && pickupAddress.includes(place.address) ? place.point : null);
  if (point) return toGeoPoint(point);
  const { latitude, longitude } = recipient ?? {};
  return latitude && longitude ? { latitude, longitude } : here;
};

/** Nobody can be fetched from a place that nobody knows; one that is still looked for may yet be found. */
export const lacksPickup = (draft: TransportDraft, here: GeoPoint | null | undefined) =>
  !draft.pickupAddress.trim() && pickupOf(draft, here) === null;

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
    location: sentPoint(pickupOf(draft, here)),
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
