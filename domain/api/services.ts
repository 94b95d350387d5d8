import type { ServiceAvailability, ServiceInterestRequest } from "../services";

export interface ServicesApi {
  "GET /api/service-availability/:pincode": { answer: ServiceAvailability; plain: true };
  /** A `message` takes the place of the screen's own thanks. */
  "POST /api/service-interest": { body: ServiceInterestRequest; answer: { message?: string } };
}
