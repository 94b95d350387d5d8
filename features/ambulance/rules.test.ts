import type { BookingRecipient } from "@/domain/booking";
import { type GeoPoint, type SentPoint, sentPoint } from "@/domain/geo";
import { transportOf } from "@/domain/transport";
import type { AuthUser } from "@/domain/user";
import { arrivalIn, EMERGENCY_SERVICES } from "./arrival";
import {
  emptyDraft,
  lacksPickup,
  type TransportDraft,
  transportRequest,
  withPickup,
} from "./transportRequest";

test.each([
  [0.5, "4-6 min", "6-9 min"],
  [2.8, "7-11 min", "9-14 min"],
  [6.2, "12-18 min", "14-21 min"],
  [10, "18-27 min", "20-30 min"],
  [undefined, "11-17 min", "13-20 min"],
])("from a hospital %s km away, help arrives in %s, with a ventilator in %s", (km, bls, als) => {
  expect(EMERGENCY_SERVICES.map((service) => arrivalIn(service, km))).toEqual([bls, als]);
});

const user: AuthUser = { _id: "asha", phone: "9876543210" };
const here: GeoPoint = { latitude: 12.97, longitude: 77.59 };
const self: BookingRecipient = {
  bookingFor: "self",
  recipientName: "Asha",
  recipientPhone: "9876543210",
  address: "",
  formattedAddress: "",
  latitude: null,
  longitude: null,
};
const mira: BookingRecipient = {
  ...self,
  bookingFor: "other",
  recipientName: " Mira ",
  recipientPhone: "9820012345",
  address: "Bandra, Mumbai",
  latitude: 19.05,
  longitude: 72.84,
};
const wheelchair = transportOf("wheelchair_transport")!;

test("a transport for oneself, with nothing typed, comes to where the phone is", () => {
  expect(transportRequest(wheelchair, { ...emptyDraft, recipient: self }, user, here)).toEqual({
    customerId: "asha",
    customerPhone: "9876543210",
    type: "wheelchair_transport",
    location: here,
    dropoffLocation: null,
    priority: "LOW",
    reason: "Wheelchair Transport - Wheelchair-accessible vehicle for mobility-impaired patients",
    servicePrice: 1200,
    recipientInfo: null,
    pickupAddress: "",
    dropoffAddress: "",
    notes: "",
  });
});

const miras = { latitude: 19.05, longitude: 72.84 };
const saket = withPickup(
  { ...emptyDraft, recipient: self, pickupAddress: "Saket, Delhi" },
  { lat: 3, lng: 4 },
);
test.each<[string, Partial<TransportDraft>, GeoPoint | null, SentPoint, boolean]>([
  [
    "the chosen pickup",
    { recipient: mira, pickup: { lat: 1, lng: 2 } },
    here,
    { latitude: 1, longitude: 2 },
    false,
  ],
  [
    "the chosen pickup, to which a ward was added",
    { ...saket, pickup: null, pickupAddress: "Ward 3, Saket, Delhi" },
    here,
    { latitude: 3, longitude: 4 },
    false,
  ],
  [
    "the phone, not to a pickup given up",
    { ...saket, pickup: null, pickupAddress: "Home" },
    here,
    here,
    false,
  ],
  ["the recipient's place", { recipient: mira, pickupAddress: "Bandra, flat 4" }, here, miras, false],
  // The backend looks a typed address up when no position comes with it.
  ["a typed address alone", { recipient: self, pickupAddress: "Bandra" }, null, sentPoint(null), false],
  ["nothing at all", { recipient: self }, null, sentPoint(null), true],
])("a vehicle comes to %s", (_place, answers, phone, location, refused) => {
  const draft = { ...emptyDraft, ...answers };
  expect(lacksPickup(draft, phone)).toBe(refused);
  expect(transportRequest(wheelchair, draft, user, phone).location).toEqual(location);
});

test("a booking goes on while the phone is still looking for its position", () => {
  expect(lacksPickup({ ...emptyDraft, recipient: self }, undefined)).toBe(false);
});

test("the crew learns whom to fetch, and at which door", () => {
  const draft = { ...emptyDraft, recipient: mira, pickupAddress: "Bandra, flat 4" };
  expect(transportRequest(wheelchair, draft, user, here).recipientInfo).toEqual({
    name: "Mira",
    phone: "9820012345",
    address: "Bandra, flat 4",
  });
});
