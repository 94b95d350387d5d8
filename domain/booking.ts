/** Whom a booking is for. */
export interface BookingRecipient {
  bookingFor: "self" | "other";
  recipientName: string;
  recipientPhone: string;
  /** Where the service is wanted; empty until a place is chosen. */
  address: string;
  /** The same text as `address`. */
  formattedAddress: string;
  latitude: number | null;
  longitude: number | null;
}

/** What still lacks before a service can go to somebody else. */
export const recipientTrouble = (
  { bookingFor, recipientName, recipientPhone, latitude, longitude }: BookingRecipient,
  withoutPlace: string,
): string | undefined => {
  if (bookingFor === "self") return undefined;
  if (!recipientName.trim()) return "Please enter recipient name";
  if (!/^\d{10}$/.test(recipientPhone.trim())) return "Please enter valid phone number";
  return latitude && longitude ? undefined : withoutPlace;
};
