import type { ConsultationBooking, ConsultationMode, RetreatBooking } from "../provider";
import type {
  ConsultantProfile,
  CrisisHelpline,
  ExerciseCategory,
  ExpertType,
  MindfulnessExercise,
  MoodEntry,
  MoodStats,
  NewMoodEntry,
  ProgramType,
  ResourceCategory,
  Retreat,
  WellnessBooking,
  WellnessResource,
} from "../wellness";

/** Lists come in the order shown. Without a category, a type or a mode: everything. */
export interface WellnessApi {
  /** A link may ask for a type that does not exist. */
  "GET /api/wellness/consultants": {
    query: { mode?: ConsultationMode; expert_type?: ExpertType | (string & {}) };
    plain: true;
    answer: { consultants: ConsultantProfile[] };
  };
  /** With the days and times that are still free, and what the patient has booked there already. */
  "GET /api/wellness/consultants/:consultantId": {
    answer: {
      consultant: ConsultantProfile;
      free: { date: string; times: string[] }[];
      own: WellnessBooking[];
    };
  };
  /** The amount is what the person was shown; where it differs by now from the price, nothing is booked. */
  "POST /api/wellness/consultants/:consultantId/book": {
    body: Pick<ConsultationBooking, "consultation_mode" | "scheduled_date" | "scheduled_time" | "amount">;
    answer: { booking_id: string };
  };

  /** The type is looked for in what the centre calls its program. */
  "GET /api/wellness/retreats": {
    query: { program_type?: ProgramType | (string & {}) };
    plain: true;
    answer: { retreats: Retreat[] };
  };
  "GET /api/wellness/retreats/:retreatId": { answer: { retreat: Retreat; own: WellnessBooking[] } };
  /** The amount is for all guests, and counts as above. */
  "POST /api/wellness/retreats/:retreatId/book": {
    body: Pick<RetreatBooking, "guests_count" | "amount">;
    answer: { booking_id: string };
  };
  /** What a patient has booked of both, the newest first. */
  "GET /api/wellness/bookings/:userId": { answer: { bookings: WellnessBooking[] } };

  /** The newest entry first; no `stats` without entries. */
  "GET /api/wellness/mood/:userId": {
    query: { days: number };
    plain: true;
    answer: { entries: MoodEntry[]; stats?: MoodStats };
  };
  "POST /api/wellness/mood": { query: { user_id: string }; plain: true; body: NewMoodEntry };

  "GET /api/wellness/exercises": {
    query: { category?: ExerciseCategory };
    plain: true;
    answer: { exercises: readonly MindfulnessExercise[] };
  };
  "GET /api/wellness/resources": {
    query: { category?: ResourceCategory };
    plain: true;
    answer: { resources: readonly WellnessResource[] };
  };
  "GET /api/wellness/helplines": { plain: true; answer: { helplines: readonly CrisisHelpline[] } };
}
