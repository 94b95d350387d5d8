import type { Doctor } from "../doctor";
import type { LatLng } from "../geo";
import type {
  PastInteractions,
  TeleconsultationBookingRequest,
  TriageChatTurn,
  TriageSummary,
} from "../teleconsultation";

export interface TeleconsultationApi {
  "GET /api/teleconsultation/user/:userId/past-interactions": {
    answer: { pastInteractions: PastInteractions };
  };

  "POST /api/teleconsultation/ai-chat": TriageChatTurn;
  /** Sent as a form. Phones record M4A, browsers WebM or MP4. */
  "POST /api/teleconsultation/voice/transcribe": {
    body: { sessionId: string; userId: string; audio: string | Blob };
    answer: { transcribedText: string };
  };
  /** Answers with an MP3, where something can speak. */
  "POST /api/teleconsultation/voice/generate": {
    body: { text: string; sessionId: string; voice: "nova" };
    answer: { audioBase64: string } | { success: false };
  };
  "POST /api/teleconsultation/ai-summary": {
    body: { sessionId: string; userId?: string };
    answer: { summary: TriageSummary };
  };

  /** Named after those who practise them, "Cardiologist": the screens add an "s" to them. */
  "GET /api/teleconsultation/specialties": { answer: { specialties: string[] } };
  /**
   * Those who see patients by video. `specialty` is one of the list of specialties; `search` is part of a doctor's or
   * hospital's name.
   */
  "GET /api/teleconsultation/doctors/search": {
    query: { specialty?: string; search?: string; limit: number; radius_km: number } & Partial<LatLng>;
    answer: { doctors: Doctor[] };
  };
  /** Those around the patient's home; only the one with this id, wherever they are, where it is given. */
  "GET /api/teleconsultation/doctors/available": {
    query: { doctorId?: string };
    answer: { doctors: Doctor[] };
  };
  "POST /api/teleconsultation/booking/create": {
    body: TeleconsultationBookingRequest;
    answer: { booking: { bookingNumber: string } };
  };
}
