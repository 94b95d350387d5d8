import type { NearbyDoctor } from "../doctor";
import type { GeoPoint } from "../geo";

export interface DoctorsApi {
  "POST /api/places/nearby-doctors": {
    body: GeoPoint & { radius_meters: number };
    answer: { doctors: NearbyDoctor[] };
  };
  /** What a search in plain words looks for. The hospital search uses the keywords alone. */
  "POST /api/places/smart-search-interpret": {
    body: { query: string; context: "doctor" | "hospital" };
    answer: { keywords: string[]; specialty?: string };
  };
}
