import type { GeoPoint } from "@/domain/geo";
import type { HospitalOption, HospitalService, HospitalSpecialist, NearbyHospital } from "@/domain/hospital";
import { clinics } from "../seeds/clinics";
import { doctors } from "../seeds/doctors";
import { type ServiceRow, serviceRows } from "../seeds/hospitalServices";
import { type Hospital, hospitals } from "../seeds/hospitals";
import { pick, slug, tens } from "../seeds/table";
import { reachable, shownKm } from "./localities";

export { departments } from "../seeds/hospitalServices";

export const hospitalById = (id: string) => hospitals.find((hospital) => hospital.id === id);

const staffOf = (hospitalId: string) => doctors.filter(({ practice }) => practice.hospitalId === hospitalId);

/** What a partner hospital offers, by category; its specialties are those of its doctors. */
export function servicesOf({ id, name: hospital }: Hospital): Record<string, HospitalService[]> {
  const level = (90 + pick(`${hospital} prices`, 36)) / 100;
  const serviceOf = ([name, price, more = {}]: ServiceRow): HospitalService => ({
    id: `${id}-${slug(name)}`,
    name,
    description: more.description,
    is_available_24x7: !!more.always,
    price: price ? tens(price * level) : undefined,
    discounted_price: more.offer && tens(more.offer * level),
  });
  const services = Object.entries(serviceRows).map(([category, rows]) => [category, rows.map(serviceOf)]);
  const visits = staffOf(id).map(({ id: doctorId, title, consultationFee }) => ({
    id: `${id}-${doctorId}`,
    name: `${title} Visit`,
    is_available_24x7: false,
    price: consultationFee,
  }));
  return { ...Object.fromEntries(services), specialties: visits };
}

/** The doctors of a partner hospital by department. */
export function specialistsOf(hospitalId: string): Record<string, HospitalSpecialist[]> {
  const byDepartment: Record<string, HospitalSpecialist[]> = {};
  for (const doctor of staffOf(hospitalId)) {
    byDepartment[doctor.department] ??= [];
    byDepartment[doctor.department]!.push({
      id: doctor.id,
      name: doctor.name,
      qualification: doctor.qualification,
      experience_years: doctor.experienceYears,
      available_days: doctor.days,
      consultation_fee: doctor.consultationFee,
    });
  }
  return byDepartment;
}

/** The partner hospitals and the others that are known, in the words of the search. */
const listings = [
  ...hospitals.map(({ id, name, phone, address, city, latitude, longitude }) => {
    const staff = staffOf(id);
    return {
      id,
      name,
      phone,
      address: `${address}, ${city}`,
      latitude,
      longitude,
      is_zivanta_verified: true,
      is_open: true,
      rating: (40 + pick(`${name} rating`, 10)) / 10,
      user_ratings_total: 180 + pick(`${name} ratings`, 2400),
      total_beds: 60 + 10 * pick(`${name} beds`, 35),
      services_count: Object.values(serviceRows).flat().length + staff.length,
      specialists_count: staff.length,
      specialties: [...new Set(staff.map(({ department }) => department))],
    };
  }),
  ...clinics
    .filter(({ isHospital }) => isHospital)
    .map(({ department: _, isHospital: __, ...clinic }) => ({ ...clinic, is_zivanta_verified: false })),
];

/** Which hospitals the search finds around a position, nearest first. For emergencies there is `hospitalsNear`. */
export const findHospitals = (point: GeoPoint): NearbyHospital[] =>
  reachable(listings, point, 25).map(({ distanceKm, ...listing }) => ({
    ...listing,
    distance_km: shownKm(distanceKm),
  }));

/** The partner hospitals that take appointments; those near a home, or else all, with the nearest first. */
export const hospitalOptions = (home?: GeoPoint): HospitalOption[] => {
  const found: readonly (Hospital & { distanceKm?: number })[] = home
    ? reachable(hospitals, home, 50)
    : hospitals;
  return found.map(({ id, name, distanceKm }) => ({
    _id: id,
    name,
    facilities: [
      "Emergency",
      "ICU",
      ...Object.keys(specialistsOf(id)).filter((name) => name !== "General"),
      "OPD",
    ],
    distance: distanceKm && shownKm(distanceKm),
  }));
};
