import { dateOf } from "./date";

/** A doctor as the search, the bookings and the teleconsultation show them. All fees are whole rupees. */
export interface Doctor {
  id: string;
  /** Of a public place only. */
  place_id?: string;
  name: string;
  address?: string;
  /** The field of medicine, as on the chips of the search: "Cardiology", "General". */
  specialty: string;
  qualification: string;
  experienceYears: number;
  rating?: number;
  user_ratings_total?: number;
  /** 0 where none is known; the other two fees likewise. */
  consultationFee: number;
  inPersonFee: number;
  onlineFee: number;
  latitude?: number;
  longitude?: number;
  /** Kilometres. */
  distance?: number;
  /** Registered with the service: can be booked. Others can only be visited. */
  is_zivanta_verified: boolean;
  isOnline: boolean;
  /** False for who sees patients only by video, or nobody for now. */
  takesVisits?: boolean;
  /** The weekdays on which patients are seen: "Mon". */
  days?: string[];
  is_open?: boolean;
  hospitalName?: string;
}

/** Whether a doctor is there on a stored day. Of whom no days are known, any may be asked for. */
export const isThereOn = (day: string, { days }: Pick<Doctor, "days"> = {}) =>
  !days || days.includes(dateOf(day).toLocaleDateString("en", { weekday: "short" }));

/** What a visit costs, in rupees: the usual fee where the doctor's own is not known. */
export const feeOf = (doctor?: { consultationFee?: number }) => doctor?.consultationFee || 500;

/** A `Doctor` in the spelling of the search around a position. */
export interface NearbyDoctor {
  /** The same in every list of doctors; a public place has a `place_id` instead. */
  id?: string;
  place_id?: string;
  name: string;
  address?: string;
  specialty?: string;
  qualification?: string;
  experience_years?: number;
  rating?: number;
  user_ratings_total?: number;
  consultation_fee?: number;
  /** Where it is missing, `consultation_fee` holds. */
  in_person_consultation_fee?: number;
  video_consultation_fee?: number;
  latitude?: number;
  longitude?: number;
  distance_km?: number;
  is_zivanta_verified: boolean;
  /** A registered doctor without it is available. */
  is_available?: boolean;
  /** Of a public place whose hours are known. */
  is_open?: boolean;
}

/** How a doctor takes consultations, set by the doctor. */
export interface ConsultationRates {
  /** Whole rupees, as the other fee. */
  inPersonConsultationFee: number;
  videoConsultationFee: number;
  /** Minutes. */
  consultationDuration: number;
  acceptsInPersonConsultation: boolean;
  acceptsVideoConsultation: boolean;
}

export interface PhotoOwner {
  user_id: string;
  user_type: "doctor";
}

export interface ProfilePhotoUpload extends PhotoOwner {
  /** A data URL of a JPEG or PNG. */
  photo_data: string;
}
