import { distanceKm, type GeoPoint } from "@/domain/geo";
import { regions, rosters } from "./doctorNames";
import { hospitals } from "./hospitals";
import { places } from "./places";
import { COMMON, type Specialty, specialties } from "./specialties";
import { listOf, pick, slug } from "./table";

/** Where a doctor sees patients: a partner hospital, or a clinic where none is near. */
interface Practice extends GeoPoint {
  hospitalId?: string;
  name: string;
  address: string;
  city: string;
  state: string;
  pincode: string;
}

/** A doctor as this backend knows them, for all screens. Money is in whole rupees. */
export interface DoctorEntry extends GeoPoint {
  id: string;
  /** With "Dr.". */
  name: string;
  /** "Cardiology" */
  department: string;
  /** "Cardiologist" */
  title: string;
  qualification: string;
  experienceYears: number;
  languages: string[];
  rating: number;
  totalReviews: number;
  /** For a visit. */
  consultationFee: number;
  /** For a video visit; none when the doctor gives no such visits. */
  videoFee?: number;
  isOnline: boolean;
  days: string[];
  /** Of surgeons only. */
  surgeriesPerformed?: number;
  successRate?: number;
  skills: string[];
  about: string;
  /** An address. */
  profileImage?: string;
  /** False where the doctor sees patients by video alone. */
  takesVisits?: boolean;
  practice: Practice;
}

/** Kilometres that people go to the centre of their part of the city, where the doctors are. */
const reachKm = 10;
const centreKm = 5;

interface Area {
  centre: Practice;
  practices: Practice[];
}

/** Parts of the country whose people share their doctors. Every known locality lies in one. */
const areas: Area[] = [];
const areaOf = (point: GeoPoint) => areas.find(({ centre }) => distanceKm(centre, point) <= reachKm);
for (const hospital of hospitals) {
  const practice = { ...hospital, hospitalId: hospital.id };
  const area = areaOf(hospital);
  if (area) area.practices.push(practice);
  else areas.push({ centre: practice, practices: [practice] });
}
for (const place of places) {
  if (areaOf(place)) continue;
  const clinic = {
    ...place,
    name: "Swasthivan Clinic",
    address: `12 Main Road, ${place.name}`,
  };
  areas.push({ centre: clinic, practices: [clinic] });
}

const weeks = ["Mon, Tue, Wed, Thu, Fri, Sat", "Mon, Wed, Fri", "Tue, Thu, Sat", "Mon, Tue, Thu, Fri"];

function doctorOf(person: string, spoken: string, specialty: Specialty, practice: Practice): DoctorEntry {
  const { department, title, qualification, fee, videoFee, surgeon, skills } = specialty;
  const name = `Dr. ${person}`;
  const chance = (what: string, limit: number) => pick(`${person} ${practice.pincode} ${what}`, limit);
  const experienceYears = 5 + chance("years", 26);
  const languages = listOf(spoken);
  const days = listOf(weeks[chance("days", weeks.length)]!);
  return {
    id: slug(`${name} ${practice.pincode}`),
    name,
    department,
    title,
    qualification,
    experienceYears,
    languages,
    rating: (39 + chance("rating", 11)) / 10,
    totalReviews: 12 + experienceYears * (3 + chance("reviews", 14)),
    consultationFee: fee + 100 * Math.floor(experienceYears / 8),
    videoFee: chance("video", 5) ? videoFee : undefined,
    isOnline: chance("online", 5) > 0,
    days,
    surgeriesPerformed: surgeon ? experienceYears * 10 * (6 + chance("surgeries", 9)) : undefined,
    successRate: surgeon ? 93 + chance("success", 6) : undefined,
    skills: listOf(skills),
    about: `${name} has worked as a doctor for ${experienceYears} years and sees patients at ${practice.name} on ${days.join(", ")}. Languages: ${languages.join(", ")}.`,
    practice,
    latitude: practice.latitude,
    longitude: practice.longitude,
  };
}

/** The nine common kinds of doctor. In the centre of a large city they are those of its own list. */
const commonIn = ({ centre, practices }: Area): DoctorEntry[] => {
  const { city, state } = centre;
  const nthInCity = areas
    .filter((area) => area.centre.city === city)
    .findIndex((area) => area.centre === centre);
  const roster = nthInCity ? undefined : rosters[city];
  const { languages, first, last } = regions.find(({ states }) => listOf(states).includes(state))!;
  const nameFrom = (names: string, index: number) => {
    const all = listOf(names);
    return all[(pick(city, all.length) + index) % all.length];
  };
  const central = practices.filter((practice) => distanceKm(practice, centre) <= centreKm);
  return specialties.slice(0, COMMON).map((specialty, index) => {
    const person = roster
      ? listOf(roster.doctors)[index]!
      : `${nameFrom(first, index)} ${nameFrom(last, index + nthInCity)}`;
    const practice = central[index % central.length]!;
    return doctorOf(person, roster?.languages ?? languages, specialty, practice);
  });
};

/** Those whom fewer people need are spread over the hospitals of a large city. */
const rareIn = ([city, { languages, doctors }]: [string, (typeof rosters)[string]]) => {
  const staffed = areas
    .flatMap(({ practices }) => practices)
    .filter((practice) => practice.city === city && practice.hospitalId)
    .reverse();
  return listOf(doctors)
    .slice(COMMON)
    .map((person, index) =>
      doctorOf(person, languages, specialties[COMMON + index]!, staffed[index % staffed.length]!),
    );
};

/** Every registered doctor. */
export const doctors: readonly DoctorEntry[] = [
  ...areas.flatMap(commonIn),
  ...Object.entries(rosters).flatMap(rareIn),
];
