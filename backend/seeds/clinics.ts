import type { GeoPoint } from "@/domain/geo";
import { places } from "./places";
import { houseIn, pick, slug } from "./table";

export interface Clinic extends GeoPoint {
  place_id: string;
  name: string;
  department: string;
  /** Listed among the hospitals too, not only among the doctors. */
  isHospital: boolean;
  address: string;
  rating?: number;
  user_ratings_total?: number;
  /** None when its hours are not known. */
  is_open?: boolean;
}

/** Invented clinics; each stands in every city. */
const clinicRows: readonly [name: string, department: string][] = [
  ["Kutumbika Family Clinic", "General"],
  ["Hridayika Heart Hospital", "Cardiology"],
  ["Chetanika Brain and Nerve Hospital", "Neurology"],
  ["Asthivan Bone and Joint Hospital", "Orthopedics"],
  ["Balakvan Children's Hospital", "Pediatrics"],
  ["Twachika Skin Clinic", "Dermatology"],
  ["Jananika Women's Hospital", "Gynecology"],
  ["Karnavan Ear, Nose and Throat Hospital", "ENT"],
  ["Nayanvan Eye Hospital", "Ophthalmology"],
];

/** Clinics that are known but not registered: they can be visited, not booked. */
export const clinics: readonly Clinic[] = [...new Set(places.map(({ city }) => city))].flatMap((city) => {
  const here = places.filter((place) => place.city === city);
  return clinicRows.map(([name, department], index): Clinic => {
    const key = `${name} ${city}`;
    const ratings = pick(`${key} ratings`, 9) * 37;
    return {
      place_id: `place-${slug(key)}`,
      name,
      department,
      isHospital: name.endsWith("Hospital"),
      ...houseIn(here[Math.floor((index * here.length) / clinicRows.length)]!, name),
      rating: ratings ? (36 + pick(`${key} rating`, 13)) / 10 : undefined,
      user_ratings_total: ratings || undefined,
      is_open: [true, true, false, undefined][pick(`${key} open`, 4)],
    };
  });
});
