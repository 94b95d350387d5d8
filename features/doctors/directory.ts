import type { Doctor, NearbyDoctor } from "@/domain/doctor";
import { ask } from "@/platform/request";
import { type Directory, nearMe, registeredOnly } from "@/widgets/nearby/directory";

export const doctorOf = (found: NearbyDoctor): Doctor => {
  const isRegistered = !!found.is_zivanta_verified;
  const fee = found.consultation_fee || 0;
  return {
    id: found.id || found.place_id || "",
    place_id: found.place_id,
    name: found.name,
    address: found.address,
    specialty: found.specialty || "General",
    qualification: found.qualification || "",
    experienceYears: found.experience_years || 0,
    rating: found.rating || undefined,
    user_ratings_total: found.user_ratings_total || undefined,
    consultationFee: fee,
    inPersonFee: found.in_person_consultation_fee || fee,
    onlineFee: found.video_consultation_fee || 0,
    latitude: found.latitude,
    longitude: found.longitude,
    distance: found.distance_km || undefined,
    is_zivanta_verified: isRegistered,
    isOnline: isRegistered && found.is_available !== false,
    is_open: found.is_open,
  };
};

export const doctorDirectory: Directory<Doctor> = {
  title: "Find Doctors",
  placeholder: "e.g. ENT doctor, knee pain, Dr. Mehta...",
  loading: "Loading doctors...",
  heading: "Nearby Doctors",
  context: "doctor",
  async find(around) {
    const body = { ...around, radius_meters: 5000 };
    return (await ask("POST /api/places/nearby-doctors", { body })).doctors.map(doctorOf);
  },
  named: ({ name, specialty }) => [name, specialty],
  described: ({ name, specialty, qualification, address }) => [name, specialty, qualification, address],
  fields: [
    "General",
    "Cardiology",
    "Neurology",
    "Orthopedics",
    "Pediatrics",
    "Dermatology",
    "Gynecology",
    "ENT",
    "Ophthalmology",
  ],
  narrowings: [
    { id: "online", label: "Show Online Only", counted: "online", keeps: ({ isOnline }) => isOnline },
    nearMe(({ distance }) => distance),
    registeredOnly,
  ],
  empty: () => ({ icon: "👨‍⚕️", title: "No doctors found", text: "Try different filters or search term" }),
};
