import type { ServiceAvailability, ServiceInterestRequest } from "../services";

export interface ServicesApi {
  "GET /api/service-availability/:pincode": { answer: ServiceAvailability; plain: true };
  "POST /api/service-interest": { body: ServiceInterestRequest; answer: { message: string } };
}
