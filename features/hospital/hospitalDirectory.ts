import type { NearbyHospital } from "@/domain/hospital";
import { ask } from "@/platform/request";
import { type Directory, nearMe, registeredOnly } from "@/widgets/nearby/directory";

/** A hospital as the search shows it. */
export interface FoundHospital extends Omit<NearbyHospital, "id" | "place_id"> {
  id: string;
  /** Free beds are not known here: these are worked out from how many there are. */
  beds: { icu: number; general: number; emergency: number };
}

export const hospitalOf = ({ id, place_id, ...found }: NearbyHospital): FoundHospital => {
  const beds = found.total_beds || 0;
  return {
    ...found,
    id: id || place_id || "",
    is_zivanta_verified: !!found.is_zivanta_verified,
    beds: { icu: Math.floor(beds / 10), general: beds, emergency: 0 },
  };
};

export const hospitalDirectory: Directory<FoundHospital> = {
  title: "Find Hospitals",
  placeholder: "e.g. City Hospital, heart hospital, knee pain...",
  loading: "Loading hospitals...",
  heading: "Nearby Hospitals",
  smartNote: " — AI Filtered",
  context: "hospital",
  async find(around) {
    const body = { ...around, radius_meters: 5000 };
    return (await ask("POST /api/places/nearby-hospitals", { body })).hospitals.map(hospitalOf);
  },
  named: ({ name, address }) => [name, address],
  described: ({ name, address, specialties = [] }) => [name, address, ...specialties],
  narrowings: [nearMe(({ distance_km }) => distance_km), registeredOnly],
  empty: (smart) => ({
    icon: "🏥",
    title: smart ? "No matching facilities found" : "No hospitals found",
    text: smart ? "Try describing your concern differently" : "Try a different search term",
  }),
};
