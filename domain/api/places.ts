import type { AddressLookup, LatLng, LocalityLookup, PlaceDetails, PlacePrediction } from "../geo";

export interface PlacesApi {
  /** A `session_token` groups the requests of one search. */
  "POST /api/places/autocomplete": {
    body: {
      input_text: string;
      session_token: string | null;
      country_code: "IN";
      location_bias?: LatLng | null;
    };
    answer: { predictions: PlacePrediction[]; session_token?: string };
  };
  "POST /api/places/details": {
    body: { place_id: string; session_token: string | null };
    answer: { place: PlaceDetails };
  };
  /** `success` is false where no address is known. */
  "POST /api/places/reverse-geocode": {
    body: { latitude: number; longitude: number };
    answer: AddressLookup;
    plain: true;
  };
  "GET /api/location/reverse-geocode": {
    query: { lat: number; lng: number };
    answer: LocalityLookup;
    plain: true;
  };
}
