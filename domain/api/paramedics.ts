import type { ParamedicSubscription, ParamedicSubscriptionRequest, PartnerHospital } from "../paramedic";

export interface ParamedicsApi {
  /** Those in reach of the patient's home; of the given position, where no home is known. */
  "GET /api/paramedic-subscription/hospitals": {
    query: { lat?: number; lng?: number };
    answer: { hospitals: PartnerHospital[] };
    plain: true;
  };
  /** `message` says why there are none. */
  "GET /api/paramedic-subscription/hospitals/nearby": {
    query: { lat: number; lng: number; radius_km: number };
    answer: { hospitals: PartnerHospital[]; message?: string };
    plain: true;
  };
  "POST /api/paramedic-subscription/create": { body: ParamedicSubscriptionRequest };
  "GET /api/paramedic-subscription/patient/:userId": {
    answer: { subscriptions: ParamedicSubscription[] };
    plain: true;
  };
}
