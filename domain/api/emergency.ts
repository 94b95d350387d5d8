import type { EmergencyCreateResult, EmergencyRequest } from "../emergency";
import type { EmergencyContact } from "../profile";

export interface EmergencyApi {
  "POST /api/customer/emergency/create": { body: EmergencyRequest; answer: EmergencyCreateResult };
  /** `success` is false where no hospital is near. */
  "GET /api/emergency/nearest-hospital": {
    query: { lat: number; lng: number };
    answer: {
      success: boolean;
      distanceKm?: number;
      hospital?: { name?: string; phone?: string; address?: string };
    };
    plain: true;
  };
  "GET /api/emergency-contacts/:userId": { answer: { contacts: EmergencyContact[] } };
  /**
   * How many of the profile's contacts hear of an emergency. Whom to tell what is the backend's: it sends no text of
   * a request to anybody's phone.
   */
  "POST /api/emergency/auto-alert": {
    body: { userId: string; caseId: string };
    answer: { alertsSent: number; alertsFailed: number };
  };
}
