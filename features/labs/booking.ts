import type { BookingRecipient } from "@/domain/booking";
import { daysFrom } from "@/domain/date";
import type { LatLng } from "@/domain/geo";
import { chargedPrice, type Lab, labPrice, type NewLabBooking, type RateCardEntry } from "@/domain/lab";
import { wholeNumberIn } from "@/domain/number";
import { type AuthUser, displayName } from "@/domain/user";

export type Method = NewLabBooking["labSelectionMethod"];

/** All that a person says of a booking before it is made. */
export interface Draft
  extends Pick<
    NewLabBooking,
    | "collectionType"
    | "patientType"
    | "dependentId"
    | "whatsappConsent"
    | "digitalReportConsent"
    | "termsAccepted"
  > {
  /** In the order in which they were chosen. */
  testIds: string[];
  /** What was last said of somebody else; the form may have been changed since. */
  recipient?: BookingRecipient;
  name: string;
  age: string;
  gender: string;
  phone: string;
  address: string;
  /** The position of the address, where it is not the phone's. */
  place?: LatLng;
  day: string;
  slot?: NewLabBooking["scheduledTimeSlot"];
  whatsappNumber: string;
}

/** Who books, as the patient. */
export const patientOf = (user: AuthUser | null) => ({ name: displayName(user), phone: user?.phone ?? "" });

export const newDraft = (user: AuthUser | null, testId?: string): Draft => ({
  collectionType: "home_collection",
  patientType: "self",
  testIds: testId ? [testId] : [],
  ...patientOf(user),
  age: "",
  gender: "",
  address: "",
  day: "",
  whatsappConsent: false,
  digitalReportConsent: false,
  termsAccepted: false,
  whatsappNumber: user?.phone ?? "",
});

/**
 * What was told of a recipient; what is still empty changes nothing. Only the name of whoever books goes as soon as
 * they say that it is for somebody else: it must not come to stand on that person's sample.
 */
export const told = (recipient: BookingRecipient, before?: BookingRecipient): Partial<Draft> => ({
  recipient,
  ...(recipient.bookingFor === "other" && before?.bookingFor === "self" && { name: "", phone: "" }),
  ...(recipient.recipientName && { name: recipient.recipientName }),
  ...(recipient.recipientPhone && { phone: recipient.recipientPhone }),
  ...(recipient.address && { address: recipient.address }),
  ...(recipient.latitude &&
    recipient.longitude && { place: { lat: recipient.latitude, lng: recipient.longitude } }),
});

/** The week from tomorrow on. */
export const comingDays = () => daysFrom(new Date(), 8).slice(1);

/** What it takes besides the draft. */
interface Order {
  userId?: string;
  lab: Pick<Lab, "id" | "homeCollectionFee">;
  method: Method;
  tests: readonly RateCardEntry[];
  /** The phone's position. */
  here?: LatLng | null;
  discount: number;
  points: number;
}

export function bookingOf(draft: Draft, order: Order): NewLabBooking {
  const { userId, lab, method, tests, here, discount, points } = order;
  const { collectionType, whatsappConsent, place = here } = draft;
  const { total } = labPrice(tests, lab, collectionType);
  return {
    userId,
    labId: lab.id,
    labSelectionMethod: method,
    collectionType,
    patientName: draft.name,
    patientAge: wholeNumberIn(draft.age),
    patientGender: draft.gender,
    patientPhone: draft.phone,
    patientType: draft.patientType,
    dependentId: draft.dependentId,
    collectionAddress: collectionType === "home_collection" ? draft.address : null,
    collectionLatitude: place?.lat,
    collectionLongitude: place?.lng,
    scheduledDate: draft.day,
    scheduledTimeSlot: draft.slot!,
    tests: tests.map((test) => ({
      testId: test.testId,
      testName: test.testName,
      price: chargedPrice(test),
    })),
    whatsappConsent,
    whatsappNumber: whatsappConsent ? draft.whatsappNumber : null,
    digitalReportConsent: draft.digitalReportConsent,
    termsAccepted: draft.termsAccepted,
    pointsRedeemed: points,
    pointsDiscount: discount,
    originalAmount: total,
    finalAmount: total - discount,
  };
}
