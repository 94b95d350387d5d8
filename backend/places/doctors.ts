import type { Doctor, NearbyDoctor } from "@/domain/doctor";
import type { GeoPoint } from "@/domain/geo";
import type { SurgeonProfile } from "@/domain/surgery";
import { inLatin } from "@/domain/symptoms/latin";
import { type Clinic, clinics } from "../seeds/clinics";
import { type DoctorEntry, doctors } from "../seeds/doctors";
import { specialties } from "../seeds/specialties";
import { listOf } from "../seeds/table";
import { nearest, reachable, shownKm } from "./localities";

/** The specialty that a department, a doctor's title or another name for it means. */
export const specialtyNamed = (name: string) =>
  specialties.find(({ department, title, otherTitle }) =>
    [department, title, otherTitle].some((known) => known?.toLowerCase() === name.trim().toLowerCase()),
  );

const fillers =
  /^(i|a|an|the|my|me|in|of|on|at|and|or|for|with|near|good|best|need|want|have|has|is|pain|problem|doctor|dr|hospital|clinic|ka|ki|ke|ko|se|me|mein|dard)$/;

/**
 * What a search in plain words looks for: "knee pain" means Orthopedics. Words that name no field
 * of medicine, such as those of a hospital's name, are looked for as they were typed.
 */
export function interpretSearch(query: string): { keywords: string[]; specialty?: string } {
  const named = specialtyNamed(query);
  if (named) return { keywords: [...named.keys], specialty: named.department };
  const typed =
    inLatin(query.toLowerCase())
      // "Sir, I need a skin doctor" speaks of no head.
      .replace(/\bsir\b(?! (men?|mein|ka|ke|dard)\b)/g, "")
      .match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
  const rated = specialties
    .map(({ department, words, keys }) => {
      // Short ones are whole words: "ear" is not the beginning of "early".
      const known = (word: string) =>
        listOf(words).some((begin) => (begin.length > 3 ? word.startsWith(begin) : word === begin));
      const hits = typed.filter(known).length;
      // A child with fever needs a children's doctor first.
      return { department, keys, hits: department === "General" ? hits / 2 : hits };
    })
    .sort((a, b) => b.hits - a.hits);
  const { department, keys, hits } = rated[0]!;
  return hits
    ? { keywords: [...keys], specialty: department }
    : { keywords: typed.filter((word) => !fillers.test(word)) };
}

const byId = new Map(doctors.map((doctor) => [doctor.id, doctor]));
export const doctorById = (id: string) => byId.get(id);

/** Whether a doctor practises what a department ("Cardiology") or a title ("Cardiologist") names. */
function practises({ department, title }: DoctorEntry, name: string) {
  const specialty = specialtyNamed(name);
  if (!specialty) return false;
  return name.trim().toLowerCase() === specialty.department.toLowerCase()
    ? department === specialty.department
    : title === specialty.title;
}

const doctorListing = (doctor: DoctorEntry): NearbyDoctor => ({
  id: doctor.id,
  name: doctor.name,
  address: `${doctor.practice.name}, ${doctor.practice.address}`,
  specialty: doctor.department,
  qualification: doctor.qualification,
  experience_years: doctor.experienceYears,
  rating: doctor.rating,
  user_ratings_total: doctor.totalReviews,
  consultation_fee: doctor.consultationFee,
  in_person_consultation_fee: doctor.consultationFee,
  video_consultation_fee: doctor.videoFee,
  latitude: doctor.latitude,
  longitude: doctor.longitude,
  is_zivanta_verified: true,
  is_available: doctor.isOnline,
});
const clinicListing = ({ department, isHospital: _, ...clinic }: Clinic): NearbyDoctor => ({
  ...clinic,
  specialty: department,
  is_zivanta_verified: false,
});

const listed = [...doctors, ...clinics];

/**
 * Whom the search finds around a position, nearest first: doctors, and clinics that are known but not registered.
 * `asSet` adds what doctors have set themselves.
 */
export const doctorsNear = (
  point: GeoPoint,
  asSet = (doctor: DoctorEntry) => doctor,
  limit = 60,
): NearbyDoctor[] =>
  reachable<DoctorEntry | Clinic>(listed, point, 25)
    .slice(0, limit)
    .map(({ distanceKm, ...found }) => ({
      ...("practice" in found ? doctorListing(asSet(found)) : clinicListing(found)),
      distance_km: shownKm(distanceKm),
    }));

/** A doctor as the bookings show them. `video` names them as the teleconsultation does, with its fee. */
export const asDoctor = (doctor: DoctorEntry & { distanceKm?: number }, { video = false } = {}): Doctor => ({
  id: doctor.id,
  name: doctor.name,
  address: `${doctor.practice.address}, ${doctor.practice.city}`,
  specialty: video ? doctor.title : doctor.department,
  qualification: doctor.qualification,
  experienceYears: doctor.experienceYears,
  rating: doctor.rating,
  user_ratings_total: doctor.totalReviews,
  consultationFee: video ? (doctor.videoFee ?? 0) : doctor.consultationFee,
  inPersonFee: doctor.consultationFee,
  onlineFee: doctor.videoFee ?? 0,
  latitude: doctor.latitude,
  longitude: doctor.longitude,
  distance: doctor.distanceKm === undefined ? undefined : shownKm(doctor.distanceKm),
  is_zivanta_verified: true,
  isOnline: doctor.isOnline,
  takesVisits: doctor.takesVisits,
  hospitalName: doctor.practice.name,
});

interface DoctorSearch {
  /** A department or a title. */
  specialty?: string;
  /** Part of a doctor's or hospital's name. */
  search?: string;
  /** The nearest come first; without it, the most experienced. */
  near?: GeoPoint;
}

/** Doctors anywhere in the country. */
export function findDoctors({
  specialty,
  search = "",
  near,
}: DoctorSearch): (DoctorEntry & { distanceKm?: number })[] {
  const typed = search.trim().toLowerCase();
  const found = doctors.filter(
    (doctor) =>
      (!specialty || practises(doctor, specialty)) &&
      `${doctor.name} ${doctor.practice.name}`.toLowerCase().includes(typed),
  );
  return near
    ? nearest(found, near, Number.POSITIVE_INFINITY)
    : found.sort((a, b) => b.experienceYears - a.experienceYears);
}

/** The nearest ten of each kind, nearest first: among them everybody whom `doctorsNear` shows there. */
export function doctorsAround(near: GeoPoint) {
  const counts: Record<string, number> = {};
  return nearest(doctors, near, Number.POSITIVE_INFINITY).filter(({ title }) => {
    counts[title] = (counts[title] ?? 0) + 1;
    return counts[title] <= 10;
  });
}

/** What can be asked for by video, as a sentence says it: "consulting a Dermatologist". */
export const videoSpecialties = listOf(
  "General Physician, Dermatologist, Gynecologist, Pediatrician, Cardiologist, Neurologist, Gastroenterologist, Psychiatrist, Bone and Joint Specialist",
);

/** A surgeon as the list of surgeons shows them. */
export const asSurgeon = (doctor: DoctorEntry): SurgeonProfile => ({
  ...asDoctor(doctor),
  specialty: doctor.title,
  // Most of them work in another city.
  hospitalName: `${doctor.practice.name}, ${doctor.practice.city}`,
  totalReviews: doctor.totalReviews,
  originalFee: doctor.consultationFee || doctor.videoFee,
  profileImage: doctor.profileImage,
  successRate: doctor.successRate,
  surgeriesPerformed: doctor.surgeriesPerformed,
  skills: doctor.skills,
  about: doctor.about,
});
