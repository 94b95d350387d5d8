import type { AtHomeBooking, AtHomeBookingRequest } from "../atHome";

export interface AtHomeApi {
  "POST /api/at-home-care/book": {
    body: AtHomeBookingRequest;
    answer: { booking: Pick<AtHomeBooking, "bookingId"> };
  };
  /** Newest first. */
  "GET /api/at-home-care/bookings/:userId": { answer: { bookings: AtHomeBooking[] }; plain: true };
  /** Refused, as cancelling is, unless the booking is pending or confirmed. */
  "PUT /api/at-home-care/booking/:bookingId/reschedule": {
    body: Pick<AtHomeBooking, "preferredDate" | "preferredTime">;
    plain: true;
  };
  "PUT /api/at-home-care/booking/:bookingId/cancel": { body: { reason: string }; plain: true };
}
