import { type Ref, useEffect, useRef, useState } from "react";
import { Keyboard, StyleSheet, type TextInput, View } from "react-native";
import { doubtOf, type GeoPoint, type LatLng, type PlacePrediction, toLatLng } from "@/domain/geo";
import { findPosition } from "@/platform/position";
import { space } from "@/platform/theme";
import { addressAt, pointOf, usePlaceSearch } from "@/services/places";
import { Button } from "../kit/Button";
import { Field } from "../kit/Field";
import { Label } from "../kit/Label";
import { Notice } from "../kit/Notice";
import { OrLine } from "../kit/OrLine";
import { reveal } from "../kit/Scroller";
import { Text } from "../kit/Text";
import { PlaceSuggestions } from "./PlaceSuggestions";

interface Props {
  label: string;
  placeholder?: string;
  /** The host's address text. */
  value: string;
  onValueChange: (text: string) => void;
  /** Hears `null` as soon as a person types: the position belongs to the chosen place alone. */
  onLocationSelect: (point: LatLng | null) => void;
  showCurrentLocation?: boolean;
  /** Places near this point come first. */
  userLocation?: LatLng | null;
  optional?: boolean;
  /** Only a place that was chosen counts, not what was typed: the host then hears an empty text. */
  chosenOnly?: boolean;
  hint?: string;
  error?: string;
  ref?: Ref<TextInput>;
}

/** An address field that tells its host the text and, where a place or the phone gives one, the position. */
export function LocationInput({
  label,
  placeholder = "Search for address...",
  value,
  onValueChange,
  onLocationSelect,
  showCurrentLocation = true,
  userLocation,
  optional,
  chosenOnly,
  hint,
  error,
  ref,
}: Props) {
  const [text, setText] = useState(value);
  const [chosen, setChosen] = useState("");
  const [found, setFound] = useState(false);
  const [locating, setLocating] = useState(false);
  const [lost, setLost] = useState(false);
  const places = usePlaceSearch({ bias: userLocation });
  const turn = useRef(0);
  const field = useRef<View>(null);
  const suggesting = places.suggestions.length > 0;

  // A text of the host's own takes over; its echo of what was typed here does not.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new `value` counts
  useEffect(() => {
    if (value !== text && value !== chosen) setText(value);
  }, [value]);
  useEffect(() => {
    if (suggesting) reveal(field.current);
  }, [suggesting]);
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  const report = (point: GeoPoint | null) => {
    setFound(!!point);
    onLocationSelect(point && toLatLng(point));
  };

  const show = (next: string) => {
    setText(next);
    setChosen(next);
    onValueChange(next);
  };

  /** The position belongs to the place before, and a late answer about that one changes nothing. */
  const begin = () => {
    turn.current++;
    setLocating(false);
    setLost(false);
    report(null);
  };

  const type = (next: string) => {
    begin();
    setText(next);
    setChosen("");
    onValueChange(chosenOnly ? "" : next);
    places.search(next);
  };

  const choose = (suggestion: PlacePrediction) => {
    begin();
    show(suggestion.description);
    Keyboard.dismiss();
    places.choose(suggestion, (place) => {
      const point = pointOf(place);
      if (point) report(point);
    });
  };

  const locate = async () => {
    const own = ++turn.current;
    places.clear();
    setLocating(true);
    setLost(false);
    const point = await findPosition().catch(complain);
    if (own !== turn.current) return;
    if (point && !(chosenOnly && doubtOf(point))) {
      report(point);
      const address = await addressAt(point).catch(complain);
      if (own !== turn.current) return;
      show(address ?? inFigures(point, chosenOnly));
    } else setLost(true);
    setLocating(false);
  };

  return (
    <View style={styles.outer}>
      <Label text={label} required={!optional} />
      {hint ? (
        <Text kind="small" tone="dim">
          {hint}
        </Text>
      ) : null}
      {showCurrentLocation ? (
        <>
          <Button kind="outline" title="📍 Use Current Location" onPress={locate} busy={locating} />
          <OrLine />
        </>
      ) : null}
      <View ref={field} collapsable={false} style={styles.outer}>
        <Field
          ref={ref}
          label={label}
          hideLabel
          placeholder={placeholder}
          value={text}
          onChange={type}
          onFocus={() => {
            if (!chosen && !places.suggestions.length) places.search(text);
          }}
          busy={places.busy}
          error={lost ? "Your location could not be found. Please enter the address." : error}
        />
        <PlaceSuggestions inline suggestions={places.suggestions} onChoose={choose} />
      </View>
      {chosen && (found || !chosenOnly) ? (
        <View role="status">
          <Notice
            tone="good"
            icon="✓"
            title={chosenOnly ? "Selected Location" : "Location Selected"}
            text={chosen}
          />
        </View>
      ) : null}
    </View>
  );
}

const complain = (error: unknown) => {
  console.log("Error getting current location:", error);
  return undefined;
};

/** For a place that has no address. */
const inFigures = ({ latitude, longitude }: GeoPoint, plain?: boolean) =>
  plain
    ? `${latitude.toFixed(6)}, ${longitude.toFixed(6)}`
    : `Current Location (${latitude.toFixed(4)}, ${longitude.toFixed(4)})`;

const styles = StyleSheet.create({
  outer: { gap: space.s },
});
