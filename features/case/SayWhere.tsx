import { useState } from "react";
import { type EmergencyCase, lacksPlace, placeDoubt } from "@/domain/emergency";
import { type LatLng, toGeoPoint } from "@/domain/geo";
import { showAlert } from "@/platform/alert";
import { color } from "@/platform/theme";
import { tellCase } from "@/services/sos/sosFollowUp";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { LocationInput } from "@/widgets/places/LocationInput";

interface Props {
  record: EmergencyCase;
  onSaid: () => void;
}

/** For whoever called help from a phone that does not tell, or not exactly, where it is. */
export function SayWhere({ record, onSaid }: Props) {
  const [address, setAddress] = useState("");
  const [point, setPoint] = useState<LatLng | null>(null);
  const { busy, run } = useWork();

  const send = (place: LatLng) =>
    run(async () => {
      if (await tellCase(record._id, { enhancedLocation: toGeoPoint(place), address })) return onSaid();
      showAlert("Error", "This could not be sent. Please call 112 and say where you are.");
    });

  return (
    <Card edge={color.emergency} title={lacksPlace(record) ? undefined : placeDoubt(record.location)}>
      <LocationInput
        chosenOnly
        // The phone knows no better.
        showCurrentLocation={lacksPlace(record)}
        optional
        label="Where are you?"
        placeholder="Area and city"
        hint="Choose a place near you, and help is sent there."
        value={address}
        onValueChange={setAddress}
        onLocationSelect={setPoint}
      />
      {point ? (
        <Button kind="emergency" title="Send Help Here" busy={busy} onPress={() => send(point)} />
      ) : null}
    </Card>
  );
}
