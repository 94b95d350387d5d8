/*
 * Collects an address from the phone's location, a chosen suggestion or plain typing, and passes
 * every change up to the owner of the draft. A point is stored together with the address it
 * belongs to, so that text edited later can be told apart from the place that was located.
 */
import { View } from "react-native";
import { doubtOf, type Fix, type PlacePrediction } from "@/domain/geo";
import { pointOf, type usePlaceSearch } from "@/services/places";
import { Field } from "@/widgets/kit/Field";
import { OrLine } from "@/widgets/kit/OrLine";
import { Text } from "@/widgets/kit/Text";
import { PlaceSuggestions } from "@/widgets/places/PlaceSuggestions";
import { UseCurrentLocationButton } from "@/widgets/places/UseCurrentLocationButton";
import { type SosDraft, typedPoint } from "./draft";

interface Props {
  draft: SosDraft;
  /**
   * Receives just the fields that changed, so the owner has to merge them into the draft.
   */
  onChange: (change: Partial<SosDraft>) => void;
  /**
   * The search is run by the parent and handed in; this step drives it and shows its results.
   */
  places: ReturnType<typeof usePlaceSearch>;
}

/** Where the patient is, when not with the caller. */
export function PlaceStep({ draft, onChange, places }: Props) {
  const { known } = draft;
  // Leaves `known` as it was. Its address then differs from the typed one, which is enough to make
  // the note about a rough location go away.
  const type = (address: string) => {
    onChange({ address });
    places.search(address);
  };
  // Address and point are set in one change, so they match. A null point clears `known`, so no
  // earlier point outlives its address.
  const know = (address: string, point: Fix | null) =>
    onChange({ address, known: point ? { address, point } : undefined });
  // Works in two steps: the description fills the field at once, without a point, and the details
  // replace it when they come. If they bring no address the description stays, and if they bring
  // no point `known` stays empty.
  const choose = (prediction: PlacePrediction) => {
    know(prediction.description, null);
    places.choose(prediction, (place) =>
      know(place?.formatted_address || prediction.description, pointOf(place)),
    );
  };

  return (
    <>
      <UseCurrentLocationButton
        onLocationFetched={(address, point) => {
          places.clear();
          know(address, point);
        }}
      />
      <OrLine />
      <View role="group" aria-label="Enter Location">
        <Field
          label="Address *"
          placeholder="Start typing address..."
          autoFocus
          value={draft.address}
          onChange={type}
          busy={places.busy}
        />
      </View>
      <PlaceSuggestions inline suggestions={places.suggestions} onChoose={choose} />
      {typedPoint(draft) ? (
        <Text role="status" tone="good">
          ✓ Location coordinates captured
        </Text>
      ) : known?.address === draft.address && doubtOf(known.point) ? (
        <Text role="status" tone="care">
          This is only roughly where you are. Please write the exact address.
        </Text>
      ) : null}
      <Field
        label="Landmark (Optional)"
        placeholder="e.g., Near Metro Station, Opposite Park"
        value={draft.landmark}
        onChange={(landmark) => onChange({ landmark })}
      />
    </>
  );
}
