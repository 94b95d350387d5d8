import type { CustomerProfile } from "../profile";

/** What the sign-up asks: a part of it belongs into `basicInfo`. */
export interface NewProfile extends CustomerProfile {
  phone: string;
  fullName: string;
  /** DD/MM/YYYY */
  dateOfBirth: string | null;
  gender: string;
  bloodGroup: string | null;
}

type Created = CustomerProfile & { user_id?: string };

export interface CustomerApi {
  /** With `documents` also the scanned pages of the insurance policy. */
  "GET /api/customer/profile/:userId": {
    query?: { documents?: boolean };
    answer: CustomerProfile;
    plain: true;
  };
  /** Each key that is sent replaces the stored one. */
  "PUT /api/customer/profile/:userId": { body: CustomerProfile; answer: { profile: CustomerProfile } };
  "GET /api/customer/profile-by-phone/:phone": { answer: { profile?: CustomerProfile }; plain: true };
  /** An answer without `profile` is the profile itself. */
  "POST /api/customer/create-profile": { body: NewProfile; answer: Created & { profile?: Created } };
  "POST /api/customer/update-user-type": {
    body: { userId: string; phone: string; user_type: "individual" };
  };
}
