import { useEffect, useRef, useState } from "react";
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from "react-native";
import { type AddressSelection, type LatLng, type PlacePrediction, toLatLng } from "@/domain/geo";
import { findPosition } from "@/platform/position";
import { color, radius, space, touchSize } from "@/platform/theme";
import { selectionOf, usePlaceSearch } from "@/services/places";
import { Field } from "../kit/Field";
import { IconButton } from "../kit/IconButton";
import { Label } from "../kit/Label";
import { Press } from "../kit/Press";
import { Sheet } from "../kit/Sheet";
import { Empty } from "../kit/States";
import { Text } from "../kit/Text";
import { PlaceSuggestions } from "./PlaceSuggestions";

const SEARCH_FROM = 3;

interface Props {
  onAddressSelect?: (selection: AddressSelection) => void;
  initialAddress?: string;
  placeholder?: string;
  label?: string;
  required?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Places near this point come first; without it, near the phone. */
  locationBias?: LatLng;
}

/** An address field that is filled in by searching for a place. */
export function AddressAutocomplete({
  onAddressSelect,
  initialAddress = "",
  placeholder = "Search for your address...",
  label = "Address",
  required,
  style,
  locationBias,
}: Props) {
  const [shown, setShown] = useState(initialAddress);
  const [open, setOpen] = useState(false);
  const [query, setQuery] = useState("");
  const [chosen, setChosen] = useState<PlacePrediction>();
  const input = useRef<TextInput>(null);
  const places = usePlaceSearch({
    from: SEARCH_FROM,
    wait: 400,
    token: "own",
    bias: useBias(locationBias),
    searchTrouble: "Address search error:",
    detailsTrouble: "Error getting place details:",
  });

  useEffect(() => {
    if (initialAddress) setShown(initialAddress);
  }, [initialAddress]);

  // A field that takes the focus while its sheet still rises stays without a keyboard on some phones.
  useEffect(() => {
    if (!open) return;
    const timer = setTimeout(() => input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, [open]);

  const reset = (opened: boolean) => {
    places.clear();
    setQuery("");
    setChosen(undefined);
    setOpen(opened);
  };

  const clear = () => {
    reset(false);
    setShown("");
    onAddressSelect?.({ address: "", city: "", state: "", pincode: "" });
  };

  const type = (text: string) => {
    setQuery(text);
    setChosen(undefined);
    places.search(text);
  };

  const select = (prediction: PlacePrediction) => {
    setChosen(prediction);
    places.choose(prediction, (place) => {
      reset(false);
      setShown(prediction.main_text || prediction.description);
      onAddressSelect?.(selectionOf(prediction, place));
    });
  };

  const found = chosen ? [chosen] : places.suggestions;
  return (
    <View style={[styles.outer, style]}>
      {label ? <Label text={label} required={required} /> : null}
      <View style={styles.box}>
        <Press
          label={`${label || "Address"}: ${shown || placeholder}`}
          onPress={() => reset(true)}
          style={[styles.field, !!shown && styles.besideClear]}
        >
          {shown ? null : <Text aria-hidden>🔍</Text>}
          <Text numberOfLines={shown ? 3 : 1} tone={shown ? "ink" : "dim"} style={styles.text}>
            {shown || placeholder}
          </Text>
          {shown ? null : <Text tone="dim">›</Text>}
        </Press>
        {shown ? <IconButton quiet icon="✕" label="Clear address" onPress={clear} /> : null}
      </View>

      <Sheet visible={open} title="Search Address" onClose={() => reset(false)}>
        <View style={styles.search}>
          <Field
            ref={input}
            label="Search Address"
            hideLabel
            value={query}
            onChange={type}
            placeholder="Type area, landmark or street..."
            returnKeyType="search"
            autoCorrect={false}
            busy={places.busy}
          />
          {query.length < SEARCH_FROM ? (
            <Empty icon="💡" title="Type at least 3 characters to search" />
          ) : found.length || places.busy ? (
            <PlaceSuggestions suggestions={found} onChoose={select} />
          ) : (
            <Empty icon="📍" title="No results found" text="Try a different area or landmark" />
          )}
        </View>
      </Sheet>
    </View>
  );
}

/** The given point, else where the phone is; nothing while neither is known. */
function useBias(given?: LatLng): LatLng | undefined {
  const [phone, setPhone] = useState<LatLng>();
  const wanted = !given;
  useEffect(() => {
    if (!wanted) return;
    let gone = false;
    findPosition({ knownWithin: Number.POSITIVE_INFINITY })
      .then((fix) => fix && !gone && setPhone(toLatLng(fix)))
      .catch(() => {});
    return () => {
      gone = true;
    };
  }, [wanted]);
  return given ?? phone;
}

const styles = StyleSheet.create({
  outer: { gap: space.s - 2 },
  box: {
    flexDirection: "row",
    minHeight: touchSize + 4,
    borderWidth: 1.5,
    borderColor: color.line,
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
  field: { flex: 1, flexDirection: "row", alignItems: "center", gap: space.s, paddingHorizontal: space.l },
  besideClear: { paddingRight: 0 },
  text: { flex: 1 },
  // As high as a list of suggestions, so that the sheet does not jump while they come and go.
  search: { minHeight: 440, gap: space.s },
});
