import { useEffect, useRef, useState } from "react";
import type { AddressSelection, GeoPoint, LatLng, PlaceDetails, PlacePrediction } from "@/domain/geo";
import { newId } from "@/platform/id";
import { ask, call, isReplaced } from "@/platform/request";

export interface PlaceSearchSettings {
  /** How many characters it takes to search. */
  from?: number;
  /** Milliseconds between the last keystroke and the search. */
  wait?: number;
  /** The token that groups the requests of one search: made here, issued by the backend, or none. */
  token?: "own" | "issued";
  /** Places near this point come first. */
  bias?: LatLng | null;
  /** What the console says when places, or the details of one, cannot be had. */
  searchTrouble?: string;
  detailsTrouble?: string;
}

/**
 * Suggests places while a person types and looks up the one they choose.
 * Each `search`, `choose` or `clear` takes the place of what ran before: a late answer changes nothing.
 */
export function usePlaceSearch({
  from = 3,
  wait = 300,
  token,
  bias,
  searchTrouble = "Error fetching place predictions:",
  detailsTrouble = "Error fetching place details:",
}: PlaceSearchSettings = {}) {
  const [suggestions, setSuggestions] = useState<PlacePrediction[]>([]);
  const [busy, setBusy] = useState(false);
  const [session] = useState(() => ({ token: token === "own" ? newToken() : null }));
  const current = useRef<AbortController>(undefined);

  useEffect(() => () => current.current?.abort(), []);

  const start = (working: boolean) => {
    current.current?.abort();
    current.current = new AbortController();
    setBusy(working);
    return current.current.signal;
  };

  const clear = () => {
    start(false);
    setSuggestions([]);
  };

  const search = (text: string) => {
    if (text.length < from) return clear();
    const signal = start(true);
    setTimeout(async () => {
      if (signal.aborted) return;
      const found = await orNothing(suggest(text, session.token, bias, signal), searchTrouble);
      if (signal.aborted) return;
      if (token === "issued" && found?.session_token) session.token = found.session_token;
      setSuggestions(found?.predictions ?? []);
      setBusy(false);
    }, wait);
  };

  /** Hands over the place, or nothing when it could not be looked up; stays silent once replaced. */
  const choose = async (prediction: PlacePrediction, done: (place: PlaceDetails | undefined) => void) => {
    const signal = start(true);
    setSuggestions([]);
    const place = await orNothing(detailsOf(prediction, session.token, signal), detailsTrouble);
    if (signal.aborted) return;
    if (token === "issued") session.token = null;
    if (token === "own" && place) session.token = newToken();
    setBusy(false);
    done(place);
  };

  return { suggestions, busy, search, choose, clear };
}

/** The position of a chosen place, or `null` when its details lack one. */
export const pointOf = (place: PlaceDetails | undefined): GeoPoint | null =>
  place?.latitude && place.longitude ? { latitude: place.latitude, longitude: place.longitude } : null;

const PARTS = [
  "sublocality",
  "sublocality_level_1",
  "sublocality_level_2",
  "route",
  "premise",
  "neighborhood",
];

/** Splits a chosen place into address, city, state and pincode; without its details, the suggestion must do. */
export function selectionOf(prediction: PlacePrediction, place: PlaceDetails | undefined): AddressSelection {
  const name = prediction.main_text || prediction.description;
  if (!place) {
    const [city = "", state = ""] = prediction.secondary_text.split(",").map((piece) => piece.trim());
    return { address: name, city, state, pincode: "" };
  }
  const found = { city: "", state: "", pincode: "" };
  const parts = new Set<string>();
  for (const { types, longText, longName } of place.address_components) {
    const text = longText ?? longName ?? "";
    const is = (...kinds: string[]) => kinds.some((kind) => types.includes(kind));
    if (is("postal_code")) found.pincode = text;
    else if (is("locality", "administrative_area_level_3")) found.city ||= text;
    else if (is("administrative_area_level_1")) found.state = text;
    else if (is(...PARTS) && text) parts.add(text);
  }
  // The last three pieces of a whole address are city, state and country.
  const street = (place.formatted_address ?? "").split(",").slice(0, -3).join(",").trim();
  return { address: [...parts].join(", ") || street || name, ...found };
}

/** The address of a position on one line; nothing when the backend knows none there. */
export async function addressAt({ latitude, longitude }: GeoPoint): Promise<string | undefined> {
  const found = await call("POST /api/places/reverse-geocode", { body: { latitude, longitude } });
  return found?.address || undefined;
}

/** The neighbourhood, city and pincode of a position. */
export const localityAt = ({ latitude, longitude }: GeoPoint) =>
  call("GET /api/location/reverse-geocode", { query: { lat: latitude, lng: longitude } });

const suggest = (
  text: string,
  session_token: string | null,
  bias: LatLng | null | undefined,
  signal: AbortSignal,
) => {
  const body = { input_text: text, session_token, country_code: "IN", location_bias: bias } as const;
  return ask("POST /api/places/autocomplete", { body, signal });
};

const detailsOf = async (
  { place_id }: PlacePrediction,
  session_token: string | null,
  signal: AbortSignal,
): Promise<PlaceDetails> => {
  const body = { place_id, session_token };
  return (await ask("POST /api/places/details", { body, signal })).place;
};

/** Nobody is alerted when a place cannot be had: they type on. */
const orNothing = async <T>(answer: Promise<T>, trouble: string): Promise<T | undefined> => {
  try {
    return await answer;
  } catch (error) {
    if (!isReplaced(error)) console.log(trouble, error);
    return undefined;
  }
};

const newToken = () => `patient-addr-${newId()}`;
