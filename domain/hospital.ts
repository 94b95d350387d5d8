/** A hospital as the search around a position finds it. */
export interface NearbyHospital {
  /** A public place has a `place_id` instead. */
  id?: string;
  place_id?: string;
  name: string;
  address?: string;
  phone?: string;
  latitude: number;
  longitude: number;
  distance_km?: number;
  /** Registered with the service: has beds, services and specialists to show. */
  is_zivanta_verified: boolean;
  rating?: number;
  user_ratings_total?: number;
  /** Absent where the hours are not known. */
  is_open?: boolean;
  total_beds?: number;
  services_count?: number;
  specialists_count?: number;
}

export interface HospitalService {
  id: string;
  name: string;
  description?: string;
  is_available_24x7: boolean;
  /** Rupees; none where it is absent or 0. */
  price?: number;
  discounted_price?: number;
}

export interface HospitalSpecialist {
  id: string;
  name: string;
  qualification?: string;
  experience_years?: number;
  /** Shown as they come: "Mon", "Wed". */
  available_days?: string[];
  /** Rupees. */
  consultation_fee?: number;
}

/** A hospital that takes appointments. */
export interface HospitalOption {
  _id: string;
  name: string;
  facilities?: string[];
  /** Kilometres. */
  distance?: number;
}

export interface Department {
  id: string;
  name: string;
  /** One emoji. */
  icon: string;
  /** Minutes. */
  waitTime: number;
}
