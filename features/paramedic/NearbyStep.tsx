import type { BookingRecipient } from "@/domain/booking";
import type { PartnerHospital } from "@/domain/paramedic";
import { keyOf, useLoad } from "@/services/load";
import { HospitalList } from "@/widgets/HospitalList";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import { HOSPITALS_NEAR, loadHospitalsNear } from "./calls";

interface Props {
  recipient: BookingRecipient;
  position: CallerPosition;
  onSelect: (hospital: PartnerHospital) => void;
  onBack: () => void;
}

/** The hospitals around the place where the visit is wanted. */
export function NearbyStep({ recipient, position, onSelect, onBack }: Props) {
  const { bookingFor, formattedAddress, latitude, longitude } = recipient;
  const place = latitude && longitude ? { latitude, longitude } : undefined;
  const near = useLoad(keyOf(HOSPITALS_NEAR, { place: place ?? "here" }), async () =>
    loadHospitalsNear(place ?? (await position.settle())),
  );
  return (
    <>
      {bookingFor === "other" && formattedAddress ? (
        <Notice tone="care" icon="📍" text={`Showing hospitals near: ${formattedAddress}`} />
      ) : null}
      <Text>Select a Yorva Zidezu verified hospital within 10km</Text>
      <HospitalList
        hospitals={{ ...near, data: near.data?.hospitals }}
        onSelect={onSelect}
        emptyText={
          near.data?.message || "No Yorva Zidezu verified hospitals within 10km of the selected location"
        }
        emptyAction={{ title: "← Try a Different Location", onPress: onBack }}
      />
    </>
  );
}
