import type { LatLng } from "@/domain/geo";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import type { Check } from "@/widgets/kit/useCheck";
import { LocationInput } from "@/widgets/places/LocationInput";
import type { TransportDraft } from "./transportRequest";

interface Props {
  draft: TransportDraft;
  onChange: (part: Partial<TransportDraft>) => void;
  onPickup: (point: LatLng | null) => void;
  here?: LatLng | null;
  check: Check<"pickup">;
}

/** From where, to where, and what the crew must know. */
export const TransportDetails = ({ draft, onChange, onPickup, here, check }: Props) => (
  <>
    {draft.recipient?.bookingFor === "other" ? (
      <Notice
        tone="care"
        title="👥 Booking for Someone Else"
        text={`${draft.recipient.recipientName.trim()} • ${draft.recipient.recipientPhone}`}
      />
    ) : null}
    <LocationInput
      {...check.at("pickup")}
      label="Pickup Address"
      placeholder="Search pickup location..."
      value={draft.pickupAddress}
      onValueChange={(pickupAddress) => onChange({ pickupAddress })}
      onLocationSelect={onPickup}
      userLocation={here}
    />
    <LocationInput
      optional
      label="Drop-off Address (if transfer)"
      placeholder="Search destination..."
      value={draft.dropoffAddress}
      onValueChange={(dropoffAddress) => onChange({ dropoffAddress })}
      onLocationSelect={(dropoff) => onChange({ dropoff })}
      showCurrentLocation={false}
      userLocation={here}
    />
    <Field
      multiline
      label="Additional Notes"
      placeholder="Any special requirements..."
      value={draft.notes}
      onChange={(notes) => onChange({ notes })}
    />
  </>
);
