import type {
  ConsultantOffer,
  ConsultationBooking,
  RetreatBooking,
  RetreatCenter,
  RetreatSession,
  WellnessConsultant,
} from "./provider";

export type ExpertType =
  "psychologist" | "psychiatrist" | "counselor" | "therapist" | "life_coach" | "relationship";

export type ProgramType = "yoga" | "meditation" | "ayurveda" | "detox" | "silent" | "wellness";

/** Patients never get these: an answer that holds one of them is a type error. */
interface Hidden {
  user_id?: never;
  phone?: never;
  email?: never;
  license_number?: never;
}

/** A consultant as patients see them. */
export type ConsultantProfile = Omit<WellnessConsultant, keyof Hidden | "session_duration"> &
  Pick<ConsultantOffer, "session_duration"> &
  Hidden;

/** A centre's session as patients see it. */
export interface Retreat extends Omit<RetreatSession, "spots_booked" | "is_active"> {
  center: Pick<RetreatCenter, "name" | "city" | "state" | "description" | "cover_photo"> & Hidden;
  /** The first and the last one count. */
  duration_days: number;
  spots_available: number;
  photos?: string[];
  /** Holds in place of `price` until the deadline, a date and time. */
  early_bird_price?: number;
  early_bird_deadline?: string;
}

/** The lower price for each guest, while it holds. */
export const earlyPriceOf = ({ early_bird_price, early_bird_deadline = "" }: Retreat, now = Date.now()) =>
  Date.parse(early_bird_deadline) > now ? early_bird_price : undefined;

type Booked = "id" | "status" | "amount";

/** What a patient has booked, as they see it. */
export interface BookedConsultation
  extends Pick<ConsultationBooking, Booked | "consultation_mode" | "scheduled_date" | "scheduled_time"> {
  consultant: string;
  minutes: number;
}
export interface BookedRetreat
  extends Pick<RetreatBooking, Booked | "guests_count">,
    Pick<Retreat, "start_date" | "end_date"> {
  retreat: string;
  center: string;
  city: string;
}
export type WellnessBooking = BookedConsultation | BookedRetreat;

export const MOOD_FACTORS = [
  "Work",
  "Sleep",
  "Exercise",
  "Family",
  "Friends",
  "Zidezu",
  "Weather",
  "Money",
  "Relationships",
  "Stress",
  "Food",
  "Hobbies",
] as const;
export type MoodFactor = (typeof MOOD_FACTORS)[number];

export const MOOD_ACTIVITIES = [
  "Meditation",
  "Exercise",
  "Reading",
  "Walking",
  "Music",
  "Socializing",
  "Gaming",
  "Cooking",
  "Nature",
  "Work",
] as const;
export type MoodActivity = (typeof MOOD_ACTIVITIES)[number];

export const MOOD_SCALE = [
  { score: 1, label: "Very Bad", emoji: "😢", color: "#ef4444" },
  { score: 2, label: "Bad", emoji: "😔", color: "#f97316" },
  { score: 3, label: "Okay", emoji: "😐", color: "#eab308" },
  { score: 4, label: "Good", emoji: "🙂", color: "#84cc16" },
  { score: 5, label: "Great", emoji: "😊", color: "#22c55e" },
] as const;

interface Mood {
  mood_score: (typeof MOOD_SCALE)[number]["score"];
  mood_label: (typeof MOOD_SCALE)[number]["label"];
  mood_emoji: string;
  factors: MoodFactor[];
  journal_text: string;
}

/** The backend gives it its day. */
export interface NewMoodEntry extends Mood {
  activities: MoodActivity[];
  /** Null when not answered. */
  sleep_hours: number | null;
}

export interface MoodEntry extends Mood {
  id: string;
  /** YYYY-MM-DD */
  entry_date: string;
}

export interface MoodStats {
  total_entries: number;
  /** From 1 to 5. */
  avg_mood?: number;
  mood_trend: "improving" | "declining" | "stable";
}

/** The breathing circle grows for 4 seconds and shrinks for 4: one breath. */
export const BREATH_SECONDS = 8;

export type ExerciseCategory = "Breathing" | "Meditation" | "Body Scan" | "Gratitude";

export interface MindfulnessExercise {
  id: string;
  title: string;
  category: ExerciseCategory;
  duration_minutes: number;
  description: string;
  difficulty: "beginner" | "intermediate";
  icon?: string;
  background_color?: string;
  /** Each with the seconds that it lasts, always whole breaths. */
  instructions?: readonly { text: string; seconds?: number }[];
}

export type ResourceCategory = "Anxiety" | "Depression" | "Stress" | "Self-Care";

export interface WellnessResource {
  id: string;
  is_featured: boolean;
  content_type: "article" | "video" | "infographic" | "podcast";
  title: string;
  summary: string;
  read_time_minutes: number;
  category: ResourceCategory;
  author_name?: string;
  view_count?: number;
  like_count?: number;
}

export interface CrisisHelpline {
  id: string;
  name: string;
  description: string;
  /** Dialled as it is. */
  phone: string;
  category:
    | "General Mental Zidezu"
    | "Suicide Prevention"
    | "Women Safety"
    | "Child Helpline"
    | "Senior Citizens"
    | "Addiction";
  is_toll_free: boolean;
  available_hours: string;
  /** "English, Hindi" where it is missing. */
  languages?: readonly string[];
}
