import { z } from "zod";
import type { PlaceDetails, PlacePrediction } from "@/domain/geo";
import type { EndpointFamily } from "../endpoint";
import { latitude, longitude, notFound } from "../http/requests";
import { type Place, placeAt, placeById, searchPlaces } from "../places/localities";

const session_token = z.string().max(100).nullish();

const search = z.object({
  input_text: z.string().max(200),
  session_token,
  country_code: z.literal("IN").optional(),
  location_bias: z.object({ lat: latitude, lng: longitude }).nullish(),
});

const oneLine = ({ name, city, state, pincode }: Place) => `${name}, ${city}, ${state} ${pincode}, India`;

const predictionOf = (place: Place): PlacePrediction => {
  const secondary_text = `${place.city}, ${place.state}, India`;
  return {
    place_id: place.id,
    description: `${place.name}, ${secondary_text}`,
    main_text: place.name,
    secondary_text,
  };
};

const detailsOf = (place: Place): PlaceDetails => ({
  address_components: [
    { types: ["sublocality", "sublocality_level_1"], longText: place.name },
    { types: ["locality"], longText: place.city },
    { types: ["administrative_area_level_1"], longText: place.state },
    { types: ["country"], longText: "India" },
    { types: ["postal_code"], longText: place.pincode },
  ],
  formatted_address: oneLine(place),
  latitude: place.latitude,
  longitude: place.longitude,
});

/** Search for places, and what lies at a position. */
export const places: EndpointFamily = (answer) => {
  answer("POST /api/places/autocomplete", { urgent: true, body: search }, async ({ body }) => {
    const bias = body.location_bias;
    const near = bias ? { latitude: bias.lat, longitude: bias.lng } : undefined;
    return { predictions: searchPlaces(body.input_text, near).map(predictionOf) };
  });

  answer(
    "POST /api/places/details",
    { urgent: true, body: z.object({ place_id: z.string().max(200), session_token }) },
    async ({ body }) => {
      const place = placeById(body.place_id);
      if (!place) throw notFound("This place");
      return { place: detailsOf(place) };
    },
  );

  answer(
    "POST /api/places/reverse-geocode",
    { plain: true, urgent: true, body: z.object({ latitude, longitude }) },
    async ({ body }) => {
      const place = placeAt(body);
      return place ? { success: true, address: oneLine(place) } : { success: false };
    },
  );

  answer(
    "GET /api/location/reverse-geocode",
    { plain: true, query: z.object({ lat: latitude, lng: longitude }) },
    async ({ query }) => {
      const place = placeAt({ latitude: query.lat, longitude: query.lng });
      if (!place) return { error: "No known place is near this position." };
      const { name, city, state, pincode } = place;
      const display_name = [name, city, state, pincode, "India"].join(", ");
      return { pincode, area: name, locality: name, city, display_name };
    },
  );
};
