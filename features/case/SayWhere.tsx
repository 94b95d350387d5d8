import { useState } from "react";
import { type EmergencyCase, isNotFound, lacksPlace, placeDoubt } from "@/domain/emergency";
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

/** For whoever called help to a place that the phone does not tell, or not exactly, or that is on no map. */
export function SayWhere({ record, onSaid }: Props) {
  const [address, setAddress] = useState("");
  const [point, setPoint] = useState<LatLng | null>(null);
  const { busy, run } = useWork();
  /** What only a person can find there, such as a house. */
  const written = isNotFound(record) ? record.location?.address : undefined;

  const send = (place: LatLng) =>
    run(async () => {
      const whole = written ? `${written}, ${address}` : address;
      if (await tellCase(record._id, { enhancedLocation: toGeoPoint(place), chosen: true, address: whole }))
        return onSaid();
      showAlert("Error", "This could not be sent. Please call 112 and say where you are.");
    });

  const doubt = written ? `This address was not found: ${written}` : placeDoubt(record.location);
  return (
    <Card edge={color.emergency} title={lacksPlace(record) ? undefined : doubt}>
      <LocationInput
        chosenOnly
        // The phone knows no better.
        showCurrentLocation={lacksPlace(record)}
        optional
        label={written ? "Where is the patient?" : "Where are you?"}
        placeholder="Area and city"
        hint="Choose the nearest place, and help is sent there."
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
