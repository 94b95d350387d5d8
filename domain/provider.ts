export type KycStatus = "pending" | "under_review" | "approved" | "rejected";

/** The ways to talk to a consultant, and what the fee of each is called. */
export const CONSULTATION_MODES = [
  { id: "video", label: "Video", icon: "📹", fee: "video_session_fee" },
  { id: "chat", label: "Chat", icon: "💬", fee: "chat_session_fee" },
  { id: "in_person", label: "In-Person", icon: "🏥", fee: "in_person_fee" },
] as const;
export type ConsultationMode = (typeof CONSULTATION_MODES)[number]["id"];

/** As typed; what was left blank is empty. */
export interface NewConsultant {
  phone: string;
  full_name: string;
  title: string;
  bio: string;
  city: string;
  state: string;
  email: string;
  license_number: string;
  experience_years: number;
}

/** What a consultant offers. Fees are rupees. */
export interface ConsultantOffer {
  video_session_fee: number;
  chat_session_fee: number;
  in_person_fee: number;
  /** Minutes. */
  session_duration: number;
  service_types: readonly string[];
}

/** The offer is missing until it was first saved. */
export interface WellnessConsultant extends NewConsultant, Partial<ConsultantOffer> {
  /** Names the consultant to patients and with the papers; the portal's own paths take `user_id`. */
  id: string;
  user_id: string;
  kyc_status: KycStatus;
  offers_video: boolean;
  offers_chat: boolean;
  offers_in_person: boolean;
  /** None until somebody has given one. */
  rating?: number;
  review_count?: number;
  profile_photo?: string;
}

/** The ways that a consultant offers, each with its price in rupees. */
export const modesOf = (
  consultant: Partial<ConsultantOffer> & Pick<WellnessConsultant, `offers_${ConsultationMode}`>,
) =>
  CONSULTATION_MODES.filter(({ id }) => consultant[`offers_${id}`]).map(({ fee, ...mode }) => ({
    ...mode,
    price: consultant[fee] ?? 0,
  }));

/** As typed; what was left blank is empty. */
export interface NewRetreatCenter {
  phone: string;
  name: string;
  description: string;
  address: string;
  city: string;
  state: string;
  /** Always empty: the form does not ask for it. */
  pincode: string;
  email: string;
  website: string;
}

export interface RetreatCenter extends NewRetreatCenter {
  /** Used as a consultant's ids are. */
  id: string;
  user_id: string;
  kyc_status: KycStatus;
  /** None until papers were handed in. */
  license_number?: string;
  cover_photo?: string;
}

interface RetreatProgram {
  title: string;
  description: string;
  /** In free words: "Ayurveda". */
  program_type: string;
  /** YYYY-MM-DD; what was typed otherwise is refused. */
  start_date: string;
  end_date: string;
  capacity: number;
}

export interface NewRetreatSession extends RetreatProgram {
  /** Null, which is refused, where no number was typed. */
  price: number | null;
}

export interface RetreatSession extends RetreatProgram {
  id: string;
  /** Rupees for each guest. */
  price: number;
  spots_booked: number;
  /** Until it is over. */
  is_active: boolean;
}

/** What a patient booked, as the provider sees it. */
export interface ProviderBooking {
  id: string;
  customer_name?: string;
  customer_phone: string;
  /** Others may come, here and in `payment_status`; they are shown as they are. */
  status: "confirmed" | "pending" | (string & {});
  payment_status: "paid" | "pending" | (string & {});
  /** Rupees. */
  amount: number;
}

export interface ConsultationBooking extends ProviderBooking {
  consultation_mode: ConsultationMode;
  /** YYYY-MM-DD */
  scheduled_date: string;
  /** HH:MM, 24 hours. */
  scheduled_time: string;
}

export interface RetreatBooking extends ProviderBooking {
  guests_count: number;
  /** Which of the centre's sessions it is. */
  retreat: string;
  /** YYYY-MM-DD */
  start_date: string;
}

export interface ConsultantPortalData {
  consultant: WellnessConsultant;
  stats: { total_sessions: number; upcoming_sessions: number };
  bookings: ConsultationBooking[];
}

export interface RetreatCenterPortalData {
  center: RetreatCenter;
  /** The revenue is rupees. */
  stats: { active_sessions: number; confirmed_bookings: number; total_revenue: number };
  sessions: RetreatSession[];
  bookings: RetreatBooking[];
}

/** In the papers' bodies and paths; elsewhere paths say "retreat-center". */
export type KycProviderType = "retreat_center" | "consultant";

/** A centre has a "gst" paper where a consultant has a "degree". */
export type KycDocumentType = "license" | "gst" | "degree" | "id_proof";

export interface KycDocument {
  type: KycDocumentType;
  /** A rejected paper is not listed: it is asked for again. */
  status: "pending" | "verified";
}

export interface KycUpload {
  provider_id: string;
  provider_type: KycProviderType;
  document_type: KycDocumentType;
  document_name: string;
  /** Base64 without a prefix. */
  file_data: string;
  /** As the phone names it; the content decides. */
  file_type: string;
}

export interface KycSubmission {
  license_number: string;
  /** The paper itself was sent before. */
  license_document: "document_already_uploaded";
}
