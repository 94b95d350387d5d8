export interface ChatMessage {
  role: "user" | "assistant";
  content: string;
}

/** A button below an answer. */
export interface SuggestedAction {
  /** An emoji. */
  icon: string;
  label: string;
  /** A path of the app. */
  route: string;
}

/** A `Doctor` in the spelling of the chat. The tap that asks for free slots sends nothing but the name. */
export interface SuggestedDoctor {
  /** Without "Dr.", which the cards add, here and in `doctor_name`. */
  name: string;
  specialization: string | string[];
  is_verified: boolean;
  institution: string;
  experience_years: number;
  rating: number;
  consultation_fee: number;
}

/**
 * A card below an answer. Fees are rupees. Days, dates and times are words to show, and a tap sends them back in a
 * sentence: "Book appointment with Dr. {doctor_name} on {date} at {slot}".
 */
export type ActionData =
  | { type: "doctor_list"; specialty: string; data: { total: number; doctors: SuggestedDoctor[] } }
  | {
      type: "doctor_availability";
      data: {
        doctor_name: string;
        consultation_fee: number;
        /** Minutes. */
        consultation_duration: number;
        available_dates: { day: string; date: string; slots: string[] }[];
      };
    }
  | {
      type: "appointment_booked";
      data: {
        success: boolean;
        doctor_name: string;
        institution: string;
        date: string;
        time: string;
        consultation_fee?: number;
      };
    }
  | {
      type: "lab_list";
      test_name: string;
      /** `city` is shown where there is no `address`. */
      data: { labs: { name: string; address?: string; city: string }[] };
    }
  | { type: "lab_booked"; data: { success: boolean; test_name: string; date: string; time: string } }
  | { type: "health_record_updated"; data: { success: boolean; summary: string } }
  | {
      type: "risk_score_updated";
      data: {
        success: boolean;
        /** 0 to 100. */
        risk_score: number;
        risk_level: string;
        /** Such as "#2E7D32", which stands where it is absent. */
        risk_color?: string;
        active_symptoms: string[];
      };
    };

export interface AssistantReply {
  response: string;
  suggested_actions: SuggestedAction[];
  /** Marks the bubble of an emergency, and decides how soon the reminder comes. */
  urgency: "normal" | "attention" | "urgent" | "emergency";
  action_data: ActionData[];
  /** Answers to tap, sent as they stand. */
  quick_replies: string[];
  /** The phone reminds the person later to tell how it went. */
  follow_up_reminder: boolean;
}

/** What came with an answer stays with it. */
export interface AssistantMessage
  extends ChatMessage,
    Partial<Omit<AssistantReply, "response" | "follow_up_reminder">> {
  /** A person's own message has the key that it was sent with: after a lost answer, that tells it. */
  id: string;
  /** ISO 8601. */
  timestamp: string;
}

/** A closed conversation. */
export interface AssistantSession {
  id: string;
  category: string;
  category_emoji: string;
  /** ISO 8601. */
  created_at: string;
  summary?: string;
  /** Shown where there is no `summary`. */
  preview: string;
  message_count: number;
}

export interface SymptomDiagnosis {
  /** What to talk about with a doctor. */
  condition: string;
  /** As people call one: "Urologist". */
  specialist: string;
  urgency: "high" | "medium" | "low";
  recommendations: string[];
}

export interface SymptomChatTurn {
  /** Made by the app at each opening. */
  session_id: string;
  user_id: string | null;
  message: string;
  /** The symptom or the surgery that the person came from. */
  symptom_context: string | null;
  category: string | null;
  /** All that was said before `message`, the greeting first. */
  conversation_history: ChatMessage[];
}

export interface CompanionMessage extends ChatMessage {
  /** ISO 8601. */
  timestamp?: string;
}

export interface CompanionChatRequest {
  userId: string;
  message: string;
  /** Null begins a conversation. */
  sessionId: string | null;
}

export interface AIDoctorChatTurn {
  user_id: string;
  message: string;
  /** Null begins a conversation. */
  session_id: string | null;
  /** The screening that the questions are about. */
  context?: { screening_id: string };
}
