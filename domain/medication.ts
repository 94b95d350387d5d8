export type MedicationForm = "tablet" | "capsule" | "syrup" | "injection" | "drops" | "cream" | "inhaler";

export type MedicationFrequency = "once_daily" | "twice_daily" | "thrice_daily" | "four_times" | "as_needed";

/** How often a medicine is taken, where its paper did not tell it. */
export const NOT_READ = "See prescription";

/** A medicine that a person takes. Texts may be empty. */
export interface Medication {
  id: string;
  name: string;
  generic_name: string;
  /** Free text: "500mg". */
  dosage: string;
  /** Read from a packet or prescription, it may be any word, as may `frequency`. */
  form: MedicationForm | (string & {});
  frequency: MedicationFrequency | (string & {});
  /** HH:MM, 24 hours; a reminder comes at each, every day. */
  time_slots: string[];
  instructions: string;
  /** The name of whoever takes it, if that is not the user. */
  taker?: string;
  /** What it is taken for. */
  condition: string;
  prescribed_by: string;
  /** How it came into the list. */
  source: "manual" | "prescription_scan" | "medicine_scan";
  /** Pills left; null where nobody counts them. */
  quantity_remaining: number | null;
}

/** Typed by a person, without `generic_name`, or read from a packet, without `prescribed_by`. */
export interface NewMedication
  extends Omit<
    Medication,
    "id" | "taker" | "source" | "quantity_remaining" | "generic_name" | "prescribed_by"
  > {
  user_id: string;
  generic_name?: string;
  prescribed_by?: string;
  /** The one in the list whose times it tells. */
  medication_id?: string;
  /** Its taker was told of their allergy, and wants it in spite of that. */
  is_wanted?: boolean;
}

/** Why a medicine is refused that its taker is allergic to, unless it `is_wanted` all the same. */
export const ALLERGIC = 412;

/** Sent by the screen and by the buttons of a reminder. */
export interface DoseLogRequest {
  user_id: string;
  medication_id: string;
  /** The dose's time slot; empty where the reminder does not know it. */
  scheduled_time: string;
  action: "taken" | "skipped";
  /** The day of the dose where the phone is, YYYY-MM-DD; apps of before left it out where it was today's. */
  date?: string;
}

/** One dose of a day. */
export interface ScheduledDose
  extends Pick<Medication, "name" | "dosage" | "form" | "instructions" | "taker"> {
  medication_id: string;
  /** HH:MM */
  time: string;
  status: "taken" | "skipped" | "pending";
}

/** The doses of a day. */
export interface DoseSchedule {
  /** YYYY-MM-DD, as it was asked for. */
  date: string;
  schedule: Record<"morning" | "afternoon" | "evening", ScheduledDose[]>;
  stats: {
    total_doses: number;
    taken_doses: number;
    /** Per cent. */
    adherence_today: number;
  };
}

export interface AdherenceStats {
  /** Null until a dose was logged. */
  adherence: {
    /** Per cent. */
    percentage: number;
    /** Doses, as `skipped`. */
    taken: number;
    skipped: number;
    streak_days: number;
    period_days: number;
  } | null;
  /** What has to be bought soon. */
  refill_alerts: { medication_id: string; name: string; remaining: number }[];
}

export interface MedicationScanRequest {
  user_id: string;
  /** A photo, without a prefix. */
  image_base64: string;
  /** "medicine" is a packet or strip. */
  scan_type: "medicine" | "prescription";
  patient?: WhoseAnswer;
  /** The day of a prescription whose date could not be read, as the person tells it: YYYY-MM-DD. */
  written?: string;
}

/** Comes back for a child's prescription that names nobody. Nothing is kept until it is sent again with `patient`. */
export interface WhoseQuestion {
  /** The names of the family's children. */
  children: string[];
}

/** One of their names, or one of these two. */
export type WhoseAnswer = "self" | "your child" | (string & {});

/** A medicine as it was read from a photo. */
export type ScannedMedication = Partial<
  Pick<
    Medication,
    "name" | "generic_name" | "dosage" | "form" | "frequency" | "time_slots" | "instructions" | "condition"
  >
>;

export interface MedicationScanResult {
  /** As it was asked for. */
  scan_type: MedicationScanRequest["scan_type"];
  medications: ScannedMedication[];
  /** How many of them are in the person's list already: those of a prescription. */
  saved_count: number;
  /** A first photo had put them into the person's own list. This one shows another name. */
  is_moved?: boolean;
  /** Lines of a prescription that may ask for other medicines, and what else of it could not be read. */
  unread?: string[];
  /** What it says besides, and may be an advice. */
  asides?: string[];
  /** Its date could not be read: its medicines count from today, or from the day `written` that it was sent with. */
  is_undated?: boolean;
  /** Of a prescription, as `diagnosis`; without "Dr." */
  doctor_name?: string;
  diagnosis?: string;
  /** 0 to 1. */
  confidence: number;
  /** What the person is allergic to, and what these do to each other or to what the person takes already. */
  danger?: string;
}
