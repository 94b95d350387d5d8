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

/** What still lacks before a service can go to somebody else, in the order in which it is asked for. */
export const recipientFaults = (
  { bookingFor, recipientName, recipientPhone, latitude, longitude }: BookingRecipient,
  withoutPlace: string,
) =>
  bookingFor === "other"
    ? {
        name: !recipientName.trim() && "Please enter recipient name",
        phone: !/^\d{10}$/.test(recipientPhone.trim()) && "Please enter valid phone number",
        place: !(latitude && longitude) && withoutPlace,
      }
    : {};
