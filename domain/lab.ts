import type { GeoPoint, LatLng } from "./geo";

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

export interface RecommendedLab extends Lab {
  /** How well it suits the person, 0 to 100. */
  aiScore: number;
  reasons: string[];
}

/** A `Lab` in the spelling of the browse list, which holds only accredited labs that have a rating. */
export interface BrowsedLab {
  id: string;
  name: string;
  address: string;
  city: string;
  /** Both spellings are read. */
  location: LatLng | GeoPoint;
  distance_km?: number;
  rating: number;
  total_bookings?: number;
  offers_home_collection: boolean;
  home_collection_fee?: number;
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

export const chargedPrice = ({ price, discountedPrice }: Pick<RateCardEntry, "price" | "discountedPrice">) =>
  discountedPrice || price;

/** What tests cost at a lab, what it takes for coming home, and both together. */
export const labPrice = (
  tests: readonly Pick<RateCardEntry, "price" | "discountedPrice">[],
  lab: Pick<Lab, "homeCollectionFee"> | undefined,
  collectionType: LabBooking["collectionType"],
) => {
  const subtotal = tests.reduce((sum, test) => sum + chargedPrice(test), 0);
  const fee = (collectionType === "home_collection" && lab?.homeCollectionFee) || 0;
  return { subtotal, fee, total: subtotal + fee };
};

interface BookedTest {
  testId: string;
  testName: string;
  /** The price charged. */
  price: number;
}

/** A booking of tests at one lab. Money is what the patient saw: the backend goes by its own prices. */
export interface NewLabBooking {
  userId?: string;
  labId: string;
  labSelectionMethod: "ai_recommended" | "labs_near_me" | "lab_search";
  collectionType: "home_collection" | "lab_visit";
  patientName: string;
  patientAge: number | null;
  /** "Male", "Female", "Other", or empty. */
  patientGender: string;
  patientPhone: string;
  patientType: "self" | "dependent" | "someone_else";
  dependentId?: string;
  /** Null for a visit to the lab. */
  collectionAddress: string | null;
  collectionLatitude?: number;
  collectionLongitude?: number;
  /** YYYY-MM-DD */
  scheduledDate: string;
  scheduledTimeSlot:
    | "06:00-08:00"
    | "08:00-10:00"
    | "10:00-12:00"
    | "12:00-14:00"
    | "14:00-16:00"
    | "16:00-18:00";
  tests: BookedTest[];
  whatsappConsent: boolean;
  whatsappNumber: string | null;
  digitalReportConsent: boolean;
  termsAccepted: boolean;
  pointsRedeemed: number;
  pointsDiscount: number;
  /** The tests and the fee for coming home. */
  originalAmount: number;
  /** After the discount. */
  finalAmount: number;
}

/** A booking of one test from the directory of labs. Here too the backend goes by its own prices. */
export interface LabBookTestRequest {
  userId?: string;
  patientName: string;
  patientPhone?: string;
  labId: string;
  labName: string;
  tests: [BookedTest];
  collectionType: "home_collection" | "center_visit";
  /** YYYY-MM-DD */
  scheduledDate: string;
  scheduledTimeSlot:
    | "7:00 AM - 8:00 AM"
    | "8:00 AM - 9:00 AM"
    | "9:00 AM - 10:00 AM"
    | "10:00 AM - 11:00 AM"
    | "11:00 AM - 12:00 PM"
    | "2:00 PM - 3:00 PM"
    | "3:00 PM - 4:00 PM"
    | "4:00 PM - 5:00 PM";
  totalAmount: number;
  /** Where the sample is taken. */
  address?: string;
}

/** A booking in the patient's list, from whichever of the two requests it came. */
export interface LabBooking {
  id: string;
  bookingNumber: string;
  /** Any other word is shown as it comes. */
  status: "pending" | "confirmed" | "sample_collected" | "processing" | "completed" | "cancelled";
  labName: string;
  patientName: string;
  /** The last two mean the same. */
  collectionType: "home_collection" | "lab_visit" | "center_visit";
  scheduledDate: string;
  /** As it was sent. */
  scheduledTimeSlot: string;
  tests: Omit<BookedTest, "testId">[];
  /** Rupees, paid when the sample is taken: the tests with what came on top and what points took off. */
  totalAmount: number;
  homeCollectionFee: number;
  pointsDiscount: number;
  /** Once there is a report, which opens without a session too: `openLink(urlOf(reportUrl))`. */
  reportUrl?: string;
  /** The person has put the report among their health records. */
  isInRecords: boolean;
}

/** A new booking, as its confirmation shows it. */
export interface CreatedLabBooking
  extends Pick<
    LabBooking,
    "id" | "bookingNumber" | "labName" | "scheduledDate" | "scheduledTimeSlot" | "totalAmount"
  > {
  /** The same as `id`. */
  bookingId: string;
  whatsappConsent: boolean;
}

/** A test, package or scan of the catalogue, which belongs to no lab. */
export interface LabTestCatalogueItem {
  id: string;
  name: string;
  description: string;
  price: number;
  /** The names of the tests in a package. */
  tests?: string[];
}

type CenterList = "xray" | "ultrasound" | "ct_scan" | "mri" | "other_scans";

export interface LabTestCatalogue {
  home_tests: Record<"blood_tests" | "health_packages", LabTestCatalogueItem[]>;
  center_tests: Record<CenterList, LabTestCatalogueItem[]>;
}

/** A booking from the catalogue. */
export interface NewLabTestBooking {
  userId: string;
  testType: "home_blood" | `center_${CenterList}`;
  /** Of catalogue items. */
  testIds: string[];
  patientName: string;
  patientAge: number;
  patientGender: "M" | "F" | "O";
  /** For tests at home. */
  address?: string;
  /** YYYY-MM-DD, as typed. */
  scheduledDate: string;
  /** HH:MM, as typed. */
  scheduledTime: string;
}

/** The same in the patient's list; it never stands among those of `LabBooking`. */
export interface LabTestBooking {
  _id: string;
  bookingNumber: string;
  /** Any other word is shown as it comes. */
  status: "BOOKED" | "SAMPLE_COLLECTED" | "PROCESSING" | "COMPLETED" | "CANCELLED";
  selectedTests?: { name: string }[];
  scheduledDate: string;
  totalPrice: number;
}

/** The tests that a prescription asks for. */
export interface PrescriptionTestAnalysis {
  /** What was found, in a sentence. */
  message?: string;
  recommendedTests: {
    /** Of a catalogue item; missing where the catalogue lacks the test. */
    id?: string;
    name: string;
    /** "urgent" marks the test. */
    urgency: string;
    /** The words on the paper. */
    matched_from?: string;
  }[];
  prescriptionAnalysis: { doctor_name?: string; additional_notes?: string };
}
