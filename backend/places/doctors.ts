import type { Doctor, NearbyDoctor } from "@/domain/doctor";
import type { GeoPoint } from "@/domain/geo";
import type { SurgeonProfile } from "@/domain/surgery";
import { type Clinic, clinics } from "../seeds/clinics";
import { type DoctorEntry, doctors } from "../seeds/doctors";
import { specialties } from "../seeds/specialties";
import { listOf } from "../seeds/table";
import { nearest, shownKm, wordsOf } from "./localities";

/** The specialty that a department, a doctor's title or another name for it means. */
export const specialtyNamed = (name: string) =>
  specialties.find(({ department, title, otherTitle }) =>
    [department, title, otherTitle].some((known) => known?.toLowerCase() === name.trim().toLowerCase()),
  );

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

export const listed = [...doctors, ...clinics];

/** Keeps the first so many doctors of each kind. */
function firstOfEach(count: number) {
  const counts: Record<string, number> = {};
  return (one: DoctorEntry | Clinic) => {
    if (!("title" in one)) return false;
    counts[one.title] = (counts[one.title] ?? 0) + 1;
    return counts[one.title]! <= count;
  };
}

/** Kilometres that people go to a doctor, and how many are shown of those who are near. */
const reach = 25;
const most = 60;

/**
 * Whom the search finds around a position, nearest first: doctors, and clinics that are known but not registered. The
 * nearest of each field are always among them. `asSet` adds what doctors have set themselves.
 */
export function doctorsNear(point: GeoPoint, asSet = (doctor: DoctorEntry) => doctor): NearbyDoctor[] {
  const isFirst = firstOfEach(3);
  return nearest<DoctorEntry | Clinic>(listed, point, Number.POSITIVE_INFINITY)
    .filter((one, at) => isFirst(one) || (at < most && one.distanceKm <= reach))
    .map(({ distanceKm, ...found }) => ({
      ...("practice" in found ? doctorListing(asSet(found)) : clinicListing(found)),
      distance_km: shownKm(distanceKm),
    }));
}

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
  days: doctor.days,
  hospitalName: doctor.practice.name,
});

export interface DoctorSearch {
  /** A department or a title. */
  specialty?: string;
  /** A doctor's or hospital's name, or how its words begin. */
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
  const spaced = (text: string) => ` ${wordsOf(text).join(" ")}`;
  const typed = spaced(search);
  const found = doctors.filter(
    (doctor) =>
      (!specialty || practises(doctor, specialty)) &&
      spaced(`${doctor.name} ${doctor.practice.name}`).includes(typed),
  );
  return near
    ? nearest(found, near, Number.POSITIVE_INFINITY)
    : found.sort((a, b) => b.experienceYears - a.experienceYears);
}

/** The nearest ten of each kind, nearest first: among them everybody whom `doctorsNear` shows there. */
export const doctorsAround = (near: GeoPoint) =>
  nearest(doctors, near, Number.POSITIVE_INFINITY).filter(firstOfEach(10));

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
