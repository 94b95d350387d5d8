import type {
  ConsultantOffer,
  ConsultantPortalData,
  KycDocument,
  KycSubmission,
  KycUpload,
  NewConsultant,
  NewRetreatCenter,
  NewRetreatSession,
  RetreatCenter,
  RetreatCenterPortalData,
  WellnessConsultant,
} from "../provider";

/** After the sign-in, all of it goes by the portal's own session, which stands beside the patient's. */
export interface ProvidersApi {
  "POST /api/wellness/portal/logout": object;

  /** Without a provider, the number has none of this kind and can sign up. */
  "GET /api/wellness/portal/retreat-center-by-phone/:phone": { answer: { provider?: RetreatCenter } };
  "GET /api/wellness/portal/consultant-by-phone/:phone": { answer: { provider?: WellnessConsultant } };
  /** Refused, as the next one, for a number that has one of this kind already. */
  "POST /api/wellness/self-signup/retreat-center": {
    body: NewRetreatCenter;
    answer: { center_id: string; user_id: string; message: string };
  };
  "POST /api/wellness/self-signup/consultant": {
    body: NewConsultant;
    answer: { consultant_id: string; user_id: string; message: string };
  };

  "GET /api/wellness/portal/consultant/:providerUserId": { plain: true; answer: ConsultantPortalData };
  "PUT /api/wellness/portal/consultant/:providerUserId": { body: ConsultantOffer & { bio: string } };
  "GET /api/wellness/portal/retreat-center/:providerUserId": { plain: true; answer: RetreatCenterPortalData };
  /** Refused until the centre is approved. */
  "POST /api/wellness/portal/retreat-center/:providerUserId/sessions": { body: NewRetreatSession };
  "GET /api/wellness/service-types": { query: { q: string }; plain: true; answer: { services: string[] } };

  "GET /api/wellness/kyc/documents/:providerType/:providerId": {
    plain: true;
    answer: { documents: KycDocument[]; license_number?: string };
  };
  "POST /api/wellness/kyc/upload-document": { body: KycUpload; answer: { document_id: string } };
  "POST /api/wellness/kyc/retreat-center/:providerId": { body: KycSubmission };
  "POST /api/wellness/kyc/consultant/:providerId": { body: KycSubmission };
}
