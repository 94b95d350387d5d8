/** A diagnostic lab. Money is in rupees, times are in hours. */
export interface Lab {
  id: string;
  name: string;
  /** Shown instead of `name`. */
  displayName?: string;
  address: string;
  city: string;
  latitude: number;
  longitude: number;
  /** Kilometres from the point of the search. */
  distance?: number | null;
  /** 0 to 5. */
  rating: number;
  totalReviews: number;
  nablAccredited: boolean;
  certifications: string[];
  homeCollectionAvailable: boolean;
  homeCollectionFee?: number;
  reportTatHours?: number;
  /** Registered with the service: takes bookings from the directory. */
  isVerified: boolean;
  /** Of recommended labs only, as `reasons`. */
  aiScore?: number;
  reasons?: string[];
}

/** A test or health package with its price at one lab. */
export interface RateCardEntry {
  id: string;
  /** The same at every lab. */
  testId: string;
  testName: string;
  shortName?: string;
  /** "package" for a health package. */
  category: string;
  price: number;
  /** What is charged, unless it is missing or 0. */
  discountedPrice?: number;
  fastingRequired: boolean;
  /** 8 where it is missing. */
  fastingHours?: number;
  reportTatHours?: number;
  /** What the test measures. */
  parameters: string[];
  homeCollectionAvailable: boolean;
  centerVisitAvailable: boolean;
}
