import type { EmergencyCreateResult, EmergencyRequest } from "../emergency";
import type { GeoPoint } from "../geo";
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
  /** Sends the message to each of the contacts, once for a case. */
  "POST /api/emergency/auto-alert": {
    body: {
      userId: string;
      caseId: string;
      location?: GeoPoint;
      contacts: EmergencyContact[];
      message: string;
    };
    answer: { alertsSent: number; alertsFailed: number };
  };
}
