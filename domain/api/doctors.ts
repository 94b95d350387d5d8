import type { ConsultationRates, NearbyDoctor, PhotoOwner, ProfilePhotoUpload } from "../doctor";
import type { GeoPoint } from "../geo";

export interface DoctorsApi {
  "POST /api/places/nearby-doctors": {
    body: GeoPoint & { radius_meters: number };
    answer: { doctors: NearbyDoctor[] };
  };
  /** What a search in plain words looks for. The hospital search uses the keywords alone. */
  "POST /api/places/smart-search-interpret": {
    body: { query: string; context: "doctor" | "hospital" };
    answer: { keywords: string[]; specialty?: string };
  };

  /** Missing (404) until the doctor has saved rates. */
  "GET /api/doctor/:userId/consultation-rates": { answer: { rates: ConsultationRates } };
  "PUT /api/doctor/:userId/consultation-rates": { body: ConsultationRates; plain: true };

  "GET /api/profile/photo/doctor/:userId": {
    answer: { has_photo: boolean; photo_url?: string };
    plain: true;
  };
  "POST /api/profile/upload-photo": { body: ProfilePhotoUpload; answer: { photo_url?: string } };
  "POST /api/profile/remove-photo": { body: PhotoOwner; plain: true };
}
