/** One past visit of any kind. */
export interface PastInteraction {
  id: string;
  /** YYYY-MM-DD; shown as it comes. */
  date: string;
  /** The kind of visit in words; it also stands in a sentence, "a previous Lab Test". */
  typeLabel: string;
  icon: "videocam" | "medkit" | "flask" | "business" | "home";
  /** Without "Dr.", which the screen adds. */
  doctorName?: string;
  chiefComplaint?: string;
  /** In lower case; "completed" and "cancelled" have colours of their own. */
  status: string;
  /** Only with a `doctorId`. */
  canBookFollowUp: boolean;
  doctorId?: string;
}

/** Visits of the same day stand in this order. */
export const VISIT_KINDS = [
  "teleconsultations",
  "emergencies",
  "labTests",
  "opdVisits",
  "atHomeCare",
] as const;
export type PastInteractions = Partial<Record<(typeof VISIT_KINDS)[number], PastInteraction[]>>;

/** What the patient says before seeing a doctor, and what the assistant answers. */
export interface TriageChatTurn {
  body: {
    /** Made by the app; names the consultation from the first message to the booking. */
    sessionId: string;
    userId?: string;
    message: string;
    messageType: "text" | "voice";
    /** Those found so far; none when something new is told. */
    symptoms: string[];
  };
  answer: {
    response: string;
    /** All that are known now, not only the new ones. */
    symptomsExtracted?: string[];
    /** "medium" where absent. */
    urgencyLevel?: "low" | "medium" | "high";
    /** Enough is known to go on to a doctor. */
    shouldSummarize?: boolean;
    quickReplies?: string[];
    questionNumber?: number;
    /** 5 where absent. */
    totalQuestions?: number;
  };
}

/** Goes back with the booking as it came. */
export interface TriageSummary {
  chiefComplaint?: string;
  /** The best first, named as in the list of specialties. */
  recommendedSpecialties?: string[];
  symptoms?: string[];
  urgencyLevel?: "low" | "medium" | "high";
}

export const CONSULTATION_TIMES = ["9:00 AM", "11:00 AM", "2:00 PM", "4:00 PM", "6:00 PM"] as const;

export interface TeleconsultationBookingRequest {
  userId?: string;
  patientName: string;
  patientAge: number | null;
  /** Empty when not answered. */
  patientGender: "Male" | "Female" | "";
  patientPhone: string;
  patientType: "self";
  doctorId: string;
  selectionMethod: "ai";
  consultationType: "scheduled";
  /** As typed; the form asks for YYYY-MM-DD. */
  scheduledDate: string;
  /** One of `CONSULTATION_TIMES`. */
  scheduledTime: string;
  isUrgentRequest: boolean;
  chiefComplaint?: string;
  /** The `sessionId` of the chat. */
  preExaminationId: string;
  aiSummary: TriageSummary | null;
}
