import type { LatLng } from "../geo";
import type {
  BrowsedLab,
  CreatedLabBooking,
  Lab,
  LabBooking,
  LabBookTestRequest,
  NewLabBooking,
  RateCardEntry,
  RecommendedLab,
} from "../lab";

interface Around {
  query: LatLng & { radius_km: number };
}

export interface LabsApi {
  /** Asked as "anonymous" where nobody is signed in. */
  "GET /api/labs/ai-recommended/:userId": { query: Partial<LatLng>; answer: { labs: RecommendedLab[] } };
  "GET /api/patient/labs/browse": Around & { answer: { labs: BrowsedLab[] } };
  "GET /api/labs/search/nearby": Around & { answer: { labs: Lab[] } };
  "GET /api/labs/search/autocomplete": {
    query: { query: string } & Partial<LatLng>;
    answer: { labs: Lab[] };
  };
  /** Every lab that is known, those around the patient's home first. */
  "GET /api/find-labs/search": { answer: { labs: Lab[] } };
  "GET /api/labs/:labId": { answer: { lab: Lab; rateCard: RateCardEntry[] } };
  "GET /api/labs/:labId/rate-card": { answer: { rateCard: RateCardEntry[] } };

  "POST /api/labs/booking/create": { body: NewLabBooking; answer: { booking: CreatedLabBooking } };
  "POST /api/labs/book-test": { body: LabBookTestRequest; answer: { booking: LabBooking } };
  /** Newest first. */
  "GET /api/labs/booking/user/:userId": { answer: { bookings: LabBooking[] } };
  /** Puts the report among the health records, as the example that it is. Asked again, it stays one. */
  "POST /api/labs/booking/:bookingId/add-to-records": { answer: { booking: LabBooking } };
  /** A PDF. Its address comes with the booking. */
  "GET /api/labs/booking/:bookingId/report": { query: { pass: string }; answer: unknown; plain: true };
}
